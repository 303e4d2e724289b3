import { inSilver, list } from '#content/items';
import levels from '#content/tables/JsonRankMatchLevel';
import { rankMatch } from '#data/addresses/rankMatch';
import { BattleType } from '#data/battles';
import { RankMatchingRecordValue } from '#data/messages/modules/rankMatch';
import { Slot } from '#data/Slot';
import { now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { later } from '../core/later';
import { profileOf, pushValues } from '../core/profile';
import { light } from '../core/redDots';
import { leaving } from '../core/Session';
import { type Player, record, type World } from '../core/state';
import { type LineUp, lineUpOf, opponentOf } from '../fight/lineUps';
import { fights } from '../fights';
import { requireOpen } from '../gates';
import { type Fought, locals, noteFight, powerIn } from '../ladder';
import { sendMail } from '../mail';
import { matchLevelIn } from '../players/ranks';
import { roleOf } from '../players/strangers';
import { season } from '../seasons';
import { dailyTries } from '../tries';

const GATE = 125;
const tries = dailyTries('rankMatch', { free: 5, forSale: 10, price: 7023, slot: Slot.rankedMatchesLeft });
light(Slot.rankedMatch, (player) => tries.of(player).left > 0);

/** After so many seconds without a real opponent an invented one comes. */
const PATIENCE = 6;
/** It is one of so many who are closest by level, and of them one of so many who are closest by strength. */
const [ALIKE, FITTING] = [20, 5];
/** Nobody falls out of the first levels, nor by losing to somebody so many levels higher. */
const SAFE = 9;
/** Every season begins so many levels lower. */
const FALL = 6;
const HIGHEST = Object.keys(levels).length;
const prize = { won: inSilver(5000), lost: inSilver(2000) };

interface Match extends Fought {
  won: boolean;
  level: number;
}

const levelOf = ({ world, id }: Player): number => Math.max(1, matchLevelIn(world, id));

const matchesOf = record('rankMatch', (player: Player) => ({
  fought: [] as Match[],
  /** Up to this level everything was paid that levels bring when they are first reached. */
  paidTo: levelOf(player),
  /** Who has not fought in a season gets nothing for it. */
  isInSeason: false,
}));

function setLevel(player: Player, level: number): void {
  profileOf(player).godjade = Math.min(Math.max(level, 1), HIGHEST);
  pushValues(player, 'godjade');
}

const current = season('rankMatchSeason', {
  days: 7,
  pay(world) {
    for (const player of world.players.values()) {
      const own = matchesOf(player);
      if (!own.isInSeason) continue;
      own.isInSeason = false;
      const { name, rewards } = levels[levelOf(player)]!;
      sendMail(player, '排位赛季奖励', `本赛季你的段位为${name}，奖励请查收。`, rewards);
      setLevel(player, levelOf(player) - FALL);
    }
  },
});

// Whoever waits meets the next one who comes, so there is never more than one.

const waiting = new WeakMap<World, LineUp>();

function stopWaiting({ world, id }: Player): void {
  if (waiting.get(world)?.characterId === id) waiting.delete(world);
}
leaving.push(stopWaiting);

function wait(player: Player, team: LineUp): void {
  const { world } = player;
  waiting.set(world, team);
  later(player, PATIENCE, () => {
    if (waiting.get(world) !== team) return;
    waiting.delete(world);
    meet(world, team, opponentOf(world, equalOf(player))!);
  });
}

/** Of the invented players of like level one who is about as strong, but not the one of the last match. */
function equalOf(player: Player): number {
  const { world, id: own } = player;
  const last = matchesOf(player).fought[0]?.other;
  const rivals = locals.map(({ id }) => id).filter((id) => id !== last && matchLevelIn(world, id) > 0);
  const alike = closest(rivals, ALIKE, (id) => matchLevelIn(world, id) - levelOf(player));
  const fitting = closest(alike, FITTING, (id) => powerIn(world, id) - powerIn(world, own));
  return fitting[Math.floor(Math.random() * FITTING)]!;
}

const closest = (ids: readonly number[], count: number, distance: (id: number) => number): number[] =>
  ids.toSorted((one, other) => Math.abs(distance(one)) - Math.abs(distance(other))).slice(0, count);

/** Both watch the same fight. It counts at once, whether they see its end or not. */
function meet(world: World, one: LineUp, other: LineUp): void {
  const { won, key } = fights.unseen(world, {
    battleType: BattleType.rankedMatch,
    attackers: one,
    defenders: other,
  });
  const [level, otherLevel] = [one, other].map(({ characterId }) => matchLevelIn(world, characterId));
  conclude(world, one, { won, key, other: other.characterId, otherLevel: otherLevel! });
  conclude(world, other, { won: !won, key, other: one.characterId, otherLevel: level! });
}

function conclude(
  world: World,
  { characterId }: LineUp,
  { won, key, other, otherLevel }: Pick<Match, 'won' | 'key' | 'other'> & { otherLevel: number },
): void {
  const player = world.players.get(characterId);
  if (!player) return;
  tries.spend(player);
  const own = matchesOf(player);
  const level = levelOf(player);
  const isSafe = level <= SAFE || otherLevel >= level + SAFE;
  setLevel(player, won ? level + 1 : isSafe ? level : level - 1);
  own.isInSeason = true;
  noteFight(own, { time: now(), won, key, level, other });
  fights.show(player, key, {
    decided: () => list(won ? prize.won : prize.lost, ...firstRewards(player)),
  });
}

/** What the levels bring that the player has reached since the last time. */
function firstRewards(player: Player): string[] {
  const own = matchesOf(player);
  const level = levelOf(player);
  const reached = Object.values(levels).filter(({ id }) => id > own.paidTo && id <= level);
  own.paidTo = Math.max(own.paidTo, level);
  return reached.map(({ first_rewards }) => first_rewards).filter(Boolean);
}

// Requests

handle(rankMatch.rankMatchInfo, (_request, player) => {
  current.settle(player.world);
  const { left, purchases } = tries.of(player);
  return {
    rankNum: left,
    remainBuyRankNum: purchases,
    rankEndTime: current.left(),
    rankLevel: levelOf(player),
    paidLevel: matchesOf(player).paidTo,
  };
});

handle(rankMatch.rankMatch, ({ cpid }, player) => {
  requireOpen(player, GATE);
  if (!tries.of(player).left) refuse('rankmatch_notimes');
  const team = lineUpOf(player, cpid);
  if (!team.heroes.length) refuse('请先上阵武将');
  const { world } = player;
  stopWaiting(player);
  const other = waiting.get(world);
  if (!other) return wait(player, team);
  waiting.delete(world);
  meet(world, other, team);
});

/** Who was matched meanwhile has left the queue, too. */
handle(rankMatch.rankMatchCancel, (_request, player) => stopWaiting(player));

handle(rankMatch.rankMatchBuy, ({ num }, player) => {
  requireOpen(player, GATE);
  tries.buy(player, num);
  const { left, purchases } = tries.of(player);
  return { rankNum: left, remainBuyRankNum: purchases };
});

handle(rankMatch.rankMatchRecord, (_request, player) => ({
  values: matchesOf(player).fought.map(
    ({ time, won, key, level, other }) =>
      new RankMatchingRecordValue({
        fightTime: now() - time,
        win: won ? 1 : 2,
        battleKey: key,
        rankLevel: level,
        role: roleOf(player.world, other),
      }),
  ),
}));
