/*
 * Plays the lessons of the guide by tapping where its dialogue or finger points, and compares the
 * steps taken with the tables. The current step is kept twice, in the client's user data and in
 * the server's profile, and several tests check that both agree after a lost connection or a late
 * answer. A step of 0 means that no lesson is running, and this is what ends obey. All tests share
 * one player, who starts in the tutorial and is raised in level when the first lesson needs it.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { amount, experience, inSilver, inSouls, list, masterOrder } from '#content/items';
import rows from '#content/tables/JsonGuideNewSteps';
import table from '#content/tables/JsonGuideNews';
import { LoadBar } from '#controls/boot/LoadBar';
import { EquipSelectPopup } from '#controls/gear/EquipSelectPopup';
import { GuidePopup } from '#controls/GuidePopup';
import { HeroState } from '#data/HeroState';
import { ResourceType } from '#data/ResourceType';
import { whenIdle } from '#controls/page';
import { hidePopups } from '#controls/Popup';
import type { Panel } from '#engine/Panel';
import { find } from '#features/guide/aim';
import { UpgradeMainPopup } from '#features/guide/UpgradeMainPopup';
import { speaker } from '#framework/speaker';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { SocketConnection } from '#network/SocketConnection';
import { heroesOf, heroWith } from '#server/belongings/heroes';
import { countOf } from '#server/belongings/things';
import { profileOf } from '#server/core/profile';
import { startNewPlayer } from '#server/players/newPlayer';
import { give } from '#server/rewards';
import { lessonsOf } from '#server/tasks';
import { startFeature } from './feature';
import { until } from './gameServer';
import { after } from './global/player';

const FIRST = 10401;
/** All lessons are open. */
const LEVEL = 10;

let game: Awaited<ReturnType<typeof startFeature>>;

beforeAll(async () => {
  game = await startFeature(
    (player) => {
      startNewPlayer(player, { nickname: '新人', sex: 1, role: 1 });
      // Set last, so that nothing in startNewPlayer can replace the step at which the tutorial is
      // to begin.
      profileOf(player).step_point = FIRST;
    },
    ...(['HangupThree', 'Formation', 'Battle', 'Gashapon', 'Shop', 'Mission', 'City'] as const),
  );
  ModuleManager.openByClass('HangupThree', undefined, true, false, false);
});

/** Taps in the middle of it, if it is shown. */
function press(target: string): boolean {
  const node = find(target);
  if (!node) return false;
  const { stage } = game.screen;
  // The middle is taken in the node's own measures and then turned into a place on the stage, so
  // it also fits inside moved or scrolled parents. A node of 100 by 40 is touched at its (50, 20).
  const { x, y } = node.localToGlobal(node.width / 2, node.height / 2);
  // The touch goes to the stage and not to the node, so whatever lies above the target gets it, as
  // with a real finger.
  stage.pointerDown(x, y);
  stage.pointerUp(x, y);
  return true;
}

/** Does nothing but what the finger says, until the player is left alone. Tells which steps were taken. */
async function obey(): Promise<number[]> {
  const taken: number[] = [];
  // The limit is 40 seconds of real time. setImmediate lets go of the thread after each round;
  // without it no answer from the server could ever be taken in.
  for (const end = performance.now() + 40_000; performance.now() < end; await new Promise(setImmediate)) {
    game.screen.pass(400);
    const { step_point: step } = DataManager.userValue;
    // Many rounds pass on one step while an answer is under way, so only a change is noted: 10001,
    // 10001, 10002 becomes [10001, 10002]. The closing 0 is noted too, which is why the expected
    // lists end with it.
    if (step !== taken.at(-1)) taken.push(step);
    if (step === 0) return taken;
    // some stops at the first target that is shown, so there is at most one tap a round, and the
    // dialogue goes before the finger.
    places.some(press);
  }
  throw new Error(`Stuck after ${taken.join()}: ${game.screen.texts().join(' | ')}`);
}
/** What is said, and else the finger. */
const places = ['GuidePopup/GuideBox', 'DialoguePopup/DialogueFrame', 'GuidePopup/Circel'];

test('whoever does what the finger says gets through the tutorial', async () => {
  const first = [FIRST, 10000, 10001, 10002, 10102, 10105, 10302, 10303, 10508];
  expect(await obey()).toEqual([...first, 20001, 20002, 10301, 0]);
  // From now on no lesson begins unasked.
  GuidePopup.leave();
});

test('the shop counts as visited by those who went there, not by all who entered the game', async () => {
  // Gives undefined if the lesson is not in the list, so expecting 0 also proves that it is there.
  const visits = () => lessonsOf(game.player).find(({ id }) => id === 13401)?.pro;
  // Asks for the shop's data without opening the shop. This alone must not count as a visit.
  await after('getShopInfoSuccessEvent', () => GlobalModel.instance.doGetShop());
  expect(visits()).toBe(0);
  game.open('Shop');
  await until(() => visits() === 1);
});

