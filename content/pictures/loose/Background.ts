/*
 * Builds the full-screen backdrops, the logo and the adviser's picture as recipes, that is a size
 * plus SVG text put together from kit pieces. All of it runs once when the module loads, and the
 * default export maps file names to the results. In an SVG later elements cover earlier ones, so
 * the order inside each template is the depth order: sky or paper first, far ranges before near
 * ones, darkening washes near the end. The fields list must hold at least four entries, because
 * indexes 0, 2 and 3 are read without a check.
 */
import { fade, icon, ink, mix, qualityColors, written, type Attributes } from '../look';
import { piece } from '../kit/battle';
import { battlefield, field, fields } from '../kit/fields';
import { birds, mistBank, mountains, sun } from '../kit/landscape';
import { seal } from '../kit/signs';
import type { Recipe, Recipes } from '../picture';

/**
 * Size shared by login, home and both outcomes. The logo and the world map take only the width and
 * set heights of their own, 256 and 786.
 */
const [width, height] = [640, 1136];

/**
 * Dawn over misty peaks; the lower half is dark ground for what is chosen there. Above and below it ends in the colour
 * of the page, which shows there on long phones.
 */
const login = (): Recipe => ({
  width,
  height,
  svg: `
    <defs>
      <linearGradient id="sky" x1="0" y1="0" x2="0" y2="1">
        <stop offset="0" stop-color="#57452f"/><stop offset="0.07" stop-color="#957a53"/><stop offset="0.18" stop-color="#d3bb8c"/><stop offset="0.34" stop-color="#ecd9b0"/><stop offset="0.5" stop-color="#e2c590"/><stop offset="1" stop-color="#b08a56"/>
      </linearGradient>
      <linearGradient id="ground" x1="0" y1="0" x2="0" y2="1">
        <stop offset="0" stop-color="#1b1510" stop-opacity="0"/><stop offset="0.16" stop-color="#1b1510" stop-opacity="0.82"/><stop offset="0.4" stop-color="#19120c"/><stop offset="0.8" stop-color="#130d08"/><stop offset="1" stop-color="${ink.dark}"/>
      </linearGradient>
      ${fade('night', ink.dark, [ink.dark, 0.5], [ink.dark, 0.15], [ink.dark, 0])}
      <radialGradient id="dusk" cx="0.5" cy="0.3" r="0.75"><stop offset="0.55" stop-color="#2a1d10" stop-opacity="0"/><stop offset="1" stop-color="#2a1d10" stop-opacity="0.6"/></radialGradient>
    </defs>
    <rect width="${width}" height="${height}" fill="url(#sky)"/>
    ${sun(518, 196, 60)}
    ${mountains({ seed: 3, foot: 500, height: 170, pitch: 92, color: '#b79d72', mist: '#e9d5aa', depth: 40 }, width)}
    ${mistBank(180, 470, 620, 90, '#f3e4c0', 0.8)}
    ${mountains({ seed: 14, foot: 580, height: 235, pitch: 118, color: '#7d6646', mist: '#e2c996', depth: 50 }, width)}
    ${mistBank(470, 560, 700, 110, '#efdcb2', 0.85)}
    ${mountains({ seed: 22, foot: 690, height: 250, pitch: 150, color: '#3f3020', mist: '#c4a670', depth: 70 }, width)}
    ${mistBank(150, 660, 760, 120, '#dcc08a', 0.6)}
    ${mountains({ seed: 37, foot: 780, height: 170, pitch: 210, color: '#1d150e', mist: '#1d150e', depth: 120 }, width)}
    ${birds(
      [
        [330, 420, 13],
        [362, 404, 10],
        [388, 418, 8],
        [300, 402, 7],
      ],
      '#3a2b1b',
    )}
    ${icon('pagoda', 187, 622, 54, { fill: '#1d150e' })}
    <rect width="${width}" height="${height}" fill="url(#dusk)"/>
    <rect width="${width}" height="150" fill="url(#night)"/>
    <rect y="620" width="${width}" height="516" fill="url(#ground)"/>`,
});

/** The game's name in brush script, and its seal. */
function logo(): Recipe {
  // Sign, middle x, middle y and size, before the group's shift and scale. The last sign has its
  // middle at 192, which becomes 192 * 0.92 + 10 = 186.6; half its size adds 60.7, so it ends near
  // 247, inside the height of 256.
  const signs: [string, number, number, number][] = [
    ['霜', 246, 64, 134],
    ['岚', 386, 60, 122],
    ['纪', 248, 190, 126],
    ['元', 388, 192, 132],
  ];
  // Writes the four signs in one look, so that the passes below lie exactly on top of each other.
  const all = (look: Attributes) =>
    signs.map(([sign, x, y, size]) => written(sign, x, y, size, look)).join('');
  // Common to both glow passes, which add their own stroke width, blur and opacity. Round joins
  // keep such thick strokes from growing spikes at sharp corners.
  const light = { fill: '#fff3d4', stroke: '#fff3d4', 'stroke-linejoin': 'round' };
  // The wide faint glow comes first, the tighter one over it and the dark ink last; in another
  // order the glow would veil the signs.
  return {
    width,
    height: 256,
    svg: `
      <g transform="translate(26 10) scale(0.92)">
        ${all({ ...light, 'stroke-width': 14, filter: 'url(#blur5)', opacity: 0.7 })}
        ${all({ ...light, 'stroke-width': 5, filter: 'url(#blur2)', opacity: 0.85 })}
        ${all({ fill: '#140e09' })}
        <g transform="translate(474 150)">${seal('三国', 44, 88).svg}</g>
      </g>`,
  };
}

