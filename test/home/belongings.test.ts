/*
 * Buys in the shops, opens a chest and draws heroes by tapping through the screens of a grown
 * player, then checks what was paid and what was gained. The function owned is at the centre: it
 * counts on the server and fails at once if the client or the gold in the bar says otherwise.
 * Because one player goes through all the tests, amounts are compared with those taken just before
 * and not with fixed totals.
 */
import { provideFeatures } from '#features/index';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import goods from '#content/tables/JsonShop';
import { masterOrder } from '#content/items';
import { ResourceType } from '#data/ResourceType';
import type { GoodsData } from '#data/selection';
import { itemOf, ownedOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';
import { GlobalConst } from '#managers/GlobalConst';
import { ModuleManager } from '#managers/ModuleManager';
import type { ModuleName } from '#managers/ModuleName';
import type { BagView } from '#modules/bag/BagView';
import { provideModules } from '#modules/index';
import { HangupThreeOfflinePopup } from '#modules/hangupThree/popups/rewards/HangupThreeOfflinePopup';
import { amountsOf } from '#server/amounts';
import { heroesOf } from '#server/belongings/heroes';
import { capacitiesOf, countOf, piecesOf } from '#server/belongings/things';
import { profileOf } from '#server/core/profile';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { loadCode } from '../content';
import { startHome } from './home';

// Whatever the player uses, buys or draws: the bag, the bar over the screen and the server agree on what is left.

let home: Awaited<ReturnType<typeof startHome>>;
beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  home = await startHome((player) => {
    startGrownPlayer(player);
    // Room for 400 in both, so that thirty drawn heroes do not meet a full bag. The last test
    // reads this number on the screen.
    capacitiesOf(player)[2] = capacitiesOf(player)[3] = 400;
  });
  HangupThreeOfflinePopup.Hide();
  home.view.isShowyHangupBattle(false);
  // Modules have to be provided before they can be registered by name below.
  provideModules();
  provideFeatures();
  for (const name of ['Bag', 'Shop', 'Gashapon'] as const) await ModuleManager.registerModule(name, loadCode);
});
afterAll(() => home.server.close());

async function open(name: ModuleName): Promise<void> {
  ModuleManager.CloseShowView();
  ModuleManager.openByClass(name, undefined, false, false, false);
  // Time passes first, so that the notice about loading can show before its absence is taken as a
  // sign that the module is there.
  home.screen.pass(600);
  await vi.waitUntil(() => (home.screen.pass(20), !home.screen.texts().includes('加载中，请稍候…')));
}

const see = (text: string): Promise<unknown> =>
  vi.waitUntil(() => (home.screen.pass(20), home.screen.texts().includes(text)), {
    timeout: 30_000,
    interval: 1,
  });

function tapAll(...texts: string[]): void {
  for (const text of texts) {
    home.screen.tap(text);
    // Lets the window that a tap opens or closes settle before the next text is looked for.
    home.screen.pass(400);
  }
}

/** Looks at what came before closing it. */
async function closeReward(said: string): Promise<void> {
  // Closing needs the reward to be there, and it comes only with the answer of the server.
  await see(said);
  home.screen.pass(500);
  tapAll('点击空白处关闭');
}

/** How many of a thing the player has, as the server says; the client and the bar say the same. */
function owned({ bid, id }: { bid: number; id: number }): number {
  const { player, screen } = home;
  const { gold, silver, prestige } = profileOf(player);
  // Money lies in the profile and not among the things, so it is looked up by its id.
  const resources: Record<number, number> = { 99901: silver, 99902: gold, 99907: prestige };
  // Some things are kept as a number and others piece by piece; the sum of both serves either
  // kind.
  const pieces = piecesOf(player, bid).filter((piece) => piece.id === id).length;
  const count = bid === ResourceType.ResourceBid ? resources[id]! : countOf(player, bid, id) + pieces;
  const shown: Record<number, number> = {
    [ResourceType.TreasureBid]: DataManager.Weapons.filter(({ treasureId }) => treasureId === id).length,
    [ResourceType.StoneNewBid]: DataManager.Dharms.filter(({ stoneId }) => stoneId === id).length,
  };
  // Treasures and stones are counted in the client's own lists. With ?? a count of 0 stands, where
  // || would fall through to ownedOf.
  expect(shown[bid] ?? ownedOf({ bid, id })).toBe(count);
  // Checked whatever thing was asked for, so the bar has to be on display whenever owned is
  // called.
  expect(screen.texts()).toContain(String(gold));
  return count;
}

