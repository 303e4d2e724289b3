import { ResourceType } from '#data/ResourceType';

const kinds = {
  equipment: ResourceType.EquipBid,
  artifact: ResourceType.ArtifactBid,
  treasure: ResourceType.TreasureBid,
  item: ResourceType.DirectBid,
  hero: ResourceType.HeroBid,
  heroFragment: ResourceType.HeroFragmentBid,
  resource: ResourceType.ResourceBid,
  stone: ResourceType.StoneNewBid,
  catchItem: ResourceType.CatchItemBid,
  food: ResourceType.FoodBid,
  mount: ResourceType.PetgodBid,
};

export type ItemKind = keyof typeof kinds;
export const kindOf = (kind: ItemKind): number => kinds[kind];

export const { SilverID: silver, GoldID: gold, HeroSoulID: heroSoul, ExpID: experience } = ResourceType;

/** "kind,id,count", as rewards, prices and costs are written; several are joined by `list`. */
export const amount = (of: ItemKind, id: number, count = 1): string => `${kinds[of]},${id},${count}`;
export const list = (...amounts: readonly string[]): string => amounts.join('|');
