/*
 * Drives the PuList screens by the texts on them and compares what the player owns before and
 * after with what a row promised. One game serves all tests, and purchases, gold and the server's
 * clock carry over from one to the next. The table of kinds runs for a young player and then for a
 * grown one; the tests after it go on with whoever entered last. Helpers build on each other: show
 * brings up a screen, rowOf cuts a row out of its texts, and buy pays for it and checks the gains.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { advancePill, amount, inSilver, list } from '#content/items';
import { goTo } from '#controls/goTo';
import { global } from '#data/addresses/global';
import { puList } from '#data/addresses/puList';
import { ResourceType } from '#data/ResourceType';
import type { Node } from '#engine/Node';
import { ownedOf } from '#helpers/items';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';
import { pass } from '#server/core/clock';
import { profileOf } from '#server/core/profile';
import type { Player } from '#server/core/state';
import { payments } from '#server/modules/globalPurchases';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startNewPlayer } from '#server/players/newPlayer';
import { give, settling } from '#server/rewards';
import { startFeature } from '../../../test/feature';
import { askAs } from '../../../test/otherPlayer';
import { promised } from '../../../test/promised';
import periodPackages from './periodPackages.examples';
import type { PuListView } from './PuListView';

let game: Awaited<ReturnType<typeof startFeature>>;

/** Has paid for nothing but the first level of VIP, and owns what the cheaper exchanges cost. */
const startYoungPlayer = (player: Player): void => {
  startNewPlayer(player, { nickname: '小将', sex: 1, role: 1 });
  // The gold must last for all rows of kinds that cost gold: 120 + 3 * 60 + 5 * 160 + 5 * 30 + 3 *
  // 60 + 5 * 30 = 1580.
  Object.assign(profileOf(player), { level: 40, gold: 2000, vip: 1, vip_point: 60 });
  // The test of the exchanges takes 100 of these pills at once.
  give(player, list(amount('item', advancePill, 100), inSilver(200_000)));
};

beforeAll(async () => {
  game = await startFeature(startYoungPlayer, 'PuList');
  // The idle fight pays silver whenever something else is given, which nobody could tell apart.
  settling.length = 0;
});
// Some tests delay payments, and some compare the whole of game.said, so both start afresh. The
// array is emptied in place and stays the same object.
beforeEach(() => {
  payments.seconds = 0;
  game.said.length = 0;
});

const { ResourceBid, DirectBid } = ResourceType;
const GOLD = { bid: ResourceBid, id: ResourceType.GoldID };

/** The texts of a row, from its title to its button. */
function rowOf(title: string, button: string): string[] {
  const texts = game.screen.texts();
  // The last title counts, as the same words may stand earlier among the texts. If no button
  // follows it, indexOf gives -1, the slice ends at 0 and the row comes out empty.
  const first = texts.lastIndexOf(title);
  return texts.slice(first, texts.indexOf(button, first) + 1);
}

/** Buys with hasty taps, and compares what has arrived with what was read before; `price` is in gold. */
async function buy(texts: readonly string[], price: number, taps: readonly string[]): Promise<void> {
  const items = promised(texts);
  // With nothing promised, the comparison of gains would hold without any purchase.
  expect(items).not.toEqual([]);
  const before = items.map(({ key }) => ownedOf(key));
  const gold = ownedOf(GOLD);
  // The second of two taps must neither buy again nor pay again: the gains and the gold are
  // compared exactly, not as a minimum.
  for (const tap of taps) {
    await game.see(tap);
    game.screen.tap(tap, 2);
    game.screen.pass(600);
  }
  await game.see('点击空白处关闭');
  game.tapAll('beside');
  // Gains are counted by key, so a row that promised the same thing twice would show the sum at
  // both places and fail.
  const gains = items.map(({ key }, at) => ownedOf(key) - before[at]!);
  expect(gains).toEqual(items.map(({ num }) => num));
  // A price of 0 stands for what isn't paid in gold, and then the gold isn't looked at. A row that
  // brings gold itself can't be given a price here.
  if (price) expect(ownedOf(GOLD)).toBe(gold - price);
}

interface Kind {
  /** The activity; or a screen that no activity of the server has, with what another one sells. */
  of: number | string;
  title: string;
  /** In gold, or in yuan. */
  price: number | `￥${number}`;
  /** What asks whether the player is sure. */
  sure?: string;
  /** How many there are, and after how many days there are as many again. */
  most: number;
  /**
   * Also what the clock is moved by: 7 days become pass(168).
   */
  days: number;
}

const forMoney = { sure: '确认支付', days: 7 } as const;
/**
 * A row reads like this: 1061 sells at 60 gold three times, then shows 已购买, and sells again after
 * one day. Rows without `sure` are bought by the first tap alone.
 */
