import {
  advancePill,
  amount,
  growthPill,
  inGold,
  inSilver,
  list,
  masterOrder,
  recruitOrder,
} from '#content/items';
import { puList } from '#data/addresses/puList';
import { AccSignValue } from '#data/messages/modules/puList';
import { addActivity, category } from '../activities';
import { onceEach } from '../claims';
import { dayFrom, midnight, now } from '../clock';
import { handle, refuse } from '../handlers';
import { type Player, record } from '../state';

const DAY = 24 * 3600;
/** After the last reward there is some time left to claim what was forgotten. */
const LASTS = 14;

/** It begins with the first day on which the player is there. */
const signInOf = record('signIn1023', () => ({ start: midnight() }));

const days = onceEach(
  'signInDays1023',
  {
    1: list(inGold(50), inSilver(20_000)),
    2: list(inGold(60), amount('item', recruitOrder, 2)),
    3: list(inGold(80), amount('item', advancePill, 20)),
    4: list(inGold(100), amount('item', growthPill, 20)),
    5: list(inGold(120), amount('item', recruitOrder, 5)),
    6: list(inGold(150), amount('item', advancePill, 50)),
    7: list(inGold(300), amount('item', masterOrder, 10)),
  },
  (player, day) => dayFrom(signInOf(player).start) >= day,
);
const lastsUntil = (player: Player): number => signInOf(player).start + LASTS * DAY;

addActivity({
  ...{ activityId: 1023, name: '七日签到', type: category.welfare, red: days.isWaiting },
  time: (player) => Math.max(0, lastsUntil(player) - now()),
});
handle(puList.accSignInfo, (_request, player) => {
  const values = days.rows(player).map(({ id: day, ...row }) => new AccSignValue({ day, ...row }));
  return {
    ...{ startTime: signInOf(player).start, endTime: lastsUntil(player), values },
    signDay: values.filter(({ state }) => state === 2).length,
  };
});
handle(puList.accSignGet, ({ day, isPro }, player) => {
  if (isPro) refuse('没有可领取的奖励');
  return { values: days.claim(player, day) };
});
