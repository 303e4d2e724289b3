/*
 * Composes one wide dusk scene in which the sun, the gate and the rider are painted from back to
 * front over a field.
 */
import { field } from '../kit/fields';
import { sun } from '../kit/landscape';
import { icon } from '../look';
import type { Recipes } from '../picture';

const [WIDTH, HEIGHT] = [584, 150];
/**
 * Only the rider uses this; the gate is lighter and slightly transparent, so it recedes.
 */
const DARK = { fill: '#1d120b', filter: 'url(#carved)' };

/** A rider before the gate of a pass, at dusk. */
export default {
  'pass.jpg': {
    width: WIDTH,
    height: HEIGHT,
    svg: `
      ${field({ sky: ['#20262c', '#5a4a3c', '#c58a50'], far: '#4b4038', near: '#2a211a', ground: '#15100b', seed: 37 }, HEIGHT)}
      ${sun(286, 74, 40)}
      ${icon('temple-gate', 352, 80, 122, { fill: '#2a1c12', opacity: 0.9 })}
      ${icon('mounted-knight', 240, 98, 84, DARK)}`,
  },
} as Recipes;
