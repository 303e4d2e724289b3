import { button, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { colors, kit, redDot } from './kit';

/** A choice in a list, for those that are not known before: `{ name, selected }`; `isRed` when something waits there. */
export class ChipRender extends viewOf(
  dialog(
    'ChipRender',
    { width: 140, height: 47 },
    button('TabButton', {
      skin: kit('chip'),
      width: 140,
      height: 47,
      labelSize: 20,
      labelColor: colors.paper.text,
      labelSelectedColor: '#fff3d6',
    }),
    redDot('Red', { right: 0, top: 0 }),
  ),
) {
  declare Data: { name: string; selected: boolean; isRed?: boolean };

  override commitData(): void {
    this.TabButton.label = this.Data.name;
    this.TabButton.selected = this.Data.selected;
    this.Red.visible = this.Data.isRed ?? false;
  }
}
