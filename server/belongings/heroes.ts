import heroRows from '#content/tables/JsonHero';
import type { Quality } from '#content/table';
import rebirths from '#content/tables/JsonHeroRelife';
import advances from '#content/tables/JsonHeroReliveNew';
import starRows from '#content/tables/JsonHeroUpstarNew';
import levelRows from '#content/tables/JsonHerosLevelup';
import { favourLevels } from '#data/favour';
import { HeroState } from '#data/HeroState';
import { heroStats, LIFE } from '#data/heroStats';
import { HeroInfo, HeroTeamInfo, HeroValue } from '#data/messages/hero';
import { powerOf } from '#data/power';
import type { Amount } from '../amounts';
import { type Player, record } from '../core/state';
import { resonanceOf } from '../fight/resonance';
import { reached, sumOf } from './pieceStats';

/** What the server keeps of a hero; `heroInfo` works the rest out. */
export interface OwnedHero {
  pid: number;
  /** The row in JsonHero. */
  id: number;
  level: number;
  /** The chance in percent that the next level-up works. */
  upRate: number;
  advance: number;
  rebirth: number;
  stars: number;
  favour: number;
  favourExp: number;
  /** What fruits have added to each stat, in tenths of a percent. */
  growth: number[];
  /** What its character changes: "attribute,percent" joined by "|"; and one that waits to replace it. */
  character: string;
  rolled?: string;
  /** A name of its own, for the player's hero. */
  name: string;
  /** What it is busy with outside the teams, as in `HeroState`; 0 for nothing. */
  busy: number;
  /** What was put into it since it was found; see `spentOn`. */
  spent?: Amount[] | undefined;
  /** The row in JsonHero that it was found as, once it has another form. */
  found?: number | undefined;
}

/** Each list names heroes by place, 0 for nobody. */
export interface Team {
  name: string;
  up: number[];
  /** Where they stand in a fight: the first three face the enemy. */
  positions: number[];
  partners: number[];
}

const PLACES = 6;
const nobody = (): number[] => Array<number>(PLACES).fill(0);
export const newTeam = (): Team => ({ name: '', up: nobody(), positions: nobody(), partners: nobody() });

/** Numbers up to 100 would be taken for qualities. */
const FIRST_PID = 101;

/** The heroes of a player and the teams they fight in; `current` counts from 1. */
export const heroesOf = record('heroes', () => ({
  nextPid: FIRST_PID,
  heroes: [] as OwnedHero[],
  teams: [newTeam(), newTeam()],
  current: 1,
}));

export const heroWith = (player: Player, pid: number): OwnedHero | undefined =>
  heroesOf(player).heroes.find((hero) => hero.pid === pid);

/** Equal for all forms of one hero. */
export const figureOf = (id: number): number | undefined => heroRows[id]?.union_realid;

export const currentTeam = (player: Player): Team => {
  const { teams, current } = heroesOf(player);
  return teams[current - 1]!;
};

/** Gives the player a hero, who joins no team by itself. */
export function addHero(player: Player, id: number, changes: Partial<OwnedHero> = {}): OwnedHero {
  const owned = heroesOf(player);
  const hero = { ...newHero(id), ...changes, pid: owned.nextPid++ };
  owned.heroes.push(hero);
  return hero;
}

/** A hero as it is found, owned by nobody. */
export const newHero = (id: number): OwnedHero => ({
  pid: 0,
  id,
  level: 1,
  upRate: 100,
  advance: 0,
  rebirth: 0,
  stars: heroRows[id]?.hero_star ?? 0,
  favour: 0,
  favourExp: 0,
  growth: nobody(),
  character: '',
  name: '',
  busy: 0,
});

/**
 * Puts a hero into a place of the current team, counted from 1. It takes over where the replaced one stood in the fight;
 * in an empty place it stands where its place says, or else in the first gap. Tells who was replaced.
 */
export function joinTeam(player: Player, pid: number, place: number): number {
  const { up, positions, partners } = currentTeam(player);
  const replaced = up[place - 1] ?? 0;
  for (const list of [up, positions, partners]) if (list.includes(pid)) list[list.indexOf(pid)] = 0;
  up[place - 1] = pid;
  const position = replaced > 0 ? positions.indexOf(replaced) : place - 1;
  positions[positions[position] === replaced ? position : positions.indexOf(0)] = pid;
  return replaced;
}

