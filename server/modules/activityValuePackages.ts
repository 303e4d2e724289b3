/*
 * Sells five packages for gold, each with a limit on how often it can be bought. The activity is
 * set up for seven days, but `sale` counts by the day, so the stock comes back daily. Both
 * requests use that one `sale`: the list reads what is left, and a purchase names the package by
 * its key in `offers`.
 */
import {
  advancePill,
  amount,
  growthPill,
  inGold,
  inSilver,
  inSouls,
  list,
  recruitOrder,
  refiningStone,
} from '#content/items';
import { puList } from '#data/addresses/puList';
import { AccExcessGiftValue } from '#data/messages/modules/puList';
import { addActivity, category, leftOf } from '../activities';
import { daily } from '../core/clock';
import { handle } from '../core/handlers';
import { limitedSale } from '../sales';

const DAYS = 7;
const NAME = '每日特供';

const offers = {
  1: { name: '练兵礼包', price: 30, most: 5, rewards: list(inSilver(60_000), inSouls(3000)) },
  2: {
    name: '铸甲礼包',
    price: 60,
    most: 3,
    rewards: list(amount('item', refiningStone, 40), inSilver(50_000)),
  },
  3: { name: '转生礼包', price: 120, most: 3, rewards: amount('item', advancePill, 25) },
  4: { name: '育才礼包', price: 200, most: 2, rewards: amount('item', growthPill, 20) },
  5: {
    name: '求贤礼包',
    price: 480,
    most: 1,
    rewards: list(amount('item', recruitOrder, 10), inSouls(10_000)),
  },
};
/**
 * Limits and claims on the stock belong to each player and day: a `most` of 5 allows five
 * purchases today and five more tomorrow.
 */
const sale = limitedSale('valuePackages', offers, daily);

addActivity({ activityId: 1061, name: NAME, type: category.discounts, days: DAYS });
// Here `buyNum` carries what can still be bought, not what was bought. At 0 the state turns from 1
// to 2.
handle(puList.accExcessGift, (_request, player) => ({
  endTime: leftOf(DAYS),
  name: NAME,
  desc: '每日限量特供，次日零点补货',
  values: sale
    .rows(player)
    .map(
      ({ id, name, left: buyNum, price: buyGold, rewards }) =>
        new AccExcessGiftValue({ id, state: buyNum ? 1 : 2, rewards, buyNum, buyGold, name }),
    ),
}));
// The price is looked up from the offer on this side and turned into gold, so the request decides
// nothing but the package.
handle(puList.accExcessGiftBuy, ({ id }, player) => ({
  values: sale.buy(player, id, ({ price }) => inGold(price)),
}));
