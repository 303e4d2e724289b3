/*
 * Composes one wide picture of a training ground: a field with a low sun behind, and four dark
 * pieces of equipment in a row before it.
 */
import { field } from '../kit/fields';
import { sun } from '../kit/landscape';
import { icon } from '../look';
import type { Recipes } from '../picture';

const [WIDTH, HEIGHT] = [584, 220];

/**
 * Shared by all four icons, so they read as silhouettes with the same rough edges.
 */
const dark = { fill: '#1b0f0a', filter: 'url(#carved)' };

/** The training ground in the morning. */
export default {
  'ground.jpg': {
    width: WIDTH,
    height: HEIGHT,
    svg: `
      ${field({ sky: ['#43231b', '#a35a3c', '#e9b078'], far: '#87503a', near: '#4a2a1c', ground: '#20130d', seed: 47 }, HEIGHT)}
      ${sun(300, 84, 44)}
      ${icon('archery-target', 84, 140, 88, dark)}
      ${icon('spears', 190, 146, 74, dark)}
      ${icon('gong', 420, 136, 92, dark)}
      ${icon('archery-target', 516, 146, 72, dark)}`,
  },
} satisfies Recipes;
