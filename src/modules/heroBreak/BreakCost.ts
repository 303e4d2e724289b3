/*
 * Draws one price of a breakthrough as an icon, a name and an amount, with either a button to hand
 * it in or a note that it is done. The page that owns the cell sets `Data`, which leads to a
 * redraw, and listens for "submit". The cell sends nothing itself, and it fires "submit" even when
 * the player has too little, so the listener has to look at `canPay` first.
 */
import { CostLine } from '#controls/cost';
import { fit } from '#controls/items/itemCell';
import { showSmallIcon, smallIcon } from '#controls/items/smallIcon';
import { colors, ground, heading, numberText, paperText, plainButton } from '#controls/kit';
import { box, caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ResourceHelper } from '#helpers/ResourceHelper';

const ICON = 58;
const NAME_WIDTH = 110;

interface Cost {
  /** "kind,id,count" */
  cost: string;
  isPaid: boolean;
}

/** One of the costs of a breakthrough. "submit" is fired when the player hands it in. */
export class BreakCost extends viewOf(
  dialog(
    'BreakCost',
    { width: 286, height: 84 },
    ground('row'),
    box('ItemRen', { left: 12, centerY: 0, width: ICON, height: ICON }, smallIcon(ICON)),
    paperText('ItemName', { left: 80, top: 12, bold: true, underline: true }),
    numberText('ItemNum', { left: 80, top: 44, fontSize: 20 }),
    plainButton('Submit', caption('formation_newtptj'), {
      right: 10,
      centerY: 0,
      width: 84,
      height: 56,
      labelSize: 22,
    }),
    heading('CarryDesc', {
      text: caption('formation_newtpywc'),
      right: 18,
      centerY: 0,
      fontSize: 20,
      color: colors.paper.good,
    }),
  ),
) {
  declare Data: Cost;
  #line!: CostLine;
  /** Whether the player had enough when it was drawn. */
  canPay = false;

  override initUI(): void {
    this.#line = new CostLine(this.ItemName, this.ItemNum);
  }

  override initEvent(): void {
    this.Submit.addEventListener('click', this, () => this.dispatchEvent('submit'));
  }

  override commitData(): void {
    const { cost, isPaid } = this.Data;
    // Must run before the two `fit` calls, which shrink the texts that this line writes.
    this.canPay = this.#line.draw(cost);
    fit(this.ItemName, NAME_WIDTH, [20, 16]);
    fit(this.ItemNum, NAME_WIDTH, [20, 15]);
    // A cost that cannot be read, such as the empty string of a missing row, still gets an icon
    // call, with zeros for kind and id.
    showSmallIcon(this, ResourceHelper.itemStrToValueAtOnce(cost) ?? { bid: 0, id: 0 });
    this.ItemNum.visible = this.Submit.visible = !isPaid;
    this.CarryDesc.visible = isPaid;
  }
}
