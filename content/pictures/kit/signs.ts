/*
 * Builds the small marks of the interface, from dots, stars and seals to currencies, envelopes and
 * pointers. Each function returns a fresh recipe from its arguments alone, so equal arguments give
 * the same picture. Shapes are stacked in the order of the string, often a dark or wider copy
 * first and the bright one over it, which leaves a rim. Fills such as goldFill and filters such as
 * blur2 are named but not defined in these recipes, so those ids have to exist where the svg is
 * drawn.
 */
import { cinnabar, disc, fade, gold, icon, ink, line, mix, path, plate, shadow, written } from '../look';
import { all, type Recipe } from '../picture';

/**
 * The second disc is inset by 2, so the pale one under it shows as a ring. The shadow's corner
 * radius of 11 is half the width, which makes it round as well.
 */
export const redDot = (): Recipe => ({
  width: 22,
  height: 22,
  outset: [1, 2, 3, 2],
  svg: `
    <defs><radialGradient id="drop" cx="0.38" cy="0.3" r="0.8"><stop offset="0" stop-color="#ff8a6a"/><stop offset="0.45" stop-color="#e23a25"/><stop offset="1" stop-color="#a81a10"/></radialGradient></defs>
    ${shadow(22, 22, 11, { drop: 1, blur: 1, opacity: 0.6 })}
    ${disc(22, 0, { fill: '#fbe6c4' })}${disc(22, 2, { fill: 'url(#drop)' })}`,
});

/**
 * Ten points, tips and notches by turns, clockwise from the top tip. For size 100 the first is
 * (50, 6) and the second about (63.8, 34). The middle lies at 0.53 of the height because a
 * five-pointed star reaches further up from its middle than down.
 */
const starPoints = (size: number, inner = 0.5) =>
  Array.from({ length: 10 }, (_, index) => {
    // Steps of 36 degrees; the quarter turn taken off puts index 0 at the top instead of at the
    // right.
    const angle = (index * Math.PI) / 5 - Math.PI / 2;
    const radius = (index % 2 === 0 ? 0.47 : 0.47 * inner) * size;
    return [size / 2 + Math.cos(angle) * radius, size * 0.53 + Math.sin(angle) * radius] as const;
  });

/** Cut like a gem: each ray has a light and a dark side. */
export function star(size: number, lit: boolean): Recipe {
  const points = starPoints(size);
  const outline = `M${points.map(([x, y]) => `${x.toFixed(2)} ${y.toFixed(2)}`).join('L')}Z`;
  // Both outline strokes are centred on the contour and their inner halves vanish under the sides.
  // For size 40 the edge is 3: the lighter line shows 1.5 outside the star, and the dark one
  // another 1.5 beyond it.
  const edge = size * 0.075;
  const sides = points.map(([x, y], index) => {
    // The remainder leads the last point back to the first, so the tenth triangle closes the star.
    // The 10 has to match the number of points.
    const [nextX, nextY] = points[(index + 1) % 10]!;
    // An even index starts at a tip and covers the side of the ray that follows clockwise, the
    // dark one; an odd index runs from a notch up to the next tip and is light.
    const color = index % 2 === 0 ? (lit ? '#f0b033' : '#4a4136') : lit ? '#ffe28a' : '#62584a';
    // Every triangle starts at the middle used by starPoints, so the 0.53 has to change in both
    // places. The thin stroke in the fill's own colour hides the seams between neighbours.
    return path(`M${size / 2} ${size * 0.53} L${x} ${y} L${nextX} ${nextY} Z`, {
      fill: color,
      stroke: color,
      'stroke-width': 0.3,
    });
  });
  return {
    width: size,
    height: size,
    outset: all(2),
    svg: `
      ${path(outline, { fill: '#2a1406', stroke: lit ? '#7a3e08' : '#241c13', 'stroke-width': edge * 2, 'stroke-linejoin': 'round' })}
      ${path(outline, line(lit ? '#e89a24' : '#4a4136', edge, { 'stroke-linejoin': 'round' }))}
      ${sides.join('')}`,
  };
}

/** A seal of a few characters, cut into cinnabar by hand. */
export const seal = (text: string, width = 28, height = width, size = width * 0.76): Recipe => ({
  width,
  height,
  outset: all(1),
  svg: `
    <g filter="url(#carved)">
      ${plate(width, height, 0.5, width * 0.14, { fill: 'url(#cinnabar)' })}
      ${plate(width, height, 1.8, width * 0.1, line('#f6dcb4', width * 0.03, { opacity: 0.55 }))}
      ${text && written(text, width / 2, height / 2, size, { fill: '#fbeed2', ...(height > width ? { down: 'true' as const } : {}) })}
    </g>`,
});

