/*
 * Checks that the client's playback of a battle ends in the state that the server's fight has
 * computed. For a seed, play lets the server code fight, hands the record to a BattleModel and
 * drives a BattlePlayback on an empty scene by moving the timer. The model's requests never reach
 * a network: a spy answers them with the missing or next courses. The result is compared with the
 * fight's own warriors, or with an undisturbed playback of the same seed when courses are late,
 * lost, doubled, reordered or skipped.
 */
import { beforeAll, describe, expect, it, vi } from 'vitest';
import { heroes } from '#content/heroes';
import {
  type BattleCourseValue,
  BattleInfoResponse,
  PushBattleCourseResponse,
  PushPlayerOperateResponse,
  RepBattleCourseResponse,
  type ReplenishBattleRequest,
} from '#data/messages/modules/battle';
import { ActionResult } from '#data/messages/common';
import { timer } from '#engine/Timer';
import { DataManager } from '#managers/DataManager';
import { BattleModel } from '#modules/battle/BattleModel';
import { BattlePlayback } from '#modules/battle/BattlePlayback';
import { fight, type FightSetup, tidOf } from '#server/fight/Fight';
import { enemies } from '#server/fight/lineUps';
import { randomOf } from '#server/fight/random';
import { recordOf } from '#server/fight/record';
import { loadContent } from '../content';
import { emptyScene } from './emptyScene';
import { course, happens, tid } from './records';

beforeAll(async () => {
  await loadContent();
  Object.assign(DataManager.userValue, { id: 1001, nickname: '玄德' });
});

/** Two full teams whose heroes follow from the seed, so that all skills come into play. */
function setupOf(seed: number): FightSetup {
  // Steps of 11 through the list, wrapping at its end, spread the six heroes out. Seed 1 gives the
  // attackers the entries 13, 24, 35, 46, 57 and 68 and the defenders those from 34 on, each
  // modulo the length of the list.
  const team = (from: number) =>
    Array.from({ length: 6 }, (_, index) => ({ id: heroes[(from + index * 11) % heroes.length]!.id }));
  return {
    attackers: { ...enemies('我方', team(seed * 13)), characterId: 1001 },
    defenders: enemies('敌方', team(seed * 29 + 5)),
    seed,
  };
}

type Change = (record: BattleInfoResponse, model: BattleModel) => void;
interface Way {
  speed?: number;
  /** Course after which the player skips. */
  skipAt?: number;
  change?: Change;
  /** Another battle is shown when this one arrives. */
  isSecond?: boolean;
  /** The player is asked for a skill after every so many courses. */
  asksEvery?: number;
}

const REVIVED = { curHp: 500, curRage: 3 };

/** Brings the first hero who dies back to life. Tells who it is. */
function reviveFirst(courses: BattleCourseValue[]): string | undefined {
  // Without a death this is -1, so the lookup below finds no course and the battle stays as it
  // was.
  const place = courses.findIndex(({ beKillerUpdate: struck }) => struck.some(({ isDie }) => isDie === 'Y'));
  const dead = courses[place]?.beKillerUpdate.find(({ isDie }) => isDie === 'Y');
  if (!dead) return undefined;
  const who = { characterId: dead.characterId, heroId: dead.heroId, place: dead.heroPos };
  // The revival goes directly behind the death. The fight was already computed without it, so no
  // warrior of the server knows about it.
  courses.splice(place + 1, 0, course(12, { by: who, acting: [happens(who, 12, REVIVED)] }));
  // Courses count from 1 without gaps, so all that follow the new one must move up: after a death
  // in course 7 the revival becomes 8 and the old 8 becomes 9.
  for (const [index, one] of courses.entries()) one.index = index + 1;
  return tid(who);
}

