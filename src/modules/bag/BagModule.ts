import { Model } from '#framework/Model';
import { moduleOf } from '#framework/Module';
import { BagController } from './BagController';
import { BagView } from './BagView';

/** All that the player owns. */
export default moduleOf('Bag', Model, BagView, BagController);
