/*
 * Checks that what the game sells for gold is priced consistently. Offers come from the content
 * tables and from the answers that a made-up player gets, and are reduced to goods, gold and an
 * optional former price. Single-item offers then yield a price per piece, against which whole
 * offers are weighed: discounts against the ordinary shop, and unlocked offers against shop and
 * discounts together. The game has to be opened before the player asks for anything.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { stocks } from '#content/merchant';
import vipGifts from '#content/tables/JsonActivityVipGifts';
import carnival from '#content/tables/JsonSevenCarnivalSell';
import shop from '#content/tables/JsonShop';
import { puList } from '#data/addresses/puList';
import { ResourceType } from '#data/ResourceType';
import { otherPlayer } from '../test/otherPlayer';
import { amountsOf } from './amounts';
import { World } from './core/state';
import { openGame } from './game';

/**
 * Each run gets a folder of its own, so parallel runs cannot meet in one file.
 */
const folder = mkdtempSync(join(tmpdir(), 'prices-'));
beforeAll(() => openGame(join(folder, 'none.json')));
afterAll(() => rmSync(folder, { recursive: true }));

interface Offer {
  goods: string;
  gold: number;
  /** What the player reads that it cost before. */
  before?: number;
}

/** Offers for anything but gold say nothing here. */
const offer = (goods: string, price: string, before?: number): Offer[] => {
  // The cast promises at least one amount; an empty result would throw here. A price with a second
  // part counts as not gold, even if the first part is.
  const [{ bid, id, num }, ...more] = amountsOf(price) as [ReturnType<typeof amountsOf>[number]];
  const isGold = bid === ResourceType.ResourceBid && id === ResourceType.GoldID && !more.length;
  return isGold ? [{ goods, gold: num, ...(before && { before }) }] : [];
};

/** The lowest price of one, of whatever is sold without anything else. */
function pricesIn(offers: readonly Offer[]): Map<string, number> {
  const prices = new Map<string, number>();
  for (const { goods, gold } of offers) {
    const [{ bid, id, num }, ...more] = amountsOf(goods) as [ReturnType<typeof amountsOf>[number]];
    const key = `${bid},${id}`;
    // Bundles are left out because their gold cannot be split among the parts. Ten pieces for 100
    // and five for 40 give 10 and 8, and 8 stays.
    if (!more.length) prices.set(key, Math.min(gold / num, prices.get(key) ?? Infinity));
  }
  return prices;
}

/** What the goods cost at these prices; nothing if none of them has one. */
const worthAt = (prices: ReadonlyMap<string, number>, goods: string): number =>
  amountsOf(goods).reduce((sum, { bid, id, num }) => sum + num * (prices.get(`${bid},${id}`) ?? 0), 0);

test('a discount is cheaper than the shop, and what has to be unlocked by paying cheaper than both', () => {
  const { ask } = otherPlayer(new World(), '买家');
  const rows = Object.values(shop);
  const isForVips = ({ limit_vip, purchase_type }: (typeof rows)[number]) =>
    limit_vip > 0 || purchase_type === 11;
  const sold = (isLimited: boolean) =>
    rows
      .filter((row) => isForVips(row) === isLimited)
      .flatMap(({ purchase_things, gold_cost }) => offer(purchase_things, gold_cost));

  const discounts: Offer[] = [
    ...ask(puList.accSaleShop, {}).values.flatMap(({ rewards, consItems, consOpNum }) =>
      offer(rewards!, consItems!, consOpNum),
    ),
    ...ask(puList.accGoldGift, {}).values.map(({ rewards, buyGold, oriPrice, discount }) => ({
      goods: rewards!,
      gold: buyGold!,
      before: oriPrice || (buyGold! * 10) / Number(discount || Infinity),
    })),
    ...ask(puList.accExcessGift, {}).values.map(({ rewards, buyGold }) => ({
      goods: rewards!,
      gold: buyGold!,
    })),
    ...Object.values(carnival).map(({ sell_rewards, price, half_price }) => ({
      goods: sell_rewards,
      gold: half_price,
      before: price,
    })),
    ...Object.values(stocks).flatMap(({ offers }) => offers.flatMap(([goods, price]) => offer(goods, price))),
  ];
  const unlocked: Offer[] = [
    ...sold(true),
    ...ask(puList.accContinuRechargeInfo, {}).buyValues.map(({ rewards, buyNum }) => ({
      goods: rewards!,
      gold: buyNum!,
    })),
    ...ask(puList.accVipGift, {}).values.map(({ vip, cost }) => ({
      goods: vipGifts[vip!]!.rewards_desc,
      gold: cost!,
    })),
  ];

  const usual = pricesIn(sold(false));
  // Later entries replace earlier ones, so a discounted price takes the place of the shop's. The
  // first expectation below ensures that this never raises a price.
  const open = new Map([...usual, ...pricesIn(discounts)]);
  // Goods without any known price are worth 0 and pass. An equal price already counts as too dear.
  const tooDear = (offers: readonly Offer[], prices: ReadonlyMap<string, number>) =>
    offers.filter(({ goods, gold }) => worthAt(prices, goods) > 0 && gold >= worthAt(prices, goods));
  expect(tooDear(discounts, usual)).toEqual([]);
  expect(tooDear(unlocked, open)).toEqual([]);

  // Cutting the last number turns "1,2,30" into the key "1,2". A former price of 0 or none is
  // skipped; any other must match exactly: five pieces at 8 must show 40.
  const untrue = discounts.filter(
    ({ goods, before }) =>
      before &&
      !goods.includes('|') &&
      usual.has(goods.replace(/,\d+$/, '')) &&
      before !== worthAt(usual, goods),
  );
  expect(untrue).toEqual([]);
});
