/*
 * Lets one player buy, craft, train and sell in a new World, and checks that no round trip leaves
 * more than went into it. The tests share this player and its profile and build on each other: the
 * first one begins by selling what the player already had, so that later sums speak of what was
 * given since. sellAll turns goods into gold and returns the gain, while owned pictures everything
 * but gold, to be compared before and after training.
 */
import { expect, test } from 'vitest';
import { amount, list } from '#content/items';
import { stocks } from '#content/merchant';
import advances from '#content/tables/JsonHeroReliveNew';
import { HIGHEST_LEVEL } from '#content/tables/JsonHerosLevelup';
import shop from '#content/tables/JsonShop';
import { formation } from '#data/addresses/formation';
import { global } from '#data/addresses/global';
import { synthesis } from '#data/addresses/synthesis';
import { ResourceType } from '#data/ResourceType';
import { amountsOf } from '#server/amounts';
import { heroesOf, heroWith, type OwnedHero } from '#server/belongings/heroes';
import { pieceKinds, stackKinds } from '#server/belongings/kinds';
import { capacitiesOf, newPiece, piecesOf, stacksOf } from '#server/belongings/things';
import { pass } from '#server/core/clock';
import { profileOf } from '#server/core/profile';
import { World } from '#server/core/state';
import '#server/modules/formationTraining';
import '#server/modules/globalItems';
import { openStall } from '#server/modules/globalMarket';
import '#server/modules/globalShop';
import '#server/modules/synthesis';
import { give, isUntrainedHero } from '#server/rewards';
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
/**
 * Silver counts at the best rate, which makes a price as low as it can be: were rate 1000, 5000
 * silver would be 5 gold. A price in any other resource becomes Infinity, so whatever the goods
 * bring stays below it.
 */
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
    // The clock moves on so that the offer finds its buyer; the empty sellValues then shows that
    // nothing is left unsold when the gold is counted.
    pass(0.2);
    expect(ask(global.businessSellInfo, {}).sellValues).toEqual([]);
  }
  return profile.gold - before;
}