const kinds: Kind[] = [
  { of: 1068, title: '行军礼包', price: '￥6', most: 1, ...forMoney },
  { of: 1081, title: '鏖战特惠', price: '￥30', most: 2, ...forMoney },
  { of: 1056, title: 'VIP1礼包', price: 120, most: 1, days: 7 },
  { of: 1061, title: '铸甲礼包', price: 60, most: 3, days: 1 },
  { of: 1069, title: '转生补给', price: 160, sure: '确定', most: 5, days: 1 },
  { of: 'DayGiftPackageView', title: '练兵礼包', price: 30, sure: '确定', most: 5, days: 1 },
  { of: 'WeekGiftPackageView', title: '铸甲礼包', price: 60, most: 3, days: 1 },
  { of: 'MonthGiftPackageView', title: '练兵礼包', price: 30, most: 5, days: 1 },
];

/**
 * Only screens that show adds to the window itself are kept here; those reached by goTo are not
 * destroyed by hide.
 */
let shown: Node | undefined;
function hide(): void {
  shown?.destroy();
  shown = undefined;
}
afterEach(hide);
/**
 * Each call starts from a fresh screen, so a row is read as the server now has it and not as the
 * last purchase left it.
 */
async function show({ of, title }: Pick<Kind, 'of' | 'title'>): Promise<void> {
  hide();
  if (typeof of === 'number') goTo('PuList', of);
  else {
    // rowOf searches the texts of the whole screen, so an open module must not mix its rows with
    // those of the screen added next.
    ModuleManager.CloseShowView();
    shown = LayerManager.window!.addChild(Object.assign((await periodPackages[of]!()) as Node, { y: 480 }));
  }
  await game.see(title);
  // After a greeting, its packages are looked at one by one.
  if (of !== 1081) return;
  // The greeting isn't there on each visit, so it is only confirmed if its button is found.
  if (game.screen.texts().includes('确定')) game.tapAll('确定');
  game.tapAll(title);
}

describe.each([
  { who: 'a young player', start: startYoungPlayer },
  { who: 'a grown player', start: startGrownPlayer },
])('for $who', ({ start }) => {
  // The player enters once for the whole block, so the tests in it share one purse and one set of
  // limits.
  beforeAll(() => game.enterAs(start));

  test.each(kinds)('$title of $of keeps its word $most times, and $days days later again', async (kind) => {
    const { title, price, sure, most, days } = kind;
    const button = String(price);
    for (let time = 0; time < most; time += 1) {
      await show(kind);
      // Number('￥6') is NaN and becomes 0, which makes buy skip the gold; 120 stays 120.
      await buy(rowOf(title, button), Number(price) || 0, [button, ...(sure ? [sure] : [])]);
    }
    await show(kind);
    await game.see('已购买');
    // The row has to be sold out itself: 已购买 may also stand in another row, which the line before
    // can't tell apart.
    expect(rowOf(title, '已购买')).not.toContain(button);
    pass(24 * days);
    await show(kind);
    await game.see(button);
    expect(rowOf(title, button)).not.toContain('已购买');
  });

  test('a package brings what was chosen for it, and its price counts for gifts', async () => {
    goTo('PuList', 1079);
    await game.see('98元自选');
    game.tapAll('购买');
    // Without a choice, the tap leads to a hint instead of the question about paying.
    await vi.waitFor(() => expect(game.said).toContain('请先点击加号，选好奖励'));
    // A fight ends above the hub while the player chooses.
    const { page } = ModuleManager.getViewByName('PuList') as unknown as PuListView;
    // Keeps the old object, as a renewed page is recognised by holding another one.
    const { Data } = page!;
    GlobalModel.instance.dispatchEvent('gained');
    game.tapAll('Add');
    // Choosing goes on only after the page was renewed, so the choice has to outlast that.
    await vi.waitFor(() => expect(page!.Data).not.toBe(Data));
    // The fourth takes the place of the first.
    game.tapAll('成长丹', '招募令', '转生丹', '破境丹', '确定');
    // The rewards are written out, since they depend on the choice made above and not on a row of
    // fixed texts.
    await buy(['元宝x980', '招募令x30', '转生丹x100', '破境丹x5'], 0, ['购买', '确认支付']);
    await game.see('已购买');

    // ￥98 are enough for three rows of what pays for recharging, too; taps find the lowest.
    for (const [of, gold, left] of [
      ['DayRechargeGiftPackageView', 680, 2],
      ['WeekRechargeGiftPackageView', 300, 1],
      ['MonthRechargeGiftPackageView', 60, 0],
    ] as const) {
      const title = `充值满${gold}元宝`;
      await show({ of, title });
      await buy(rowOf(title, '领取'), 0, ['领取']);
      // The three screens share the data of one activity, so each claim leaves one button fewer:
      // from 3 to 2, 1 and 0.
      expect(game.screen.texts().filter((text) => text === '领取')).toHaveLength(left);
    }
  });

  test('exchanges take what they cost, as many at once as can be paid', async () => {
    goTo('PuList', 1022);
    await game.see('成长丹x10');
    const pills = ownedOf({ bid: DirectBid, id: advancePill });
    game.tapAll('兑换');
    await game.see('最多可兑换10次');
    // Ten exchanges of 10 bring 100, and the next check finds 100 of advancePill gone for them.
    await buy(['成长丹x100'], 0, ['最大', '购买']);
    expect(ownedOf({ bid: DirectBid, id: advancePill })).toBe(pills - 100);
    game.tapAll('兑换');
    expect(game.said).toContain('兑换次数已用完');
  });
});

