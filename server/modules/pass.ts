/*
 * Keeps a pass of thirty days for each player, with a normal and a special reward for each tier,
 * where a tier is reached at the level equal to its id. Whatever needs the running pass goes
 * through passOf, which starts a new period when the old one is over. Claims, and the activity's
 * close, go through collect, which marks tiers before their rewards are handed on. Buying the
 * super pass opens the special rewards.
 */
import packages from '#content/tables/JsonChargeGift';
import tiers from '#content/tables/JsonPassRew';
import { pass } from '#data/addresses/pass';
import { ClaimState } from '#data/ClaimState';
import { RewardStatus } from '#data/messages/modules/pass';
import { Slot } from '#data/Slot';
import { addActivity } from '../activities';
import { now, onClocks } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { light } from '../core/redDots';
import { type Player, record } from '../core/state';
import { sellers } from '../purchases';
import { give } from '../rewards';
import { closeRounds } from '../rounds';

const ACTIVITY = 1072;
const SUPER_PASS = 107201;
const PERIOD = 30 * 24 * 3600;

/**
 * A function, so that each period gets its own end and its own empty lists.
 */
const fresh = () => ({
  until: now() + PERIOD,
  isSuper: false,
  normal: [] as number[],
  special: [] as number[],
});
const kept = record('pass', fresh);

/** The next one begins when the player is there again. */
function passOf(player: Player): ReturnType<typeof kept> {
  const current = kept(player);
  if (current.until > now()) return current;
  closeRounds(player);
  // The fields are overwritten in place because the record holds this very object. Rounds are
  // closed first: afterwards the old claims and isSuper are gone.
  return Object.assign(current, fresh());
}

const reached = (player: Player) => Object.values(tiers).filter(({ id }) => id <= profileOf(player).level);

/** What the player can claim of these tiers. */
function claimable(player: Player, id: number) {
  const { isSuper, normal, special } = passOf(player);
  // An id of 0 asks for all reached tiers. A single tier above the player's level finds nothing,
  // as only reached ones are searched.
  const wanted = reached(player).filter((tier) => id === 0 || tier.id === id);
  return {
    normal: wanted.filter((tier) => tier.nRew && !normal.includes(tier.id)),
    special: isSuper ? wanted.filter((tier) => !special.includes(tier.id)) : [],
  };
}

/** Takes down these tiers as claimed, and tells what they bring. */
function collect(player: Player, id: number): string {
  // Worked out before anything is marked. A second call finds nothing left and returns an empty
  // text, which the claim request refuses.
  const { normal, special } = claimable(player, id);
  const current = passOf(player);
  current.normal.push(...normal.map((tier) => tier.id));
  current.special.push(...special.map((tier) => tier.id));
  return [...normal.map(({ nRew }) => nRew), ...special.map(({ sRew }) => sRew)].join('|');
}

addActivity({
  activityId: ACTIVITY,
  name: '通行证',
  type: 2,
  time: (player) => passOf(player).until - now(),
  // Reads the record directly, since passOf would replace a pass that is over and its end would
  // never be seen.
  ends: (player) => kept(player).until,
  close: (player) => collect(player, 0),
});
// The tier that the player has just reached doesn't call yet.
light(Slot.battlePass, (player) => {
  const { normal, special } = claimable(player, 0);
  return [...normal, ...special].some(({ id }) => id < profileOf(player).level);
});

handle(pass.battlePassInfoReq, (_request, player) => {
  const { until, isSuper, normal, special } = passOf(player);
  const { level } = profileOf(player);
  const stateOf = (claimed: readonly number[], id: number): number =>
    claimed.includes(id) ? ClaimState.claimed : Number(id <= level);
  return {
    resetTime: onClocks(until),
    isSuper: Number(isSuper),
    rewardStatus: Object.values(tiers).map(
      ({ id }) => new RewardStatus({ id, nStatus: stateOf(normal, id), sStatus: stateOf(special, id) }),
    ),
  };
});

handle(pass.battlePassGetReq, ({ id }, player) => {
  const rewards = collect(player, id);
  if (!rewards) refuse('没有可领取的奖励');
  return { values: give(player, rewards) };
});

/** The super pass pays for all tiers that the player has reached. */
sellers.push((player, { product, pid }) => {
  // Undefined tells that the purchase is not for this seller.
  if (pid !== ACTIVITY || product !== packages[SUPER_PASS]!.charge_id) return undefined;
  const current = passOf(player);
  if (current.isSuper) return refuse('已经开通了超级通行证');
  current.isSuper = true;
  const granted = reached(player);
  // Marked at once, so that collect doesn't bring them again. Bought at level 30, tiers up to 30
  // come with the purchase, and tier 31 is claimed later like a normal one.
  current.special.push(...granted.map(({ id }) => id));
  return granted.map(({ sRew }) => sRew).join('|');
});
