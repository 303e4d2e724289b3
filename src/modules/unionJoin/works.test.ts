/*
 * Plays a guild's shared works from one player's screen, while a second member of the same guild
 * acts through direct requests. Server state is set or read directly where playing up to it would
 * take too long, and the screen must then follow. The tests share one world and run in order: the
 * sweep test needs the second floor and the spent tries that the dungeon test leaves behind.
 * Fights have a fixed outcome, so damage is known in advance.
 */
import { expect, test, vi } from 'vitest';
import invaders from '#content/tables/JsonFamilyMonster';
import { openGuild } from '#controls/guild';
import { unionJoin } from '#data/addresses/unionJoin';
import { Slot } from '#data/Slot';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { battleNumOf } from '#server/belongings/heroes';
import { profileOf, pushValues } from '#server/core/profile';
import { fights } from '#server/fights';
import { lifeOn, wear } from '#server/guild/dungeon';
import { guildWith, join, neededExp, remove } from '#server/guild/guilds';
import { payments } from '#server/modules/globalPurchases';
import { startNewPlayer } from '#server/players/newPlayer';
import { paidOf } from '#server/purchases';
import { startFeature } from '../../../test/feature';
import { lettersTo } from '../../../test/letters';
import { otherPlayer } from '../../../test/otherPlayer';
import { findTapPoint } from '../../inspect/tap';
import type { UnionJoinView } from './UnionJoinView';

const { loseAnswer, player, said, screen, see, tapAll } = await startFeature(
  (member) => {
    startNewPlayer(member, { nickname: '新同袍', sex: 1, role: 1 });
    Object.assign(profileOf(member), { level: 20, gold: 500, donate_num: 300 });
  },
  'Battle',
  'UnionJoin',
);
const { world } = player;
/**
 * `ask` speaks for the second member, past the player's screen, and throws when the server
 * refuses.
 */
const { player: friend, ask } = otherPlayer(world, '老同袍');
const guild = guildWith(world, 1)!;
for (const { id } of [player, friend]) join(world, guild, id);
// The server knows of the membership at once, the client only after a push, so the guild is opened
// when the client's own data names it.
await vi.waitFor(() => expect(DataManager.userValue.family_id).toBe(guild.id));
openGuild();
await see('职务：团长');
const view = ModuleManager.getViewByName('UnionJoin') as UnionJoinView;

/** Fights are decided as soon as they begin, and the player has seen them when this runs. */
async function leaveFight(): Promise<void> {
  // An event fired before somebody listens would be lost, and the fight would never end on the
  // screen.
  await vi.waitFor(() => expect(GlobalModel.instance.hasEventListener('battleFinish')).toBe(true));
  GlobalModel.instance.dispatchEvent('battleFinish', [true]);
  GlobalModel.instance.dispatchEvent('gained');
}
/**
 * Unless a test overrides it, a fight deals 5000 and isn't won. `mockReturnValueOnce` changes just
 * the next fight, after which this outcome holds again.
 */
const outcome = { won: false, damage: 5000, key: '', life: {} };
const decide = vi.spyOn(fights, 'decide').mockReturnValue(outcome);
const pageOf = (index: number): void => view.openFeatures(index);

test('members buy for what they have earned, and learn for the heroes of all', async () => {
  pageOf(8);
  await see('今日已购0/3');
  tapAll('招募令', '确定');
  await see('购买成功');
  tapAll('beside');
  await see('今日已购1/3');
  // The purchase took 80 of the 300 set at the start.
  expect(DataManager.userValue.donate_num).toBe(220);

  const alone = battleNumOf(friend);
  pageOf(6);
  await see('Lv.0/3');
  tapAll('升级');
  await see('Lv.1/3');
  // Read after the player's own upgrade, so a further rise can come only from what the friend pays
  // for next.
  const { battleNum } = DataManager.userValue;
  profileOf(friend).donate_num = 60;
  ask(unionJoin.familyArrayUpReq, { arrayType: 2 });
  await expect.poll(() => DataManager.userValue.battleNum).toBeGreaterThan(battleNum);
  expect(battleNumOf(friend)).toBeGreaterThan(alone);
  // The bonus belongs to membership: without the guild the friend is back at exactly the earlier
  // strength. Joining again restores the guild for the tests that follow.
  remove(world, guild, friend.id);
  expect(battleNumOf(friend)).toBe(alone);
  join(world, guild, friend.id);
});

test('an invader is worn down by all, and brings the guild further', async () => {
  pageOf(7);
  await see('挑战次数：3/3');
  tapAll('挑战');
  await see('挑战次数：2/3');
  await leaveFight();
  await see('挑战奖励');
  tapAll('beside');
  decide.mockReturnValueOnce({ ...outcome, damage: 10_000_000 });
  const { level } = guild;
  // One point short, so any reward lifts the guild by one level. A reward of 100 would leave 99,
  // since one point completes the level.
  guild.exp = neededExp(guild) - 1;
  ask(unionJoin.familySecretfightReq, { bossPid: 1, bossType: 1 });
  // What the new level has taken is used up.
  expect([guild.level, guild.exp]).toEqual([level + 1, invaders[1]!.family_exp - 1]);
  await see('后重整旗鼓');
  expect(() => ask(unionJoin.familySecretfightReq, { bossPid: 1, bossType: 1 })).toThrow('union_bosslqz');
});

