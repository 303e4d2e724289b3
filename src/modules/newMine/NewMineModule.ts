import { SitesController } from '#controls/sites/SitesController';
import { Module } from '#framework/Module';
import { NewMineModel } from './NewMineModel';
import { NewMineView } from './NewMineView';

/** Veins that players mine, and fight for among each other. */
export default class NewMineModule extends Module<'NewMine', NewMineModel, NewMineView, SitesController> {
  constructor() {
    super('NewMine');
  }

  protected override make() {
    return {
      model: new NewMineModel(),
      view: NewMineView.create<NewMineView>(),
      controller: new SitesController(),
    };
  }
}
