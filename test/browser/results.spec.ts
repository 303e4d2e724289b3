import { expect, test } from 'vitest';
import { enterHome, type Player } from '../../tools/play';
import { openGame } from './player';

/** Starts a battle of this type and goes to its end. */
async function fight(player: Player, type: number, isLost = false): Promise<void> {
  // Enough enemies for the fight to last until it is skipped.
  const values = { type: String(type), lost: isLost ? '1' : '', heroes: '6' };
  await player.page.evaluate(
    (wanted) => fetch('/dev/battle', { method: 'POST', body: new URLSearchParams(wanted) }),
    values,
  );
  await player.tap('BtnSkip');
}

const isGone = (player: Player, text: string): Promise<void> =>
  expect.poll(() => player.texts()).not.toContain(text);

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

test('every kind of battle can be skipped to its result and left', async () => {
  const player = await openGame();
  await enterHome(player.page, 'grown001');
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