/** A small plate for a single letter or number. */
export const badge = (): Recipe => ({
  width: 24,
  height: 24,
  grid: all(7),
  outset: all(1),
  svg: `
    ${plate(24, 24, -0.5, 6, { fill: '#140b05', opacity: 0.6 })}
    ${plate(24, 24, 0.5, 5, { fill: 'url(#goldLine)' })}${plate(24, 24, 1.75, 4, { fill: 'url(#ink)' })}`,
});

/** Light that runs over a button whose reward waits. */
export const glare = (): Recipe => ({
  width: 120,
  height: 60,
  grid: [18, 18, 20, 18],
  outset: all(5),
  svg: `
    ${plate(120, 60, 0, 11, line('#ffe08a', 6, { filter: 'url(#blur2)', opacity: 0.95 }))}
    ${plate(120, 60, 1, 10, { fill: '#fff0bf', opacity: 0.45 })}`,
});

/** A round gold ring that glows. */
export const litRing = (size: number): Recipe => ({
  width: size,
  height: size,
  outset: all(7),
  svg: `
    ${disc(size, 2, line('#ffc94d', 6, { filter: 'url(#blur3)' }))}
    ${disc(size, 2, line('#ffe9a8', 3))}${disc(size, 2, line('url(#goldFill)', 1.2))}`,
});

/** "Done", stamped across what was taken. */
export const stamp = (text: string): Recipe => ({
  width: 104,
  height: 52,
  outset: [4, 2, 4, 2],
  svg: `
    <g transform="rotate(-8 52 26)" filter="url(#carved)">
      ${plate(96, 40, 0, 6, line('#b8321f', 3, { transform: 'translate(4 6)' }))}
      ${plate(96, 40, 4, 3, line('#b8321f', 1, { transform: 'translate(4 6)' }))}
      ${written(text, 52, 26, 25, { hand: 'brush', fill: '#b8321f' })}
    </g>`,
});

/** Its border alone, for other words. */
export const stampBorder = (): Recipe => ({
  width: 100,
  height: 52,
  grid: [16, 16, 16, 16],
  svg: `<g filter="url(#carved)">
      ${plate(96, 48, 0, 6, line('#b8321f', 3, { transform: 'translate(2 2)' }))}
      ${plate(96, 48, 4, 3, line('#b8321f', 1, { transform: 'translate(2 2)' }))}
    </g>`,
});

/**
 * The bow is stroked twice, 7 wide in dark and 3.6 in gold, which leaves a rim of 1.7 on either
 * side. Its ends at y 17 disappear under the body, which starts at 15 and so must be painted
 * later.
 */
export const padlock = (): Recipe => ({
  width: 30,
  height: 34,
  outset: all(2),
  svg: `
    ${path('M8 17 V11 a7 7 0 0 1 14 0 V17', line('#241408', 7))}
    ${path('M8 17 V11 a7 7 0 0 1 14 0 V17', line('url(#goldFill)', 3.6))}
    <rect x="2" y="15" width="26" height="18" rx="4" fill="#241408"/>
    <rect x="3.5" y="16.5" width="23" height="15" rx="3" fill="url(#goldFill)"/>
    <rect x="4.5" y="17.2" width="21" height="1.4" rx="0.7" fill="#fff8dc" opacity="0.8"/>
    ${path('M15 21 a2.6 2.6 0 0 1 1.5 4.7 L17.2 29 H12.8 L13.5 25.7 A2.6 2.6 0 0 1 15 21 Z', { fill: '#3d240c' })}`,
});

/** An arrow head with a tail like a brush stroke; it points to the right. */
export const arrow = (): Recipe => {
  // Used for both layers: the stroke of 3 widens the dark copy by 1.5 all round, and the gold copy
  // without a stroke leaves that as its rim.
  const d = 'M1 13 C9 10 16 10 23 10.5 L19 3 L39 13.5 L19 24 L23 16.5 C15 16 8 16 1 13 Z';
  return {
    width: 40,
    height: 27,
    outset: all(2),
    svg:
      path(d, { fill: '#2a1406', stroke: '#2a1406', 'stroke-width': 3, 'stroke-linejoin': 'round' }) +
      path(d, { fill: 'url(#goldFill)' }),
  };
};

