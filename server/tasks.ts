import guides from '#content/tables/JsonGuideNews';
import tasks from '#content/tables/JsonEverydayTask';
import { global } from '#data/addresses/global';
import { TaskActiveValue, TaskValue } from '#data/messages/mission';
import { daily } from './clock';
import { type Player, record } from './state';

/** What the player has done today, by the row of JsonEverydayTask. */
export const dailyTasksOf = daily('dailyTasks', () => ({
  done: {} as Record<number, number>,
  claimed: [] as number[],
  /** Activity points, and the chests they have opened. */
  active: 0,
  chests: [] as number[],
}));

export const guidesOf = record('guides', () => ({
  done: {} as Record<number, number>,
  claimed: [] as number[],
}));

/** The daily tasks that other features take part in. */
export const task = {
  floor: 1,
  sweep: 2,
  heroLevel: 3,
  strengthen: 4,
  recruit: 5,
  silver: 6,
  shop: 8,
  favour: 10,
  character: 11,
  growth: 12,
} as const;
/** The lessons of JsonGuideNews that are also learnt by doing. */
export const lesson = {
  floors: [10301, 10902],
  heroLevel: 10623,
  recruit: 10702,
  wear: 10602,
  strengthen: 14201,
} as const;

/** The player has done something that a daily task asks for; the client gets the tasks anew. */
export function countTask(player: Player, id: number, times = 1): void {
  const { done } = dailyTasksOf(player);
  done[id] = (done[id] ?? 0) + times;
  player.push(global.mission, taskInfo(player));
}

/** Activity points that open the day's chests. */
const CHESTS = [30, 50, 70, 100];

/** The daily tasks as the client asks for them. */
export function taskInfo(player: Player) {
  const { done, active, chests } = dailyTasksOf(player);
  return {
    active,
    values: Object.values(tasks).map(
      ({ id }) => new TaskValue({ id, state: stateOfTask(player, id), pro: done[id] ?? 0 }),
    ),
    actives: CHESTS.map(
      (id) => new TaskActiveValue({ id, state: chests.includes(id) ? 2 : Number(active >= id) }),
    ),
  };
}

/** The player has done something that a row of JsonGuideNews asks for. */
export function countGuide(player: Player, id: number, times = 1): void {
  if (stateOfGuide(player, id) !== 0) return;
  const { done } = guidesOf(player);
  done[id] = Math.min((done[id] ?? 0) + times, guides[id]!.pro_num);
  player.push(global.pushGuide, { step: id, state: stateOfGuide(player, id), num: done[id] });
}

/** 0 open, 1 done and to be claimed, 2 claimed. */
export const stateOfTask = (player: Player, id: number): number =>
  stateOf(dailyTasksOf(player), id, tasks[id]!.mission_limit);
export const stateOfGuide = (player: Player, id: number): number =>
  stateOf(guidesOf(player), id, guides[id]!.pro_num);

function stateOf(
  { done, claimed }: { done: Record<number, number>; claimed: number[] },
  id: number,
  needed: number,
): number {
  if (claimed.includes(id)) return 2;
  return (done[id] ?? 0) >= needed ? 1 : 0;
}
