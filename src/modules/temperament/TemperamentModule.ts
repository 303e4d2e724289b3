import { Module } from '#framework/Module';
import { TemperamentController } from './TemperamentController';
import { TemperamentModel } from './TemperamentModel';
import { TemperamentView } from './TemperamentView';

/** Battle formations that make all heroes stronger. */
export default class TemperamentModule extends Module<
  'Temperament',
  TemperamentModel,
  TemperamentView,
  TemperamentController
> {
  constructor() {
    super('Temperament');
  }

  protected override make() {
    return {
      model: new TemperamentModel(),
      view: TemperamentView.create<TemperamentView>(),
      controller: new TemperamentController(),
    };
  }
}
