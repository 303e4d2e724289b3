import type { Sale } from '#controls/purchase/SaleRender';
import type { ShopItemValue, ShopValue } from '#data/messages/shop';
import type { ItemKey } from '#helpers/items';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

/** How often the player can still buy something; where both a day and all days have a limit, the day counts. */
export function leftOf({ id, bnum }: ShopItemValue): number {
  const { times_limit_every = 0, times_limit = 0 } = DataManager.getJsonItem('JsonShop', id) ?? {};
  const limit = times_limit_every || times_limit;
  return limit > 0 ? Math.max(0, limit - bnum) : Infinity;
}

/** Whether a row sells this; id 0 stands for anything of the kind. */
export function sells({ id }: ShopItemValue, wanted: ItemKey): boolean {
  const row = DataManager.getJsonItem('JsonShop', id);
  const goods = ResourceHelper.itemStrToValueAtOnce(row?.purchase_things);
  return goods?.bid === wanted.bid && (goods.id === wanted.id || wanted.id === 0);
}

/** The first page on which this can still be bought, or else on which it is sold at all, counted from 0; -1 for none. */
export function pageWith(pages: readonly ShopValue[], wanted: ItemKey): number {
  const selling = pages
    .toSorted((one, other) => one.index - other.index)
    .map(({ index, items }) => ({ index, offers: items.filter((item) => sells(item, wanted)) }))
    .filter(({ offers }) => offers.length > 0);
  const open = selling.find(({ offers }) => offers.some((item) => leftOf(item) > 0));
  return ((open ?? selling[0])?.index ?? 0) - 1;
}

export interface ShopSale extends Sale {
  item: ShopItemValue;
}

/** The shop's goods as the player sees them. */
export function saleOf(item: ShopItemValue): ShopSale {
  const row = DataManager.getJsonItem('JsonShop', item.id)!;
  const { purchase_things: goods, gold_cost: price, times_limit, times_limit_every, limit_vip } = row;
  const level = DataManager.getJsonItem('JsonVipLevelup', limit_vip)?.display_name;
  return {
    item,
    goods,
    price,
    limit: times_limit
      ? text('shop_buylimit', times_limit)
      : times_limit_every
        ? text('shop_buylimiteveryday', times_limit_every)
        : '',
    level: limit_vip > 0 && level ? StringHelper.unicodeDecode(level) + text('shop_limitbuy') : '',
  };
}
