/*
 * Plays the mail screen against a running game with one grown player, then checks inOrder and
 * expiryOf as plain functions. The tests that play send letters with the server's own functions,
 * tap, and wait until the screen or the data shows the outcome. They share the player, so letters
 * and gold carry over from one to the next, and amounts are read beforehand instead of being
 * assumed.
 */
import { beforeAll, expect, test } from 'vitest';
import { amount, inGold } from '#content/items';
import { MailValue } from '#data/messages/modules/mail';
import { ResourceType } from '#data/ResourceType';
import { Slot } from '#data/Slot';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { amountsOf } from '#server/amounts';
import { deleteMails, isWaiting, mailsOf, MailType, sendMail } from '#server/mail';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startFeature } from '../../../test/feature';
import { until } from '../../../test/gameServer';
import { expiryOf } from './expiry';
import type { MailModel } from './MailModel';
import { inOrder, type MailView } from './MailView';

let game: Awaited<ReturnType<typeof startFeature>>;
// Runs once for the whole file, not before each test, which is why the tests share a mailbox.
beforeAll(async () => {
  game = await startFeature(startGrownPlayer, 'Contact', 'Mail');
});

test('the hub opens at the mail, which is claimed once before it can be deleted', async () => {
  sendMail(game.player, '战报', '有人来袭。', 'no such fight', MailType.report);
  // With this set to 1, the hub opens at its mail.
  GlobalModel.instance.gotoModuleType = 1;
  game.open('Contact');
  await game.see('领取');
  // What comes while the player reads stands there at once.
  sendMail(game.player, '赏金', '辛苦了。', inGold(70));
  await game.see('赏金');
  // The letters still wait, so deleteAll shows an alert and sends nothing. That happens on the
  // spot, so the next line needs no waiting.
  game.tapAll('全部删除');
  expect(game.screen.texts()).toContain('还有未领取的邮件');

  // Others have written before.
  const sent = mailsOf(game.player)
    .filter(isWaiting)
    .flatMap(({ info }) => amountsOf(info))
    .filter(({ id }) => id === ResourceType.GoldID);
  // Must be read before the tap, because the claim changes it.
  const { gold } = DataManager.userValue;
  game.tapAll('全部领取');
  await game.see('恭喜获得');
  game.tapAll('beside');
  // The sum runs over the letters that waited on the server before the claim: the 70 sent above
  // and whatever gold earlier letters held.
  expect(DataManager.userValue.gold).toBe(gold + sent.reduce((sum, { num }) => sum + num, 0));
  // The letters are still listed after the claim, but none waits any more, so the redraw has set
  // the dot to 0.
  expect(DataManager.userValue.ext_icon[Slot.mail]).toBe(0);

  // The same button as before now goes through, as nothing is left to claim.
  game.tapAll('全部删除');
  await game.see('没有邮件');
  expect(mailsOf(game.player)).toEqual([]);
  sendMail(game.player, '佩剑', '', amount('equipment', 30102));
  await game.see('佩剑');
  // Puts the limit one above the number of pieces that no hero wears, so that there is room for
  // the one in the letter.
  DataManager.EquipMaxNum = 1 + DataManager.Equips.filter(({ heroPid }) => !heroPid).length;
  game.tapAll('领取');
  await game.see('恭喜获得');
  game.tapAll('beside');
  ModuleManager.CloseShowView();
  // No text left on the screen shows that no popup has outlived the mail.
  expect(game.screen.texts()).toEqual([]);
});

