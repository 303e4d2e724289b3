import { beforeAll, expect, test } from 'vitest';
import { PushMessageValue } from '#data/messages/chat';
import { RoleValue } from '#data/messages/common';
import { GuideInfoResponse, GuideValue } from '#data/messages/guide';
import { TaskInfoResponse, TaskValue } from '#data/messages/mission';
import { readHtml } from '#engine/html';
import { plainText } from '#engine/text';
import { DataManager } from '#managers/DataManager';
import { loadContent } from '../../../../test/content';
import { chatLine } from './chatLine';
import { nextTask } from './nextTask';

beforeAll(loadContent);

type States = Record<number, number>;
const entries = (states: States) =>
  Object.entries(states).map(([id, state]) => ({ id: Number(id), state, pro: 0 }));

test.for<[what: string, level: number, lessons?: States, tasks?: States, kind?: string, id?: number]>([
  ['nothing before the server has told of lessons', 9],
  ['nor of daily tasks', 9, {}],
  ['the latest finished lesson', 9, { 10301: 1, 10902: 1 }, { 1: 1 }, 'claimGuide', 10902],
  ['the first open lesson', 9, { 10301: 0, 10902: 0 }, { 1: 1 }, 'startGuide', 10301],
  ['no lesson above the level', 1, { 10301: 2, 10902: 1 }, { 1: 0 }, 'doTask', 1],
  ['a finished daily task', 9, { 10301: 2 }, { 1: 0, 4: 1 }, 'claimTask', 4],
  ['an open task instead of a finished one that no table knows', 9, {}, { 1: 0, 99: 1 }, 'doTask', 1],
  ['no daily task above the level', 2, {}, { 1: 2, 2: 0 }, 'nothing'],
])('the tracker shows %s', ([, level, lessons, tasks, kind, id]) => {
  DataManager.userValue.level = level;
  DataManager.guide =
    lessons && new GuideInfoResponse({ values: entries(lessons).map((value) => new GuideValue(value)) });
  DataManager.taskInfo =
    tasks && new TaskInfoResponse({ values: entries(tasks).map((value) => new TaskValue(value)) });
  const task = nextTask();
  expect([task?.kind, task && 'id' in task ? task.id : undefined]).toEqual([kind, id]);
});

test.for<[type: number, channel: number, message: string, shown?: string]>([
  [1, 1, '一二三四五六七八九', '[世界]赵<b>云:\u00a0一二三四五六七八九'],
  [1, 2, '一二三四五六七八九十', '[私聊]赵<b>云:\u00a0一二三四五六七八九...'],
  [5, 0, '<br>&lt;', '[军团]赵<b>云:\u00a0<br>&lt;'],
  [1, 3, '别处'],
  [1, 1, ''],
])('the strip shows a message of type %i, channel %i as written: "%s"', ([type, channel, message, shown]) => {
  const ownPlayer = new RoleValue({ id: 7, nickname: '赵<b>云' });
  const line = chatLine(new PushMessageValue({ type, channel, message, ownPlayer }));
  const texts = line && readHtml(line, plainText).map(({ text }) => text);
  expect(texts && texts.join('')).toBe(shown);
});
