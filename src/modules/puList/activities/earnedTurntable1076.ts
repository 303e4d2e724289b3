import { puList } from '#data/addresses/puList';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { chestTurntable } from '../turntable/chests';

/** A turntable for turns that the player has earned. */
export default class TurntableAccView extends chestTurntable(
  {
    ...{ name: 'TurntableAccView', info: puList.TurntableAccReq, turn: puList.TurntableAccBuyReq },
    ...{ slots: 14, many: 5, caption: 'puList_ywc' },
  },
  ({ proNum }) => proNum,
) {
  override commitData(): void {
    super.commitData();
    this.TurntabNum.text = text('puList_newsycs', this.Data.num);
  }

  override canTurn(count: number): boolean {
    const hasTurns = this.Data.num >= count;
    if (!hasTurns) speaker.toast(text('puList_newcisbz'));
    return hasTurns;
  }

  override isWaiting(): boolean {
    return this.Data.num > 0 || super.isWaiting();
  }
}
