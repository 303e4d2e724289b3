import type { Fighter } from './Fighter';

/** What one hero has done and suffered. */
export interface Count {
  fighter: Fighter;
  dealt: number;
  healed: number;
  taken: number;
}

const PLACES = 6;

/** Damage and healing of a battle, as far as numbers of them were shown. */
export class Statistics {
  /** At most six a side. */
  readonly counts: readonly Count[];
  readonly #dealt = [0, 0];
  readonly #healed = [0, 0];

  constructor(fighters: readonly Fighter[]) {
    const shown = [1, 2].flatMap((side) =>
      fighters.filter((fighter) => fighter.side === side).slice(0, PLACES),
    );
    this.counts = shown.map((fighter) => ({ fighter, dealt: 0, healed: 0, taken: 0 }));
  }

  add(points: number, sign: '-' | '+', actor: Fighter | undefined, on: Fighter): void {
    const size = Math.abs(points);
    const from = this.#of(actor);
    if (!from) return;
    const side = from.fighter.side - 1;
    if (sign === '+') {
      from.healed += size;
      this.#healed[side]! += size;
      return;
    }
    // What a hero does to itself is suffered, not dealt.
    if (actor !== on) from.dealt += size;
    const to = this.#of(on);
    if (to) to.taken += size;
    this.#dealt[side]! += size;
  }

  /** Shares from 0 to 1: of all that the own side dealt and healed, and of all that the other side dealt. */
  sharesOf({ fighter, dealt, healed, taken }: Count): Omit<Count, 'fighter'> {
    const side = fighter.side - 1;
    return {
      dealt: share(dealt, this.#dealt[side]!),
      healed: share(healed, this.#healed[side]!),
      taken: share(taken, this.#dealt[1 - side]!),
    };
  }

  #of(fighter: Fighter | undefined): Count | undefined {
    return this.counts.find((count) => count.fighter === fighter);
  }
}

const share = (part: number, all: number): number => (all > 0 ? part / all : 0);
