/*
 * Sells discounted packages for money, one tab for each. The index in #chosen is the page's only
 * state of its own, and the package is looked up from it in this.Data whenever it is needed.
 * Picking a tab stores the index, rebuilds the tabs and draws the package. New data goes through
 * the same path, and buying hands the chosen package to GlobalModel as a recharge.
 */
import { ChipRender } from '#controls/ChipRender';
import { CustomAlert } from '#controls/CustomAlert';
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import { brushText, ground, mainButton, softText, struckText } from '#controls/kit';
import { onPick } from '#controls/lists';
import { puList } from '#data/addresses/puList';
import type { AccChargeGiftInSmallValue } from '#data/messages/modules/puList';
import { box, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import { activityLayout, activityPage } from '../activityPage';

/**
 * Also the default for a package without a state, so missing data shows as not for sale.
 */
const SOLD = 0;

/** Packages for money at a discount, one of which is looked at. */
export default class RechargePackageView extends activityPage(
  puList.RechargePackReq,
  viewOf(
    activityLayout(
      'RechargePackageView',
      list('TabList', {
        itemRender: ChipRender,
        vertical: false,
        gapX: 8,
        left: 4,
        right: 4,
        top: 4,
        height: 48,
      }),
      box(
        '',
        { left: 2, right: 2, top: 62, bottom: 100 },
        ground('row'),
        brushText('Tips1', { centerX: 0, top: 26, fontSize: 52, color: '#a8321f' }),
        softText('Tips2', { centerX: 0, top: 98 }),
        list('RewardList', {
          itemRender: GoodsItemRender,
          repeatX: 3,
          gapX: 32,
          gapY: 12,
          centerX: 0,
          top: 148,
          bottom: 16,
          width: 364,
        }),
      ),
      mainButton('Buy', '', { centerX: 0, bottom: 34, width: 240 }),
      struckText('OriginalPrice', { centerX: 0, bottom: 2 }),
    ),
  ),
) {
  #chosen = 0;

  override initEvent(): void {
    onPick(this.TabList, this, (_tab, index) => this.onSelectTab(index));
    this.Buy.addEventListener('click', this, this.onClickBuy);
  }

  override commitData(): void {
    const { isPopup, name = '', values } = this.Data;
    const discount = values[0]?.discount;
    // Runs with every commit, so the alert comes up again whenever new data still has isPopup at
    // 1. The discount named is that of the first package, whichever tab is open.
    if (isPopup === 1 && discount)
      CustomAlert.Show({ title: name, text: text('puList_getdiscountprivilege', discount) });
    // Keeps the open tab if its index still exists. With index 2 open and just two packages in the
    // new data, the lookup gives undefined and the first tab is chosen.
    this.onSelectTab(this.#package ? this.#chosen : 0);
  }

  /** What is on sale calls nobody. */
  override isWaiting(): boolean {
    return false;
  }

  /**
   * The tabs are replaced as a whole, because the selected mark is part of their data. #chosen
   * must be set before #draw, which finds its package through it.
   */
  protected onSelectTab(index: number): void {
    this.#chosen = index;
    this.TabList.array = this.Data.values.map(({ name = '' }, tab) => ({ name, selected: tab === index }));
    this.#draw();
  }

  /**
   * Relies on a package being there. Without one, #draw falls back to SOLD and disables the
   * button. The price comes from needNum in the package itself.
   */
  protected onClickBuy(): void {
    const { chargeId = '', needNum, gid, name } = this.#package!;
    GlobalModel.instance.doRecharge(chargeId, needNum, gid, this.entry.pid, name);
  }

  /**
   * Looked up afresh on each use, so it can't point to a package from older data. It is undefined
   * when the list is empty or the index is past its end.
   */
  get #package(): AccChargeGiftInSmallValue | undefined {
    return this.Data.values[this.#chosen];
  }

  /**
   * Draws an empty page if there is no package: the defaults clear the texts and disable the
   * button. An empty discount stays empty in both tips, and an original price of 0 leaves the
   * struck line blank.
   */
  #draw(): void {
    const { discount = '', rewards, state = SOLD, needNum, originalPrice = 0 } = this.#package ?? {};
    this.Tips1.text = discount && text('puList_discountbuy', discount);
    this.Tips2.text = discount && text('puList_getdiscount', discount);
    this.RewardList.array = ResourceHelper.itemStrToValue(rewards) ?? [];
    this.Buy.label = state === SOLD ? text('puList_ygm') : text('puList_sdy', needNum);
    this.Buy.disabled = state === SOLD;
    this.OriginalPrice.text = originalPrice ? text('puList_originalprice', originalPrice) : '';
  }
}
