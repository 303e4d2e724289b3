import { cinnabar, fade, path } from '../look';

/** The same "random" value for the same number, so that a landscape never changes. */
export function chance(seed: number): number {
  const value = Math.sin(seed * 127.1 + 311.7) * 43758.5453;
  return value - Math.floor(value);
}

/** A smooth line through chance values, one for every whole number. */
function noise(x: number, seed: number): number {
  const from = Math.floor(x);
  const share = x - from;
  const soft = share * share * (3 - 2 * share);
  return chance(from + seed * 57) * (1 - soft) + chance(from + 1 + seed * 57) * soft;
}

interface Range {
  seed: number;
  /** Where the valleys lie, and how high the peaks rise above them. */
  foot: number;
  height: number;
  /** Distance between peaks. */
  pitch: number;
  /** The crest's ink, and the mist that it fades into below. */
  color: string;
  mist: string;
  /** How far down the ink reaches before it is all mist. */
  depth: number;
}

/** The skyline of a range from left to right. */
function skyline({ seed, foot, height, pitch }: Range, width: number): [number, number][] {
  return Array.from({ length: width / 2 + 1 }, (_, index) => {
    const x = index * 2;
    const peaks = noise(x / pitch, seed) ** 1.7;
    const shoulders = noise(x / (pitch * 0.37), seed + 5) * 0.3;
    const rocks = noise(x / 9, seed + 9) * 0.05 + noise(x / 3.5, seed + 11) * 0.025;
    return [x, foot - (peaks * (0.72 + shoulders) + shoulders * 0.4 + rocks) * height];
  });
}

/** Mountains as a wet brush makes them: dark along the crest, running out into mist. */
export function mountains(range: Range, width: number): string {
  const line = skyline(range, width);
  const [id, top] = [`range${range.seed}`, range.foot - range.height];
  const d = `M0 ${range.foot + range.depth} L${line.map(([x, y]) => `${x} ${y.toFixed(1)}`).join('L')} L${width} ${range.foot + range.depth} Z`;
  return `
    <defs>
      <linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" y1="${top}" x2="0" y2="${range.foot + range.depth}">
        <stop offset="0" stop-color="${range.color}"/><stop offset="0.45" stop-color="${range.color}" stop-opacity="0.85"/><stop offset="1" stop-color="${range.mist}" stop-opacity="0"/>
      </linearGradient>
      <clipPath id="${id}cut">${path(d, {})}</clipPath>
      <filter id="${id}run" x="0" y="0" width="1" height="1" color-interpolation-filters="sRGB">
        <feTurbulence type="fractalNoise" baseFrequency="0.035 0.012" numOctaves="4" seed="${range.seed}"/>
        <feColorMatrix values="0 0 0 0 0.07  0 0 0 0 0.05  0 0 0 0 0.03  3 0 0 0 -1.5"/>
      </filter>
      <linearGradient id="${id}veil" gradientUnits="userSpaceOnUse" x1="0" y1="${top}" x2="0" y2="${range.foot}"><stop offset="0" stop-color="#fff"/><stop offset="1" stop-color="#000"/></linearGradient>
      <mask id="${id}upper"><rect width="${width}" height="${range.foot + range.depth}" fill="url(#${id}veil)"/></mask>
    </defs>
    ${path(d, { fill: `url(#${id})` })}
    <g clip-path="url(#${id}cut)" mask="url(#${id}upper)"><rect y="${top}" width="${width}" height="${range.height + range.depth}" filter="url(#${id}run)" opacity="0.55"/></g>`;
}

/** A bank of mist that lies across the picture. */
export const mistBank = (
  x: number,
  y: number,
  width: number,
  height: number,
  color: string,
  opacity: number,
) => `
  <defs><radialGradient id="mist${x}${y}"><stop offset="0" stop-color="${color}" stop-opacity="${opacity}"/><stop offset="0.5" stop-color="${color}" stop-opacity="${opacity * 0.55}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient></defs>
  <ellipse cx="${x}" cy="${y}" rx="${width / 2}" ry="${height / 2}" fill="url(#mist${x}${y})"/>`;

/** The low sun, pressed on the paper like a seal; mist takes its lower edge. */
export const sun = (x: number, y: number, radius: number) => `
  <defs>
    <radialGradient id="shine"><stop offset="0.3" stop-color="#f7b27a" stop-opacity="0.5"/><stop offset="0.6" stop-color="#f3c08a" stop-opacity="0.18"/><stop offset="1" stop-color="#f3c08a" stop-opacity="0"/></radialGradient>
    ${fade('disc', '#c93a24', cinnabar.light, '#cf5a3e', ['#dd8a64', 0.55])}
  </defs>
  <circle cx="${x}" cy="${y}" r="${radius * 3}" fill="url(#shine)"/>
  <circle cx="${x}" cy="${y}" r="${radius}" fill="url(#disc)"/>`;

/** Cranes far away. */
export const birds = (places: readonly (readonly [x: number, y: number, size: number])[], color: string) =>
  places
    .map(([x, y, size]) =>
      path(
        `M${x - size} ${y - size * 0.35} C${x - size * 0.5} ${y - size * 0.55} ${x - size * 0.2} ${y - size * 0.2} ${x} ${y} C${x + size * 0.2} ${y - size * 0.25} ${x + size * 0.55} ${y - size * 0.6} ${x + size} ${y - size * 0.25} C${x + size * 0.5} ${y - size * 0.4} ${x + size * 0.25} ${y - size * 0.05} ${x} ${y + size * 0.16} C${x - size * 0.25} ${y} ${x - size * 0.5} ${y - size * 0.35} ${x - size} ${y - size * 0.35} Z`,
        { fill: color },
      ),
    )
    .join('');
