/*
 * Runs a small tapping game inside a module window. Starting it sets three timers going, which
 * sink the bird, add pairs of canes and move them to the left; sinking, lifting and moving can
 * each end the game. Ending stops all motion but leaves the scene standing behind the result,
 * whereas clearing also destroys the canes. Each start clears first, so a new round never inherits
 * canes or timers.
 */
import { ground, heading, inkText, mainButton, outline } from '#controls/kit';
import { moduleWindow, windowLayout } from '#controls/window';
import { ease } from '#engine/Ease';
import { Image } from '#engine/Image';
import { box, image } from '#engine/layout';
import { timer } from '#engine/Timer';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';

const FIELD = { width: 600, height: 590 } as const;
/** The bird is as wide and high as a cane is wide. */
const SIZE = 50;
const START = { x: 100, y: 50 } as const;
const GAP = 150;

/** After so many milliseconds each thing happens again, but never twice in a frame. */
const every = { fall: 10, grow: 3450, scroll: 15 } as const;
/**
 * Pixels for each call of fall, not for each millisecond.
 */
const FALL = 2;
const LIFT = { height: 30, ms: 30 } as const;
/** Nearer to the ceiling, a lift ends the game. */
const CEILING = 31;

interface Canes {
  upper: Image;
  lower: Image;
  isPassed: boolean;
}

/** A bird sinks through canes of bamboo; each tap lifts it. */
export class FlyBirdGameView extends moduleWindow(
  viewOf(
    windowLayout(
      'FlyBirdGameModule',
      { title: '飞鸟' },
      image(
        'Bg',
        { skin: 'sprites/FlyBirdGame/sky.jpg', x: 10, y: 84, ...FIELD, tappable: true, clips: true },
        image('Subject', { skin: 'images/FlyBirdGame/bird.png', width: SIZE, height: SIZE }),
      ),
      inkText('CurrentMark', { left: 28, top: 98, fontSize: 28, bold: true, ...outline(5) }),
      mainButton('Begin', '开始', { centerX: 0, top: 350, width: 200 }),
      box(
        'EndFrame',
        { centerX: 0, top: 260, width: 380, height: 220, tappable: true },
        ground('panel'),
        heading('Mark', { centerX: 0, top: 54, fontSize: 30 }),
        mainButton('Again', '再来一次', { centerX: 0, bottom: 34, width: 200 }),
      ),
    ),
  ),
) {
  /**
   * The pairs still on the field. Scrolling moves whatever is in here, so a destroyed pair has to
   * be taken out too.
   */
  #canes: Canes[] = [];
  #mark = 0;

  override initEvent(): void {
    this.Begin.addEventListener('click', this, this.start);
    this.Again.addEventListener('click', this, this.start);
    this.Bg.addEventListener('mousedown', this, this.lift);
    this.addEventListener('added', this, this.wait);
    this.addEventListener('removed', this, this.clear);
  }

  /** Until the player begins. */
  protected wait(): void {
    this.EndFrame.visible = false;
    this.Subject.visible = false;
    this.Begin.visible = true;
    this.CurrentMark.text = '';
  }

  protected start(): void {
    this.clear();
    this.Begin.visible = false;
    this.EndFrame.visible = false;
    Object.assign(this.Subject, { visible: true, ...START });
    this.#count(0);
    timer.loop(every.fall, this, this.fall);
    timer.loop(every.grow, this, this.grow);
    timer.loop(every.scroll, this, this.scroll);
    // Brings the first pair at once instead of leaving it to the loop.
    this.grow();
  }

  protected end(): void {
    this.#stop();
    this.EndFrame.visible = true;
    this.Mark.text = text('common_mark') + this.#mark;
  }

  protected clear(): void {
    this.#stop();
    for (const { upper, lower } of this.#canes) for (const cane of [upper, lower]) cane.destroy();
    this.#canes = [];
  }
  #stop(): void {
    for (const step of [this.fall, this.grow, this.scroll]) timer.clear(this, step);
    // A lift may still be under way, and it would move the bird after the game is over.
    Tween.clear(this.Subject);
  }

  #count(mark: number): void {
    this.#mark = mark;
    this.CurrentMark.text = text('common_currentmark') + mark;
  }

  protected lift(): void {
    const { Subject: bird } = this;
    // There is no separate flag for a running game: if the start button or the result is visible,
    // taps do nothing.
    if (this.Begin.visible || this.EndFrame.visible) return;
    // A lift takes 30 pixels, so from y 32 the bird gets to 2, while at 31 or less the game ends
    // with the bird at the top.
    if (bird.y > CEILING && bird.y + SIZE < FIELD.height) {
      Tween.to(bird, { y: bird.y - LIFT.height }, LIFT.ms, ease.strongInOut);
      return;
    }
    bird.y = 0;
    this.end();
  }

  protected fall(): void {
    // The bird's y is its upper edge, so it may sink to 590 - 50 = 540; the next call after that
    // ends the game.
    const floor = FIELD.height - SIZE;
    if (this.Subject.y < floor) this.Subject.y += FALL;
    else this.end();
  }

  /** Two canes more, with a gap between them. */
  protected grow(): void {
    // The upper cane is 100 to 400 high. With the gap of 150 the lower one begins at 250 to 550,
    // which leaves it 340 to 40 high, so both canes are there in each pair.
    const height = Math.round(300 * Math.random() + 100);
    const below = height + GAP;
    this.#canes.push({
      upper: this.#cane(0, height),
      lower: this.#cane(below, FIELD.height - below),
      isPassed: false,
    });
  }
  #cane(y: number, height: number): Image {
    const cane = Object.assign(new Image(), { skin: 'images/FlyBirdGame/bamboo.png', width: SIZE, height });
    // A cane starts just beyond the right edge, where the field clips it, and slides into sight as
    // it is scrolled.
    return Object.assign(this.Bg.addChild(cane), { x: FIELD.width, y });
  }

  protected scroll(): void {
    const { x, y } = this.Subject;
    for (const canes of [...this.#canes]) {
      const { upper, lower } = canes;
      for (const cane of [upper, lower]) cane.x -= 1;
      // The bird's x stays at 100, so a pair is beside it while its own x goes from 150 down to
      // 51.
      const isBeside = x + SIZE >= upper.x && x < upper.x + SIZE;
      // The bird has to fit into the gap whole. Under an upper cane 200 high the lower one begins
      // at 350, so y may be 200 to 300.
      if (isBeside && (y < upper.height || y + SIZE > lower.y)) return this.end();
      // From x 50 on the pair lies behind the bird. The flag keeps it from being counted again on
      // each later step.
      if (!canes.isPassed && x >= upper.x + SIZE) {
        canes.isPassed = true;
        this.#count(this.#mark + 1);
      }
      // A pair is kept until its full width of 50 has left the field on the left.
      if (upper.x > -SIZE) continue;
      upper.destroy();
      lower.destroy();
      this.#canes = this.#canes.filter((other) => other !== canes);
    }
  }
}
