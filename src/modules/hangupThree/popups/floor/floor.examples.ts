/*
 * Opens the three floor popups with made-up floors, in their different states. `at` builds a model
 * that already holds its floor, so the popups can draw without asking for it. `mopUp` also sets
 * the VIP level, on which the daily count and the price depend.
 */
import { FLOOR_BASE } from '#data/floors';
import { HangupFloorInfoResponse, HangupHeroValue, HangupValue } from '#data/messages/modules/hangupThree';
import { DataManager } from '#managers/DataManager';
import { HangupThreeModel } from '../../HangupThreeModel';
import { HangupThreeFastView } from './HangupThreeFastView';
import { HangupThreeFightPopup } from './HangupThreeFightPopup';
import { HangupThreeFloorBoxView } from './HangupThreeFloorBoxView';

const oneEnemy = [10001];
/**
 * Six enemies fill all the places of the fight popup.
 */
const manyEnemies = [10253, 10247, 10232, 10241, 10169, 10151];

/** A player at this floor, and who holds it. */
function at(
  floor: number,
  enemies: readonly number[],
  more: Partial<HangupFloorInfoResponse> = {},
): HangupThreeModel {
  const model = new HangupThreeModel();
  const heros = enemies.map((id, index) => {
    const { hero_quality: quality = 1 } = DataManager.getJsonItem('JsonHero', id) ?? {};
    // At floor 128 each enemy has 32,000, so six of them add up to a shown power of 192,000.
    return new HangupHeroValue({ id, quality, battleNum: 250 * floor, captain: Number(index === 0) });
  });
  model.hangupValue = new HangupValue({ gid: FLOOR_BASE + floor, ctime: 60 });
  const [fashionId = 0] = enemies;
  const lord = { nickname: '虎牢关守将', fashionId };
  // `more` comes last, so it can replace any of the defaults before it.
  model.curFloorValue = new HangupFloorInfoResponse({ floor: FLOOR_BASE + floor, ...lord, heros, ...more });
  return model;
}

/** Six a day, of which so many are left. */
function mopUp(left: number): void {
  // Written to the shared user value, so it stays set for examples opened later.
  DataManager.userValue.vip = 5;
  HangupThreeFastView.Show(at(128, manyEnemies, { cnum: left }));
}

/**
 * The example with all passed needs `JsonHangupDrop` to have no row after floor 300.
 */
export default {
  'Floor box, first floor': () => HangupThreeFloorBoxView.Show(at(1, oneEnemy), 1),
  'Floor box': () => HangupThreeFloorBoxView.Show(at(128, manyEnemies), 1),
  'Floor box, passed': () => HangupThreeFloorBoxView.Show(at(65, manyEnemies, { ispass: 1 }), 1),
  'Floor box, all passed': () => HangupThreeFloorBoxView.Show(at(300, manyEnemies, { ispass: 1 }), 1),
  'Floor detail, first floor': () => HangupThreeFightPopup.Show(at(1, oneEnemy), 1),
  'Floor detail': () => HangupThreeFightPopup.Show(at(128, manyEnemies), 1),
  'Quick mop-up, free': () => mopUp(6),
  'Quick mop-up': () => mopUp(3),
  'Quick mop-up, used up': () => mopUp(0),
};
