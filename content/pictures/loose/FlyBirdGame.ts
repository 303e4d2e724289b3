import { field } from '../kit/fields';
import { sun } from '../kit/landscape';
import type { Recipes } from '../picture';

/** A morning over the hills. */
export default {
  'sky.jpg': {
    width: 600,
    height: 590,
    svg: `
      ${field({ sky: ['#8fa9a6', '#cfd3b4', '#f4e3b8'], far: '#8fa08a', near: '#53684f', ground: '#2c3a28', seed: 71 }, 590)}
      ${sun(440, 120, 40)}`,
  },
} satisfies Recipes;
