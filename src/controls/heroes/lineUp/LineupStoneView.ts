/*
 * Shows six stones of a hero, the stats they add and the sums of their effects. The ten value
 * lines are shared: `showTotals` writes the first four and the effects take the other six.
 */
import type { HeroCheckInfo } from '#data/messages/leaderboard';
import type { StoneNewValue } from '#data/messages/stone';
import { ResourceType } from '#data/ResourceType';
import { dialog, group } from '#engine/layout';
import { viewOf } from '#engine/View';
import { attributeOf, attributeText } from '#helpers/attributes';
import { itemOf } from '#helpers/items';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { effectOf } from '../../gear/kinds';
import { pieceSlot, showPiece, showTotals, values } from './pieces';

const slots = [1, 2, 3, 4, 5, 6] as const;
/**
 * Three slots to a row: slot 5 stands at x 193, y 96.
 */
const stone = <const Slot extends number>(slot: Slot) =>
  pieceSlot(slot, { width: 186, x: ((slot - 1) % 3) * 193, y: slot < 4 ? 0 : 96 }, 'Level');

/**
 * `Numeric0` to `Numeric3` belong to `showTotals`, so the effects must start after them.
 */
const FIRST_EFFECT_LINE = 4;

/** The stones of another player's hero, and what their effects add up to. */
export class LineupStoneView extends viewOf(
  dialog(
    'LineupStoneView',
    { width: 572, height: 470 },
    group(stone(1), stone(2), stone(3), stone(4), stone(5), stone(6)),
    values(200, [0, 1, 2, 3, 4, 5, 6, 7, 8, 9]),
  ),
) {
  declare Data: HeroCheckInfo | undefined;

  override commitData(): void {
    const pieces = this.Data?.stonenewValue ?? [];
    for (const slot of slots) {
      const piece = pieces.find(({ pos }) => pos === slot);
      showPiece(this, slot, piece && itemOf({ bid: ResourceType.StoneNewBid, id: piece.stoneId }));
      this[`Level${slot}`].text = piece ? text('leaderboard_newdsj', piece.level) : '';
    }
    showTotals(this, pieces);
    const effects = effectsOf(pieces);
    // Runs over all six lines, not over the effects, so that lines left over are cleared.
    slots.forEach((_, index) => (this[`Numeric${FIRST_EFFECT_LINE + index}`]!.text = effects[index] ?? ''));
  }
}

/** Equal effects are added up; they stand in the order of the stones. */
function effectsOf(pieces: readonly StoneNewValue[]): string[] {
  // A `Map` keeps the order in which its keys were first set, which gives the order of the lines.
  const sums = new Map<number, number>();
  for (const { stoneId, level } of pieces) {
    const row = DataManager.getJsonItem('JsonFushiNew', stoneId);
    const [attribute, base] = effectOf(row?.attr) ?? [];
    const [, added = 0] = effectOf(row?.add_attr) ?? [];
    if (attribute === undefined || base === undefined) continue;
    // The base value holds at level 1 and each further level adds to it: base 100 with 20 per
    // level makes 160 at level 4. Level 0 counts like level 1.
    sums.set(attribute, (sums.get(attribute) ?? 0) + base + added * Math.max(level - 1, 0));
  }
  return [...sums].flatMap(([id, sum]) => {
    const attribute = attributeOf(id, sum);
    return attribute ? attributeText(attribute, '：') : [];
  });
}
