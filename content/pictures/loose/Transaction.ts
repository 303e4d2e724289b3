import { market, shopFront } from '../kit/market';
import type { Recipes } from '../picture';

/** What the two ways into the market show. */
export default {
  'tran_my.png': market(),
  'tran_m.png': shopFront(),
} satisfies Recipes;
