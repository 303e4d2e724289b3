/*
 * Draws the pieces of a maze: six-cornered stones, the signs that lie on them and the player's
 * figure. One outline function gives every layer of a stone, moved inwards or down, so the layers
 * keep the same shape. Stones and signs are picked from two tables by number, and the numbers mean
 * different things in each: 2 is a stone seen before, but a chest among the signs.
 */
import { icon, mix, path } from '../look';
import type { Recipe } from '../picture';

const [WIDTH, HEIGHT] = [84, 96];
const DEPTH = 6;

/** A six-cornered stone, on its point. */
function outline(inset: number, down = 0): string {
  // The middle sits half of DEPTH above the box's own, at 45, which leaves room below for the side
  // of the stone.
  const [x, y] = [WIDTH / 2, HEIGHT / 2 - DEPTH / 2 + down];
  const half = WIDTH / 2 - inset;
  // 1.155 is about 2 / √3, the ratio of corner distance to side distance in a regular hexagon. An
  // inset of 2.5 gives half = 39.5 and point = 45.6.
  const point = half * 1.155;
  const corners = [
    [0, -point],
    [half, -point / 2],
    [half, point / 2],
    [0, point],
    [-half, point / 2],
    [-half, -point / 2],
  ] as const;
  return `M${corners.map(([dx, dy]) => `${(x + dx).toFixed(1)} ${(y + dy).toFixed(1)}`).join('L')}Z`;
}

interface Stone {
  face: [upper: string, lower: string];
  /**
   * Colours only the line around the top; the side below is mixed from the lower face colour.
   */
  edge: string;
  /** Shines where the player can go. */
  glow?: string;
}

const stones = {
  /** Can be stepped on now. */
  1: { face: ['#fff6da', '#ecd39a'], edge: '#b8862f', glow: '#ffd979' },
  /** Seen before. */
  2: { face: ['#cdbb94', '#ad9a70'], edge: '#7a6842' },
  /** The player's own. */
  3: { face: ['#9fd8b5', '#4f9772'], edge: '#28573e' },
  /** The boss's. */
  4: { face: ['#c9492f', '#7c2012'], edge: '#e3bd48' },
  /** Not seen yet. */
  5: { face: ['#7f6d52', '#64543e'], edge: '#4a3c2b' },
} satisfies Record<number, Stone>;

export function stone(kind: keyof typeof stones): Recipe {
  // The type is written out because only kind 1 has a glow; without it, reading that field from
  // the table would not compile.
  const { face, edge, glow }: Stone = stones[kind];
  const [upper, lower] = face;
  const cracks = kind === 2 || kind === 5 ? 0.16 : 0.08;
  return {
    width: WIDTH,
    height: HEIGHT,
    outset: [6, 6, 6, 6],
    svg: `
      <defs><linearGradient id="face${kind}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${upper}"/><stop offset="1" stop-color="${lower}"/></linearGradient></defs>
      ${path(outline(2, DEPTH + 2), { fill: '#000', opacity: 0.35, filter: 'url(#blur2)' })}
      ${glow ? path(outline(0, 1), { fill: 'none', stroke: glow, 'stroke-width': 5, filter: 'url(#blur2)' }) : ''}
      ${path(outline(2.5, DEPTH), { fill: mix(lower, '#140b05', 0.55) })}
      ${path(outline(2.5), { fill: `url(#face${kind})`, stroke: edge, 'stroke-width': 2, 'stroke-linejoin': 'round' })}
      ${path(outline(7), { fill: 'none', stroke: mix(upper, '#ffffff', 0.5), 'stroke-width': 1, opacity: 0.5, 'stroke-linejoin': 'round' })}
      ${path('M14 34 L26 40 L24 50 M66 64 L56 58 L58 48 M40 82 L44 74', { fill: 'none', stroke: '#1b1006', 'stroke-width': 1.4, opacity: cracks })}`,
  };
}

const signs = {
  2: ['open-treasure-chest', '#3f7d5c'],
  3: ['scroll-unfurled', '#22659f'],
  4: ['crossed-swords', '#a8321f'],
  5: ['crowned-skull', '#ffe08a'],
} as const;

/** What lies on a stone, by the type of the cell. */
export function sign(type: keyof typeof signs): Recipe {
  // The boss's sign is pale gold and gets a dark copy 1.4 below it; the darker signs get a light
  // one.
  const [name, color] = signs[type];
  return {
    width: 40,
    height: 40,
    svg: `${icon(name, 20, 21.4, 36, { fill: type === 5 ? '#2a0c06' : '#fffaf0', opacity: 0.7 })}${icon(name, 20, 20, 36, { fill: color })}`,
  };
}

/** The player on the way. */
export const walker = (): Recipe => ({
  width: 52,
  height: 52,
  outset: [2, 2, 4, 2],
  svg: `
    <ellipse cx="26" cy="48" rx="18" ry="4" fill="#000" opacity="0.4" filter="url(#blur2)"/>
    ${icon('mounted-knight', 26, 27.5, 46, { fill: '#fff6da' })}
    ${icon('mounted-knight', 26, 26, 46, { fill: '#2b1a0d' })}`,
});
