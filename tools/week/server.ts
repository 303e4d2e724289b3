import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { mock } from 'node:test';
import { randomOf } from '#server/fight/random';
import { openGame } from '#server/game';

/** All weeks begin alike: on a Monday. */
const START = new Date(2026, 2, 2, 6).getTime();

/**
 * Opens the local server with a clock that only the player moves, so that equal seeds bring equal lives. It holds for the
 * whole process; call what comes back at its end.
 */
export async function openServer(seed: number): Promise<() => void> {
  mock.timers.enable({ apis: ['setTimeout', 'Date'], now: START });
  Math.random = randomOf(seed);
  const folder = mkdtempSync(join(tmpdir(), 'week-'));
  await openGame(join(folder, 'none.json'));
  return () => {
    mock.timers.reset();
    rmSync(folder, { recursive: true });
  };
}
