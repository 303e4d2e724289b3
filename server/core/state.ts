import type { Address } from '#data/addresses/address';
import type { Message, Values } from '#data/codec';
import { log } from './log';

type Records = Record<string, object>;

/** What the modules keep for one owner, by name. It is stored as JSON. */
export interface Owner {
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

/** What is said to one request. */
export interface Answering {
  sn: number;
  /** The pushes that belong to it, then the reply. */
  said: Uint8Array[];
  afterReply: (() => void)[];
}

/** How a player is reached while it is in the game, and how one comes in. */
export interface Connection {
  readonly world: World;
  /** Who has logged in, under the name that the login gives the account. */
  account: string | undefined;
  readonly player: Player | undefined;
  enter(player: Player): void;
  push<Push extends Message>(address: Address<Push>, values: Values<Push>): void;
  pushAfterReply<Push extends Message>(address: Address<Push>, values: Values<Push>): void;
  whenHeard(follow: () => void): void;
  close(): void;
}

/** One character and all that belongs to it. */
export class Player implements Owner {
  readonly id: number;
  readonly world: World;
  readonly records: Records;
  /** Its connection while it is in the game. */
  session: Connection | undefined;
  /** What came of requests that cost something, until the client has heard it. */
  readonly unheard = new Set<Answering>();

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

/** Where the state outlives the server, as text. */
export interface Store {
  read(): object | undefined;
  write(state: string): void;
  close(): void;
}

/** How long changes may wait for others that are written with them. */
const SAVE_DELAY = 200;
/** The pause is so many times as long as the writing, which would keep a server of many players from answering. */
const PAUSES = 20;
/** The same while newcomers wait for it, who also wait no longer than a second. */
const SHORT_PAUSES = 4;
const LONGEST_SHORT_PAUSE = 1000;
/** How long after a failure, such as a full disk, it is tried again. */
const RETRY_DELAY = 5000;

/** All characters and what they share, kept in a store, so that a restart loses nobody. Without one they are forgotten. */
export class World implements Owner {
  readonly records: Records;
  readonly players: ReadonlyMap<number, Player>;
  #store: Store | undefined;
  #saved = '';
  #saving: ReturnType<typeof setTimeout> | undefined;
  /** How long it took the last time, in milliseconds. */
  #took = 0;
  #written = 0;
  /** Run when all is written that is there now. */
  #newcomers: (() => void)[] = [];

  constructor(store?: Store) {
    const saved = { records: {}, players: {}, ...store?.read() } as {
      records: Records;
      players: Record<string, Records>;
    };
    this.#store = store;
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

  /**
   * Ends when all is written. Who makes a new account or character is answered only then: a device would keep what the
   * server has lost in a crash. Many who come at once wait for the same writing.
   */
  saveFirst(): Promise<void> {
    if (!this.#store) return Promise.resolve();
    if (this.#newcomers.length === 0) {
      const pause = this.#written + this.#took * SHORT_PAUSES - performance.now();
      clearTimeout(this.#saving);
      this.#saving = setTimeout(() => this.saveNow(), Math.min(pause, LONGEST_SHORT_PAUSE));
    }
    return new Promise((goOn) => this.#newcomers.push(goOn));
  }

  /** Runs by itself after every request. */
  save(): void {
    this.#saveLater(Math.max(SAVE_DELAY, this.#took * PAUSES));
  }

  saveNow(): void {
    clearTimeout(this.#saving);
    this.#saving = undefined;
    if (!this.#store) return;
    const start = performance.now();
    const players = Object.fromEntries(Array.from(this.players, ([id, { records }]) => [id, records]));
    try {
      const state = JSON.stringify({ records: this.records, players });
      if (state === this.#saved) return;
      this.#store.write(state);
      this.#saved = state;
    } catch (error) {
      log.error(`The players' progress can't be saved: ${String(error)}`);
      this.#saveLater(RETRY_DELAY);
    } finally {
      this.#written = performance.now();
      this.#took = this.#written - start;
      for (const goOn of this.#newcomers.splice(0)) goOn();
    }
  }

  /** Writes it a last time. What still happens in this world is forgotten. */
  close(): void {
    this.saveNow();
    clearTimeout(this.#saving);
    this.#store?.close();
    this.#store = undefined;
  }

  #saveLater(delay: number): void {
    if (this.#store) this.#saving ??= setTimeout(() => this.saveNow(), delay);
  }
}
