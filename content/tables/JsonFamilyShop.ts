import {
  advancePill,
  amount,
  breakthroughPill,
  growthPill,
  haloShard,
  masterOrder,
  recruitOrder,
  refiningStone,
} from '../items';
import { numbered, table } from '../table';

interface Goods {
  /** "kind,id,count", as is the price. */
  purchase_things: string;
  gold_cost: string;
  /** Purchases in all or a day; 0 for no limit. */
  times_limit: number;
  times_limit_every: number;
}

const CONTRIBUTION = 99908;

const goods: [item: number, count: number, price: number, limits?: Partial<Goods>][] = [
  [advancePill, 5, 30],
  [refiningStone, 10, 20],
  [growthPill, 10, 60, { times_limit_every: 5 }],
  [recruitOrder, 1, 80, { times_limit_every: 3 }],
  [haloShard, 1, 100, { times_limit_every: 3 }],
  [breakthroughPill, 1, 120, { times_limit_every: 2 }],
  [masterOrder, 1, 300, { times_limit: 10 }],
  [masterOrder, 10, 1500, { times_limit: 1 }],
];

/** What a guild's shop sells for what its members have earned by helping it. */
export default table<Goods>(
  numbered(1, goods, ([item, count, price, limits]) => ({
    purchase_things: amount('item', item, count),
    gold_cost: amount('resource', CONTRIBUTION, price),
    times_limit: 0,
    times_limit_every: 0,
    ...limits,
  })),
);
