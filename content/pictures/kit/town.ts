/*
 * Draws buildings, trees and banners as SVG strings in a slanted view from above. Shapes are given
 * as points in plot space, `seen` flattens them to the screen, and `face` and `stroke` turn the
 * results into filled or drawn paths; blocks, walls and roofs are all made this way. Nothing sorts
 * by depth, so each function paints its far parts first, and a caller has to join the strings of
 * several parts in the same order. Trees and banners project only their foot and draw the rest
 * directly in screen units.
 */
import { line, mix, path, type Attributes } from '../look';
import { chance } from './landscape';

// Buildings seen from above at a corner. A plot's middle is 0, 0; x leads down to the right, y down to the left, z up.

type Point = readonly [x: number, y: number, z: number];
/**
 * A place on the ground; the roof also uses the pair for a width and a depth.
 */
type Spot = readonly [x: number, y: number];

/** Where a point of a plot is seen. */
const seen = ([x, y, z]: Point): string => `${(x - y).toFixed(1)} ${((x + y) / 2 - z).toFixed(1)}`;

export const face = (points: readonly Point[], look: Attributes): string =>
  path(`M${points.map(seen).join('L')}Z`, look);
/**
 * Unlike `face` the line stays open. `look` is spread last, so a caller may replace the round ends
 * and joins.
 */
export const stroke = (points: readonly Point[], look: Attributes): string =>
  path(`M${points.map(seen).join('L')}`, { 'stroke-linecap': 'round', 'stroke-linejoin': 'round', ...look });

const between = (from: number, to: number, share: number): number => from + (to - from) * share;
/**
 * Gives count + 1 values with both ends included: 3 yields 0, 1/3, 2/3 and 1. A count of 0 yields
 * a single NaN, which the roof's ribs drop by slicing off the first and last value.
 */
const shares = (count: number): number[] => Array.from({ length: count + 1 }, (_, index) => index / count);

/** A block on a plot. Its left side is in the light. */
export function block(
  [x, y]: Spot,
  [width, depth, height]: Point,
  color: string,
  foot = 0,
  edge = mix(color, '#000000', 0.55),
): string {
  // The spot is the middle of the block, not a corner. Only the front, right and top faces are
  // drawn, since the left and back ones point away from the viewer.
  const [left, right, back, front] = [x - width / 2, x + width / 2, y - depth / 2, y + depth / 2];
  const top = foot + height;
  const rim = { stroke: edge, 'stroke-width': 0.8, 'stroke-linejoin': 'round' };
  return (
    face(
      [
        [left, front, foot],
        [right, front, foot],
        [right, front, top],
        [left, front, top],
      ],
      { fill: color, ...rim },
    ) +
    face(
      [
        [right, front, foot],
        [right, back, foot],
        [right, back, top],
        [right, front, top],
      ],
      { fill: mix(color, '#1b1006', 0.38), ...rim },
    ) +
    face(
      [
        [left, front, top],
        [right, front, top],
        [right, back, top],
        [left, back, top],
      ],
      { fill: mix(color, '#fff6dd', 0.28), ...rim },
    )
  );
}

interface Roof {
  /** The house below it, and where its eaves are. */
  size: Spot;
  foot: number;
  rise: number;
  color: string;
  /** How far the eaves reach beyond the walls, and how far their corners turn up. */
  eaves?: number;
  lift?: number;
  /** How long the ridge is; 0 for a roof that ends in a point. */
  ridge?: number;
  /** What lies on the ridges. */
  trim?: string;
}

