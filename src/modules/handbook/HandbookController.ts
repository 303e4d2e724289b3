/*
 * Connects the handbook's model with its view: answers from the server redraw the view, rewards
 * are shown first, and closing the window resets its choices.
 */
import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { ResourceValue } from '#data/messages/common';
import { Controller } from '#framework/Controller';
import { text } from '#helpers/text';
import type { HandbookModel } from './HandbookModel';
import type { HandbookView } from './HandbookView';

export class HandbookController extends Controller<HandbookModel, HandbookView> {
  override initialize(): void {
    const { model, view } = this;
    view.addEventListener('removed', view, view.clear);
    model.addEventListener('getHandbookSuccessEvent', view, view.invalidNow);
    model.addEventListener('getHandbookRewardSuccessEvent', this, this.onRewarded);
  }

  override refresh(): void {
    // The books must exist before the answer arrives, since the model marks collected entries
    // inside them. Meanwhile the view draws what is already known.
    this.model.handbookGift();
    this.view.invalidNow();
    this.model.doGetHandbook();
  }

  protected onRewarded(values: ResourceValue[]): void {
    RewardPopup.Show(values, text('handbook_get'), text('handbook_getlist'));
    this.view.invalidNow();
  }
}
