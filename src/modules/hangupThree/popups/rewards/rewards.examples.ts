/*
 * Opens the four reward popups with made-up data, one situation for each entry. Every helper first
 * writes what its popup reads, be it user values, the login platform or a new model, and then
 * calls Show. User values and platform are shared and not restored, so they keep what the last
 * example wrote.
 */
import { ActionResult } from '#data/messages/common';
import {
  HangupFloorInfoResponse,
  HangupPassRewardResponse,
  HangupPassRewardValue,
} from '#data/messages/modules/hangupThree';
import { HangupLeaveValue } from '#data/messages/modules/login';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { HangupThreeModel } from '../../HangupThreeModel';
import { HangupThreeClearPopup } from './HangupThreeClearPopup';
import { HangupThreeOfflinePopup } from './HangupThreeOfflinePopup';
import { HangupThreeRewPopup } from './HangupThreeRewPopup';
import { HangupThreeStarRewardView } from './HangupThreeStarRewardView';

const FLOOR = 661061;
const income = '9,99901,14580|9,99911,4860|9,99903,1398';

/**
 * The defaults matter: they overwrite the vip and mcard of an earlier example with 0.
 */
function idle(rewards: string, vip = 0, mcard = 0): void {
  Object.assign(DataManager.userValue, { vip, mcard });
  HangupThreeRewPopup.Show(ResourceHelper.itemStrToValue(rewards) ?? [], FLOOR);
}

function away(hours: number, channel: string): void {
  // Has to precede Show, because the popup reads the platform once, when it is created.
  GameConfig.LOGIN_PLATFORM = channel;
  DataManager.userValue.gj = new HangupLeaveValue({ reward: income, mtime: hours * 3600 });
  HangupThreeOfflinePopup.Show(new HangupThreeModel());
}

function stars(star: number, starCollect: number, tapped = false): void {
  const model = new HangupThreeModel();
  model.curFloorValue = new HangupFloorInfoResponse({ star, starCollect });
  HangupThreeStarRewardView.Show(model);
  // The simulated tap runs onBtnNormal, which opens the choice if the stars suffice and the row
  // can be upgraded.
  if (tapped)
    HangupThreeStarRewardView.current<HangupThreeStarRewardView>()!.BtnNormal.dispatchEvent('click');
}

function passed(floors: number, claimed: number, top = 200): void {
  DataManager.userValue.floor_star = floors;
  const model = new HangupThreeModel();
  model.fooltTopNum = top;
  // Replaces the request with an immediate answer, so that the popup gets its rows without a
  // server.
  model.doHangupClear = () => {
    // One reward for every 5 floors, 100 at most: a top of 200 gives 40 rows, from 5 to 200.
    const ids = Array.from({ length: Math.min(100, top / 5) }, (_, index) => (index + 1) * 5);
    // With 60 floors passed and 40 claimed, rewards up to 40 get 2, those from 45 to 60 get 1 and
    // the rest 0.
    const stateOf = (id: number): number => (id <= claimed ? 2 : Number(id <= floors));
    // Bracket access, which TypeScript also allows for members that aren't public, feeds the
    // answer to the model's own handler.
    model['onPassRewards'](
      new HangupPassRewardResponse({
        actionResult: new ActionResult({ result: true }),
        values: ids.map((id) => new HangupPassRewardValue({ id, state: stateOf(id) })),
        reds: [1, 0],
      }),
    );
  };
  HangupThreeClearPopup.Show(model);
  // By now the answer is in the model; this call draws its rows.
  HangupThreeClearPopup.current<HangupThreeClearPopup>()!.initData();
}

export default {
  'Idle rewards': () => idle(income, 6, 10),
  'Idle rewards, many': () => idle(`${income}|6,12071,3|1,30102,1|6,12061,3`),
  'Idle rewards, none yet': () => idle(''),
  'Offline rewards': () => away(28, 'temp_pc'),
  'Offline rewards, without adverts': () => away(8, 'web_pc'),
  'Star reward': () => stars(180, 40),
  'Star reward, too few stars': () => stars(9, 0),
  'Star reward, upgrade': () => stars(180, 40, true),
  'Floor rewards': () => passed(60, 40),
  'Floor rewards, two chapters': () => passed(470, 120, 1000),
  'Floor rewards, new player': () => passed(0, 0),
};
