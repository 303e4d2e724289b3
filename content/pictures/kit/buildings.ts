/*
 * Draws the buildings of the city, the light around a plot, smoke and a scaffold. Buildings are
 * put together from blocks, walls, roofs and banners in ground coordinates: x runs down to the
 * right, y down to the left, and a third number is the height. Nothing is sorted by depth on its
 * own, so parts must be listed from back to front. The helper plot then moves the middle of the
 * ground to a fixed point, which lets looks and scaffold replace or cover each other in place.
 * Where a foot is given, it must equal the height of what lies below.
 */
import { icon, line, mix, written } from '../look';
import type { Recipe } from '../picture';
import { banner, block, cast, face, roof, stairs, stroke, tree, walls } from './town';

/** How far a building has come: at first, in the middle and near the top of its levels. */
export type Look = 1 | 2 | 3;

/**
 * The middle of the plot stands at a fixed point, so that all looks of a building fit one place. What is `above` it takes
 * taps; the tips of roofs, trees and banners reach beyond that.
 */
const plot = (svg: string, above = 62): Recipe => ({
  width: 150,
  height: above + 64,
  outset: [166 - above, 34, 2, 34],
  svg: `<g transform="translate(75 ${above})">${svg}</g>`,
});

const stone = '#d6c8a6';
/**
 * Roof colours; hall mixes gold and slate for its middle look, and sealWorkshop warms the red.
 */
const tiles = { gold: '#b9812c', slate: '#59544c', jade: '#4c7a62', red: '#96392a' };

/** The seat of the government: one storey after the other is set on it. */
export function hall(look: Look): Recipe {
  // The terrace grows with the look: 10, 12, then 14 high. It is also the height on which the
  // first storey stands.
  const terrace = 8 + look * 2;
  const color = look === 3 ? tiles.gold : look === 2 ? mix(tiles.gold, tiles.slate, 0.35) : tiles.slate;
  // A storey's own roof is steeper when it is the topmost: the first rises 32 alone but 15 under
  // another, the second 27 on top but 13 below the third. Sizes shrink upward so that each lower
  // roof stays visible around the next walls.
  const storeys = [
    { size: [92, 56], height: 22, rise: look === 1 ? 32 : 15, eaves: 10 },
    { size: [68, 38], height: 13, rise: look === 2 ? 27 : 13, eaves: 9 },
    { size: [48, 26], height: 11, rise: 22, eaves: 8 },
  ] as const;
  // Running height at which the next part starts. The map below changes it, so storeys must be
  // built in order from the ground up.
  let foot = terrace;
  // Look 3 traced: the terrace ends at 14, walls of 22 lead to 36, and the next storeys stand at
  // 47 and 69; the last roof starts at 80 and rises to 102.
  const built = storeys.slice(0, look).map(({ size: [width, depth], height, rise, eaves }, index) => {
    const house = walls([0, 0], { size: [width, depth, height], foot, bays: index ? 5 : 7 });
    // Has to come between walls and roof: the walls start at the old value, the roof at the new
    // one.
    foot += height;
    const isTop = index === look - 1;
    // A covered roof is drawn 9 higher than its rise, so that it still slopes up behind the walls
    // that stand in it. The ridge shortens with the depth: 92 by 56 gives 50.
    const cover = roof([0, 0], {
      size: [width, depth],
      foot,
      rise: isTop ? rise : rise + 9,
      color,
      eaves,
      lift: 7,
      trim: look > 1 ? '#f0d48a' : undefined,
      ridge: width - depth * 0.75,
    });
    // The next storey starts 4 below the rise, thus 13 below the drawn peak of the covered roof.
    // Its walls are painted later and hide that peak, which leaves no gap.
    foot += isTop ? rise : rise - 4;
    return house + cover;
  });
  // The 100 above the middle makes more of the tall hall take taps. The outset shrinks by as much,
  // 66 instead of 104, so the picture still reaches 166 above the middle like the others.
  return plot(
    `${cast([0, 0], 112, 78)}${block([0, 0], [112, 76, terrace], stone)}${stairs([0, 38], 26, terrace)}
    ${built.join('')}
    ${banner([-50, 44], 34, '#a8321f')}${banner([44, 46], 34, '#a8321f')}`,
    100,
  );
}

