import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { Module } from '#framework/Module';
import { returnPath } from '#helpers/returnPath';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import type { ModuleName } from '#managers/ModuleName';
import { loadContent } from '../../test/content';
import { Screen } from '../../test/screen';
import { goTo } from './goTo';
import { jumpToEntry } from './hud/navigation';

const opened: [name: string, tab: number][] = [];

/** Reads its tab as real windows do, whenever it is shown and when it is told to. */
class Window extends viewOf(dialog('Window', {})) {
  declare owner: Module;

  override initEvent(): void {
    this.addEventListener('added', this, this.openPopup);
  }
  openPopup(): void {
    const { instance } = GlobalModel;
    const { name } = this.owner;
    opened.push([name, name === 'Synthesis' ? returnPath.arrive(name).tab : instance.gotoModuleType]);
    // Using up the number is what makes -1 mean "no tab asked for"; otherwise the next window
    // would read it again.
    instance.gotoModuleType = -1;
  }
}

const provide = (name: ModuleName) =>
  ModuleManager.provide(name, async () => {
    return class extends Module {
      constructor() {
        super(name);
      }
      protected override make() {
        return { view: Window.create<Window>() };
      }
    };
  });

beforeAll(async () => {
  await loadContent();
  for (const name of ['Contact', 'Battlefield', 'Synthesis'] as const) provide(name);
});
beforeEach(() => {
  ModuleManager.CloseShowView();
  new Screen();
  opened.length = 0;
  // The player's data is shared by the tests, and the refused jump below needs a lower level.
  DataManager.userValue.level = 60;
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

it('leads to a tab of a place, also when that is shown already', async () => {
  goTo('Battlefield', 3);
  await vi.waitFor(() => expect(opened).toEqual([['Battlefield', 3]]));
  // No wait stands between these two jumps, so the expected log needs Battlefield to read its 2
  // before Contact's 0 replaces it.
  goTo('Battlefield', 2);
  jumpToEntry('Contact', 0);
  await vi.waitFor(() => expect(opened).toHaveLength(3));
  goTo('Synthesis', 4);
  await vi.waitFor(() => expect(opened).toHaveLength(4));
  expect(opened.slice(1)).toEqual([
    ['Battlefield', 2],
    ['Contact', 0],
    ['Synthesis', 4],
  ]);
});

it('a refused jump leaves nothing behind for the next place', async () => {
  DataManager.userValue.level = 1;
  goTo('Contact', 3);
  DataManager.userValue.level = 60;
  // With no index goTo stores no tab, so a 3 left over from Contact would show up here instead of
  // -1.
  goTo('Battlefield');
  await vi.waitFor(() => expect(opened).toEqual([['Battlefield', -1]]));
});
