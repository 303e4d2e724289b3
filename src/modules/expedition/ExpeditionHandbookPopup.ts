/*
 * Turns the rows of JsonPetgod into resource values, sorted by quality from high to low, and shows
 * them four to a row in goods cells. The num of 1 is fixed and says nothing of what the player
 * owns.
 */
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import { dialogPaper } from '#controls/kit';
import { popup } from '#controls/Popup';
import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { falling } from '#helpers/order';
import { DataManager } from '#managers/DataManager';

/** All mounts that there are, the best first. */
export class ExpeditionHandbookPopup extends popup(
  viewOf(
    dialog(
      'ExpeditionHandbookPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '坐骑图鉴', height: 340 },
        list('HandbookList', {
          left: 46,
          right: 46,
          top: 96,
          bottom: 30,
          gapX: 16,
          gapY: 14,
          itemRender: GoodsItemRender,
          repeatX: 4,
        }),
      ),
    ),
  ),
  { outlasts: true },
) {
  static Show = () => ExpeditionHandbookPopup.open();

  override commitData(): void {
    // Object.values makes a new array and toSorted another, so the table keeps its own order for
    // its other readers.
    this.HandbookList.array = Object.values(DataManager.getJson('JsonPetgod'))
      .toSorted(falling(({ quality }) => quality))
      .map(({ id }) => new ResourceValue({ bid: ResourceType.PetgodBid, id, num: 1 }));
  }
}
