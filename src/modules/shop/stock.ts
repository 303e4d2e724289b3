import type { Sale } from '#controls/purchase/SaleRender';
import type { ShopItemValue } from '#data/messages/shop';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

/** How often the player can still buy something; where both a day and all days have a limit, the day counts. */
export function leftOf({ id, bnum }: ShopItemValue): number {
  const { times_limit_every = 0, times_limit = 0 } = DataManager.getJsonItem('JsonShop', id) ?? {};
  const limit = times_limit_every || times_limit;
  return limit > 0 ? Math.max(0, limit - bnum) : Infinity;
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
    ...{ item, goods, price },
    limit: times_limit
      ? text('shop_buylimit', times_limit)
      : times_limit_every
        ? text('shop_buylimiteveryday', times_limit_every)
        : '',
    level: limit_vip > 0 && level ? StringHelper.unicodeDecode(level) + text('shop_limitbuy') : '',
  };
}
