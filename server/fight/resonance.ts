import rows from '#content/tables/JsonHeroResonance';

const FULL_TEAM = 6;
const ADVANCES = 1;

/** Six heroes of whom none stays behind the others fight so many times better than each of them alone. */
export function resonanceOf(heroes: readonly { advance: number; stars: number }[]): number {
  if (heroes.length < FULL_TEAM) return 1;
  const advance = Math.min(...heroes.map((hero) => hero.advance));
  const stars = Math.min(...heroes.map((hero) => hero.stars));
  const all = Object.values(rows);
  const byAdvance = all.findLast(({ type, need_value }) => type === ADVANCES && need_value <= advance);
  const byStars = all.find(({ type, need_value }) => type !== ADVANCES && need_value === stars);
  return 1 + ((byAdvance?.bonus ?? 0) + (byStars?.bonus ?? 0)) / 100;
}
