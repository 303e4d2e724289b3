/*
 * Draws a recharge activity with two tabs over the same run of days: one hands out gifts, the
 * other sells something for gold. The private tab field decides which of the two lists in Data is
 * read, and the getters for the days and for today follow it, so drawing, claiming and buying go
 * through the same code. Picking a tab only redraws from the Data at hand, while a claim or
 * purchase goes to the server and then marks the entry of that day. The strip of days at the
 * bottom is for looking: a tap opens a preview and claims nothing.
 */
import { showClaimButton } from '#controls/claims';
import { HItemListRender } from '#controls/items/strips';
import {
  chips,
  claimButton,
  colors,
  ground,
  heading,
  kit,
  numberText,
  paperText,
  plainButton,
  softText,
} from '#controls/kit';
import { onPick } from '#controls/lists';
import { showPopup } from '#controls/popups';
import { pulse } from '#controls/pulse';
import { RewardDisplayPopup } from '#controls/rewards/RewardDisplayPopup';
import { hasGold } from '#controls/sources/UseItemAlert';
import { lightTabs } from '#controls/tabs';
import { puList } from '#data/addresses/puList';
import { ClaimState } from '#data/ClaimState';
import type { AccContinuRechargeValue } from '#data/messages/modules/puList';
import { box, caption, hbox, image, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { activityLayout, activityPage } from '../activityPage';
import { BANNER, banner, periodLine, showPeriod } from '../banner';

/** The row of JsonAccumulatedRecharge7 that this event names. */
const GOAL = 8;
/**
 * Index of the gift tab in ItemTAB, so it has to match the order of the captions there. Whatever
 * other index is picked counts as the tab that sells.
 */
const GIFTS = 0;

/**
 * What one cell of the strip gets. The current day travels with each value, because a cell can't
 * tell from its own value whether it is past, present or to come.
 */
interface Day {
  value: AccContinuRechargeValue;
  today: number;
}

/** One of the seven days; green while its gift can be claimed. */
class ContinuousRecharge7dayRender extends viewOf(
  box(
    'ContinuousRecharge7dayRender',
    { width: 78, height: 84, tappable: true },
    image('Ground', { skin: kit('row'), left: 0, right: 0, top: 0, bottom: 0 }),
    paperText('Day', { centerX: 0, top: 14, fontSize: 20, bold: true }),
    softText('State', { centerX: 0, top: 46, fontSize: 18 }),
  ),
) {
  declare Data: Day;

  override commitData(): void {
    const { value, today } = this.Data;
    const isToday = value.day === today;
    // Entries that are sold carry a price in buyNum and gifts don't, so the price alone tells
    // which word fits a finished day.
    const done = value.buyNum ? 'puList_ygm' : 'puList_ylq';
    const open = value.day < today ? 'puList_ycg' : 'puList_ck';
    this.Ground.skin = kit(isToday ? 'row_selected' : 'row');
    this.Day.text = text('puList_d', value.day);
    this.Day.color = colors.paper[isToday && value.state === ClaimState.claimable ? 'good' : 'text'];
    // Claimed wins over today, and today over past and future. With today at 3, a claimed day 3
    // shows the finished word, an unclaimed day 3 the one for today, an unclaimed day 2 the one
    // for days gone by and day 5 the one for days ahead.
    this.State.text = text(value.state === ClaimState.claimed ? done : isToday ? 'puList_jr' : open);
  }
}

/** Pays for recharging on each of seven days, and sells something on each to who has done so. */
export default class ContinuousRecharge7dayView extends activityPage(
  puList.accContinuRechargeInfo,
  viewOf(
    activityLayout(
      'ContinuousRecharge7dayView',
      banner('mrhl', periodLine('hdsj', 'startTime', 'endTime')),
      chips('ItemTAB', [caption('puList_scfs'), caption('puList_czzk')], {
        left: 4,
        top: BANNER,
        width: 120,
      }),
      paperText('HhDesc', {
        text: caption('puList_hhlb'),
        bold: true,
        underline: true,
        color: colors.paper.number,
        right: 16,
        top: BANNER,
        height: 46,
        valign: 'middle',
      }),
      box(
        '',
        { left: 2, right: 2, top: BANNER + 54, bottom: 92 },
        ground('row'),
        hbox(
          'HboxR',
          { left: 18, top: 14, height: 30, gap: 12, align: 'middle' },
          heading('dayPText'),
          numberText('DayGiftPackage'),
        ),
        hbox(
          '',
          { right: 18, top: 14, height: 30, gap: 8, align: 'middle' },
          softText('drcz', { text: caption('puList_drcz') }),
          numberText('renw'),
        ),
        view('Reward', HItemListRender, { left: 18, top: 52 }),
        numberText('BuyNum', { left: 18, bottom: 30 }),
        plainButton('Recharge', caption('puList_cz'), { right: 206, bottom: 14 }),
        claimButton('ReceiveAndBuy', '', { right: 16, bottom: 14 }),
      ),
      list('day7List', {
        left: 2,
        right: 2,
        bottom: 0,
        height: 84,
        gapX: 6,
        itemRender: ContinuousRecharge7dayRender,
        repeatY: 1,
        vertical: false,
      }),
    ),
  ),
) {
  #tab = GIFTS;

  override initEvent(): void {
    this.ItemTAB.show(GIFTS);
    this.ItemTAB.selectHandler = (tab) => {
      this.#tab = tab;
      // A tab can be picked before the first Data has come. The choice is kept in the field then,
      // and the first commitData draws it.
      if (this.Data) this.commitData();
    };
    this.HhDesc.addEventListener('click', this, this.showLuxury);
    this.Recharge.addEventListener('click', this, () => showPopup('RechargePopup'));
    this.ReceiveAndBuy.addEventListener('click', this, this.onAct);
    onPick(this.day7List, this, ({ value }) => this.preview(value));
  }

  /**
   * Follows the open tab, so whoever needs one certain list has to read it from Data directly.
   */
  get #days(): readonly AccContinuRechargeValue[] {
    return this.#tab === GIFTS ? this.Data.values : this.Data.buyValues;
  }

  /**
   * Searched by day number and not by place. It is undefined when the list has no entry for the
   * current day, which the callers have to allow for.
   */
  get #today(): AccContinuRechargeValue | undefined {
    return this.#days.find(({ day }) => day === this.Data.curDay);
  }

  override commitData(): void {
    const { curDay, curPayNum, dayPayNum, chargeNum, desc = '', values, buyValues } = this.Data;
    const isGift = this.#tab === GIFTS;
    const today = this.#today;
    this.mrhl.text = desc;
    showPeriod(this.startTime, this.endTime, this.Data);
    this.dayPText.text = text(isGift ? 'puList_mrcz' : 'puList_twoz', dayPayNum);
    this.DayGiftPackage.text = isGift ? text('puList_ttlb', curDay) : '';
    this.renw.text = `${curPayNum}/${dayPayNum}`;
    // Reaching the sum exactly is enough: 99 of 100 is drawn as bad, 100 of 100 as good.
    this.renw.color = colors.paper[curPayNum < dayPayNum ? 'bad' : 'good'];
    this.Reward.setData(undefined, today?.rewards, 540);
    this.BuyNum.text = isGift || !today ? '' : text('puList_jg', today.buyNum);
    const captions = isGift
      ? ([text('puList_wdc'), text('puList_lq'), text('puList_ylq')] as const)
      : ([text('puList_wdc'), text('puList_gm'), text('puList_ygm')] as const);
    // Without an entry for today the button falls back to the open state, and its caption to the
    // first of the three.
    showClaimButton(this.ReceiveAndBuy, { state: today?.state ?? ClaimState.open, captions });
    this.day7List.array = this.#days.map((value): Day => ({ value, today: curDay }));
    // Both tabs are lit from their own list, whichever is open. The entry is taken by place here,
    // so the lists have to be sorted by day from day 1 without gaps: on day 3 this reads index 2.
    lightTabs(this.ItemTAB, [
      values[curDay - 1]?.state === ClaimState.claimable,
      buyValues[curDay - 1]?.state === ClaimState.claimable,
    ]);
    // If the table has no such row the goal becomes Infinity, which no sum reaches, so the link
    // stays still.
    const goal = DataManager.getJsonItem('JsonAccumulatedRecharge7', GOAL)?.seventhd_recharge ?? Infinity;
    pulse(this.HhDesc, chargeNum >= goal);
  }

  /** A day that has gone by can't be claimed any more, and what is sold calls nobody. */
  override isWaiting(): boolean {
    // The getter for today would be wrong here, as it follows the open tab and the answer would
    // change with it.
    return this.Data.values.some(
      ({ day, state }) => day === this.Data.curDay && state === ClaimState.claimable,
    );
  }

  protected onAct(): void {
    // Looked up once, at the tap. The change below then marks this very entry, even if the other
    // tab has been picked by the time it runs.
    const today = this.#today;
    if (!today) return;
    // The request wants a number: 0 for a gift, 1 for a purchase. The same number decides whether
    // the gold is checked.
    const isBuy = Number(this.#tab !== GIFTS);
    if (isBuy && !hasGold(today.buyNum)) return;
    this.claim(
      puList.accContinuRechargeGet,
      { day: this.Data.curDay, isBuy },
      { title: this.Data, change: () => (today.state = ClaimState.claimed) },
    );
  }

  /** Tells what a day brings. */
  protected preview({ day, rewards = '', buyNum }: AccContinuRechargeValue): void {
    // Always shown as open and with empty captions, whatever the state of the day, since this
    // popup only informs. An entry without a price gets the general text in place of the sum and
    // the price.
    RewardDisplayPopup.Show({
      title: text('puList_djtjl', day),
      state: ClaimState.open,
      rewards,
      text: buyNum
        ? `${text('puList_twoz', this.Data.dayPayNum)}，${text('puList_jg', buyNum)}`
        : text('puList_qttsxx'),
      captions: ['', '', ''],
    });
  }

  protected showLuxury(): void {
    // The link is on the page before the first Data, so a tap may come too early.
    if (!this.Data) return;
    const { lastValue, dayPayNum } = this.Data;
    RewardDisplayPopup.Show({
      title: text('puList_hhlb'),
      state: ClaimState.open,
      rewards: lastValue?.rewards ?? '',
      text: text('puList_hdqjcz', dayPayNum),
      captions: [text('puList_lxczts', this.#daysInARow()), '', ''],
    });
  }

  /** How many days up to today, which isn't over yet, were paid for without a gap. */
  #daysInARow(): number {
    const { values, curDay } = this.Data;
    // A state of 0 breaks the run, except on the current day, where it leaves the count as it is.
    // On day 4 with states 2, 0, 1, 0 the count goes 1, 0, 1, 1. Days after the current one are
    // cut off first, as they would reset it to 0; this needs the values sorted by day.
    return values
      .slice(0, curDay)
      .reduce((days, { day, state }) => (state ? days + 1 : day === curDay ? days : 0), 0);
  }
}
