import { rowAt } from '#data/places';
import { DataManager } from '#managers/DataManager';

/** What a place brings when the season ends; empty for places that bring nothing. */
export const seasonReward = (place: number): string =>
  rowAt(Object.values(DataManager.getJson('JsonCrossArenaRankReward')), place, ({ ranking }) => ranking)
    ?.rewards_item ?? '';
