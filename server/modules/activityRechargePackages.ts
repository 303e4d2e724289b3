/*
 * Sells three packages for real money, each only a limited number of times per period of seven
 * days. A payment arrives through `sellForMoney`, whose callback books it with `sale` and returns
 * the rewards. The list request reads the same `sale` for what is left, and hands out nothing
 * itself. Its one side effect is to remember that the player was greeted today.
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
} from '#content/items';
import charges from '#content/tables/JsonCharge';
import { puList } from '#data/addresses/puList';
import { AccChargeGiftInSmallValue } from '#data/messages/modules/puList';
import { addActivity, category, timesOf } from '../activities';
import { daily, everyDays } from '../core/clock';
import { handle } from '../core/handlers';
import { paidOf } from '../purchases';
import { limitedSale, sellForMoney } from '../sales';

const ACTIVITY = 1081;
const WEEK = 7;

/** By the numbers that payments name them by; `charge` is the row of JsonCharge. */
const packages = {
  108101: {
    name: '初阵特惠',
    charge: 11,
    before: 20,
    discount: '3',
    most: 1,
    rewards: list(inGold(180), inSilver(100_000), amount('item', recruitOrder, 5)),
  },
  108102: {
    name: '鏖战特惠',
    charge: 12,
    before: 75,
    discount: '4',
    most: 2,
    rewards: list(inGold(800), amount('item', growthPill, 20), amount('item', recruitOrder, 15)),
  },
  108103: {
    name: '凯旋特惠',
    charge: 13,
    before: 136,
    discount: '5',
    most: 3,
    rewards: list(inGold(1500), amount('item', advancePill, 80), amount('item', masterOrder, 12)),
  },
};

const sale = limitedSale('rechargePackages', packages, everyDays(WEEK));
// The key of a package is what a payment names and also the `gid` in the rows below, so both sides
// depend on these keys staying the same.
sellForMoney(ACTIVITY, packages, (player, gid) => sale.sell(player, gid).rewards);
/** Players hear of the privilege once a day, as long as something is left to buy with it. */
const greetedOf = daily('rechargePackagesGreeting', () => ({ isGreeted: false }));

addActivity({ activityId: ACTIVITY, name: '限时特惠', type: category.packages, days: WEEK });
handle(puList.RechargePackReq, (_request, player) => {
  // A package is on offer while `left` is above 0. The price to pay comes from the charge table,
  // so `charge` must name an existing row there, while `before` is only the figure shown as the
  // original price.
  const values = sale.rows(player).map(
    ({ id: gid, name, charge, before, discount, most, left, bought, rewards }) =>
      new AccChargeGiftInSmallValue({
        state: Number(left > 0),
        needNum: charges[charge]!.price,
        rewards,
        chargeId: String(charge),
        name,
        gid,
        originalPrice: before,
        discount,
        limitNum: most,
        buyNum: bought,
      }),
  );
  const greeted = greetedOf(player);
  // The flag is read here before the next line sets it; the other way round the popup would never
  // show.
  const isPopup = Number(!greeted.isGreeted && values.some(({ state }) => state === 1));
  // This is set even when everything was sold out and no popup showed, so the first request of a
  // day uses up that day's greeting.
  greeted.isGreeted = true;
  return {
    ...timesOf(WEEK),
    chargeNum: paidOf(player).yuan,
    name: '限时特惠',
    desc: '每周更新',
    isPopup,
    values,
  };
});
