import { ModuleManager } from '#managers/ModuleManager';
import MysteriousShopModule from './MysteriousShopModule';

export default {
  async MysteriousShop() {
    ModuleManager.provide('MysteriousShop', () => Promise.resolve(MysteriousShopModule));
    await ModuleManager.registerModule('MysteriousShop');
    ModuleManager.openByClass('MysteriousShop', undefined, false, false, false);
  },
};
