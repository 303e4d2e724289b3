/*
 * Plays empty battles to their end and checks what the result screens show, how they are left and
 * where they lead. One stage, model and controller are set up once and shared by the tests, so
 * `beforeEach` puts back the data that tests change. A test calls `end` to reach the result, then
 * acts through `tap` and `letPass`. Afterwards the battle is left in any case, and nothing may
 * remain on the modal layer or in the timer.
 */
import { FLOOR_BASE } from '#data/floors';
import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { GuidePopup } from '#controls/GuidePopup';
import type { Values } from '#data/codec';
import type { ResourceValue } from '#data/messages/common';
import { BattleRewardResponse } from '#data/messages/modules/battle';
import type { Definition } from '#engine/layout';
import { scenes } from '#engine/scenes';
import { Stage } from '#engine/Stage';
import { timer } from '#engine/Timer';
import { View } from '#engine/View';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { emptyScene } from '../../../../test/battle/emptyScene';
import { battleOf, foe, mine } from '../../../../test/battle/records';
import { loadContent } from '../../../../test/content';
import { readDefault } from '../../../../tools/resources/project';
import { readableTexts } from '../../../inspect/drawn';
import { findTapPoint } from '../../../inspect/tap';
import { BattleConst } from '../BattleConst';
import { BattleController } from '../BattleController';
import { BattleModel } from '../BattleModel';
import type { Result } from '../BattleScene';
import { resultScenes, resultScreens } from './screens';

const stage = new Stage(640, 1136);
const model = new BattleModel();
const request = vi.fn();
/**
 * Counts the `battleFinish` events, which show that a battle was left, and left only once.
 */
const finished = vi.fn();

beforeAll(async () => {
  // Only the date is faked. `setImmediate` has to stay real, since `letPass` waits for it.
  vi.useFakeTimers({ toFake: ['Date'] });
  await loadContent();
  // The layouts are registered under the paths that the screens ask for, such as
  // `modules/battle/ui/BattleTowerView`, before the first screen is created.
  for (const scene of resultScenes) {
    const file = `modules/battle/ui/${scene}`;
    scenes.set(file, await readDefault<Definition>(`src/${file}.scene.ts`));
  }
  LayerManager.layerInitialize(stage);
  model.initialize();
  model.request = request;
  const openResult = (result: Result) => resultScreens.open(result, model);
  const view = Object.assign(View.create(), emptyScene, {
    name: 'Battle',
    openResult,
    closeResult: resultScreens.close,
  });
  new BattleController().settle(view, model);
  GlobalModel.instance.addEventListener('battleFinish', undefined, finished);
});
afterAll(() => void vi.useRealTimers());
beforeEach(() => {
  // This forgets the calls but keeps implementations, so a test that gives `request` one has to
  // reset it itself.
  vi.clearAllMocks();
  model.parameter = { floor: 661007, difficulty: 1 };
  // The icon list is a new array each time; otherwise a dot set after one floor would still be
  // there for the next test.
  Object.assign(DataManager.userValue, {
    id: 1001,
    nickname: '玄德',
    level: 30,
    step_point: 0,
    ext_icon: [],
  });
});
afterEach(() => {
  // Ends the battles of tests that stop while the result is still open.
  model.dispatchEvent(BattleConst.EXIT_BATTLE_EVENT);
  expect([LayerManager.modal!.children.length, timer.pending]).toEqual([0, 0]);
});

/**
 * Lets time pass in steps of 100 ms, so 250 becomes 300. In each step the date moves first and the
 * stage follows by the same amount; then waiting promises get their turn, so that what they start
 * is seen by the next step.
 */
async function letPass(ms: number): Promise<void> {
  for (let passed = 0; passed < ms; passed += 100) {
    vi.advanceTimersByTime(100);
    stage.update(100);
    await new Promise(setImmediate);
  }
}
/** Plays an empty battle to its result. */
async function end(battleType: number, result: Values<BattleRewardResponse> = {}): Promise<void> {
  // The given result overrides the defaults, so a defeat needs just `isWin: false`. The battle key
  // is the one that a replay asks for later.
  model.pushEnterBattleCallback(battleOf([mine(1)], [foe(1)], [], { battleType, battleKey: '8_1' }));
  await letPass(700);
  model.pushBattleResultCallback(new BattleRewardResponse({ isWin: true, win: 1, ...result }));
  await letPass(1000);
}
const texts = (): string[] => readableTexts(stage).map(({ text }) => text);
function tap(textOrName: string): void {
  // 'beside' is a point near the lower edge, outside the panel. A text or name that is not found
  // makes the destructuring throw, so a missing button fails the test.
  const { x, y } = textOrName === 'beside' ? { x: 320, y: 1100 } : findTapPoint(stage, textOrName)!;
  stage.pointerDown(x, y);
  stage.pointerUp(x, y);
}
const valuesOf = (rewards: string, tid = 0): ResourceValue[] =>
  ResourceHelper.itemStrToValue(rewards)!.map((value) => Object.assign(value, { tid }));

