/*
 * Runs the hub in a game that is started once for a grown player and shared by these tests. A test
 * opens the hub, waits until a known text is on screen, and then reads the view's state or taps by
 * caption.
 */
import { beforeAll, expect, test } from 'vitest';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startFeature } from '../../../test/feature';
import type { CourtesyView } from './CourtesyView';
import { ModuleManager } from '#managers/ModuleManager';

let game: Awaited<ReturnType<typeof startFeature>>;
beforeAll(async () => {
  game = await startFeature(startGrownPlayer, 'Courtesy');
});

const view = (): CourtesyView => ModuleManager.getModuleByName('Courtesy')!.view as CourtesyView;

test('the hub opens at the tab that a jump names, and takes its page along when it closes', async () => {
  GlobalModel.instance.gotoModuleType = 2;
  game.open('Courtesy');
  await game.see('本期已签到 0 天');
  // The jump is used up by the opening: 2 has led to CheckIn, and the field is back at -1.
  expect([view().isModelName, GlobalModel.instance.gotoModuleType]).toEqual(['CheckIn', -1]);
  ModuleManager.CloseShowView();
  expect(game.screen.texts()).toEqual([]);
});

test('arrows lead to the tabs that are out of view, and are red while something waits there', async () => {
  game.open('Courtesy');
  await game.see('每日签到');
  expect([view().Earlier.visible, view().LaterRed.visible]).toEqual([false, true]);
  // Taps until the arrow disappears, so the test doesn't depend on how many tabs there are or how
  // far one tap moves.
  while (view().Later.visible) game.tapAll('Later');
  expect(view().Earlier.visible).toBe(true);
  game.tapAll('福利活动');
  await game.see('等级礼包');
});

test('a feature that the server hides has no tab', async () => {
  game.open('Courtesy');
  await game.see('每日签到');
  // Written straight into the user data, so the view has to be told to redraw before its tabs are
  // read.
  DataManager.userValue.ext_icon[11] = -1;
  view().invalidNow();
  game.screen.pass(100);
  expect(view().TabList.array.map((tab) => (tab as { name: string }).name)).not.toContain('CheckIn');
});
