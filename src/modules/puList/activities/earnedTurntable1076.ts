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
  override commitData(): void {
    super.commitData();
    this.TurntabNum.text = text('puList_newsycs', this.Data.num);
  }

  override canTurn(count: number): boolean {
    return hasTurns(this.Data.num, count);
  }

  override isWaiting(): boolean {
    return this.Data.num > 0 || super.isWaiting();
  }
}
