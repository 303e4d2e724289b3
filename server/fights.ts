import { battle } from '#data/addresses/battle';
import { withoutChoices } from '#data/battles';
import type { Values } from '#data/codec';
import { ResourceValue } from '#data/messages/common';
import type { BattleInfoResponse } from '#data/messages/modules/battle';
import { amountsOf } from './amounts';
import { refuse } from './core/handlers';
import { log } from './core/log';
import { profileOf } from './core/profile';
import { entering } from './core/Session';
import type { Player, World } from './core/state';
import { type Choice, fight, type FightSetup, type Fought } from './fight/Fight';
import { boosted, enemies, type Life, type LineUp, lineUpOf } from './fight/lineUps';
import { recordOf } from './fight/record';
import { replays, type Stored } from './fight/replays';
import { lifeOf } from './fight/Warrior';
import { give } from './rewards';

/** What decides a fight besides the two sides. */
interface Terms {
  /** One of `BattleType`. */
  battleType: number;
  /** Multiplies what the attackers strike with: 1.2 after two inspirations of a tenth. */
  boost?: number;
  /** Attackers who have not won after so many rounds have lost; 30 when left out. */
  rounds?: number;
}

/** A fight that a request asks for. */
export interface FightOrder extends Terms {
  /** The player's heroes as "pid,place|pid,place"; the current team when empty. */
  chosen?: string;
  enemy: LineUp | { nickname: string; heroes: readonly { id: number; level: number }[] };
  /** Runs when the fight is over. What it gives, the player gets and reads on the result screen. */
  decided(won: boolean): string;
  /** The window that it was begun from tells what it has brought, so the result screen doesn't. */
  isToldAfterwards?: boolean;
  /** Whoever comes back from a boss that all wear down together is greeted as a winner. */
  isFeat?: boolean;
  /** Given to the winner as well, and shown apart. */
  lucky?: string;
  /** The winner turns one of three cards: the first thing lies under it and is given, the others are only shown. */
  cards?: readonly [turned: string, other: string, another: string];
}

/** A fight between any two sides, which nobody has to watch. */
interface UnseenFight extends Terms {
  attackers: LineUp;
  defenders: LineUp;
}

export interface Outcome {
  won: boolean;
  /** Shows the fight again, for as long as a record holds it. */
  key: string;
  /** Life that the defenders have lost. */
  damage: number;
  /** What they have left, for `wounded`. */
  life: Life;
}

/** What the end of a fight brings. */
type Ending = Pick<FightOrder, 'decided' | 'isToldAfterwards' | 'isFeat' | 'lucky' | 'cards'>;

interface Running extends Stored {
  order: Ending;
  /** How many of its courses the client has. */
  told: number;
  /** Its outcome counts already: the player only watches it. */
  isDecided: boolean;
  /** It was cut off and taken up again: the window that it was begun from is gone. */
  isResumed?: boolean;
}

/** Marks what lies under the card that the player turns. */
const TURNED = 1;

/** Fights end with the server: their outcome is decided by code. */
const running = new WeakMap<Player, Running>();

export const fights = {
  /** Sends the record of the fight after the reply to the current request. Returns the key that shows it again. */
  start: (player: Player, order: FightOrder): string =>
    begin(player, order, !withoutChoices.includes(order.battleType)).key,

  /** As `start`, but the player only watches: the outcome is there for the reply, and counts at once. */
  decide(player: Player, order: FightOrder): Outcome {
    const started = begin(player, order, false);
    started.isDecided = true;
    replays.add(player.world, started);
    return outcomeOf(started);
  },

  /** Lets two sides fight at once, such as strangers among themselves or against a player who is away. */
  unseen(world: World, { battleType, attackers, defenders, ...terms }: UnseenFight): Outcome {
    const key = replays.newKey(world, battleType, attackers.characterId);
    const stored = { key, battleType, setup: setupOf(attackers, defenders, terms), choices: [] };
    replays.add(world, stored);
    return outcomeOf(stored);
  },

  /** Lets a player who took part in an unseen fight watch it, such as both of two who have met. Its outcome counts already. */
  show(player: Player, key: string, order: Ending): void {
    const stored = replays.find(player.world, key);
    if (stored) watch(player, { ...stored, order, told: 0, isDecided: true });
  },

  /** A fight that can always be watched under this key, such as those that stories name. */
  stage(key: string, make: () => UnseenFight): void {
    replays.stage(key, () => {
      const { battleType, attackers, defenders, ...terms } = make();
      return { key, battleType, setup: { ...setupOf(attackers, defenders, terms), seed: 1 }, choices: [] };
    });
  },
};

function begin(player: Player, order: FightOrder, isManual: boolean): Running {
  const { battleType, chosen, enemy, boost, rounds } = order;
  const attackers = lineUpOf(player, chosen);
  if (!attackers.heroes.length) refuse('请先上阵武将');
  const defenders = 'characterId' in enemy ? enemy : enemies(enemy.nickname, enemy.heroes);
  const started: Running = {
    key: replays.newKey(player.world, battleType, player.id),
    setup: { ...setupOf(attackers, defenders, { boost, rounds }), isManual },
    battleType,
    order,
    choices: [],
    told: 0,
    isDecided: false,
  };
  watch(player, started);
  return started;
}

function watch(player: Player, started: Running): void {
  // One that the player has given up has never happened, unless its outcome counts already.
  const older = running.get(player);
  if (older?.isDecided) settle(player, older);
  running.set(player, started);
  tellAll(player, started);
}

/** Whoever was met may have been the defender. */
const isWonBy = ({ id }: Player, { setup }: Stored, winner: number): boolean =>
  (winner === 1) === (setup.defenders.characterId !== id);

