/*
 * Plays through life in a guild with the client's screen on one side and the server's state on the
 * other. One player taps and reads the screen, while others send requests directly through ask,
 * and results are checked in both places. The tests share one world and one player, so their order
 * matters: each starts with the memberships and the clock that the one before has left. What comes
 * from the server is awaited with see, poll or until, because it does not arrive at once.
 */
import { expect, test } from 'vitest';
import { goTo } from '#controls/goTo';
import { global } from '#data/addresses/global';
import { union } from '#data/addresses/union';
import { unionJoin } from '#data/addresses/unionJoin';
import { Building } from '#data/buildings';
import { Slot } from '#data/Slot';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { pass } from '#server/core/clock';
import { profileOf } from '#server/core/profile';
import { guildOf, guildWith, join } from '#server/guild/guilds';
import { startNewPlayer } from '#server/players/newPlayer';
import { startFeature } from '../../../test/feature';
import { until } from '../../../test/gameServer';
import { askAs, otherPlayer } from '../../../test/otherPlayer';
import type { UnionJoinView } from './UnionJoinView';
import type { UnionCreateView } from '../union/UnionCreateView';
import type { UnionSearchView } from '../union/UnionSearchView';
import type { UnionView } from '../union/UnionView';

const { loseAnswer, player, said, screen, see, tapAll } = await startFeature(
  (founder) => {
    startNewPlayer(founder, { nickname: '开山祖', sex: 1, role: 1 });
    // The gold is chosen for the sums below: founding a guild takes 200 of the 310, and 110 are
    // left.
    Object.assign(profileOf(founder), { level: 20, gold: 310, silver: 50_000 });
  },
  'Union',
  'UnionJoin',
);
/**
 * The second player has no screen and acts through ask alone.
 */
const { player: friend, ask } = otherPlayer(player.world, '同路人');
Object.assign(profileOf(friend), { level: 20, silver: 50_000 });

test('whoever leaves a fight above the guilds for the barracks arrives there', async () => {
  goTo('Union');
  await see('创建军团');
  goTo('City', Building.barracks - 1);
  // Arrives just after the player has set off for the barracks, and must not keep the barracks
  // from opening.
  GlobalModel.instance.dispatchEvent('gained');
  await see('招募士卒，操练武艺。武艺越高，上阵武将越强。');
});

