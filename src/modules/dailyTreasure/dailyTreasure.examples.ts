import { ModuleManager } from '#managers/ModuleManager';
import DailyTreasureModule from './DailyTreasureModule';

export default {
  async DailyTreasure() {
    ModuleManager.provide('DailyTreasure', () => Promise.resolve(DailyTreasureModule));
    await ModuleManager.registerModule('DailyTreasure');
    ModuleManager.openByClass('DailyTreasure', undefined, false, false, false);
  },
};
