import type { ShopItemValue } from '#data/messages/shop';
import { DataManager } from '#managers/DataManager';

/** How often the player can still buy something; where both a day and all days have a limit, the day counts. */
export function leftOf({ id, bnum }: ShopItemValue): number {
  const { times_limit_every = 0, times_limit = 0 } = DataManager.getJsonItem('JsonShop', id) ?? {};
  const limit = times_limit_every || times_limit;
  return limit > 0 ? Math.max(0, limit - bnum) : Infinity;
}
