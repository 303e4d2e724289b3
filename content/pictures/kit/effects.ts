/*
 * Builds short animations as sets of SVG pictures: blows, gathering light, a flying cut, a turning
 * glow, a beating sign and a war banner. Each effect hands `frames` a function of `share` and gets
 * back recipes keyed picture01, picture02 and so on. Nothing is carried over from one picture to
 * the next, so a part keeps its place only if the seeds it gives to `chance` do not depend on
 * `share`. `settle` and `point` supply the easing and the path coordinates that several effects
 * use.
 */
import type { Hero } from '../../heroes';
import { fade, gold, mix, path, qualityColors, written } from '../look';
import type { Quality, Recipe, Recipes } from '../picture';
import { chance } from './landscape';

/** Pictures of a motion in playing order; `share` runs from 0 to just below 1. */
export const frames = (count: number, frame: (share: number) => Recipe): Recipes =>
  Object.fromEntries(
    Array.from({ length: count }, (_, index) => [
      `picture${String(index + 1).padStart(2, '0')}`,
      frame(index / count),
    ]),
  );

const TURN = Math.PI * 2;
/**
 * Fast at first, then slowing: 0.5 already gives 0.875. Above 1 the result overshoots 1, so
 * callers that speed up `share` must cap it first.
 */
const settle = (share: number) => 1 - (1 - share) ** 3;
/**
 * Gives "x y" as path data wants it, which `attached` splits again at the space. One `middle`
 * serves both axes, so it fits square pictures only; y grows downwards, so angles run clockwise.
 */
const point = (middle: number, angle: number, radius: number) =>
  `${(middle + Math.cos(angle) * radius).toFixed(1)} ${(middle + Math.sin(angle) * radius).toFixed(1)}`;

/**
 * A picture that fills with url(#flash) has to put this into its own defs.
 */
const glowing = `
  <radialGradient id="flash"><stop offset="0" stop-color="#fffdf0"/><stop offset="0.25" stop-color="#ffe9a3" stop-opacity="0.95"/><stop offset="0.6" stop-color="#ff9a3c" stop-opacity="0.45"/><stop offset="1" stop-color="#e0401c" stop-opacity="0"/></radialGradient>`;

/** A blade's path: a crescent that is thickest in its middle. */
const crescent = (length: number, thickness: number) =>
  `M${-length} 0 Q0 ${-thickness * 2.2} ${length} 0 Q0 ${-thickness * 0.5} ${-length} 0 Z`;

/** Drops that fly off from a blow and get smaller on their way. */
function drops(share: number, size: number, count: number, reach: number, color: string): string {
  const away = settle(share);
  return Array.from({ length: count }, (_, index) => {
    // The seeds use `index` alone, so a drop flies in one direction through all pictures. The
    // offsets 20 and 40 keep the three seed ranges apart for up to 20 drops.
    const angle = (index / count + chance(index) * 0.06) * TURN;
    const distance = away * reach * (0.45 + chance(index + 20) * 0.55);
    const thick = (1 - share) * (1.5 + chance(index + 40) * 3.5);
    const [from, to] = [point(size / 2, angle, distance), point(size / 2, angle, distance + thick * 4)];
    return path(`M${from} L${to}`, {
      stroke: color,
      'stroke-width': thick.toFixed(2),
      'stroke-linecap': 'round',
    });
  }).join('');
}

