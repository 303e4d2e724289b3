import rows from '#content/tables/JsonHeroResonance';
import type { Contender } from './lineUps';

const FULL_TEAM = 6;
const ADVANCES = 1;

/** Six heroes of whom none stays behind the others fight so many times better than each of them alone. */
export function resonanceOf(heroes: readonly Pick<Contender, 'advance' | 'stars'>[]): number {
  if (heroes.length < FULL_TEAM) return 1;
  const advance = Math.min(...heroes.map((hero) => hero.advance));
  const stars = Math.min(...heroes.map((hero) => hero.stars));
  const all = Object.values(rows);
  const byAdvance = all.findLast(({ type, need_value }) => type === ADVANCES && need_value <= advance);
  const byStars = all.find(({ type, need_value }) => type !== ADVANCES && need_value === stars);
  return 1 + ((byAdvance?.bonus ?? 0) + (byStars?.bonus ?? 0)) / 100;
}

export function resonating(heroes: Contender[]): Contender[] {
  const factor = resonanceOf(heroes);
  return heroes.map((hero) => {
    const { speed, ...others } = hero.stats;
    const risen = Object.entries(others).map(([stat, value]) => [stat, Math.round(value * factor)]);
    return { ...hero, stats: { ...(Object.fromEntries(risen) as typeof others), speed } };
  });
}
