/*
 * Plays the synthesis window against a game server in the same process and checks what the player
 * sees, hears and owns. Most steps tap the screen; some requests go straight to the model, and
 * some conditions are set in the server's own records. The game is started once for the file.
 * Comparing the belongings known to client and server is the check that runs through the tests.
 */
import { expect, test, vi } from 'vitest';
import levels from '#content/tables/JsonHerosLevelup';
import { fusionKinds, qualityName } from '#controls/synthesis/fusions';
import { formation } from '#data/addresses/formation';
import { batchQualities, FUSED, Fusible, PRIVILEGED_VIP } from '#data/fusion';
import { ResourceType as type } from '#data/ResourceType';
import { isUnusedPiece } from '#data/untrained';
import { ownedOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { addHero, heroesOf } from '#server/belongings/heroes';
import { pieceKinds } from '#server/belongings/kinds';
import {
  capacitiesOf,
  newPiece,
  outfitOf,
  piecesOf,
  pushThings,
  wornPieces,
} from '#server/belongings/things';
import { profileOf } from '#server/core/profile';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { pushHeroes } from '#server/rewards';
import { startFeature } from '../../../test/feature';
import { askAs } from '../../../test/otherPlayer';
import type { SynthesisModel } from './SynthesisModel';

const game = await startFeature(startGrownPlayer, 'Synthesis');
const { player, said, see, tapAll } = game;
// Heroes earn by the second meanwhile.
vi.spyOn(Date, 'now').mockReturnValue(Date.now());
/**
 * Lets a test ask the server directly, past the checks that the window makes first.
 */
const model = (): SynthesisModel => ModuleManager.getModelByName('Synthesis') as never;

/**
 * Functions, so that each call reads the lists as they are now. The keys also serve to ask the
 * server for its pieces, and as keys and values run in the same order, both sides line up.
 */
const gear = {
  [type.EquipBid]: () => DataManager.Equips,
  [type.TreasureBid]: () => DataManager.Weapons,
  [type.StoneNewBid]: () => DataManager.Dharms,
  [type.StoneBid]: () => DataManager.Stone.values,
  [type.ArtifactBid]: () => DataManager.Artifactss,
  [type.PetgodBid]: () => DataManager.Petgods,
  [type.GenuineEnergyBid]: () => DataManager.HaloTeams,
};

/** What the player has, which the client and the server know alike, down to who wears which piece. */
function owned() {
  const { silver, gold } = DataManager.userValue;
  const client = {
    silver,
    gold,
    heroes: DataManager.Heros.map(({ heroValue }) => heroValue!.pid),
    gear: Object.values(gear).map((pieces) => wearers(pieces())),
  };
  const profile = profileOf(player);
  // Every call is a check in itself, which is why some tests call owned() and ignore what it
  // returns. Heroes must agree in their order too.
  expect(client).toEqual({
    silver: profile.silver,
    gold: profile.gold,
    heroes: heroesOf(player).heroes.map(({ pid }) => pid),
    gear: Object.keys(gear).map((kind) => wearers(piecesOf(player, Number(kind)))),
  });
  return client;
}
/**
 * Keyed by pid, so the order of the pieces does not matter, only who wears which.
 */
const wearers = (pieces: readonly { pid: number; heroPid: number }[]) =>
  Object.fromEntries(pieces.map(({ pid, heroPid }) => [pid, heroPid]));

/** Puts a piece of every kind on a hero whom nobody needs. */
async function dress(heroPid: number): Promise<void> {
  const outfit = outfitOf(4);
  for (const { kind, id, pos } of outfit)
    pushThings(player, kind, [Object.assign(newPiece(player, kind, id), { heroPid, pos })]);
  // The pieces reach the client a little later. The hero must have worn nothing before, or the
  // count would not fit.
  await vi.waitFor(() => expect(DataManager.gearOf([heroPid])).toHaveLength(outfit.length));
  // Fails if the outfit lacks one of the kinds in pieceKinds, since a kind left out would never be
  // seen to come off.
  expect(new Set(wornPieces(player, heroPid).map(([kind]) => kind))).toEqual(
    new Set(Object.keys(pieceKinds).map(Number)),
  );
}

/**
 * Asked on both sides, as the pieces could be free on one and still point to the hero on the
 * other.
 */
function expectFreed(heroPid: number): void {
  expect(DataManager.gearOf([heroPid])).toEqual([]);
  expect(wornPieces(player, heroPid)).toEqual([]);
}

/**
 * Takes the first that fits and throws if there is none, so a test must ask for a quality that is
 * in stock.
 */
const spareHero = (quality: number): number =>
  DataManager.getMaterialHeroes().find(({ heroValue }) => heroValue!.quality === quality)!.heroValue!.pid;

test('five heroes become a better one once the player is sure, and leave behind all that they wore', async () => {
  game.open('Synthesis');
  await see('合成武将');
  const before = owned();
  tapAll('合成武将');
  // Reading with splice empties the list, so the next check sees only what is said from here on.
  expect(said.splice(0)).toEqual(['请先放满五个位置']);

  // This hero has to be among the five that are filled in below, or no question would appear to be
  // cancelled.
  const worn = spareHero(2);
  await dress(worn);
  const dressed = owned();
  tapAll('一键添加');
  await see('合成后必得一名蓝色武将');
  tapAll('合成武将', '取消');
  expect(owned()).toEqual(dressed);

  tapAll('合成武将');
  game.screen.tap('确定', 2);
  await see('五名武将合而为一，新的武将加入您的麾下');
  // Five go and one comes, which makes four fewer.
  expect(owned().heroes).toHaveLength(before.heroes.length - 4);
  expect(DataManager.Heros.at(-1)!.heroValue!.quality).toBe(3);
  expectFreed(worn);
  tapAll('beside');
  await see('放入五名同品质的武将，合成一名更高品质的武将');
});

test('what the screens would not offer is refused, and nothing is lost', async () => {
  // Too low for the batch of quality 5 further down, which is refused for that reason.
  profileOf(player).vip = 6;
  const before = owned();
  const leader = DataManager.userValue.hpid;
  const five = (quality: number): number[] =>
    DataManager.getMaterialHeroes().flatMap(({ heroValue: hero }) =>
      hero!.quality === quality ? hero!.pid : [],
    );
  const [first = 0, ...others] = five(3);
  // Copies that it has taken would come back.
  const grown = DataManager.Equips.find((piece) => piece.heroPid === 0 && !isUnusedPiece(piece))!;
  const stored = piecesOf(player, type.EquipBid).find(({ pid }) => pid === grown.pid)!;
  stored.star = 1;
  const capacities = capacitiesOf(player);
  const { capacity = 0 } = pieceKinds[type.EquipBid]!;
  const room = capacities[capacity]!;
  // With no room in the bag, the copy that the star would give back has nowhere to go; the last
  // request in the list is refused for this.
  capacities[capacity] = 0;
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
    [() => model().doBatchSynthesis(5, Fusible.equipment, 1), 'VIP等级不足'],
    [() => model().doBatchSynthesis(2, Fusible.heroes, -1), '请求无法读取'],
    [() => model().doRecastSynthesis(String(leader), 1), '所选武将正在使用'],
    [() => model().doRecastSynthesis(String(first), 1), '这名武将还没有培养过'],
    [() => model().doRecastSynthesis(String(grown.pid), 2), '装备背包空位不足，请先整理或扩充'],
  ];
  // One request at a time, each answer awaited and cleared, so that every refusal is matched with
  // its own reason.
  for (const [act, why] of refused) {
    act();
    await vi.waitFor(() => expect(said.splice(0)).toEqual([why]));
  }
  // Not one of the refused requests may have cost a hero, a piece or a coin.
  expect(owned()).toEqual(before);
  capacities[capacity] = room;
  stored.star = 0;
});

