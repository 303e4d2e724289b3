import { puList } from '#data/addresses/puList';
import { text } from '#helpers/text';
import { chestTurntable } from '../turntable/chests';
import { hasTurns } from '../turntable/turntable';

/** A turntable for turns that the player has earned. */
export default class TurntableAccView extends chestTurntable(
  {
    name: 'TurntableAccView',
    info: puList.TurntableAccReq,
    turn: puList.TurntableAccBuyReq,
    slots: 14,
    many: 5,
    caption: 'puList_ywc',
  },
  ({ proNum }) => proNum,
) {
  override initUI(): void {
    // Its turns have no price: one line in the middle tells how many were made.
    this.YbuyNum1.centerX = 0;
  }

  override commitData(): void {
    super.commitData();
    const { num, proNum } = this.Data;
    this.TurntabNum.text = text('puList_newsycs', num);
    this.YbuyNum1.text = text('puList_zpljcs', proNum);
  }

  override canTurn(count: number): boolean {
    return hasTurns(this.Data.num, count);
  }

  override isWaiting(): boolean {
    return this.Data.num > 0 || super.isWaiting();
  }
}