// Follows one guild from its founding to its end. The founder lets a friend in, makes them vice
// president and later president, is put out by them, applies again and is there when the friend
// dissolves the guild.
test('two players lead a guild together, until one is put out, comes back, and sees it dissolved', async () => {
  goTo('Union');
  await see('铜雀(2级)');
  tapAll('创建军团');
  const lobby = ModuleManager.getViewByName('Union') as UnionView;
  // Read only after the tap, since it holds whichever form the lobby shows at that moment.
  const form = lobby.showUnionView as UnionCreateView;
  form.NameInput.type('长风');
  // The two line breaks are there on purpose: further down the text is expected on one line, with
  // a single space in their place.
  form.DecInput.type('长风\n\n破浪会有时');
  tapAll('VerTrue', '创建');
  await see('职务：团长');
  expect([DataManager.userValue.gold, screen.texts().includes('长风')]).toEqual([110, true]);
  const { UnionContent } = ModuleManager.getViewByName('UnionJoin') as UnionJoinView;
  expect(UnionContent.text).toBe('长风 破浪会有时');

  // Taken from the server's profile, because the friend needs the number to apply.
  const guild = profileOf(player).family_id;
  ask(global.familyApply, { pid: guild, type: 1 });
  // The mark comes from the server by itself after the friend's request, so it is polled for.
  await expect.poll(() => DataManager.userValue.ext_icon[Slot.guildApplications]).toBe(1);
  tapAll('入团申请');
  await see('同路人');
  tapAll('同意');
  await see('暂无入团申请');
  tapAll('beside');
  await see('同路人');
  // With the only application answered, the mark has to go out again.
  expect(DataManager.userValue.ext_icon[Slot.guildApplications]).toBe(0);
  tapAll('设置', '任命副团长');
  await see('职务：副团长');
  // Checked on the server too, so that the label on the screen is not the only proof. 2 is the
  // place of a vice president.
  expect(profileOf(friend).family_place).toBe(2);

  // The same words are tapped twice: first in the popup with the conditions, then in the one that
  // sends the call.
  tapAll('招募设置', 'JoinTrue', '发布招募', '发布招募');
  // The first call is free.
  await see('招募已发布到世界频道');
  expect(DataManager.userValue.gold).toBe(110);

  tapAll('建设');
  await see('普通建设');
  tapAll('贡献');
  await see('点击空白处关闭');
  tapAll('beside');
  await see('建设次数：9/10');
  expect(DataManager.taskInfo!.active).toBe(10);
  // With the player's own one before, these four make five, the number that is looked for on the
  // screen below and that lights the mark for a reward.
  for (let time = 0; time < 4; time += 1) ask(unionJoin.familyConstructBuyReq, { gearId: 1 });
  await expect.poll(() => DataManager.userValue.ext_icon[Slot.guildDonation]).toBe(1);
  // What the other one has done is seen at once.
  await see('5');
  tapAll('Buy1', '领取');
  await see('点击空白处关闭');
  tapAll('beside');
  expect(DataManager.userValue.ext_icon[Slot.guildDonation]).toBe(0);

  tapAll('成员');
  await see('同路人');
  // Handing over the lead comes first, because a president cannot be put out by a vice president,
  // as a later test shows.
  tapAll('设置', '转让团长');
  await see('退出军团');
  // Left open on purpose, to see below that it disappears together with the guild.
  tapAll('查看宣言');
  ask(unionJoin.unionMainMemberRemoveReq, { characterId: player.id });
  await see('铜雀(2级)');
  expect([DataManager.userValue.family_id, said.at(-1)]).toEqual([0, '您已离开军团长风']);
  expect(screen.texts()).not.toContain('军团宣言：');
  tapAll('申请加入');
  // Applying right after leaving is refused; once the clock has moved on, the same tap works.
  expect(screen.texts().join()).toMatch('刚退出军团');

  pass(1);
  tapAll('创建军团', '军团列表');
  await see('铜雀(2级)');
  tapAll('查找军团');
  const search = lobby.showUnionView as UnionSearchView;
  // A name that no guild has leads to recommended guilds, while a single character of the right
  // name is enough to find the guild.
  search.ScrInput.type('无名');
  tapAll('查找');
  await see('推荐军团');
  tapAll('返回搜索');
  search.ScrInput.type('长');
  tapAll('查找');
  await see('长风(1级)');
  tapAll('申请加入');
  await see('取消申请');
  // The friend agrees directly on the server, so the application must have arrived there before.
  await until(() => guildWith(player.world, guild)!.applicants.includes(player.id));
  ask(unionJoin.familyApplyConfirmReq, { characterId: player.id, agree: 1 });
  await see('退出军团');
  ask(unionJoin.unionJoinDissReq, {});
  await see('铜雀(2级)');
  expect(said.at(-1)).toBe('军团已解散');
});

// Both changes happen while the client cannot hear of them. After connecting again it has to find
// its own way, into the guild the first time and back to the lobby the second.
test('who is let in or put out while the connection is lost comes back to where that leads', async () => {
  const leader = otherPlayer(player.world, '守城人');
  Object.assign(profileOf(leader.player), { level: 20, gold: 500 });
  // With applyType 1 an application waits for an officer, which leaves something to be decided
  // during the gap.
  leader.ask(union.unionCreateReq, { name: '归途', desc: '守望', applyType: 1, applyNum: 1, token: '' });
  const guild = guildOf(player.world, leader.player.id)!;
  const characterId = player.id;
  // The player has only just lost a guild in the test before, so the clock moves on before the
  // next application.
  pass(1);
  goTo('Union');
  await see('铜雀(2级)');
  askAs(player, global.familyApply, { pid: guild.id, type: 1 });
  await loseAnswer(
    () => leader.ask(unionJoin.familyApplyConfirmReq, { characterId, agree: 1 }),
    () => true,
  );
  await see('退出军团');
  // Opens something above the guild's page again, so that the way back also has to clear it.
  tapAll('查看宣言');
  await loseAnswer(
    () => leader.ask(unionJoin.unionMainMemberRemoveReq, { characterId }),
    () => true,
  );
  await see('铜雀(2级)');
  expect(screen.texts()).not.toContain('退出军团');
});

