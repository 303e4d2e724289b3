/*
 * Shows the goods of one kind of shop at a time, sells them and asks for others. What is on screen
 * is drawn from the model's MysteryShopInfos in commitData, and taps go back to the model as
 * requests, so the view keeps no goods of its own. A purchase runs from a tapped place through a
 * question to the player and then a second look at the place, since the goods can change in
 * between. The tap guard joins the arrival of goods with the refresh button: showFresh closes it,
 * and refreshGoods does nothing until it opens again.
 */
import { ChipRender } from '#controls/ChipRender';
import { countdownLabel } from '#controls/Countdown';
import { CustomAlert } from '#controls/CustomAlert';
import { mainButton, numberText, softText } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { onPick } from '#controls/lists';
import { type Sale, SaleRender } from '#controls/purchase/SaleRender';
import { hasGold, UseItemAlert } from '#controls/sources/UseItemAlert';
import { TapGuard } from '#controls/TapGuard';
import { modulePage, pageLayout } from '#controls/window';
import { mysteriousShop } from '#data/addresses/mysteriousShop';
import type { ResourceValue } from '#data/messages/common';
import type { CommodityInfo } from '#data/messages/modules/mysteriousShop';
import { list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { itemOf } from '#helpers/items';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';
import type { MysteriousShopModel } from './MysteriousShopModel';

/**
 * Ids of places as the data counts them, from 1, so place 8 stands at index 7 of the list.
 */
const PLACES = [1, 2, 3, 4, 5, 6, 7, 8];
/** So many milliseconds it takes to see new goods. */
const UNSEEN = 400;

/**
 * A sale that remembers its place, so that a tap on the list leads back to the data it was drawn
 * from.
 */
interface PlaceSale extends Sale {
  place: CommodityInfo;
}

/**
 * Only isBuy 1 counts as sold; a missing kind or price becomes an empty string.
 */
const saleOf = (place: CommodityInfo): PlaceSale => ({
  place,
  goods: place.commodityType ?? '',
  price: place.price ?? '',
  isSold: place.isBuy === 1,
});

/** Eight places with goods that can be bought once, and the way to get others there. */
export class MysteriousShopView extends modulePage(
  viewOf(
    pageLayout(
      'MysteriousShopModule',
      { title: '神秘商人' },
      list('TabList', {
        left: 18,
        right: 18,
        top: 76,
        height: 47,
        itemRender: ChipRender,
        vertical: false,
        repeatY: 1,
        gapX: 8,
      }),
      list('Places', {
        left: 18,
        right: 18,
        top: 134,
        height: 372,
        itemRender: SaleRender,
        repeatX: 4,
        gapX: 8,
        gapY: 8,
      }),
      softText('NumDesc', { text: '刷新次数：', left: 28, top: 530 }),
      numberText('Num', { left: 132, top: 529, fontSize: 20 }),
      softText('TimeDesc', { text: '次数恢复：', left: 28, top: 566 }),
      numberText('Time', { left: 132, top: 565, fontSize: 20 }),
      mainButton('BtnBuy', '', { right: 28, bottom: 34, width: 240 }),
    ),
  ),
) {
  declare model: MysteriousShopModel;
  /** Closed for a moment when other goods come: whoever taps on hastily has not seen them, nor that the next ones cost gold. */
  #guard = new TapGuard();
  /**
   * The shop type is read when the callback runs, so it asks for the shop shown then, not the one
   * shown when the countdown began.
   */
  #free = countdownLabel(this.Time, () => this.model.doMysteriousShop(this.model.shopType));

  override initEvent(): void {
    onPick(this.TabList, this, (_tab, index) => this.#turnTo(index));
    // Places without goods are undefined in the list, hence the check. The cast holds because
    // commitData fills the list with nothing but results of saleOf and such gaps.
    onPick(this.Places, this, (sale) => sale && this.#ask((sale as PlaceSale).place));
    this.BtnBuy.addEventListener('click', this, this.refreshGoods);
  }

  /**
   * Draws everything anew from the model, and leaves the screen as it is until the first infos
   * have come.
   */
  override commitData(): void {
    const { MysteryShopInfos: infos, shopType } = this.model;
    if (!infos) return;
    this.TabList.array = infos.mysteryShopType.map((type) => ({
      name: type.shopTypeName ?? '',
      selected: type.shopType === shopType,
    }));
    // Goes by place id rather than by the order of the data. If id 3 is missing, the third slot
    // stays empty and place 4 keeps the fourth.
    this.Places.array = PLACES.map((id) => {
      const place = infos.commodityInfo.find(({ placeId }) => placeId === id);
      return place && saleOf(place);
    });
    const { refreshNumToday, maxRefreshNumToday, refreshNumFree, maxRefreshNumFree } = infos;
    this.Num.text = `${refreshNumToday}/${maxRefreshNumToday}`;
    // Free refreshes are offered first: with 5 of 5 left the label counts them, and at 0 it names
    // the price in gold.
    this.BtnBuy.label =
      refreshNumFree > 0
        ? text('mystery_free', refreshNumFree, maxRefreshNumFree)
        : text('mystery_paid', infos.refreshNeedGold);
    // Stopped on every redraw, or an earlier countdown would run on when the new infos have
    // nothing to recover.
    this.#free.stop();
    const isRecovering = infos.addFreeTime > 0;
    this.TimeDesc.visible = this.Time.visible = isRecovering;
    if (isRecovering) this.#free.start(secondsLeft(infos, infos.addFreeTime));
  }

  /** Other goods have come. */
  showFresh(): void {
    // Closes the guard before the goods are drawn, so there is no moment in which they are visible
    // and the button already answers.
    this.#guard.pass(UNSEEN);
    this.commitData();
    ControlsHelper.startListAnimation(this.Places, 10);
  }

  /**
   * The tabs are drawn in the order of mysteryShopType, so the index fits both. The selected tab
   * is not changed here; it follows the model's shopType at the next redraw.
   */
  #turnTo(index: number): void {
    const type = this.model.MysteryShopInfos?.mysteryShopType[index];
    if (type) this.model.doMysteriousShop(type.shopType);
  }

  /**
   * A sold place gets a message, one with a readable price gets the question, and a price that
   * yields no cost gets neither.
   */
  #ask(place: CommodityInfo): void {
    const { price, isBuy } = place;
    const cost = ResourceHelper.itemStrToValueAtOnce(price);
    // Taken when the question is put, so the answer still concerns this shop if the player has
    // turned to another tab by then.
    const { shopType } = this.model;
    if (isBuy === 1) LabelAlert.Show(text('mystery_bought'));
    else if (cost)
      CustomAlert.Show({
        title: text('mystery_buy'),
        text: text('mystery_ask', `${cost.num}${itemOf(cost)?.name ?? ''}`),
        confirm: text('shop_buy'),
        cancel: text('shop_cancel'),
        done: (isSure) => isSure && this.#buy(shopType, place, cost),
      });
  }

  /** Other goods may have come to the place while the player was thinking; they are asked about anew. */
  #buy(shopType: number, place: CommodityInfo, { bid, id, num }: ResourceValue): void {
    const { placeId, commodityType, price } = place;
    // The request names just the shop and the place, not the goods, so what lies there now has to
    // be compared with what was asked about.
    const { MysteryShopInfos: infos, shopType: shown } = this.model;
    const present = infos?.commodityInfo.find((other) => other.placeId === placeId);
    const isOther = present?.commodityType !== commodityType || present?.price !== price;
    // With place 8 asked about at 5 gold and now at 7, the question is put again with the new
    // goods. If another shop is on screen, its places say nothing about this one, and the purchase
    // goes on for the shop that was asked about.
    if (present && shown === shopType && isOther) this.#ask(present);
    else if (UseItemAlert.CheckShow(`${bid},${id}`, num)) this.model.doBuyMysterious(shopType, placeId);
  }

  protected refreshGoods(): void {
    const { MysteryShopInfos: infos, shopType } = this.model;
    // Nothing happens before the infos are there, while a request for them is under way, or while
    // the guard is closed. Passing 0 asks the guard without closing it for longer.
    if (!infos || this.model.isAsking(mysteriousShop.MysteriousShopInfoReq) || !this.#guard.pass(0)) return;
    const { refreshNumFree, refreshNumToday, maxRefreshNumToday, refreshNeedGold } = infos;
    // The daily limit stops paid refreshes alone: at 20 of 20 with a free one left, the request
    // still goes out.
    if (refreshNumFree === 0 && refreshNumToday >= maxRefreshNumToday) {
      LabelAlert.Show(text('mystery_limit'));
      return;
    }
    // The gold is looked at only when no free refresh is left.
    if (refreshNumFree > 0 || hasGold(refreshNeedGold)) this.model.doMysteriousShopRefresh(shopType);
  }
}
