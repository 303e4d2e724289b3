/*
 * Sends a wide range of requests for one grown player and checks that the client's own bookkeeping
 * agrees with the server. The central means is to copy everything the client knows, ask the server
 * for all of it anew, and compare. Accepted requests must leave both copies equal, refused ones
 * must change neither end, and unasked answers must have no effect. Server, player and the list of
 * messages are shared, so the tests depend on their order: names, gold and items used up in one
 * are missing in the next.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import items from '#content/tables/JsonItemDirect';
import { global } from '#data/addresses/global';
import { HeroState } from '#data/HeroState';
import type { HeroInfo } from '#data/messages/hero';
import { PushResourceValue } from '#data/messages/push';
import type { PetgodValue } from '#data/messages/stone';
import { ResourceType } from '#data/ResourceType';
import { speakThrough } from '#framework/speaker';
import type { GlobalEvents } from '#managers/global/events';
import { DataManager as data } from '#managers/DataManager';
import { GlobalConst } from '#managers/GlobalConst';
import { countOf } from '#server/belongings/things';
import { profileOf } from '#server/core/profile';
import type { Player } from '#server/core/state';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { take } from '#server/rewards';
import { loadContent } from '../content';
import { type GameServer, startGameServer, until } from '../gameServer';
import { after, enterGame, game, stopClock } from './player';

let server: GameServer;
let player: Player;
const said: string[] = [];

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  // With the date standing still, no countdown moves between the two copies that are compared.
  stopClock();
  await loadContent();
  speakThrough({
    // Toasts, the lack of gold and the titles of rewards all end in one list, so a refusal test
    // notices any extra message.
    toast: (text) => void said.push(text),
    notEnoughGold: () => void said.push('no gold'),
    rewards: (title) => void said.push(title),
  });
  server = await startGameServer();
  await server.connect();
  player = await enterGame(startGrownPlayer);
  // The last entry of the requests table takes a red bag from game.redBag, which has to be loaded
  // by then.
  await after('redBagSuccessEvent', () => game.doRedBag());
});
afterAll(() => server.close());
// Emptied in place, because the speaker above keeps writing to this same array.
beforeEach(() => void said.splice(0));

test('a player enters with everything that the home screen needs', () => {
  expect(data.userValue).toMatchObject({ nickname: '常胜将军', level: 70, silver: 5_000_000 });
  expect(data.getUpHeros().filter(Boolean)).toHaveLength(6);
  expect(data.upHeros).toHaveLength(6);
  // In each of these lists at least one piece is worn by a hero, and the next lists only have to
  // hold something.
  const lists = [data.Equips, data.Weapons, data.Dharms, data.Artifactss, data.Petgods, data.HaloTeams];
  for (const list of lists) expect(list.some(({ heroPid }) => heroPid > 0)).toBe(true);
  for (const list of [data.Directs, data.FoodItems, data.CatchItems, data.HeroFragments, data.FragmentItems])
    expect(list.length).toBeGreaterThan(0);
  expect([data.HeroMaxNum, data.EquipMaxNum, data.HaloMaxNum, data.StoneMaxNum]).toEqual([
    100, 200, 100, 200,
  ]);
  expect(data.taskInfo?.values.length).toBeGreaterThan(0);
  expect(data.guide?.values.length).toBeGreaterThan(0);
  expect(game.shopInfo?.length).toBeGreaterThan(0);
});

test('only a new name uses up the free first rename', async () => {
  // The count at the server first, the client's second; both must move together.
  const left = (): number[] => [profileOf(player).ext_First[3]!, data.userValue.ext_First[3]!];
  const recommender = player.world.addPlayer().id;
  await after('PersonalPlayerEvent', () => game.doPlayerName('', 11112));
  // Sending the present name again only records the recommender: it says nothing and uses up
  // nothing, so the single message below comes from the new head.
  await after('PersonalPlayerEvent', () => game.doPlayerName(data.userValue.nickname, 0, recommender));
  // The splice hands over the messages and empties the list, so the check after the real rename
  // sees only its own.
  expect([left(), said.splice(0)]).toEqual([[1, 1], [data.GetLanguage('create_headsuccesslabel')]]);
  await after('PersonalPlayerEvent', () => game.doPlayerName('长坂英雄'));
  expect([left(), said]).toEqual([[0, 0], [data.GetLanguage('create_namesuccesslabel')]]);
});

/** Everything of the player that screens read. */
const known = (): unknown => {
  const { userValue, Heros, Equips, Weapons, Dharms, Artifactss, Petgods, HaloTeams, Stone } = data;
  const { Directs, FoodItems, CatchItems, HeroFragments, FragmentItems } = data;
  // Sorted by id, as the order of the tasks may differ between a list kept up to date and one that
  // has just arrived.
  const tasks = data.taskInfo!.values.toSorted((one, other) => one.id - other.id);
  const { HeroMaxNum, EquipMaxNum, HaloMaxNum, StoneMaxNum } = data;
  // A deep copy, because the client goes on changing these objects; without it, both sides of a
  // comparison could be the same data.
  return structuredClone({
    userValue: Object.entries(userValue),
    Heros,
    Equips,
    Weapons,
    Dharms,
    Artifactss,
    Petgods,
    HaloTeams,
    Stone,
    Directs,
    FoodItems,
    CatchItems,
    HeroFragments,
    FragmentItems,
    tasks,

    HeroMaxNum,
    EquipMaxNum,
    HaloMaxNum,
    StoneMaxNum,
    shop: game.shopInfo,
    chests: data.taskInfo!.actives,
  });
};

