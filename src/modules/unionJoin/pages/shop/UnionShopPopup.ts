/*
 * Sells goods from the guild's shop. The server says how often each thing was bought, and saleOf
 * joins that with the row of JsonFamilyShop to make what SaleRender draws. A pick runs through
 * offer, which turns away sold-out goods and asks for a confirmation, and then through buy, which
 * looks at the price before it sends the request.
 */
import { askingPage } from '#controls/askingPage';
import { paperText } from '#controls/kit';
import { onPick, showRows } from '#controls/lists';
import { type Sale, SaleRender } from '#controls/purchase/SaleRender';
import { UseItemAlert } from '#controls/sources/UseItemAlert';
import { unionJoin } from '#data/addresses/unionJoin';
import type { FamilyShop } from '#data/messages/modules/unionJoin';
import { dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { ItemNameHelper } from '#helpers/ItemNameHelper';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

/**
 * Adds the commodity's id to what the cell draws, because the purchase request needs it.
 */
interface Goods extends Sale {
  id: number;
}

/** What is on sale, and how often the player has bought it. A limit in all hides that of the day. */
function saleOf({ commodityId: id, todayBuyNum, totalBuyNum }: FamilyShop): Goods[] {
  const row = DataManager.getJsonItem('JsonFamilyShop', id);
  // An empty array makes flatMap leave out goods that the table does not know, without a gap in
  // the list.
  if (!row) return [];
  const { purchase_things: goods, gold_cost: price, times_limit, times_limit_every } = row;
  // A limit in all of 0 falls through to that of the day. With 0 in all, 5 a day and 5 bought
  // today, the thing is sold out; with both at 0 there is no caption and it never sells out.
  const most = times_limit || times_limit_every;
  const bought = times_limit ? totalBuyNum : todayBuyNum;
  const caption = times_limit ? 'union_lmsdzxg' : 'union_newjrgm';
  const limit = most ? text(caption, bought, most) : '';
  return [{ id, goods, price, limit, isSold: most > 0 && bought >= most }];
}

const nameOf = (things: string): string => ItemNameHelper.GetNameColor(undefined, true, things)[0] ?? '';

/** Sells things for what members have earned by helping the guild. */
export default class UnionShopPopup extends askingPage(
  unionJoin.familyShopInfoReq,
  viewOf(
    dialog(
      'UnionShopPopup',
      { left: 0, right: 0, top: 0, bottom: 0 },
      list('ShopList', {
        left: 2,
        right: 2,
        top: 0,
        bottom: 42,
        itemRender: SaleRender,
        repeatX: 4,
        gapX: 8,
        gapY: 8,
      }),
      paperText('ShopCont', { left: 4, bottom: 6 }),
    ),
  ),
) {
  override initEvent(): void {
    // The cast holds because commitData fills this list with nothing but the results of saleOf.
    onPick(this.ShopList, this, (sale) => this.offer(sale as Goods));
  }

  override commitData(): void {
    this.ShopCont.text = text('union_wdgx', DataManager.userValue.donate_num);
    showRows(this.ShopList, this.Data.familyShop.flatMap(saleOf));
  }

  protected offer(sale: Goods): void {
    if (sale.isSold) return speaker.toast(text('union_newgmsx'));
    speaker.alert({
      title: text('union_gmsp'),
      text: text('union_spgm', nameOf(sale.price), nameOf(sale.goods)),
      cancel: '',
      // The request depends on a clear yes; any other answer just ends the question.
      done: (isSure) => isSure && this.buy(sale),
    });
  }

  protected buy({ id: commodityId, price }: Goods): void {
    // The price is one item string, taken apart into kind, id and amount.
    const { bid, id, num } = ResourceHelper.itemStrToValueAtOnce(price)!;
    // CheckShow gets kind and id joined by a comma, and the purchase goes out only if it answers
    // true for the amount.
    if (UseItemAlert.CheckShow(`${bid},${id}`, num))
      this.act(unionJoin.familyShopBuyReq, { commodityId }, { rewards: ['union_gmcg', 'puList_jl'] });
  }
}
