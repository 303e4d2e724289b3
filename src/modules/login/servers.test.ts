/*
 * Checks the server list model and the record of recently entered servers against each other's
 * data shapes. The model tests go through `listed`, which puts the record into `DataManager` and
 * then feeds rows to the model as a load event would. The record tests replace the cookie
 * functions of `host` and look at what is read back. `DataManager`, `GameConfig` and `host` are
 * shared by all cases, so a value set in one stays until another sets it.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { host } from '#engine/host';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { loadContent } from '../../../test/content';
import { readRecentServers, saveRecentServers } from './recentServers';
import { ServerListModel } from './ServerListModel';

beforeAll(loadContent);

/** Rows of the server list: id, and whether it is new. The server's own id is 100 higher. */
function listed(
  rows: readonly [id: number, flag?: number][],
  recent?: Record<string, number>,
): ServerListModel {
  const model = new ServerListModel();
  // Assigned even when undefined, so that the record of an earlier case doesn't carry over.
  DataManager.nearChannelJson = recent;
  const data = rows.map(([id, flag = 0]) => ({
    id,
    flag,
    serverid: id + 100,
    name: `s${id}`,
    host: 'h',
    port: 1,
    chatport: 2,
    ucport: 3,
  }));
  model.onLoadChannel({ dataset: { data } });
  return model;
}

// Groups come in ascending order, but rows inside a group keep the order of the list, hence 12
// before 11. Number 10 still belongs to the first group.
test('servers are grouped by their numbers, whatever their order', () => {
  const groups = listed([[21], [3], [12], [25], [10], [11]]).GetBigServerList();
  expect(groups.map(({ name, list }) => [name, list.map(({ id }) => id)])).toEqual([
    ['1-10区', [3, 10]],
    ['11-20区', [12, 11]],
    ['21-30区', [21, 25]],
  ]);
});

// Only flag 1 counts as new: with flags 1, 1 and 2 the choice is 2, not 3. `defaultServer` holds
// the id from the list, not the server's own id.
test.for<[string, [number, number?][], Record<string, number> | undefined, number]>([
  [
    'the last new one for a new player',
    [
      [1, 1],
      [2, 1],
      [3, 2],
    ],
    undefined,
    2,
  ],
  ['the one entered last', [[1], [2, 1]], { 101: 35, defaultServer: 1 }, 1],
  ['a new one when that is gone', [[1], [2, 1]], { 109: 35, defaultServer: 9 }, 2],
  ['none when nothing fits', [[1]], undefined, 0],
])('the server chosen at the start is %s', ([, rows, recent, chosen]) => {
  expect(listed(rows, recent).channelData.id).toBe(chosen);
});

// Key 101 belongs to row 1, and 199 has no row, so it is left out. Looking up 1 finds nothing
// because 1 is a row's id.
test('servers entered before are known by their own ids and tell the level reached', () => {
  const model = listed([[2], [1]], { 101: 35, 199: 8, defaultServer: 1 });
  expect(model.GetChannelWithLevel().map(({ id, userLevel }) => [id, userLevel])).toEqual([[1, 35]]);
  expect(model.getChannelByServerId(102)).toBe(model.getChannelByServerId('102'));
  expect(model.getChannelByServerId(1)).toBeUndefined();
});

test.for<[string, string, unknown]>([
  ['as it is written now', 'a=1; nearChannel=%7B%22101%22%3A35%7D', { 101: 35 }],
  ['as plain JSON', 'nearChannel={"101":35}', { 101: 35 }],
  ['beside a cookie of somebody else that can’t be decoded', 'x=%E0%A4%A; nearChannel=%7B%7D', {}],
  ['that is missing', 'other_nearChannel=1', undefined],
  ['that is damaged, which is deleted', 'nearChannel={"10', undefined],
])('reads a record %s', ([, cookies, record]) => {
  GameConfig.isDebugger = false;
  const write = vi.spyOn(host, 'writeCookie');
  host.readCookies = () => cookies;
  expect(readRecentServers()).toEqual(record);
  // Only the damaged record, which ends in `"10`, causes a write: the one that lets the cookie
  // expire.
  expect(write).toHaveBeenCalledTimes(cookies.endsWith('"10') ? 1 : 0);
  write.mockRestore();
});

test('what was saved is read again', () => {
  let jar = '';
  // Keeps just the name and value, as a browser does when cookies are read. The encoded record
  // contains no semicolon itself, so the split can't cut it.
  host.writeCookie = (cookie) => (jar = cookie.split(';')[0]!);
  host.readCookies = () => jar;
  saveRecentServers({ 101: 36, defaultServer: 1 });
  expect(readRecentServers()).toEqual({ 101: 36, defaultServer: 1 });
});
