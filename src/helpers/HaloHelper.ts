import type { GenuineValue } from '#data/messages/halo';
import type { HeroValue } from '#data/messages/hero';
import type { Image } from '#engine/Image';
import type { Node } from '#engine/Node';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { StringHelper } from './StringHelper';

type Stats = Pick<HeroValue, 'hp' | 'pattack' | 'mattack' | 'pdef' | 'mdef' | 'speed'>;
interface Rated {
  quality: number;
}

let raceNames: string[] | undefined;

export const HaloHelper = {
  /** Races are counted from 1. */
  getHaloRaceName(race: number): string | undefined {
    raceNames ??= DataManager.GetLanguage('common_heroracearray').split(',');
    return raceNames[race - 1];
  },

  /** The name and the value of a halo's main attribute; two empty texts for halos that can't be raised. */
  getHaloBaseAttrInfo({ genuineId }: Pick<GenuineValue, 'genuineId'>): [string, string | number] {
    const row = DataManager.getJsonItem('JsonZhenQi', genuineId);
    if (!row) return ['', 0];
    if (row.upgrade_able === 0) return ['', ''];
    const [attribute = '', value = ''] = row.base_attrl.split('#')[0]!.split(',');
    const name = DataManager.getJsonItem('JsonNumericCell', attribute)?.display;
    return [name ? `${StringHelper.unicodeDecode(name)}:` : '', `+${value}`];
  },

  GetAbilityNum: ({ hp = 0, pattack = 0, mattack = 0, pdef = 0, mdef = 0, speed }: Stats): number =>
    hp + pattack + mattack + pdef + mdef + speed,

  SetHaloStar: (halo: Rated, view: Node): void => setStars(view, 0, halo.quality),
  SetHaloStar1: (halo: Rated, view: Node): void => setStars(view, 10, halo.quality),

  /** How many halos the player can wear. */
  GetCanUpHaloNum: (): number =>
    [10, 20, 30].filter((level) => DataManager.userValue.level >= level).length + 2,
};

/** Fills the stars "star1" to "star7", or "star11" to "star17", up to the quality. */
function setStars(view: Node, first: number, quality: number): void {
  for (let star = 1; star <= 7; star += 1) {
    const image = view.getChildByName(`star${first + star}`) as Image | undefined;
    if (image) image.skin = GameConfig.getImagePath('Common', star <= quality ? 'star' : 'star_null');
  }
}
