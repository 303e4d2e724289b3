import { cinnabar, fade, gold, ink, line, notched, paper, path, plate, shadow } from '../look';
import { all, type Recipe } from '../picture';

/** A window: gold line, ink, and rice paper that darkens towards its edges. */
export function panel(): Recipe {
  const size = 300;
  return {
    width: size,
    height: size,
    grid: all(40),
    outset: [8, 12, 18, 12],
    svg: `
      <defs>
        <radialGradient id="light" cx="0.5" cy="0.4" r="0.78">
          <stop offset="0" stop-color="${paper.light}"/><stop offset="0.5" stop-color="#eee1c3"/><stop offset="1" stop-color="#d8c191"/>
        </radialGradient>
        <filter id="fibres" x="0" y="0" width="1" height="1">
          <feTurbulence type="fractalNoise" baseFrequency="0.012 0.03" numOctaves="2" seed="4"/>
          <feColorMatrix values="0 0 0 0 0.45  0 0 0 0 0.32  0 0 0 0 0.14  0 0 0 1.1 -0.5"/>
        </filter>
        <clipPath id="sheet">${plate(size, size, 5, 8)}</clipPath>
      </defs>
      ${shadow(size, size, 14, { drop: 6, blur: 5, opacity: 0.55 })}
      ${plate(size, size, 0, 14, { fill: 'url(#goldLine)' })}
      ${plate(size, size, 2, 12, { fill: ink.dark })}
      <g clip-path="url(#sheet)">
        ${plate(size, size, 5, 8, { fill: 'url(#light)' })}
        <rect x="5" y="5" width="${size - 10}" height="${size - 10}" filter="url(#fibres)" opacity="0.3"/>
        ${plate(size, size, 4, 9, line('#7a5522', 7, { filter: 'url(#blur3)', opacity: 0.5 }))}
      </g>
      ${plate(size, size, 6.5, 7, line(paper.edge, 3))}
      ${plate(size, size, 8.5, 5.5, line('#fff6dc', 1, { opacity: 0.65 }))}
      ${notched(size, size, 13, 9, line(paper.edge, 1, { opacity: 0.6 }))}`,
  };
}

/** Sits on the upper edge of a window, under its name in brush script. */
export function title(): Recipe {
  const [width, height] = [200, 58];
  const diamond = (x: number) =>
    path(`M${x - 5} 29 l5 -5 l5 5 l-5 5 Z`, { fill: 'url(#goldFill)' }) +
    path(`M${x - 2} 29 l2 -2 l2 2 l-2 2 Z`, { fill: ink.dark });
  return {
    width,
    height,
    grid: [28, 40, 28, 40],
    outset: [3, 6, 9, 6],
    svg: `
      ${shadow(width, height, 10, { drop: 3, blur: 2, opacity: 0.6 })}
      ${notched(width, height, 0, 8, { fill: ink.dark })}
      ${notched(width, height, 1.5, 8, { fill: 'url(#goldLine)' })}
      ${notched(width, height, 3.5, 8, { fill: 'url(#ink)' })}
      ${notched(width, height, 7, 8, line(gold.plain, 1, { opacity: 0.45 }))}
      ${diamond(22)}${diamond(width - 22)}`,
  };
}

/** A line of a list, lighter than the window it lies on. */
export const row = (selected: boolean): Recipe => ({
  width: 100,
  height: 80,
  grid: [14, 17, 18, 16],
  outset: [2, 5, 7, 5],
  svg: `
    ${shadow(100, 80, 9, { drop: 2, blur: 2, opacity: 0.32, color: '#4a3210' })}
    ${plate(100, 80, 0, 9, { fill: selected ? 'url(#cinnabar)' : '#c2a468' })}
    ${plate(100, 80, selected ? 2.5 : 1.5, 7.5, { fill: selected ? 'url(#rowLit)' : 'url(#row)' })}
    ${plate(100, 80, selected ? 3 : 2, 7, line('#fffdf4', 1, { opacity: 0.6 }))}`,
});

