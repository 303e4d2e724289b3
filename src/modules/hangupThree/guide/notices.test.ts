import { expect, test } from 'vitest';
import { amount, experience, list } from '#content/items';
import conditions from '#content/tables/JsonOpenConditions';
import { GuidePopup } from '#controls/GuidePopup';
import { hidePage } from '#controls/page';
import { showPopup } from '#controls/popups';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { profileOf } from '#server/core/profile';
import { startNewPlayer } from '#server/players/newPlayer';
import { give } from '#server/rewards';
import { startFeature } from '../../../../test/feature';
import { until } from '../../../../test/gameServer';

/** What opens the challenges. */
const CHALLENGES = 32;

test('whoever reaches a new level reads one thing after the other', async () => {
  const { player, screen, see, tapAll } = await startFeature(
    (newcomer) => {
      startNewPlayer(newcomer, { nickname: '新人', sex: 1, role: 1 });
      profileOf(newcomer).step_point = 0;
    },
    ...(['HangupThree', 'Formation'] as const),
  );
  const all = [
    '恭喜您升级！',
    conditions[CHALLENGES]!.point_out_desc,
    '点击“升级”，用将魂提升武将等级。',
    '前路还长，继续挑战更高的关卡！',
    '长按可拖动悬浮球',
  ];
  const shown = (): string[] => screen.texts().filter((text) => all.includes(text));
  // Nothing else greets the player.
  DataManager.PuList = [];
  ModuleManager.openByClass('HangupThree', undefined, true, false, false);
  give(player, list(amount('resource', experience, 20_000)));
  await see('升级奖励');
  tapAll('点击空白处关闭');
  await see(all[0]!);
  screen.pass(400);
  expect(shown()).toEqual([all[0], all[1]]);
  tapAll('CloseTips');
  expect(shown()).toEqual([all[1]]);
  // Nobody is called away from a page that they have just opened.
  await showPopup('OnlineRewardsPopup');
  screen.pass(4000);
  expect(shown()).toEqual([]);
  hidePage();
  // Of the many lessons that are open now two begin by themselves.
  for (const lesson of [all[2]!, all[3]!]) {
    await until(() => {
      screen.pass(400);
      return screen.texts().includes(lesson);
    });
    expect(shown()).toEqual([lesson]);
    while (GuidePopup.instance.isShow) GuidePopup.instance.onDelayGuide();
  }
  // Beside the title of a window a hint would cover it.
  screen.pass(4000);
  expect(shown()).toEqual([]);
  ModuleManager.CloseShowView();
  screen.pass(2000);
  expect(shown()).toEqual([all[4]]);
});
