import { heroes } from '../heroes';
import { buffs } from './kit/battle';
import { attached, banner, burst, cut, flight, gather, shine } from './kit/effects';
import type { Recipes } from './picture';

/** Figures have the number of their hero and this. */
const FIGURES = 10000;

/** The pictures of each animation in playing order. */
export default {
  130001: cut(),
  130121: gather(),
  130155: flight(),
  130156: burst(),
  130201: attached(buffs.attack, -45),
  130202: attached(buffs.defence, -135),
  130203: attached(buffs.burn, 45),
  130206: attached(buffs.confusion, 135),
  130207: attached(buffs.taunt, -90),
  DungeonBoxLightEffects: shine(),
  ...Object.fromEntries(heroes.map((hero) => [hero.id + FIGURES, banner(hero)])),
} as Record<string, Recipes>;
