/*
 * Plays the bag through its screen and compares what the client and the server hold afterwards.
 * All tests share one started game, so what one of them spends, gains or limits can carry over to
 * the next; before each, the messages are emptied and the bag is opened again. That is why counts
 * are read afresh and compared as differences.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { heroes } from '#content/heroes';
import fragments from '#content/tables/JsonHeroFragment';
import items from '#content/tables/JsonItemDirect';
import { fullBags } from '#data/fullBags';
import { ResourceType } from '#data/ResourceType';
import { ownedOf } from '#helpers/items';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { capacitiesOf, countOf } from '#server/belongings/things';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startFeature } from '../../../test/feature';
import type { BagView } from './BagView';

let game: Awaited<ReturnType<typeof startFeature>>;
beforeAll(async () => {
  game = await startFeature(startGrownPlayer, 'Bag');
});
beforeEach(() => {
  game.said.length = 0;
  game.open('Bag');
});

const view = (): BagView => ModuleManager.getModuleByName('Bag')!.view as BagView;
/**
 * The server's count comes first, then the client's, so one comparison shows that both have
 * changed alike.
 */
const owned = (id: number): number[] => [
  countOf(game.player, ResourceType.DirectBid, id),
  DataManager.getDirectByIdNum(id),
];

/** Selects a thing of the open tab, wherever the list has it. */
function pick(id: number): void {
  const index = view().BagList.array.findIndex(
    (goods) => (goods as { resourceValue: { id: number } }).resourceValue.id === id,
  );
  view().BagList.scrollToIndex(index);
  view().BagList.selectedIndex = index;
  game.screen.pass(100);
}

// `spent` counts items, not uses. The choice starts at one, so two taps on Add use 3 chests, and
// one tap on Add makes 2 weapons, which at 10 pieces each takes 20.
test.for<[use: string, id: number, taps: string[], spent: number]>([
  ['one chest', 13002, ['使用'], 1],
  ['several chests', 13004, ['批量使用', 'Add', 'Add', 'Confirm'], 3],
  ['a locked chest', 13003, ['使用'], 1],
  ['all bags of silver, as far as one use goes', 13008, ['全部使用'], 99],
  ['a chosen reward', 13007, ['使用', 'SelectFrame', 'Confirm'], 1],
  ['pieces of a weapon', 13101, ['合成', 'Add', 'Confirm'], 20],
  ['tokens of a hero', 13104, ['合成', 'Confirm'], 50],
])('uses %s and shows what it has brought', async ([, id, taps, spent]) => {
  const [before = 0] = owned(id);
  pick(id);
  // Read after `pick`, which scrolls by itself; from here on the refreshed list must not jump.
  const { scrollPosition } = view().BagList;
  game.tapAll(...taps);
  await game.see('恭喜获得');
  expect(view().BagList.scrollPosition).toBe(scrollPosition);
  expect(owned(id)).toEqual([before - spent, before - spent]);
  game.tapAll('beside');
  expect(game.screen.texts()).toContain(items[id]!.info);
});

/**
 * Changes the client's number only, so the refusal comes from the client's own check.
 */
const changeStack = (id: number, num: number): void => void (DataManager.getDirectById(id)!.num = num);

// The changes are not put back here, so the order of the rows matters: a later row can run with
// the lower level or VIP of an earlier one.
test.for<[reason: string, id: number, taps: string[], change: () => void]>([
  ['达到30级后才能使用', 13006, ['使用'], () => (DataManager.userValue.level = 29)],
  ['VIP等级不足，无法使用', 13009, ['批量使用'], () => (DataManager.userValue.vip = 2)],
  ['所需道具不足', 13003, ['使用'], () => changeStack(13010, 0)],
  ['所需道具不足', 13102, ['合成'], () => changeStack(13102, 29)],
  ['请先选择奖励', 13007, ['使用', 'Confirm'], () => {}],
  ['装备格位已满，请先扩充或分解装备', 13002, ['批量使用'], () => (DataManager.EquipMaxNum = 1)],
])('says "%s" and takes nothing', ([reason, id, taps, change]) => {
  const before = countOf(game.player, ResourceType.DirectBid, id);
  pick(id);
  // Follows the pick, so the panel was drawn with the old values and the refusal must rest on
  // those read at the tap.
  change();
  game.tapAll(...taps);
  expect(game.said).toEqual([reason]);
  expect(countOf(game.player, ResourceType.DirectBid, id)).toBe(before);
  // A refusal at Confirm leaves the popup open, and it would cover the bag for the next test.
  if (taps.includes('Confirm')) game.tapAll('Cancel');
});

