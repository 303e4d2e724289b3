import { fade, icon, written, type Attributes } from '../look';
import { birds, mistBank, mountains, sun } from '../kit/landscape';
import { seal } from '../kit/signs';
import type { Recipe, Recipes } from '../picture';

const [width, height] = [640, 1136];

/** Dawn over misty peaks; the lower half is dark ground for what is chosen there. */
const login = (): Recipe => ({
  width,
  height,
  svg: `
    <defs>
      <linearGradient id="sky" x1="0" y1="0" x2="0" y2="1">
        <stop offset="0" stop-color="#57452f"/><stop offset="0.07" stop-color="#957a53"/><stop offset="0.18" stop-color="#d3bb8c"/><stop offset="0.34" stop-color="#ecd9b0"/><stop offset="0.5" stop-color="#e2c590"/><stop offset="1" stop-color="#b08a56"/>
      </linearGradient>
      <linearGradient id="ground" x1="0" y1="0" x2="0" y2="1">
        <stop offset="0" stop-color="#1b1510" stop-opacity="0"/><stop offset="0.16" stop-color="#1b1510" stop-opacity="0.82"/><stop offset="0.4" stop-color="#19120c"/><stop offset="1" stop-color="#130d08"/>
      </linearGradient>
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
    <rect y="620" width="${width}" height="516" fill="url(#ground)"/>`,
});

/** The game's name in brush script, and its seal. */
function logo(): Recipe {
  const signs: [string, number, number, number][] = [
    ['霜', 246, 64, 134],
    ['岚', 386, 60, 122],
    ['纪', 248, 190, 126],
    ['元', 388, 192, 132],
  ];
  const all = (look: Attributes) =>
    signs.map(([sign, x, y, size]) => written(sign, x, y, size, look)).join('');
  const light = { fill: '#fff3d4', stroke: '#fff3d4', 'stroke-linejoin': 'round' };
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

interface Field {
  sky: [upper: string, middle: string, lower: string];
  far: string;
  near: string;
  ground: string;
  seed: number;
  more?: string;
}

/** Where fights take place: calm tones, since the fighters' cards stand before it. */
const fields: Field[] = [
  // Morning mist, bamboo hills, a red evening, snow, a burning camp, a night by the river, a desert storm.
  { sky: ['#5d4c36', '#a58c62', '#d6bf90'], far: '#8f7a56', near: '#4d3e2a', ground: '#241b12', seed: 5 },
  { sky: ['#3c4a3a', '#7d8f68', '#c4cc9c'], far: '#6f8360', near: '#33452f', ground: '#1a2217', seed: 41 },
  { sky: ['#4a241c', '#a5543a', '#e6a468'], far: '#8f4a35', near: '#4c231a', ground: '#231410', seed: 12 },
  { sky: ['#56616c', '#95a3ad', '#dfe4e2'], far: '#8c9aa4', near: '#4d5964', ground: '#232a31', seed: 33 },
  { sky: ['#2c1510', '#7a2d18', '#e08238'], far: '#6d2c1b', near: '#351610', ground: '#190d09', seed: 58 },
  { sky: ['#141c2b', '#2f4058', '#7388a0'], far: '#344860', near: '#1a2738', ground: '#0f151f', seed: 27 },
  { sky: ['#4e3a26', '#a27844', '#dcb478'], far: '#9a7242', near: '#5c4126', ground: '#2a1d12', seed: 66 },
];

function field({ sky, far, near, ground, seed }: Field, high: number): string {
  const [upper, middle, lower] = sky;
  const foot = high * 0.74;
  return `
    <defs>${fade(`sky${seed}`, upper, middle, lower, middle)}${fade(`earth${seed}`, [ground, 0], [ground, 0.9], ground)}</defs>
    <rect width="${width}" height="${high}" fill="url(#sky${seed})"/>
    ${mountains({ seed, foot: foot * 0.86, height: high * 0.42, pitch: 104, color: far, mist: lower, depth: 30 }, width)}
    ${mistBank(200, Math.round(foot * 0.88), 700, high * 0.26, lower, 0.7)}
    ${mountains({ seed: seed + 1, foot: foot * 1.06, height: high * 0.4, pitch: 160, color: near, mist: middle, depth: 40 }, width)}
    ${mistBank(460, Math.round(foot * 1.06), 760, high * 0.24, middle, 0.6)}
    <rect y="${foot}" width="${width}" height="${high - foot}" fill="url(#earth${seed})"/>`;
}

const battle = (index: number): Recipe => ({ width, height: 300, svg: field(fields[index]!, 300) });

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

const battles = Object.fromEntries(fields.map((_, index) => [`battle${index + 1}.jpg`, battle(index)]));

export default {
  'login.png': login(),
  'logo.png': logo(),
  'background.jpg': home(),
  ...battles,
} as Recipes;