/** Plays a battle to its end and tells what everybody has left. */
async function play(
  seed: number,
  battleKey: string,
  { speed = 3, skipAt, change, isSecond, asksEvery }: Way = {},
) {
  const setup = setupOf(seed);
  const fought = fight(setup);
  // Works on the courses in place, so the record and the replies to requests for missing courses
  // both contain the revival.
  const revived = reviveFirst(fought.courses);
  const model = new BattleModel();
  // Stands in for the server. Replies are sent by setImmediate, so that the model has finished its
  // request before the answer arrives, as with a real connection.
  const asked = vi.spyOn(model, 'request').mockImplementation((address, values) => {
    const name = nameOf(address);
    if (name === 'ReplenishBattleCourse') sendMissing(values as ReplenishBattleRequest);
    if (name === 'playerOperateBattle') setImmediate(() => sendMore(asksEvery!));
    // A player who skips is asked nothing more, so all remaining courses are sent in one go.
    if (name === 'skipBattle' && asksEvery) setImmediate(() => sendMore(Infinity));
  });
  const sendMissing = ({ repIndexs = '' }: ReplenishBattleRequest): void => {
    // The wanted numbers come as text joined by commas, such as "7,47". They are looked up in the
    // whole fight, not in the record that a test may have shortened.
    const battleCourses = fought.courses.filter(({ index }) => repIndexs.split(',').includes(`${index}`));
    const actionResult = new ActionResult({ result: true });
    const reply = new RepBattleCourseResponse({ actionResult, battleCourses });
    setImmediate(() => model.replenishBattleCourseCallback(reply));
  };
  /** What the player's choice has led to, and the next question. */
  const later: BattleCourseValue[] = [];
  const sendMore = (count: number): void => {
    // Takes the courses out of the list, so each is sent once; a count of Infinity empties it and
    // no further question follows.
    const battleCourses = later.splice(0, count);
    model.pushBattleCourseCallback(new PushBattleCourseResponse({ battleCourses }));
    if (later.length) ask();
  };
  const ask = (): void => {
    const { characterId: operCharacterId, heroId, upPos: pos } = model.ownerHeros[0]!;
    const wanted = { serverId: 1, operCharacterId, heroId, pos, operateType: 1 };
    model.pushPlayerOperateCallback(new PushPlayerOperateResponse(wanted));
  };
  let played = 0;
  // The scene's retreat serves as the counter of progress that skipAt and the interrupted battle
  // below are measured by.
  const playback = new BattlePlayback(model, { ...emptyScene, retreat: () => void (played += 1) });
  model.addEventListener('EnterBattleEvent', playback, playback.startBattle);
  model.addEventListener('ExecuteBattleCourseEvent', playback, playback.executeNextCourse);
  model.addEventListener('BreakOffBattleEvent', playback, playback.clear);
  const { choosing } = playback;
  // Without this link the playback would not hand over to the choosing of skills when a course is
  // over.
  playback.addEventListener('ExecuteBattleCourseOverEvent', choosing, choosing.operateNextPlayer);
  model.timeStep = speed;

  // Encoding and decoding gives every call a record of its own, in the form it has after
  // transport. The changes below can cut and reorder it while the fight stays whole.
  const recorded = (): BattleInfoResponse =>
    BattleInfoResponse.decode(
      new BattleInfoResponse({ ...recordOf(setup, fought), battleKey, battleType: 3 }).encode(),
    );
  const record = recorded();
  change?.(record, model);
  // The first battle is left unfinished after five retreats; nothing of it may show in the result
  // of the second.
  if (isSecond) {
    model.pushEnterBattleCallback(recorded());
    while (played < 5) await letPass(90);
  }
  // The record keeps the first courses, 25 for asksEvery 25, and the rest waits until the player
  // is asked and has answered.
  if (asksEvery) later.push(...record.battleCourses.splice(asksEvery));
  model.pushEnterBattleCallback(record);
  if (asksEvery) ask();
  // The model shows that it is done by sending one of these two requests. A skip can send its
  // request early, so the loop also waits until no course is left.
  const isOver = () =>
    asked.mock.calls.some(([address]) => ['skipBattle', 'initReceive'].includes(nameOf(address)));
  for (let step = 0; !isOver() || model.hasNextCourse(); step++) {
    // At 250 ms a step this allows more than 20 minutes of game time before the battle counts as
    // stuck.
    if (step > 5000) throw new Error('The battle hangs.');
    if (skipAt !== undefined && played > skipAt) playback.skipDialogue(true);
    await letPass(250);
  }
  const left = Object.fromEntries(
    playback.fighters.map(({ tid, attr }) => [tid, [attr.hp, attr.rage, attr.status, attr.buff]]),
  );
  const truth = Object.fromEntries(
    fought.warriors.map((warrior) => {
      // The fight still holds the revived hero as dead, so the values of the revival are expected
      // for him, with 1 for being alive.
      const { hp, rage, isAlive } = warrior;
      const isRevived = tidOf(warrior) === revived;
      return [tidOf(warrior), isRevived ? [REVIVED.curHp, REVIVED.curRage, 1] : [hp, rage, Number(isAlive)]];
    }),
  );
  return { left, truth, asked };
}

