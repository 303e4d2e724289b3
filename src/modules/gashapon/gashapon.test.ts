/*
 * Plays the draws through with one new player: `give` and `pass` change things on the server's
 * side, taps go by the texts on the screen, and the expectations read what the client then holds.
 * The tests share this one game and run in order, so what one spends or changes is still so in the
 * next. Most amounts are therefore compared with those taken just before.
 */
import { expect, test, vi } from 'vitest';
import { amount, inGold, list, masterMilitaryOrder, masterOrder, recruitOrder } from '#content/items';
import { gashapon } from '#data/addresses/gashapon';
import { ordinaryDraw, Payment, Pool, specialDraw } from '#data/draws';
import { ResourceType } from '#data/ResourceType';
import { Slot } from '#data/Slot';
import { itemOf, ownedOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { capacitiesOf, countOf } from '#server/belongings/things';
import { pass } from '#server/core/clock';
import { startNewPlayer } from '#server/players/newPlayer';
import { give } from '#server/rewards';
import { startFeature } from '../../../test/feature';
import type { GashaponModel } from './GashaponModel';

const game = await startFeature(
  (player) => startNewPlayer(player, { nickname: '新手', sex: 1, role: 1 }),
  'Gashapon',
);
const { openHastily, player, said, see, tapAll } = game;
const owned = (id: number, bid = 6): number => ownedOf({ bid, id });
const gold = (): number => owned(99902, 9);
const model = (): GashaponModel => ModuleManager.getModelByName('Gashapon') as never;
/**
 * Each try moves the screen on by 20 before looking, until the loading text is gone.
 */
const open = async (): Promise<void> => {
  game.open('Gashapon');
  await vi.waitFor(() => {
    game.screen.pass(20);
    expect(game.screen.texts()).not.toContain('加载中，请稍候…');
  });
};
/** The first tap shows all that was drawn, the second closes. */
const enjoy = async (): Promise<void> => {
  await see('恭喜获得');
  tapAll('beside', 'beside');
};
/**
 * Leaves out the first hero and keeps the order of the list, so `slice(length)` later gives the
 * qualities of the new ones.
 */
const drawn = (): number[] =>
  DataManager.Heros.slice(1).map(({ heroValue }) => itemOf({ bid: 7, id: heroValue!.id })!.quality);

test('special draws take the free one first, then items, then gold, and tell what comes and when', async () => {
  give(player, inGold(3000));
  // The free one isn't known yet.
  openHastily('Gashapon', '招募一次');
  // The hasty tap sent nothing, because `takeSpecial` returns while the state is still being asked
  // for.
  expect(model().isAsking(gashapon.getGashaponReward)).toBe(false);
  await see('免费次数：1');
  expect(game.screen.texts()).toContain('再招29次后必得金色武将');

  const before = { orders: owned(masterOrder), gold: gold(), heroes: drawn().length };
  tapAll('招募一次');
  await enjoy();
  expect([owned(masterOrder), gold()]).toEqual([before.orders, before.gold]);
  expect(game.screen.texts()).toContain('招募积分：10');
  // The free draw is spent, but an order is left to pay for the next one, so the mark stays.
  expect(DataManager.userValue.ext_icon[Slot.freeDraw]).toBe(1);

  // Two orders are there at first and go one by one, while the gold stays untouched.
  for (const orders of [1, 0]) {
    tapAll('招募一次');
    await enjoy();
    expect([owned(masterOrder), gold()]).toEqual([orders, before.gold]);
  }
  // With neither a free draw nor an order left, the plan turns to gold and the mark goes out.
  expect(DataManager.userValue.ext_icon[Slot.freeDraw]).toBe(0);
  tapAll('招募一次');
  await enjoy();
  expect(gold()).toBe(before.gold - 280);
  // One free, two for orders and one for gold make four.
  expect(drawn()).toHaveLength(before.heroes + 4);

  pass(24);
  await open();
  await see('免费次数：1');
});

test('the first ten for items cost half, ten bring an orange hero, and thirty a golden one', async () => {
  give(player, list(amount('item', masterOrder, 25)));
  await open();
  await see('首次十连仅需5枚高级招募令');
  // The 25 orders go as 5, 10 and 10: the first ten cost half, and the model ends that price with
  // the answer.
  for (const left of [20, 10, 0]) {
    const { length } = drawn();
    tapAll('招募十次');
    await enjoy();
    expect(owned(masterOrder)).toBe(left);
    const heroes = drawn().slice(length);
    expect(heroes).toHaveLength(10);
    expect(Math.max(...heroes)).toBeGreaterThanOrEqual(5);
    expect(game.screen.texts()).not.toContain('首次十连仅需5枚高级招募令');
  }
  expect(Math.max(...drawn())).toBeGreaterThanOrEqual(6);
});

test('ordinary draws use up to ten items at a time, and equipment comes with experience', async () => {
  give(player, list(amount('item', recruitOrder, 3), amount('item', 12186, 12)));
  // One order for the single special draw of equipment, and gold for the ten that follow.
  give(player, list(amount('item', masterMilitaryOrder), inGold(1620)));
  await open();
  await see('普通3次');
  const { length } = drawn();
  // What was drawn is also seen when the connection is lost with the answer.
  await game.loseAnswer(
    () => tapAll('普通3次'),
    () => countOf(player, ResourceType.DirectBid, recruitOrder) === 0,
  );
  await enjoy();
  expect([owned(recruitOrder), drawn().length]).toEqual([0, length + 3]);

  // What arrives while the player looks counts at once.
  give(player, amount('item', recruitOrder));
  await see('招募令：1/1');
  tapAll('普通一次');
  await enjoy();
  // Three draws from before and this one.
  expect(drawn()).toHaveLength(length + 4);

  tapAll('装备寻宝');
  const { exp } = DataManager.userValue;
  const pieces = DataManager.Equips.length;
  tapAll('寻宝十次');
  await enjoy();
  // Ten of the 12 items are used, which leaves 2 and brings 10 pieces.
  expect([owned(12186), DataManager.Equips.length - pieces]).toEqual([2, 10]);
  expect(DataManager.userValue.exp).not.toBe(exp);

  const { length: before } = DataManager.Equips;
  const purse = gold();
  // The first draw uses up the order, so the ten have to be paid with gold.
  for (const draw of ['高级一次', '高级十次']) {
    tapAll(draw);
    await enjoy();
  }
  expect([owned(masterMilitaryOrder), gold()]).toEqual([0, purse - 1620]);
  const fine = DataManager.Equips.slice(before).map(({ equipId: id }) => itemOf({ bid: 1, id })!.quality);
  // One piece and then ten, none of them below quality 4.
  expect([fine.length, Math.min(...fine) >= 4]).toEqual([11, true]);
});

test('what is refused takes nothing and says why', async () => {
  give(player, amount('item', masterOrder, 30));
  await open();
  await see('招募十次');
  const before = [owned(masterOrder), gold(), drawn().length];
  // Server and client get the same limit. As `drawn` leaves one hero out, it lies one above the
  // length of `Heros`: too little for ten, yet enough for one, so the single advert draw below is
  // refused for its own reason.
  capacitiesOf(player)[2] = DataManager.HeroMaxNum = drawn().length + 2;
  tapAll('招募十次');
  await see('武将背包空位不足，请先整理或扩充');

  // A client that doesn't ask itself is refused as well.
  const refused = [
    [specialDraw(10, Payment.item), '武将背包空位不足，请先整理或扩充'],
    [specialDraw(1, Payment.adverts), '请先看完广告'],
    [ordinaryDraw(Pool.heroes, 11), '请求无法读取'],
    [{ type: 3, num: 0, isItem: 1 }, '请求无法读取'],
    [specialDraw(10, Payment.adverts, Pool.equipment), '请求无法读取'],
    [{ type: Pool.equipment, num: 0, isItem: 0 }, '请求无法读取'],
  ] as const;
  for (const [draw, why] of refused) {
    // Goes past the view, whose checks on price and room would stop some of these before they are
    // sent.
    model().doGetGashaponReward(draw);
    // `splice` empties what was said as it reads, so each refusal has to bring exactly one message
    // of its own.
    await vi.waitFor(() => expect(said.splice(0)).toEqual([why]));
  }
  expect([owned(masterOrder), gold(), drawn().length]).toEqual(before);
});

test('points buy a hero once there are enough of them and room for him', async () => {
  await open();
  tapAll('兑换武将', '兑换');
  await see('招募积分不足');
  tapAll('beside');

  const price = 1500;
  // Undoes the narrow limit of the test before, which would block the draws here.
  capacitiesOf(player)[2] = DataManager.HeroMaxNum = 300;
  // At 10 points a draw, 150 orders are worth 1500 points, so the loop can reach the price.
  give(player, amount('item', masterOrder, 150));
  while (model().gashapon!.integralNum < price) {
    model().doGetGashaponReward(specialDraw(10, Payment.item));
    // Waits for the answer, so that the loop compares points that already include this draw.
    await enjoy();
  }
  const points = model().gashapon!.integralNum;
  tapAll('兑换武将', '兑换', '确定');
  await see('获得以下奖励');
  // The points drop later than the reward shows, since the model asks for the state again after an
  // exchange.
  await vi.waitFor(() => expect(model().gashapon!.integralNum).toBe(points - price));
  expect(drawn().at(-1)).toBe(7);
});
