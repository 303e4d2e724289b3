/*
 * Paints two framed scenes of one size, a market and a shop front. The paving is built once when
 * the module loads and shared by both. Each scene function joins paving, buildings and people into
 * one string and hands it to a wrapper that clips it, lays light over it and draws the frame last.
 * Later shapes cover earlier ones, so things further back have to come first in the string.
 */
import { fade, gold, icon, line, mix, path, plate } from '../look';
import type { Recipe } from '../picture';
import { chance } from './landscape';
import { banner, block, cast, face, roof, stroke, tree, walls } from './town';

/**
 * The scenes place their ground and the ingots with fixed numbers chosen for this size, so a new
 * size means moving those too.
 */
const [WIDTH, HEIGHT] = [491, 252];

/** A painted scene in a frame; the light of the day lies on it from above. */
const scene = (id: string, light: string, svg: string): Recipe => ({
  width: WIDTH,
  height: HEIGHT,
  svg: `
    <defs>${fade(`${id}Light`, [light, 0.85], [light, 0.1], [light, 0])}<clipPath id="${id}Cut">${plate(WIDTH, HEIGHT, 3, 12)}</clipPath></defs>
    <g clip-path="url(#${id}Cut)">
      ${svg}
      <rect width="${WIDTH}" height="${HEIGHT * 0.7}" fill="url(#${id}Light)"/>
    </g>
    ${plate(WIDTH, HEIGHT, 2, 13, line(gold.dark, 4))}${plate(WIDTH, HEIGHT, 4, 11, line(gold.light, 1.2))}`,
});

/** Paving that runs to the front. */
const square = face(
  [
    [-420, -420, 0],
    [420, -420, 0],
    [420, 420, 0],
    [-420, 420, 0],
  ],
  { fill: '#dcc894' },
);

/**
 * Lines run both ways at -360, -338 and so on up to 366, and reach 400 to each side, so they end
 * inside the paving, which goes to 420.
 */
const slabs = Array.from({ length: 34 }, (_, index) => {
  const at = -360 + index * 22;
  const mark = line('#a78d59', 0.9, { opacity: 0.45 });
  return (
    stroke(
      [
        [at, -400, 0],
        [at, 400, 0],
      ],
      mark,
    ) +
    stroke(
      [
        [-400, at, 0],
        [400, at, 0],
      ],
      mark,
    )
  );
}).join('');

/** Jars, sacks and boxes on a counter. */
const wares = (x: number, y: number, width: number, height: number, seed: number): string =>
  Array.from({ length: 5 }, (_, index) => {
    // Five neighbouring indexes modulo 5 give each colour once per counter; the seed only shifts
    // which one comes first.
    const color = ['#9c3b26', '#c99a3b', '#4c7a62', '#5b6f9a', '#8a5a8f'][(index + seed) % 5]!;
    const size = 5 + chance(index + seed) * 3;
    // With the width of 58 the steps are 46 / 4.6 = 10 apart, from x - 22 to x + 18. Sizes stay
    // below 8, so neighbours never touch.
    return block(
      [x - width / 2 + 7 + (index * (width - 12)) / 4.6, y],
      [size, size, size + 3],
      color,
      height,
    );
  }).join('');

/** A counter below a striped awning. */
function stall(x: number, y: number, color: string, seed: number): string {
  // The awning falls from 46 at the back to 33 in front; the posts use the same two heights to
  // meet it.
  const [width, depth, low, high] = [58, 30, 33, 46];
  const post = (dx: number, dy: number, top: number): string =>
    stroke(
      [
        [x + dx, y + dy, 0],
        [x + dx, y + dy, top],
      ],
      line('#5b3a20', 2.6),
    );
  // The awning hangs over the posts: 5 at the sides, 3 behind, and 4 in front, where the posts
  // stand at depth / 2 + 5.
  const [left, right, back, front] = [
    x - width / 2 - 5,
    x + width / 2 + 5,
    y - depth / 2 - 3,
    y + depth / 2 + 9,
  ];
  const stripes = Array.from({ length: 8 }, (_, index) => {
    // Each stripe is 68 / 8 = 8.5 wide. Both edges come from the same formula, so one stripe ends
    // exactly where the next begins.
    const [from, to] = [left + ((right - left) * index) / 8, left + ((right - left) * (index + 1)) / 8];
    const fill = index % 2 ? '#f3e6c4' : color;
    return (
      face(
        [
          [from, front, low],
          [to, front, low],
          [to, back, high],
          [from, back, high],
        ],
        { fill },
      ) +
      face(
        [
          [from, front, low],
          [to, front, low],
          [to, front, low - 5],
          [(from + to) / 2, front, low - 8],
          [from, front, low - 5],
        ],
        { fill: mix(fill, '#2a160c', 0.25) },
      )
    );
  });
  // Painted from back to front: shadow, rear posts, counter, wares, front posts, awning. The 14
  // handed to the wares is the height of the counter that they stand on.
  return (
    cast([x, y], width, depth) +
    post(-width / 2, -depth / 2, high) +
    post(width / 2, -depth / 2, high) +
    block([x, y + 4], [width, depth * 0.6, 14], '#8a5c34') +
    wares(x, y + 6, width, 14, seed) +
    post(-width / 2, depth / 2 + 5, low) +
    post(width / 2, depth / 2 + 5, low) +
    stripes.join('')
  );
}

