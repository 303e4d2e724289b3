import { HallController } from '#controls/hall/hall';
import { Model } from '#framework/Model';
import { Module } from '#framework/Module';
import { BattlefieldView } from './BattlefieldView';

export default class BattlefieldModule extends Module<'Battlefield', Model, BattlefieldView, HallController> {
  constructor() {
    super('Battlefield');
  }

  protected override make() {
    return {
      model: new Model(),
      view: BattlefieldView.create<BattlefieldView>(),
      controller: new HallController(),
    };
  }
}
