import { readFileSync } from 'node:fs';
import type { Server } from 'node:http';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { createServerModuleRunner, type DevEnvironment, type Plugin, type ViteDevServer } from 'vite';
import type * as gameCode from '#server/game';
import { type LocalServer, type ServerOptions, startServer } from '#server/main';
import { servePage } from './page';
import type * as resourceCode from './resources';
import { resourceFolder, root } from './resources/project';
import { MANIFEST } from './resources/run';

/** Editors and git write several files at a time. */
const GATHERED = 50;

interface DevelopmentOptions extends Pick<ServerOptions, 'port' | 'stateFile'> {
  /** What has to be done before the game can run, once the port is known to be free. */
  prepare(): Promise<unknown>;
}

/** The game straight from its sources. Page, resources and server follow every change of them; players go on where they were. */
export async function startDevelopment({ prepare, ...options }: DevelopmentOptions): Promise<LocalServer> {
  let changed = (_file: string): void => {};
  const follow: Plugin = {
    name: 'follow',
    hotUpdate({ file }) {
      // It is told once for the page and once for what runs here.
      if (this.environment.name === 'ssr') changed(file);
    },
  };
  let vite!: ViteDevServer;
  let game!: Program<typeof gameCode>;
  let prepared: Promise<unknown> | undefined;
  const server = await startServer({
    ...options,
    resources: resourceFolder,
    async page(http: Server) {
      vite = await servePage(http, { plugins: [follow] });
      game = new Program(vite, 'server/game.ts');
      return vite.middlewares;
    },
    async loadGame() {
      // Loading is given up when nothing else gets a turn for a minute.
      await (prepared ??= prepare());
      return (await game.load()).openGame;
    },
  });

  const renewGame = oneAtATime(async () => {
    await server.renewGame();
    console.log('The server goes on with its new code');
  });
  const resources = new Program<typeof resourceCode>(vite, 'tools/resources.ts');
  const renewResources = oneAtATime(async () => {
    const before = manifest();
    try {
      await (await resources.load()).buildResources();
    } finally {
      if (manifest() !== before) vite.environments.client.hot.send({ type: 'full-reload' });
    }
  });
  changed = (file) => {
    if (file.endsWith('.test.ts')) return;
    if (file.startsWith(join(root, 'server/')) || game.reads(file)) renewGame();
    // Nearly every source can change one: scenes are made of controls, and fonts hold the letters of all.
    if (/^(content|src|tools\/resources)\//.test(file.slice(root.length + 1))) renewResources();
  };
  return server;
}

const manifest = (): string => readFileSync(join(resourceFolder, MANIFEST), 'utf8');

/** A part of the sources that runs in this process, and can be loaded again as it is now. */
class Program<Exports> {
  #vite: ViteDevServer;
  #path: string;
  #environment: DevEnvironment | undefined;
  #runner: ReturnType<typeof createServerModuleRunner> | undefined;

  constructor(vite: ViteDevServer, path: string) {
    this.#vite = vite;
    this.#path = path;
  }

  load(): Promise<Exports> {
    const environment = this.#vite.environments['ssr']!;
    // It is another one after a change of the settings.
    if (this.#environment !== environment) {
      this.#environment = environment;
      this.#runner = createServerModuleRunner(environment, { hmr: false });
    }
    this.#runner!.clearCache();
    return this.#runner!.import<Exports>(join(root, this.#path));
  }

  reads(file: string): boolean {
    return this.#runner?.evaluatedModules.getModulesByFile(file) !== undefined;
  }
}

/** Without the whole source, which errors of the compiler bring along. */
function reasonOf(error: unknown): string {
  if (!(error instanceof Error)) return String(error);
  if (error instanceof AggregateError) return error.errors.map(reasonOf).join('\n');
  return error.cause ? `${error.message}: ${reasonOf(error.cause)}` : error.stack!;
}

/** Work that begins anew when it was asked for again meanwhile, so that no change is missed. */
function oneAtATime(work: () => Promise<void>): () => void {
  let isAsked = false;
  let isRunning = false;
  const run = async (): Promise<void> => {
    isRunning = true;
    while (isAsked) {
      await sleep(GATHERED);
      isAsked = false;
      await work().catch((error: unknown) => console.error(reasonOf(error)));
    }
    isRunning = false;
  };
  return () => {
    isAsked = true;
    if (!isRunning) void run();
  };
}
