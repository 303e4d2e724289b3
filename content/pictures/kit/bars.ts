/*
 * Draws tracks and the fillings that lie in them. Both share one size and grid, so they stretch
 * alike and stay aligned.
 */
import { gold, line, plate } from '../look';
import type { Edges, Recipe } from '../picture';

const [width, height] = [60, 18];
/**
 * The 9 at each side equals the corner radius, so the round ends keep their shape while the 42
 * between them stretch.
 */
const grid: Edges = [8, 9, 8, 9];

/** What a filling lies in. */
export const track = (rim: string): Recipe => ({
  width,
  height,
  grid,
  svg: `
    ${plate(width, height, 0, 9, { fill: rim })}
    ${plate(width, height, 1.5, 7.5, { fill: '#120d08' })}
    ${plate(width, height, 2.5, 6.5, line('#000', 2, { opacity: 0.5 }))}`,
});

/** Lies over its whole track and leaves the rim free. */
export const filling = (material: string): Recipe => ({
  width,
  height,
  grid,
  svg: `
    ${plate(width, height, 2, 7, { fill: `url(#${material})` })}
    <rect x="5" y="3.6" width="${width - 10}" height="3.4" rx="1.7" fill="#fff" opacity="0.3"/>`,
});

export const tracks = { gold: track('url(#goldLine)'), dark: track('#5a4630'), life: track(gold.dark) };