const lessons = Object.values(table).filter(({ isShow }) => isShow);

test.for(lessons.map(({ id, mission_desc }) => [mission_desc, id] as const))(
  'so does who learns "%s"',
  async ([, id]) => {
    // The first of these cases raises the level, and the later ones find it high enough.
    if (DataManager.userValue.level < LEVEL) await grow();
    GuidePopup.Show(id);
    const all: number[] = [];
    // Follows nextstep until there is none. If 5 leads to 6, 6 to 9 and 9 to 0, the list is [5, 6,
    // 9], and obey must return it with a 0 at the end.
    for (let step = id; step; step = rows[step]!.nextstep) all.push(step);
    expect(await obey()).toEqual([...all, 0]);
  },
);

test('whoever learns the same again on one day pays for nothing', async () => {
  const { player } = game;
  // Gold and master orders, always in this order, since the check below compares by index. From
  // [100, 3] to [120, 3] nothing is less and the test passes; [100, 2] would leave a 2 in the
  // list.
  const owned = () => [profileOf(player).gold, countOf(player, ResourceType.DirectBid, masterOrder)];
  const before = owned();
  for (const lesson of [10702, 10951]) {
    GuidePopup.Show(lesson);
    await obey();
  }
  // A floor's gift may come in between.
  expect(owned().filter((count, kind) => count < before[kind]!)).toEqual([]);
  hidePopups();
});

test('the finger finds gear also while the line-up shows another kind of it', async () => {
  game.open('Formation');
  game.tapAll('StoneDesc');
  GuidePopup.Show(14201);
  expect(await obey()).toEqual([14201, 0]);
});

test('the finger finds what the player has scrolled out of view', async () => {
  game.open('Formation');
  const entries = find('FormationModule/Entries') as Panel;
  entries.scrollToEnd();
  // Proves that there was something to scroll. Otherwise the target might have been in view all
  // along.
  expect(entries.scrollPosition).toBeGreaterThan(0);
  GuidePopup.Show(10702);
  // A failed expect throws, and waitFor then tries again. So each try lets time pass on the screen
  // and taps anew until the module has opened.
  await vi.waitFor(() => {
    game.screen.pass(400);
    expect(press('GuidePopup/Circel')).toBe(true);
    expect(find('GashaponModule')).toBeDefined();
  });
  GuidePopup.Hide();
});

test('a look at the draws skips no step of the tutorial', () => {
  GuidePopup.Show(10102);
  game.open('Gashapon');
  expect(DataManager.userValue.step_point).toBe(10102);
  GuidePopup.Hide();
});

test.for([
  ['what the guide says', 10000, '主公，您终于来了！黄巾贼寇就在前方，百姓正盼着您出手相救。'],
  ['the finger', 10001, '点击“挑战”，向第1关的贼寇宣战！'],
] as const)('a question comes before %s, and the player decides how to answer', async ([, step, words]) => {
  GuidePopup.Show(step);
  await game.see(words);
  const answers: boolean[] = [];
  speaker.alert({ text: '是否继续战斗？', cancel: '', done: (isSure) => answers.push(isSure) });
  game.screen.pass(2000);
  game.tapAll('确定');
  // The guide was there first, yet the tap has to reach the question, and just once. The guide's
  // words must be back afterwards.
  expect(answers).toEqual([true]);
  await game.see(words);
  GuidePopup.Hide();
});

test('no finger points at the notice of a lost connection, also where it answers a question', async () => {
  const words = '选一件装备穿上，战力立刻提升。';
  EquipSelectPopup.Show(undefined, () => {});
  GuidePopup.Show(10303);
  await game.see(words);
  speaker.alert({ text: '网络不稳定', ofConnection: true, done: () => {} });
  game.screen.pass(2000);
  expect(game.screen.texts()).toContain('网络不稳定');
  // The guide is still running at this point, but its words have to make way for the notice.
  expect(game.screen.texts()).not.toContain(words);
  GuidePopup.Hide();
  hidePopups();
});

test('a lesson that has ended stays so when an older answer arrives', async () => {
  const [lesson] = lessons;
  GuidePopup.Show(lesson!.id);
  // Overwritten as a marker: when another name stands here, the answer has been taken in.
  DataManager.userValue.nickname = '';
  // Asked while the lesson is still running, so the answer may carry its step although the lesson
  // has ended by the time it arrives.
  GlobalModel.instance.doUpdateCharacter();
  GuidePopup.Hide();
  await until(() => DataManager.userValue.nickname !== '');
  expect(DataManager.userValue.step_point).toBe(0);
});

