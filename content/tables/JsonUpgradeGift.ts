import { advancePill, amount, inGold, list, masterOrder } from '../items';
import { numbered, table } from '../table';

interface Gift {
  name: string;
  /** The player level that brings the offer. */
  level: number;
  reward: string;
  /** Its price in yuan, and the `charge_id` of the row in JsonCharge that it is paid with. */
  pirce: number;
  charge_id: string;
}

const gifts: [level: number, pirce: number][] = [
  [10, 6],
  [20, 30],
  [40, 68],
];

/** Offers for a short time after a level was reached. */
export default table<Gift>(
  numbered(1, gifts, ([level, pirce]) => ({
    name: `${level}级礼包`,
    level,
    reward: list(
      inGold(pirce * 20),
      amount('item', masterOrder, Math.ceil(pirce / 10)),
      amount('item', advancePill, pirce * 2),
    ),
    pirce,
    charge_id: `package_${pirce}`,
  })),
);
