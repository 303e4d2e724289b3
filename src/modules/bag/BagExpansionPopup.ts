/*
 * Asks whether the player wants to buy more room and sends the purchase. Show hands over the row
 * of JsonCapacity and the name of what needs room; commitData fills in name and price, and confirm
 * checks the limit and then the cost before it asks the server.
 */
import { dialogPaper, mainButton, numberText, paperText, plainButton } from '#controls/kit';
import { popup } from '#controls/Popup';
import { showPrice } from '#controls/quantity/countPopup';
import { hasCost } from '#controls/sources/UseItemAlert';
import type { TextKey } from '#data/content';
import { caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { itemOf, ownedOf } from '#helpers/items';
import { priceAt } from '#helpers/prices';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';

const PRICE = 7012;

/**
 * Functions rather than values, so that the capacity is read at the moment of confirming. The keys
 * are also the types that the server is asked with.
 */
const capacityOf = { 2: () => DataManager.HeroMaxNum, 3: () => DataManager.EquipMaxNum };

interface Room {
  /** The row of JsonCapacity. */
  type: keyof typeof capacityOf;
  name: TextKey;
}

/** Sells more room for heroes or equipment. */
export class BagExpansionPopup extends popup(
  viewOf(
    dialog(
      'BagExpansionPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('bag_expansionbag'), height: 340 },
        paperText('Tips1', { centerX: 0, top: 100, fontSize: 24 }),
        numberText('Price', { centerX: 0, top: 142, fontSize: 28 }),
        paperText('Tips2', { text: caption('bag_ifexpansion'), centerX: 0, top: 190, fontSize: 24 }),
        plainButton('Cancel', caption('bag_cancel'), { left: 60, bottom: 32, width: 190 }),
        mainButton('Confirm', caption('bag_confirm'), { right: 60, bottom: 32, width: 190 }),
      ),
    ),
  ),
  { closedBy: ['Close', 'Cancel'] },
) {
  static Show = (room: Room) => BagExpansionPopup.open(room);
  declare Data: Room;

  override initEvent(): void {
    this.Confirm.addEventListener('click', this, this.confirm);
  }

  override commitData(): void {
    const price = ResourceHelper.itemStrToValueAtOnce(priceAt(PRICE));
    this.Tips1.text = text('bag_expansion', text(this.Data.name));
    // The last argument tells whether the player owns enough: with a price of 50, owning 50
    // suffices and 49 doesn't. If the price can't be read, the text is left as it was.
    if (price) showPrice(this.Price, `${price.num}${itemOf(price)?.name ?? ''}`, ownedOf(price) >= price.num);
  }

  protected confirm(): void {
    const { type } = this.Data;
    // Without a row the limit counts as 0, so any capacity has reached it and nothing is bought.
    const most = DataManager.getJsonItem('JsonCapacity', type)?.max_num ?? 0;
    // The limit is checked before the cost, so a player with full room isn't asked to pay. Too
    // little money leaves the popup open, while the limit and a sent request both close it, the
    // latter without waiting for an answer.
    if (capacityOf[type]() >= most) speaker.toast(text('bag_expansionlimit'));
    else if (!hasCost(priceAt(PRICE))) return;
    else GlobalModel.instance.doPlayerBagNum(type);
    this.hide();
  }
}
