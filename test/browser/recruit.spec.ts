/*
 * Plays a new guest's first steps in one go: collect income, draw a hero, place and equip it, win
 * a battle. The steps build on each other, since the income brings the level for drawing and the
 * drawn hero's name is needed to choose it later.
 */
import { expect, test } from 'vitest';
import { arrive } from '../../tools/play';
import { beginAsGuest } from './guest';
import { openGame } from './player';

test('a new guest draws the free hero, takes it into the team, dresses it and wins the next floor with it', async () => {
  const player = await openGame();
  await arrive(player);
  await beginAsGuest(player);
  await player.waitFor('一键穿戴');
  // What the heroes earn meanwhile raises the player to the level at which heroes can be drawn.
  await player.page.evaluate(() =>
    fetch('/dev/pass', { method: 'POST', body: new URLSearchParams({ hours: '2' }) }),
  );
  await player.tap('BtnBuy');
  await player.tap('免费');
  // These windows come one after the other, and each has to be closed before the next can be
  // awaited.
  for (const notice of ['恭喜您获得以下物品', '升级奖励', '恭喜您升级！']) {
    await player.waitFor(notice);
    await player.idle();
    await player.tap('点击空白处关闭');
  }

  await player.tap('寻宝');
  await player.waitFor('免费次数：1');
  await player.idle();
  await player.tap('招募一次');
  await player.waitFor('恭喜获得');
  await player.idle();
  // The name is the third text from the end, and has to be read before the window closes.
  const name = (await player.texts()).at(-3)!;
  await player.tap('点击空白处关闭');
  await player.idle();
  await player.tap('BtnClose');

  await player.idle();
  await player.tap('上阵');
  await player.waitFor('选择武将');
  await player.idle();
  // A hero just drawn is listed with its name and +0.
  await player.tap(`${name}+0`);
  await player.tap('上阵');
  await player.waitFor('更换');
  await player.tap('一键穿戴');
  await player.waitFor('铁剑');
  await player.tap('挑战');
  await player.waitFor('首次通关奖励');
  await player.idle();
  await player.tap('开始战斗');
  await player.skipTo('下一关');
  expect(player.errors).toEqual([]);
});
