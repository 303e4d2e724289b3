/*
 * Shows up to four treasures of a hero, with their level, their summed stats and their skills.
 * Setting `Data` supplies the hero, and `commitData` rewrites every slot from it, so that nothing
 * of the hero shown before remains.
 */
import type { HeroCheckInfo } from '#data/messages/leaderboard';
import type { TreasureValue } from '#data/messages/stone';
import { ResourceType } from '#data/ResourceType';
import { dialog, each, group } from '#engine/layout';
import { viewOf } from '#engine/View';
import { itemOf } from '#helpers/items';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { treasureSkill } from '../../gear/effects';
import { treasureStage } from '../../gear/kinds';
import { paperText } from '../../kit';
import { pieceSlot, showPiece, showTotals, values } from './pieces';

const slots = [1, 2, 3, 4] as const;
/**
 * Odd slots stand on the left and even ones on the right; slot 3 is at x 0, y 96.
 */
const treasure = <const Slot extends number>(slot: Slot) =>
  pieceSlot(slot, { width: 282, x: slot % 2 ? 0 : 290, y: slot < 3 ? 0 : 96 }, 'Level');

/** The treasures of another player's hero and the skills that they have awakened. */
export class LineupCharacterView extends viewOf(
  dialog(
    'LineupCharacterView',
    { width: 572, height: 470 },
    group(treasure(1), treasure(2), treasure(3), treasure(4)),
    values(200, [0, 1, 2, 3]),
    each(slots, (slot) =>
      paperText(`Attr${slot}`, { left: 24, right: 24, top: 296 + slot * 34, fontSize: 20, color: '#7a3fb0' }),
    ),
  ),
) {
  declare Data: HeroCheckInfo | undefined;

  override commitData(): void {
    const pieces = this.Data?.treasureValue ?? [];
    for (const slot of slots) {
      const piece = pieces.find(({ pos }) => pos === slot);
      const level = piece && levelOf(piece);
      showPiece(this, slot, piece && itemOf({ bid: ResourceType.TreasureBid, id: piece.treasureId }));
      this[`Level${slot}`].text = level ? text('leaderboard_newdjjdsj', level.step, level.layer_level) : '';
      const next = pieces[slot - 1];
      this[`Attr${slot}`].text = next ? treasureSkill(next.treasureId, next.level) : '';
    }
    showTotals(this, pieces);
  }
}

/**
 * A treasure without a row in the table counts as quality 1.
 */
const levelOf = ({ treasureId, level }: TreasureValue) =>
  treasureStage(DataManager.getJsonItem('JsonTreasure', treasureId)?.quality ?? 1, level);
