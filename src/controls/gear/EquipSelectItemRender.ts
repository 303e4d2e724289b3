/*
 * Fills one row of the equipment picker from its entry: picture, name with qualification, level
 * and refinement. The layout and the drawing of the piece come from the shared helpers.
 */
import { ResourceType } from '#data/ResourceType';
import type { EquipSelectData } from '#data/selection';
import { viewOf } from '#engine/View';
import { itemOf } from '#helpers/items';
import { text } from '#helpers/text';
import { softText } from '../kit';
import { equipRowOf } from './equipment';
import { pieceRow, ROOM_IN_ROW, showPiece } from './layouts';

/** A piece of equipment that can be chosen. */
export class EquipSelectItemRender extends viewOf(
  pieceRow(
    'EquipSelectItemRender',
    96,
    softText('Level', { left: 102, top: 52 }),
    softText('JlLevel', { left: 230, top: 52 }),
  ),
) {
  /**
   * Narrows the type only; declare creates no field that could overwrite the value of the base
   * class.
   */
  declare Data: EquipSelectData | undefined;

  override commitData(): void {
    // Without an entry the name becomes empty and the item undefined, and showPiece() is still
    // called with them.
    const piece = this.Data?.equipInfo;
    const item = piece && itemOf({ bid: ResourceType.EquipBid, id: piece.equipId });
    const name = piece ? text('formation_newdsp', item?.name, equipRowOf(piece)?.qualifications) : '';
    showPiece(this, item, name, ROOM_IN_ROW);
    this.Level.text = text('equip_qhdj', piece?.level);
    this.JlLevel.text = text('equip_jldj', piece?.refineLevel);
  }
}
