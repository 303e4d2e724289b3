import { buttonLooks, colors, ground, plainButton, softText } from '../kit';
import { fit } from '../items/itemCell';
import { dialog, each } from '#engine/layout';
import { viewOf } from '#engine/View';
import { numbered } from '#helpers/parts';

export interface Offer {
  caption: string;
  tips?: readonly string[];
  price: string;
  canPay: boolean;
  /** The one that the player most likely wants. */
  isMain?: boolean;
}

const WIDTH = 288;
const LINE = 25;

/** One or ten draws: what they bring, what they cost, and the button. It is as high as it has tips. */
export class DrawOffer extends viewOf(
  dialog(
    'DrawOffer',
    { width: WIDTH, height: 186 },
    ground('row'),
    each([1, 2, 3], (line) => softText(`Tips${line}`, { centerX: 0, top: 8 + (line - 1) * LINE })),
    softText('Price', { centerX: 0, bottom: 74, bold: true }),
    plainButton('Draw', '', { centerX: 0, bottom: 10, width: 220, height: 58 }),
  ),
) {
  declare Data: Offer;

  override commitData(): void {
    const { caption, tips = [], price, canPay, isMain = false } = this.Data;
    numbered<DrawOffer, 'Tips'>(this, 'Tips', 1, 3).forEach((line, index) => {
      line.text = tips[index] ?? '';
      fit(line, WIDTH - 24, [20, 18]);
    });
    this.Price.text = price;
    this.Price.color = colors.paper[canPay ? 'good' : 'bad'];
    Object.assign(this.Draw, buttonLooks[isMain ? 'main' : 'plain'], { label: caption });
  }
}