/** A hollow in the paper, for lists and texts. */
export const hollow = (): Recipe => ({
  width: 80,
  height: 80,
  grid: all(14),
  svg: `
    <defs><clipPath id="cut">${plate(80, 80, 0, 9)}</clipPath></defs>
    ${plate(80, 80, 0, 9, { fill: '#c4a96f', opacity: 0.45 })}
    <g clip-path="url(#cut)">${plate(80, 80, -1, 10, line('#4a3010', 5, { filter: 'url(#blur2)', opacity: 0.55 }))}</g>
    ${plate(80, 80, 0.5, 8.5, line('#a58750', 1, { opacity: 0.8 }))}`,
});

/** Ink with a gold line: what lies on pictures or on other ink. */
export const inkPlate = (): Recipe => ({
  width: 100,
  height: 70,
  grid: all(18),
  outset: [2, 5, 7, 5],
  svg: `
    ${shadow(100, 70, 12, { drop: 2, blur: 2, opacity: 0.5 })}
    ${plate(100, 70, 0, 12, { fill: 'url(#goldLine)' })}
    ${plate(100, 70, 1.5, 10.5, { fill: 'url(#inkDeep)' })}
    ${notched(100, 70, 5, 5, line(gold.plain, 1, { opacity: 0.35 }))}`,
});

/** Dark glass without an edge, to make texts readable on pictures. */
export const shade = (): Recipe => ({
  width: 40,
  height: 40,
  grid: all(10),
  svg: plate(40, 40, 0, 8, { fill: '#0d0906', opacity: 0.62 }),
});

/** A short message that floats over everything. */
export const toast = (): Recipe => ({
  width: 140,
  height: 46,
  grid: [22, 44, 22, 44],
  outset: [2, 6, 9, 6],
  svg: `
    ${shadow(140, 46, 23, { drop: 3, blur: 3, opacity: 0.5 })}
    ${plate(140, 46, 0, 23, { fill: 'url(#goldLine)' })}
    ${plate(140, 46, 1.5, 21.5, { fill: 'url(#inkDeep)' })}
    ${plate(140, 46, 4, 19, line(gold.plain, 1, { opacity: 0.3 }))}`,
});

/** What somebody says; the tail points down to the speaker on the left. */
export const bubble = (): Recipe => ({
  width: 110,
  height: 64,
  grid: [16, 20, 24, 48],
  outset: [2, 5, 6, 5],
  svg: (() => {
    const d =
      'M10 1 H100 a9 9 0 0 1 9 9 V42 a9 9 0 0 1 -9 9 H40 L28 63 V51 H10 a9 9 0 0 1 -9 -9 V10 a9 9 0 0 1 9 -9 Z';
    return `
      <g transform="translate(0 2)">${path(d, { fill: '#000', opacity: 0.4, filter: 'url(#blur2)' })}</g>
      ${path(d, { fill: 'url(#row)', stroke: gold.dark, 'stroke-width': 1.5, 'stroke-linejoin': 'round' })}`;
  })(),
});

/** The bars along the screen's edges: ink with a gold line towards the middle. */
export const edgeBar = (height: number, below: boolean): Recipe => {
  const edge = below ? 0 : height - 2;
  return {
    width: 40,
    height,
    grid: [4, 8, 4, 8],
    outset: below ? [8, 0, 0, 0] : [0, 0, 8, 0],
    svg: `
      <defs>${below ? fade('cast', ['#000', 0], ['#000', 0.45]) : fade('cast', ['#000', 0.45], ['#000', 0])}</defs>
      <rect y="${below ? -8 : height}" width="40" height="8" fill="url(#cast)"/>
      <rect width="40" height="${height}" fill="url(#ink)"/>
      <rect y="${edge}" width="40" height="2" fill="${gold.plain}"/>
      <rect y="${edge + (below ? 2 : -1)}" width="40" height="1" fill="#000" opacity="0.5"/>`,
  };
};

/** The open entry of the navigation. */
export const navigationLit = (): Recipe => ({
  width: 76,
  height: 75,
  grid: [12, 12, 12, 12],
  svg: `
    <defs><radialGradient id="lamp" cx="0.5" cy="0" r="0.9"><stop offset="0" stop-color="#ffb070" stop-opacity="0.55"/><stop offset="1" stop-color="#ffb070" stop-opacity="0"/></radialGradient></defs>
    <rect width="76" height="75" fill="url(#cinnabar)"/>
    <rect width="76" height="75" fill="url(#lamp)"/>
    <rect width="76" height="2" fill="${gold.light}"/>
    <path d="M0.5 2 V75 M75.5 2 V75" stroke="${cinnabar.dark}" stroke-width="1"/>`,
});

