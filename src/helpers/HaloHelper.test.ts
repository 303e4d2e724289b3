/*
 * Checks the halo slots by level, the text of a main attribute and the filling of stars, using
 * loaded content and a bare view.
 */
import { beforeAll, expect, it } from 'vitest';
import { Image } from '#engine/Image';
import { Node } from '#engine/Node';
import { DataManager } from '#managers/DataManager';
import { loadContent } from '../../test/content';
import { HaloHelper } from './HaloHelper';

beforeAll(loadContent);

it('lets the player wear more halos with the level', () => {
  // Writes the level into the shared player record, which stays at 100 after this test.
  const worn = [9, 10, 20, 30, 100].map((level) => {
    DataManager.userValue.level = level;
    return HaloHelper.GetCanUpHaloNum();
  });
  expect(worn).toEqual([2, 3, 4, 5, 5]);
});

it("names a halo's main attribute", () => {
  // Takes the first row of the table, which has to be a halo that can be raised, or both texts
  // would be empty.
  const [genuineId] = Object.keys(DataManager.getJson('JsonZhenQi')).map(Number);
  expect(HaloHelper.getHaloBaseAttrInfo({ genuineId: genuineId! })).toEqual([
    expect.stringMatching(/^\S+:$/),
    expect.stringMatching(/^\+\d+$/),
  ]);
  expect(HaloHelper.getHaloBaseAttrInfo({ genuineId: -1 })).toEqual(['', 0]);
});

// These stars start at 11, so quality 3 fills star11 to star13 and leaves the other four.
it('fills as many stars as the quality says', () => {
  const view = new Node();
  for (let star = 11; star <= 17; star += 1) view.addChild(new Image()).name = `star${star}`;
  HaloHelper.SetHaloStar1({ quality: 3 }, view);
  const filled = view.children.filter((image) => (image as Image).skin === 'images/Common/star.png');
  expect(filled.map(({ name }) => name)).toEqual(['star11', 'star12', 'star13']);
});
