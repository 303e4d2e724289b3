/*
 * Runs a limited-time draw: it shows the rare prizes, the offers for one and ten draws, the count
 * of draws so far and the time left. commitData fills all of this from the server's data and
 * starts the countdown, which asks for new data when it ends. Both offers lead to recruit, which
 * sends the number of draws, merges the new counts into the page's data and shows what was drawn.
 */
import { countdownLabel } from '#controls/Countdown';
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { DrawOffer } from '#controls/draws/DrawOffer';
import { showDrawn } from '#controls/draws/showDrawn';
import { colors, ground, heading, inkText, numberText, softText } from '#controls/kit';
import { ResultCard } from '#controls/rewards/ResultCard';
import { puList } from '#data/addresses/puList';
import type { ResourceValue } from '#data/messages/common';
import { box, caption, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { activityLayout, activityPage } from '../activityPage';
import { timeLeft } from '../banner';

/**
 * Builds the price part of an offer. Whether the player can pay is worked out at the moment of the
 * call: with 300 gold a price of 300 can be paid and 301 can't. Later changes in gold show only
 * once priced runs again.
 */
const priced = (gold: number) => ({
  price: `${text('common_goldlabel')}：${gold}`,
  canPay: DataManager.userValue.gold >= gold,
});

/** A prize that is marked as rare. */
class RareCard extends viewOf(
  box(
    'RareCard',
    { width: 104, height: 128 },
    view('Card', ResultCard),
    inkText('', {
      text: caption('commom_rare'),
      fontSize: 18,
      color: colors.ink.good,
      centerX: 0,
      bottom: 8,
      tappable: false,
    }),
  ),
) {
  /**
   * The card inside does the drawing, so the data is passed straight on to it. The label over it
   * is not tappable, which leaves taps to the card.
   */
  override commitData(): void {
    this.Card.Data = this.Data as ResourceValue;
  }
}

/** Rare heroes who can be won for a limited time, with the draws after which one comes for certain. */
export default class LimitGashaponView extends activityPage(
  puList.LimitGashaponHero,
  viewOf(
    activityLayout(
      'LimitGashaponView',
      heading('RewardShow', { text: '部分稀有奖励展示：', left: 4, top: 8, fontSize: 22 }),
      softText('Probability', { text: '概率公示', right: 6, top: 10, underline: true, height: 40 }),
      box(
        '',
        { left: 2, right: 2, top: 46, height: 160 },
        ground('plate_ink'),
        list('RewardList', {
          left: 18,
          right: 18,
          top: 16,
          height: 128,
          gapX: 8,
          itemRender: RareCard,
          repeatY: 1,
          vertical: false,
        }),
      ),
      numberText('Tips', { centerX: 0, top: 226, fontSize: 26 }),
      view('GashaponOne', DrawOffer, { x: 2, y: 274, height: 116 }),
      view('GashaponTen', DrawOffer, { x: 298, y: 274, height: 116 }),
      softText('GashaponTimes', { left: 6, top: 410 }),
      numberText('Time', { right: 6, top: 410, fontSize: 20 }),
    ),
  ),
) {
  /**
   * The initializer reads this.Time, so the base constructor must already have built the layout's
   * parts by name.
   */
  #left = countdownLabel(this.Time, () => this.ask(), timeLeft);

  /**
   * The number in brackets becomes the argument of recruit. The explanation reads Data at the time
   * of the tap and shows an empty text if none has come.
   */
  override initEvent(): void {
    this.Probability.addEventListener('click', this, () => ExplainPopup.Show(this.Data?.desc ?? ''));
    this.GashaponOne.Draw.addEventListener('click', this, this.recruit, [1]);
    this.GashaponTen.Draw.addEventListener('click', this, this.recruit, [10]);
  }

  override commitData(): void {
    const { huntNum, remainNum, oneCost, tenCost, endTime, accEndlessHuntShow } = this.Data;
    this.#left.start(secondsLeft(this.Data, endTime));
    this.GashaponTimes.text = text('puList_gashaponnum') + String(huntNum);
    this.Tips.text = text('puList_surplusmustrare', remainNum);
    // Groups are put in rising order of showNo and then joined into one row of cards. Groups
    // numbered 2 and 1 with prizes [A] and [B, C] give B, C, A. A group without values adds
    // nothing, and toSorted leaves the server's array as it was.
    this.RewardList.array = accEndlessHuntShow
      .toSorted((one, other) => one.showNo - other.showNo)
      .flatMap(({ values }) => values ?? []);
    this.GashaponOne.Data = { ...priced(oneCost), caption: text('gashapon_recruitone') };
    this.GashaponTen.Data = { ...priced(tenCost), caption: text('gashapon_recruitten'), isMain: true };
  }

  /**
   * The same request serves both offers, with num as 1 or 10. Before data has arrived a tap is
   * ignored.
   */
  protected recruit(num: 1 | 10): void {
    if (!this.Data) return;
    this.claim(
      puList.LimitGashaponHeroReward,
      { num },
      {
        // Copies just the two counters into the page's info. The drawn values are left out of it
        // and go to showDrawn, so they don't become part of the page's data.
        change(info, { huntNum, remainNum, values }) {
          Object.assign(info, { huntNum, remainNum });
          showDrawn(values);
        },
      },
    );
  }
}