/** The other entries, which thin lines part. */
export const navigationUnlit = (): Recipe => ({
  width: 76,
  height: 75,
  grid: [12, 12, 12, 12],
  svg: `
    <defs>${fade('seam', [gold.plain, 0], [gold.plain, 0.35], [gold.plain, 0])}</defs>
    <rect x="0" y="10" width="0.75" height="55" fill="url(#seam)"/>
    <rect x="75.25" y="10" width="0.75" height="55" fill="url(#seam)"/>`,
});

/** A piece of gold line that fades out, beside a title; it points to the right. */
export const ornament = (): Recipe => ({
  width: 110,
  height: 19,
  svg: `
    <defs><linearGradient id="out"><stop offset="0" stop-color="${gold.plain}" stop-opacity="0"/><stop offset="1" stop-color="${gold.light}"/></linearGradient></defs>
    <rect y="9" width="92" height="1.5" fill="url(#out)"/>
    ${path('M76 9.7 c5 -7 12 -6 12 0 c0 6 -7 7 -12 0 Z', line(gold.light, 1.3))}
    ${path('M94 9.7 l6 -6 l6 6 l-6 6 Z', { fill: 'url(#goldFill)' })}
    ${path('M98 9.7 l2 -2 l2 2 l-2 2 Z', { fill: ink.dark })}`,
});

/** A thin line between parts of a window. */
export const divider = (): Recipe => ({
  width: 120,
  height: 9,
  grid: [4, 56, 4, 56],
  svg: `
    <defs><linearGradient id="out"><stop offset="0" stop-color="${gold.dark}" stop-opacity="0"/><stop offset="0.5" stop-color="${gold.dark}"/><stop offset="1" stop-color="${gold.dark}" stop-opacity="0"/></linearGradient></defs>
    <rect y="4" width="120" height="1" fill="url(#out)"/>
    ${path('M55.5 4.5 l4.5 -4.5 l4.5 4.5 l-4.5 4.5 Z', { fill: gold.dark })}`,
});

/** One even colour that stretches to any size. */
export const tint = (color: string, opacity: number): Recipe => ({
  width: 8,
  height: 8,
  grid: all(2),
  svg: `<rect width="8" height="8" fill="${color}" opacity="${opacity}"/>`,
});

/** Marks places to put something: a glass of colour with a bright edge. */
export const glass = (color: string): Recipe => ({
  width: 60,
  height: 60,
  grid: all(14),
  svg:
    plate(60, 60, 0, 9, { fill: color, opacity: 0.28 }) +
    plate(60, 60, 1, 8, line(color, 2, { opacity: 0.9 })),
});

/** A field to type in. */
export const input = (): Recipe => ({
  width: 100,
  height: 46,
  grid: [14, 14, 14, 14],
  svg: `
    <defs><clipPath id="cut">${plate(100, 46, 0, 8)}</clipPath></defs>
    ${plate(100, 46, 0, 8, { fill: '#a58750' })}
    ${plate(100, 46, 1.5, 6.5, { fill: '#f8efd8' })}
    <g clip-path="url(#cut)">${plate(100, 60, 1, 8, line('#6b4d1c', 4, { filter: 'url(#blur1)', opacity: 0.4 }))}</g>`,
});

/** Six axes for the growth of a hero, around the point (102, 89). */
export function growthChart(): Recipe {
  const corners = [-40, -70, 40, -70, 80, 0, 40, 70, -40, 70, -80, 0];
  const at = (index: number, share: number) =>
    `${102 + corners[index]! * share} ${89 + corners[index + 1]! * share}`;
  const web = (share: number) => `M${[0, 2, 4, 6, 8, 10].map((index) => at(index, share)).join('L')}Z`;
  return {
    width: 204,
    height: 178,
    svg: `
      ${path(web(1.15), { fill: 'url(#inkDeep)', stroke: gold.plain, 'stroke-width': 1.5 })}
      ${[1, 0.75, 0.5, 0.25].map((share) => path(web(share), line(gold.light, 1, { opacity: 0.35 }))).join('')}
      ${[0, 2, 4].map((index) => path(`M${at(index, 1.15)} L${at(index + 6, 1.15)}`, line(gold.light, 1, { opacity: 0.35 }))).join('')}`,
  };
}
