/*
 * Runs a carnival of seven days on which players claim gifts, achievement rewards, exchanges and a
 * daily offer. entriesOf builds a day's entries anew for each request from the tables and the
 * player's progress; only the visited days and the claim counts are stored. Display, red dots,
 * claiming and the final collection all judge these same entries through leftOf. Requests pass
 * dayFor first, so entriesOf gets only days that have begun there.
 */
import { inGold } from '#content/items';
import achievements from '#content/tables/JsonAchievement';
import carnival from '#content/tables/JsonSevenCarnival';
import gifts from '#content/tables/JsonSevenCarnivalLogingift';
import offers from '#content/tables/JsonSevenCarnivalSell';
import exchanges from '#content/tables/JsonSevenExchange';
import { sevenDayCarnival } from '#data/addresses/sevenDayCarnival';
import { ClaimState } from '#data/ClaimState';
import { AccSevenCarnivalValue } from '#data/messages/modules/sevenDayCarnival';
import { Slot } from '#data/Slot';
import { best } from '../achievements';
import { addActivity } from '../activities';
import { now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { light } from '../core/redDots';
import { type Player, record } from '../core/state';
import { paidOf } from '../purchases';
import { canPay, give, take } from '../rewards';
import { eventDay, untilEnd } from '../sevenDays';

const ACTIVITY = 1062;
const SUIT = 1;
/** So often each exchange can be made. */
const EXCHANGES = 3;

/**
 * These numbers are part of the stored claim keys, so changing one would make earlier claims look
 * unused.
 */
const Type = { login: 1, recharge: 2, achievement: 3, exchange: 4, offer: 5 } as const;
/**
 * Hides the built-in Set within this module.
 */
const Set = { achievements: 1, exchanges: 2 } as const;

/** The days on which the player was there, and how often each entry ("type,id") was claimed. */
const kept = record('carnival', () => ({
  visited: [] as number[],
  claimed: {} as Record<string, number>,
}));

/** What counts on each day. */
const counted = ['level', 'floors', 'heroes', 'strengthening', 'heroLevels', 'floors', 'power'] as const;

interface Entry {
  type: number;
  id: number;
  rewards: string;
  price?: string;
  /** How often it can be had. */
  times: number;
  /**
   * For an exchange this means that the player can pay right now. For the offer it is always true,
   * and only taking the price decides.
   */
  isReached: boolean;
}

/** Everything that a day of the carnival offers. */
function entriesOf(player: Player, day: number): Entry[] {
  const { visited } = kept(player);
  const group = Object.values(carnival).find((row) => row.day === day)?.id3;
  const { up_rewards, total_recharge, recharge_rewards } = gifts[day]!;
  const { sell_rewards, half_price } = offers[day]!;
  const once = { times: 1 };
  // All achievements of a day are measured by the same count: on day 2 it is counted[1], the
  // floors.
  const count = best(player, counted[day - 1]!);
  // Exchanges belong to the day that their id gives without its last digit, so 32 is on day 3.
  // Login, recharge and offer have the day itself as id and differ only by type.
  return [
    { ...once, type: Type.login, id: day, rewards: up_rewards, isReached: visited.includes(day) },
    {
      ...once,
      type: Type.recharge,
      id: day,
      rewards: recharge_rewards,
      isReached: paidOf(player).yuan >= total_recharge,
    },
    ...Object.values(achievements)
      .filter(({ ac_id }) => ac_id === group)
      .map(({ ac_id_b: id, reach_ac_rewards: rewards, reach_times }) => ({
        ...once,
        type: Type.achievement,
        id,
        rewards,
        isReached: count >= reach_times,
      })),
    ...Object.values(exchanges)
      .filter(({ id }) => Math.floor(id / 10) === day)
      .map(({ id, price, sell_rewards: rewards }) => ({
        type: Type.exchange,
        id,
        price,
        rewards,
        times: EXCHANGES,
        isReached: canPay(player, price),
      })),
    { ...once, type: Type.offer, id: day, rewards: sell_rewards, price: inGold(half_price), isReached: true },
  ];
}

// Achievements of different days share their numbers.
const keyOf = (day: number, { type, id }: Pick<Entry, 'type' | 'id'>): string => `${day},${type},${id}`;
/**
 * Exchange 32 on day 3 is counted under "3,4,32"; a missing key means never claimed. After one
 * exchange, 2 of 3 are left.
 */
const leftOf = (player: Player, day: number, entry: Entry): number =>
  entry.times - (kept(player).claimed[keyOf(day, entry)] ?? 0);

const stateOf = (player: Player, day: number, entry: Entry): number => {
  // Comes before isReached, so an exchange that is used up shows as claimed even if the player
  // could pay again.
  if (leftOf(player, day, entry) <= 0) return ClaimState.claimed;
  return entry.isReached ? ClaimState.claimable : ClaimState.open;
};

const valueOf = (player: Player, day: number, entry: Entry): AccSevenCarnivalValue =>
  new AccSevenCarnivalValue({
    id: entry.id,
    state: stateOf(player, day, entry),
    value: leftOf(player, day, entry),
  });

/** What waits. What has a price doesn't call: most of it could be paid for at any time. */
const waitingOn = (player: Player, day: number): Entry[] =>
  entriesOf(player, day).filter(
    (entry) => !entry.price && stateOf(player, day, entry) === ClaimState.claimable,
  );
const isWaiting = (player: Player, day: number): boolean => waitingOn(player, day).length > 0;

/** What each day has brought and nobody claimed. */
function collect(player: Player): string {
  // The whole list is made before anything is marked, with the keys kept beside the entries
  // because an entry doesn't know its day.
  const waiting = Object.keys(gifts)
    .map(Number)
    .flatMap((day) => waitingOn(player, day).map((entry) => ({ entry, key: keyOf(day, entry) })));
  // Setting 1 uses an entry up: those waiting have no price, and only exchanges, which have one,
  // can be had more than once.
  for (const { key } of waiting) kept(player).claimed[key] = 1;
  return waiting.map(({ entry }) => entry.rewards).join('|');
}

addActivity({
  activityId: ACTIVITY,
  name: '七日狂欢',
  type: 2,
  time: eventDay,
  ends: (player) => now() + untilEnd(player),
  close: collect,
});
for (const [index, slot] of Slot.sevenDays.entries()) {
  const day = index + 1;
  light(slot, (player) => {
    const today = eventDay(player);
    const { visited } = kept(player);
    // The visit is noted here, while the red dot is worked out, and the login gift depends on it.
    // It must come before isWaiting, so that today's gift counts at once. Every slot runs this,
    // hence the check against noting a day twice.
    if (today && !visited.includes(today)) visited.push(today);
    if (!today) return -1;
    return day <= today && isWaiting(player, day);
  });
}

/** Days that have not come yet, and those after the end, are refused. */
function dayFor(player: Player, day: number): number {
  const today = eventDay(player);
  if (!today) refuse('sevenDayCa_hdjs');
  // On day 3, days 1 to 3 pass, while 0 and 4 are refused.
  if (day < 1 || day > today) refuse('sevenDayCa_nokf');
  return day;
}

handle(sevenDayCarnival.accSevenCarnival, ({ day: asked }, player) => {
  const day = dayFor(player, asked);
  const values = entriesOf(player, day).map((entry) => ({ ...entry, value: valueOf(player, day, entry) }));
  // Taking the first value below relies on entriesOf making exactly one login, one recharge and
  // one offer entry for a day.
  const allOf = (type: number): AccSevenCarnivalValue[] =>
    values.filter((entry) => entry.type === type).map(({ value }) => value);
  return {
    remainTime: untilEnd(player),
    day: eventDay(player),
    suitId: SUIT,
    type1: Set.achievements,
    type2: Set.exchanges,
    loginValue: allOf(Type.login)[0]!,
    chargeValue: allOf(Type.recharge)[0]!,
    achi1Values: allOf(Type.achievement),
    achi2Values: allOf(Type.exchange),
    buyValue: allOf(Type.offer)[0]!,
  };
});

handle(sevenDayCarnival.accSevenCarnivalGet, ({ type, id, day: asked }, player) => {
  const day = dayFor(player, asked);
  // Type and id are both needed, as several entries of a day can share an id.
  const entry = entriesOf(player, day).find((one) => one.type === type && one.id === id);
  if (!entry?.isReached || leftOf(player, day, entry) <= 0) return refuse('没有可领取的奖励');
  // Paid before the claim is counted, so a payment that is refused uses up nothing.
  if (entry.price) take(player, entry.price);
  const { claimed } = kept(player);
  claimed[keyOf(day, entry)] = (claimed[keyOf(day, entry)] ?? 0) + 1;
  return { values: give(player, entry.rewards) };
});
