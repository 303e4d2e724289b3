import { cpSync, existsSync } from 'node:fs';
import type { Server } from 'node:http';
import { isBuiltin } from 'node:module';
import { join } from 'node:path';
import { stripVTControlCharacters } from 'node:util';
import {
  build,
  type BuildOptions,
  createLogger,
  createServer,
  loadEnv,
  type Plugin,
  type ViteDevServer,
} from 'vite';
import { readable } from '#server/core/log';
import type { ServerOptions } from '#server/main';
import { withLock } from './resources/lock';
import { resourceFolder, root } from './resources/project';
import { nameStartFiles } from './startFiles';

/** What a server shows: the page and the files that it loads. */
export type Site = Pick<ServerOptions, 'page' | 'resources'>;

const SERVED = ['index.html', 'src', 'content', 'server', 'node_modules'].map((path) => join(root, path));

/** What the tools write is no source: whoever writes it tells the page. */
const WATCHED = { ignored: ['**/build/**', '**/dist/**', '**/players/**'] };

/** Serves the page straight from its sources, until the server ends. */
export async function servePage(
  server: Server,
  { plugins, watch = WATCHED }: { plugins?: Plugin[]; watch?: typeof WATCHED | null } = {},
): Promise<ViteDevServer> {
  const vite = await createServer({
    root,
    appType: 'mpa',
    plugins: [plainAddresses, ...(plugins ?? [])],
    customLogger: readableLogger(),
    // Whoever reaches the server reads these, and neither players' accounts nor settings.
    // A page that follows no changes is there for pictures, which errors of other files mustn't cover.
    server: {
      middlewareMode: true,
      hmr: { server, overlay: watch !== null },
      fs: { allow: SERVED },
      // The game is opened by any name that its server or a proxy has.
      allowedHosts: true,
      watch,
    },
  });
  server.on('close', () => void vite.close());
  return vite;
}

/** How sources may ask for a file. */
const FORMS = ['import', 'raw', 'url', 'inline'];

/**
 * Every file has one address in each form, and others lead nowhere: the compiler would keep all that strangers think of,
 * until the server has no memory left.
 */
const plainAddresses: Plugin = {
  name: 'plain-addresses',
  configureServer({ middlewares }) {
    middlewares.use((request, response, next) => {
      const { pathname, searchParams } = new URL(request.url!, 'http://localhost');
      // Asked by pages that show an error. The game's server lets nobody but this machine come so far.
      if (pathname === '/__open-in-editor') return next();
      const path = decodeURI(pathname);
      // Packages may be linked from another folder.
      const file = path.startsWith('/@fs/') ? path.slice('/@fs'.length) : join(root, path);
      if (path.includes('//') || !(isMade(path) || existsSync(file)))
        return void response.writeHead(404).end();
      const forms = FORMS.filter((form) => searchParams.has(form));
      request.url = forms.length ? `${pathname}?${forms.join('&')}` : pathname;
      next();
    });
  },
};

/** The compiler's own part of the page, and what it puts in place of modules that only servers have. */
const isMade = (path: string): boolean =>
  path === '/@vite/client' || isBuiltin(path.replace('/@id/__vite-browser-external:', ''));

/** Strangers choose some of what it says. */
function readableLogger(): ReturnType<typeof createLogger> {
  const logger = createLogger();
  for (const level of ['info', 'warn', 'warnOnce', 'error'] as const) {
    const tell = logger[level];
    logger[level] = (text, options) => tell(readable(stripVTControlCharacters(text)), options);
  }
  return logger;
}

/** The page straight from its sources, for pictures while the game can't be built. */
export const sourceSite: Site = {
  page: async (server) => (await servePage(server, { watch: null })).middlewares,
  resources: resourceFolder,
};

/** "production" is for players; only the other one, for tests and pictures, can be looked into. */
export type Mode = 'production' | 'inspected';

/** Writes the page as a file for each part of it, which a browser opens faster than the sources. */
export const buildPage = (
  folder: string,
  options: BuildOptions = {},
  mode: Mode = 'inspected',
): Promise<unknown> =>
  build({
    root,
    mode,
    // What looks into the page brings the server's code along, which is made for another place.
    logLevel: mode === 'production' ? 'warn' : 'error',
    build: { outDir: folder, emptyOutDir: true, ...options },
  });

/** Writes the page into the folder, and the resources as they are now. Later changes of the sources don't reach it. */
export async function buildSite(
  page: string,
  options?: BuildOptions,
  mode?: Mode,
): Promise<Site & { page: string }> {
  await buildPage(page, options, mode);
  const resources = await copyResources(page);
  // Server lists of another place send the game elsewhere for its files.
  if (Object.keys(loadEnv(mode ?? '', root, 'VITE_SERVER_LIST_')).length === 0)
    nameStartFiles(page, resources);
  return { page, resources };
}

/** Gives a page resources of its own, as they are now: those of the project change whenever somebody works on them. */
export async function copyResources(page: string): Promise<string> {
  const resources = join(page, 'res');
  await withLock(`${resourceFolder}.lock`, () => cpSync(resourceFolder, resources, { recursive: true }));
  return resources;
}
