/*
 * Opens the daily dungeons as they are, or with floor_star set to 20 before the window draws.
 */
import { DataManager } from '#managers/DataManager';
import { openModule } from '../../inspect/modules';
import DailyTreasureModule from './DailyTreasureModule';

export default {
  DailyTreasure: () => openModule(DailyTreasureModule),
  'DailyTreasure, not open yet': () => {
    DataManager.userValue.floor_star = 20;
    return openModule(DailyTreasureModule);
  },
};
