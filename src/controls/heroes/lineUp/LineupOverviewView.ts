/*
 * Shows a hero's main stats and rates along with the equipment in four slots. `commitData` first
 * fills the numbered value lines, then looks for the piece belonging to each slot. Without a hero
 * or a piece, the values become 0 and the slot is shown as empty.
 */
import type { EquipValue } from '#data/messages/equip';
import type { HeroCheckInfo } from '#data/messages/leaderboard';
import { ResourceType } from '#data/ResourceType';
import { dialog, group } from '#engine/layout';
import { viewOf } from '#engine/View';
import { itemOf } from '#helpers/items';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { pieceSlot, showPiece, values } from './pieces';

/**
 * These take the lines `Numeric0` to `Numeric3`; the six rates follow on `Numeric4` to `Numeric9`.
 */
const stats = [
  ['leaderboard_newsm', 'hp'],
  ['leaderboard_newgj', 'pattack'],
  ['leaderboard_newwf', 'pdef'],
  ['leaderboard_newtf', 'mdef'],
] as const;

/** In hundredths of a percent. */
const rates = [
  ['leaderboard_newmz', 'hitRate'],
  ['leaderboard_newsb', 'dodgeRate'],
  ['leaderboard_newbj', 'critRate'],
  ['leaderboard_newkb', 'resistcritRate'],
  ['leaderboard_newsjjc', 'resistblockRate'],
  ['leaderboard_newshjm', 'blockRate'],
] as const;

const slots = [1, 2, 3, 4] as const;
const equipment = <const Slot extends number>(slot: Slot) =>
  pieceSlot(
    slot,
    { width: 282, x: slot % 2 ? 0 : 290, y: slot < 3 ? 0 : 96 },
    ...(['StrengDesc', 'RefineDesc', 'GemstoneDesc', 'EnchantDesc'] as const),
  );

/** What a hero of another player is worth, and its equipment. */
export class LineupOverviewView extends viewOf(
  dialog(
    'LineupOverviewView',
    { width: 572, height: 470 },
    group(equipment(1), equipment(2), equipment(3), equipment(4)),
    values(200, [0, 1, 2, 3, 4, 5, 6, 7, 8, 9]),
  ),
) {
  declare Data: HeroCheckInfo | undefined;

  override commitData(): void {
    const hero = this.Data?.heroValue;
    // The position in this list is the number of the label, so its length must match the ten
    // numbers given to `values`. Rates are rounded down: 1250 is shown as 12%.
    const lines = [
      ...stats.map(([caption, stat]) => text(caption, StringHelper.formatNumber(hero?.[stat] ?? 0))),
      ...rates.map(([caption, rate]) => text(caption, `${Math.floor((hero?.[rate] ?? 0) / 100)}%`)),
    ];
    lines.forEach((line, index) => (this[`Numeric${index}`]!.text = line));

    const pieces = this.Data?.equipValue ?? [];
    // A piece whose id has no row in the table gets `undefined` from `slotOf` and so appears in no
    // slot.
    for (const slot of slots)
      this.#showEquipment(
        slot,
        pieces.find(({ equipId }) => slotOf(equipId) === slot),
      );
  }

  #showEquipment(slot: (typeof slots)[number], piece: EquipValue | undefined): void {
    showPiece(this, slot, piece && itemOf({ bid: ResourceType.EquipBid, id: piece.equipId }));
    // The levels of the gems come as a list separated by commas: "3,5,2" gives 10. An empty string
    // splits into one empty part, which counts as 0.
    const gems = (piece?.gemstone ?? '').split(',').reduce((sum, level) => sum + Number(level), 0);
    this[`StrengDesc${slot}`].text = piece ? text('leaderboard_newqhdj', piece.level) : '';
    this[`RefineDesc${slot}`].text = piece ? text('leaderboard_newjldj', piece.refineLevel) : '';
    this[`GemstoneDesc${slot}`].text = piece ? text('leaderboard_newbsdj', gems) : '';
    this[`EnchantDesc${slot}`].text = piece ? text('leaderboard_newfmdj', piece.enchant) : '';
  }
}

const slotOf = (equipId: number): number | undefined =>
  DataManager.getJsonItem('JsonItemArm', equipId)?.minor_type;
