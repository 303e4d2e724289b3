/*
 * Starts the local game server on the port from the environment and keeps it up until it is
 * interrupted or the process that launched it ends. The port and the packages are checked before
 * the modules that build and serve the game are imported, so a bad setting fails early. What start
 * throws ends in one printed message and exit code 1.
 */
import { createSocket } from 'node:dgram';
import { join } from 'node:path';
import { movePlayers } from '#server/core/StateFile';
import { checkPackages } from './packages';
import { root } from './resources/project';

const { PORT = '8080' } = process.env;

try {
  await start();
} catch (error) {
  const reasons: Partial<Record<string, string>> = {
    EADDRINUSE: `Port ${PORT} is taken: choose another one with PORT, 0 for any`,
    EACCES: `Port ${PORT} isn't allowed here: choose another one with PORT, such as 8080`,
  };
  const { code = '', message } = error as NodeJS.ErrnoException;
  console.error(reasons[code] ?? message);
  process.exit(1);
}

async function start(): Promise<void> {
  const port = /^\d+$/.test(PORT) ? Number(PORT) : Number.NaN;
  // Written as a negation because NaN fails every comparison: "80a" becomes NaN and is refused
  // like 70000, while 0 passes.
  if (!(port <= 65535)) throw new Error(`PORT has to be a number up to 65535, and is "${PORT}"`);
  checkPackages();
  // Loaded only now, since they need the packages.
  const { buildResources } = await import('./resources');
  const { startDevelopment } = await import('./development');
  const stateFile = join(root, 'players/state.json');
  movePlayers(join(root, 'build/state.json'), stateFile);
  const server = await startDevelopment({
    port,
    stateFile,
    // A failed build is only printed, so prepare still resolves.
    prepare: () =>
      buildResources().catch((error: unknown) => console.error('Some resources are missing:', error)),
  });
  console.log(`The game runs at ${server.url}`);
  const address = await addressInNetwork();
  if (address) console.log(`Others in this network open http://${address}:${server.port}/`);

  // Exits even when closing fails.
  const stop = (): void => void server.close().finally(() => process.exit());
  process.once('SIGINT', stop);
  process.once('SIGTERM', stop);
  // Ending npm by its id doesn't reach what its shell has started.
  const parent = process.ppid;
  setInterval(() => process.ppid !== parent && stop(), 1000);
}

/** The one by which this machine reaches others; nothing is sent for it. */
async function addressInNetwork(): Promise<string | undefined> {
  const socket = createSocket('udp4');
  try {
    // An address that belongs to nobody.
    await new Promise<void>((done, failed) => {
      // Without a usable network this ends in undefined, and start leaves out the second address.
      socket.once('error', failed);
      socket.connect(9, '192.0.2.1', done);
    });
    return socket.address().address;
  } catch {
    return undefined;
  } finally {
    socket.close();
  }
}
