/*
 * Picks the best unworn piece for each slot from the player's equipment, treasures, stones,
 * artifacts and mounts. One pass in bestBySlot does the work for all of them; the callers supply
 * the list, the slot and the rank of a piece. betterEquips goes a step further and compares the
 * spare equipment with what one hero wears. Results are worked out from DataManager at each call
 * and not kept.
 */
import { compareRanks } from '#data/equipRank';
import type { EquipValue } from '#data/messages/equip';
import type { ArtifactValue, PetgodValue, StoneNewValue, TreasureValue } from '#data/messages/stone';
import { DataManager } from '#managers/DataManager';
import { equipRowOf, rankOfEquip } from '../gear/equipment';

interface Spare<T> {
  piece: T;
  /** Compared from the first number on. */
  rank: readonly number[];
}

/** The best piece that nobody wears, by slot; of equal ones the first. */
function bestBySlot<T extends { heroPid: number }>(
  pieces: readonly T[],
  slotOf: (piece: T) => number | undefined,
  rankOf: (piece: T) => readonly number[],
): Record<number, T> {
  const best = new Map<number, Spare<T>>();
  for (const piece of pieces) {
    // A worn piece gets no slot, and neither does one whose table row is missing. Both are skipped
    // before rankOf runs, which is why the ranks of treasures and stones may assume that their row
    // exists.
    const slot = piece.heroPid > 0 ? undefined : slotOf(piece);
    if (slot === undefined) continue;
    const known = best.get(slot);
    const rank = rankOf(piece);
    // Only a strictly higher rank replaces the known piece, so the first of equal ones stays.
    if (!known || compareRanks(rank, known.rank) > 0) best.set(slot, { piece, rank });
  }
  return Object.fromEntries([...best].map(([slot, { piece }]) => [slot, piece]));
}

const treasureRow = ({ treasureId }: TreasureValue) => DataManager.getJsonItem('JsonTreasure', treasureId);
const stoneRow = ({ stoneId }: StoneNewValue) => DataManager.getJsonItem('JsonFushiNew', stoneId);
/**
 * The order decides: after quality, a higher level outweighs refinement, star and trans, so level
 * 5 without refinement beats level 4 with refinement 3.
 */
const raised = ({ level, refineLevel, star, trans }: ArtifactValue | PetgodValue) => [
  level,
  refineLevel,
  star,
  trans,
];

export const spareEquips = () =>
  bestBySlot(DataManager.Equips, (piece) => equipRowOf(piece)?.minor_type, rankOfEquip);

/** What nobody wears and this hero would wear instead of its own, if it has any. */
export function betterEquips(heroPid: number): { spare: EquipValue; own: EquipValue | undefined }[] {
  const worn = DataManager.getEquipListWithHeroPid(heroPid);
  // An empty slot accepts whatever spare there is; a worn piece has to be outranked, so equal ones
  // are left out.
  return Object.values(spareEquips())
    .map((spare) => ({
      spare,
      own: worn.find((piece) => equipRowOf(piece)?.minor_type === equipRowOf(spare)?.minor_type),
    }))
    .filter(({ spare, own }) => !own || compareRanks(rankOfEquip(spare), rankOfEquip(own)) > 0);
}

/**
 * Quality comes before level: quality 5 at level 1 beats quality 4 at level 60.
 */
export const spareTreasures = () =>
  bestBySlot(
    DataManager.Weapons,
    (piece) => treasureRow(piece)?.minor_type,
    (piece) => [treasureRow(piece)!.quality, piece.level],
  );

export const spareStones = () =>
  bestBySlot(
    DataManager.Dharms,
    (piece) => stoneRow(piece)?.minor_type,
    (piece) => [stoneRow(piece)!.quality, piece.level],
  );

/**
 * Artifacts share the single slot 0, so the result holds at most one piece, under key 0.
 */
export const spareArtifacts = () =>
  bestBySlot(
    DataManager.Artifactss,
    () => 0,
    (piece) => [DataManager.getJsonItem('JsonArtifact', piece.artifactId)?.quality ?? 0, ...raised(piece)],
  );

export const spareMounts = () =>
  bestBySlot(
    DataManager.Petgods,
    () => 0,
    (piece) => [DataManager.getJsonItem('JsonPetgod', piece.petgodId)?.quality ?? 0, ...raised(piece)],
  );
