import { execFile } from 'node:child_process';
import { cpSync } from 'node:fs';
import type { Server } from 'node:http';
import { join } from 'node:path';
import { build, type BuildOptions, createServer, type Plugin } from 'vite';
import type { PageHandler, ServerOptions } from '#server/main';
import { withLock } from './resources/lock';
import { resourceFolder, root } from './resources/project';

/** What a server shows: the page and the files that it loads. */
export type Site = Pick<ServerOptions, 'page' | 'resources'>;

/** The page straight from its sources; with `reload` an open page follows every change of them. */
export function developmentSite({ reload }: { reload: boolean }): Site {
  const page = async (server: Server): Promise<PageHandler> => {
    const vite = await createServer({
      root,
      appType: 'mpa',
      server: { middlewareMode: true, hmr: { server }, ...(!reload && { watch: null }) },
      plugins: reload ? [resourcesFollow] : [],
    });
    server.on('close', () => void vite.close());
    return vite.middlewares;
  };
  return { page, resources: resourceFolder };
}

/** Texts, tables, pictures and scenes are built anew when they change, and open pages show them. */
const resourcesFollow: Plugin = {
  name: 'resources',
  configureServer({ watcher, ws }) {
    watcher.on('change', (file) => {
      if (!/\/content\/|\.scene\.ts$/.test(file)) return;
      // In a process of its own, which reads the sources anew.
      execFile(process.execPath, ['--import', 'tsx', 'tools/resources.ts'], { cwd: root }, (error) => {
        if (error) console.error(error.message);
        ws.send({ type: 'full-reload' });
      });
    });
  },
};

/** Writes the page as one file for each part of it, which a browser opens faster than the sources. */
export const buildPage = (folder: string, options: BuildOptions = {}): Promise<unknown> =>
  build({ root, logLevel: 'warn', build: { outDir: folder, emptyOutDir: true, ...options } });

/**
 * Writes the game as players get it into the folder, whose old content goes: the page, and the resources as they are now.
 * Later changes of the sources don't reach it.
 */
export async function buildSite(page: string): Promise<Site & { page: string }> {
  await buildPage(page);
  const resources = join(page, 'res');
  await withLock(`${resourceFolder}.lock`, () => cpSync(resourceFolder, resources, { recursive: true }));
  return { page, resources };
}
