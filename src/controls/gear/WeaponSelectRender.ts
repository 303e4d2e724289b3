/*
 * Draws one row in a choice of gear from the piece and kind number in `Data`. The kind picks an
 * entry of `gearKinds`, which supplies the texts and ids, so the row need not tell the kinds
 * apart. The four stat labels are filled from `statsOf`.
 */
import type { DharmWeaponSelectData } from '#data/selection';
import { each } from '#engine/layout';
import { viewOf } from '#engine/View';
import { attributeText } from '#helpers/attributes';
import { itemOf } from '#helpers/items';
import { numbered } from '#helpers/parts';
import { paperText, softText } from '../kit';
import { gearKinds, statsOf } from './kinds';
import { pieceRow, ROOM_IN_ROW, showPiece } from './layouts';

/** A treasure, stone, artifact or mount that can be chosen. */
export class WeaponSelectRender extends viewOf(
  pieceRow(
    'WeaponSelectRender',
    128,
    softText('Level', { left: 102, top: 96, fontSize: 18 }),
    each([0, 1, 2, 3], (stat) =>
      paperText(`Numeric${stat}`, {
        left: 102 + (stat % 2) * 150,
        top: 42 + Math.floor(stat / 2) * 26,
        fontSize: 19,
      }),
    ),
    softText('FettersDesc', { left: 102, top: 96, fontSize: 18 }),
  ),
) {
  declare Data: DharmWeaponSelectData | undefined;

  override commitData(): void {
    const { data: piece, type = 0 } = this.Data ?? {};
    const kind = gearKinds[type];
    if (!piece || !kind) return;
    // `Level` and `FettersDesc` stand at the same spot (left 102, top 96), so two texts returned
    // together would print over each other.
    const [name, level, bond] = kind.describe(piece);
    showPiece(this, itemOf({ bid: kind.bid, id: kind.idOf(piece) }), name, ROOM_IN_ROW);
    this.Level.text = level;
    this.FettersDesc.text = bond;
    statLabels(this).forEach((label, index) => {
      // With only two stats, labels 2 and 3 are emptied, so they keep nothing from a piece drawn
      // before.
      const stat = statsOf(piece)[index];
      label.text = stat ? attributeText(stat, ' ') : '';
    });
  }
}

const statLabels = (view: WeaponSelectRender) => numbered(view, 'Numeric', 0, 4);
