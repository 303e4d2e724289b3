import { askingPage } from '#controls/askingPage';
import { paperText } from '#controls/kit';
import { hearCells, showRows } from '#controls/lists';
import { saleCell } from '#controls/saleCell';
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

const rowOf = ({ commodityId }: FamilyShop) => DataManager.getJsonItem('JsonFamilyShop', commodityId);
const nameOf = (things?: string): string => ItemNameHelper.GetNameColor(undefined, true, things)[0] ?? '';

/** How many can still be bought, and what that counts; none without a limit. A limit in all hides that of the day. */
function leftOf(goods: FamilyShop): readonly [caption: string, count: number] | undefined {
  const { times_limit = 0, times_limit_every = 0 } = rowOf(goods) ?? {};
  if (times_limit) return [text('union_lmsdzxg'), times_limit - goods.totalBuyNum];
  return times_limit_every ? [text('union_newjrgm'), times_limit_every - goods.todayBuyNum] : undefined;
}

const UnionShopRender = saleCell(
  'UnionShopRender',
  { title: 'Name', caption: 'TotalDesc', count: 'TotalNum', price: 'GoldNum' },
  (goods: FamilyShop) => {
    const { purchase_things: rewards = '', gold_cost: price = '' } = rowOf(goods) ?? {};
    const left = leftOf(goods);
    return { name: nameOf(rewards), rewards, price, ...(left && { left }) };
  },
);

/** Sells things for what members have earned by helping the guild. */
export default class UnionShopPopup extends askingPage(
  unionJoin.familyShopInfoReq,
  viewOf(
    dialog(
      'UnionShopPopup',
      { left: 0, right: 0, top: 0, bottom: 0 },
      list('ShopList', {
        ...{ left: 2, right: 2, top: 0, bottom: 42 },
        ...{ itemRender: UnionShopRender, repeatX: 1, gapY: 8 },
      }),
      paperText('ShopCont', { left: 4, bottom: 6 }),
    ),
  ),
) {
  override initEvent(): void {
    hearCells(this.ShopList, 'buy', this, this.offer);
  }

  override commitData(): void {
    this.ShopCont.text = text('union_wdgx', DataManager.userValue.donate_num);
    showRows(this.ShopList, this.Data.familyShop);
  }

  protected offer(goods: FamilyShop): void {
    const { purchase_things, gold_cost } = rowOf(goods) ?? {};
    if (isSoldOut(goods)) return speaker.toast(text('union_newgmsx'));
    speaker.alert({
      title: text('union_gmsp'),
      text: text('union_spgm', nameOf(gold_cost), nameOf(purchase_things)),
      cancel: '',
      done: (isSure) => isSure && this.buy(goods),
    });
  }

  protected buy(goods: FamilyShop): void {
    const { bid, id, num } = ResourceHelper.itemStrToValueAtOnce(rowOf(goods)?.gold_cost) ?? {};
    if (isSoldOut(goods)) speaker.toast(text('union_newgmsx'));
    else if (UseItemAlert.CheckShow(`${bid},${id}`, num))
      this.act(
        unionJoin.familyShopBuyReq,
        { commodityId: goods.commodityId },
        { rewards: ['union_gmcg', 'puList_jl'] },
      );
  }
}

const isSoldOut = (goods: FamilyShop): boolean => (leftOf(goods)?.[1] ?? 1) <= 0;
