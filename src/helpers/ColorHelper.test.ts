/*
 * Checks colour and name lookups by quality, inside and beyond their lists, and the HTML made from
 * coloured text parts. The language content is loaded first because the names come from it.
 */
import { beforeAll, expect, it } from 'vitest';
import { loadContent } from '../../test/content';
import { ColorHelper } from './ColorHelper';

beforeAll(loadContent);

it('gives every quality a colour and a name, also those beyond its lists', () => {
  expect([0, 1, 7, 8, 100].map(ColorHelper.GetColorStr)).toEqual([
    '#ffffff',
    '#ffffff',
    '#ff3434',
    '#ff3434',
    '#ff3434',
  ]);
  expect([8, 9, 50].map(ColorHelper.GetColor)).toEqual([
    [0.796, 0.09, 0.0314],
    [0, 0, 0, 1],
    [0, 0, 0, 1],
  ]);
  // Outside 1 to 7 this name falls back to the first entry, so 8 reads like 1 and not like 7.
  const [first] = [1].map(ColorHelper.GetColourQualityName);
  expect([0, 8].map(ColorHelper.GetColourQualityName)).toEqual([first, first]);
  expect(ColorHelper.GetQualityName(20)).toBe(ColorHelper.GetQualityName(13));
});

it('writes lines whose parts have colours of their own', () => {
  // Case matters in the pattern: "strokeColor" has a capital C, so the outline's black is not
  // picked up as a colour.
  const colours = (text: string) =>
    [...text.matchAll(/color:(#\w+)[^>]*>([^<]*)/g)].map(([, ...found]) => found);
  const text = ColorHelper.StrArrInput(['Win,ff0000|Lose|a,b,c']);
  expect(colours(text)).toEqual([
    ['#ff0000', 'Win'],
    ['#fbe8b8', 'Lose'],
    ['#fbe8b8', 'a'],
  ]);
  expect(text.match(/<br\/>/g)).toHaveLength(3);
});
