import {
  type Draw,
  freeDraw,
  HALF_PRICE,
  ordinaryDraw,
  Payment,
  PoolRow,
  specialDraw,
  tenfoldNeed,
} from '#data/draws';
import { itemOf, ownedOf } from '#helpers/items';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

/** A draw as the player can have it now: how many things come, and what it takes, as the key "kind,id" and an amount. */
export interface Plan {
  draw: Draw;
  count: number;
  price: string;
  cost?: readonly [key: string, amount: number];
  canPay: boolean;
}

const GOLD = { bid: 9, id: 99902 };

export const freePlan = (): Plan => ({
  draw: freeDraw,
  count: 1,
  price: `${text('gashapon_freetimes')}1`,
  canPay: true,
});

/** Special draws are paid with their item as long as it suffices, otherwise with gold. */
export function specialPlan(type: number, row: number, count: 1 | 10): Plan {
  const pool = DataManager.getJsonItem('JsonShopSummon', row)!;
  const item = itemFor(row);
  const isHalf = row === PoolRow.specialHeroes && isHalfPrice();
  const need = count === 1 ? 1 : tenfoldNeed(isHalf);
  if (ownedOf(item) >= need)
    return { draw: specialDraw(count, Payment.item, type), count, ...priced(item, need, true) };
  const gold = count === 1 ? pool.gold_cost : pool.gold_cost_ten;
  return { draw: specialDraw(count, Payment.gold, type), count, ...priced(GOLD, gold, false) };
}

/** Ordinary draws take one item each; who has less than ten draws as often as they suffice. */
export function generalPlan(pool: number, row: number, most: number): Plan {
  const item = itemFor(row);
  const owned = ownedOf(item);
  const count = owned > 0 ? Math.min(owned, most) : most;
  return { draw: ordinaryDraw(pool, count), count, ...priced(item, count, true) };
}

/** What the first ten for items save; who lacks some of them reads how many are missing. */
export function halfPriceTip(): string {
  if (!isHalfPrice()) return '';
  const missing = tenfoldNeed(true) - ownedOf(itemFor(PoolRow.specialHeroes));
  return missing > 0 ? text('gashapon_halfpricemissing', missing) : text('gashapon_halfprice');
}

const isHalfPrice = (): boolean => DataManager.userValue.ext_First[HALF_PRICE] === 1;

const itemFor = (row: number) =>
  ResourceHelper.itemStrToValueAtOnce(DataManager.getJsonItem('JsonShopSummon', row)?.cost_item)!;

function priced(key: { bid: number; id: number }, amount: number, withOwned: boolean) {
  const owned = ownedOf(key);
  return {
    price: `${itemOf(key)?.name ?? ''}：${withOwned ? `${owned}/` : ''}${amount}`,
    cost: [`${key.bid},${key.id}`, amount] as const,
    canPay: owned >= amount,
  };
}
