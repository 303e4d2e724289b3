/*
 * Plays errands, levies and training through the screens of a grown player, with client and server
 * in one process. Taps and waits drive the client, while the tests reach into the server's state
 * to set up offers, end errands early or decide fights. Two clocks matter: pass moves the
 * server's, screen.pass the client's. Double taps, lost answers and taps before the data has come
 * recur, to show that nothing is paid or rewarded twice. The last test sends requests directly for
 * a young player in the same world.
 */
import { expect, test, vi } from 'vitest';
import { amount, recruitOrder } from '#content/items';
import { expedition } from '#data/addresses/expedition';
import { explore } from '#data/addresses/explore';
import { fitness } from '#data/addresses/fitness';
import { HeroState } from '#data/HeroState';
import { ResourceType } from '#data/ResourceType';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import type { ExpeditionModel } from '#modules/expedition/ExpeditionModel';
import { heroesOf } from '#server/belongings/heroes';
import { now, pass } from '#server/core/clock';
import { profileOf } from '#server/core/profile';
import { fights } from '#server/fights';
import { winFloor } from '#server/floors';
import { errandsOf } from '#server/modules/expedition';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { pushHeroes, take } from '#server/rewards';
import { startFeature } from './feature';
import { otherPlayer } from './otherPlayer';

const { loseAnswer, open, openHastily, player, said, screen, see, tapAll } = await startFeature(
  startGrownPlayer,
  ...(['Expedition', 'Explore', 'Fitness', 'Formation'] as const),
);

const has = (text: string): boolean => screen.texts().includes(text);
/** Reads the rewards and closes them, as soon as nothing is loading any more. */
async function enjoy(): Promise<void> {
  await see('恭喜获得');
  await vi.waitFor(() => {
    tapAll('beside');
    expect(has('恭喜获得')).toBe(false);
  });
}

const PLAIN = 1;
const FIGHT = 11;
const PRECIOUS = 12;
/** Offers an errand, a row of JsonExpedition, among others of another kind, and opens the list of them. */
async function offer(id: number, others: number): Promise<void> {
  const errands = errandsOf(player);
  const offers = [id, others, others, others, others];
  // endsAt 0 marks an errand that nobody is out for. The wanted one comes first, which lets the
  // tests find it as all[0] and tap its button first.
  errands.all = offers.map((row) => ({ pid: errands.nextPid++, id: row, endsAt: 0, heroes: [] }));
  const { heroes } = heroesOf(player);
  // Heroes of an earlier errand would still be busy, so all are freed and the client is told
  // before the page opens.
  for (const hero of heroes) hero.busy = 0;
  pushHeroes(player, heroes);
  open('Expedition');
  const model = ModuleManager.getModelByName('Expedition') as ExpeditionModel;
  // Until the client has the new list, a tap would reach an errand of the old one.
  await vi.waitFor(() => expect(model.tasks.map(({ taskPid }) => taskPid)).toContain(errands.all[0]!.pid));
  screen.pass(600);
}

