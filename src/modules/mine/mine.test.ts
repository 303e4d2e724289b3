/*
 * Plays the Mine screen against a game server in the same process and checks that the screen, the
 * letters, the spoken messages and the balances agree with what the server holds. One grown
 * player, a second player and their world are set up once and shared, so holdings, gold and the
 * clock carry over from test to test. Tests that need an empty mine therefore free it first. Time
 * moves in two ways: pass turns the server clock by hours, while screen.pass runs the timers of
 * the screen by milliseconds.
 */
import { expect, test, vi } from 'vitest';
import { inGold } from '#content/items';
import { mine } from '#data/addresses/mine';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { amountsOf } from '#server/amounts';
import { pass } from '#server/core/clock';
import { profileOf } from '#server/core/profile';
import { fights } from '#server/fights';
import { mailsOf } from '#server/mail';
import { holdingsOf, minesOn, ownMine } from '#server/mines/mines';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { give } from '#server/rewards';
import { startFeature } from '../../../test/feature';
import { lettersTo } from '../../../test/letters';
import { askAs, otherPlayer } from '../../../test/otherPlayer';
import { wire } from '../../../test/wire';
import type { MineModel } from './MineModel';

const { player, said, screen, open, openHastily, see, tapAll } = await startFeature(
  startGrownPlayer,
  'Mine',
  'Battlefield',
);
const { world } = player;
const other = otherPlayer(world, '破阵子');
Object.assign(profileOf(other.player), { level: 40 });

/**
 * Both mines lie on the page that spot points to. The spot itself names the first one, and
 * requests for the second override pagePos with 2.
 */
const [first, second] = minesOn(1, 1);
const spot = { regionId: 1, pageId: 1, pagePos: 1 };
/**
 * Removes the holding straight from the world's record, so the former holder is neither paid nor
 * told. Without an argument it frees the first mine.
 */
const free = ({ id } = first!): void => {
  delete (holdingsOf(world) as Record<number, unknown>)[id];
};
/** What it brings: gold in twelve hours, and silver in a day. */
const [gold, silver] = amountsOf(first!.output).map(({ num }) => num) as [number, number];
const model = () => ModuleManager.getModelByName('Mine') as unknown as MineModel;
/**
 * A fight that the arriving side wins. Returned in place of a real decision, it makes the change
 * of holder independent of the strength of the two players.
 */
const outcome = { won: true, damage: 0, key: '', life: {} };

/** Reads the rewards and closes them. */
async function enjoy(title: string): Promise<void> {
  await see(title);
  tapAll('beside');
}

test('what a mine brings over night is what its holder reads, is told and gets', async () => {
  free();
  // Read before the move, because ownMine answers with the new mine afterwards. The letter about
  // the exchange must carry the output of the old one.
  const { output } = ownMine(player)!.mine;
  open('Mine');
  await see('我的矿场：白银矿');
  tapAll('Mine0');
  await see('占领');
  tapAll('占领');
  // The player leaves another mine for it. Nobody defends it, so no heroes are sent.
  await see('提示');
  const sent = vi.spyOn(model(), 'request');
  tapAll('确定');
  // The pid names the holder that the player believes in, and 0 stands for a free mine. A later
  // test shows that a wrong belief is refused.
  expect(sent).toHaveBeenCalledWith(mine.getOccupyMine, expect.objectContaining({ pid: 0, cpid: '' }));
  await vi.waitFor(() => expect(said).toContain('占领成功'));
  expect(mailsOf(player)[0]).toMatchObject({ title: '更换矿场', info: output });
  await see('我的矿场：赤铜矿');
  tapAll('MyMine');
  await see('护矿');
  tapAll('护矿', '确定');
  await vi.waitFor(() => expect(said.at(-1)).toContain('受到保护'));
  tapAll('beside');
  // A card that brings a tenth more.
  askAs(player, mine.getMineGainOrProtect, { type: 1, itemId: 1 });

  // Nine hours bring 9/12 of the gold and 9/24 of the silver. The card raises only the silver,
  // which makes 0.375 * 1.1 = 0.4125 of a day's amount.
  pass(9);
  open('Mine');
  await see('我的矿场：赤铜矿');
  tapAll('MyMine');
  await see(`元宝 ${(gold * 9) / 12}`);
  const [goldBefore, silverBefore] = [DataManager.userValue.gold, DataManager.userValue.silver];
  // Takes an amount of at least three digits. If there is none, the result is NaN, which fails
  // every comparison below instead of passing unnoticed.
  const silverIn = (words: string): number => Number(/银币 ?(\d{3,})/.exec(words)?.[1]);
  const shown = silverIn(screen.texts().join());
  expect(Math.abs(shown - ((silver * 9) / 24) * 1.1)).toBeLessThan(5);
  tapAll('放弃矿场');
  await enjoy('满载而归');
  expect(DataManager.userValue.gold - goldBefore).toBe((gold * 9) / 12);
  tapAll('战报');
  await see('收矿而归');
  const told = silverIn(screen.texts().find((text) => text.startsWith('你离开赤铜矿，带走'))!);
  // Meanwhile seconds go by, and the heroes bring home some silver, too.
  expect(told - shown).toBeLessThan(5);
  expect(DataManager.userValue.silver - silverBefore - told).toBeLessThan(100);
  tapAll('beside');
});

