import { ease, type Ease } from '#engine/Ease';
import type { ColorMatrix, Node } from '#engine/Node';
import { Tween, type TweenValues } from '#engine/Tween';
import type { Made, View, ViewClass } from '#engine/View';
import { Mathf } from '#helpers/Mathf';

interface Point {
  x: number;
  y: number;
}

/** What every fighter can do with its body. `speed` is the time scale of the battle; each motion ends with its promise. */
export interface Motions {
  /** 1 for those who fight to the right, 2 to the left. */
  direction: number;
  /** Comes in from the edge of the field. */
  startEnterScene(): Promise<void>;
  /** The blow of a hit. A second one during the first is over at once. */
  injureOnce(speed: number): Promise<void>;
  /** One stroke out of several. */
  injureMore(speed: number): Promise<void>;
  /** Steps back and returns. */
  dodge(speed: number): Promise<void>;
  /** Lunges; ends at the moment of the blow. */
  wave(speed: number): Promise<void>;
  /** Draws itself up; ends at the moment of the blow. */
  zoom(speed: number): Promise<void>;
  /** Draws back and strikes, so that the blow lands after this time. */
  blow(ms: number): Promise<void>;
  /** Goes to a point of its own area; without one to its place. */
  move(ms: number, to?: Point): Promise<void>;
  /** Ends all motions in the place of rest. */
  rest(): void;
}

const OFFSTAGE = 500;
/** The glow of somebody who is hit. */
const struck: readonly ColorMatrix[] = [
  [1, 0.5, 0.5, 0.4, 0, 0, 0.4, 0, 0.05, 0, 0, 0, 0.4, 0.02, 0, 0, 0, 0, 1, 0],
];

/** Moves a node; the promise never ends when the tween is cleared. */
export const glide = <N extends Node>(
  node: N,
  values: TweenValues<N>,
  ms: number,
  way?: Ease,
  delay?: number,
): Promise<void> => new Promise((resolve) => Tween.to(node, values, Math.floor(ms), way, resolve, delay));

/** The base of a fighter whose `Root` holds all of it. */
export function moving<B extends ViewClass<View & { Root: Node }>>(
  Base: B,
): (new (made: Made) => InstanceType<B> & Motions) & Pick<typeof View, 'create'> {
  class Moving extends (Base as ViewClass<View & { Root: Node }>) implements Motions {
    direction = 1;
    #home: Point = { x: 0, y: 0 };
    #isShaken = false;

    override initUI(): void {
      super.initUI();
      this.#home = { x: this.Root.x, y: this.Root.y };
    }

    override destroy(): void {
      this.rest();
      super.destroy();
    }

    get #forwards(): number {
      return this.direction === 1 ? 1 : -1;
    }

    startEnterScene(): Promise<void> {
      this.rest();
      this.Root.x = -this.#forwards * OFFSTAGE;
      return glide(this.Root, { x: this.#home.x }, 1000, ease.quadOut, Mathf.randRange(10, 100));
    }

    async injureOnce(speed: number): Promise<void> {
      if (this.#isShaken) return;
      this.#isShaken = true;
      const { Root } = this;
      Root.filters = struck;
      Root.x = this.#home.x - 14 * this.#forwards;
      await glide(Root, { x: this.#home.x }, 200 / speed, ease.quadOut, 60 / speed);
      Root.filters = undefined;
      this.#isShaken = false;
    }

    async injureMore(speed: number): Promise<void> {
      const { Root } = this;
      Root.filters = struck;
      for (const side of [1, -1, 1, -1]) {
        await glide(Root, { x: this.#home.x + side * Mathf.randRange(2, 4) }, 30 / speed);
      }
      Root.x = this.#home.x;
      Root.filters = undefined;
    }

    async dodge(speed: number): Promise<void> {
      await this.#step(-30, 150 / speed);
      void this.#step(30, 150 / speed);
    }

    async wave(speed: number): Promise<void> {
      await this.#step(30, 200 / speed, ease.backIn);
      void this.#step(-30, 100 / speed);
    }

    async zoom(speed: number): Promise<void> {
      const { Root } = this;
      await glide(Root, { scale: 0.8 }, 280 / speed);
      await glide(Root, { scale: 1.1 }, 20 / speed);
      void glide(Root, { scale: 1 }, 20 / speed, undefined, 20);
    }

    async blow(ms: number): Promise<void> {
      await this.#step(-12, ms * 0.6, ease.quadOut);
      await this.#step(30, ms * 0.4);
    }

    move(ms: number, to: Point = this.#home): Promise<void> {
      return glide(this.Root, { x: to.x, y: to.y }, ms, ease.strongIn);
    }

    rest(): void {
      const { Root } = this;
      Tween.clear(Root);
      Object.assign(Root, { ...this.#home, scale: 1, filters: undefined });
      this.#isShaken = false;
    }

    /** So far forwards from where it stands. */
    #step(way: number, ms: number, how?: Ease): Promise<void> {
      return glide(this.Root, { x: this.Root.x + way * this.#forwards }, ms, how);
    }
  }
  return Moving as never;
}
