/*
 * Rewards a player for invited friends who reach certain levels, once per friend and level, for up
 * to ten friends each. Only the number of claims per level is stored; how many friends qualify is
 * counted afresh from their profiles. The red dot, the list and the claim all rest on the same
 * row, so they agree on what is open.
 */
import { advancePill, amount, inGold, list, masterOrder } from '#content/items';
import { puList } from '#data/addresses/puList';
import { ClaimState } from '#data/ClaimState';
import { AccRecommandValue } from '#data/messages/modules/puList';
import { addActivity, category } from '../activities';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { type Player, record } from '../core/state';
import { roleOf } from '../players/strangers';
import { give } from '../rewards';
import { invitedBy } from './globalPlayer';

/** Each is paid for so many friends. */
const MOST = 10;
/** What a friend brings who has reached a level. */
const rewards: Record<number, string> = {
  1: inGold(50),
  10: list(inGold(100), amount('item', advancePill, 10)),
  30: list(inGold(200), amount('item', masterOrder)),
  50: list(inGold(300), amount('item', masterOrder, 3)),
  70: list(inGold(500), amount('item', masterOrder, 5)),
};

/** How often each was claimed. */
const claimsOf = record('invitations1071', () => ({ claimed: {} as Record<number, number> }));

/**
 * With 4 friends at the level and 1 claim made, 3 are open. With 12 friends and 10 claims the
 * limit leaves 0, and the row shows as claimed.
 */
function rowOf(player: Player, level: number): AccRecommandValue {
  const grown = invitedBy(player).filter((friend) => profileOf(friend).level >= level).length;
  const claimed = claimsOf(player).claimed[level] ?? 0;
  const open = Math.min(grown, MOST) - claimed;
  // Open rewards go first: a level with earlier claims turns claimable again when another friend
  // reaches it.
  const state = open > 0 ? ClaimState.claimable : claimed > 0 ? ClaimState.claimed : ClaimState.open;
  return new AccRecommandValue({
    id: level,
    needNum: level,
    rewards: rewards[level]!,
    state,
    getNum: open,
    hasNum: claimed,
    getMax: MOST,
  });
}
/**
 * Object keys are strings, hence the conversion back to a level.
 */
const rowsOf = (player: Player) => Object.keys(rewards).map((level) => rowOf(player, Number(level)));

addActivity({
  activityId: 1071,
  name: '推荐有礼',
  type: category.welfare,
  red: (player) => rowsOf(player).some(({ state }) => state === ClaimState.claimable),
});
handle(puList.accRecommendNumber, (_request, player) => {
  // The number sent counts all of them, while those for whom roleOf finds nothing are missing from
  // `roles`.
  const friends = invitedBy(player);
  return {
    reCode: player.id,
    reNum: friends.length,
    values: rowsOf(player),
    roles: friends.flatMap(({ id }) => roleOf(player.world, id) ?? []),
  };
});
handle(puList.accRecommendNumberReward, ({ id }, player) => {
  // The key is tested first, because rowOf expects a level that has a reward.
  if (!(id in rewards) || rowOf(player, id).state !== ClaimState.claimable) refuse('没有可领取的奖励');
  const { claimed } = claimsOf(player);
  // One request pays for one friend, so three open rewards take three claims. The object is the
  // stored one, and a missing count starts at 0.
  claimed[id] = (claimed[id] ?? 0) + 1;
  return { hasNum: claimed[id], values: give(player, rewards[id]!) };
});
