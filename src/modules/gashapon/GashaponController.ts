/*
 * Links the draw page to its model and to the shared events. Opening the page selects the tab that
 * returnPath remembers, and each answer of the model ends in a redraw or a dialog with what was
 * won. The exchange popup shows points from the same model, so it is redrawn along with the page
 * when it is there.
 */
import { showDrawn } from '#controls/draws/showDrawn';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { ResourceValue } from '#data/messages/common';
import { Controller } from '#framework/Controller';
import { returnPath } from '#helpers/returnPath';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import { GashaponExchangePopup } from './GashaponExchangePopup';
import type { GashaponModel } from './GashaponModel';
import { ADVERT, type GashaponView } from './GashaponView';

export class GashaponController extends Controller<GashaponModel, GashaponView> {
  override initialize(): void {
    const { model, view } = this;
    view.addEventListener('added', this, this.onViewStart);
    view.addEventListener('removed', returnPath, returnPath.leave);
    // Passes this as the last argument so that onAdvert runs on the controller, although the view
    // does the listening.
    view.hear(GlobalModel.instance, 'AdvertEventModel', this.onAdvert, this);
    model.addEventListener('getGashaponSuccessEvent', this, this.redraw);
    model.addEventListener('getGashaponRewardSuccessEvent', this, this.onDrawn);
    model.addEventListener('getGashaponExchangeSuccessEvent', this, this.onExchanged);
  }

  override refresh(): void {
    this.model.doGetGashapon();
  }

  protected onViewStart(): void {
    this.view.onSelectTabbar(returnPath.arrive('Gashapon').tab);
  }

  /**
   * The popup may not exist yet, in which case only the page is redrawn.
   */
  protected redraw(): void {
    this.view.invalidNow();
    GashaponExchangePopup.current()?.invalidNow();
  }

  /**
   * The page is brought up to date before the draw is shown over it.
   */
  protected onDrawn(values: ResourceValue[]): void {
    this.redraw();
    showDrawn(values);
  }

  /**
   * Only shows the reward; the page and the popup are not redrawn from here.
   */
  protected onExchanged(values: ResourceValue[]): void {
    RewardPopup.Show(values, text('mail_get'), text('mail_getreward'));
  }

  protected onAdvert(type: number, _watched: number, _wait: number, values: ResourceValue[]): void {
    // The event carries the type of the advert, and only the one that belongs to this page counts.
    if (type !== ADVERT) return;
    RewardPopup.Show(values, text('shop_get'), text('shop_getreward'));
    // Asks for the state again, since this event brings only the rewards and not the new state of
    // the page.
    this.model.doGetGashapon();
  }
}
