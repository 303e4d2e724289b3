/*
 * Offers the kit's growth chart under its file name.
 */
import { growthChart } from '../kit/frames';
import type { Recipes } from '../picture';

export default { 'grown_bg.png': growthChart() } satisfies Recipes;
