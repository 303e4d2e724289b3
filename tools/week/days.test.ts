import { afterAll, beforeAll, expect, it } from 'vitest';
import { play } from './days';
import { habits } from './habits';
import { openServer } from './server';

let close: () => void;
beforeAll(async () => {
  close = await openServer(1);
});
afterAll(() => close());

it('opens floors again and again to somebody who looks in twice a day, and leaves many for later', () => {
  const floors = Array.from(play(3, habits.easygoing, 4), (day) => day.floors);
  expect(floors[0]).toBeGreaterThan(30);
  // A lord may hold for a day.
  for (const [index, count] of floors.slice(2).entries()) expect(count).toBeGreaterThan(floors[index]!);
  expect(floors.at(-1)).toBeLessThan(110);
});
