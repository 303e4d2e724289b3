/*
 * Answers questions about the player's bag and gear from the lists of the shared `store`: which
 * piece has a number, what a hero wears, what is free and how many pieces can serve as material.
 * Each call walks the lists anew and caches nothing, so answers follow what was last written
 * there. Results hold the stored records themselves, so changing one changes the store. Only
 * `addDirect` and the two deletions at the end alter the lists.
 */
import type { CatchItemValue } from '#data/messages/catchItem';
import type { DirectValue } from '#data/messages/direct';
import type { EquipValue } from '#data/messages/equip';
import type { GenuineValue } from '#data/messages/halo';
import type {
  ArtifactValue,
  PetgodValue,
  StoneNewValue,
  StoneValue,
  TreasureValue,
} from '#data/messages/stone';
import { isUnusedPiece } from '#data/untrained';
import { removeRecords } from './records';
import { store } from './store';
import { tableQueries } from './tables';

interface Worn {
  pid: number;
  heroPid: number;
}

/**
 * Scans from the start and takes the first match; an unknown number gives undefined.
 */
const withPid = <T extends { pid: number }>(list: readonly T[], pid: number): T | undefined =>
  list.find((record) => record.pid === pid);
/**
 * A heroPid of 0 would yield the unworn pieces with a 0 there, not an empty list.
 */
const wornBy = <T extends Worn>(list: readonly T[], heroPid: number): T[] =>
  list.filter((record) => record.heroPid === heroPid);
/**
 * The negated test also counts a record without a heroPid as unworn, which `heroPid <= 0` would
 * miss.
 */
const unworn = <T extends Worn>(list: readonly T[]): T[] => list.filter((record) => !(record.heroPid > 0));

/** How many things lie in these stacks. */
export const countOf = (stacks: readonly { num: number }[]): number =>
  stacks.reduce((sum, { num }) => sum + num, 0);

/** Whether an artifact or mount is as it was found. */
const isNew = ({ level, refineLevel, star, trans }: ArtifactValue | PetgodValue): boolean =>
  level + refineLevel + star + trans === 0;

/** The bag and what heroes wear. */
export const itemQueries = {
  // Gives the first record only; where an item has one record for each piece, `getDirectByIdNum`
  // gives the full number.
  getDirectById: (itemId: number): DirectValue | undefined =>
    store.Directs.find((item) => item.itemId === itemId),
  getDirectByPid: (pid: number): DirectValue | undefined => withPid(store.Directs, pid),
  /** Items that don't stack have a record for each piece. */
  getDirectByIdNum: (itemId: number): number =>
    countOf(store.Directs.filter((item) => item.itemId === itemId)),
  getCatchItemById: (itemId: number): CatchItemValue | undefined =>
    store.CatchItems.find((item) => item.itemId === itemId),

  /** Stackable items come with their new total, others one by one. */
  addDirect(item: DirectValue): void {
    // An item without a table row counts as one that doesn't stack.
    const stacks = (tableQueries.getJsonItem('JsonItemDirect', item.itemId)?.max_stack ?? 0) > 1;
    // Without stacking no record is looked up, so a second piece with the same itemId gets its own
    // entry.
    const stack = stacks ? itemQueries.getDirectById(item.itemId) : undefined;
    // The total replaces the old one: a stack of 5 that arrives with 8 ends at 8, not 13.
    if (stack) stack.num = item.num;
    else store.Directs.push(item);
  },

  getEquipByPid: (pid: number): EquipValue | undefined => withPid(store.Equips, pid),
  getWeaponByPid: (pid: number): TreasureValue | undefined => withPid(store.Weapons, pid),
  getDharmByPid: (pid: number): StoneNewValue | undefined => withPid(store.Dharms, pid),
  getArtifactByPid: (pid: number): ArtifactValue | undefined => withPid(store.Artifactss, pid),
  getPetgodByPid: (pid: number): PetgodValue | undefined => withPid(store.Petgods, pid),
  getHaloByPid: (pid: number): GenuineValue | undefined => withPid(store.HaloTeams, pid),

  getEquipListWithHeroPid: (heroPid: number): EquipValue[] => wornBy(store.Equips, heroPid),
  getWeaponListWithHeroPid: (heroPid: number): TreasureValue[] => wornBy(store.Weapons, heroPid),
  getDharmListWithHeroPid: (heroPid: number): StoneNewValue[] => wornBy(store.Dharms, heroPid),
  // Takes the hero's number, not the piece's as `getArtifactByPid` does, and gives the first
  // match.
  getArtifactHeroByPid: (heroPid: number): ArtifactValue | undefined => wornBy(store.Artifactss, heroPid)[0],
  getPetgodHeroByPid: (heroPid: number): PetgodValue | undefined => wornBy(store.Petgods, heroPid)[0],

  /** Everything that these heroes wear, of all seven kinds. */
  gearOf(heroPids: readonly number[]): Worn[] {
    const { Equips, Weapons, Dharms, Artifactss, Petgods, HaloTeams, Stone } = store;
    const all: Worn[] = [Equips, Weapons, Dharms, Artifactss, Petgods, HaloTeams, Stone.values].flat();
    // Team lists read by `pidsIn` hold 0 for empty positions; without the first test such a 0
    // would match unworn pieces.
    return all.filter(({ heroPid }) => heroPid > 0 && heroPids.includes(heroPid));
  },

  getUnequippedEquipArr: (list: readonly EquipValue[]): EquipValue[] => unworn(list),
  getUnequippedHaloArr: (list: readonly GenuineValue[]): GenuineValue[] => unworn(list),
  getUnequippedStoneArr: (list: readonly StoneValue[]): StoneValue[] => unworn(list),

  /** How many pieces can be used up to raise the star of one of the same kind. */
  getArtifactQualityId: (_quality: number, artifactId: number): number =>
    unworn(store.Artifactss).filter((piece) => piece.artifactId === artifactId && isNew(piece)).length,
  // Of three mounts with this petgodId, one worn, one free at level 1 and one free with all four
  // values at 0, only the last counts.
  getPetgodQualityId: (_quality: number, petgodId: number): number =>
    unworn(store.Petgods).filter((piece) => piece.petgodId === petgodId && isNew(piece)).length,
  /** How many untrained pieces can be paid as a cost. */
  getEquipCultivateNum: (equipId: number): number =>
    store.Equips.filter((piece) => piece.equipId === equipId && isUnusedPiece(piece)).length,

  // Shortens the stored list in place, so whoever holds it sees the change; numbers not in it are
  // ignored.
  aloneDeleteEquip: (pids: readonly number[]): void => removeRecords(store.Equips, pids),
  aloneDeleteStone: (pids: readonly number[]): void => removeRecords(store.Stone.values, pids),
};
