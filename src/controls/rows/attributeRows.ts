/*
 * Two rows of plain text that differ in size, in wrapping and in the field that their words come
 * from. Both hand their label to write, which alone decides how a reached bonus looks, so a change
 * there alters both.
 */
import type { EquipTrainData, FormationPropertyData } from '#data/popupRecords';
import type { Label } from '#engine/Label';
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { colors, softText } from '../kit';

/** A bonus of refined equipment; those that are reached stand out. */
export class EquipTrainRender extends viewOf(
  dialog('EquipTrainRender', { width: 520, height: 24 }, softText('Desc', { centerY: 0 })),
) {
  declare Data: EquipTrainData | undefined;

  override commitData(): void {
    write(this.Desc, this.Data?.name, this.Data?.state);
  }
}

/** An attribute, of a set or of a hero. */
export class FormationPropertyRender extends viewOf(
  dialog(
    'FormationPropertyRender',
    { width: 500, height: 40 },
    softText('DIvDesc', { left: 0, right: 0, top: 0, bottom: 0, wrap: true, valign: 'middle' }),
  ),
) {
  declare Data: FormationPropertyData | undefined;

  override commitData(): void {
    write(this.DIvDesc, this.Data?.desc, this.Data?.state);
  }
}

/**
 * The defaults stand in for a missing record: an empty, soft line. State 1 is bold and in the good
 * colour; other numbers look like 0.
 */
function write(label: Label, text = '', state = 0): void {
  label.text = text;
  label.bold = state === 1;
  label.color = colors.paper[state === 1 ? 'good' : 'soft'];
}
