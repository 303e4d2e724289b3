/*
 * Draws one day of the sign-in calendar with its reward, caption and highlight. commitData and the
 * tap both go by #state, so what a cell looks like and what it does agree. A tap on a future or
 * signed day shows the reward's details, and on the other days nothing happens here. The reward is
 * read from a string in the record and may be missing.
 */
import { fit, showItem } from '#controls/items/itemCell';
import { colors, ground, heading, kit, outline, qualitySkin } from '#controls/kit';
import { pulse } from '#controls/pulse';
import type { SignNormalValue } from '#data/messages/modules/checkIn';
import { box, image, label } from '#engine/layout';
import { viewOf } from '#engine/View';
import { iconOf, itemOf } from '#helpers/items';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { DayState, offersAgain } from './CheckInModel';

const SIZE = { width: 112, height: 134 } as const;

/**
 * Indexed by DayState, as are the colors below, so both must keep its order. A future day, at 0,
 * has no caption.
 */
const captions = ['', 'checkin_kqd', 'checkin_kbq', 'checkin_ylq', 'checkin_yzclq'] as const;
const captionColors = ['', colors.paper.number, colors.paper.bad, colors.paper.good, colors.paper.number];

/** One day of the calendar. "sign" is fired with its record when the player taps what can be signed. */
export class CheckInRender extends viewOf(
  box(
    'CheckInRender',
    SIZE,
    ground('row'),
    image('Today', { skin: kit('select_bg'), left: 0, right: 0, top: 0, bottom: 0, visible: false }),
    heading('Num', { fontSize: 20, centerX: 0, top: 8 }),
    image(
      'Border',
      { centerX: 0, top: 36, width: 64, height: 64 },
      image('Icon', { centerX: 0, centerY: 0, width: 56, height: 56 }),
      image('Advert', { skin: kit('ad_icon'), left: -4, bottom: -4, width: 26, height: 26 }),
      label('GlodNim', { right: 2, bottom: 0, fontSize: 20, bold: true, color: '#ffffff', ...outline(3) }),
    ),
    heading('Bqian', { fontSize: 20, centerX: 0, top: 104 }),
  ),
) {
  declare Data: SignNormalValue;
  declare dataSource: SignNormalValue;

  override initEvent(): void {
    this.addEventListener('click', this, this.showReward);
  }

  /**
   * Where no advert is offered, again counts as signed: the cell is dimmed, has no advert icon and
   * shows its reward when tapped.
   */
  get #state(): number {
    const { state } = this.Data;
    return state === DayState.again && !offersAgain() ? DayState.signed : state;
  }

  override commitData(): void {
    const state = this.#state;
    const reward = ResourceHelper.itemStrToValueAtOnce(this.Data.rewards);
    const item = reward && itemOf(reward);
    // Today and again are the days that light up and pulse; a missed day differs by its caption
    // only.
    const isOpen = state === DayState.today || state === DayState.again;
    this.Num.text = text('checkin_djt', this.Data.id);
    // Without an item the frame is that of quality 1, and the icon stays empty.
    this.Border.skin = qualitySkin('item_bg', item?.quality ?? 1);
    this.Icon.skin = item ? iconOf(item) : '';
    this.GlodNim.text = reward ? StringHelper.formatNumber(reward.num) : '';
    fit(this.GlodNim, 60, [20, 18]);
    // The check skips the language lookup for a day that has no caption.
    this.Bqian.text = captions[state] ? DataManager.GetLanguage(captions[state]) : '';
    this.Bqian.color = captionColors[state]!;
    this.Today.visible = isOpen;
    this.Advert.visible = state === DayState.again;
    this.Border.alpha = state === DayState.signed ? 0.5 : 1;
    // Called with false too, so a cell that was open stops pulsing once its day is signed.
    pulse(this.Border, isOpen);
  }

  /** A day that can be signed is answered by its list. */
  protected showReward(): void {
    const reward = ResourceHelper.itemStrToValueAtOnce(this.Data.rewards);
    if (reward && (this.#state === DayState.future || this.#state === DayState.signed)) showItem(reward);
  }
}
