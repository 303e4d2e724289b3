import { Stage } from '#engine/Stage';
import { LayerManager } from '#managers/LayerManager';
import { readableTexts } from '../src/inspect/drawn';
import { findTapPoint } from '../src/inspect/tap';

/** An empty screen with a player in front of it, without a page. */
export class Screen {
  readonly stage = new Stage(640, 1136);

  constructor() {
    LayerManager.layerInitialize(this.stage);
  }

  /** What can be read, from the bottom to the top. */
  texts = (): string[] => readableTexts(this.stage).map(({ text }) => text);

  /**
   * Taps on what bears this text or name, unhurried; fails when there is nothing of the kind to tap. "beside" is a place
   * where nothing is. A hasty player taps several times at once, whatever the first tap has changed there.
   */
  tap(textOrName: string, times = 1): void {
    const point = textOrName === 'beside' ? { x: 5, y: 5 } : findTapPoint(this.stage, textOrName);
    if (!point) throw new Error(`"${textOrName}" can't be tapped, but ${this.texts().join(' | ')}`);
    while (!this.stage.takes(point.x, point.y)) this.pass(20);
    for (let tap = 0; tap < times; tap += 1) {
      this.stage.pointerDown(point.x, point.y);
      this.stage.pointerUp(point.x, point.y);
    }
  }

  /** Lets time pass, frame by frame. */
  pass(ms: number): void {
    for (let left = ms; left > 0; left -= 20) this.stage.update(20);
  }
}
