import { ResourceType } from '#data/ResourceType';
import { isUnusedPiece } from '#data/untrained';
import { type Item, type ItemKey, itemOf, ownedOf } from '#helpers/items';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { DataManager } from '#managers/DataManager';

/** Gear that only workshops take as material. */
const gear: Partial<Record<number, (id: number) => Parameters<typeof isUnusedPiece>[0][]>> = {
  [ResourceType.TreasureBid]: (id) => DataManager.Weapons.filter(({ treasureId }) => treasureId === id),
  [ResourceType.StoneNewBid]: (id) => DataManager.Dharms.filter(({ stoneId }) => stoneId === id),
};

/** How much of a material the player has that nobody wears and nothing was put into. */
export const unusedOf = (key: ItemKey): number =>
  gear[key.bid]?.(key.id).filter(isUnusedPiece).length ?? ownedOf(key);

/** The pieces of gear among the materials, written as "kind,id,count|…". */
export const gearIn = (cost: string): Item[] =>
  (ResourceHelper.itemStrToValue(cost) ?? [])
    .filter(({ bid }) => bid !== ResourceType.DirectBid)
    .flatMap((value) => itemOf(value) ?? []);
