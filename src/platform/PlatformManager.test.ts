/*
 * Checks what the bridge does by itself while no host is loaded: it is ready at once, copies
 * through the page, and settles adverts without playing them.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { host } from '#engine/host';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { PlatformManager } from './PlatformManager';

const { instance } = PlatformManager;
const sent = vi.fn();
const told = vi.fn();
beforeEach(() => {
  vi.clearAllMocks();
  vi.spyOn(GlobalModel.instance, 'doAdvertisement').mockImplementation(() => {});
  vi.spyOn(GlobalModel.instance, 'doAdvertisementWatch').mockImplementation(sent);
  GlobalModel.instance.addEventListener('AdvertEvent', undefined, told);
});

test('a web page is ready at once and copies by itself', () => {
  GlobalModel.instance.once('onPlatformInitComplete', undefined, told);
  host.copyText = told;
  instance.Initialize();
  expect(told).toHaveBeenCalledTimes(1);
  void instance.Copy('1024');
  expect(told).toHaveBeenLastCalledWith('1024');
});

// For type 4 the second value of exData goes along, so [1, 1082] sends 4 and 1082; type '2' sends
// just the number 2.
test.each([
  ['temp_pc', { type: '2', exData: 1 }, [2]],
  ['temp_pc', { type: 4, exData: [1, 1082] }, [4, 1082]],
  ['web_pc', { type: 2, exData: 1 }, undefined],
])('on %s an advert that nobody can show is granted or refused', (channel, advert, request) => {
  GameConfig.LOGIN_PLATFORM = channel;
  instance.Advert(advert);
  // A refused advert sends nothing, so the first call is undefined, as in the last row.
  expect(sent.mock.calls[0]).toEqual(request);
  expect(told.mock.calls[0]).toEqual([Number(advert.type), advert.exData, request !== undefined]);
});
