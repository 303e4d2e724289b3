/*
 * Shows one piece of equipment with its main figure, its levels and the set it belongs to. `Show`
 * takes goods data, from which `commitData` gets the table row and, where `tid` leads to an owned
 * piece of the same id, the piece itself; the values of an owned piece go before those of the
 * table. The row's set number then goes to `#drawSuit`, which writes names and bonuses or folds
 * that part of the paper away.
 */
import type { EquipValue } from '#data/messages/equip';
import { ResourceType } from '#data/ResourceType';
import type { GoodsData } from '#data/selection';
import { box, caption, dialog, each, group } from '#engine/layout';
import { viewOf } from '#engine/View';
import { attributesText } from '#helpers/attributes';
import { itemOf } from '#helpers/items';
import { numbered } from '#helpers/parts';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { colors, dialogPaper, ground, heading, numberText, paperText, qualityColor, softText } from '../kit';
import { popup } from '../Popup';
import { suitText, totals } from './equipment';
import { pieceHead, showPiece } from './layouts';

const edges = { left: 34, right: 34 };

/** Of the popup, and of what it tells of a set. */
const HEIGHT = 520;
/**
 * Taken off the paper's height when there is no set, so 520 becomes 274. The box of the set is 18
 * less high than this, which leaves a margin below it.
 */
const SUIT = 246;

/** One of the player's pieces of equipment, or a kind of them, with its set. */
export class EquipShowPopup extends popup(
  viewOf(
    dialog(
      'EquipShowPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Paper',
        { title: caption('handbook_equipinformation'), width: 560, height: HEIGHT },
        box(
          '',
          { ...edges, top: 90, height: 108 },
          ground('row'),
          pieceHead({ left: 14, centerY: 0, size: 80 }),
          numberText('AttributeValue', { left: 102, top: 48 }),
          softText('Addition', { left: 102, top: 76, fontSize: 18 }),
        ),
        heading('SuitTitle', { left: 38, top: 212 }),
        box(
          'SuitBox',
          { ...edges, top: 246, height: SUIT - 18 },
          ground('row'),
          each([1, 2, 3, 4], (slot) =>
            paperText(`EvolutionTEXT${slot}`, {
              left: 18 + ((slot - 1) % 2) * 236,
              top: 16 + Math.floor((slot - 1) / 2) * 34,
              bold: true,
            }),
          ),
          group(
            each([1, 2, 3], (bonus) =>
              softText(`Effect${bonus}`, {
                left: 18,
                right: 12,
                top: 68 + bonus * 38,
                color: colors.paper.text,
              }),
            ),
          ),
        ),
      ),
    ),
  ),
  { opening: false, closing: false },
) {
  /** `tid` names one of the player's pieces; those that are not theirs are shown as the tables have them. */
  static Show = (data: GoodsData) => EquipShowPopup.open(data);
  declare Data: GoodsData;

  override commitData(): void {
    const { id = 0, tid = 0 } = this.Data.resourceValue ?? {};
    const row = DataManager.getJsonItem('JsonItemArm', id);
    // An id that the table does not know ends the drawing here, before a label is touched, so the
    // labels keep what they had.
    if (!row) return;
    const owned = DataManager.getEquipByPid(tid);
    // A piece found by `tid` counts only if it is of the kind asked for. Otherwise the levels of
    // one piece would stand under the name of another.
    const piece = owned?.equipId === id ? owned : undefined;
    const item = itemOf({ bid: ResourceType.EquipBid, id });
    showPiece(this, item, text('formation_newdsp', item?.name, row.qualifications), 380);
    // `mainStat` gives undefined when no total is above 0, and `??` then falls back to the table,
    // just as for a piece that is not owned.
    this.AttributeValue.text = (piece && mainStat(piece)) ?? attributesText(row.attr);
    this.Addition.text = piece
      ? `${text('equip_qhdj', piece.level)}　${text('equip_jldj', piece.refineLevel)}`
      : '';
    this.#drawSuit(row.suit);
  }

  #drawSuit(suit: number): void {
    const bonuses = DataManager.getJsonItem('JsonEquipSuitNew', suit);
    this.SuitTitle.text = bonuses ? `${StringHelper.unicodeDecode(bonuses.name)}套装` : text('gear_noSuit');
    this.SuitBox.visible = bonuses !== undefined;
    // Worked out from HEIGHT and not from the present height, so drawing again does not shrink the
    // paper further.
    this.Paper.height = HEIGHT - (bonuses ? 0 : SUIT);
    // Without the test for `suit > 0`, a set number of 0 would gather the rows that also have 0.
    const pieces = Object.values(DataManager.getJson('JsonItemArm'))
      .filter((row) => suit > 0 && row.suit === suit)
      .slice(0, 4);
    nameLabels(this).forEach((label, index) => {
      // Names go by `minor_type` and not by the order of the table: the label at index 0 takes the
      // piece of type 1. A type that is not among the pieces leaves its label empty.
      const row = pieces.find(({ minor_type }) => minor_type === index + 1);
      label.text = row ? StringHelper.unicodeDecode(row.name) : '';
      label.color = qualityColor(row?.quality ?? 1, 'paper');
    });
    const effects = [bonuses?.ast_attr1, bonuses?.ast_attr2, bonuses?.ast_attr3];
    effectLabels(this).forEach((label, index) => {
      // The first bonus needs two pieces, hence `index + 2` below: the three lines speak of 2, 3
      // and 4 pieces.
      const bonus = effects[index];
      label.text = `装备${index + 2}件效果：${bonus ? suitText(bonus) : '无'}`;
    });
  }
}

/** The first total that is not 0 is what a piece is good for. */
function mainStat(piece: EquipValue): string | undefined {
  // The order of `totals` decides: with 0 in the first and 35 in the second, the second is
  // written.
  const main = totals.find(([stat]) => piece[stat] > 0);
  return main && text(main[1], StringHelper.formatNumber7(piece[main[0]]));
}
const nameLabels = (view: EquipShowPopup) => numbered(view, 'EvolutionTEXT', 1, 4);
const effectLabels = (view: EquipShowPopup) => numbered(view, 'Effect', 1, 3);