test('recasting leaves a hero as it was found, and gives back what its training has cost', async () => {
  game.open('Synthesis');
  const hero = addHero(player, 10001, { level: 3, advance: 2, stars: 2, growth: [7, 0, 0, 0, 0, 0] });
  // addHero changes the server's records; this push tells the client, which could not offer the
  // hero otherwise.
  pushHeroes(player, [hero]);
  await dress(hero.pid);
  // The order counts: the costs expected below are added to these numbers by index.
  const materials = (): number[] => [
    ownedOf({ bid: 9, id: 99903 }),
    ...[12071, 12075, 12072].map((id) => ownedOf({ bid: 6, id })),
    DataManager.Heros.length,
  ];
  const before = materials();
  const { gold } = owned();
  askAs(player, formation.heroIntimacyUp, { pid: hero.pid, itemId: 0, isBuy: 1 });
  // Makes sure that gold was really spent, or the later balance would not show that it came back.
  expect(profileOf(player).gold).toBeLessThan(gold);
  tapAll('Bordar0', '程远志+2', '选择');
  await see('元宝 40');
  tapAll('重塑', '确定');
  await see('重塑成功');
  // Levels 1 and 2, advances 0 and 1, the fruits, the star with the copy that it took, and the gold for favour.
  const souls = levels[1]!.cus_2 + levels[2]!.cus_2;
  // Reaching level 3 has cost the rows of levels 1 and 2. The final 1 is the number of heroes,
  // which grows because the copy comes back as a hero.
  expect(materials()).toEqual([souls, 12, 7, 4, 1].map((spent, index) => spent + before[index]!));
  // The starting gold was read before favour was bought, so this balance shows that its cost came
  // back and only the price of 40 is gone.
  expect(owned().gold).toBe(gold - 40);
  expectFreed(hero.pid);
  // Without its training the hero counts as spare material again.
  expect(DataManager.getMaterialHeroes().map(({ heroValue }) => heroValue!.pid)).toContain(hero.pid);
  tapAll('beside');
});

