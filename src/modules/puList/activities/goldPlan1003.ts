/*
 * Sells a plan for gold and shows what it pays back at its levels. One renderer turns each value
 * into a row, and the view sets those rows beside a panel with the VIP level, the description and
 * the buy button. Data flows from this.Data through commitData into the widgets. Claiming and
 * buying send the same request, told apart by level and isBuy. A claim marks its own row as
 * claimed, while a purchase asks for the whole page again.
 */
import { claimCell } from '#controls/claimCell';
import { inkNumberText, inkSoftText, inkText, mainButton } from '#controls/kit';
import { hearCells, showRows } from '#controls/lists';
import { hasGold } from '#controls/sources/UseItemAlert';
import { puList } from '#data/addresses/puList';
import { ClaimState } from '#data/ClaimState';
import type { AccGrownPlanValue } from '#data/messages/modules/puList';
import { hbox } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { ItemNameHelper } from '#helpers/ItemNameHelper';
import { byClaim } from '#helpers/order';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { activityLayout, activityPage } from '../activityPage';
import { paidBack, planList, planPanel } from '../plan';

const OneMillionRender = claimCell(
  'OneMillionRender',
  { title: 'TextLve', rewards: 'boximg', claim: 'buy' },
  ({ level, state, rewards = '' }: AccGrownPlanValue) => ({
    title: text('puList_jiczjh', level),
    rewards,
    state,
    captions: [text('puList_bklq'), text('puList_lq'), text('puList_yl')],
  }),
);

/** A plan that is bought with gold and pays back at many levels. */
export default class OneMillionView extends activityPage(
  puList.accGrownPlan,
  viewOf(
    activityLayout(
      'OneMillionView',
      planList('oneList', OneMillionRender),
      planPanel(
        '',
        inkText('jsao', { left: 20, top: 16 }),
        hbox(
          '',
          { left: 20, top: 48, height: 28, gap: 14, align: 'middle' },
          inkNumberText('vipl', { fontSize: 20 }),
          inkSoftText('names'),
        ),
        mainButton('buy', '', { right: 16, centerY: 0 }),
      ),
    ),
  ),
) {
  override initEvent(): void {
    hearCells(this.oneList, 'claim', this, this.onGet);
    this.buy.addEventListener('click', this, this.onbuy);
  }

  /**
   * The plan's reward name is taken from values[0] as the server ordered them, not from the first
   * row after byClaim. With no values the helper gets undefined, and a missing name becomes an
   * empty string.
   */
  override commitData(): void {
    const { desc = '', vip, goldNum, isBuy, values } = this.Data;
    const [first = ''] = ItemNameHelper.GetNameColor(undefined, false, values[0]?.rewards);
    showRows(this.oneList, byClaim(values));
    this.names.text = desc;
    this.vipl.text = text('puList_wj', vip);
    this.jsao.text = text('puList_buytoptext', paidBack(values), first);
    // An isBuy of 1 means the plan can still be bought, so the button shows the price. Any other
    // number shows the other caption and disables the button.
    this.buy.label = isBuy === 1 ? text('puList_jyb', goldNum) : text('puList_ygm');
    this.buy.disabled = isBuy !== 1;
  }

  /**
   * Sends the level of the row with isBuy 0, which sets a claim apart from a purchase. The change
   * callback then updates the row's state here, without a new request for the page.
   */
  protected onGet(row: AccGrownPlanValue): void {
    this.claim(
      puList.accGrownPlanGet,
      { level: row.level, isBuy: 0 },
      { title: 'puList_czjh', change: () => (row.state = ClaimState.claimed) },
    );
  }

  /**
   * Checks the VIP level first and the gold second, so a player who lacks both gets the VIP toast
   * and the gold check never runs. A VIP level equal to the required one is enough.
   */
  protected onbuy(): void {
    const { vip, goldNum, isBuy } = this.Data;
    const { vip: own } = DataManager.userValue;
    if (own < vip) {
      const name = DataManager.getJsonItem('JsonVipLevelup', own)?.display_name;
      return speaker.toast(text('puList_novipnum', name));
    }
    if (!hasGold(goldNum)) return;
    const change = (): void => {
      speaker.toast(text('puList_gmcg'));
      // Only the server knows what can be claimed now.
      this.ask();
    };
    // Level 0 stands for the plan as a whole, and isBuy goes back as the server gave it.
    this.claim(puList.accGrownPlanGet, { level: 0, isBuy }, { change });
  }
}
