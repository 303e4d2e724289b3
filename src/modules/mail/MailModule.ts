/*
 * Joins the mail model to its view: a new or shortened list redraws the view, and a claim shows
 * its rewards and then redraws. A push told by GlobalModel runs refresh, which fetches the list
 * again.
 */
import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { ResourceValue } from '#data/messages/common';
import { Controller } from '#framework/Controller';
import { moduleOf } from '#framework/Module';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import { MailModel } from './MailModel';
import { MailView } from './MailView';

class MailController extends Controller<MailModel, MailView> {
  override initialize(): void {
    const { model, view } = this;
    for (const change of ['getMailEvent', 'getMailDeleteEvent', 'getMailAllDeleteEvent'] as const)
      model.addEventListener(change, view, view.invalidNow);
    for (const claim of ['getMailRewardEvent', 'getMailAllRewardEvent'] as const)
      model.addEventListener(claim, this, this.onClaimed);
    view.hear(GlobalModel.instance, 'GetMailPushSuccessEvent', this.refresh, this);
  }

  override refresh(): void {
    this.model.doGetMail();
  }

  protected onClaimed(rewards: readonly ResourceValue[]): void {
    RewardPopup.Show(rewards, text('mail_get'), text('mail_getreward'));
    // The model marks the letters before it fires the claim events, so this redraw already finds
    // them claimed.
    this.view.invalidNow();
  }
}

/** The player's mail. */
export default moduleOf('Mail', MailModel, MailView, MailController);
