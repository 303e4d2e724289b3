/*
 * Drives the Input example through `window.inspect`: nine characters are typed and seven kept, and
 * a tap on an absent text answers false.
 */
import { expect, test } from 'vitest';
import { openExample } from './player';

test('a player reads, taps and types through the page itself', async () => {
  const player = await openExample('Input');
  expect(await player.texts()).toContain('请输入名字（最长七个字）');
  await player.type('Name', '诸葛亮字孔明号卧龙');
  expect(await player.texts()).toEqual(['诸葛亮字孔明号']);
  expect(await player.page.evaluate(() => window.inspect!.tap('关羽'))).toBe(false);
  expect(player.errors).toEqual([]);
});
