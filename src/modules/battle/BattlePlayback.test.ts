/*
 * Runs a real BattleModel and BattlePlayback together, with mocks for scene, requests and toasts,
 * and with a clock that the tests move by hand. A record enters through the model, whose events
 * start the playback; the playback then changes the fighters, calls the scene and sends choices
 * back through the model. Time passes only in `letPass`, so a test has to let enough of it go by
 * before it looks at the outcome. Model and playback are new for each test, but the timer, the
 * player data and the content tables are shared.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import {
  type BattleCourseValue,
  type BattleInfoResponse,
  BattleRewardResponse,
  PushPlayerOperateResponse,
} from '#data/messages/modules/battle';
import { JsonData } from '#data/JsonData';
import { timer } from '#engine/Timer';
import { speakThrough } from '#framework/speaker';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { emptyScene } from '../../../test/battle/emptyScene';
import { battleOf, course, foe, happens, mine, tid, type Who } from '../../../test/battle/records';
import { loadContent } from '../../../test/content';
import { BattleConst as Const } from './BattleConst';
import { BattleModel } from './BattleModel';
import { BattlePlayback } from './BattlePlayback';
import type { BattleScene } from './BattleScene';
import { effectsOf } from './playback/resources';

let model: BattleModel;
let playback: BattlePlayback;
/**
 * Two methods are spies because the tests read the shown numbers and the opened result screens
 * from them; the rest comes from the empty scene.
 */
const scene = {
  ...emptyScene,
  show: vi.fn<BattleScene['show']>(),
  openResult: vi.fn<BattleScene['openResult']>(),
};
const request = vi.fn();
const toast = vi.fn();

// The tables are loaded once, not before each test, so rows that a test adds are not taken out
// again by this setup.
beforeAll(loadContent);
beforeEach(() => {
  // Level 1 and VIP 0 are too low for skipping; tests that skip raise one of them first.
  Object.assign(DataManager.userValue, { id: 1001, nickname: '玄德', step_point: 0, level: 1, vip: 0 });
  speakThrough({ toast });
  vi.clearAllMocks();
  model = new BattleModel();
  model.request = request;
  playback = new BattlePlayback(model, scene);
  // The game chooses for the player unless a test switches this off to make the choice by hand.
  playback.choosing.isAuto = true;
  // These connections make the two halves run. Without them the model would store battles and
  // courses, but nothing would play them. A decision that is asked of the player raises the same
  // event as new courses, so it wakes the playback too.
  model.addEventListener(Const.ENTER_BATTLE_EVENT, playback, playback.startBattle);
  model.addEventListener(Const.EXECUTE_BATTLE_COURSE_EVENT, playback, playback.executeNextCourse);
  model.addEventListener(Const.BATTLE_RESULT_EVENT, playback, playback.showOpenFinishView);
  const { choosing } = playback;
  // Decisions wait until the courses before them are over; this passes the word on to the
  // choosing.
  playback.addEventListener(Const.EXECUTE_BATTLE_COURSE_OVER_EVENT, choosing, choosing.operateNextPlayer);
});
afterEach(() => {
  // Clearing has to come before the count: a task left in the shared timer would go on running in
  // the next test.
  playback.clear();
  expect(timer.pending).toBe(0);
});

async function letPass(ms: number): Promise<void> {
  // Time moves in steps of 20 ms, rounded up: 50 ms take three steps and last 60.
  for (let passed = 0; passed < ms; passed += 20) {
    timer.update(20);
    // Code that awaits a step gets its turn here and can set its next timer before the clock moves
    // on. One big update would leave no room for that.
    await new Promise(setImmediate);
  }
}
/**
 * Four seconds of game time have to cover the whole record; a longer one needs a further
 * `letPass`.
 */
