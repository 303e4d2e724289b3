import { colors, heading, kit, redDot } from '#controls/kit';
import { Slot } from '#data/Slot';
import { box, button } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { carnival } from './day';

const names = [
  ...(['sevenDayCa_dyt', 'sevenDayCa_det', 'sevenDayCa_dst', 'sevenDayCa_dsht'] as const),
  ...(['sevenDayCa_dwt', 'sevenDayCa_dlt', 'sevenDayCa_dqt'] as const),
];

/** The button of a day, as wide as all seven side by side can be: what waits in one is seen from any other. */
export class SevenDayRender extends viewOf(
  box(
    'SevenDayRender',
    { width: 78, height: 54 },
    button('day', { skin: kit('chip'), width: 78, height: 54 }),
    heading('dayLab', { fontSize: 20, centerX: 0, centerY: 0 }),
    redDot('Red', { right: 0, top: 0 }),
  ),
) {
  declare Data: number;
  declare dataSource: number;

  override commitData(): void {
    const isShown = carnival()?.sDay === this.Data;
    this.dayLab.text = text(names[this.Data - 1]!);
    this.day.selected = isShown;
    this.dayLab.color = isShown ? '#fff3d6' : colors.paper.text;
    this.Red.visible = DataManager.userValue.ext_icon[Slot.sevenDays[this.Data - 1]!] === 1;
  }
}
