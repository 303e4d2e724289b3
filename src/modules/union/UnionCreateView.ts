/*
 * A form for founding a guild, with a name, a text, the conditions for joining and the price. A
 * tap on the button goes through the checks in turn, and the first that fails ends it with nothing
 * sent. If all pass, the wish goes to the server with a token made from its values, and openGuild
 * follows the answer.
 */
import { CostLine } from '#controls/cost';
import { openGuild } from '#controls/guild';
import { joinConditions, JoinConditions } from '#controls/joinConditions';
import { costLine, heading, inputField, mainButton, softText } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { union } from '#data/addresses/union';
import { isGuildName } from '#data/guild';
import { caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { EncodeHelper } from '#helpers/EncodeHelper';
import { priceAt } from '#helpers/prices';
import { text } from '#helpers/text';
import type { UnionModel } from './UnionModel';

const PRICE = 7018;
/**
 * Keeps both input fields in one column.
 */
const FIELD = { left: 150, width: 420 } as const;

/** Founds a guild. */
export class UnionCreateView extends viewOf(
  dialog(
    'UnionCreateView',
    { left: 0, right: 0, top: 0, bottom: 0 },
    heading('UnionName', { text: caption('union_ghdm'), left: 8, top: 22 }),
    inputField('NameInput', { ...FIELD, top: 12, prompt: caption('union_qsrghmc'), maxLength: 7 }),
    heading('UnionDec', { text: caption('union_ghxy'), left: 8, top: 92 }),
    inputField('DecInput', {
      ...FIELD,
      top: 78,
      height: 120,
      prompt: caption('union_qsrghxy'),
      maxLength: 50,
      multiline: true,
    }),
    joinConditions(caption('union_rhyq'), { left: 8, width: 562, top: 214 }),
    softText('BtnText', { text: caption('union_ysxxrrkyxg'), centerX: 0, top: 356 }),
    costLine({ name: 'BuyName', count: 'BuyNum', centerX: 0, bottom: 92 }),
    mainButton('BtnBuy', caption('union_cj'), { centerX: 0, bottom: 16, width: 220 }),
  ),
) {
  declare model: UnionModel;
  #price = new CostLine(this.BuyName, this.BuyNum);
  #conditions = new JoinConditions(this);

  override initEvent(): void {
    this.BtnBuy.addEventListener('click', this, this.found);
    this.#price.draw(priceAt(PRICE));
  }

  protected found(): void {
    if (!this.#price.check()) return;
    const [name, desc] = [this.NameInput.text, this.DecInput.text];
    // The field's maxLength limits what is typed, but only this check refuses a name that is too
    // short: one character fails, two to seven pass.
    if (name.length < 2 || name.length > 7) return void LabelAlert.Show(text('union_ghmzedl'));
    if (desc.length < 2 || desc.length > 50) return void LabelAlert.Show(text('union_ghxyznjj'));
    if (!isGuildName(name)) return void LabelAlert.Show(text('union_znywzwsz'));
    if (!this.model.isFree()) return;
    const wish = { name, icon: 0, desc, ...this.#conditions.value };
    // The values are joined in the order in which the wish lists them: name "ab", icon 0 and text
    // "hi" begin as "ab0hi", followed by the conditions. Another order of the fields would give
    // another token.
    const token = EncodeHelper.SignKey(Object.values(wish).join(''));
    this.model.askServer(union.unionCreateReq, { ...wish, token }, openGuild);
  }
}
