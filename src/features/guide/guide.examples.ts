/*
 * Maps names to functions that each show one popup of the guide, with a state prepared where the
 * popup depends on it. The preparation writes to the shared `DataManager` and isn't undone, so an
 * entry without `atLevel` runs at whatever level was set last.
 */
import { DataManager } from '#managers/DataManager';
import { GuidePopup } from '#controls/GuidePopup';
import { BStrongerPopup } from './BStrongerPopup';
import { CreateGiftPopup } from './CreateGiftPopup';
import { DialoguePopup } from './DialoguePopup';
import { GuideListPopup } from './GuideListPopup';
import { LevelUpPopup } from './LevelUpPopup';
import { PlotPopup } from './PlotPopup';
import { RaidersPopup } from './RaidersPopup';
import { TargetPopup } from './TargetPopup';
import { UpgradeMainPopup } from './UpgradeMainPopup';
import { UpgradePopup } from './UpgradePopup';

/** Shows something to a player of this level. */
const atLevel = (level: number, show: () => unknown) => (): void => {
  // The level has to be set first, because code such as `UpgradePopup.Show` compares the earlier
  // level it is given with this one. Level 10 with 9 before leaves exactly the conditions that
  // open at 10.
  DataManager.userValue.level = level;
  show();
};

export default {
  CreateGiftPopup: () => void CreateGiftPopup.Show(10401),
  'GuidePopup speaks': () => GuidePopup.Show(10000),
  DialoguePopup: () => void DialoguePopup.Show(20001),
  PlotPopup: () => void PlotPopup.Show(2),
  'TargetPopup, first rank': () => void TargetPopup.Show(1),
  'TargetPopup, last rank': () => void TargetPopup.Show(12),
  LevelUpPopup: atLevel(11, () => LevelUpPopup.Show(11)),
  UpgradeMainPopup: atLevel(6, () => UpgradeMainPopup.Show(5)),
  'UpgradeMainPopup, nothing opens': atLevel(9, () => UpgradeMainPopup.Show(8)),
  'UpgradeMainPopup, after a night': atLevel(23, () => UpgradeMainPopup.Show(17)),
  UpgradePopup: atLevel(10, () => UpgradePopup.Show(9)),
  GuideListPopup: () => void GuideListPopup.Show(),
  'GuideListPopup, new player': atLevel(2, () => {
    // Leaves 10301 as the only value with state 1 and sets the others to 0. The guide's values
    // must be loaded by then, and they are changed in place.
    for (const value of DataManager.guide!.values) value.state = Number(value.id === 10301);
    GuideListPopup.Show();
  }),
  BStrongerPopup: () => void BStrongerPopup.Show(1),
  'BStrongerPopup, nothing open': atLevel(0, () => BStrongerPopup.Show(1)),
  RaidersPopup: () => void RaidersPopup.Show(0),
  'RaidersPopup, new player': atLevel(6, () => RaidersPopup.Show(0)),
};
