type Place = readonly [x: number, y: number];

/** How far the outermost stand from the middle. */
const RADIUS = 72;
const SOLDIERS = 8;

const around = (radius: number, turn = 0): Place[] =>
  Array.from({ length: SOLDIERS }, (_, index) => {
    const angle = ((index + turn) / SOLDIERS) * Math.PI * 2;
    return [Math.cos(angle) * radius, Math.sin(angle) * radius];
  });

/** Where the general and eight soldiers stand in each formation, as shares of the radius. */
const formations: readonly (readonly Place[])[] = [
  // The tortoise closes its shell around the general.
  [[0, 0], ...around(0.86)],
  // The phoenix spreads its wings.
  [
    [0, 0.5],
    ...([-1, 1] as const).flatMap((side): Place[] => [
      [side * 0.34, 0.22],
      [side * 0.62, -0.12],
      [side * 0.86, -0.5],
    ]),
    [0, -0.1],
    [0, -0.62],
  ],
  // The tiger strikes with two paws.
  [
    [0, 0.72],
    ...([-1, 1] as const).flatMap((side): Place[] => [
      [side * 0.5, -0.78],
      [side * 0.86, -0.42],
      [side * 0.42, -0.26],
      [side * 0.46, 0.3],
    ]),
  ],
  // The dragon winds its way.
  [
    [0, 0],
    [0.62, -0.74],
    [0.2, -0.88],
    [-0.26, -0.74],
    [-0.4, -0.32],
    [0.4, 0.32],
    [0.26, 0.74],
    [-0.2, 0.88],
    [-0.62, 0.74],
  ],
  // The unicorn's wedge.
  [
    [0, 0.1],
    [0, -0.9],
    [-0.32, -0.42],
    [0.32, -0.42],
    [-0.6, 0.08],
    [0.6, 0.08],
    [-0.86, 0.58],
    [0.86, 0.58],
    [0, 0.72],
  ],
  // Four arms that the wind turns.
  [
    [0, 0],
    ...[0, 1, 2, 3].flatMap((arm): Place[] => {
      const turned = (radius: number, lead: number): Place => {
        const angle = (arm / 4) * Math.PI * 2 + lead;
        return [Math.cos(angle) * radius, Math.sin(angle) * radius];
      };
      return [turned(0.46, 0), turned(0.9, 0.5)];
    }),
  ],
  // Firm as the earth: a square.
  [
    [0, 0],
    ...[-0.66, 0, 0.66].flatMap((y) => [-0.66, 0, 0.66].flatMap((x): Place[] => (x || y ? [[x, y]] : []))),
  ],
  // Heaven covers all: an arch above two wings.
  [
    [0, 0.16],
    ...[0, 1, 2, 3, 4, 5].map((step): Place => {
      const angle = Math.PI + (step / 5) * Math.PI;
      return [Math.cos(angle) * 0.9, Math.sin(angle) * 0.86 + 0.12];
    }),
    [-0.46, 0.66],
    [0.46, 0.66],
  ],
];

/** The places of a formation, counted from 0, around the middle of the ground. The first is the general's. */
export const placesIn = (formation: number): Place[] =>
  (formations[formation] ?? []).map(([x, y]) => [x * RADIUS, y * RADIUS]);
