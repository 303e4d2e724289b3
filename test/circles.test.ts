import { expect, test } from 'vitest';
import { amount } from '#content/items';
import { stocks } from '#content/merchant';
import { HIGHEST_LEVEL } from '#content/tables/JsonHerosLevelup';
import shop from '#content/tables/JsonShop';
import { global } from '#data/addresses/global';
import { synthesis } from '#data/addresses/synthesis';
import { ResourceType } from '#data/ResourceType';
import { pass } from '#server/clock';
import { openStall } from '#server/modules/globalMarket';
import '#server/modules/globalShop';
import '#server/modules/synthesis';
import { profileOf } from '#server/profile';
import { amountsOf, give } from '#server/rewards';
import { World } from '#server/state';
import { piecesOf } from '#server/things';
import { otherPlayer } from './otherPlayer';

// Whatever players buy, make and sell again: nothing brings back more than went into it.

const { player, ask } = otherPlayer(new World(), '商人');
const profile = profileOf(player);
Object.assign(profile, { level: HIGHEST_LEVEL, vip: 12, gold: 1_000_000, silver: 1_000_000 });
openStall(player);

/** How much silver a piece of gold buys at best. */
const rate = Math.max(
  ...ask(global.getShopSilver, {}).values.map(({ num, gold }) => (gold > 0 ? num / gold : 0)),
);
const inGold = (price: string): number => {
  const worth: Record<number, number> = { [ResourceType.GoldID]: 1, [ResourceType.SilverID]: 1 / rate };
  return amountsOf(price).reduce((sum, { id, num }) => sum + num * (worth[id] ?? Infinity), 0);
};

/** Sells all that strangers buy, and gives what it has brought. */
function sellAll(): number {
  const before = profile.gold;
  for (const { res } of ask(global.businessSellInfo, {}).upValues) {
    const { bid, id, tid, num } = res!;
    const { price: buyGold } = ask(global.businessPrice, { id });
    ask(global.GtransactionSellUpReq, { bid, id, tid, num, buyGold, isGc: 0 });
    pass(0.2);
    expect(ask(global.businessSellInfo, {}).sellValues).toEqual([]);
  }
  return profile.gold - before;
}

test('goods of the shop and of the merchant sell for less than they cost', () => {
  sellAll();
  const offers = [
    ...Object.values(shop).map(({ purchase_things, gold_cost }) => [purchase_things, gold_cost] as const),
    ...Object.values(stocks).flatMap((stock) => stock.offers),
  ];
  const gains = offers.flatMap(([goods, price]) => {
    give(player, goods);
    const brought = sellAll();
    return brought < inGold(price) ? [] : `${goods} costs ${price} and sells for ${brought} gold`;
  });
  expect(gains).toEqual([]);
});

test('nobody in the market asks for less than others pay', () => {
  for (const isSys of [0, 1])
    for (const { buyGold, res } of [0, 100, 200, 300, 400].flatMap(
      (pid) => ask(global.businessGoods, { pid, isSys }).values,
    ))
      expect(buyGold).toBeGreaterThanOrEqual(ask(global.businessPrice, { id: res!.id }).price);
});

test('what was made of cheap gear is not sold', () => {
  give(player, amount('equipment', 30104, 5));
  const pids = piecesOf(player, ResourceType.EquipBid).map(({ pid }) => pid);
  const { equipId } = ask(synthesis.synthesis, { pids: pids.slice(-5).join(), type: 2 });
  expect(piecesOf(player, ResourceType.EquipBid).at(-1)!.id).toBe(equipId);
  expect(sellAll()).toBe(0);
});
