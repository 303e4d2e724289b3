import { hearCells, showRows } from '#controls/lists';
import { saleCell } from '#controls/saleCell';
import { puList } from '#data/addresses/puList';
import type { AccChargeGiftInValue } from '#data/messages/modules/puList';
import { list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { GlobalModel } from '#managers/GlobalModel';
import { activityLayout, activityPage } from '../activityPage';
import { BANNER, banner, periodLine, showPeriod } from '../banner';

const SOLD = 2;

const StraightPackageRender = saleCell(
  'StraightPackageRender',
  { title: 'Htext1', rewards: 'ImgList', buy: 'Buy' },
  ({ name = '', rewards = '', needNum, state }: AccChargeGiftInValue) => ({
    ...{ name, rewards, price: needNum, state: state === SOLD ? 2 : 1 },
  }),
);

/** Packages that are paid for with money. */
export default class StraightPackageView extends activityPage(
  puList.StraightpackGet,
  viewOf(
    activityLayout(
      'StraightPackageView',
      banner('text', periodLine('hdsj', 'startTime', 'endTime')),
      list('AccList', {
        ...{ left: 2, right: 2, top: BANNER, bottom: 0 },
        ...{ itemRender: StraightPackageRender, repeatX: 1, gapY: 8 },
      }),
    ),
  ),
) {
  override initEvent(): void {
    hearCells(this.AccList, 'buy', this, this.onBuy);
  }

  override commitData(): void {
    const { desc = '', values } = this.Data;
    this.text.text = desc;
    showPeriod(this.startTime, this.endTime, this.Data);
    showRows(this.AccList, values);
  }

  protected onBuy({ chargeId = '', needNum, gid, name }: AccChargeGiftInValue): void {
    GlobalModel.instance.doRecharge(chargeId, needNum, gid, this.entry.pid, name);
  }
}
