import type { ResultCard } from '#controls/rewards/ResultCard';
import type { ResourceValue } from '#data/messages/common';
import { ease } from '#engine/Ease';
import type { FrameAnimation } from '#engine/FrameAnimation';
import type { Node } from '#engine/Node';
import { sound } from '#engine/Sound';
import { timer } from '#engine/Timer';
import { Tween } from '#engine/Tween';
import { GameConfig } from '#managers/GameConfig';

/** The five set out one after the other. */
const APART = 60;
const FLIGHT = 600;
const MEETING = FLIGHT + 4 * APART;
/** The light is seen for so long before something comes out of it, and that for so long before it is the player's. */
const LIGHT = 320;
const BIRTH = 1000;
/** The light turns while the player waits for it. */
const TURN = 15_000;

const GATHERING = GameConfig.getAnimationPath('130121');

interface Scene {
  /** The area in whose middle they meet. */
  ConBox: Node;
  /** The circle below them. */
  Circle: Node;
  /** The light that breaks out of it; who taps on it doesn't want to wait. */
  SyYes: Node;
  ani1: FrameAnimation;
  /** What comes out. */
  Made: ResultCard;
}

/** Five things fly together, light breaks out, and in it stands something better. */
export class FusionShow {
  #scene: Scene;
  #pieces: readonly Node[];
  #homes: readonly { x: number; y: number }[];
  #isRunning = false;
  #hasMet = false;
  #made: ResourceValue | undefined;
  #done: (() => void) | undefined;

  constructor(scene: Scene, pieces: readonly Node[]) {
    this.#scene = scene;
    this.#pieces = pieces;
    this.#homes = pieces.map(({ x, y }) => ({ x, y }));
    scene.SyYes.addEventListener('click', this, this.skip);
  }

  /** The pictures are fetched before they are needed. */
  prepare(): void {
    if (!this.#scene.ani1.count) void this.#scene.ani1.loadAtlas(GATHERING);
  }

  start(): void {
    this.end();
    this.#isRunning = true;
    const { ConBox, Circle, SyYes, ani1 } = this.#scene;
    const [x, y] = [ConBox.width / 2, ConBox.height / 2];
    for (const [index, piece] of this.#pieces.entries()) {
      const delay = index * APART;
      Tween.to(piece, { x, y }, FLIGHT, ease.backIn, undefined, delay);
      Tween.to(piece, { rotation: 360, scaleX: 0.3, scaleY: 0.3 }, FLIGHT, ease.backIn, undefined, delay);
      Tween.to(piece, { alpha: 0 }, APART, ease.linear, undefined, delay + FLIGHT - APART);
    }
    Tween.to(Circle, { rotation: 540 }, MEETING + LIGHT, ease.strongInOut);
    SyYes.visible = true;
    // A spark in their midst also fetches the picture before it is needed.
    Tween.to(SyYes, { alpha: 0.5, scaleX: 0.4, scaleY: 0.4 }, MEETING, ease.linear);
    Tween.to(SyYes, { rotation: 360 }, TURN, ease.linear);
    ani1.visible = true;
    ani1.play(0, false);
    timer.once(MEETING, this, this.meet);
  }

  /** The server has told what was made; `done` runs when the player has seen it. */
  reveal(made: ResourceValue | undefined, done: () => void): void {
    if (!this.#isRunning) return done();
    this.#made = made;
    this.#done = done;
    if (this.#hasMet) this.bear();
  }

  /** Puts everything back to its place. Who still waits for what was made doesn't wait longer. */
  end(): void {
    timer.clearAll(this);
    const { Circle, SyYes, ani1, Made } = this.#scene;
    for (const node of [Circle, SyYes, ...this.#pieces]) Tween.clear(node);
    for (const [index, piece] of this.#pieces.entries())
      Object.assign(piece, this.#homes[index], { rotation: 0, scale: 1, alpha: 1 });
    Circle.rotation = 0;
    Object.assign(SyYes, { alpha: 0, scale: 0.2, rotation: 0, visible: false });
    ani1.stop();
    ani1.visible = false;
    Made.finish();
    Made.visible = false;
    this.#isRunning = false;
    this.#hasMet = false;
    const done = this.#done;
    this.#done = undefined;
    done?.();
  }

  protected meet(): void {
    this.#hasMet = true;
    Tween.to(this.#scene.SyYes, { alpha: 1, scaleX: 1.6, scaleY: 1.6 }, LIGHT, ease.backOut);
    sound.playSound(GameConfig.getSoundPath('evolution'));
    if (this.#done) timer.once(LIGHT, this, this.bear);
  }

  protected bear(): void {
    const { Made } = this.#scene;
    Made.Data = this.#made;
    Made.visible = true;
    Made.reveal();
    timer.once(BIRTH, this, this.end);
  }

  protected skip(): void {
    if (this.#done) this.end();
  }
}