const setupOf = (
  attackers: LineUp,
  defenders: LineUp,
  { boost = 1, rounds }: Partial<Terms>,
): FightSetup => ({
  attackers: boosted(attackers, boost),
  // Enemies whom nobody plays live where they are met.
  defenders: { serverId: attackers.serverId, ...defenders },
  seed: Math.floor(Math.random() * 2 ** 31),
  rounds,
});

function outcomeOf({ key, setup, choices }: Stored): Outcome {
  const { winner, warriors } = fight(setup, choices, true);
  const defenders = warriors.filter(({ side }) => side === 2);
  return {
    key,
    won: winner === 1,
    damage: defenders.reduce((sum, { contender, hp }) => sum + lifeOf(contender) - hp, 0),
    life: Object.fromEntries(defenders.map(({ contender, hp }) => [contender.place, hp])),
  };
}

/** The running fight of the player; refuses when it is another one or over. */
export function runningFight(player: Player, key?: string): Running {
  const present = running.get(player);
  return present && (key === undefined || key === present.key) ? present : refuse('战斗已结束');
}

export const isFighting = (player: Player, key: string): boolean => running.get(player)?.key === key;

// Whoever comes back is offered the fight that was cut off, unless it has ended with the server.
entering.push((player) => {
  profileOf(player).battleKey = running.get(player)?.key ?? '';
});

/** The player goes on with the fight that was cut off. */
export function resume(player: Player, key?: string): void {
  const present = runningFight(player, key);
  present.isResumed = true;
  tellAll(player, present);
}

/** Sends the whole fight so far, and who is to choose. */
function tellAll(player: Player, present: Running): void {
  const fought = fight(present.setup, present.choices);
  player.pushAfterReply(battle.pushEnterBattle, enteringOf(present, fought));
  present.told = fought.courses.length;
  tellAsked(player, fought);
}

/** The player has chosen: the fight goes on to the next choice. */
export function choose(player: Player, present: Running, choice: Choice): void {
  if (!fight(present.setup, present.choices).asked) refuse('现在不能选择技能');
  present.choices.push(choice);
  const fought = fight(present.setup, present.choices);
  tellNew(player, present, fought);
  tellAsked(player, fought);
}

/** Ends the fight, by the heroes' own choices where the player has made none, and tells its result. */
export function finish(player: Player, present: Running): void {
  const { key, battleType, setup, choices, order, isResumed } = present;
  const fought = fight(setup, choices, true);
  tellNew(player, present, fought);
  const { rewards, luckyRewards } = settle(player, present);
  player.pushAfterReply(battle.pushBattleResult, {
    battleKey: key,
    battleType,
    win: order.isFeat ? 1 : fought.winner,
    isWin: order.isFeat || isWonBy(player, present, fought.winner),
    rewards: order.isToldAfterwards && !isResumed ? [] : rewards,
    luckyRewards,
  });
}

/** The server ends: what still runs is fought to its end unseen, so that nobody has paid for a fight that never was. */
export function endFights({ players }: World): void {
  for (const player of players.values()) {
    const present = running.get(player);
    try {
      if (present) settle(player, present);
    } catch (error) {
      log.error(`Fight ${present?.key} could not be ended`, error);
    }
  }
}

/** Sends a stored fight as it was. */
export function replay(player: Player, key: string): void {
  const stored = replays.find(player.world, key) ?? refuse('战报已过期');
  player.pushAfterReply(
    battle.pushEnterBattle,
    enteringOf(stored, fight(stored.setup, stored.choices, true)),
  );
}

/** Courses that got lost on the way. */
export function coursesOf(player: Player, key: string, indices: readonly number[]) {
  const known = running.get(player)?.key === key ? running.get(player) : undefined;
  const stored = known ?? replays.find(player.world, key);
  const { setup, choices } = stored ?? refuse('战斗已结束');
  return fight(setup, choices, !known).courses.filter(({ index }) => indices.includes(index));
}

const enteringOf = ({ key, battleType, setup }: Stored, fought: Fought): Values<BattleInfoResponse> => ({
  battleKey: key,
  battleType,
  ...recordOf(setup, fought),
});

function tellNew(player: Player, present: Running, { courses }: Fought): void {
  const battleCourses = courses.slice(present.told);
  present.told = courses.length;
  if (battleCourses.length) player.pushAfterReply(battle.pushBattleCourse, { battleCourses });
}

function tellAsked(player: Player, { asked }: Fought): void {
  if (!asked) return;
  const { id: heroId, place: pos } = asked.contender;
  player.pushAfterReply(battle.pushPlayerOperate, {
    serverId: asked.serverId,
    operCharacterId: asked.characterId,
    heroId,
    pos,
    operateType: 1,
  });
}

/** Gives what the fight has brought, and keeps it for replays. */
function settle(player: Player, { order, isDecided, ...fought }: Running) {
  running.delete(player);
  if (!isDecided) replays.add(player.world, fought);
  const won = isWonBy(player, fought, fight(fought.setup, fought.choices, true).winner);
  const rewards = give(player, order.decided(won));
  return { rewards, luckyRewards: won ? giveLucky(player, order) : [] };
}

function giveLucky(player: Player, { lucky = '', cards }: Ending): ResourceValue[] {
  const [turned = '', ...others] = cards ?? [];
  return [
    ...give(player, lucky),
    ...give(player, turned).map((value) => Object.assign(value, { tid: TURNED })),
    ...others.flatMap((what) => amountsOf(what)).map((amount) => new ResourceValue(amount)),
  ];
}
