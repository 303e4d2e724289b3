import { profileOf } from './core/profile';
import { type Player, record, type World } from './core/state';
import { regulars, type Stranger, strangers, strengthOf, strangerWith } from './players/strangers';

/** All invented players of the own server who compete, from the strongest to the weakest. */
export const locals: readonly Stranger[] = [...strangers, ...regulars].toSorted(
  (one, other) => other.level - one.level,
);

/** How strong any player is, real or not. */
export function powerIn(world: World, id: number): number {
  const player = world.players.get(id);
  return player ? profileOf(player).battleNum : strengthOf(strangerWith(id)!);
}

/** How many of these invented players, the strongest of whom come first, are stronger. */
export function strongerThan(power: number, invented: readonly Stranger[]): number {
  let [from, to] = [0, invented.length];
  while (from < to) {
    const middle = Math.floor((from + to) / 2);
    if (strengthOf(invented[middle]!) > power) from = middle + 1;
    else to = middle;
  }
  return from;
}

interface Field {
  /** Invented players, from the strongest to the weakest, such as `locals` and `foreigners`. */
  invented: readonly Stranger[];
  /** Real ones who take part. */
  real?: readonly number[];
  /** Who is not wanted, such as those whom the player has just met. */
  except?: readonly number[];
}

/** Each opponent is chosen among so many who are next to each other by strength. */
const CHOICE = 3;

/**
 * So many opponents who fit a player, chosen by chance: the first is somewhat stronger than the player, the last somewhat
 * weaker. `opponentsFor(player, 3, { invented: foreigners })`
 */
export function opponentsFor(
  { world, id: own }: Player,
  count: number,
  { invented, real = [], except = [] }: Field,
): number[] {
  const left = invented.filter(({ id }) => !except.includes(id));
  const width = count * CHOICE;
  const first = strongerThan(powerIn(world, own), left) - Math.floor(width / 2);
  const fitting = left
    .slice(Math.max(0, Math.min(first, left.length - width)))
    .slice(0, width)
    .map(({ id }) => id);
  const [strongest, weakest] = [fitting[0]!, fitting.at(-1)!].map((id) => powerIn(world, id));
  const alike = real.filter((id) => {
    const power = powerIn(world, id);
    return id !== own && !except.includes(id) && power <= strongest! && power >= weakest!;
  });
  const all = [...fitting, ...alike].toSorted((one, other) => powerIn(world, other) - powerIn(world, one));
  const each = Math.floor(all.length / count);
  return Array.from({ length: count }, (_, index) => all[index * each + Math.floor(Math.random() * each)]!);
}

/** What the records of all contests tell of a fight. */
export interface Fought {
  time: number;
  /** Shows it again. */
  key: string;
  other: number;
}

const REMEMBERED = 20;

/** Keeps a fight among the last ones of a player, the newest first. */
export function noteFight<One extends Fought>(own: { fought: One[] }, fought: One): void {
  own.fought = [fought, ...own.fought].slice(0, REMEMBERED);
}

// The ladder of the server: who beats somebody above takes that place.

const ladderOf = record('ladder', (_world: World) => ({ holders: locals.map(({ id }) => id) }));

/** Who holds its places, from the first on. */
export const holders = (world: World): readonly number[] => ladderOf(world).holders;
/** Counted from 1; 0 for who has none. */
export const placeOf = (world: World, id: number): number => holders(world).indexOf(id) + 1;

/** Newcomers begin at the last place, unless they are given a better one. */
export function joinLadder({ world, id }: Player, place = Infinity): void {
  const { holders: all } = ladderOf(world);
  if (!all.includes(id)) all.splice(place - 1, 0, id);
}

/** How much stronger or weaker somebody may look after a day's fights. */
const LUCK = 0.2;

/**
 * Invented players fight each other for their places, too: each stands about where the own strength leads. So players who
 * have come as far as theirs still find somebody ahead whom they can beat. Real players keep their places.
 */
export function mingle(world: World): void {
  const ladder = ladderOf(world);
  const invented = ladder.holders
    .filter((id) => !world.players.has(id))
    .map((id) => ({ id, luck: powerIn(world, id) * (1 + LUCK * (2 * Math.random() - 1)) }))
    .toSorted((one, other) => other.luck - one.luck)
    .values();
  ladder.holders = ladder.holders.map((id) => (world.players.has(id) ? id : invented.next().value!.id));
}

export function changePlaces(world: World, one: number, other: number): void {
  const { holders: all } = ladderOf(world);
  const [first, second] = [all.indexOf(one), all.indexOf(other)] as const;
  [all[first], all[second]] = [other, one];
}
