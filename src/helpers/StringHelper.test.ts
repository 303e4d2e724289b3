/*
 * Pins the exact texts that StringHelper gives for sentences, counts, durations, dates and
 * rewards, and which names it accepts. Units such as 万 and 天 come from DataManager.GetLanguage, so
 * the content is loaded once before the cases run. No case depends on what another one did.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { loadContent } from '../../test/content';
import { StringHelper } from './StringHelper';

beforeAll(loadContent);

describe('filling in sentences', () => {
  // Values go in through a replacer function, so "$&" stays literal instead of inserting the
  // matched "{0}".
  it.each([
    ['{0}/{1}', [3], '3/{1}'],
    ['{0}{1}{0}', ['a', 'b'], 'aba'],
    ['{0}{1}{2}', ['a', undefined, 'c'], 'a{1}c'],
    ['{0}胜', ["$&$'"], "$&$'胜"],
    ['', [1], ''],
  ])('%s with %j is %s', (format, values, text) => {
    expect(StringHelper.stringFormat(format, values)).toBe(text);
  });
});

it('decodes only real escapes of table texts', () => {
  expect(StringHelper.unicodeDecode('u#ff\\u4E2d\\u56fd\\nface')).toBe('u#ff中国\nface');
  expect(StringHelper.unicodeDecode('a\\nb')).toBe('a\\nb');
  // The horse is two UTF-16 units, so it becomes two escapes that must join up again.
  expect(StringHelper.unicodeDecode(StringHelper.unicodeEncode('刘备 🐎'))).toBe('刘备 🐎');
  expect(StringHelper.unicodeDecodeOld('\\u4e2d%41')).toBe('中A');
});

it('shortens counts without rounding up', () => {
  // 19,999 gives floor(19.999) / 10 = 1.9; a negative count is below 10,000 and so is never
  // shortened.
  const counts = [9999, 10_000, 19_999, 99_999_999, 123_456_789, -20_000];
  expect(counts.map(StringHelper.formatNumber)).toEqual([
    '9999',
    '1万',
    '1.9万',
    '9999.9万',
    '1.2亿',
    '-20000',
  ]);
  expect([999_999, 1_234_567].map(StringHelper.formatNumber7)).toEqual(['999999', '123.4万']);
});

describe('times', () => {
  it.each([
    ['formatTime1', 59.9, '00:00:59'],
    ['formatTime1', 360_000, '100:00:00'],
    ['formatTime2', 90_061, '1天1小时1分钟1秒'],
    ['formatTime3', 59, '0天0小时0分钟'],
    ['formatTime4', 3725, '02:05'],
    ['formatTime8', 3599, '59分钟'],
    ['formatTime8', 3600, '1小时'],
    ['formatTime8', 86_400, '1天'],
    ['formatTime11', 86_399, '23:59'],
    ['formatTime14', 3723, '01时02钟03秒'],
  ] as const)('%s of %d s is %s', (format, seconds, text) => {
    expect(StringHelper[format](seconds)).toBe(text);
  });

  it('shows dates in the time zone of the device', () => {
    // Built from local parts, so the expected texts hold in any time zone; month 2 is March.
    const time = new Date(2024, 2, 5, 7, 9).getTime() / 1000;
    expect(StringHelper.formatTime5(time)).toBe('2024-03-05 07:09');
    expect(StringHelper.formatTime12(time)).toBe('03:05');
  });
});

it('refuses punctuation in names, but not blanks, hyphens and letters of any script', () => {
  expect(['桃园 三-结_义+é"%’\\', ''].every(StringHelper.isCompareStr)).toBe(true);
  expect('`[].，—“》'.split('').some(StringHelper.isCompareStr)).toBe(false);
});

it('keeps equal rewards apart', () => {
  // The fourth part, a quality, is not read by this parser.
  const rewards = StringHelper.formatTimeRew('6,12,2|9,99901,50,4|6,12,3');
  expect(rewards.map(({ bid, id, num }) => [bid, id, num])).toEqual([
    [6, 12, 2],
    [9, 99901, 50],
    [6, 12, 3],
  ]);
});