test('what is paid for twice in haste or arrives late comes once, wherever the player is by then', async () => {
  goTo('PuList', 1081);
  await game.see('恭喜主公获得3折购买特权，机不可失！');
  game.tapAll('确定');
  const items = promised(rowOf('初阵特惠', '￥6'));
  const before = items.map(({ key }) => ownedOf(key));
  // Reads anew at each call, so the same comparison serves before and after the delivery.
  const arrived = (): number[] => items.map(({ key }, at) => ownedOf(key) - before[at]!);
  payments.seconds = 1;
  game.screen.tap('￥6', 2);
  await game.see('确认支付');
  game.screen.tap('确认支付', 2);
  await game.see('已购买');
  // The row counts as bought as soon as it is paid, while the goods are still on their way.
  expect(arrived()).toEqual(items.map(() => 0));

  goTo('PuList', 1056);
  // Nothing is tapped and nothing is waited for here, unlike in the next test: only the
  // interruption matters.
  await game.loseAnswer(
    () => {},
    () => true,
  );
  await game.see('点击空白处关闭');
  game.tapAll('beside');
  // Both taps were doubled, yet the gain is that of one purchase.
  expect(arrived()).toEqual(items.map(({ num }) => num));
  goTo('PuList', 1081);
  await game.see('已购买');
  game.tapAll('鏖战特惠');
  const { page } = ModuleManager.getViewByName('PuList') as unknown as PuListView;
  const { Data } = page!;
  // A fight ends above it, and the package that the player looks at stays open.
  GlobalModel.instance.dispatchEvent('gained');
  await vi.waitFor(() => expect(page!.Data).not.toBe(Data));
  // ￥30 is the price of 鏖战特惠, so finding it shows that the renewed page didn't jump to another
  // package.
  expect(game.screen.texts()).toContain('￥30');
});

test('a purchase whose answer is lost is made once, and the player reads what it has brought', async () => {
  goTo('PuList', 1061);
  await game.see('转生礼包');
  const [item] = promised(rowOf('转生礼包', '120'));
  const before = ownedOf(item!.key);
  const gold = ownedOf(GOLD);
  // The second function holds once the server has taken the gold, so the answer is lost after the
  // purchase was made and not before.
  await game.loseAnswer(
    () => game.screen.tap('120'),
    () => profileOf(game.player).gold < gold,
  );
  await game.see('点击空白处关闭');
  game.tapAll('beside');
  expect(ownedOf(item!.key)).toBe(before + item!.num);
  expect(ownedOf(GOLD)).toBe(gold - 120);
});

test('a count goes down, too, when the page was renewed under the question', async () => {
  // Limits of 1069 last a day, so this brings back the full count whatever earlier tests bought.
  pass(24);
  goTo('PuList', 1069);
  await game.see('招贤大礼');
  // The texts are joined by commas, so the count can be found as '10,' in the row.
  const left = () => rowOf('银两补给', '50').join();
  const before = left();
  game.tapAll('50');
  await game.see('确定');
  GlobalModel.instance.dispatchEvent('askAgain');
  await new Promise((done) => setTimeout(done, 100));
  game.tapAll('确定');
  await game.see('点击空白处关闭');
  game.tapAll('beside');
  // Without this check a missing '10,' would leave replace without effect, and the last line would
  // expect an unchanged row.
  expect(before).toContain('10,');
  expect(left()).toBe(before.replace('10,', '9,'));
});

test('what was sold out on another device meanwhile is refused, and costs nothing', async () => {
  const ofHub = { isTotal: 0, activityId: 1069, pid: 1069 };
  goTo('PuList', 1069);
  await game.see('招贤大礼');
  // These purchases go past the screen, which still offers the row at 500 when it is tapped.
  for (let time = 0; time < 2; time += 1)
    askAs(game.player, puList.accGoldGiftBuy, { ...ofHub, chargeId: 3 });
  // Read after the two purchases, so that only the refused one is measured.
  const { gold } = profileOf(game.player);
  game.tapAll('500', '确定');
  await vi.waitFor(() => expect(game.said).toEqual(['已经购完了']));
  expect(profileOf(game.player).gold).toBe(gold);

  goTo('PuList', 1068);
  await game.see('行军礼包');
  // The order is still pending when the player taps, and it already uses up the limit of one.
  payments.seconds = 60;
  const order = { chargeId: '11', money: 6, params: 106802, pid: 1068 };
  askAs(game.player, global.recharge, { ...order, token: '' });
  game.tapAll('￥6');
  await game.see('确认支付');
  game.tapAll('确认支付');
  // The first refusal is still in the list, as it is emptied only between tests.
  await vi.waitFor(() => expect(game.said).toEqual(['已经购完了', '已经购完了']));
});
