import { hidePopup, showPopup } from '#controls/popups';
import { openPage } from '#controls/window';
import type { TextKey } from '#data/content';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';

/** A place to trade. */
export interface TradeTab {
  name: TextKey;
  /** Its open condition. */
  id: number;
  /** What openers call it in `gotoModuleType`. */
  index: number;
  /** Its code is fetched first; whether the player still wants to see it, `isWanted` tells then. */
  open(isWanted: () => boolean): Promise<void>;
  close(): void;
}

export const tabs: readonly TradeTab[] = [
  {
    name: '神秘商人',
    id: 84,
    index: 1,
    open: (isWanted) => openPage('MysteriousShop', LayerManager.top, isWanted),
    close: () => ModuleManager.closeModelPopup(),
  },
  {
    name: '货铺',
    id: 69,
    index: 0,
    open: () => showPopup('TransactionSellPopup'),
    close: () => void hidePopup('TransactionSellPopup'),
  },
];
