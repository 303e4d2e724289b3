import { ResourceType } from '#data/ResourceType';

const kinds = {
  equipment: ResourceType.EquipBid,
  artifact: ResourceType.ArtifactBid,
  treasure: ResourceType.TreasureBid,
  item: ResourceType.DirectBid,
  hero: ResourceType.HeroBid,
  heroFragment: ResourceType.HeroFragmentBid,
  resource: ResourceType.ResourceBid,
  formation: ResourceType.TacticsBid,
  stone: ResourceType.StoneNewBid,
  catchItem: ResourceType.CatchItemBid,
  food: ResourceType.FoodBid,
  mount: ResourceType.PetgodBid,
  halo: ResourceType.GenuineEnergyBid,
};

export type ItemKind = keyof typeof kinds;
export const kindOf = (kind: ItemKind): number => kinds[kind];

/** Resources and items that prices and rewards name often. */
export const { ExpID: experience } = ResourceType;
export const provisions = 99935;
export const friendship = 99940;
export const troops = 99937;
export const refiningStone = 12061;
export const advancePill = 12071;
export const growthPill = 12075;
export const recruitOrder = 12082;
export const haloShard = 12083;
export const breakthroughPill = 12085;
export const heroDouble = 12087;
export const masterOrder = 12130;
export const masterMilitaryOrder = 12131;
/** Used where mines are held: against attacks, for more of what they bring, and for a good name. */
export const mineCards = { protection: 12170, gain: [12169, 12174, 12175], praise: 12168 } as const;
export const challengeLetter = 19001;
export const meritToken = 19028;

/** "kind,id,count", as rewards, prices and costs are written; several are joined by `list`. */
export const amount = (of: ItemKind, id: number, count = 1): string => `${kinds[of]},${id},${count}`;
export const inGold = (count: number): string => amount('resource', ResourceType.GoldID, count);
export const inSilver = (count: number): string => amount('resource', ResourceType.SilverID, count);
export const inSouls = (count: number): string => amount('resource', ResourceType.HeroSoulID, count);
export const list = (...amounts: readonly string[]): string => amounts.join('|');