/** In the order in which a hero's base values and growth are written. */
export const stats = ['hp', 'pattack', 'mattack', 'pdef', 'mdef', 'speed'] as const;
export type Stats = Record<(typeof stats)[number], number>;

/** What a hero wears; the first of its numbers raises both attacks. */
interface Worn {
  attack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
}

/** Every kind of gear adds here what tells the pieces that a hero wears. */
export const wornBy: ((player: Player, heroPid: number) => readonly Worn[])[] = [];

/**
 * How surely a hero hits, dodges and strikes, and by how much more it harms and is spared, in hundredths of a percent.
 * The last two bear the names that messages give them.
 */
export const plainRates = {
  hitRate: 10_000,
  dodgeRate: 300,
  critRate: 1000,
  resistcritRate: 0,
  blockRate: 0,
  resistblockRate: 0,
};
export type Rates = typeof plainRates;

/** Gear that changes them adds here by how much. */
export const ratesBy: ((player: Player, heroPid: number) => readonly Partial<Rates>[])[] = [];

export const ratesOf = (player: Player, { pid }: OwnedHero): Rates =>
  ratesWith(ratesBy.flatMap((worn) => worn(player, pid)));

export function ratesWith(worn: readonly Partial<Rates>[]): Rates {
  const rates = { ...plainRates };
  for (const gains of worn)
    for (const [rate, gain] of Object.entries(gains)) rates[rate as keyof Rates] += gain;
  return rates;
}

const statWith = (attribute: number) => stats.find((stat) => heroStats[stat] === attribute);

/** A hero's totals without gear. */
export function totalsWithoutGear(hero: OwnedHero): Stats {
  const { id, level, advance, favour, growth, character } = hero;
  const row = heroRows[id];
  const base = (row?.base_value_all ?? '').split(',').map(Number);
  const training = (1 + 0.1 * (level - 1)) * (1 + 0.06 * advance);
  const total = (stat: keyof Stats, index: number): number => {
    const grown = (base[index] || 1) * (1 + growth[index]! / 1000);
    if (stat === 'speed') return Math.round(grown);
    return Math.round(grown * training * (stat === 'hp' ? LIFE : 1));
  };
  const totals = Object.fromEntries(stats.map((stat, index) => [stat, total(stat, index)])) as Stats;
  addGains(totals, trainingOf(hero));
  for (const [attribute, value] of gainsOf({ level, favour })) totals[statWith(attribute)!] += value;
  for (const trait of character.split('|').filter(Boolean)) {
    const [attribute = 0, percent = 0] = trait.split(',').map(Number);
    const stat = statWith(attribute);
    if (stat) totals[stat] = Math.round(totals[stat] * (1 + percent / 100));
  }
  return totals;
}

/** What stars, rebirths and awakened talents bring, as the tables promise it to the player. */
function trainingOf({ id, stars, rebirth, advance }: OwnedHero): Worn {
  const { hero_type = 1, hero_quality = 1, hero_star = 0 } = heroRows[id] ?? {};
  const quality = Math.min(hero_quality, 7) as Quality;
  const withStars = (count: number) =>
    sumOf(
      starRows[count]?.[`attr_${quality}`],
      ...reached(count, (star) => starRows[star]?.[`attr_extra_${quality}`]),
    );
  // The base values hold what the first stars are worth.
  const [now, first] = [withStars(stars), withStars(hero_star)];
  const gains = sumOf(
    rebirths[`${hero_type}_${rebirth}`]?.attr,
    ...reached(rebirth, (step) => rebirths[`${hero_type}_${step}`]?.extra_attr),
    ...reached(advance, (step) => advances[`${hero_type}_${step}`]?.[`attr_wake_${quality}`]),
  );
  return {
    attack: gains.attack + now.attack - first.attack,
    hp: gains.hp + now.hp - first.hp,
    pdef: gains.pdef + now.pdef - first.pdef,
    mdef: gains.mdef + now.mdef - first.mdef,
  };
}

function addGains(totals: Stats, { attack = 0, hp = 0, pdef = 0, mdef = 0 }: Worn): void {
  totals.hp += hp;
  totals.pattack += attack;
  totals.mattack += attack;
  totals.pdef += pdef;
  totals.mdef += mdef;
}

