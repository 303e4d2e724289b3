/*
 * Holds three of the five pages: the login gift with a preview of the days, the reward for
 * payments, and the offer for gold. Each reads the model's current reply when it is drawn and
 * looks up the matching table row for the rewards. A click checks the state once more and sends
 * the claim through the model, which marks the entry when it is granted; the view then draws the
 * page again. Until there is a reply the pages draw nothing.
 */
import { showClaimButton } from '#controls/claims';
import { HItemListRender, HItemListRender4 } from '#controls/items/strips';
import { claimButton, colors, ground, heading, mainButton, numberText, softText } from '#controls/kit';
import { hasGold } from '#controls/sources/UseItemAlert';
import { ClaimState } from '#data/ClaimState';
import type { TableRow } from '#data/content';
import { box, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { itemOf } from '#helpers/items';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { carnival } from './day';
import { ClaimType } from './SevenDayModel';

/**
 * The same size as the box that the view puts its pages into; the reward sets use it too.
 */
export const AREA = { width: 584, height: 396 } as const;

/**
 * A function, so the texts are looked up at each drawing and not when the module loads. The first
 * two captions are the same, and only a claimed gift reads differently.
 */
const captions = () => [text('sevenDayCa_lq'), text('sevenDayCa_lq'), text('sevenDayCa_ylq')] as const;

/** What makes one of the days special. */
class CheckInListRender1 extends viewOf(
  box(
    'CheckInListRender1',
    { width: 584, height: 62 },
    ground('row'),
    heading('day', { fontSize: 20, left: 16, centerY: 0 }),
    view('hItem', HItemListRender4, { x: 120, y: 12 }),
    softText('htext', { left: 322, width: 252, centerY: 0, fontSize: 18, wrap: true }),
  ),
) {
  declare Data: TableRow<'JsonSevenCarnival'>;
  declare dataSource: TableRow<'JsonSevenCarnival'>;

  override commitData(): void {
    this.day.text = text('sevenDayCa_djtjl', this.Data.day);
    this.hItem.setData(undefined, this.Data.id6, 450, 40);
    // The description is shown only when the day brings a single item. With two items more is set
    // and the text stays empty, as one description would not cover both.
    const [item, more] = ResourceHelper.itemStrToValue(this.Data.id6) ?? [];
    this.htext.text = item && !more ? (itemOf(item)?.info ?? '') : '';
  }
}

/** The gift for being there, and what the other days bring. */
export class CheckInRender extends viewOf(
  box(
    'CheckInRender',
    AREA,
    box(
      'HeiBox',
      { width: 584, height: 122 },
      ground('row'),
      heading('dayText', { left: 18, top: 12 }),
      view('hItem', HItemListRender4, { left: 18, top: 56 }),
      claimButton('buy', '', { right: 16, centerY: 0, width: 124 }),
    ),
    list('jlList', {
      left: 0,
      right: 0,
      top: 132,
      bottom: 0,
      gapY: 6,
      itemRender: CheckInListRender1,
      repeatX: 1,
    }),
  ),
) {
  override initEvent(): void {
    this.buy.addEventListener('click', this, this.onBuy);
  }

  override commitData(): void {
    const { loginValue, suitId } = carnival()?.sevenCarni ?? {};
    // Without a reply the page stays as it is.
    if (!loginValue) return;
    const { id, state } = loginValue;
    const headings = ['sevenDayCa_dlwwc', 'sevenDayCa_dlwc', 'sevenDayCa_dlywc'] as const;
    // The state is the index: 1 picks the second heading. A state outside the three falls back to
    // the first.
    this.dayText.text = text(headings[state] ?? headings[0]);
    this.hItem.setData(
      undefined,
      DataManager.getJsonItem('JsonSevenCarnivalLogingift', id)?.up_rewards,
      400,
      40,
    );
    showClaimButton(this.buy, { state, captions: captions() });
    // Keeps the rows of the player's own suit that have something in id6 to show.
    const days = Object.values(DataManager.getJson('JsonSevenCarnival')).filter(
      ({ minor_type, id6 }) => minor_type === suitId && id6,
    );
    // Read before the list is filled, because afterwards it could no longer tell a first drawing
    // from a later one. Later drawings, such as after a claim, leave the list where the player has
    // scrolled it.
    const isNew = this.jlList.array.length === 0;
    this.jlList.array = days;
    if (!isNew) return;
    // Players look forward: the days behind them are a swipe away.
    const shown = days.findIndex(({ day }) => day === carnival()?.sDay);
    // If the shown day has no row here, findIndex gives -1 and the list starts at the top.
    this.jlList.scrollToIndex(Math.max(0, shown));
  }

  protected onBuy(): void {
    const { loginValue } = carnival()?.sevenCarni ?? {};
    // After a granted claim the model has set the state to claimed, so another click sends
    // nothing.
    if (loginValue?.state === ClaimState.claimable)
      carnival()?.doAccSevenCarnivalGet(ClaimType.login, loginValue.id);
  }
}

/** A reward for having paid so much in all. */
export class TopUpWelfare extends viewOf(
  box(
    'TopUpWelfare',
    AREA,
    ground('row', { bottom: 110 }),
    heading('titl', { text: '累计充值（元）', centerX: 0, top: 24 }),
    numberText('buynum', { centerX: 0, top: 62 }),
    view('hItem', HItemListRender, { left: 92, top: 130 }),
    claimButton('buy', '', { centerX: 0, bottom: 20, width: 220 }),
  ),
) {
  override initEvent(): void {
    this.buy.addEventListener('click', this, this.onBuy);
    // A payment can arrive while the page is open; this brings the amount up to date without a new
    // opening.
    this.hear(GlobalModel.instance, 'monthlyBuyCard', () => this.commitData());
  }

  /**
   * Comes from the table row of the reward, and is 0 as long as there is no reward or no row for
   * it.
   */
  get #needed(): number {
    const { id = 0 } = carnival()?.sevenCarni?.chargeValue ?? {};
    return DataManager.getJsonItem('JsonSevenCarnivalLogingift', id)?.total_recharge ?? 0;
  }

  override commitData(): void {
    const { chargeValue } = carnival()?.sevenCarni ?? {};
    if (!chargeValue) return;
    const { haspay } = DataManager.userValue;
    const gift = DataManager.getJsonItem('JsonSevenCarnivalLogingift', chargeValue.id);
    this.buynum.text = `${haspay}/${this.#needed}`;
    // Reaching the amount exactly is enough: with 6 needed, 5 is shown as bad, 6 and 128 as good.
    this.buynum.color = colors.paper[haspay < this.#needed ? 'bad' : 'good'];
    this.hItem.setData(undefined, gift?.recharge_rewards, 400, 104);
    showClaimButton(this.buy, { state: chargeValue.state, captions: captions() });
  }

  protected onBuy(): void {
    const { chargeValue } = carnival()?.sevenCarni ?? {};
    // The state comes from the last reply and the amount from the player's own values; both have
    // to allow the claim. Without payments the model sets the state to claimed, so nothing is sent
    // then either.
    if (chargeValue?.state !== ClaimState.claimable || DataManager.userValue.haspay < this.#needed) return;
    carnival()?.doAccSevenCarnivalGet(ClaimType.recharge, chargeValue.id);
  }
}

/** Something at half its price, for gold. */
export class HalfPriceRender extends viewOf(
  box(
    'HalfPriceRender',
    AREA,
    ground('row', { bottom: 110 }),
    softText('yGlod', { centerX: 0, top: 22 }),
    numberText('xGlod', { fontSize: 26, centerX: 0, top: 54 }),
    view('hItem', HItemListRender, { left: 92, top: 104 }),
    softText('num', { centerX: 0, top: 236 }),
    mainButton('buy', '', { centerX: 0, bottom: 20, width: 220 }),
  ),
) {
  override initEvent(): void {
    this.buy.addEventListener('click', this, this.onBuy);
    this.hItem.isCenter = true;
  }

  override commitData(): void {
    const { buyValue } = carnival()?.sevenCarni ?? {};
    if (!buyValue) return;
    const { id, state, value } = buyValue;
    const offer = DataManager.getJsonItem('JsonSevenCarnivalSell', id);
    this.yGlod.text = text('sevenDayCa_yj', offer?.price);
    this.xGlod.text = text('sevenDayCa_xj', offer?.half_price);
    // The model lowers this number by one when a purchase is granted, so the drawing after it
    // shows the new number without another request.
    this.num.text = text('sevenDayCa_bjsp', value);
    this.hItem.setData(undefined, offer?.sell_rewards, 400, 104);
    // Any state but claimable blocks the button, yet only a claimed offer changes the caption. An
    // offer that can't be bought for another reason keeps the caption for buying.
    this.buy.disabled = state !== ClaimState.claimable;
    this.buy.label = text(state === ClaimState.claimed ? 'sevenDayCa_yg' : 'sevenDayCa_gm');
  }

  protected onBuy(): void {
    const { buyValue } = carnival()?.sevenCarni ?? {};
    if (buyValue?.state !== ClaimState.claimable) return;
    // Looked up by the id of the current offer at the click, so the price that is checked belongs
    // to the offer that is claimed.
    const price = DataManager.getJsonItem('JsonSevenCarnivalSell', buyValue.id)?.half_price;
    if (hasGold(price)) carnival()?.doAccSevenCarnivalGet(ClaimType.offer, buyValue.id);
  }
}
