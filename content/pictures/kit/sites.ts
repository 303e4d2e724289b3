/*
 * Each exported function here returns one finished SVG recipe: a terraced altar, a rock with
 * crystals of ore, or a timbered mine. They build their shapes as strings around the point 0, 0
 * and hand them to `picture`, which moves that point into the frame. The altar is put together
 * from the blocks, stairs, banner and shadow of the town kit, while the other two draw their
 * outlines directly. In all three the order of the strings is the order of painting, so later
 * parts cover earlier ones.
 */
import { mix, path } from '../look';
import type { Recipe } from '../picture';
import { banner, block, cast, stairs } from './town';

type Kind = 1 | 2 | 3 | 4;

/**
 * The origin lands at 65, 54: the middle of the width, with 54 units above it and 34 below.
 * Anything that rises therefore has a negative y in the drawings passed in.
 */
const picture = (svg: string): Recipe => ({
  width: 130,
  height: 88,
  outset: [18, 8, 8, 8],
  svg: `<g transform="translate(65 54)">${svg}</g>`,
});

const stone = '#d6c8a6';

/** An altar rises by one terrace with each kind, and so does the light over it. */
export function altar(kind: Kind): Recipe {
  const width = 34 + kind * 8;
  // A tier is 9 smaller than the one below it and starts 7 higher. Kind 4 gives the sizes 66, 57,
  // 48, 39 and 30; the top one is always 34 - kind, so the ellipse on it fits every altar.
  const tiers = Array.from({ length: kind + 1 }, (_, tier) => {
    const size = width - tier * 9;
    return block([0, 0], [size, size * 0.84, 7], mix(stone, '#b2493a', tier / (kind + 2)), tier * 7);
  });
  // Screen y of the top surface, negative because SVG counts downwards; kind 4 gives -35. The
  // ellipse, glow and flame are all placed from it.
  const top = -7 * (kind + 1);
  const glow = ['#8fd6ae', '#8cc4f5', '#cfa2ff', '#ffd06a'][kind - 1]!;
  const flags = kind < 3 ? '' : banner([-width / 2 + 4, width / 2 - 8], 30, '#a8321f');
  return picture(`
    ${cast([0, 0], width, width * 0.84)}${tiers.join('')}${stairs([0, (width * 0.84) / 2], 14, 7)}${flags}
    <ellipse cy="${top - 1}" rx="9" ry="4.5" fill="#3b2413" stroke="#e3bd48" stroke-width="1.4"/>
    <circle cy="${top - 9}" r="${13 + kind}" fill="${glow}" opacity="0.55" filter="url(#blur5)"/>
    ${path(`M0 ${top - 22 - kind} C5 ${top - 13} 7 ${top - 9} 5 ${top - 4} C3 ${top} -3 ${top} -5 ${top - 4} C-7 ${top - 9} -3 ${top - 12} 0 ${top - 22 - kind} Z`, { fill: mix(glow, '#ffffff', 0.45), stroke: mix(glow, '#3b2413', 0.4), 'stroke-width': 0.8 })}`);
}

/** Rock out of which ore grows: the better the kind, the more of it. */
export function vein(kind: Kind): Recipe {
  const ore = ['#b8763c', '#8da3b4', '#dfe7f0', '#f2c23e'][kind - 1]!;
  // Two facets share the upright edge below the tip, the left one light and the right one dark.
  // They narrow from 72% of the height: size 34 on foot 2 has its neck at -22.48 and its head at
  // -32.
  const crystal = (x: number, foot: number, size: number, lean: number): string => {
    const [half, tip] = [size * 0.22, x + lean];
    const head = foot - size;
    const neck = foot - size * 0.72;
    const edge = { stroke: mix(ore, '#1b1006', 0.6), 'stroke-width': 0.8, 'stroke-linejoin': 'round' };
    return (
      path(`M${x - half} ${foot} L${tip - half} ${neck} L${tip} ${head} L${tip} ${foot} Z`, {
        fill: mix(ore, '#ffffff', 0.4),
        ...edge,
      }) +
      path(`M${tip} ${foot} L${tip} ${head} L${tip + half} ${neck} L${x + half} ${foot} Z`, {
        fill: mix(ore, '#1b1006', 0.18),
        ...edge,
      })
    );
  };
  // Listed as x, foot, size and lean. Kind 1 takes the first two and kind 4 all five, so the
  // largest must stay first; the feet also descend the picture, which lets nearer crystals cover
  // farther ones.
  const crystals = [
    [-6, 2, 34, -4],
    [16, 6, 28, 6],
    [-26, 10, 24, -8],
    [34, 14, 20, 8],
    [4, 16, 22, 2],
  ] as const;
  return picture(`
    <ellipse cx="4" cy="22" rx="56" ry="10" fill="#1c1006" opacity="0.42" filter="url(#blur3)"/>
    ${path('M-54 22 L-44 0 L-28 -10 L-8 -20 L16 -12 L36 -2 L50 10 L56 22 L20 28 L-24 28 Z', { fill: '#7d6f5e', stroke: '#33261a', 'stroke-width': 1 })}
    ${path('M-8 -20 L16 -12 L36 -2 L50 10 L56 22 L20 28 L8 6 Z', { fill: '#5c4f41' })}
    ${path('M-44 0 L-28 -10 L-8 -20 L8 6 L-20 8 Z', { fill: '#a29480' })}
    ${crystals
      .slice(0, kind + 1)
      .map(([x, foot, size, lean]) => crystal(x, foot, size, lean))
      .join('')}`);
}