/** What a hero has won with its ranks and by favour: the number of each attribute, and how much of it. */
export function gainsOf({ level, favour }: Pick<OwnedHero, 'level' | 'favour'>): Map<number, number> {
  const gains = new Map<number, number>();
  const gain = (attribute: number, value: number) =>
    gains.set(attribute, (gains.get(attribute) ?? 0) + value);
  for (const { attrId, value } of favourLevels.slice(0, favour)) gain(attrId, value);
  for (const [from, attribute, value] of levelGains) if (from! <= level) gain(attribute!, value!);
  return gains;
}

/** "level, attribute, value" */
const levelGains = Object.values(levelRows)
  .filter(({ attr }) => attr)
  .map(({ id, attr }) => [id, ...attr.split(',').map(Number)]);

/** A hero's totals with what these pieces add. */
export function totalsWith(hero: OwnedHero, worn: readonly Worn[]): Stats {
  const totals = totalsWithoutGear(hero);
  for (const gains of worn) addGains(totals, gains);
  return totals;
}

/** A hero's totals with all that it wears. Every reply that tells stats takes them from here. */
export const totalsOf = (player: Player, hero: OwnedHero): Stats =>
  totalsWith(
    hero,
    wornBy.flatMap((worn) => worn(player, hero.pid)),
  );

/** What the game shows as the strength of a player: that with which the current team fights. */
export function battleNumOf(player: Player, { up }: Team = currentTeam(player)): number {
  const fighting = up.flatMap((pid) => heroWith(player, pid) ?? []);
  const power = fighting.reduce((sum, hero) => sum + powerOf(totalsOf(player, hero)), 0);
  return Math.floor(power * resonanceOf(fighting));
}

function stateOf(player: Player, { pid, busy }: OwnedHero): number {
  const { teams } = heroesOf(player);
  if (teams.some(({ up }) => up.includes(pid))) return HeroState.Up;
  if (teams.some(({ partners }) => partners.includes(pid))) return HeroState.Partner;
  return busy || HeroState.Idle;
}

/** A hero as the client knows it. */
export function heroInfo(player: Player, hero: OwnedHero): HeroInfo {
  const { up, positions } = currentTeam(player);
  return new HeroInfo({
    state: stateOf(player, hero),
    upPos: up.indexOf(hero.pid) + 1,
    teamPos: positions.indexOf(hero.pid) + 1,
    intimacyLevel: hero.favour,
    intimacyExp: hero.favourExp,
    upRate: hero.upRate,
    heroValue: heroValue(hero, totalsOf(player, hero), ratesOf(player, hero)),
  });
}

export function heroValue(
  hero: OwnedHero,
  totals: Stats = totalsWithoutGear(hero),
  rates: Rates = plainRates,
): HeroValue {
  const row = heroRows[hero.id];
  return new HeroValue({
    pid: hero.pid,
    id: hero.id,
    level: hero.level,
    reliveLevel: hero.advance,
    qualifications: hero.stars,
    quality: row?.hero_quality ?? 1,
    fashionId: row?.model_id ?? hero.id,
    normalskillId: row?.normalskill_id ?? '',
    rageskillId: row?.rageskill_id ?? '',
    awakeskillId: '',
    rage: 2,
    ...totals,
    ...rates,
    basevalue: (row?.base_value_all ?? '').split(',').slice(0, stats.length).join(),
    grownvalue: hero.growth.join(),
    cha: hero.character,
    strength: hero.rebirth,
    sex: 1,
    remainHp: totals.hp,
    heroName: hero.name || (row?.name ?? ''),
  });
}

/** A team as the client knows it; `number` counts from 1. */
export function teamInfo(player: Player, number: number): HeroTeamInfo {
  const team = heroesOf(player).teams[number - 1]!;
  return new HeroTeamInfo({
    pid: number,
    team: number,
    teamName: team.name,
    upHerosPid: team.up.join(),
    teamPosHerosPid: team.positions.join(),
    partnersPid: team.partners.join(),
    partnerHeros: team.partners.map((pid) => heroWith(player, pid)?.id ?? 0).join(),
    battleNum: battleNumOf(player, team),
  });
}
