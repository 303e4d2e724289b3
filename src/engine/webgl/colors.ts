const pen = document.createElement('canvas').getContext('2d')!;
const known = new Map<string, number>();

export const WHITE = 0xffffffff;

/** Any colour that a page understands, as alpha, blue, green and red from the highest byte down. */
export function readColor(color: string): number {
  let value = known.get(color);
  if (value === undefined) known.set(color, (value = parse(color)));
  return value;
}

export const fade = (color: number, alpha: number): number =>
  ((((color >>> 24) * alpha) << 24) | (color & 0xffffff)) >>> 0;

function parse(color: string): number {
  // The page's canvas turns whatever it can read into "#rrggbb" or "rgba(r, g, b, a)"; the rest stays black.
  pen.fillStyle = '#000000';
  pen.fillStyle = color;
  const text = String(pen.fillStyle);
  const [red = 0, green = 0, blue = 0, alpha = 1] = text.startsWith('#')
    ? [1, 3, 5].map((at) => Number.parseInt(text.slice(at, at + 2), 16))
    : (text.match(/[\d.]+/g) ?? []).map(Number);
  return ((Math.round(alpha * 255) << 24) | (blue << 16) | (green << 8) | red) >>> 0;
}
