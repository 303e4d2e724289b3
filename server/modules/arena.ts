/*
 * Runs a ladder on which players challenge those ahead and take their places by winning. Opening
 * the arena joins the ladder, settles the week, plays out attacks missed during an absence and
 * stores the opponents offered; a challenge is accepted only against one of those. `decide` swaps
 * places after a fight and writes the result into the records of both sides. Free tries and
 * letters pay for challenges, while a daily and a weekly season reward the places held.
 */
import { amount, challengeLetter, inGold, inSilver, kindOf, list, refiningStone } from '#content/items';
import dailyRewards from '#content/tables/JsonArena';
import seasonRewards from '#content/tables/JsonArenaSeasonReward';
import heroRows from '#content/tables/JsonHero';
import { arena } from '#data/addresses/arena';
import { ArenaEntry, arenaPrestige, BEST_PLACES, FightEnd, FIRST_BARRED } from '#data/arena';
import { BattleType } from '#data/battles';
import { ResourceValue } from '#data/messages/common';
import { ArenaRecord, ArenaValue, UpHeros } from '#data/messages/modules/arena';
import { rowAt } from '#data/places';
import { Slot } from '#data/Slot';
import { amountsOf } from '../amounts';
import { countOf } from '../belongings/things';
import { now, onClocks } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { type Player, record, type World } from '../core/state';
import { opponentOf } from '../fight/lineUps';
import { fights } from '../fights';
import { requireOpen } from '../gates';
import {
  changePlaces,
  type Fought,
  holders,
  joinLadder,
  locals,
  mingle,
  noteFight,
  placeOf,
  powerIn,
  strongerThan,
} from '../ladder';
import { lineUpOf, roleOf, strangerWith } from '../players/strangers';
import { payPlaces } from '../rankings';
import { give, take } from '../rewards';
import { season } from '../seasons';
import { countTask, task } from '../tasks';
import { dailyTries } from '../tries';

const GATE = 122;
const tries = dailyTries('arena', { free: 10, forSale: 10, price: 7023, slot: Slot.arena });

const prestige = (count: number): string => amount('resource', 99907, count);
const victory = list(prestige(arenaPrestige.won), inSilver(5000));
const defeat = prestige(arenaPrestige.lost);
/** One lies under the card that the winner turns. */
const cards = [inGold(10), inSilver(10_000), amount('item', refiningStone, 3)];

/** How many others the player sees ahead and behind. */
const AHEAD = 4;
/** The places ahead among which they are chosen. */
const NEAR = 8;
const BEHIND = 2;

/** Somebody behind the player tries to get ahead every few hours; of a long absence only so many count. */
const BETWEEN_ATTACKS = 4 * 3600;
const MOST_ATTACKS = 4;
/**
 * How many places behind the player an attacker may come from.
 */
const ATTACKERS = 6;

interface Met extends Fought {
  /** One of `FightEnd`. */
  end: number;
  /** Points that it has brought or taken. */
  points: number;
}

/**
 * A new record starts its attack clock at once, so a newcomer has no attacks to suffer on the
 * first visit.
 */
const arenaOf = record('arena', () => ({
  /** Who was shown as an opponent. */
  offered: [] as number[],
  fought: [] as Met[],
  attackedAt: now(),
}));

// Places and what they bring

/** Whoever takes a place takes its points. */
const pointsAt = (place: number): number => 10 * Math.max(0, locals.length + 1 - place);
/**
 * Serves both the weekly payout and the preview on the arena page, so the two can't drift apart.
 */
const seasonRewardAt = (place: number): string =>
  rowAt(Object.values(seasonRewards), place, ({ ranking }) => ranking)?.rewards_item ?? '';

season('arenaDay', {
  days: 1,
  pay(world) {
    payPlaces(world, holders(world), {
      gate: GATE,
      title: '竞技场每日奖励',
      text: (place) => `你在竞技场中排名第${place}，每日奖励请查收。`,
      rewardOf: (place) =>
        rowAt(Object.values(dailyRewards), place, (row) => row.ranking_limits)?.rewards_item,
    });
    mingle(world);
  },
});
/**
 * Kept in a constant because the arena page settles it and shows the time left.
 */
const week = season('arenaWeek', {
  days: 7,
  pay: (world) =>
    payPlaces(world, holders(world), {
      gate: GATE,
      title: '竞技场赛季奖励',
      text: (place) => `本赛季你在竞技场中排名第${place}，奖励请查收。`,
      rewardOf: seasonRewardAt,
    }),
});

/**
 * Whom the player can challenge: of each stretch of the way ahead whoever comes closest to the own strength, and rather
 * somebody who has not just won. Who is too strong for the neighbours sees half of the way to those who are as strong.
 */
