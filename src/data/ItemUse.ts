import { ResourceType } from './ResourceType';

/** What an item of the bag is for: the `minor_type` of its row. */
export const ItemUse = {
  Chest: 1,
  /** Opens together with another item, its `need_item`. */
  Key: 3,
  Material: 4,
  /** Mostly opened all at once. */
  Bundle: 6,
  /** A chest of whose things the player chooses one. */
  Choice: 7,
  /** So many make a piece of gear, or a hero. */
  Fragment: 12,
  HeroFragment: 13,
  /** Spent elsewhere. */
  Token: 21,
  /** Teaches the city something: a book its college, a drawing its forge, a prescription its seal workshop. */
  Lesson: 22,
  /** Stations of the forge and of the seal workshop. */
  Anvil: 23,
  Mould: 24,
} as const;

/** The kind of things that an item brings and that there has to be room for, by the `islimit` of its row. */
export const broughtKinds: Readonly<Record<number, number>> = {
  1: ResourceType.HeroBid,
  2: ResourceType.EquipBid,
  3: ResourceType.GenuineEnergyBid,
  4: ResourceType.StoneBid,
};

/** How many pieces of an item that needs no room can be used at once. */
export const MOST_USED = 99;
