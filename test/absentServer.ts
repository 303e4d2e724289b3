import { vi } from 'vitest';
import { type ServerOptions, startServer } from '#server/main';

/** A local server that goes away again and again, and comes back under its address once the player has noticed. */
export async function startAbsentServer(
  options: Omit<ServerOptions, 'port'>,
  isNoticed: () => boolean | Promise<boolean>,
) {
  let server = await startServer({ ...options, port: 0 });
  const { port, url } = server;
  let absence: Promise<void> | undefined;
  const comeBack = async (): Promise<void> => {
    await vi.waitUntil(isNoticed, { timeout: 30_000 });
    server = await startServer({ ...options, port });
    absence = undefined;
  };
  return {
    port,
    url,
    /** Resolves when nobody answers any more. */
    async leave(): Promise<void> {
      if (absence) return;
      const left = server.close();
      absence = left.then(comeBack);
      await left;
    },
    /** Resolves when it answers again. */
    async isBack(): Promise<void> {
      await absence;
    },
    async close(): Promise<void> {
      await absence;
      await server.close();
    },
  };
}