function opponentsOf(player: Player): number[] {
  const { world, id } = player;
  const own = placeOf(world, id);
  const power = powerIn(world, id);
  // How many places ahead come into question. From place 100, with `strongerThan` giving 40, this
  // is max(8, ceil(60 / 2)) = 30, so the list runs from place 70 to 99.
  const reach = Math.max(NEAR, Math.ceil((own - strongerThan(power, locals)) / 2));
  // Whoever stands at `FIRST_BARRED` or further back isn't shown anybody from the first
  // `BEST_PLACES` places.
  const best = own >= FIRST_BARRED ? BEST_PLACES + 1 : 1;
  // Places start at 1 and the array at 0, so the player sits at index `own - 1`, which the slice
  // leaves out.
  const ahead = holders(world).slice(Math.max(own - reach, best) - 1, own - 1);
  const winners = new Set(
    arenaOf(player).fought.flatMap(({ end, other }) => (end === FightEnd.lost ? other : [])),
  );
  // The relative gap in power, where less is better: somebody with 1.2 times the player's power
  // scores 0.2. If that opponent has beaten a challenge of the player, the score is 1.2, which
  // loses to anybody in the stretch with a smaller one.
  const unfit = (other: number): number =>
    Math.abs(powerIn(world, other) / power - 1) + (winners.has(other) ? 1 : 0);
  // Cuts the list into stretches of nearly equal length: with 10 ahead the edges are 0, 3, 5, 8
  // and 10. With only 2 ahead they are 0, 1, 1, 2 and 2, so two stretches are empty and just two
  // opponents come out.
  const edge = (index: number): number => Math.round((ahead.length * index) / AHEAD);
  return Array.from({ length: AHEAD }, (_, index) => ahead.slice(edge(index), edge(index + 1))).flatMap(
    (stretch) => stretch.toSorted((one, other) => unfit(one) - unfit(other)).slice(0, 1),
  );
}

function behind({ world, id }: Player, count: number): number[] {
  const own = placeOf(world, id);
  // As places start at 1, slicing at the own place begins with the next one behind. Without a
  // place the list is empty, rather than showing the top of the ladder.
  return own ? holders(world).slice(own, own + count) : [];
}

// Fights

function note(player: Player | undefined, fought: Met): void {
  // A fighter without an entry in `world.players` simply gets no record.
  if (player) noteFight(arenaOf(player), fought);
}

/** Whoever has beaten somebody ahead takes that place. Both find the fight among their records. */
function decide(
  world: World,
  {
    attacker,
    defender,
    won,
    key,
    time = now(),
  }: Record<'attacker' | 'defender', number> & {
    won: boolean;
    key: string;
    time?: number;
  },
): void {
  // Both places are read before the swap, since the points are worked out from the old ones.
  const [from, to] = [placeOf(world, attacker), placeOf(world, defender)];
  // A smaller number is the better place, so beating somebody who stands behind by now moves
  // nobody.
  const isTaken = won && to < from;
  if (isTaken) changePlaces(world, attacker, defender);
  // Climbing from place 50 to 45 brings 5 * 10 = 50 points, provided `pointsAt` is above 0 for
  // both places; the defender's record then shows -50.
  const points = isTaken ? pointsAt(to) - pointsAt(from) : 0;
  const { players } = world;
  const [attack, defence] = won ? [FightEnd.won, FightEnd.robbed] : [FightEnd.lost, FightEnd.held];
  note(players.get(attacker), { time, key, points, end: attack, other: defender });
  note(players.get(defender), { time, key, points: -points, end: defence, other: attacker });
}

/** What others have tried meanwhile. */
function sufferAttacks(player: Player): void {
  const { world, id } = player;
  const own = arenaOf(player);
  // An absence of 13 hours makes 3 attacks due; one of 3 days makes 18, of which only 4 are
  // played.
  const due = Math.floor((now() - own.attackedAt) / BETWEEN_ATTACKS);
  for (let left = Math.min(due, MOST_ATTACKS); left > 0; left -= 1) {
    // Drawn anew for each attack, because a lost fight moves the player back and changes who
    // stands behind.
    const attackers = behind(player, ATTACKERS).filter((other) => strangerWith(other));
    const attacker = attackers[Math.floor(Math.random() * attackers.length)];
    // With nobody suitable behind, the remaining attacks lapse, as the clock is still reset below.
    if (!attacker) break;
    const { won, key } = fights.unseen(world, {
      battleType: BattleType.arena,
      attackers: opponentOf(world, attacker)!,
      defenders: opponentOf(world, id)!,
    });
    // Spreads the attacks over the absence: of three, the first is dated 8 hours ago, the second 4
    // hours ago and the last now.
    decide(world, { attacker, defender: id, won, key, time: now() - (left - 1) * BETWEEN_ATTACKS });
  }
  // Left alone while nothing is due; otherwise frequent visits would put attacks off for ever. A
  // remainder is dropped: after 13 hours the odd hour doesn't count towards the next attack.
  if (due) own.attackedAt = now();
}

