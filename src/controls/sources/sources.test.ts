/*
 * Checks that a shortage opens the right dialog and that its ways lead where they should. The
 * tests open real dialogs on a fresh screen, using loaded tables and a small fixed stock, then
 * read the texts shown. Since user values, stock and the payment switch are shared state, they are
 * set before each test or put back after it.
 */
import { afterEach, beforeAll, beforeEach, expect, it, test, vi } from 'vitest';
import { ResourceValue } from '#data/messages/common';
import { DirectValue } from '#data/messages/direct';
import { ResourceType } from '#data/ResourceType';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalConst } from '#managers/GlobalConst';
import { ModuleManager } from '#managers/ModuleManager';
import { loadContent } from '../../../test/content';
import { Screen } from '../../../test/screen';
import { ExplainPopup } from '../dialogs/ExplainPopup';
import { GearKind } from '../gear/kinds';
import { WeaponSelectPopup } from '../gear/WeaponSelectPopup';
import { connectSpeaker } from '../speech';
import { DropForwardAlert } from './DropForwardAlert';
import { MoneyAlert } from './MoneyAlert';
import { UseItemAlert } from './UseItemAlert';
import { WayIntroductionPopup } from './WayIntroductionPopup';

let screen: Screen;
beforeAll(async () => {
  await loadContent();
  connectSpeaker();
});
beforeEach(() => {
  screen = new Screen();
  Object.assign(DataManager.userValue, { level: 1, silver: 100, gold: 100, vip: 1 });
  // Three of one item and four of another, so that together they make the seven which the twin
  // test spends.
  DataManager.Directs = [
    new DirectValue({ itemId: 12082, num: 3 }),
    new DirectValue({ itemId: 12061, num: 4 }),
  ];
});
afterEach(() => {
  // The table of cases switches payments off, which would otherwise carry over into later tests.
  GameConfig.isPay = true;
  vi.restoreAllMocks();
});

// Each case gives a key, the amount wanted, whether payments are on and the texts expected; no
// texts means that the player has enough.
test.for<[key: string, amount: number, isPay: boolean, shown: string[]]>([
  ['9,99901', 100, true, []],
  ['9,99901', 101, true, ['银币', '不足', '银币宝库']],
  ['9,99902', 100, false, []],
  ['9,99902', 101, true, ['元宝不足', 'VIP2', '前往充值']],
  ['9,99902', 101, false, ['元宝不足']],
  ['6,12082', 4, true, ['招募令', '不足', '商铺购买']],
  ['18,0', 1, true, ['食物', '不足']],
])('%s x%i with payments %s', ([key, amount, isPay, shown]) => {
  GameConfig.isPay = isPay;
  expect(UseItemAlert.CheckShow(key, amount)).toBe(shown.length === 0);
  screen.pass(400);
  expect(screen.texts()).toEqual(expect.arrayContaining(shown));
  // With one text or none the screen must show exactly that, which tells the short notice from the
  // full recharge dialog.
  if (shown.length < 2) expect(screen.texts()).toEqual(shown);
});

it('an item can be paid with its twin, unless it is one that counts alone', () => {
  const row = DataManager.getJsonItem('JsonItemDirect', 12082)!;
  const alone = DataManager.getJsonItem('JsonItemDirect', 12083)!;
  // Both rows point to the same twin, 12061, and differ in their other fields. So 12082 counts 3 +
  // 4 = 7, while 12083, of which none is held, cannot draw on the twin even for one.
  vi.spyOn(DataManager, 'getJsonItem').mockImplementation(
    ((_table: string, id: number) =>
      ({ 12082: { ...row, isWorldId: 12061 }, 12083: { ...alone, isWorldId: 12061 } })[id]) as never,
  );
  expect([UseItemAlert.CheckShow('6,12082', 7), UseItemAlert.CheckShow('6,12083', 1)]).toEqual([true, false]);
});

const stone = { bid: 6, id: 12061 };
it.each<[string, open: () => unknown, wanted: object]>([
  ['the source dialog', () => DropForwardAlert.Show(new ResourceValue(stone)), stone],
  ['the detail', () => WayIntroductionPopup.Show(new ResourceValue(stone)), stone],
  [
    'the choice of a treasure by who has none',
    () => WeaponSelectPopup.Show(undefined, () => {}, [2], [], '', GearKind.treasure),
    { bid: ResourceType.TreasureBid },
  ],
])('%s says why a place is closed, and goes there once when it is open', (_, open, wanted) => {
  // The stub only records calls, so the test sees which screen would open without opening it.
  const opened = vi.spyOn(ModuleManager, 'openByClass').mockReturnValue();
  // Whatever it was opened from goes as well.
  ExplainPopup.Show('规则');
  open();
  screen.pass(400);
  screen.tap('商铺购买');
  screen.pass(400);
  // The dialogs word the refusal differently, so either sentence will do.
  expect(screen.texts().join()).toMatch(/商铺将在3级开启|等级不足3级/);
  expect(opened).not.toHaveBeenCalled();

  // Level 3 is what the shop requires, so the same way now works from the dialog that stayed open.
  DataManager.userValue.level = 3;
  screen.tap('商铺购买', 2);
  screen.pass(400);
  // Comparing the whole list of calls also proves that the shop was opened just once.
  expect(opened.mock.calls).toEqual([['Shop', undefined, false, false, false]]);
  expect(GlobalConst.ShopGoods).toMatchObject(wanted);
  for (const gone of ['商铺购买', '说明']) expect(screen.texts()).not.toContain(gone);
});

// Opens the dialog at level 1 first, so that values left over from that opening would show up in
// the second one.
it('shows what the next level takes at that moment', () => {
  MoneyAlert.Show();
  MoneyAlert.Hide();
  Object.assign(DataManager.userValue, { vip: 3, vip_point: 1200 });
  MoneyAlert.Show();
  screen.pass(400);
  expect(screen.texts()).toEqual(expect.arrayContaining(['VIP3', '780元宝', 'VIP4']));
});