/** A tiled roof that sweeps up at its corners. */
export function roof(
  [x, y]: Spot,
  {
    size: [width, depth],
    foot,
    rise,
    color,
    eaves = 8,
    lift = 6,
    ridge = Math.max(0, width - depth * 0.8),
    trim,
  }: Roof,
): string {
  // Half the roof's extent with the eaves included: a width of 60 with the default eaves gives 38.
  const [far, deep] = [width / 2 + eaves, depth / 2 + eaves];
  const half = ridge / 2;
  /** A point of one side: `along` its eaves, `up` to the ridge. */
  const side =
    (from: Spot, to: Spot, ridgeFrom: number, ridgeTo: number) =>
    (along: number, up: number): Point => {
      // 1 at both ends of the eaves and 0 in their middle. The fourth power keeps the bend near
      // the corners: a quarter of the way along it is already down to 0.0625.
      const corner = Math.abs(2 * along - 1) ** 4;
      const low: Spot = [between(from[0], to[0], along), between(from[1], to[1], along)];
      // Going up, x runs to the matching point of the ridge and y to the roof's middle line. The
      // power 1.45 makes the slope hollow: halfway up it has reached only about 37% of the rise.
      // The lift fades out on the way, so all sides still meet at the same ridge height.
      return [
        x + between(low[0], between(ridgeFrom, ridgeTo, along), up),
        y + between(low[1], 0, up),
        foot + rise * up ** 1.45 + lift * corner * (1 - up) ** 2.4,
      ];
    };
  // The four sides run around the roof, each starting at the corner where the one before it ends,
  // so neighbours share their hip exactly. Right and left close to a single end of the ridge.
  // `hip` relies on this order: side `right` at 1 is the back right corner, and `front` at 0 and 1
  // gives the two front ones.
  const front = side([-far, deep], [far, deep], -half, half);
  const right = side([far, deep], [far, -deep], half, half);
  const back = side([far, -deep], [-far, -deep], half, -half);
  const left = side([-far, -deep], [-far, deep], -half, -half);
  const dark = mix(color, '#120b06', 0.62);
  const light = mix(color, '#fff0c8', 0.32);
  const ridges = trim ?? mix(color, '#fff0c8', 0.45);

  // `length` sets only the number of ribs: 60 gives 11 spaces and so 10 ribs between the hips. The
  // outline goes along the eaves, up one hip, back along the ridge and down the other; without the
  // reversed steps it would cross itself. The light line of a rib sits 0.28 of a space beside the
  // dark one.
  const slope = (at: typeof front, fill: string, length: number): string => {
    const steps = shares(10);
    const ribs = Math.round(length / 5.5);
    const outline = [
      ...steps.map((share) => at(share, 0)),
      ...steps.map((share) => at(1, share)),
      ...steps.toReversed().map((share) => at(share, 1)),
      ...steps.toReversed().map((share) => at(0, share)),
    ];
    const rib = (share: number) => steps.map((up) => at(share, up));
    return (
      face(outline, { fill }) +
      shares(ribs)
        .slice(1, -1)
        .map(
          (share) =>
            stroke(rib(share), line(dark, 1, { opacity: 0.5 })) +
            stroke(rib(share + 0.28 / ribs), line(light, 0.7, { opacity: 0.45 })),
        )
        .join('') +
      stroke(
        steps.map((share) => at(share, 0.02)),
        line(dark, 2.6),
      ) +
      stroke(
        steps.map((share) => at(share, 0.05)),
        line(light, 1, { 'stroke-dasharray': '1.6 2.2', opacity: 0.9 }),
      )
    );
  };
  // A wide dark line under a narrow bright one leaves a dark rim on both sides; the ridge and its
  // horns are done the same way.
  const hip = (at: typeof front, along: number): string => {
    const points = shares(10).map((up) => at(along, up));
    return stroke(points, line(dark, 3.6)) + stroke(points, line(ridges, 1.7));
  };
  const top = foot + rise;
  const crest: Point[] = [
    [x - half, y, top + 1],
    [x + half, y, top + 1],
  ];
  // `way` is -1 or 1 and points outwards from the ridge's end. The tip goes out by 2 and then back
  // to 1, which curls it.
  const horn = (at: number, way: number): string =>
    stroke(
      [
        [x + at, y, top],
        [x + at + way * 2, y, top + 4],
        [x + at + way, y, top + 7],
      ],
      line(dark, 3.4),
    ) +
    stroke(
      [
        [x + at, y, top],
        [x + at + way * 2, y, top + 4],
        [x + at + way, y, top + 7],
      ],
      line(ridges, 1.7),
    );
  // Used only when the ridge has no length, in place of the crest and its horns.
  const finial = `<g transform="translate(${seen([x, y, top]).replace(' ', ',')})"><circle cy="-4" r="3.6" fill="${dark}"/><circle cy="-4" r="2.5" fill="${ridges}"/><circle cy="-8.4" r="1.5" fill="${ridges}"/></g>`;
  return (
    slope(back, mix(color, '#000000', 0.5), width) +
    slope(left, mix(color, '#000000', 0.35), depth) +
    slope(right, mix(color, '#160d06', 0.42), depth) +
    slope(front, color, width) +
    hip(right, 1) +
    hip(front, 0) +
    hip(front, 1) +
    (half > 0
      ? stroke(crest, line(dark, 5.4)) + stroke(crest, line(ridges, 2.8)) + horn(-half, -1) + horn(half, 1)
      : finial)
  );
}

interface House {
  size: Point;
  wall?: string;
  pillars?: string;
  foot?: number;
  /** Columns along the front. */
  bays?: number;
}

