/*
 * Checks that showing a popup outlasts failed fetches and that, once loaded, it is shown again
 * without another.
 */
import { expect, test, vi } from 'vitest';
import { Logger } from '#engine/Logger';
import { hidePopup, providePopups, showPopup } from './popups';

test('a popup whose code could not be fetched at first is shown once it is there', async () => {
  vi.spyOn(Logger, 'log').mockImplementation(() => {});
  const popup = { Show: vi.fn(), Hide: vi.fn(), current: () => true };
  const fetch = vi.fn(() => Promise.resolve(popup));
  // Two calls fail and the third falls back to the resolving default, hence three fetches for one
  // `Show`.
  providePopups({ DebugPopup: fetch.mockRejectedValueOnce('offline').mockRejectedValueOnce('offline') });
  // False although `current` would say true, as nothing is loaded yet.
  expect(hidePopup('DebugPopup')).toBe(false);
  await showPopup('DebugPopup');
  expect([fetch.mock.calls.length, popup.Show.mock.calls.length]).toEqual([3, 1]);
  // With the code loaded, `Show` runs before any await, so the next line can check it at once.
  void showPopup('DebugPopup');
  expect(popup.Show).toHaveBeenCalledTimes(2);
  expect(hidePopup('DebugPopup')).toBe(true);
});
