import { MilestoneBar } from '#controls/rewards/MilestoneBar';
import { UseItemAlert } from '#controls/sources/UseItemAlert';
import { puList } from '#data/addresses/puList';
import { view } from '#engine/layout';
import { text } from '#helpers/text';
import { BELOW, turntable } from '../turntable/turntable';

const GOLD = '9,99902';
const MANY = 10;

/** A turntable that gold pays for. */
export default class TurntableView extends turntable(
  {
    ...{ name: 'TurntableView', info: puList.accLuckyTab, turn: puList.accLuckyTabGet },
    ...{ slots: 10, many: MANY, caption: 'puList_ysc' },
  },
  view('PorValue', MilestoneBar, { x: 2, y: BELOW }),
) {
  override commitData(): void {
    super.commitData();
    const { gold, num, proValues } = this.Data;
  }
}
