/*
 * Exercises `ModuleManager` through its public calls and reads the results from `showingWindow`, a
 * view's `stage`, the `steps` log and a toast spy. The manager keeps its modules and slots outside
 * any instance, so each test starts by providing `Arena` anew and ends by closing the windows and
 * removing that module. Opening by class is asynchronous when the module has to load: such tests
 * wait with `opened`, or advance fake timers, before they look at the window.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { host, Unreachable } from '#engine/host';
import { dialog } from '#engine/layout';
import { Logger } from '#engine/Logger';
import { Node } from '#engine/Node';
import { Stage } from '#engine/Stage';
import { viewOf } from '#engine/View';
import { Controller } from '#framework/Controller';
import { Model } from '#framework/Model';
import { Module, moduleOf } from '#framework/Module';
import { speakThrough } from '#framework/speaker';
import { LayerManager } from './LayerManager';
import { ModuleManager } from './ModuleManager';

const steps: string[] = [];

class ArenaModel extends Model {
  override initialize() {
    steps.push('model');
  }
}
class ArenaView extends viewOf(dialog('ArenaModule', {})) {
  override settle(model: unknown) {
    super.settle(model);
    steps.push('view');
  }
}
class ArenaController extends Controller {
  override initialize() {
    steps.push('controller');
  }
}
class ArenaModule extends Module {
  constructor() {
    super('Arena');
  }
  protected override make() {
    return { model: new ArenaModel(), view: ArenaView.create(), controller: new ArenaController() };
  }
  override open() {
    ModuleManager.openByView(this.view!, LayerManager.top, false, true, false);
  }
}
class ShopView extends viewOf(dialog('ShopModule', {})) {}

const opened = (name: string) =>
  vi.waitFor(() => expect(ModuleManager.getModuleByName(name)?.view?.stage).toBeDefined());

beforeEach(() => {
  steps.length = 0;
  vi.spyOn(Logger, 'log').mockImplementation(() => {});
  // The layers must hang on a `Stage`: a slot whose view has no `stage` counts as empty.
  const root = new Stage(640, 1136).addChild(new Node());
  LayerManager.layerInitialize(root);
  ModuleManager.provide('Arena', () => Promise.resolve(ArenaModule));
});
afterEach(() => {
  ModuleManager.closeAllModule();
  ModuleManager.removeModule('Arena');
});

test('a module is made once, model before view before controller, and shows itself', async () => {
  ModuleManager.openByClass('Arena');
  // Comes while the first call is still loading and is ignored; if it went through, `open` would
  // run twice and its toggle would take the view off again.
  ModuleManager.openByClass('Arena');
  await opened('Arena');
  expect(steps).toEqual(['model', 'view', 'controller']);
  expect(ModuleManager.showingWindow?.name).toBe('ArenaModule');
});

test('the window slot holds one view and forgets one that has left by itself', async () => {
  ModuleManager.openByClass('Arena');
  await opened('Arena');
  const arena = ModuleManager.getModuleByName('Arena')!.view!;
  const shop = ShopView.create();

  ModuleManager.openByView(shop, undefined, false, true, false);
  expect([arena.stage, ModuleManager.showingWindow]).toEqual([undefined, shop]);

  shop.removeSelf();
  // The slot still refers to the view that has left; the lookup drops it first, so the toggle
  // opens the view instead of closing it.
  ModuleManager.openByView(shop, undefined, false, true, false);
  expect(shop.stage).toBeDefined();

  // With toggle off, asking for the view already shown changes nothing; `CloseShowView` relies on
  // the default, toggle on, to close it.
  ModuleManager.openByView(shop, undefined, false, false, false);
  expect(shop.stage).toBeDefined();
  ModuleManager.CloseShowView();
  expect(shop.stage).toBeUndefined();
});

test('a module without a way of its own is shown as its opener asks, the first time, too', async () => {
  ModuleManager.provide('Arena', () =>
    Promise.resolve(moduleOf('Arena', ArenaModel as never, ArenaView as never, ArenaController)),
  );
  ModuleManager.openByClass('Arena');
  await opened('Arena');
  expect(ModuleManager.showingWindow?.name).toBe('ArenaModule');
});

test('a module waits for files that can’t be reached, and does without those that are not there', async () => {
  vi.useFakeTimers();
  class WithAtlas extends ArenaModule {
    override get hasAtlas() {
      return true;
    }
  }
  ModuleManager.provide('Arena', () => Promise.resolve(WithAtlas));
  // `fetchFile` reads this variable at each attempt, so assigning another error later changes what
  // the next one meets.
  let reason = new Unreachable('offline');
  host.fetchFile = () => Promise.reject(reason);
  ModuleManager.openByClass('Arena');
  await vi.advanceTimersByTimeAsync(120_000);
  // Initialising comes after the files have settled, so not even the model has started.
  expect(steps).toEqual([]);
  reason = new Error('404');
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ModuleManager.showingWindow?.name).toBe('ArenaModule');
  vi.useRealTimers();
});

test('a module that does not exist answers with a toast', () => {
  const toast = vi.fn();
  speakThrough({ toast });
  ModuleManager.openByClass('Maze');
  // Every plain object inherits this name, yet no code was provided for it, so it gets the toast
  // like `Maze`.
  ModuleManager.openByClass('constructor');
  expect(toast).toHaveBeenCalledTimes(2);
});