/** A circle written with one stroke of a dry brush; it turns while something loads. */
export function loadingRing(): Recipe {
  // The hairs of the brush are 22 arcs with radii from 33 to about 46. They lie 0.62 apart but are
  // 0.95 wide, so neighbours overlap, and their differing opacity and ends make the stroke look
  // dry.
  const hairs = Array.from({ length: 22 }, (_, index) => {
    const radius = 33 + index * 0.62;
    // A large multiple of a sine, of which only the fraction is kept: a scattered value from 0 up
    // to but below 1 that depends on the index alone, so the ring looks the same each time it is
    // drawn.
    const wobble = Math.sin(index * 12.9898) * 43758.5453;
    const ragged = wobble - Math.floor(wobble);
    // Hairs get shorter with their distance from index 9, by 2 degrees a step. Index 0 has ragged
    // = 0 and so spans 290 - 18 = 272 degrees. The sweep stays below 340, which keeps a gap in the
    // ring.
    const length = 290 + ragged * 50 - Math.abs(index - 9) * 2;
    return arc(50, radius, 20 + ragged * 8, length, { opacity: 0.55 + ragged * 0.45, 'stroke-width': 0.95 });
  });
  // One blurred black arc lies under all hairs. With radius 40 and width 13 it covers 33.5 to
  // 46.5, nearly the same band as theirs.
  return {
    width: 100,
    height: 100,
    outset: all(2),
    svg: `<g filter="url(#blur2)" opacity="0.5">${arc(50, 40, 24, 300, { stroke: '#000', 'stroke-width': 13 })}</g>${hairs.join('')}`,
  };
}

/**
 * Angles are in degrees, from the right and clockwise, since y grows downwards. The sweep has to
 * stay above 0 and below 360: at a full turn both ends fall on one point, and svg then draws
 * nothing.
 */
function arc(
  middle: number,
  radius: number,
  from: number,
  sweep: number,
  look: Record<string, string | number>,
) {
  const at = (degrees: number) => {
    const angle = (degrees * Math.PI) / 180;
    return `${(middle + Math.cos(angle) * radius).toFixed(2)} ${(middle + Math.sin(angle) * radius).toFixed(2)}`;
  };
  // Two arcs of this radius run clockwise or back between the ends, so the flag must ask for the
  // long one above 180 degrees. The caller's look is spread last and replaces the gold line's
  // values, as the black shadow of the loading ring does.
  return path(`M${at(from)} A${radius} ${radius} 0 ${sweep > 180 ? 1 : 0} 1 ${at(from + sweep)}`, {
    ...line(gold.light, 1),
    ...look,
  });
}

/**
 * The tick reaches x = 39, beyond the box of 36, and needs the outset for that. It is a constant
 * declared further down, which works because this body runs only when called, after the module has
 * loaded.
 */
export const checkBox = (checked: boolean): Recipe => ({
  width: 36,
  height: 36,
  outset: [3, 5, 2, 2],
  svg: `
    ${plate(36, 36, 0, 7, { fill: gold.dark })}
    ${plate(36, 36, 1.5, 5.5, { fill: 'url(#row)' })}
    ${plate(36, 36, 2.5, 5, line('#6b4d1c', 2, { opacity: 0.25 }))}
    ${checked ? tick(0, 0) : ''}`,
});

/** A tick as a brush makes it. */
const tick = (x: number, y: number) =>
  path('M7 18 C10 19 13 23 15 28 C20 16 27 7 39 0 C31 10 23 21 17 33 C15 35 13 35 12 32 C11 27 9 22 7 18 Z', {
    fill: 'url(#cinnabar)',
    stroke: cinnabar.dark,
    'stroke-width': 0.6,
    transform: `translate(${x} ${y})`,
  });

/**
 * The tick's shape spans x from 7 to 39; moved by -3 it lies between 4 and 36, centred in the
 * width of 40.
 */
export const tickMark = (): Recipe => ({ width: 40, height: 36, svg: tick(-3, 0) });

/** A white symbol with a dark edge, readable on any ground. */
export const symbol = (name: string, size: number, color = '#fff6e0'): Recipe => ({
  width: size,
  height: size,
  outset: all(2),
  svg:
    icon(name, size / 2, size / 2, size, {
      fill: '#1b0f06',
      stroke: '#1b0f06',
      'stroke-width': 1400 / size,
      'stroke-linejoin': 'round',
      opacity: 0.85,
    }) + icon(name, size / 2, size / 2, size, { fill: color }),
});

