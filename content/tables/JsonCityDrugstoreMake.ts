/*
 * Lists the recipes for seals by the id of the item made, with name and quality taken from
 * JsonItemDirect and the rate drawn from moulds and that quality. Their costs are materials alone,
 * with no lesser seal used up.
 */
import { table } from '../table';
import { materials, moulds, prescription, ratesOn, type Recipe } from '../workshops';
import items from './JsonItemDirect';

/** Seals out of the workshop; the row's key is that of the item. */
const seal = (
  id: number,
  form: keyof typeof prescription,
  need_mlevel: number,
  cd: number,
  make_cost: string,
): Record<number, Recipe> => {
  // An id without a row in JsonItemDirect throws here, as the module loads.
  const { name, quality } = items[id]!;
  const make_rate = ratesOn(moulds, quality);
  // One row under a computed key, to be spread into the table; a repeated id would keep the later
  // recipe.
  return { [id]: { name, quality, make_id: prescription[form], make_cost, make_rate, cd, need_mlevel } };
};

export default table<Recipe>({
  ...seal(12078, 'wood', 1, 120, materials({ sandalwood: 3, cinnabar: 2 })),
  ...seal(12211, 'wood', 1, 30, materials({ sandalwood: 2, cinnabar: 1 })),
  ...seal(12212, 'metal', 1, 90, materials({ iron: 3, charcoal: 2, cinnabar: 2 })),
  ...seal(12213, 'metal', 2, 600, materials({ steel: 3, charcoal: 4, cinnabar: 4 })),
  ...seal(12214, 'jade', 3, 1800, materials({ steel: 5, jade: 2, cinnabar: 8 })),
  ...seal(12215, 'jade', 4, 7200, materials({ jade: 8, sandalwood: 10, cinnabar: 15 })),
});
