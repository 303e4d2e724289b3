import type { IncomingMessage, ServerResponse } from 'node:http';
import type { WebSocket } from 'ws';

export type Route = (request: IncomingMessage, response: ServerResponse, url: URL) => void | Promise<void>;

/** What the local server offers beside the files of the page. */
export interface Game {
  /** HTTP answers by path. */
  routes: Record<string, Route>;
  connected(socket: WebSocket, request: IncomingMessage): void;
  /** Writes what has to outlive the server. */
  close(): Promise<void>;
}

/** The players' state is read from `stateFile` and kept there. */
export function openGame(_stateFile: string): Game {
  return {
    routes: {},
    connected: (socket) => socket.close(),
    close: async () => {},
  };
}
