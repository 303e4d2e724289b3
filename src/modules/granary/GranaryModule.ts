import { SitesController } from '#controls/sites/SitesController';
import { Module } from '#framework/Module';
import { GranaryModel } from './GranaryModel';
import { GranaryView } from './GranaryView';

/** Altars that players build, and raid among each other. */
export default class GranaryModule extends Module<'Granary', GranaryModel, GranaryView, SitesController> {
  constructor() {
    super('Granary');
  }

  protected override make() {
    return {
      model: new GranaryModel(),
      view: GranaryView.create<GranaryView>(),
      controller: new SitesController(),
    };
  }
}
