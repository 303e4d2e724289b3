import { DataManager } from '#managers/DataManager';
import { ResourceHelper } from './ResourceHelper';

/** A price that belongs to no shop, as "kind,id,count", by its row in JsonConsumeItem. */
export const priceAt = (row: number): string => DataManager.getJsonItem('JsonConsumeItem', row)?.info ?? '';

/** How much that is, where the screen says of what. */
export const amountAt = (row: number): number => ResourceHelper.itemStrToValueAtOnce(priceAt(row))?.num ?? 0;
