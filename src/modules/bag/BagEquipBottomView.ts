/*
 * Shows name, level, grade and base attribute of the selected equipment. BagView sets Data, and
 * commitData finds the piece itself by its tid and the general item by the value; both are needed,
 * or the panel stays hidden.
 */
import { showGrade } from '#controls/gear/equipment';
import { colors, ground, heading, numberText, paperText, qualityColor, softText } from '#controls/kit';
import type { ResourceValue } from '#data/messages/common';
import { box, hbox } from '#engine/layout';
import { viewOf } from '#engine/View';
import { EquipHelper } from '#helpers/EquipHelper';
import { itemOf } from '#helpers/items';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

const LEFT = 24;

/** What the selected piece of equipment gives. */
export class BagEquipBottomView extends viewOf(
  box(
    'BagEquipBottomView',
    { width: 580, height: 140 },
    ground('row'),
    heading('Name', { left: LEFT, top: 16 }),
    paperText('Level', { right: LEFT, top: 18 }),
    hbox(
      '',
      { left: LEFT, top: 58, gap: 8 },
      softText('IsPj', { fontSize: 22 }),
      paperText('IsP', { bold: true }),
    ),
    hbox(
      '',
      { left: LEFT, top: 94, gap: 8 },
      softText('BasicAttributes', { fontSize: 22 }),
      paperText('AttributeName'),
      numberText('AttributeValue', { color: colors.paper.good }),
    ),
  ),
) {
  declare Data: ResourceValue | undefined;

  override commitData(): void {
    // Looked up on each commit, so a piece that is gone by then gives undefined and hides the
    // panel.
    const piece = this.Data && DataManager.getEquipByPid(this.Data.tid);
    const item = this.Data && itemOf(this.Data);
    this.visible = piece !== undefined && item !== undefined;
    if (!piece || !item) return;
    this.Name.text = item.name;
    this.Name.color = qualityColor(item.quality, 'paper');
    this.Level.text = `Lv.${piece.level}`;
    showGrade(this.IsP, piece, 'paper');
    // Relies on showGrade having filled IsP just before. If that text is empty, the label becomes
    // empty too, and no caption stands without a grade.
    this.IsPj.text = this.IsP.text && text('transaction_pzshux');
    // The amount comes first and the name second, the reverse of how they are shown.
    const [amount, name] = EquipHelper.getEquipBaseAttrInfo(piece);
    this.BasicAttributes.text = text('handbook_basicattributes');
    this.AttributeName.text = name;
    this.AttributeValue.text = `+${StringHelper.formatNumber(amount)}`;
  }
}
