/*
 * Puts one kind of goods on sale at a chosen price and count. Opening resets the choice and leaves
 * the prices unknown; ask requests them, and the TransferData event builds the PriceSteps that the
 * price buttons move through. Changes end in #draw, which derives the texts, the fee and the
 * button states from #prices and #count. Confirming passes a chain of checks before #sell sends
 * the listing, and TransactionSellPopup hides this popup once the market reports success.
 */
import { listingFee } from '#data/marketFees';
import type { BusinessValue } from '#data/messages/transaction';
import type { Button } from '#engine/Button';
import { box, caption, checkBox, dialog } from '#engine/layout';
import { timer } from '#engine/Timer';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { CustomAlert } from '#controls/CustomAlert';
import {
  dialogPaper,
  ground,
  heading,
  kit,
  mainButton,
  numberText,
  paperText,
  pictureButton,
  plainButton,
  softText,
} from '#controls/kit';
import { keepAsking, popup } from '#controls/Popup';
import { currency } from './currency';
import { goodsBlock, showGoods } from './goods';
import { claimArrears, offerShop } from './openShop';
import { PriceSteps } from './prices';

/** A price button that is held so long jumps to its end. */
const HOLD = 3000;

/** A number between two buttons that change it. */
const stepper = <const Less extends string, const Value extends string, const More extends string>(
  less: Less,
  value: Value,
  more: More,
  top: number,
) =>
  box(
    '',
    { left: 120, top, width: 270, height: 56 },
    pictureButton(less, 'btn_minus', { left: 0, centerY: 0 }),
    box(
      '',
      { left: 66, right: 66, top: 0, bottom: 0 },
      ground('input'),
      heading(value, { centerX: 0, centerY: 0 }),
    ),
    pictureButton(more, 'btn_plus', { right: 0, centerY: 0 }),
  );

