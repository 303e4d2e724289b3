import { expect, test } from 'vitest';
import { MonsterPopup } from '#controls/dialogs/MonsterPopup';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { profileOf } from '#server/core/profile';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startFeature } from '../../../../test/feature';
import { until } from '../../../../test/gameServer';

test('the lord of a floor is presented, and a story told before and after the fight', async () => {
  const { screen, tapAll } = await startFeature(
    (player) => {
      startGrownPlayer(player);
      profileOf(player).floor_star = 9;
    },
    ...(['HangupThree', 'Battle'] as const),
  );
  // In long steps: reading the screen at each frame of a fight would take most of the time.
  const see = (text: string): Promise<unknown> =>
    until(() => {
      screen.pass(400);
      return screen.texts().includes(text);
    });
  // Nothing else greets the player.
  DataManager.PuList = [];
  ModuleManager.openByClass('HangupThree', undefined, true, false, false);
  await see('免费');
  tapAll('免费');
  await see('点击空白处关闭');
  screen.pass(400);
  tapAll('点击空白处关闭', '挑战');
  await see('前面就是涿郡的中军大帐，守将亲自压阵。');
  tapAll('DialogueFrame');
  await see('擒贼先擒王，末将愿打头阵！');
  tapAll('DialogueFrame');
  await until(() => MonsterPopup.current() !== undefined);
  screen.pass(400);
  // Its presentation hides the buttons below, so they take no taps.
  expect(() => screen.tap('开始战斗')).toThrow();
  screen.pass(4000);
  expect(MonsterPopup.current()).toBeUndefined();
  tapAll('开始战斗');
  await see('跳过');
  tapAll('跳过');
  await see('下一关');
  tapAll('下一关');
  await see('涿郡太平了。黄巾大营就在前方，主公保重。');
  // What the floor brings waits until the story is told.
  screen.pass(4000);
  expect(screen.texts()).not.toContain('已通过本关，获得以下奖励');
  tapAll('DialogueFrame');
  await see('已通过本关，获得以下奖励');
});
