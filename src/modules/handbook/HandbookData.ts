import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';

/** One entry of a book: a kind of hero or equipment. */
export class HandbookData {
  resourceValue = new ResourceValue();
  /** As long as the player has never had it. */
  ifGray = true;
}

/** The two books in the order of their tabs, by the kind of what they list. */
export const books = [ResourceType.HeroBid, ResourceType.EquipBid] as const;
export type Book = (typeof books)[number];
