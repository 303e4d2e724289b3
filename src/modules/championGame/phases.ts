import { brackets, REST, Stage } from '#data/championship';
import type { PinnacleInfoResponse } from '#data/messages/modules/championGame';
import { now } from '#helpers/clock';
import { StringHelper } from '#helpers/StringHelper';

export const resting = '修整阶段';

/** What is going on, and what follows when the time in it is over. */
type Phase = readonly [now: string, next: string];

/** By the phase, from 1 on. */
const firstDay: readonly Phase[] = [
  [`冠军赛${resting}`, '距离冠军赛64强竞猜还有{0}'],
  ['冠军赛64强竞猜阶段', '{0}后开始64强比赛'],
  ['冠军赛64强对战阶段', '{0}后开始32强竞猜'],
  ['冠军赛32强竞猜阶段', '{0}后开始32强比赛'],
  ['冠军赛32强对战阶段', '{0}后开始16强竞猜'],
  ['冠军赛16强竞猜阶段', '{0}后开始16强比赛'],
  ['冠军赛16强对战阶段', '{0}后首日冠军赛结束'],
];
const lastDay: readonly Phase[] = [
  [`冠军赛${resting}`, '距离冠军赛8强竞猜还有{0}'],
  ['冠军赛8强竞猜阶段', '{0}后开始8强比赛'],
  ['冠军赛8强对战阶段', '{0}后结束并开始半决赛竞猜'],
  ['冠军赛半决赛竞猜阶段', '{0}后开始半决赛'],
  ['冠军赛半决赛对战阶段', '{0}后结束并开始决赛竞猜'],
  ['冠军赛决赛竞猜阶段', '{0}后开始决赛'],
  ['冠军赛决赛对战阶段', '{0}后冠军赛结束'],
];
const promotion: readonly Phase[] = [
  [`晋级赛${resting}`, '距离普及赛第一场竞猜还有{0}'],
  ['晋级赛第1场竞猜阶段', '{0}后开启第1场战斗'],
  ['晋级赛第1场对战阶段', '{0}后开始第2场竞猜阶段'],
  ['晋级赛第2场竞猜阶段', '{0}后开启第2场战斗'],
  ['晋级赛第2场对战阶段', '{0}后结束'],
];
/** The championship is fought on two days. */
const FIRST_DAY = brackets.find(({ stage }) => stage === Stage.championship)!.day;

export function phaseOf({ curStage, smallStage, seasonDayNum }: PinnacleInfoResponse): Phase {
  if (curStage === Stage.preliminary)
    return smallStage === 0
      ? [`预选赛${resting}`, '距离第一场战斗开始还有{0}']
      : [`预选赛第${smallStage}场对战阶段`, '{0}后结束'];
  const phases = curStage === Stage.promotion ? promotion : seasonDayNum === FIRST_DAY ? firstDay : lastDay;
  return (curStage !== Stage.off && phases[smallStage - 1]) || ['休赛期', ''];
}

/** Who is still in has come among so many; the place is known when the player is out. */
export function bestText(place: number): string {
  if (place <= 0) return '未上榜';
  return place >= 8 && Number.isInteger(Math.log2(place)) ? `${place}强` : `第${place}名`;
}

/** What follows, and when. */
export const nextText = (season: PinnacleInfoResponse, seconds: number): string =>
  seconds > 0 ? phaseOf(season)[1].replace('{0}', StringHelper.formatTime1(seconds)) : '';

/** Until a time that the server names. */
export const secondsUntil = (time: number): number => Math.max(0, time - now() / 1000);

/** Resting, guessing or fighting, in a word. */
export function actOf({ curStage, smallStage }: PinnacleInfoResponse): string {
  if (curStage < Stage.promotion || smallStage <= REST) return resting;
  return smallStage % 2 === 0 ? '竞猜阶段' : '对战阶段';
}

/** What the player reads of the own part in the season. */
export function standingOf({ curStage, isJoin, mineInfo }: PinnacleInfoResponse): readonly string[] {
  if (curStage === Stage.off) return [];
  if (!isJoin || !mineInfo) return ['未参赛'];
  const { rank, lastPoints, divisionId } = mineInfo;
  if (curStage === Stage.preliminary)
    return [`我的积分：${lastPoints}`, `我的排名：${rank > 0 ? rank : '未上榜'}`];
  const last = brackets.findLast(({ stage }) => stage === curStage)!.size;
  if (rank <= 0 || rank > last) return ['我的组：已淘汰'];
  return curStage === Stage.promotion
    ? [`我的大组：第${divisionId}大组`, '我的组：我在冠军赛选拔中']
    : ['我的组：我在冠军赛决赛中'];
}
