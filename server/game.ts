import { readdir } from 'node:fs/promises';
import type { WebSocket } from 'ws';
import { followClock } from './core/clock';
import { type Route, routesOf } from './core/http';
import { log } from './core/log';
import { Session } from './core/Session';
import { World } from './core/state';
import { StateFile } from './core/StateFile';
import { endFights } from './fights';

/** What the local server offers beside the files of the page. */
export interface Game {
  /** HTTP answers by path. */
  routes: Record<string, Route>;
  connected(socket: WebSocket): void;
  /** Writes what has to outlive the server. */
  close(): void;
}

/** The players' state is read from `stateFile` and kept there. */
export async function openGame(stateFile: string): Promise<Game> {
  await loadAll('modules/');
  await loadAll('dev/');
  const world = new World(new StateFile(stateFile));
  followClock(world);
  return {
    routes: routesOf(world),
    connected(socket) {
      new Session(socket, world);
    },
    close() {
      for (const { session } of world.players.values()) session?.close();
      endFights(world);
      world.close();
    },
  };
}

/** Every file in these folders adds its handlers when it is loaded. A broken one leaves its requests refused. */
async function loadAll(name: 'modules/' | 'dev/'): Promise<void> {
  const folder = new URL(name, import.meta.url);
  const files = await readdir(folder).catch(() => []);
  for (const file of files) {
    if (!file.endsWith('.ts') || file.endsWith('.test.ts')) continue;
    await import(/* @vite-ignore */ new URL(file, folder).href).catch((error: unknown) =>
      log.error(`server/${name}${file} could not be loaded`, error),
    );
  }
}
