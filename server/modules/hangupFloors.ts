/*
 * Serves the floors of the idle fight: who stands on a floor, the sweep that pays hours of income
 * at once, and the rewards for stars and for passed floors. Floor ids of the fight lie above
 * `FLOOR_BASE`, while `floorsWon` and the gift table count plainly, so the two must not be mixed.
 * Star rewards form a chain that is claimed in order, gifts are noted floor by floor, and the
 * count of sweeps begins anew each day.
 */
import { floorCount } from '#content/floors';
import { hangupThree } from '#data/addresses/hangupThree';
import { ClaimState } from '#data/ClaimState';
import { inGold, inSilver } from '#content/items';
import heroes from '#content/tables/JsonHero';
import gifts from '#content/tables/JsonHangupGift';
import stars from '#content/tables/JsonHangupStar';
import drops from '#content/tables/JsonHangupDrop';
import vips from '#content/tables/JsonVip';
import { FIRST_STARS, FLOOR_BASE, FLOORS_A_CHAPTER } from '#data/floors';
import { HangupHeroValue, HangupPassRewardValue } from '#data/messages/modules/hangupThree';
import { powerOf } from '#data/power';
import { Slot } from '#data/Slot';
import { amountsOf } from '../amounts';
import { updateTeam } from '../belongings/teamBonus';
import { daily } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { light } from '../core/redDots';
import { type Player, record } from '../core/state';
import { floorLineUp, isLordsFloor } from '../fight/floors';
import { floorOf, floorsWon, leaveFloor, starsOf } from '../floors';
import { give, take } from '../rewards';
import { countGuide, countTask, lesson, task } from '../tasks';
import { incomeOf } from './hangupIncome';

const claimsOf = record('floorClaims', () => ({
  /** Floors whose gift was claimed. */
  gifts: [] as number[],
  /** The last claimed row of JsonHangupStar; 0 for none. */
  stars: 0,
}));
const sweepsOf = daily('floorSweeps', () => ({ done: 0 }));

/**
 * A VIP level without a row of its own gets the rights of level 0.
 */
const rightsOf = (player: Player) => vips[profileOf(player).vip] ?? vips[0]!;

/** Whoever asks for the next floor too early learns where they stand, and that a gift waits there. */
handle(hangupThree.getHangupFloorInfo, ({ floor: wanted, difficulty }, player) => {
  const floor = Math.min(wanted, floorOf(player));
  if (!(floor in drops)) refuse('请求无法读取');
  // A difficulty below 1 counts as 1.
  const { nickname, level, fashionId, heroes: defenders } = floorLineUp(floor, Math.max(difficulty, 1));
  return {
    floor,
    cnum: rightsOf(player).fast_frequency - sweepsOf(player).done,
    star: starsOf(player),
    starCollect: claimsOf(player).stars,
    nickname,
    level,
    fashionId,
    ispass: Number(floor <= FLOOR_BASE + floorsWon(player)),
    isboss: Number(isLordsFloor(floor)),
    heros: defenders.map(
      (hero, index) =>
        new HangupHeroValue({
          id: hero.id,
          level: hero.level,
          quality: heroes[hero.id]!.hero_quality,
          battleNum: powerOf(hero.stats),
          captain: Number(index === 0),
        }),
    ),
  };
});

/** Pays hours of income at once, for a floor that was passed before. */
handle(hangupThree.getHangupFloorMopup, ({ floor }, player) => {
  const { fast_frequency, fast_time, fast_cost } = rightsOf(player);
  const sweeps = sweepsOf(player);
  if (floorsWon(player) === 0) refuse('hangup_nofightnomopuplabel');
  // With 5 floors won, the highest floor that can be swept is `FLOOR_BASE + 5`.
  if (!(floor in drops) || floor > FLOOR_BASE + floorsWon(player)) refuse('请先通过该关卡');
  if (sweeps.done >= fast_frequency) refuse('今日扫荡次数已用完');
  // The first sweep of a day is free. The test must read `done` before this sweep is added, or the
  // first one would cost gold too.
  if (sweeps.done > 0) take(player, inGold(fast_cost));
  sweeps.done += 1;
  countTask(player, task.sweep);
  countGuide(player, lesson.sweep);
  const finds = amountsOf(drops[floor]!.rand_drop);
  const found = finds[Math.floor(Math.random() * finds.length)]!;
  // Income is reckoned for the swept floor, not for the one the player stands on: a `fast_time` of
  // 2 brings 7200 seconds of it, and one random find comes on top.
  return { values: give(player, [...incomeOf(player, fast_time * 3600, floor), found]) };
});

