import type { IncomingMessage, ServerResponse } from 'node:http';
import { log } from './log';
import type { World } from './state';

/** No form of the client comes near it. */
const MAX_FORM_LENGTH = 64 * 1024;

export type Route = (request: IncomingMessage, response: ServerResponse, url: URL) => Promise<void>;

export interface Caller {
  world: World;
  /** Where the page was opened: other devices reach resources and sockets the same way. */
  origin: string;
  /** Aborts when nobody waits for the answer any more. */
  left: AbortSignal;
}

const makers = new Map<string, (world: World) => Route>();

/**
 * Answers an HTTP request with JSON. The names are the parameters it takes, each one a text, empty when it is missing:
 * `route('post', '/api/ub_dev/normalLogin', ['username', 'password'], ({ username }, { world }) => ({ result: 1 }))`.
 * The answer may be a promise.
 */
export function route<Name extends string>(
  method: 'get' | 'post',
  path: string,
  names: readonly Name[],
  answer: (parameters: Record<Name, string>, caller: Caller) => unknown,
): void {
  if (makers.has(path)) throw new Error(`"${path}" is routed twice.`);
  makers.set(path, (world) => async (request, response, url) => {
    const leaving = new AbortController();
    response.once('close', () => leaving.abort());
    if (request.method !== method.toUpperCase()) return end(response, 405);
    const given = method === 'get' ? url.searchParams : await readForm(request);
    if (!given) return end(response, 413);
    const parameters = Object.fromEntries(names.map((name) => [name, given.get(name) ?? '']));
    try {
      const caller: Caller = { world, origin: url.origin, left: leaving.signal };
      const value = await answer(parameters as Record<Name, string>, caller);
      world.save();
      end(response, 200, JSON.stringify(value));
    } catch (error) {
      if (error === leaving.signal.reason) return;
      log.error(`${path} failed`, error);
      end(response, 500);
    }
  });
}

export const routesOf = (world: World): Record<string, Route> =>
  Object.fromEntries(Array.from(makers, ([path, make]) => [path, make(world)]));

/** Undefined for one that is too long. */
async function readForm(request: IncomingMessage): Promise<URLSearchParams | undefined> {
  const chunks: Buffer[] = [];
  let length = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    length += chunk.length;
    if (length > MAX_FORM_LENGTH) return undefined;
    chunks.push(chunk);
  }
  return new URLSearchParams(Buffer.concat(chunks).toString());
}

function end(response: ServerResponse, status: number, json?: string): void {
  response.writeHead(status, {
    'content-type': 'application/json; charset=utf-8',
    'cache-control': 'no-store',
    // A form that was not read to its end would be taken for the next request.
    ...(status === 413 && { connection: 'close' }),
  });
  response.end(json);
}
