/*
 * Checks how a `World` keeps its players, against two kinds of store. Tests about restarts and
 * damage go through a real `StateFile` in a temporary folder; tests about timing use a mocked
 * `write` and a faked clock, which is given back after each test. The file tests run in order: the
 * folder `below` is there for the damaged files because the first test's store has made it.
 */
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { afterAll, afterEach, expect, test, vi } from 'vitest';
import { record, World } from './state';
import { movePlayers, StateFile } from './StateFile';

const folder = mkdtempSync(join(tmpdir(), 'state-'));
const file = join(folder, 'below', 'state.json');
const open = (): World => new World(new StateFile(file));
afterEach(() => void vi.useRealTimers());
afterAll(() => rmSync(folder, { recursive: true }));

/**
 * Registered once for all tests, since `record` throws when a name comes a second time.
 */
const bagOf = record('test bag', () => ({ items: [1], size: 50 }));
const guildsOf = record('test guilds', (_world: World) => ({ names: ['蜀'] }));

test('a restart loses nobody, and adds what newer code keeps', () => {
  const world = open();
  const [first, second] = [world.addPlayer(), world.addPlayer()];
  bagOf(first).items.push(2);
  // Imitates data saved before `size` existed: on loading, `create` supplies 50 again, while the
  // saved `items` win over the new ones.
  Reflect.deleteProperty(bagOf(second), 'size');
  guildsOf(world).names.push('吴');
  world.close();

  const again = open();
  expect([...again.players.values()].map(bagOf)).toEqual([
    { items: [1, 2], size: 50 },
    { items: [1], size: 50 },
  ]);
  expect(guildsOf(again).names).toEqual(['蜀', '吴']);
  // Ids go on from the highest one loaded: 1001 and 1002 are taken, so the next is 1003.
  expect(again.addPlayer().id).toBe(second.id + 1);
  again.close();
});

test('newcomers are answered when they are written, and what fails is tried again', async () => {
  vi.useFakeTimers();
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const write = vi.fn<(state: string) => void>().mockImplementationOnce(() => {
    throw new Error('ENOSPC');
  });
  const world = new World({ read: () => undefined, write, close() {} });
  const written = world.saveFirst();
  expect(write).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  // Resolves although the write threw: `saveNow` lets newcomers go in its `finally`, whatever came
  // of the writing.
  await written;
  expect(write).toHaveBeenCalledOnce();
  expect(error).toHaveBeenCalledOnce();
  // The retry is due after 5000 ms. It succeeds and plans no other, so the count stops at two.
  vi.advanceTimersByTime(10_000);
  expect(write).toHaveBeenCalledTimes(2);
});

test('the longer writing takes, the more seldom it happens, and many newcomers wait for the same', async () => {
  vi.useFakeTimers();
  // Moving the clock inside `write` makes each writing last 100 ms for the world, which measures
  // it.
  const write = vi.fn<(state: string) => void>(() => void vi.advanceTimersByTime(100));
  const world = new World({ read: () => undefined, write, close() {} });
  world.saveNow();
  guildsOf(world).names.push('吴');
  // The pause is 20 times the 100 ms, so nothing is written at 1900 ms but it is at 2000. Without
  // the new guild the state would be unchanged and skipped.
  world.save();
  await vi.advanceTimersByTimeAsync(1900);
  expect(write).toHaveBeenCalledOnce();
  await vi.advanceTimersByTimeAsync(100);
  expect(write).toHaveBeenCalledTimes(2);

  // Only the first of the five sets the timer, for 4 × 100 ms. They take up 250 ms, and the 150
  // after them bring the one writing for all.
  for (let newcomers = 0; newcomers < 5; newcomers += 1) {
    world.addPlayer();
    void world.saveFirst();
    await vi.advanceTimersByTimeAsync(50);
  }
  expect(write).toHaveBeenCalledTimes(2);
  await vi.advanceTimersByTimeAsync(150);
  expect(write).toHaveBeenCalledTimes(3);

  // Never so seldom that newcomers give up.
  write.mockImplementation(() => void vi.advanceTimersByTime(2000));
  // The first still waits by the old 100 ms. Its writing takes 2000 ms, so four times that would
  // hold up the second, but for the limit of 1000.
  for (const time of [4, 5]) {
    world.addPlayer();
    void world.saveFirst();
    await vi.advanceTimersByTimeAsync(1000);
    expect(write).toHaveBeenCalledTimes(time);
  }
});

test('damaged files are kept aside, each under its own name', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const damaged = ['"players"', '{"players":', '{"players":null}', '{"players":{"1001":1}}', '{"records":'];
  for (const text of damaged) {
    writeFileSync(file, text);
    expect(open().players.size).toBe(0);
  }
  // Had two copies shared a name, one text would be lacking here.
  const copies = readdirSync(dirname(file)).filter((name) => name.includes('damaged'));
  expect(copies.map((name) => readFileSync(join(dirname(file), name), 'utf8')).sort()).toEqual(
    damaged.toSorted(),
  );
});

test('what cannot be read, or belongs to another server, ends the start instead of being written over', () => {
  const occupied = join(folder, 'occupied.json');
  // The parent process is sure to run and is not this one, so its number passes for another
  // server.
  writeFileSync(`${occupied}.lock`, String(process.ppid));
  expect(() => new StateFile(occupied)).toThrow(`process ${process.ppid}`);
  writeFileSync(`${occupied}.lock`, '999999999');
  expect(() => new StateFile(occupied)).not.toThrow();
  mkdirSync(join(folder, 'folder.json'));
  expect(() => new World(new StateFile(join(folder, 'folder.json')))).toThrow('EISDIR');
});

test('players of earlier versions move along, but never over others or away from a server that runs', () => {
  const [old, current] = [join(folder, 'old/state.json'), join(folder, 'players/state.json')];
  mkdirSync(dirname(old));
  writeFileSync(old, 'old players');
  writeFileSync(`${old}.lock`, String(process.ppid));
  expect(() => movePlayers(old, current)).toThrow(`process ${process.ppid}`);
  rmSync(`${old}.lock`);
  movePlayers(old, current);
  expect([readFileSync(current, 'utf8'), readdirSync(dirname(old))]).toEqual(['old players', []]);
  writeFileSync(old, 'others');
  movePlayers(old, current);
  expect(readFileSync(current, 'utf8')).toBe('old players');
});