/** The colour of the ore by the quality of a mine. */
const ores = { 2: '#c07a3e', 3: '#6f86a3', 4: '#dfe7f0', 5: '#b98be6', 6: '#f2c23e', 7: '#ff8a4c' };

/** A timbered way into the mountain, and a wagon of what comes out of it. */
export function mine(quality: keyof typeof ores): Recipe {
  const ore = ores[quality];
  const [light, dark] = [mix(ore, '#ffffff', 0.45), mix(ore, '#1b1006', 0.45)];
  const beam = { fill: '#8a5a30', stroke: '#2d1a0c', 'stroke-width': 1 };
  const lump = (x: number, y: number, size: number): string =>
    path(
      `M${x - size} ${y} L${x - size * 0.6} ${y - size} L${x + size * 0.4} ${y - size * 1.2} L${x + size} ${y} Z`,
      { fill: ore, stroke: dark, 'stroke-width': 0.8, 'stroke-linejoin': 'round' },
    ) +
    path(`M${x - size * 0.6} ${y - size} L${x + size * 0.4} ${y - size * 1.2} L${x} ${y - size * 0.4} Z`, {
      fill: light,
    });
  const veins = [
    [-40, -2],
    [-26, -18],
    [30, -16],
    [44, 2],
    [8, -30],
  ] as const;
  // The wagon's body is painted after its three lumps and hides their lower edges, so they seem to
  // lie inside it.
  return picture(`
    <ellipse cx="4" cy="24" rx="60" ry="9" fill="#1c1006" opacity="0.42" filter="url(#blur3)"/>
    ${path('M-60 24 L-52 4 L-38 -10 L-24 -30 L-4 -40 L16 -36 L32 -20 L48 -6 L60 24 Z', { fill: '#7d6f5e', stroke: '#33261a', 'stroke-width': 1 })}
    ${path('M-4 -40 L16 -36 L32 -20 L48 -6 L60 24 L28 24 L22 -8 Z', { fill: '#5c4f41' })}
    ${path('M-52 4 L-38 -10 L-24 -30 L-4 -40 L-10 -22 L-30 -4 Z', { fill: '#a29480' })}
    ${veins.map(([x, y]) => lump(x, y, 5)).join('')}
    ${path('M-20 24 L-17 -10 Q0 -22 17 -10 L20 24 Z', { fill: '#140c07' })}
    ${path('M-24 24 L-20 -12 L-14 -12 L-17 24 Z', beam)}${path('M24 24 L20 -12 L14 -12 L17 24 Z', beam)}
    ${path('M-27 -10 L-25 -17 L25 -17 L27 -10 Z', beam)}
    ${path('M-10 24 L-4 4 M10 24 L4 4', { fill: 'none', stroke: '#b8a184', 'stroke-width': 1.6 })}
    ${lump(-6, 10, 7)}${lump(6, 10, 7)}${lump(0, 6, 7)}
    ${path('M-16 8 L16 8 L12 21 L-12 21 Z', { fill: '#6b4526', stroke: '#2d1a0c', 'stroke-width': 1 })}
    ${path('M-16 8 L16 8 L15 11 L-15 11 Z', { fill: '#c08b52' })}
    <circle cx="-8" cy="23" r="3.6" fill="#3b3b40" stroke="#15100c"/><circle cx="8" cy="23" r="3.6" fill="#3b3b40" stroke="#15100c"/>`);
}
