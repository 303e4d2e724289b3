import { disc, fade, gold, ink, line, mix, path, plate, qualityColors, shadow } from '../look';
import { all, type Quality, type Recipe } from '../picture';

/** The rim in the colour of a quality: light above, deep below. */
export const rim = (id: string, quality: Quality) => {
  const color = qualityColors[quality];
  return fade(id, mix(color, '#ffffff', 0.45), color, mix(color, '#000000', 0.35));
};

/** Light that falls into a dark box from the upper left; names in the colour of the quality stay readable on it. */
const glow = (id: string, quality: Quality) => {
  const color = qualityColors[quality];
  const dimmed = quality === 1 ? mix(color, '#6b6250', 0.45) : color;
  return `<radialGradient id="${id}" cx="0.3" cy="0.2" r="1">
    <stop offset="0" stop-color="${mix(dimmed, '#ffffff', 0.2)}"/>
    <stop offset="0.2" stop-color="${mix(dimmed, ink.ground, 0.25)}"/>
    <stop offset="0.45" stop-color="${mix(dimmed, ink.ground, 0.66)}"/>
    <stop offset="0.75" stop-color="${mix(dimmed, ink.ground, 0.85)}"/>
    <stop offset="1" stop-color="${mix(dimmed, '#0e0a06', 0.93)}"/>
  </radialGradient>`;
};

/** The box that an item's white icon lies in. */
export const itemFrame = (quality: Quality): Recipe => ({
  width: 92,
  height: 92,
  grid: all(16),
  outset: [3, 5, 7, 5],
  svg: `
    <defs>${rim('rim', quality)}${glow('glow', quality)}<clipPath id="inside">${plate(92, 92, 4, 8)}</clipPath></defs>
    ${shadow(92, 92, 12, { drop: 2, blur: 2, opacity: 0.5 })}
    ${plate(92, 92, 0, 12, { fill: 'url(#rim)' })}
    ${plate(92, 92, 2.5, 9.5, { fill: '#120c07' })}
    ${plate(92, 92, 4, 8, { fill: 'url(#glow)' })}
    <g clip-path="url(#inside)">${plate(92, 92, 3, 9, line('#000', 5, { filter: 'url(#blur2)', opacity: 0.6 }))}</g>
    ${plate(92, 92, 4.5, 7.5, line(mix(qualityColors[quality], '#ffffff', 0.5), 1, { opacity: 0.35 }))}`,
});

/** A place that holds nothing yet. */
export const emptySlot = (): Recipe => ({
  width: 92,
  height: 92,
  grid: all(16),
  svg: `
    <defs><clipPath id="inside">${plate(92, 92, 0, 12)}</clipPath></defs>
    ${plate(92, 92, 0, 12, { fill: '#1c140c', opacity: 0.55 })}
    <g clip-path="url(#inside)">${plate(92, 92, -1, 13, line('#000', 6, { filter: 'url(#blur3)', opacity: 0.7 }))}</g>
    ${plate(92, 92, 1, 11, line(gold.plain, 1.5, { opacity: 0.5 }))}
    ${plate(92, 92, 6, 7, line(gold.plain, 1, { opacity: 0.3, 'stroke-dasharray': '5 4' }))}`,
});

/** Only the rim, to lie over a head or a card. */
export const ring = (quality: Quality): Recipe => ({
  width: 92,
  height: 92,
  grid: all(16),
  outset: [3, 5, 7, 5],
  svg: `
    <defs>${rim('rim', quality)}</defs>
    ${plate(92, 92, 3, 9.5, line('#120c07', 2.5))}
    ${plate(92, 92, 1.25, 11, line('url(#rim)', 2.5))}
    ${plate(92, 92, 4.75, 7.5, line('#fff', 0.75, { opacity: 0.25 }))}`,
});

/** Shows what is chosen: a bright gold line with a glow. */
export const selection = (): Recipe => ({
  width: 92,
  height: 92,
  grid: all(20),
  outset: all(7),
  svg: `
    ${plate(92, 92, -1, 13, line('#ffcf5e', 5, { filter: 'url(#blur2)', opacity: 0.9 }))}
    ${plate(92, 92, 0, 12, line('#fff3c4', 3))}
    ${plate(92, 92, 0, 12, line('url(#goldFill)', 1.6))}`,
});

/**
 * The ground of a hero's card: an ink wash in the colour of the quality, darker below where the level stands.
 * Name and seal lie on it.
 */
