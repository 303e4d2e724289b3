/*
 * Runs a fund bought with real money that pays gold and items as the player gets past certain
 * floors. The plan helper keeps purchase and claims, the reply shows its rows, and the last
 * statement ties the plan to its payment.
 */
import { amount, inGold, list, masterOrder } from '#content/items';
import charges from '#content/tables/JsonCharge';
import { puList } from '#data/addresses/puList';
import { AccHangupFundValue } from '#data/messages/modules/puList';
import { addActivity, category } from '../activities';
import { handle } from '../core/handlers';
import { profileOf } from '../core/profile';
import { plan } from '../plans';

const CHARGE = 15;
const FUND = 228202;
const VIP = 1;
const floors = [10, 20, 30, 40, 50, 60, 70, 80, 90, 100, 120, 150];

/**
 * Floor 10 pays 100 gold and 1 of masterOrder, floor 150 pays 1500 gold and 5. The floor itself is
 * the key by which a reward is claimed.
 */
const fund = plan(
  'hangupFund',
  Object.fromEntries(
    floors.map((floor) => [
      floor,
      list(inGold(floor * 10), amount('item', masterOrder, Math.ceil(floor / 30))),
    ]),
  ),
  (player, floor) => profileOf(player).floor_star + 1 >= floor,
);

const name = '挂机基金';
addActivity({ activityId: 1083, name, type: category.plans, red: fund.isWaiting });
handle(puList.AccHangupFundInfoReq, (_request, player) => ({
  name,
  desc: '到达指定关卡，即可领取丰厚返利',
  vipLimit: VIP,
  chargeid: String(CHARGE),
  money: charges[CHARGE]!.price,
  isBuy: fund.isBought(player) ? 2 : 1,
  values: fund.rows(player).map(({ id: floor, ...row }) => new AccHangupFundValue({ floor, ...row })),
}));
handle(puList.AccHangupFundGetReq, ({ floor }, player) => ({ values: fund.claim(player, floor) }));
// CHARGE has to be the row whose price and number the reply shows, or players would pay for
// something else.
fund.sellFor(CHARGE, FUND);
