import type { HeroInfo, HeroValue } from '#data/messages/hero';
import { ResourceType } from '#data/ResourceType';
import { powerOf } from '#data/power';
import type { Node } from '#engine/Node';
import { store } from '#managers/data/store';
import { tableQueries } from '#managers/data/tables';
import { partOf } from './parts';
import { fillStars, showStars } from './stars';

type Placed = Pick<HeroInfo, 'upPos'>;

let raceNames: string[] | undefined;

/** The fields in which two heroes can be exchanged. */
const exchanged = [
  ...(['id', 'quality', 'fashionId', 'normalskillId', 'rageskillId', 'awakeskillId'] as const),
  ...(['pattack', 'mattack', 'hp', 'pdef', 'mdef', 'speed'] as const),
  ...(['hitRate', 'dodgeRate', 'critRate', 'resistcritRate', 'blockRate', 'resistblockRate'] as const),
  ...(['basevalue', 'remainHp', 'qualifications'] as const),
];

export const HeroHelper = {
  // How good a hero is.

  /** How strong a hero is, to compare it with others. */
  GetAbilityNum: (hero: Partial<HeroValue> = {}): number => powerOf(hero),
  GetBaseAbilityNum: (values: readonly string[]): number =>
    values.reduce((sum, value) => sum + wholeNumber(value), 0),
  /** All base and growth values of a row of heroes. */
  GetHeroTotalValue: ({ basevalue = '', grownvalue = '' }: { basevalue?: string; grownvalue?: string }) =>
    HeroHelper.GetBaseAbilityNum(`${basevalue},${grownvalue}`.split(',')),

  GetHeroQuality: ({ quality }: Pick<HeroValue, 'quality'>): number => quality,
  GetHeroQualityWithBase: ({ hero_quality }: { hero_quality: number }): number => hero_quality,
  /** The quality that a sum of base values stands for, 2 to 8. */
  GetHeroQualityByValue: (sum: number): number => Math.min(Math.max(Math.floor(sum / 100) + 1, 2), 8),
  /** The quality that a number of stars stands for. */
  GetHeroQuity: (stars: number): number => (stars >= 1 ? Math.min(stars, 7) : 0),

  /** Races are counted from 1. */
  getHeroRaceName(race: number): string | undefined {
    raceNames ??= tableQueries.GetLanguage('common_heroracearray').split(',');
    return raceNames[race - 1];
  },

  // Teams.

  /** How many heroes the player may send into a fight. */
  GetCanUpHeroNum: (): number => 2 + [5, 10, 20, 30].filter((level) => store.userValue.level >= level).length,
  /** The player level that opens a position of the line-up, counted from 1. */
  GetUpTeamNum: (position: number): number => (position >= 3 && position <= 6 ? 1 : 0),
  /** Teams of helpers alone may fight too. */
  isAllAuxiliaryHero: (_heroes: readonly HeroInfo[]): boolean => false,
  sortHeroPos: (a: Placed, b: Placed): number => a.upPos - b.upPos,
  sortHeroPos2: (a: Placed, b: Placed): number => a.upPos - b.upPos,

  // Stars of a view: "star1" and on, the twelve in a "StarBox".

  SetHeroStar: ({ quality }: { quality: number }, view: Node): void => fillStars(view, quality),
  SetHeroStar12(hero: Pick<HeroValue, 'qualifications'> | undefined, view: Node): void {
    if (hero) HeroHelper.SetHeroStarQualif(hero.qualifications, view);
    else showPart(view, 'StarBox', false);
  },
  SetHeroStarQualif(count: number, view: Node, star = 'star', box = 'StarBox', lit = true): void {
    showStars(view, count, star, lit);
    showPart(view, box, true);
  },

  // Records.

  /** The reward text of the player's heroes that are about to be used up, each in its own quality. */
  newHeroVo: (pids: readonly number[]): string =>
    store.Heros.flatMap(({ heroValue: hero }) =>
      hero && pids.includes(hero.pid) ? `${ResourceType.HeroBid},${hero.id},1,${hero.quality}` : [],
    ).join('|'),
  newEquip: (pids: readonly number[]): string =>
    store.Equips.filter(({ pid }) => pids.includes(pid))
      .map(({ equipId }) => `${ResourceType.EquipBid},${equipId},1,1`)
      .join('|'),

  /** Gives a hero the looks, skills and values of another one. */
  heroInfoCopy({ heroValue: target }: HeroInfo, { heroValue: source }: HeroInfo): void {
    if (!target || !source) return;
    Object.assign(target, Object.fromEntries(exchanged.map((field) => [field, source[field]])));
  },

  /** Temper that can be washed out of a hero; there is none any more. */
  GetChaWashArr: (_hero: HeroValue): never[] => [],
};

const wholeNumber = (text: string): number => Number.parseInt(text) || 0;

function showPart(view: Node, name: string, visible: boolean): void {
  const part = partOf(view, name);
  if (part) part.visible = visible;
}
