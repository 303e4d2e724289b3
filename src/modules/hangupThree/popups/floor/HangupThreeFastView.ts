/*
 * Hands out a floor's idle income at once, a limited number of times a day. On opening, the view
 * asks the model for the floor when only its gid is known. Drawing reads the floor, the VIP row
 * and the drop row, and sets the price as it goes. A tap on the button pays that same price, so a
 * draw has to come before a mop-up. A tap with no mop-ups left is answered by a toast.
 */
import { GuidePopup } from '#controls/GuidePopup';
import { HItemListRender } from '#controls/items/strips';
import {
  buttonLooks,
  claimButton,
  colors,
  dialogPaper,
  ground,
  heading,
  numberText,
  paperText,
  softText,
} from '#controls/kit';
import { popup } from '#controls/Popup';
import { showGoldPrice } from '#controls/quantity/countPopup';
import { hasGold } from '#controls/sources/UseItemAlert';
import { hangupThree } from '#data/addresses/hangupThree';
import type { TextKey } from '#data/content';
import { FLOOR_BASE } from '#data/floors';
import { box, caption, dialog, hbox, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import type { HangupThreeModel } from '../../HangupThreeModel';
import { hourlyIncome } from '../../income';
import { text } from '#helpers/text';

/**
 * The width is in the strip's own units: 500 at scale 0.9 covers 450 on the screen, inside a row
 * of 560 - 48 = 512.
 */
const REWARD = { scale: 0.9, width: 500 };
/** Steps of the tutorial that wait for this view, and for the first mop-up. */
const steps = { shown: 10951, mopped: 10952 };
/** Who is new doesn't mop up twice in a row. */
const EXPERIENCED = 6;

/**
 * The `const` type parameters keep each name as a literal, so that the view gets typed members
 * such as `FixRewards` and `RandRewards`.
 */
const rewards = <const Name extends string, const Frame extends string, const Strip extends string>(
  name: Name,
  key: TextKey,
  frame: Frame,
  strip: Strip,
  top: number,
) =>
  box(
    frame,
    { left: 24, right: 24, top, height: 142 },
    ground('row'),
    softText(name, { text: caption(key), left: 16, top: 10 }),
    view(strip, HItemListRender, { x: 16, y: 42, scale: REWARD.scale }),
  );

/** Hours of income at once, some times a day. */
export class HangupThreeFastView extends popup(
  viewOf(
    dialog(
      'HangupThreeFastView',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '快速扫荡', width: 560, height: 610 },
        heading('Label1', { centerX: 0, top: 88 }),
        rewards('Label4', 'hangup_fastlabel5', 'FixRewardImg', 'FixRewards', 134),
        rewards('Label5', 'hangup_fastlabel6', 'RandRewardImg', 'RandRewards', 288),
        hbox(
          '',
          { centerX: 0, top: 446, height: 30, align: 'middle' },
          paperText('Label2', { text: caption('hangup_fastlabel2') }),
          numberText('Label3', { fontSize: 24 }),
        ),
        hbox(
          '',
          { centerX: 0, top: 478, height: 26, gap: 10, align: 'middle' },
          numberText('Vip', { fontSize: 20 }),
          softText('Label6', { text: caption('hangup_fastlabel4') }),
        ),
        hbox(
          '',
          { centerX: 0, bottom: 24, gap: 20, height: 64, align: 'middle' },
          numberText('CostNum', { fontSize: 24 }),
          claimButton('BtnMopup', caption('hangup_fastmopuplabel'), { width: 240 }),
        ),
      ),
    ),
  ),
) {
  static Show = (model: HangupThreeModel) => HangupThreeFastView.open(model);
  declare Data: HangupThreeModel;
  /** Of the next mop-up, in gold. */
  #price = 0;

  override initEvent(): void {
    this.BtnMopup.addEventListener('click', this, this.onBtnMopup);
  }

  override onOpened(): void {
    const { curFloorValue, hangupValue } = this.Data;
    // Without a gid nothing can be asked, and the view stays undrawn until a floor is there.
    if (!curFloorValue && hangupValue) this.Data.doGetHangupFloorInfo(hangupValue.gid);
    if (DataManager.userValue.step_point === steps.shown) GuidePopup.instance.onDelayGuide();
  }

  override commitData(): void {
    const { curFloorValue: floor } = this.Data;
    const { vip } = DataManager.userValue;
    // What is shown is what the floor before this one pays; the first has none.
    const swept = floor && Math.max(floor.floor - 1, FLOOR_BASE + 1);
    const drops = swept && DataManager.getJsonItem('JsonHangupDrop', swept);
    const rights = DataManager.getJsonItem('JsonVip', vip);
    // Before the floor arrives `swept` is undefined, so nothing is drawn and the price stays as it
    // was.
    if (!drops || !rights) return;
    // `cnum` counts the mop-ups left, so the first of the day is free: with 6 allowed, 6 left cost
    // nothing and 5 left cost `fast_cost`.
    this.#price = floor.cnum === rights.fast_frequency ? 0 : rights.fast_cost;
    this.Label1.text = text('hangup_fastlabel1', rights.fast_time);
    this.Label3.text = text('hangup_fastlabel3', floor.cnum, rights.fast_frequency);
    this.Label3.color = floor.cnum > 0 ? colors.paper.good : colors.paper.bad;
    this.Vip.text = `VIP${vip}`;
    const price = text('common_gold') + StringHelper.formatNumber(this.#price);
    this.CostNum.visible = floor.cnum > 0;
    Object.assign(this.BtnMopup, buttonLooks[floor.cnum > 0 ? 'claim' : 'waiting']);
    showGoldPrice(this.CostNum, this.#price ? price : text('hangup_free'), this.#price);
    // The fixed part already has the player's bonuses in it: 100 silver with a bonus of 20 percent
    // show as 120. The random part is handed over as the table's text.
    this.FixRewards.setData(hourlyIncome(swept), '', REWARD.width);
    this.RandRewards.setData(undefined, drops.rand_drop, REWARD.width);
  }

  protected onBtnMopup(): void {
    const { curFloorValue: floor } = this.Data;
    // Count and price depend on the answer under way, so a tap in the meantime is ignored.
    if (this.Data.isAsking(hangupThree.getHangupFloorInfo)) return;
    if (floor && floor.cnum <= 0) return refuse('hangup_nomopupcounttipslabel');
    if (floor) this.#mopUp(floor.floor);
    const { step_point: step, level } = DataManager.userValue;
    // With a tutorial step set, or below level 6, the view closes after the tap, also when
    // `#mopUp` refused. A tap with no mop-ups left has returned earlier and leaves it open.
    if (step > 0 || level < EXPERIENCED) this.hide();
  }

  /** Clears the floor before this one once more. */
  #mopUp(floor: number): void {
    if (floor <= FLOOR_BASE) return refuse('hangup_nofightnomopuplabel');
    if (hasGold(this.#price)) this.Data.doHangupFloorMopup(floor - 1);
    if (DataManager.userValue.step_point === steps.mopped) GuidePopup.instance.onDelayGuide();
  }
}

/**
 * Returns nothing, so a handler can stop with `return refuse(...)`.
 */
function refuse(reason: TextKey): void {
  GuidePopup.Hide();
  speaker.toast(text(reason));
}
