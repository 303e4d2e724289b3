/*
 * Draws the city seen at a slant from above, as one recipe. Streets, walls, trees and people are
 * placed by pairs on a flat ground, which are projected to the picture and then moved by a group
 * translated to X, Y. Nothing sorts the scene as a whole: walls, towers, streets, walkers and
 * trees are painted in that order, and only the trees are sorted among themselves. The grass
 * texture is a plain rectangle over the whole picture, clipped to the shape of the ground.
 */
import { type Attributes, fade, line, mix } from '../look';
import { chance, mistBank, mountains } from '../kit/landscape';
import { block, face, roof, stroke, tree, walls } from '../kit/town';
import type { Recipe, Recipes } from '../picture';

const [WIDTH, HEIGHT] = [596, 452];
/** Where the hall stands; all plots are measured from there. */
const [X, Y] = [298, 136];
/**
 * Both walls stand on this line, one along each way. Their corner at -132, -132 projects to 0,
 * -132 and so lands at 298, 4, just below the top of the picture.
 */
const WALL = -132;

/**
 * Left and right lie on the first ground coordinate, back and front on the second. Left must be
 * below right and back below front, or the lengths in street turn negative.
 */
type Strip = readonly [left: number, right: number, back: number, front: number];

/** A paved street between two lines along each way. */
function street([left, right, back, front]: Strip): string {
  // The corners go round the edge in turn; swapping two would make the outline cross itself.
  const corners = [
    [left, front, 0],
    [right, front, 0],
    [right, back, 0],
    [left, back, 0],
  ] as const;
  // The longer side decides which way the street runs, and the joints between slabs are drawn
  // across it. The strip -120, 136, 52, 72 is 256 by 20, so it runs along the first coordinate and
  // gets 28 joints.
  const isLong = right - left > front - back;
  const length = isLong ? right - left : front - back;
  const slabs = Array.from({ length: Math.floor(length / 9) }, (_, index) => {
    // A joint every 9 units, nudged a little so that the paving looks laid by hand. Adding left
    // gives streets with different left edges different starting points for the nudges.
    const at = index * 9 + 4 + chance(index + left) * 2;
    return isLong
      ? stroke(
          [
            [left + at, back + 2, 0],
            [left + at, front - 2, 0],
          ],
          line('#9b8250', 0.8, { opacity: 0.5 }),
        )
      : stroke(
          [
            [left + 2, back + at, 0],
            [right - 2, back + at, 0],
          ],
          line('#9b8250', 0.8, { opacity: 0.5 }),
        );
  });
  return face(corners, { fill: '#e9dab2', stroke: '#a78d59', 'stroke-width': 1.6 }) + slabs.join('');
}

/** The city's wall along one way, with its battlements. */
function rampart(isRight: boolean): string {
  // at and size swap the first two values for the other wall, so one description serves both
  // directions.
  const at = (along: number, across: number) =>
    isRight ? ([along, WALL + across] as const) : ([WALL + across, along] as const);
  const size = (long: number, wide: number, high: number) =>
    isRight ? ([long, wide, high] as const) : ([wide, long, high] as const);
  // Steps of 11 with merlons 6 long leave gaps of 5. The final 20 equals the height of the wall
  // below, so the two must change together.
  const merlons = Array.from({ length: 40 }, (_, index) =>
    block(at(WALL + 14 + index * 11, 5), size(6, 3, 5), '#c9b88e', 20),
  );
  return block(at(90, 0), size(444, 14, 20), '#b3a27b') + merlons.join('');
}

/**
 * Stacked by height: the base is 28 high, the walls start at 28 and are 11 high, and the roof
 * starts at 39. A change to one storey has to be carried into each foot above it.
 */
const tower = (x: number, y: number): string =>
  block([x, y], [30, 30, 28], '#b3a27b') +
  walls([x, y], { size: [22, 22, 11], foot: 28, bays: 3 }) +
  roof([x, y], { size: [22, 22], foot: 39, rise: 17, color: '#59544c', eaves: 6, lift: 5, ridge: 8 });

/**
 * The order here is free, since the trees are sorted by the sum of both coordinates, from back to
 * front. Size and colour follow the index after sorting, so a new spot also changes the trees in
 * front of it.
 */
