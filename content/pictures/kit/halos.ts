import { disc, gold, ink, line, mix, path, plate, qualityColors, shadow } from '../look';
import { all, type Quality, type Recipe } from '../picture';

const SIZE = 96;
const MIDDLE = SIZE / 2;

/** Leaves of light around a step: a row of long ones, and a row between them. */
function leaves(color: string, count: number, reach: number, turn: number): string {
  const top = MIDDLE - reach;
  const leaf = `M${MIDDLE} ${top} C${MIDDLE + 13} ${top + 12} ${MIDDLE + 12} ${MIDDLE - 18} ${MIDDLE} ${MIDDLE - 12} C${MIDDLE - 12} ${MIDDLE - 18} ${MIDDLE - 13} ${top + 12} ${MIDDLE} ${top} Z`;
  return Array.from({ length: count }, (_, index) =>
    path(leaf, {
      fill: color,
      stroke: '#1b0f06',
      'stroke-width': 1.6,
      transform: `rotate(${turn + (index * 360) / count} ${MIDDLE} ${MIDDLE})`,
    }),
  ).join('');
}

/** A step on the way to the finest halos: a flower of light in the colour of what it brings, or cold stone. */
export function blessingStep(quality?: Quality): Recipe {
  const color = quality ? qualityColors[quality] : '#6d6355';
  const inner = quality ? mix(color, '#fff6d8', 0.45) : '#857a69';
  const outer = quality ? mix(color, '#3a1c08', 0.15) : '#544b3f';
  return {
    width: SIZE,
    height: SIZE,
    outset: all(10),
    svg: `
      ${quality ? `<circle cx="${MIDDLE}" cy="${MIDDLE}" r="46" fill="${color}" opacity="0.55" filter="url(#blur5)"/>` : shadow(SIZE, SIZE, MIDDLE, { drop: 3, blur: 3, opacity: 0.3 })}
      ${leaves(outer, 8, 46, 22.5)}${leaves(inner, 8, 47, 0)}
      ${disc(SIZE, 20, { fill: '#1b0f06' })}${disc(SIZE, 21.5, { fill: quality ? 'url(#goldFill)' : '#9a8f7d' })}
      ${disc(SIZE, 25, { fill: quality ? mix(color, ink.dark, 0.62) : ink.bar })}
      ${disc(SIZE, 27.5, line(quality ? gold.light : '#9a8f7d', 1, { opacity: 0.6 }))}`,
  };
}

/** What binds two steps. */
export const blessingThread = (lit: boolean): Recipe => ({
  width: 60,
  height: 12,
  grid: [0, 10, 0, 10],
  outset: all(6),
  svg: `
    ${lit ? plate(60, 12, 0, 6, { fill: '#ffc94d', filter: 'url(#blur3)', opacity: 0.9 }) : ''}
    ${plate(60, 12, 1, 5, { fill: '#2a1a0c' })}
    ${plate(60, 12, 3, 3, { fill: lit ? 'url(#goldFill)' : '#7c7160' })}`,
});
