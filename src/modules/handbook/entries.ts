import { ResourceType } from '#data/ResourceType';
import { falling } from '#helpers/order';
import { itemOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';
import type { HandbookData } from './HandbookData';

export interface Choice {
  /** The side of heroes, 0 for all. */
  race: number;
  /** Only what the player has, or only what is missing. */
  isCollected?: boolean | undefined;
  isRising: boolean;
}

const rowOf = ({ resourceValue: { bid, id } }: HandbookData) =>
  bid === ResourceType.HeroBid ? DataManager.getJsonItem('JsonHero', id) : undefined;
const idOf = ({ resourceValue }: HandbookData): number => resourceValue.id;

/** The entries that the player wants to see, by quality; equal ones keep the order of their ids. */
export function chosen(entries: readonly HandbookData[], { race, isCollected, isRising }: Choice) {
  const sign = isRising ? -1 : 1;
  return entries
    .filter(
      (entry) =>
        (race === 0 || rowOf(entry)?.race_new === race) &&
        (isCollected === undefined || entry.ifGray !== isCollected),
    )
    .toSorted(
      falling(
        (entry) => sign * (itemOf(entry.resourceValue)?.quality ?? 0),
        (entry) => sign * (rowOf(entry)?.if_god ?? 0),
        (entry) => -idOf(entry),
      ),
    );
}
