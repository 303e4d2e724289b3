import { field } from '../kit/fields';
import { sun } from '../kit/landscape';
import { icon } from '../look';
import type { Recipe, Recipes } from '../picture';

const [WIDTH, HEIGHT] = [604, 172];

/** A beast of wet ink before the low sun, with eyes of ember where light comes through it. */
const beast = (symbol: string, seed: number): Recipe => ({
  width: WIDTH,
  height: HEIGHT,
  svg: `
    ${field({ sky: ['#1d100c', '#4d2318', '#b9683f'], far: '#5d2a1d', near: '#2c1510', ground: '#150c08', seed }, HEIGHT)}
    ${sun(500, 78, 62)}
    <g transform="translate(5 5)">${icon(symbol, 496, 86, 158, { fill: '#f0a060', opacity: 0.35, filter: 'url(#blur5)' })}</g>
    ${icon(symbol, 496, 86, 158, { fill: '#120a06', filter: 'url(#carved)' })}`,
});

/** The bosses of the world, by their number. */
export default Object.fromEntries(
  ['hydra', 'sea-dragon', 'tiger-head', 'charging-bull'].map((symbol, index) => [
    `${index + 1}.jpg`,
    beast(symbol, 71 + index * 6),
  ]),
) as Recipes;
