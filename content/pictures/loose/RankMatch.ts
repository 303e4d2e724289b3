/*
 * Draws the ten rank emblems on a square of 200 and names them 1.png to 10.png. A rank picks its
 * letter and quality from the table, and the quality's colour tints the glow and the face of the
 * tablet. Thresholds on the rank add ornaments, painted from back to front: glow, swords, laurels,
 * tassel, tablet, letter, pearl.
 */
import { fade, gold, icon, line, mix, path, qualityColors, written } from '../look';
import { all, numbered, type Quality, type Recipe } from '../picture';

const SIZE = 200;
const MIDDLE = SIZE / 2;

/** What stands on it, and its colour: from a farmer with a spear to the one whom nobody can beat. */
const emblems: Readonly<Record<number, readonly [letter: string, quality: Quality]>> = {
  1: ['勇', 1],
  2: ['伍', 2],
  3: ['什', 2],
  4: ['都', 3],
  5: ['校', 3],
  6: ['郎', 4],
  7: ['将', 5],
  8: ['侯', 6],
  9: ['霸', 7],
  10: ['尊', 7],
};

/**
 * Draws the icon twice, first with a thick dark stroke and then plain on top, so that only the
 * outer part of the stroke remains as a rim.
 */
const outlined = (name: string, y: number, size: number, fill = 'url(#goldFill)'): string =>
  icon(name, MIDDLE, y, size, {
    fill: '#241206',
    stroke: '#241206',
    'stroke-width': 14,
    'stroke-linejoin': 'round',
  }) + icon(name, MIDDLE, y, size, { fill });

/** The tablet that an officer carries as a sign of command. */
const tablet = (inset: number): string => {
  // A larger inset gives a smaller tablet within the same outline, which lets emblem stack rims.
  // Inset 8 gives left 60, right 140, top 36.4 and bottom 144.
  const [left, right, top, bottom] = [52 + inset, 148 - inset, 26 + inset * 1.3, 152 - inset];
  return `M${left} ${66 + inset * 0.4} C${left} 52 ${left + 14} 54 ${left + 20} ${44 + inset} C${left + 28} ${34 + inset} ${MIDDLE - 10} ${36 + inset} ${MIDDLE} ${top} C${MIDDLE + 10} ${36 + inset} ${right - 28} ${34 + inset} ${right - 20} ${44 + inset} C${right - 14} 54 ${right} 52 ${right} ${66 + inset * 0.4} V${bottom - 10} L${right - 10} ${bottom} H${left + 10} L${left} ${bottom - 10} Z`;
};

/**
 * Hangs from 152, the bottom of the tablet at inset 0. Its coordinates are fixed around 100 and do
 * not follow MIDDLE.
 */
const tassel = `
  ${path('M94 152 H106 V164 H94 Z', { fill: 'url(#goldFill)', stroke: '#241206', 'stroke-width': 2 })}
  ${path('M92 164 H108 L112 192 H88 Z', { fill: 'url(#cinnabar)', stroke: '#241206', 'stroke-width': 2, 'stroke-linejoin': 'round' })}
  ${path('M96 168 L94 190 M100 168 V190 M104 168 L106 190', line('#f0a080', 1, { opacity: 0.6 }))}`;

/**
 * Dark rim, gold ring and red core shrink in turn: radius 10 gives 13, 11 and 8.5.
 */
const pearl = (radius: number): string =>
  `<circle cx="${MIDDLE}" cy="24" r="${radius + 3}" fill="#241206"/><circle cx="${MIDDLE}" cy="24" r="${radius + 1}" fill="url(#goldLine)"/><circle cx="${MIDDLE}" cy="24" r="${radius - 1.5}" fill="url(#cinnabar)"/><circle cx="${MIDDLE - 2}" cy="${22 - radius * 0.2}" r="${radius * 0.28}" fill="#ffe2c8"/>`;

/** The ornaments grow with the rank. */
function emblem(rank: number): Recipe {
  // The rank must have a row in the table, so a new rank needs one there and a place in the list
  // at the end.
  const [letter, quality] = emblems[rank]!;
  const color = qualityColors[quality];
  const isTop = rank === 10;
  // The glow's opacity grows from 0.3 at rank 1 to 0.75 at rank 10.
  return {
    width: SIZE,
    height: SIZE,
    outset: all(4),
    isSoft: true,
    svg: `
      <defs>${fade('face', mix(color, '#fff6d8', 0.28), mix(color, '#1b0f06', 0.22), mix(color, '#1b0f06', 0.62))}</defs>
      <circle cx="${MIDDLE}" cy="${MIDDLE}" r="${isTop ? 84 : 66}" fill="${color}" opacity="${0.25 + rank * 0.05}" filter="url(#blur8)"/>
      ${rank >= 4 ? outlined('crossed-swords', 98, 176, rank >= 7 ? 'url(#goldFill)' : 'url(#grey)') : ''}
      ${rank >= 7 ? outlined('laurels', 100, 190) : ''}
      ${rank >= 3 ? tassel : ''}
      ${path(tablet(0), { fill: '#241206', stroke: '#241206', 'stroke-width': 5, 'stroke-linejoin': 'round' })}
      ${path(tablet(0), { fill: rank >= 3 ? 'url(#goldLine)' : 'url(#grey)' })}
      ${path(tablet(6), { fill: '#241206' })}${path(tablet(8), { fill: 'url(#face)' })}
      ${path(tablet(13), line(gold.light, 1.4, { opacity: 0.55 }))}
      ${written(letter, MIDDLE, 101, 74, { hand: 'brush', fill: '#fff3d0', stroke: '#241206', 'stroke-width': 5, 'paint-order': 'stroke' })}
      ${rank >= 8 ? pearl(isTop ? 13 : 10) : ''}`,
  };
}

/** The ranks of ranked matches. */
export default Object.fromEntries(
  Object.entries(numbered('', [1, 2, 3, 4, 5, 6, 7, 8, 9, 10], emblem)).map(([name, recipe]) => [
    `${name}.png`,
    recipe,
  ]),
);
