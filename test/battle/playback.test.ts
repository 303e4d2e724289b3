import { beforeAll, describe, expect, it, vi } from 'vitest';
import { heroes } from '#content/heroes';
import {
  BattleInfoResponse,
  PushBattleCourseResponse,
  RepBattleCourseResponse,
  type ReplenishBattleRequest,
} from '#data/messages/modules/battle';
import { ActionResult } from '#data/messages/common';
import { timer } from '#engine/Timer';
import { BattleModel } from '#modules/battle/BattleModel';
import { BattlePlayback } from '#modules/battle/BattlePlayback';
import { emptyScene } from '#modules/battle/BattleScene';
import { fight, type FightSetup, tidOf } from '#server/fight/Fight';
import { enemies } from '#server/fight/lineUps';
import { randomOf } from '#server/fight/random';
import { recordOf } from '#server/fight/record';
import { loadContent } from '../content';

beforeAll(loadContent);

/** Two full teams whose heroes follow from the seed, so that all skills come into play. */
function setupOf(seed: number): FightSetup {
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
}

/** Plays a battle to its end and tells what everybody has left. */
async function play(seed: number, battleKey: string, { speed = 3, skipAt, change, isSecond }: Way = {}) {
  const setup = setupOf(seed);
  const fought = fight(setup);
  const model = new BattleModel();
  const asked = vi.spyOn(model, 'request').mockImplementation((address, values) => {
    if (nameOf(address) === 'ReplenishBattleCourse') sendMissing(values as ReplenishBattleRequest);
  });
  const sendMissing = ({ repIndexs = '' }: ReplenishBattleRequest): void => {
    const battleCourses = fought.courses.filter(({ index }) => repIndexs.split(',').includes(`${index}`));
    const actionResult = new ActionResult({ result: true });
    const reply = new RepBattleCourseResponse({ actionResult, battleCourses });
    setImmediate(() => model.replenishBattleCourseCallback(reply));
  };
  let played = 0;
  const playback = new BattlePlayback(model, { ...emptyScene, retreat: () => void (played += 1) });
  model.addEventListener('EnterBattleEvent', playback, playback.startBattle);
  model.addEventListener('ExecuteBattleCourseEvent', playback, playback.executeNextCourse);
  model.addEventListener('BreakOffBattleEvent', playback, playback.clear);
  model.timeStep = speed;

  const recorded = (): BattleInfoResponse =>
    BattleInfoResponse.decode(
      new BattleInfoResponse({ ...recordOf(setup, fought), battleKey, battleType: 3 }).encode(),
    );
  const record = recorded();
  change?.(record, model);
  if (isSecond) {
    model.pushEnterBattleCallback(recorded());
    while (played < 5) await letPass(90);
  }
  model.pushEnterBattleCallback(record);
  const isOver = () =>
    asked.mock.calls.some(([address]) => ['skipBattle', 'initReceive'].includes(nameOf(address)));
  for (let step = 0; !isOver() || model.hasNextCourse(); step++) {
    if (step > 5000) throw new Error('The battle hangs.');
    if (skipAt !== undefined && played > skipAt) playback.skipDialogue(true);
    await letPass(250);
  }
  const left = Object.fromEntries(
    playback.fighters.map(({ tid, attr }) => [tid, [attr.hp, attr.rage, attr.status, attr.buff]]),
  );
  const truth = Object.fromEntries(fought.warriors.map((warrior) => [tidOf(warrior), warrior]));
  return { left, truth, asked };
}

async function letPass(ms: number): Promise<void> {
  timer.update(ms);
  await new Promise(setImmediate);
}

const nameOf = (address: string | { name: string }): string =>
  typeof address === 'string' ? address : address.name;

/** The last courses come after the battle has begun. */
const inParts: Change = (record, model) => {
  const late = record.battleCourses.splice(30);
  const push = new PushBattleCourseResponse({ battleCourses: late });
  setImmediate(() => model.pushBattleCourseCallback(push));
};

/** Courses whose numbers say something else than they should. */
const garbled = (seed: number): Change => {
  const random = randomOf(seed);
  return ({ battleCourses }) => {
    for (const course of battleCourses) {
      const places = ['action', 'atkHeroNormalSkill', 'atkHeroPos', 'targetHeroPos', 'index'] as const;
      const place = places[Math.floor(random() * places.length)]!;
      if (random() < 0.3) course[place] = Math.floor(random() * 40) - 10;
      if (random() < 0.1) course.beKillerUpdate = [];
    }
  };
};

const ways: Record<string, Way> = {
  'after a battle that was broken off': { isSecond: true },
  'at the lowest speed': { speed: 1 },
  'skipped early': { skipAt: 2 },
  'skipped late': { skipAt: 20 },
  'taken up again': { change: (_record, model) => void (model.isRecover = true) },
  'with courses that come later': { change: inParts },
  'with courses in any order': { change: (record) => record.battleCourses.reverse() },
  'with courses that come twice': { change: (record) => record.battleCourses.push(...record.battleCourses) },
  'with courses that got lost': {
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
      for (const [tid, { hp, rage, isAlive }] of Object.entries(truth))
        expect([seed, tid, ...left[tid]!.slice(0, 3)]).toEqual([seed, tid, hp, rage, isAlive ? 1 : 0]);
    }
  });

  it.each(Object.keys(ways))('ends the same way %s', async (way) => {
    for (const seed of [3, 8])
      expect((await play(seed, key, ways[way])).left).toEqual((await play(seed, key)).left);
  });

  it('comes to its end whatever its courses say', async () => {
    for (let seed = 1; seed <= 20; seed++)
      expect((await play(seed, key, { change: garbled(seed) })).asked).toHaveBeenCalled();
  });
});
