/*
 * Makes the pictures of a battle: lettering, fighter cards, round pieces, effects and small marks.
 * The functions turn a text, quality, colour or size into a recipe, and the tables at the end hold
 * colours that suit them: a tone fits the colour triple of calligraphy, a side fits piece. Some
 * pictures are made to be laid on each other: rageFill has the size of piece, and its fire covers
 * the same disc as the face there, inset by 3.5. Filter and gradient ids are meant within one
 * recipe, as bristles stands for different filters in fighterCard and inkStroke.
 */
import {
  cinnabar,
  disc,
  fade,
  gold,
  icon,
  ink,
  line,
  mix,
  path,
  plate,
  qualityColors,
  shadow,
  written,
  type Attributes,
} from '../look';
import { all, type Quality, type Recipe } from '../picture';
import { rim } from './items';

/** Great brush strokes in the colour of light, cut out of the dark. */
export function calligraphy(
  text: string,
  size: number,
  [light, deep, edge]: [light: string, deep: string, edge: string],
  width = text.length * size,
): Recipe {
  // A fifth more than the letter size leaves room above and below the strokes. With two characters
  // at size 100 the picture is 200 by 120, unless the caller passes a width.
  const height = Math.round(size * 1.2);
  const [x, y] = [width / 2, height / 2];
  // Round joins keep the thick outlines from throwing spikes at the sharp corners of the glyphs.
  const round: Attributes = { 'stroke-linejoin': 'round' };
  // Four copies of the text lie on each other, widest first. Half of a stroke falls outside the
  // glyph, so at size 100 the blurred glow reaches 8 beyond it, the dark edge 5 and the pale one
  // 1.25; the edge also sits 3.5 lower, which gives the letters depth. The gradient face must come
  // last, or the outlines would cover it.
  return {
    width,
    height,
    outset: all(10),
    svg: `
      <defs>${fade('face', light, mix(light, deep, 0.35), deep)}</defs>
      ${written(text, x, y + 1, size, { ...round, fill: deep, stroke: deep, 'stroke-width': size * 0.16, filter: 'url(#blur3)', opacity: 0.7 })}
      ${written(text, x, y + size * 0.035, size, { ...round, fill: edge, stroke: edge, 'stroke-width': size * 0.1 })}
      ${written(text, x, y, size, { ...round, fill: '#fff7dc', stroke: '#fff7dc', 'stroke-width': size * 0.025 })}
      ${written(text, x, y, size, { fill: 'url(#face)' })}`,
  };
}

/** What a fighter stands for: the name on a stroke of the quality's colour, with room for life below. */
export const fighterCard = (quality: Quality): Recipe => {
  const color = qualityColors[quality];
  // The left 70 of the grid hold the coloured stroke, so a wider card stretches only the 36
  // between it and the right edge. The colour matrix sets green to a constant 0.5, which leaves
  // the displacement horizontal: bristles move by at most 35, half the scale. The stroke starts at
  // -50 so that this shift can't bare the left edge, and the clip cuts off what sticks out.
  return {
    width: 120,
    height: 60,
    grid: [12, 14, 12, 70],
    outset: [2, 4, 6, 4],
    svg: `
      <defs>
        ${rim('rim', quality)}
        <linearGradient id="stroke" gradientUnits="userSpaceOnUse" x1="0" x2="104"><stop offset="0" stop-color="${mix(color, '#ffffff', 0.1)}"/><stop offset="0.35" stop-color="${mix(color, ink.ground, 0.1)}"/><stop offset="1" stop-color="${mix(color, ink.ground, 0.7)}" stop-opacity="0"/></linearGradient>
        <filter id="bristles" color-interpolation-filters="sRGB" x="-10%" y="-10%" width="130%" height="120%"><feTurbulence type="fractalNoise" baseFrequency="0.012 0.16" numOctaves="3" seed="9"/><feColorMatrix values="1 0 0 0 0  0 0 0 0 0.5  0 0 0 0 0  0 0 0 0 1"/><feDisplacementMap in="SourceGraphic" scale="70" xChannelSelector="R" yChannelSelector="G"/></filter>
        ${fade('foot', ['#0b0704', 0], ['#0b0704', 0.1], ['#0b0704', 0.55])}
        <clipPath id="inside">${plate(120, 60, 2.5, 7)}</clipPath>
      </defs>
      ${shadow(120, 60, 9, { drop: 2, blur: 1, opacity: 0.55 })}
      ${plate(120, 60, 0, 9, { fill: 'url(#goldLine)' })}${plate(120, 60, 1.5, 7.5, { fill: '#0e0a06' })}
      <g clip-path="url(#inside)">
        <rect width="120" height="60" fill="url(#ink)"/>
        <rect x="-50" y="-10" width="136" height="80" fill="url(#stroke)" filter="url(#bristles)"/>
        <rect width="30" height="60" fill="url(#stroke)"/>
        <rect width="120" height="60" fill="url(#foot)"/>
        <rect x="2.5" y="2.5" width="115" height="1" fill="#fff" opacity="0.25"/>
      </g>`,
  };
};

