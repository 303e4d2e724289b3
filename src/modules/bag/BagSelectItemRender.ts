/*
 * Draws one reward with a tick box below it. The tick follows the selected flag of its GoodsData,
 * which BagUsePopup changes before it refreshes the list.
 */
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import { kit } from '#controls/kit';
import type { GoodsData } from '#data/selection';
import { box, image, view } from '#engine/layout';
import { viewOf } from '#engine/View';

/** One of the rewards that the player chooses from. */
export class BagSelectItemRender extends viewOf(
  box(
    'BagSelectItemRender',
    { width: 108, height: 146 },
    view('Content', GoodsItemRender, { centerX: 0, top: 0 }),
    image(
      'SelectFrame',
      { skin: kit('check'), centerX: 0, bottom: 2, width: 38, height: 38 },
      image('Select', { skin: kit('tick'), centerX: 0, centerY: 0, width: 30, height: 30 }),
    ),
  ),
) {
  declare Data: GoodsData;
  declare dataSource: GoodsData;

  override commitData(): void {
    this.Content.Data = this.Data.resourceValue;
    // The frame stays visible in both cases, so an unticked reward still shows that it can be
    // picked.
    this.Select.visible = this.Data.selected;
  }
}
