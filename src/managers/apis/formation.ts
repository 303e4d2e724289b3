import type { HeroValue } from '#data/messages/hero';

export interface FormationApis {
  model: {
    /** Takes over a hero's new values where the line-up shows them. */
    setUpHeroData(hero: HeroValue): void;
  };
}
