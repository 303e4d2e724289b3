import { expect, test } from 'vitest';
import { enterHome, hurry } from '../../tools/play';
import { beginAsGuest } from './guest';
import { openGame, type Player } from './player';

const entries = [
  ...['阵容', '主城', '行囊', '历练', '战场', '军团', '商铺', '豪礼'],
  ...['精彩活动', '福利活动', '通行证', '推荐有礼', '直冲礼包', '排行榜', '邮箱', '好友', '聊天'],
  ...['在线奖励', '每日任务', '寻宝', '合成', '集市', '布阵', '通关奖励', '快速扫荡', '指引', '充值'],
];
const offers = ['首充豪礼', '每日签到', '七日狂欢', '巅峰冠军', '跨服竞技'];
const closeHint = '点击空白处关闭';

/** Opens it and goes back; windows close by a second tap on their entry. What is locked or not built only says so. */
async function visit(player: Player, entry: string): Promise<void> {
  await player.tap(entry);
  await player.idle();
  for (const wayBack of ['BtnClose', closeHint, entry])
    if (await player.page.evaluate((name) => window.inspect!.tap(name), wayBack)) break;
}

async function claimIncomeAndVisit(player: Player, all: readonly string[]): Promise<void> {
  await hurry(player.page);
  // The server pays by the second, so the chest may be empty at first.
  const openChest = async (): Promise<string[]> => {
    await player.page.evaluate(() => window.inspect!.tap('BtnBuy'));
    return player.texts();
  };
  await expect.poll(openChest, { interval: 1000, timeout: 15_000 }).toContain('恭喜您获得以下物品');
  await player.idle();
  await player.tap(closeHint);

  for (const entry of all) await visit(player, entry);
  await expect.poll(() => player.texts()).toEqual(expect.arrayContaining(['挑战', ...all]));
  expect(player.errors).toEqual([]);
}

test('a new guest claims idle income and finds back from every entry', { timeout: 120_000 }, async () => {
  const player = await openGame();
  await player.waitFor('游戏公告');
  await player.idle();
  await player.tap('好的');
  await beginAsGuest(player);
  await player.waitFor('第1关');
  await claimIncomeAndVisit(player, entries);
});

test('so does a grown player; the home screen costs little to draw', { timeout: 120_000 }, async () => {
  const player = await openGame();
  await enterHome(player.page, 'grown001');
  await player.waitFor('第61关');
  await claimIncomeAndVisit(player, [...entries, ...offers]);

  // Heroes fight on and countdowns run, but all that they show has been drawn before.
  const stats = () => player.page.evaluate(() => ({ ...window.inspect!.screen.renderer.stats }));
  const isStill = async (): Promise<boolean> => {
    const { uploads } = await stats();
    await player.page.waitForTimeout(2000);
    return (await stats()).uploads === uploads;
  };
  await expect.poll(isStill, { timeout: 20_000 }).toBe(true);
  expect((await stats()).drawCalls).toBeLessThanOrEqual(10);
});