test('each place in a guild brings the rights of its own, whatever a client asks for', () => {
  // map gives a plain array, and the cast makes it a tuple so that each of the three names is
  // known to be there.
  const [leader, vice, member] = ['统帅', '副将', '士卒'].map((name) => otherPlayer(player.world, name)) as [
    ReturnType<typeof otherPlayer>,
    ReturnType<typeof otherPlayer>,
    ReturnType<typeof otherPlayer>,
  ];
  for (const one of [leader, vice, member]) Object.assign(profileOf(one.player), { level: 20, gold: 500 });
  // With applyType 0 both applicants are members at once, so the vice president can be named
  // without a confirmation.
  leader.ask(union.unionCreateReq, { name: '铁律', desc: '令行禁止', applyType: 0, applyNum: 1, token: '' });
  const guild = guildOf(player.world, leader.player.id)!;
  for (const one of [vice, member]) one.ask(global.familyApply, { pid: guild.id, type: 1 });
  leader.ask(unionJoin.unionMainMemberViceReq, { characterId: vice.player.id, type: 1 });
  // Taken after the guild is set up and before the first attempt, so that any trace of a refused
  // request would show in the comparison at the end.
  const before = JSON.stringify(guild);

  const on = { characterId: leader.player.id };
  const forOfficers: (() => unknown)[] = [
    () => member.ask(unionJoin.familyMainDescReq, { desc: '我说了算' }),
    () => member.ask(unionJoin.unionApplyListInfoReq, {}),
    () => member.ask(unionJoin.familyApplyConfirmReq, { characterId: 900_001, agree: 1 }),
    () => member.ask(unionJoin.unionMainRecruitReq, { applyType: 0, applyNum: 20 }),
    () => member.ask(unionJoin.unionMainRecruitSendReq, { applyType: 0, applyNum: 20 }),
    () => member.ask(unionJoin.unionMainMemberRemoveReq, { characterId: vice.player.id }),
  ];
  // The vice president is an officer, so these show where even an officer's rights end.
  const forPresidents: (() => unknown)[] = [
    () => vice.ask(unionJoin.unionMainMemberRemoveReq, on),
    () => vice.ask(unionJoin.unionMainMemberTransReq, { characterId: vice.player.id }),
    () => vice.ask(unionJoin.unionMainMemberViceReq, { characterId: member.player.id, type: 1 }),
    () => vice.ask(unionJoin.unionJoinDissReq, {}),
  ];
  // The attempts are kept as functions, so that expect can call them and catch what they throw.
  for (const attempt of [...forOfficers, ...forPresidents]) expect(attempt).toThrow('您没有权限');
  expect(JSON.stringify(guild)).toBe(before);
});

test('a log and a ranking tell of guilds whose made-up members live on', async () => {
  // Moves the clock on by 192 before anything is read, so that the made-up members have had time
  // to fill the log.
  pass(24 * 8);
  const stranger = guildWith(player.world, 1)!;
  // Joins directly on the server, without an application, as joining is not what is tested here.
  join(player.world, stranger, player.id);
  goTo('Union');
  await see('退出军团');
  const hall = ModuleManager.getViewByName('UnionJoin') as UnionJoinView;
  hall.openFeatures(1);
  await see('全部');
  // A function and not a value, because the screen has to be read again after each tap.
  const entries = (): string => screen.texts().join();
  expect(entries()).toMatch(/加入了军团/);
  // The tab narrows the log: entries about joining must vanish, while those about building remain.
  tapAll('item2');
  expect(entries()).not.toMatch(/加入了军团/);
  expect(entries()).toMatch(/建设/);
  hall.openFeatures(2);
  await see('我的排名');
  // The names may come in any order and among other texts; it is enough that each one is on the
  // screen.
  expect(screen.texts()).toEqual(expect.arrayContaining(['桃园', '铜雀', '虎牢', '第3名']));
});