test('a double tap deletes one letter, not the one that takes its place, too', async () => {
  for (const title of ['甲', '乙', '丙']) sendMail(game.player, title, '');
  GlobalModel.instance.gotoModuleType = 1;
  game.open('Contact');
  await game.see('甲');
  // Taken from the server, since the test before may have left letters besides the three sent
  // here.
  const count = mailsOf(game.player).length;
  const model = ModuleManager.getModuleByName('Mail')!.model as MailModel;
  game.screen.tap('Delete');
  // The second tap has to come after the first letter is gone, when the next one may have moved up
  // under the pointer.
  await until(() => model.mailValue!.length < count);
  game.screen.pass(50);
  // Presses again at the pointer's last position instead of looking for a button, as a finger that
  // taps twice would.
  const { stage } = game.screen;
  stage.pointerDown(stage.mouseX, stage.mouseY);
  stage.pointerUp(stage.mouseX, stage.mouseY);
  const { mailValue } = model;
  model.doGetMail();
  // onMails stores the array of the reply, so a different reference shows that an answer has come
  // even if the letters are the same.
  await until(() => model.mailValue !== mailValue);
  expect(mailsOf(game.player)).toHaveLength(count - 1);
});

test('the mail opens at its top again, where the new letters are', async () => {
  // Eight letters make the list long enough to be scrolled to 300.
  for (const title of ['一', '二', '三', '四', '五', '六', '七', '八']) sendMail(game.player, title, '');
  const open = (): void => {
    GlobalModel.instance.gotoModuleType = 1;
    game.open('Contact');
  };
  open();
  await game.see('八');
  // The view is kept between openings, so this one reference serves for both.
  const { MailList } = ModuleManager.getModuleByName('Mail')!.view as MailView;
  MailList.scrollTo(300);
  expect(MailList.scrollPosition).toBe(300);
  ModuleManager.CloseShowView();
  open();
  await until(() => MailList.scrollPosition === 0);
});

test('a red dot leads to the goods of old letters that came by themselves, until the mail is opened', async () => {
  const isRed = (): boolean => DataManager.userValue.ext_icon[Slot.mail] === 1;
  const { gold } = DataManager.userValue;
  ModuleManager.CloseShowView();
  // Empties the mailbox first, so that the letter at index 0 below is the one just sent.
  deleteMails(game.player, () => true);
  sendMail(game.player, '旧赏', '久候多时。', inGold(70));
  // Sets the letter's time back by 604800 seconds, a full week, so that it is due.
  mailsOf(game.player)[0]!.time -= 7 * 24 * 3600;
  GlobalModel.instance.doPlayerTitle();
  // The mail is still closed here: the gold and the dot have to arrive without it.
  await until(() => DataManager.userValue.gold >= gold + 70 && isRed());
  GlobalModel.instance.gotoModuleType = 1;
  game.open('Contact');
  await game.see('旧赏');
  // Drawing the list finds no rewards letter that waits, and so commitData puts the dot out.
  await until(() => !isRed());
});

test('letters stand by what can be done with them, the newest first', () => {
  // Pairs of type and state; the index becomes the pid, and a smaller index is newer. Letters 0
  // and 2 wait, 1 and 4 have nothing to claim, and 3 is claimed, which gives 0, 2, 1, 4, 3.
  const letters = [
    [1, 1],
    [0, 0],
    [3, 1],
    [1, 2],
    [2, 0],
  ].map(([type = 0, state = 0], index) => new MailValue({ pid: index, type, state, time: 100 - index }));
  expect(inOrder(letters).map(({ pid }) => pid)).toEqual([0, 2, 1, 4, 3]);
});

// Days are rounded up and hours down: at half a day old 6.5 days are left, which reads as 7. At
// exactly 6 days one whole day is left and still counts as a day, while half an hour before the
// end no full hour remains.
test.for([
  [0.5, '7天后过期'],
  [5 + 23 / 24, '2天后过期'],
  [6, '1天后过期'],
  [6.5, '12小时后过期'],
  [7 - 0.5 / 24, '即将过期'],
  [8, ''],
  [-0.5, '8天后过期'],
] as const)('a letter %f days old says "%s"', ([days, expiry]) => {
  // With now at 0, a letter's time is simply its age with a minus sign.
  expect(expiryOf(-days * 24 * 3600, 0)).toBe(expiry);
});
