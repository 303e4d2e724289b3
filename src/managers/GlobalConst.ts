import type { ResourceValue } from '#data/messages/common';

/** Notes that modules leave for each other; flags are 0 or 1. */
export const GlobalConst = {
  /** The tab that the shop opens with, and the one it shows. */
  ShopIndex: 0,
  /** What the player wants to buy there; it decides over the tab. */
  ShopGoods: undefined as Pick<ResourceValue, 'bid' | 'id'> | undefined,
  ShopCurrentlySelectedTab: 0,
  /** Unread chat and friend applications. */
  ChatRed: 0,
  FriendApplyRed: 0,
  /** A dialogue's story battle runs. */
  PlotBattle: 0,
  /** The player's level has risen and the notice of it is still to come. */
  UpLevel: 0,
  /** A story that waits until that notice has closed; 0 for none. */
  PlotId: 0,
};