/** Asks the server for all of it anew. */
const askAgain = async (): Promise<unknown> => {
  // The character is asked for separately and first; the second request then loads the rest, and
  // its event marks the end of the whole exchange.
  await after('RefreshUserData', () => game.doUpdateCharacter());
  return after('EnterGameRequestCompleteEvent', () => game.DoInitializeData());
};

/** Another piece of the same kind as the first. */
const twinOf = (mounts: PetgodValue[]): number => {
  // The first mount is the one whose star is raised, so it must not be used up as its own
  // material. The other has to be of the same petgodId and worn by nobody.
  const [first, ...others] = mounts;
  return others.find(({ heroPid, petgodId }) => heroPid === 0 && petgodId === first!.petgodId)!.pid;
};
/**
 * Worn by nobody and hardly trained, so it can be used up or resolved.
 */
const spare = <T extends { heroPid: number; level: number }>(pieces: T[]): T =>
  pieces.find(({ heroPid, level }) => heroPid === 0 && level <= 1)!;

/**
 * Looked up anew on each call: a hero who is no longer idle after one request is passed over by
 * the next, so the two partner requests can name different heroes for the same place.
 */
const free = (): HeroInfo[] => data.Heros.filter(({ state }) => state === HeroState.Idle);
const item = (id: number): number => data.getDirectById(id)!.pid;

/**
 * Each entry holds the event that tells of success and the act itself. The acts are functions
 * because the table is built before beforeAll has loaded any data; data.Equips[0] read here
 * directly would not exist yet. They run from top to bottom on the same player, so an entry finds
 * what those above it have left.
 */
