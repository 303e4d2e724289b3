/*
 * Draws a bamboo cane and a finch as two fixed recipes. The cane's grid holds 30 at the top and
 * bottom: the knots at 0 and 22 end by 30, those at 50 and 72 start at 50, so only the plain strip
 * between them stretches.
 */
import { icon, mix } from '../look';
import type { Recipe } from '../picture';

const green = '#5f8f4a';
const edge = mix(green, '#10200c', 0.6);

/** Its ends keep their knots however long it grows. */
const bamboo: Recipe = {
  width: 50,
  height: 80,
  grid: [30, 0, 30, 0],
  svg: `
    <defs><linearGradient id="cane" x1="0" x2="1"><stop offset="0" stop-color="${mix(green, '#10200c', 0.35)}"/><stop offset="0.35" stop-color="${mix(green, '#ffffff', 0.45)}"/><stop offset="1" stop-color="${mix(green, '#10200c', 0.4)}"/></linearGradient></defs>
    <rect x="4" y="0" width="42" height="80" fill="url(#cane)" stroke="${edge}" stroke-width="1.5"/>
    ${[0, 22, 50, 72].map((y) => `<rect x="1" y="${y}" width="48" height="8" rx="4" fill="url(#cane)" stroke="${edge}" stroke-width="1.5"/>`).join('')}`,
};

/** What the flying bird needs. */
export default {
  bamboo,
  bird: {
    width: 50,
    height: 50,
    svg: `${icon('finch', 25, 26.5, 48, { fill: '#fff6da' })}${icon('finch', 25, 25, 48, { fill: '#2b1a0d' })}`,
  } satisfies Recipe,
};
