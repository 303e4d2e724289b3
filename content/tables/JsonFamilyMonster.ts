import { amount } from '../items';
import { numbered, table } from '../table';

interface Invader {
  name: string;
  quality: number;
  level: number;
  /** What a fight with it brings the member and the guild. */
  reward: string;
  family_exp: number;
}

const CONTRIBUTION = 99908;

const invaders: [name: string, quality: number, level: number, worth: number][] = [
  ['山贼头目', 2, 16, 20],
  ['西凉游骑', 4, 35, 30],
  ['南蛮巨象', 6, 60, 50],
];

/** Who invades guilds. */
export default table<Invader>(
  numbered(1, invaders, ([name, quality, level, worth]) => ({
    name,
    quality,
    level,
    family_exp: worth,
    reward: amount('resource', CONTRIBUTION, worth),
  })),
);
