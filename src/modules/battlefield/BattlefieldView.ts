import { hallView, runningOr } from '#controls/hall/hall';
import { showPopup } from '#controls/popups';
import { ModuleManager } from '#managers/ModuleManager';

/** The Kyushu world stands in the hall's place, and leads back to it. */
function openKyushu(): void {
  ModuleManager.CloseShowView();
  void showPopup('WorldFalsePopup');
}

/** The hall of the contests between players. */
export class BattlefieldView extends hallView({
  name: 'Battlefield',
  title: 'common_battlefield',
  type: 2,
  jumps: { 0: 'TrialTower', 1: 'Arena', 2: 'CrossServiceArena', 3: 'MapPopup', 5: 'RankMatch' },
  states: { Mine: runningOr('play_mining', 'play_notmining') },
  ways: { MapPopup: openKyushu },
}) {}