/** Walls between pillars, with a door in the middle of the lit side and lattice windows beside it. */
export function walls(
  [x, y]: Spot,
  { size: [width, depth, height], wall = '#ecdcb8', pillars = '#9c3020', foot = 0, bays = 5 }: House,
): string {
  const [left, right, back, front] = [x - width / 2, x + width / 2, y - depth / 2, y + depth / 2];
  const top = foot + height;
  // `from` and `to` are shares of the front's width, but `low` and `high` are finished heights
  // that must already contain `foot`.
  const opening = (from: number, to: number, low: number, high: number, fill: string) =>
    face(
      [
        [between(left, right, from), front, low],
        [between(left, right, to), front, low],
        [between(left, right, to), front, high],
        [between(left, right, from), front, high],
      ],
      { fill },
    );
  // Counted from 0: five bays put the door in bay 2. Only an odd number of bays has a true middle.
  const middle = Math.floor(bays / 2);
  const fronts = Array.from({ length: bays }, (_, bay) => {
    // Leaves 14% of a bay free at either side for the pillars; the first of five bays opens from
    // 0.028 to 0.172.
    const [from, to] = [(bay + 0.14) / bays, (bay + 0.86) / bays];
    if (bay === middle) return opening(from, to, foot, foot + height * 0.76, '#2a160c');
    return (
      opening(from, to, foot + height * 0.3, foot + height * 0.76, '#4b2b18') +
      opening(from + 0.02, to - 0.02, foot + height * 0.36, foot + height * 0.7, '#d9a452')
    );
  });
  const shade = (points: Point[]) => face(points, { fill: '#1a0d05', opacity: 0.42 });
  // The corner between front and right side is in both lists and is painted twice. Both times its
  // y equals `front`, so it keeps the bright colour; the other posts of the side get the darker
  // one.
  const posts = [
    ...shares(bays).map((share): Spot => [between(left, right, share), front]),
    ...shares(3).map((share): Spot => [right, between(front, back, share)]),
  ];
  return (
    block([x, y], [width, depth, height], wall, foot) +
    fronts.join('') +
    posts
      .map(([px, py]) =>
        stroke(
          [
            [px, py, foot],
            [px, py, top],
          ],
          line(py === front ? pillars : mix(pillars, '#1b1006', 0.4), 2.3),
        ),
      )
      .join('') +
    shade([
      [left, front, top - height * 0.3],
      [right, front, top - height * 0.3],
      [right, front, top],
      [left, front, top],
    ]) +
    shade([
      [right, front, top - height * 0.3],
      [right, back, top - height * 0.3],
      [right, back, top],
      [right, front, top],
    ])
  );
}

/** Steps that lead down from a terrace on the lit side. */
export const stairs = ([x, y]: Spot, width: number, height: number, color = '#cdbb93'): string =>
  [0, 1, 2, 3]
    .map((step) => block([x, y + 2 + step * 3], [width, 3, height * (1 - step / 4)], color, 0, '#7a6845'))
    .join('');

/** A tree with a crown of leaves, or of blossoms. */
export function tree([x, y]: Spot, size: number, color = '#5d7148'): string {
  // Reads the numbers back out of the text made by `seen`, so its form of two numbers with a space
  // between them has to stay.
  const [left, top] = seen([x, y, 0]).split(' ').map(Number) as [number, number];
  // The numbers given to `chance` mix the leaf's index with the tree's place, so trees at
  // different spots need not look alike. Later leaves are lighter and lie on top of the dark ones.
  const leaves = Array.from({ length: 11 }, (_, index) => {
    const turn = chance(index + x * 3.1 + y) * 6.28;
    const away = chance(index + x + y * 1.7 + 40) * size * 0.36;
    const high = size * 0.66;
    const shade = chance(index * 3 + x);
    return `<circle cx="${(left + Math.cos(turn) * away).toFixed(1)}" cy="${(top - high + Math.sin(turn) * away * 0.7).toFixed(1)}" r="${(size * (0.17 + shade * 0.1)).toFixed(1)}" fill="${mix(mix(color, '#17120d', 0.4), mix(color, '#fff3cf', 0.35), index / 10)}"/>`;
  });
  return `<ellipse cx="${left + size * 0.1}" cy="${top + 1}" rx="${size * 0.38}" ry="${size * 0.14}" fill="#2a1c0e" opacity="0.35"/>${path(`M${left} ${top} V${top - size * 0.6}`, line('#4a321d', size * 0.09))}${leaves.join('')}`;
}

/** A banner on a pole. */
export function banner([x, y]: Spot, height: number, color: string, foot = 0): string {
  const [left, top] = seen([x, y, foot]).split(' ').map(Number) as [number, number];
  // Height can be subtracted on the screen because one unit of z is one unit of screen y. The
  // cloth keeps its size whatever the height, and its lower edge hangs about 16 below this point.
  const head = top - height;
  return `${path(`M${left} ${top} V${head}`, line('#33200f', 2))}${path(
    `M${left + 1} ${head + 2} C${left + 7} ${head - 2} ${left + 10} ${head + 6} ${left + 17} ${head + 2} L${left + 14} ${head + 9} L${left + 17} ${head + 16} C${left + 10} ${head + 20} ${left + 7} ${head + 12} ${left + 1} ${head + 16} Z`,
    { fill: color, stroke: mix(color, '#000000', 0.5), 'stroke-width': 0.8 },
  )}<circle cx="${left}" cy="${head - 1}" r="1.8" fill="#e3bd48"/>`;
}

/** The shadow that a building throws on the ground. */
export const cast = ([x, y]: Spot, width: number, depth: number): string =>
  `<g opacity="0.42" filter="url(#blur3)">${face(
    [
      [x - width / 2, y + depth / 2 + 3, 0],
      [x + width / 2 + 9, y + depth / 2 + 3, 0],
      [x + width / 2 + 13, y - depth / 2 - 6, 0],
      [x - width / 2 + 4, y - depth / 2 - 2, 0],
    ],
    { fill: '#1c1006' },
  )}</g>`;
