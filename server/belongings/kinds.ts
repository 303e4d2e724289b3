/*
 * Ties the kinds of things, by their `ResourceType` number, to the table that describes them, the
 * message class that carries one of them, and the addresses and fields through which the client
 * gets them. Counted things and worn pieces stand in two separate records, so the record that
 * holds a number also tells how the thing is kept; looking a number up in the wrong one gives
 * undefined. Both records are filled once at load through `told`, which lets the compiler compare
 * the field names with the messages.
 */
import artifacts from '#content/tables/JsonArtifact';
import food from '#content/tables/JsonFood';
import stones from '#content/tables/JsonFushiNew';
import runeStones from '#content/tables/JsonFuShi';
import fragments from '#content/tables/JsonHeroFragment';
import equipment from '#content/tables/JsonItemArm';
import catchItems from '#content/tables/JsonItemCatch';
import items from '#content/tables/JsonItemDirect';
import mounts from '#content/tables/JsonPetgod';
import formations from '#content/tables/JsonTemperamentsFargment';
import treasures from '#content/tables/JsonTreasure';
import halos from '#content/tables/JsonZhenQi';
import type { Address, Empty, RequestAddress } from '#data/addresses/address';
import { global } from '#data/addresses/global';
import type { MessageClass, Values } from '#data/codec';
import { CatchItemValue } from '#data/messages/catchItem';
import { DirectValue } from '#data/messages/direct';
import { EquipValue } from '#data/messages/equip';
import { FoodValue } from '#data/messages/food';
import { GenuineValue } from '#data/messages/halo';
import { HeroFragmentInfo } from '#data/messages/heroFragment';
import { ArtifactValue, PetgodValue, StoneNewValue, StoneValue, TreasureValue } from '#data/messages/stone';
import { TemperamentFragmentValue } from '#data/messages/temperament';
import { ResourceType as type } from '#data/ResourceType';

/**
 * An address together with the field of its message that carries the things. `name` is a plain
 * string here, so an object written by hand would compile with a misspelt field; entries go
 * through `told` for that reason.
 */
interface Told<A> {
  address: A;
  /** The list among the message's fields. */
  name: string;
}

/** One kind of things, and how the client is told of them. */
export interface Kind {
  /**
   * The tables have different columns, so rows are known only as objects: an id can be looked up
   * through a `Kind`, but reading a column takes the table itself or a cast.
   */
  table: Readonly<Record<string, object>>;
  /**
   * The class, not an instance. The compiler doesn't compare `id` below with its fields, so the
   * two must be changed together: `FoodValue` goes with `foodId`, `DirectValue` with `itemId`.
   */
  value: MessageClass;
  /** The field of the value that holds the row's id. */
  id: string;
  /** Where the client asks for all things of the kind; the list is also pushed there when some are gone. */
  list: Told<RequestAddress<Empty>>;
  /** New and changed ones. */
  push: Told<Address>;
  /** The row of JsonCapacity that limits them. */
  capacity?: number;
}

/**
 * The type of `name` is inferred from the message that the address carries: only that message's
 * own string keys are accepted, and for anything that is no address the type becomes never. The
 * two addresses of one kind may use different fields, as hero fragments do with `fragmentList` in
 * the list and `pushData` in the push, so each name is checked against its own address. At run
 * time this merely pairs the two.
 */
const told = <A extends Address>(
  address: A,
  name: A extends Address<infer List> ? keyof Values<List> & string : never,
): Told<A> => ({ address, name });

/** Things that are only counted. */
export const stackKinds: Readonly<Record<number, Kind>> = {
  [type.DirectBid]: {
    table: items,
    value: DirectValue,
    id: 'itemId',
    list: told(global.getDirect, 'directs'),
    push: told(global.pushDirect, 'directList'),
  },
  [type.FoodBid]: {
    table: food,
    value: FoodValue,
    id: 'foodId',
    list: told(global.foodInfo, 'items'),
    push: told(global.pushFood, 'foodList'),
  },
  [type.CatchItemBid]: {
    table: catchItems,
    value: CatchItemValue,
    id: 'itemId',
    list: told(global.catchItemInfo, 'items'),
    push: told(global.pushCatchItem, 'catchItemList'),
  },
  [type.HeroFragmentBid]: {
    table: fragments,
    value: HeroFragmentInfo,
    id: 'itemId',
    list: told(global.heroFragmentInfo, 'fragmentList'),
    push: told(global.pushHeroFragment, 'pushData'),
  },
  [type.TacticsBid]: {
    table: formations,
    value: TemperamentFragmentValue,
    id: 'fragmentId',
    list: told(global.temperamentFragmentInfo, 'values'),
    push: told(global.pushTemperamentFragment, 'fragList'),
  },
};

/** Things that heroes wear, each piece with its own training. */
export const pieceKinds: Readonly<Record<number, Kind>> = {
  [type.EquipBid]: {
    table: equipment,
    value: EquipValue,
    id: 'equipId',
    list: told(global.equipInfo, 'equips'),
    push: told(global.pushEquip, 'equipList'),
    capacity: 3,
  },
  [type.TreasureBid]: {
    table: treasures,
    value: TreasureValue,
    id: 'treasureId',
    list: told(global.treasureInfo, 'treasures'),
    push: told(global.pushTreasure, 'treasureList'),
  },
  [type.StoneNewBid]: {
    table: stones,
    value: StoneNewValue,
    id: 'stoneId',
    list: told(global.stoneNewInfo, 'stones'),
    push: told(global.pushStoneNew, 'stoneList'),
  },
  [type.StoneBid]: {
    table: runeStones,
    value: StoneValue,
    id: 'stoneId',
    list: told(global.stoneInfo, 'values'),
    push: told(global.pushStone, 'stoneList'),
    capacity: 5,
  },
  [type.ArtifactBid]: {
    table: artifacts,
    value: ArtifactValue,
    id: 'artifactId',
    list: told(global.artifactInfo, 'artifacts'),
    push: told(global.pushArtifact, 'artifactList'),
  },
  [type.PetgodBid]: {
    table: mounts,
    value: PetgodValue,
    id: 'petgodId',
    list: told(global.petgodInfo, 'petgods'),
    push: told(global.pushPetgod, 'petgodList'),
  },
  [type.GenuineEnergyBid]: {
    table: halos,
    value: GenuineValue,
    id: 'genuineId',
    list: told(global.haloInfo, 'values'),
    push: told(global.pushGenuine, 'genuineList'),
    capacity: 4,
  },
};
