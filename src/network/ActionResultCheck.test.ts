/*
 * Checks how a server's answer becomes a yes or no and what the player is told about it. A
 * recording speaker stands in for the screen: toasts, dialogs and alerts all end up as strings in
 * `said`, so a single comparison proves both what was shown and that nothing else was.
 */
import { beforeEach, expect, test } from 'vitest';
import { ActionResult } from '#data/messages/common';
import { speakThrough } from '#framework/speaker';
import { DataManager } from '#managers/DataManager';
import { ActionResultCheck } from './ActionResultCheck';

let said: string[] = [];

beforeEach(() => {
  said = [];
  speakThrough({
    toast: (text) => void said.push(text),
    notEnoughGold: () => void said.push('gold dialog'),
    itemSource: (key) => void said.push(`source of ${key}`),
    alert: ({ title }) => void said.push(`alert ${title}`),
  });
  // One text with two gaps, one without any, and the title the network alert is expected to carry.
  const data = { '12_2_6': '需要{0}级，{1}阶', '35_8_11': '今日次数已用完', common_netlabel: '网络提示' };
  DataManager.parseJson([{ name: 'JsonLanguage', data } as never], undefined, () => {});
});

const refused = (msg?: string) => new ActionResult({ result: false, msg });

// Columns: name, answer, expected verdict, expected messages. In "12_2_6_5#9" the first three
// parts are the key and "5#9" fills {0} and {1}. In "12_2_6_5_7" only "5" is a value: the fifth
// part is dropped and {1} stays.
test.for<[string, unknown, boolean, string[]]>([
  ['a grant', new ActionResult({ result: true, msg: '35_8_11' }), true, []],
  ['a refusal', refused('35_8_11'), false, ['今日次数已用完']],
  ['a refusal with values', refused('12_2_6_5#9'), false, ['需要5级，9阶']],
  ['a value too few and a part too many', refused('12_2_6_5_7'), false, ['需要5级，{1}阶']],
  ['a code without a text', refused('12_2_7_5#9'), false, ['12_2_7_5#9']],
  ['a name that every object has', refused('constructor'), false, ['constructor']],
  ['too little gold', refused('9_99902'), false, ['gold dialog']],
  ['a special code with more behind it', refused('9_99902_1'), false, ['9_99902_1']],
  ['too little hero soul', refused('9_99903'), false, ['source of 9,99903']],
  ['a bad network', refused('1_2'), false, ['alert 网络提示']],
  ['an HTTP refusal', { result: 0, message: '密码错误' }, false, ['密码错误']],
  ['a grant over HTTP', { result: 1 }, true, []],
  ['no result at all', undefined, false, []],
  ['a refusal without a reason', refused(), false, []],
  ['the name of a failed request', 'http_do_login', false, []],
])('%s', ([, answer, granted, texts]) => {
  expect(ActionResultCheck.Check(answer)).toBe(granted);
  expect(said).toEqual(texts);
});

// The second call uses a code that would open the gold dialog, so silence must cover dialogs as
// well as toasts.
test('a grant is announced, and a refusal is not, when the caller says so', () => {
  ActionResultCheck.Check({ result: true, msg: '35_8_11' }, true);
  ActionResultCheck.Check(refused('9_99902'), false, false);
  expect(said).toEqual(['今日次数已用完']);
});
