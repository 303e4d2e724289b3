/*
 * Follows the hints by which the game sends a player somewhere, and checks that each arrives where
 * its table says. Rows from the tables of ways, tasks, lessons and guide areas are brought into
 * one form, each with a function that goes there; arrival is told by a text that begins with the
 * sign of the place. Later tests look at limits by level, at the shop's marks and at whether
 * needed materials can be had at all. One player and one screen serve all tests, so each trip
 * begins with goHome.
 */
import { expect, test, vi } from 'vitest';
import { kindOf } from '#content/items';
import { stocks } from '#content/merchant';
import access from '#content/tables/JsonAccess';
import waysTo, { way } from '#content/tables/JsonAccessIcon';
import areas from '#content/tables/JsonBecomeStrongth';
import advice from '#content/tables/JsonBecomeStrongthcom';
import forged from '#content/tables/JsonCityBlacksmithMake';
import seals from '#content/tables/JsonCityDrugstoreMake';
import tasks from '#content/tables/JsonEverydayTask';
import lessons from '#content/tables/JsonGuideNews';
import items from '#content/tables/JsonItemDirect';
import goods from '#content/tables/JsonShop';
import { goTo } from '#controls/goTo';
import { jumpToEntry } from '#controls/hud/navigation';
import { hidePage } from '#controls/page';
import { hidePopups } from '#controls/Popup';
import { hidePopup, showPopup } from '#controls/popups';
import type { SaleRender } from '#controls/purchase/SaleRender';
import { DropForwardAlert } from '#controls/sources/DropForwardAlert';
import { follow } from '#controls/sources/ways';
import { ItemUse } from '#data/ItemUse';
import { ResourceValue } from '#data/messages/common';
import { placeOf } from '#features/guide/areas';
import { itemOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import type { HangupThreeView } from '#modules/hangupThree/HangupThreeView';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { named } from '../src/inspect/tap';
import { startFeature } from './feature';

const { said, screen, see, tapAll } = await startFeature(
  startGrownPlayer,
  ...(['HangupThree', 'Battle', 'Formation', 'Shop'] as const),
);
// The tasks' rows call gotoModule on this view, so it has to be open before they run.
ModuleManager.openByClass('HangupThree', undefined, true, false, false);
await see('挑战');
const home = () => ModuleManager.getViewByName('HangupThree') as unknown as HangupThreeView;

/** How each place, and each part of it, begins what it says. */
const signs: Partial<Record<string, string>> = {
  HangupThree: '开始战斗',
  Hangup2: '随机获得其一',
  Formation: '更多属性',
  Formation3: '好感度',
  Formation5: '当前性格',
  Formation8: '成长丹',
  Formation10: '装备大师',
  Formation11: '规则说明',
  Formation12: '镶嵌在武将的',
  Formation13: '转生+',
  Formation14: '星级属性',
  Formation15: '重生详情',
  Formation16: '神物属性',
  Formation17: '坐骑属性',
  Gashapon: '招募十次',
  Gashapon1: '可得绿色至金色装备',
  City: '一城之首',
  City1: '产粮',
  City3: '书市',
  City4: '招募士卒',
  City5: '雕琢官印',
  Shop: '银币商铺',
  Arena: '我的排名：',
  Campaign1: '免费刷新',
  Mission: '今日活跃',
  Union: '建设',
  Union1: '今日建设',
  HeroBreak2: '兑换',
  Temperament: '当前战法',
  MapPopup: '近郊',
  BreakdownPopup: '可献祭武将',
  BreakdownPopup1: '可分解装备',
  BreakdownPopup2: '可分解宝物',
  BreakdownPopup3: '可分解符石',
  BreakdownPopup4: '可分解神物',
  SilverTreasurePopup: '银币宝库',
  Explore: '征收令：',
  Maze: '每走一步',
  Friend: '友情点：',
  RechargePopup: 'VIP特权',
  Play: '讨伐魔王',
};

/**
 * The first text names the row in the test's title, and the part before its quotation mark tells
 * which table it is from.
 */
type Way = [from: string, place: string, part: number, go: () => unknown];

/**
 * Nothing is followed while the rows are gathered; each go runs only within its own test.
 */
const all: Way[] = [
  ...Object.values(waysTo).map(({ id, module_name, module_ID, index }): Way => [
    `the way "${module_name}"`,
    ...([module_ID, index, () => follow(id)] as const),
  ]),
  ...Object.values(tasks).map(({ mission_info, module_name, module_type }): Way => [
    `the task "${mission_info}"`,
    ...([module_name, module_type, () => home().gotoModule(module_name, module_type)] as const),
  ]),
  ...Object.values(lessons).map(({ mission_desc, place }): Way => [
    `the lesson "${mission_desc}"`,
    ...([place, 0, () => goTo(place)] as const),
  ]),
  ...Object.values(areas).flatMap(({ id, name }): Way[] => {
    // An area without a place to go to gives no row.
    const place = placeOf(id);
    return place ? [[`the strategy guide's "${name}"`, ...place, () => jumpToEntry(...place)]] : [];
  }),
];

/** Where several rows of a table lead to the same, one is enough. */
const ways = new Map(all.map((row) => [row[0].split('"')[0]! + row[1] + row[2], row]));

/**
 * Popups, page, map and modules are closed by separate calls, and whatever stayed open could show
 * its sign to the next trip and make it pass wrongly.
 */
function goHome(): void {
  hidePopups();
  hidePage();
  hidePopup('MapPopup');
  ModuleManager.closeModelPopup();
  ModuleManager.CloseShowView();
  screen.pass(200);
}
const arrives = (sign: string): Promise<void> =>
  vi.waitFor(
    () => {
      // Frames are drawn on every try, as the screen doesn't move by itself. Messages count as
      // well as drawn texts.
      screen.pass(100);
      expect([...said, ...screen.texts()].filter((text) => text.startsWith(sign))).not.toEqual([]);
    },
    { interval: 5 },
  );

test.for([...ways.values()])('%s leads to %s %i', async ([, place, part, go]) => {
  goHome();
  go();
  // Part 0 is the place itself: City with 3 looks up "City3", Shop with 0 looks up "Shop". Where
  // no sign is known, the text sought is one that names the gap in the failure.
  await arrives(signs[place + (part || '')] ?? `the sign of ${place} ${part}`);
});

test.each(Object.values(advice))(
  'the advice $module_name leads to $module $index',
  async ({ id, module_name, module, index }) => {
    goHome();
    await showPopup('BStrongerPopup', 1);
    await see(module_name);
    tapAll(module_name);
    // Who is to fetch what the idle fight has brought is at home.
    await arrives(id === 1 ? '每小时' : signs[module + (index || '')]!);
  },
);

/**
 * Rows whose item_id is 0 or 999 name no single items and are left out here.
 */
const ordinary = Object.values(access).filter(({ item_id }) => item_id !== '0' && item_id !== '999');
/**
 * Ways and items are lists with commas, so they are split before comparing; searching the text for
 * 1 would also find 11. An item_id "5,6" gives two keys with the same bid.
 */
const sold = ordinary
  .filter(({ Access_ID }) => Access_ID.split(',').includes(String(way.shop)))
  .flatMap(({ major_type: bid, item_id }) => item_id.split(',').map((id) => ({ bid, id: Number(id) })));

test.each([
  [way.merchant, '神秘商人将在20级开启'],
  [way.barracks, '兵营将在10级开启'],
  [way.sealWorkshop, '官印坊将在17级开启'],
])('who is too young for a part of a place stays where its way is shown: %i', (id, reason) => {
  goHome();
  const { level } = DataManager.userValue;
  // Level 9 lies below all three limits of 10, 17 and 20. It is set back at the end, since the
  // player is shared with the tests that follow.
  DataManager.userValue.level = 9;
  DropForwardAlert.Show(new ResourceValue(sold[0]));
  // A refused way gives false and tells the reason, and the window with the ways stays open for
  // another choice.
  expect(follow(id)).toBe(false);
  expect(said.at(-1)).toBe(reason);
  expect(DropForwardAlert.current()).toBeDefined();
  DataManager.userValue.level = level;
});

test('the shop opens at the very goods that somebody lacks', async () => {
  goHome();
  DropForwardAlert.Show(new ResourceValue(sold[0]));
  await see('商铺购买');
  tapAll('商铺购买');
  // The shop is already open from the second key on, so this also proves that the mark moves:
  // exactly one row may bear it, and that with the name of the goods just asked for.
  for (const key of sold) {
    follow(way.shop, key);
    screen.pass(20);
    const { name } = itemOf(key)!;
    const marked = named(screen.stage, 'Wanted').map(
      ({ parent }) => (parent as SaleRender).Content.Name.text,
    );
    expect(marked).toEqual([name]);
  }
});

// A material counts as obtainable when the table of ways lists its id under items; the names are
// compared so that a failure tells which ones are missing.
test("nobody lacks a material that can't be had", () => {
  const known = new Set(
    ordinary.flatMap(({ major_type, item_id }) => (major_type === kindOf('item') ? item_id.split(',') : [])),
  );
  const lacking = Object.values(items).filter(
    ({ id, minor_type }) => minor_type === ItemUse.Material && !known.has(String(id)),
  );
  expect(lacking.map(({ name }) => name)).toEqual([]);
});

test('all that the workshops of the city take is sold somewhere', () => {
  // Things are divided by "|" and their fields by ",". Only the first two fields, kind and id, are
  // kept: "3,101,5|3,102,1" becomes "3,101" and "3,102", so amounts don't matter in the
  // comparison.
  const kinds = (things: string): string[] => things.split('|').map((thing) => thing.split(',', 2).join());
  // Goods come from the shop's table and from the merchants' stocks, where the first field of an
  // offer holds the things.
  const sold = [
    ...Object.values(goods).map(({ purchase_things: things }) => things),
    ...Object.values(stocks).flatMap(({ offers }) => offers.map(([things]) => things)),
  ].flatMap(kinds);
  const needed = [...Object.values(forged), ...Object.values(seals)].flatMap((row) => kinds(row.make_cost));
  expect(needed.filter((kind) => !sold.includes(kind))).toEqual([]);
});
