import { HeroState } from '#data/HeroState';
import type { HeroInfo, HeroValue } from '#data/messages/hero';
import { isUntrained } from '#data/untrained';
import { pidsIn } from '#managers/data/teams';
import { DataManager } from '#managers/DataManager';

/** Which heroes a picker offers; several can be combined, in any order. */
export const HeroFilter = {
  /** Idle ones. */
  FILTER_UP_HERO: 1,
  /** Only untrained ones, and only trained ones. */
  FILTER_TRAIN_HERO: 2,
  FILTER_NO_TRAIN_HERO: 3,
  /** None of the current team. */
  FILTER_SAME_TEAM_HERO: 4,
  /** Only those who fight in a team. */
  SELECT_TEAM_HERO: 5,
  /** Everybody, but other forms of those in the line-up can't be chosen. */
  SELECT_THESAM_HERO: 6,
  /** No assistants as long as the current team has some. */
  SELECT_HERO_ISHASSIST: 7,
  /** No copies of the current team's assistants, or of its fighters. */
  SELECT_HERO_SAMEIDASSIST: 8,
  SELECT_HERO_UPSAMEID: 9,
  /** None of any team that can fight. */
  FILTER_SAME_TEAM_HEROS: 10,
  /** No other form of the hero for whom somebody is looked for. */
  SELECT_HERO_EVOLEV: 11,
  /** No figure that assists the current team. */
  SELECT_HERO_SAMEIDASSISTHERO: 12,
  /** No copies of fighters, except those of the hero who is to be replaced. */
  FILTER_UP_TEAM: 13,
  SELECT_HERO_QUALITY_SIX: 14,
  /** Those who could be stationed in the city. */
  FILTER_SUPPORTUP_HERO: 15,
  /** No figure of the line-up, except the player's own and the one that is to be replaced. */
  SELECT_UPPUS: 16,
} as const;
export type HeroFilter = (typeof HeroFilter)[keyof typeof HeroFilter];

/** Who can take an empty place of the line-up: idle heroes of whom no other form fights yet. */
export const ableToJoin = [HeroFilter.FILTER_UP_HERO, HeroFilter.SELECT_UPPUS] as const;

/** What a picker is asked for. */
export interface Asked {
  filters: readonly HeroFilter[];
  /** The hero for whom another one is looked for. */
  heroId?: number;
  /** The hero that is to be replaced. */
  upSameId?: number;
  upSamePid?: number;
}

type Fits = (hero: HeroValue, info: HeroInfo) => boolean;

/** Leaves the heroes that all filters let through. */
export function filterHeroes(heroes: readonly HeroInfo[], asked: Asked): HeroInfo[] {
  const rules = asked.filters.flatMap((code) => filters[code]?.(asked) ?? []);
  return heroes.filter((info) => rules.every((fits) => info.heroValue && fits(info.heroValue, info)));
}

