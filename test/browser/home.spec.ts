import { expect, test } from 'vitest';
import { arrive, enterHome, hurry, type Player } from '../../tools/play';
import { beginAsGuest } from './guest';
import { openGame } from './player';

const entries = [
  ...['阵容', '主城', '行囊', '历练', '战场', '军团', '商铺', '豪礼'],
  ...['精彩活动', '福利活动', '通行证', '推荐有礼', '排行榜', '邮箱', '好友', '聊天'],
  ...['在线奖励', '每日任务', '寻宝', '合成', '集市', '布阵', '通关奖励', '快速扫荡', '指引', '充值'],
];
const offers = ['超级首充', '每日签到', '七日狂欢', '巅峰冠军', '跨服竞技'];

/** The server pays by the second, so the chest may be empty at first. */
async function claimIncome(player: Player): Promise<void> {
  const openChest = async (): Promise<string[]> => {
    await player.tap('BtnBuy');
    await player.waitFor('挂机奖励');
    await player.idle();
    const texts = await player.texts();
    await player.tap('BtnSet');
    await player.idle();
    return texts;
  };
  await expect.poll(openChest).toContain('银币');
}

/** Windows close by a second tap on their entry. What is locked only says so. */
async function goBack(player: Player, ...entry: string[]): Promise<void> {
  for (const wayBack of ['BtnClose', 'CloseBg', 'Close', '点击空白处关闭', ...entry])
    if (await player.tapNow(wayBack)) return;
}

/** Opens each and goes back. A window comes with the server's answer, which can be late. */
async function visitAll(player: Player, all: readonly string[]): Promise<void> {
  const until = (isDone: () => Promise<boolean>) =>
    expect
      .poll(async () => (await isDone()) || (await goBack(player), await player.idle(), false))
      .toBe(true);
  for (const entry of all) {
    await until(() => player.tapNow(entry));
    await player.idle();
    await goBack(player, entry);
  }
  await until(async () => {
    const texts = await player.texts();
    return ['挑战', ...all].every((text) => texts.includes(text));
  });
  expect(player.errors).toEqual([]);
}

test('a new guest claims idle income and finds back from every entry', async () => {
  const player = await openGame();
  await arrive(player);
  await beginAsGuest(player);
  await player.waitFor('第1关');
  await hurry(player.page);
  await claimIncome(player);
  await visitAll(player, entries);
});

test('so does a grown player; the home screen costs little to draw', async () => {
  const player = await openGame();
  await enterHome(player.page, 'grown001');
  await player.waitFor('第161关');
  await hurry(player.page);
  await claimIncome(player);
  await visitAll(player, [...entries, ...offers]);

  // Heroes fight on and countdowns run, but all that they show has been drawn before.
  const stats = () => player.page.evaluate(() => ({ ...window.inspect!.screen.renderer.stats }));
  const isStill = async (): Promise<boolean> => {
    const { uploads } = await stats();
    await player.page.waitForTimeout(2000);
    return (await stats()).uploads === uploads;
  };
  await expect.poll(isStill).toBe(true);
  expect((await stats()).drawCalls).toBeLessThanOrEqual(10);
});
