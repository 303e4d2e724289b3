import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { mock } from 'node:test';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { randomOf } from '#server/fight/random';
import { openGame } from '#server/game';
import { play } from './days';
import { habits } from './habits';

const folder = mkdtempSync(join(tmpdir(), 'week-'));
beforeAll(async () => {
  mock.timers.enable({ apis: ['setTimeout'] });
  vi.spyOn(Math, 'random').mockImplementation(randomOf(1));
  await openGame(join(folder, 'none.json'));
});
afterAll(() => {
  mock.timers.reset();
  rmSync(folder, { recursive: true });
});

it('opens floors on each of the first days to somebody who looks in twice a day, and leaves many for later', () => {
  const floors = [0, ...Array.from(play(3, habits.easygoing, 4), (day) => day.floors)];
  const opened = floors.slice(1).map((count, index) => count - floors[index]!);
  expect(Math.min(...opened)).toBeGreaterThan(0);
  expect(floors[1]).toBeGreaterThan(30);
  expect(floors.at(-1)).toBeLessThan(110);
});
