import { field } from '../kit/fields';
import { sun } from '../kit/landscape';
import { icon } from '../look';
import type { Recipes } from '../picture';

const [WIDTH, HEIGHT] = [584, 236];

const dark = { fill: '#1d120a', filter: 'url(#carved)' };

/** Collectors on their way home at dusk: a wagon on the hills, and whoever guards it. */
export default {
  'levy.jpg': {
    width: WIDTH,
    height: HEIGHT,
    svg: `
      ${field({ sky: ['#5a3a22', '#b5793f', '#f0c684'], far: '#96693c', near: '#553619', ground: '#22150b', seed: 23 }, HEIGHT)}
      ${sun(430, 92, 46)}
      ${icon('huts-village', 100, 142, 88, { fill: '#4a2f18', filter: 'url(#carved)' })}
      ${icon('old-wagon', 320, 150, 84, dark)}
      ${icon('mounted-knight', 214, 152, 70, dark)}`,
  },
} satisfies Recipes;
