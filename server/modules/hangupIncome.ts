import drops from '#content/tables/JsonHangupDrop';
import vips from '#content/tables/JsonVip';
import { hangupThree } from '#data/addresses/hangupThree';
import { LONGEST_AWAY } from '#data/floors';
import { HangupValue } from '#data/messages/modules/hangupThree';
import { HangupLeaveValue } from '#data/messages/modules/login';
import { ResourceType } from '#data/ResourceType';
import { advert, spendAdvert } from '../adverts';
import { type Amount, amountsOf, priceAt, textOf } from '../amounts';
import { now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { entering } from '../core/Session';
import { type Player, record } from '../core/state';
import { floorOf } from '../floors';
import { give, settling, take } from '../rewards';
import { countBonus } from './activityCards';

const HOUR = 3600;
/** How often the client collects what the idle fight brings. */
const ROUND = 60;

const idleOf = record('idle', (player: Player) => ({
  /** Until when income was paid or set aside. */
  paidUntil: now(),
  /** Parts of a coin that are still owed, by resource. */
  owed: {} as Record<number, number>,
  /** What was paid since the client last asked for it, by resource. */
  untold: {} as Record<number, number>,
  /** Seconds spent away whose income waits to be claimed. Who begins as a grown player comes back from a night. */
  away: profileOf(player).level > 1 ? 8 * HOUR : 0,
}));

/** What the idle fight on a floor brings in so many seconds, with the player's bonuses; not yet rounded. */
export function incomeOf(player: Player, seconds: number, floor = floorOf(player)): Amount[] {
  const { vip, mcard } = profileOf(player);
  const rights = vips[vip] ?? vips[0]!;
  const bonuses: Partial<Record<number, number>> = {
    [ResourceType.SilverID]: rights.hang_up_gold_coin,
    [ResourceType.ExpID]: rights.hang_up_experience + mcard / 100,
  };
  return amountsOf(drops[floor]!.drop_fix_hour).map(({ bid, id, num }) => {
    const bonus = bonuses[id] ?? 0;
    return { bid, id, num: (num * (1 + bonus) * seconds) / HOUR };
  });
}

const rounded = (amounts: readonly Amount[]): Amount[] =>
  amounts.map((amount) => ({ ...amount, num: Math.floor(amount.num) })).filter(({ num }) => num > 0);

/** Pays what the idle fight has brought since the last time, to the second. */
function collect(player: Player): void {
  if (!player.session) return;
  const idle = idleOf(player);
  const earned = incomeOf(player, now() - idle.paidUntil).map((amount) => ({
    ...amount,
    num: amount.num + (idle.owed[amount.id] ?? 0),
  }));
  idle.paidUntil = now();
  for (const { id, num } of earned) idle.owed[id] = num % 1;
  const paid = rounded(earned);
  for (const { id, num } of paid) idle.untold[id] = (idle.untold[id] ?? 0) + num;
  if (paid.length) give(player, paid);
}
settling.push(collect);

function tellIncome(player: Player): void {
  const idle = idleOf(player);
  const untold = Object.entries(idle.untold);
  const rewards = textOf(untold.map(([id, num]) => ({ bid: ResourceType.ResourceBid, id: Number(id), num })));
  idle.untold = {};
  if (rewards) player.push(hangupThree.pushHangupReward, { rewards });
}

handle(hangupThree.getHangupInfo, (_request, player) => {
  collect(player);
  tellIncome(player);
  return { hangupValue: new HangupValue({ gid: floorOf(player), ctime: ROUND }) };
});

// The time away is set aside when the player comes back, and claimed once.

// First of all, since whatever is given settles the time until then.
entering.unshift((player) => {
  countBonus(player);
  const idle = idleOf(player);
  const away = now() - idle.paidUntil;
  if (away >= ROUND) {
    idle.away += away;
    idle.paidUntil = now();
  }
  profileOf(player).gj = awayIncome(player);
});

const counted = (player: Player): number => Math.min(idleOf(player).away, LONGEST_AWAY);

function awayIncome(player: Player): HangupLeaveValue | undefined {
  const { away } = idleOf(player);
  if (away === 0) return undefined;
  const { level } = profileOf(player);
  const reward = textOf(rounded(incomeOf(player, counted(player))));
  return new HangupLeaveValue({ reward, mtime: away, gid: floorOf(player), oldlv: level, newlv: level });
}

handle(hangupThree.getHangupOfflineReq, (_request, player) => ({ gj: profileOf(player).gj }));

/** How often the time away is paid, and the row with the price of an hour; the first is free. */
const claims: Partial<Record<number, { times: number; price?: number }>> = {
  1: { times: 1 },
  2: { times: 2, price: 7024 },
  3: { times: 5, price: 7025 },
};

handle(hangupThree.getHangupReward, ({ getType, isAdv }, player) => {
  const { times, price } = claims[getType] ?? refuse('请求无法读取');
  const seconds = counted(player);
  if (seconds === 0) refuse('暂无离线奖励');
  if (getType === 2 && isAdv === 1) spendAdvert(player, advert.timeAway);
  else if (price) take(player, priceAt(price), Math.ceil(seconds / HOUR));
  // What the player was shown on the way back: by now the income may be another one.
  const { reward = '' } = profileOf(player).gj ?? {};
  idleOf(player).away = 0;
  profileOf(player).gj = undefined;
  return { values: give(player, reward, times) };
});
