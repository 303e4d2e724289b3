import { expect, test } from 'vitest';
import { openGame, type Player } from './player';

const mainEntries = ['阵容', '主城', '行囊', '历练', '战场', '军团', '商铺', '豪礼'];

async function enter(account: string): Promise<Player> {
  const player = await openGame();
  await player.waitFor('游戏公告');
  await player.idle();
  await player.tap('好的');
  await player.idle();
  await player.tap('开始游戏');
  await player.idle();
  await player.tap('BtnAccount');
  await player.idle();
  await player.type('AccountInput', account);
  await player.type('PasswordInput', 'sanguo01');
  await player.tap('BtnAccountLonin');
  await player.waitFor('挑战');
  return player;
}

test('every main entry opens and closes, and the home screen then stands still', async () => {
  const player = await enter('grown001');
  await player.waitFor('第61关');
  for (const entry of mainEntries) {
    for (let tap = 0; tap < 2; tap++) {
      await player.tap(entry);
      // The heroes fight on, so the screen is never idle.
      await player.page.waitForTimeout(400);
    }
    expect(await player.texts()).toEqual(expect.arrayContaining(['挑战', '第61关', '通关奖励']));
  }

  const stats = () => player.page.evaluate(() => ({ ...window.inspect!.screen.renderer.stats }));
  const isStill = async (): Promise<boolean> => {
    const { uploads } = await stats();
    await player.page.waitForTimeout(2000);
    return (await stats()).uploads === uploads;
  };
  // Every figure of the countdown has to be drawn once.
  await expect.poll(isStill, { timeout: 40_000 }).toBe(true);
  expect((await stats()).drawCalls).toBeLessThanOrEqual(10);
  expect(player.errors).toEqual([]);
});
