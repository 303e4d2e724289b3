/*
 * Plays the reward popups on a simulated screen: a test opens one, lets time pass with
 * `screen.pass`, taps on texts and compares what is still shown or which callbacks ran. The waits
 * matter, since a popup ignores taps while it grows and for a moment after.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { GlobalModel } from '#managers/GlobalModel';
import { loadContent } from '../../../test/content';
import { Screen } from '../../../test/screen';
import { GuidePopup } from '../GuidePopup';
import { providePopup } from '../popups';
import { RewardDisplayPopup } from './RewardDisplayPopup';
import { RewardPopup } from './RewardPopup';
import { RewardPopup2 } from './RewardPopup2';

let screen: Screen;
beforeAll(loadContent);
// Restores the spies, so that calls counted in one test don't reach the next.
beforeEach(() => {
  vi.restoreAllMocks();
  screen = new Screen();
});

const valuesOf = (rewards: string) => ResourceHelper.itemStrToValue(rewards)!;

it('adds up equal rewards and leaves the records of the caller alone', () => {
  const values = valuesOf('6,12071,2|9,99901,50|6,12071,3');
  RewardPopup.Show(values, '恭喜获得');
  screen.pass(1500);
  // 2 and 3 of the same item become one row of x5.
  expect(screen.texts()).toEqual(['恭喜获得', '转生丹', 'x5', '银币', 'x50', '点击空白处关闭']);
  // Still 2, so the sum was not written into the record that was passed in.
  expect(values[0]!.num).toBe(2);
});

it('shows all of many rewards, some of them by scrolling, and closes by a tap on any of them', () => {
  // Thirty different ids, so nothing is merged and the last row is x30.
  RewardPopup.Show(
    valuesOf(Array.from({ length: 30 }, (_, index) => `9,${99901 + index},${index + 1}`).join('|')),
  );
  screen.pass(2000);
  expect(screen.texts()).not.toContain('x30');
  screen.stage.wheel(320, 568, 5000);
  screen.pass(500);
  expect(screen.texts()).toContain('x30');
  screen.tap('x30');
  expect(screen.texts()).toEqual([]);
});

// The second `Show` replaces the first without running its `closed`. The third opens from within a
// `closed`, which works because `close` has taken the old popup away before it calls back.
it('tells only the last caller that it was closed, who may show the next rewards there', () => {
  const [first, next] = [vi.fn(), vi.fn()];
  RewardPopup.Show(valuesOf('6,12071,1'), '一', '', { closed: first });
  RewardPopup.Show(valuesOf('6,12071,1'), '二', '', {
    closed: () => RewardPopup.Show(valuesOf('9,99901,1'), '三', '', { closed: next }),
  });
  screen.pass(600);
  screen.tap('二');
  screen.pass(600);
  expect(screen.texts()).toContain('三');
  screen.tap('三', 2);
  expect(screen.texts()).toEqual([]);
  expect([first, next].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
});

// `ShowNext` asks again after each removal whether something is open, so the payment waits for
// both others. `Hide` must release it as well, though it skips `closed`.
it('shows what has come meanwhile after all others, however these went', () => {
  RewardPopup.Show(valuesOf('6,12071,1'), '一');
  RewardPopup.ShowNext(valuesOf('9,99901,1'), '付款', '');
  RewardPopup.Show(valuesOf('6,12071,1'), '二');
  RewardPopup.Hide();
  screen.pass(600);
  expect(screen.texts()).toContain('付款');
  screen.tap('付款');
  screen.pass(600);
  expect(screen.texts()).toEqual([]);
});

it('stays when a hasty tap still meant what stood there before', () => {
  RewardPopup.Show(valuesOf('6,12071,1'), '一');
  // Taps at 100 and 400 ms are ignored; the one at 600 ms closes.
  for (const ms of [100, 300]) {
    screen.pass(ms);
    screen.tap('beside');
    expect(screen.texts()).toContain('一');
  }
  screen.pass(200);
  screen.tap('beside');
  expect(screen.texts()).toEqual([]);
});

it('closes also when what follows fails', () => {
  // The error still reaches the caller, but `closed` runs last in `close`, when the popup is
  // already gone.
  const closed = () => {
    throw new Error('no such screen');
  };
  RewardPopup.Show(valuesOf('6,12071,1'), '一', '', { closed });
  screen.pass(600);
  expect(() => RewardPopup.instance()!.close()).toThrow('no such screen');
  expect(screen.texts()).toEqual([]);
});

it('goes on with the tutorial that has waited, and only then with the story of a rank', () => {
  const guide = vi.spyOn(GuidePopup, 'Show');
  const { instance } = GlobalModel;
  RewardPopup.Show(valuesOf('6,12071,1'), '', '', { guideId: 10401, isTarget: true });
  // Set after `Show`, as if the tutorial had begun to wait while the popup was open.
  instance.isFbMax = true;
  RewardPopup.Hide();
  // Does nothing, since the popup is no longer open; otherwise it would use up `isTarget` too.
  RewardPopup.Hide();
  expect(guide.mock.calls).toEqual([[10401]]);
  expect(instance).toMatchObject({ isFbMax: false, isTarget: true });
  // `Show` without options resets `isTarget`, so a story that was left over doesn't follow other
  // rewards.
  RewardPopup.Show(valuesOf('6,12071,1'));
  expect(instance.isTarget).toBe(false);
});

it('leads to the notice of a new level also when other rewards have taken the place of its present', () => {
  const notice = { Show: vi.fn(), Hide() {}, current() {} };
  providePopup('UpgradeMainPopup', notice);
  RewardPopup.Show(valuesOf('6,12071,1'), '升级奖励', '', { isOpen: true, isLevel: 7 });
  // Has no options of its own and takes over `isOpen` and level 7 from the open popup.
  RewardPopup.Show(valuesOf('9,99901,5'));
  RewardPopup.Hide();
  screen.pass(1000);
  expect(notice.Show.mock.calls).toEqual([[7]]);
});

it('tells of rewards in passing', () => {
  // Opens nothing, as the single text below confirms.
  RewardPopup2.Show([]);
  RewardPopup2.Show(valuesOf('9,99901,5'));
  screen.pass(600);
  expect(screen.texts()).toEqual(['银币x5']);
  // At 1900 ms in all it has opened, stayed for 1000 and faded.
  screen.pass(1300);
  expect(screen.texts()).toEqual([]);
});

// A caption that is not on the button does nothing when tapped; a tap beside closes without
// claiming.
it.for<[state: number, tapped: string, claims: boolean[]]>([
  [0, '未达成', []],
  [1, '领取', [true]],
  [2, '已领取', []],
  [1, 'beside', [false]],
])('a milestone in state %i, tapped twice on "%s"', ([state, tapped, claims]) => {
  const closed = vi.fn();
  const captions = ['未达成', '领取', '已领取'] as const;
  RewardDisplayPopup.Show({ title: '活跃奖励', state, rewards: '9,99901,5', captions, closed });
  screen.pass(600);
  screen.tap(tapped, 2);
  // Flattening keeps one entry per call, so `[true]` also proves that the second tap didn't claim
  // again.
  expect(closed.mock.calls.flat()).toEqual(claims);
});
