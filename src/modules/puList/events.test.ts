/*
 * Plays the activities through the real screens against a test server: open a page, tap captions,
 * read the texts and compare them with the server's own state. One game is started for the whole
 * file, so gold, days and turns carry over from test to test, and so does the clock, which only
 * moves on by hours when told. After such a jump, askAgain makes the open page fetch its Data
 * anew.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { masterOrder } from '#content/items';
import { goTo } from '#controls/goTo';
import { global } from '#data/addresses/global';
import { itemOf, ownedOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { heroesOf } from '#server/belongings/heroes';
import { capacitiesOf } from '#server/belongings/things';
import { pass } from '#server/core/clock';
import { handlerOf } from '#server/core/handlers';
import { profileOf } from '#server/core/profile';
import { winFloor } from '#server/floors';
import { invitedBy } from '#server/modules/globalPlayer';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startNewPlayer } from '#server/players/newPlayer';
import { wire } from '../../../test/wire';
import { startFeature } from '../../../test/feature';
import { until } from '../../../test/gameServer';
import { route } from './turntable/route';

let game: Awaited<ReturnType<typeof startFeature>>;
beforeAll(async () => {
  game = await startFeature(startGrownPlayer, 'PuList', 'Courtesy');
  // Adverts can be played on this platform. The advert test switches to another one for a moment
  // and has to switch back.
  GameConfig.LOGIN_PLATFORM = 'temp_pc';
});

const texts = (): readonly string[] => game.screen.texts();
const gold = (): number => DataManager.userValue.gold;
const redOf = (id: number) => DataManager.PuList?.find(({ activityId }) => activityId === id)?.red;
/**
 * Waits for a text of the page, so that what follows doesn't tap a page that is still empty.
 */
const open = async (id: number, text: string): Promise<void> => {
  goTo('PuList', id);
  await game.see(text);
};
/** Reads what was won, and closes it. */
const enjoy = async (): Promise<void> => {
  await game.see('点击空白处关闭');
  game.tapAll('beside');
};
/**
 * Only returns once the win was shown and closed, so turns can follow each other without
 * overlapping.
 */
const turn = async (caption: string): Promise<void> => {
  game.tapAll(caption);
  await enjoy();
};

// The expected steps are four rounds plus target minus start: 7 - 3 + 40 = 44 and 3 - 3 + 40 = 40.
// The last case has two legs, 1 - 14 + 56 = 43 and, from slot 1 back to itself, 56.
test.each([
  { slots: 10, from: 3, to: [7], steps: 44 },
  { slots: 10, from: 3, to: [3], steps: 40 },
  { slots: 14, from: 14, to: [1, 1], steps: 43 + 56 },
])('from slot $from of $slots the highlight goes to $to', ({ slots, from, to, steps }) => {
  const way = route(slots, from, to);
  expect(way).toHaveLength(steps);
  expect(way.filter(({ lands }) => lands).map(({ slot }) => slot)).toEqual(to);
  expect(way[0]!.wait).toBe(0);
  // The last step has to wait longer than the one nine steps earlier, so the highlight slows down
  // before it rests.
  expect(way.at(-1)!.wait).toBeGreaterThan(way.at(-10)!.wait);
});

test('every day of signing in brings its reward, until all eight are claimed', async () => {
  await open(1023, '0/8');
  for (let day = 1; day <= 8; day += 1) {
    game.tapAll('领取');
    await enjoy();
    await game.see(`${day}/8`);
    // Compares whole texts, so the caption of a claimed day doesn't count as a hit.
    expect(texts()).not.toContain('领取');
    pass(24);
    GlobalModel.instance.dispatchEvent('askAgain');
    // After the eighth day there is nothing left to wait for.
    if (day < 8) await game.see('领取');
  }
  expect(redOf(1023)).toBe(0);
});

