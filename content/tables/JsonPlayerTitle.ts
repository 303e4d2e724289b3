import { amount } from '../items';
import { numbered, table } from '../table';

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

const names = ['初出茅庐', '小有名气', '名动一方', '威震三军', '万夫莫敌', '国士无双', '天下无敌'];

export default table<Title>(
  numbered(1, names, (name, index) => ({
    name,
    quality: index + 1,
    order: index + 1,
    attr: `1,${(index + 1) * 200}|2,${(index + 1) * 20}`,
    cost: amount('item', 19028, (index + 1) * 10),
  })),
);