async function letPass(ms: number): Promise<void> {
  timer.update(ms);
  // Lets replies queued by setImmediate arrive before the next step of the timer.
  await new Promise(setImmediate);
}

const nameOf = (address: string | { name: string }): string =>
  typeof address === 'string' ? address : address.name;

/** The last courses come after the battle has begun. */
const inParts: Change = (record, model) => {
  const late = record.battleCourses.splice(30);
  const push = new PushBattleCourseResponse({ battleCourses: late });
  // Deferred, because the model must have entered the battle before more courses are pushed to it.
  setImmediate(() => model.pushBattleCourseCallback(push));
};

/** Courses whose numbers say something else than they should. */
const garbled = (seed: number): Change => {
  const random = randomOf(seed);
  return ({ battleCourses }) => {
    for (const course of battleCourses) {
      const places = ['action', 'atkHeroNormalSkill', 'atkHeroPos', 'targetHeroPos', 'index'] as const;
      const place = places[Math.floor(random() * places.length)]!;
      // Spoils one number in about three of ten courses, with a whole number from -10 to 29, so
      // negative and unknown places occur too.
      if (random() < 0.3) course[place] = Math.floor(random() * 40) - 10;
      if (random() < 0.1) course.beKillerUpdate = [];
    }
  };
};

/**
 * Each entry disturbs the playback in one way, or two where choosing meets skipping, and must not
 * alter how the battle ends.
 */
const ways: Record<string, Way> = {
  'after a battle that was broken off': { isSecond: true },
  'at the lowest speed': { speed: 1 },
  'skipped early': { skipAt: 2 },
  'skipped late': { skipAt: 20 },
  'with choices of the player': { asksEvery: 25 },
  'skipped while the player may choose': { asksEvery: 25, skipAt: 12 },
  'taken up again': { change: (_record, model) => void (model.isRecover = true) },
  'with courses that come later': { change: inParts },
  'with courses in any order': { change: (record) => record.battleCourses.reverse() },
  'with courses that come twice': { change: (record) => record.battleCourses.push(...record.battleCourses) },
  'with courses that got lost': {
    // Drops courses 7, 47, 87 and so on. The playback can only go on if the model notices the gaps
    // and asks for them.
    change: (record) =>
      void (record.battleCourses = record.battleCourses.filter(({ index }) => index % 40 !== 7)),
  },
};

describe.each([
  ['heroes', '3_1001_1'],
  ['armies', '19_1001_1'],
])('a battle of %s', (_name, key) => {
  it('ends as the server has decided', async () => {
    for (let seed = 1; seed <= 12; seed++) {
      const { left, truth } = await play(seed, key);
      // Seed and hero stand on both sides only so that a failure names them. The buff is cut off,
      // since the truth holds just health, rage and being alive.
      for (const [who, values] of Object.entries(truth))
        expect([seed, who, ...left[who]!.slice(0, 3)]).toEqual([seed, who, ...values]);
    }
  });

  it.each(Object.keys(ways))('ends the same way %s', async (way) => {
    // Here the buffs are compared as well, because both sides come from the playback.
    for (const seed of [3, 8])
      expect((await play(seed, key, ways[way])).left).toEqual((await play(seed, key)).left);
  });

  it('comes to its end whatever its courses say', async () => {
    // Garbled courses have no right result to compare with. It is enough that play returns without
    // reporting a hang and that the model has sent a request.
    for (let seed = 1; seed <= 20; seed++)
      expect((await play(seed, key, { change: garbled(seed) })).asked).toHaveBeenCalled();
  });
});
