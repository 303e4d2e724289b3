/*
 * Plays through the city on one grown player, driving the real screens by their visible words and
 * checking what the server side makes of it. The game is started once and shared, so the tests
 * build on each other in order: the hall raised in the first is the level 7 that the last one
 * reads, and the second starts on the screen the first left open. Helpers tap, look and then wait
 * for loading to end. Provisions and troops are read from the client's user values, while strength
 * and house yields come from server functions.
 */
import { expect, test, vi } from 'vitest';
import { Building } from '#data/buildings';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { houses, levelOf } from '#server/buildings';
import { pass } from '#server/core/clock';
import { profileOf } from '#server/core/profile';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startFeature } from '../../../test/feature';
import { after } from '../../../test/global/player';
import { cityModel } from './CityModel';

const game = await startFeature(startGrownPlayer, 'City');
const { player, screen } = game;
const provisions = (): number => Number(DataManager.userValue.morale);
const troops = (): number => Number(DataManager.userValue.soldier_num);

/** Answers have arrived, and everything stands still. */
const settled = (): Promise<void> =>
  vi.waitFor(() => {
    // Each attempt of waitFor moves the screen on by 100, so what is under way can finish between
    // two looks at the texts.
    screen.pass(100);
    expect(screen.texts()).not.toContain('加载中，请稍候…');
  });
async function see(text: string): Promise<void> {
  await game.see(text);
  await settled();
}
async function tap(...names: string[]): Promise<void> {
  for (const name of names) {
    // Settling after each name matters because the next name may stand on a window that opens only
    // through this tap.
    screen.tap(name);
    await settled();
  }
}
async function open(): Promise<void> {
  game.open('City');
  await settled();
}

/** Time goes by for the player and for the server alike. */
function wait(minutes: number): void {
  // The old clock is kept and called inside the new one, so time still runs on, only shifted:
  // wait(5) puts it 300,000 ms ahead.
  const before = Date.now;
  vi.spyOn(Date, 'now').mockImplementation(() => before() + minutes * 60_000);
}

test('one building is raised at a time; items speed it up, and it stands higher at once', async () => {
  await open();
  await see('官府 6级');
  const before = provisions();
  await tap('升级');
  // The helper tap takes names alone, so a tap with a second argument goes to the screen directly
  // and see() does the settling.
  screen.tap('确定', 2);
  await see('剩余时间：01:12:00');
  expect(provisions()).toBe(before - 7200);

  // Whoever has to wait is told before they are asked.
  await tap('Training', '升级');
  await see('工匠正忙，同时只能升级一座建筑');
  expect(screen.texts()).not.toContain('确定');

  // Confirming before an item is chosen brings only the request to choose one; the upgrade is
  // hurried after 鲁班令 has been tapped.
  await tap('Government', '加速', '确定');
  await see('请选择加速道具');
  await tap('鲁班令', '确定');
  await see('官府 7级');
  expect(screen.texts()).toContain('升级');

  // After each building the builders are free for the next.
  for (const level of [5, 6]) {
    // The second round works only if the first has freed the builders, since a busy builder would
    // answer with the refusal seen above.
    await tap('Support', '升级', '确定');
    await see('加速');
    await tap('加速', '工匠令', '确定');
    await see(`点将台 ${level}级`);
    expect(screen.texts()).not.toContain('工匠正忙');
  }
});

test('a countdown that ends asks the server once, and what has risen is seen', async () => {
  await tap('House');
  const levels = (): number[] => cityModel()!.house!.houseInfo.map(({ level }) => level);
  expect(levels()).toEqual([5, 4, 3, 2]);
  // The last of them.
  await tap('升级', '确定');
  await see('加速');
  // The spy is set after the upgrade has been confirmed, so it counts just the questions that
  // follow from the countdown.
  const asked = vi.spyOn(cityModel()!, 'doGetHouse');
  wait(5);
  await see('民居4升至3级');
  // A further 5000 on the screen gives a countdown that asks again and again the chance to show
  // itself before the single call is checked.
  screen.pass(5000);
  await settled();
  expect(levels()).toEqual([5, 4, 3, 3]);
  expect(asked).toHaveBeenCalledOnce();
});

