import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { mock } from 'node:test';
import { randomOf } from '#server/fight/random';
import { openGame } from '#server/game';
import { play } from './days';
import { habits, type Kind } from './habits';

// One player in a process of its own, for tools/week.ts: run.ts KIND ROLE DAYS SEED. Every day is a line of JSON.

const [kind = 'eager', role = '1', days = '14', seed = '1'] = process.argv.slice(2);
Math.random = randomOf(Number(seed));
console.warn = () => {};
mock.timers.enable({ apis: ['setTimeout'] });
const folder = mkdtempSync(join(tmpdir(), 'week-'));
process.once('exit', () => rmSync(folder, { recursive: true }));
await openGame(join(folder, 'none.json'));
for (const day of play(Number(role), habits[kind as Kind], Number(days))) console.log(JSON.stringify(day));
process.exit();
