import { battle } from '#data/addresses/battle';
import type { Values } from '#data/codec';
import type { BattleInfoResponse } from '#data/messages/modules/battle';
import { SERVER_ID } from './fight/Courses';
import { type Choice, fight, type FightSetup, type Fought } from './fight/Fight';
import { enemies, type LineUp, lineUpOf } from './fight/lineUps';
import { recordOf } from './fight/record';
import { refuse } from './handlers';
import { profileOf } from './profile';
import { give } from './rewards';
import { type Player, record, type World } from './state';

/** A fight that a request asks for. */
export interface FightOrder {
  /** Tells the client which result screen belongs to it. Types 2, 10 and 19 are fought by armies. */
  battleType: number;
  /** The player's heroes as "pid,place|pid,place"; the current team when empty. */
  chosen?: string;
  enemy: LineUp | { nickname: string; heroes: readonly { id: number; level: number }[] };
  /** Runs when the fight is over. What it gives, the player gets and reads on the result screen. */
  decided(won: boolean): string;
  /** Given to the winner as well, and shown apart. */
  lucky?: string;
}

/** All that a fight needs to be shown again. */
interface Stored {
  key: string;
  battleType: number;
  setup: FightSetup;
  choices: Choice[];
}

interface Running extends Stored {
  order: FightOrder;
  /** How many of its courses the client has. */
  told: number;
}

/** In these battles the client lets the player choose skills. */
const chosenByPlayer: readonly number[] = [1, 2, 3, 4, 5, 6, 7, 8, 13, 16, 17, 19, 20, 24, 25, 27];

const MOST_STORED = 50;
const storedOf = record('fights', (_world: World) => ({ next: 1, fights: [] as Stored[] }));

/** Fights end with the server: their outcome is decided by code. */
const running = new WeakMap<Player, Running>();

export const fights = {
  /** Sends the record of the fight after the reply to the current request. */
  start(player: Player, order: FightOrder): void {
    const attackers = lineUpOf(player, order.chosen);
    if (!attackers.heroes.length) refuse('请先上阵武将');
    const older = running.get(player);
    if (older) settle(player, older);

    const { enemy, battleType } = order;
    const stored = storedOf(player.world);
    const started: Running = {
      key: `${battleType}_${player.id}_${stored.next++}`,
      battleType,
      order,
      choices: [],
      told: 0,
      setup: {
        attackers,
        defenders: 'characterId' in enemy ? enemy : enemies(enemy.nickname, enemy.heroes),
        seed: Math.floor(Math.random() * 2 ** 31),
        isManual: chosenByPlayer.includes(battleType),
      },
    };
    running.set(player, started);
    profileOf(player).battleKey = started.key;
    tellAll(player, started);
  },
};

/** The running fight of the player; refuses when it is another one or over. */
export function runningFight(player: Player, key?: string): Running {
  const present = running.get(player);
  if (present && (key === undefined || key === present.key)) return present;
  // Or it would be offered again at every start.
  if (key === profileOf(player).battleKey) profileOf(player).battleKey = '';
  return refuse('战斗已结束');
}

/** Sends the whole fight so far, and who is to choose. */
export function tellAll(player: Player, present: Running): void {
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
  const { key, battleType, setup, choices } = present;
  const fought = fight(setup, choices, true);
  tellNew(player, present, fought);
  const rewards = settle(player, present);
  const isWin = fought.winner === 1;
  player.pushAfterReply(battle.pushBattleResult, {
    battleKey: key,
    battleType,
    win: fought.winner,
    isWin,
    ...rewards,
  });
}

/** Sends a stored fight as it was. */
export function replay(player: Player, key: string): void {
  const stored = storedOf(player.world).fights.find((other) => other.key === key) ?? refuse('战报已过期');
  player.pushAfterReply(
    battle.pushEnterBattle,
    enteringOf(stored, fight(stored.setup, stored.choices, true)),
  );
}

/** Courses that got lost on the way. */
export function coursesOf(player: Player, key: string, indices: readonly number[]) {
  const known = running.get(player)?.key === key ? running.get(player) : undefined;
  const stored = known ?? storedOf(player.world).fights.find((other) => other.key === key);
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
    ...{ serverId: SERVER_ID, operCharacterId: asked.characterId, heroId, pos, operateType: 1 },
  });
}

/** Stores the fight for replays and gives what it has brought. */
function settle(player: Player, { key, battleType, setup, choices, order }: Running) {
  running.delete(player);
  profileOf(player).battleKey = '';
  const { fights: stored } = storedOf(player.world);
  stored.push({ key, battleType, setup, choices });
  stored.splice(0, stored.length - MOST_STORED);
  const isWin = fight(setup, choices, true).winner === 1;
  return {
    rewards: give(player, order.decided(isWin)),
    luckyRewards: isWin && order.lucky ? give(player, order.lucky) : [],
  };
}
