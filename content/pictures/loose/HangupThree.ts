import { battlefield, fields } from '../kit/fields';
import type { Recipes } from '../picture';

/** The places of the road that heroes travel, by the number in the table of floors. */
export default Object.fromEntries(
  fields.map((_, index) => [`background${index + 1}.jpg`, battlefield(index)]),
) as Recipes;
