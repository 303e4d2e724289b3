/*
 * Plays the challenge halls of a grown player against the server's own code, with the outcome of
 * fights set by spies. Taps go through the screen, and `see` waits for the text that the answer
 * brings. One player and one clock serve the whole file, so later tests start from what earlier
 * ones left: the jump test expects the second floor that the dungeon test has reached.
 */
import { expect, test, vi } from 'vitest';
import dungeons from '#content/tables/JsonDayTreasure';
import { refusal, closedTexts } from '#controls/hall/gate';
import { mapBoss } from '#data/addresses/mapBoss';
import { Slot } from '#data/Slot';
import { DataManager } from '#managers/DataManager';
import { goTo } from '#controls/goTo';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { midnight, now, pass } from '#server/core/clock';
import { refuse } from '#server/core/handlers';
import { profileOf } from '#server/core/profile';
import { fights } from '#server/fights';
import { mailsOf } from '#server/mail';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startFeature } from './feature';
import { lettersTo } from './letters';
import { otherPlayer } from './otherPlayer';

const { open, openHastily, player, said, screen, see, tapAll } = await startFeature(
  startGrownPlayer,
  ...(['Battle', 'HangupThree', 'Play', 'Battlefield', 'DailyTreasure', 'MapBoss'] as const),
);
/** Fights are decided as soon as they begin, and the player has seen them when this runs. */
async function leaveFight(): Promise<void> {
  // An event sent before anybody listens would be lost, and the fight would stay open.
  await vi.waitFor(() => expect(GlobalModel.instance.hasEventListener('battleFinish')).toBe(true));
  GlobalModel.instance.dispatchEvent('battleFinish', [true]);
  GlobalModel.instance.dispatchEvent('gained');
}
const triesLeft = (): number | undefined => DataManager.userValue.ext_icon[Slot.crusadeBoss];
/**
 * Compares whole texts; for a part of one, such as a label with a countdown, the texts have to be
 * joined first.
 */
const has = (text: string): boolean => screen.texts().includes(text);

// A is the text for the level and B the one for the day. If both are missing, both texts are
// listed, but the refusal names the day.
test.each([
  ['reached', {}, [], undefined],
  ['below the level', { level: 9 }, ['A'], 'play_notlevel'],
  ['too early', { start_day: 2 }, ['B'], 'play_notday'],
  ['both', { level: 9, start_day: 2 }, ['A', 'B'], 'play_notday'],
])('a card that opens on day 3 at level 10, %s', (_name, player, closed, reason) => {
  const { userValue } = DataManager;
  const { level, start_day } = userValue;
  // A copy, so that the shared table keeps its own condition.
  const condition = { ...DataManager.getJsonItem('JsonOpenConditions', 112)!, open_point: 10, open_day: 3 };
  Object.assign(userValue, player);
  expect([closedTexts(condition, 'A|B'), refusal(condition)]).toEqual([closed, reason]);
  // The later tests use this same player.
  Object.assign(userValue, { level, start_day });
});

test('a dungeon is fought in, swept and paid for, and the hub counts the tries that are left', async () => {
  // Fights are won unless told otherwise, and the spy hands back what `decided` returns, which is
  // compared below.
  const start = vi.spyOn(fights, 'start').mockImplementation((_player, order) => order.decided(true));
  open('Play');
  await see('通过10关开放');
  // The hall was opened before the floors were known.
  ModuleManager.getModelByName('HangupThree')!.doGetHangupFloorInfo(661161);
  await see('剩余次数：9');
  tapAll('日常副本');
  await see('精炼矿窟·1层');

  tapAll('挑战');
  await leaveFight();
  await see('精炼矿窟·2层');
  // Whoever loses there has what the floor before brings.
  start.mockImplementationOnce((_player, order) => order.decided(false));
  tapAll('挑战');
  await leaveFight();
  await see('今日次数：2/3');
  // toBe asks for the very object of the table, not for an equal one.
  expect(start.mock.results.at(-1)!.value).toBe(dungeons[301]!.rewards);
  tapAll('一键扫荡');
  await see('扫荡完成');
  tapAll('beside');
  await see('今日次数：0/3');

  const { gold } = DataManager.userValue;
  tapAll('今日次数：0/3', '+10', 'Buy');
  await see('今日次数：5/3');
  // Though +10 was tapped, the tries rise from 0 to 5, for 100 gold. That uses up the day's
  // purchases, as the next tap tells.
  expect(DataManager.userValue.gold).toBe(gold - 100);
  tapAll('今日次数：5/3');
  expect(said).toEqual(['今日购买次数已用完']);
  tapAll('BtnClose');
  await see('剩余次数：10');
});

