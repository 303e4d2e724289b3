/*
 * Draws one cell of the handbook's grid and lets it swell a little while it is pressed. The frame
 * holds a hero card and an item cell on top of each other, and commitData shows the one that fits
 * the entry. Whether the player has had the entry decides the fading, the label and its colour.
 */
import { HeroCard } from '#controls/heroes/HeroCard';
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import { colors, paperText } from '#controls/kit';
import { ResourceType } from '#data/ResourceType';
import { box, dialog, view } from '#engine/layout';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { itemOf } from '#helpers/items';
import { text } from '#helpers/text';
import type { HandbookData } from './HandbookData';

const PRESSED = 1.1;

/** Half the colour is gone and some of the light: the quality can still be told. */
const faded = [
  [0.46, 0.2, 0.04, 0, 0],
  [0.1, 0.56, 0.04, 0, 0],
  [0.1, 0.2, 0.4, 0, 0],
  [0, 0, 0, 1, 0],
].flat();

/** An entry of the handbook; what the player never had is faded. */
export class HandbookGoodsItemRender extends viewOf(
  dialog(
    'HandbookGoodsItemRender',
    { width: 92, height: 144 },
    box(
      'Frame',
      { width: 84, height: 112, centerX: 0, y: 59, anchorX: 0.5, anchorY: 0.5 },
      view('Hero', HeroCard, {}),
      view('Item', GoodsItemRender, { y: 14, scaleX: 0.84, scaleY: 0.84, IsShow: false }),
    ),
    paperText('IfHave', { centerX: 0, bottom: 2, fontSize: 18 }),
  ),
) {
  declare Data: HandbookData;

  override initEvent(): void {
    this.addEventListener('mousedown', this, this.grow, [PRESSED]);
    this.addEventListener('mouseup', this, this.grow, [1]);
    // Whoever drags the pointer off the cell releases it elsewhere, so without this the cell could
    // stay enlarged.
    this.addEventListener('mouseout', this, this.grow, [1]);
  }

  override commitData(): void {
    const { resourceValue: value, ifGray } = this.Data;
    const isHero = value.bid === ResourceType.HeroBid;
    this.Hero.visible = isHero;
    this.Item.visible = !isHero;
    // Without an item row the card falls back to quality 1.
    if (isHero) this.Hero.Data = { id: value.id, quality: itemOf(value)?.quality ?? 1 };
    else this.Item.Data = value;
    // A cell can be given another entry, so the filter has to be taken off as well as put on.
    this.Frame.filters = ifGray ? [faded] : undefined;
    this.IfHave.text = text(ifGray ? 'handbook_notowned' : 'handbook_owned');
    this.IfHave.color = colors.paper[ifGray ? 'bad' : 'good'];
  }

  protected grow(size: number): void {
    // A quick tap releases before the 100 ms are over; the growing must end before the shrinking
    // starts.
    Tween.clear(this.Frame);
    Tween.to(this.Frame, { scaleX: size, scaleY: size }, 100);
  }
}
