/*
 * Plays the whole feature against a running game server and checks after each step that client and
 * server hold the same heroes and pills. The tests share one game and one player, so heroes and
 * pills used up in one are gone in the next, and their order matters. Some steps go through taps
 * and visible texts, others call the model directly to skip the screens. Answers come
 * asynchronously, which is why nearly every request is followed by a wait for its effect.
 */
import { expect, test, vi } from 'vitest';
import { heroes } from '#content/heroes';
import { amount, breakthroughPill, list } from '#content/items';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import { GOLDEN } from '#data/breakthrough';
import { HeroState } from '#data/HeroState';
import { ownedOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { heroesOf, heroWith } from '#server/belongings/heroes';
import { pieceKinds } from '#server/belongings/kinds';
import { countOf, newPiece, piecesOf, pushThings } from '#server/belongings/things';
import { pass } from '#server/core/clock';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { give } from '#server/rewards';
import { startFeature } from '../../../test/feature';
import type { HeroBreakModel } from './HeroBreakModel';
import type { HeroBreakView } from './HeroBreakView';

const game = await startFeature(startGrownPlayer, 'HeroBreak');
const { loseAnswer, player, said, see, tapAll } = game;
const model = (): HeroBreakModel => ModuleManager.getModelByName('HeroBreak') as never;
const view = (): HeroBreakView => ModuleManager.getViewByName('HeroBreak') as never;

const kinds = Object.keys(pieceKinds).map(Number);
/**
 * What the client believes the player owns; agree compares it with the server's count.
 */
const pills = (): number => ownedOf({ bid: 6, id: breakthroughPill });
const heroAt = (pid: number) => DataManager.getHeroByPid(pid);
const copiesOf = (name: string): number[] =>
  DataManager.getMaterialHeroes()
    .filter(({ heroValue }) => heroValue!.heroName === name && heroValue!.quality === GOLDEN)
    .map(({ heroValue }) => heroValue!.pid);

/** Both sides know the same heroes and pills. */
function agree(): void {
  // The lists are compared as pairs of pid and id in order, so a different order fails as well.
  const server = heroesOf(player).heroes.map(({ pid, id }) => [pid, id]);
  expect(DataManager.Heros.map(({ heroValue }) => [heroValue!.pid, heroValue!.id])).toEqual(server);
  expect(pills()).toBe(countOf(player, 6, breakthroughPill));
}

/** Puts on a piece of each kind, none of which the player may lose with the hero. */
async function dress(heroPid: number): Promise<void> {
  for (const kind of kinds) {
    // Copies the id of the first piece the player has of this kind, so the player must own at
    // least one of each.
    const piece = newPiece(player, kind, piecesOf(player, kind)[0]!.id);
    pushThings(player, kind, [Object.assign(piece, { heroPid, pos: 1 })]);
  }
  // Pieces are pushed from the server; the step is done when the client counts all seven on the
  // hero.
  await vi.waitFor(() => expect(DataManager.gearOf([heroPid])).toHaveLength(7));
}

/**
 * Checks both sides: the client shows no gear on these heroes, and on the server no piece still
 * names one of them as its wearer.
 */
function expectFreed(pids: number[]): void {
  expect(DataManager.gearOf(pids)).toEqual([]);
  for (const kind of kinds)
    expect(piecesOf(player, kind).some((piece) => pids.includes(piece.heroPid))).toBe(false);
}

async function open(...taps: string[]): Promise<void> {
  game.open('HeroBreak');
  await vi.waitFor(() => {
    // The screen's time moves only when it is told to, so each attempt pushes it on before it
    // looks for the loading text.
    game.screen.pass(20);
    expect(game.screen.texts()).not.toContain('加载中，请稍候…');
  });
  tapAll(...taps);
}

async function choose(name: string): Promise<void> {
  // The caption of the selection is tapped first to open the popup, then the hero without any
  // upgrade, then the confirming button.
  await see('选择武将');
  tapAll('选择武将', `${name}+0`, 'BtnSelect');
}

test('a golden hero breaks through with what was handed in, and can be taken back before', async () => {
  await open();
  const before = pills();
  await choose('马超');
  await see('突破材料');
  const { heroPid } = model().HeroLimitUpInfo!;
  expect(heroAt(heroPid)!.state).toBe(HeroState.Breakthrough);
  // Nothing is handed in yet, so the breakthrough is refused with a message.
  tapAll('BtnBreak');
  await see('还有材料没有提交');

  const copies = copiesOf('马超');
  expect(copies).toHaveLength(2);
  // One copy wears gear, so that handing it in later can show that the gear comes back.
  await dress(copies[0]!);
  model().doHeroLimitUpSub(1);
  await vi.waitFor(() => expect(pills()).toBe(before - 100));
  // Resetting gives back the 100 pills paid and sets the hero free again.
  tapAll('重置', '确定');
  await see('获得以下物品');
  expect([pills(), heroAt(heroPid)!.state]).toEqual([before, HeroState.Idle]);
  tapAll('CloseBg');

  await choose('马超');
  await see('突破材料');
  // The pids are noted before the copies are handed in, since afterwards the list no longer has
  // them.
  const used = copiesOf('马超');
  tapAll('Submit', '确定');
  await vi.waitFor(() => expect(model().isPaid(6)).toBe(true));
  expect(used.map(heroAt)).toEqual([undefined, undefined]);
  expectFreed(used);
  for (const cost of [1, 2, 3, 4, 5]) {
    // A hasty second tap pays nothing.
    model().doHeroLimitUpSub(cost);
    model().doHeroLimitUpSub(cost);
    await vi.waitFor(() => expect(model().isPaid(cost)).toBe(true));
  }
  // Each of the five costs was sent twice, yet the pills are down by 100 in all.
  expect(pills()).toBe(before - 100);

  const raised = model().HeroLimitUpInfo!.heroPid;
  tapAll('突破详情');
  // The figures promised by the details popup are kept and compared below with what the hero
  // really has.
  const promised = game.screen.texts();
  tapAll('点击空白处关闭', 'BtnBreak');
  await see('突破成功');
  const { hp, pattack } = heroAt(raised)!.heroValue!;
  expect(promised).toEqual(expect.arrayContaining([`生命 ${hp}`, `物攻 ${pattack}`]));
  expect(heroAt(raised)).toMatchObject({
    state: HeroState.Idle,
    heroValue: { quality: 7, heroName: '马超' },
  });
  agree();
  tapAll('CloseTips');

  // There are no copies left of anybody.
  await choose('黄忠');
  await see('突破材料');
  // With no copies left, submitting is refused and the selected hero can only be taken back.
  tapAll('Submit');
  await see('黄忠不足');
  tapAll('重置', '确定');
  await see('选择武将');
});

test('a replacement takes ten minutes, can be taken back until then, and goes on until the pills run out', async () => {
  await open('置换');
  const before = pills();
  await choose('许褚');
  await see('置换');
  // The spy still lets the call through; it only records whether an ending was asked for.
  const ending = vi.spyOn(model(), 'doHeroExchangeGet');
  const { BtnReplac } = view().Replacement;
  BtnReplac.dispatchEvent('click');
  await vi.waitFor(() => expect(model().exchangeInfo!.heroId).toBeGreaterThan(0));
  // The button cancels now, but that is not what the second half of a double tap is for.
  BtnReplac.dispatchEvent('click');
  expect(ending).not.toHaveBeenCalled();
  await see('置换中，取消可取回武将和材料');
  const { heroPid } = model().exchangeInfo!;
  // A replacement costs 40 pills, and the hero is marked as busy until it ends.
  expect([pills(), heroAt(heroPid)!.state]).toEqual([before - 40, HeroState.Exchange]);
  tapAll('BtnReplac');
  await see('获得以下物品');
  expect([pills(), heroAt(heroPid)!.state]).toEqual([before, HeroState.Idle]);
  tapAll('CloseBg');

  // The cancelled hero is sent again through the model, without choosing it on the page.
  model().doHeroExchangeSelect(heroPid);
  await see('置换中，取消可取回武将和材料');
  // Moves the server's clock past the ten minutes.
  pass(0.2);
  // Who comes back later finds it finished.
  await open('置换');
  await see('置换完成');
  const { newHeroId, newHeroName } = model().exchangeInfo!;
  tapAll('BtnReplac');
  await see('获得以下物品');
  // The pid stays the same while the hero behind it changes, which lets the loop below go on with
  // the same pid.
  expect(heroAt(heroPid)).toMatchObject({
    state: HeroState.Idle,
    heroValue: { id: newHeroId, heroName: newHeroName, quality: GOLDEN },
  });
  expect(newHeroName).not.toBe('许褚');
  agree();

  // Old messages are dropped so that the check after the loop sees only the refusal.
  said.length = 0;
  while (pills() >= 40) {
    model().doHeroExchangeSelect(heroPid);
    // Each round waits first for the record to name the hero and then for it to be empty, or the
    // next request would overlap this one.
    await vi.waitFor(() => expect(model().exchangeInfo!.heroPid).toBe(heroPid));
    pass(0.2);
    model().doHeroExchangeGet(2);
    await vi.waitFor(() => expect(model().exchangeInfo!.heroPid).toBe(0));
  }
  // Fewer than 40 pills are left, so this request must fail.
  model().doHeroExchangeSelect(heroPid);
  await vi.waitFor(() => expect(said.splice(0)).toEqual(['破境丹不足']));
  agree();
  RewardPopup.Hide();
});

test('golden heroes are exchanged until none is left, but no others', async () => {
  await open('兑换');
  // The cell is fetched anew on each use and not kept across redraws.
  const row = () => view().Exchange.ExchangeList.getCell(0)!;
  // No hero is chosen for the row yet, so the tap leads only to a request to choose one.
  row().BtnReplace.dispatchEvent('click');
  await see('请先选择要兑换的武将');
  row().Render1.dispatchEvent('click');
  game.screen.pass(600);
  tapAll('BtnSelect');
  const [pid = 0] = row().Data.pids;
  await dress(pid);
  row().BtnReplace.dispatchEvent('click');
  game.screen.pass(600);
  tapAll('确定');
  await see('获得以下物品');
  // One hero brings 100 pills. An exact 100 also means that the test before has left none over.
  expect([pills(), heroAt(pid)]).toEqual([100, undefined]);
  expectFreed([pid]);
  expect(row().Data.pids).toEqual([]);

  const golden = DataManager.getMaterialHeroes().filter(({ heroValue }) => heroValue!.quality === GOLDEN);
  for (const { heroValue } of golden) {
    const { length } = DataManager.Heros;
    model().doHeroConvert(1, heroValue!.pid);
    // Each conversion is awaited by the hero count falling by one, before the next is sent.
    await vi.waitFor(() => expect(DataManager.Heros.length).toBe(length - 1));
  }
  // With four heroes left this would be 100 + 4 * 100 = 500 pills.
  await vi.waitFor(() => expect(pills()).toBe(100 + golden.length * 100));
  // Without this an empty list would let the loop above pass without testing anything.
  expect(golden.length).toBeGreaterThan(3);
  agree();

  said.length = 0;
  // Three heroes that must be refused: the one named by hpid, the second of those in the line-up
  // and the last in the list.
  const busy = [
    DataManager.userValue.hpid,
    DataManager.getUpHeros()[1]!.heroValue!.pid,
    DataManager.Heros.at(-1)!.heroValue!.pid,
  ];
  for (const pid of busy) {
    model().doHeroConvert(1, pid);
    await vi.waitFor(() => expect(said.splice(0)).toEqual(['请选择未培养的金色武将']));
  }
  agree();
});

test('things are exchanged until they run out, and then the player reads where to get more', async () => {
  await open('兑换');
  const warrants = (): number => ownedOf({ bid: 6, id: 19028 });
  // Waits until the count given by came has grown, then closes the reward so that the next round
  // starts from a clear screen.
  const exchange = async (place: number, came: () => number): Promise<void> => {
    const before = came();
    view().Exchange.ExchangeList.getCell(place)!.BtnReplace.dispatchEvent('click');
    await vi.waitFor(() => expect(came()).toBeGreaterThan(before));
    RewardPopup.Hide();
  };
  const [ownPills, ownWarrants] = [pills(), warrants()];
  expect(ownWarrants).toBeGreaterThanOrEqual(100);
  while (warrants() >= 100) await exchange(2, pills);
  // Each 100 warrants bring 40 pills: 250 would allow two rounds and bring 80.
  expect(pills()).toBe(ownPills + Math.floor(ownWarrants / 100) * 40);
  expect(countOf(player, 6, 19028)).toBe(warrants());

  const [morePills, heroes] = [pills(), DataManager.Heros.length];
  expect(morePills).toBeGreaterThanOrEqual(300);
  while (pills() >= 300) await exchange(3, () => DataManager.Heros.length);
  // Each 300 pills bring one hero, so 700 would bring two and leave 100.
  expect(DataManager.Heros.length).toBe(heroes + Math.floor(morePills / 300));
  agree();

  const left = pills();
  // Too few pills are left for row 3: the player is shown the sources and nothing is taken.
  view().Exchange.ExchangeList.getCell(3)!.BtnReplace.dispatchEvent('click');
  await see('获取途径');
  expect(pills()).toBe(left);
  tapAll('返回');
});

test('what the server has done stays done when its answer is lost with the connection', async () => {
  const { id } = heroes.find(({ name }) => name === '庞统')!;
  // Four copies: one to raise, two to hand in and one left for the replacement and the exchange.
  give(player, list(amount('hero', id, 4), amount('item', breakthroughPill, 200)));
  await vi.waitFor(() => expect(copiesOf('庞统')).toHaveLength(4));
  const [raised = 0, copy = 0, other = 0] = copiesOf('庞统');
  const served = (pid: number) => heroWith(player, pid);
  // Returns a condition to be asked repeatedly, not the present answer.
  const isIdle = (pid: number) => () => served(pid)!.busy === 0;

  await open();
  model().doHeroLimitUpSelect(raised);
  await see('突破材料');
  await dress(copy);
  // The second function looks at the server, so the answer is lost only after the copy is really
  // gone there.
  await loseAnswer(
    () => model().doHeroLimitUpSub(6, `${copy},${other}`),
    () => !served(copy),
  );
  await see('已提交');
  expectFreed([copy, other]);
  for (const cost of [1, 2, 3, 4, 5]) model().doHeroLimitUpSub(cost);
  await vi.waitFor(() => expect(model().isAllPaid).toBe(true));
  await loseAnswer(() => tapAll('BtnBreak'), isIdle(raised));
  await see('突破成功');
  tapAll('beside');
  await see('选择武将');
  expect(heroAt(raised)!.heroValue!.quality).toBe(7);

  tapAll('置换');
  await choose('庞统');
  tapAll('BtnReplac');
  await see('置换中，取消可取回武将和材料');
  // The pid is read before the tap is made, because arguments are evaluated first; afterwards the
  // record may be empty.
  await loseAnswer(() => tapAll('BtnReplac'), isIdle(model().exchangeInfo!.heroPid));
  await see('获得以下物品');
  tapAll('beside', '兑换');
  const row = () => view().Exchange.ExchangeList.getCell(0)!;
  row().Render1.dispatchEvent('click');
  game.screen.pass(600);
  tapAll('BtnSelect');
  const [exchanged = 0] = row().Data.pids;
  row().BtnReplace.dispatchEvent('click');
  game.screen.pass(600);
  await loseAnswer(
    () => tapAll('确定'),
    () => !served(exchanged),
  );
  // The row has dropped the exchanged hero from its choice, although the answer did not arrive.
  expect(row().Num1.text).toBe('0/1');
  agree();
});
