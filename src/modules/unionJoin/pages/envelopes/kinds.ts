/*
 * Turns the kind of an envelope and the place of a member into the images, table rows and texts
 * that the envelope views show.
 */
import { GuildPlace } from '#data/guild';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

const skins = ['envelope_gold', 'envelope', 'envelope_purple'] as const;
const SILVER = 2;

/**
 * Kinds count from 1, the array from 0: kind 1 gives 'envelope_gold', kind 3 'envelope_purple',
 * and a kind without an entry the plain 'envelope'.
 */
export const skinOf = (kind: number) => `images/Controls/${skins[kind - 1] ?? 'envelope'}.png` as const;
export const kindRow = (kind: number) => DataManager.getJsonItem('JsonFamilyRed', kind);
/** "300元宝" */
export const moneyText = (kind: number, count: number): string =>
  text(kindRow(kind)?.type === SILVER ? 'union_ybsl' : 'union_ybsls', count);

const places: Record<number, 'union_scrhz' | 'union_scrfhz'> = {
  [GuildPlace.president]: 'union_scrhz',
  [GuildPlace.vice]: 'union_scrfhz',
};
/**
 * A place that is neither president nor vice gets 'union_scrcy'.
 */
export const placeText = (place: number): string => text(places[place] ?? 'union_scrcy');
