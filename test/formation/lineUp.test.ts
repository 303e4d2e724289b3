import { beforeAll, expect, it } from 'vitest';
import { amount } from '#content/items';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { FormationSelectPopup } from '#modules/formation/FormationSelectPopup';
import { SocketConnection } from '#network/SocketConnection';
import { addHero, currentTeam, heroesOf, joinTeam } from '#server/belongings/heroes';
import { profileOf } from '#server/core/profile';
import { startNewPlayer } from '#server/players/newPlayer';
import { give } from '#server/rewards';
import { startFeature } from '../feature';
import { until } from '../gameServer';

const GUANYU = 10_247;
let game: Awaited<ReturnType<typeof startFeature>>;

beforeAll(async () => {
  game = await startFeature(
    (player) => startNewPlayer(player, { nickname: '玄德', sex: 1, role: 1 }),
    'Formation',
    'HangupThree',
  );
  ModuleManager.openByClass('HangupThree', undefined, true, false, false);
  // The window opens by itself.
  await game.see('一键穿戴');
  await game.see('第1关');
  // The first visit of a day begins with gifts.
  await game.see('登录大礼');
  game.tapAll('beside');
});

/** As the bar above the fight tells it. */
const power = (): number => {
  const texts = game.screen.texts();
  return Number(texts[texts.indexOf('战力') + 1]);
};

it('a new player puts a second hero into the team, dresses it, and sees both fight', async () => {
  const alone = power();
  game.tapAll('上阵');
  await game.see('选择武将');
  game.tapAll('上阵');
  // On its card in the window and on the one in the fight above.
  const cards = (): number => {
    game.screen.pass(500);
    return game.screen.texts().filter((text) => text === '周仓').length;
  };
  await expect.poll(cards, { interval: 1 }).toBe(2);
  const together = power();
  game.tapAll('一键穿戴');
  await game.see('铁剑');
  expect([alone, together, power()]).toEqual([314, 408, 474]);

  // It takes as much silver as there is, so the player reads how much.
  const { silver } = profileOf(game.player);
  game.tapAll('一键强化');
  await expect.poll(() => profileOf(game.player).silver).toBeLessThan(silver);
  const spent = silver - profileOf(game.player).silver;
  await expect.poll(() => game.said.at(-1)).toBe(`一键强化成功，消耗银币${spent}`);

  // What is finer replaces what was trained; the player is asked first where that weakens the hero.
  give(game.player, amount('equipment', 30103));
  await until(() => DataManager.Equips.some(({ equipId }) => equipId === 30103));
  DataManager.Equips.find(({ heroPid, attack }) => heroPid && attack)!.attack += 1000;
  game.tapAll('一键穿戴', '穿戴');
  await game.see('青钢剑');
  expect(game.said.at(-1)).toBe('换下的装备可以分解，收回培养花费');
});

it('what is refused is said, and leaves the team as it was', async () => {
  const before = JSON.stringify([currentTeam(game.player), heroesOf(game.player).heroes]);
  game.tapAll('升级');
  await expect.poll(() => game.said.at(-1)).toBe('武将等级不能超过主将');
  game.tapAll('一键穿戴');
  await expect.poll(() => game.said.at(-1)).toBe('没有更好的装备');
  game.tapAll('玄德', '一键强化');
  expect(game.said.at(-1)).toBe('请先为武将穿戴装备');
  game.tapAll('玄德');
  expect(game.said.at(-1)).toBe('主将须亲自上阵');
  game.tapAll('上阵');
  expect(game.said.at(-1)).toBe('没有空闲的武将');
  expect(JSON.stringify([currentTeam(game.player), heroesOf(game.player).heroes])).toBe(before);
});

it('what was lost with the connection is as before or done, in the window and in the fight above', async () => {
  game.tapAll('布阵');
  game.player.session!.close();
  await until(() => !SocketConnection.instance.isConnected);
  game.tapAll('玄德+0', '周仓+0');
  // The server had agreed to another hero, but the answer never came. The game enters again by itself.
  const { up } = currentTeam(game.player);
  joinTeam(game.player, addHero(game.player, GUANYU).pid, up.findLastIndex((pid) => pid > 0) + 1);
  const cards = (): string[] => {
    game.screen.pass(500);
    return game.screen.texts().filter((text) => ['周仓', '关羽', '关羽+0'].includes(text));
  };
  await expect.poll(cards, { interval: 1 }).toEqual(['关羽', '关羽', '关羽+0']);
  const { positions } = currentTeam(game.player);
  expect(DataManager.getCurHeroTeam()!.teamInfo!.teamPosHerosPid).toBe(positions.join());
  FormationSelectPopup.Hide();
});

it('heroes exchange their positions; a refusal puts them back', async () => {
  const { positions } = currentTeam(game.player);
  const [own, companion] = currentTeam(game.player).up.filter((pid) => pid > 0);
  const first = [...positions];
  game.tapAll('布阵', '玄德+0', '关羽+0');
  await expect.poll(() => positions.indexOf(own!)).toBe(first.indexOf(companion!));
  expect(positions.indexOf(companion!)).toBe(first.indexOf(own!));
  const told = (): string | undefined => DataManager.getCurHeroTeam()!.teamInfo!.teamPosHerosPid;
  expect(told()).toBe(positions.join());

  // Meanwhile the hero has left the team on another device.
  positions[positions.indexOf(own!)] = 0;
  game.tapAll('玄德+0', '关羽+0');
  await expect.poll(told).toBe(positions.join());
  expect(game.said.at(-1)).toBe('武将不在队伍中');
});
