/*
 * Plays both workshops through their popups against the game's server code, by tapping texts and
 * waiting for others to appear. One player and one running game serve the whole file, so the tests
 * depend on their order: the anvils and drawings put to use in the first are needed by later ones.
 * Server records are changed directly where a state would be tedious to reach, and time is moved
 * on by hand with `pass` for the server and `screen.pass` for the display.
 */
import { expect, test, vi } from 'vitest';
import { amount, inGold, inSilver, list } from '#content/items';
import { anvils, drawing, material, moulds, prescription } from '#content/workshops';
import { Practice } from '#data/buildings';
import { ResourceType } from '#data/ResourceType';
import { ownedOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { capacitiesOf, piecesOf } from '#server/belongings/things';
import { pass } from '#server/core/clock';
import { profileOf } from '#server/core/profile';
import { startNewPlayer } from '#server/players/newPlayer';
import { give } from '#server/rewards';
import { startFeature } from '../../../../test/feature';
import { wire } from '../../../../test/wire';
import { cityModel } from '../CityModel';
import { CityBlacksmithPopup } from './CityBlacksmithPopup';
import { CityDrugstorePopup } from './CityDrugstorePopup';

const game = await startFeature((player) => {
  startNewPlayer(player, { nickname: '新手', sex: 1, role: 1 });
  profileOf(player).level = 20;
}, 'City');
const { player, said, screen, see, tapAll } = game;
const gold = (): number => ownedOf({ bid: 9, id: 99902 });
const silver = (): number => ownedOf({ bid: 9, id: 99901 });
const item = (id: number): number => ownedOf({ bid: 6, id });
const model = () => cityModel()!;

/**
 * Closes the popup before opening it, so that it starts afresh with what the server holds now.
 * Tests call this after changing something behind the client's back.
 */
async function enter(Popup: typeof CityBlacksmithPopup, tab: number): Promise<void> {
  Popup.Hide();
  screen.pass(600);
  Popup.Show();
  screen.pass(600);
  Popup.current()!.TabBar.select(tab);
  await answered();
}

/** Until the server has told all that was asked. */
const answered = () =>
  vi.waitFor(() => {
    // The display moves only when told to, so each attempt pushes it on a little; otherwise the
    // loading text could stay for good.
    screen.pass(20);
    expect(screen.texts()).not.toContain('加载中，请稍候…');
  });

/**
 * Expects that the player has none of these items yet: it waits for a count of exactly 1, so an
 * item already owned or an id given twice would make it time out. Each use is confirmed before the
 * next one begins.
 */
async function use(...ids: number[]): Promise<void> {
  give(player, list(...ids.map((id) => amount('item', id))));
  for (const id of ids) {
    await vi.waitFor(() => expect(item(id)).toBe(1));
    GlobalModel.instance.doGetUseDirect(DataManager.getDirectById(id)!.pid, 1);
    await see('道具使用');
    tapAll('确定');
  }
}

test('an empty workshop leads to the shop; stations and drawings are put to use from the bag', async () => {
  CityBlacksmithPopup.Show();
  screen.pass(400);
  // No practice is running, so the button that ends one must not bring up a price.
  screen.tap('立即完成');
  expect(screen.texts().join()).not.toContain('花费');
  await see('下一级：');
  tapAll('锻造');
  await see('还没有铁砧，购买后在行囊中使用即可');
  expect(screen.texts()).toContain('前往商铺');

  await use(anvils[0]!, anvils[1]!);
  await enter(CityBlacksmithPopup, 1);
  tapAll('选择图纸');
  await see('还没有学会任何图纸');
  tapAll('beside');
  await use(drawing.armour, drawing.arms);
  await enter(CityBlacksmithPopup, 1);
  tapAll('选择图纸');
  // Equal in quality, so the later one comes first.
  await see('锁子甲');
  // This recipe needs a better master. The row names him, and confirming is answered with a
  // message instead of a choice.
  tapAll('兵器图纸', '古锭刀');
  expect(screen.texts()).toContain('需：铁匠');
  tapAll('确定');
  await see('铁匠需达到铁匠');
});
test('the master practises for silver, even while nobody watches, and gold ends it at once', async () => {
  give(player, list(inSilver(10_000), inGold(100)));
  await enter(CityBlacksmithPopup, 0);
  let before = silver();
  // The second half of a double tap pays nothing.
  screen.tap('练习10次', 2);
  await see('立即完成');
  // 150 is the price of one practice; had both taps counted, 300 would be gone.
  expect(silver()).toBe(before - 150);
  expect(screen.texts()).toContain('元宝：2');
  // The connection was lost until after the end.
  pass(1);
  // Stands for the return of the connection: the client asks again and learns that the practice
  // ended meanwhile.
  GlobalModel.instance.dispatchEvent('askAgain');
  await see('铁匠经验：100/500');

  // With the practice it is just enough for two titles.
  Object.assign(player.records['forge']!, { exp: 1500 });
  before = gold();
  tapAll('练习100次');
  await see('元宝：20');
  // From here the server's messages are held back, so that the moments between two answers can be
  // looked at.
  wire.isHeld = true;
  tapAll('立即完成', '确定');
  await vi.waitFor(() => {
    // Each attempt lets held messages through, until the practices are offered again. The rest is
    // still outstanding, which is the state that the next tap is about.
    wire.deliver();
    expect(screen.texts()).toContain('练习10次');
  });
  // How much dearer the next practice is has not been told yet.
  expect(gold()).toBe(before - 20);
  before = silver();
  // Must cost nothing, as the price isn't known yet. The silver is compared only after the
  // remaining messages are released, when a payment would have shown.
  screen.tap('练习10次');
  wire.release();
  await see('铁匠经验：0/4500');
  expect(silver()).toBe(before);
});

test('a job uses up what nobody wears or has trained, and its pieces wait until they are fetched', async () => {
  const swords = (): number => DataManager.Equips.filter(({ equipId }) => equipId === 30103).length;
  const materials = list(amount('item', material.iron, 100), amount('item', material.charcoal, 100));
  give(player, list(amount('equipment', 30102, 3), materials));
  // One piece is put on a hero and another trained; both must survive the job.
  const [worn, trained] = piecesOf(player, ResourceType.EquipBid).filter(({ id }) => id === 30102);
  worn!.heroPid = profileOf(player).hpid;
  trained!.level = 5;
  // The pieces were changed on the server directly, so the client has to load its belongings anew.
  GlobalModel.instance.DoInitializeData();
  await vi.waitFor(() => expect(ownedOf({ bid: 1, id: 30102 })).toBe(2));

  await enter(CityBlacksmithPopup, 1);
  // The count starts at 1 and +10 makes it 11, while 2 pieces are free to be used: hence "2/11"
  // and the refusal that follows.
  tapAll('选择图纸', '兵器图纸', '确定', '+10');
  expect(screen.texts()).toContain('2/11');
  tapAll('开始锻造');
  await see('材料不足');
  // Every piece succeeds.
  const chance = vi.spyOn(Math, 'random').mockReturnValue(0);
  tapAll('重置', 'Add', '二品铁砧', '开始锻造');
  await see('锻造中');
  // The count was reset to 1 and raised to 2, so the job took 2 × 3 iron, 2 × 2 charcoal and both
  // free pieces. The worn and the trained one don't count as owned here, yet the next line finds
  // them still there.
  expect([item(material.iron), item(material.charcoal), ownedOf({ bid: 1, id: 30102 })]).toEqual([94, 96, 0]);
  expect(piecesOf(player, ResourceType.EquipBid)).toEqual(expect.arrayContaining([worn, trained]));

  pass(1);
  await enter(CityBlacksmithPopup, 1);
  await see('制作完成');
  // A full bag keeps the pieces at the anvil.
  const room = capacitiesOf(player)[3]!;
  capacitiesOf(player)[3] = 0;
  tapAll('领取奖励');
  await vi.waitFor(() => expect(said.splice(0)).toEqual(['格位不足，请先扩充或分解']));
  // Leaves room for exactly one more piece beyond those that nobody wears. Of the two pieces made,
  // one is fetched now and the other stays at the anvil, so the button is offered once more.
  capacitiesOf(player)[3] =
    1 + piecesOf(player, ResourceType.EquipBid).filter(({ heroPid }) => !heroPid).length;
  tapAll('领取奖励');
  await see('恭喜获得');
  tapAll('beside');
  capacitiesOf(player)[3] = room;
  await see('领取奖励');
  tapAll('领取奖励');
  await see('获得以下奖励');
  chance.mockRestore();
  expect(swords()).toBeGreaterThan(0);
  tapAll('beside');
  await see('选择图纸');
});

test('the seal workshop makes items in the same way, and gold ends a job', async () => {
  await use(moulds[0]!, prescription.wood);
  // Ten of each material are given; the single seal made below takes 2 sandalwood and 1 cinnabar,
  // which leaves the 8 and 9 checked at the end.
  give(
    player,
    list(amount('item', material.sandalwood, 10), amount('item', material.cinnabar, 10), inGold(100)),
  );
  await enter(CityDrugstorePopup, 1);
  tapAll('选择印方', '亭长木印', '确定', '开始制造');
  await see('制印中');
  const before = gold();
  // Ending the job costs 20 gold, but doesn't hand over the seal: that still has to be fetched.
  tapAll('立即完成', '确定');
  await see('制作完成');
  expect(gold()).toBe(before - 20);
  tapAll('领取奖励');
  await see('获得以下奖励');
  expect(item(12211)).toBe(1);
  expect([item(material.sandalwood), item(material.cinnabar)]).toEqual([8, 9]);
});

// Calls the model directly, past the checks of the popups, to see that the server makes its own.
// It builds on the earlier tests: two anvils are in use, both drawings are learnt, the practice is
// over and the second anvil's job has been fetched.
test('the server refuses what no workshop offers', async () => {
  const [first, second] = [anvils[0]!, anvils[1]!];
  const arms = drawing.arms;
  // The arguments of a job are the mode, station, recipe, drawing and count. The first five cases
  // are a drawing not learnt, a learnt drawing that doesn't teach the recipe, a negative count, an
  // anvil not owned and a station with nothing to fetch.
  const refused: [ask: () => void, why: string][] = [
    [() => model().doGetBlacksmithMake(2, first, 30105, drawing.famousArms, 1), '尚未学会制作方法'],
    [() => model().doGetBlacksmithMake(2, first, 30103, drawing.armour, 1), '请求无法读取'],
    [() => model().doGetBlacksmithMake(2, first, 30103, arms, -5), '请求无法读取'],
    [() => model().doGetBlacksmithMake(2, anvils[4]!, 30103, arms, 1), '工坊里没有这件器具'],
    [() => model().doGetBlacksmithReward(second), '没有可领取的物品'],
    [() => model().doGetBlacksmithUpgrade(Practice.finish), '练习已经结束'],
    [() => model().doGetMakeQuick(1, first), '制作已经完成'],
  ];
  const before = [gold(), silver(), item(material.iron)];
  for (const [ask, why] of refused) {
    ask();
    // One request at a time, and `said` is emptied after each, so that every answer is matched
    // with its own question.
    await vi.waitFor(() => expect(said).toHaveLength(1));
    expect(said.splice(0)).toEqual([why]);
  }
  // A refusal must cost nothing: gold, silver and iron are as they were before the first request.
  expect([gold(), silver(), item(material.iron)]).toEqual(before);
});
