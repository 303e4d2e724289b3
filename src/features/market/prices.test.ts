/*
 * Checks how `PriceSteps` moves between its ends and what `listingFee` takes with and without the
 * pass.
 */
import { expect, test } from 'vitest';
import { listingFee } from '#data/marketFees';
import { PriceSteps } from './prices';

test('a seller chooses between half and twice the recommended price', () => {
  const prices = new PriceSteps(100, 50, 200);
  const seen = (): string => `${prices.price} ${prices.percent}%`;
  expect(seen()).toBe('100 100%');
  prices.lower();
  expect(seen()).toBe('90 90%');
  // Only four of the nine taps still move; the others must not count, or six raises from the
  // bottom wouldn't reach 110.
  for (let tap = 0; tap < 9; tap += 1) prices.lower();
  expect(seen()).toBe('50 50%');
  for (let tap = 0; tap < 6; tap += 1) prices.raise();
  expect(seen()).toBe('110 110%');
  prices.toHighest();
  prices.raise();
  expect(seen()).toBe('200 200%');
});

test('prices too close for steps lead from the recommended one to the ends', () => {
  const prices = new PriceSteps(10, 7, 10);
  prices.raise();
  expect(prices.price).toBe(10);
  // The step is floor(3 / 5) = 0, so four taps stay at 10, the fifth reaches 7 and the sixth
  // changes nothing.
  for (const price of [10, 10, 10, 10, 7, 7]) {
    prices.lower();
    expect(prices.price).toBe(price);
  }
});

test.each([
  { total: 10, pass: 1, without: 1 },
  { total: 0, pass: 1, without: 0 },
  { total: 175, pass: 7, without: 14 },
])('the fee for $total is $pass with the pass and $without without it', ({ total, pass, without }) => {
  expect([listingFee(total, true), listingFee(total, false)]).toEqual([pass, without]);
});