test('goods of the shop and of the merchant sell for less than they cost', () => {
  // Without this sale, what the player already had would count as a gain from the first offer.
  sellAll();
  const offers = [
    ...Object.values(shop).map(({ purchase_things, gold_cost }) => [purchase_things, gold_cost] as const),
    ...Object.values(stocks).flatMap((stock) => stock.offers),
  ];
  const gains = offers.flatMap(([goods, price]) => {
    give(player, goods);
    const brought = sellAll();
    // Breaking even is reported too: goods that cost 100 gold and bring 100 fail, as 100 < 100 is
    // false.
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
  // Relies on new pieces standing last: these five are the ones just given, and their product is
  // then at the end.
  const { equipId } = ask(synthesis.synthesis, { pids: pids.slice(-5).join(), type: 2 });
  expect(piecesOf(player, ResourceType.EquipBid).at(-1)!.id).toBe(equipId);
  expect(sellAll()).toBe(0);
});

/** All that the player owns but gold, by "kind,id". */
function owned(): Record<string, number> {
  const { hero_soul, silver } = profile;
  const stacks = Object.keys(stackKinds).flatMap((kind) =>
    stacksOf(player, Number(kind)).map(({ id, num }) => [`${kind},${id}`, num] as const),
  );
  // Heroes and pieces are counted by id and not by pid, so three heroes 10001 become "hero 10001":
  // 3, whichever three they are.
  const kept: Record<string, number> = { hero_soul, silver, ...Object.fromEntries(stacks) };
  for (const { id } of heroesOf(player).heroes) kept[`hero ${id}`] = (kept[`hero ${id}`] ?? 0) + 1;
  for (const kind of Object.keys(pieceKinds).map(Number))
    for (const { id } of piecesOf(player, kind)) kept[`${kind},${id}`] = (kept[`${kind},${id}`] ?? 0) + 1;
  return kept;
}

const [GOLDEN, PLAIN] = [10205, 10001];
/**
 * Picks at most count heroes at the moment of the call. A hero in training is no longer untrained,
 * so it can't be used up for itself.
 */
const ids = (count: number, id: number): number[] =>
  heroesOf(player)
    .heroes.filter((hero) => hero.id === id && isUntrainedHero(player, hero))
    .slice(0, count)
    .map(({ pid }) => pid);

/** All ways to make a hero better, several steps each. */
function train(hero: OwnedHero): void {
  const { pid } = hero;
  for (let level = 0; level < 3; level += 1) {
    // Takes chance out of the request: 3 times 5 levels bring the hero from 1 to the 16 that the
    // test expects.
    hero.upRate = 100;
    ask(formation.heroLevelUp, { pid, num: 5 });
  }
  ask(formation.heroGrownUp, { pid, grown: '3,0,0,0,0,2' });
  ask(formation.heroIntimacyUp, { pid, isOneUp: 1 });
  for (let advance = 0; advance < 12; advance += 1) {
    const { cons_hero_num: count } = advances[`1_${advance}`]!;
    // hero.id is read anew for each step: after the change of form behind step 10, step 11 needs
    // copies of GOLDEN + 1.
    ask(formation.heroReliveUp, { pid, relivePids: ids(count, hero.id) });
    // Half of the way it has another form, whose steps cost more.
    if (advance === 10) ask(formation.heroEvolve, { pid });
  }
  ask(formation.heroRelifeReq, { pid });
  // The wide way to a star, and that for copies.
  ask(formation.heroEvolveUp, { pid, relivePids: `3#${ids(3, PLAIN).join()}|4#${ids(1, GOLDEN).join()}` });
  ask(formation.heroUpStarRewUp, { pid, relivePids: ids(2, GOLDEN) });
}

const fresh = (): OwnedHero => {
  give(player, amount('hero', GOLDEN));
  return heroesOf(player).heroes.at(-1)!;
};

test('what was put into a hero comes back when it is recast or given up, and nothing more', () => {
  Object.assign(profile, { hero_soul: 1_000_000 });
  heroWith(player, profile.hpid)!.level = 50;
  Object.assign(capacitiesOf(player), { 2: 300 });
  give(player, list(amount('hero', GOLDEN, 12), amount('hero', GOLDEN + 1, 12), amount('hero', PLAIN, 3)));
  for (const id of [12071, 12072, 12073, 12075]) give(player, amount('item', id, 5000));
  give(player, amount('food', 18001, 100));

  const hero = fresh();
  // Includes the fresh hero and all supplies, so the recast has to return the used copies and
  // items as well as the hero in its first form.
  const before = owned();
  train(hero);
  expect(hero).toMatchObject({ level: 16, advance: 12, rebirth: 1, favour: 1, id: GOLDEN + 1 });
  ask(synthesis.synthesisrecast, { pids: String(hero.pid), type: 1 });
  expect(owned()).toEqual(before);

  const giveUp = ({ pid }: OwnedHero) => ask(global.resolve, { pids: String(pid), type: 1, view: 1 });
  giveUp(hero);
  const untrained = owned();
  const other = fresh();
  train(other);
  giveUp(other);
  const worth = (kind: string): number => untrained[kind]! - before[kind]!;
  const twice = { hero_soul: worth('hero_soul'), '6,12071': worth('6,12071') };
  // Two heroes have been given up by now, so the yield of one is added again: had hero_soul gone
  // from 1000 to 1300, 1600 is expected.
  for (const [kind, gain] of Object.entries(twice)) untrained[kind]! += gain;
  expect(owned()).toEqual(untrained);
});

test('gear that is broken down brings what it was worth untrained, and what its training has cost', () => {
  for (const id of [12061, 19013]) give(player, amount('item', id, 5000));
  const [trained, plain] = [true, false].map((isTrained) => {
    const { pid } = newPiece(player, ResourceType.EquipBid, 30106);
    // Taken before the training, so that its cost and the return of that cost cancel out in the
    // differences.
    const before = owned();
    if (isTrained) {
      ask(global.equipStrength, { pid, num: 10 });
      ask(global.equipRefine, { pid, num: 5 });
    }
    ask(global.resolve, { pids: String(pid), type: 2, view: 1 });
    return Object.entries(owned()).map(([kind, count]) => [kind, count - (before[kind] ?? 0)]);
  });
  expect(trained).toEqual(plain);
});
