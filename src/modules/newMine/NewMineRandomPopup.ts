/*
 * Lets the player draw a kind of vein again and again, and then build on the one drawn last. The
 * popup holds the model itself as its data and keeps no result of its own: a draw changes the
 * model's info, and commitData shows it from there. Building closes the popup.
 */
import { dialogPaper, kit, mainButton, numberText, plainButton } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { popup } from '#controls/Popup';
import { showGoldPrice } from '#controls/quantity/countPopup';
import { kindRows, kinds, KINDS_HEIGHT, showKinds } from '#controls/sites/kinds';
import { hasGold } from '#controls/sources/UseItemAlert';
import { veins, Way } from '#data/sites';
import { caption, dialog } from '#engine/layout';
import { timer } from '#engine/Timer';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import type { NewMineModel } from './NewMineModel';

/** For so long the player looks at what was drawn. A double tap would pay to lose it again. */
const LOOK = 500;

/** The kind of the next vein is drawn instead of chosen, as often as the player likes. */
export class NewMineRandomPopup extends popup(
  viewOf(
    dialog(
      'NewMineRandomPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('newmine_randomexploitation'), width: 600, height: KINDS_HEIGHT + 132 },
        kindRows(),
        numberText('Price', { centerX: -120, bottom: 96, fontSize: 20 }),
        plainButton('Random', caption('newmine_random'), { centerX: -120, bottom: 28 }),
        mainButton('Exploit', caption('newmine_exploitation'), { centerX: 120, bottom: 28 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = (model: NewMineModel) => NewMineRandomPopup.open(model);
  declare Data: NewMineModel;

  override initEvent(): void {
    this.Random.addEventListener('click', this, this.draw);
    this.Exploit.addEventListener('click', this, this.build);
  }

  override commitData(): void {
    const model = this.Data;
    showKinds(this, model);
    // The frame of the drawn kind is marked; before the first draw no kind matches and the frames
    // look alike.
    for (const kind of kinds)
      this[`Frame${kind}`].skin = kit(kind === model.info?.drawnKind ? 'row_selected' : 'row');
    // A price of 0 means that a free draw is left, and the line says so instead of naming gold.
    const price = model.drawPrice;
    const line = price ? `${text('common_goldlabel')}：${price}` : text('newmine_free');
    showGoldPrice(this.Price, line, price);
  }

  protected draw(): void {
    // No draw while the info is being asked for, as the price shown depends on it. The button's
    // closing does not cover that case.
    if (this.Data.isAsking(veins.info) || !hasGold(this.Data.drawPrice)) return;
    this.Data.draw();
    this.Random.disabled = true;
    // Counted from the tap, not from the answer.
    timer.once(LOOK, this, this.allowDraw);
  }
  protected allowDraw(): void {
    this.Random.disabled = false;
  }

  protected build(): void {
    // Both a missing kind and 0 count as nothing drawn yet; the popup then stays open for a draw.
    const kind = this.Data.info?.drawnKind;
    if (!kind) {
      LabelAlert.Show('请先进行随机选择一个矿脉');
      return;
    }
    // The way goes along with the kind, so the request is marked as a drawn vein.
    this.Data.build(kind, Way.drawn);
    this.hide();
  }
}