/**
 * Depth and ridge follow from the width: 36 wide gives about 22 deep with a ridge of 26. The
 * roof's foot of 13 is the height of the walls; change both together.
 */
const cottage = (x: number, y: number, width: number, color = tiles.slate): string =>
  cast([x, y], width, width * 0.62) +
  walls([x, y], { size: [width, width * 0.62, 13], bays: 3, pillars: '#5b3a20', wall: '#efe3c4' }) +
  roof([x, y], {
    size: [width, width * 0.62],
    foot: 13,
    rise: 15,
    color,
    eaves: 5,
    lift: 3,
    ridge: width * 0.72,
  });

/** Where the people live; more and more of them. */
export function houses(look: Look): Recipe {
  // Each entry is x, y and width. The position in the list decides from which look on a house is
  // there, so reordering changes the growth.
  const places = [
    [-20, -34, 34],
    [24, -22, 32],
    [-34, 4, 32],
    [10, 12, 36],
    [44, 18, 30],
    [-14, 38, 32],
  ] as const;
  // Look 1 shows the entries 1, 3 and 5, look 2 all but entry 4, look 3 all six. Each look keeps
  // the houses of the one before, so none vanishes when the place grows.
  const shown = places.filter((_, index) => (look === 3 ? true : look === 2 ? index !== 4 : index % 2 === 1));
  return plot(`
    ${tree([-52, -30], 30, '#c98a7e')}${tree([46, -38], 28)}
    ${shown.map(([x, y, width], index) => cottage(x, y, width, look === 3 && index % 2 ? '#7a4a35' : tiles.slate)).join('')}
    ${tree([-48, 34], 24)}${tree([30, 46], 26, '#c98a7e')}`);
}

/** A terrace for the call to arms, with a drum; it rises step by step. */
export function platform(look: Look): Recipe {
  // Look 1 has two tiers, look 3 has four. Each is 9 high and 17 narrower than the one below: 92,
  // 75, 58, 41. Only the topmost is red; the lower ones shift in colour by a fifth per tier.
  const tiers = Array.from({ length: look + 1 }, (_, tier) => {
    const size = 92 - tier * 17;
    return block(
      [0, 0],
      [size, size * 0.8, 9],
      tier === look ? '#b2493a' : mix(stone, '#b99b63', tier * 0.2),
      tier * 9,
    );
  });
  // Height of the upper surface: 18, 27 or 36. Drum and rear banners stand on it, so it must
  // follow the number and height of the tiers.
  const top = (look + 1) * 9;
  // The drum's body ends 12 below its own origin, so lifting it by 12 more than the top sets it
  // right on the surface. Up is negative here, as this is plain SVG and no ground coordinate.
  const drum = `<g transform="translate(0 ${-top - 12})">
    <ellipse cy="9" rx="13" ry="6" fill="#1c1006" opacity="0.4"/>
    <path d="M-12 -7 V6 A12 6 0 0 0 12 6 V-7 Z" fill="#9c3020" stroke="#3b0f08"/><ellipse cy="-7" rx="12" ry="6" fill="#f3e4c2" stroke="#8a6424" stroke-width="1.6"/>
    <path d="M-12 -1 A12 6 0 0 0 12 -1" fill="none" stroke="#e3bd48" stroke-width="1.4" stroke-dasharray="1.6 3"/></g>`;
  // The rear banners come before the drum and the front ones after it, in order of depth. The
  // front pair stands on the lowest tier, hence the foot of 9.
  return plot(`
    ${cast([0, 0], 92, 74)}${tiers.join('')}${stairs([0, 37], 22, 9)}
    ${banner([-24, -22], 40 + look * 4, '#4a86c9', top)}${banner([24, -22], 40 + look * 4, '#dc862f', top)}
    ${drum}
    ${banner([-40, 34], 38, '#a8321f', 9)}${banner([40, 34], 38, '#a8321f', 9)}`);
}