/** Free tries go first, then letters of challenge. Refuses who has too few of both. */
function costOf(player: Player, count: number): { free: number; letters: number } {
  // For 3 challenges with 2 free tries left, this takes both tries and leaves 1 letter to pay.
  const free = Math.min(tries.of(player).left, count);
  const letters = count - free;
  // Only checks and takes nothing, so the caller can still give up before `pay`. A count of 0 or
  // less is refused as well.
  if (count < 1 || letters > countOf(player, kindOf('item'), challengeLetter))
    refuse('arena_insufficientfrequency');
  return { free, letters };
}

function pay(player: Player, { free, letters }: ReturnType<typeof costOf>): void {
  if (free) tries.spend(player, free);
  if (letters) take(player, amount('item', challengeLetter, letters));
}

/** Refuses what the player has read from a list that is no longer so; the client asks anew then. */
function requirePlaces(
  { world, id: own }: Player,
  { id, rank, mineRank }: Record<'id' | 'rank' | 'mineRank', number>,
) {
  if (rank !== placeOf(world, id) || mineRank !== placeOf(world, own)) refuse('', { coldTime: 1 });
}

// Requests

function shown({ world }: Player, id: number, state: number): ArenaValue {
  const { nickname, level, fashionId, sex, familyName, battleNum } = roleOf(world, id)!;
  const rank = placeOf(world, id);
  return new ArenaValue({
    arenaId: id,
    nickname,
    level,
    fashionId,
    sex,
    familyName,
    battleNum,
    rank,
    state,
    type: 1,
    points: pointsAt(rank),
    heros: lineUpOf(world, id).map(({ id: heroId, name }) => {
      const row = heroRows[heroId];
      return new UpHeros({ heroId, heroName: name || row?.name, heroQuality: row?.hero_quality });
    }),
  });
}

handle(arena.arena, (_request, player) => {
  const { world, id } = player;
  // The order matters: joining comes first because the rest goes by the player's place, the week
  // is settled before attacks can move anybody, and opponents are chosen from the place held after
  // those attacks.
  joinLadder(player);
  week.settle(world);
  sufferAttacks(player);
  const offered = opponentsOf(player);
  // A challenge is checked against this list, and the next visit replaces it.
  arenaOf(player).offered = offered;
  const { left, purchases } = tries.of(player);
  const rank = placeOf(world, id);
  return {
    rmFreeNum: left,
    rmBuyNum: purchases,
    rank,
    points: pointsAt(rank),
    nextTime: week.left(),
    rewards: amountsOf(seasonRewardAt(rank)).map((one) => new ResourceValue(one)),
    list: [
      ...offered.map((other) => shown(player, other, ArenaEntry.ahead)),
      shown(player, id, ArenaEntry.own),
      ...behind(player, BEHIND).map((other) => shown(player, other, ArenaEntry.behind)),
    ],
  };
});

handle(arena.challenge, (request, player) => {
  requireOpen(player, GATE);
  requirePlaces(player, request);
  const { id, cpid } = request;
  const { world } = player;
  if (!arenaOf(player).offered.includes(id)) refuse('arena_notinreach');
  const cost = costOf(player, 1);
  const [turned, other, another] = cards.toSorted(() => Math.random() - 0.5);
  const key = fights.start(player, {
    battleType: BattleType.arena,
    chosen: cpid,
    enemy: opponentOf(world, id)!,
    cards: [turned!, other!, another!],
    // Reads `key`, which gets its value only when `start` returns, so this must not run before
    // then.
    decided(won) {
      decide(world, { attacker: player.id, defender: id, won, key });
      return won ? victory : defeat;
    },
  });
  // Paid once the fight has started, so a start that is refused costs nothing.
  pay(player, cost);
  countTask(player, task.arena);
});

// Gives the victory reward without a fight against somebody just behind: no place changes and no
// record is written. A `num` of 3 costs three tries or letters and brings the reward three times.
handle(arena.arenaAllChallenge, (request, player) => {
  requireOpen(player, GATE);
  requirePlaces(player, request);
  if (!behind(player, BEHIND).includes(request.id)) refuse('arena_notinreach');
  pay(player, costOf(player, request.num));
  countTask(player, task.arena, request.num);
  return { cnum: request.num, values: give(player, victory, request.num) };
});

handle(arena.arenaBuyNum, ({ buyNum }, player) => {
  requireOpen(player, GATE);
  tries.buy(player, buyNum);
  const { left, purchases } = tries.of(player);
  return { bnum: purchases, rmFreeNum: left };
});

// `win` carries the `FightEnd` value, so it also tells an attack from a defence.
handle(arena.arenaRecord, (_request, player) => ({
  record: arenaOf(player).fought.map(
    ({ time, end, key, points, other }) =>
      new ArenaRecord({
        fightTime: onClocks(time),
        win: end,
        battleKey: key,
        changeNum: points,
        role: roleOf(player.world, other),
      }),
  ),
}));
