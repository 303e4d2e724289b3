import { looks } from '#content/looks';
import { randomOf } from '../fight/random';
import { contestantIds } from '../players/characters';
import { invent, meet, type Stranger } from '../players/strangers';
import { newestServer } from '../servers';

export const DIVISIONS = 32;
/** How many of a division come through the preliminary. */
export const SEATS = 32;

const surnames = Array.from('秦尉卫岳燕霍雷裴凌萧沈陆叶白江顾柳楚谢苏贺聂洪段卓石易薛丁严方戚');
const names = [
  ...['千山', '破阵', '飞廉', '擎苍', '无双', '惊涛', '斩月', '流火', '揽星', '镇岳', '追云'],
  ...['听雷', '观澜', '寒江', '烈阳', '长歌', '拂晓', '万钧', '凭栏', '御风', '枕戈', '行舟'],
  ...['落雁', '止戈', '鸣镝', '挽弓', '定远', '归田', '摘星', '负剑', '牧野', '登楼'],
];

const BEST = 92;
const LAST = 48;

/** Who competes when there are no real players: division by division, in each from the strongest to the weakest. */
const contestants: readonly Stranger[] = contestantIds.map((id, index) => {
  const place = index % SEATS;
  const division = Math.floor(index / SEATS);
  // Few are far ahead.
  const level = Math.round(BEST - (division % 5) - (BEST - LAST) * Math.sqrt(place / (SEATS - 1)));
  return {
    ...invent(id, index * 3 + division, Math.max(level, LAST)),
    fashionId: looks[(index * 5 + division) % looks.length]!,
    serverId: 1 + ((index * 7 + division) % newestServer),
    nickname: surnames[(division + place) % surnames.length]! + names[(2 * division + place) % names.length]!,
  };
});
meet(contestants);

/** Counted from 0. */
export const divisionWith = (contestant: number): number =>
  Math.floor((contestant - contestantIds[0]!) / SEATS);

/** How likely the first of two wins, by their power. */
export const odds = (one: number, other: number): number => 1 / (1 + (other / one) ** STEEPNESS);
const STEEPNESS = 8;

/** Always the same number, from 0 to 1, for the same reasons. */
export const chance = (...reasons: readonly number[]): number =>
  randomOf(reasons.reduce((mixed, reason) => Math.imul(mixed ^ reason, 0x01000193) + 0x9e3779b9, 17))();

/** Who of a division sits where in its bracket: lots are drawn anew for every season. */
export const lots = (seed: number, division: number): readonly number[] =>
  Array.from({ length: SEATS }, (_, place) => ({ place, lot: chance(seed, division, place) }))
    .toSorted((one, other) => one.lot - other.lot)
    .map(({ place }) => place);
