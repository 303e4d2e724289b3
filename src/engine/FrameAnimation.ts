import { Change, Node } from './Node';
import type { Painter } from './Painter';
import { pictures, type Picture } from './Picture';
import { timer } from './Timer';

/** Plays pictures one after the other. */
export class FrameAnimation extends Node {
  /** Milliseconds a picture stands, for animations that do not set their own. Battles change it with their speed. */
  static interval = 83;

  interval: number | undefined;
  #frames: readonly string[] = [];
  #index = 0;
  #loop = true;
  #since = 0;

  constructor() {
    super();
    this.addEventListener('removed', this, this.stop);
  }

  /** Paths of the pictures in playing order. */
  get frames(): readonly string[] {
    return this.#frames;
  }
  set frames(frames: readonly string[]) {
    this.#frames = frames;
    this.index = 0;
  }

  get count(): number {
    return this.#frames.length;
  }

  /** The picture shown; one past the last shows none. */
  get index(): number {
    return this.#index;
  }
  set index(index: number) {
    this.#index = index;
    this.invalidate(Change.Layout | Change.Drawing);
  }

  play(from = 0, loop = true): void {
    this.#loop = loop;
    this.#since = timer.now;
    this.index = from;
    timer.frameLoop(this, this.advance);
  }

  stop(): void {
    timer.clear(this, this.advance);
  }

  override paint(painter: Painter): void {
    super.paint(painter);
    const picture = this.#shown();
    if (picture) painter.picture(picture, 0, 0, picture.width, picture.height);
  }

  protected override contentWidth(): number {
    return this.#shown()?.width ?? 0;
  }
  protected override contentHeight(): number {
    return this.#shown()?.height ?? 0;
  }

  protected advance(): void {
    const interval = Math.max(this.interval ?? FrameAnimation.interval, 1);
    const steps = Math.floor((timer.now - this.#since) / interval);
    if (steps === 0 || this.count === 0) return;
    this.#since += steps * interval;
    const next = this.#index + steps;
    if (next < this.count || this.#loop) {
      this.index = next % this.count;
      return;
    }
    this.index = this.count - 1;
    this.stop();
    this.dispatchEvent('complete');
  }

  #shown(): Picture | undefined {
    const path = this.#frames[this.#index];
    return path === undefined ? undefined : pictures.get(path);
  }
}
