import { expect, test, vi } from 'vitest';
import { fusionKinds, qualityName } from '#controls/synthesis/fusions';
import { batchQualities, FUSED, Fusible, PRIVILEGED_VIP } from '#data/fusion';
import { ResourceType as type } from '#data/ResourceType';
import { isUnusedPiece } from '#data/untrained';
import { ownedOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { startGrownPlayer } from '#server/grownPlayer';
import { addHero, heroesOf } from '#server/heroes';
import { pieceKinds } from '#server/kinds';
import { profileOf } from '#server/profile';
import { pushHeroes, removeHeroes } from '#server/rewards';
import { newPiece, outfitOf, piecesOf, pushThings, wornPieces } from '#server/things';
import { startFeature } from '../../../test/feature';
import type { SynthesisModel } from './SynthesisModel';

const game = await startFeature(startGrownPlayer, 'Synthesis');
const { player, said, see, tapAll } = game;
const model = (): SynthesisModel => ModuleManager.getModelByName('Synthesis') as never;

/** How much the player has of all that can be fused, as the client and as the server count it. */
function counts(): number[] {
  const { Heros, Equips, Stone, userValue } = DataManager;
  const client = [Heros.length, Equips.length, Stone.values.length, userValue.silver, userValue.gold];
  const { silver, gold } = profileOf(player);
  const pieces = [type.EquipBid, type.StoneBid].map((kind) => piecesOf(player, kind).length);
  expect(client).toEqual([heroesOf(player).heroes.length, ...pieces, silver, gold]);
  return client;
}

/** Puts a piece of every kind on a hero whom nobody needs. */
async function dress(heroPid: number): Promise<void> {
  const outfit = outfitOf(4);
  for (const { kind, id, pos } of outfit)
    pushThings(player, kind, [Object.assign(newPiece(player, kind, id), { heroPid, pos })]);
  await vi.waitFor(() => expect(DataManager.gearOf([heroPid])).toHaveLength(outfit.length));
  expect(new Set(wornPieces(player, heroPid).map(([kind]) => kind))).toEqual(
    new Set(Object.keys(pieceKinds).map(Number)),
  );
}

function expectFreed(heroPid: number): void {
  expect(DataManager.gearOf([heroPid])).toEqual([]);
  expect(wornPieces(player, heroPid)).toEqual([]);
}

const spareHero = (quality: number): number =>
  DataManager.getMaterialHeroes().find(({ heroValue }) => heroValue!.quality === quality)!.heroValue!.pid;

test('five heroes become a better one once the player is sure, and leave behind all that they wore', async () => {
  game.open('Synthesis');
  await see('合成武将');
  const before = counts();
  tapAll('合成武将');
  expect(said.splice(0)).toEqual(['请先放满五个位置']);

  const worn = spareHero(2);
  await dress(worn);
  const dressed = counts();
  tapAll('一键添加');
  await see('合成后必得一名蓝色武将');
  tapAll('合成武将', '取消');
  expect(counts()).toEqual(dressed);

  tapAll('合成武将');
  game.screen.tap('确定', 2);
  await see('五名武将合而为一，新的武将加入了您');
  expect(counts()[0]).toBe(before[0]! - 4);
  expect(DataManager.Heros.at(-1)!.heroValue!.quality).toBe(3);
  expectFreed(worn);
  tapAll('beside');
  await see('放入五名同品质的武将，合成一名更高品质的武将');
});

test('a batch makes as many as there is material for, up to the privileged quality', async () => {
  game.open('Synthesis');
  const worn = spareHero(2);
  await dress(worn);
  tapAll('批量合成', '最大');
  const [heroes = 0] = counts();
  const fusions = Math.floor(
    DataManager.getMaterialHeroes().filter(({ heroValue }) => heroValue!.quality === 2).length / 5,
  );
  tapAll('synthesisSubmit');
  await see('新的武将加入了您');
  expect(counts()[0]).toBe(heroes - 4 * fusions);
  expect(said.splice(0)).toEqual(['武将的装备已放回行囊']);
  expectFreed(worn);
  tapAll('beside');
  await see('同品质的材料不足五件');
  tapAll('synthesisSubmit');
  expect(said.splice(0)).toEqual(['同品质的材料不足五件']);

  profileOf(player).vip = DataManager.userValue.vip = 6;
  tapAll('装备', '橙色');
  expect(said.splice(0)).toEqual(['达到VIP7后开放']);
});

test.for([
  ['装备', Fusible.equipment],
  ['符文', Fusible.stones],
] as const)('%s are fused in batches until no five of a quality are left', async ([tab, type]) => {
  Object.assign(profileOf(player), { vip: PRIVILEGED_VIP });
  DataManager.userValue.vip = PRIVILEGED_VIP;
  game.open('Synthesis');
  tapAll('批量合成', tab);
  const kind = fusionKinds.find((other) => other.type === type)!;
  const ofQuality = (quality: number): number =>
    kind.spare().filter((material) => material.quality === quality).length;
  for (const quality of batchQualities[type]) {
    const count = ofQuality(quality);
    if (count < FUSED) continue;
    const better = ofQuality(quality + 1);
    tapAll(qualityName(quality), '最大', 'synthesisSubmit');
    await see('获得以下物品');
    expect([ofQuality(quality), ofQuality(quality + 1)]).toEqual([
      count % FUSED,
      better + Math.floor(count / FUSED),
    ]);
    counts();
    tapAll('beside');
  }
  for (const quality of batchQualities[type]) expect(ofQuality(quality)).toBeLessThan(FUSED);
});

test('recasting leaves a hero as it was found, and gives back what its training has cost', async () => {
  game.open('Synthesis');
  const hero = addHero(player, 10001, { level: 3, advance: 2, stars: 2, growth: [7, 0, 0, 0, 0, 0] });
  pushHeroes(player, [hero]);
  await dress(hero.pid);
  const owned = (): number[] => [
    ownedOf({ bid: 9, id: 99903 }),
    ...[12071, 12075, 12072].map((id) => ownedOf({ bid: 6, id })),
    DataManager.Heros.length,
  ];
  const before = owned();
  const [, , , , gold = 0] = counts();
  tapAll('Bordar0', '程远志+2', '选择');
  await see('元宝 40');
  tapAll('重塑', '确定');
  await see('重塑成功');
  // Levels 1 and 2, advances 0 and 1, the fruits, and the star with the copy that it took.
  expect(owned()).toEqual([45, 12, 7, 4, 1].map((spent, index) => spent + before[index]!));
  expect(counts()[4]).toBe(gold - 40);
  expectFreed(hero.pid);
  expect(DataManager.getMaterialHeroes().map(({ heroValue }) => heroValue!.pid)).toContain(hero.pid);
  tapAll('beside');
});

test.for([
  ['装备', '装备重铸成功', () => DataManager.Equips],
  ['宝物', '宝物重铸成功', () => DataManager.Weapons],
  ['符石', '符石重铸成功', () => DataManager.Dharms],
  ['神物', '神物重铸成功', () => DataManager.Artifactss],
  ['坐骑', '坐骑重铸成功', () => DataManager.Petgods],
] as const)('recasts %s', async ([tab, done, pieces]) => {
  game.open('Synthesis');
  const trained = (): number => pieces().filter((piece) => !isUnusedPiece(piece)).length;
  const before = trained();
  tapAll(tab, 'Bordar0', 'BtnSelect');
  game.screen.tap('重铸', 2);
  await see(done);
  expect(trained()).toBe(before - 1);
  tapAll('beside', '重铸');
  expect(said.splice(0)).toEqual([expect.stringContaining('请先放入')]);
});

test('what was fused while the connection was lost no longer lies in its place afterwards', async () => {
  game.open('Synthesis');
  tapAll('一键添加');
  await see('合成后必得一名紫色武将');
  const [gone = 0] = DataManager.getMaterialHeroes().flatMap(({ heroValue: hero }) =>
    hero!.quality === 3 ? hero!.pid : [],
  );
  removeHeroes(player, [gone]);
  await vi.waitFor(() => expect(DataManager.getHeroByPid(gone)).toBeUndefined());
  ModuleManager.refresh();
  tapAll('合成武将');
  expect(said.splice(0)).toEqual(['请先放满五个位置']);
  tapAll('一键添加');
  await see('合成后必得一名紫色武将');
});

test('what the screens would not offer is refused, and nothing is lost', async () => {
  profileOf(player).vip = 6;
  const before = counts();
  const leader = DataManager.userValue.hpid;
  const five = (quality: number): number[] =>
    DataManager.getMaterialHeroes().flatMap(({ heroValue: hero }) =>
      hero!.quality === quality ? hero!.pid : [],
    );
  const [first = 0, ...others] = five(3);
  const refused: [act: () => void, why: string][] = [
    [() => model().doSynthesis([leader, ...others.slice(0, 4)].join(), Fusible.heroes), '所选材料已不能合成'],
    [
      () => model().doSynthesis([first, first, ...others.slice(0, 3)].join(), Fusible.heroes),
      '所选材料已不能合成',
    ],
    [
      () => model().doSynthesis([...others.slice(0, 4), five(4)[0]].join(), Fusible.heroes),
      '五份材料的品质必须相同',
    ],
    [() => model().doSynthesis('1,2,3,4,5', 3), '请求无法读取'],
    [() => model().doBatchSynthesis(5, Fusible.equipment, 1), '特权等级不足'],
    [() => model().doBatchSynthesis(2, Fusible.heroes, -1), '请求无法读取'],
    [() => model().doRecastSynthesis(String(leader), 1), '所选武将正在使用'],
    [() => model().doRecastSynthesis(String(first), 1), '这名武将还没有培养过'],
  ];
  for (const [act, why] of refused) {
    act();
    await vi.waitFor(() => expect(said.splice(0)).toEqual([why]));
  }
  expect(counts()).toEqual(before);
});