test.for([
  ['装备', '装备重铸成功', () => DataManager.Equips],
  ['宝物', '宝物重铸成功', () => DataManager.Weapons],
  ['符石', '符石重铸成功', () => DataManager.Dharms],
  ['神物', '神物重铸成功', () => DataManager.Artifactss],
  ['坐骑', '坐骑重铸成功', () => DataManager.Petgods],
] as const)('recasts %s until nothing trained is left that nobody wears', async ([tab, done, pieces]) => {
  game.open('Synthesis');
  const spare = () => pieces().filter((piece) => piece.heroPid === 0 && !isUnusedPiece(piece));
  // With nothing to recast, the loop below would not run and the test would pass without showing
  // anything.
  expect(spare()).not.toEqual([]);
  tapAll(tab);
  while (spare().length > 0) {
    const { length } = spare();
    tapAll('Bordar0', 'BtnSelect');
    game.screen.tap('重铸', 2);
    await see(done);
    // Exactly one fewer each round, which is also what brings the loop to its end.
    expect(spare()).toHaveLength(length - 1);
    owned();
    tapAll('beside');
  }
  // The last recast has emptied the slot, so the button can only ask for a piece.
  tapAll('重铸');
  expect(said.splice(0)).toEqual([expect.stringContaining('请先放入')]);
  tapAll('Bordar0');
  // Equipment is chosen in a popup of its own, with its own words for an empty list.
  await see(tab === '装备' ? '没有合适的装备' : '没有合适的物品');
  tapAll('beside');
});

test('what was refused lies where it was, and can be fused at once', async () => {
  game.open('Synthesis');
  tapAll('一键添加');
  const profile = profileOf(player);
  const { silver } = profile;
  // Only the server's silver is taken. The client still believes it can pay, so the request is
  // sent and the refusal comes from the server.
  profile.silver = 0;
  tapAll('合成武将');
  await vi.waitFor(() => expect(said.splice(0)).toEqual(['银币不足']));
  profile.silver = silver;
  // Nothing is put in again in between: the five must still lie there and the button must take the
  // tap.
  tapAll('合成武将');
  await see('五名武将合而为一，新的武将加入您的麾下');
  owned();
  tapAll('beside');
});

