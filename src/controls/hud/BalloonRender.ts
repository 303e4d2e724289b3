import { dialog, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { GameConfig } from '#managers/GameConfig';
import { kit, paperText } from '../kit';

/** Says something beside the contact ball, and points at it. */
export class BalloonRender extends viewOf(
  dialog(
    'BalloonRender',
    { width: 222, height: 70, anchorX: 0.5, anchorY: 0.5, tappable: false },
    image('Bubble', {
      skin: kit('bubble'),
      width: 222,
      height: 70,
      anchorX: 0.5,
      anchorY: 0.5,
      x: 111,
      y: 35,
    }),
    paperText('BalloonDesc', {
      fontSize: 20,
      bold: true,
      align: 'center',
      width: 206,
      centerX: 0,
      centerY: -2,
    }),
  ),
) {
  /** Stands on the side of the point where there is more room. */
  initData(x: number, y: number, text: string): void {
    this.BalloonDesc.text = text;
    const isRight = x > GameConfig.winWidth / 2;
    const isBelow = y > GameConfig.winHeight / 2;
    this.x = isRight ? x - 100 : x + 170;
    this.y = isBelow ? y - 42 : y + 112;
    this.Bubble.scaleX = isRight ? -1 : 1;
    this.Bubble.scaleY = isBelow ? 1 : -1;
    this.BalloonDesc.centerY = isBelow ? -6 : 6;
  }
}