/** A quick cut: the blade flashes across, sparks fly. */
export const cut = (): Recipes =>
  frames(8, (share) => {
    // The cap lets the blade reach its full 92 by the fifth picture, where `share` is 0.5. Without
    // it, `settle` would stretch the blade to about 141 in the last one.
    const length = 30 + settle(Math.min(share * 2.2, 1)) * 62;
    // A quadratic curve rises only half as far as its control point, so the crescent measures 0.85
    // of this value at its middle, 14.45 at the start.
    const thickness = 17 * Math.max(0, 1 - share * 1.05);
    const blade = (grow: number, look: Record<string, string | number>) =>
      `<g transform="translate(100 100) rotate(-38)">${path(crescent(length * grow, thickness * grow), look)}</g>`;
    // The flash fades out at two thirds of the motion; the clamp keeps its opacity from going
    // negative in the last two pictures. The blades go from largest to smallest, so the bigger
    // ones remain as a glowing rim.
    return {
      width: 200,
      height: 200,
      svg: `
        <defs>${glowing}</defs>
        <circle cx="100" cy="100" r="${(34 + settle(share) * 46).toFixed(1)}" fill="url(#flash)" opacity="${Math.max(0, 1 - share * 1.5).toFixed(2)}"/>
        ${drops(share, 200, 16, 88, '#ffcf6b')}
        ${blade(1.12, { fill: '#e2451f', filter: 'url(#blur3)', opacity: 0.9 })}${blade(1, { fill: '#ffd36a' })}${blade(0.86, { fill: '#fffdf0' })}`,
    };
  });

/** A heavy blow: ink bursts, a ring runs outwards. */
export const burst = (): Recipes =>
  frames(10, (share) => {
    const away = settle(share);
    const left = 1 - share;
    // Both calls use the same seeds, so the red strokes lie exactly on the dark ones, and their
    // smaller reach and thickness leave an ink edge around them.
    const splash = (color: string, reach: number, thickness: number) =>
      Array.from({ length: 19 }, (_, index) => {
        const angle = (index / 19 + chance(index + 3) * 0.04) * TURN;
        const from = away * reach * 0.25;
        const to = from + away * reach * (0.25 + chance(index + 60) * 0.45);
        return path(`M${point(100, angle, from)} L${point(100, angle, to)}`, {
          stroke: color,
          'stroke-width': (thickness * (0.4 + chance(index + 80)) * left).toFixed(1),
          'stroke-linecap': 'round',
        });
      }).join('');
    // The ring starts inside the flash, 16 against 24, but grows faster and leaves it from the
    // fourth picture on.
    return {
      width: 200,
      height: 200,
      svg: `
        <defs>${glowing}</defs>
        <g opacity="${Math.min(1, left * 1.4).toFixed(2)}">${splash('#1a0d06', 120, 15)}${splash('#c4391f', 94, 9)}</g>
        <circle cx="100" cy="100" r="${(24 + away * 60).toFixed(1)}" fill="url(#flash)" opacity="${(left ** 1.2).toFixed(2)}"/>
        <circle cx="100" cy="100" r="${(16 + away * 76).toFixed(1)}" fill="none" stroke="#ffe3a0" stroke-width="${(left * 7).toFixed(1)}" opacity="${left.toFixed(2)}"/>
        ${drops(share, 200, 20, 92, '#ffb44d')}`,
    };
  });

/** Strength gathers: a ring on the ground and light that rises from it. */
export const gather = (): Recipes =>
  frames(10, (share) => {
    // Full strength through the sixth picture, then down to 0.22 in the last.
    const left = Math.min(1, (1 - share) * 2.2);
    const streaks = Array.from({ length: 15 }, (_, index) => {
      const x = 100 + (index - 7) * 9.5;
      // The remainder sends a streak that has reached the top back to the ground. The sine in its
      // opacity is zero at both ends of the rise, which hides the jump.
      const rise = (share * 1.25 + chance(index)) % 1;
      const high = 26 + chance(index + 7) * 34;
      const y = 160 - rise * 120 - Math.abs(index - 7) * 2;
      return `<rect x="${(x - 1.3).toFixed(1)}" y="${(y - high).toFixed(1)}" width="2.6" height="${high.toFixed(1)}" rx="1.3" fill="url(#beam)" opacity="${(left * Math.sin(rise * Math.PI)).toFixed(2)}"/>`;
    });
    const ring = 30 + settle(share) * 52;
    const oval = (radius: number, look: string) =>
      `<ellipse cx="100" cy="160" rx="${radius.toFixed(1)}" ry="${(radius * 0.3).toFixed(1)}" ${look}/>`;
    return {
      width: 200,
      height: 200,
      svg: `
        <defs>${glowing}${fade('beam', ['#fff7d0', 0], '#fff1b3', ['#ffb638', 0])}</defs>
        ${oval(ring * 1.1, `fill="url(#flash)" opacity="${(left * 0.7).toFixed(2)}"`)}
        ${oval(ring, `fill="none" stroke="#ffd977" stroke-width="3.5" opacity="${left.toFixed(2)}"`)}
        ${oval(ring * 0.72, `fill="none" stroke="#fff3c4" stroke-width="1.5" opacity="${left.toFixed(2)}"`)}
        ${streaks.join('')}`,
    };
  });

