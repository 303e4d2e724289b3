import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { advancePill } from '#content/items';
import { goTo } from '#controls/goTo';
import { ResourceType } from '#data/ResourceType';
import { itemOf, type ItemKey, ownedOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';
import { payments } from '#server/modules/globalPurchases';
import { startGrownPlayer } from '#server/grownPlayer';
import { startFeature } from '../../../test/feature';

let game: Awaited<ReturnType<typeof startFeature>>;
beforeAll(async () => {
  game = await startFeature(startGrownPlayer, 'PuList');
});
beforeEach(() => void (payments.seconds = 0));

const { ResourceBid, DirectBid } = ResourceType;
const GOLD = { bid: ResourceBid, id: ResourceType.GoldID };

/** What bears this name. Silver comes in all the time, so it can't be compared. */
function keyOf(name: string): ItemKey | undefined {
  if (name === '银币') return undefined;
  const tables = [
    [ResourceBid, 'JsonResBase'],
    [DirectBid, 'JsonItemDirect'],
  ] as const;
  const keys = tables.flatMap(([bid, table]) =>
    Object.values(DataManager.getJson(table)).map(({ id }) => ({ bid, id })),
  );
  return keys.find((key) => itemOf(key)?.name === name);
}

/** The texts of a row, from its title to its button. */
function rowOf(title: string, button: string): string[] {
  const texts = game.screen.texts();
  const first = texts.indexOf(title);
  return texts.slice(first, texts.indexOf(button, first) + 1);
}

/** "招募令x5", "银币x6万", or a name and its count below it. */
const promised = (texts: readonly string[]) =>
  Array.from(texts.join('|').matchAll(/([^|]+?)[\n|]?x?(\d+)(万?)(?=\||$)/g), ([, name, count, many]) => ({
    key: keyOf(name!),
    num: Number(count) * (many ? 10_000 : 1),
  })).filter((item): item is { key: ItemKey; num: number } => item.key !== undefined);

/** Buys, and compares what has arrived with what was read before; of gold it is what is left after the price. */
async function buy(texts: readonly string[], price: number, taps: readonly string[]): Promise<void> {
  const items = promised(texts);
  expect(items).not.toEqual([]);
  const before = items.map(({ key }) => ownedOf(key));
  const gold = ownedOf(GOLD);
  for (const tap of taps) {
    await game.see(tap);
    game.tapAll(tap);
  }
  await game.see('点击空白处关闭');
  game.tapAll('beside');
  const gains = items.map(({ key }, at) => ownedOf(key) - before[at]!);
  expect(gains).toEqual(items.map(({ num }) => num));
  if (price) expect(ownedOf(GOLD)).toBe(gold - price);
}

test.each([
  { id: 1056, title: 'VIP1礼包', price: 120, times: 1 },
  { id: 1061, title: '铸甲礼包', price: 60, times: 3 },
  { id: 1069, title: '招贤大礼', price: 400, times: 2, sure: '确定' },
  { id: 1068, title: '行军礼包', money: '￥6', times: 1, sure: '确认支付' },
])(
  'a row of $id keeps its word as often as it says',
  async ({ id, title, price = 0, money, times, sure }) => {
    goTo('PuList', id);
    await game.see(title);
    const button = money ?? String(price);
    for (let time = 0; time < times; time += 1)
      await buy(rowOf(title, button), price, [button, ...(sure ? [sure] : [])]);
    await game.see('已购买');
    expect(rowOf(title, '已购买')).not.toContain(button);
  },
);

test('what is paid for twice in haste or arrives late comes once, wherever the player is by then', async () => {
  goTo('PuList', 1081);
  await game.see('恭喜主公获得3折购买特权，机不可失！');
  game.tapAll('确定');
  const items = promised(rowOf('初阵特惠', '￥6'));
  const before = items.map(({ key }) => ownedOf(key));
  const arrived = (): number[] => items.map(({ key }, at) => ownedOf(key) - before[at]!);
  payments.seconds = 1;
  game.screen.tap('￥6', 2);
  await game.see('确认支付');
  game.screen.tap('确认支付', 2);
  await game.see('已购买');
  expect(arrived()).toEqual(items.map(() => 0));

  goTo('PuList', 1056);
  await game.loseAnswer(
    () => {},
    () => true,
  );
  await game.see('点击空白处关闭');
  game.tapAll('beside');
  expect(arrived()).toEqual(items.map(({ num }) => num));
  goTo('PuList', 1081);
  await game.see('已购买');
});

test('a package brings what was chosen for it', async () => {
  goTo('PuList', 1079);
  await game.see('98元自选');
  game.tapAll('购买');
  await vi.waitFor(() => expect(game.said).toContain('请先点击加号，选好奖励'));
  // The fourth takes the place of the first.
  game.tapAll('Add', '成长丹', '招募令', '转生丹', '破境丹', '确定');
  await buy(['元宝x980', '招募令x30', '转生丹x100', '破境丹x5'], 0, ['购买', '确认支付']);
  await game.see('已购买');
});

test('exchanges take what they cost, as many at once as can be paid', async () => {
  goTo('PuList', 1022);
  await game.see('成长丹x3');
  const pills = ownedOf({ bid: DirectBid, id: advancePill });
  game.tapAll('兑换');
  await game.see('最多可兑换10次');
  await buy(['成长丹x30'], 0, ['最大', '购买']);
  expect(ownedOf({ bid: DirectBid, id: advancePill })).toBe(pills - 100);
  game.tapAll('兑换');
  expect(game.said).toContain('兑换次数已用完');
});
