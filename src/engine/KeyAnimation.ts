import { Dispatcher } from './Dispatcher';
import { Logger } from './Logger';
import type { Node } from './Node';
import { timer } from './Timer';

/** Value at a frame; "held" keeps it until the next key, otherwise it moves there evenly. */
export type Key = readonly [frame: number, value: number | string, mode?: 'held' | undefined];
/** The keys of each animated property. */
export type Tracks = Record<string, readonly Key[]>;

const FPS = 60;

/**
 * Moves properties of nodes along key frames, as long as the node it belongs to is on display. Past the last key the
 * last values stay.
 */
export class KeyAnimation extends Dispatcher {
  readonly count: number;
  protected readonly owner: Node;
  protected tracks: Record<string, Tracks>;
  #find: (name: string) => object | undefined;
  #fps: number;
  #index = 0;
  #start = 0;
  #loop = false;
  #playing = false;

  constructor(
    { fps = FPS, tracks }: { fps?: number; tracks: Record<string, Tracks> },
    find: (name: string) => object | undefined,
    owner: Node,
  ) {
    super();
    this.owner = owner;
    this.#fps = fps;
    this.tracks = tracks;
    this.#find = find;
    const keys = Object.values(tracks).flatMap((track) => Object.values(track).flat());
    this.count = Math.max(0, ...keys.map(([frame]) => frame)) + 1;
    owner.addEventListener('added', this, this.run);
    owner.addEventListener('removed', this, this.pause);
  }

  get index(): number {
    return this.#index;
  }
  get isPlaying(): boolean {
    return this.#playing;
  }

  play(from = 0, loop = false): void {
    this.#playing = true;
    this.#loop = loop;
    this.show(from);
    this.run();
  }

  /** Ends the animation, on the given frame or where it is. */
  stop(frame?: number): void {
    this.#playing = false;
    this.pause();
    if (frame !== undefined) this.show(frame);
  }

  protected run(): void {
    if (!this.#playing || !this.owner.stage) return;
    this.#start = timer.now - (this.#index * 1000) / this.#fps;
    timer.frameLoop(this, this.advance);
  }

  protected pause(): void {
    timer.clear(this, this.advance);
  }

  protected advance(): void {
    const frame = Math.floor(((timer.now - this.#start) * this.#fps) / 1000 + 1e-6);
    if (frame < this.count) {
      this.show(frame);
    } else if (this.#loop) {
      this.#start += (this.count * 1000) / this.#fps;
      this.show(frame % this.count);
    } else {
      this.stop(this.count - 1);
      this.dispatchEvent('complete');
    }
  }

  protected show(frame: number): void {
    this.#index = frame;
    for (const [name, track] of Object.entries(this.tracks)) {
      const target = this.#find(name);
      if (!target) continue;
      for (const [property, keys] of Object.entries(track)) {
        Object.assign(target, { [property]: valueAt(keys, frame, this.startValue(property)) });
      }
    }
  }

  /** The value that replaces the first key's; none for key frames as they are written. */
  protected startValue(_property: string): number | string | undefined {
    return undefined;
  }
}

function valueAt(keys: readonly Key[], frame: number, start?: number | string): number | string {
  const next = keys.findIndex(([at]) => at > frame);
  const index = next < 0 ? keys.length - 1 : Math.max(next - 1, 0);
  const [at, own, mode] = keys[index]!;
  const value = index === 0 && start !== undefined ? start : own;
  const following = keys[index + 1];
  if (!following || mode === 'held' || typeof value === 'string' || typeof following[1] === 'string')
    return value;
  return value + ((following[1] - value) * Math.max(frame - at, 0)) / (following[0] - at);
}

/** As `Key`; a function makes the value from the one that the node has of its own. */
export type EffectKey = readonly [
  frame: number,
  value: number | string | ((own: never) => number | string),
  mode?: 'held',
];
export type EffectTracks = Record<string, readonly EffectKey[]>;

/**
 * An effect that a layout hangs into the node it moves. It starts from the values that the node has at that moment, and
 * goes on from new ones when the node is drawn anew meanwhile. Only one effect runs on a node at a time.
 */
class Effect extends KeyAnimation {
  #keys: EffectTracks;
  #own: Values = {};
  /** What the last frame has set; other values come from whoever draws the node. */
  #set: Values = {};

  constructor(keys: EffectTracks, target: Node) {
    super({ tracks: { target: keys as Tracks } }, () => target, target);
    this.#keys = keys;
    target.addEventListener('effectanimationbegin', this, this.stopForOther);
  }

  override play(from = 0, loop = false): void {
    if (this.isPlaying) this.stop();
    this.owner.dispatchEvent('effectanimationbegin', this);
    this.#set = {};
    super.play(from, loop);
  }

  /** Leaves the last key's values, so that the next effect does not start from something in between. */
  override stop(frame = this.count - 1): void {
    super.stop(frame);
  }

  protected override show(frame: number): void {
    const owner = this.owner as unknown as Values;
    for (const property of Object.keys(this.#keys)) {
      if (owner[property] !== this.#set[property]) this.#takeOwn(property, owner[property]!);
    }
    super.show(frame);
    for (const property of Object.keys(this.#keys)) this.#set[property] = owner[property]!;
  }

  protected override startValue(property: string): number | string | undefined {
    return this.isPlaying ? this.#own[property] : undefined;
  }

  protected stopForOther(starting: Effect): void {
    if (starting !== this && this.isPlaying) this.stop();
  }

  #takeOwn(property: string, own: number | string): void {
    this.#own[property] = own;
    const keys = this.#keys[property]!.map(([frame, key, mode]): Key => [
      frame,
      typeof key === 'function' ? key(own as never) : key,
      mode,
    ]);
    this.tracks = { target: { ...this.tracks['target'], [property]: keys } };
  }
}
type Values = Record<string, number | string>;

const known = new Map<string, EffectTracks>();
/** Key frames that layouts use by name. */
export const effects = {
  register: (name: string, keys: EffectTracks): void => void known.set(name, keys),
  attach(name: string, target: Node): KeyAnimation {
    const keys = known.get(name);
    if (!keys) Logger.log(`No effect of the name ${name} is registered`);
    return new Effect(keys ?? {}, target);
  },
};