test('two players take a mine from each other, and both are told', async () => {
  free();
  other.ask(mine.getOccupyMine, { ...spot, pid: 0 });
  const decide = vi.spyOn(fights, 'decide').mockReturnValue(outcome);
  open('Mine');
  await see('破阵子');
  tapAll('Mine0');
  await see('抢夺');
  tapAll('抢夺');
  // The event must not be sent before somebody listens for the end of the battle, or it would be
  // lost and the page would never return.
  await vi.waitFor(() => expect(GlobalModel.instance.hasEventListener('battleFinish')).toBe(true));
  GlobalModel.instance.dispatchEvent('battleFinish', [true]);
  await see('我的矿场：赤铜矿');
  expect(lettersTo(other.player)).toContain('夺走了你的赤铜矿');

  // Somebody else comes while the player thinks about a free mine: no fight begins unasked.
  free(second!);
  await vi.waitFor(() => {
    // The page looks again by itself.
    tapAll('beside');
    screen.pass(5000);
    tapAll('Mine1');
    expect(screen.texts()).toContain('占领');
  });
  tapAll('占领');
  other.ask(mine.getOccupyMine, { ...spot, pagePos: 2, pid: 0 });
  screen.pass(5000);
  await see('抢夺');
  // The question still on screen was asked about a free mine, which has a holder by now. Agreeing
  // must only bring the message about the change, so the count of fights below stays at the one
  // from before.
  tapAll('确定');
  await vi.waitFor(() => expect(said.at(-1)).toContain('易主'));
  expect(decide).toHaveBeenCalledTimes(1);

  pass(1);
  // The same request fails with pid 0 and succeeds with the id of the real holder: a mine is only
  // fought for by someone who knows whose it is.
  expect(() => other.ask(mine.getOccupyMine, { ...spot, pid: 0 })).toThrow('mine_changed');
  other.ask(mine.getOccupyMine, { ...spot, pid: player.id });
  expect(decide.mock.lastCall![1].enemy.nickname).toBe('常胜将军');
  expect(ownMine(player)).toBeUndefined();
  const letter = mailsOf(player).find(({ title }) => title === '矿场失守');
  // One hour has passed since the player took the mine, hence a twelfth of the gold that twelve
  // hours bring.
  expect(letter?.info).toContain(`9,99902,${gold / 12}|`);
  // The screen looks again by itself.
  await see('我的矿场');
  await see('破阵子');
  // Watched from just before closing. Twenty seconds are four times the step after which the open
  // page looked again, so a timer that outlived the screen would show up here.
  const asked = vi.spyOn(model(), 'doGetMine');
  tapAll('BtnClose');
  screen.pass(20_000);
  expect(asked).not.toHaveBeenCalled();
});

