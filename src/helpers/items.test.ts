/*
 * Checks how reward texts and records turn into names, qualities, counts and icon paths through
 * ResourceHelper, ItemNameHelper and itemOf. These read tables and the player's holdings from the
 * shared DataManager, so the setup loads the tables and then gives the player silver, soldiers and
 * one stack of items. The case about stacks replaces further lists there and doesn't put them
 * back.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { ResourceValue } from '#data/messages/common';
import { DirectValue } from '#data/messages/direct';
import { FoodValue } from '#data/messages/food';
import { HeroFragmentInfo } from '#data/messages/heroFragment';
import { TemperamentFragmentValue } from '#data/messages/temperament';
import { ResourceType } from '#data/ResourceType';
import { DataManager } from '#managers/DataManager';
import { loadContent } from '../../test/content';
import { ItemNameHelper } from './ItemNameHelper';
import { itemOf, ownedOf } from './items';
import { ResourceHelper } from './ResourceHelper';

const HERO = 10247;

beforeAll(async () => {
  await loadContent();
  // The soldiers are held as text, which ownedOf has to parse into a number.
  Object.assign(DataManager.userValue, { silver: 1200, soldier_num: '350' });
  DataManager.Directs = [new DirectValue({ pid: 1, itemId: 12071, num: 4 })];
});

describe('reward texts', () => {
  const counts = (values: ResourceValue[] | undefined) =>
    values?.map(({ bid, id, num, tid }) => [bid, id, num, tid]);

  it('keep their items apart or add up equal ones', () => {
    const text = '6,1,2|9,99901,50|6,1,3';
    expect(counts(ResourceHelper.itemStrToValue(text))).toEqual([
      [6, 1, 2, 0],
      [9, 99901, 50, 0],
      [6, 1, 3, 0],
    ]);
    expect(counts(ResourceHelper.itemStrToValueS(text))).toEqual([
      [6, 1, 5, 0],
      [9, 99901, 50, 0],
    ]);
    // The counts 1 and 1 add up although the qualities differ; the one entry left shows quality 5.
    expect(counts(ResourceHelper.itemStrToValueS('7,1001,1,5|7,1001,1,3'))).toEqual([[7, 1001, 2, 5]]);
    expect(ResourceHelper.itemStrToValueS('')).toBeUndefined();
  });

  it('can be added up again from the same records', () => {
    const values = [
      new ResourceValue({ bid: 6, id: 1, num: 2 }),
      new ResourceValue({ bid: 6, id: 1, num: 3 }),
    ];
    // The first result is dropped on purpose: had merging written the sum 5 into the first record,
    // the second call would give 5 + 3 = 8.
    ResourceHelper.rewardOverlay(values);
    expect(counts(ResourceHelper.rewardOverlay(values))).toEqual([[6, 1, 5, 0]]);
  });

  it('read as one line', () => {
    // No table knows id 404, so that item drops out without leaving a gap.
    expect(ResourceHelper.itemStrsToText('9,99901,100|6,404,1|6,12071,2')).toBe('银币x100 转生丹x2 ');
  });
});

it('names items with their count, and heroes in the quality of their table', () => {
  expect(ItemNameHelper.GetNameColor(undefined, true, '6,12071,15000')).toEqual([
    '转生丹x1.5万',
    '#ffa300',
    5,
  ]);
  // The record's own quality 2 is ignored here, whereas itemOf lets it win over the table.
  expect(ItemNameHelper.GetNameColor(new ResourceValue({ bid: 7, id: HERO, tid: 2 }))).toEqual([
    '关羽',
    '#ff3434',
    7,
  ]);
  expect(ItemNameHelper.GetNameColor(new ResourceValue({ bid: 11, id: 1 }))).toEqual([]);
});

it('tells how much the player owns of what costs are paid in', () => {
  const owned = ['6,12071,1', '9,99901,1', '9,99937,1', '9,99904,1', '7,10247,1'].map(
    (text) => ItemNameHelper.GetNameNum(undefined, text)[2],
  );
  // 99904 has no entry among the resources and counts as 0; a hero gets no number at all.
  expect(owned).toEqual([4, 1200, 350, 0, undefined]);
});

it('counts things, not their stacks', () => {
  DataManager.FoodItems = [101, 102].map((foodId, pid) => new FoodValue({ pid, foodId, num: 3 }));
  DataManager.HeroFragments = [new HeroFragmentInfo({ pid: 3, itemId: HERO, num: 20 })];
  DataManager.FragmentItems = [new TemperamentFragmentValue({ pid: 4, fragmentId: 7, num: 5 })];
  const { FoodBid, HeroFragmentBid, TacticsBid } = ResourceType;
  const keys = [
    [FoodBid, 0],
    [FoodBid, 101],
    [HeroFragmentBid, HERO],
    [TacticsBid, 7],
    [TacticsBid, 8],
  ] as const;
  // Food id 0 stands for any food, so both stacks count: 3 + 3 = 6.
  expect(keys.map(([bid, id]) => ownedOf({ bid, id }))).toEqual([6, 3, 20, 5, 0]);
});

it('shows a hero in the quality and under the name that the record brings', () => {
  expect(itemOf({ bid: 7, id: HERO, tid: 4, heroName: '美髯公' })).toMatchObject({
    name: '美髯公',
    quality: 4,
  });
  // Without a quality in the key, the marker derives it from the hero's base_sum; the HeadIcon
  // folder selects the ring as frame.
  expect(ResourceHelper.GetResFromUrl({ bid: 7, id: HERO })).toEqual([
    '关羽',
    'sprites/IconFrame/Ring_7.png',
    'sprites/HeadIcon/hero_10247.png',
    7,
  ]);
});