/** A cut that flies through the air, to the right. */
export const flight = (): Recipes =>
  frames(6, (share) => {
    const hairs = Array.from({ length: 13 }, (_, index) => {
      const y = 40 + (index - 6) * 4.4;
      // Here the seed does change with the picture, so the tail flickers. Rounding turns `share`
      // back into the whole picture number, 0 to 5.
      const length = 46 + chance(index * 3 + Math.round(share * 6) * 17) * 58 - Math.abs(index - 6) * 4;
      const tip = 128 - Math.abs(index - 6) * 4.5;
      return path(`M${(tip - length).toFixed(1)} ${y.toFixed(1)} L${tip} ${y.toFixed(1)}`, {
        stroke: 'url(#tail)',
        'stroke-width': 4.8,
        'stroke-linecap': 'round',
      });
    });
    const edge = 'M108 6 Q158 40 108 74 Q138 40 108 6 Z';
    // The gradient needs userSpaceOnUse: a level line has a bounding box without height, and a
    // gradient measured by that box would not be painted.
    return {
      width: 160,
      height: 80,
      svg: `
        <defs><linearGradient id="tail" gradientUnits="userSpaceOnUse" x1="14" x2="130"><stop offset="0" stop-color="#ff8a2c" stop-opacity="0"/><stop offset="1" stop-color="#ffe7a0" stop-opacity="0.85"/></linearGradient></defs>
        ${hairs.join('')}
        ${path(edge, { fill: '#ff8a2c', stroke: '#ff8a2c', 'stroke-width': 7, filter: 'url(#blur3)', opacity: 0.9 })}
        ${path(edge, { fill: '#fffdf0', stroke: '#ffe08a', 'stroke-width': 1.5 })}`,
    };
  });

/** Light that turns behind a gift; the last picture leads back to the first. */
export const shine = ([core, light, rim] = ['#fff0b4', '#ffcd55', '#ffae2b']): Recipes =>
  frames(12, (share) => {
    // Wide and narrow beams alternate every 30 degrees, so the pattern repeats after 60. The turn
    // runs from 0 to 55 degrees, and the next step would be the first picture again.
    const beams = Array.from({ length: 12 }, (_, index) =>
      path(`M75 75 L${index % 2 ? 70 : 67} 6 H${index % 2 ? 80 : 83} Z`, {
        transform: `rotate(${(index * 30 + share * 60).toFixed(1)} 75 75)`,
      }),
    );
    // Each star shows for half of the loop, a quarter behind its neighbour; in the other half the
    // clamp shrinks it to a point.
    const stars = [0, 1, 2, 3].map((index) => {
      const size = 9 * Math.max(0, Math.sin((share + index / 4) * TURN));
      const [x, y] = [30 + chance(index + 2) * 90, 28 + chance(index + 12) * 90];
      return path(
        `M${x - size} ${y} Q${x} ${y} ${x} ${y - size} Q${x} ${y} ${x + size} ${y} Q${x} ${y} ${x} ${y + size} Q${x} ${y} ${x - size} ${y} Z`,
        { fill: '#fffbe4' },
      );
    });
    return {
      width: 150,
      height: 150,
      svg: `
        <defs><radialGradient id="beam" gradientUnits="userSpaceOnUse" cx="75" cy="75" r="74"><stop offset="0.1" stop-color="${core}" stop-opacity="0.9"/><stop offset="0.55" stop-color="${light}" stop-opacity="0.5"/><stop offset="1" stop-color="${rim}" stop-opacity="0"/></radialGradient></defs>
        <g fill="url(#beam)">${beams.join('')}</g><circle cx="75" cy="75" r="74" fill="url(#beam)" opacity="0.5"/>${stars.join('')}`,
    };
  });

