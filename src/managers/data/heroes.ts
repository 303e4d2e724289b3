import { HeroState } from '#data/HeroState';
import type { HeroInfo, HeroValue } from '#data/messages/hero';
import { isUntrained } from '#data/untrained';
import { removeRecords, updateRecord } from './records';
import { store } from './store';
import { tableQueries } from './tables';

const stats = ['pattack', 'mattack', 'hp', 'pdef', 'mdef'] as const;
const rates = ['hitRate', 'dodgeRate', 'critRate', 'resistcritRate'] as const;
const suitStats = [...stats, ...rates, 'blockRate', 'resistblockRate', 'speed'] as const;

type Stat = (typeof suitStats)[number];
type Stats = Partial<Pick<HeroValue, 'pid' | Stat>>;

export const heroQueries = {
  getHeroByPid: (pid: number): HeroInfo | undefined =>
    store.Heros.find(({ heroValue }) => heroValue?.pid === pid),

  /** Equal for all forms of one hero. */
  getHeroFigure: (id: number): number | undefined => tableQueries.getJsonItem('JsonHero', id)?.union_realid,

  /** How many heroes of a table id can be paid as a cost. */
  getHeroCultivateNum: (id: number): number =>
    store.Heros.filter((hero) => isFree(hero) && hero.heroValue!.id === id).length,

  /** Heroes who can be used up for others. The player's own is never one of them. */
  getMaterialHeroes: (): HeroInfo[] =>
    store.Heros.filter((hero) => isFree(hero) && hero.heroValue!.pid !== store.userValue.hpid),
  /** Heroes who can be used up as copies of one hero, in whichever form they are. */
  getHeroCopies: (id: number, excluded: readonly number[]): HeroInfo[] => {
    const { getHeroFigure } = heroQueries;
    return heroQueries
      .getMaterialHeroes()
      .filter(
        ({ heroValue }) =>
          getHeroFigure(heroValue!.id) === getHeroFigure(id) && !excluded.includes(heroValue!.pid),
      );
  },
  /** The same, but only those of one quality. */
  getHeroStateQualityInfo: (
    quality: number,
    id: number,
    excluded: readonly number[],
    count = Infinity,
  ): HeroInfo[] =>
    heroQueries
      .getHeroCopies(id, excluded)
      .filter(({ heroValue }) => heroValue!.quality === quality)
      .slice(0, count),
  /** How many heroes of any kind a rebirth can use up. */
  getEquHeroNum: (quality: number): number => materialOf(quality).length,

  aloneDeleteHero: (pids: readonly number[]): void => removeRecords(store.Heros, pids),

  /** Takes over what a reply says of a hero's stats; it may carry only some of them. */
  setHeroInfoWithDharm: (values: Stats): void => setStats(values, [...stats, ...rates]),
  /** Takes over the stats that changed with a set bonus. */
  setHeroInfoSuit(heroes: readonly HeroInfo[]): void {
    for (const { heroValue } of heroes) if (heroValue) setStats(heroValue, suitStats);
  },
};

function setStats(values: Stats, fields: readonly Stat[]): void {
  const stored = heroQueries.getHeroByPid(values.pid ?? 0)?.heroValue;
  const carried = fields.filter((field) => Object.hasOwn(values, field));
  if (stored) updateRecord(stored, Object.fromEntries(carried.map((field) => [field, values[field]])));
}

function isFree(hero: HeroInfo): boolean {
  const row = tableQueries.getJsonItem('JsonHero', hero.heroValue?.id ?? 0);
  return hero.state === HeroState.Idle && isUntrained(hero, row?.hero_star ?? 0);
}

const materialOf = (quality: number): HeroInfo[] =>
  heroQueries.getMaterialHeroes().filter(({ heroValue }) => heroValue!.quality === quality);