/** Each looks at the player's heroes and teams once and then judges every hero alone. */
const filters: Partial<Record<HeroFilter, (asked: Asked) => Fits>> = {
  // What they are busy with.
  [HeroFilter.FILTER_UP_HERO]: () => (_hero, info) => info.state === HeroState.Idle,
  [HeroFilter.SELECT_TEAM_HERO]: () => (_hero, info) => info.state === HeroState.Up,
  [HeroFilter.SELECT_HERO_ISHASSIST]() {
    const hasPartners = partnerIds().length > 0;
    return (_hero, info) => !hasPartners || info.state !== HeroState.Partner;
  },
  [HeroFilter.FILTER_SUPPORTUP_HERO]() {
    const stationed = idsOf(DataManager.Heros.filter(({ state }) => state === HeroState.Stationed));
    return ({ id }, { state }) => !stationed.has(id) && !outOfTown.includes(state);
  },

  // How good they are.
  [HeroFilter.FILTER_TRAIN_HERO]: () => (hero, info) => isUntrained(info, starsOf(hero)),
  [HeroFilter.FILTER_NO_TRAIN_HERO]: () => (hero, info) =>
    hero.level > 1 || hasGrown(hero, info) || hero.qualifications !== starsOf(hero),
  [HeroFilter.SELECT_HERO_QUALITY_SIX]:
    () =>
    ({ quality }) =>
      quality === 6,

  // Who they are.
  [HeroFilter.FILTER_SAME_TEAM_HERO]() {
    const up = upPids();
    return ({ pid }) => !up.includes(pid);
  },
  [HeroFilter.SELECT_HERO_SAMEIDASSIST](asked) {
    const ids = partnerIds();
    return ({ id }) => id === exceptedId(asked) || !ids.includes(id);
  },
  [HeroFilter.SELECT_HERO_UPSAMEID](asked) {
    const ids = idsUp();
    return ({ id }) => id === exceptedId(asked) || !ids.has(id);
  },
  [HeroFilter.FILTER_SAME_TEAM_HEROS]() {
    const teams = DataManager.HeroTeams.filter(({ teamInfo }) => (teamInfo?.battleNum ?? 0) > 0);
    const up = teams.flatMap(({ teamInfo }) => pidsIn(teamInfo?.upHerosPid));
    return ({ pid }) => !up.includes(pid);
  },
  [HeroFilter.SELECT_HERO_EVOLEV]({ heroId = 0 }) {
    const stages = stagesOf(heroId);
    return ({ id }) => id === heroId || !stages.includes(id);
  },
  [HeroFilter.SELECT_HERO_SAMEIDASSISTHERO]() {
    const figures = partnerIds().map(figureOf);
    return ({ id }) => !figures.includes(figureOf(id));
  },
  [HeroFilter.FILTER_UP_TEAM]({ upSameId, upSamePid }) {
    const ids = idsUp();
    return ({ id, pid }) => !ids.has(id) || (id === upSameId && pid !== upSamePid);
  },
  [HeroFilter.SELECT_UPPUS]({ upSameId = 0 }) {
    const own = DataManager.userValue.hpid;
    const up = heroesUp().filter(({ pid }) => pid !== own);
    const figures = up.map(({ id }) => figureOf(id)).filter((figure) => figure !== figureOf(upSameId));
    return ({ id }) => !figures.includes(figureOf(id));
  },
};

/** The heroes that can't be chosen because they stand in the line-up in one form or another. */
export const takenIds = ({ filters: codes, heroId = 0 }: Asked): number[] =>
  codes.includes(HeroFilter.SELECT_THESAM_HERO)
    ? heroesUp().flatMap(({ id }) => (id === heroId ? [] : stagesOf(id)))
    : [];

const exceptedId = ({ filters: codes, heroId = 0 }: Asked): number =>
  codes.includes(HeroFilter.SELECT_THESAM_HERO) ? heroId : 0;

/** What keeps a hero from being stationed in the city. */
const outOfTown: number[] = [
  ...[HeroState.Up, HeroState.Breakthrough, HeroState.Exchange, HeroState.Stationed],
  HeroState.Away,
];

const hasGrown = ({ reliveLevel, strength }: HeroValue, { intimacyLevel }: HeroInfo): boolean =>
  reliveLevel > 0 || strength > 0 || intimacyLevel > 0;

const rowOf = (id: number) => DataManager.getJsonItem('JsonHero', id);
const starsOf = ({ id }: HeroValue): number => rowOf(id)?.hero_star ?? 0;
const figureOf = DataManager.getHeroFigure;

/** The three forms of a hero, whose ids follow each other. */
function stagesOf(id: number): number[] {
  const stage = rowOf(id)?.evolve_stage;
  return stage === undefined ? [id] : [1, 2, 3].map((other) => id - stage + other);
}

const team = () => DataManager.getCurHeroTeam()?.teamInfo;
const upPids = (): number[] => pidsIn(team()?.upHerosPid);
const partnerIds = (): number[] => pidsIn(team()?.partnerHeros).filter((id) => id > 0);

const idsOf = (heroes: readonly HeroInfo[]): Set<number> =>
  new Set(heroes.flatMap(({ heroValue }) => heroValue?.id ?? []));
function idsUp(): Set<number> {
  const up = upPids();
  return idsOf(DataManager.Heros.filter(({ heroValue }) => up.includes(heroValue?.pid ?? 0)));
}

const heroesUp = (): HeroValue[] =>
  (DataManager.upHeros ?? []).flatMap(({ heroInfo }) => heroInfo?.heroValue ?? []);
