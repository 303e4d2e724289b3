import { ResourceType } from '#data/ResourceType';
import { itemOf } from '#helpers/items';
import { StringHelper } from '#helpers/StringHelper';

const { ResourceBid, TransactionID, SilverID } = ResourceType;

/** What goods are paid with, and what the shop itself costs, as `UseItemAlert` takes them. */
export const currencyKey = `${ResourceBid},${TransactionID}`;
export const silverKey = `${ResourceBid},${SilverID}`;

export const currency = (): string => itemOf({ bid: ResourceBid, id: TransactionID })?.name ?? '';

/** "元宝：1200" */
export const priced = (gold: number): string => `${currency()}：${StringHelper.formatNumber(gold)}`;
