/*
 * Gives one example, which opens the shop's module.
 */
import { openModule } from '../../inspect/modules';
import MysteriousShopModule from './MysteriousShopModule';

export default {
  MysteriousShop: () => openModule(MysteriousShopModule),
};
