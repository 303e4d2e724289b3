import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import type { Address } from '#data/addresses/address';
import type { Message, Values } from '#data/codec';
import type { Session } from './Session';

type Records = Record<string, object>;

/** What the modules keep for one owner, by name. It is stored as JSON. */
interface Owner {
  readonly records: Records;
}

const names = new Set<string>();

/**
 * Lasting data of a module: `const arenaOf = record('arena', () => ({ rank: 5000, tries: 5 }))`, then
 * `arenaOf(player).tries -= 1`. With `(world: World) => …` there is one for all players, read by `x(player.world)`.
 * Data that was saved before a field existed gets that field, too.
 */
export function record<Data extends object, Of extends Owner = Player>(
  name: string,
  create: (owner: Of) => Data,
): (owner: Of) => Data {
  if (names.has(name)) throw new Error(`There are two records named "${name}".`);
  names.add(name);
  const current = new WeakMap<Of, Data>();
  return (owner) => {
    const known = current.get(owner);
    if (known) return known;
    const data = { ...create(owner), ...owner.records[name] };
    owner.records[name] = data;
    current.set(owner, data);
    return data;
  };
}

/** One character and all that belongs to it. */
export class Player implements Owner {
  readonly id: number;
  readonly world: World;
  readonly records: Records;
  /** Its connection while it is in the game. */
  session: Session | undefined;

  constructor(id: number, world: World, records: Records = {}) {
    this.id = id;
    this.world = world;
    this.records = records;
  }

  /** Tells the player something. What a request pushes arrives before its reply. */
  push<Push extends Message>(address: Address<Push>, values: Values<Push>): void {
    this.session?.push(address, values);
  }

  /** For what has to arrive behind the reply to the current request, such as the record of a fight. */
  pushAfterReply<Push extends Message>(address: Address<Push>, values: Values<Push>): void {
    this.session?.pushAfterReply(address, values);
  }
}

/** How long changes may wait for others that are written with them. */
const SAVE_DELAY = 200;

/** All characters and what they share, kept in one file, so that a restart loses nobody. Without a file it is forgotten. */
export class World implements Owner {
  readonly records: Records;
  readonly players: ReadonlyMap<number, Player>;
  #file: string;
  #saved = '';
  #saving: NodeJS.Timeout | undefined;

  constructor(file = '') {
    const saved = readSaved(file);
    this.#file = file;
    this.records = saved.records;
    this.players = new Map(
      Object.entries(saved.players).map(([id, records]) => [
        Number(id),
        new Player(Number(id), this, records),
      ]),
    );
  }

  addPlayer(): Player {
    const player = new Player(Math.max(1000, ...this.players.keys()) + 1, this);
    (this.players as Map<number, Player>).set(player.id, player);
    return player;
  }

  /** Runs by itself after every request. */
  save(): void {
    if (this.#file) this.#saving ??= setTimeout(() => this.saveNow(), SAVE_DELAY);
  }

  saveNow(): void {
    clearTimeout(this.#saving);
    this.#saving = undefined;
    const players = Object.fromEntries(Array.from(this.players, ([id, { records }]) => [id, records]));
    const state = JSON.stringify({ records: this.records, players });
    if (state === this.#saved) return;
    try {
      mkdirSync(dirname(this.#file), { recursive: true });
      // Written aside first: a crash on the way leaves the old state whole.
      writeFileSync(`${this.#file}.new`, state);
      renameSync(`${this.#file}.new`, this.#file);
      this.#saved = state;
    } catch (error) {
      console.error(`The players' progress can't be saved: ${String(error)}`);
    }
  }
}

function readSaved(file: string): { records: Records; players: Record<string, Records> } {
  const nothing = { records: {}, players: {} };
  if (!file || !existsSync(file)) return nothing;
  // Whatever fails here ends the start: going on would write over everybody's progress.
  const text = readFileSync(file, 'utf8');
  try {
    return { ...nothing, ...JSON.parse(text) };
  } catch (error) {
    console.error(`${file} is damaged and kept as ${file}.damaged: ${String(error)}`);
    renameSync(file, `${file}.damaged`);
    return nothing;
  }
}
