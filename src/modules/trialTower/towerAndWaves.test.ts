/*
 * Plays the tower and the waves of PassGame through the real screens, against server code that
 * runs in the same process. The outcome of fights is steered: strength sets the foe for those the
 * player sees, and raid gives the result of those that are unseen. A case taps by the shown text,
 * lets fightOut and leave stand in for the battle, then checks texts, mails and values. The world
 * and the second player, young, are shared by all cases, whereas the player is a new one each
 * time.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import prices from '#content/tables/JsonConsumeItem';
import difficulties from '#content/tables/JsonPassBattle';
import rewards from '#content/tables/JsonPassBattleReward';
import floors from '#content/tables/JsonTower';
import { passGame } from '#data/addresses/passGame';
import { trialTower } from '#data/addresses/trialTower';
import { ResourceType } from '#data/ResourceType';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { amountsOf } from '#server/amounts';
import { pass } from '#server/core/clock';
import { profileOf } from '#server/core/profile';
import { enemies } from '#server/fight/lineUps';
import { fights, finish, replay, runningFight } from '#server/fights';
import { mailsOf } from '#server/mail';
import { climbTo } from '#server/modules/trialTower';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { masterOf, mastersOf } from '#server/towerFloors';
import { startFeature } from '../../../test/feature';
import { lettersTo } from '../../../test/letters';
import { askAs, otherPlayer } from '../../../test/otherPlayer';
import { wire } from '../../../test/wire';
import { TrialTowerPopup } from './TrialTowerPopup';

const game = await startFeature(
  startGrownPlayer,
  ...(['Play', 'Battlefield', 'TrialTower', 'PassGame'] as const),
);
const { open, said, screen, see, tapAll } = game;
let { player } = game;
const { world } = player;
/**
 * Belongs to the same world as the player, so that the two can take floors from each other.
 */
const young = otherPlayer(world, '破阵子');
Object.assign(profileOf(young.player), { level: 30 });

/** Decides who wins the next fights. */
let strength = 0;
/**
 * Taken before the spies are set. Calling fights.start within its own mock would call the mock
 * again without end.
 */
const { start, decide } = fights;
/**
 * A function, so that strength is read anew for each fight: with 0 the player wins, with 1000 the
 * player loses.
 */
const foe = () => enemies('对手', [{ id: 10412, level: 50 }], strength);
vi.spyOn(fights, 'start').mockImplementation((one, order) => start(one, { ...order, enemy: foe() }));
vi.spyOn(fights, 'decide').mockImplementation((one, order) => decide(one, { ...order, enemy: foe() }));
/**
 * No such fight is really worked out. The floor is held unless a case says otherwise.
 */
const raid = vi.spyOn(fights, 'unseen').mockReturnValue({ won: false, damage: 0, key: '', life: {} });
/** Each case has a player of its own. */
beforeEach(async () => {
  // This replaces game.player, so player must be read after it.
  await game.enterAs(startGrownPlayer);
  ({ player } = game);
  strength = 0;
  // Emptied in place, as said is the very array that the game writes to.
  said.length = 0;
  mailsOf(young.player).length = 0;
  raid.mockReturnValue({ won: false, damage: 0, key: '', life: {} });
});

/** Fights to the end, as the battle does. */
async function fightOut(): Promise<void> {
  // waitFor tries again only while its callback throws, so the wait depends on runningFight
  // throwing when there is no fight.
  await vi.waitFor(() => runningFight(player));
  finish(player, runningFight(player));
}
/** The player leaves the result. */
async function leave(won = true): Promise<void> {
  // An event sent before somebody listens would be lost, and the case would then wait in vain.
  await vi.waitFor(() => expect(GlobalModel.instance.hasEventListener('battleFinish')).toBe(true));
  GlobalModel.instance.dispatchEvent('battleFinish', [won]);
}
/** Scrolls to a floor in the list of those that can be held. */
function showMasterOf(floor: number): void {
  // Held floors are five apart and listed from 165 down: 165 is row 0, 40 is row 25 and 5 is row
  // 32. The popup must be open.
  TrialTowerPopup.current()!.TowerList.scrollToIndex(33 - floor / 5);
  screen.pass(100);
}
/**
 * Joins the reward texts into one and adds up the entries with this id; the sum is 0 if there are
 * none.
 */
const amountIn = (id: number, ...texts: string[]): number =>
  amountsOf(texts.join('|'))
    .filter((one) => one.id === id)
    .reduce((sum, { num }) => sum + num, 0);
