import { ResourceType } from '#data/ResourceType';
import { DataManager } from '#managers/DataManager';

interface Bag {
  count: number;
  capacity: number;
}

/** What is worn takes no room, but every hero does. */
const bags: Partial<Record<number, () => Bag>> = {
  [ResourceType.HeroBid]: () => ({ count: DataManager.Heros.length, capacity: DataManager.HeroMaxNum }),
  [ResourceType.EquipBid]: () => ({
    count: DataManager.getUnequippedEquipArr(DataManager.Equips).length,
    capacity: DataManager.EquipMaxNum,
  }),
  [ResourceType.GenuineEnergyBid]: () => ({
    count: DataManager.getUnequippedHaloArr(DataManager.HaloTeams).length,
    capacity: DataManager.HaloMaxNum,
  }),
  [ResourceType.StoneBid]: () => ({
    count: DataManager.getUnequippedStoneArr(DataManager.Stone.values).length,
    capacity: DataManager.StoneMaxNum,
  }),
};

/** How full the bag is that things of this kind go to; none for kinds without a limit. */
export const bagOf = (kind: number): Bag | undefined => bags[kind]?.();

/** How many more things of a kind the player can receive now: `roomFor(ResourceType.HeroBid) >= 10`. */
export function roomFor(kind: number): number {
  const bag = bagOf(kind);
  return bag ? Math.max(0, bag.capacity - bag.count) : Infinity;
}
