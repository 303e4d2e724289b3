/*
 * Plays the server against a real BattleModel: battles, courses and results are handed straight to
 * its callbacks, while outgoing requests land in a mock that answers nothing. The checks then read
 * the public state of the model and draw courses from it. Player data lives in the shared
 * DataManager, which the model reads on entering a battle, so it has to be set before `enter` is
 * called.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ActionResult } from '#data/messages/common';
import {
  BattleHeroValue,
  type BattleInfoResponse,
  BattleRewardResponse,
  BattleUserValue,
  PushBattleCourseResponse,
  RepBattleCourseResponse,
} from '#data/messages/modules/battle';
import { speakThrough } from '#framework/speaker';
import { DataManager } from '#managers/DataManager';
import { battleOf, course, foe, mine } from '../../../test/battle/records';
import { BattleModel } from './BattleModel';

let model: BattleModel;
const toast = vi.fn();
const request = vi.fn();

beforeEach(() => {
  // The step goes back to 0 because the tutorial row below sets 10013, which would turn later
  // battles into army battles.
  Object.assign(DataManager.userValue, { id: 1001, nickname: '玄德', step_point: 0 });
  speakThrough({ toast });
  toast.mockClear();
  request.mockClear();
  model = new BattleModel();
  model.request = request;
});
afterEach(() => vi.restoreAllMocks());

const numbered = (...indices: number[]) => indices.map((index) => Object.assign(course(0), { index }));
const enter = (values: Partial<BattleInfoResponse> = {}) =>
  model.pushEnterBattleCallback(Object.assign(battleOf([mine(1)], [foe(1)]), values));
/**
 * Drawing has side effects: it moves the played index on and, at a gap, sends a request. An empty
 * result can therefore mean a gap as well as the end.
 */
const nextIndices = (): number[] => {
  const indices: number[] = [];
  for (let next = model.getNextCourse(); next; next = model.getNextCourse()) indices.push(next.index);
  return indices;
};

it.each([
  ['the attackers, by default', '守将', 900_001, true],
  ['the attackers, when a defender only shares the number', '别人', 1001, true],
  ['the defenders, when the player is one of them', '玄德', 1001, false],
])('shows as the own side %s', (_side, nickname, characterId, isAttacker) => {
  enter({ defPlayers: [new BattleUserValue({ nickname, characterId, isCaptain: true })] });
  expect(model.isAttacker).toBe(isAttacker);
  // Only the defending players are replaced, not their heroes, so the own hero in the last row is
  // still the foe's, 900001.
  expect(model.ownerHeros[0]!.characterId).toBe(isAttacker ? 1001 : 900_001);
  expect(model.getPlayerCaptain(2)!.nickname).toBe(nickname);
  expect(model.getPlayerCaptain(3)).toBeUndefined();
});

const someone = [new BattleHeroValue()];
// The numbers are mode and visual. Guards outrank partners, hence 3 for the second row, and the
// tutorial step overrides the key and gives [1, 2].
it.each([
  ['heroes alone', { battleKey: '3_1001_1' }, 0, [2, 1]],
  ['two armies with guards', { battleKey: '19_1', defGuards: someone, atkPartners: someone }, 0, [1, 3]],
  ['two armies with partners', { battleKey: '2_1', defPartners: someone }, 0, [1, 2]],
  ['the armies of the tutorial', { battleKey: '3_1001_1' }, 10013, [1, 2]],
])('shows %s', (_what, values, step, shown) => {
  DataManager.userValue.step_point = step;
  enter(values);
  expect([model.battleMode, model.battleVisual]).toEqual(shown);
});

it('hands courses out in their order and asks for missing ones', () => {
  enter({ battleCourses: numbered(2, 1) });
  expect(nextIndices()).toEqual([1, 2]);
  // Course 2 is known already and dropped. With 2 played and 5 next, 5 - 2 - 1 = 2 courses are
  // missing: 3 and 4.
  model.pushBattleCourseCallback(new PushBattleCourseResponse({ battleCourses: numbered(7, 5, 2) }));
  expect(nextIndices()).toEqual([]);
  expect(request.mock.lastCall![1]).toMatchObject({ repIndexs: '3,4', battleKey: '3_1001_1' });
  expect(model.isCheckCourse).toBe(true);

  const actionResult = new ActionResult({ result: true });
  model.replenishBattleCourseCallback(
    new RepBattleCourseResponse({ actionResult, battleCourses: numbered(4, 3) }),
  );
  // The flag is read first, because drawing runs into the gap before 7 and raises it again.
  expect([model.isCheckCourse, nextIndices()]).toEqual([false, [3, 4, 5]]);
});

it('goes on without courses that the server does not have', () => {
  enter({ battleCourses: numbered(1, 4) });
  const refused = new RepBattleCourseResponse({ actionResult: new ActionResult({ result: false }) });
  // Round one yields 1 and asks for 2 and 3; rounds two and three only ask again. In round four
  // the three asks are used up, so 4 is handed out.
  const indices = [1, 2, 3, 4].flatMap(() => {
    const some = nextIndices();
    model.replenishBattleCourseCallback(refused);
    return some;
  });
  expect(indices).toEqual([1, 4]);
  expect(request).toHaveBeenCalledTimes(3);
});

it('takes an interrupted battle up at the last course that was played', () => {
  // This has to come before entering, where the flag sets the played index to the last one less
  // one, 5 - 1 = 4.
  model.recoverBattleCallback();
  enter({ battleCourses: numbered(1, 2, 3, 4, 5) });
  expect(model.playedCourses.map(({ index }) => index)).toEqual([1, 2, 3, 4]);
  expect(nextIndices()).toEqual([5]);
});

it('shows stored battles with an outcome of their own, and only when no battle runs', () => {
  model.doCheckBattleRecord('8_1_1');
  enter({ battleKey: '8_1_1', battleType: 8, win: 2 });
  expect(model.rewardValue).toMatchObject({ win: 2, battleType: 8, isWin: false });
  model.doCheckBattleRecord('8_1_2');
  expect(toast).toHaveBeenCalledWith('正在战斗中...');
  expect(request).toHaveBeenCalledTimes(1);

  model.clear();
  model.doCheckBattleRecord('8_1_3');
  model.checkBattleRecordCallback(new ActionResult({ result: false, msg: '战报已过期' }));
  // The refusal has taken the replay flag back, so this battle starts without an outcome.
  enter();
  expect([model.isReplay, model.rewardValue]).toEqual([false, undefined]);

  model.clear();
  model.doCheckBattleRecord('8_1_4');
  // Its answer is lost with the connection, and the player fights.
  enter({ battleKey: '3_1_5' });
  expect([model.isReplay, model.rewardValue]).toEqual([false, undefined]);
});

it('lets nothing of a battle reach the next one', () => {
  enter({ battleCourses: numbered(3) });
  nextIndices();
  model.pushBattleResultCallback(new BattleRewardResponse({ isWin: true }));
  model.clear();
  model.pushBattleResultCallback(new BattleRewardResponse({ isWin: true }));
  model.pushBattleCourseCallback(new PushBattleCourseResponse({ battleCourses: numbered(1) }));
  enter({ battleKey: '3_1001_2' });
  // The key of the battle before survives `clear`, which is how its late result is told from one
  // of the running battle.
  model.pushBattleResultCallback(new BattleRewardResponse({ battleKey: '3_1001_1', isWin: true }));
  expect([model.rewardValue, model.isCheckCourse, model.hasNextCourse()]).toEqual([undefined, false, false]);
});
