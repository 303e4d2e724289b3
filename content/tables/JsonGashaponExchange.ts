import { heroes } from '../heroes';

interface Exchange {
  id: number;
  /** Points that the hero takes. */
  ex_num: number;
}

const prices: Readonly<Record<string, number>> = {
  黄忠: 600,
  张辽: 600,
  孙尚香: 600,
  华佗: 600,
  赵云: 1500,
  周瑜: 1500,
  吕布: 1500,
  诸葛亮: 1500,
};

/** Heroes that can be had for points, by their ids. */
export default Object.fromEntries(
  heroes
    .filter(({ name }) => name in prices)
    .map(({ id, name }): [string, Exchange] => [String(id), { id, ex_num: prices[name]! }]),
);
