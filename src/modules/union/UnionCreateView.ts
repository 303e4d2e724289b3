import { CostLine } from '#controls/cost';
import { openGuild } from '#controls/guild';
import { costLine, heading, inputField, mainButton, paperText, pictureButton } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { union } from '#data/addresses/union';
import { caption, dialog, group } from '#engine/layout';
import { viewOf } from '#engine/View';
import type { Model } from '#framework/Model';
import { EncodeHelper } from '#helpers/EncodeHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

const PRICE = 7018;
const levels = [1, 20, 50, 70, 80, 100] as const;

const FIELD = { left: 150, width: 420 } as const;

/** A choice between two arrows. */
const choice = <const Label extends string, const Less extends string, const More extends string>(
  [label, less, more]: readonly [Label, Less, More],
  top: number,
) =>
  group(
    pictureButton(less, 'btn_minus', { left: 150, top, width: 56, height: 56, disabled: true }),
    paperText(label, { left: 216, width: 288, top: top + 16, align: 'center' }),
    pictureButton(more, 'btn_plus', { left: 514, top, width: 56, height: 56 }),
  );

/** Founds a guild. */
export class UnionCreateView extends viewOf(
  dialog(
    'UnionCreateView',
    { left: 0, right: 0, top: 0, bottom: 0 },
    heading('UnionName', { text: caption('union_ghdm'), left: 8, top: 22 }),
    inputField('NameInput', { ...FIELD, top: 12, prompt: caption('union_qsrghmc'), maxLength: 7 }),
    heading('UnionDec', { text: caption('union_ghxy'), left: 8, top: 92 }),
    inputField('DecInput', {
      ...{ ...FIELD, top: 78, height: 120 },
      ...{ prompt: caption('union_qsrghxy'), maxLength: 50, multiline: true },
    }),
    heading('VerName', { text: caption('union_yzsz'), left: 8, top: 228 }),
    choice(['VerInput', 'VerFalse', 'VerTrue'], 214),
    heading('JoinName', { text: caption('union_rhyq'), left: 8, top: 302 }),
    choice(['JoinInput', 'JoinFalse', 'JoinTrue'], 288),
    costLine({ name: 'BuyName', count: 'BuyNum', centerX: 0, bottom: 92 }),
    mainButton('BtnBuy', caption('union_cj'), { centerX: 0, bottom: 16, width: 220 }),
  ),
) {
  declare model: Model;
  #price = new CostLine(this.BuyName, this.BuyNum);
  /** 1 when an officer decides who joins. */
  #applyType = 0;
  /** The place in `levels` of the one that members need. */
  #level = 0;

  override initEvent(): void {
    for (const [button, step] of [
      [this.VerFalse, [-1, 0]],
      [this.VerTrue, [1, 0]],
      [this.JoinFalse, [0, -1]],
      [this.JoinTrue, [0, 1]],
    ] as const)
      button.addEventListener('click', this, this.choose, [...step]);
    this.BtnBuy.addEventListener('click', this, this.found);
    this.#price.draw(DataManager.getJsonItem('JsonConsumeItem', PRICE)?.info);
    this.choose(0, 0);
  }

  protected choose(applyType: number, level: number): void {
    this.#applyType += applyType;
    this.#level += level;
    this.VerInput.text = text(this.#applyType ? 'union_yxyz' : 'union_bxyyz');
    this.JoinInput.text = text('union_dsj', levels[this.#level]);
    this.VerFalse.disabled = this.#applyType === 0;
    this.VerTrue.disabled = this.#applyType === 1;
    this.JoinFalse.disabled = this.#level === 0;
    this.JoinTrue.disabled = this.#level === levels.length - 1;
  }

  protected found(): void {
    if (!this.#price.check()) return;
    const [name, desc] = [this.NameInput.text, this.DecInput.text];
    if (name.length < 2 || name.length > 7) return void LabelAlert.Show(text('union_ghmzedl'));
    if (desc.length < 2 || desc.length > 50) return void LabelAlert.Show(text('union_ghxyznjj'));
    if (!StringHelper.isCompareStr(name)) return void LabelAlert.Show(text('union_znywzwsz'));
    const wish = { name, icon: 0, desc, applyType: this.#applyType, applyNum: levels[this.#level]! };
    const token = EncodeHelper.SignKey(Object.values(wish).join(''));
    this.model.askServer(union.unionCreateReq, { ...wish, token }, openGuild);
  }
}
