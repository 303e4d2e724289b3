import { amount, inGold } from '../items';
import { table } from '../table';
import vipLevels from './JsonVipLevelup';

interface Goods {
  /** The page of the shop; 3 holds gifts, 11 those for VIP levels. */
  purchase_type: number;
  /** "kind,id,price", and what is sold as "kind,id,count". */
  gold_cost: string;
  purchase_things: string;
  /** The ordinary item that it sells; 0 for anything else. */
  direct_id: number;
  /** Purchases a day and in all; 0 for no limit. */
  times_limit_every: number;
  times_limit: number;
  limit_vip: number;
  is_show: number;
}

const item = (id: number, price: number, times_limit_every = 0): Goods => ({
  purchase_type: 1,
  gold_cost: inGold(price),
  purchase_things: amount('item', id),
  direct_id: id,
  times_limit_every,
  times_limit: 0,
  limit_vip: 0,
  is_show: 1,
});

const vipGifts = Object.fromEntries(
  Object.values(vipLevels).map(({ id: level, purchase_id, rewards_desc }) => [
    purchase_id,
    {
      purchase_type: 11,
      gold_cost: inGold(100 + level * 100),
      purchase_things: rewards_desc,
      direct_id: 0,
      times_limit_every: 0,
      times_limit: 1,
      limit_vip: level,
      is_show: 1,
    },
  ]),
);

export default table<Goods>({
  1: item(12082, 200),
  2: item(12130, 500, 5),
  3: item(12071, 20),
  4: item(12061, 5),
  5: item(12074, 50, 10),
  6: item(12075, 100, 5),
  7: item(12076, 50, 10),
  8: item(12186, 150),
  9: item(12102, 20, 20),
  10: item(13004, 300, 3),
  ...vipGifts,
});
