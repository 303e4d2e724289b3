/*
 * Answers the requests about daily tasks, achievements, guide lessons and the tutorial, mostly by
 * handing them to the task lists of `../tasks`. One red dot covers tasks, chests and achievements
 * alike, and when a day's round closes, what a player left unclaimed is collected together with a
 * text. The place in the tutorial lives in the profile's `step_point`: completing a step writes it
 * and the guide's info reads it back.
 */
import guides from '#content/tables/JsonGuideNews';
import steps from '#content/tables/JsonGuideNewSteps';
import { global } from '#data/addresses/global';
import { ClaimState } from '#data/ClaimState';
import { GuideValue } from '#data/messages/guide';
import { Slot } from '#data/Slot';
import { rounds } from '../activities';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { light } from '../core/redDots';
import {
  activityOf,
  countGuide,
  dailyChests,
  dailyTasks,
  lesson,
  lessonRewards,
  lessonsOf,
  taskInfo,
} from '../tasks';
import { achievementsOf } from './mission';

handle(global.mission, (_request, player) => taskInfo(player));

light(Slot.dailyTasks, (player) => {
  const hasFeat = achievementsOf(player).some(({ state }) => state === ClaimState.claimable);
  return hasFeat || dailyTasks.isWaiting(player) || dailyChests.isWaiting(player);
});

rounds.push({
  name: '每日任务',
  days: 1,
  close(player) {
    const text = '此前每日任务的奖励与活跃宝箱尚未领取，现已送达，请查收。';
    // The tasks come first: they bring the points that open the chests.
    return [dailyTasks, dailyChests].map(({ collect }) => ({ text, rewards: collect(player) }));
  },
});

handle(global.achievementGet, ({ id }, player) => {
  // Id 0 claims all tasks at once. The claim has to run before `activityOf` below, so that the
  // points in the answer include what it brought.
  const values = id === 0 ? dailyTasks.claimAll(player) : dailyTasks.claim(player, id);
  return { active: activityOf(player), values };
});

handle(global.guideInfo, (_request, player) => ({
  step: profileOf(player).step_point,
  values: lessonsOf(player).map((row) => new GuideValue(row)),
}));

handle(global.guideReward, ({ step }, player) => ({
  step,
  state: ClaimState.claimed,
  values: lessonRewards.claim(player, step),
}));

/**
 * Lessons that are counted where the deed is done, as `lesson.sweep` is when a floor is swept. The
 * handler below skips them, so a client's word alone does not count them.
 */
const learntByDoing: readonly number[] = Object.values(lesson).flat();

// A tutorial tells with each step where to go on; the first of its steps stands for the task.
handle(global.guideComplete, (request, player) => {
  // A value of 0 needs no row in `steps` and passes; whether it is stored depends on `hasValue`
  // alone.
  if (request.value && !(request.value in steps)) refuse('请求无法读取');
  if (request.hasValue) profileOf(player).step_point = request.value;
  if (request.step in guides && !learntByDoing.includes(request.step)) countGuide(player, request.step);
});
