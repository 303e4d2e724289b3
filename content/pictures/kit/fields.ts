import { fade } from '../look';
import type { Recipe } from '../picture';
import { mistBank, mountains } from './landscape';

const width = 640;

interface Field {
  sky: [upper: string, middle: string, lower: string];
  far: string;
  near: string;
  ground: string;
  seed: number;
}

/** Where fights take place: calm tones, since the fighters' cards stand before it. */
export const fields: Field[] = [
  // Morning mist, bamboo hills, a red evening, snow, a burning camp, a night by the river, a desert storm.
  { sky: ['#5d4c36', '#a58c62', '#d6bf90'], far: '#8f7a56', near: '#4d3e2a', ground: '#241b12', seed: 5 },
  { sky: ['#3c4a3a', '#7d8f68', '#c4cc9c'], far: '#6f8360', near: '#33452f', ground: '#1a2217', seed: 41 },
  { sky: ['#4a241c', '#a5543a', '#e6a468'], far: '#8f4a35', near: '#4c231a', ground: '#231410', seed: 12 },
  { sky: ['#56616c', '#95a3ad', '#dfe4e2'], far: '#8c9aa4', near: '#4d5964', ground: '#232a31', seed: 33 },
  { sky: ['#2c1510', '#7a2d18', '#e08238'], far: '#6d2c1b', near: '#351610', ground: '#190d09', seed: 58 },
  { sky: ['#141c2b', '#2f4058', '#7388a0'], far: '#344860', near: '#1a2738', ground: '#0f151f', seed: 27 },
  { sky: ['#4e3a26', '#a27844', '#dcb478'], far: '#9a7242', near: '#5c4126', ground: '#2a1d12', seed: 66 },
];

export function field({ sky, far, near, ground, seed }: Field, high: number): string {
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

/** As high as the part of the screen that fights take. */
export const battlefield = (index: number): Recipe => ({
  width,
  height: 300,
  svg: field(fields[index]!, 300),
});
