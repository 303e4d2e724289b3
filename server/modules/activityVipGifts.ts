/*
 * Sells one reward bundle per VIP level through a limited sale that is keyed by that level and
 * runs on a seven-day clock. Listing and buying go through the same sale, and both compare the
 * player's VIP level with that of the bundle.
 */
import gifts from '#content/tables/JsonActivityVipGifts';
import { inGold } from '#content/items';
import { puList } from '#data/addresses/puList';
import { AccVipGiftValue } from '#data/messages/modules/puList';
import { addActivity, category } from '../activities';
import { everyDays } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { limitedSale } from '../sales';

const WEEK = 7;

/**
 * VIP 3, for example, costs 60 + 3 * 60 = 240, next to a former price of 200 + 3 * 200 = 800.
 */
const offers = Object.fromEntries(
  Object.values(gifts).map(({ id: vip, rewards_desc: rewards }) => [
    vip,
    { rewards, most: 1, price: 60 + vip * 60, before: 200 + vip * 200 },
  ]),
);
const sale = limitedSale('vipGifts', offers, everyDays(WEEK));

addActivity({ activityId: 1056, name: '特权礼包', type: category.discounts, days: WEEK });
handle(puList.accVipGift, (_request, player) => ({
  values: sale.rows(player).map(({ id: vip, left, price: cost, before: costEx }) => {
    // 2 when nothing is left, whatever the VIP level; otherwise 1 if the level suffices and 0 if
    // not.
    const state = left ? Number(profileOf(player).vip >= vip) : 2;
    return new AccVipGiftValue({ vip, state, costEx, cost });
  }),
}));
handle(puList.accVipGiftBuy, ({ vip }, player) => {
  if (profileOf(player).vip < vip) refuse('puList_novip');
  return { values: sale.buy(player, vip, ({ price }) => inGold(price)) };
});