/** A round piece for one warrior of an army, in the colour of the side. */
export const piece = (color: string): Recipe => ({
  width: 70,
  height: 70,
  outset: [2, 4, 6, 4],
  svg: `
    <defs><radialGradient id="face" cx="0.4" cy="0.3" r="0.85"><stop offset="0" stop-color="${mix(color, '#ffffff', 0.18)}"/><stop offset="0.5" stop-color="${mix(color, ink.ground, 0.35)}"/><stop offset="1" stop-color="${mix(color, ink.ground, 0.8)}"/></radialGradient></defs>
    ${shadow(70, 70, 35, { drop: 2, blur: 2, opacity: 0.55 })}
    ${disc(70, 0, { fill: 'url(#goldLine)' })}${disc(70, 2, { fill: '#0e0a06' })}${disc(70, 3.5, { fill: 'url(#face)' })}
    ${disc(70, 5.5, line(gold.light, 0.8, { opacity: 0.4 }))}`,
});

/** Rage that rises in a piece: fire from below, seen through a clip that grows. */
export const rageFill = (): Recipe => ({
  width: 70,
  height: 70,
  svg: `
    <defs>${fade('fire', ['#f08a2c', 0.55], ['#e2611f', 0.7], ['#c93313', 0.9])}</defs>
    ${disc(70, 3.5, { fill: 'url(#fire)' })}${disc(70, 2.5, line('#ffb13d', 3))}`,
});

/** One of many, on a small piece. */
export const soldier = (): Recipe => ({
  width: 40,
  height: 40,
  svg: icon('spears', 20, 20, 38, { fill: '#f7e9c8', stroke: '#1a0f08', 'stroke-width': 20 }),
});

/** Two names meet. */
export const versus = (): Recipe => ({
  width: 240,
  height: 150,
  outset: all(8),
  svg: `
    <g filter="url(#torn)">${path('M6 84 C60 66 110 70 130 60 C170 52 210 44 236 50 C220 66 236 74 214 82 C170 92 130 94 96 104 C60 110 24 108 6 84 Z', { fill: 'url(#cinnabar)', transform: 'translate(0 -6) rotate(-4 120 75)' })}</g>
    <defs><filter id="torn" x="-10%" y="-40%" width="120%" height="180%"><feTurbulence type="fractalNoise" baseFrequency="0.02 0.09" numOctaves="3" seed="4"/><feDisplacementMap in="SourceGraphic" scale="26" xChannelSelector="R" yChannelSelector="G"/></filter></defs>
    ${written('VS', 120, 76, 120, { fill: '#3d0e06', stroke: '#3d0e06', 'stroke-width': 12, 'stroke-linejoin': 'round' })}
    ${written('VS', 120, 73, 120, { fill: '#fff3cc', stroke: '#fff3cc', 'stroke-width': 2 })}
    ${written('VS', 120, 73, 120, { fill: 'url(#goldFill)' })}`,
});

