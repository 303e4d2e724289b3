/*
 * Opens the result screens with made-up outcomes, one named example for each entry of the default
 * export. An entry is a function that does nothing until it is called; then `show` loads the
 * layouts, fills in the player's data, builds a battle model around the given result and hands it
 * to `resultScreens`. No battle is fought for it.
 */
import type { Values } from '#data/codec';
import type { ResourceValue } from '#data/messages/common';
import { BattleRewardResponse, BattleUserValue } from '#data/messages/modules/battle';
import { loader } from '#engine/Loader';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { BattleModel } from '../BattleModel';
import type { Result } from '../BattleScene';
import { resultScenes, resultScreens } from './screens';

const one = '9,99901,5000';
const five = '9,99901,64000|9,99911,1280|6,12071,320|1,30107,1|6,12061,2';
/**
 * Twenty-one entries. If all of them reach the item list, five to a row, they need five rows; that
 * is above its limit of four, so the list is cut to 3.5 rows and has to be scrolled.
 */
const twenty = `${five}|7,10253,1,7|9,99902,20|1,30102,1|3,40104,1|7,10145,1|13,13506,2|6,12094,99999|16,50306,1|17,17007,12|14,14004,1|8,10253,30|19,70007,1|6,12072,5|6,12073,6|6,12074,7|6,12075,8`;

const valuesOf = (rewards: string, tid = 0): ResourceValue[] =>
  (ResourceHelper.itemStrToValue(rewards) ?? []).map((value) => Object.assign(value, { tid }));

async function show(screen: Result, result: Values<BattleRewardResponse>, battleType = 3): Promise<void> {
  await loader.load(resultScenes.map((scene) => GameConfig.getUIJsonPath('Battle', scene)));
  await loader.load([GameConfig.getAtlasPath('City')]);
  Object.assign(DataManager.userValue, { level: 68, exp: 620, max_exp: 1000, mcard: 1 });
  // `resultScreens` keeps a screen after its first opening, so the new model is what brings this
  // example's result into it instead of the former one's.
  const model = new BattleModel();
  const users = ['青岚剑客', '一二三四五六七八'].map(
    (nickname) => new BattleUserValue({ nickname, serverId: 1, isCaptain: true }),
  );
  Object.assign(model, {
    battleType,
    isAttacker: true,
    parameter: { floor: 661007, difficulty: 1 },
    ownerUsers: [users[0]],
    enemyUsers: [users[1]],
    rewardValue: new BattleRewardResponse(result),
  });
  // Has to come last, because opening commits the model's data at once and creates the screen from
  // the layouts loaded above.
  resultScreens.open(screen, model);
}

const won =
  (screen: Result, rewards = five) =>
  () =>
    show(screen, { isWin: true, rewards: valuesOf(rewards) });
const lost = (screen: Result) => () => show(screen, { isWin: false });

/**
 * A report is given `win` instead of `isWin`, and leaving out both makes the draw. The lost match
 * has rewards in spite of the defeat.
 */
export default {
  'Result floor': won('floor'),
  'Result floor, nothing': won('floor', ''),
  'Result floor, one': won('floor', one),
  'Result floor, twenty': won('floor', twenty),
  'Result floor, lost': lost('floor'),
  'Result general': won('general'),
  'Result general, lost': lost('general'),
  'Result general, lost match': () => show('general', { isWin: false, rewards: valuesOf(five) }, 5),
  'Result win': won('win'),
  'Result win, twenty': won('win', twenty),
  'Result catch': won('catch'),
  'Result catch, lost': lost('catch'),
  'Result npc': won('npc', '9,99901,5000|9,99911,40'),
  'Result mine': won('mine', one),
  'Result tower': won('tower'),
  'Result arena': () =>
    show('arena', {
      isWin: true,
      rewards: valuesOf(five),
      luckyRewards: [...valuesOf('9,99902,200', 1), ...valuesOf('6,12094,99999|9,99901,640000')],
    }),
  'Result rpg': won('rpg'),
  'Result rpg, lost': lost('rpg'),
  'Result report': () => show('report', { win: 1 }),
  'Result report, draw': () => show('report', {}),
};