test.for<[shop: string, page: number, row: number, limit: number]>([
  ['silver', 0, 103, 3],
  ['gold', 1, 2, 5],
  ['prestige', 2, 201, 5],
  ['shards of treasures', 3, 301, 2],
  ['shards of stones', 4, 401, 2],
  ['scrolls of formations', 5, 503, 5],
  ['merits', 6, 602, 5],
  ['shards of cards', 7, 701, 3],
])('the shop for %s sells up to its limit', async ([, page, row, limit]) => {
  const price = amountsOf(goods[row]!.gold_cost)[0]!;
  // Only the first amount of the price and of the goods is compared.
  const sold = amountsOf(goods[row]!.purchase_things)[0]!;
  const before = [owned(price), owned(sold)];
  // Set before the shop opens, so that it shows this page.
  GlobalConst.ShopIndex = page;
  await open('Shop');
  const { name } = itemOf(sold)!;
  await see(name);
  // Add10 asks for ten, but no more than the limit may be sold: with a limit of 3, three prices
  // are paid and three portions arrive.
  tapAll(name, 'Add10', '购买');
  await closeReward('获得以下物品');
  expect([owned(price), owned(sold)]).toEqual([
    before[0]! - price.num * limit,
    before[1]! + sold.num * limit,
  ]);
});

test('what a chest brings is in the purse at once', async () => {
  const gold = { bid: ResourceType.ResourceBid, id: ResourceType.GoldID };
  const chest = { bid: ResourceType.DirectBid, id: 13009 };
  const before = [owned(chest), owned(gold)];
  await open('Bag');
  const { name } = itemOf(chest)!;
  const { BagList } = ModuleManager.getModuleByName('Bag')!.view as BagView;
  // The bag may be longer than its window, and a tap needs the chest on the screen, so the list is
  // scrolled to it first.
  BagList.scrollToIndex(BagList.array.findIndex((one) => (one as GoodsData).resourceValue?.id === chest.id));
  home.screen.pass(100);
  tapAll(name, '使用');
  await closeReward('恭喜获得');
  // The chest holds 20 gold, which must have reached the server, the client and the bar by now.
  expect([owned(chest), owned(gold)]).toEqual([before[0]! - 1, before[1]! + 20]);
});

test('drawing until the certain hero comes takes the orders and fills the bag', async () => {
  const orders = { bid: ResourceType.DirectBid, id: masterOrder };
  const before = [owned(orders), heroesOf(home.player).heroes.length];
  await open('Gashapon');
  await see('首次十连仅需5枚高级招募令');
  for (let draws = 0; draws < 3; draws += 1) {
    tapAll('招募十次');
    await see('恭喜获得');
    // Two taps, 400 ms apart, leave the reward before the next draw.
    tapAll('恭喜获得', '恭喜获得');
  }
  const { heroes } = heroesOf(home.player);
  // The first ten cost 5 orders and the next two rounds 10 each: 25 for 30 heroes.
  expect([owned(orders), heroes.length]).toEqual([before[0]! - 25, before[1]! + 30]);
  // New heroes stand at the end of the list, so the last 30 are those just drawn. At least one
  // must have quality 6 or more.
  expect(heroes.slice(-30).some(({ id }) => itemOf({ bid: ResourceType.HeroBid, id })!.quality >= 6)).toBe(
    true,
  );
  await open('Bag');
  tapAll('武将');
  // The bag counts all heroes against the room given at the start.
  expect(home.screen.texts()).toContain(`${heroes.length}/400`);
});
