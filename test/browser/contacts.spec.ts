/*
 * Lets two players meet in two pages on the same server and goes through chat, friendship, gifts
 * and a friendly fight. Each step on one page waits for what the other has caused, so the order of
 * the calls keeps the two in step.
 */
import { expect, test } from 'vitest';
import { enterHome, type Player } from '../../tools/play';
import { openBeside, openGame, tapAll } from './player';

/** Closes the window that the home screen begins with, and opens the hub from the chat's strip. */
async function openChat(player: Player): Promise<void> {
  await player.tapNow('BtnClose');
  await player.idle();
  await player.tap('ChatFrame');
  await player.waitFor('发送');
  await player.idle();
}

async function write(player: Player, text: string): Promise<void> {
  await player.type('ChatInput', text);
  await player.tap('发送');
}

test('two players talk, become friends, give each other gifts and fight; one comes back in between', async () => {
  const general = await openGame();
  const novice = await openBeside(general);
  await Promise.all([enterHome(general.page, 'grown001'), enterHome(novice.page, 'young001')]);

  await openChat(general);
  await openChat(novice);
  // The tag must reach the other player as plain characters; were it read as markup, the text
  // awaited next would not appear.
  await write(general, '<b>谁来切磋');
  await novice.waitFor('<b>谁来切磋');
  await tapAll(novice, '常胜将军', '加为好友', '私聊');
  await write(novice, '我来');
  await general.waitFor('我来');

  await novice.page.reload();
  await novice.page.waitForFunction(() => window.inspect);
  // Sent while the novice has reloaded but not yet logged in, so it can only be read later if the
  // server has kept it.
  await write(general, '还在吗');
  await enterHome(novice.page, 'young001');
  await openChat(novice);
  await tapAll(novice, '常胜将军');
  await novice.tapNow('私聊');
  await novice.waitFor('还在吗');

  await tapAll(general, '好友', '好友申请', '同意', '同意', '同意', '我的好友', '一键赠送');
  await tapAll(novice, '好友', '一键领取');
  await novice.waitFor('10');
  await tapAll(novice, '常胜将军', '切磋');
  // The friends' window has to give way once the fight begins, so its label must vanish.
  await expect.poll(() => novice.texts()).not.toContain('友情点：');
});
