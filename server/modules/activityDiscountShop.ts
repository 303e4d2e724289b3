/*
 * Trades items, silver or gold for other items, with a weekly limit on each offer. The offers are
 * the one source for the list that players see and for what a purchase takes; the sale made from
 * them links the two by the offer's number and keeps count of what is left.
 */
import {
  advancePill,
  amount,
  growthPill,
  inGold,
  inSilver,
  list,
  masterOrder,
  recruitOrder,
  refiningStone,
} from '#content/items';
import { puList } from '#data/addresses/puList';
import { AccSaleShopValue } from '#data/messages/modules/puList';
import { addActivity, category, timesOf } from '../activities';
import { everyDays } from '../core/clock';
import { handle } from '../core/handlers';
import { limitedSale } from '../sales';

const WEEK = 7;

/**
 * The reply has a single field for `plus` and `before`, and `plus` wins, so an offer should carry
 * one of them at most.
 */
interface Offer {
  /** What one costs, and the gold that has to be paid on top. */
  price: string;
  /**
   * Left out of `price` on purpose: it is shown separately and joined to the price when somebody
   * buys.
   */
  plus?: number;
  /** The gold that it cost before. */
  before?: number;
  rewards: string;
  /**
   * How many can be bought in one week.
   */
  most: number;
}

const offers: Record<number, Offer> = {
  1: { price: inGold(100), before: 200, rewards: amount('item', recruitOrder, 2), most: 20 },
  2: { price: inGold(420), before: 840, rewards: amount('item', masterOrder, 3), most: 10 },
  3: { price: inSilver(1000), rewards: amount('item', refiningStone, 10), most: 20 },
  4: {
    price: list(amount('item', advancePill, 10), inSilver(20_000)),
    rewards: amount('item', growthPill, 10),
    most: 10,
  },
  5: { price: amount('item', recruitOrder, 5), plus: 50, rewards: amount('item', masterOrder, 2), most: 5 },
};
/**
 * Counted by the same seven days that the reply shows as its times.
 */
const sale = limitedSale('discountShop', offers, everyDays(WEEK));

addActivity({ activityId: 1022, name: '折扣商店', type: category.discounts, days: WEEK });
handle(puList.accSaleShop, (_request, player) => ({
  ...timesOf(WEEK),
  name: '折扣商店',
  desc: '以物易物，每周限量',
  values: sale
    .rows(player)
    .map(
      ({ id: eid, most: num, left: cnum, price: consItems, plus, before, rewards }) =>
        new AccSaleShopValue({ eid, num, cnum, consItems, consOpNum: plus ?? before ?? 0, rewards }),
    ),
}));
// The callback builds the price of one, and `num` is passed on beside it. For offer 5 that is five
// of recruitOrder and 50 gold; an offer without `plus` adds 0 gold.
handle(puList.accSaleShopGet, ({ eid, num }, player) => ({
  values: sale.buy(player, eid, ({ price, plus = 0 }) => list(price, inGold(plus)), num),
}));
