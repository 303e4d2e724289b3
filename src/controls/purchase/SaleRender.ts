/*
 * Draws one article for sale with its limit and price, and marks it when it is sold or wanted.
 * `commitData` turns the strings of the record into resource values and writes the parts anew, so
 * that a place can be used for one record after another. The price comes last, as its colour
 * depends on what the player owns and its fitting on the text.
 */
import { box, dialog, hbox, image, label, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ownedOf } from '#helpers/items';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { StringHelper } from '#helpers/StringHelper';
import { GoodsItemRender } from '../items/GoodsItemRender';
import { fit } from '../items/itemCell';
import { showSmallIcon, smallIcon } from '../items/smallIcon';
import { colors, ground, inkText, kit, numberText, outline, softText } from '../kit';

/** Something on sale. */
export interface Sale {
  /** "kind,id,count" */
  goods: string;
  /**
   * In the same form as `goods`; its count is what the player pays.
   */
  price: string;
  /** How often it can be bought, and by whom. */
  limit?: string;
  level?: string;
  isSold?: boolean;
  /** The player has come for it. */
  isWanted?: boolean;
}

/**
 * The width also decides how much room the price gets.
 */
const SIZE = { width: 140, height: 182 } as const;

/** What is on sale and its price, red for who can't pay it; an empty place without a record. */
export class SaleRender extends viewOf(
  dialog(
    'SaleRender',
    SIZE,
    ground('row'),
    image('Wanted', { skin: kit('select_bg'), left: 0, right: 0, top: 0, bottom: 0 }),
    view('Content', GoodsItemRender, { x: 20, y: 10 }),
    inkText('Level', { left: 8, top: 6, fontSize: 18, bold: true, color: colors.ink.number, ...outline(4) }),
    softText('Tips', { centerX: 0, top: 114, fontSize: 18 }),
    hbox(
      'PriceBox',
      { centerX: 0, bottom: 10, height: 28, gap: 4, align: 'middle' },
      smallIcon(28),
      numberText('Price'),
    ),
    box(
      'Sold',
      { centerX: 0, top: 36, width: 96, height: 46, rotation: -12 },
      image('', { skin: kit('btn_done'), left: 0, right: 0, top: 0, bottom: 0 }),
      label('', { text: '已购', centerX: 0, centerY: 0, fontSize: 24, bold: true, color: colors.paper.bad }),
    ),
  ),
) {
  declare Data: Sale | undefined;

  override initUI(): void {
    this.Content.IsShow = false;
  }

  override commitData(): void {
    // What a record leaves out gets a plain default, so no text or mark stays from the record
    // drawn here before.
    const { goods, price, limit = '', level = '', isSold = false, isWanted = false } = this.Data ?? {};
    const cost = ResourceHelper.itemStrToValueAtOnce(price);
    // Set before the early return, so that an empty place vanishes and one that is filled again
    // comes back.
    this.alpha = this.Data ? 1 : 0;
    if (!cost) return;
    this.Content.Data = ResourceHelper.itemStrToValueAtOnce(goods);
    this.Content.alpha = isSold ? 0.35 : 1;
    this.Sold.visible = isSold;
    this.Wanted.visible = isWanted;
    this.Tips.text = limit;
    this.Level.text = level;
    showSmallIcon(this, cost);
    this.Price.text = StringHelper.formatNumber(cost.num);
    // Owning exactly the price is enough.
    this.Price.color = colors.paper[ownedOf(cost) >= cost.num ? 'good' : 'bad'];
    // The price gets 140 - 50 = 90 of the width; the rest is for the icon of 28, the gap of 4 and
    // 18 of margin. It must follow the text that it fits.
    fit(this.Price, SIZE.width - 50, [22, 18]);
  }
}
