/*
 * Finds the titles and texts for what a fusion has made, going by the bid of the first thing
 * alone. An empty list, or a bid without an entry, gets the texts for equipment.
 */
import type { TextKey } from '#data/content';
import type { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';

interface Result {
  title: TextKey;
  text: TextKey;
  batchTitle: TextKey;
  batchText: TextKey;
}

/**
 * Equipment and stones share their batch texts; heroes have their own.
 */
const gear = { batchTitle: 'synthesis_PeqipsSucceeded', batchText: 'synthesis_pjlzb' } as const;

const results: Readonly<Record<number, Result>> = {
  [ResourceType.HeroBid]: {
    title: 'synthesis_heroSucceeded',
    text: 'synthesis_herojl',
    batchTitle: 'synthesis_PheroSucceeded',
    batchText: 'synthesis_pjlhero',
  },
  [ResourceType.EquipBid]: { title: 'synthesis_equipsSucceeded', text: 'synthesis_equipsjl', ...gear },
  [ResourceType.StoneBid]: { title: 'synthesis_hccg', text: 'synthesis_hccgcj', ...gear },
};

/** What the player reads of what has been made. */
export const resultOf = ([first]: readonly ResourceValue[]): Result =>
  results[first?.bid ?? 0] ?? results[ResourceType.EquipBid]!;
