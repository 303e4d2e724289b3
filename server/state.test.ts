/*
 * Saves worlds to real files in a temporary folder and loads them again, to check what survives a
 * restart, a broken file and an unreadable path. The tests share one file and their order matters:
 * the first one's save creates the folder into which the second writes.
 */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test, vi } from 'vitest';
import { record, World } from './state';

const folder = mkdtempSync(join(tmpdir(), 'state-'));
const file = join(folder, 'below', 'state.json');
afterAll(() => rmSync(folder, { recursive: true }));

const bagOf = record('test bag', () => ({ items: [1], size: 50 }));
const guildsOf = record('test guilds', (_world: World) => ({ names: ['蜀'] }));

test('a restart loses nobody, and adds what newer code keeps', () => {
  const world = new World(file);
  const [first, second] = [world.addPlayer(), world.addPlayer()];
  bagOf(first).items.push(2);
  // Imitates a save from before `size` existed. On loading, the stored fields are laid over fresh
  // defaults, which bring it back.
  Reflect.deleteProperty(bagOf(second), 'size');
  guildsOf(world).names.push('吴');
  world.saveNow();

  const again = new World(file);
  expect([...again.players.values()].map(bagOf)).toEqual([
    { items: [1, 2], size: 50 },
    { items: [1], size: 50 },
  ]);
  expect(guildsOf(again).names).toEqual(['蜀', '吴']);
  // Ids go on from the highest one loaded: 1001 and 1002, then 1003.
  expect(again.addPlayer().id).toBe(second.id + 1);
});

test('a damaged file is kept aside', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  writeFileSync(file, '{"players":');
  expect(new World(file).players.size).toBe(0);
  expect(readFileSync(`${file}.damaged`, 'utf8')).toBe('{"players":');
  expect(error).toHaveBeenCalledOnce();
});

test('what cannot be read ends the start, instead of being written over', () => {
  expect(() => new World(folder)).toThrow('EISDIR');
});
