import { execFile } from 'node:child_process';
import { parseArgs, promisify } from 'node:util';
import { identities } from '#content/heroes';
import type { Day } from './week/days';
import { habits, type Kind } from './week/habits';
import { root } from './resources/project';
import { accountsOf, daysOf, stocksOf } from './week/tables';

// Lets new players play for two weeks without paying, and prints how far they get, what each feature gives them and what lies unused:
// npm run week -- [--days 14] [--roles 1,3] [--kinds eager,easygoing] [--seed 1]

const { values } = parseArgs({
  options: {
    days: { type: 'string', default: '14' },
    roles: { type: 'string', default: identities.map((_, index) => index + 1).join() },
    kinds: { type: 'string', default: Object.keys(habits).join() },
    seed: { type: 'string', default: '1' },
  },
});

const run = promisify(execFile);

/** In a process of its own, since the clock of a server and chance are shared by all in it. */
async function lifeOf(kind: string, role: string): Promise<Day[]> {
  const command = ['--import', 'tsx', 'tools/week/run.ts', kind, role, values.days, values.seed];
  const { stdout } = await run(process.execPath, command, { cwd: root, maxBuffer: 1e8 });
  return stdout
    .trim()
    .split('\n')
    .map((line) => JSON.parse(line) as Day);
}

const roles = values.roles.split(',');
for (const kind of values.kinds.split(',') as Kind[]) {
  const lives = await Promise.all(roles.map((role) => lifeOf(kind, role)));
  for (const [index, days] of lives.entries()) {
    console.log(`\n${kind}, ${identities[Number(roles[index]) - 1]!.name}`);
    console.table(daysOf(days));
  }
  console.log(`\n${kind}: what a day gives, of all roles together`);
  console.table(accountsOf(lives));
  console.log(`\n${kind}: what lies unused, of whom it lasts longest`);
  console.table(stocksOf(lives));
}
