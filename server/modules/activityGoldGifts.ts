/*
 * Sells four offers for gold, with limits that start afresh every day. The reply shows the sale's
 * rows under the field names of the message, and a purchase finds its offer by the number sent as
 * `chargeId`.
 */
import {
  advancePill,
  amount,
  breakthroughPill,
  inGold,
  inSilver,
  list,
  masterOrder,
  recruitOrder,
} from '#content/items';
import { puList } from '#data/addresses/puList';
import { AccGoldBuyGiftValue } from '#data/messages/modules/puList';
import { addActivity, category, timesOf } from '../activities';
import { daily } from '../core/clock';
import { handle } from '../core/handlers';
import { limitedSale } from '../sales';

/**
 * The length of a round of the activity, which is separate from the limits: those go by the day.
 */
const DAYS = 14;

/**
 * `before` and `tenths` are for display alone; a purchase reads only `price`. They are written by
 * hand, so whoever changes a price has to look at them too.
 */
const offers = {
  1: { name: '银两补给', price: 50, before: 0, tenths: '', most: 10, rewards: inSilver(100_000) },
  2: {
    name: '转生补给',
    price: 160,
    before: 320,
    tenths: '',
    most: 5,
    rewards: amount('item', advancePill, 32),
  },
  3: {
    name: '招贤大礼',
    price: 500,
    before: 0,
    tenths: '5',
    most: 2,
    rewards: amount('item', recruitOrder, 10),
  },
  4: {
    name: '名将大礼',
    price: 1400,
    before: 2800,
    tenths: '5',
    most: 1,
    rewards: list(amount('item', masterOrder, 10), amount('item', breakthroughPill, 2)),
  },
};
/**
 * Takes `daily` itself as the period, so `most` is what one player can buy in a day.
 */
const sale = limitedSale('goldGifts', offers, daily);

addActivity({ activityId: 1069, name: '元宝特卖', type: category.discounts, days: DAYS });
handle(puList.accGoldGift, (_request, player) => ({
  ...timesOf(DAYS),
  name: '元宝特卖',
  desc: '元宝专享折扣，每日限购',
  values: sale
    .rows(player)
    .map(
      ({ id: chargeId, name, left: buyNum, price: buyGold, before: oriPrice, tenths: discount, rewards }) =>
        new AccGoldBuyGiftValue({ chargeId, name, buyNum, buyGold, oriPrice, discount, rewards }),
    ),
}));
// Here `chargeId` is a key of the offers, 1 to 4, and not a row of JsonCharge: these are paid in
// gold.
handle(puList.accGoldGiftBuy, ({ chargeId }, player) => ({
  values: sale.buy(player, chargeId, ({ price }) => inGold(price)),
}));
