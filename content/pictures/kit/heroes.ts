import type { Hero } from '../../heroes';
import { icon, line, plate, written } from '../look';
import { all, type Quality, type Recipe } from '../picture';
import { wash } from './items';
import { seal } from './signs';

const qualityOf = (hero: Hero) => hero.quality as Quality;

/** The name in white ink, one character below the other, on its own dark halo. */
function name(text: string, x: number, y: number, size: number): string {
  const look = { down: 'true' as const };
  return `
    ${written(text, x, y + size * 0.03, size, { ...look, fill: '#120a05', stroke: '#120a05', 'stroke-width': size * 0.12, 'stroke-linejoin': 'round', opacity: 0.55, filter: 'url(#blur2)' })}
    ${written(text, x, y, size, { ...look, fill: '#fffaf0' })}`;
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

/** Helmets and hoods that players can choose from, each on a wash of its own. */
const faces: [symbol: string, quality: Quality][] = [
  ['samurai-helmet', 7],
  ['warlord-helmet', 3],
  ['monk-face', 5],
  ['woman-elf-face', 4],
  ['wizard-face', 2],
  ['crested-helmet', 6],
  ['cowled', 1],
  ['tiger-head', 5],
];

export function playerHead(index: number): Recipe {
  const [symbol, quality] = faces[index % faces.length]!;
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