/** The three currencies beside their amounts. */
export const coin = (): Recipe => {
  // A coin in a field of 20 with its middle at (10, 10). The square hole is painted in the colour
  // of the rim, not cut out, so nothing behind the coin shows through it.
  const one = (x: number, y: number) => `<g transform="translate(${x} ${y})">
    <circle cx="10" cy="10" r="9.8" fill="#3c3a3a"/><circle cx="10" cy="10" r="8.6" fill="url(#silver)"/>
    <circle cx="10" cy="10" r="6.9" fill="none" stroke="#7f8790" stroke-width="0.9"/>
    <rect x="7.2" y="7.2" width="5.6" height="5.6" rx="0.6" fill="#3c3a3a"/>
    <path d="M3.5 7 a7.4 7.4 0 0 1 5 -4.6" fill="none" stroke="#fff" stroke-width="1.3" stroke-linecap="round"/></g>`;
  // The gradient is defined once for both coins. The lower left one is drawn second and covers
  // part of the other.
  return {
    width: 32,
    height: 32,
    svg: `<defs>${fade('silver', '#ffffff', '#c9d2dc', '#8b97a5')}</defs>${one(10.5, 2)}${one(1.5, 10)}`,
  };
};

/**
 * A dark silhouette with a stroke gives the rim, then come body and top. The body's upper edge and
 * the top's lower edge are the same curve between (10, 14) and (22, 14) in opposite directions, so
 * change them together or a gap opens.
 */
export const ingot = (): Recipe => ({
  width: 32,
  height: 32,
  svg: `
    ${path('M1.5 12 C4 14 8 14.5 10 14 C10.5 8.5 13 6 16 6 C19 6 21.5 8.5 22 14 C24 14.5 28 14 30.5 12 C31 19 27 26.5 16 26.5 C5 26.5 1 19 1.5 12 Z', { fill: '#5a2f06', stroke: '#5a2f06', 'stroke-width': 2, 'stroke-linejoin': 'round' })}
    ${path('M1.5 12 C4 14 8 14.5 10 14 C13 16.5 19 16.5 22 14 C24 14.5 28 14 30.5 12 C31 19 27 26.5 16 26.5 C5 26.5 1 19 1.5 12 Z', { fill: 'url(#goldFill)' })}
    ${path('M10 14 C10.5 8.5 13 6 16 6 C19 6 21.5 8.5 22 14 C19 16.5 13 16.5 10 14 Z', { fill: '#ffe9a0' })}
    ${path('M12.5 11.5 C13 9.3 14.3 8.2 16 8', line('#fff', 1.3, { 'stroke-linecap': 'round' }))}
    ${path('M4.5 17.5 C6.5 21.5 10.5 23.7 15 24', line('#fff6cf', 1.3, { 'stroke-linecap': 'round', opacity: 0.8 }))}`,
});

export function gem(): Recipe {
  // Five facets between y 5 and 12 and three that meet at the tip (16, 28) fill the outline
  // without gaps. They share corners with each other and with the outline, so a moved corner has
  // to move in every path that uses it.
  const facets: [string, string][] = [
    ['M8 5 L12 12 L2 12 Z', '#b8ecff'],
    ['M8 5 H16 L12 12 Z', '#e9fbff'],
    ['M16 5 H24 L20 12 Z', '#9fdcf5'],
    ['M16 5 L20 12 H12 Z', '#c9f2ff'],
    ['M24 5 L30 12 H20 Z', '#5fb4dc'],
    ['M2 12 H12 L16 28 Z', '#6cc4ea'],
    ['M12 12 H20 L16 28 Z', '#a5e3fa'],
    ['M20 12 H30 L16 28 Z', '#3686b8'],
  ];
  // The dark outline's stroke of 2.6 stands out 1.3 around the stone, while the facets cover its
  // inner half.
  return {
    width: 32,
    height: 32,
    svg:
      path('M8 5 H24 L30 12 L16 28 L2 12 Z', {
        fill: '#123a52',
        stroke: '#123a52',
        'stroke-width': 2.6,
        'stroke-linejoin': 'round',
      }) + facets.map(([d, fill]) => path(d, { fill, stroke: fill, 'stroke-width': 0.3 })).join(''),
  };
}

/** A stone base that figures stand on. */
export const pedestal = (): Recipe => ({
  width: 131,
  height: 64,
  svg: `
    <ellipse cx="65.5" cy="37" rx="64" ry="26" fill="#0b0704" opacity="0.5"/>
    <ellipse cx="65.5" cy="34" rx="60" ry="24" fill="url(#goldLine)"/>
    <ellipse cx="65.5" cy="33" rx="58" ry="22.5" fill="${ink.ground}"/>
    <ellipse cx="65.5" cy="29" rx="58" ry="22.5" fill="url(#ink)" stroke="${mix(gold.dark, ink.ground, 0.3)}"/>
    <ellipse cx="65.5" cy="29" rx="47" ry="17" ${'fill="none"'} stroke="${gold.plain}" opacity="0.5"/>`,
});

