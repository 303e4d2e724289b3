/*
 * Sells a plan for gold that pays some of it back at each of eleven levels. The plan helper keeps
 * who has bought it and what was claimed; the code here supplies the rewards, the test for a level
 * and the price.
 */
import { inGold } from '#content/items';
import { puList } from '#data/addresses/puList';
import { AccGrownPlanValue } from '#data/messages/modules/puList';
import { addActivity, category } from '../activities';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { plan } from '../plans';
import { take } from '../rewards';

const PRICE = 1000;
const VIP = 2;
const levels = [20, 30, 35, 40, 45, 50, 55, 60, 65, 70, 80];

/**
 * Level 20 pays 240 gold and level 80 pays 960; all eleven together pay 6600 for the 1000 spent.
 */
const goldPlan = plan(
  'goldPlan',
  Object.fromEntries(levels.map((level) => [level, inGold(level * 12)])),
  (player, level) => profileOf(player).level >= level,
);

addActivity({ activityId: 1003, name: '元宝基金', type: category.plans, red: goldPlan.isWaiting });
handle(puList.accGrownPlan, (_request, player) => ({
  name: '元宝基金',
  desc: '升级就能领，终身有效',
  vip: VIP,
  goldNum: PRICE,
  isBuy: goldPlan.isBought(player) ? 2 : 1,
  values: goldPlan.rows(player).map(({ id: level, ...row }) => new AccGrownPlanValue({ level, ...row })),
}));
// One address serves both wishes: with `isBuy` set the request buys the plan, otherwise it claims
// the reward of `level`.
handle(puList.accGrownPlanGet, ({ level, isBuy }, player) => {
  if (!isBuy) return { values: goldPlan.claim(player, level) };
  goldPlan.buy(player, () => {
    // Comes before the gold is taken, so a refusal costs nothing.
    if (profileOf(player).vip < VIP) refuse('VIP等级不足');
    take(player, inGold(PRICE));
  });
  return { values: [] };
});
