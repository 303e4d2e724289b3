/*
 * Checks when a Locator reports on each kind of host, and whether a position goes with the report.
 * The stubbed doGetGeolocation notes the area code and then empties the position, so a later
 * report carries one only if a new fix came in between. Each case compares the reports made at
 * once with those made after one period.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { host } from '#engine/host';
import { timer } from '#engine/Timer';
import { settings } from '#data/settings';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { Locator } from './LocalMapManager';

const fix = { lat: 34.26, lng: 108.94, adcode: 610113, nation: '中国', province: '陕西省', city: '西安市' };
let locator: Locator;
/** What went to the server: the position, or nothing. */
let reports: (string | undefined)[];

beforeEach(() => {
  reports = [];
  vi.spyOn(GlobalModel.instance, 'doGetGeolocation').mockImplementation(() => {
    reports.push(GlobalModel.instance.geoPosition?.adCode);
    // As after the server's answer.
    GlobalModel.instance.geoPosition = undefined;
  });
});
afterEach(() => {
  // The second iOS question is timed without an owner, the repeated report under the locator;
  // either would otherwise stay for the next case.
  for (const owner of [undefined, locator]) timer.clearAll(owner);
  Object.assign(GameConfig, { os: 'pc' });
  Object.assign(settings, { tencentLocationScript: '' });
  globalThis.shell = globalThis.qq = undefined;
  vi.restoreAllMocks();
});

/** Native shells answer with texts. */
const shell = (answer: object) => {
  globalThis.shell = {
    call: (_class: string, method: string, _text: string, heard: (text: unknown) => void) =>
      method === 'initLocation:' || heard(JSON.stringify(answer)),
  } as never;
};
/** A service in the page, which goes on watching. */
const service = () => {
  Object.assign(settings, { tencentLocationScript: 'https://location.example/service.js' });
  vi.spyOn(host, 'addScript').mockResolvedValue();
  class Geolocation {
    getLocation = (found: (place: unknown) => void): void => found(fix);
    /**
     * This second fix comes after the first was reported, so it waits for the next periodic
     * report.
     */
    watchPosition = (moved: (place: unknown) => void): void => moved({ ...fix, lat: 35 });
  }
  globalThis.qq = { maps: { Geolocation } };
};
/**
 * The adcode 610113 gives its first two digits, its first four and all six, behind the fixed 156.
 */
const area = '156,61,6101,610113';

// The last columns hold the reports at once and after the period. Android's single fix is used up
// by the first report, while iOS is asked again.
test.each([
  ['a page without a service', 'pc', () => {}, [undefined], [undefined]],
  ['a page with a service', 'pc', service, [undefined, area], [area]],
  ['a native shell', 'android', () => shell({ result: true, ...fix }), [area], [undefined]],
  ['a native shell that may not tell', 'android', () => shell({ result: false }), [undefined], [undefined]],
  ['a shell that tells once for each question', 'ios', () => shell({ result: 1, ...fix }), [area], [area]],
])('%s reports at once, and then again and again', async (_name, os, prepare, first, later) => {
  Object.assign(GameConfig, { os });
  prepare();
  locator = new Locator();
  locator.startGeoLocation();
  // The page's service answers only after its script has loaded, which takes a promise.
  await vi.waitFor(() => expect(reports).toEqual(first));
  reports = [];
  timer.update(30_001);
  expect(reports).toEqual(later);
});
