/*
 * Checks distances on the globe and the range of random whole numbers.
 */
import { expect, it } from 'vitest';
import { Mathf } from './Mathf';

it('measures distances on the earth, none between a place and itself', () => {
  expect(Mathf.GetDistance(30, 120, 31, 120) / 1000).toBeCloseTo(111.19, 2);
  // Places whose cosine is rounded to more than 1.
  const latitudes = Array.from({ length: 180 }, (_, index) => index - 90 + 0.12345);
  // A single NaN would make the maximum NaN and fail the comparison, so every latitude is covered.
  expect(
    Math.max(...latitudes.map((latitude) => Mathf.GetDistance(latitude, 104.06, latitude, 104.06))),
  ).toBeLessThan(0.2);
});

it('draws whole numbers with both ends included', () => {
  // With 500 draws from four numbers, missing one is practically impossible.
  const drawn = new Set(Array.from({ length: 500 }, () => Mathf.randRange(1, 4)));
  expect(drawn).toEqual(new Set([1, 2, 3, 4]));
});
