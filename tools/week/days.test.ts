/*
 * Plays one seeded week with the easygoing habits and checks that floors keep opening, neither too
 * few nor too many, and that main goods don't pile up.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { play } from './days';
import { habits } from './habits';
import { openServer } from './server';
import { stocksOn } from './tables';

let close: () => void;
beforeAll(async () => {
  close = await openServer(1);
});
afterAll(() => close());

it('opens floors again and again to somebody who looks in twice a day, leaves many for later, and lets nothing pile up', () => {
  const days = [...play(3, habits.easygoing, 7)];
  const floors = days.map((day) => day.floors);
  expect(floors[0]).toBeGreaterThan(30);
  // A lord may hold for a day.
  for (const [index, count] of floors.slice(2).entries()) expect(count).toBeGreaterThan(floors[index]!);
  expect(floors.at(-1)).toBeLessThan(160);
  // Stocks average up to three days: day 3 covers days 1 to 3, day 7 covers 5 to 7.
  for (const day of [3, 7]) {
    const stocks = stocksOn(day, days);
    const piled = ['银币', '将魂', '元宝', '粮草', '精炼石', '转生丹'].filter(
      (name) => !(stocks[name]!.lasts < 2),
    );
    expect(piled, `on day ${day}`).toEqual([]);
  }
});
