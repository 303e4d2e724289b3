import { amount, inGold, inSilver } from '../items';
import { numbered, table } from '../table';

interface Gear {
  donate: string;
  family_quality: number;
  /** What one construction gives: activity, experience of the guild, and the member's own contribution. */
  activity: number;
  family_exp: number;
  family_construction: string;
  /** What it takes. */
  donate_num: string;
}

const CONTRIBUTION = 99908;

const gears: [name: string, quality: number, worth: number, price: string][] = [
  ['普通建设', 2, 10, inSilver(5000)],
  ['高级建设', 4, 30, inGold(20)],
  ['豪华建设', 6, 100, inGold(60)],
];

/** How members build their guild up. */
export default table<Gear>(
  numbered(1, gears, ([donate, family_quality, worth, donate_num]) => ({
    donate,
    family_quality,
    activity: worth / 10,
    family_exp: worth,
    donate_num,
    family_construction: amount('resource', CONTRIBUTION, worth),
  })),
);
