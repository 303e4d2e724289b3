import { ResourceType } from '#data/ResourceType';
import { isUnusedPiece } from '#data/untrained';
import { type ItemKey, ownedOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';

/** The player's gear that workshops take as material. */
const gear: Partial<Record<number, (id: number) => Parameters<typeof isUnusedPiece>[0][]>> = {
  [ResourceType.EquipBid]: (id) => DataManager.Equips.filter(({ equipId }) => equipId === id),
  [ResourceType.TreasureBid]: (id) => DataManager.Weapons.filter(({ treasureId }) => treasureId === id),
  [ResourceType.StoneNewBid]: (id) => DataManager.Dharms.filter(({ stoneId }) => stoneId === id),
};

/** How much of a material the player has, and how much of it nobody wears and nothing was put into. */
export const allOf = (key: ItemKey): number => gear[key.bid]?.(key.id).length ?? ownedOf(key);
export const unusedOf = (key: ItemKey): number =>
  gear[key.bid]?.(key.id).filter(isUnusedPiece).length ?? ownedOf(key);
