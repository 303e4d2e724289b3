/*
 * Shows one way to donate to the guild as a row with its title, gains, price and button. Each new
 * Data fills the texts, and CostLine both draws the price and reports whether it can be paid. A
 * click tests the cost again, and then the event carries the whole Data to whoever listens, as the
 * row itself sends nothing to the server.
 */
import { CostLine } from '#controls/cost';
import { costLine, ground, heading, plainButton, qualityColor, softText } from '#controls/kit';
import type { TableRow } from '#data/content';
import { box } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';

/** A way to build, and whether the player may do so once more today. */
export interface Construction {
  row: TableRow<'JsonFamilyDonate'>;
  isLeft: boolean;
}

/** Fires "build" when the player can pay it. */
export class UnionContributionRender extends viewOf(
  box(
    'UnionContributionRender',
    { width: 584, height: 84 },
    ground('row'),
    heading('UnionText', { left: 18, top: 10 }),
    softText('UnJy', { left: 18, bottom: 12 }),
    costLine({ name: 'GoldName', count: 'GoldNum', right: 160, top: 4 }),
    plainButton('BtnBuy', '', { right: 16, centerY: 0, width: 130 }),
  ),
) {
  declare Data: Construction;
  #cost = new CostLine(this.GoldName, this.GoldNum);

  override initEvent(): void {
    this.BtnBuy.addEventListener('click', this, this.build);
  }

  override commitData(): void {
    const { donate, family_quality, family_exp, family_construction, activity, donate_num } = this.Data.row;
    this.UnionText.text = donate;
    this.UnionText.color = qualityColor(family_quality, 'paper');
    // Only the third comma-separated part is shown: "4,7,250" would give "250".
    this.UnJy.text = text('union_gxsm', family_exp, family_construction.split(',')[2], activity);
    const canPay = this.#cost.draw(donate_num);
    // Being short of money changes only the label; the button is disabled just when nothing is
    // left for today, so a click can still reach check().
    this.BtnBuy.disabled = !this.Data.isLeft;
    if (this.Data.isLeft) this.BtnBuy.label = text(canPay ? 'union_sgx' : 'union_szsbz');
    else this.BtnBuy.label = text('union_sbkgx');
  }

  protected build(): void {
    if (this.#cost.check()) this.dispatchEvent('build', [this.Data]);
  }
}
