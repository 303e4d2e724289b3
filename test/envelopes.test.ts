/*
 * Records the timers that the game sets for red envelopes, and checks that the one for the next
 * envelope brings it and is cleared when the player leaves.
 */
import { expect, test, vi } from 'vitest';
import { GlobalModel } from '#managers/GlobalModel';
import { pass } from '#server/core/clock';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startFeature } from './feature';

/**
 * The spy still sets real timers, and has to be in place before the game starts.
 */
const timers = vi.spyOn(globalThis, 'setTimeout');
// The next envelope is minutes away.
vi.setSystemTime(new Date(2026, 2, 2, 12, 1));
const { player } = await startFeature(startGrownPlayer);
const { instance: game } = GlobalModel;
const open = () => game.redBag?.redValues.filter(({ giftStatus }) => giftStatus === 1) ?? [];

const isMinutes = ([, ms = 0]: (typeof timers.mock.calls)[number]): boolean => ms > 60_000 && ms <= 600_000;

test('a player who has opened all envelopes hears of the next one', async () => {
  game.doRedBag();
  await vi.waitUntil(() => open().length === 2);
  for (const { redgiftPid } of open()) game.doRedBagReceive(redgiftPid);
  await vi.waitUntil(() => open().length === 0);
  const minutes = timers.mock.calls.filter(isMinutes);
  pass(1 / 6);
  // Only the server's clock has moved, so the callbacks that wait for minutes are run by hand.
  for (const [act] of minutes) (act as () => void)();
  await vi.waitUntil(() => open().length === 1);
  expect(open()).toHaveLength(1);
});

test('nothing waits for the next envelope of who has left', () => {
  const ended = vi.spyOn(globalThis, 'clearTimeout');
  player.session!.close();
  const last = timers.mock.calls.findLastIndex(isMinutes);
  // The recorded result of the last such call is the timer's handle.
  expect(ended).toHaveBeenCalledWith(timers.mock.results[last]!.value);
});
