import { inGold, inSilver, list } from '#content/items';
import contests from '#content/tables/JsonActivitySevenContest';
import { sevenDayCompetition } from '#data/addresses/sevenDayCompetition';
import { AccSevenContestValue } from '#data/messages/modules/sevenDayCompetition';
import { Slot } from '#data/Slot';
import { reached } from '../achievements';
import { addActivity } from '../activities';
import { asOf, period } from '../core/clock';
import { handle } from '../core/handlers';
import { light } from '../core/redDots';
import { type Player, record, type World } from '../core/state';
import { newcomerIds } from '../players/characters';
import { invent, meet, nicknameOf, roleOf } from '../players/strangers';
import { season } from '../seasons';
import { newestServer } from '../servers';
import { eventDay, untilTomorrow } from '../sevenDays';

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

interface Ranked {
  id: number;
  score: number;
}

/** Everybody in their first days who has a score, the best first. */
function ranking(world: World, day: number): Ranked[] {
  const { score, best } = rules[day]!;
  const real = [...world.players.values()]
    .filter((one) => eventDay(one) > 0)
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

function resultIn(all: readonly Ranked[], player: Player): Result {
  const place = all.findIndex(({ id }) => id === player.id) + 1;
  return { place, score: all[place - 1]!.score, best: all.slice(0, PLACES) };
}
const resultNow = (player: Player, day: number): Result => resultIn(ranking(player.world, day), player);

/** How a day ended: what was paid is what the player reads of it from then on. */
interface Result {
  place: number;
  score: number;
  best: Ranked[];
}
const resultsOf = record('contests', () => ({ results: {} as Record<number, Result> }));
/** Whoever began with a later day, or was paid before results were kept, has no place. */
function resultOf(player: Player, day: number): Result {
  const known = resultsOf(player).results[day];
  if (known) return known;
  const others = ranking(player.world, day).filter(({ id }) => id !== player.id);
  return { place: 0, score: 0, best: others.slice(0, PLACES) };
}

/** A day ends for all at once: whoever comes back later is ranked by what everybody had reached then. */
season('contestDay', {
  days: 1,
  pay: (world, end) =>
    asOf(end - 1, () => {
      const rankings = new Map<number, Ranked[]>();
      for (const player of world.players.values()) {
        const day = eventDay(player);
        if (!day) continue;
        const all = rankings.get(day) ?? ranking(world, day);
        rankings.set(day, all);
        resultsOf(player).results[day] ??= resultIn(all, player);
      }
    }),
});

addActivity({
  activityId: ACTIVITY,
  name: '七日竞赛',
  type: 2,
  time: eventDay,
  ends: () => period(1).end,
  close(player) {
    const day = eventDay(player);
    if (!day) return [];
    const result = (resultsOf(player).results[day] ??= resultNow(player, day));
    const { name } = contests[day]!;
    const text = `你在${name}中获得第${result.place}名，奖励请查收。`;
    return [{ title: `七日竞赛·${name}`, text, rewards: rewardOf(result.place) }];
  },
});
light(Slot.sevenDayCompetition, (player) => (eventDay(player) ? 0 : -1));

handle(sevenDayCompetition.accSevenConTestInfo, ({ day: wanted }, player) => {
  const today = eventDay(player);
  if (!today) return { day: 8, ctime: -1 };
  const day = wanted in rules ? wanted : today;
  const hasBegun = day <= today;
  const { place, score, best } = day < today ? resultOf(player, day) : resultNow(player, day);
  return {
    day: today,
    type: day,
    rank: hasBegun ? place : 0,
    num: score,
    ctime: day < today ? OVER : hasBegun ? untilTomorrow() : 0,
    values: Array.from({ length: PLACES + 1 }, (_, index) => {
      const holder = hasBegun ? best[index] : undefined;
      return new AccSevenContestValue({
        id: index + 1,
        rewards: rewardOf(index + 1),
        value: holder?.score ?? 0,
        ...(holder && { role: roleOf(player.world, holder.id)! }),
      });
    }),
  };
});
