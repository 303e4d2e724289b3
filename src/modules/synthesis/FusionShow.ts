import { ease } from '#engine/Ease';
import type { FrameAnimation } from '#engine/FrameAnimation';
import type { Node } from '#engine/Node';
import { sound } from '#engine/Sound';
import { timer } from '#engine/Timer';
import { Tween } from '#engine/Tween';
import { GameConfig } from '#managers/GameConfig';

/** The five set out one after the other. */
const APART = 70;
const FLIGHT = 600;
const MEETING = FLIGHT + 4 * APART;
/** The light is seen for so long before it gives away what was made. */
const LIGHT = 380;
/** Without an answer the five are back in their places after this. */
const LONGEST = 2500;

const GATHERING = GameConfig.getAnimationPath('130121');

interface Scene {
  /** The area in whose middle they meet. */
  ConBox: Node;
  /** The circle below them. */
  Circle: Node;
  /** The light that breaks out of it. */
  SyYes: Node;
  ani1: FrameAnimation;
}

/** Five things fly together, and light breaks out: the moment before something better is seen. */
export class FusionShow {
  #scene: Scene;
  #pieces: readonly Node[];
  #homes: readonly { x: number; y: number }[];
  #isRunning = false;
  #hasMet = false;
  #done: (() => void) | undefined;

  constructor(scene: Scene, pieces: readonly Node[]) {
    this.#scene = scene;
    this.#pieces = pieces;
    this.#homes = pieces.map(({ x, y }) => ({ x, y }));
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
      Tween.to(piece, { x, y }, FLIGHT, ease.circularOut, undefined, delay);
      Tween.to(piece, { rotation: 360, scaleX: 0.3, scaleY: 0.3 }, FLIGHT, ease.quadOut, undefined, delay);
      Tween.to(piece, { alpha: 0 }, APART, ease.linear, undefined, delay + FLIGHT - APART);
    }
    Tween.to(Circle, { rotation: Circle.rotation + 540 }, MEETING + LIGHT, ease.strongInOut);
    Tween.to(SyYes, { alpha: 1, scaleX: 1.6, scaleY: 1.6 }, LIGHT, ease.backOut, undefined, MEETING);
    ani1.visible = true;
    ani1.play(0, false);
    timer.once(MEETING, this, this.meet);
    timer.once(LONGEST, this, this.end);
  }

  /** Runs when the player has seen the light; at once when nothing flies. */
  reveal(done: () => void): void {
    if (!this.#isRunning) return done();
    this.#done = done;
    if (this.#hasMet) timer.once(LIGHT, this, this.finish);
  }

  /** Puts everything back to its place. Who still waits for the light doesn't wait longer. */
  end(): void {
    timer.clearAll(this);
    const { Circle, SyYes, ani1 } = this.#scene;
    for (const node of [Circle, SyYes, ...this.#pieces]) Tween.clear(node);
    for (const [index, piece] of this.#pieces.entries())
      Object.assign(piece, this.#homes[index], { rotation: 0, scale: 1, alpha: 1 });
    Circle.rotation = 0;
    Object.assign(SyYes, { alpha: 0, scale: 0.2 });
    ani1.stop();
    ani1.visible = false;
    this.#isRunning = false;
    this.#hasMet = false;
    const done = this.#done;
    this.#done = undefined;
    done?.();
  }

  protected meet(): void {
    this.#hasMet = true;
    sound.playSound(GameConfig.getSoundPath('evolution'));
    if (this.#done) timer.once(LIGHT, this, this.finish);
  }
  protected finish(): void {
    this.end();
  }
}
