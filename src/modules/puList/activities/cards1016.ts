/*
 * Draws one row for each entry of a fixed table and binds each row to the message by building
 * field names from the entry's kind, such as mcardDay or wcardState. A click carries the position
 * of the card: while the card is open it starts a payment in money, otherwise it claims the
 * reward. Layout, drawing, clicks and the waiting check all read the same table, so its order and
 * kinds must fit both the server's numbering and its field names.
 */
import { type ClaimCaptions, showClaimButton } from '#controls/claims';
import { claimButton, ground, heading, numberText, paperText, softText } from '#controls/kit';
import { puList } from '#data/addresses/puList';
import { ClaimState } from '#data/ClaimState';
import { box, caption, each, hbox } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ItemNameHelper } from '#helpers/ItemNameHelper';
import { priceOf } from '#helpers/charges';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { activityLayout, activityPage } from '../activityPage';

/**
 * The cards as claims number them. Messages name their fields by `kind`, payments the card by `params`; two rows of JsonGifts
 * tell what it brings at once and every day.
 */
const cards = [
  { kind: 'mcard', title: 'Yk', name: 'puList_newyk', buy: 'macrdBuy', params: 0, now: 20002, daily: 20005 },
  {
    kind: 'gcard',
    title: 'ZsYk',
    name: 'puList_newzsyk',
    buy: 'gcardBuy',
    params: 6001,
    now: 20003,
    daily: 20006,
  },
  {
    kind: 'wcard',
    title: 'Zk',
    name: 'puList_newzk',
    buy: 'wcardBuy',
    params: 6003,
    now: 20004,
    daily: 20007,
  },
] as const;
/**
 * Node names count from 1 and the table from 0, hence the "number - 1" wherever a card is looked
 * up.
 */
const numbers = [1, 2, 3] as const;

/**
 * With the gap of 6 between them, the three rows begin at 34, 183 and 332.
 */
const HEIGHT = 143;
const line = { left: 18, height: 28, gap: 4, align: 'middle' } as const;

/** Cards that are paid by the month, by the week, or for ever, and bring something every day. */
export default class MonthlyCardView extends activityPage(
  puList.accMonthCard,
  viewOf(
    activityLayout(
      'MonthlyCardView',
      paperText('beishut', { text: caption('puList_sbflt'), left: 6, top: 0 }),
      softText('Tips', { text: caption('puList_newgjjybdj'), right: 6, top: 2 }),
      each(numbers, (number) => {
        const { kind, title, name, buy } = cards[number - 1]!;
        return box(
          '',
          { left: 2, right: 2, top: 34 + (number - 1) * (HEIGHT + 6), height: HEIGHT },
          ground('row'),
          heading(title, { text: caption(name), left: 18, top: 12 }),
          numberText(`${kind}Day`, { left: 100, top: 14, fontSize: 20 }),
          hbox(
            '',
            { ...line, top: 48 },
            softText('', { text: caption('puList_lijgm') }),
            paperText(`Coinsnum${number}_4`, { fontSize: 20 }),
          ),
          hbox(
            '',
            { ...line, top: 78 },
            softText('', { text: caption('puList_mrlq') }),
            paperText(`GcardGold${number}_4`, { fontSize: 20 }),
          ),
          hbox(
            '',
            { ...line, top: 108 },
            softText(`GcardExp${number}_1`),
            paperText(`GcardExp${number}_2`, { fontSize: 20 }),
          ),
          claimButton(buy, '', { right: 14, centerY: 0, width: 130 }),
        );
      }),
    ),
  ),
) {
  override initEvent(): void {
    // The position handed over, 0 to 2, serves twice in onbuy: it finds the card in the table and
    // is the type sent with the claim. Reordering the table would therefore claim a different
    // card.
    for (const [card, { buy }] of cards.entries())
      this[buy].addEventListener('click', this, this.onbuy, [card]);
  }

  override commitData(): void {
    const info = this.Data;
    for (const number of numbers) {
      const { kind, buy, now, daily } = cards[number - 1]!;
      // The gcard has no days to count, so it takes 0 and its label stays empty, as it does for
      // the others when no day is left.
      const days = kind === 'gcard' ? 0 : info[`${kind}Day`];
      this[`${kind}Day`].text = days > 0 ? text('puList_flyxq', days) : '';
      // giftText looks up the row in JsonGifts, splits its drop_fix at "|" and joins the item
      // names with "、".
      this[`Coinsnum${number}_4`].text = giftText(now);
      this[`GcardGold${number}_4`].text = giftText(daily);
      const bonus = info[`${kind}Exp`];
      // The two labels change together: with a bonus of 10 the second one reads "10%", and without
      // a bonus it is empty beside a different first caption.
      this[`GcardExp${number}_1`].text = text(bonus ? 'puList_gjjy' : 'puList_bjjy');
      this[`GcardExp${number}_2`].text = bonus ? `${bonus}%` : '';
      const price = text('puList_sdy', priceOf(info[`${kind}PayId`]));
      const captions: ClaimCaptions = [price, text('puList_lq'), text('puList_ylq')];
      showClaimButton(this[buy], { state: info[`${kind}State`], leads: true, captions });
    }
  }

  /**
   * One claimable card is enough, whatever the state of the other two.
   */
  override isWaiting(): boolean {
    return cards.some(({ kind }) => this.Data[`${kind}State`] === ClaimState.claimable);
  }

  protected onbuy(type: number): void {
    if (!this.Data) return;
    const { kind, name, params } = cards[type]!;
    const { [`${kind}PayId` as const]: charge = '', [`${kind}State` as const]: state } = this.Data;
    // Only an open card leads to a payment, which names the card by params, for example 6001 for
    // the gcard. The claim below names it by its position instead.
    if (state === ClaimState.open) return GlobalModel.instance.doRecharge(charge, 0, params, 0, text(name));
    // The change touches only the state field of this card, so the other cards keep theirs.
    this.claim(
      puList.accMonthCardGet,
      { type },
      { title: 'puList_ykjl', change: (info) => (info[`${kind}State`] = ClaimState.claimed) },
    );
  }
}

/** "元宝x300、招募令x3" */
const giftText = (row: number): string =>
  (DataManager.getJsonItem('JsonGifts', row)?.drop_fix ?? '')
    .split('|')
    .map((item) => ItemNameHelper.GetNameColor(undefined, true, item)[0] ?? '')
    .join('、');
