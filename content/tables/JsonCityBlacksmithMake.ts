/*
 * Lists the recipes of the forge, each under the id of the piece it makes. Name and quality are
 * read from JsonItemArm, so they can't drift from the piece itself, and the rate follows from that
 * quality.
 */
import { amount, list } from '../items';
import { table } from '../table';
import { anvils, drawing, materials, ratesOn, type Recipe } from '../workshops';
import equipment from './JsonItemArm';

/** Equipment out of the forge; the row's key is that of the piece. */
const piece = (
  id: number,
  plan: keyof typeof drawing,
  need_mlevel: number,
  cd: number,
  make_cost: string,
): Record<number, Recipe> => {
  // The id needs a row in JsonItemArm: `!` checks nothing at run time, and a missing row throws
  // while this module loads.
  const { name, quality } = equipment[id]!;
  const make_rate = ratesOn(anvils, quality);
  return { [id]: { name, quality, make_id: drawing[plan], make_cost, make_rate, cd, need_mlevel } };
};

/**
 * Pieces feed one another: 30103 goes into 30104, two of those into 30105, two of these into
 * 30106.
 */
export default table<Recipe>({
  ...piece(30103, 'arms', 1, 60, list(amount('equipment', 30102), materials({ iron: 3, charcoal: 2 }))),
  ...piece(30104, 'arms', 2, 300, list(amount('equipment', 30103), materials({ steel: 3, charcoal: 5 }))),
  ...piece(30203, 'armour', 1, 60, list(amount('equipment', 30202), materials({ iron: 4, charcoal: 2 }))),
  ...piece(30204, 'armour', 2, 300, list(amount('equipment', 30203), materials({ steel: 4, charcoal: 5 }))),
  ...piece(
    30105,
    'famousArms',
    3,
    1800,
    list(amount('equipment', 30104, 2), amount('treasure', 40103), materials({ steel: 10, charcoal: 20 })),
  ),
  ...piece(
    30106,
    'famousArms',
    4,
    7200,
    list(amount('equipment', 30105, 2), amount('stone', 50104), materials({ steel: 30, jade: 5 })),
  ),
});
