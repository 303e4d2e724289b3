import { advancePill, amount, growthPill, inSouls, list } from '#content/items';
import type { Quality } from '#content/table';
import heroRows from '#content/tables/JsonHero';
import rebirths from '#content/tables/JsonHeroRelife';
import advances from '#content/tables/JsonHeroReliveNew';
import levels from '#content/tables/JsonHerosLevelup';
import starRows from '#content/tables/JsonHeroUpstarNew';
import type { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { type Amount, type Amounts, amountsOf } from '../amounts';
import type { Player } from '../core/state';
import { give, merged, removeHeroes, take } from '../rewards';
import { heroesOf, type OwnedHero } from './heroes';

// A hero remembers what was put into it: there are several ways to a star, and prices change with its form.

/** All that comes back when a hero begins anew or is used up. */
export const spentOn = (hero: OwnedHero): readonly Amount[] =>
  (hero.spent ??= amountsOf(usualPrice(hero)).filter(({ num }) => num > 0));

/** To be told before the hero changes; with -1 times, something has come back already. */
export function remember(hero: OwnedHero, price: Amounts, times = 1): void {
  hero.spent = merged([...spentOn(hero), ...amountsOf(price, times)]).filter(({ num }) => num > 0);
}

/** Takes the price of a step in a hero's training. */
export function invest(player: Player, hero: OwnedHero, price: Amounts, times = 1): void {
  take(player, price, times);
  remember(hero, price, times);
}

/** Lets heroes go for good, for another one if there is one; what was put into them comes back. */
export function useUp(player: Player, pids: readonly number[], sake?: OwnedHero): ResourceValue[] {
  if (!pids.length) return [];
  const used = heroesOf(player).heroes.filter(({ pid }) => pids.includes(pid));
  if (sake)
    remember(
      sake,
      used.map(({ id }) => ({ bid: ResourceType.HeroBid, id, num: 1 })),
    );
  removeHeroes(player, pids);
  return give(player, merged(used.flatMap(spentOn)));
}

/** The whole numbers from the first up to the last, which is left out. */
const steps = (from: number, to: number): number[] =>
  Array.from({ length: Math.max(to - from, 0) }, (_, step) => from + step);

/** What the training of a hero would have cost who came with it, as those of ready accounts do. */
function usualPrice({ id, level, advance, stars, rebirth, growth }: OwnedHero): string {
  const row = heroRows[id]!;
  const quality = Math.min(row.hero_quality, 7) as Quality;
  return list(
    ...steps(1, level).map((step) => inSouls(levels[step]![`cus_${quality}`])),
    ...steps(0, advance).map((step) =>
      amount('item', advancePill, advances[`${row.hero_type}_${step}`]![`cons_${quality}`]),
    ),
    ...steps(row.hero_star, stars).flatMap((star) => [
      starRows[star]![`cons_${quality}`],
      amount('hero', row.union_realid, starRows[star]!.cons_hero_num),
    ]),
    ...steps(0, rebirth).map((step) => rebirthPrice(row.hero_type, step)),
    ...growth.map((pills) => amount('item', growthPill, pills)),
  );
}

export function rebirthPrice(heroType: number, step: number): string {
  const { relife_cons = '', relife_up_cons = '' } = rebirths[`${heroType}_${step}`] ?? {};
  return relife_cons || relife_up_cons;
}
