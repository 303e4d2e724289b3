import { Module } from '#framework/Module';
import { CityController } from './CityController';
import { CityModel } from './CityModel';
import { CityView } from './CityView';

/** The player's city. */
export default class CityModule extends Module<'City', CityModel, CityView, CityController> {
  constructor() {
    super('City');
  }

  protected override make() {
    return {
      model: new CityModel(),
      view: CityView.create<CityView>(),
      controller: new CityController(),
    };
  }
}
