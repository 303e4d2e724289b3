import type { Server } from 'node:http';
import { build, createServer } from 'vite';
import type { PageHandler } from '#server/main';
import { root } from './resources/project';

/** Serves the page straight from its sources; with `reload` an open page follows every change of them. */
export function developmentPage({ reload }: { reload: boolean }) {
  return async (server: Server): Promise<PageHandler> => {
    const vite = await createServer({
      root,
      appType: 'mpa',
      server: { middlewareMode: true, hmr: { server }, ...(!reload && { watch: null }) },
    });
    server.on('close', () => void vite.close());
    return vite.middlewares;
  };
}

/** Writes the page as players get it into the folder, whose old content goes. */
export async function buildPage(folder: string): Promise<void> {
  await build({ root, logLevel: 'warn', build: { outDir: folder, emptyOutDir: true } });
}