/** A sign that hangs at the edge of a round piece, at this angle in degrees, and beats like a heart. */
export const attached = (sign: Recipe, angle: number): Recipes =>
  frames(8, (share) => {
    const [x, y] = point(55, (angle / 360) * TURN, 33).split(' ');
    // Swells to 1.55 at a quarter of the loop and rests at 1.35 through the second half.
    const scale = 1.35 + 0.2 * Math.max(0, Math.sin(share * TURN));
    // Transforms apply from right to left: the sign's point (12, 12) moves to the origin, is
    // scaled there and then placed, so the sign must be drawn around that point to beat in place.
    // Only its `svg` is used.
    return {
      width: 110,
      height: 110,
      svg: `<g transform="translate(${x} ${y}) scale(${scale.toFixed(2)}) translate(-12 -12)">${sign.svg}</g>`,
    };
  });

/** A hero's war banner, hanging from its pole and moved by the wind. */
export function banner(hero: Hero): Recipes {
  const color = qualityColors[hero.quality as Quality];
  // Longer names get smaller characters so that the column stays on the cloth: three at 25 take
  // about 75, two at 35 take 70.
  const size = hero.name.length > 2 ? 25 : 35;
  const shape = 'M28 22 H92 V110 L76 98 L60 112 L44 98 L28 110 Z';
  // The drawing is the same in all six pictures; only `sway` differs, so the wind depends on
  // whatever reads that value.
  return frames(6, (share) => ({
    width: 120,
    height: 140,
    below: pole,
    sway: share,
    svg: `
      <defs>${fade('dye', mix(color, '#ffffff', 0.12), mix(color, '#000000', 0.12), mix(color, '#000000', 0.34))}</defs>
      ${path(shape, { fill: 'url(#dye)', stroke: gold.light, 'stroke-width': 2, 'stroke-linejoin': 'round' })}
      ${written(hero.name, 60, 61, size, { down: 'true', fill: '#1a0f08', stroke: '#1a0f08', 'stroke-width': 3, opacity: 0.4 })}
      ${written(hero.name, 60, 60, size, { down: 'true', fill: '#fffaf0' })}`,
  }));
}

/**
 * Has the same size as the banner so that their coordinates match: the crossbar covers y 17 to 23,
 * and the cloth begins at 22. Being a const, it must be initialised before `banner` is first
 * called.
 */
const pole: Recipe = {
  width: 120,
  height: 140,
  svg: `
    <ellipse cx="60" cy="133" rx="34" ry="6" fill="#0b0704" opacity="0.5"/>
    <rect x="58" y="10" width="4" height="124" rx="2" fill="#3d2a18"/><rect x="58.6" y="10" width="1.2" height="124" fill="#8d6a3c"/>
    ${path('M60 0 L65 10 L60 16 L55 10 Z', { fill: 'url(#goldFill)', stroke: '#4a2d0c', 'stroke-width': 1 })}
    <rect x="22" y="17" width="76" height="6" rx="3" fill="#4a3018"/><rect x="22" y="17.8" width="76" height="1.4" fill="#a67c42"/>
    <circle cx="22" cy="20" r="3.6" fill="url(#goldFill)"/><circle cx="98" cy="20" r="3.6" fill="url(#goldFill)"/>`,
};