/**
 * Only the first reward has `tid` 1, which marks it as the one that was drawn.
 */
const cards = [...valuesOf('9,99902,7', 1), ...valuesOf('6,12071,2|6,12061,3')];

// The ways out are tried in order and only the last may end the battle; numbers are milliseconds
// to wait. `isFailJump` is the opposite of the flag in `ways`: 'won' gives false after a victory
// and true after a defeat. With cards to choose from, neither a tap beside the panel nor the
// button leaves before a card is turned.
it.each<[number, string, Values<BattleRewardResponse>, (string | number)[], isFailJump: boolean]>([
  [3, '下一关', {}, ['beside'], true],
  [3, '再战', { isWin: false }, [5000], true],
  [1, '招降', {}, ['确认'], false],
  [1, '前往', { isWin: false }, ['确认'], false],
  [1, '招降', {}, ['招降'], true],
  [2, '回放', {}, ['beside', '确认'], false],
  [10, '回放', {}, ['beside'], false],
  [14, '回放', {}, ['beside'], true],
  [24, '击败', {}, ['beside', 3000], false],
  [20, '不敌', { isWin: false }, [3000], true],
  [7, '回放', {}, ['beside', 3000], false],
  [8, '提升武将等级', { isWin: false }, [3000], true],
  [8, '提升武将等级', { isWin: false }, ['提升武将等级'], true],
  [8, '请选择一个奖励', { luckyRewards: cards }, ['beside', '确认', 'Reward2', 'beside'], true],
  [15, '进攻方胜利', {}, ['beside'], false],
  [15, '进攻方胜利', {}, [3000], false],
])(
  'a battle of type %i shows "%s" and is left once',
  async (battleType, text, result, waysOut, isFailJump) => {
    await end(battleType, result);
    expect(texts()).toContain(text);
    for (const way of waysOut) {
      // Checked before every way, so a tap that should do nothing, such as the one beside the
      // panel for type 2, fails here if it closes the screen.
      expect(finished).not.toHaveBeenCalled();
      if (typeof way === 'number') await letPass(way);
      else tap(way);
    }
    expect(finished.mock.calls).toEqual([[result.isWin ?? true]]);
    expect(model).toMatchObject({ isBattle: false, isFailJump });
  },
);

it('a battle is shown again when nothing is left of it', async () => {
  await end(8);
  // The check runs at the moment of the request, which proves that the battle was left before its
  // record is asked for.
  request.mockImplementation(() => expect(model.isBattle).toBe(false));
  tap('回放');
  expect(request.mock.lastCall).toEqual([
    expect.objectContaining({ name: 'CheckBattleRecord' }),
    { battleKey: '8_1' },
  ]);
  // The model and `request` are shared, so the check and the replay flag must not reach later
  // tests.
  request.mockReset();
  model.isReplay = false;
});

// In the first case 2 and 3 add up to 5, and the reward with the count 0 is not shown. In the
// second, silver from both lists makes 50 + 20 = +70, while the item keeps its plain count. Luck
// without other rewards shows nothing.
it.each([
  ['adds up equal rewards', 8, '6,12071,2|6,12071,3|6,12061,0', '', ['转生丹', '5']],
  [
    'tells silver and experience apart from items',
    2,
    '9,99901,50|6,12071,2',
    '9,99901,20|9,99911,9',
    ['转生丹', '2', '+70', '+9'],
  ],
  ['counts luck only beside other rewards', 2, '', '6,12071,2', []],
])('%s', async (_what, battleType, rewards, luckyRewards, shown) => {
  await end(battleType, {
    rewards: rewards ? valuesOf(rewards) : [],
    luckyRewards: luckyRewards ? valuesOf(luckyRewards) : [],
  });
  // Keeps only counts, gains and the two item names; both sides are sorted because the order of
  // the labels does not matter here.
  const numbers = texts().filter((text) => /^\+?\d+$|^转生丹$|^精炼石$/.test(text));
  expect(numbers.toSorted()).toEqual(shown.toSorted());
});

// The drawn reward, seven of its kind, turns up on the third card because that one was tapped,
// although it comes first in `cards`. The later tap on the first card changes nothing.
it('the turned card holds the reward that was drawn, and only one can be turned', async () => {
  await end(8, { luckyRewards: cards });
  tap('Reward3');
  await letPass(300);
  tap('Reward1');
  await letPass(300);
  const shown = texts().filter((text) => /^(元宝|转生丹|精炼石)/.test(text));
  expect(shown).toEqual(['转生丹x2', '精炼石x3', '元宝x7']);
});