/** A quiet tower of books among trees. */
export const college = (): Recipe =>
  plot(
    `
    ${tree([-50, -26], 34, '#6d8a55')}${tree([40, -44], 32, '#6d8a55')}
    ${cast([0, 0], 70, 66)}${block([0, 0], [74, 70, 6], stone)}${stairs([0, 35], 18, 6)}
    ${walls([0, 0], { size: [52, 48, 18], foot: 6, pillars: '#35594a' })}
    ${roof([0, 0], { size: [52, 48], foot: 24, rise: 20, color: tiles.jade, eaves: 9, lift: 7, ridge: 12 })}
    ${walls([0, 0], { size: [32, 30, 14], foot: 35, pillars: '#35594a', bays: 3 })}
    ${roof([0, 0], { size: [32, 30], foot: 49, rise: 24, color: tiles.jade, eaves: 8, lift: 6, ridge: 0, trim: '#f0d48a' })}
    ${tree([-38, 40], 26, '#c98a7e')}${tree([48, 30], 28, '#6d8a55')}`,
    84,
  );

const tent = (x: number, y: number, size: number): string => {
  // A tent of size 25 is 21.25 high, and its sides lie 12.5 from its middle.
  const [peak, edge] = [size * 0.85, size / 2];
  // Only the two slopes turned to the viewer are drawn. The door's tip sits at 0.6 of the height,
  // where the front slope is 0.4 of the edge from the middle; 0.42 puts it just before the cloth.
  // It must follow the slope, or the slope would cover it.
  return (
    cast([x, y], size, size) +
    face(
      [
        [x - edge, y + edge, 0],
        [x + edge, y + edge, 0],
        [x, y, peak],
      ],
      { fill: '#e6d3a5', stroke: '#6b4a2a' },
    ) +
    face(
      [
        [x + edge, y + edge, 0],
        [x + edge, y - edge, 0],
        [x, y, peak],
      ],
      { fill: '#a98c5c', stroke: '#6b4a2a' },
    ) +
    face(
      [
        [x - 4, y + edge, 0],
        [x + 4, y + edge, 0],
        [x, y + edge * 0.42, peak * 0.6],
      ],
      { fill: '#3a2212' },
    ) +
    stroke(
      [
        [x, y, peak],
        [x, y, peak + 8],
      ],
      line('#33200f', 1.6),
    )
  );
};

/** Where soldiers live and train: a long house, and more tents with every rank. */
export function barracks(look: Look): Recipe {
  // Ordered from back to front, so a nearer tent is painted over a farther one. They stand 30
  // apart at a size of 25, which leaves a gap.
  const tents = [
    [-34, 30],
    [-4, 32],
    [26, 32],
    [56, 30],
  ] as const;
  // Look plus one tents are shown: two, three, then four. The house comes first because they all
  // stand before it.
  return plot(`
    ${cast([4, -14], 92, 34)}${block([4, -14], [98, 42, 5], stone)}
    ${walls([4, -14], { size: [86, 32, 18], foot: 5, bays: 7, wall: '#cbb488', pillars: '#5a2418' })}
    ${roof([4, -14], { size: [86, 32], foot: 23, rise: 23, color: tiles.red, eaves: 7, lift: 5, ridge: 66 })}
    ${banner([-48, 6], 44, '#a8321f')}${banner([58, 4], 44, '#a8321f')}
    ${tents
      .slice(0, look + 1)
      .map(([x, y]) => tent(x, y, 25))
      .join('')}`);
}

/** The workshop for seals of office, with the greatest of them before its door. */
export const sealWorkshop = (): Recipe =>
  plot(`
    ${tree([-54, -20], 28)}
    ${cast([2, -8], 78, 52)}${block([2, -8], [84, 56, 6], stone)}
    ${walls([2, -8], { size: [70, 42, 19], foot: 6, wall: '#efe3c4' })}
    ${roof([2, -8], { size: [70, 42], foot: 25, rise: 26, color: mix(tiles.red, '#dc862f', 0.35), eaves: 9, lift: 7, trim: '#f0d48a' })}
    ${block([-24, 36], [26, 26, 5], stone)}${block([-24, 36], [20, 20, 15], '#b9402c', 5)}${block([-24, 36], [9, 9, 9], '#d2654a', 20)}
    <g transform="translate(-65 -2) skewY(26.6)">${written('王', 0, 0, 14, { fill: '#ffe9bd', hand: 'bold' })}</g>
    ${tree([46, 34], 26, '#c98a7e')}`);

