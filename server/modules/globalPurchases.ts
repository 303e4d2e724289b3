import { inGold } from '#content/items';
import charges from '#content/tables/JsonCharge';
import packages from '#content/tables/JsonChargeGift';
import vipLevels from '#content/tables/JsonVipLevelup';
import { global } from '#data/addresses/global';
import { advertWait, countAdvert } from '../adverts';
import { amountsOf } from '../amounts';
import { daily, now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { later } from '../core/later';
import { profileOf, pushValues, pushValuesAfterReply } from '../core/profile';
import { entering } from '../core/Session';
import { type Player, record, type World } from '../core/state';
import { notePayment } from '../ledger';
import { countPass, extendPass, paidOf, type Purchase, sellers } from '../purchases';
import { give } from '../rewards';
import { addFreeDays } from './checkIn';
import { dropEnvelope } from './globalEnvelopes';

const MARKET_PASS = 6002;
const PASS_TIME = 30 * 24 * 60 * 60;
/** Gold that a player gets for each yuan. */
const RATE = 10;

/** What was paid for. */
interface Order {
  chargeId: string;
  money: number;
  gold: number;
  params: number;
  rewards: string;
  /** When it is delivered. */
  due: number;
  /** It counts from the moment on at which the player has paid. Orders in older files counted when they were delivered. */
  isCounted?: boolean;
}
const ordersOf = record('orders', () => ({
  open: [] as Order[],
  /** Delivered, but the player doesn't know it yet. */
  untold: [] as Order[],
}));

/** How many seconds payments take here; real ones take as long as they like. */
export const payments = { seconds: 0 };

/** What is paid counts for its own day, though it may be delivered on another one. */
function count(player: Player, money: number): void {
  paidOf(player).yuan += money;
  notePayment(player, money);
}

/** Hands over what is due, and tells of it. */
function deliver(player: Player): void {
  const orders = ordersOf(player);
  const due = orders.open.filter((order) => order.due <= now());
  orders.open = orders.open.filter((order) => !due.includes(order));
  for (const order of due) {
    const profile = profileOf(player);
    if (!order.isCounted) count(player, order.money);
    profile.haspay = paidOf(player).yuan;
    profile.vip_point += order.money * RATE;
    profile.vip = Object.values(vipLevels).findLast((level) => profile.vip_point >= level.need_charge)!.id;
    pushValues(player, 'vip_point', 'vip', 'haspay');
    give(player, inGold(order.gold));
    give(player, order.rewards);
    dropEnvelope(player, amountsOf(inGold(10)));
  }
  tell(player, due);
}

/** Whoever has paid and reads nothing of it pays again: a notice is told until it has reached the client. */
function tell(player: Player, orders: readonly Order[]): void {
  if (!orders.length) return;
  const kept = ordersOf(player);
  kept.untold = [...new Set([...kept.untold, ...orders])];
  for (const { chargeId, money, gold, params, rewards } of orders)
    player.pushAfterReply(global.pushRecharge, { chargeId, money, gold, params, rewards });
  // Screens that sell cards count them as bought on any purchase.
  pushValuesAfterReply(player, 'mcard', 'endurace', 'endu_left_time');
  player.session?.whenHeard(() => (kept.untold = kept.untold.filter((order) => !orders.includes(order))));
}

/** Looks again and again whether something is due: hours can go by at once. */
function follow(player: Player): void {
  const orders = ordersOf(player);
  if (orders.open.some(({ due }) => due <= now())) deliver(player);
  if (orders.open.length) later(player, 1, () => follow(player));
}

/** So long after the entry the game can tell of it. */
const ARRIVAL = 3;
entering.push((player) => {
  // What is delivered from now on is told at once.
  const missed = [...ordersOf(player).untold];
  later(player, ARRIVAL, () => {
    tell(player, missed);
    follow(player);
  });
});

/** Payments take so long from now on; what is under way comes no later than that. */
export function takeTime(world: World, seconds: number): void {
  payments.seconds = seconds;
  const latest = now() + seconds;
  for (const player of world.players.values())
    for (const order of ordersOf(player).open) order.due = Math.min(order.due, latest);
}

// Players have paid when they ask: the game's own cash desk stands in for a payment service.
handle(global.recharge, ({ chargeId = '', params, pid }, player) => {
  const row = Object.hasOwn(charges, chargeId) ? charges[chargeId] : undefined;
  if (!row) return refuse('charge_nochargelabel');
  const profile = profileOf(player);
  const isFirst = !profile.pay_money.includes(chargeId);
  const gold = row.is_month ? 0 : row.coins_num + (isFirst ? row.gave_num2 : row.gave_num);
  const rewards = row.is_month ? rewardsOf(player, { chargeId, product: row.charge_id, params, pid }) : '';
  if (isFirst) profile.pay_money.push(chargeId);
  const { seconds } = payments;
  const due = now() + seconds;
  count(player, row.price);
  ordersOf(player).open.push({ chargeId, money: row.price, gold, params, rewards, due, isCounted: true });
  if (seconds > 0) {
    follow(player);
    return { msg: 'recharge_later' };
  }
  deliver(player);
  return {};
});

function rewardsOf(player: Player, purchase: Purchase): string {
  for (const deliver of sellers) {
    const rewards = deliver(player, purchase);
    if (rewards !== undefined) return rewards;
  }
  return refuse('charge_nogiftchargelabel');
}

entering.push(countPass, (player) => (profileOf(player).haspay = paidOf(player).yuan));

sellers.push((player, { params, product }) => {
  if (packages[params]?.charge_id !== product) return undefined;
  if (params < MARKET_PASS && params !== nextInSeries(player)) refuse('该礼包已购买');
  paidOf(player).packages.push(params);
  if (params === MARKET_PASS) {
    extendPass(player, PASS_TIME);
    addFreeDays(player, 3);
  }
  return packages[params].rewards;
});

/** The next package of the growing series; 0 when all have been bought. */
const nextInSeries = (player: Player): number =>
  Object.values(packages).find(({ id }) => id < MARKET_PASS && !paidOf(player).packages.includes(id))?.id ??
  0;
handle(global.getIncreaseGift, (_request, player) => ({ stageId: nextInSeries(player) }));

handle(global.advertisement, () => {});
handle(global.advertisementWatch, ({ advType }, player) => {
  const advWatchNum = countAdvert(player, advType);
  return { advWatchNum, advRemainTime: advertWait(player, advType), values: [] };
});

const sharedOf = daily('shared', () => ({ isRewarded: false }));
handle(global.shareReward, (_request, player) => {
  const shared = sharedOf(player);
  if (shared.isRewarded) refuse('今天已经领取过分享奖励');
  shared.isRewarded = true;
  return { values: give(player, inGold(50)) };
});