test('who looks at the own mine while somebody takes it sees the new holder, or that it is gone', async () => {
  vi.spyOn(fights, 'decide').mockReturnValue(outcome);
  // Ends with the player's own mine open on screen although the other player has just taken it.
  // Freeing the mine first lets it run twice, as the first run leaves it with the other player.
  const lookAtOwn = async (): Promise<void> => {
    free();
    askAs(player, mine.getOccupyMine, { ...spot, pid: 0 });
    open('Mine');
    await see('我的矿场：赤铜矿');
    // The page that is shown, and asked for again, is another one.
    tapAll('RightMove');
    await expect.poll(() => model().mine?.pageInfo[0]?.pageId).toBe(2);
    tapAll('MyMine');
    await see('放弃矿场');
    other.ask(mine.getOccupyMine, { ...spot, pid: player.id });
  };
  await lookAtOwn();
  // Here the page has time to look again and swaps the window for that of the new holder. In the
  // second round the player taps first, and learns of the change from the refused request.
  screen.pass(5000);
  await see('抢夺');
  expect(screen.texts()).not.toContain('放弃矿场');
  tapAll('beside');

  await lookAtOwn();
  tapAll('放弃矿场');
  await vi.waitFor(() => expect(said.at(-1)).toContain('易主'));
  await see('我的矿场');
  expect(screen.texts()).not.toContain('放弃矿场');
});

test("the day's ranking pays without a look at the mines", () => {
  // Mine is not opened in this test. After a day has passed, an ordinary gift of one gold is
  // enough for the ranking letter to be in the mail.
  pass(24);
  give(player, inGold(1));
  expect(mailsOf(player).map(({ title }) => title)).toContain('矿场排行奖励');
});

test('each further attack costs more, and what the player was told', async () => {
  // The button is tapped before the model has heard from the server, so no price is known yet and
  // no question may appear.
  expect(openHastily('Mine', 'AddOccupyTimes')).not.toContain('购买次数');
  await expect.poll(() => model().isTold).toBe(true);
  for (let bought = 0, last = 0; bought < 3; bought += 1) {
    const before = DataManager.userValue.gold;
    tapAll('AddOccupyTimes');
    const told = Number(/花费(\d+)元宝/.exec(screen.texts().join())?.[1]);
    expect(told).toBeGreaterThan(last);
    screen.tap('确定');
    screen.pass(300);
    // The answer that makes the next one dearer is still on its way.
    screen.tap('AddOccupyTimes');
    screen.pass(100);
    expect(screen.texts()).not.toContain('购买次数');
    // Meanwhile the heroes bring home a little gold.
    await expect.poll(() => Math.abs(before - DataManager.userValue.gold - told)).toBeLessThan(10);
    last = told;
  }
  // The answer to an earlier purchase, lost with the connection, comes while the question stands.
  tapAll('AddOccupyTimes');
  const { buyNum } = model().mine!;
  // Buys behind the open question, which now shows an outdated price. Agreeing to it must not
  // spend anything but ask again with the new price. The gold may still grow through the heroes,
  // hence the comparison with at least the earlier amount.
  model().doGetBuyOccupyTimes();
  await expect.poll(() => model().mine!.buyNum).toBe(buyNum + 1);
  const { gold } = DataManager.userValue;
  tapAll('确定');
  await see('花费500元宝，购买1次抢夺机会？');
  expect(DataManager.userValue.gold).toBeGreaterThanOrEqual(gold);
  // A new day brings free ones a moment before the player agrees.
  pass(24);
  tapAll('确定');
  await vi.waitFor(() => expect(model()).toMatchObject({ isTold: true, mine: { buyNum: 0 } }));
  expect(model().isAsking(mine.getBuyMineOccupyTimes)).toBe(false);
});

test('a mine that was taken just now is not left unasked', async () => {
  // Earlier tests may have left the player with some mine. With none held and both mines free,
  // nothing but the case under test can bring up the question.
  const own = ownMine(player);
  if (own) free(own.mine);
  free();
  free(second!);
  open('Mine');
  await see('无人占领');
  // Nor one whose fight the player still watches.
  const isOn = vi.spyOn(model().fight, 'isOn', 'get').mockReturnValue(true);
  tapAll('Mine0');
  await see('占领');
  tapAll('占领');
  expect(screen.texts()).toContain('提示');
  isOn.mockRestore();
  tapAll('取消');
  // The first test already heard the same success message, so the wait below would end at once on
  // the old entry.
  said.length = 0;
  // Answers are now handed over one delivery at a time, and the loop stops as soon as the success
  // is heard. Whatever follows it is still held back when the second mine is tapped, and the
  // player must be asked nevertheless.
  wire.isHeld = true;
  tapAll('占领');
  await vi.waitFor(() => {
    wire.deliver();
    expect(said).toContain('占领成功');
  });
  tapAll('Mine1', '占领');
  expect(screen.texts()).toContain('提示');
  wire.release();
  tapAll('取消');
  expect(ownMine(player)!.mine).toBe(first);
});
