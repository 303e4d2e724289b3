import type { Fighter } from './Fighter';

/** Where the heads of the time line arrive. */
export const TIME_LINE_LENGTH = 450;

/** Heroes on their way to their next turn: a hero covers the whole line in `speed` milliseconds. */
export class TimeLine {
  /** How far everybody has come. */
  readonly places: ReadonlyMap<Fighter, number>;
  #places: Map<Fighter, number>;
  #arrived: Fighter | undefined;

  constructor(fighters: readonly Fighter[]) {
    this.#places = new Map(fighters.map((fighter) => [fighter, 0]));
    this.places = this.#places;
  }

  /** Moves all living heroes until `next` arrives, or the first of them. Tells how long that takes. */
  run(next?: Fighter): { ms: number; arrived: Fighter | undefined } {
    this.restart();
    const running = [...this.#places.keys()].filter(({ isAlive }) => isAlive);
    const isRunning = next !== undefined && running.includes(next);
    const arrived = isRunning ? next : running.toSorted((a, b) => this.#left(a) - this.#left(b))[0];
    this.#arrived = arrived;
    if (!arrived) return { ms: 0, arrived };
    const ms = this.#left(arrived);
    for (const fighter of running) {
      const way = ms * speedOf(fighter);
      const place = fighter === arrived ? TIME_LINE_LENGTH : this.#places.get(fighter)! + way;
      this.#places.set(fighter, Math.min(place, TIME_LINE_LENGTH));
    }
    return { ms, arrived };
  }

  /** After its turn the hero who has arrived begins anew. */
  restart(): void {
    if (this.#arrived) this.#places.set(this.#arrived, 0);
    this.#arrived = undefined;
  }

  /** As it goes to the server with a choice. */
  get text(): string {
    return Array.from(this.#places, ([{ tid }, place]) => `${tid},${Math.round(place)}`).join('|');
  }

  #left(fighter: Fighter): number {
    const speed = speedOf(fighter);
    return speed > 0 ? (TIME_LINE_LENGTH - this.#places.get(fighter)!) / speed : 0;
  }
}

/** Pixels in a millisecond; 0 for a hero without a speed, who arrives at once. */
const speedOf = ({ attr }: Fighter): number => (attr.speed > 0 ? TIME_LINE_LENGTH / attr.speed : 0);
