import type { EquipValue } from '#data/messages/equip';
import type { ArtifactValue, PetgodValue, StoneNewValue, TreasureValue } from '#data/messages/stone';
import { DataManager } from '#managers/DataManager';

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
    const slot = piece.heroPid > 0 ? undefined : slotOf(piece);
    if (slot === undefined) continue;
    const known = best.get(slot);
    const rank = rankOf(piece);
    if (!known || isHigher(rank, known.rank)) best.set(slot, { piece, rank });
  }
  return Object.fromEntries([...best].map(([slot, { piece }]) => [slot, piece]));
}

function isHigher(rank: readonly number[], other: readonly number[]): boolean {
  const first = rank.findIndex((value, index) => value !== other[index]);
  return first >= 0 && rank[first]! > other[first]!;
}

const sum = (numbers = ''): number =>
  numbers.split(',').reduce((total, number) => total + (Number.parseInt(number) || 0), 0);

const equipRow = ({ equipId }: EquipValue) => DataManager.getJsonItem('JsonItemArm', equipId);
const treasureRow = ({ treasureId }: TreasureValue) => DataManager.getJsonItem('JsonTreasure', treasureId);
const stoneRow = ({ stoneId }: StoneNewValue) => DataManager.getJsonItem('JsonFushiNew', stoneId);
const raised = ({ level, refineLevel, star, trans }: ArtifactValue | PetgodValue) => [
  level,
  refineLevel,
  star,
  trans,
];

export const spareEquips = () =>
  bestBySlot(
    DataManager.Equips,
    (piece) => equipRow(piece)?.minor_type,
    (piece) => {
      const { quality, qualifications } = equipRow(piece)!;
      const { level, refineLevel, gemstone, enchant } = piece;
      return [quality, qualifications, level, refineLevel, sum(gemstone), enchant];
    },
  );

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