test('a guild climbs its dungeon together, and whoever has done the most is honoured and paid', async () => {
  expect(DataManager.userValue.ext_icon[Slot.guildDungeon]).toBe(1);
  // Before the server has said what is there, only the way back can be tapped.
  await loseAnswer(
    () => pageOf(5),
    () => screen.texts().includes('集结') && !findTapPoint(screen.stage, '集结'),
  );
  await see('剩余次数：3');
  tapAll('第2层  颜良');
  expect(said.at(-1)).toBe('请先击败前一层的首领');
  tapAll('集结');
  expect(said.at(-1)).toBe('只有团长和副团长才能发起集结');
  expect(() => ask(unionJoin.familyCopyActiReq, { type: 2 })).toThrow('您没有权限');
  tapAll('激励', '确定');
  await see('激励');

  tapAll('Btntz');
  await leaveFight();
  await see('剩余次数：2');
  // The 激励 confirmed above has to reach the fight itself, not just the page.
  expect(decide.mock.lastCall![1].boost).toBe(1.05);
  tapAll('扫荡');
  await see('扫荡奖励');
  // Closes the first reward and sweeps again, so the three tries go as one fight and two sweeps.
  tapAll('beside', 'Btns');
  await see('扫荡奖励');
  tapAll('beside');
  await see('剩余次数：0');
  // Read after the 激励, so its price stays out of the sum checked below: 50 for the first extra try
  // and 150 for the second make 200.
  const { gold } = DataManager.userValue;
  // What was not agreed to is not done with the try that is bought next.
  tapAll('Btns', 'beside', 'BtnBuy', '确定');
  await see('剩余次数：1');
  tapAll('Btntz');
  await leaveFight();
  await see('剩余次数：0');
  tapAll('Btntz');
  expect(screen.texts().join()).toContain('花费150元宝');
  screen.tap('确定');
  screen.pass(300);
  // The answer that makes the next one dearer is still on its way.
  screen.tap('Btntz');
  screen.pass(100);
  // While the answer is pending, the client still knows the old price, so the early tap must not
  // open another question about paying.
  expect(screen.texts().join()).not.toContain('花费');
  await leaveFight();
  await see('剩余次数：0');
  expect(DataManager.userValue.gold).toBe(gold - 200);

  // The friend's single blow fells the first floor, which moves the player's open page on to the
  // second.
  decide.mockReturnValueOnce({ ...outcome, damage: 10_000_000 });
  ask(unionJoin.familyCopyFightReq, { floor: 1 });
  await see('第2层  颜良');
  expect(() => ask(unionJoin.familyCopyFightReq, { floor: 1 })).toThrow('union_yjsxj');
  expect(lettersTo(friend)).toContain('伤害排名第1');
  tapAll('第1层  华雄', '查看全部');
  await see('伤害排行');
  tapAll('膜拜 0');
  await see('膜拜 1');
  tapAll('beside');
});

test('who wants to sweep a boss that has fallen meanwhile is shown the next one', async () => {
  // The server's profile is changed directly, so the new gold must be pushed before the client can
  // spend it.
  profileOf(player).gold = 2000;
  pushValues(player, 'gold');
  pageOf(5);
  await see('第2层  颜良');
  tapAll('Btntz', '确定');
  await leaveFight();
  await see('新同袍');
  // Takes all the life left on the second floor behind the player's back, so the sweep confirmed
  // next meets a floor this player hasn't fought on.
  wear(world, guild, guild.members[0]!.id, lifeOn(guild, 2).left);
  tapAll('Btns', '确定');
  await see('亲自挑战过本层首领后，即可扫荡');
});

test('an envelope that was paid for reaches the guild whatever happens, and everybody has one share', async () => {
  // Asked as the friend, so it shows what the guild sees. A player without a row counts as 0.
  const given = (): number =>
    ask(unionJoin.familyRedGiftRankInfo, {}).values.find(({ role }) => role?.id === player.id)?.redNum ?? 0;
  const order = async (): Promise<void> => {
    pageOf(4);
    await see('￥6 发红包');
    tapAll('￥6 发红包');
    await see('确认支付');
  };
  payments.seconds = 1;
  await order();
  tapAll('确认支付');
  // Leaves the page before the delayed payment arrives; the envelope must be given all the same.
  pageOf(8);
  await see('恭喜您获得发放奖励');
  expect(given()).toBe(1);
  tapAll('beside');

  payments.seconds = 0;
  await order();
  // Two envelopes at 6 yuan each. The payment counts on the server although its answer never
  // reaches the client.
  const paid = (): boolean => paidOf(player).yuan === 12;
  await loseAnswer(() => tapAll('确认支付'), paid);
  await vi.waitFor(() => expect(given()).toBe(2));
  expect(lettersTo(player)).toContain('已发给军团');

  pageOf(4);
  await see('抢红包');
  tapAll('抢红包');
  await see('抢');
  tapAll('抢');
  await see('抢到红包');
  tapAll('beside');
  const { values } = ask(unionJoin.unionRobRedGiftInfoReq, {});
  const { redPid } = values.find(({ nickname }) => nickname === '新同袍')!;
  // The player has already taken a share, yet the friend still gets one, and only one.
  expect(ask(unionJoin.unionRobRedGiftReq, { redPid }).values[0]!.num).toBeGreaterThan(0);
  expect(() => ask(unionJoin.unionRobRedGiftReq, { redPid })).toThrow('union_scrylq');
});
