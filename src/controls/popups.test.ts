import { expect, test, vi } from 'vitest';
import { Logger } from '#engine/Logger';
import { hidePopup, showPopup } from './popups';

const popup = vi.hoisted(() => ({ attempts: 0, Show: vi.fn(), Hide: vi.fn(), current: () => true }));
vi.mock('./dialogs/DebugPopup', () => {
  popup.attempts += 1;
  if (popup.attempts < 3) throw new Error('offline');
  return { DebugPopup: popup };
});

test('a popup whose code could not be fetched at first is shown once it is there', async () => {
  vi.spyOn(Logger, 'log').mockImplementation(() => {});
  expect(hidePopup('DebugPopup')).toBe(false);
  await showPopup('DebugPopup');
  expect([popup.attempts, popup.Show.mock.calls.length]).toEqual([3, 1]);
  void showPopup('DebugPopup');
  expect(popup.Show).toHaveBeenCalledTimes(2);
  expect(hidePopup('DebugPopup')).toBe(true);
});
