import type { TextKey } from '#data/content';
import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { itemOf } from '#helpers/items';
import { falling } from '#helpers/order';
import { DataManager } from '#managers/DataManager';

interface BagTab {
  /** The kind of what it lists, by its number in `ResourceType`. */
  kind: number;
  /** What it says while it lists nothing. */
  empty: TextKey;
  read: () => ResourceValue[];
  /** For kinds that need room which can be bought: the row of JsonCapacity, and their name. */
  capacity?: { type: 2 | 3; name: TextKey };
}

const itemRow = (id: number) => DataManager.getJsonItem('JsonItemDirect', id);

const stacksOf = (
  bid: number,
  stacks: readonly { pid: number; itemId: number; num: number }[],
): ResourceValue[] => stacks.map(({ pid: tid, itemId: id, num }) => new ResourceValue({ bid, tid, id, num }));

/** Items, and after those of the same quality the pieces of heroes. */
function readItems(): ResourceValue[] {
  const { Directs, HeroFragments } = DataManager;
  return [
    ...stacksOf(ResourceType.DirectBid, Directs),
    ...stacksOf(ResourceType.HeroFragmentBid, HeroFragments),
  ].sort(
    falling(
      (value) => itemOf(value)?.quality ?? 0,
      ({ bid }) => Number(bid === ResourceType.DirectBid),
      ({ id }) => -(itemRow(id)?.list_sort ?? 0),
    ),
  );
}

/** Those in the line-up are trained there. */
function readHeroes(): ResourceValue[] {
  const order = falling<ReturnType<typeof DataManager.getHeroNotUp>[number]>(
    ({ upPos }) => upPos,
    ({ heroValue }) => heroValue?.level ?? 0,
    ({ heroValue }) => heroValue?.quality ?? 0,
  );
  return DataManager.getHeroNotUp()
    .toSorted(order)
    .map(({ heroValue: hero }) => {
      const { pid: tid = 0, id = 0, quality = 1, heroName = '' } = hero ?? {};
      return new ResourceValue({ bid: ResourceType.HeroBid, tid, id, ctype: String(quality), heroName });
    });
}

const readEquipment = (): ResourceValue[] =>
  DataManager.getUnequippedEquipArr(DataManager.Equips)
    .sort(
      falling(
        ({ equipId }) => DataManager.getJsonItem('JsonItemArm', equipId)?.quality ?? 0,
        ({ level }) => level,
      ),
    )
    .map(({ pid: tid, equipId: id }) => new ResourceValue({ bid: ResourceType.EquipBid, tid, id }));

/** Of other gear also what is worn. */
const gear = <T extends { pid: number; num: number }>(
  kind: number,
  empty: TextKey,
  all: () => readonly T[],
  idOf: (piece: T) => number,
): BagTab => ({
  kind,
  empty,
  read: () =>
    all().map((piece) => new ResourceValue({ bid: kind, tid: piece.pid, id: idOf(piece), num: piece.num })),
});

/** In the order of the names in "bag_tab". */
export const bagTabs: readonly BagTab[] = [
  { kind: ResourceType.DirectBid, empty: 'bag_nohavedirect', read: readItems },
  {
    kind: ResourceType.HeroBid,
    empty: 'bag_nohavehero',
    read: readHeroes,
    capacity: { type: 2, name: 'bag_hero' },
  },
  {
    kind: ResourceType.EquipBid,
    empty: 'bag_nohaveequip',
    read: readEquipment,
    capacity: { type: 3, name: 'bag_equip' },
  },
  gear(
    ResourceType.TreasureBid,
    'bag_nohaveweapon',
    () => DataManager.Weapons,
    ({ treasureId }) => treasureId,
  ),
  gear(
    ResourceType.StoneNewBid,
    'bag_nohavedharm',
    () => DataManager.Dharms,
    ({ stoneId }) => stoneId,
  ),
  gear(
    ResourceType.ArtifactBid,
    'bag_nohaveartifact',
    () => DataManager.Artifactss,
    ({ artifactId }) => artifactId,
  ),
  gear(
    ResourceType.PetgodBid,
    'bag_nohavepetgod',
    () => DataManager.Petgods,
    ({ petgodId }) => petgodId,
  ),
];
