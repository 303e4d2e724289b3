/*
 * Draws one cell of the list of heads from its CreateData: the picture, a label on the head in use
 * and a frame around the picked one.
 */
import type { CreateData } from '#data/selection';
import { dialog, image, label } from '#engine/layout';
import { viewOf } from '#engine/View';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { colors, ground, kit, outline } from '#controls/kit';

/** A head that the player can choose. */
export class CreateItemRender extends viewOf(
  dialog(
    'CreateItemRender',
    { width: 104, height: 104 },
    ground('slot'),
    image('HeadIconImg', { left: 6, right: 6, top: 6, bottom: 6 }),
    image('Select', { skin: kit('select'), left: -4, right: -4, top: -4, bottom: -4 }),
    label('CurUse', {
      text: '当前',
      fontSize: 18,
      bold: true,
      color: colors.ink.good,
      right: 10,
      bottom: 8,
      ...outline(4),
    }),
  ),
) {
  declare Data: CreateData;

  override commitData(): void {
    const { fashionId, selected } = this.Data;
    const dress = DataManager.getJsonItem('JsonDress', fashionId);
    // A fashionId without a row in the table gets an empty skin instead of failing.
    this.HeadIconImg.skin = dress ? GameConfig.getHeadImagePath(dress.head_icon) : '';
    // In use and picked are separate facts, so one cell can show both marks, or neither.
    this.CurUse.visible = fashionId === DataManager.userValue.fashionId;
    this.Select.visible = selected;
  }
}
