/*
 * Drives the windows around a player's own card by taps on a drawn screen, while a local server
 * answers, and checks what can be read and what the client then holds. The tests share one grown
 * player, so gold, names and friends carry over from one to the next, and their order matters.
 * Answers come later than the taps that ask for them, so a test waits with see or until before it
 * goes on. What leaves the game, such as a reload or a console line, is caught by spies.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { showPopup } from '#controls/popups';
import { TargetPopup } from '#features/guide/TargetPopup';
import { CreatePopup } from '#features/personal/CreatePopup';
import { PersonalFeedbackPopup } from '#features/personal/PersonalFeedbackPopup';
import { PersonalGNamePopup } from '#features/personal/PersonalGNamePopup';
import { PersonalSettingPopup } from '#features/personal/PersonalSettingPopup';
import { UnionDeclarationPopup } from '#modules/unionJoin/UnionDeclarationPopup';
import { host } from '#engine/host';
import { sound } from '#engine/Sound';
import { DataManager as data } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { pass } from '#server/core/clock';
import { contactsOf } from '#server/players/friends';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { strangers } from '#server/players/strangers';
import { startFeature } from './feature';

const { player, screen, said, see, tapAll } = await startFeature(startGrownPlayer, 'Contact', 'Chat');
const { instance: game } = GlobalModel;
/** The answer has come, and what it brings is drawn. */
const until = (isSo: () => unknown): Promise<unknown> => vi.waitUntil(() => (screen.pass(20), isSo()));

// The children are copied before the loop, since removing a view changes the list that is being
// walked. The array of messages is emptied in place, because the game goes on writing to this same
// one.
beforeEach(() => {
  for (const view of [...LayerManager.modal!.children]) view.removeSelf();
  said.splice(0);
});

test('settings work at once and are there again after a restart', async () => {
  GameConfig.initialize(screen.stage);
  await showPopup('PersonalPopup');
  await see('后恢复1点');
  tapAll('设置', 'YyChe', 'YxChe', '低帧');
  const heard = (): unknown[] => [sound.musicMuted, sound.soundMuted, screen.stage.frameRate];
  // Both boxes start out as sounding, so one tap on each mutes it, and the low frame rate stands
  // for drawing in the mode "mouse".
  expect(heard()).toEqual([true, true, 'mouse']);
  tapAll('YxChe');

  // All three values are set to the opposite of what was chosen last, so only reading the stored
  // settings again can bring the expected ones back.
  Object.assign(sound, { musicMuted: false, soundMuted: true });
  screen.stage.frameRate = 'fast';
  GameConfig.initialize(screen.stage);
  expect(heard()).toEqual([true, false, 'mouse']);
  tapAll('beside', '设置');
  const { YyChe, YxChe, Radio } = PersonalSettingPopup.current()!;
  // A selected box means that it can be heard, the reverse of the muted flags: muted music gives
  // false, audible sounds give true.
  expect([YyChe.selected, YxChe.selected, Radio.selectedIndex]).toEqual([false, true, 0]);
});

test('a name is paid for once, and one that stays the same is not sent', async () => {
  await showPopup('PersonalPopup');
  await see('后恢复1点');
  const gold = data.userValue.gold;
  for (const name of ['赵子龙甲', '赵子龙乙']) {
    // The form opens with the present name in it, so registering at once must end in the refusal
    // and cost nothing.
    tapAll('改名', '登 记');
    expect(screen.texts()).toContain('新名字不能与原来的相同');
    CreatePopup.current()!.NameInput.text = name;
    // Two taps without any time between them: a name sent and paid for twice would make the
    // difference in gold larger than 100.
    screen.tap('登 记', 2);
    await until(() => data.userValue.nickname === name);
    await see(name);
    // The next round looks up the open form again, so the old one has to be gone by then.
    await until(() => !CreatePopup.current());
  }
  // The first one was free.
  expect(gold - data.userValue.gold).toBe(100);
});

test('only who has named a friend reads that the gift for it has come', async () => {
  const friend = player.world.addPlayer().id;
  for (const [recommender, words] of [
    [0, []],
    [friend, ['推荐人绑定成功，开局礼包已到账']],
  ] as const) {
    data.playName = data.userValue.nickname;
    // Without a recommender an empty name goes out with 11112 and 0; with one, the present name
    // goes out with 0 and the friend's id.
    game.doPlayerName(recommender ? data.playName : '', recommender ? 0 : 11112, recommender);
    // Listening only after the request is early enough as long as the answer comes in a later
    // turn; an event sent during the call itself would be missed and the test would hang.
    await new Promise<void>((done) => game.once('UpdatePushResources', undefined, done));
    await showPopup('TargetPopup', 1);
    screen.pass(600);
    TargetPopup.Hide();
    // Taking the messages out leaves nothing of the first round for the second, and other messages
    // than those about a recommender don't count.
    expect(said.splice(0).filter((text) => text.includes('推荐人'))).toEqual(words);
  }
});

