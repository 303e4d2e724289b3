import { Module } from '#framework/Module';
import { GashaponController } from './GashaponController';
import { GashaponModel } from './GashaponModel';
import { GashaponView } from './GashaponView';

/** Drawing heroes and equipment. */
export default class GashaponModule extends Module<
  'Gashapon',
  GashaponModel,
  GashaponView,
  GashaponController
> {
  constructor() {
    super('Gashapon');
  }

  protected override make() {
    return {
      model: new GashaponModel(),
      view: GashaponView.create<GashaponView>(),
      controller: new GashaponController(),
    };
  }
}