test('buildings that wait for a higher level say so and stay closed', async () => {
  const { userValue } = DataManager;
  const { level } = userValue;
  userValue.level = 9;
  await open();
  await tap('Blacksmith');
  // The second text describes the hall, so tapping the closed forge gives the notice and leaves
  // the hall's description standing.
  expect(screen.texts()).toEqual(
    expect.arrayContaining(['铁匠铺将在19级开启', '一城之首。官府越高，其他建筑才能升得越高。']),
  );
  // The user values are shared with the tests below, which need the player's real level again.
  userValue.level = level;
});

test('houses and barracks bring provisions and troops while time passes, also while nobody is there', async () => {
  await open();
  const before = { provisions: provisions(), troops: troops() };
  // The levels are taken before time passes. With houses 1 to 4 at levels 5, 4, 3 and 3 the sum is
  // 100 + 225 = 325, and 60 times that is 19,500 provisions.
  const yieldOf = houses.reduce(
    (sum, house) => sum + 10 * house + 15 * levelOf(player, Building.houses, house),
    0,
  );
  pass(1);
  cityModel()!.doGetGovernment();
  await vi.waitFor(() => expect(provisions()).toBeGreaterThan(before.provisions));
  expect(provisions()).toBe(before.provisions + 60 * yieldOf);
  expect(troops()).toBe(before.troops + 60 * 60);
});

test('books are studied and arts are trained for the strength of the whole line-up', async () => {
  const strength = (): number => profileOf(player).battleNum;
  await open();
  await tap('College', '进入');
  await see('1级《六韬·虎韬》');
  await tap('研读');
  await see('1/5阶');
  const [food, weak] = [provisions(), strength()];
  screen.tap('研读', 2);
  await see('2/5阶');
  screen.pass(1000);
  expect(provisions()).toBe(food - 80);
  expect(strength()).toBeGreaterThan(weak);
  // At step 2 of 5 the breakthrough button shows only because enough copies are owned; otherwise
  // it would wait for the last step.
  await tap('突破');
  await see('2级《六韬·虎韬》');
  await tap('beside', 'Training', '进入');
  await see('疾行术');
  const soldiers = troops();
  await tap('Upgrade');
  await see('攻击：3');
  expect(troops()).toBe(soldiers - 50);
  await tap('beside');
});

test('the bookseller sells each book a few times a day', async () => {
  await open();
  await tap('College', '书市');
  await see('可购次数：3');
  const model = cityModel()!;
  const first = model.collegeShop!.shops[0]!.bookId;
  for (const left of [2, 1, 0]) {
    model.doGetCollegeShopBuy(first);
    await see('恭喜获得');
    await tap('beside');
    await see(`可购次数：${left}`);
  }
  const before = provisions();
  // Asking the model directly goes past the check in the item's buy(), which would stop a fourth
  // purchase before any request.
  model.doGetCollegeShopBuy(first);
  await vi.waitFor(() => expect(game.said).toContain('本期的购买次数已用完'));
  expect(provisions()).toBe(before);
  await tap('beside');
});

test('a book of the bag is taught once; what is left of it stays there', async () => {
  const BOOK = 13306;
  // The entry is looked up afresh at each call, so the count compared is the one after the latest
  // answer.
  const stack = () => DataManager.Directs.find(({ itemId }) => itemId === BOOK)!;
  const { pid, num } = stack();
  GlobalModel.instance.doGetUseDirect(pid, 1);
  await vi.waitFor(() => expect(stack().num).toBe(num - 1));
  await see('学习成功');
  await tap('确定', 'beside');
  GlobalModel.instance.doGetUseDirect(pid, 1);
  await vi.waitFor(() => expect(game.said).toContain('书院已有此书，多余的可用来突破'));
  expect(stack().num).toBe(num - 1);
  await open();
  await tap('College', '进入', '盾防战术');
  await see('1级《守边策》');
});

test('the strategy guide tells how high the hall and all books stand', async () => {
  await after('getPlayScoreInfoSuccessEvent', () => GlobalModel.instance.doPlayerScoreInfo());
  const { playerScoreInfo } = GlobalModel.instance;
  // Seven books with a level total of 8 fit six at level 1 and the one broken through to level 2
  // earlier.
  expect(playerScoreInfo).toMatchObject({ cityMainLevel: 7, academyTacticsLevel: 8, academyTacticsNum: 7 });
});
