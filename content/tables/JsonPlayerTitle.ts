import { amount, meritToken } from '../items';
import { numbered, type Quality, table } from '../table';

interface Title {
  name: string;
  quality: number;
  /** Place in the list, from 1 on without gaps. */
  order: number;
  /** Up to four attributes "id,value" joined by "|". */
  attr: string;
  /** The item that activates it. */
  cost: string;
}

const names: [name: string, quality: Quality][] = [
  ['初出茅庐', 1],
  ['乡里豪杰', 1],
  ['小有名气', 2],
  ['游侠剑客', 2],
  ['名动一方', 3],
  ['百战老兵', 3],
  ['破阵先锋', 3],
  ['威震三军', 4],
  ['运筹帷幄', 4],
  ['万夫莫敌', 5],
  ['国之栋梁', 5],
  ['勇冠三军', 5],
  ['国士无双', 6],
  ['一代名将', 6],
  ['天下无敌', 7],
  ['千古一帝', 7],
];

export default table<Title>(
  numbered(1, names, ([name, quality], index) => ({
    name,
    quality,
    order: index + 1,
    cost: amount('item', meritToken, (index + 1) * 5),
    attr: `1,${(index + 1) * 100}|2,${(index + 1) * 10}${quality > 3 ? `|6,${index * 5}|7,${index * 5}` : ''}`,
  })),
);
