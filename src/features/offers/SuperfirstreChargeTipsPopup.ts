/*
 * Previews the three days of rewards of the first sum and leads on to SuperFirstRechargePopup.
 * Nothing is claimed or paid here. It uses the same request, event and stored data as that page.
 */
import { dialog, each, group, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import { HItemListRender } from '#controls/items/strips';
import { dialogPaper, heading, mainButton, numberText } from '#controls/kit';
import { keepAsking, popup } from '#controls/Popup';
import { SuperFirstRechargePopup } from './SuperFirstRechargePopup';

/**
 * Day numbers name the views and space them 118 apart: headings at 166, 284 and 402, reward strips
 * at 130, 248 and 366.
 */
const days = [1, 2, 3] as const;

/** Tells who has never recharged what the smallest sum brings. */
export class SuperfirstreChargeTipsPopup extends popup(
  viewOf(
    dialog(
      'SuperfirstreChargeTipsPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '首充有礼', width: 560, height: 590 },
        numberText('Tips4', { text: '首充6元以上档位即可获得稀有金将', centerX: 0, top: 88 }),
        each(days, (day) =>
          group(
            heading(`Tips${day}`, { left: 40, top: 166 + (day - 1) * 118, fontSize: 22 }),
            view(`RewardList${day}`, HItemListRender, { x: 140, y: 130 + (day - 1) * 118 }),
          ),
        ),
        mainButton('GoTo', '前往查看', { centerX: 0, bottom: 28, width: 220 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = () => SuperfirstreChargeTipsPopup.open();

  override initEvent(): void {
    const { instance } = GlobalModel;
    // The tip is hidden before the page is shown, so it does not stay open over it.
    this.GoTo.addEventListener('click', this, () => {
      this.hide();
      SuperFirstRechargePopup.Show();
    });
    keepAsking(this, () => instance.doSuperFirstRecharge());
    this.hear(instance, 'SuperFirstRechargeUpSuccessEvent', this.commitData);
  }

  override commitData(): void {
    const [tier] = GlobalModel.instance.superFirstrecharge?.mores ?? [];
    days.forEach((day, index) => {
      this[`Tips${day}`].text = text('superfirstrecharge_day', day);
      // Headings are written even without data; a strip is left as it was until rewards for its
      // day exist.
      if (tier?.values[index]) this[`RewardList${day}`].setData(undefined, tier.values[index].rewards, 380);
    });
  }
}
