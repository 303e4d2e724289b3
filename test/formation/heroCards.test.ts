/*
 * Taps through hero cards on a game screen and checks what becomes of the heroes. One game is
 * started for all tests, and they run in order on that shared player and screen, so the first
 * three close their pages again with taps on 'beside'. Those three open a card through
 * details.item and compare the screen with the client's DataManager. The fourth feeds the line-up
 * page with answers built by hand, and the last reads the server's cards directly.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { ResourceValue, RoleValue } from '#data/messages/common';
import { HeroValue } from '#data/messages/hero';
import { CheckPlayerInfoResponse, HeroCheckInfo } from '#data/messages/leaderboard';
import { StoneNewValue } from '#data/messages/stone';
import { ResourceType } from '#data/ResourceType';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { heroCardsOf } from '#server/belongings/heroCards';
import { heroesOf, plainRates } from '#server/belongings/heroes';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { regulars } from '#server/players/strangers';
import { findTapPoint } from '../../src/inspect/tap';
import { startFeature } from '../feature';
import { details } from '#controls/items/details';
import { LineupPreView } from '#controls/heroes/LineupPreView';

let game: Awaited<ReturnType<typeof startFeature>>;
beforeAll(async () => {
  game = await startFeature((player) => {
    startGrownPlayer(player);
    const [, second, third] = heroesOf(player).heroes;
    // Level 70 leaves this hero no room below the own one, which the third test needs; the 83 on
    // the next line leaves the seals something to fill up.
    second!.level = 70;
    third!.upRate = 83;
  }, 'Formation');
});

it('raises a hero from its card: seals fill the chance up, and a double tap costs one level', async () => {
  const { heroValue } = DataManager.Heros[2]!;
  const { pid, id, level } = heroValue!;
  details.item(new ResourceValue({ bid: ResourceType.HeroBid, id, tid: pid }));
  await game.see('武将详情');
  // The first tap leads from the card to the page that raises the hero. With the chance at 100%,
  // the level gained below does not hang on luck.
  game.tapAll('升级', '使用官印', '+10', '使用');
  await game.see('成功率 100%');
  game.screen.tap('升级', 2);
  await game.see(`Lv.${level + 1}`);
  expect(heroValue!.level).toBe(level + 1);
  game.tapAll('beside', 'beside');
});

it('goes on raising a hero for as long as the button is held, up to the level of the own one', async () => {
  const { heroValue } = DataManager.Heros[3]!;
  const { pid, id, level } = heroValue!;
  const { level: highest } = DataManager.Heros[0]!.heroValue!;
  details.item(new ResourceValue({ bid: ResourceType.HeroBid, id, tid: pid }));
  await game.see('武将详情');
  game.tapAll('升级');
  const { stage } = game.screen;
  const { x, y } = findTapPoint(stage, '升级')!;
  stage.pointerDown(x, y);
  // Each try lets 100 more pass on the screen while the pointer stays down.
  await vi.waitFor(() => {
    game.screen.pass(100);
    expect(heroValue!.level).toBe(highest);
  });
  // The button is still held: going on now would ask for a level above the own hero's and bring
  // the refusal checked below.
  game.screen.pass(1000);
  stage.pointerUp(x, y);
  expect(highest).toBeGreaterThan(level + 1);
  expect(game.said).not.toContain('武将等级不能超过主将');
  game.tapAll('beside', 'beside');
});

it('keeps heroes below the own one, and shows kinds of heroes without buttons', async () => {
  const { pid, id } = DataManager.Heros[1]!.heroValue!;
  const show = async (tid: number) => {
    details.item(new ResourceValue({ bid: ResourceType.HeroBid, id, tid }));
    await game.see('武将详情');
  };
  await show(pid);
  game.tapAll('升级', '升级', 'beside', 'beside');
  expect(game.said).toContain('武将等级不能超过主将');
  // A reward names its quality where other values name a hero.
  await show(5);
  expect(game.screen.texts()).not.toContain('升级');
  game.tapAll('beside');
});

it('shows the line-up of the player who was asked for, hero by hero on the same page', () => {
  const stone = (pos: number, level: number) => new StoneNewValue({ stoneId: 50_107, pos, level, hp: 100 });
  const answer = (id: number, ...heros: Partial<HeroCheckInfo>[]): void => {
    const role = new RoleValue({ id, nickname: `玩家${id}` });
    DataManager.Leaderboard = new CheckPlayerInfoResponse({
      role,
      heros: heros.map((hero) => new HeroCheckInfo(hero)),
    });
    GlobalModel.instance.dispatchEvent('LeaderboardGet');
  };
  // The id doubles as the life points, so 10247 is shown as 1万.
  const hero = (id: number) => new HeroValue({ id, hp: id });
  vi.spyOn(GlobalModel.instance, 'doCheckInfo').mockReturnValue();
  LineupPreView.Show(900_001, '吕布');
  // The page was opened for 900001, so an answer about 900002 has to be ignored.
  answer(900_002, { heroValue: hero(10_229) });
  expect(game.screen.texts()).not.toContain('玩家900002');
  // Levels 1 and 3 add up to 1.4 + (1.4 + 2 × 0.28) = 3.36%, and to 100 + 100 = 200 life.
  const stonenewValue = [stone(6, 1), stone(2, 3)];
  answer(900_001, { heroValue: hero(10_247), stonenewValue }, { heroValue: hero(10_229) });
  expect(game.screen.texts()).toContain('生命：1万');
  game.tapAll('符石');
  // 1.4% at first, and 0.28% for each level more.
  expect(game.screen.texts()).toEqual(expect.arrayContaining(['生命：200', '暴击：3.36%', '1级', '3级']));
  game.tapAll('曹操+0');
  // This hero came without stones: six empty places, and sums that do not keep the other hero's
  // 200.
  expect(game.screen.texts().filter((text) => text === '未佩戴')).toHaveLength(6);
  expect(game.screen.texts()).toContain('生命：0');
});

it('counts the stones of invented players among the rates of their heroes', () => {
  const [best] = heroCardsOf(game.player.world, regulars[0]!.id);
  expect(best!.stonenewValue).toHaveLength(6);
  expect(best!.heroValue!.critRate).toBeGreaterThan(plainRates.critRate);
});
