/*
 * Drives the mini-game platform with small fake runtimes that hold just the methods a case calls.
 * A single spy hears the advert event, the login request and the freed enter button, so each case
 * reads its outcome from the arguments of that spy.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Logger } from '#engine/Logger';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { PlatformManager } from '../PlatformManager';
import { MiniGamePlatform, type MiniGameRuntime } from './MiniGamePlatform';

const heard = vi.fn();
beforeEach(() => {
  vi.clearAllMocks();
  vi.spyOn(Logger, 'log').mockImplementation(() => {});
  vi.spyOn(PlatformManager.instance, 'enableLogin').mockImplementation(() => heard('enter button'));
  vi.spyOn(ModuleManager, 'getModelByName').mockReturnValue({
    initPlatformDeviceData() {},
    channelParameters() {},
    doSDKHttpLogin: heard,
  } as never);
  GlobalModel.instance.addEventListener('AdvertEvent', undefined, heard);
});

const gameIn = (runtime: object) => new MiniGamePlatform(runtime as MiniGameRuntime);

test.each([
  ['to its end', { isEnded: true }, true],
  ['not to its end', { isEnded: false }, false],
  ['not at all, because there is none', undefined, false],
])('an advert watched %s', async (_, result, granted) => {
  // This advert closes as soon as a close handler is registered. Without a result, loading already
  // fails, so neither showing nor closing is reached.
  const video = {
    load: () => (result ? Promise.resolve() : Promise.reject(new Error('no advert'))),
    show: () => Promise.resolve(),
    onClose: (closed: (value?: object) => void) => closed(result),
    offClose() {},
  };
  gameIn({ createRewardedVideoAd: () => video }).PlatformAdvert({ type: 2, exData: 1 });
  // PlatformAdvert returns nothing to await, and its outcome passes through several promises
  // first.
  await vi.waitFor(() => expect(heard).toHaveBeenCalledWith(2, 1, granted));
});

test.each([
  [{ code: 'once' }, ['', '', 'once']],
  [{}, ['enter button']],
])('a login that brings %o', (result, told) => {
  gameIn({ login: ({ success }: { success: (value: object) => void }) => success(result) }).PlatformLogin();
  expect(heard.mock.calls).toEqual([told]);
});