test('the pieces of a hero make as many as were chosen, and nothing is taken where none can come', async () => {
  const { id } = heroes.find(({ name }) => name === '周仓')!;
  const needed = fragments[id]!.need_num;
  const pieces = (): number[] => [
    countOf(game.player, ResourceType.HeroFragmentBid, id),
    ownedOf({ bid: ResourceType.HeroFragmentBid, id }),
  ];
  const copies = (): number => DataManager.Heros.filter(({ heroValue }) => heroValue?.id === id).length;
  const before = copies();
  const [owned = 0] = pieces();
  pick(id);
  expect(game.screen.texts()).toContain('可合成');
  const stack = DataManager.HeroFragments.find(({ itemId }) => itemId === id)!;
  // One piece short gives no whole hero: the quotient of `needed - 1` and `needed` rounds down to
  // 0.
  stack.num = needed - 1;
  game.tapAll('合成');
  expect(game.said.splice(0)).toEqual(['所需道具不足']);
  // Must be put back before the room is tested, because for pieces a shortage is reported ahead of
  // missing room.
  stack.num = owned;

  const { HeroMaxNum } = DataManager;
  DataManager.HeroMaxNum = DataManager.Heros.length;
  game.tapAll('合成');
  expect(game.said.splice(0)).toEqual(['武将格位不足']);
  DataManager.HeroMaxNum = HeroMaxNum;

  // The popup starts at one hero and Add makes it two, so twice the needed pieces go on both
  // sides.
  const left = [owned - 2 * needed, owned - 2 * needed];
  game.tapAll('合成', 'Add');
  game.screen.tap('Confirm', 2);
  await game.see('恭喜获得');
  expect([copies(), ...pieces()]).toEqual([before + 2, ...left]);
  game.tapAll('beside');

  // The server has the last word on the room.
  capacitiesOf(game.player)[2] = 0;
  // The client has its old limit again and lets this through, so the refusal can only come from
  // the server.
  game.tapAll('合成', 'Confirm');
  await vi.waitFor(() => expect(game.said).toEqual([text(fullBags[ResourceType.HeroBid]!)]));
  capacitiesOf(game.player)[2] = HeroMaxNum;
  expect([copies(), ...pieces()]).toEqual([before + 2, ...left]);
});

test('as many heroes come as there is room for, and more once room was bought', async () => {
  const boxes = 13005;
  // Both sides get the same limit, with room for exactly two more heroes.
  capacitiesOf(game.player)[2] = DataManager.HeroMaxNum = DataManager.Heros.length + 2;
  const [before = 0] = owned(boxes);
  pick(boxes);
  game.tapAll('使用', 'SelectFrame', '最大');
  expect(game.screen.texts()).toContain('2');
  // Meanwhile another hero has come.
  DataManager.HeroMaxNum -= 1;
  game.tapAll('Confirm');
  await game.see('恭喜获得');
  // Two were chosen, but `use` reads the room again at Confirm: the lesser of 2 and 1 is 1, so a
  // single box is spent.
  expect(owned(boxes)).toEqual([before - 1, before - 1]);

  game.tapAll('beside', '使用');
  expect(game.said).toEqual(['武将格位已满，请先扩充或献祭武将']);
  const { gold } = DataManager.userValue;
  game.tapAll('武将', '扩充', 'Confirm');
  // The server still has the limit from the start of the test, one above the heroes now owned. The
  // purchase adds 10 to that, hence 11 more than the heroes.
  await game.see(`${DataManager.Heros.length}/${DataManager.Heros.length + 11}`);
  expect([game.said.at(-1), DataManager.userValue.gold]).toEqual(['扩充成功', gold - 50]);
});

test.for<[way: string, tab: string, send: () => void]>([
  ['by itself', '道具', () => {}],
  ['for a jump', '武将', () => (GlobalModel.instance.gotoModuleType = 1)],
  ['from another screen', '装备', () => GlobalModel.instance.modelNameAndIndex('Bag,2,0|Formation,5,0')],
])('opens %s at "%s"', ([, tab, send]) => {
  // The bag is already open from `beforeEach`; it has to be closed for the wish to count at a new
  // opening.
  ModuleManager.CloseShowView();
  send();
  game.open('Bag');
  const { TabList } = view();
  expect(TabList.items[TabList.selectedIndex]?.label).toBe(tab);
});
