import type { ResourceValue } from '#data/messages/common';
import type { GoodsData } from '#data/selection';

/** Shows what an item is and where it comes from. */
export type ShowItem = (value: ResourceValue) => void;

/**
 * Open the detail of what a cell shows. The popups that do it contain cells themselves, so they are put in here when
 * the game starts.
 */
export const details = {
  item: ((): void => {}) as ShowItem,
  /** By the number of a kind: popups for heroes and gear, which have more to tell than other items. */
  ofKind: {} as Partial<Record<number, (goods: GoodsData) => void>>,
};
