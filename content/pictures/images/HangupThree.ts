/*
 * Builds the pictures of the idle fight screen as recipes, once, when the module loads. Each
 * function stacks shapes from back to front in one SVG string, so the order of the lines decides
 * what covers what. Only the drum takes a parameter: it is drawn twice, at rest and pressed.
 */
import { cinnabar, disc, fade, gold, icon, line, mix, path, plate, shadow } from '../look';
import { mountains } from '../kit/landscape';
import type { Recipe } from '../picture';

const STUDS = 20;

/** A war drum from above: whoever strikes it calls the next enemy out. */
function drum(isPressed: boolean): Recipe {
  // The middle is half the size; the two must change together, because studs and highlight are
  // placed from the middle while the discs take the size.
  const [size, middle] = [112, 56];
  // Knows two tones only, lit up to a share of 0.5 and deep above it. The skin's gradient asks for
  // 0 and 1 and mixes its middle stop from both.
  const face = (share: number) =>
    isPressed
      ? mix(share > 0.5 ? cinnabar.deep : '#c23f28', '#000000', 0.18)
      : share > 0.5
        ? cinnabar.deep
        : '#d4502f';
  const studs = Array.from({ length: STUDS }, (_, index) => {
    // The half step keeps studs off the axes: with 20 studs they sit at 9, 27, 45 degrees and so
    // on.
    const angle = ((index + 0.5) * 2 * Math.PI) / STUDS;
    // A radius of 47.5 is the middle of the wooden ring, which runs from 52 down to 43. The first
    // stud lands at 102.9, 63.4.
    const [x, y] = [middle + Math.cos(angle) * 47.5, middle + Math.sin(angle) * 47.5].map((at) =>
      at.toFixed(1),
    );
    // The coordinates are strings after toFixed, so without Number the 0.8 would be appended as
    // text instead of moving the shade down.
    return `<circle cx="${x}" cy="${Number(y) + 0.8}" r="3" fill="#1a0d06"/><circle cx="${x}" cy="${y}" r="2.5" fill="url(#goldFace)"/>`;
  });
  return {
    width: size,
    height: size,
    outset: [5, 8, 11, 8],
    svg: `
      <defs>
        <radialGradient id="skin" cx="0.42" cy="0.32" r="0.78"><stop offset="0" stop-color="${face(0)}"/><stop offset="0.62" stop-color="${mix(face(0), face(1), 0.55)}"/><stop offset="1" stop-color="${face(1)}"/></radialGradient>
        ${fade('wood', '#6b2a16', '#3c150b', '#220c06')}
      </defs>
      ${shadow(size, size, middle, { drop: isPressed ? 2 : 5, blur: 3, opacity: 0.65 })}
      ${disc(size, 0, { fill: '#140b05' })}
      ${disc(size, 1.5, { fill: 'url(#goldLine)' })}
      ${disc(size, 4, { fill: 'url(#wood)' })}
      ${studs.join('')}
      ${disc(size, 13, { fill: '#1a0d06' })}
      ${disc(size, 14, { fill: 'url(#goldLine)' })}
      ${disc(size, 16, { fill: 'url(#skin)' })}
      ${disc(size, 18, line('#ffb48a', 1, { opacity: 0.35 }))}
      ${disc(size, 24, line(gold.light, 1, { opacity: 0.28 }))}
      <ellipse cx="${middle - 6}" cy="${middle - 20}" rx="27" ry="13" fill="#fff" opacity="${isPressed ? 0.03 : 0.1}"/>`,
  };
}

/** What the idle fight has brought lies in it. */
const chest = (): Recipe => ({
  width: 76,
  height: 66,
  outset: [2, 4, 6, 4],
  svg: `
    <g transform="translate(0 2.5)">${icon('open-treasure-chest', 38, 33, 70, { fill: '#120a04', opacity: 0.75, filter: 'url(#blur2)' })}</g>
    ${icon('open-treasure-chest', 38, 33, 70, { fill: '#3a2208', stroke: '#3a2208', 'stroke-width': 14, 'stroke-linejoin': 'round' })}
    ${icon('open-treasure-chest', 38, 33, 70, { fill: 'url(#goldFace)' })}`,
});

/** Hangs below a list of entries and folds it; points down. The room around it is for thumbs. */
const fold = (): Recipe => ({
  width: 60,
  height: 44,
  svg: `
    <g transform="translate(6 9)">
      ${shadow(48, 26, 13, { drop: 2, blur: 2, opacity: 0.5 })}
      ${plate(48, 26, 0, 13, { fill: 'url(#goldLine)' })}
      ${plate(48, 26, 1.5, 11.5, { fill: 'url(#ink)' })}
      ${path('M16 9.5 L24 16.5 L32 9.5', line(gold.light, 3, { 'stroke-linecap': 'round', 'stroke-linejoin': 'round' }))}
    </g>`,
});

/** Where the field of the fights ends: the crest of a dark hill. */
const ridge = (): Recipe => ({
  width: 640,
  height: 76,
  svg: `
    <defs>${fade('slope', '#2a2016', '#1c1510', ['#1c1510', 0])}</defs>
    ${mountains({ seed: 91, foot: 46, height: 44, pitch: 190, color: '#2a2016', mist: '#1c1510', depth: 30 }, 640)}
    <rect y="40" width="640" height="36" fill="url(#slope)"/>`,
});

export default {
  ridge: ridge(),
  fold: fold(),
  challenge: drum(false),
  challenge_pressed: drum(true),
  chest: chest(),
};
