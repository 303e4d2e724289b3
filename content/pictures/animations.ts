import { heroes, redForms } from '../heroes';
import { buffs } from './kit/battle';
import { attached, banner, burst, cut, flight, gather, shine } from './kit/effects';
import { fire } from './kit/workshops';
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
  fire: fire(),
  DungeonBoxLightEffects: shine(),
  // Behind heroes who have evolved for the second and for the third time.
  sg_jinjietow: shine(['#ffe2d0', '#ff8a5a', '#d2443a']),
  sg_jinjiethree: shine(['#f3e4ff', '#b98aff', '#7a3fd0']),
  ...Object.fromEntries([...heroes, ...redForms].map((hero) => [hero.id + FIGURES, banner(hero)])),
} as Record<string, Recipes>;
