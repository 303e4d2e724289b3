/*
 * Plays the friend features through the screen of a started game and checks both the texts shown
 * and the state on the server's side. The game and the second player are created once for all
 * tests, so gifts, friends and blocked players carry over from one test to the next. Before each
 * test the contacts are opened anew and the loading notice has to vanish. Two smaller tests check
 * the sorting and the wording of the time away without the screen.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { RoleValue } from '#data/messages/common';
import { FriendSimpleValue } from '#data/messages/modules/friend';
import { Slot } from '#data/Slot';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { profileOf } from '#server/core/profile';
import type { Player } from '#server/core/state';
import { applyAsFriend, contactsOf, giftsOf } from '#server/players/friends';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startNewPlayer } from '#server/players/newPlayer';
import { strangers } from '#server/players/strangers';
import { startFeature } from '../../../test/feature';
import { FriendAddPopup } from './FriendAddPopup';
import { type FriendModel, inOrder } from './FriendModel';
import type { FriendView } from './FriendView';
import { seenText } from './rows';

let game: Awaited<ReturnType<typeof startFeature>>;
/** Another real player, who is away. */
let other: Player;
beforeAll(async () => {
  game = await startFeature(startGrownPlayer, 'Contact', 'Chat', 'Friend');
  other = game.player.world.addPlayer();
  startNewPlayer(other, { nickname: '过路人', sex: 1, role: 1 });
});
// Waiting for the label of the friend points proves that the friends tab is drawn. The wait after
// it lets open requests finish, so that a test does not start in the middle of one.
beforeEach(async () => {
  ModuleManager.CloseShowView();
  GlobalModel.instance.gotoModuleType = 2;
  game.open('Contact');
  await game.see('友情点：');
  await answered();
});

/**
 * Each poll also moves the game's screen on by 20, and the wait ends when the loading notice is no
 * longer among the texts.
 */
const answered = (): Promise<unknown> =>
  vi.waitUntil(() => {
    game.screen.pass(20);
    return !game.screen.texts().includes('加载中，请稍候…');
  });
/**
 * Waits after each tap, because the next text may appear only once the last one was answered, as
 * with a button and the dialog it opens.
 */
const tap = async (...texts: string[]): Promise<void> => {
  for (const text of texts) {
    game.tapAll(text);
    await answered();
  }
};
/**
 * Read afresh at each call, so the tests compare the present state on the server's side.
 */
const own = () => contactsOf(game.player);

test('gifts are given to all friends and collected, once a day', async () => {
  await tap('一键领取');
  await game.see('5000030');
  // Somebody gives while the list is open.
  own().gifts.push(own().friends[0]!);
  await tap('一键领取');
  // The one added gift raises the total by 10, from 5000030 to 5000040.
  await game.see('5000040');
  await tap('一键赠送');
  expect(giftsOf(game.player).given).toHaveLength(6);
  // All six friends have their gift by now, so a second round must end in the notice that nobody
  // is left.
  await tap('一键赠送');
  expect(game.screen.texts()).toContain('没有可以赠送的好友');
});

test('somebody is found, asked, accepts, gets a gift and is blocked', async () => {
  await tap('添加好友');
  const { LookupInput } = ModuleManager.getModuleByName('Friend')!.view as never;
  (LookupInput as { text: string }).text = '过路';
  // A double tap: its second half must not bring up the notice that asks for a name.
  game.screen.tap('查找', 2);
  game.screen.pass(100);
  expect(game.screen.texts()).not.toContain('请输入玩家名字');
  await game.see('过路人');
  await tap('加为好友');
  await game.see('等待同意');
  // The application has to reach the other player's own data, not just change the button here.
  expect(contactsOf(other).applications).toEqual([game.player.id]);
  expect(profileOf(other).ext_icon[Slot.friendApplications]).toBe(1);

  GlobalModel.instance.doAddPlayerBlack(other.id);
  // Waits for the server's side, as the call above gives no sign of its own when the block is
  // done.
  await vi.waitUntil(() => own().blacklist.includes(other.id));
  applyAsFriend(other, game.player.id);
  await tap('黑名单');
  await game.see('过路人');
});

