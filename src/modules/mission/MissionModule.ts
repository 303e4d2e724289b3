import { Module } from '#framework/Module';
import { MissionController } from './MissionController';
import { MissionModel } from './MissionModel';
import { MissionView } from './MissionView';

/** Daily tasks and achievements. */
export default class MissionModule extends Module<'Mission', MissionModel, MissionView, MissionController> {
  constructor() {
    super('Mission');
  }

  protected override make() {
    return {
      model: new MissionModel(),
      view: MissionView.create<MissionView>(),
      controller: new MissionController(),
    };
  }
}
