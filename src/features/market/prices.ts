/** The middle of the steps is the recommended price, the last one the highest. */
const RECOMMENDED = 5;
const HIGHEST = 15;

/** The unit prices between which a seller can choose, from the lowest (50 %) to the highest (200 %). */
export class PriceSteps {
  readonly #recommended: number;
  readonly #lowest: number;
  readonly #highest: number;
  #position = RECOMMENDED;

  constructor(recommended: number, lowest: number, highest: number) {
    this.#recommended = recommended;
    this.#lowest = Math.ceil(lowest);
    this.#highest = highest;
  }

  get price(): number {
    const [at, recommended] = [this.#position, this.#recommended];
    if (at === 0) return this.#lowest;
    if (at === HIGHEST) return this.#highest;
    return at <= RECOMMENDED
      ? recommended - (RECOMMENDED - at) * Math.floor((recommended - this.#lowest) / RECOMMENDED)
      : recommended +
          (at - RECOMMENDED) * Math.floor((this.#highest - recommended) / (HIGHEST - RECOMMENDED));
  }

  /** In hundredths of the recommended price. */
  get percent(): number {
    return 50 + 10 * this.#position;
  }

  lower(): void {
    if (this.price > this.#lowest) this.#position -= 1;
  }
  raise(): void {
    if (this.price < this.#highest) this.#position += 1;
  }
  toLowest(): void {
    this.#position = 0;
  }
  toHighest(): void {
    this.#position = HIGHEST;
  }
}
