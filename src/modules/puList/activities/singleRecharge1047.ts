/*
 * Lists sums that can be paid in a single payment, with a reward and a count for each. Data fills
 * the banner and the rows, and the button of a row comes back as a claim event, which leads either
 * to the recharge popup or to a request to the server, depending on the state of the row.
 */
import { claimCell } from '#controls/claimCell';
import { hearCells } from '#controls/lists';
import { showPopup } from '#controls/popups';
import { puList } from '#data/addresses/puList';
import { ClaimState } from '#data/ClaimState';
import type { AccOneChargeValue } from '#data/messages/modules/puList';
import { list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { byClaim } from '#helpers/order';
import { text } from '#helpers/text';
import { activityLayout, activityPage } from '../activityPage';
import { BANNER, banner, periodLine, showPeriod } from '../banner';

/**
 * The captions stand in the order open, claimable, claimed. An open row leads to recharging, which
 * onTier carries out, so its first caption invites to that instead of saying what is missing.
 */
const SingleCharge5TimesRender = claimCell(
  'SingleCharge5TimesRender',
  { title: 'cnum', progress: 'bnum', rewards: 'imgBox', claim: 'Buy' },
  ({ charge, num, state, rewards = '' }: AccOneChargeValue) => ({
    title: text('puList_dbcz', charge),
    progress: text('puList_cs', num),
    rewards,
    state,
    leads: true,
    captions: [text('puList_cz'), text('puList_lq'), text('puList_gw')],
  }),
);

/** Pays for payments of certain sums, some times each. */
export default class SingleCharge5TimesVIew extends activityPage(
  puList.accOneCharge,
  viewOf(
    activityLayout(
      'SingleCharge5TimesView',
      banner('jstext', periodLine('hdtitle', 'sTime', 'eTime')),
      list('scList', {
        left: 2,
        right: 2,
        top: BANNER,
        bottom: 0,
        itemRender: SingleCharge5TimesRender,
        repeatX: 1,
        gapY: 8,
      }),
    ),
  ),
) {
  override initEvent(): void {
    hearCells(this.scList, 'claim', this, this.onTier);
  }

  /**
   * The description may be missing and then leaves the banner's text empty; the period is there in
   * any case.
   */
  override commitData(): void {
    this.jstext.text = this.Data.desc ?? '';
    showPeriod(this.sTime, this.eTime, this.Data);
    this.scList.array = byClaim(this.Data.values);
  }

  protected onTier({ charge, state }: AccOneChargeValue): void {
    // Has to come first: an open row has nothing to claim yet. The sum itself is the key by which
    // the server finds the row.
    if (state === ClaimState.open) return void showPopup('RechargePopup');
    // Who has paid the sum twice can claim again at once, which only the server knows.
    this.claim(puList.accOneChargeGet, { charge }, { title: this.Data });
  }
}
