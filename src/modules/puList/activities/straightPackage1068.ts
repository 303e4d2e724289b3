/*
 * Lists packages that are bought with real money. Data fills the banner and the rows, and a tap on
 * a price comes back as a buy event, which hands the package over to the payment and not to a
 * claim.
 */
import { hearCells, showRows } from '#controls/lists';
import { type StraightPackage, StraightPackageRender } from '#controls/StraightPackageRender';
import { puList } from '#data/addresses/puList';
import { list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { GlobalModel } from '#managers/GlobalModel';
import { activityLayout, activityPage } from '../activityPage';
import { BANNER, banner, periodLine, showPeriod } from '../banner';

/** Packages that are paid for with money. */
export default class StraightPackageView extends activityPage(
  puList.StraightpackGet,
  viewOf(
    activityLayout(
      'StraightPackageView',
      banner('text', periodLine('hdsj', 'startTime', 'endTime')),
      list('AccList', {
        left: 2,
        right: 2,
        top: BANNER,
        bottom: 0,
        itemRender: StraightPackageRender,
        repeatX: 1,
        gapY: 8,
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

  protected onBuy({ chargeId = '', needNum, gid = 0, name }: StraightPackage): void {
    // The pid of this activity goes along with the package, so that the payment can be told to
    // belong here. Nothing in Data is marked as bought at this point.
    GlobalModel.instance.doRecharge(chargeId, needNum, gid, this.entry.pid, name);
  }
}
