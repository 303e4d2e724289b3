import { Module } from '#framework/Module';
import { Model } from '#framework/Model';
import { ShopController } from './ShopController';
import { ShopView } from './ShopView';

/** The shop. What it sells and how often each thing was bought is known to all screens: `GlobalModel.shopInfo`. */
export default class ShopModule extends Module<'Shop', Model, ShopView, ShopController> {
  constructor() {
    super('Shop');
  }

  protected override make() {
    return { model: new Model(), view: ShopView.create<ShopView>(), controller: new ShopController() };
  }
}
