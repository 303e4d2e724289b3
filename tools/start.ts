import { join } from 'node:path';
import { buildResources } from './resources';
import { root } from './resources/project';

const port = Number(process.env['PORT'] ?? 8080);

// Pictures are drawn by threads of their own: meanwhile everything else gets ready.
const resources = buildResources().catch((error: unknown) =>
  console.error('Some resources are missing:', error),
);
const { startDevelopment } = await import('./development');
const stateFile = join(root, 'build/state.json');
const server = await startDevelopment({ port, stateFile }).catch((error: NodeJS.ErrnoException) => {
  const isTaken = error.code === 'EADDRINUSE';
  console.error(isTaken ? `Port ${port} is taken: choose another one with PORT, 0 for any` : error.message);
  process.exit(1);
});
await resources;
console.log(`The game runs at ${server.url}`);

const stop = (): void => void server.close().finally(() => process.exit());
process.once('SIGINT', stop);
process.once('SIGTERM', stop);
// Ending npm by its id doesn't reach what its shell has started.
const parent = process.ppid;
setInterval(() => process.ppid !== parent && stop(), 1000);
