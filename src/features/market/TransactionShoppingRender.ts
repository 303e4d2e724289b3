/*
 * Draws one cell of a market shelf. `Data` decides among three looks: a record with an `item` is
 * goods on sale, a record without one is an empty place, and no record at all is a place still to
 * be bought, at `slotPrice()`. `commitData` writes each label and skin anew, so a cell that showed
 * goods before can take any other state. A tap on the name hands the item on to
 * `TransactionDetPopup`, but only while `isShow` is set.
 */
import { SALE_TIME, shelf } from '#data/marketFees';
import type { TransactionData } from '#data/popupRecords';
import { dialog, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { iconOf, itemOf } from '#helpers/items';
import { amountAt } from '#helpers/prices';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { fit } from '#controls/items/itemCell';
import {
  colors,
  ground,
  kit,
  numberText,
  paperText,
  qualityColor,
  qualitySkin,
  softText,
} from '#controls/kit';
import { showGoldPrice } from '#controls/quantity/countPopup';
import { priced } from './currency';
import { TransactionDetPopup } from './TransactionDetPopup';

const WIDTH = 172;
const SLOT_PRICE = 7014;

/** What the next place on the shelf costs. */
export function slotPrice(): number {
  // The price grows by one `amountAt(SLOT_PRICE)` with each place: with `upNum` 5 and 3 free
  // places, the next one costs 5 + 1 - 3 = 3 times that amount.
  return amountAt(SLOT_PRICE) * ((DataManager.businessSell?.upNum ?? 0) + 1 - shelf.free);
}

/** Goods on sale, an empty place on the shelf or, without a record, the place that can be added. */
export class TransactionShoppingRender extends viewOf(
  dialog(
    'TransactionShoppingRender',
    { width: WIDTH, height: 165 },
    ground('row'),
    image(
      'ThisImg',
      { left: 12, top: 38, width: 72, height: 72 },
      image('Icon', { width: 72, height: 72 }),
      image('Plus', { skin: kit('btn_plus'), centerX: 0, centerY: 0, width: 44, height: 44 }),
    ),
    paperText('Name', {
      left: 0,
      right: 0,
      top: 0,
      height: 38,
      align: 'center',
      valign: 'middle',
      bold: true,
    }),
    softText('Num', { left: 88, top: 62, fontSize: 18 }),
    softText('OriginalGold', { left: 0, right: 0, bottom: 31, align: 'center', fontSize: 18 }),
    numberText('Glod', { left: 0, right: 0, bottom: 8, align: 'center', fontSize: 20 }),
    image('Select', { skin: kit('select'), left: 0, right: 0, top: 0, bottom: 0, tappable: false }),
  ),
) {
  declare Data: TransactionData | undefined;
  /** Whether they are for the player to buy: then a tap on the name tells more about them. */
  isShow = true;

  override initEvent(): void {
    this.Name.addEventListener('click', this, this.showDetail);
  }

  override commitData(): void {
    const goods = this.Data?.item;
    const item = goods?.res && itemOf(goods.res);
    const { originalPrice = 0, buyGold = 0, inTime = 0, res } = goods ?? {};
    this.Select.visible = this.Data?.slect ?? false;
    this.Plus.visible = !this.Data;
    this.ThisImg.skin = item ? qualitySkin('item_bg', item.quality) : kit('slot');
    // Without goods there is no number beside the picture, so it moves to the middle; `undefined`
    // gives it back to `left`.
    this.ThisImg.centerX = goods ? undefined : 0;
    this.Icon.skin = item ? iconOf(item) : '';
    this.Name.text = goods ? (item?.name ?? '') : text(this.Data ? 'transaction_qsj' : 'transaction_js');
    this.Name.color = item ? qualityColor(item.quality, 'paper') : colors.paper.soft;
    this.Name.underline = goods !== undefined && this.isShow;
    this.Num.text = res && res.num > 0 ? text('transaction_slds', StringHelper.formatNumber(res.num)) : '';
    // Goods that aren't for the player to buy pass 0 as the amount, though their price is still
    // written.
    if (goods) showGoldPrice(this.Glod, priced(buyGold), this.isShow ? buyGold : 0);
    else showGoldPrice(this.Glod, this.Data ? '' : text('transaction_dsyb', slotPrice()), slotPrice());
    this.#drawOriginal(originalPrice > 0 && originalPrice !== buyGold ? priced(originalPrice) : '');
    // Must follow `#drawOriginal`, which sets the same label and would wipe this notice. Both
    // sides are in seconds; a record without `inTime` counts as 0 and gets no notice.
    if (inTime > 0 && inTime + SALE_TIME < Date.now() / 1000)
      this.OriginalGold.text = text('transaction_ydq');
    // Fitting comes last because it depends on the final texts. `Num` starts at 88, so 172 - 94 =
    // 78 leaves 6 free at the right.
    fit(this.Name, WIDTH - 16, [20, 16]);
    fit(this.Num, WIDTH - 94, [18, 14]);
    fit(this.Glod, WIDTH - 12, [20, 16]);
  }

  protected showDetail(): void {
    if (this.isShow && this.Data?.item) TransactionDetPopup.Show(this.Data.item);
  }

  /** The price before, struck through. */
  #drawOriginal(price: string): void {
    const { OriginalGold: label } = this;
    label.text = price;
    // The line of the previous price has to go first, also when the new price is empty.
    label.graphics.clear();
    // Measured after the text is set: a text 80 wide gets a line of 88, starting at (172 - 88) / 2
    // = 42.
    const width = label.textWidth + 8;
    if (price) label.graphics.rectangle((WIDTH - width) / 2, 12, width, 2, colors.paper.bad);
  }
}
