import { heroes } from '../heroes';
import { banner, burst, cut, flight, gather, shine } from './kit/effects';
import type { Recipes } from './picture';

/** Figures have the number of their hero and this. */
const FIGURES = 10000;

/** The pictures of each animation in playing order. */
export default {
  130001: cut(),
  130121: gather(),
  130155: flight(),
  130156: burst(),
  DungeonBoxLightEffects: shine(),
  ...Object.fromEntries(heroes.map((hero) => [hero.id + FIGURES, banner(hero)])),
} as Record<string, Recipes>;