const requests: [keyof GlobalEvents, () => unknown][] = [
  ['PersonalPlayerEvent', () => game.doPlayerName('赵云再世')],
  ['PersonalPlayerEvent', () => game.doPlayerName('', 11113)],
  ['PersonalPlayerEvent', () => game.doPlayerExchange('taoyuan')],
  ['playerTitleSuccessEvent', () => game.doPlayerTitleUse(2)],
  ['BuyBagNumSuccessEvent', () => game.doPlayerBagNum(2)],

  ['equipStrengthSuccess', () => game.doEquipStrength(data.Equips[0]!.pid, 5)],
  ['equipRefineSuccess', () => game.doEquipRefine(data.Equips[0]!.pid, 1)],
  ['equipEnchantSuccess', () => game.doEquipEnchant(data.Equips[0]!.pid, 2)],
  ['equipGemStoneSuccess', () => game.doEquipGemStone(data.Equips[0]!.pid, 3)],
  ['getWeaponLevelEvent', () => game.doWeaponLevel(data.Weapons[0]!.pid)],
  ['getStoneNewLevelEvent', () => game.doStoneNewLevel(data.Dharms[0]!.pid)],
  ['getArtifactDataEvent', () => game.doArtifactLevelup(data.Artifactss[0]!.pid)],
  ['getArtifactDataEvent', () => game.doArtifactRefine(data.Artifactss[0]!.pid)],
  ['getArtifactDataEvent', () => game.doArtifactTran(data.Artifactss[0]!.pid)],
  ['getPetgodDataEvent', () => game.doPetgodStar(data.Petgods[0]!.pid, [twinOf(data.Petgods)])],
  [
    'getHaloUpLevelSuccesEvent',
    () => game.doHaloLevelup(data.HaloTeams[0]!.pid, [spare(data.HaloTeams).pid]),
  ],
  ['getHaloReliveSuccesEvent', () => game.doHaloRelive(data.HaloTeams[0]!.pid)],

  ['resolveEvent', () => game.doResolve(String(free()[0]!.heroValue!.pid), 1, 1)],
  ['resolveEvent', () => game.doResolve(String(spare(data.Equips).pid), 2, 1)],
  ['getAssistTeamSuccess', () => game.doHeroPartnerUp(free()[0]!.heroValue!.pid, 1)],
  ['getAssistTeamSuccess', () => game.doHeroPartnerUp(free()[0]!.heroValue!.pid, 1)],
  ['getUseDirectSuccess', () => game.doGetUseDirect(item(13003), 2)],
  ['getUseDirectSuccess', () => game.doGetUseDirect(item(13007), 1, 40107)],
  ['getUseDirectSuccess', () => game.doGetUseDirect(item(13102), 30)],
  ['getUseDirectSuccess', () => game.doHeroFragmentSynthesis(data.HeroFragments[0]!.pid, 1)],
  ['getBuyShopSuccess', () => game.doGetBuyShop(2, 3, 1)],
  ['getBuyShopSliverSuccess', () => game.doGetBuyShopSilver(1)],
  ['getBuyShopSliverSuccess', () => game.doGetBuyShopSilver(3)],
  ['GachievementGetUpSuccessEvent', () => game.doAchievementGet(8)],
  ['GachievementGetUpSuccessEvent', () => game.doAchievementGet(0)],
  ['monthlyBuyCard', () => game.doRecharge(3, 68, 0)],
  ['monthlyBuyCard', () => game.doRecharge(12, 30, 6002)],
  ['redBagReceiveSuccessEvent', () => game.doRedBagReceive(game.redBag!.redValues[0]!.redgiftPid)],
];

test.for(requests)('after "%s" the client knows what the server would tell it anew', async ([event, act]) => {
  await after(event, act);
  // What the client made of the answer alone. If it forgot to subtract a price or add a reward,
  // the fresh data would differ.
  const before = known();
  await askAgain();
  expect(before).toEqual(known());
});

// Some refusals rest on earlier tests: the rename to 孙策 needs gold only because the free one is
// used up, and doGetBuyShopSilver(1) was accepted in the table above. The code 'constructor' is a
// name that plain objects inherit, so a careless lookup would find something under it.
test.for<[string, () => unknown]>([
  ['no gold', () => game.doGetBuyShop(3, 1, 1)],
  ['no gold', () => game.doPlayerName('孙策')],
  ['银币不足', () => game.doEquipStrength(spare(data.Equips).pid, 5)],
  ['名字不能包含空格和标点符号', () => game.doPlayerName('周 瑜')],
  ['所选物品正在使用', () => game.doResolve(String(data.userValue.hpid), 1, 1)],
  ['物品不存在', () => game.doArtifactLevelup(1)],
  ['升星材料不足', () => game.doArtifactStar(data.Artifactss[0]!.pid, [spare(data.Equips).pid])],
  ['兑换码不存在', () => game.doPlayerExchange('constructor')],
  ['还不能领取', () => game.doGetBuyShopSilver(1)],
])('refused with "%s", nothing changes at either end', async ([reason, act]) => {
  // Changed at the server directly, so the client has to ask again before its state is copied;
  // otherwise the old amounts would count as a difference.
  Object.assign(profileOf(player), { gold: 0, silver: 0 });
  await askAgain();
  const before = known();
  act();
  // A refusal raises none of the success events, so its message is the sign that it has arrived.
  await until(() => said.length > 0);
  expect(said).toEqual([reason]);
  // First the client alone, which must not have booked anything in advance; after asking again,
  // the same comparison speaks for the server.
  expect(known()).toEqual(before);
  await askAgain();
  expect(known()).toEqual(before);
});

