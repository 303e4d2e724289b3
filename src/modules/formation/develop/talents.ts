/*
 * Gathers the talents of a hero's type from the rebirth table, with gains taken from the column of
 * its quality.
 */
import type { HeroValue } from '#data/messages/hero';
import { attributesText } from '#helpers/attributes';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { columnOf, typeOf } from './heroRows';

export interface Talent {
  /** The advance that awakens it. */
  level: number;
  name: string;
  /** "攻击+120" */
  gain: string;
}

/** All that a hero's advances awaken, in their order. */
export const talentsOf = (hero: HeroValue): Talent[] =>
  Object.values(DataManager.getJson('JsonHeroReliveNew')).flatMap((row) => {
    // The id holds type and level: "3_5" gives type 3 and level 5, and a bare "3" gives level 0.
    const [type, level = 0] = row.id.split('_').map(Number);
    if (type !== typeOf(hero) || !row.wake_name) return [];
    const name = StringHelper.unicodeDecode(row.wake_name);
    return { level, name, gain: attributesText(columnOf(row, 'attr_wake', hero)) };
  });
