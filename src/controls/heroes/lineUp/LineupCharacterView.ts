import type { HeroCheckInfo } from '#data/messages/leaderboard';
import type { TreasureValue } from '#data/messages/stone';
import { ResourceType } from '#data/ResourceType';
import { dialog, each, group } from '#engine/layout';
import { viewOf } from '#engine/View';
import { pairsIn } from '#helpers/attributes';
import { itemOf } from '#helpers/items';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { paperText } from '../../kit';
import { pieceSlot, showPiece, showTotals, values } from './pieces';

const slots = [1, 2, 3, 4] as const;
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

  override initUI(): void {
    this.CurTitle.text = text('leaderboard_dqsx');
  }

  override commitData(): void {
    const pieces = this.Data?.treasureValue ?? [];
    for (const slot of slots) {
      const piece = pieces.find(({ pos }) => pos === slot);
      const level = piece && levelOf(piece);
      showPiece(this, slot, piece && itemOf({ bid: ResourceType.TreasureBid, id: piece.treasureId }));
      this[`Level${slot}`].text = level ? text('leaderboard_newdjjdsj', level.step, level.layer_level) : '';
      this[`Attr${slot}`].text = skillOf(pieces[slot - 1]);
    }
    showTotals(this, pieces);
  }
}

const rowOf = ({ treasureId }: TreasureValue) => DataManager.getJsonItem('JsonTreasure', treasureId);
const levelOf = (piece: TreasureValue) =>
  DataManager.getJsonItem('JsonTreasureUpLevel', `${rowOf(piece)?.quality}_${piece.level}`);

/** What a treasure has awakened at its present stage. */
function skillOf(piece: TreasureValue | undefined): string {
  if (!piece) return '';
  const stage = levelOf(piece)?.step;
  const [, id = 0] = pairsIn(rowOf(piece)?.buff).find(([at]) => at === stage) ?? [];
  return DataManager.getJsonItem('JsonSkillAwake', id)?.info ?? '';
}
