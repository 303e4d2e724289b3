import { Module } from '#framework/Module';
import { HaloController } from './HaloController';
import { HaloModel } from './HaloModel';
import { HaloView } from './HaloView';

/** Blessing halos. */
export default class HaloModule extends Module<'Halo', HaloModel, HaloView, HaloController> {
  constructor() {
    super('Halo');
  }

  protected override make() {
    return {
      model: new HaloModel(),
      view: HaloView.create<HaloView>(),
      controller: new HaloController(),
    };
  }
}
