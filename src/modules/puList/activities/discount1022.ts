/*
 * Lists exchanges, asks how many the player wants and sends the claim. A row only fires "buy" with
 * its offer; the page checks that one unit can be paid, works out the largest possible number and
 * opens a popup, whose answer goes to exchange. There the whole cost is checked again for the
 * chosen number. Costs arrive as text and are read anew by costOf wherever they are needed, and
 * the shape of the cost decides how the gold in consOpNum is understood.
 */
import { HItemListRender4 } from '#controls/items/strips';
import { ground, colors, numberText, plainButton, softText, struckText } from '#controls/kit';
import { hearCells, showRows } from '#controls/lists';
import { NumAddCutPopup } from '#controls/quantity/NumAddCutPopup';
import { hasGold, UseItemAlert } from '#controls/sources/UseItemAlert';
import { puList } from '#data/addresses/puList';
import type { ResourceValue } from '#data/messages/common';
import type { AccSaleShopValue } from '#data/messages/modules/puList';
import { ResourceType } from '#data/ResourceType';
import { box, caption, hbox, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { ownedOf } from '#helpers/items';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';
import { activityLayout, activityPage } from '../activityPage';
import { BANNER, banner, periodLine, showPeriod } from '../banner';

/**
 * A cost that cannot be read becomes an empty list, so callers need to handle only "no first
 * item".
 */
const costOf = ({ consItems }: AccSaleShopValue): ResourceValue[] =>
  ResourceHelper.itemStrToValue(consItems) ?? [];

/** The gold price of what costs nothing but gold. Beside it `consOpNum` is what it was before. */
function pureGold(offer: AccSaleShopValue): number | undefined {
  // A cost of 80 gold alone gives 80. Gold together with another item, another item alone, or an
  // empty cost gives undefined.
  const [first, ...more] = costOf(offer);
  const isGold = first?.bid === ResourceType.ResourceBid && first.id === ResourceType.GoldID;
  return isGold && !more.length ? first.num : undefined;
}

/** What is given for what; "buy" is fired with it. */
class DiscountRender extends viewOf(
  box(
    'DiscountRender',
    { width: 584, height: 108 },
    ground('row'),
    view('Exchange', HItemListRender4, { left: 18, top: 10 }),
    hbox(
      '',
      { right: 158, top: 16, height: 30, gap: 4, align: 'middle' },
      softText('SyNum', { text: caption('puList_sycs') }),
      numberText('Numb'),
    ),
    softText('', { text: caption('puList_xh'), left: 18, top: 68 }),
    view('Consumption', HItemListRender4, { left: 66, top: 58 }),
    numberText('BuyNum', { right: 158, top: 66, fontSize: 20 }),
    struckText('Xtiao', { right: 158, top: 66 }),
    plainButton('Buy', caption('puList_duihuan'), { width: 128, height: 56, right: 16, centerY: 0 }),
  ),
) {
  declare Data: AccSaleShopValue;

  override initEvent(): void {
    this.Buy.addEventListener('click', this, () => this.dispatchEvent('buy', [this.Data]));
  }

  override commitData(): void {
    const { consItems, consOpNum, rewards, cnum, num } = this.Data;
    // This decides what consOpNum means. Where gold is the whole cost it is the old price and
    // appears struck through; otherwise it is gold to be paid on top and appears with a "+". One
    // of the two labels is therefore always empty.
    const isLowered = pureGold(this.Data) !== undefined;
    this.Exchange.setData(undefined, rewards, 250, 40);
    this.Consumption.setData(undefined, consItems, 280, 40);
    this.Numb.text = `${cnum}/${num}`;
    this.Numb.color = colors.paper[cnum > 0 ? 'good' : 'bad'];
    const gold = consOpNum > 0 ? text('puList_dsyb', consOpNum) : '';
    this.Xtiao.text = isLowered ? gold : '';
    this.BuyNum.text = isLowered || !gold ? '' : `+${gold}`;
  }
}

/** Exchanges at a discount, so many of each. */
export default class DiscountView extends activityPage(
  puList.accSaleShop,
  viewOf(
    activityLayout(
      'DiscountView',
      banner('Desc', periodLine('hdsj', 'startTime', 'endTime')),
      list('DiscounList', {
        left: 2,
        right: 2,
        top: BANNER,
        bottom: 0,
        itemRender: DiscountRender,
        repeatX: 1,
        gapY: 8,
      }),
    ),
  ),
) {
  override initEvent(): void {
    hearCells(this.DiscounList, 'buy', this, this.onBuy);
  }

  override commitData(): void {
    const { desc = '', values } = this.Data;
    this.Desc.text = desc;
    showPeriod(this.startTime, this.endTime, this.Data);
    showRows(this.DiscounList, values);
  }

  protected onBuy(offer: AccSaleShopValue): void {
    const [first] = costOf(offer);
    // An offer without a readable cost is turned away like one that is used up, which also
    // guarantees a first item for the division below.
    if (offer.cnum <= 0 || !first) return speaker.toast(text('puList_dhcsno'));
    if (!canPay([first])) return;
    // With 5 exchanges left, 230 owned and a price of 50 each, the maximum is min(5, 4) = 4. Only
    // the first item of the cost sets this bound; exchange checks the rest.
    const maximum = Math.min(offer.cnum, Math.floor(ownedOf(first) / first.num));
    NumAddCutPopup.Show({
      title: text('puList_zkd'),
      text: text('puList_zkdgm', maximum),
      maximum,
      price: pureGold(offer) ?? offer.consOpNum,
      currency: '元宝',
      // The offer is kept from the click, while count and gold come from the popup.
      done: (count, gold) => this.exchange(offer, count, gold),
    });
  }

  protected exchange(offer: AccSaleShopValue, num: number, gold: number): void {
    // Written as !(num > 0) so that NaN is refused too, not just 0 and negative numbers. canPay
    // multiplies every item by num and stops at the first that is short; hasGold then covers the
    // gold named by the popup, which the item list may not contain.
    if (!(num > 0) || !canPay(costOf(offer), num) || !hasGold(gold)) return;
    const { eid } = offer;
    // Finds the offer by eid in the values it is handed instead of lowering the one that was
    // clicked, and does nothing if that offer is gone.
    const change = ({ values }: { values: AccSaleShopValue[] }): void => {
      // The page may have been renewed under the question.
      const current = values.find((one) => one.eid === eid);
      if (current) current.cnum -= num;
    };
    this.claim(puList.accSaleShopGet, { eid, num }, { title: 'puList_gmcg', change });
  }
}

/** Where something is short, the player is shown how to get it. */
const canPay = (cost: readonly ResourceValue[], times = 1): boolean =>
  cost.every(({ bid, id, num }) => UseItemAlert.CheckShow(`${bid},${id}`, num * times));