const woods = [
  [-104, 20],
  [-96, 60],
  [-108, 190],
  [-60, 196],
  [-20, 92],
  [-86, -86],
  [74, -104],
  [40, -70],
  [10, 250],
  [30, 330],
  [170, 330],
  [176, -20],
  [226, -70],
  [280, -96],
  [330, 20],
  [250, 134],
  [300, 190],
  [330, 250],
  [260, 300],
  [140, 190],
  [80, 110],
] as const;

/** People on the streets. */
const walkers = [
  [60, 62],
  [76, 66],
  [-40, 58],
  [120, 130],
  [124, 190],
  [118, 40],
  [200, 150],
  [260, 154],
  [322, 148],
  [124, 250],
] as const;
const walker = ([x, y]: readonly [number, number], index: number): string => {
  // The projection from ground to picture: 60, 62 becomes -2, 61. The result is the point where
  // the feet stand, and the figure is drawn upwards from it.
  const [left, top] = [x - y, (x + y) / 2];
  const color = ['#7a3d2c', '#3f5f57', '#6a5234', '#8a6a2c'][index % 4]!;
  return `<ellipse cx="${left + 1}" cy="${top}" rx="3" ry="1.4" fill="#1c1006" opacity="0.35"/><path d="M${left - 2.2} ${top} L${left} ${top - 8} L${left + 2.2} ${top} Z" fill="${color}"/><circle cx="${left}" cy="${top - 8.8}" r="1.8" fill="#3a2414"/>`;
};

/**
 * Used both as the painted ground and as the clip for the grass. The clip passes its own translate
 * because it is applied outside the moved group.
 */
const ground = (look: Attributes): string =>
  face(
    [
      [WALL, WALL, 0],
      [500, WALL, 0],
      [500, 500, 0],
      [WALL, 500, 0],
    ],
    look,
  );

/** Inside the walls: streets, trees and people, and the plots on which the buildings stand. */
const city = (): Recipe => ({
  width: WIDTH,
  height: HEIGHT,
  svg: `
    <defs>
      ${fade('earth', '#cdb985', '#dcc998', '#d3bd88')}
      <filter id="grass" x="0" y="0" width="1" height="1" color-interpolation-filters="sRGB"><feTurbulence type="fractalNoise" baseFrequency="0.016 0.03" numOctaves="4" seed="8"/><feColorMatrix values="0 0 0 0 0.38  0 0 0 0 0.44  0 0 0 0 0.25  2.6 0 0 0 -1.15"/></filter>
      <clipPath id="inside">${ground({ transform: `translate(${X} ${Y})` })}</clipPath>
      <radialGradient id="frame" cx="0.5" cy="0.5" r="0.72"><stop offset="0.62" stop-color="#3a2510" stop-opacity="0"/><stop offset="1" stop-color="#3a2510" stop-opacity="0.55"/></radialGradient>
    </defs>
    <rect width="${WIDTH}" height="${HEIGHT}" fill="url(#earth)"/>
    ${mountains({ seed: 31, foot: 92, height: 110, pitch: 80, color: '#7d7452', mist: '#e5d6ac', depth: 30 }, WIDTH)}
    ${mistBank(90, 96, 330, 50, '#f1e5c6', 0.9)}${mistBank(510, 96, 330, 50, '#f1e5c6', 0.9)}
    <g transform="translate(${X} ${Y})">
      ${ground({ fill: 'url(#earth)' })}
    </g>
    <g clip-path="url(#inside)"><rect width="${WIDTH}" height="${HEIGHT}" filter="url(#grass)" opacity="0.5"/></g>
    <g transform="translate(${X} ${Y})">
      ${rampart(true)}${rampart(false)}${tower(WALL, 132)}${tower(132, WALL)}
      ${(
        [
          [-120, 136, 52, 72],
          [112, 132, -24, 420],
          [132, 420, 140, 160],
        ] as Strip[]
      )
        .map(street)
        .join('')}
      ${walkers.map(walker).join('')}
      ${woods
        .toSorted((one, other) => one[0] + one[1] - other[0] - other[1])
        .map((spot, index) =>
          tree(
            spot,
            20 + chance(index) * 12,
            index % 4 === 1 ? '#c98a7e' : mix('#5d7148', '#8a8a4a', chance(index + 9)),
          ),
        )
        .join('')}
    </g>
    <rect width="${WIDTH}" height="${HEIGHT}" fill="url(#frame)"/>`,
});

export default { 'city.jpg': city() } as Recipes;
