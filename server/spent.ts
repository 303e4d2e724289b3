/*
 * Prices a hero by walking again through each step of its training and looking up in the game's
 * tables what that step cost. Nothing about past payments is needed: the hero's present level,
 * stars and other values tell which steps lie behind it. Each kind of training gives one text or
 * several, and the empty ones are dropped before they are joined.
 */
import { advancePill, amount, growthPill, inSouls, list } from '#content/items';
import type { Quality } from '#content/table';
import food from '#content/tables/JsonFood';
import heroRows from '#content/tables/JsonHero';
import rebirths from '#content/tables/JsonHeroRelife';
import advances from '#content/tables/JsonHeroReliveNew';
import levels from '#content/tables/JsonHerosLevelup';
import starRows from '#content/tables/JsonHeroUpstarNew';
import { favourLevels } from '#data/favour';
import type { OwnedHero } from './heroes';

/** The whole numbers from the first up to the last, which is left out. */
const steps = (from: number, to: number): number[] =>
  Array.from({ length: Math.max(to - from, 0) }, (_, step) => from + step);
const sum = (numbers: readonly number[]): number => numbers.reduce((all, one) => all + one, 0);
const some = (price: (count: number) => string, count: number): string => (count > 0 ? price(count) : '');

/** All that was put into a hero, as "kind,id,count" joined by "|"; empty for one as it was found. */
export function spentOnHero(hero: OwnedHero): string {
  const row = heroRows[hero.id]!;
  // Qualities above 7 are priced by the columns of 7.
  const quality = Math.min(row.hero_quality, 7) as Quality;
  // A row holds the price of leaving its level, so a hero of level 4 has paid rows 1, 2 and 3, and
  // one of level 1 nothing.
  const souls = sum(steps(1, hero.level).map((level) => levels[level]![`cus_${quality}`]));
  const pills = sum(
    steps(0, hero.advance).map((step) => advances[`${row.hero_type}_${step}`]![`cons_${quality}`]),
  );
  // Counted from the stars the hero is found with, since those cost nothing.
  const stars = steps(row.hero_star, hero.stars).map((star) => starRows[star]!);
  const parts = [
    some(inSouls, souls),
    some((count) => amount('item', advancePill, count), pills),
    ...stars.map((star) => star[`cons_${quality}`]),
    some((count) => amount('hero', row.union_realid, count), sum(stars.map((star) => star.cons_hero_num))),
    ...steps(0, hero.rebirth).map((step) => {
      const { relife_cons, relife_up_cons } = rebirths[`${row.hero_type}_${step}`]!;
      return relife_cons || relife_up_cons;
    }),
    ...gifts(hero.favourExp + sum(favourLevels.slice(0, hero.favour).map(({ maxExp }) => maxExp))),
    some((count) => amount('item', growthPill, count), sum(hero.growth)),
  ];
  return list(...parts.filter(Boolean));
}

/** Food that wins so much favour, the best first. */
function gifts(favour: number): string[] {
  // Greedy: with foods worth 100 and 30, a favour of 250 gives two of the first and one of the
  // second. The 20 left over are lost.
  let rest = favour;
  return Object.values(food)
    .toReversed()
    .map(({ id, award_gifts }) => {
      const count = Math.floor(rest / award_gifts);
      rest -= count * award_gifts;
      return some((many) => amount('food', id, many), count);
    });
}