test.for([
  ['while the connection is lost', false],
  ['on a line that is dead already', true],
] as const)('what is learnt %s counts when it is back', async ([, isUnnoticed]) => {
  const { player } = game;
  const [lesson] = lessons;
  GuidePopup.Show(lesson!.id);
  // The server has to know of the lesson first, or the 0 expected at the end could be the one from
  // before it began.
  await until(() => profileOf(player).step_point === lesson!.id);
  const send = vi.spyOn(SocketConnection.instance, 'send');
  if (isUnnoticed) {
    // The client is told that its message went out while nothing was sent, so the end of the
    // lesson is lost without its noticing. In the other case the guide is hidden only after the
    // line has closed.
    send.mockReturnValue(true);
    GuidePopup.Hide();
  }
  // Must come before entering again, which needs a send that works.
  send.mockRestore();
  player.session!.close();
  await until(() => !SocketConnection.instance.isConnected);
  GuidePopup.Hide();
  await after('EnterGameRequestCompleteEvent', () => GlobalModel.instance.reEnterGame());
  // The server still had the old step on entering, and it must not bring the lesson back. The
  // client keeps its 0, and the server follows a little later, hence the wait below.
  expect(DataManager.userValue.step_point).toBe(0);
  await until(() => profileOf(player).step_point === 0);
});

test('a lesson in which the connection is lost waits for a restart, however late the player reads of it', async () => {
  const { player } = game;
  const [lesson] = lessons;
  GuidePopup.Show(lesson!.id);
  await until(() => profileOf(player).step_point === lesson!.id);
  player.session!.close();
  await until(() => !SocketConnection.instance.isConnected);
  // Every request on the closed line has to bring the notice again, and none may open the line by
  // itself.
  for (let unanswered = 0; unanswered < 3; unanswered++) {
    GlobalModel.instance.doPlayerTitle();
    game.screen.pass(2000);
    expect(game.screen.texts()).toContain('网络不稳定，请重新进入游戏');
    expect(SocketConnection.instance.isClosed).toBe(true);
  }
  await after('EnterGameRequestCompleteEvent', () => GlobalModel.instance.reEnterGame());
  // One more question and answer after entering. A step that was sent by mistake would have had
  // time to reach the server; an immediate check could pass too early.
  await after('getShopInfoSuccessEvent', () => GlobalModel.instance.doGetShop());
  expect(profileOf(player).step_point).toBe(lesson!.id);
  GuidePopup.Hide();
});

test('a lesson asks for nobody who can take a place when only a copy of a fighter is free', async () => {
  const { teams } = heroesOf(game.player);
  // Takes the last filled place of the first team, passing over ids that are not above 0: [7, 12,
  // 0] gives 12.
  const fighter = heroWith(
    game.player,
    teams[0]!.up.findLast((pid) => pid > 0)!,
  )!;
  // A second hero of the same kind, who is in no team. The wait for an idle hero shows that the
  // client knows of the copy before the lesson begins.
  give(game.player, amount('hero', fighter.id));
  await until(() => DataManager.Heros.some(({ state }) => state === HeroState.Idle));
  GuidePopup.Show(10802);
  await until(() => {
    game.screen.pass(400);
    // Reaching this step is enough, so the lesson is left here and not played to its end.
    if (DataManager.userValue.step_point === 10805) return true;
    places.some(press);
    return false;
  });
  GuidePopup.Hide();
});

test('what waits for a quiet moment comes up neither before what a tap brings nor never', async () => {
  // Finishes what an earlier test may have left open. If the step is 0 already, it returns after
  // one round.
  await obey();
  hidePopups();
  ModuleManager.closeAllModule();
  const act = vi.fn();
  const comesUp = () =>
    until(() => {
      game.screen.pass(400);
      return act.mock.calls.length > 0;
    });
  whenIdle(act);
  await comesUp();
  act.mockClear();
  whenIdle(act);
  GlobalModel.instance.doUpdateCharacter();
  game.screen.pass(400);
  // There is no await since the request was sent, so its answer cannot have arrived, and act has
  // to be waiting still.
  expect(act).not.toHaveBeenCalled();
  await comesUp();

  // Nor while the screen that the player has asked for is still on its way.
  act.mockClear();
  // Takes over the resolver once run is called, so the test decides when loading ends. Until then
  // it does nothing.
  let arrive = (): void => {};
  const loading = LoadBar.instance.startLoad([
    { desc: '', run: () => new Promise<void>((done) => (arrive = done)) },
  ]);
  await until(() => CustomPopUpManager.isShown('LoadBar'));
  whenIdle(act);
  game.screen.pass(2000);
  expect(act).not.toHaveBeenCalled();
  arrive();
  await loading;
  await comesUp();
});

/** Opens every lesson, and pays for it. */
async function grow(): Promise<void> {
  give(game.player, list(amount('resource', experience, 20_000), inSouls(10_000), inSilver(500_000)));
  // The gift is booked on the server, so the level has to reach the client before a lesson may
  // start.
  await until(() => DataManager.userValue.level >= LEVEL);
  UpgradeMainPopup.Hide();
}
