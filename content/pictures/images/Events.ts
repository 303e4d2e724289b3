/*
 * Draws two large pictures for activities as SVG: a bowl heaped with ingots and a tree hung with
 * ribbons. Both are layered by the order of their markup, where later shapes cover earlier ones,
 * so moving a line changes what is hidden. Fills such as `url(#goldFill)` and the filter `blur5`
 * aren't defined in this markup and must be present wherever the recipes are rendered.
 */
import { cinnabar, gold, icon, line, path } from '../look';
import type { Recipe } from '../picture';

/**
 * A blurred ellipse on the ground, centred and scaled with the picture: a width of 240 gives a
 * centre of 120 and a radius of 86.4.
 */
const shade = (width: number, y: number) =>
  `<ellipse cx="${width / 2}" cy="${y}" rx="${width * 0.36}" ry="11" fill="#000" opacity="0.45" filter="url(#blur5)"/>`;

/**
 * Drawn twice on the same spot: first dark with a stroke, then gold without one. The stroke shows
 * only as a rim, which sets overlapping ingots apart; in the opposite order the dark shape would
 * cover the gold.
 */
const ingot = (x: number, y: number, size: number) =>
  icon('ingot', x, y, size, { fill: '#5a3a0c', stroke: '#5a3a0c', 'stroke-width': 2.4 }) +
  icon('ingot', x, y, size, { fill: 'url(#goldFill)' });

/** A bronze bowl that gold grows in. */
const bowl = (): Recipe => ({
  width: 240,
  height: 190,
  outset: [0, 4, 8, 4],
  svg: `
    ${shade(240, 180)}
    ${[
      [72, 62],
      [168, 62],
      [120, 34],
      [120, 66],
      [44, 84],
      [196, 84],
      [96, 84],
      [146, 84],
    ]
      .map(([x, y]) => ingot(x!, y!, 62))
      .join('')}
    ${path('M14 88 H226 C230 88 230 100 226 100 H220 C216 146 176 170 120 170 C64 170 24 146 20 100 H14 C10 100 10 88 14 88 Z', { fill: 'url(#goldLine)', stroke: '#3a2208', 'stroke-width': 3 })}
    ${path('M24 102 H216 C210 142 172 164 120 164 C68 164 30 142 24 102 Z', { fill: 'url(#cinnabar)' })}
    ${path('M30 116 C70 128 170 128 210 116', line(gold.light, 2, { opacity: 0.7 }))}
    ${path('M82 168 L70 186 H92 L98 168 Z M158 168 L170 186 H148 L142 168 Z', { fill: gold.dark, stroke: '#3a2208', 'stroke-width': 2 })}
    <letters x="120" y="140" size="34" hand="brush" fill="${gold.light}">聚宝</letters>`,
});

/** Wishes hang on it as red ribbons and lanterns. */
const wishes = [
  [84, 96],
  [122, 128],
  [164, 142],
  [206, 124],
  [240, 92],
  [150, 84],
  [196, 70],
] as const;
/** Where the symbol of the tree has room for its fruit. */
const fruit = [
  [105, 42],
  [137, 58],
  [191, 27],
  [228, 41],
  [195, 56],
  [164, 71],
  [231, 73],
  [84, 86],
  [183, 99],
  [225, 105],
  [143, 107],
  [74, 110],
  [113, 128],
  [176, 136],
  [219, 133],
  [256, 142],
  [68, 151],
] as const;
/**
 * The fruit is painted first and shows only where the symbol drawn over it leaves gaps. Its
 * coordinates therefore belong to a symbol at 160, 121 with size 250, and moving or scaling that
 * means moving them too. A wide dark stroke then makes the outline, the gradient fills it from
 * green leaves to a brown trunk, and the ribbons come last, in front. Each ribbon is drawn around
 * its own origin and shifted: the one at 84, 96 has its string from y 84 to 110 and its tails end
 * at 122.
 */
const tree = (): Recipe => ({
  width: 320,
  height: 260,
  outset: [0, 4, 8, 4],
  svg: `
    ${shade(320, 246)}
    <defs>
      <linearGradient id="grown" x1="0" y1="0" x2="0" y2="1">
        <stop offset="0" stop-color="#7fa35a"/><stop offset="0.5" stop-color="#4a7347"/><stop offset="0.64" stop-color="#3d5c36"/><stop offset="0.68" stop-color="#6d4a26"/><stop offset="0.95" stop-color="#4a3018"/><stop offset="1" stop-color="#5d7a42"/>
      </linearGradient>
    </defs>
    ${fruit.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="10" fill="#ee9c7e"/>`).join('')}
    ${icon('fruit-tree', 160, 121, 250, { fill: '#22180d', stroke: '#22180d', 'stroke-width': 9, 'stroke-linejoin': 'round' })}
    ${icon('fruit-tree', 160, 121, 250, { fill: 'url(#grown)' })}
    ${wishes
      .map(
        ([x, y]) => `<g transform="translate(${x} ${y})">
          ${path('M0 -12 V14', line('#3a1208', 1.5))}
          ${path('M-6 0 H6 V26 L0 21 L-6 26 Z', { fill: cinnabar.light, stroke: cinnabar.dark, 'stroke-width': 1.2 })}
          ${path('M-3 6 H3 M-3 11 H3', line(gold.light, 1.4))}</g>`,
      )
      .join('')}`,
});

/** What activities show. */
export default { bowl: bowl(), tree: tree() };
