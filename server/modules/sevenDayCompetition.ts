import { inGold, inSilver, list } from '#content/items';
import contests from '#content/tables/JsonActivitySevenContest';
import { sevenDayCompetition } from '#data/addresses/sevenDayCompetition';
import { AccSevenContestValue } from '#data/messages/modules/sevenDayCompetition';
import { Slot } from '#data/Slot';
import { reached } from '../achievements';
import { addActivity } from '../activities';
import { newcomerIds } from '../characters';
import { handle } from '../handlers';
import { sendMail } from '../mail';
import { light } from '../redDots';
import { settling } from '../rewards';
import { newestServer } from '../servers';
import { entering } from '../Session';
import { eventDay, untilTomorrow } from '../sevenDays';
import { type Player, record } from '../state';
import { invent, meet, nicknameOf, roleOf } from '../strangers';

const ACTIVITY = 1064;
const PLACES = 10;
/** A day that is over, as opposed to -1, which ends the whole event. */
const OVER = -2;

interface Contest {
  score(player: Player): number;
  /** What the fastest of the invented players reaches, a little more than a player who takes all that is free. */
  best: number;
}

/** By day. */
const rules: Readonly<Record<number, Contest>> = {
  1: { score: reached.level, best: 18 },
  2: { score: reached.floors, best: 68 },
  3: { score: reached.heroes, best: 48 },
  4: { score: reached.strengthening, best: 720 },
  5: { score: reached.heroLevels, best: 400 },
  6: { score: reached.stars, best: 280 },
  7: { score: reached.power, best: 83_200 },
};
/** Power grows faster than what it is made of. */
const POWER_DAY = 7;

const surnames = Array.from('杜袁夏范熊金姜崔姚邵');
const names = ['追云', '听雷', '观澜', '寒江', '长歌', '拂晓', '凭栏', '行舟', '摘星', '牧野'];

/** Invented players, from the fastest to the slowest. */
const newcomers = newcomerIds.map((id, index) => {
  const pace = 1 - index / newcomerIds.length;
  return {
    ...invent(id, index, Math.ceil(rules[1]!.best * pace)),
    serverId: newestServer,
    nickname: nicknameOf(index, surnames, names),
    pace,
  };
});
meet(newcomers);

/** Everybody in their first days who has a score, the best first. */
function ranking(player: Player, day: number): { id: number; score: number }[] {
  const { score, best } = rules[day]!;
  const real = [...player.world.players.values()]
    .filter((one) => one === player || eventDay(one) > 0)
    .map((one) => ({ id: one.id, score: score(one) }));
  const invented = newcomers.map(({ id, pace }) => ({
    id,
    score: Math.ceil(best * (day === POWER_DAY ? pace ** 2 : pace)),
  }));
  return [...real, ...invented].sort((one, other) => other.score - one.score);
}

const rewardOf = (place: number): string =>
  place <= PLACES
    ? list(inGold(220 - place * 20), inSilver(110_000 - place * 10_000))
    : list(inGold(10), inSilver(5000));

const placeOf = (player: Player, day: number): number =>
  ranking(player, day).findIndex(({ id }) => id === player.id) + 1;

/** The last day that was paid for. */
const paid = record('contests', (player: Player) => ({ day: Math.max(eventDay(player) - 1, 0) }));

/** What a day has brought comes by mail when the player is there afterwards, or still. */
function payPrizes(player: Player): void {
  const today = eventDay(player) || 8;
  const account = paid(player);
  for (let day = account.day + 1; day < today; day++) {
    const place = placeOf(player, day);
    const title = `七日竞赛·${contests[day]!.name}`;
    sendMail(player, title, `你在${contests[day]!.name}中获得第${place}名，奖励请查收。`, rewardOf(place));
    account.day = day;
  }
}
entering.push(payPrizes);
settling.push(payPrizes);

addActivity({ activityId: ACTIVITY, name: '七日竞赛', type: 2, time: eventDay });
light(Slot.sevenDayCompetition, (player) => (eventDay(player) ? 0 : -1));

handle(sevenDayCompetition.accSevenConTestInfo, ({ day: wanted }, player) => {
  const today = eventDay(player);
  if (!today) return { day: 8, ctime: -1 };
  const day = wanted in rules ? wanted : today;
  const all = ranking(player, day);
  const hasBegun = day <= today;
  return {
    day: today,
    type: day,
    rank: hasBegun ? placeOf(player, day) : 0,
    num: rules[day]!.score(player),
    ctime: day < today ? OVER : hasBegun ? untilTomorrow() : 0,
    values: Array.from({ length: PLACES + 1 }, (_, index) => {
      const holder = hasBegun && index < PLACES ? all[index] : undefined;
      return new AccSevenContestValue({
        id: index + 1,
        rewards: rewardOf(index + 1),
        value: holder?.score ?? 0,
        ...(holder && { role: roleOf(player.world, holder.id)! }),
      });
    }),
  };
});
