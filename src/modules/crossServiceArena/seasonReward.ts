import { rowAt } from '#data/places';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

/** Whoever has not fought in the season has no place. */
export const placeText = (place: number): string => String(place || text('crossservicearena_none'));

/** What a place brings when the season ends; empty for places that bring nothing. */
export const seasonReward = (place: number): string =>
  rowAt(Object.values(DataManager.getJson('JsonCrossArenaRankReward')), place, ({ ranking }) => ranking)
    ?.rewards_item ?? '';
