/*
 * Sells bundles for gold from a list of ready-made sale cells. A function turns each bundle from
 * the server into what a cell shows, and a click passes through a confirmation before the claim is
 * sent. The count of a bundle is what is left of it, not what was bought, and both the cell and
 * the change after a purchase depend on that.
 */
import { countdownLabel } from '#controls/Countdown';
import { hearCells, showRows } from '#controls/lists';
import { saleCell } from '#controls/saleCell';
import { puList } from '#data/addresses/puList';
import type { AccGoldBuyGiftValue } from '#data/messages/modules/puList';
import { list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { now } from '#helpers/clock';
import { text } from '#helpers/text';
import { activityLayout, activityPage } from '../activityPage';
import { BANNER, banner, timeLeft, timeLine } from '../banner';
import { confirmPurchase, inGold } from '../gold';

/**
 * Only a buyNum of exactly 0 gives state 2, so a bundle without a limit, at -1, stays on sale. The
 * discount is text: its leading digits are read, so "8" becomes 8, and text that does not begin
 * with a number becomes 0.
 */
const GoldGiftRender = saleCell(
  'GoldGiftRender',
  {
    title: 'TextLve',
    caption: 'textNum',
    count: 'Nums',
    rewards: 'RewardList',
    buy: 'Buy',
    price: 'BuyNum',
    before: 'OriginalPrice',
  },
  ({ name = '', rewards = '', buyNum, buyGold, oriPrice, discount = '' }: AccGoldBuyGiftValue) => ({
    name,
    rewards,
    price: inGold(buyGold),
    before: oriPrice,
    tenths: Number.parseInt(discount) || 0,
    state: buyNum === 0 ? 2 : 1,
    left: [text('puList_jtsygmsd'), buyNum],
  }),
);

/** Bundles for gold at a discount, so many a day. */
export default class GoldGiftView extends activityPage(
  puList.accGoldGift,
  viewOf(
    activityLayout(
      'GoldGiftView',
      banner('Desc', timeLine('Time')),
      list('GoldGiftList', {
        left: 2,
        right: 2,
        top: BANNER,
        bottom: 0,
        itemRender: GoldGiftRender,
        repeatX: 1,
        gapY: 8,
      }),
    ),
  ),
) {
  #left = countdownLabel(this.Time, () => this.ask(), timeLeft);

  override initEvent(): void {
    hearCells(this.GoldGiftList, 'buy', this, this.onClickBuy);
  }

  override commitData(): void {
    const { desc = '', endTime, values } = this.Data;
    this.Desc.text = desc;
    // endTime is in seconds and now() in milliseconds. With an endTime of 1000 and a clock of
    // 940500, 60 seconds remain.
    this.#left.start(endTime - Math.floor(now() / 1000));
    showRows(this.GoldGiftList, values);
  }

  protected onClickBuy({ buyGold, chargeId, name = '' }: AccGoldBuyGiftValue): void {
    const change = ({ values }: { values: AccGoldBuyGiftValue[] }): void => {
      // The page may have been renewed under the question. Below 0 there is no limit.
      const bundle = values.find((one) => one.chargeId === chargeId);
      // The check for more than 0 keeps -1 as it is and stops a 0 from sinking to -1, which would
      // turn a bundle that is sold out into one without a limit.
      if (bundle && bundle.buyNum > 0) bundle.buyNum -= 1;
    };
    // The claim waits inside the callback, so nothing is sent until the purchase is confirmed.
    confirmPurchase(buyGold, name, () =>
      this.claim(puList.accGoldGiftBuy, { chargeId }, { title: 'puList_gmcg', change }),
    );
  }
}