test('heroes are out for hours, cannot be used up meanwhile, and bring their rewards once', async () => {
  await offer(4, PRECIOUS);
  tapAll('派遣');
  await see('至少3名紫色以上的武将');
  tapAll('Dispatch');
  expect(said).toEqual(['未满足派遣条件']);
  tapAll('OneDispatch');
  // The second tap must not send anybody out again: five heroes are away, and 100 of the 1000 are
  // used once.
  screen.tap('Dispatch', 2);
  await see('900/1000');
  expect(said).toContain('武将已出发');
  const errand = errandsOf(player).all.find(({ endsAt }) => endsAt)!;
  const away = () => DataManager.Heros.filter(({ state }) => state === HeroState.Away).length;
  expect(errand.heroes).toHaveLength(5);
  expect(away()).toBe(5);

  pass(4);
  // The page stays open meanwhile.
  screen.pass(180_000);
  // 80 have come back during pass(4), which makes 20 for each 1 that is passed.
  await see('980/1000');
  open('Expedition');
  await see('已完成');
  const orders = () => DataManager.getDirectByIdNum(recruitOrder);
  const before = orders();
  // The answer gets lost after the server has handled the request, which shows by the errand
  // missing from its list. The rewards must still appear, and the count below rises by 2 and not
  // by 4.
  await loseAnswer(
    () => screen.tap('领取', 2),
    () => !errandsOf(player).all.includes(errand),
  );
  await enjoy();
  expect(orders()).toBe(before + 2);
  expect(away()).toBe(0);
  // Whoever comes back from anywhere knows of new errands, for free; nobody has given up the best ones.
  await vi.waitFor(() => expect(said).toContain('任务已刷新'));
  // Four of the five offers were PRECIOUS and have to survive the refresh; the place that became
  // free may hold one more.
  expect(errandsOf(player).all.filter(({ id }) => id === PRECIOUS).length).toBeGreaterThanOrEqual(4);
  await see('免费刷新：2');

  await offer(8, FIGHT);
  tapAll('派遣');
  await see('至少2名蓝色以上的吴国武将');
  tapAll('OneDispatch', 'Dispatch');
  await vi.waitFor(() => expect(away()).toBe(3));
  // Brings the end close instead of passing hours; the page is opened again to learn of it.
  errandsOf(player).all.find(({ endsAt }) => endsAt)!.endsAt = now() + 2;
  open('Expedition');
  await see('已完成');
  tapAll('一键领取');
  await enjoy();
  // Counted from the same start as before: 2 from the first errand and 1 from this one.
  expect(orders()).toBe(before + 3);
});

test('a fight can be lost and won, and then waits to be rewarded', async () => {
  await offer(FIGHT, PLAIN);
  const { pid } = errandsOf(player).all[0]!;
  const start = vi.spyOn(fights, 'start');
  const fight = async (isWon: boolean): Promise<void> => {
    start.mockImplementationOnce((_player, order) => {
      // The list is emptied while the fight is on. The won errand must still be shown as done and
      // bring its reward.
      if (isWon) errandsOf(player).all = [];
      return order.decided(isWon);
    });
    tapAll('挑战');
    // An event sent before anybody listens would be lost, and the fight would never end for the
    // client.
    await vi.waitFor(() => expect(GlobalModel.instance.hasEventListener('battleFinish')).toBe(true));
    GlobalModel.instance.dispatchEvent('battleFinish', [isWon]);
  };
  open('Expedition');
  await see('剿灭山贼');
  await fight(false);
  await see('挑战');
  await fight(true);
  await see('已完成');
  tapAll('领取');
  await enjoy();
  expect(errandsOf(player).all.some((errand) => errand.pid === pid)).toBe(false);
});

test('new errands are free, then take a token, then gold, which is asked for', async () => {
  const { isAsking } = ModuleManager.getModelByName('Expedition') as ExpeditionModel;
  const told = () => vi.waitFor(() => expect(isAsking(expedition.getHeroExpedition)).toBe(false));
  const refresh = async (): Promise<void> => {
    // A tap while the list is still being fetched would not count, so each refresh waits for the
    // answer to the one before.
    await told();
    tapAll('刷新任务');
    if (has('还有紫色以上的任务未接取，刷新后将会消失，是否继续？')) tapAll('确定');
  };
  const { num } = DataManager.Directs.find(({ itemId }) => itemId === 12102)!;
  // Leaves exactly one token, so that the third refresh uses it up and the fourth has to take
  // gold.
  take(player, amount('item', 12102, num - 1));
  await offer(PLAIN, PLAIN);
  // What is free now is not known yet.
  openHastily('Expedition', '刷新任务');
  expect(isAsking(expedition.getHeroExpeditionRefresh)).toBe(false);
  await see('免费刷新：2');
  await refresh();
  await see('免费刷新：1');
  await refresh();
  await vi.waitFor(() => expect(has('免费刷新：1')).toBe(false));
  // The two free refreshes must not have touched the token.
  expect(DataManager.getDirectByIdNum(12102)).toBe(1);
  await refresh();
  await see('元宝：30');
  const { gold } = DataManager.userValue;
  await told();
  tapAll('刷新任务');
  await see('刷新需要花费30元宝，是否刷新？');
  expect(DataManager.userValue.gold).toBe(gold);
  screen.tap('确定', 2);
  screen.pass(300);
  // What the next ones take is told after these have come.
  screen.tap('刷新任务');
  screen.pass(100);
  expect(has('刷新需要花费30元宝，是否刷新？')).toBe(false);
  // 30 and not 60, although the question was confirmed with a double tap and the button was tapped
  // once more.
  await vi.waitFor(() => expect(DataManager.userValue.gold).toBe(gold - 30));
});