const visitor = (x: number, y: number, color: string): string => {
  // Turns a place on the ground into a point of the drawing, so that the figure itself can be
  // drawn upright: (-66, -30) becomes (-36, -48).
  const [left, top] = [x - y, (x + y) / 2];
  return `<ellipse cx="${left + 2}" cy="${top}" rx="6" ry="2.4" fill="#1c1006" opacity="0.35"/>${path(
    `M${left - 5} ${top} C${left - 4} ${top - 9} ${left - 3} ${top - 13} ${left} ${top - 14} C${left + 3} ${top - 13} ${left + 4} ${top - 9} ${left + 5} ${top} Z`,
    { fill: color },
  )}<circle cx="${left}" cy="${top - 17}" r="3.6" fill="#e8c39a"/>${path(`M${left - 3.8} ${top - 18} a3.8 3.8 0 0 1 7.6 0 Z`, { fill: '#241509' })}<circle cx="${left}" cy="${top - 22}" r="1.5" fill="#241509"/>`;
};

/** Stalls and the people who look for something to buy. */
export const market = (): Recipe =>
  scene(
    'market',
    '#fff3d2',
    `<g transform="translate(268 112) scale(1.2)">${square}${slabs}
      ${tree([-150, -40], 36)}${tree([-92, -120], 40, '#b4574a')}${tree([120, -120], 40)}
      ${stall(-30, -74, '#a8321f', 1)}${stall(62, -74, '#3f7d5c', 2)}
      ${visitor(-66, -30, '#96392a')}${visitor(6, -26, '#4c7a62')}${visitor(24, -32, '#6a5234')}${visitor(104, -30, '#7a3d2c')}
      ${stall(-70, 22, '#b9812c', 3)}${stall(26, 24, '#4a5f8a', 4)}
      ${visitor(-78, 66, '#5b6f9a')}${visitor(-20, 62, '#7a3d2c')}${visitor(78, 34, '#96392a')}
    </g>`,
  );

/**
 * Middle and size in the frame's own units, outside the scaled ground. The lower ones come later
 * and so lie over the upper.
 */
const ingots = [
  [66, 176, 42],
  [44, 204, 48],
  [92, 208, 52],
  [140, 216, 46],
] as const;

/** A shop of one's own, and what it brings in. */
export const shopFront = (): Recipe =>
  scene(
    'shop',
    '#ffdcb8',
    `<g transform="translate(300 138) scale(1.38)">${square}${slabs}
      ${tree([-92, -30], 38, '#b4574a')}${tree([66, -84], 36)}
      ${cast([0, 0], 112, 62)}${block([0, 0], [112, 62, 6], '#d6c8a6')}
      ${walls([0, 0], { size: [96, 48, 30], foot: 6, bays: 5 })}
      ${roof([0, 0], { size: [96, 48], foot: 36, rise: 26, color: '#59544c', eaves: 10, lift: 8, trim: '#f0d48a' })}
      ${banner([-46, 42], 44, '#a8321f')}${banner([56, 42], 40, '#a8321f')}
      ${visitor(-4, 56, '#3f5f57')}${visitor(-34, 58, '#7a3d2c')}
    </g>
    ${ingots.map(([x, y, size]) => icon('ingot', x + 1, y + 2, size, { fill: '#5a3a10' }) + icon('ingot', x, y, size, { fill: 'url(#goldFill)' })).join('')}`,
  );