test('the ring turns for gold, shows at a tap where it rests, and gives also to who leaves it', async () => {
  await open(1019, '30元宝');
  const before = profileOf(game.player).gold;
  game.tapAll('转1次');
  await game.see('点击转盘，直接看结果');
  // While the ring is still turning, the win must not be given away.
  expect(texts()).not.toContain('点击空白处关闭');
  game.tapAll('Skip');
  await enjoy();
  expect(gold()).toBe(profileOf(game.player).gold);
  // One turn costs 30. The three sums stand for no gold won, 50 won (-30 + 50 = 20) and 300 won
  // (-30 + 300 = 270).
  expect([before - 30, before + 20, before + 270]).toContain(gold());

  game.tapAll('转1次');
  await game.see('点击转盘，直接看结果');
  // Leaves the page in the middle of a turn; the win has to appear above the other page all the
  // same.
  goTo('PuList', 1057);
  await enjoy();
  await open(1019, '已转2次');

  game.tapAll('SelectA');
  // Two single turns came before, so ten more make 12 and then 22, which is past the 20 that the
  // reward below asks for.
  for (const made of [12, 22]) {
    await turn('转10次');
    await game.see(`已转${made}次`);
  }
  game.tapAll('Track');
  await game.see('转动20次');
  game.tapAll('领取');
  await enjoy();
  expect(texts()).toContain('已领取');
});

test('a ring whose turn was refused or lost can be turned again', async () => {
  await open(1019, '30元宝');
  // Read from the page, so this test doesn't depend on how many turns were made before it.
  const turns = Number(/已转(\d+)次/.exec(texts().join())![1]);
  const profile = profileOf(game.player);
  const { gold: owned } = profile;
  profile.gold = 0;
  game.tapAll('转1次');
  await game.see('前往充值');
  game.tapAll('beside');
  profile.gold = owned;
  game.tapAll('SelectA');
  await turn('转1次');

  const { gold: before } = profile;
  // The tap reaches the server, which the changed gold proves, but its answer gets lost. The win
  // must be shown nevertheless.
  await game.loseAnswer(
    () => game.screen.tap('转1次'),
    () => profile.gold !== before,
  );
  await enjoy();
  await turn('转1次');
  // Three turns count: the one after the refusal, the one whose answer was lost and the last. The
  // refused one doesn't.
  await game.see(`已转${turns + 3}次`);
});

test('earned turns are used up, and money brings more of them', async () => {
  await open(1076, '每天、每级VIP、每充值30元，各得1次');
  game.tapAll('SelectA');
  const left = () => Number(/剩余(\d+)次/.exec(texts().join())![1]);
  while (left() > 0) {
    const before = left();
    await turn('转1次');
    await game.see(`剩余${before - 1}次`);
  }
  game.tapAll('转1次');
  // Taking the messages out empties the list, so a later check sees only what was said after this.
  expect(game.said.splice(0)).toEqual(['转动次数不足']);

  await open(1077, '0元/100元');
  // 128 pays for one turn at 100 and leaves 28 towards the next, which is why the page says 28 of
  // 100 and a single turn uses up what there is.
  GlobalModel.instance.doRecharge('4', 128, 0);
  await game.see('确认支付');
  game.tapAll('确认支付');
  await enjoy();
  await game.see('28元/100元');
  game.tapAll('SelectA');
  await turn('转1次');
  await game.see('剩余0次');
});

test('an advert pays for turns, and the next one has to wait', async () => {
  await open(1082, '剩余10次');
  game.tapAll('SelectA');
  GameConfig.LOGIN_PLATFORM = 'web_pc';
  game.tapAll('转5次');
  expect(game.said.splice(0)).toEqual(['暂时没有可以播放的广告']);
  GameConfig.LOGIN_PLATFORM = 'temp_pc';
  // Each advert pays for five turns: 10 becomes 5, then 0.
  for (const left of [5, 0]) {
    await turn('转5次');
    await game.see(`剩余${left}次`);
    // Tapped while the wait still runs: this must neither turn nor complain.
    game.tapAll('转1次');
    expect(game.said).toEqual([]);
    // A tenth of an hour, six minutes, is enough for the wait to end.
    pass(0.1);
    GlobalModel.instance.dispatchEvent('askAgain');
    await until(() => !texts().some((text) => text.includes('可再次转动')));
  }
  game.tapAll('转1次');
  expect(game.said.splice(0)).toEqual(['转动次数不足']);
});

