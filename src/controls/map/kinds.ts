/*
 * Sorts map markers into kinds by their numeric type and derives from the kind the name and
 * quality they are drawn with.
 */
import type { EventValue } from '#data/messages/map';
import { text } from '#helpers/text';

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

/**
 * Both ends belong to a range, and the ranges don't overlap. So 6100 is a boss, while 6101 falls
 * in a gap and becomes `other`.
 */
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
      // Heroes, guards and events are coloured by level, which may exceed 7; `qualityColor` limits
      // it.
      return { name, quality: level };
  }
}