async function play(record: BattleInfoResponse): Promise<void> {
  model.pushEnterBattleCallback(record);
  await letPass(4000);
}
const lifeOf = (who: Who): number | undefined => playback.find(tid(who))?.attr.hp;
/** The numbers that were shown, with whom they stood at. */
const numbers = () =>
  scene.show.mock.calls.map(([{ fighter, number }]) => [fighter.hero.upPos, number?.points]);

/**
 * A positive change is a loss of life and a negative one a healing. "Y" marks a blow that kills.
 */
const strike = (hpChange: number, isDie = '') => happens(foe(1), 7, { hpChange, isDie });
const skill = (cell: number, ...struck: ReturnType<typeof strike>[]): BattleCourseValue =>
  course(Const.BATTLE_ACTION_STRIKE, { by: mine(1), at: foe(1), cell, struck });

/** Rows that differ from the one with this id. */
function addRows(name: 'JsonSkill' | 'JsonSkillAwake' | 'JsonSkillCell', like: number, rows: object): void {
  const known = DataManager.getJson(name);
  // The new row starts as a copy of the known one. The id comes after the copy, or it would keep
  // the old one, and is made a number because object keys are strings.
  const changed = Object.entries(rows).map(([id, row]) => [id, { ...known[like], id: Number(id), ...row }]);
  // The old rows go in as well, since the data handed over stands for the whole table.
  const data = { ...known, ...Object.fromEntries(changed) };
  DataManager.parseJson([Object.assign(new JsonData(), { name, data })], undefined, () => {});
}
const addCells = (cells: Record<number, object>): void => addRows('JsonSkillCell', 2001, cells);

describe('a skill', () => {
  it('shows its damage in as many strokes as it has', async () => {
    addCells({ 1: { damage_time: '1,1,5,8,11', damage_type: '2,3,0' } });
    await play(battleOf([mine(1)], [foe(1)], [skill(1, strike(100))]));
    // A third of 100 is rounded up to 34 for each of the three strokes. The life falls by what was
    // shown, 3 * 34 = 102, which leaves 898 of 1000.
    expect(numbers()).toEqual([
      [1, 34],
      [1, 34],
      [1, 34],
    ]);
    expect(lifeOf(foe(1))).toBe(898);
  });

  // The key decides between the two ways: 19 belongs to the battles of armies, 3 does not. For
  // heroes 30 and 60 become one 90 that is shown at place 2 and taken from that hero, so the first
  // keeps 1000 and the second has 910. Armies lose their own share each: 970 and 940.
  it.each([
    ['heroes as one sum on the last of them', '3_1', [[2, 90]], [1000, 910]],
    [
      'armies on each hero',
      '19_1',
      [
        [1, 30],
        [2, 60],
      ],
      [970, 940],
    ],
  ])('that hurts all at its release shows it to %s', async (_how, battleKey, shown, left) => {
    addCells({ 2: { damage_time: '3,1,2' } });
    const struck = [happens(foe(1), 7, { hpChange: 30 }), happens(foe(2), 7, { hpChange: 60 })];
    await play(battleOf([mine(1)], [foe(1), foe(2)], [skill(2, ...struck)], { battleKey }));
    expect(numbers()).toEqual(shown);
    expect([lifeOf(foe(1)), lifeOf(foe(2))]).toEqual(left);
  });

  // Faulty content must not stop a battle or spare the victim, whatever the row lacks.
  it.each([
    ['without a row', {}, 99],
    ['without times for its strokes', { damage_time: '1,1' }, 3],
    ['with more strokes than times', { damage_type: '2,4,0' }, 4],
    ['timed by a flight that there is not', { damage_time: '2,1,2' }, 5],
  ])('%s hits all the same', async (_what, cell, id) => {
    // Number 99 stands for the missing row, so nothing may be added under it.
    if (id !== 99) addCells({ [id]: cell });
    await play(battleOf([mine(1)], [foe(1)], [skill(id, strike(100, 'Y'))]));
    // The blow takes only 100 of 1000, but the mark of death counts for more: life and status both
    // end at 0.
    expect(playback.find(tid(foe(1)))!.attr).toMatchObject({ hp: 0, status: 0 });
  });
});

