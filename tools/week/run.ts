import { play } from './days';
import { habits, type Kind } from './habits';
import { openServer } from './server';

// One player in a process of its own, for tools/week.ts: run.ts KIND ROLE DAYS SEED. Every day is a line of JSON.

const [kind = 'eager', role = '1', days = '14', seed = '1'] = process.argv.slice(2);
console.warn = () => {};
const close = await openServer(Number(seed));
for (const day of play(Number(role), habits[kind as Kind], Number(days))) console.log(JSON.stringify(day));
close();
process.exit();
