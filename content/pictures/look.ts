/** The colours and materials that all pictures share. */
export const ink = { dark: '#17120d', ground: '#1b1510', bar: '#2a2118' };
export const gold = { dark: '#8a6424', plain: '#c99a3b', light: '#f0d48a' };
export const paper = { light: '#f7efda', edge: '#b99b63' };
export const cinnabar = { light: '#c4452d', deep: '#8c2516', dark: '#5a150b' };

/** Frames and washes of the seven qualities: white, green, blue, purple, orange, gold, red. */
export const qualityColors = {
  1: '#d9d2c0',
  2: '#5aa861',
  3: '#4a86c9',
  4: '#9460c9',
  5: '#dc862f',
  6: '#e3bd48',
  7: '#d2443a',
} as const;

/** A colour on the way from one to another; `share` 0 is the first. */
export function mix(from: string, to: string, share: number): string {
  const channel = (color: string, index: number) => parseInt(color.slice(index * 2 + 1, index * 2 + 3), 16);
  const mixed = [0, 1, 2].map((index) =>
    Math.round(channel(from, index) * (1 - share) + channel(to, index) * share),
  );
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

/** Colours one below the other; a number in a pair is how much of the colour covers. */
export const fade = (id: string, ...colors: (string | [string, number])[]) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${colors
    .map((stop, index) => {
      const [color, opacity] = typeof stop === 'string' ? [stop, 1] : stop;
      return `<stop offset="${index / (colors.length - 1)}" stop-color="${color}" stop-opacity="${opacity}"/>`;
    })
    .join('')}</linearGradient>`;

const blur = (id: string, deviation: number) =>
  `<filter id="${id}" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="${deviation}"/></filter>`;

/** What every drawing may refer to by `url(#name)`. */
export const materials = [
  fade('row', '#fdf8e9', '#f5e9cb', '#ebdbb3'),
  fade('rowLit', '#fffaf0', '#fbe7c9', '#f2cfa4'),
  fade('tab', '#d6be8c', '#c4a76d', '#b59760'),
  fade('ink', '#413324', ink.bar, ink.ground),
  fade('inkDeep', '#0d0906', '#1f1810'),
  fade('goldLine', '#f9e3a6', '#cf9f42', '#93692a'),
  fade('goldFill', '#fbe5a4', '#e0ac4c', '#b27c25'),
  fade('goldFace', '#ffeebb', '#e3b85c'),
  fade('pearl', '#fffdf6', '#f3e4c2'),
  fade('goldPaper', '#fbeecb', '#ecd59c', '#cfab66'),
  fade('cinnabar', '#d4553a', '#ab3520', '#8a2415'),
  fade('grey', '#cfc9b9', '#b5ae9d', '#a09886'),
  fade('jade', '#84c5a0', '#4f9772', '#34694b'),
  fade('life', '#f58a6c', '#d34a30', '#a12a18'),
  fade('gloss', ['#fff', 0.5], ['#fff', 0.08], ['#000', 0.18]),
  ...[1, 2, 3, 5, 8].map((deviation) => blur(`blur${deviation}`, deviation)),
  // Eats into edges, as a carved seal or a dry brush does.
  '<filter id="carved" x="-10%" y="-10%" width="120%" height="120%"><feTurbulence type="fractalNoise" baseFrequency="0.35" numOctaves="2" seed="3"/><feDisplacementMap in="SourceGraphic" scale="1.6" xChannelSelector="R" yChannelSelector="G"/></filter>',
].join('');

export type Attributes = Record<string, string | number>;

const attributes = (values: Attributes) =>
  Object.entries(values)
    .map(([name, value]) => ` ${name}="${value}"`)
    .join('');

/** The look of something that is only an outline. */
export const line = (color: string, width: number, more: Attributes = {}): Attributes => ({
  fill: 'none',
  stroke: color,
  'stroke-width': width,
  ...more,
});

export const path = (d: string, look: Attributes) => `<path d="${d}"${attributes(look)}/>`;

/** A rectangle with round corners, `inset` from the edges of a box. */
export const plate = (width: number, height: number, inset: number, radius: number, look: Attributes = {}) =>
  `<rect x="${inset}" y="${inset}" width="${width - 2 * inset}" height="${height - 2 * inset}" rx="${radius}"${attributes(look)}/>`;

export const disc = (size: number, inset: number, look: Attributes = {}) =>
  plate(size, size, inset, size / 2 - inset, look);

/** A plate with corners that are cut out round: the mark of all frames of the game. */
export function notched(
  width: number,
  height: number,
  inset: number,
  notch: number,
  look: Attributes,
): string {
  const [right, bottom] = [width - inset, height - inset];
  const arc = (x: number, y: number) => `a${notch} ${notch} 0 0 0 ${x * notch} ${y * notch}`;
  return path(
    `M${inset + notch} ${inset} H${right - notch} ${arc(1, 1)} V${bottom - notch} ${arc(-1, 1)} H${inset + notch} ${arc(-1, -1)} V${inset + notch} ${arc(1, -1)} Z`,
    look,
  );
}

interface Shadow {
  drop: number;
  blur: 1 | 2 | 3 | 5 | 8;
  opacity: number;
  color?: string;
}

export const shadow = (
  width: number,
  height: number,
  radius: number,
  { drop, blur, opacity, color }: Shadow,
) =>
  `<g transform="translate(0 ${drop})">${plate(width, height, 0, radius, { fill: color ?? '#000', opacity, filter: `url(#blur${blur})` })}</g>`;

/** A text with the middle of its ink at a point. `down` writes one character below the other. */
export const written = (
  text: string,
  x: number,
  y: number,
  size: number,
  look: Attributes & { hand?: 'brush' | 'bold' | 'text'; down?: 'true' } = {},
) => `<letters x="${x}" y="${y}" size="${size}"${attributes(look)}>${text}</letters>`;

/** Symbols that the icon set lacks, on a square of 32. */
const ownSymbols: Readonly<Record<string, string>> = {
  ingot:
    'M10 13 C10.5 7.5 13 5 16 5 C19 5 21.5 7.5 22 13 C19 15.5 13 15.5 10 13 Z M1.5 13.5 C4 15.5 7 16 9.3 15.6 C13 18.4 19 18.4 22.7 15.6 C25 16 28 15.5 30.5 13.5 C31 20.5 27 28 16 28 C5 28 1 20.5 1.5 13.5 Z',
};

/** A symbol of the icon set, or one of the game's own, with its middle at a point. */
export const icon = (name: string, x: number, y: number, size: number, look: Attributes = {}) => {
  const own = ownSymbols[name];
  if (!own) return `<icon name="${name}" x="${x}" y="${y}" size="${size}"${attributes(look)}/>`;
  const place = `translate(${x - size / 2} ${y - size / 2}) scale(${size / 32})`;
  return path(own, { ...look, transform: place });
};
