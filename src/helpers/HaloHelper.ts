/*
 * Turns halo records into what a view shows: race name, main attribute, stars and the number of
 * slots. Rows come from the content tables and the level from the player's record, so both must be
 * loaded first.
 */
import type { GenuineValue } from '#data/messages/halo';
import type { HeroValue } from '#data/messages/hero';
import type { Node } from '#engine/Node';
import { DataManager } from '#managers/DataManager';
import { HeroHelper } from './HeroHelper';
import { fillStars } from './stars';
import { StringHelper } from './StringHelper';

type Stats = Pick<HeroValue, 'hp' | 'pattack' | 'mattack' | 'pdef' | 'mdef' | 'speed'>;
interface Rated {
  quality: number;
}

export const HaloHelper = {
  /** Races are counted from 1. */
  getHaloRaceName: (race: number): string | undefined => HeroHelper.getHeroRaceName(race),

  /** The name and the value of a halo's main attribute; two empty texts for halos that can't be raised. */
  getHaloBaseAttrInfo({ genuineId }: Pick<GenuineValue, 'genuineId'>): [string, string | number] {
    // An unknown id yields the number 0 as its value, which tells it apart from a halo that can't
    // be raised.
    const row = DataManager.getJsonItem('JsonZhenQi', genuineId);
    if (!row) return ['', 0];
    if (row.upgrade_able === 0) return ['', ''];
    // Only the first pair before "#" counts: "3,120#5,40" looks up attribute 3 and shows "+120".
    const [attribute = '', value = ''] = row.base_attrl.split('#')[0]!.split(',');
    const name = DataManager.getJsonItem('JsonNumericCell', attribute)?.display;
    return [name ? `${StringHelper.unicodeDecode(name)}:` : '', `+${value}`];
  },

  // Missing values count as 0 except `speed`, which has to be given.
  GetAbilityNum: ({ hp = 0, pattack = 0, mattack = 0, pdef = 0, mdef = 0, speed }: Stats): number =>
    hp + pattack + mattack + pdef + mdef + speed,

  SetHaloStar: (halo: Rated, view: Node): void => fillStars(view, halo.quality),
  // For views whose stars are named from "star11" on.
  SetHaloStar1: (halo: Rated, view: Node): void => fillStars(view, halo.quality, 11),

  /** How many halos the player can wear. */
  GetCanUpHaloNum: (): number =>
    [10, 20, 30].filter((level) => DataManager.userValue.level >= level).length + 2,
};