const goldFor = (...texts: string[]): number => amountIn(ResourceType.GoldID, ...texts);
const titles = (one = player): string[] => mailsOf(one).map(({ title }) => title);

test('a won floor leads to the next one, a lost one stays, and both use up a try', async () => {
  open('Battlefield');
  await see('剩余次数：10');
  tapAll('试炼塔');
  await see('今日可挑战：10次');
  const souls = Number(DataManager.userValue.hero_soul);
  tapAll('挑战');
  await fightOut();
  await leave();
  await see('今日可挑战：9次');
  // Heroes earn some as well while time goes by.
  const won = amountIn(ResourceType.HeroSoulID, floors[62]!.display_reward);
  expect(Number(DataManager.userValue.hero_soul) - souls).toBeGreaterThanOrEqual(won);

  // The next fight is lost: the floor stays the same, yet the tries fall from 9 to 8.
  strength = 1000;
  tapAll('挑战');
  await fightOut();
  await leave(false);
  await see('今日可挑战：8次');
  // Asked of the server directly, since the screen offers a button only for the current floor.
  expect(() => young.ask(trialTower.challenge, { floor: 2 })).toThrow('12_2_6');
});

test('players take floors from each other, are told, and are paid for what they hold', async () => {
  const occupy = (floor: number, characterId: number) =>
    young.ask(trialTower.resetTower, { floor, characterId });
  // The same call succeeds further down. What lies between is climbTo, which brings young high
  // enough.
  expect(() => occupy(40, player.id)).toThrow('12_7_5');
  climbTo(young.player, 50, 15);
  open('TrialTower');
  await see('塔主争夺');
  tapAll('塔主争夺');
  await see('我占领了第40层');
  // The answer sets a rest of 1800, which is why floor 35 is refused right afterwards although its
  // true holder is named.
  expect(occupy(40, player.id)).toEqual({ coldTime: 1800 });
  const [told] = mailsOf(player);
  expect(told).toMatchObject({ title: '塔层失守', text: expect.stringContaining('破阵子') });
  // The mail carries what is needed to watch the lost fight again.
  expect(() => replay(player, told!.info)).not.toThrow();
  expect(() => occupy(35, masterOf(world, 35))).toThrow('12_7_7');

  // The player takes it back.
  tapAll('beside', '塔主争夺');
  await see('我还没有占领塔层');
  showMasterOf(40);
  tapAll('占领');
  await fightOut();
  await leave();
  await vi.waitFor(() => expect(said).toEqual(['成功占领第40层']));
  expect(masterOf(world, 40)).toBe(player.id);
  expect(titles(young.player)).toEqual(['塔层失守']);

  // A day later the tries are back at 10, and the nightly mails tell of the reward and of the
  // floor that was held, since raid was lost.
  pass(24);
  open('TrialTower');
  await see('今日可挑战：10次');
  expect(titles()).toEqual(expect.arrayContaining(['试炼塔结算奖励', '守塔成功']));
  // Now the unseen fight is won against the player. Two such mails are expected: the first came
  // from young's win.
  raid.mockReturnValue({ won: true, damage: 0, key: '', life: {} });
  pass(24);
  open('TrialTower');
  await vi.waitFor(() => expect(titles().filter((title) => title === '塔层失守')).toHaveLength(2));
});

test('a floor that nobody holds is taken without a fight, for the one held before', async () => {
  climbTo(player, 62, 20);
  // Leaves floor 35 without a holder, so that no fight has to come before it is taken.
  delete (mastersOf(world) as Record<number, unknown>)[35];
  open('TrialTower');
  await see('塔主争夺');
  tapAll('塔主争夺');
  await see('我占领了第20层');
  showMasterOf(35);
  tapAll('占领');
  await see('占领第35层后，你将离开现在的第20层。是否占领？');
  // Holds back the answers, which keeps the request pending while the next taps are made.
  wire.isHeld = true;
  screen.tap('确定');
  screen.pass(300);
  // A second tap during the request must not bring up the question again; the popup's isAsking
  // check sees to that.
  screen.tap('占领');
  screen.pass(100);
  expect(screen.texts().join()).not.toContain('是否占领？');
  await vi.waitFor(() => {
    // Delivered at each attempt, as a later message may only be sent once an earlier one has
    // arrived.
    wire.deliver();
    expect(said).toEqual(['成功占领第35层']);
  });
  // Who wants another one before the screen shows it is asked, too.
  tapAll('占领');
  // The question already names floor 35 as the one to leave, though the wire is still held and the
  // header hasn't been redrawn.
  expect(screen.texts().join()).toContain('层后，你将离开现在的第35层。是否占领？');
  wire.release();
  tapAll('取消');
  await see('我占领了第35层');
  tapAll('beside');
});

