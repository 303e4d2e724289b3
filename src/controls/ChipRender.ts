import { button, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { colors, kit } from './kit';

/** A choice in a list, for those that are not known before: `{ name, selected }`. */
export class ChipRender extends viewOf(
  dialog(
    'ChipRender',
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
