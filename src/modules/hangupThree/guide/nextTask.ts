/*
 * Chooses the one task that the tracker offers, from the states the server has sent and the game's
 * tables. Lessons are searched first, and only when none is finished or open does the search go on
 * to daily tasks. Nothing is stored, so each call reflects the current data.
 */
import { DataManager } from '#managers/DataManager';
import { StringHelper } from '#helpers/StringHelper';

/** What the player can do next. */
export type NextTask =
  | { kind: 'claimGuide' | 'startGuide' | 'claimTask'; id: number; text: string }
  | { kind: 'doTask'; id: number; text: string; module: string; index: number }
  | { kind: 'nothing' };

/**
 * Lessons and daily tasks share these states; any other, such as 2, is passed over.
 */
const OPEN = 0;
const DONE = 1;

/**
 * Rewards come before work and lessons before daily tasks: the latest finished lesson, else the first that is open,
 * else a daily task. Nothing as long as the server has not told of them.
 */
export function nextTask(): NextTask | undefined {
  const { guide, userValue } = DataManager;
  if (!guide) return undefined;
  const stateOf = new Map(guide.values.map(({ id, state }) => [id, state]));
  // Filtered before the search, so a finished lesson above the player's level is not offered
  // either.
  const lessons = Object.values(DataManager.getJson('JsonGuideNews')).filter(
    ({ oepn_level, plot, isShow }) => oepn_level <= userValue.level && plot === 0 && isShow === 1,
  );
  // Searched from the end, unlike the open ones below: with 10301 and 10902 both finished it is
  // 10902, with both open 10301.
  const finished = lessons.findLast(({ id }) => stateOf.get(id) === DONE);
  if (finished) {
    const { id, mission_desc, pro_num } = finished;
    return { kind: 'claimGuide', id, text: progress(mission_desc, pro_num, pro_num) };
  }
  const open = lessons.find(({ id }) => stateOf.get(id) === OPEN);
  if (!open) return nextDailyTask();
  // Surely found, as stateOf was built from the same values.
  const done = guide.values.find(({ id }) => id === open.id)!.pro;
  return { kind: 'startGuide', id: open.id, text: progress(open.mission_desc, done, open.pro_num) };
}

function nextDailyTask(): NextTask | undefined {
  const { taskInfo, userValue } = DataManager;
  if (!taskInfo) return undefined;
  const rowOf = (id: number) => DataManager.getJsonItem('JsonEverydayTask', id);
  const finished = taskInfo.values.find(({ state }) => state === DONE);
  // Only the first finished task is looked up; if the table has no row for it, the open tasks
  // follow.
  const reward = finished && rowOf(finished.id);
  if (reward) {
    const { id, mission_info, mission_limit } = reward;
    return { kind: 'claimTask', id, text: progress(mission_info, mission_limit, mission_limit) };
  }
  for (const { id, state, pro } of taskInfo.values) {
    const row = state === OPEN ? rowOf(id) : undefined;
    // A missing row fails the first test too, so tasks that are not open or not in the table are
    // skipped here.
    if (row?.isHangUp !== 1 || row.level_limit > userValue.level) continue;
    const { mission_info, mission_limit, module_name: module, module_type: index } = row;
    return { kind: 'doTask', id, text: progress(mission_info, pro, mission_limit), module, index };
  }
  return { kind: 'nothing' };
}

/**
 * A text with 2 of 5 done ends in "(2/5)"; finished tasks pass the needed number twice and show
 * "(5/5)".
 */
const progress = (text: string, done: number, needed: number): string =>
  `${StringHelper.unicodeDecode(text)}(${done}/${needed})`;
