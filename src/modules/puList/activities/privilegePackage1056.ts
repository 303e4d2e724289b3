/*
 * Lists gifts for VIP levels, each sold for gold. The renderer joins the server's price and state
 * with reward text from the game's own JSON table, and the view shows the rows in the order the
 * server sent them. A purchase checks the gold, sends the VIP level of the gift and then changes
 * that gift's state.
 */
import { softText } from '#controls/kit';
import { hearCells, showRows } from '#controls/lists';
import { saleCell } from '#controls/saleCell';
import { hasGold } from '#controls/sources/UseItemAlert';
import { puList } from '#data/addresses/puList';
import type { AccVipGiftValue } from '#data/messages/modules/puList';
import { caption, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { activityLayout, activityPage } from '../activityPage';
import { inGold } from '../gold';

/**
 * The rewards are looked up by VIP level, and a level missing from the table gives an empty
 * string. In state 0 the spread adds the left entry; in any other state it spreads false, which
 * adds nothing.
 */
const PrivilegePackageItemRender = saleCell(
  'PrivilegePackageItemRender',
  { title: 'VipLevel', rewards: 'imgBox', buy: 'Buy', price: 'CurrentPrice1', before: 'OriginalPrice2' },
  ({ vip, state, cost, costEx }: AccVipGiftValue) => ({
    name: text('puList_vipname', vip),
    price: inGold(cost),
    before: costEx,
    state,
    rewards: DataManager.getJsonItem('JsonActivityVipGifts', vip)?.rewards_desc ?? '',
    closed: text('puList_kgm', vip),
    // Who can't buy it yet reads the price beside it.
    ...(state === 0 && { left: [text('puList_xj'), cost] as const }),
  }),
);

/** A gift for each VIP level, at a price of its own. */
export default class PrivilegePackageView extends activityPage(
  puList.accVipGift,
  viewOf(
    activityLayout(
      'PrivilegePackageView',
      softText('Info', { text: caption('puList_vipsm'), centerX: 0, top: 4 }),
      list('PPList', {
        left: 2,
        right: 2,
        top: 36,
        bottom: 0,
        itemRender: PrivilegePackageItemRender,
        repeatX: 1,
        gapY: 8,
      }),
    ),
  ),
) {
  override initEvent(): void {
    hearCells(this.PPList, 'buy', this, this.onBuy);
  }

  override commitData(): void {
    showRows(this.PPList, this.Data.values);
  }

  /** What is on sale calls nobody. */
  override isWaiting(): boolean {
    return false;
  }

  /**
   * Stops before any request if hasGold turns the cost down. The gift's VIP level serves as its
   * key, both here and in the reward table.
   */
  protected onBuy(gift: AccVipGiftValue): void {
    if (!hasGold(gift.cost)) return;
    this.claim(
      puList.accVipGiftBuy,
      { vip: gift.vip },
      { title: 'puList_gmcg', change: () => (gift.state = 2) },
    );
  }
}
