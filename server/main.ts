import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import { resolve } from 'node:path';
import { WebSocketServer } from 'ws';
import { MAX_FRAME_LENGTH } from '#data/frame';
import { sendFile } from './core/files';
import { log } from './core/log';
import { asksFromHere, originOf } from './core/requestOrigin';
import { openGame, type Game } from './game';

/** Answers a request for a part of the page, or calls `next`. */
type PageHandler = (request: IncomingMessage, response: ServerResponse, next: () => void) => void;

export interface ServerOptions {
  /** 0 takes any free one. */
  port: number;
  /** Folder of the built page, or what answers in its place while the page is being developed. */
  page: string | ((server: Server) => Promise<PageHandler>);
  /** Folder of everything that the page loads under "/res/". */
  resources: string;
  /** Where the players' state outlives the server. */
  stateFile: string;
  /** Loads the game's code, for servers that follow its changes. */
  loadGame?: () => Promise<typeof openGame>;
}

export interface LocalServer {
  port: number;
  url: string;
  /** Goes on with the game's present code; whoever is playing enters again. Code that can't be loaded changes nothing. */
  renewGame(): Promise<void>;
  close(): Promise<void>;
}

/** Page, resources, HTTP services and web sockets of the game on one port. */
export async function startServer(options: ServerOptions): Promise<LocalServer> {
  const { stateFile, loadGame = () => Promise.resolve(openGame) } = options;
  const server = createServer();
  const connections = connectionsOf(server);
  const page = typeof options.page === 'string' ? pageFolder(options.page) : await options.page(server);
  const resources = resolve(options.resources);
  const sockets = new WebSocketServer({ noServer: true, maxPayload: MAX_FRAME_LENGTH });
  await listen(server, options.port);
  // Whoever comes while it is being opened waits for it.
  let game = loadGame().then((open) => open(stateFile));

  server.on('request', (request, response) => {
    // A built game may come from another web server.
    response.setHeader('access-control-allow-origin', '*');
    answer(request, response, { game, page, resources }).catch((error: unknown) => {
      if (!response.destroyed) log.error(`${request.method} ${request.url} failed`, error);
      end(response, 500);
    });
  });
  server.on('upgrade', (request, socket, head) => {
    // The page's development server listens on the same port and takes its own.
    if (typeof options.page !== 'string' && request.headers['sec-websocket-protocol']?.startsWith('vite-'))
      return;
    game.then(
      ({ connected }) => sockets.handleUpgrade(request, socket, head, connected),
      () => socket.destroy(),
    );
  });
  const leaveGame = async (): Promise<void> => {
    for (const socket of sockets.clients) socket.terminate();
    // One that could not be opened has nothing to keep.
    await game.then(
      (open) => open.close(),
      () => {},
    );
  };
  const close = async (): Promise<void> => {
    await leaveGame();
    for (const connection of connections) connection.destroy();
    await new Promise((closed) => server.close(closed));
  };
  try {
    await game;
  } catch (error) {
    await close();
    throw error;
  }

  const { port } = server.address() as AddressInfo;
  return {
    port,
    url: `http://localhost:${port}/`,
    async renewGame() {
      const open = await loadGame();
      game = leaveGame().then(() => open(stateFile));
      await game;
    },
    close,
  };
}

interface Sources {
  game: Promise<Game>;
  page: PageHandler;
  resources: string;
}

/** What helps with developing the game, and could end it for everybody: the server's own and that of the page. */
const FOR_DEVELOPERS = /^\/(dev\/|__)/i;

async function answer(
  request: IncomingMessage,
  response: ServerResponse,
  { game, page, resources }: Sources,
): Promise<void> {
  const url = readUrl(request);
  if (!url) return end(response, 400);
  const path = decodeURIComponent(url.pathname);
  if (FOR_DEVELOPERS.test(path) && !asksFromHere(request))
    return end(response, 403, 'Only this machine may ask for it, as "localhost" and without a proxy.\n');
  const { routes } = await game;
  if (Object.hasOwn(routes, path)) return routes[path]!(request, response, url);
  if (path.startsWith('/res/')) {
    if (!(await sendFile(resources, path.slice('/res/'.length), request, response))) end(response, 404);
    return;
  }
  page(request, response, () => end(response, 404));
}

/** Undefined for an address that cannot be read. */
function readUrl(request: IncomingMessage): URL | undefined {
  try {
    const url = new URL(request.url ?? '/', originOf(request));
    decodeURIComponent(url.pathname);
    return url;
  } catch {
    return undefined;
  }
}

function pageFolder(folder: string): PageHandler {
  const root = resolve(folder);
  return (request, response, next) => {
    const path = decodeURIComponent(new URL(request.url ?? '/', 'http://localhost').pathname);
    sendFile(root, path === '/' ? 'index.html' : path, request, response).then(
      (sent) => sent || next(),
      () => response.destroy(),
    );
  };
}

/** All that are open now, web sockets too. */
function connectionsOf(server: Server): ReadonlySet<Socket> {
  const connections = new Set<Socket>();
  server.on('connection', (connection) => {
    connections.add(connection);
    connection.on('close', () => connections.delete(connection));
    // Whoever reads from it notices as well, but between two readers nobody does, and that would end the process.
    connection.on('error', () => {});
  });
  return connections;
}

function listen(server: Server, port: number): Promise<void> {
  return new Promise((listening, failed) => {
    server.once('error', failed);
    server.listen(port, () => {
      server.off('error', failed);
      listening();
    });
  });
}

function end(response: ServerResponse, status: number, reason?: string): void {
  if (!response.headersSent) response.writeHead(status);
  response.end(reason);
}
