/*
 * Plays the handbook against the game's own server code with a grown player: sorting and filters,
 * counting, claiming, and the developers' fight. All tests share one game, so their order matters.
 * The first opens the window and thereby loads the collected ids that the second compares, and it
 * needs a reward that the third has not yet claimed.
 */
import { expect, test, vi } from 'vitest';
import { amount } from '#content/items';
import { Slot } from '#data/Slot';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { heroesOf } from '#server/belongings/heroes';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { give, isUntrainedHero, removeHeroes } from '#server/rewards';
import { startFeature } from '../../../test/feature';
import { chosen } from './entries';
import type { HandbookModel } from './HandbookModel';

const game = await startFeature(startGrownPlayer, 'Handbook');
const { player, said, see, tapAll } = game;
const model = (): HandbookModel => ModuleManager.getModelByName('Handbook') as never;
/**
 * The dot on the handbook's icon, as the player's own data tells it.
 */
const isLit = (): boolean => DataManager.userValue.ext_icon[Slot.handbook] === 1;

const ZHAO_YUN = 10244;

test('shows the best heroes first, those of a side, and those that are missing', async () => {
  game.open('Handbook');
  await see('可领取');
  const { heroHandbook: entries } = model();
  // Runs the view's own selection on the heroes' book and returns their table rows; each call
  // names only what differs from all heroes, best first.
  const rows = (choice: Partial<Parameters<typeof chosen>[1]>) =>
    chosen(entries, { race: 0, isRising: false, ...choice }).map(({ resourceValue }) =>
      DataManager.getJsonItem('JsonHero', resourceValue.id)!,
    );
  const qualities = rows({}).map(({ hero_quality }) => hero_quality);
  expect(qualities).toEqual(qualities.toSorted((a, b) => b - a));
  expect(new Set(rows({ race: 2 }).map(({ race_new }) => race_new))).toEqual(new Set([2]));
  expect(rows({ isCollected: true })).toHaveLength(model().handbookHero!.length);
  expect(rows({ isCollected: false })).toHaveLength(entries.length - model().handbookHero!.length);
});

test('the book counts each kind once that stands in the line-up or lies in the bag', () => {
  const { Heros, Equips } = DataManager;
  for (const [counted = [], owned] of [
    [model().handbookHero, Heros.map(({ heroValue }) => heroValue!.id)],
    [model().handbookEquip, Equips.map(({ equipId }) => equipId)],
  ] as const) {
    // Kinds that the handbook's table doesn't list are left out, and the set merges several copies
    // of one kind.
    const kinds = new Set(owned.filter((id) => DataManager.getJsonItem('JsonHandbook', id)));
    expect(new Set(counted)).toEqual(kinds);
    // The sets above would hide an id that was counted twice; the length reveals it.
    expect(counted).toHaveLength(kinds.size);
  }
});

test('rewards are claimed one after the other until too little is collected, and the dot goes out', async () => {
  game.open('Handbook');
  await see('可领取');
  expect(isLit()).toBe(true);
  for (const tab of ['武将图鉴', '装备图鉴']) {
    tapAll(tab);
    // Each claim moves the book to its next threshold, so the loop ends when the button no longer
    // offers a reward.
    while (game.screen.texts().includes('可领取')) {
      tapAll('IfReceive');
      await see('获得以下奖励');
      tapAll('CloseBg');
    }
  }
  await see('奖励已全部领取');
  await vi.waitFor(() => expect(isLit()).toBe(false));
  // Earlier messages are dropped, and splice(0) empties the list on each try, so every check sees
  // only what was said since.
  said.length = 0;
  // Asks the model directly, past the view, to see the server refuse: one book lacks entries, the
  // other has no reward left.
  model().doGetHandbookReward(7);
  await vi.waitFor(() => expect(said.splice(0)).toEqual(['收集数量不足']));
  model().doGetHandbookReward(1);
  await vi.waitFor(() => expect(said.splice(0)).toEqual(['奖励已全部领取']));
  tapAll('武将图鉴', 'IfReceive');
  await see(`当图鉴收集数达到${model().handbookHeroCurrentReward}时，可领取下列奖励`);
});

test('who has left the player stays in the book', async () => {
  give(player, amount('hero', ZHAO_YUN));
  const ask = async (): Promise<readonly number[]> => {
    const known = model().handbookHero;
    model().doGetHandbook();
    // Each answer puts a new array in place, so another identity shows that it has arrived, even
    // with equal ids.
    await vi.waitFor(() => expect(model().handbookHero).not.toBe(known));
    return model().handbookHero!;
  };
  const collected = await ask();
  expect(collected).toContain(ZHAO_YUN);
  const leaving = heroesOf(player).heroes.filter((hero) => isUntrainedHero(player, hero));
  removeHeroes(
    player,
    leaving.map(({ pid }) => pid),
  );
  // The ids must be the same and in the same order as before the heroes left.
  expect(await ask()).toEqual(collected);
});

test('developers fight any heroes whom the book knows', async () => {
  said.length = 0;
  model().doHandbookChallenge('赵云', '');
  await vi.waitFor(() => expect(said.splice(0)).toEqual(['请输入正确的武将编号']));
  const begun = vi.fn();
  // Listens before the request is sent, so that the answer can't be missed.
  model().once('getHandbookChallengeSuccessEvent', begun, begun);
  model().doHandbookChallenge(`${ZHAO_YUN},10001`, '');
  await vi.waitFor(() => expect(begun).toHaveBeenCalled());
});
