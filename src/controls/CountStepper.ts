import type { Button } from '#engine/Button';
import type { Label } from '#engine/Label';

/** Buttons by name, and by how much each changes the count; Infinity goes to the end. */
export type Steps = Readonly<Record<string, number>>;

type StepperView<S extends Steps> = { Num: Label } & Record<keyof S, Button>;

/** Lets the player choose a count from 1 to a maximum; the kit's `countRow` lays out its buttons. */
export class CountStepper<S extends Steps> {
  #view: StepperView<S>;
  #changed: ((count: number) => void) | undefined;
  #count = 0;
  #maximum = 0;

  constructor(view: StepperView<S>, steps: S, changed?: (count: number) => void) {
    this.#view = view;
    this.#changed = changed;
    for (const [name, by] of Object.entries(steps)) {
      view[name]!.addEventListener('click', this, this.step, [by]);
    }
  }

  get count(): number {
    return this.#count;
  }
  /** Stays between 1 and the maximum; nothing to choose from is 0. */
  set count(count: number) {
    this.#count = Math.max(Math.min(count, this.#maximum), Math.min(1, this.#maximum));
    this.#view.Num.text = String(this.#count);
    this.#changed?.(this.#count);
  }

  get maximum(): number {
    return this.#maximum;
  }

  start(maximum: number, count = 1): void {
    this.#maximum = Math.max(0, maximum);
    this.count = count;
  }

  protected step(by: number): void {
    this.count += by;
  }
}
