/*
 * Draws one offer as a card. The data brings only the offer's id and how often it was bought;
 * goods, limits, VIP level and price are looked up in `JsonShop`. The card only shows these and
 * leaves buying to others.
 */
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import { fit } from '#controls/items/itemCell';
import { colors, ground, inkText, numberText, outline, softText } from '#controls/kit';
import type { ShopItemValue } from '#data/messages/shop';
import { dialog, hbox, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ownedOf } from '#helpers/items';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { showSmallIcon, smallIcon } from './smallIcon';
import { leftOf } from './stock';

const SIZE = { width: 140, height: 182 } as const;

/** One thing on sale: what it is, how often it can be bought, and its price. */
export class ShopSelectItemRender extends viewOf(
  dialog(
    'ShopSelectItemRender',
    SIZE,
    ground('row'),
    view('Content', GoodsItemRender, { x: 20, y: 10 }),
    inkText('Limit', { left: 8, top: 6, fontSize: 18, bold: true, color: colors.ink.number, ...outline(4) }),
    softText('Tips', { centerX: 0, top: 114, fontSize: 18 }),
    hbox(
      'PriceBox',
      { centerX: 0, bottom: 10, height: 28, gap: 4, align: 'middle' },
      smallIcon(28),
      numberText('Price'),
    ),
  ),
) {
  declare Data: ShopItemValue;

  override initUI(): void {
    this.Content.IsShow = false;
  }

  override commitData(): void {
    const row = DataManager.getJsonItem('JsonShop', this.Data.id);
    const cost = ResourceHelper.itemStrToValueAtOnce(row?.gold_cost);
    // An offer without a row or a cost leaves the card as it was drawn before.
    if (!row || !cost) return;
    const { times_limit, times_limit_every, limit_vip } = row;
    this.Content.Data = ResourceHelper.itemStrToValueAtOnce(row.purchase_things);
    // A limit of 0 counts as none, and with neither limit set the line stays empty.
    this.Tips.text = times_limit
      ? text('shop_buylimit', times_limit)
      : times_limit_every
        ? text('shop_buylimiteveryday', times_limit_every)
        : '';
    // `limit_vip` 0 asks for no level, so the label stays empty even if the table has a name for
    // level 0.
    const level = DataManager.getJsonItem('JsonVipLevelup', limit_vip)?.display_name;
    this.Limit.text = limit_vip > 0 && level ? StringHelper.unicodeDecode(level) + text('shop_limitbuy') : '';
    showSmallIcon(this, cost);
    this.Price.text = StringHelper.formatNumber(cost.num);
    // Owning exactly the price is enough: 500 of 500 is good, 499 is bad.
    this.Price.color = colors.paper[ownedOf(cost) >= cost.num ? 'good' : 'bad'];
    // The price may take 90 of the card's 140; the rest is for the icon, the gap and the margins.
    fit(this.Price, SIZE.width - 50, [22, 18]);
    // Goods without a limit give Infinity here, so only those bought up to their limit fade.
    this.alpha = leftOf(this.Data) === 0 ? 0.5 : 1;
  }
}
