/*
 * Plays the tactics screen by taps and visible texts, and compares what the client holds with what
 * the server holds. A single game serves all the tests, and level, pages and learnt tactics carry
 * over, so their order matters: the second test starts from the level that the first one reached,
 * and the third relies on two tactics being learnt.
 */
import { expect, test, vi } from 'vitest';
import { amount } from '#content/items';
import { ResourceType } from '#data/ResourceType';
import { Slot } from '#data/Slot';
import { ownedOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { battleNumOf } from '#server/belongings/heroes';
import { countOf } from '#server/belongings/things';
import { profileOf } from '#server/core/profile';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { take } from '#server/rewards';
import { startFeature } from '../../../test/feature';
import type { TemperamentModel } from './TemperamentModel';

const game = await startFeature(startGrownPlayer, 'Temperament');
const { player, said, see, tapAll } = game;
const model = (): TemperamentModel => ModuleManager.getModelByName('Temperament') as never;
const pages = (id: number): number => ownedOf({ bid: ResourceType.TacticsBid, id });
const leader = () => {
  const { pdef = 0, mdef = 0 } = DataManager.getHeroByPid(DataManager.userValue.hpid)!.heroValue!;
  return { pdef, mdef };
};
/**
 * Moves the screen on by 20 at each try until the loading text is gone.
 */
const answered = (): Promise<void> =>
  vi.waitFor(() => {
    game.screen.pass(20);
    expect(game.screen.texts()).not.toContain('加载中，请稍候…');
  });
const open = (): Promise<void> => {
  game.open('Temperament');
  return answered();
};

test('pages teach a tactic, and the one in use makes heroes stronger with its level', async () => {
  await open();
  await see('一字长蛇阵');
  expect(DataManager.userValue.ext_icon[Slot.tactics]).toBe(1);
  game.screen.tap('领悟', 2);
  await see('启用');
  expect(pages(13501)).toBe(490);

  // Taken after learning but before choosing, so the 18 that pdef gains comes from putting the
  // tactic in use. The gain of mdef is measured from the same start and is there once level 2 is
  // reached.
  const before = leader();
  const power = battleNumOf(player);
  tapAll('启用');
  await see('已启用');
  expect(leader().pdef).toBe(before.pdef + 18);
  tapAll('一键强化');
  await see('LV:2');
  // Reaching level 2 used up 490 - 484 = 6 pages.
  expect(pages(13501)).toBe(484);
  expect(leader().mdef).toBe(before.mdef + 18);
  expect(battleNumOf(player)).toBeGreaterThan(power);
  expect(DataManager.userValue.battleNum).toBe(battleNumOf(player));
});

test('gold fills a level, up to the highest that the tactic allows; then the next one can be learnt', async () => {
  await open();
  // The shared level is still 2 and the first tactic's limit is 10, so the second one is refused
  // with the first one's name.
  tapAll('RightMoveLittle', '领悟');
  expect(said.splice(0).at(-1)).toBe('需先将一字长蛇阵的战法等级提升到上限');
  tapAll('当前战法', 'OrNotDiamondStrengthening');
  const { gold } = profileOf(player);
  tapAll('一键强化');
  await see('LV:3');
  expect(profileOf(player).gold).toBe(gold - 20);
  // Unticks the payment in gold, so the seven rises from 4 to 10 are paid for with pages.
  tapAll('OrNotDiamondStrengthening');
  for (let level = 4; level <= 10; level += 1) {
    tapAll('一键强化');
    await see(`LV:${level}`);
  }
  said.splice(0);
  tapAll('一键强化');
  expect(said.splice(0)).toEqual(['该战法能达到的等级已满，更高的战法可继续强化']);
  tapAll('RightMoveLittle');
  // The answer is lost after the server has booked the unlocking, which the second function
  // recognises by the 480 pages left. The screen still has to arrive at the learnt state, and the
  // count below shows that the pages were paid only once.
  await game.loseAnswer(
    () => tapAll('领悟'),
    () => countOf(player, ResourceType.TacticsBid, 13502) === 480,
  );
  await see('启用');
  expect(pages(13502)).toBe(480);
});

test('levels use up the pages of tactics that are learnt until none is left, and no others', async () => {
  await open();
  tapAll('RightMoveLittle');
  const ids = Object.values(DataManager.getJson('JsonTemperamentsFargment')).map(({ id }) => id);
  const left = () => ids.map(pages);
  const learnt = ids.slice(0, 2);
  // Leaves 20 pages of each learnt tactic, so the loop below needs few rounds to use them up.
  for (const id of learnt) take(player, amount('formation', id, pages(id) - 20));
  const others = left().slice(2);
  said.splice(0);
  while (!said.includes('没有可用的战法残页')) {
    tapAll('一键强化');
    await answered();
    // Checked after each round, so a count that drifts from the server's shows up at once and not
    // just at the end.
    expect(left()).toEqual(ids.map((id) => countOf(player, ResourceType.TacticsBid, id)));
  }
  expect(left()).toEqual([0, 0, ...others]);
  expect(DataManager.userValue.ext_icon[Slot.tactics]).toBe(0);
});

test('what the screen would not ask for is refused', async () => {
  const refused: [act: () => void, why: string][] = [
    [() => model().doGetUnlockTemperament(1), '这个战法已经领悟'],
    [() => model().doGetUnlockTemperament(7), '战法等级不足'],
    [() => model().doGetUnlockTemperament(99), '请求无法读取'],
    [() => model().doGetSelectTemperament(7), '这个战法尚未领悟'],
  ];
  // The model is called directly, past the checks of the view. Emptying the list of messages each
  // time makes sure that each refusal brings exactly one message of its own.
  for (const [act, why] of refused) {
    act();
    await vi.waitFor(() => expect(said.splice(0)).toEqual([why]));
  }
});