/** The forge glows from within; its chimney reaches above the roof. */
export const forge = (): Recipe =>
  plot(`
    ${cast([0, -8], 82, 52)}${block([0, -8], [86, 54, 4], '#8d8170')}
    ${walls([0, -8], { size: [74, 42, 20], foot: 4, wall: '#8a7a64', pillars: '#3a2414', bays: 3 })}
    ${face(
      [
        [-10, 13, 4],
        [14, 13, 4],
        [14, 13, 19],
        [-10, 13, 19],
      ],
      { fill: '#ff9a3c' },
    )}${face(
      [
        [-6, 13, 4],
        [10, 13, 4],
        [10, 13, 14],
        [-6, 13, 14],
      ],
      { fill: '#ffe08a' },
    )}
    <ellipse cx="-10" cy="14" rx="34" ry="14" fill="#ff8a2c" opacity="0.35" filter="url(#blur5)"/>
    ${block([22, -30], [14, 14, 74], '#7b6a58')}${block([22, -30], [17, 17, 4], '#5c4d3e', 72)}
    ${roof([0, -8], { size: [74, 42], foot: 24, rise: 22, color: '#4a423b', eaves: 7, lift: 4, ridge: 46 })}
    ${block([-30, 34], [12, 10, 8], '#5b3a20')}${icon('anvil', -64, -10, 26, { fill: '#241b15' })}
    ${[0, 1, 2, 3, 4].map((index) => `<ellipse cx="${28 + (index % 3) * 9 - (index > 2 ? -5 : 0)}" cy="${34 - Math.floor(index / 3) * 6}" rx="7" ry="5" fill="#2a211b" stroke="#0f0a07"/>`).join('')}`);

/** Sand where formations are drilled; each rank brings more soldiers. */
export function formationGround(look: Look): Recipe {
  // The index also picks the colour of a squad, so the list needs an entry in the colours for each
  // place. Looks show the first three, four or five.
  const squads = [
    [-20, -20],
    [20, -20],
    [-20, 20],
    [20, 20],
    [0, 0],
  ] as const;
  // Projects by hand, as the figure is plain SVG: x minus y goes across, half of x plus y goes
  // down. The ground point 28, -28 lands at 56, 0.
  const soldier = (x: number, y: number, color: string): string => {
    const left = x - y;
    const top = (x + y) / 2;
    return `<ellipse cx="${left + 1}" cy="${top}" rx="3.4" ry="1.6" fill="#1c1006" opacity="0.4"/><path d="M${left - 2.4} ${top} L${left} ${top - 9} L${left + 2.4} ${top} Z" fill="${color}"/><circle cx="${left}" cy="${top - 9.6}" r="1.9" fill="#f0d9ac"/><path d="M${left + 3} ${top} V${top - 15}" stroke="#3a2414" stroke-width="0.9"/>`;
  };
  // Nine soldiers in three rows, 8 apart. Sorting by x plus y paints the farther ones first, so
  // nearer figures overlap them and not the other way round.
  const squad = ([x, y]: readonly [number, number], index: number): string =>
    [-8, 0, 8]
      .flatMap((dx) => [-8, 0, 8].map((dy) => [x + dx, y + dy] as const))
      .toSorted((one, other) => one[0] + one[1] - other[0] - other[1])
      .map(([sx, sy]) => soldier(sx, sy, ['#a8321f', '#3c6f9f', '#4f8a5f', '#b3760c', '#8a4fb0'][index]!))
      .join('');
  // Squads are sorted by depth as well: at look 3 the central one, last in the list, is painted
  // before the nearest. Sorting keeps the same place objects, so indexOf still finds the old index
  // and each squad keeps its colour in all looks.
  return plot(`<g transform="scale(0.88)">
    ${block([0, 0], [100, 100, 3], '#cfae74')}
    <ellipse cy="-3" rx="74" ry="37" fill="none" stroke="#8a6424" stroke-width="1.6" opacity="0.7"/><ellipse cy="-3" rx="60" ry="30" fill="none" stroke="#8a6424" stroke-width="0.9" opacity="0.6"/>
    ${stroke(
      [
        [-48, 0, 3],
        [48, 0, 3],
      ],
      line('#8a6424', 1, { opacity: 0.5 }),
    )}${stroke(
      [
        [0, -48, 3],
        [0, 48, 3],
      ],
      line('#8a6424', 1, { opacity: 0.5 }),
    )}
    ${banner([-46, -46], 38, '#4a86c9')}
    ${squads
      .slice(0, look + 2)
      .toSorted((one, other) => one[0] + one[1] - other[0] - other[1])
      .map((place) => squad(place, squads.indexOf(place)))
      .join('')}
    ${banner([46, -46], 40, '#dc862f')}${banner([-46, 46], 40, '#4f8a5f')}${banner([46, 46], 40, '#a8321f')}</g>`);
}

