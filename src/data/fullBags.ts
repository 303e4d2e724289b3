import type { TextKey } from './content';
import { ResourceType } from './ResourceType';

/** Why things of a kind can't be received, for those kinds of which a bag holds only so many. */
export const fullBags: Partial<Record<number, TextKey>> = {
  [ResourceType.HeroBid]: 'shop_herobaglimit',
  [ResourceType.EquipBid]: 'shop_equipbaglimit',
  [ResourceType.GenuineEnergyBid]: 'shop_halobaglimit',
  [ResourceType.StoneBid]: 'shop_stonebaglimit',
};
