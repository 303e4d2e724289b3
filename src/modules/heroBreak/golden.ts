import { HeroFilter } from '#controls/heroes/filters';
import { HeroSelectPopup } from '#controls/heroes/HeroSelectPopup';
import type { HeroInfo } from '#data/messages/hero';
import { text } from '#helpers/text';

const GOLDEN = [
  HeroFilter.FILTER_UP_HERO,
  HeroFilter.FILTER_TRAIN_HERO,
  HeroFilter.SELECT_HERO_QUALITY_SIX,
] as const;

/** Lets the player choose a golden hero into whom nothing was put yet. */
export function chooseGolden<Caller>(caller: Caller, done: (this: Caller, pid: number) => void): void {
  const take = (hero?: HeroInfo): void => {
    if (hero?.heroValue) done.call(caller, hero.heroValue.pid);
  };
  HeroSelectPopup.Show(caller, take, GOLDEN, text('formation_newwjxz'));
}