/** Puts something on sale: at which price, and how many. */
export class TransactionShelvesPopup extends popup(
  viewOf(
    dialog(
      'TransactionShelvesPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: caption('transaction_sj'), width: 560, height: 700 },
        goodsBlock(
          { attribute: 'ShuxName', value: 'ShuxNum', info: 'MiaoShu' },
          { left: 30, right: 30, top: 88, height: 200 },
        ),
        paperText('Danj', { text: caption('transaction_dj'), left: 44, top: 316 }),
        stepper('Reduce', 'Glods', 'Add', 302),
        softText('Tuij', { left: 402, top: 318, fontSize: 18 }),
        paperText('TuijText', { text: caption('transaction_sl'), left: 44, top: 386 }),
        stepper('NumReduce', 'Nums', 'NumAdd', 372),
        numberText('ZGlod', { left: 44, top: 446, fontSize: 24 }),
        softText('SxfNum', { right: 44, top: 450 }),
        box(
          'BuyBack',
          { left: 30, right: 30, top: 490, height: 84 },
          ground('row'),
          checkBox('isSj', { skin: kit('check'), left: 14, centerY: 0 }),
          paperText('isSjText', { text: caption('transaction_zdhswb'), left: 66, top: 14, fontSize: 20 }),
          softText('SeDese', { text: caption('transaction_hshd'), left: 66, top: 46 }),
          numberText('SeGold', { left: 166, top: 46, fontSize: 20 }),
        ),
        plainButton('No', caption('transaction_qx'), { left: 64, bottom: 32, width: 190 }),
        mainButton('Yes', caption('transaction_sj'), { right: 64, bottom: 32, width: 190 }),
      ),
    ),
  ),
  { life: 'kept', closedBy: ['Close', 'No'] },
) {
  static Show = (goods: BusinessValue) => TransactionShelvesPopup.open(goods);
  declare Data: BusinessValue;
  /** None until the market has told what these goods may cost. */
  #prices: PriceSteps | undefined;
  /**
   * Stays between 1 and the number owned, or at 0 when nothing is owned.
   */
  #count = 0;

  override initEvent(): void {
    // The methods themselves are handed over, not arrow functions around them, because release
    // clears the timers by these same references.
    this.#holds(this.Reduce, this.toLowest);
    this.#holds(this.Add, this.toHighest);
    this.Reduce.addEventListener('click', this, this.lower);
    this.Add.addEventListener('click', this, this.raise);
    this.NumReduce.addEventListener('click', this, this.change, [-1]);
    this.NumAdd.addEventListener('click', this, this.change, [1]);
    this.Yes.addEventListener('click', this, this.confirm);
    keepAsking(this, () => this.ask());
    this.hear(GlobalModel.instance, 'TransferData', this.price);
    // If the popup is removed while a button is still held, no mouseup need follow; without this
    // the jump would still come after HOLD.
    this.addEventListener('removed', this, this.release);
  }

  override commitData(): void {
    const { res } = this.Data;
    // Prices of the goods shown before must not be used for these. Dropping them also disables the
    // buttons in #draw and makes ask send a request.
    this.#prices = undefined;
    this.#count = Math.min(res?.num ?? 0, 1);
    this.isSj.selected = true;
    showGoods(this, { attribute: this.ShuxName, value: this.ShuxNum, info: this.MiaoShu }, this.Data);
    this.#draw();
  }

  /** What was chosen since the answer came stays as it is. */
  protected ask(): void {
    if (!this.#prices) GlobalModel.instance.doBusGlod(this.Data.res?.id ?? 0);
  }

  /**
   * The event carries the recommended price alone; the two bounds are read from GlobalModel, so
   * they must be set there before the event is sent. An answer replaces the earlier steps along
   * with the price chosen in them.
   */
  protected price(recommended: number): void {
    const { goldButt, goldTop } = GlobalModel.instance;
    this.#prices = new PriceSteps(recommended, goldButt, goldTop);
    this.#draw();
  }

  // Price and count

  protected lower(): void {
    // Before the prices are known this changes nothing and merely redraws; the other three price
    // methods behave alike.
    this.#prices?.lower();
    this.#draw();
  }
  protected raise(): void {
    this.#prices?.raise();
    this.#draw();
  }
  protected toLowest(): void {
    this.#prices?.toLowest();
    this.#draw();
  }
  protected toHighest(): void {
    this.#prices?.toHighest();
    this.#draw();
  }
  protected change(by: number): void {
    const owned = this.Data.res?.num ?? 0;
    // The lower bound is 1 or, with nothing owned, 0. Owning 5, a step up from 5 stays at 5 and a
    // step down from 1 stays at 1; owning 0, the result is 0 either way.
    this.#count = Math.min(Math.max(this.#count + by, Math.min(owned, 1)), owned);
    this.#draw();
  }

  #holds(button: Button, jump: () => void): void {
    // The jump is timed from the press. Letting go or leaving the button before HOLD has passed
    // cancels it, so a short press counts as a click alone.
    button.addEventListener('mousedown', this, () => timer.once(HOLD, this, jump));
    for (const end of ['mouseup', 'mouseout'] as const) button.addEventListener(end, this, this.release);
  }
  /**
   * Clears both timers without asking which button was held, so it serves the two buttons and the
   * removal of the popup alike.
   */
  protected release(): void {
    timer.clear(this, this.toLowest);
    timer.clear(this, this.toHighest);
  }

  #draw(): void {
    // The defaults merely keep the arithmetic going before an answer; isKnown decides below
    // whether price, total and fee are shown at all.
    const { price = 0, percent = 100 } = this.#prices ?? {};
    const total = price * this.#count;
    const isKnown = this.#prices !== undefined;
    for (const button of [this.Reduce, this.Add, this.NumReduce, this.NumAdd, this.Yes])
      button.disabled = !isKnown;
    this.Glods.text = isKnown ? String(price) : '…';
    this.Tuij.text = text('transaction_tjjg', percent);
    this.Nums.text = String(this.#count);
    this.ZGlod.text = isKnown ? text('transaction_zj', total) + currency() : '';
    // The fee is worked out from the total and not from one piece: 4 pieces at 30 pass 120 to
    // listingFee, with whether passcheckDay is above 0.
    const hasPass = (DataManager.businessInfo?.passcheckDay ?? 0) > 0;
    this.SxfNum.text = isKnown ? text('transaction_sxf', listingFee(total, hasPass)) : '';
    this.BuyBack.visible = isKnown && this.#buysBack && GlobalModel.instance.goldDese > 0;
    this.SeGold.text = StringHelper.formatNumber6(this.#buyBack) + currency();
  }

  // Selling

  protected confirm(): void {
    const { businessInfo: info, businessSell: shop } = DataManager;
    // The confirm button is disabled while prices are unknown, but not for a count of 0, so that
    // case has to be stopped here.
    if (!this.#prices || this.#count === 0) return;
    // The order decides what the player hears first: arrears, then a shop that is not open, then
    // full shelves, such as 4 listings in 4 slots. The question about buying back comes last, when
    // none of these stands in the way.
    if (info?.arrearsNum) claimArrears(info.arrearsNum);
    else if (info?.isOpen !== 1) offerShop();
    else if (shop && shop.sellValues.length >= shop.upNum) speaker.toast(text('transaction_sjslym'));
    else if (this.isSj.selected && this.#buysBack) this.#confirmBuyBack();
    else this.#sell(0);
  }

  #confirmBuyBack(): void {
    CustomAlert.Show({
      title: text('transaction_sj'),
      text: text('transaction_xthsts', this.#buyBack),
      confirm: text('transaction_tsqueding'),
      cancel: text('transaction_qx'),
      done: (isSure) => {
        // The checkbox is read when the answer comes and sent as 1 or 0.
        if (isSure) this.#sell(Number(this.isSj.selected));
      },
    });
  }

  #sell(buyBack: number): void {
    const { res } = this.Data;
    // Checked again because the answer to the question arrives later, and commitData may have
    // dropped the prices by then.
    if (!res || !this.#prices) return;
    GlobalModel.instance.doBusSellUp(res.bid, res.id, res.tid, this.#count, this.#prices.price, buyBack);
  }

  /** Whether the market takes what nobody wants, and what it gives for it. */
  get #buysBack(): boolean {
    return (DataManager.businessInfo?.isGc ?? 0) !== 0;
  }
  /**
   * goldDese counts for one piece, so 3 pieces at 8 make 24.
   */
  get #buyBack(): number {
    return GlobalModel.instance.goldDese * this.#count;
  }
}
