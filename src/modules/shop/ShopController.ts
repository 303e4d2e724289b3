import { Controller } from '#framework/Controller';
import type { Model } from '#framework/Model';
import { GlobalModel } from '#managers/GlobalModel';
import type { ShopView } from './ShopView';

export class ShopController extends Controller<Model, ShopView> {
  override initialize(): void {
    const { view } = this;
    view.addEventListener('added', view, view.openPopup);
    view.hear(GlobalModel.instance, 'getShopInfoSuccessEvent', view.invalidNow);
    view.hear(GlobalModel.instance, 'getBuyShopSuccess', view.invalidNow);
    // Idle fights go on above it, and their silver buys more.
    view.hear(GlobalModel.instance, 'UpdatePushResources', view.invalidNow);
  }

  /** Purchases of a day begin anew at midnight. */
  override refresh(): void {
    GlobalModel.instance.doGetShop();
  }
}
