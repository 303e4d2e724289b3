/*
 * Gives a reward for each of the first eight days, counted from the day on which the player's
 * record is first made. That stored start drives everything: which days are open, when the
 * activity ends and how much time is shown. `days` keeps what was claimed, and serves the red dot,
 * the closing and both requests.
 */
import { idOfHero } from '#content/heroes';
import { advancePill, amount, growthPill, inGold, list, masterOrder, refiningStone } from '#content/items';
import { puList } from '#data/addresses/puList';
import { ClaimState } from '#data/ClaimState';
import { AccSignValue } from '#data/messages/modules/puList';
import { addActivity, category } from '../activities';
import { onceEach } from '../claims';
import { dayFrom, midnight, now, onClocks } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { type Player, record } from '../core/state';

const DAY = 24 * 3600;
const WEAPON = 30105;
/**
 * All three pieces are given together as the reward of day 3.
 */
const ARMOUR = [30205, 30305, 30405];
/** After the last reward there is some time left to claim what was forgotten. */
const LASTS = 14;

/** It begins with the first day on which the player is there. */
const signInOf = record('signIn1023', () => ({ start: midnight() }));

/** What the greeting of the first days promises. */
const days = onceEach(
  'signInDays1023',
  {
    1: list(inGold(100), amount('item', refiningStone, 20)),
    2: amount('hero', idOfHero('张飞')),
    3: list(...ARMOUR.map((id) => amount('equipment', id))),
    4: list(amount('item', growthPill, 20), amount('item', advancePill, 30)),
    5: amount('equipment', WEAPON),
    6: inGold(500),
    7: amount('hero', idOfHero('郭嘉')),
    8: list(amount('item', growthPill, 30), amount('item', advancePill, 50), amount('item', masterOrder, 5)),
  },
  (player, day) => dayFrom(signInOf(player).start) >= day,
);
/**
 * The eighth reward opens on day 8 and the end comes after day 14, so even that one can be claimed
 * on seven days.
 */
const lastsUntil = (player: Player): number => signInOf(player).start + LASTS * DAY;

addActivity({
  activityId: 1023,
  name: '登录大礼',
  type: category.welfare,
  red: days.isWaiting,
  ends: lastsUntil,
  close: days.collect,
  // Past the end the difference turns negative, and the player is shown 0 instead.
  time: (player) => Math.max(0, lastsUntil(player) - now()),
});
handle(puList.accSignInfo, (_request, player) => {
  // The id of a row is the day it belongs to, and is only renamed for the message. Days stay open
  // once reached, so on day 5 the rewards of days 1 to 5 can all be claimed if none was yet.
  const values = days.rows(player).map(({ id: day, ...row }) => new AccSignValue({ day, ...row }));
  return {
    startTime: onClocks(signInOf(player).start),
    endTime: onClocks(lastsUntil(player)),
    values,
    signDay: values.filter(({ state }) => state === ClaimState.claimed).length,
  };
});
handle(puList.accSignGet, ({ day, isPro }, player) => {
  if (isPro) refuse('没有可领取的奖励');
  return { values: days.claim(player, day) };
});
