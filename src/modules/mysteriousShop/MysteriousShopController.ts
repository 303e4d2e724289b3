/*
 * Asks for the merchant's goods when the page refreshes and passes the model's answers on to the
 * view. New goods after a paid or free refresh take their own way through showFresh, while a
 * purchase first shows its rewards here.
 */
import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { ResourceValue } from '#data/messages/common';
import { Controller } from '#framework/Controller';
import { text } from '#helpers/text';
import type { MysteriousShopModel } from './MysteriousShopModel';
import type { MysteriousShopView } from './MysteriousShopView';

export class MysteriousShopController extends Controller<MysteriousShopModel, MysteriousShopView> {
  override initialize(): void {
    const { model, view } = this;
    model.addEventListener('MysteriousShopInfoEvent', view, view.invalidNow);
    model.addEventListener('MysteriousShopRefreshEvent', view, view.showFresh);
    model.addEventListener('MysteriousShopBuyEvent', this, this.onBought);
  }

  override refresh(): void {
    this.model.doMysteriousShop();
  }

  protected onBought(values: ResourceValue[]): void {
    RewardPopup.Show(values, text('shop_buysuccess'), text('shop_getgoods'));
    // The model has marked the place as bought before raising the event, so this redraw already
    // shows it.
    this.view.invalidNow();
  }
}
