/*
 * Gives one present to a player who has paid any money at all. The claim helper holds whether it
 * was fetched, and the activity's time, its red dot and the reply's state all derive from that.
 */
import { advancePill, amount, inGold, inSilver, list, recruitOrder } from '#content/items';
import { puList } from '#data/addresses/puList';
import { ClaimState } from '#data/ClaimState';
import { addActivity, category, leftOf } from '../activities';
import { onceEach } from '../claims';
import { handle } from '../core/handlers';
import type { Player } from '../core/state';
import { paidOf } from '../purchases';

/**
 * The key of the only present; claiming must use the same one as the table.
 */
const GIFT = 1;
const rewards = list(
  inGold(200),
  inSilver(100_000),
  amount('item', recruitOrder, 5),
  amount('item', advancePill, 50),
);
const gift = onceEach('firstRecharge', { [GIFT]: rewards }, (player) => paidOf(player).yuan > 0);
/**
 * The table has a single entry, so the first row is the present.
 */
const stateOf = (player: Player): number => gift.rows(player)[0]!.state;

const name = '首充礼包';
addActivity({
  activityId: 1002,
  name,
  type: category.welfare,
  // Falls to 0 as soon as the present is claimed; until then it is what is left of a round of 30
  // days.
  time: (player) => (stateOf(player) === ClaimState.claimed ? 0 : leftOf(30)),
  red: gift.isWaiting,
});
handle(puList.accFristRecharge, (_request, player) => ({
  name,
  desc: '首次充值任意金额，立即获赠超值好礼',
  state: stateOf(player),
  rewards,
}));
handle(puList.accFristRechargeReward, (_request, player) => ({ values: gift.claim(player, GIFT) }));
