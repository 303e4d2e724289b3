import { ClaimState } from '#data/ClaimState';
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { UICustomEffect } from '#managers/UICustomEffect';
import { claimButton, dialogPaper, heading, softText } from '../kit';
import { popup } from '../Popup';
import { showTitle } from '../titles';
import { rewardList, showRewards } from './rewardList';

/** From the upper edge to the description, and from the rewards to the lower edge. */
const ABOVE = 96;
const BELOW = 108;

/** What a milestone brings. */
export interface Milestone {
  title: string;
  /** 0 not reached, 1 can be claimed, 2 claimed. */
  state: number;
  /** "kind,id,count|…" */
  rewards: string;
  text?: string;
  /** What stands below the rewards in each state; the second one on the button. */
  captions: readonly [notReached: string, claim: string, claimed: string];
  /** Runs when the player closes it, with whether to claim the rewards. */
  closed?: (claims: boolean) => void;
}

/** Shows the rewards of a milestone, and lets the player claim them once it is reached. */
export class RewardDisplayPopup extends popup(
  viewOf(
    dialog(
      'RewardDisplayPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'HBoxs',
        { title: '' },
        softText('Textsd', { wrap: true, align: 'center', leading: 4, left: 44, right: 44, top: ABOVE }),
        rewardList({ bottom: BELOW }),
        claimButton('Receive', '领取', { centerX: 0, bottom: 28, width: 200 }),
        heading('ReceiveText', { centerX: 0, bottom: 42 }),
      ),
    ),
  ),
  { life: 'many', closing: UICustomEffect.alphaCloseEffect },
) {
  static Show = (milestone: Milestone) => RewardDisplayPopup.open(milestone);
  declare Data: Milestone;

  override initEvent(): void {
    this.Receive.addEventListener('click', this, this.finish, [true]);
  }

  override commitData(): void {
    const { title, state, rewards, text = '', captions } = this.Data;
    showTitle(this.Title, title);
    this.Textsd.text = text;
    const caption = captions[state] ?? '';
    this.Receive.visible = state === ClaimState.claimable;
    this.Receive.label = caption;
    this.ReceiveText.visible = state !== ClaimState.claimable;
    this.ReceiveText.text = caption;

    const values = ResourceHelper.itemStrToValueS(rewards) ?? [];
    const description = text ? this.Textsd.textHeight + 16 : 0;
    this.HBoxs.height = ABOVE + description + showRewards(this.RewardList, values) + BELOW;
  }

  override close(): void {
    this.finish(false);
  }

  protected finish(claims: boolean): void {
    this.hide();
    this.Data.closed?.(claims);
  }
}
