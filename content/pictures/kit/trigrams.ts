import { disc, line, path } from '../look';
import type { Recipe } from '../picture';

const SIZE = 300;
const MIDDLE = SIZE / 2;

/** Heaven, wind, water, mountain, earth, thunder, fire and lake: which lines are whole, from the inside out. */
const trigrams = ['111', '011', '010', '001', '000', '100', '101', '110'];
const LINE = { width: 44, height: 7, pitch: 11, inside: 84 };

const trigram = (lines: string, index: number): string => {
  const bars = Array.from(lines, (isWhole, at) => {
    const y = MIDDLE - LINE.inside - at * LINE.pitch - LINE.height;
    const bar = (x: number, width: number) =>
      `<rect x="${x}" y="${y}" width="${width}" height="${LINE.height}" rx="1.5"/>`;
    const left = MIDDLE - LINE.width / 2;
    return isWhole === '1' ? bar(left, LINE.width) : bar(left, 19) + bar(left + LINE.width - 19, 19);
  });
  return `<g transform="rotate(${index * 45} ${MIDDLE} ${MIDDLE})">${bars.join('')}</g>`;
};

/** The eight signs in a ring, on a square of `size` around its middle. */
export const eightSigns = (size = SIZE): string =>
  `<g transform="scale(${size / SIZE})">${trigrams.map(trigram).join('')}</g>`;

/** The two forces that chase each other, in a circle of this radius around the middle. */
function forces(radius: number): string {
  const half = radius / 2;
  const [top, bottom] = [MIDDLE - radius, MIDDLE + radius];
  const dark = `M${MIDDLE} ${top} A${radius} ${radius} 0 0 1 ${MIDDLE} ${bottom} A${half} ${half} 0 0 1 ${MIDDLE} ${MIDDLE} A${half} ${half} 0 0 0 ${MIDDLE} ${top} Z`;
  const eye = (y: number, color: string) =>
    `<circle cx="${MIDDLE}" cy="${y}" r="${radius * 0.15}" fill="${color}"/>`;
  return `
    <circle cx="${MIDDLE}" cy="${MIDDLE}" r="${radius}" fill="url(#goldFace)"/>
    ${path(dark, { fill: '#1c130b' })}
    ${eye(MIDDLE - half, '#1c130b')}${eye(MIDDLE + half, '#f3d487')}
    <circle cx="${MIDDLE}" cy="${MIDDLE}" r="${radius}" fill="none" stroke="url(#goldLine)" stroke-width="3"/>`;
}

/** The circle in which things become others: it may turn, and light may fall on it. */
export const circle = (): Recipe => ({
  width: SIZE,
  height: SIZE,
  svg: `
    <defs><radialGradient id="ember"><stop offset="0" stop-color="#ffb04a" stop-opacity="0.55"/><stop offset="0.55" stop-color="#c4452d" stop-opacity="0.22"/><stop offset="1" stop-color="#c4452d" stop-opacity="0"/></radialGradient></defs>
    <circle cx="${MIDDLE}" cy="${MIDDLE}" r="${MIDDLE}" fill="url(#ember)"/>
    ${disc(SIZE, 3, line('url(#goldLine)', 2.5))}
    ${disc(SIZE, 9, line('#e3b85c', 1, { opacity: 0.55, 'stroke-dasharray': '2 5' }))}
    <g fill="url(#goldFace)" opacity="0.92">${eightSigns()}</g>
    ${disc(SIZE, MIDDLE - 74, line('url(#goldLine)', 1.5, { opacity: 0.8 }))}
    ${forces(46)}`,
});
