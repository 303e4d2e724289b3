import { label, box } from '#engine/layout';
import { viewOf } from '#engine/View';
import { GameConfig } from '#managers/GameConfig';
import { UICustomEffect } from '#managers/UICustomEffect';
import { UpdateManager } from '#managers/UpdateManager';
import { colors, ground } from './kit';
import { popup } from './Popup';

const STAY = 1000;
/** Even a short message covers the title of the window below, so that nobody takes it for one. */
const NARROWEST = 400;
const WIDEST = 500;
/** Room around the text. */
const MARGIN = { x: 44, y: 18 };

/** A short message that goes by itself and keeps nobody from tapping on. */
export class LabelAlert extends popup(
  viewOf(
    box(
      'LabelAlert',
      { y: 360, zOrder: 20, tappable: false },
      ground('toast'),
      label('TxtLabel', {
        ...{ fontSize: 24, color: colors.ink.text, align: 'center', wrap: true, leading: 4 },
        ...{ left: MARGIN.x, right: MARGIN.x, centerY: 0 },
      }),
    ),
  ),
  {
    life: 'many',
    opening: UICustomEffect.alphaPopupEffect,
    closing: UICustomEffect.yPosDown100CloseEffect,
    overlay: false,
    center: false,
  },
) {
  static Show = (text = '', ms = STAY) => LabelAlert.open({ text, ms });
  declare Data: { text: string; ms: number };

  override commitData(): void {
    this.width = WIDEST;
    this.TxtLabel.text = this.Data.text;
    this.width = Math.max(NARROWEST, this.TxtLabel.textWidth + 2 * MARGIN.x + 1);
    this.height = this.TxtLabel.textHeight + 2 * MARGIN.y;
    this.x = (GameConfig.gameWidth - this.width) / 2;
  }

  override onOpened(): void {
    UpdateManager.instance.delayCall(this, this.hide, this.Data.ms);
  }
}
