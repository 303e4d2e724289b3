/*
 * Draws one server as a row button. The flag picks both the word and its colour, the level appears
 * only above 0, and the name is shrunk to fit what is left between them.
 */
import { colors, heading, kit, paperText } from '#controls/kit';
import { box, button } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { ChannelData } from './ChannelData';

/** One server: whether it is new, its name, and the player's level there. */
export class ChannelItemRender extends viewOf(
  box(
    'ChannelItemRender',
    { width: 384, height: 64 },
    button(
      'ChannelBtn',
      { skin: kit('row'), width: 384, height: 64 },
      paperText('Flag', { fontSize: 20, bold: true, left: 16, centerY: 0 }),
      heading('label', { fontSize: 22, left: 68, centerY: 0, anchorY: 0.5 }),
      paperText('UserLevel', { color: colors.paper.good, fontSize: 20, bold: true, right: 16, centerY: 0 }),
    ),
  ),
) {
  declare Data: ChannelData;
  declare dataSource: ChannelData;

  override commitData(): void {
    const { name, flag, userLevel } = this.Data;
    this.label.text = name;
    this.Flag.text = DataManager.GetLanguage(flag === 1 ? 'login_newserverlabel' : 'login_hotserverlabel');
    this.Flag.color = flag === 1 ? colors.paper.good : colors.paper.number;
    const level = text('common_levellabel', userLevel);
    this.UserLevel.text = userLevel > 0 ? `(${level})` : '';
    // Measured after the level's text is set, since its width counts. With a level 60 wide, 384 -
    // 68 - 60 - 28 leaves 228, so a name 285 wide is scaled to 0.8, while shorter names stay at 1.
    const room = this.width - this.label.left! - this.UserLevel.width - 28;
    this.label.scale = Math.min(1, room / this.label.textWidth);
  }
}
