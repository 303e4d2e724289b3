/*
 * Looks for five unused things of one quality. Equipment, heroes and stones are each turned into a
 * list of qualities and counted apart, so three pieces of gear and two stones of quality 4 do not
 * make a set.
 */
import { HeroState } from '#data/HeroState';
import { DataManager } from '#managers/DataManager';

/** So many of one quality make one of the next. */
const NEEDED = 5;
const BEST_GEAR = 5;
const BEST_HERO = 3;

/** Whether the player has enough unused things of one quality to make a better one. */
export function canSynthesize(): boolean {
  return isEnough(spareEquipment()) || isEnough(spareHeroes()) || isEnough(spareStones());
}

function isEnough(qualities: readonly number[]): boolean {
  const counts = new Map<number, number>();
  // A quality of 0 comes from an item without a table row; counted, five of those would pass for a
  // set.
  for (const quality of qualities) if (quality > 0) counts.set(quality, (counts.get(quality) ?? 0) + 1);
  return [...counts.values()].some((count) => count >= NEEDED);
}

/**
 * The bound itself still counts: with BEST_HERO at 3, five heroes of quality 3 are enough, while
 * five of quality 4 are left out.
 */
const upTo = (best: number) => (quality: number) => quality <= best;

const spareEquipment = (): number[] =>
  DataManager.Equips.filter(
    ({ heroPid, level, refineLevel }) => heroPid === 0 && level <= 1 && refineLevel === 0,
  )
    .map(({ equipId }) => DataManager.getJsonItem('JsonItemArm', equipId)?.quality ?? 0)
    .filter(upTo(BEST_GEAR));

const spareHeroes = (): number[] =>
  DataManager.Heros.filter(({ state, intimacyLevel }) => state === HeroState.Idle && intimacyLevel === 0)
    .flatMap(({ heroValue }) => heroValue ?? [])
    .filter(({ level, reliveLevel }) => level === 1 && reliveLevel === 0)
    .map(({ quality }) => quality)
    .filter(upTo(BEST_HERO));

const spareStones = (): number[] =>
  DataManager.Stone.values
    .filter(({ heroPid, level }) => heroPid === 0 && level === 1)
    .map(({ stoneId }) => DataManager.getJsonItem('JsonFuShi', stoneId)?.quality ?? 0)
    .filter(upTo(BEST_GEAR));
