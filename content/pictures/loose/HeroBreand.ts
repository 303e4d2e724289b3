import { heroes, redForms } from '../../heroes';
import { portrait } from '../kit/heroes';
import type { Recipes } from '../picture';

/** The heroes in full, by the number of their figure. */
export default Object.fromEntries(
  [...heroes, ...redForms].map((hero) => [`${hero.id}.png`, portrait(hero)]),
) as Recipes;
