/*
 * Sells four packages for real money, each once a week. The package table feeds both sides: the
 * sale built from it keeps count, the payment hook asks that sale for the rewards, and the
 * information reply lists its rows with what is left.
 */
import { advancePill, amount, inGold, inSilver, list, masterOrder, recruitOrder } from '#content/items';
import charges from '#content/tables/JsonCharge';
import { puList } from '#data/addresses/puList';
import { AccChargeGiftInValue } from '#data/messages/modules/puList';
import { addActivity, category, timesOf } from '../activities';
import { everyDays } from '../core/clock';
import { handle } from '../core/handlers';
import { paidOf } from '../purchases';
import { limitedSale, sellForMoney } from '../sales';

const ACTIVITY = 1068;
/**
 * Shared by the sale's limit, the activity's length and the times in the reply, so that the
 * countdown and the renewal of the limits stay together.
 */
const WEEK = 7;

/** By the numbers that payments name them by; `charge` is the row of JsonCharge. */
const packages = {
  106801: { name: '每周福袋', charge: 10, most: 1, rewards: list(inGold(30), inSilver(50_000)) },
  106802: {
    name: '行军礼包',
    charge: 11,
    most: 1,
    rewards: list(inGold(120), amount('item', recruitOrder, 5)),
  },
  106803: {
    name: '破阵礼包',
    charge: 12,
    most: 1,
    rewards: list(inGold(600), amount('item', recruitOrder, 10), amount('item', advancePill, 40)),
  },
  106804: {
    name: '名将礼包',
    charge: 14,
    most: 1,
    rewards: list(inGold(2000), amount('item', masterOrder, 20), amount('item', advancePill, 100)),
  },
};

/**
 * Listing and selling have to go through this one sale; a second one would not be the one whose
 * rows the player sees.
 */
const sale = limitedSale('directPackages', packages, everyDays(WEEK));
// The key of the package arrives as `gid`; selling it yields its row, of which the payment needs
// just the rewards.
sellForMoney(ACTIVITY, packages, (player, gid) => sale.sell(player, gid).rewards);

addActivity({ activityId: ACTIVITY, name: '直购礼包', type: category.packages, days: WEEK });
handle(puList.StraightpackGet, (_request, player) => ({
  ...timesOf(WEEK),
  chargeNum: paidOf(player).yuan,
  name: '直购礼包',
  desc: '每周限购一次，周一更新',
  values: sale.rows(player).map(({ id: gid, name, charge, left, rewards }) => {
    // The price is read from the row that `charge` names, the same number that goes out as
    // `chargeId`, so the two cannot disagree. A package with nothing left gets state 2 instead of
    // 0.
    const needNum = charges[charge]!.price;
    return new AccChargeGiftInValue({
      state: left ? 0 : 2,
      needNum,
      rewards,
      chargeId: String(charge),
      name,
      gid,
    });
  }),
}));