const waves = () => ModuleManager.getModelByName('PassGame')!;
/** Wins the wave and begins the next one, as the battle does. */
async function winWave(number: number): Promise<void> {
  // waveNum is one ahead of the wave being fought: during wave 1 it is 2.
  await vi.waitFor(() => expect(waves().waveNum).toBe(number + 1));
  // However long the player watches, only the fight itself counts.
  pass(0.01);
  await fightOut();
  waves().doReusePassBattleFight();
}

test('a run leads from wave to wave with one team, and brings what was won when it ends', async () => {
  open('PassGame');
  await see('今日剩余次数：5/5');
  expect(screen.texts()).not.toContain('我');
  const { gold } = DataManager.userValue;
  tapAll('闯关');
  await vi.waitFor(() => runningFight(player));
  // Set only after wave 1 has begun against the weak foe. That wave is still won, and wave 2 is
  // the one that is lost.
  strength = 1000;
  await winWave(1);
  await fightOut();
  await leave(false);
  await see('我');
  // The key is made of the pass and the last wave that was won: pass 3, wave 1.
  const lost = goldFor(rewards['3_1']!.reward);
  expect(DataManager.userValue.gold - gold).toBe(lost);
  expect(waves().waveNum).toBe(3);

  strength = 0;
  tapAll('闯关');
  for (const number of [1, 2, 3, 4]) await winWave(number);
  // Four won waves have paid nothing yet, as the reward comes when the run ends.
  expect(DataManager.userValue.gold - gold).toBe(lost);
  await fightOut();
  await leave();
  // The try was counted when the run began; what it has changed comes with the answer to the question after it.
  await vi.waitFor(() => expect(screen.texts()).not.toContain('首通奖励'));
  expect(screen.texts()).toContain('今日剩余次数：3/5');
  // The first time brings more, and opens the next pass.
  expect(DataManager.userValue.gold - gold).toBe(
    lost + goldFor(rewards['3_5']!.reward, difficulties[3]!.first_reward),
  );
  // The four waits of 0.01 hours alone come to 144 seconds, so a best time below 120 shows that
  // they were left out.
  expect(askAs(player, passGame.passBattleGetInfo, { bossId: 3 }).historyTime).toBeLessThan(120);
  tapAll('白马关');
  await see('首通奖励');
  expect(screen.texts()).toContain('闯关');
  tapAll('黄河渡');
  await see('通关上一难度后开启');
});

test('the best run is repeated for gold, and one that was broken off is paid by mail', async () => {
  open('PassGame');
  await see('今日剩余次数：5/5');
  const { name } = difficulties[2]!;
  tapAll(name);
  await see('我');
  const { gold } = DataManager.userValue;
  tapAll('快速挑战', '确定');
  await see('获得以下物品');
  tapAll('beside');
  await see('今日剩余次数：4/5');
  // The repeat pays the reward for all five waves of pass 2, less its price in gold.
  expect(DataManager.userValue.gold - gold).toBe(
    goldFor(rewards['2_5']!.reward) - goldFor(prices[7105]!.info),
  );

  tapAll('闯关');
  await fightOut();
  // The run is left after one won wave. Time goes by and the page is opened anew, which finds it
  // broken off and its reward in the mail.
  pass(0.1);
  open('PassGame');
  await see('今日剩余次数：3/5');
  expect(lettersTo(player)).toContain(`你在${name}的闯关中断了，闯过了1波，奖励请查收。`);
  // Going on with the run that has ended brings a message instead of a fight.
  waves().doReusePassBattleFight();
  await vi.waitFor(() => expect(said).toEqual(['本次闯关已经结束']));
});

// The calls are wrapped in functions because toThrow needs one to call, and because wave is only
// defined below the table, which is built first.
test.each<[string, () => unknown, string]>([
  ['a pass that is closed', () => wave(2, 1), 'passgame_tgsyg'],
  ['a wave before those ahead of it', () => wave(1, 5), 'passgame_over'],
  [
    'to repeat what was never won',
    () => young.ask(passGame.passBattleMopUp, { bossId: 1 }),
    'passgame_xytfhcnks',
  ],
])('refuses %s', (_name, ask, reason) => expect(ask).toThrow(reason));
const wave = (bossId: number, waveNum: number) =>
  young.ask(passGame.passBattleFight, { bossId, waveNum, cpid: '', token: '' });
