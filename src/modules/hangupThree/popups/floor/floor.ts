import { loadFigure, standing } from '#controls/figures/figure';
import { HeroFightSelectPopup } from '#controls/HeroFightSelectPopup';
import type { PopupMembers } from '#controls/Popup';
import type { HangupFloorInfoResponse } from '#data/messages/modules/hangupThree';
import type { FrameAnimation } from '#engine/FrameAnimation';
import { speaker } from '#framework/speaker';
import { BattleHelper } from '#helpers/BattleHelper';
import { DataManager } from '#managers/DataManager';
import type { HangupThreeModel } from '../../HangupThreeModel';

/** What the popups about a floor are shown with. */
export interface FloorChallenge {
  model: HangupThreeModel;
  difficulty: number;
}

type FloorPopup = PopupMembers & { Data: FloorChallenge };

export const enemyPower = ({ heros }: HangupFloorInfoResponse): number =>
  heros.reduce((sum, { battleNum = 0 }) => sum + battleNum, 0);

/** The picture of the place where it is fought. */
export const fieldOf = (floor: number): string =>
  `sprites/HangupThree/background${DataManager.getJsonItem('JsonHangup', floor)?.fire_scene}.jpg`;

/** What the first victory brings, as a reward text; empty for nothing. */
export function firstReward(floor: number, difficulty: number): string {
  const row = DataManager.getJsonItem('JsonHangupDrop', floor);
  return row?.[`floor_drop_fix_${difficulty}` as 'floor_drop_fix_1'] ?? '';
}

/** Lets an enemy stand in its place; nobody is there without a hero. */
export async function showEnemy(place: FrameAnimation, heroId: number | undefined, scale = 1): Promise<void> {
  const look = (heroId && DataManager.getJsonItem('JsonHero', heroId)?.model_id) || 0;
  place.clear();
  if (look && (await loadFigure(place, standing(look), scale))) place.play();
}

/** Lets the current team fight the player's floor. Popups stay until the fight begins, so that no tap falls through meanwhile. */
export function fightFloor({ model, difficulty }: FloorChallenge): void {
  const { curFloorValue } = model;
  if (!curFloorValue) return;
  HeroFightSelectPopup.Show(undefined, (heroes) => {
    model.doHangupFloorFight(curFloorValue.floor, difficulty, BattleHelper.getFightHeroListStr(heroes));
  });
}

/** Asks for the floor if it isn't there yet; the popup is drawn again when it arrives. */
export function wantFloor(popup: FloorPopup): void {
  const { model, difficulty } = popup.Data;
  if (model.curFloorValue) return;
  if (model.hangupValue) {
    model.doGetHangupFloorInfo(model.hangupValue.gid, difficulty);
    return;
  }
  speaker.toast(DataManager.GetLanguage('hangup_steepclick'));
  popup.hide();
}
