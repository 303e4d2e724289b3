import { moduleOf } from '#framework/Module';
import { MysteriousShopController } from './MysteriousShopController';
import { MysteriousShopModel } from './MysteriousShopModel';
import { MysteriousShopView } from './MysteriousShopView';

/** A merchant whose goods change. */
export default moduleOf('MysteriousShop', MysteriousShopModel, MysteriousShopView, MysteriousShopController);
