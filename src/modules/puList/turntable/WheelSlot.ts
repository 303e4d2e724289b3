/*
 * Draws one place of the wheel and shows what happens there. What is won is drawn by draw, while
 * Wheel writes the chance into GlNum and moves the highlight by Select. Select2 is a second mark,
 * which stays from celebrate until Wheel calls rest.
 */
import { fit, itemCell, showItem } from '#controls/items/itemCell';
import { colors, kit, outline, qualityColor, qualitySkin } from '#controls/kit';
import type { ResourceValue } from '#data/messages/common';
import { ease } from '#engine/Ease';
import { box, dialog, image, label } from '#engine/layout';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { iconOf, type Item } from '#helpers/items';
import { StringHelper } from '#helpers/StringHelper';

/**
 * Wheel places its slots and its middle by this size, too: the middle starts at 106 + 2 * 9 = 124
 * from the left.
 */
export const SLOT = { width: 106, height: 80 } as const;
const onPicture = { fontSize: 18, bold: true, ...outline(4) } as const;

/** A prize of a turntable, its chance, and whether the highlight is there or has found it. */
export class WheelSlot extends itemCell(
  viewOf(
    dialog(
      'WheelSlot',
      SLOT,
      box(
        'Tile',
        { ...SLOT, x: SLOT.width / 2, y: SLOT.height / 2, anchorX: 0.5, anchorY: 0.5 },
        image('Rend', { left: 0, right: 0, top: 0, bottom: 0 }),
        image('Icon', { centerX: 8, top: 3, width: 50, height: 50 }),
        label('GlNum', { left: 7, top: 5, color: colors.ink.soft, ...onPicture }),
        label('Num', { right: 7, top: 31, color: '#ffffff', ...onPicture }),
        label('Name', { left: 5, right: 5, bottom: 5, height: 22, align: 'center', valign: 'middle' }),
        image('Select2', { skin: kit('overlay_white'), left: 0, right: 0, top: 0, bottom: 0 }),
        image('Select', { skin: kit('select'), left: 0, right: 0, top: 0, bottom: 0 }),
      ),
    ),
  ),
  showItem,
) {
  override initUI(): void {
    this.Select.visible = this.Select2.visible = false;
  }

  /**
   * Without an item the slot is left blank, with quality 1 for the colour of the name. An amount
   * of 1 isn't written.
   */
  override draw(item: Item | undefined, { num }: ResourceValue): void {
    const quality = item?.quality ?? 1;
    this.Rend.skin = item ? qualitySkin('item_bg', quality) : kit('slot');
    this.Icon.skin = item ? iconOf(item) : '';
    this.Num.text = item && num > 1 ? StringHelper.formatNumber(num) : '';
    this.Name.text = item?.name ?? '';
    this.Name.color = qualityColor(quality, 'ink');
    fit(this.Name, SLOT.width - 12, [18, 14]);
  }

  /** The prize of this slot was won. */
  celebrate(done: () => void): void {
    this.Select2.visible = true;
    Tween.clear(this.Tile);
    // Growing and shrinking take 350 each, so `done` comes after about 700, before the highlight
    // leaves a prize after 800.
    const back = (): void => void Tween.to(this.Tile, { scaleX: 1, scaleY: 1 }, 350, ease.quadOut, done);
    Tween.to(this.Tile, { scaleX: 1.14, scaleY: 1.14 }, 350, ease.quadOut, back);
  }

  rest(): void {
    Tween.clear(this.Tile);
    // Clearing a tween halfway would leave the tile enlarged, so its size is put back as well.
    Object.assign(this.Tile, { scaleX: 1, scaleY: 1 });
    this.Select2.visible = false;
  }
}
