/*
 * Draws one row four times with different claims and compares progress text, caption and whether
 * the button takes taps, so that leftovers of an earlier draw would show.
 */
import { beforeAll, expect, it } from 'vitest';
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { loadContent } from '../../test/content';
import { type Claim, claimRow, showClaim } from './claims';

beforeAll(loadContent);

it('a row that is drawn again and again shows each reward in its own state', () => {
  const row = viewOf(dialog('Row', { width: 580, height: 100 }, claimRow())).create();
  // Each call starts from the same defaults, not from the previous claim; without `progress`, the
  // second draw has to clear "5/5".
  const draw = (claim: Partial<Claim>) => {
    showClaim(row, { title: '登录', rewards: '9,99901,5', state: 0, ...claim });
    const { Progress, BtnClaim } = row;
    return [Progress.text, BtnClaim.label, BtnClaim.catchesTaps];
  };
  expect(draw({ state: 1, progress: [5, 5] })).toEqual(['5/5', '领取', true]);
  expect(draw({ state: 2 })).toEqual(['', '已领取', false]);
  // Still open, yet tappable, because `leads` alone keeps the button enabled in state 0.
  expect(draw({ leads: true, progress: [1, 5] })).toEqual(['1/5', '前往', true]);
  expect(draw({ captions: ['未达成', '领取', '已领取'] })).toEqual(['', '未达成', false]);
});