it('counts what was dealt, healed and suffered', async () => {
  const heal = course(2, { by: mine(1), cell: 2006, struck: [happens(mine(1), 2, { hpChange: -50 })] });
  const answer = course(7, {
    by: foe(1),
    at: mine(1),
    cell: 2001,
    struck: [happens(mine(1), 7, { hpChange: 300 })],
  });
  // The foe does this damage to itself. It raises what the foe has taken to 600 + 100 = 700, but
  // nobody is credited with dealing it: the own side stays at 600 and the foe at 300.
  const burn = course(11, { by: foe(1), acting: [happens(foe(1), 11, { hpChange: 100 })] });
  await play(battleOf([mine(1)], [foe(1)], [skill(2001, strike(600)), answer, heal, burn]));
  const [own, other] = playback.statistics.counts;
  expect(own).toMatchObject({ dealt: 600, taken: 300, healed: 50 });
  expect(other).toMatchObject({ dealt: 300, taken: 700, healed: 0 });
  expect(playback.statistics.sharesOf(own!)).toEqual({ dealt: 1, taken: 0.75, healed: 1 });
});

it('brings the dead back with what the record gives them', async () => {
  // Life and rage are set to the values of the record instead of being added up, and the status
  // goes from 0 back to 1.
  const back = course(12, { by: foe(1), acting: [happens(foe(1), 12, { curHp: 400, curRage: 3 })] });
  await play(battleOf([mine(1)], [foe(1)], [skill(2001, strike(1000, 'Y')), back]));
  expect(playback.find(tid(foe(1)))!.attr).toMatchObject({ hp: 400, status: 1, rage: 3 });
});

it('goes on when the scene loses or breaks a step', async () => {
  const fail = () => {
    throw new Error('no picture');
  };
  // One step never ends and two throw. The playback has to get past both kinds and still book the
  // damage, 1000 - 100 = 900.
  const broken = { ...scene, approach: () => new Promise(() => {}), hit: fail, show: fail };
  // The broken scene is a copy given to this playback alone; the shared one stays whole for the
  // next tests.
  Object.assign(playback, { scene: broken });
  await play(battleOf([mine(1)], [foe(1)], [skill(2001, strike(100))]));
  // A promise that never settles can only be left behind by waiting long enough, hence the extra
  // time.
  await letPass(10_000);
  expect(lifeOf(foe(1))).toBe(900);
});

describe('the time line', () => {
  // Without a hero the course names nobody, and the time line has to find out by itself who
  // arrives first.
  const turn = (by?: Who) => course(-3, by && { by });

  it('runs until the hero arrives whose turn it is', async () => {
    const record = battleOf([{ ...mine(1), speed: 900 }], [{ ...foe(1), speed: 1200 }], [turn(foe(1))]);
    await play(record);
    // The end of the line is at 450. The own hero gets there after 900 and waits, while the foe
    // needs 1200.
    expect([...playback.timeLine.places.values()]).toEqual([450, 450]);
  });

  // Speed counts as the time needed for the whole way, so the smaller number is faster. When 800
  // arrives, 900 has come 450 * 800 / 900 = 400 far. With a speed of 0 the foe arrives before the
  // other has moved.
  it.each([
    ['the faster', [900, 800], [400, 450]],
    ['the first of two equal ones', [900, 900], [450, 450]],
    ['a hero without a speed at once', [900, 0], [0, 450]],
  ])('brings %s', async (_who, [own, other], places) => {
    await play(battleOf([{ ...mine(1), speed: own! }], [{ ...foe(1), speed: other! }], [turn()]));
    expect([...playback.timeLine.places.values()]).toEqual(places);
  });
});