export const heroCard = (quality: Quality): Recipe => ({
  width: 84,
  height: 112,
  outset: [3, 5, 7, 5],
  svg: `
    <defs>${rim('rim', quality)}${fade('foot', ['#0b0704', 0], ['#0b0704', 0.92], ['#0b0704', 1])}<clipPath id="inside">${plate(84, 112, 4, 8)}</clipPath></defs>
    ${shadow(84, 112, 12, { drop: 2, blur: 2, opacity: 0.5 })}
    ${plate(84, 112, 0, 12, { fill: 'url(#rim)' })}
    ${plate(84, 112, 2.5, 9.5, { fill: '#120c07' })}
    <g clip-path="url(#inside)">
      ${wash(quality, 84, 112)}
      <rect y="78" width="84" height="34" fill="url(#foot)"/>
      ${plate(84, 112, 3, 9, line('#000', 5, { filter: 'url(#blur2)', opacity: 0.6 }))}
    </g>
    ${plate(84, 112, 4.5, 7.5, line('#fff', 1, { opacity: 0.14 }))}`,
});

/** Wet ink that ran on rice paper, tinted by the quality. */
export function wash(quality: Quality, width: number, height: number, seed = 17): string {
  const color = quality === 1 ? mix(qualityColors[1], '#6b6250', 0.35) : qualityColors[quality];
  const stain = (id: string, tint: string, seed: number, matrix: string) => {
    const [red, green, blue] = [1, 3, 5].map((at) => (parseInt(tint.slice(at, at + 2), 16) / 255).toFixed(3));
    return `<filter id="${id}" x="0" y="0" width="1" height="1" color-interpolation-filters="sRGB">
      <feTurbulence type="fractalNoise" baseFrequency="0.03 0.009" numOctaves="5" seed="${seed}"/>
      <feColorMatrix values="0 0 0 0 ${red}  0 0 0 0 ${green}  0 0 0 0 ${blue}  ${matrix}"/></filter>`;
  };
  return `
    <defs>
      <radialGradient id="wet" cx="0.5" cy="0.36" r="0.8">
        <stop offset="0" stop-color="${mix(color, '#ffffff', 0.16)}"/><stop offset="0.5" stop-color="${mix(color, '#1a0f08', 0.22)}"/><stop offset="1" stop-color="${mix(color, '#120a05', 0.78)}"/>
      </radialGradient>
      ${stain('run', mix(color, '#0c0603', 0.82), seed, '3.4 0 0 0 -1.55')}
      ${stain('dry', mix(color, '#fff8e4', 0.6), seed + 38, '0 3 0 0 -1.6')}
    </defs>
    <rect width="${width}" height="${height}" fill="url(#wet)"/>
    <rect width="${width}" height="${height}" filter="url(#run)" opacity="0.8"/>
    <rect width="${width}" height="${height}" filter="url(#dry)" opacity="0.4"/>`;
}

/** A name plate in the colour of a quality, with the ends cut like a pennant. */
export function ribbon(quality: Quality): Recipe {
  const color = qualityColors[quality];
  const d = 'M0 0 H96 L88 14 L96 28 H0 L8 14 Z';
  return {
    width: 96,
    height: 28,
    grid: [13, 20, 13, 20],
    outset: [1, 3, 5, 3],
    svg: `
      <defs>${fade('cloth', mix(color, '#ffffff', 0.12), mix(color, '#000000', 0.12), mix(color, '#000000', 0.42))}</defs>
      <g transform="translate(0 2)">${path(d, { fill: '#000', opacity: 0.45, filter: 'url(#blur1)' })}</g>
      ${path(d, { fill: 'url(#cloth)' })}
      ${path('M5 2.5 H91 M5 25.5 H91', line('#fff3cf', 1, { opacity: 0.55 }))}`,
  };
}

/** Round entries to features; their light gold symbols are drawn in. */
export const entry = (symbol = ''): Recipe => ({
  width: 64,
  height: 64,
  outset: [3, 5, 8, 5],
  svg: `
    <defs><radialGradient id="well" cx="0.42" cy="0.3" r="0.8"><stop offset="0" stop-color="#5a4630"/><stop offset="0.6" stop-color="#33271b"/><stop offset="1" stop-color="${ink.ground}"/></radialGradient></defs>
    ${shadow(64, 64, 32, { drop: 3, blur: 2, opacity: 0.6 })}
    ${disc(64, 0, { fill: '#0e0a06' })}
    ${disc(64, 1, { fill: 'url(#goldLine)' })}
    ${disc(64, 3, { fill: '#0e0a06' })}
    ${disc(64, 4.2, { fill: 'url(#well)' })}
    ${disc(64, 6, line(gold.plain, 0.8, { opacity: 0.5 }))}
    ${symbol}`,
});
