import { calligraphy, tones } from '../kit/battle';
import type { Recipes } from '../picture';

/** How a battle ended. */
export default {
  'wins.png': calligraphy('大捷', 140, tones.gold, 320),
  'loseb.png': calligraphy('败北', 140, tones.ash, 320),
} satisfies Recipes;
