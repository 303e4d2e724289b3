import { expect, test } from 'vitest';
import { openGame, type Player } from './player';

/** Enters the game with everything open. */
async function enter(): Promise<Player> {
  const player = await openGame();
  await player.waitFor('游戏公告');
  await player.idle();
  await player.tap('好的');
  await player.tap('开始游戏');
  await player.idle();
  await player.tap('BtnAccount');
  await player.idle();
  await player.type('AccountInput', 'grown001');
  await player.type('PasswordInput', 'sanguo01');
  await player.tap('BtnAccountLonin');
  await player.waitFor('阵容');
  // Battles run faster than a busy machine draws them.
  await player.page.evaluate(() => void setInterval(() => window.inspect!.screen.stage.update(100), 50));
  return player;
}

/** Starts a battle of this type and goes to its end. */
async function fight(player: Player, type: number, isLost = false): Promise<void> {
  const values = { type: String(type), lost: isLost ? '1' : '' };
  await player.page.evaluate(
    (wanted) => fetch('/dev/battle', { method: 'POST', body: new URLSearchParams(wanted) }),
    values,
  );
  await player.tap('BtnSkip');
}

const isGone = (player: Player, text: string): Promise<void> =>
  expect.poll(() => player.texts(), { timeout: 15_000 }).not.toContain(text);

/** What each kind of battle ends with, and what leaves it; some end by themselves. */
const battles: [type: number, isLost: boolean, shown: string, wayOut?: string][] = [
  [1, false, '招降', 'Confirm'],
  [2, false, '获得物品', 'Confirm'],
  [10, false, '获得物品', 'Confirm'],
  [3, false, '获得物品', 'Confirm'],
  [3, true, '前往', 'Confirm'],
  [14, true, '强化装备', 'Confirm'],
  [7, false, '获得物品', 'Confirm'],
  [24, false, '击败'],
  [5, true, '前往', 'Confirm'],
];

test('every kind of battle can be skipped to its result and left', { timeout: 180_000 }, async () => {
  const player = await enter();
  for (const [type, isLost, shown, wayOut] of battles) {
    await fight(player, type, isLost);
    await player.waitFor(shown);
    if (wayOut) await player.tap(wayOut);
    await isGone(player, shown);
  }

  await fight(player, 8);
  await player.tap('回放');
  await player.tap('BtnSkip');
  await player.waitFor('进攻方胜利');
  await isGone(player, '进攻方胜利');
  expect(player.errors).toEqual([]);
});
