/*
 * Shows a page's name on a button and marks the selected one. Both come from the row's data, so
 * whoever fills the list decides which tab is marked.
 */
import { colors, kit } from '#controls/kit';
import { button, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';

/** The tab of one page. */
export class ShopTabItemRender extends viewOf(
  dialog(
    'ShopTabItemRender',
    { width: 140, height: 47 },
    button('TabButton', {
      ...{ skin: kit('chip'), width: 140, height: 47, labelSize: 20 },
      ...{ labelColor: colors.paper.text, labelSelectedColor: '#fff3d6' },
    }),
  ),
) {
  declare Data: { name: string; selected: boolean };

  override commitData(): void {
    this.TabButton.label = this.Data.name;
    this.TabButton.selected = this.Data.selected;
  }
}
