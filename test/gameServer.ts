/*
 * Runs a real server inside the test process and joins the client's network code to it. The socket
 * class and the host functions are put in place first, then the server starts on a temporary
 * folder, and the caller connects and finally closes it.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { vi } from 'vitest';
import { host } from '#engine/host';
import { sendHttp } from '#engine/page/HttpRequest';
import { openWebSocket } from '#engine/page/WebSocketClient';
import { SocketChatConnection } from '#network/SocketChatConnection';
import { SocketConnection } from '#network/SocketConnection';
import { startServer } from '#server/main';
import { Wire } from './wire';

export interface GameServer {
  port: number;
  /** Connects the client's game connection. */
  connect(): Promise<void>;
  /**
   * Disconnects both client connections before the server stops, then deletes the folder with the
   * saved state, even one that the caller passed in.
   */
  close(): Promise<void>;
}

/** A local server of its own on a free port, which the client reaches as from the page. */
export async function startGameServer(folder = mkdtempSync(join(tmpdir(), 'game-'))): Promise<GameServer> {
  Object.assign(globalThis, { WebSocket: Wire });
  Object.assign(host, { openSocket: openWebSocket, sendHttp });
  const { port, close } = await startServer({
    port: 0,
    page: folder,
    resources: folder,
    stateFile: join(folder, 'state.json'),
  });
  return {
    port,
    connect: () =>
      new Promise((connected) => {
        // Listening comes before connecting, so that the event cannot be missed. A connection that
        // fails leaves this promise pending.
        SocketConnection.instance.once('connect', undefined, () => connected());
        SocketConnection.instance.connect('localhost', port);
      }),
    async close() {
      SocketConnection.instance.disconnect();
      SocketChatConnection.instance.disconnect();
      await close();
      rmSync(folder, { recursive: true, force: true });
    },
  };
}

/** Waits for something that comes over the network. */
export const until = (condition: () => boolean): Promise<unknown> =>
  vi.waitUntil(condition, { interval: 1, timeout: 30_000 });
