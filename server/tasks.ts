import type { Table } from '#content/table';
import tasks from '#content/tables/JsonEverydayTask';
import chests from '#content/tables/JsonEverydayTaskGift';
import guides from '#content/tables/JsonGuideNews';
import { global } from '#data/addresses/global';
import { ClaimState } from '#data/ClaimState';
import { TaskActiveValue, TaskValue } from '#data/messages/mission';
import { onceEach } from './claims';
import { daily } from './core/clock';
import { type Player, record } from './core/state';

/** How often the player has done what a task asks for: today, by the row of JsonEverydayTask, and ever, by that of JsonGuideNews. */
const doneToday = daily('tasksDone', () => ({ times: {} as Record<number, number> }));
export const lessonsDone = record('lessonsDone', () => ({}) as Record<number, number>);

const rewardsIn = <Row extends { id: number }>(table: Table<Row>, rewards: (row: Row) => string) =>
  Object.fromEntries(Object.values(table).map((row) => [row.id, rewards(row)]));

export const dailyTasks = onceEach(
  'dailyTasks',
  rewardsIn(tasks, ({ minor_reward }) => minor_reward),
  (player, id) => (doneToday(player).times[id] ?? 0) >= tasks[id]!.mission_limit,
  daily,
);
/** The chests of the day, by the activity points that open them. */
export const dailyChests = onceEach(
  'dailyChests',
  rewardsIn(chests, ({ vitality_reward }) => vitality_reward),
  (player, points) => activityOf(player) >= points,
  daily,
);
export const lessonRewards = onceEach(
  'guides',
  rewardsIn(guides, ({ plot_reward }) => plot_reward),
  (player, id) => (lessonsDone(player)[id] ?? 0) >= guides[id]!.pro_num,
);

const gainedToday = daily('activity', () => ({ points: 0 }));

/** Points that claimed tasks, and what brings them by itself, have brought today. */
export const activityOf = (player: Player): number =>
  dailyTasks
    .rows(player)
    .filter(({ state }) => state === ClaimState.claimed)
    .reduce((sum, { id }) => sum + tasks[id]!.main_reward, gainedToday(player).points);

/** Something beside the daily tasks has brought activity points. */
export function gainActivity(player: Player, points: number): void {
  gainedToday(player).points += points;
  player.push(global.mission, taskInfo(player));
}

/** The daily tasks that other features take part in. */
export const task = {
  floor: 1,
  sweep: 2,
  heroLevel: 3,
  strengthen: 4,
  recruit: 5,
  silver: 6,
  arena: 7,
  shop: 8,
  donate: 9,
  favour: 10,
  character: 11,
  growth: 12,
  levy: 13,
} as const;
/** The lessons of JsonGuideNews that are also learnt by doing. */
export const lesson = {
  floors: [10301, 10902],
  heroLevel: 10623,
  recruit: 10702,
  wear: 10602,
  strengthen: 14201,
  sweep: 10951,
} as const;

/** The player has done something that a daily task asks for; the client gets the tasks anew. */
export function countTask(player: Player, id: number, times = 1): void {
  const done = doneToday(player).times;
  done[id] = (done[id] ?? 0) + times;
  player.push(global.mission, taskInfo(player));
}

/** The daily tasks as the client asks for them. */
export const taskInfo = (player: Player) => ({
  active: activityOf(player),
  values: dailyTasks
    .rows(player)
    .map(({ id, state }) => new TaskValue({ id, state, pro: doneToday(player).times[id] ?? 0 })),
  actives: dailyChests.rows(player).map(({ id, state }) => new TaskActiveValue({ id, state })),
});

/** The lessons as the client knows them. */
export const lessonsOf = (player: Player) =>
  lessonRewards.rows(player).map(({ id, state }) => ({ id, state, pro: lessonsDone(player)[id] ?? 0 }));

/** The player has done something that a row of JsonGuideNews asks for. */
export function countGuide(player: Player, id: number, times = 1): void {
  const done = lessonsDone(player);
  const before = done[id] ?? 0;
  const needed = guides[id]!.pro_num;
  if (before >= needed) return;
  done[id] = Math.min(before + times, needed);
  player.push(global.pushGuide, { step: id, state: Number(done[id] === needed), num: done[id] });
}
