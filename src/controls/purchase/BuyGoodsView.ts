import { box, caption, dialog, hbox } from '#engine/layout';
import { viewOf } from '#engine/View';
import type { TableRow } from '#data/content';
import { fullBags } from '#data/fullBags';
import type { ResourceValue } from '#data/messages/common';
import { roomFor } from '#helpers/bagRoom';
import { itemOf, ownedOf } from '#helpers/items';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { CountStepper } from '../CountStepper';
import { goOnAt, GuidePopup } from '../GuidePopup';
import { showItem } from '../items/itemCell';
import { itemHead, showItemHead } from '../items/itemHead';
import {
  colors,
  countRow,
  dialogPaper,
  mainButton,
  numberText,
  paperText,
  plainButton,
  softText,
} from '../kit';
import { LabelAlert } from '../LabelAlert';
import { popup } from '../Popup';
import { RewardPopup } from '../rewards/RewardPopup';
import { UseItemAlert } from '../sources/UseItemAlert';

const steps = { Reduce10: -10, Reduce: -1, Add: 1, Add10: 10 };
/** For goods that can be bought without end. */
const UNLIMITED = 99_999_999;
/** Currencies that go by the number of another item. */
const paidWith: Readonly<Record<number, string>> = { 71086: '6,12083' };
/** The place in the player's first times that pays for the piece that a lesson leads to. */
const GUIDED_PURCHASE = 4;

/** Sells what a row of the shop offers. */
export class BuyGoodsView extends popup(
  viewOf(
    dialog(
      'BuyGoodsView',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('shop_buyshop'), height: 496 },
        itemHead({ left: 32, right: 32, top: 88 }),
        softText('BuyNum', { centerX: 0, top: 222 }),
        box('', { left: 0, right: 0, bottom: 176 }, countRow(steps)),
        hbox(
          '',
          { centerX: 0, bottom: 120, align: 'middle' },
          paperText('Currency', { fontSize: 24 }),
          numberText('Price', { fontSize: 24 }),
        ),
        plainButton('Cancel', caption('shop_cancel'), { left: 60, bottom: 32, width: 190 }),
        mainButton('Buy', caption('shop_buy'), { right: 60, bottom: 32, width: 190 }),
      ),
    ),
  ),
  { life: 'kept', closedBy: ['Close', 'Cancel'] },
) {
  /** With the key of the row and how many of it the player has bought already; `most` can be bought at once. */
  static Show(row: number, bought: number, most = UNLIMITED): void {
    if (DataManager.getJsonItem('JsonShop', row)) this.open({ row, bought, most });
  }
  declare Data: { row: number; bought: number; most: number };
  #stepper = new CountStepper(this, steps, () => this.#drawPrice());

  override initEvent(): void {
    this.Buy.addEventListener('click', this, this.buy);
    this.Add10.addEventListener('click', this, this.goToEnd);
    this.Border.addEventListener('click', this, this.showDetail);
  }

  override commitData(): void {
    const left = leftOf(this.#row, this.Data.bought);
    showItemHead(this, this.#goods);
    if (this.#goods.num > 1) this.Name.text += ` ×${this.#goods.num}`;
    this.BuyNum.text =
      left < UNLIMITED ? DataManager.GetLanguage('shop_currentpurchasabletimes') + String(left) : '';
    this.Currency.text = `${itemOf(this.#cost)?.name ?? ''}：`;
    // With a full bag one can be chosen, and buying it says what is the matter.
    const room = Math.max(1, Math.floor(roomFor(this.#goods.bid) / this.#goods.num));
    this.#stepper.start(Math.min(left, this.Data.most, room));
  }

  override onOpened(): void {
    goOnAt(13403);
  }

  override hide(): void {
    GlobalModel.instance.removeEventListener('getBuyShopSuccess', this, this.onBought);
    super.hide();
  }

  /** What the goods are for may lead elsewhere, so the sale ends. */
  protected showDetail(): void {
    this.hide();
    showItem(this.#goods);
  }

  protected buy(): void {
    const { count } = this.#stepper;
    const { id, purchase_type: type } = this.#row;
    if (count === 0) {
      LabelAlert.Show(DataManager.GetLanguage('shop_insufficientfrequency'));
      return;
    }
    const { bid, id: currency } = this.#cost;
    const { bid: kind, num: pieces } = this.#goods;
    const full = fullBags[kind];
    if (!UseItemAlert.CheckShow(paidWith[currency] ?? `${bid},${currency}`, this.#price)) return;
    if (full && roomFor(kind) < pieces * count) {
      LabelAlert.Show(DataManager.GetLanguage(full));
      return;
    }
    GlobalModel.instance.addEventListener('getBuyShopSuccess', this, this.onBought);
    GlobalModel.instance.doGetBuyShop(id, count, type);
  }

  protected onBought(values: ResourceValue[]): void {
    if (isGift()) DataManager.userValue.ext_First[GUIDED_PURCHASE] = 0;
    this.hide();
    const { GetLanguage } = DataManager;
    RewardPopup.Show(values, GetLanguage('shop_buysuccess'), GetLanguage('shop_getgoods'));
  }

  /** Leaves no rest that would take another tap: below the most that is sold at once or, without one, below what can be had. */
  protected goToEnd(): void {
    const { count, maximum } = this.#stepper;
    const end = this.Data.most < UNLIMITED ? this.Data.most : maximum;
    if (count + steps.Add10 >= end) this.#stepper.count = maximum;
  }

  get #row(): TableRow<'JsonShop'> {
    return DataManager.getJsonItem('JsonShop', this.Data.row)!;
  }
  /** What one purchase brings. */
  get #goods(): ResourceValue {
    return ResourceHelper.itemStrToValueAtOnce(this.#row.purchase_things)!;
  }
  /** What one piece costs. */
  get #cost(): ResourceValue {
    return ResourceHelper.itemStrToValueAtOnce(this.#row.gold_cost)!;
  }

  /** What all the chosen pieces cost. */
  get #price(): number {
    return Math.max(this.#stepper.count - Number(isGift()), 0) * this.#cost.num;
  }

  #drawPrice(): void {
    this.Price.text = String(this.#price);
    this.Price.color = colors.paper[ownedOf(this.#cost) >= this.#price ? 'good' : 'bad'];
  }
}

/** Whether a lesson runs that has the player buy something for the first time. */
const isGift = (): boolean =>
  GuidePopup.instance.isShow && DataManager.userValue.ext_First[GUIDED_PURCHASE] === 1;

function leftOf({ times_limit_every, times_limit }: TableRow<'JsonShop'>, bought: number): number {
  const limits = [times_limit_every, times_limit].filter((limit) => limit > 0);
  return Math.max(0, Math.min(UNLIMITED, ...limits.map((limit) => limit - bought)));
}