/** A broad stroke of a wet brush that runs dry to the right, with a streak of cinnabar. */
export const inkStroke = (): Recipe => ({
  width: 640,
  height: 170,
  svg: `
    <defs><filter id="bristles" x="-15%" y="-30%" width="130%" height="160%"><feTurbulence type="fractalNoise" baseFrequency="0.006 0.11" numOctaves="4" seed="11"/><feDisplacementMap in="SourceGraphic" scale="120" xChannelSelector="R" yChannelSelector="G"/></filter></defs>
    <g filter="url(#bristles)">
      ${path('M-80 46 C120 26 420 36 600 58 L570 138 C400 158 140 160 -80 140 Z', { fill: '#0c0805', opacity: 0.93 })}
      ${path('M-80 146 C160 168 400 164 540 148 L520 160 C400 176 140 182 -80 160 Z', { fill: cinnabar.light })}
    </g>`,
});

/** A flash with four long rays. */
export const sparkle = (size: number): Recipe => {
  // The middle of the square on both axes; halo and rays are all placed from it.
  const half = size / 2;
  // Draws two crossed lenses, one lying and one standing. The first number is the reach of the
  // tips from the middle, the second the distance of the curve's control point; a quadratic curve
  // goes only half the way to it, so a thickness of 5 makes a ray 5 wide in all, 2.5 to each side.
  const ray = (long: number, thick: number) =>
    path(
      `M${half - long} ${half} Q${half} ${half - thick} ${half + long} ${half} Q${half} ${half + thick} ${half - long} ${half} Z M${half} ${half - long} Q${half - thick} ${half} ${half} ${half + long} Q${half + thick} ${half} ${half} ${half - long} Z`,
      { fill: '#fffbe6' },
    );
  // The blurred rays lie below the sharp ones and are longer and thicker: at size 100 they reach
  // 49 and the sharp ones 45, so a soft glow shows around the tips.
  return {
    width: size,
    height: size,
    svg: `
      <defs><radialGradient id="shine"><stop offset="0" stop-color="#fff6cf"/><stop offset="0.3" stop-color="#ffd978" stop-opacity="0.6"/><stop offset="1" stop-color="#ffb43a" stop-opacity="0"/></radialGradient></defs>
      <circle cx="${half}" cy="${half}" r="${half}" fill="url(#shine)"/>
      <g filter="url(#blur1)">${ray(half * 0.98, size * 0.05)}</g>${ray(half * 0.9, size * 0.028)}`,
  };
};

/** What lies on a fighter for some rounds. */
const buff = (symbol: string, color: string): Recipe => ({
  width: 24,
  height: 24,
  svg: `
    ${plate(24, 24, 0, 6, { fill: '#0e0a06' })}${plate(24, 24, 1, 5, { fill: color })}${plate(24, 24, 1.5, 4.5, line('#fff', 1, { opacity: 0.35 }))}
    ${icon(symbol, 12, 12, 20, { fill: '#fffaf0' })}`,
});

/**
 * The symbol is the same pale tint in each mark, so the colour of the plate and the shape have to
 * tell the states apart.
 */
export const buffs = {
  attack: buff('sword-brandish', '#c4572c'),
  defence: buff('shield', '#3f6f9c'),
  burn: buff('flame', '#d8701f'),
  poison: buff('poison-bottle', '#4f8f2f'),
  stun: buff('knocked-out-stars', '#a88a2c'),
  confusion: buff('misdirection', '#8450b8'),
  taunt: buff('angry-eyes', '#a8321f'),
};

/**
 * Each triple is light, deep, edge, in the order calligraphy takes apart: the face runs from the
 * first to the second, and the third outlines it. The satisfies check demands exactly three
 * colours, yet keeps the names as known keys, so a mistyped tone fails to compile.
 */
export const tones = {
  gold: ['#fff0b0', '#e39a24', '#6e1d0c'],
  blood: ['#ff9a78', '#c7301c', '#3b0a05'],
  fire: ['#ffe08a', '#ef6a1c', '#5a1405'],
  poison: ['#d6f58a', '#58a02c', '#17300a'],
  violet: ['#ecc9ff', '#8d4fc4', '#2a0f45'],
  ice: ['#f2fbff', '#6fb0da', '#12344c'],
  iron: ['#ffffff', '#a9b2ba', '#2a3036'],
  ash: ['#d9d5cb', '#7d776b', '#1d1a15'],
} satisfies Record<string, [string, string, string]>;

/**
 * One colour per side, in the form that piece takes; piece derives its lit and shaded tones from
 * it.
 */
export const sides = { own: '#3f7d9c', enemy: cinnabar.light };