/** The light around the plot that the player looks at. */
export const chosenPlot = (): Recipe => ({
  width: 190,
  height: 96,
  outset: [10, 10, 10, 10],
  svg: `
    <defs><radialGradient id="shine"><stop offset="0" stop-color="#fff0b0" stop-opacity="0.75"/><stop offset="0.7" stop-color="#ffd466" stop-opacity="0.45"/><stop offset="1" stop-color="#ffd466" stop-opacity="0"/></radialGradient></defs>
    <ellipse cx="95" cy="48" rx="100" ry="54" fill="url(#shine)"/>
    <ellipse cx="95" cy="48" rx="90" ry="45" fill="none" stroke="#b7791f" stroke-width="3" opacity="0.5"/>
    <ellipse cx="95" cy="48" rx="90" ry="45" fill="none" stroke="#ffe9a6" stroke-width="1.6"/>`,
});

/** A puff of smoke. */
export const smoke = (): Recipe => ({
  width: 40,
  height: 40,
  svg: `<defs><radialGradient id="puff"><stop offset="0" stop-color="#efe6d2" stop-opacity="0.85"/><stop offset="0.6" stop-color="#b9ab92" stop-opacity="0.4"/><stop offset="1" stop-color="#8d8170" stop-opacity="0"/></radialGradient></defs><circle cx="20" cy="20" r="20" fill="url(#puff)"/>`,
});

/** Poles and planks around a building that is being raised. */
export const scaffold = (): Recipe => {
  const bamboo = '#c9994f';
  // Two strokes on one line: the dark one is 4 wide, the light one 2.2 on top, which leaves a rim
  // of 0.9 on both sides. The default height of 66 ends 4 above the highest rail.
  const pole = (x: number, y: number, from = 0, to = 66): string =>
    stroke(
      [
        [x, y, from],
        [x, y, to],
      ],
      line('#5b3d1c', 4),
    ) +
    stroke(
      [
        [x, y, from],
        [x, y, to],
      ],
      line(bamboo, 2.2),
    );
  // Works like pole, but level: both ground points get the same height as their third coordinate.
  const rail = (from: readonly [number, number], to: readonly [number, number], height: number): string =>
    stroke(
      [
        [...from, height],
        [...to, height],
      ],
      line('#5b3d1c', 3.4),
    ) +
    stroke(
      [
        [...from, height],
        [...to, height],
      ],
      line(mix(bamboo, '#fff6dd', 0.25), 1.8),
    );
  // Only the front and the right side get a scaffold, the two that face the viewer. They meet at
  // the corner of right and front.
  const [left, front, right, back] = [-46, 36, 46, -34];
  // Planks lie 2 above the two lower rails, at 20 and 42, and stick out 7 toward the viewer.
  const planks = [22, 44].map((height) =>
    face(
      [
        [left, front, height],
        [right, front, height],
        [right, front + 7, height],
        [left, front + 7, height],
      ],
      { fill: '#a67a3c', stroke: '#5b3d1c' },
    ),
  );
  // Painted from back to front: the right side, the planks, then rails and poles of the front. The
  // corner pole is drawn once, with the front. Thirds of left and right space the four front poles
  // evenly, and the braces climb from the outer feet to the inner poles at the height of the
  // middle rail.
  return plot(`
    ${[back, 0].map((y) => pole(right, y)).join('')}
    ${[20, 42, 62].map((height) => rail([right, back], [right, front], height)).join('')}
    ${planks.join('')}
    ${[20, 42, 62].map((height) => rail([left, front], [right, front], height)).join('')}
    ${[left, left / 3, right / 3, right].map((x) => pole(x, front)).join('')}
    ${stroke(
      [
        [left, front, 0],
        [left / 3, front, 42],
      ],
      line(bamboo, 1.8),
    )}${stroke(
      [
        [right, front, 0],
        [right / 3, front, 42],
      ],
      line(bamboo, 1.8),
    )}`);
};