test('a new name alone changes nothing; it goes where its price stands', async () => {
  await showPopup('PersonalGNamePopup');
  await see('更改名称');
  // Confirmed three times: with the form untouched, with an empty name and with a new one. Only
  // the last leads on to the form with the price.
  tapAll('确定');
  const form = PersonalGNamePopup.current()!;
  form.YjText.text = '';
  tapAll('确定');
  form.YjText.text = '赵子龙丙';
  tapAll('确定');
  // The free change was used up earlier in this file, so the price of 100 stands here.
  expect(screen.texts()).toEqual(expect.arrayContaining(['元宝：100', '赵子龙丙']));
  tapAll('登 记');
  await until(() => data.userValue.nickname === '赵子龙丙');
  expect([CreatePopup.current(), PersonalGNamePopup.current()]).toEqual([undefined, undefined]);
});

test('stamina comes back while the card is open', async () => {
  await showPopup('PersonalPopup');
  await see('88/100');
  // The server's clock moves on by hours: 0.2 are 12 minutes, which bring two points, from 88 to
  // 90. The client learns of it by asking for the character again.
  pass(0.2);
  game.doUpdateCharacter();
  await see('90/100');
});

test('a title strengthens the line-up from its activation on', async () => {
  const before = data.userValue.battleNum;
  await showPopup('PlayerTitlePopup');
  await see('请选择称号');
  tapAll('小有名气', '激活');
  await see('使用中');
  expect(data.userValue.battleNum).toBeGreaterThan(before);
});

test.for([
  [18, '', true],
  [19, '', false],
  [6, '12345', true],
  [6, '1234', false],
  [19, 'a@b.c', true],
  [19, 'a@.c', false],
] as const)('feedback at %i o’clock with the contact "%s" is sent: %s', async ([hour, contact, isSent]) => {
  // Set on the prototype, the hour holds for every date that is asked, whatever the machine's
  // clock and time zone say.
  vi.spyOn(Date.prototype, 'getHours').mockReturnValue(hour);
  const told = vi.spyOn(console, 'info').mockImplementation(() => {});
  await showPopup('PersonalFeedbackPopup', 2);
  await see('意见反馈');
  const form = PersonalFeedbackPopup.current()!;
  form.YjText.text = '很好玩';
  form.InfoText.text = contact;
  tapAll('确定');
  if (isSent) await until(() => !PersonalFeedbackPopup.current());
  // The form is kept from before the tap, since current() no longer gives it once it has closed.
  // One line on the console stands for one message sent.
  expect([told.mock.calls.length, form.isOpen]).toEqual([Number(isSent), !isSent]);
  vi.restoreAllMocks();
  // Restoring takes off spies from the whole run of this file, so the log is silenced anew for the
  // tests that follow.
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

test('another player’s card does nothing before it is that player’s', async () => {
  const [first, second] = strangers;
  // Written straight into the server's contacts, which makes the first stranger a friend and
  // leaves the second one out.
  contactsOf(player).friends = [first!.id];
  await showPopup('PersonalInformationPopup', first!.id);
  await see(first!.nickname);
  await see('已是好友');
  await showPopup('PersonalInformationPopup', second!.id);
  // Checked without waiting, before the second answer is there: nothing of the first player may
  // remain, and tap throws because there is no button to report anybody yet.
  expect(screen.texts()).not.toContain(first!.nickname);
  expect(() => screen.tap('举报')).toThrow();
  await see(second!.nickname);
  await see('加为好友');
  tapAll('加为好友');
  await see('已是好友');
  tapAll('私聊');
  await see('查看阵容');
});

test('an envelope is opened once, and all of them ask for the list together', async () => {
  await showPopup('RedBagPopup');
  await see('抢');
  tapAll('抢');
  await see('恭喜获得');
  tapAll('beside');
  await see('已领');
  tapAll('已领');
  expect(screen.texts()).toContain('已领取过该红包');
  // The spy only counts; the request still goes to the server.
  const asked = vi.spyOn(game, 'doRedBag');
  // Three have expired; each second brings the list anew.
  const start = Date.now();
  const clock = vi.spyOn(Date, 'now');
  // The countdowns depend on both the time of day and the frames, so both move on by a second per
  // round. The event stands for a list that has just come, which must not set off another request
  // for the same expired envelopes: eight rounds, one request.
  for (let second = 1; second <= 8; second += 1) {
    game.dispatchEvent('redBagSuccessEvent');
    clock.mockReturnValue(start + second * 1000);
    screen.pass(1000);
  }
  clock.mockRestore();
  expect(asked).toHaveBeenCalledOnce();
});

test('a guild’s declaration is handed over only when it is new and fits', () => {
  const done = vi.fn();
  data.userValue.family_place = 1;
  UnionDeclarationPopup.Show(done, '桃园');
  screen.pass(600);
  // The declaration as it already is, one of a single character and one with a punctuation mark
  // are all held back.
  for (const words of ['桃园', '桃', '桃园！']) {
    UnionDeclarationPopup.current()!.UnionInput.text = words;
    tapAll('确定');
  }
  expect(done).not.toHaveBeenCalled();
  UnionDeclarationPopup.current()!.UnionInput.text = '桃园结义';
  tapAll('确定');
  expect(done.mock.calls).toEqual([['桃园结义']]);
});

test('logging out is asked for first', async () => {
  const reload = vi.spyOn(host, 'reload').mockImplementation(() => {});
  await showPopup('PersonalPopup');
  await see('后恢复1点');
  // Cancelling must leave the button working, as the second round uses it again.
  tapAll('注销', '取消');
  expect(reload).not.toHaveBeenCalled();
  tapAll('注销', '确定');
  expect(reload).toHaveBeenCalledOnce();
});
