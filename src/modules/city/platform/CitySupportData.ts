import type { HeroInfo } from '#data/messages/hero';

/** A place on the support platform. */
export interface CitySupportData {
  place: number;
  /** Who stands there; 0 for nobody. The player's own record may be missing. */
  heroPid: number;
  heroName: string;
  heroInfo: HeroInfo | undefined;
  /** The level that a locked place still needs, of the government hall or of the platform; 0 for others. */
  hallLevel: number;
  platformLevel: number;
}
