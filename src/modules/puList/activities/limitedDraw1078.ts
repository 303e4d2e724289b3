import { countdownLabel } from '#controls/Countdown';
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { DrawOffer } from '#controls/draws/DrawOffer';
import { showDrawn } from '#controls/draws/showDrawn';
import { ground, heading, numberText, softText } from '#controls/kit';
import { ResultCard } from '#controls/rewards/ResultCard';
import { puList } from '#data/addresses/puList';
import { box, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { roomFor } from '#helpers/bagRoom';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { ResourceType } from '#data/ResourceType';
import { speaker } from '#framework/speaker';
import { activityLayout, activityPage } from '../activityPage';
import { timeLeft } from '../banner';
import { hasGold } from '../gold';

const counts = { GashaponOne: 1, GashaponTen: 10 } as const;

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
          ...{ left: 18, right: 18, top: 16, height: 128, gapX: 8 },
          ...{ itemRender: ResultCard, repeatY: 1, vertical: false },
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
  #left = countdownLabel(this.Time, () => this.ask(), timeLeft);

  override initEvent(): void {
    this.Probability.addEventListener('click', this, () => ExplainPopup.Show(this.Data?.desc ?? ''));
    this.GashaponOne.Draw.addEventListener('click', this, this.recruit, ['GashaponOne']);
    this.GashaponTen.Draw.addEventListener('click', this, this.recruit, ['GashaponTen']);
  }

  override commitData(): void {
    const { huntNum, remainNum, endTime, accEndlessHuntShow } = this.Data;
    this.#left.start(secondsLeft(this.Data, endTime));
    this.GashaponTimes.text = text('puList_gashaponnum') + String(huntNum);
    this.Tips.text = text('puList_surplusmustrare', remainNum);
    this.RewardList.array = accEndlessHuntShow
      .toSorted((one, other) => one.showNo - other.showNo)
      .flatMap(({ values }) => values ?? []);
    this.GashaponOne.Data = { ...this.#offer('GashaponOne'), caption: text('gashapon_recruitone') };
    this.GashaponTen.Data = {
      ...this.#offer('GashaponTen'),
      ...{ caption: text('gashapon_recruitten'), isMain: true },
    };
  }

  #costOf(offer: keyof typeof counts): number {
    return offer === 'GashaponOne' ? this.Data.oneCost : this.Data.tenCost;
  }

  #offer(offer: keyof typeof counts) {
    const cost = this.#costOf(offer);
    return { price: `${text('common_goldlabel')}：${cost}`, canPay: DataManager.userValue.gold >= cost };
  }

  protected recruit(offer: keyof typeof counts): void {
    const num = counts[offer];
    if (!this.Data || !hasGold(this.#costOf(offer))) return;
    if (roomFor(ResourceType.HeroBid) < num) return speaker.toast(text('gashapon_herolimit'));
    this.claim(
      puList.LimitGashaponHeroReward,
      { num },
      {
        change(info, { huntNum, remainNum, values }) {
          Object.assign(info, { huntNum, remainNum });
          showDrawn(values);
        },
      },
    );
  }
}
