import { loader } from './Loader';
import { Change, Node } from './Node';
import type { Painter } from './Painter';
import { pictures, type Picture } from './Picture';
import { timer } from './Timer';

/** Plays pictures one after the other, as long as it is on display. */
export class FrameAnimation extends Node {
  /** Milliseconds a picture stands, for animations that do not set their own. Battles change it with their speed. */
  static interval = 83;

  interval: number | undefined;
  #frames: readonly string[] = [];
  #index = 0;
  #loop = true;
  #since = 0;
  #playing = false;
  #atlas = '';

  constructor() {
    super();
    this.addEventListener('added', this, this.run);
    this.addEventListener('removed', this, this.pause);
  }

  /**
   * Takes all pictures of an atlas, in the order of their names; at once if it is loaded. Tells whether they are there
   * and still wanted.
   */
  async loadAtlas(path: string): Promise<boolean> {
    this.#atlas = path;
    if (!loader.getRes(path) && !(await loader.load(path))) return false;
    if (this.#atlas !== path) return false;
    const paths = loader.getRes(path) as string[];
    this.frames = paths.toSorted((a, b) => a.localeCompare(b, 'en', { numeric: true }));
    return true;
  }

  /** Stops and forgets the pictures. */
  clear(): void {
    this.stop();
    this.#atlas = '';
    this.frames = [];
  }

  /** Paths of the pictures in playing order. */
  get frames(): readonly string[] {
    return this.#frames;
  }
  set frames(frames: readonly string[]) {
    this.#frames = frames;
    this.index = 0;
  }

  /** How many pictures there are; none until an atlas is loaded. */
  get count(): number {
    return this.#frames.length;
  }

  get isPlaying(): boolean {
    return this.#playing;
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
    this.#playing = true;
    this.#loop = loop;
    this.index = from;
    this.run();
  }

  /** Ends on the given picture or where it is. */
  stop(index = this.#index): void {
    this.#playing = false;
    this.pause();
    this.index = index;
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

  protected run(): void {
    if (!this.#playing || !this.stage) return;
    this.#since = timer.now;
    timer.frameLoop(this, this.advance);
  }

  protected pause(): void {
    timer.clear(this, this.advance);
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
    this.stop(this.count - 1);
    this.dispatchEvent('complete');
  }

  protected arrived(): void {
    this.invalidate(Change.Layout | Change.Drawing);
  }

  #shown(): Picture | undefined {
    const path = this.#frames[this.#index];
    return path === undefined ? undefined : pictures.want(path, this, this.arrived);
  }
}
