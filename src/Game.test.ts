/*
 * Walks Game from the login to the home screen, with bare modules registered under the two names
 * that it opens. The test fires the events that lead from one screen to the next and reads from
 * ModuleManager which full window is showing.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { dialog } from '#engine/layout';
import { Logger } from '#engine/Logger';
import { Stage } from '#engine/Stage';
import { timer } from '#engine/Timer';
import { type View, viewOf } from '#engine/View';
import { Module } from '#framework/Module';
import { speakThrough } from '#framework/speaker';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { LoadServiceBar } from '#network/LoadServiceBar';
import { Game } from './Game';

const feature = (name: 'Login' | 'HangupThree') =>
  class extends Module {
    constructor() {
      super(name);
    }
    protected override make() {
      return { view: class extends viewOf(dialog(name, {})) {}.create() as View };
    }
  };

beforeEach(async () => {
  vi.spyOn(Logger, 'log').mockImplementation(() => {});
  for (const name of ['Login', 'HangupThree'] as const) {
    ModuleManager.provide(name, async () => feature(name));
    await ModuleManager.registerModule(name);
  }
});

test('the player comes from the login screen to the home screen, once, and can look away there', () => {
  const stage = new Stage(640, 1136);
  const hideWaiting = vi.fn();
  speakThrough({ hideWaiting });
  // Keeps the initial requests from going out; `enter` reports their completion itself.
  const ask = vi.spyOn(GlobalModel.instance, 'DoInitializeData').mockImplementation(() => {});
  stage.addChild(new Game());
  const enter = () => {
    // This event has to come first: its handler in Game is what starts listening for the
    // completion event below.
    ModuleManager.getModuleByName('Login')!.dispatchEvent('StartEnterGameEvent');
    GlobalModel.instance.dispatchEvent('EnterGameRequestCompleteEvent');
  };
  expect(ModuleManager.showingFullWindow?.name).toBe('Login');

  LoadServiceBar.instance.Show(false);
  enter();
  // The login handler has started the heartbeat, which would otherwise run on during the test.
  GlobalModel.instance.stopHeartbeat();
  expect(ask).toHaveBeenCalledTimes(1);
  expect(ModuleManager.showingFullWindow?.name).toBe('HangupThree');
  expect(hideWaiting).toHaveBeenCalledTimes(1);

  // Game listens to both events with `once`, so entering again finds no listener and opens
  // nothing.
  ModuleManager.closeAllModule();
  enter();
  expect(ModuleManager.showingFullWindow).toBeUndefined();

  for (const hidden of [true, false]) {
    stage.hidden = hidden;
    stage.dispatchEvent('visibilitychange');
    expect(timer.scale).toBe(hidden ? 0 : 1);
  }
});