test('the cornucopia gives back more than it took, until the day is used up', async () => {
  await open(1040, '今日剩余次数：5');
  for (const price of [50, 100, 200, 400, 800]) {
    await game.see(`本次投资需要${price}元宝`);
    const before = gold();
    // Messages are held back from here and handed over by hand, to catch the moment when the win
    // is shown but the next price isn't known yet.
    wire.isHeld = true;
    game.screen.tap('投资');
    await vi.waitFor(() => {
      wire.deliver();
      game.screen.pass(20);
      expect(texts()).toContain('点击空白处关闭');
    });
    // What the next one takes has not been told yet.
    game.screen.pass(600);
    // This second tap comes too early and must not invest again, or the gold would fall out of the
    // range checked below.
    game.tapAll('beside', '投资');
    wire.release();
    expect(gold()).toBeGreaterThan(before);
    // The gain is at most a fifth of the price: up to 10 for 50, up to 160 for 800.
    expect(gold()).toBeLessThanOrEqual(before + price / 5);
  }
  await game.see('今日投资已全部完成，明天再来');
  expect(redOf(1040)).toBe(0);
});

test('two players invite each other, and each friend pays once for every level', async () => {
  const { player } = game;
  const friend = player.world.addPlayer();
  startNewPlayer(friend, { nickname: '好友甲', sex: 1, role: 1 });
  GlobalModel.instance.doPlayerName(DataManager.userValue.nickname, 0, friend.id);
  const { dest, cmd } = global.playerName;
  const names = { name: '好友甲', fashionId: 0, recCode: player.id };
  // The friend has no screen of its own, so its message, with this player as the one who invited,
  // is given straight to the handler.
  handlerOf(dest, cmd)!.answer(names as never, friend as never);

  await open(1071, '已推荐好友：1');
  expect(texts()).toContain(String(player.id));
  game.tapAll('领取');
  await enjoy();
  await game.see('1/10');
  expect(texts()).not.toContain('领取');
  game.tapAll('已推荐好友');
  expect(texts()).toContain('好友甲');

  expect(invitedBy(friend)).toEqual([player]);
});

test('a rare hero comes at the latest when the limited draw says so', async () => {
  await open(1078, '再招40次内必得限时名将');
  // Room for heroes is raised on the server and in the client alike, since forty draws have to fit
  // in.
  capacitiesOf(game.player)[2] = DataManager.HeroMaxNum = 300;
  const rare = ['吕布', '赵云', '诸葛亮', '周瑜', '曹操'];
  const before = heroesOf(game.player).heroes.length;
  for (const made of [10, 20, 30, 40]) {
    game.tapAll('招募十次');
    await game.see('恭喜获得');
    game.tapAll('beside', 'beside');
    await game.see(`已招募次数：${made}`);
  }
  // New heroes are at the end of the list, so cutting off the earlier count leaves just those
  // drawn here.
  const drawn = heroesOf(game.player).heroes.slice(before);
  expect(drawn).toHaveLength(40);
  expect(drawn.some(({ id }) => rare.includes(itemOf({ bid: 7, id })!.name))).toBe(true);
});

test('a complete team, the gold of won floors and staying online are paid once', async () => {
  await open(1058, '草莽英豪');
  const orders = ownedOf({ bid: 6, id: masterOrder });
  // The first tap opens the popup with the team's rewards, the second one claims in it.
  game.tapAll('领取', '领取');
  await enjoy();
  // The idle fight may have found more of them meanwhile.
  expect(ownedOf({ bid: 6, id: masterOrder })).toBeGreaterThanOrEqual(orders + 4);

  await open(1063, '200/200');
  const before = gold();
  game.tapAll('领取元宝');
  await enjoy();
  await game.see('0/200');
  expect(gold()).toBe(before + 200);
  game.tapAll('领取元宝');
  expect(game.said.splice(0)).toEqual(['还没有元宝，先去闯关吧']);
  // A floor is won above the open page.
  winFloor(game.player);
  // Tells the open page that something was won, upon which the floor shows as 5 gold.
  GlobalModel.instance.dispatchEvent('gained');
  await game.see('5/200');

  await open(1065, '在线奖励');
  // The minutes are waits from one reward to the next, not times since the start; pass takes
  // hours, hence the division.
  for (const minutes of [1, 5, 15, 30, 60]) {
    pass(minutes / 60);
    GlobalModel.instance.dispatchEvent('askAgain');
    await game.see('领取奖励');
    const owned = gold();
    // An advert doubles the second one.
    game.tapAll(minutes === 5 ? '双倍奖励' : '领取奖励');
    await enjoy();
    // The second reward is 20 gold, paid twice for the advert.
    if (minutes === 5) expect(gold()).toBe(owned + 2 * 20);
  }
  await game.see('今日奖励已全部领取，明天再来');
  expect(redOf(1065)).toBe(0);
});
