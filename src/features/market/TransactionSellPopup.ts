/*
 * Runs the page of the player's own shop, with its slots on the left and the goods that could be
 * sold on the right. Requests go out through GlobalModel, and the events heard in initEvent redraw
 * both lists from DataManager.businessSell. Picking an entry opens the popup for listing or taking
 * back; the success events come back to this page, which shows the toast and hides that popup. An
 * undefined entry at the end of a list stands for getting more: another slot on the left, other
 * goods on the right.
 */
import { global } from '#data/addresses/global';
import { shelf } from '#data/marketFees';
import { ResourceValue } from '#data/messages/common';
import type { BusinessValue } from '#data/messages/transaction';
import { TransactionData } from '#data/popupRecords';
import { box, caption, dialog, image, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { CustomAlert } from '#controls/CustomAlert';
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import { ground, heading, inkText, kit, plainButton } from '#controls/kit';
import { onPick } from '#controls/lists';
import { asPage, showPage } from '#controls/page';
import { keepAsking, popup } from '#controls/Popup';
import { DropForwardAlert } from '#controls/sources/DropForwardAlert';
import { UseItemAlert } from '#controls/sources/UseItemAlert';
import { pageLayout } from '#controls/window';
import { currencyKey } from './currency';
import { offerShop } from './openShop';
import { TransactionAccPopup } from './TransactionAccPopup';
import { slotPrice, TransactionShoppingRender } from './TransactionShoppingRender';
import { TransactionShelvesPopup } from './TransactionShelvesPopup';
import { TransactionShopTextPopup } from './TransactionShopTextPopup';
import { TransactionTakeoPopup } from './TransactionTakeoPopup';

/** Stands for everything that can be sold, for the ways to get it. */
const ANY_GOODS = 999;

/** Something that can be put on sale; without a record the way to more of it. */
class TransactionSellRedner extends viewOf(
  dialog(
    'TransactionSellRedner',
    { width: 100, height: 100 },
    box('Hbox', { width: 100, height: 100 }, view('Goods', GoodsItemRender, {})),
    image(
      'Render',
      { width: 100, height: 100, visible: false },
      image('Icon', { skin: kit('btn_plus'), centerX: 0, top: 10, width: 52, height: 52 }),
      inkText('', { text: caption('transaction_zyhd'), centerX: 0, bottom: 8, fontSize: 18 }),
    ),
  ),
) {
  declare Data: BusinessValue | undefined;

  override initUI(): void {
    this.Goods.IsShow = false;
    this.Render.skin = kit('slot');
  }

  /**
   * Exactly one of the two faces is visible. Both are set on each call, because a cell may go from
   * goods to the undefined entry and back when the list is redrawn.
   */
  override commitData(): void {
    this.Render.visible = !this.Data;
    this.Hbox.visible = this.Data !== undefined;
    if (this.Data) this.Goods.Data = this.Data.res;
  }
}

/** The player's own shop: what is on sale, and what could be. */
export class TransactionSellPopup extends popup(
  viewOf(
    pageLayout(
      'TransactionSellPopup',
      { title: caption('transaction_wddp') },
      box(
        'HeiBox',
        { left: 16, right: 16, top: 80, bottom: 20 },
        heading('Num', { left: 8, top: 14 }),
        heading('', { text: caption('transaction_ksjsp'), left: 382, top: 78, fontSize: 22 }),
        plainButton('BtnAccounts', caption('transaction_zw'), { right: 0, top: 0, width: 116, height: 56 }),
        plainButton('BtnShop', caption('transaction_dpxx'), { right: 124, top: 0, width: 140, height: 56 }),
        box('', { left: 0, width: 366, top: 66, bottom: 0 }, ground('hollow')),
        box('', { left: 374, right: 0, top: 66, bottom: 0 }, ground('hollow')),
        list('ShopList', {
          itemRender: TransactionShoppingRender,
          repeatX: 2,
          gapX: 6,
          gapY: 10,
          left: 8,
          width: 354,
          top: 76,
          bottom: 8,
        }),
        list('ItemList', {
          itemRender: TransactionSellRedner,
          repeatX: 2,
          gapX: 2,
          gapY: 6,
          left: 378,
          width: 206,
          top: 110,
          bottom: 8,
        }),
      ),
    ),
  ),
  asPage,
) {
  static Show = () => showPage(TransactionSellPopup);

  override initUI(): void {
    // The town market uses the same renderer without touching isShow. Here the flag is turned off
    // first, so that commitData already draws the cell with it.
    this.ShopList.renderHandler = (cell) => {
      cell.isShow = false;
      cell.commitData();
    };
  }

  override initEvent(): void {
    const { instance } = GlobalModel;
    this.BtnShop.addEventListener('click', this, this.showShop);
    this.BtnAccounts.addEventListener('click', this, () => TransactionAccPopup.Show());
    onPick(this.ShopList, this, (slot) => this.pickSlot(slot as TransactionData | undefined));
    onPick(this.ItemList, this, (goods) => this.pickGoods(goods as BusinessValue | undefined));
    keepAsking(this, () => this.ask());
    this.hear(instance, 'playerGold', this.paid);
    this.hear(instance, 'GtransactionInfoSu', this.draw);
    this.hear(instance, 'GtransactionSellUpSu', this.listed);
    this.hear(instance, 'GtransactionSellDOWNSu', this.takenBack);
    this.hear(instance, 'GtransactionOpenGzSu', this.extended);
  }

  protected ask(): void {
    // What the shop costs a day is paid with the first visit, and may be owed from then on.
    GlobalModel.instance.doBusinessSellInfo();
    GlobalModel.instance.doBusinessInfo();
  }

  /** Who gets gold here has sold something. */
  protected paid(oldGold: number): void {
    // The event brings the old balance and the new one is read from DataManager. Going from 500 to
    // 620 asks again; going from 500 to 300, as after paying for a slot, does not.
    if (DataManager.userValue.gold > oldGold) this.ask();
  }

  protected draw(): void {
    const shop = DataManager.businessSell;
    // Without a shop record there is nothing to draw, so the lists stay as they are until an
    // answer brings one.
    if (!shop) return;
    const { sellValues, upNum, upValues } = shop;
    this.Num.text = text('transaction_gzsl', sellValues.length, upNum);
    // With 4 slots and 2 listings, indexes 2 and 3 find no listing and become records without an
    // item, which are the empty slots. The larger number is taken so that 5 listings in 4 slots
    // would still all be shown.
    const slots = Array.from({ length: Math.max(upNum, sellValues.length) }, (_, index) =>
      Object.assign(new TransactionData(), { item: sellValues[index] }),
    );
    // The undefined entry offers one more slot and is left out once upNum has reached shelf.most.
    // pickSlot relies on it being undefined and not an empty record.
    this.ShopList.array = upNum < shelf.most ? [...slots, undefined] : slots;
    // The goods always end with the undefined entry, so even a player with nothing to sell sees
    // the way to get more.
    this.ItemList.array = [...upValues, undefined];
    TransactionTakeoPopup.follow(sellValues);
  }

  protected listed(): void {
    speaker.toast(text('transaction_sjcg'));
    this.draw();
    // TransactionShelvesPopup stays open after sending, so the chosen price and count are still
    // there if no success follows.
    TransactionShelvesPopup.Hide();
  }
  protected takenBack(): void {
    speaker.toast(text('transaction_xjcg'));
    this.draw();
    TransactionTakeoPopup.Hide();
  }
  protected extended(): void {
    this.draw();
    speaker.toast(text('transaction_kqgzcgg'));
  }

  protected showShop(): void {
    // Missing info counts as a shop that is not open, and leads to the offer as well.
    if (DataManager.businessInfo?.isOpen === 1) TransactionShopTextPopup.Show();
    else offerShop();
  }

  /**
   * Three cases: a slot with an item opens the taking back, no slot at all offers another one, and
   * a slot that is merely empty does nothing.
   */
  protected pickSlot(slot: TransactionData | undefined): void {
    if (slot?.item) TransactionTakeoPopup.Show(slot.item);
    else if (!slot) offerSlot();
  }

  protected pickGoods(goods: BusinessValue | undefined): void {
    if (goods) TransactionShelvesPopup.Show(goods);
    else DropForwardAlert.Show(new ResourceValue({ bid: ANY_GOODS, id: ANY_GOODS }));
  }
}

/**
 * Asks whether to pay for another slot and calls itself again if the price has changed before the
 * answer.
 */
function offerSlot(): void {
  // The next one is dearer.
  if (GlobalModel.instance.isAsking(global.businessSlot)) return;
  // Remembered from the moment of the question, so that the answer can be held against the current
  // price. If the question said 100 and slotPrice now gives 200, it is put again with 200 instead
  // of charging a sum the player has not agreed to.
  const price = slotPrice();
  CustomAlert.Show({
    title: text('transaction_zjgz'),
    text: text('transaction_hfzskqge', price),
    cancel: text('transaction_qx'),
    done: (isSure) => {
      if (!isSure) return;
      // An answer that was lost with the connection may have made it dearer meanwhile.
      if (price !== slotPrice()) offerSlot();
      else if (UseItemAlert.CheckShow(currencyKey, price)) GlobalModel.instance.doOpenGz();
    },
  });
}