test('what was done while the answer was lost is done, and nothing lies in its place any more', async () => {
  const { heroes } = owned();
  const own = (): number => heroesOf(player).heroes.length;
  game.open('Synthesis');
  tapAll('一键添加');
  // The second function looks at the server's own heroes, so it holds as soon as the fusion is
  // done there, whatever the client has heard.
  await game.loseAnswer(
    () => tapAll('合成武将'),
    () => own() === heroes.length - 4,
  );
  // The answer comes again.
  await see('五名武将合而为一，新的武将加入您的麾下');
  tapAll('beside');
  await see('放入五名同品质的武将，合成一名更高品质的武将');
  owned();
  // Nor does it say of what quality the next ones have to be.
  tapAll('Bordar1', '蓝色', '选择', '合成武将');
  // One hero was accepted into an empty place, so the button is back to asking for all five.
  expect(said.splice(0)).toEqual(['请先放满五个位置']);

  const worn = spareHero(3);
  await dress(worn);
  tapAll('批量合成', '蓝色');
  // Four fewer from the fusion above and four from this batch make eight since the start.
  await game.loseAnswer(
    () => tapAll('synthesisSubmit'),
    () => own() === heroes.length - 8,
  );
  await see('批量合成成功');
  tapAll('beside');
  expectFreed(worn);
  owned();
  tapAll('beside');

  const hero = addHero(player, 10001, { level: 3 });
  pushHeroes(player, [hero]);
  await vi.waitFor(() => owned());
  tapAll('Bordar0', '程远志+0', '选择');
  // The hero here is the server's own record, so its level falls to 1 once the recast is done
  // there.
  await game.loseAnswer(
    () => tapAll('重塑'),
    () => hero.level === 1,
  );
  await see('重塑成功');
  owned();
  tapAll('beside', '重塑');
  // Nothing has been cleared since the batch, so its note about the gear comes before the request
  // to put in a hero.
  expect(said.splice(0)).toEqual(['武将的装备已放回行囊', '请先放入武将']);
});

test('batches of the best quality are a privilege', () => {
  // The client's level is lowered too, because here the screen itself turns the player away.
  profileOf(player).vip = DataManager.userValue.vip = PRIVILEGED_VIP - 1;
  game.open('Synthesis');
  tapAll('批量合成', '装备', '橙色');
  expect(said.splice(0)).toEqual(['达到VIP7后开放']);
});

test.for([
  ['武将', Fusible.heroes, '新的武将加入您的麾下'],
  ['装备', Fusible.equipment, '获得以下物品'],
  ['符石', Fusible.stones, '获得以下物品'],
] as const)('%s are fused in batches until no five of a quality are left', async ([tab, type, done]) => {
  profileOf(player).vip = DataManager.userValue.vip = PRIVILEGED_VIP;
  game.open('Synthesis');
  tapAll('批量合成', tab);
  const kind = fusionKinds.find((other) => other.type === type)!;
  const ofQuality = (quality: number): number =>
    kind.spare().filter((material) => material.quality === quality).length;
  // The stock is counted anew for each quality, so what an earlier round has made is included.
  for (const quality of batchQualities[type]) {
    const count = ofQuality(quality);
    if (count < FUSED) continue;
    const better = ofQuality(quality + 1);
    // Only heroes can wear gear, so only their rounds check that it comes back.
    const worn = type === Fusible.heroes ? spareHero(quality) : undefined;
    if (worn) await dress(worn);
    tapAll(qualityName(quality), '最大', 'synthesisSubmit');
    await see(done);
    // With 17 of a quality, 2 are left over and the next quality gains 3.
    expect([ofQuality(quality), ofQuality(quality + 1)]).toEqual([
      count % FUSED,
      better + Math.floor(count / FUSED),
    ]);
    // The note about returned gear is expected just where a hero was dressed; the other kinds must
    // say nothing.
    expect(said.splice(0)).toEqual(worn ? ['武将的装备已放回行囊'] : []);
    if (worn) expectFreed(worn);
    owned();
    tapAll('beside');
  }
  for (const quality of batchQualities[type]) expect(ofQuality(quality)).toBeLessThan(FUSED);
  tapAll('synthesisSubmit');
  expect(said.splice(0)).toEqual(['同品质的材料不足五件']);
});

test('heroes that are given up meanwhile lie in no place any more', async () => {
  // Five equal heroes make sure that a complete set can be filled in.
  pushHeroes(
    player,
    Array.from({ length: FUSED }, () => addHero(player, 10001)),
  );
  await vi.waitFor(() => owned());
  game.open('Synthesis');
  tapAll('一键添加');
  await see('合成后必得一名蓝色武将');
  // The heroes are given up through the popup while the five still lie around the circle.
  tapAll('FjBtn', '快速放入', 'BtnXj');
  await see('献祭后可获得以下资源');
  tapAll('BtnXj');
  await see('获得以下资源');
  tapAll('beside', 'beside');
  // The line for an incomplete set is back, which shows that the places have let go of them.
  await see('放入五名同品质的武将，合成一名更高品质的武将');
  owned();
});
