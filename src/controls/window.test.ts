/*
 * Opens, closes and reopens a small module window and checks when it listens to others. Numbered
 * events go out at each stage, the view pushes those it hears into `heard`, and the gaps in that
 * list show when it was deaf.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Dispatcher } from '#engine/Dispatcher';
import { viewOf } from '#engine/View';
import { Module } from '#framework/Module';
import { ModuleManager } from '#managers/ModuleManager';
import { loadContent } from '../../test/content';
import { Screen } from '../../test/screen';
import { moduleWindow, windowLayout } from './window';

const news = new Dispatcher<{ rank: [rank: number] }>();
const heard: number[] = [];

class ArenaView extends moduleWindow(viewOf(windowLayout('ArenaModule', { title: '竞技场' }))) {
  override initEvent(): void {
    this.hear(news, 'rank', this.onRank);
  }
  protected onRank(rank: number): void {
    heard.push(rank);
  }
}
class ArenaModule extends Module<'Arena'> {
  constructor() {
    super('Arena');
  }
  protected override make() {
    return { view: ArenaView.create<ArenaView>() };
  }
}

beforeAll(loadContent);
beforeEach(() => vi.spyOn(console, 'log').mockImplementation(() => {}));

test('a module shows its window as the opener asks, and hears others only until the player closes it', async () => {
  const screen = new Screen();
  ModuleManager.provide('Arena', () => Promise.resolve(ArenaModule));
  const open = (): void => ModuleManager.openByClass('Arena', undefined, false, true, false);

  // Nobody listens yet, so this one is lost.
  news.dispatchEvent('rank', [1]);
  open();
  // The module comes through a promise, so its window appears only some time after `open` returns.
  await vi.waitFor(() => expect(screen.texts()).toContain('竞技场'));
  news.dispatchEvent('rank', [2]);
  screen.tap('BtnClose');
  news.dispatchEvent('rank', [3]);
  expect(screen.texts()).toEqual([]);

  // The next tap opens it again instead of closing what is gone.
  open();
  // No waiting this time: the module is there already, and the window must show at once.
  news.dispatchEvent('rank', [4]);
  expect(screen.texts()).toContain('竞技场');
  // 1 came before the opening and 3 after the closing. A listener left over from the first opening
  // would have made it 2, 4, 4.
  expect(heard).toEqual([2, 4]);
});