/** The adviser who explains what to do next. */
const adviser = (): Recipe => {
  // Only the drawing of the piece is used, not its size, since the group below scales it by 1.54.
  // The fan turns about 35, 35, its own middle, so it flips in place and lands at about 60, 58 of
  // the 120 square.
  const { svg } = piece(qualityColors[6]);
  return {
    width: 120,
    height: 120,
    svg: `<g transform="translate(6 4) scale(1.54)">${svg}<g transform="rotate(180 35 35)">${icon('handheld-fan', 35, 35, 46, { fill: 'url(#pearl)' })}</g></g>`,
  };
};

/** Behind the home screen: a field for the fights above; below, night over the hills for everything else. */
const home = (): Recipe => ({
  width,
  height,
  svg: `
    <defs>${fade('nightfall', ['#1c1510', 0], '#1c1510')}${fade('night', '#1c1510', '#130e09')}</defs>
    <rect width="${width}" height="${height}" fill="url(#night)"/>
    ${field(fields[0]!, 350)}
    <rect y="270" width="${width}" height="80" fill="url(#nightfall)"/>
    ${mountains({ seed: 71, foot: 640, height: 210, pitch: 120, color: '#3d3021', mist: '#1c1510', depth: 60 }, width)}
    ${mountains({ seed: 83, foot: 860, height: 260, pitch: 170, color: '#33281b', mist: '#17110c', depth: 90 }, width)}
    ${mountains({ seed: 94, foot: 1090, height: 230, pitch: 200, color: '#2a2016', mist: '#130e09', depth: 46 }, width)}`,
});

/** Behind the end of a battle: evening glow for the victor, cold mist for the beaten. */
const outcome = (won: boolean): Recipe => ({ width, height, svg: field(fields[won ? 2 : 3]!, height) });

/** The land from above, as on a long scroll: range behind range on rice paper, with mist for the plains. */
function world(): Recipe {
  // Height of the map. The last range has its foot at 760, which leaves 26 below it.
  const high = 786;
  // Rows run from the top down, so each later range is painted over the one behind it.
  const ranges = [0, 1, 2, 3, 4, 5].map((row) => {
    const foot = 150 + row * 122;
    // The share runs from 0 in the first row to 1 in the sixth, so ranges darken towards the
    // viewer. With another number of rows the divisor must change too, or the last colour is
    // missed or overshot.
    const color = mix('#a08a64', '#5d4a33', row / 5);
    return (
      mountains(
        {
          seed: 101 + row * 9,
          foot,
          height: 96 + row * 9,
          pitch: 84 + row * 9,
          color,
          mist: '#e7d6ae',
          depth: 26,
        },
        width,
      ) + mistBank(row % 2 === 0 ? 180 : 470, foot + 12, 640, 76, '#f1e5c6', 0.85)
    );
  });
  // The worn edge goes on after the ranges so that it darkens them together with the paper.
  // Joining with an empty string keeps the commas of a plain array out of the SVG.
  return {
    width,
    height: high,
    svg: `
      <defs>
        ${fade('scroll', '#d9c397', '#ecdfbf', '#e6d5ad', '#d3bb88')}
        <radialGradient id="worn" cx="0.5" cy="0.5" r="0.75"><stop offset="0.6" stop-color="#6b4a1f" stop-opacity="0"/><stop offset="1" stop-color="#6b4a1f" stop-opacity="0.4"/></radialGradient>
      </defs>
      <rect width="${width}" height="${high}" fill="url(#scroll)"/>
      ${ranges.join('')}
      <rect width="${width}" height="${high}" fill="url(#worn)"/>`,
  };
}

/**
 * File names count from 1 but battlefield takes an index from 0, so battle1.jpg shows the first
 * field.
 */
const battles = Object.fromEntries(fields.map((_, index) => [`battle${index + 1}.jpg`, battlefield(index)]));

/**
 * The battles are spread last, so a generated name equal to one listed above would replace it.
 */
export default {
  'login.png': login(),
  'logo.png': logo(),
  'background.jpg': home(),
  'world.jpg': world(),
  'zhiyin.png': adviser(),
  'backgroundAnim1.jpg': outcome(true),
  'backgroundAnim1-1.jpg': outcome(false),
  ...battles,
} as Recipes;