// Floors 1 and 4 both count towards floor 5, while floor 5 itself already counts towards 10.
// `undefined` means that the entry was never set in the fresh icon list.
it.each([
  [1, 4, 1],
  [4, 1, undefined],
  [5, 5, 1],
])('after floor %i it is %i to the next gift', async (floor, left, dot) => {
  model.parameter = { floor: FLOOR_BASE + floor, difficulty: 1 };
  await end(3);
  expect(texts()).toContain(`${left}关`);
  expect(DataManager.userValue.ext_icon[54]).toBe(dot);
});

// The number of rows in the table serves as the number of the last floor.
it('after the last floor no gift is announced', async () => {
  model.parameter = {
    floor: FLOOR_BASE + Object.keys(DataManager.getJson('JsonHangup')).length,
    difficulty: 1,
  };
  await end(3);
  expect(texts()).not.toContain('再通关');
});

it('the advice to take on another floor leads to the challenge once the fight is over', async () => {
  // The check inside the handler fails if the player is led on while the battle is still running.
  const onClickBtnNewEvent = vi.fn(() => expect(model.isBattle).toBe(false));
  const home = { onClickBtnNewEvent, isShowyHangupBattle() {} };
  vi.spyOn(GlobalModel.instance, 'isZuqThreeView').mockReturnValue(home as never);
  await end(8, { isWin: false });
  tap('挑战新的关卡');
  expect(onClickBtnNewEvent).toHaveBeenCalledOnce();
  vi.restoreAllMocks();
});

// Each step is listed under `guides` for its screen in `ways`. The battles are lost on purpose:
// the tutorial must go on after a defeat, too.
it.each([
  [3, 10301],
  [7, 11403],
])('the tutorial goes on at the end of a battle of type %i', async (type, step) => {
  DataManager.userValue.step_point = step;
  const goOn = vi.spyOn(GuidePopup.instance, 'onDelayGuide');
  await end(type, { isWin: false });
  expect(goOn).toHaveBeenCalledTimes(1);
});

it('leads on to the player’s floor after a fight that was taken up again', async () => {
  const home = { onClickBtnNewEvent: vi.fn(), isShowyHangupBattle() {} };
  vi.spyOn(GlobalModel.instance, 'isZuqThreeView').mockReturnValue(home as never);
  // With neither a battle parameter nor heroes in the home view, `fightOn` has nothing to start,
  // so the tap has to reach the home view's own handler.
  model.parameter = undefined;
  await end(3);
  tap('NextFloor');
  expect(home.onClickBtnNewEvent).toHaveBeenCalledOnce();
  vi.restoreAllMocks();
});

// The battle was on floor 661007 and the player stands on 661008. A victory leads to 661008, but a
// defeat repeats 661007, so the player's own floor is not simply taken. With `ispass` set the gift
// comes first, asked for by 661008 - FLOOR_BASE = 8.
it.each([
  ['the next floor', true, 0, 'doHangupFloorFight', [661008, 1, '101,1']],
  ['the lost floor', false, 0, 'doHangupFloorFight', [661007, 1, '101,1']],
  ['the gift of a floor that was passed before', true, 1, 'doHangupFloorGift', [8]],
] as const)('leads on to %s when the battle is over', async (_what, isWin, ispass, name, values) => {
  const ask = vi.fn(() => expect(model.isBattle).toBe(false));
  const floors = { curFloorValue: { floor: 661008, ispass }, doGetHangupFloorInfo() {}, iscloseHandler() {} };
  const home = { curFightHeroStr: '101,1', isShowyHangupBattle() {} };
  // Only the expected request exists on this object, so calling the other one would throw.
  vi.spyOn(GlobalModel.instance, 'isZuqThreeModel').mockReturnValue({ ...floors, [name]: ask } as never);
  vi.spyOn(GlobalModel.instance, 'isZuqThreeView').mockReturnValue(home as never);
  await end(3, { isWin });
  tap('NextFloor');
  expect(ask.mock.calls).toEqual([values]);
  vi.restoreAllMocks();
});

// These screens call `fightOn` without a floor, so it takes 661008 from `curFloorValue` and not
// the 661007 of the battle that has just ended.
it.each([4, 14])('a battle of type %i leads on to the floor where the player stands', async (type) => {
  const ask = vi.fn(() => expect(model.isBattle).toBe(false));
  const floors = { curFloorValue: { floor: 661008 }, doHangupFloorFight: ask, iscloseHandler() {} };
  const home = { curFightHeroStr: '101,1', isShowyHangupBattle() {} };
  vi.spyOn(GlobalModel.instance, 'isZuqThreeModel').mockReturnValue(floors as never);
  vi.spyOn(GlobalModel.instance, 'isZuqThreeView').mockReturnValue(home as never);
  await end(type);
  tap('NextFloor');
  expect(ask.mock.calls).toEqual([[661008, 1, '101,1']]);
  vi.restoreAllMocks();
});
