import { beforeAll, beforeEach, expect, test } from 'vitest';
import items from '#content/tables/JsonItemDirect';
import { ResourceType } from '#data/ResourceType';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { startGrownPlayer } from '#server/grownPlayer';
import { countOf } from '#server/things';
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
  game.tapAll(...taps);
  await game.see('恭喜获得');
  expect(owned(id)).toEqual([before - spent, before - spent]);
  game.tapAll('beside');
  expect(game.screen.texts()).toContain(items[id]!.info);
});
