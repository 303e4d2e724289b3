import { Model } from '#framework/Model';
import { moduleOf } from '#framework/Module';
import { ShopController } from './ShopController';
import { ShopView } from './ShopView';

/** The shop. What it sells and how often each thing was bought is known to all screens: `GlobalModel.shopInfo`. */
export default moduleOf('Shop', Model, ShopView, ShopController);