/** Light behind something that is won or ready. */
export const rays = (size: number): Recipe => {
  // Twelve wedges, 30 degrees apart, wide and narrow by turns. Their outer ends are 14 or 8 wide
  // whatever the size, so on a small picture they run into each other: at size 40 the ends are
  // only about 9 apart.
  const beams = Array.from({ length: 12 }, (_, index) => {
    const width = index % 2 === 0 ? 7 : 4;
    return `<path d="M${size / 2} ${size / 2} L${size / 2 - width} 2 H${size / 2 + width} Z" transform="rotate(${index * 30} ${size / 2} ${size / 2})"/>`;
  });
  // The gradient is measured in the picture's units, so that all beams fade from the same middle.
  // They are turned around that very point, which leaves the fade unchanged for each of them.
  return {
    width: size,
    height: size,
    isSoft: true,
    svg: `
      <defs>
        <radialGradient id="beam" gradientUnits="userSpaceOnUse" cx="${size / 2}" cy="${size / 2}" r="${size / 2}"><stop offset="0" stop-color="#fff1b8" stop-opacity="0.95"/><stop offset="0.4" stop-color="#ffd35e" stop-opacity="0.5"/><stop offset="0.72" stop-color="#ffc040" stop-opacity="0.14"/><stop offset="1" stop-color="#ffb52e" stop-opacity="0"/></radialGradient>
      </defs>
      <g fill="url(#beam)" filter="url(#blur1)">${beams.join('')}</g>
      <circle cx="${size / 2}" cy="${size / 2}" r="${size / 2}" fill="url(#beam)" opacity="0.75"/>`,
  };
};

/** A gift of money: red paper with a gold seal. */
export const envelope = (): Recipe => ({
  width: 60,
  height: 80,
  outset: [2, 4, 6, 4],
  svg: `
    ${shadow(60, 80, 6, { drop: 3, blur: 2, opacity: 0.5 })}
    ${plate(60, 80, 0, 6, { fill: 'url(#cinnabar)' })}
    ${path('M0 6 a6 6 0 0 1 6 -6 H54 a6 6 0 0 1 6 6 V22 Q30 44 0 22 Z', { fill: cinnabar.light })}
    ${path('M0 22 Q30 44 60 22', line('url(#goldLine)', 1.5))}
    <circle cx="30" cy="34" r="12" fill="url(#goldFace)"/>
    ${written('福', 30, 34, 17, { fill: cinnabar.deep, hand: 'bold' })}
    ${plate(60, 80, 2.5, 4, line(gold.light, 1, { opacity: 0.5 }))}`,
});

/** A larger one, with room for who gives it and what has become of it. */
export const largeEnvelope = (body = 'url(#cinnabar)', flap: string = cinnabar.light): Recipe => ({
  width: 142,
  height: 162,
  outset: [4, 6, 10, 6],
  svg: `
    ${shadow(142, 162, 10, { drop: 4, blur: 5, opacity: 0.5 })}
    ${plate(142, 162, 0, 10, { fill: body })}
    ${written('福', 71, 116, 62, { fill: flap, opacity: 0.55, hand: 'bold' })}
    ${path('M0 10 a10 10 0 0 1 10 -10 H132 a10 10 0 0 1 10 10 V34 Q71 74 0 34 Z', { fill: flap })}
    ${path('M0 34 Q71 74 142 34', line('url(#goldLine)', 2.5))}
    ${plate(142, 162, 4, 7, line(gold.light, 1.5, { opacity: 0.6 }))}`,
});

/** Points at what is to be tapped, with a finger that ends near the upper left corner. */
export const pointingHand = (): Recipe => ({
  width: 84,
  height: 84,
  outset: all(4),
  svg: `
    <g transform="rotate(180 42 42)">
      ${icon('pointing', 42, 42, 84, { fill: '#1b0f06', stroke: '#1b0f06', 'stroke-width': 34, 'stroke-linejoin': 'round' })}
      ${icon('pointing', 42, 42, 84, { fill: 'url(#goldFace)' })}
    </g>`,
});

/** Leads from one round of a bracket down to the next; mirrored, it leads up. The way of who has won is lit. */
export const bracketLine = (isWon: boolean): Recipe => ({
  width: 16,
  height: 40,
  grid: [8, 0, 8, 0],
  svg: path('M0 2 H6 Q8 2 8 4 V36 Q8 38 10 38 H16', line(isWon ? '#c4452d' : '#b99b63', isWon ? 4 : 2)),
});