test('applications light their dots until the last one is answered', async () => {
  expect(DataManager.userValue.ext_icon[Slot.friendApplications]).toBe(1);
  // Counted before answering, because earlier tests may have changed the number of friends.
  const before = own().friends.length;
  await tap('好友申请');
  // The second half of a double tap is no second answer.
  game.screen.tap('同意', 2);
  // One application is left of two, so the double tap has accepted only one, and the dot has to
  // stay lit for the other.
  await game.see('申请数量：1/50');
  expect(DataManager.userValue.ext_icon[Slot.friendApplications]).toBe(1);
  game.screen.tap('拒绝', 2);
  await game.see('没有好友申请');
  // This notice would mean that the second half of a double tap was sent as an answer to an
  // application already gone.
  expect(game.said).not.toContain('该申请已失效');
  expect(own().friends).toHaveLength(before + 1);
  expect(DataManager.userValue.ext_icon[Slot.friendApplications]).toBe(0);
  // The second one is seen, too, though the dot is lit already.
  for (const count of [1, 2]) {
    // The first argument is the player who receives the application, the second the id of the one
    // who applies.
    applyAsFriend(game.player, strangers[20 + count]!.id);
    await game.see(`申请数量：${count}/50`);
  }
});

test("a friend's card does nothing before it is the friend's", async () => {
  // The entries are alike except for their ids, so inOrder just supplies two different players.
  const [first, second] = inOrder(strangers.slice(0, 6).map(({ id }) => entry(0, 0, 0, id)));
  // Data of the first player is already there when the card of the second opens. The card must not
  // take it for its own.
  GlobalModel.instance.playerSimple = { role: first!.role, heros: [] } as never;
  const { FriendInformatioPopup } = await import('./FriendInformatioPopup');
  const card = FriendInformatioPopup.Show(second as never);
  game.screen.pass(600);
  expect(card.Shield.disabled).toBe(true);
  GlobalModel.instance.doCheckPlayerSimple(second!.role!.id);
  await vi.waitUntil(() => GlobalModel.instance.playerSimple);
  game.screen.pass(100);
  // Only now does the data belong to the player on the card, so blocking is allowed.
  expect(card.Shield.disabled).toBe(false);
  await tap('拉黑', '确定');
  expect(own().blacklist).toContain(second!.role!.id);
  // Blocking a friend must also take them off the list of friends.
  expect(own().friends).not.toContain(second!.role!.id);
});

test('a private chat begins from the list of friends', async () => {
  await tap('私聊');
  await game.see('查看阵容');
  // The label of the friend points is gone, so the chat has taken the place of the friends page.
  expect(game.screen.texts()).not.toContain('友情点：');
});

/**
 * The id comes last and defaults to 0, since the test of the order looks only at the other three
 * values.
 */
const entry = (online: number, level: number, battleNum: number, id = 0): FriendSimpleValue =>
  new FriendSimpleValue({ online, role: new RoleValue({ id, level, battleNum }) });

test('who is there stands first, then the higher level and the stronger', () => {
  // Index 0 is 60 seconds away and comes last despite level 9. Of the three who are present, level
  // 2 leads, then strength 6 comes before 5, which gives 3, 2, 1, 0.
  const entries = [entry(60, 9, 9), entry(0, 1, 5), entry(0, 1, 6), entry(0, 2, 1)];
  expect(inOrder(entries)).toEqual([3, 2, 1, 0].map((index) => entries[index]));
});

// The values lie on both sides of each change of unit. 3599 seconds are 59.98 minutes and must be
// rounded down to 59, not up to 60.
test.for([
  [0, '在线'],
  [59, '59秒前在线'],
  [60, '1分钟前在线'],
  [3599, '59分钟前在线'],
  [3600, '1小时前在线'],
  [86_399, '23小时前在线'],
  [86_400, '1天前在线'],
] as const)('%i seconds away reads "%s"', ([seconds, shown]) => expect(seenText(seconds)).toBe(shown));

test('the dialog for new friends offers players, finds one by name and asks them', async () => {
  const { model, view } = ModuleManager.getModuleByName('Friend')! as unknown as {
    model: FriendModel;
    view: FriendView;
  };
  view.openFriendAddPopup();
  await game.see('推荐好友');
  await answered();
  expect(model.candidates!.length).toBeGreaterThan(1);

  // Created after the offers were loaded, so this player can only turn up through the search.
  const somebody = game.player.world.addPlayer();
  startNewPlayer(somebody, { nickname: '寻路人', sex: 1, role: 1 });
  // Only part of the name is typed, and the player must still be found.
  FriendAddPopup.current()!.NameInput.text = '寻路';
  await tap('查找');
  await game.see('寻路人');
  await tap('加为好友');
  await game.see('等待同意');
  expect(contactsOf(somebody).applications).toEqual([game.player.id]);
  FriendAddPopup.Hide();
});