/** The server lets a hero's player choose. */
const ask = ({ characterId: operCharacterId, heroId, place: pos }: Who): void =>
  model.pushPlayerOperateCallback(
    new PushPlayerOperateResponse({ serverId: 1, operCharacterId, heroId, pos, operateType: 1 }),
  );

describe('the player', () => {
  // Other requests, such as the one that reports readiness, go through the same mock and are
  // sorted out by name.
  const chosen = () =>
    request.mock.calls.filter(([{ name }]) => name === 'playerOperateBattle').map(([, sent]) => sent);

  it('leaves the choice to the game: the strongest skill that the rage allows', async () => {
    await play(battleOf([{ ...mine(1), rage: 4 }], [foe(1)]));
    ask(mine(1));
    await letPass(100);
    expect(chosen()).toMatchObject([{ operTid: tid(mine(1)), targetTid: tid(foe(1)), skillId: 1002 }]);
  });

  it('is asked even when the courses before were over in no time', async () => {
    model.pushEnterBattleCallback(battleOf([mine(1)], [foe(1)]));
    await letPass(100);
    // The course list was empty and done with long before this, so the question itself has to set
    // the choosing going.
    ask(mine(1));
    await letPass(1000);
    expect(request.mock.calls.map(([{ name }]) => name)).toEqual(['readyBattle', 'playerOperateBattle']);
  });

  it('chooses a skill and a target that it can reach', async () => {
    playback.choosing.isAuto = false;
    await play(battleOf([{ ...mine(1), rage: 1 }], [foe(1), foe(2), foe(4)]));
    ask(mine(1));
    await letPass(100);
    const { choosing } = playback;
    choosing.onSelectSkill(1);
    choosing.onMouseUpHeroHandler(tid(foe(4)));
    // A rage of 1 is too little for the second skill, and the foe at place 4 is out of reach while
    // others stand in front of it.
    expect(toast.mock.calls.flat()).toEqual(['怒气不足', '该技能不能对此目标施放']);
    // Neither refusal sends anything or changes the selection, so the first skill is still the one
    // used below.
    expect([choosing.choice!.selected, choosing.choice!.targets.length, chosen()]).toEqual([0, 2, []]);
    choosing.onMouseUpHeroHandler(tid(foe(2)));
    expect(chosen()).toMatchObject([{ targetTid: tid(foe(2)), skillId: 1001 }]);
  });

  // Both rows bend the rule that the front shields those behind it: a taunting foe becomes the
  // only target even from the back, and a fallen front hero no longer covers anyone.
  it.each([
    ['a taunting enemy draws the blow', [foe(1), { ...foe(4), buff: '0,1|0,7' }], [4]],
    ['an empty front leaves the way open', [{ ...foe(1), status: 0 }, foe(4), foe(5)], [4, 5]],
  ])('finds that %s', async (_what, enemies, places) => {
    playback.choosing.isAuto = false;
    await play(battleOf([mine(1)], enemies));
    ask(mine(1));
    await letPass(100);
    expect(playback.choosing.choice!.targets.map(({ hero }) => hero.upPos)).toEqual(places);
  });

  it('is not asked for a stunned hero, nor where the server decides', async () => {
    playback.choosing.isAuto = false;
    await play(battleOf([{ ...mine(1), buff: '0,5' }], [foe(1)]));
    ask(mine(1));
    await letPass(100);
    // One request went out although choosing by hand is on: the stunned hero's turn is answered
    // without the player.
    expect(chosen()).toHaveLength(1);

    // Both halves are emptied by hand because no listener here connects the breaking off of a
    // battle with the playback.
    model.clear();
    playback.clear();
    await play(battleOf([mine(1)], [foe(1)], [], { battleType: Const.BATTLE_TYPE_BOSS }));
    ask(mine(1));
    await letPass(100);
    // The request mock keeps its calls across both battles, so a count that is still 1 means that
    // the second one sent no choice.
    expect([chosen().length, playback.choosing.choice]).toEqual([1, undefined]);
  });

  // One of the two levels is enough: 24 with VIP 5 falls short of both bounds, while level 25 or
  // VIP 6 meets one.
  it.each([
    [24, 5, false],
    [25, 0, true],
    [1, 6, true],
  ])('of level %i and VIP level %i may skip: %s', async (level, vip, isAllowed) => {
    Object.assign(DataManager.userValue, { level, vip });
    model.pushEnterBattleCallback(
      battleOf([mine(1)], [foe(1)], [skill(2001, strike(100)), skill(2001, strike(100))]),
    );
    // The first blow is still being shown at this point, so there is something left to skip.
    await letPass(60);
    playback.onClickSkip();
    await letPass(20);
    // When skipping is allowed, both blows count within one step of the clock: 1000 - 2 * 100 =
    // 800. Otherwise the life is not there yet and the player reads one message.
    expect([lifeOf(foe(1)) === 800, toast.mock.calls.length]).toEqual([isAllowed, isAllowed ? 0 : 1]);
  });
});

