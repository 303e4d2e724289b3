import { label, box } from '#engine/layout';
import { viewOf } from '#engine/View';
import { GameConfig } from '#managers/GameConfig';
import { UICustomEffect } from '#managers/UICustomEffect';
import { UpdateManager } from '#managers/UpdateManager';
import { colors, ground } from './kit';
import { popup } from './Popup';

const STAY = 1000;
/** Reaches over the sides of what lies below, so that nobody takes a short message for its title. */
const WIDTH = 500;
/** Room around the text. */
const MARGIN = { x: 44, y: 18 };

/** A short message that goes by itself and keeps nobody from tapping on. */
export class LabelAlert extends popup(
  viewOf(
    box(
      'LabelAlert',
      { y: 360, width: WIDTH, zOrder: 20, tappable: false },
      ground('toast'),
      label('TxtLabel', {
        fontSize: 24,
        color: colors.ink.text,
        align: 'center',
        wrap: true,
        leading: 4,
        left: MARGIN.x,
        right: MARGIN.x,
        centerY: 0,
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
    this.TxtLabel.text = this.Data.text;
    this.height = this.TxtLabel.textHeight + 2 * MARGIN.y;
    this.x = (GameConfig.gameWidth - WIDTH) / 2;
  }

  override onOpened(): void {
    UpdateManager.instance.delayCall(this, this.hide, this.Data.ms);
  }
}
