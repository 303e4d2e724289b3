/*
 * Joins the pass's model and view: changes in the model redraw the screen, and a refresh asks for
 * the pass's state anew.
 */
import { Controller } from '#framework/Controller';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import type { PassModel } from './PassModel';
import type { PassView } from './PassView';

const ACTIVITY = 1072;

export class PassController extends Controller<PassModel, PassView> {
  override initialize(): void {
    const { model, view } = this;
    view.addEventListener('removed', view, view.clear);
    view.hear(GlobalModel.instance, 'gained', this.refresh, this);
    for (const change of ['battlePassInfoEvent', 'battlePassGetEvent', 'battlePassRewEvent'] as const)
      model.addEventListener(change, view, view.invalidNow);
    // This event follows the delivery of the super pass, so there is nothing left to sell.
    model.addEventListener('battlePassRewEvent', view, view.closePopup);
  }

  override refresh(): void {
    const entry = DataManager.PuList?.find(({ activityId }) => activityId === ACTIVITY);
    // Must come before the request, which sends the activity stored here. Without an entry it is
    // zeros.
    this.model.pdi(entry?.pid ?? 0, entry?.activityId ?? 0, entry?.isTotal ?? 0);
    this.model.doBattlePassInfo();
  }
}
