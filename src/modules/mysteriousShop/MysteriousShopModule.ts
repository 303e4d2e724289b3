import { Module } from '#framework/Module';
import { MysteriousShopController } from './MysteriousShopController';
import { MysteriousShopModel } from './MysteriousShopModel';
import { MysteriousShopView } from './MysteriousShopView';

/** A merchant whose goods change. */
export default class MysteriousShopModule extends Module<
  'MysteriousShop',
  MysteriousShopModel,
  MysteriousShopView,
  MysteriousShopController
> {
  constructor() {
    super('MysteriousShop');
  }

  protected override make() {
    return {
      model: new MysteriousShopModel(),
      view: MysteriousShopView.create<MysteriousShopView>(),
      controller: new MysteriousShopController(),
    };
  }
}
