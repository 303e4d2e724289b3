/*
 * Shows a piece of HTML text in a box over the game and takes it away again by itself. commitData
 * sets the text and fits the box to it; onOpened then starts the wait after which the box hides.
 */
import { box, htmlText } from '#engine/layout';
import { viewOf } from '#engine/View';
import { UICustomEffect } from '#managers/UICustomEffect';
import { UpdateManager } from '#managers/UpdateManager';
import { colors, ground } from '../kit';
import { popup } from '../Popup';

const STAY = 3000;

/** News for everybody. It goes by itself and keeps nobody from tapping on. */
export class MarqueePopup extends popup(
  viewOf(
    box(
      'MarqueePopup',
      { x: 50, y: 235, width: 540, zOrder: 1, tappable: false },
      ground('toast'),
      htmlText('InitText', {
        fontSize: 22,
        color: colors.ink.text,
        align: 'center',
        wrap: true,
        leading: 6,
        left: 40,
        right: 40,
        centerY: 0,
      }),
    ),
  ),
  {
    life: 'many',
    opening: false,
    closing: UICustomEffect.yPosDown100CloseEffect,
    overlay: false,
    center: false,
  },
) {
  static Show = (html: string) => MarqueePopup.open(html);
  declare Data: string;

  override commitData(): void {
    this.InitText.html = this.Data;
    // Read after the text is set, because wrapping decides the height. The text is centred, so the
    // 26 leaves 13 above and 13 below it: a text 56 high makes a box of 82.
    this.height = this.InitText.textHeight + 26;
  }

  override onOpened(): void {
    UpdateManager.instance.delayCall(this, this.hide, STAY);
  }
}
