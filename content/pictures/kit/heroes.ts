import type { Hero } from '../../heroes';
import { icon, line, path, plate, written, type Attributes } from '../look';
import { all, type Quality, type Recipe } from '../picture';
import { wash } from './items';
import { seal } from './signs';

const qualityOf = (hero: Hero) => hero.quality as Quality;

/** The name in white ink, one character below the other, on its own dark halo. */
export function name(text: string, x: number, y: number, size: number): string {
  const halo: Attributes = {
    fill: '#120a05',
    stroke: '#120a05',
    'stroke-width': size * 0.12,
    'stroke-linejoin': 'round',
    opacity: 0.55,
    filter: 'url(#blur2)',
  };
  return `
    ${written(text, x, y + size * 0.03, size, { ...halo, down: 'true' })}
    ${written(text, x, y, size, { down: 'true', fill: '#fffaf0' })}`;
}

const sealAt = (hero: Hero, x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y})">${seal(hero.kingdom, size).svg}</g>`;

/** Fills the inside of a frame of the same size. */
export function heroHead(hero: Hero): Recipe {
  const size = hero.name.length > 2 ? 27 : 38;
  return {
    width: 92,
    height: 92,
    outset: all(-4),
    svg: `
      <defs><clipPath id="inside">${plate(92, 92, 4, 8)}</clipPath></defs>
      <g clip-path="url(#inside)">
        ${wash(qualityOf(hero), 92, 92, hero.id % 97)}
        ${plate(92, 92, 3, 9, line('#000', 6, { filter: 'url(#blur3)', opacity: 0.7 }))}
        ${name(hero.name, 35, 46, size)}
        ${sealAt(hero, 61, 9, 22)}
      </g>`,
  };
}

const roleSymbols: Record<Hero['role'], string> = {
  盾: 'shield-reflect',
  疗: 'lotus-flower',
  谋: 'handheld-fan',
  武: 'crossed-swords',
};

/** A hanging scroll's worth of wet ink, for all heroes of a quality. */
function portraitGround(quality: Quality): Recipe {
  const [width, height] = [300, 400];
  return {
    width,
    height,
    svg: `
      <defs>
        <filter id="torn" x="-20%" y="-20%" width="140%" height="140%"><feTurbulence type="fractalNoise" baseFrequency="0.022 0.06" numOctaves="3" seed="${quality}"/><feDisplacementMap in="SourceGraphic" scale="46" xChannelSelector="R" yChannelSelector="G"/></filter>
        <mask id="blot"><rect width="${width}" height="${height}"/><g filter="url(#torn)">${path('M62 30 C140 14 214 20 256 38 C272 120 264 250 268 348 C206 382 110 378 50 362 C36 260 40 130 62 30 Z', { fill: '#fff' })}</g></mask>
      </defs>
      <g mask="url(#blot)">${wash(quality, width, height, quality * 7)}</g>`,
  };
}

/** The hero in full: the name in great brush strokes, and the seal of the side. */
export function portrait(hero: Hero): Recipe {
  const size = hero.name.length > 2 ? 100 : 138;
  return {
    width: 300,
    height: 400,
    below: portraitGround(qualityOf(hero)),
    svg: `
      ${icon(roleSymbols[hero.role], 155, 200, 190, { fill: '#fff6dc', opacity: 0.13 })}
      ${name(hero.name, 142, 198, size)}
      ${sealAt(hero, 214, 296, 46)}`,
  };
}

/** Beasts that players can choose as their sign, each on a wash of its own. */
const beasts: [symbol: string, quality: Quality][] = [
  ['tiger-head', 7],
  ['spiked-dragon-head', 6],
  ['horse-head', 5],
  ['eagle-head', 3],
  ['fox-head', 4],
  ['wolf-head', 1],
  ['bear-head', 2],
  ['lion', 5],
];

export function playerHead(index: number): Recipe {
  const [symbol, quality] = beasts[index % beasts.length]!;
  return {
    width: 92,
    height: 92,
    outset: all(-4),
    svg: `
      <defs><clipPath id="inside">${plate(92, 92, 4, 8)}</clipPath></defs>
      <g clip-path="url(#inside)">
        ${wash(quality, 92, 92, 60 + index)}
        ${plate(92, 92, 3, 9, line('#000', 6, { filter: 'url(#blur3)', opacity: 0.7 }))}
        <g transform="translate(0 2)">${icon(symbol, 46, 49, 74, { fill: '#120a05', opacity: 0.6 })}</g>
        ${icon(symbol, 46, 49, 74, { fill: 'url(#goldFace)' })}
      </g>`,
  };
}
