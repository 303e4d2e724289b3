import { dialog, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { GameConfig } from '#managers/GameConfig';
import { kit, paperText } from '../kit';

const size = { width: 196, height: 50 } as const;

/** Says something beside the contact ball, and points at it. */
export class BalloonRender extends viewOf(
  dialog(
    'BalloonRender',
    { ...size, anchorX: 0.5, anchorY: 0.5, tappable: false },
    image('Bubble', { ...size, skin: kit('bubble'), anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 }),
    paperText('BalloonDesc', { fontSize: 20, bold: true, centerX: 0 }),
  ),
) {
  initData(x: number, y: number, text: string): void {
    this.BalloonDesc.text = text;
    this.pointAt(x, y);
  }

  /** Stands where there is more room beside something that has its upper left corner at this point. */
  pointAt(x: number, y: number): void {
    const isRight = x > GameConfig.winWidth / 2;
    const isBelow = y > GameConfig.winHeight / 2;
    this.x = isRight ? x - 35 : x + 105;
    this.y = isBelow ? y - 20 : y + 108;
    this.Bubble.scaleX = isRight ? -1 : 1;
    this.Bubble.scaleY = isBelow ? 1 : -1;
    this.BalloonDesc.centerY = isBelow ? -6 : 6;
  }
}