test('a boss shows who has hurt it while it is fought, and pays for places when it falls', async () => {
  const outcome = { won: false, damage: 797_400, key: '', life: {} };
  const decide = vi.spyOn(fights, 'decide').mockReturnValue(outcome);
  open('Boss');
  await see('剩余次数：10');
  // A fight that can't begin costs nothing.
  decide.mockImplementationOnce(() => refuse('请先上阵武将'));
  tapAll('讨伐');
  await vi.waitFor(() => expect(said).toContain('请先上阵武将'));
  tapAll('讨伐');
  await see('3 常胜将军');
  // One try of ten is gone after two taps, so the refused one took none.
  expect(triesLeft()).toBe(9);
  await leaveFight();
  await see('血量：50%');
  // The list of places belongs to the fight and goes with it.
  expect(has('3 常胜将军')).toBe(false);

  decide.mockReturnValue({ ...outcome, won: true });
  tapAll('讨伐');
  // The second strike lifts the player from third place to first.
  await see('1 常胜将军');
  await leaveFight();
  await vi.waitFor(() => expect(screen.texts().join()).toContain('后重生'));
  expect(lettersTo(player)).toContain('伤害排名第1');
});

test('the world boss comes with the hour; all strike it together and are paid for their places when it goes', async () => {
  // In hours, as `pass` takes them: at 10:45 it gives 900 / 3600 = 0.25. On the full hour it gives
  // 1, not 0, and so leads to the next one.
  const untilNextHour = (): number => (3600 - ((now() - midnight()) % 3600)) / 3600;
  pass(untilNextHour());
  const other = otherPlayer(player.world, '破阵子');
  // A new player is turned away by the day; with level 40 and day 3 the same request goes through
  // below.
  expect(() => other.ask(mapBoss.GetBossFight, { cpid: '' })).toThrow('play_notday');
  Object.assign(profileOf(other.player), { level: 40, start_day: 3 });

  const outcome = { won: false, damage: 4_000_000, key: '', life: {} };
  const decide = vi.spyOn(fights, 'decide').mockReturnValue(outcome);
  // Nobody pays before having read how much.
  openHastily('MapBoss', '鼓舞');
  await see('10/10');
  tapAll('鼓舞');
  await see('攻击+10%');
  tapAll('BtnAdd', '确定');
  await see('11/10');
  tapAll('讨伐');
  await see('400万');
  // The 10 % bought before the fight must reach the server's reckoning as a factor.
  expect(decide.mock.lastCall![1].boost).toBe(1.1);

  // More than the player's 4 million, so the other one has to take first place.
  decide.mockReturnValue({ ...outcome, damage: 5_000_000 });
  other.ask(mapBoss.GetBossFight, { cpid: '' });
  // Others are seen without asking.
  await see('破阵子');
  // The boss stays for 30 minutes from the full hour, so half an hour ends its visit and places
  // are paid.
  pass(0.5);
  open('MapBoss');
  await see('每小时整点，持续30分钟');
  tapAll('讨伐');
  expect(said).toContain('首领尚未现世');
  // Takes the digit after 第 from the first letter of each.
  const places = [other.player, player].map((one) => mailsOf(one)[0]!.text.match(/第(\d)/)?.[1]);
  expect(places).toEqual(['1', '2']);

  // The clock stands at half past, so the next boss is half an hour away. This one is beaten
  // early, and striking again only brings a message.
  pass(untilNextHour());
  decide.mockReturnValue({ ...outcome, won: true });
  open('MapBoss');
  await see('讨伐次数：');
  tapAll('讨伐');
  await leaveFight();
  await see('首领已被击退');
  tapAll('讨伐');
  expect(said.at(-1)).toBe('首领已被击退');
});

test('a jump opens its card once, whether it is open or not', async () => {
  GlobalModel.instance.gotoModuleType = 3;
  open('Play');
  await see('精炼矿窟·2层');
  // The wish is used up on opening; left standing, it would open the card again the next time.
  expect(GlobalModel.instance.gotoModuleType).toBe(-1);
  GlobalModel.instance.gotoModuleType = 3;
  open('Battlefield');
  await see('侦察次数：10/10');
  // The card came up without the hub, which appears after the card is closed.
  expect(has('战场')).toBe(false);
  tapAll('BtnClose');
  await see('竞技场');
});

test('the places to trade share one hub, which opens where the player was sent', async () => {
  open('Campaign');
  await see('刷新次数：');
  tapAll('货铺');
  await see('我的店铺');
  expect(has('刷新次数：')).toBe(false);
  tapAll('BtnClose');
  expect(has('我的店铺')).toBe(false);
  // 0 is a real destination here, though falsy; -1 is what stands for none.
  GlobalModel.instance.gotoModuleType = 0;
  open('Campaign');
  await see('我的店铺');
  // The hub is already open this time and has to change its page.
  goTo('Campaign', 1);
  await see('刷新次数：');
  expect(has('我的店铺')).toBe(false);
});
