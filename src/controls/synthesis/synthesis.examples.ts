/*
 * Opens both popups with a handler that does nothing, one asking for quality 3 and one for any.
 */
import { DataManager } from '#managers/DataManager';
import { ANY } from './qualityTabs';
import { SyEquipPopup } from './SyEquipPopup';
import { SySelectHeroPopup } from './SySelectHeroPopup';

const nobody = (): void => {};

export default {
  SyEquipPopup: () => {
    // The popup lists only pieces whose `isBind` is 1.
    for (const piece of DataManager.Equips) piece.isBind = 1;
    SyEquipPopup.Show(undefined, nobody, '选择装备', 0, 3, []);
  },
  SySelectHeroPopup: () => SySelectHeroPopup.Show(undefined, nobody, '选择武将', 0, ANY, []),
};
