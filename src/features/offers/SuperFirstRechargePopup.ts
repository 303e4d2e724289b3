/*
 * Shows a tab for each sum and, for the chosen one, three days of rewards with their buttons. The
 * sums come from GlobalModel's superFirstrecharge, and the choice is kept as a place in its list
 * of mores. Picking a tab or receiving new data leads to commitData, which draws tabs and days
 * from scratch. A claim sends sum and day; its answer shows the rewards and asks for the data
 * again.
 */
import { ClaimState } from '#data/ClaimState';
import type { ResourceValue } from '#data/messages/common';
import { box, caption, each, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { numbered } from '#helpers/parts';
import { GlobalModel } from '#managers/GlobalModel';
import { ChipRender } from '#controls/ChipRender';
import { showClaimButton } from '#controls/claims';
import { HItemListRender } from '#controls/items/strips';
import { claimButton, ground, heading, mainButton, softText } from '#controls/kit';
import { onPick } from '#controls/lists';
import { asPage, showPage } from '#controls/page';
import { keepAsking, popup } from '#controls/Popup';
import { showPopup } from '#controls/popups';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import { pageLayout } from '#controls/window';

/**
 * The numbers build the names of the views, such as Tips2 and RewardList2, and place the rows: day
 * 1 at 172, day 2 at 296, day 3 at 420.
 */
const days = [1, 2, 3] as const;

/** What is paid out on three days in a row to who has recharged a sum. */
export class SuperFirstRechargePopup extends popup(
  viewOf(
    pageLayout(
      'SuperFirstRechargePopup',
      { title: caption('superfirstrecharge_superfirstrecharge') },
      list('TabList', {
        itemRender: ChipRender,
        vertical: false,
        gapX: 8,
        left: 92,
        right: 22,
        top: 80,
        height: 48,
      }),
      softText('Tips', { centerX: 0, top: 140 }),
      each(days, (day) =>
        box(
          '',
          { left: 16, right: 16, top: 172 + (day - 1) * 124, height: 118 },
          ground('row'),
          heading(`Tips${day}`, { left: 16, top: 46, fontSize: 22 }),
          view(`RewardList${day}`, HItemListRender, { x: 94, y: 9 }),
          claimButton(`Receive${day}`, '', { right: 14, centerY: 0, width: 124, height: 58 }),
        ),
      ),
      mainButton('Recharge', caption('superfirstrecharge_recharge'), { centerX: 0, bottom: 22, width: 220 }),
    ),
  ),
  { life: 'kept', ...asPage },
) {
  static Show = () => showPage(SuperFirstRechargePopup);
  /** The chosen sum, by its place among the tabs. */
  #tier = 0;

  override initEvent(): void {
    const { instance } = GlobalModel;
    onPick(this.TabList, this, (_tab, tier) => {
      // Must be set before drawing, since commitData takes both the selected tab and the three
      // rows from it.
      this.#tier = tier;
      this.commitData();
    });
    // The index starts at 0 and days at 1, so Receive1 calls claim with 1.
    numbered(this, 'Receive', 1, days.length).forEach((button, index) =>
      button.addEventListener('click', this, this.claim, [index + 1]),
    );
    this.Recharge.addEventListener('click', this, () => showPopup('RechargePopup'));
    keepAsking(this, () => instance.doSuperFirstRecharge());
    this.hear(instance, 'SuperFirstRechargeUpSuccessEvent', this.commitData);
    this.hear(instance, 'SuperFirstRechargeRewardUpSuccessEvent', this.claimed);
    // A payment can change which days are open, so the states are asked for again.
    this.hear(instance, 'monthlyBuyCard', () => instance.doSuperFirstRecharge());
  }

  override commitData(): void {
    // Before any data has come there are no tabs, the tip is empty, and the three days are drawn
    // as open without rewards.
    const { mores = [] } = GlobalModel.instance.superFirstrecharge ?? {};
    this.TabList.array = mores.map(({ money, values }, tier) => ({
      name:
        money === 6 ? text('superfirstrecharge_superfirstrecharge') : text('superfirstrecharge_gift', money),
      selected: tier === this.#tier,
      isRed: values.some(({ state }) => state === ClaimState.claimable),
    }));
    const tier = mores[this.#tier];
    this.Tips.text = tier ? text('superfirstrecharge_rechargerewardtips', tier.money) : '';
    const isReached = this.#isReached;
    days.forEach((day, index) => {
      const { state = ClaimState.open, rewards = '' } = tier?.values[index] ?? {};
      this[`Tips${day}`].text = text('superfirstrecharge_day', day);
      this[`RewardList${day}`].setData(undefined, rewards, 360);
      // Once the sum is paid, an open day 2 says to come back later. Unpaid, the same button
      // invites to recharge, and claim then leads there.
      const waiting = isReached ? text('superfirstrecharge_later', day) : text('superfirstrecharge_recharge');
      showClaimButton(this[`Receive${day}`], {
        state,
        captions: [waiting, text('superfirstrecharge_receive'), text('superfirstrecharge_received')],
        leads: !isReached,
      });
    });
  }

  /**
   * The request counts sums from 1 while tabs count from 0: the third day of the first tab is sent
   * as 1 and 3. As long as the sum is unpaid, the click opens the recharge popup.
   */
  protected claim(day: number): void {
    if (this.#isReached) GlobalModel.instance.doSuperFirstRechargeReward(this.#tier + 1, day);
    else void showPopup('RechargePopup');
  }

  /** Whether the sum was paid, so that only days have to go by. */
  get #isReached(): boolean {
    const tier = GlobalModel.instance.superFirstrecharge?.mores[this.#tier];
    // Payment is read from the days: one state past open is enough. With day 1 claimable and days
    // 2 and 3 still open the sum counts as paid; with no data it does not.
    return tier?.values.some(({ state }) => state > ClaimState.open) ?? false;
  }

  protected claimed(values: ResourceValue[]): void {
    RewardPopup.Show(
      values,
      text('superfirstrecharge_successreceive'),
      text('superfirstrecharge_getrewards'),
    );
    // The claimed day still has its old state here; the new answer updates its button and the red
    // mark on the tab.
    GlobalModel.instance.doSuperFirstRecharge();
  }
}
