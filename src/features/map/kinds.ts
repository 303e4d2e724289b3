import type { TextKey } from '#data/content';
import type { EventValue } from '#data/messages/map';
import { MapHelper } from '#helpers/MapHelper';
import { Mathf } from '#helpers/Mathf';
import { text } from '#helpers/text';
import { GameConfig } from '#managers/GameConfig';

export type MarkerKind = 'self' | 'hero' | 'guard' | 'event' | 'boss' | 'town' | 'other';

/** What markers stand for, by their type. */
const ranges: readonly [from: number, to: number, kind: MarkerKind][] = [
  [0, 0, 'self'],
  [1001, 2000, 'hero'],
  [2001, 3000, 'guard'],
  [3001, 4000, 'event'],
  [4001, 5000, 'hero'],
  [5001, 6000, 'guard'],
  [6001, 6100, 'boss'],
  [7001, 7101, 'town'],
];

export const kindOf = ({ type }: Pick<EventValue, 'type'>): MarkerKind =>
  ranges.find(([from, to]) => type >= from && type <= to)?.[2] ?? 'other';

/** How a marker looks: its name, and the quality that colours it. */
export function lookOf(marker: EventValue): { name: string; quality: number } {
  const { name = '', level } = marker;
  switch (kindOf(marker)) {
    case 'self':
      return { name: text('map_me'), quality: 1 };
    case 'boss':
      return { name: `BOSS${name}`, quality: 7 };
    case 'town':
      return { name: text('common_decc', name), quality: 1 };
    case 'other':
      return { name, quality: 1 };
    default:
      return { name, quality: level };
  }
}

/** The state of a target that was beaten and can be won over now, and of one that is being fought. */
export const state = { catch: 'catch', fight: 'fight' };

const actions: Partial<Record<MarkerKind, TextKey>> = {
  hero: 'common_dt',
  guard: 'common_jg',
  boss: 'common_jg',
  event: 'common_checklabel',
  town: 'common_maplueduo',
};

/** What the player can do with a target, in a word; none with a place that is only shown. */
export function actionOf({ type, desc }: Pick<EventValue, 'type' | 'desc'>): TextKey | undefined {
  const kind = kindOf({ type });
  if (desc === state.fight) return 'common_zdz';
  return kind === 'hero' && desc === state.catch ? 'common_zb' : actions[kind];
}

/** In whole metres. */
export function distanceTo({ latlng = '' }: EventValue): number {
  const { lat = 0, lng = 0 } = GameConfig.geoLocationPos ?? {};
  const [latitude, longitude] = MapHelper.getLatLngWithStr(latlng);
  return Math.ceil(Mathf.GetDistance(latitude, longitude, lat, lng));
}
