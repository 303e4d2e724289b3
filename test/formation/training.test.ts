/*
 * Checks which answers about training a hero reach the open tab and which are told to everybody.
 * The requests go through the real model to a started game, while the popup and its tab are
 * replaced by mocks that record their calls. The heroChanged mock is shared and never reset, so
 * its counts run on from test to test.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { type HeroInfo, HeroUpStarResponse } from '#data/messages/hero';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import type { FormationModel } from '#modules/formation/FormationModel';
import type { FormationView } from '#modules/formation/FormationView';
import type { Training } from '#modules/formation/training';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startFeature } from '../feature';

let model: FormationModel;
let view: FormationView;
const heroChanged = vi.fn();

beforeAll(async () => {
  await startFeature(startGrownPlayer, 'Formation');
  ({ model, view } = ModuleManager.getModuleByName('Formation') as never);
  GlobalModel.instance.addEventListener('HeroUpLevel', undefined, heroChanged);
});

/** Opens a popup with one tab that trains this hero; tells what the tab hears. */
function train(hero: HeroInfo, trains: Training = 'advance') {
  const drawing = { commitData: vi.fn(), invalidNow: vi.fn() };
  const tab = { Data: hero, trains, ...drawing, setNextData: vi.fn(), addartifact: vi.fn() };
  view.developPopup = { showView: tab, recheHeadData: vi.fn(), gotoType: vi.fn(), hide: vi.fn() };
  return tab;
}
const heroes = (): HeroInfo[] => DataManager.getUpHeros().flatMap((hero) => hero ?? []);
const pidOf = (hero: HeroInfo): number => hero.heroValue!.pid;

it('a look at the next step reaches only the tab that shows it, and never lets it ask again', async () => {
  const [first, second] = heroes();
  const tab = train(second!, 'star');
  // Of the three looks only the last fits the tab in both hero and kind of training: the first is
  // for another hero, the second for another step. An answer passed on wrongly would add a call to
  // the list compared below.
  model.doHeroEvolve(pidOf(first!), 1, '', 1);
  model.doHeroReliveNext(pidOf(second!));
  model.doHeroEvolve(pidOf(second!), 1, '', 1);
  await expect.poll(() => tab.setNextData.mock.calls).toEqual([[expect.any(HeroUpStarResponse)]]);
  // A look changes nothing, so neither the tab is redrawn nor the change of a hero announced.
  expect([tab.invalidNow, heroChanged].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
});

it('what was done for a hero is told to its tab and to everybody who shows the hero', async () => {
  const [hero] = heroes();
  const tab = train(hero!);
  model.doHeroReliveUp(pidOf(hero!), []);
  await expect.poll(() => tab.invalidNow.mock.calls.length).toBe(1);
  // Once in the whole file so far, which also relies on the looks above having announced nothing.
  expect(heroChanged).toHaveBeenCalledOnce();
});

it('after a lost connection the tab shows what has become of its hero, and celebrates nothing', async () => {
  const tab = train(heroes()[0]!);
  GlobalModel.instance.DoInitializeData();
  // The new data arrives through commitData; invalidNow is what a finished training calls, so it
  // has to stay silent here.
  await expect.poll(() => tab.commitData.mock.calls.length).toBe(1);
  expect(tab.invalidNow).not.toHaveBeenCalled();
});
