/*
 * Taps its way through the purchase window and the breakdown of gear, then compares the texts on
 * the screen with the client's DataManager and the server's profile. The tests share one player
 * and build on each other: purchases add up, and the last test begins by closing the reward window
 * that the one before left open. Screen time moves only through screen.pass, so waiting for the
 * server means passing time between looks.
 */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { BreakdownPopup } from '#controls/breakdown/BreakdownPopup';
import { GuidePopup } from '#controls/GuidePopup';
import { BuyGoodsView } from '#controls/purchase/BuyGoodsView';
import type { Offer } from '#controls/breakdown/offers';
import { MoneyAlert } from '#controls/sources/MoneyAlert';
import { connectSpeaker } from '#controls/speech';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { profileOf } from '#server/core/profile';
import type { Player } from '#server/core/state';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { loadContent } from '../content';
import { type GameServer, startGameServer, until } from '../gameServer';
import { Screen } from '../screen';
import { wire } from '../wire';
import { enterGame } from './player';

let server: GameServer;
let screen: Screen;
let player: Player;

beforeAll(async () => {
  await loadContent();
  screen = new Screen();
  connectSpeaker();
  server = await startGameServer();
  await server.connect();
  player = await enterGame(startGrownPlayer);
});
afterAll(() => server.close());
// Gives what the test before left on the screen time to run out.
beforeEach(() => screen.pass(3000));

/** Waits for an answer of the server, and for what it opens. */
async function sees(text: string): Promise<void> {
  await until(() => {
    // Without this step the screen would stand still between two looks and the text might not
    // appear.
    screen.pass(20);
    return screen.texts().includes(text);
  });
  screen.pass(1500);
}

it('buys once what was tapped twice, at the price of the chosen count', async () => {
  const { gold } = DataManager.userValue;
  // One of five is bought already, which leaves the 4 shown below.
  BuyGoodsView.Show(2, 1);
  screen.pass(400);
  expect(screen.texts()).toContain('剩余可购次数：4');
  screen.tap('Add');
  // The count is 2 at 280 each, so 560 is due once; a second purchase from the second tap would
  // show in the gold.
  screen.tap('Buy', 2);
  await sees('购买成功');
  expect(screen.texts()).toContain('x2');
  expect(gold - DataManager.userValue.gold).toBe(560);
  screen.tap('购买成功');
  // Bought without the window: the third piece brings the total to 3 x 280 = 840, and the screen
  // stays empty.
  GlobalModel.instance.doGetBuyShop(2, 1, 1);
  await until(() => gold - DataManager.userValue.gold === 840);
  screen.pass(400);
  expect(screen.texts()).toEqual([]);
});

it('gives away one piece while a lesson leads to the shop', async () => {
  const { gold, ext_First: firsts } = DataManager.userValue;
  // Step and flag are set on the server as well as on the client, since both are checked to have
  // dropped the flag after the purchase.
  profileOf(player).step_point = 13401;
  profileOf(player).ext_First[4] = firsts[4] = 1;
  GuidePopup.instance.isShow = true;
  BuyGoodsView.Show(2, 3);
  screen.pass(400);
  expect(BuyGoodsView.current()!.Price.text).toBe('0');
  // Two pieces with one of them free cost 280. The price of 0 above was for the first alone.
  screen.tap('Add');
  screen.tap('Buy');
  await sees('购买成功');
  GuidePopup.instance.isShow = false;
  expect([gold - DataManager.userValue.gold, firsts[4], profileOf(player).ext_First[4]]).toEqual([280, 0, 0]);
  screen.tap('购买成功');
});

it('sells nothing when nothing is left, or too little gold', () => {
  const { gold } = DataManager.userValue;
  // Runs without a single await, so no answer of the server can come in between: the client
  // refuses by itself.
  const tryToBuy = (bought: number): string[] => {
    BuyGoodsView.Show(2, bought);
    screen.pass(400);
    screen.tap('Buy');
    screen.pass(400);
    return screen.texts();
  };
  expect(tryToBuy(5)).toContain('购买次数不足');
  // One less than the price of a piece. The client's own number is changed and put back
  // afterwards.
  DataManager.userValue.gold = 279;
  expect(tryToBuy(0)).toContain('元宝不足');
  DataManager.userValue.gold = gold;
  MoneyAlert.Hide();
  BuyGoodsView.Hide();
});

it('gives up precious gear only after it was asked twice, and once', async () => {
  const owned = DataManager.Equips.length;
  BreakdownPopup.Show(1);
  screen.pass(1000);
  screen.tap('BtnXj');
  screen.pass(400);
  expect(screen.texts()).toContain('请先选择装备');

  screen.tap('金色');
  screen.pass(1000);
  screen.tap('快速放入');
  // Counted while the pieces are still in the list; afterwards it is compared with what is missing
  // from Equips.
  const chosen = BreakdownPopup.current()!.BorList.array.filter((offer) => (offer as Offer).isChosen).length;
  screen.tap('BtnXj');
  await sees('装备分解');
  screen.tap('BtnXj', 2);
  screen.pass(400);
  expect(screen.texts()).toContain('确定(4)');

  // The button counts down from 4 seconds. Both the clock and the screen's time are moved by as
  // much, after which it reads plain 确定 and can be tapped.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 4000 });
  screen.pass(4000);
  vi.useRealTimers();
  // Two taps, yet only the chosen pieces may be gone.
  screen.tap('确定', 2);
  await sees('获得以下资源');
  expect(owned - DataManager.Equips.length).toBe(chosen);
  expect(screen.texts()).toContain('已放入装备：0/15');
});

it('gives up what is chosen now, not what was when the player asked', async () => {
  // Takes the unlocked pieces of one quality from the list on display, so the matching tab must be
  // open when it is called.
  const spare = (quality: number): number[] =>
    BreakdownPopup.current()!.BorList.array.flatMap((offer) => {
      const { pid, isLocked, quality: own } = offer as Offer;
      return own === quality && !isLocked ? pid : [];
    });
  const owned = (pids: readonly number[]): number =>
    DataManager.Equips.filter(({ pid }) => pids.includes(pid)).length;
  screen.tap('获得以下资源');
  screen.pass(1000);
  screen.tap('紫色');
  const kept = spare(4);
  screen.tap('快速放入');
  // Holds the traffic back, so that the player can change the choice from purple to blue between
  // the question and its answer.
  wire.isHeld = true;
  screen.tap('BtnXj');
  screen.pass(100);
  screen.tap('蓝色');
  const chosen = spare(3);
  screen.tap('快速放入');
  wire.release();
  await sees('分解装备后可获得以下资源');
  screen.tap('BtnXj');
  await sees('获得以下资源');
  // Purple gear is untouched. Of the blue at most 15 go, the number of places: 20 would leave 5,
  // and 10 would leave none.
  expect([owned(kept), owned(chosen)]).toEqual([kept.length, Math.max(chosen.length - 15, 0)]);
  // With either list empty the comparison above would prove nothing.
  expect(Math.min(kept.length, chosen.length)).toBeGreaterThan(0);
});
