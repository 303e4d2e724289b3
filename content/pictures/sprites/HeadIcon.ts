import { heroes, redForms } from '../../heroes';
import { looks } from '../../looks';
import { heroHead, playerHead } from '../kit/heroes';
import type { Recipes } from '../picture';

/** The heads of heroes and players. */
export default {
  ...Object.fromEntries(heroes.map((hero) => [`hero_${hero.id}`, heroHead(hero)])),
  ...Object.fromEntries(looks.map((look, index) => [`character_${look}`, playerHead(index)])),
  ...Object.fromEntries(redForms.map((hero) => [`hero_${hero.id}`, heroHead(hero)])),
} as Recipes;