test('what is short of an item is paid with its twin', () => {
  const [item, twin] = [12082, 12131];
  // The row of the shared table is changed for this test only, which is why the last line deletes
  // the entry again.
  const row = items[item]!;
  row.isWorldId = twin;
  const price = { bid: ResourceType.DirectBid, id: item };
  const owned = (): number[] => [item, twin].map((id) => countOf(player, ResourceType.DirectBid, id));
  const [own, other] = owned() as [number, number];
  // One more than both kinds together. With 3 and 5 owned, 9 are refused, and the exact amounts
  // checked below show that the refusal took nothing.
  expect(() => take(player, [{ ...price, num: own + other + 1 }])).toThrow(`${row.name}不足`);
  // With 3 and 5 owned, a price of 4 takes all 3 of the item itself and then 1 twin, leaving 0 and
  // 4.
  take(player, [{ ...price, num: own + 1 }]);
  expect(owned()).toEqual([0, other - 1]);
  delete row.isWorldId;
});

test('an answer that comes again, without its request, takes and gives nothing', async () => {
  // The test before took items straight at the server, so the client is brought up to date first.
  await askAgain();
  const before = known();
  // Sent by the server on its own, so no request is waiting for these answers. The large numbers
  // would show at once if the client booked them.
  player.push(global.getBuyShop, { bnum: 99 });
  player.push(global.playerBagNum, { orders: 999 });
  player.push(global.playerName, {});
  player.push(global.achievementGet, { active: 999 });
  player.push(global.kyushuDetect, { detectNum: 99 });
  player.push(global.artifactStar, {});
  // Its answer is sent after the pushes on the same connection, so once it is heard they have all
  // been received.
  await after('getShopSliverSuccess', () => game.doGetShopSilver());
  expect(known()).toEqual(before);
});

test('pushed resources change only what counts something', async () => {
  const heard: string[] = [];
  const listener = { hear: () => void heard.push('all') };
  game.addEventListener('UpdatePushResources', listener, listener.hear);
  const push = (type: string, value: string): void =>
    player.push(global.pushResource, { pushResourceList: [new PushResourceValue({ type, value })] });
  // Remembered from before the pushes: a text, another field that is no plain count, and a method,
  // none of which a pushed '7' may replace.
  const { nickname, ext_icon, setValue } = data.userValue;
  // The last two names are found on every ordinary object by inheritance, so merely asking whether
  // the field exists would let them through.
  for (const type of ['nickname', 'ext_icon', 'setValue', '__proto__', 'toString']) push(type, '7');
  // The field is named but the value is no number.
  push('medal', 'many');
  // The level is 70 already, so this must not count as a rise; UpLevel is still 0 below.
  push('level', '70');
  // The event carries the amount from before the change, here the 0 left by the refusal tests.
  const [old] = await after('playerGold', () => push('gold', '55'));
  expect(old).toBe(0);
  expect(data.userValue).toMatchObject({ nickname, ext_icon, setValue, level: 70, gold: 55 });
  expect(GlobalConst.UpLevel).toBe(0);
  // From 70 to 71 is a real rise: the event carries the old level, and UpLevel becomes 1.
  expect((await after('playerLevelUp', () => push('level', '71')))[0]).toBe(70);
  expect(GlobalConst.UpLevel).toBe(1);
  // Nine messages were pushed and at most three of them carry a usable value, so the event is
  // raised for ignored ones too.
  expect(heard.length).toBeGreaterThanOrEqual(8);
  game.removeEventListener('UpdatePushResources', listener, listener.hear);
});
