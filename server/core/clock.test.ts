/*
 * Checks what becomes of daily records, weeks and contests when the game's clock jumps ahead. The
 * clock is shared by the whole module: `open` points it at the world just opened, and `pass` then
 * moves that world's time only, so each test has files of its own.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import { letPass } from '../dev/pass';
import { season } from '../seasons';
import { asOf, daily, everyDays, followClock, midnight, now, pass, period } from './clock';
import { World } from './state';
import { StateFile } from './StateFile';

const folder = mkdtempSync(join(tmpdir(), 'clock-'));
afterAll(() => rmSync(folder, { recursive: true }));

const triesOf = daily('test tries', () => ({ left: 5 }));
const weeklyOf = everyDays(7)('test purchases', () => ({ left: 5 }));
const open = (name: string): World => {
  const world = new World(new StateFile(join(folder, name)));
  followClock(world);
  return world;
};

test('a day that was let pass begins daily things anew, and has passed after a restart, too', () => {
  const [world, start] = [open('state.json'), now()];
  const player = world.addPlayer();
  triesOf(player).left = 0;
  pass(24);
  expect(triesOf(player).left).toBe(5);
  world.close();

  // This world has its own clock record, still at zero, so only real seconds have passed in it.
  open('other.json');
  expect(now() - start).toBeLessThan(60);
  open('state.json');
  expect(now() - start).toBeGreaterThanOrEqual(24 * 3600);
  expect(now() - midnight()).toBeLessThan(25 * 3600);
});

test('a week ends in the night to Monday', () => {
  const player = open('week.json').addPlayer();
  weeklyOf(player).left = 0;
  // Stops 60 seconds before the week ends; the next step, 1/30 of an hour or 120 seconds, lands 60
  // seconds after.
  pass((period(7).end - now() - 60) / 3600);
  expect(weeklyOf(player).left).toBe(0);
  pass(1 / 30);
  expect(weeklyOf(player).left).toBe(5);
  expect(new Date(now() * 1000).getDay()).toBe(1);
});

test('a contest pays each week once, also when somebody looks back at one that was paid', () => {
  let paid = 0;
  const contest = season('test contest', { days: 7, pay: () => (paid += 1) });
  const world = open('contest.json');
  contest.settle(world);
  const start = now();
  pass(7 * 24);
  contest.settle(world);
  // Looks back into the week already settled; the call after it, back in the present, must not pay
  // again either.
  asOf(start, () => contest.settle(world));
  contest.settle(world);
  expect(paid).toBe(1);
});

test('no more time can pass than messages can tell', () => {
  const world = open('late.json');
  let years = 0;
  while (letPass(world, 366 * 24).result) years += 1;
  // If the very first leap were refused, the next check would pass without proving anything.
  expect(years).toBeGreaterThan(0);
  expect(now() + 365 * 24 * 3600).toBeLessThan(2 ** 31);
});
