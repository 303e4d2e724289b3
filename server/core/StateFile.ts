import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { log } from './log';
import type { Store } from './state';

/** The file that outlives the server. Of several servers only one may use it: each would write over the others' players. */
export class StateFile implements Store {
  #path: string;

  constructor(path: string) {
    this.#path = path;
    mkdirSync(dirname(path), { recursive: true });
    this.#take();
  }

  read(): object | undefined {
    if (!existsSync(this.#path)) return undefined;
    // Whatever fails here ends the start: going on would write over everybody's progress.
    const text = readFileSync(this.#path, 'utf8');
    try {
      return readState(text);
    } catch (error) {
      const copy = freeName(`${this.#path}.damaged`);
      log.error(`${this.#path} is damaged and kept as ${copy}: ${String(error)}`);
      renameSync(this.#path, copy);
      return undefined;
    }
  }

  write(state: string): void {
    // Written aside first: a crash on the way leaves the old state whole.
    writeFileSync(`${this.#path}.new`, state);
    renameSync(`${this.#path}.new`, this.#path);
  }

  /** Leaves it to the next server. */
  close(): void {
    rmSync(this.#lock, { force: true });
  }

  get #lock(): string {
    return `${this.#path}.lock`;
  }

  #take(): void {
    try {
      writeFileSync(this.#lock, String(process.pid), { flag: 'wx' });
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code !== 'EEXIST') throw error;
      const owner = Number(readFileSync(this.#lock, 'utf8'));
      if (owner !== process.pid && isRunning(owner))
        throw new Error(
          `The players in ${this.#path} belong to the server that runs as process ${owner}: end it first. If that is no server, delete ${this.#lock}`,
          { cause: error },
        );
      this.close();
      this.#take();
    }
  }
}

/** Takes along the players of earlier versions, which kept them elsewhere. */
export function movePlayers(from: string, to: string): void {
  if (!existsSync(from) || existsSync(to)) return;
  // Fails while an earlier version still runs, which would go on with a file of its own.
  const file = new StateFile(from);
  mkdirSync(dirname(to), { recursive: true });
  renameSync(from, to);
  file.close();
}

type Parts = Record<string, unknown>;
const isRecord = (value: unknown): value is Parts =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

function readState(text: string): object {
  const state: unknown = JSON.parse(text);
  const { records, players }: Parts = isRecord(state) ? { records: {}, players: {}, ...state } : {};
  if (!isRecord(records) || !isRecord(players) || !Object.values(players).every(isRecord))
    throw new Error('it is no state of a server');
  return state as object;
}

function freeName(name: string, number = 1): string {
  const candidate = number > 1 ? `${name}${number}` : name;
  return existsSync(candidate) ? freeName(name, number + 1) : candidate;
}

function isRunning(pid: number): boolean {
  try {
    return pid > 0 && process.kill(pid, 0);
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'EPERM';
  }
}
