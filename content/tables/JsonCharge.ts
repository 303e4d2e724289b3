import { table } from '../table';

interface Charge {
  /** The product's name at the platform; packages are bought under it too. */
  charge_id: string;
  /** Money, in yuan. */
  price: number;
  /** 0 for what the recharge shop lists, 1 for month cards, 2 for packages. */
  is_month: number;
  coins_num: number;
  /** Gold on top, each time and the first time. */
  gave_num: number;
  gave_num2: number;
}

const gold = (price: number, gave_num: number): Charge => ({
  charge_id: `gold_${price}`,
  price,
  is_month: 0,
  coins_num: price * 10,
  gave_num,
  gave_num2: price * 10,
});

const other = (charge_id: string, price: number, is_month: number): Charge => ({
  charge_id,
  price,
  is_month,
  coins_num: price * 10,
  gave_num: 0,
  gave_num2: 0,
});

export default table<Charge>({
  1: gold(6, 0),
  2: gold(30, 10),
  3: gold(68, 30),
  4: gold(128, 80),
  5: gold(328, 260),
  6: gold(648, 650),
  7: other('month_30', 30, 1),
  8: other('month_98', 98, 1),
  9: other('week_12', 12, 1),
  10: other('package_1', 1, 2),
  11: other('package_6', 6, 2),
  12: other('package_30', 30, 2),
  13: other('package_68', 68, 2),
  14: other('package_98', 98, 2),
  15: other('fund_98', 98, 2),
  16: other('investment_68', 68, 2),
});
