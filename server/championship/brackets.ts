import { contestantIds } from '../players/characters';
import { PRELIMINARY } from './clock';
import { chance, lots, odds, SEATS } from './field';
import { type LineUp, powerOfLineUp } from '../fight/lineUps';
import { strangerWith, strengthOf } from '../players/strangers';

/** A real player who takes part. */
export interface Member {
  /** As it stood when the player last brought it up to date. */
  team: LineUp;
  /** Counted from 0, as seats are. */
  division: number;
  /** In the brackets, over all divisions; none for who has not come through the preliminary. */
  seat?: number;
}

export interface Match {
  /** Counted from 0 over the whole season. */
  fight: number;
  sides: readonly [number, number];
  winner: number;
}

/** A match of a real player. All others follow from the season's seed. */
interface Fought extends Match {
  /** With what the real ones fought. */
  teams: Record<number, LineUp>;
}

export interface Season {
  start: number;
  seed: number;
  /** How many fights have been decided. */
  decided: number;
  members: Record<number, Member>;
  matches: Fought[];
  /** The preliminary is over. */
  isSeated: boolean;
}

export const membersOf = ({ members }: Season): number[] => Object.keys(members).map(Number);

/** How strong somebody is: results and odds follow from it. */
export const strengthIn = ({ members }: Season, id: number): number =>
  members[id] ? powerOfLineUp(members[id].team) : strengthOf(strangerWith(id)!);

// The preliminary

export const pointsOf = ({ matches }: Season, id: number): number =>
  3 * matches.filter(({ fight, winner }) => fight < PRELIMINARY && winner === id).length;

const invented = (division: number): readonly number[] =>
  contestantIds.slice(division * SEATS, (division + 1) * SEATS);

/** A division in the preliminary, from the best to the last; of equal ones the stronger comes first. */
export function tableOf(season: Season, division: number): { id: number; points: number }[] {
  const fights = Math.min(season.decided, PRELIMINARY);
  const others = invented(division).map((id, place) => ({
    id,
    points: Math.ceil((3 * fights * (SEATS - place)) / SEATS),
  }));
  const real = membersOf(season)
    .filter((id) => season.members[id]!.division === division)
    .map((id) => ({ id, points: pointsOf(season, id) }));
  return [...real, ...others].toSorted(
    (one, other) => other.points - one.points || strengthIn(season, other.id) - strengthIn(season, one.id),
  );
}

/** Real players who have come through take the seats of the weakest others. */
export function giveSeats(season: Season): void {
  if (season.isSeated) return;
  season.isSeated = true;
  fields.delete(season);
  const taken = new Set(Object.values(season.members).map((member) => member.seat));
  for (const { id, division, place } of membersOf(season).map((member) => placeIn(season, member))) {
    const member = season.members[id]!;
    if (member.seat !== undefined || place >= SEATS) continue;
    const seats = lots(season.seed, division).map((lot, seat) => ({ lot, seat: division * SEATS + seat }));
    const [free] = seats.filter(({ seat }) => !taken.has(seat)).toSorted((one, other) => other.lot - one.lot);
    if (!free) continue;
    member.seat = free.seat;
    taken.add(free.seat);
  }
}

function placeIn(season: Season, id: number) {
  const { division } = season.members[id]!;
  return { id, division, place: tableOf(season, division).findIndex((row) => row.id === id) };
}

// The brackets

/** Who was in when each round began, by their places in the bracket. They are worked out once. */
const fields = new WeakMap<Season, number[][]>();

/** Who is in when a round begins, counted from 0. Neighbours meet; the winner of the first two is the first of the next. */
export function fieldOf(season: Season, round: number): readonly number[] {
  if (!fields.has(season)) fields.set(season, [seated(season)]);
  const known = fields.get(season)!;
  while (known.length <= round) {
    const current = known.length - 1;
    const field = known[current]!;
    known.push(
      Array.from({ length: field.length / 2 }, (_, index) =>
        winnerOf(season, current, [field[2 * index]!, field[2 * index + 1]!]),
      ),
    );
  }
  return known[round]!;
}

function seated(season: Season): number[] {
  const divisions = Array.from({ length: contestantIds.length / SEATS }, (_, division) => division);
  const field = divisions.flatMap((division) =>
    lots(season.seed, division).map((lot) => invented(division)[lot]!),
  );
  for (const id of membersOf(season)) {
    const { seat } = season.members[id]!;
    if (seat !== undefined) field[seat] = id;
  }
  return field;
}

function winnerOf(season: Season, round: number, sides: readonly [number, number]): number {
  const [one] = sides;
  const fight = PRELIMINARY + round;
  const fought = season.matches.find((match) => match.fight === fight && match.sides.includes(one));
  return fought ? fought.winner : likelyWinner(season, fight, sides);
}

/** Who wins a match without a fight: the stronger one, with luck the other. */
export function likelyWinner(season: Season, fight: number, [one, other]: readonly [number, number]): number {
  const luck = chance(season.seed, fight - PRELIMINARY, one, other);
  return luck < odds(strengthIn(season, one), strengthIn(season, other)) ? one : other;
}

/** How many rounds have been decided. */
export const roundsOf = ({ decided }: Season): number => Math.max(0, decided - PRELIMINARY);

/** A match of a round by its place there; the winner is 0 as long as it has not been fought. */
export function matchAt(season: Season, round: number, index: number): Match {
  const field = fieldOf(season, round);
  const sides = [field[2 * index]!, field[2 * index + 1]!] as const;
  const winner = round < roundsOf(season) ? fieldOf(season, round + 1)[index]! : 0;
  return { fight: PRELIMINARY + round, sides, winner };
}

/** All matches that somebody has fought, in their order. */
export function matchesOf(season: Season, id: number): Match[] {
  const preliminary = season.matches.filter(({ fight, sides }) => fight < PRELIMINARY && sides.includes(id));
  if (!season.isSeated) return preliminary;
  const rounds = Array.from({ length: roundsOf(season) }, (_, round) => ({
    round,
    place: fieldOf(season, round).indexOf(id),
  }));
  return [
    ...preliminary,
    ...rounds
      .filter(({ place }) => place >= 0)
      .map(({ round, place }) => matchAt(season, round, Math.floor(place / 2))),
  ];
}

/** Everybody with a seat, from the first place on: who is out later stands higher, and of those the stronger one. */
export function standingOf(season: Season): number[] {
  const rounds = roundsOf(season);
  const byStrength = (ids: readonly number[]): number[] =>
    ids
      .map((id) => ({ id, strength: strengthIn(season, id) }))
      .toSorted((one, other) => other.strength - one.strength)
      .map(({ id }) => id);
  const out = Array.from({ length: rounds }, (_, index) => {
    const round = rounds - 1 - index;
    const left = new Set(fieldOf(season, round + 1));
    return byStrength(fieldOf(season, round).filter((id) => !left.has(id)));
  });
  return [...byStrength(fieldOf(season, rounds)), ...out.flat()];
}
