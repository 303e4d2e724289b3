/*
 * Shows the letters in a list, with one button to claim everything and one to delete everything.
 * commitData draws from the model's list, and also sets the red dot of the mail slot and may move
 * the guide on. The buttons look at the same list before they send, and the screen changes only
 * when the model's events bring a redraw.
 */
import { GuidePopup } from '#controls/GuidePopup';
import { claimButton, plainButton, softText } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { modulePage, pageLayout } from '#controls/window';
import type { MailValue } from '#data/messages/modules/mail';
import { Slot } from '#data/Slot';
import { caption, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { MailListItemRender } from './MailListItemRender';
import { hasRewards, isWaiting, type MailModel, MailState, MailType } from './MailModel';

/**
 * Guide steps that the mail moves on from: the first when the list is drawn, the second at a tap
 * on the claim button.
 */
const GUIDE = { shown: 13712, claimed: 13713 } as const;

/** The player's mail. */
export class MailView extends modulePage(
  viewOf(
    pageLayout(
      'MailModule',
      { title: caption('mail_mail') },
      list('MailList', {
        left: 18,
        right: 18,
        top: 76,
        bottom: 92,
        gapY: 8,
        itemRender: MailListItemRender,
        repeatX: 1,
      }),
      softText('Nothing', { text: caption('mail_nothing'), fontSize: 24, centerX: 0, centerY: 0 }),
      plainButton('AllDelete', caption('mail_alldelete'), { centerX: -120, bottom: 18, width: 200 }),
      claimButton('AllReward', caption('mail_allreward'), { centerX: 120, bottom: 18, width: 200 }),
    ),
  ),
) {
  declare model: MailModel;

  override initEvent(): void {
    // The view is kept: what has come since then stands on top.
    this.addEventListener('added', this, () => this.MailList.scrollTo(0));
    this.AllReward.addEventListener('click', this, this.claimAll);
    this.AllDelete.addEventListener('click', this, this.deleteAll);
  }

  override commitData(): void {
    const { mailValue } = this.model;
    // inOrder returns a sorted copy, so the model's own array keeps the order it came in.
    this.MailList.array = inOrder(mailValue ?? []);
    this.Nothing.visible = !mailValue?.length;
    const { instance } = GlobalModel;
    if (mailValue) {
      // A waiting letter of type quietRewards does not light the dot, though it can be claimed
      // like the others. The dot is stored as a number, 1 or 0.
      const isRed = mailValue.some((mail) => mail.type === MailType.rewards && isWaiting(mail));
      instance.redChange(Slot.mail, Number(isRed));
    }
    if (DataManager.userValue.step_point === GUIDE.shown) GuidePopup.instance.onDelayGuide();
    instance.dispatchEvent('ContactRed');
  }

  protected claimAll(): void {
    const { mailValue } = this.model;
    if (mailValue?.some(isWaiting)) this.model.doGetMailAllReward();
    else if (mailValue?.length) LabelAlert.Show(text('mail_notcollect'));
    // This stands outside the checks above, so the guide moves on even when there was nothing to
    // claim.
    if (DataManager.userValue.step_point === GUIDE.claimed) GuidePopup.instance.onDelayGuide();
  }

  protected deleteAll(): void {
    const { mailValue } = this.model;
    if (!mailValue?.length) return;
    // A single waiting letter holds back the whole deletion; claimed ones are not deleted in part.
    if (mailValue.some(isWaiting)) LabelAlert.Show(text('mail_haveuncollected'));
    else this.model.doGetMailAllDelete();
  }
}

/** What can be claimed, then the rest, then what was claimed; the newest first in each. */
export function inOrder(mails: readonly MailValue[]): MailValue[] {
  // Text letters and reports get 1 whatever their state, since a claim of everything marks them as
  // claimed too.
  const placeOf = (mail: MailValue): number => {
    if (isWaiting(mail)) return 0;
    return hasRewards(mail.type) && mail.state === MailState.claimed ? 2 : 1;
  };
  // Equal places give 0, which lets the time decide. Two waiting letters of times 100 and 98 give
  // 98 - 100 = -2, so the one of 100 stands first.
  return mails.toSorted((one, other) => placeOf(one) - placeOf(other) || other.time - one.time);
}
