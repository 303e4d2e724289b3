import { join } from 'node:path';
import { startServer } from '#server/main';
import { buildResources } from './resources';
import { root } from './resources/project';
import { developmentSite } from './page';

const port = Number(process.env['PORT'] ?? 8080);

await buildResources().catch((error: unknown) => console.error('Some resources are missing:', error));
const server = await startServer({
  ...developmentSite({ reload: true }),
  port,
  stateFile: join(root, 'build/state.json'),
}).catch((error: NodeJS.ErrnoException) => {
  if (error.code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} is taken: choose another one with PORT, 0 for any`);
  process.exit(1);
});
console.log(`The game runs at ${server.url}`);

const stop = (): void => void server.close().finally(() => process.exit());
process.once('SIGINT', stop);
process.once('SIGTERM', stop);
// Ending npm by its id doesn't reach what its shell has started.
const parent = process.ppid;
setInterval(() => process.ppid !== parent && stop(), 1000);
