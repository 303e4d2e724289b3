import { amount, inGold, list, masterOrder } from '#content/items';
import charges from '#content/tables/JsonCharge';
import { puList } from '#data/addresses/puList';
import { AccHangupFundValue } from '#data/messages/modules/puList';
import { addActivity, category } from '../activities';
import { onceEach } from '../claims';
import { handle, refuse } from '../handlers';
import { profileOf } from '../profile';
import { sellers } from '../purchases';
import { record } from '../state';

const CHARGE = 15;
const FUND = 228202;
const VIP = 1;
const floors = [10, 20, 30, 40, 50, 60, 70, 80, 90, 100, 120, 150];

const fundOf = record('hangupFund', () => ({ isBought: false }));
const gains = onceEach(
  'hangupFundGains',
  Object.fromEntries(
    floors.map((floor) => [
      floor,
      list(inGold(floor * 10), amount('item', masterOrder, Math.ceil(floor / 30))),
    ]),
  ),
  (player, floor) => fundOf(player).isBought && profileOf(player).floor_star + 1 >= floor,
);

const name = '挂机基金';
addActivity({ activityId: 1083, name, type: category.plans, red: gains.isWaiting });
handle(puList.AccHangupFundInfoReq, (_request, player) => ({
  ...{ name, desc: '到达指定关卡，即可领取丰厚返利', vipLimit: VIP },
  ...{ chargeid: String(CHARGE), money: charges[CHARGE]!.price, isBuy: fundOf(player).isBought ? 2 : 1 },
  values: gains.rows(player).map(({ id: floor, ...row }) => new AccHangupFundValue({ floor, ...row })),
}));
handle(puList.AccHangupFundGetReq, ({ floor }, player) => ({ values: gains.claim(player, floor) }));

sellers.push((player, { params, product }) => {
  if (params !== FUND || product !== charges[CHARGE]!.charge_id) return undefined;
  if (fundOf(player).isBought) refuse('puList_ygm');
  fundOf(player).isBought = true;
  return '';
});
