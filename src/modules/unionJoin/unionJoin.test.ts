import { expect, test } from 'vitest';
import { goTo } from '#controls/goTo';
import { global } from '#data/addresses/global';
import { unionJoin } from '#data/addresses/unionJoin';
import { Slot } from '#data/Slot';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { pass } from '#server/clock';
import { startNewPlayer } from '#server/newPlayer';
import { profileOf } from '#server/profile';
import { startFeature } from '../../../test/feature';
import { otherPlayer } from '../../../test/otherPlayer';
import type { UnionCreateView } from '../union/UnionCreateView';
import type { UnionView } from '../union/UnionView';

const { player, said, screen, see, tapAll } = await startFeature(
  (founder) => {
    startNewPlayer(founder, { nickname: '开山祖', sex: 1, role: 1 });
    Object.assign(profileOf(founder), { level: 20, gold: 260, silver: 50_000 });
  },
  'Union',
  'UnionJoin',
);
const { player: friend, ask } = otherPlayer(player.world, '同路人');
Object.assign(profileOf(friend), { level: 20, silver: 50_000 });

test('two players build a guild up together, until one is put out by the other and joins another guild', async () => {
  goTo('Union');
  await see('铜雀(2级)');
  tapAll('创建军团');
  const lobby = ModuleManager.getViewByName('Union') as UnionView;
  const form = lobby.showUnionView as UnionCreateView;
  form.NameInput.type('长风');
  form.DecInput.type('长风破浪会有时');
  tapAll('创建');
  await see('职务：团长');
  expect([DataManager.userValue.gold, screen.texts().includes('长风')]).toEqual([60, true]);

  ask(global.familyApply, { pid: profileOf(player).family_id, type: 1 });
  tapAll('成员');
  await see('同路人');
  tapAll('设置', '任命副团长');
  await see('职务：副团长');
  expect(profileOf(friend).family_place).toBe(2);

  tapAll('建设');
  await see('普通建设');
  tapAll('贡献');
  await see('点击空白处关闭');
  tapAll('beside');
  await see('建设次数：9/10');
  for (let time = 0; time < 4; time += 1) ask(unionJoin.familyConstructBuyReq, { gearId: 1 });
  await expect.poll(() => DataManager.userValue.ext_icon[Slot.guildDonation]).toBe(1);
  tapAll('建设');
  await see('5');
  tapAll('Buy1', '领取');
  await see('点击空白处关闭');
  tapAll('beside');
  expect(DataManager.userValue.ext_icon[Slot.guildDonation]).toBe(0);

  tapAll('成员');
  await see('同路人');
  tapAll('设置', '转让团长');
  await see('退出军团');
  ask(unionJoin.unionMainMemberRemoveReq, { characterId: player.id });
  await see('铜雀(2级)');
  expect([DataManager.userValue.family_id, said.at(-1)]).toEqual([0, '您已离开军团长风']);

  pass(1);
  tapAll('创建军团', '军团列表');
  await see('铜雀(2级)');
  tapAll('申请加入');
  await see('退出军团');
});