describe('the result', () => {
  const result = (isWin = true) => model.pushBattleResultCallback(new BattleRewardResponse({ isWin }));

  it('waits until the battle was seen', async () => {
    model.pushEnterBattleCallback(battleOf([mine(1)], [foe(1)], [skill(2001, strike(100))]));
    await letPass(40);
    // The result arrives while the blow is still on screen. It has to be kept until the courses
    // are over, or the end would be given away.
    result();
    expect(scene.openResult).not.toHaveBeenCalled();
    await letPass(4000);
    expect(scene.openResult.mock.calls).toEqual([['floor']]);
  });

  it.each([
    [1, 'catch'],
    [10, 'npc'],
    [3, 'floor'],
    [14, 'mine'],
    [24, 'rpg'],
    [7, 'tower'],
    [8, 'general'],
    [15, 'report'],
  ])('of type %i opens the screen "%s"', async (battleType, screen) => {
    await play(battleOf([mine(1)], [foe(1)], [], { battleType }));
    result();
    // No time passes after the result: with everything played, the screen opens at once.
    expect(scene.openResult.mock.calls).toEqual([[screen]]);
  });

  it.each([
    [false, []],
    [true, [['general']]],
  ])('of a boss fight, taken up again: %s, opens %j', async (isRecover, screens) => {
    await play(battleOf([mine(1)], [foe(1)], [], { battleType: Const.BATTLE_TYPE_BOSS }));
    Object.assign(model, { isRecover });
    result();
    expect(scene.openResult.mock.calls).toEqual(screens);
  });

  // The columns after the outcome are the opened screens, the requests for the next fight and the
  // messages. Only a won wave in the middle of the run leads straight on; the last one, a lost one
  // and an unknown run end at the general screen.
  it.each([
    [3, true, [], 1, 0],
    [6, true, [['general']], 0, 0],
    // After a reload nobody knows the run any more, and the player reads that it is over.
    [1, true, [['general']], 0, 1],
    [3, false, [['general']], 0, 0],
  ])('of boss wave %i, won: %s, leads on', async (waveNum, isWin, screens, asked, told) => {
    const doReusePassBattleFight = vi.fn();
    vi.spyOn(ModuleManager, 'getModelByName').mockReturnValue({ waveNum, doReusePassBattleFight } as never);
    await play(battleOf([mine(1)], [foe(1)], [], { battleType: Const.BATTLE_TYPE_PASSFIGHT }));
    // The number held by the other model is one ahead of the fight that is shown: 3 there means
    // wave 2 here, and 1 leaves 0, no known wave.
    expect(playback.wave).toBe(waveNum - 1);
    result(isWin);
    expect(scene.openResult.mock.calls).toEqual(screens);
    expect(doReusePassBattleFight).toHaveBeenCalledTimes(asked);
    expect(toast).toHaveBeenCalledTimes(told);
  });

  it('of a skipped battle comes without further choices', async () => {
    DataManager.userValue.level = 25;
    model.pushEnterBattleCallback(battleOf([mine(1)], [foe(1)], [skill(2001, strike(100))]));
    // The question comes in while the blow is still to be shown, so it is waiting when the player
    // skips.
    ask(mine(1));
    await letPass(40);
    playback.onClickSkip();
    await letPass(100);
    // Although the game chooses by itself here, the waiting question is held back once skipping
    // was asked for.
    expect(request.mock.calls.map(([{ name }]) => name)).toEqual(['readyBattle', 'skipBattle']);
    // A refusal means that the battle goes on, so the choice that was held back has to be sent
    // now, or the turn would stay open.
    playback.onSkipRefused();
    expect(request.mock.lastCall![0]).toMatchObject({ name: 'playerOperateBattle' });
  });

  it('that never comes ends the battle with a message', async () => {
    const given = vi.fn();
    model.addEventListener(Const.BATTLE_ERROR_EVENT, undefined, given);
    model.pushEnterBattleCallback(battleOf([mine(1)], [foe(1)]));
    // Whoever else is asked doesn't answer either.
    ask(foe(1));
    // After 20 seconds of silence the playback asks for the result by itself, but does not give up
    // yet. The extra 100 ms leave room for the start.
    await letPass(20_100);
    expect([request.mock.lastCall![0].name, given.mock.calls.length]).toEqual(['initReceive', 0]);
    // The same wait passes again without an answer; now the player gets a message and the battle
    // ends as failed.
    await letPass(20_000);
    expect([toast.mock.calls.length, given.mock.calls.length]).toEqual([1, 1]);
  });

  it('of a boss ends the battle by itself', async () => {
    const left = vi.fn();
    model.addEventListener(Const.EXIT_BATTLE_EVENT, undefined, left);
    await play(battleOf([mine(1)], [foe(1)], [], { battleType: Const.BATTLE_TYPE_ATTACKBOSS }));
    result();
    // The exit follows after a short delay, without a click and exactly once.
    await letPass(1100);
    expect(left).toHaveBeenCalledTimes(1);
  });
});

