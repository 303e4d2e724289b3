import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { ownedOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { LabelAlert } from '../LabelAlert';
import { DropForwardAlert } from './DropForwardAlert';
import { MoneyAlert } from './MoneyAlert';

export const UseItemAlert = {
  /**
   * Whether the player has enough of something, by its key "kind,id", before it is asked to be spent. If not, they
   * are shown where to get it.
   */
  CheckShow(key: string, amount = 0): boolean {
    const [bid = 0, id = 0] = key.split(',').map(Number);
    if (ownedOf({ bid, id }) >= amount) return true;
    if (bid !== ResourceType.ResourceBid || id !== ResourceType.GoldID)
      DropForwardAlert.Show(new ResourceValue({ bid, id }));
    else if (GameConfig.isPay) MoneyAlert.Show();
    else LabelAlert.Show(DataManager.GetLanguage('common_notenoughdiamondlabel'));
    return false;
  },
};

/** The same for a price as tables write it, "kind,id,count". */
export function hasCost(cost: string): boolean {
  const [bid, id, count] = cost.split(',');
  return UseItemAlert.CheckShow(`${bid},${id}`, Number(count));
}

/** The same for gold. */
export const hasGold = (count = 0): boolean =>
  hasCost(`${ResourceType.ResourceBid},${ResourceType.GoldID},${count}`);
