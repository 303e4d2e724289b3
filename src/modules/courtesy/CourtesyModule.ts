import { Model } from '#framework/Model';
import { Module } from '#framework/Module';
import { CourtesyController } from './CourtesyController';
import { CourtesyView } from './CourtesyView';

/** The hub of daily tasks, passes and activities. */
export default class CourtesyModule extends Module<'Courtesy', Model, CourtesyView, CourtesyController> {
  constructor() {
    super('Courtesy');
  }

  protected override make() {
    return {
      model: new Model(),
      view: CourtesyView.create<CourtesyView>(),
      controller: new CourtesyController(),
    };
  }
}
