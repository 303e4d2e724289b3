/*
 * Works out a ranking anew whenever it is asked for, from the world's players and the `locals`
 * together, and lets a player like the first of each ranking once a day for 10 gold. One table
 * says what each type is compared by, and its keys also decide which likes and red dots there are.
 * A type added there therefore needs a slot in `Slot.leaderboard` too.
 */
import { inGold } from '#content/items';
import { leaderboard } from '#data/addresses/leaderboard';
import { ClaimState } from '#data/ClaimState';
import { RankValue } from '#data/messages/modules/leaderboard';
import { Ranking } from '#data/rankings';
import { Slot } from '#data/Slot';
import { onceEach } from '../claims';
import { daily } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { light } from '../core/redDots';
import type { Player, World } from '../core/state';
import { locals, powerIn } from '../ladder';
import { floorsIn, matchLevelIn, officeIn } from '../players/ranks';
import { roleOf } from '../players/strangers';
import { beatenBy } from './trialTower';

/** So many places are told. */
const LISTED = 50;

/** What players are compared by. */
const values: Readonly<Record<number, (world: World, id: number) => number>> = {
  // `ranked` passes only ids of the world's players and of `locals`, and the `!` counts on a role
  // for each of them.
  [Ranking.level]: (world, id) => roleOf(world, id)!.level,
  [Ranking.power]: powerIn,
  [Ranking.vip]: (world, id) => roleOf(world, id)!.vip,
  [Ranking.floors]: floorsIn,
  [Ranking.tower]: beatenBy,
  [Ranking.matches]: matchLevelIn,
  [Ranking.offices]: officeIn,
};

/** The first of each ranking can be liked once a day. */
const likes = onceEach(
  'likes',
  Object.fromEntries(Object.keys(values).map((type) => [type, inGold(10)])),
  () => true,
  daily,
);
/**
 * A type without a row among the likes finds nothing and cannot be liked.
 */
const canLike = (player: Player, type: number): boolean =>
  likes.rows(player).some(({ id, state }) => id === type && state === ClaimState.claimable);
// Types count from 1 and slots from 0, so type 1 lights `Slot.leaderboard[0]`.
for (const type of Object.keys(values).map(Number))
  light(Slot.leaderboard[type - 1]!, (player) => canLike(player, type));

/** Among equals the stronger one comes first. */
function ranked(world: World, type: number): RankValue[] {
  // Both handlers come through here first, so an unknown type is refused for either.
  const valueOf = values[type] ?? refuse('请求无法读取');
  return [...world.players.keys(), ...locals.map(({ id }) => id)]
    .map((id) => ({ id, value: valueOf(world, id), power: powerIn(world, id) }))
    .filter(({ value }) => value > 0)
    .toSorted((one, other) => other.value - one.value || other.power - one.power)
    .slice(0, LISTED)
    .map(
      ({ id, value, power: battleNum }, index) =>
        new RankValue({ rank: index + 1, value, battleNum, role: roleOf(world, id) }),
    );
}

handle(leaderboard.Rankl, ({ type }, player) => ({
  ranks: ranked(player.world, type),
  isLike: Number(!canLike(player, type)),
}));

handle(leaderboard.RanklDz, ({ type, pid }, player) => {
  // The order is worked out again at the moment of the like, and compared with the player whom the
  // client names as first.
  const [first] = ranked(player.world, type);
  // Somebody else has come first meanwhile.
  if (first?.role?.id !== pid) refuse('leaderboard_changed');
  return { values: likes.claim(player, type) };
});