test('levies are collected one by one or all at once, and cards bring more', async () => {
  open('Explore');
  await see('50/50');
  const { silver } = DataManager.userValue;
  screen.tap('Explore', 2);
  await see('49/50');
  pass(0.1);
  tapAll('Explore');
  await see('48/50');
  pass(0.1);
  open('Explore');
  // One levy takes a sixth of an hour to come back, as the 6 after pass(1) show: the first 0.1
  // brings none, but 0.2 in all brings one, from 48 to 49.
  await see('49/50');
  expect(DataManager.userValue.silver).toBeGreaterThan(silver);
  tapAll('Check', 'Explore');
  await see('0/50');
  const cards = DataManager.getDirectByIdNum(12076);
  tapAll('Explore');
  await see('使用征收令');
  tapAll('+10', 'Buy');
  await see('50/50');
  // Five cards fill 0 up to 50, so no more are used, even though +10 was tapped.
  expect(DataManager.getDirectByIdNum(12076)).toBe(cards - 5);
  tapAll('Explore');
  await see('0/50');
  // Those that have come back meanwhile aren't known yet.
  pass(1);
  expect(openHastily('Explore', 'Explore')).not.toContain('使用征收令');
  await see('6/50');
  tapAll('Explore');
  await see('0/50');
});

test('one tap trains all heroes level after level, until the stars are used', async () => {
  // One floor gives 3 stars, and the next level asks for as many stars as its number. Levels 1 to
  // 3 can be reached with 3 stars, level 4 can't; one more floor makes it 6 of 4.
  profileOf(player).floor_star = 1;
  const spare = () => DataManager.Heros.find(({ state }) => state === HeroState.Idle)!.heroValue!;
  const { hp = 0, pattack = 0 } = spare();
  const { silver } = DataManager.userValue;
  open('Fitness');
  await see('3/1');
  screen.tap('But', 2);
  await see('习武 3 级');
  await vi.waitFor(() => {
    screen.pass(100);
    expect(said.at(-1)).toMatch('星数不足');
  });
  // Three levels at 1000 each; the double tap has not paid for any twice.
  expect(DataManager.userValue.silver).toBe(silver - 3000);
  expect([spare().hp, spare().pattack]).toEqual([hp + 50, pattack + 5]);
  // A floor that is won above brings more of them.
  winFloor(player);
  GlobalModel.instance.dispatchEvent('gained');
  await see('6/4');
});

test('a young player does a first errand and a first training, and nothing that was not earned', () => {
  const { player: young, ask } = otherPlayer(player.world, '新兵');
  const offers = () => ask(expedition.getHeroExpedition, {}).expeditionTaskInfo;
  const { taskPid } = offers().find(({ taskId }) => taskId <= 2)!;
  const [own, companion] = heroesOf(young).heroes.map(({ pid }) => pid);
  const send = (sentHero: string) => ask(expedition.getHeroExpeditionAccept, { taskPid, sentHero });
  const collect = () => ask(expedition.getHeroExpeditionOperate, { order: 1, taskPid });

  // The refused requests must leave no trace, since the same companion and errand are used for the
  // accepted one below.
  expect(() => send(String(companion))).toThrow('play_notlevel');
  Object.assign(profileOf(young), { level: 22, floor_star: 1 });
  expect(() => send(String(own))).toThrow('所选武将正忙');
  expect(() => send('')).toThrow('武将不存在');
  send(String(companion));
  expect(collect).toThrow('任务尚未完成');
  expect(() => ask(expedition.getHeroExpeditionBuy, { num: -1 })).toThrow('expedition_notbuynum');
  pass(1);
  expect(collect().values[0]).toMatchObject({ bid: ResourceType.ResourceBid, id: ResourceType.SilverID });
  // The errand is gone once it was collected, so a second request is refused like one that comes
  // too early.
  expect(collect).toThrow('任务尚未完成');

  expect(ask(fitness.fitnessUpgrade, {})).toMatchObject({ level: 1, star: 3 });
  expect(() => ask(explore.explorebutton, { isOne: 1 })).toThrow('VIP等级不足');
});
