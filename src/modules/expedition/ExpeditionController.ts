/*
 * Keeps the expedition page up to date while it is open. Changes in the model or the formation
 * redraw it, a timer repeats the request, and collected rewards open a popup.
 */
import { RewardPopup } from '#controls/rewards/RewardPopup';
import { errandStamina } from '#data/errands';
import type { ResourceValue } from '#data/messages/common';
import { timer } from '#engine/Timer';
import { Controller } from '#framework/Controller';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import type { ExpeditionModel } from './ExpeditionModel';
import type { ExpeditionView } from './ExpeditionView';

export class ExpeditionController extends Controller<ExpeditionModel, ExpeditionView> {
  override initialize(): void {
    // Ends the loop that refresh starts, so a closed page asks for nothing more.
    this.view.addEventListener('removed', this, () => timer.clear(this, this.ask));
    this.view.hear(this.model, 'changed', this.view.invalidNow);
    this.view.hear(GlobalModel.instance, 'ForMationEvent', this.view.invalidNow);
    this.model.addEventListener('collected', this, this.showRewards);
  }

  override refresh(): void {
    // Draws what the model already holds, so the page need not wait for the reply to the request
    // that follows.
    this.view.invalidNow();
    this.ask();
    // Stamina comes back while the page is open, and nobody should buy what is there already.
    timer.loop(errandStamina.every * 1000, this, this.ask);
  }

  protected ask(): void {
    this.model.doHeroExpedition();
  }

  protected showRewards(values: ResourceValue[]): void {
    RewardPopup.Show(values, text('arena_get'), text('arena_getreward'));
  }
}
