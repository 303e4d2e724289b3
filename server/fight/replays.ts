import { record, type World } from '../core/state';
import type { Choice, FightSetup } from './Fight';

/** All that a fight needs to be shown again. */
export interface Stored {
  key: string;
  battleType: number;
  setup: FightSetup;
  choices: Choice[];
}

/** So many can be shown again although nothing names them. */
const FRESH = 50;
/** The latest of those that records name. All players' would be most of what is kept, and of what takes long to write. */
const MOST = 2000;
const storedOf = record('fights', (_world: World) => ({ next: 1, fights: [] as Stored[] }));

const KEYS = /\d+_\d+_\d+/g;

/** Fights that content names by keys of their own. */
const staged = new Map<string, () => Stored>();

/** Each may stage what has this key: clients still know the keys of fights that were staged before the server was restarted. */
export const restaging: ((world: World, key: string) => void)[] = [];

export const replays = {
  /** Begins with the type: armies fight where it is one of `foughtByArmies`. */
  newKey(world: World, battleType: number, characterId: number): string {
    const stored = storedOf(world);
    if (stored.next % FRESH === 0) forgetUnnamed(world);
    return `${battleType}_${characterId}_${stored.next++}`;
  },

  add(world: World, { key, battleType, setup, choices }: Stored): void {
    storedOf(world).fights.push({ key, battleType, setup, choices });
  },

  stage(key: string, make: () => Stored): void {
    staged.set(key, make);
  },

  find(world: World, key: string): Stored | undefined {
    const stored = storedOf(world).fights.find((one) => one.key === key);
    if (!stored && !staged.has(key)) for (const restage of restaging) restage(world, key);
    return stored ?? staged.get(key)?.();
  },
};

/** A replay lasts as long as any record of a player or of the world holds its key. */
function forgetUnnamed(world: World): void {
  const stored = storedOf(world);
  const records = [
    { ...world.records, fights: undefined },
    ...Array.from(world.players.values(), (one) => one.records),
  ];
  const named = new Set(records.flatMap((one) => JSON.stringify(one).match(KEYS) ?? []));
  const firstFresh = stored.fights.length - FRESH;
  stored.fights = stored.fights
    .filter(({ key }, index) => index >= firstFresh || named.has(key))
    .slice(-MOST);
}
