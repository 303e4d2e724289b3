import guides from '#content/tables/JsonGuideNews';
import steps from '#content/tables/JsonGuideNewSteps';
import tasks from '#content/tables/JsonEverydayTask';
import { global } from '#data/addresses/global';
import { GuideValue } from '#data/messages/guide';
import { Slot } from '#data/Slot';
import { handle, refuse } from '../handlers';
import { profileOf } from '../profile';
import { light } from '../redDots';
import { give } from '../rewards';
import { achievementsOf } from './mission';
import { countGuide, dailyTasksOf, guidesOf, lesson, stateOfGuide, stateOfTask, taskInfo } from '../tasks';

handle(global.mission, (_request, player) => taskInfo(player));

light(Slot.dailyTasks, (player) => {
  const { values, actives } = taskInfo(player);
  return [...values, ...actives, ...achievementsOf(player)].some(({ state }) => state === 1);
});

handle(global.achievementGet, ({ id }, player) => {
  const today = dailyTasksOf(player);
  const claimable = Object.values(tasks).filter((row) => stateOfTask(player, row.id) === 1);
  const claimed = claimable.filter((row) => id === 0 || row.id === id);
  if (!claimed.length) refuse('没有可领取的奖励');
  for (const row of claimed) {
    today.claimed.push(row.id);
    today.active += row.main_reward;
  }
  return { active: today.active, values: claimed.flatMap((row) => give(player, row.minor_reward)) };
});

handle(global.guideInfo, (_request, player) => ({
  step: profileOf(player).step_point,
  values: Object.values(guides).map(
    ({ id }) => new GuideValue({ id, state: stateOfGuide(player, id), pro: guidesOf(player).done[id] ?? 0 }),
  ),
}));

handle(global.guideReward, ({ step }, player) => {
  if (!(step in guides) || stateOfGuide(player, step) !== 1) refuse('没有可领取的奖励');
  guidesOf(player).claimed.push(step);
  return { step, state: 2, values: give(player, guides[step]!.plot_reward) };
});

const learntByDoing: readonly number[] = Object.values(lesson).flat();

// A tutorial tells with each step where to go on; the first of its steps stands for the task.
handle(global.guideComplete, (request, player) => {
  if (request.value && !(request.value in steps)) refuse('请求无法读取');
  if (request.hasValue) profileOf(player).step_point = request.value;
  if (request.step in guides && !learntByDoing.includes(request.step)) countGuide(player, request.step);
});
