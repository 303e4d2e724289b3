import { numberText } from '#controls/kit';
import { showItem } from '#controls/items/itemCell';
import { showSmallIcon, smallIcon } from '#controls/items/smallIcon';
import type { ResourceValue } from '#data/messages/common';
import { dialog, hbox } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';

/** One of the things in the city's warehouse, and how many there are. A tap tells what it is for. */
export class MaterialRender extends viewOf(
  dialog(
    'MaterialRender',
    { width: 132, height: 44 },
    hbox(
      '',
      { left: 0, centerY: 0, gap: 6, align: 'middle' },
      smallIcon(40),
      numberText('Num', { fontSize: 20 }),
    ),
  ),
) {
  declare Data: ResourceValue;

  override initEvent(): void {
    this.addEventListener('click', this, () => showItem(this.Data));
  }

  override commitData(): void {
    showSmallIcon(this, this.Data);
    this.Num.text = StringHelper.formatNumber7(this.Data.num);
  }
}
