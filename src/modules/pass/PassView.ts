/*
 * Shows the pass's reward ladder and leads to the purchase of the super pass. The model's info is
 * drawn by commitData, which also starts a countdown to the reset; when that runs out, the model
 * is asked for the info again. A flag lets just the first draw after clear scroll to the player's
 * tier, so later draws leave the list where the player has put it.
 */
import { Countdown } from '#controls/Countdown';
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { mainButton, pictureButton, softText } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { modulePage, pageLayout } from '#controls/window';
import { box, caption, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { type PassModel, rewardsOf } from './PassModel';
import { PassPopup } from './PassPopup';
import { PassRender } from './PassRender';

/**
 * Dividing a level by this gives a row index, since tier 1 stands before tier 5: level 75 gives
 * 15, the sixteenth row.
 */
const STEP = 5;

/** The ladder of rewards for the player's level, for everybody and with the super pass. */
export class PassView extends modulePage(
  viewOf(
    pageLayout(
      'PassModule',
      { title: '通行证' },
      softText('Time', { left: 22, top: 82 }),
      pictureButton('Help', 'btn_help', { right: 20, top: 66, width: 48, height: 48 }),
      softText('', { text: caption('pass_normal'), left: 122, top: 112 }),
      softText('', { text: caption('pass_super'), left: 290, top: 112 }),
      box(
        'BoxList',
        { left: 16, right: 16, top: 140, bottom: 90 },
        list('PassList', { left: 0, right: 0, top: 0, bottom: 0, itemRender: PassRender, repeatX: 1 }),
      ),
      mainButton('BtnUnlock', '解锁超级通行证', { centerX: 0, bottom: 20, width: 280 }),
    ),
  ),
) {
  declare model: PassModel;
  #isFresh = true;
  #time = new Countdown(
    this,
    (seconds) => {
      this.Time.text = seconds > 0 ? text('pass_time', StringHelper.formatTime2(seconds)) : '';
    },
    () => this.model.doBattlePassInfo(),
  );

  override initEvent(): void {
    this.BtnUnlock.addEventListener('click', this, this.onBtnUnlock);
    this.Help.addEventListener('click', this, () => ExplainPopup.Show(text('pass_shuoming')));
  }

  override commitData(): void {
    const { battlePassInfo: info } = this.model;
    if (!info) return;
    const current = Math.floor(DataManager.userValue.level / STEP);
    this.BtnUnlock.visible = info.isSuper === 0;
    this.BoxList.bottom = info.isSuper === 0 ? 90 : 20;
    // The copy is a new array on each draw, so the list never shares the model's own.
    this.PassList.array = [...info.rewardStatus];
    if (this.#isFresh) {
      // Keeps two rows above the current tier in sight: level 75 scrolls to 13, while level 5
      // would give -1 and is held at 0.
      this.PassList.scrollToIndex(Math.max(0, current - 2));
      ControlsHelper.startListAnimation(this.PassList, 1);
    }
    this.#isFresh = false;
    // The reset time is in seconds and Date.now() in milliseconds. A reset that has passed counts
    // as 0, for which the label stays empty.
    this.#time.start(Math.max(0, info.resetTime - Math.floor(Date.now() / 1000)));
  }

  onBtnUnlock(): void {
    const { battlePassInfo, pid } = this.model;
    if (!battlePassInfo) return;
    const tiers = battlePassInfo.rewardStatus.map(({ id }) => id);
    const rewards = (ids: readonly number[]): string => ids.map((id) => rewardsOf(id).sRew).join('|');
    // At level 7, tiers 1, 5 and 10 give the rewards of 1 and 5 as reached and those of all three
    // as total, joined by "|".
    PassPopup.Show({
      reached: rewards(tiers.filter((id) => id <= DataManager.userValue.level)),
      total: rewards(tiers),
      pid,
    });
  }

  /** The super pass was delivered. */
  closePopup(): void {
    LabelAlert.Show(text('pass_kaitongcg'));
    PassPopup.Hide();
  }

  /**
   * Without the stop, the countdown could still ask the model for info after the view was cleared.
   */
  clear(): void {
    this.#isFresh = true;
    this.#time.stop();
    this.PassList.array = [];
  }
}
