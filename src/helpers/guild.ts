import type { TextKey } from '#data/content';
import { GuildPlace } from '#data/guild';
import { text } from './text';

const names: Partial<Record<number, TextKey>> = {
  [GuildPlace.president]: 'union_scrhz',
  [GuildPlace.vice]: 'union_scrfhz',
};

/** What somebody is called in a guild; whoever is nothing else is a member. */
export const placeName = (place: number): string => text(names[place] ?? 'union_scrcy');