it('needs the effects of all skills of its heroes, but none that are written wrongly', () => {
  // Cell 5 is complete and gives 501 to 503. In cell 6 the list of used effects has seven entries
  // instead of eight, so 601 and 602 drop out, while its list of hits stays valid and gives 603
  // and 604.
  addCells({
    5: { use_effect_id: '0,0,0,501,0,0,502,0', trajectory_effect_id: '5,503,0,0,0' },
    6: { use_effect_id: '0,0,0,601,0,0,602', hit_effect_id: '1,0,0,603,0,604,0' },
    7: { hit_effect_id: '1,0,0,701,0,0,0' },
    8: { hit_effect_id: '1,0,0,801,0,0,0' },
  });
  addRows('JsonSkill', 1001, { 91: { skill_cell_group: '5,6' } });
  // Of the two awakenings only the first, with class 2, adds its cell: 701 is needed and 801 is
  // not.
  addRows('JsonSkillAwake', 1, {
    92: { classify_awake: 2, kill_id: '1,7|' },
    93: { classify_awake: 1, kill_id: '1,8' },
  });
  // The trailing comma leaves an empty piece, which must not be looked up as a skill.
  const skills = { normalskillId: '91,', rageskillId: '', awakeSkillId: '92,93' };
  const files = effectsOf(battleOf([{ ...mine(1), ...skills }], []).atkHeros).join();
  // The pattern picks out the ids made up above and passes over whatever the copied rows bring
  // along. Sorting makes the check independent of the order in which files are collected.
  expect(files.match(/\b[5-8]0\d\b/g)!.toSorted()).toEqual(['501', '502', '503', '603', '604', '701']);
});