// Stars: one reward after the other.

handle(hangupThree.getHangupFloorStar, ({ star, isUp }, player) => {
  const claims = claimsOf(player);
  // The rows are linked by `next_star`. Before the first claim the chain begins at `FIRST_STARS`,
  // and it ends where no row follows.
  const next = claims.stars ? stars[claims.stars]!.next_star : FIRST_STARS;
  const row = stars[next] ?? refuse('星级奖励已全部领取');
  // The client has to name exactly the next row. A request sent twice is therefore refused the
  // second time, because the chain has moved on by then.
  if (star !== next) refuse('该奖励已领取');
  if (starsOf(player) < row.star_need) refuse('星星数量不足');
  // Whoever asks for the upgrade on a row that offers none gets the plain reward and pays nothing.
  const isUpgraded = isUp === 1 && row.upgrad_can > 0;
  if (isUpgraded) take(player, (row.upgrad_type === 3 ? inSilver : inGold)(row.upgrad_price));
  claims.stars = next;
  return { values: give(player, isUpgraded ? row.reward2 : row.reward1) };
});

// Gifts for every few floors that were passed.

/** One of `ClaimState`. */
function stateOfGift(player: Player, floor: number): number {
  if (claimsOf(player).gifts.includes(floor)) return ClaimState.claimed;
  // The comparison becomes 0 or 1, and callers compare that with `ClaimState.open` and
  // `ClaimState.claimable`. Those two must keep these numbers.
  return Number(floor <= floorsWon(player));
}

const giftFloors = Object.keys(gifts).map(Number);
/**
 * With 10 floors a chapter, floors 1 to 10 would give chapter 1 and floor 11 chapter 2.
 */
const chapterOf = (floor: number): number => Math.ceil(floor / FLOORS_A_CHAPTER);

light(Slot.passedFloors, (player) =>
  giftFloors.some((floor) => stateOfGift(player, floor) === ClaimState.claimable),
);

handle(hangupThree.getHangupClearReq, ({ type }, player) => {
  const chapter = Number(type);
  // All chapters are built, not just the one asked for, since `reds` has an entry for each.
  // Chapters count from 1 and the array from 0; a type that is no chapter gets an empty list but
  // still the red dots.
  const chapters = Array.from({ length: chapterOf(floorCount) }, (_, index) =>
    giftFloors.filter((floor) => chapterOf(floor) === index + 1),
  );
  return {
    values: (chapters[chapter - 1] ?? []).map(
      (id) => new HangupPassRewardValue({ id, state: stateOfGift(player, id) }),
    ),
    reds: chapters.map((floors) =>
      Number(floors.some((floor) => stateOfGift(player, floor) === ClaimState.claimable)),
    ),
  };
});

handle(hangupThree.getHangupFloorGift, ({ star: floor }, player) => {
  const { gift } = gifts[floor] ?? refuse('该关卡没有通关奖励');
  const state = stateOfGift(player, floor);
  if (state === ClaimState.open) refuse('请先通过该关卡');
  if (state === ClaimState.claimed) refuse('该奖励已领取');
  // From here on the gift counts as claimed, so the same request sent again ends at the refusal
  // above.
  claimsOf(player).gifts.push(floor);
  leaveFloor(player, floor);
  // The way may have taught the team a formation.
  updateTeam(player);
  // `floorOf` is read after `leaveFloor`, so the answer tells where the player stands now. Of the
  // gift only the part before the first "#" is paid.
  return { floor: floorOf(player), values: give(player, gift.split('#')[0]!) };
});
