/*
 * Draws heroes for gold, one or ten at a time, with a rare one certain by the fortieth draw. A
 * draw first picks a pool by its percentage and then a hero from it with equal chances. Two
 * counters are kept: the draws made in this round, which are just shown, and the draws left until
 * the certain hero, which steer the result and outlast the round.
 */
import { heroes, idOfHero } from '#content/heroes';
import { amount, inGold } from '#content/items';
import { puList } from '#data/addresses/puList';
import { ResourceValue } from '#data/messages/common';
import { AccEndlessHuntShow } from '#data/messages/modules/puList';
import { ResourceType } from '#data/ResourceType';
import { addActivity, category, leftOf } from '../activities';
import { everyDays } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { record } from '../core/state';
import { give, roomFor, take } from '../rewards';
import { draw } from '../turntables';

const DAYS = 7;
/**
 * The keys are also the only numbers of draws that can be asked for.
 */
const prices: Partial<Record<number, number>> = { 1: 280, 10: 2680 };
/** Draws up to the one that brings a rare hero for certain. */
const CERTAIN_AFTER = 40;

const rare = ['吕布', '赵云', '诸葛亮', '周瑜', '曹操'].map(idOfHero);
/**
 * For all five together, so each has 0.4 percent. With the 10, 38 and 50 of the other pools it
 * adds up to 100; whoever changes it must adjust those and the text of the description.
 */
const RARE_PERCENT = 2;
/** The others by their quality, with the share of each quality. */
const others = ([6, 5, 4] as const).map((quality) => ({
  ids: heroes.filter((hero) => hero.quality === quality && hero.id < 10401).map(({ id }) => id),
  percent: { 6: 10, 5: 38, 4: 50 }[quality],
}));

const drawsOf = everyDays(DAYS)('limitedDraws1078', () => ({ made: 0 }));
/** It goes on from one week to the next: nobody loses what was nearly reached. */
const hopeOf = record('limitedHope1078', () => ({ left: CERTAIN_AFTER }));

addActivity({ activityId: 1078, name: '限时名将', type: category.luck, days: DAYS });
handle(puList.LimitGashaponHero, (_request, player) => ({
  huntNum: drawsOf(player).made,
  remainNum: hopeOf(player).left,
  name: '限时名将',
  oneCost: prices[1]!,
  tenCost: prices[10]!,
  endTime: leftOf(DAYS),
  desc:
    `每次招募的概率：<br/>限时名将 ${RARE_PERCENT}%<br/>金色武将 10%<br/>橙色武将 38%<br/>紫色武将 50%<br/><br/>` +
    `连续${CERTAIN_AFTER}次招募内，必得一名限时名将；得到后重新计数。`,
  accEndlessHuntShow: rare.map(
    (id, at) =>
      new AccEndlessHuntShow({
        showNo: at + 1,
        pro: String(RARE_PERCENT / rare.length),
        values: new ResourceValue({ bid: ResourceType.HeroBid, id, num: 1 }),
      }),
  ),
}));
handle(puList.LimitGashaponHeroReward, ({ num }, player) => {
  const price = prices[num] ?? refuse('请求无法读取');
  // There must be room for the whole batch, and this is settled before any gold is taken.
  if (roomFor(player, ResourceType.HeroBid) < num) refuse('gashapon_herolimit');
  take(player, inGold(price));
  const hope = hopeOf(player);
  // The draws run one after another on the same counter, so the certain hero can fall in the
  // middle of ten and counting starts again for the rest.
  const drawn = Array.from({ length: num }, () => {
    const pools = [{ ids: rare, percent: RARE_PERCENT }, ...others];
    // The counter starts at 40; after 39 misses it stands at 1, and the fortieth draw skips the
    // percentages and takes the rare pool.
    const { ids } = hope.left <= 1 ? pools[0]! : pools[draw(pools.map(({ percent }) => percent))]!;
    // Compares the array itself, so `pools` has to hold `rare` and not a copy. What counts is the
    // pool drawn from, not the hero.
    hope.left = ids === rare ? CERTAIN_AFTER : hope.left - 1;
    return ids[Math.floor(Math.random() * ids.length)]!;
  });
  drawsOf(player).made += num;
  return {
    huntNum: drawsOf(player).made,
    remainNum: hope.left,
    values: drawn.flatMap((id) => give(player, amount('hero', id))),
  };
});
