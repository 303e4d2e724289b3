// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

/**
 * Declares the messages for viewing, refreshing and buying from the mysterious shop. The info
 * response lists the shop types, the refresh counters and the goods on offer; a buy request then
 * names one of the goods by shopType and placeId, and its response returns ResourceValue items. A
 * refresh response brings a new CommodityInfo list together with the counters.
 */
export interface CommodityInfo extends Message, Optional<'placeId' | 'commodityType' | 'discount' | 'price' | 'isBuy'> {
  placeId: number;
  commodityType?: string;
  discount?: string;
  price?: string;
  isBuy: number;
}
export const CommodityInfo = /* @__PURE__ */ messageClass<CommodityInfo>(
  'com.modules.mysteriousShop.data.vo.CommodityInfo',
  'placeId commodityType$ discount$ price$ isBuy',
);

/**
 * Both fields are required, whereas the info and refresh requests leave shopType optional. placeId
 * is the number carried by each CommodityInfo.
 */
export interface MysteryShopBuyRequest extends Message {
  shopType: number;
  placeId: number;
}
export const MysteryShopBuyRequest = /* @__PURE__ */ messageClass<MysteryShopBuyRequest>(
  'com.modules.mysteriousShop.data.vo.MysteryShopBuyRequest',
  '!shopType !placeId',
);

export interface MysteryShopBuyResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const MysteryShopBuyResponse = /* @__PURE__ */ messageClass<MysteryShopBuyResponse>(
  'com.modules.mysteriousShop.data.vo.MysteryShopBuyResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface MysteryShopInfoRequest extends Message, Optional<'shopType'> {
  shopType: number;
}
export const MysteryShopInfoRequest = /* @__PURE__ */ messageClass<MysteryShopInfoRequest>(
  'com.modules.mysteriousShop.data.vo.MysteryShopInfoRequest',
  'shopType',
);

export interface MysteryShopInfoResponse extends Message, Optional<'nowShopId' | 'maxRefreshNumToday' | 'refreshNumToday' | 'maxRefreshNumFree' | 'refreshNumFree' | 'addFreeTime' | 'refreshNeedGold'> {
  actionResult?: ActionResult;
  nowShopId: number;
  /**
   * A list in spite of the singular name, and the same holds for commodityInfo below.
   */
  mysteryShopType: MysteryShopType[];
  maxRefreshNumToday: number;
  refreshNumToday: number;
  maxRefreshNumFree: number;
  refreshNumFree: number;
  addFreeTime: number;
  refreshNeedGold: number;
  commodityInfo: CommodityInfo[];
}
/**
 * The lists are not next to each other in the string, but the classes still follow the '@' entries
 * alone: result, shop types, goods. MysteryShopType is declared below, so the lookup has to be
 * delayed.
 */
export const MysteryShopInfoResponse = /* @__PURE__ */ messageClass<MysteryShopInfoResponse>(
  'com.modules.mysteriousShop.data.vo.MysteryShopInfoResponse',
  '!actionResult@ nowShopId *mysteryShopType@ maxRefreshNumToday refreshNumToday maxRefreshNumFree refreshNumFree addFreeTime refreshNeedGold *commodityInfo@',
  () => [ActionResult, MysteryShopType, CommodityInfo],
);

export interface MysteryShopType extends Message, Optional<'shopType' | 'shopTypeName'> {
  shopType: number;
  shopTypeName?: string;
}
export const MysteryShopType = /* @__PURE__ */ messageClass<MysteryShopType>(
  'com.modules.mysteriousShop.data.vo.MysteryShopType',
  'shopType shopTypeName$',
);

export interface RefreshMysterShopRequest extends Message, Optional<'shopType'> {
  shopType: number;
}
/**
 * The spelling Myster, without the y, is part of the message name string as well as of the
 * identifier, so both have to keep it.
 */
export const RefreshMysterShopRequest = /* @__PURE__ */ messageClass<RefreshMysterShopRequest>(
  'com.modules.mysteriousShop.data.vo.RefreshMysterShopRequest',
  'shopType',
);

/**
 * Repeats the six counters and the goods of MysteryShopInfoResponse but leaves out nowShopId and
 * mysteryShopType, so a screen has to keep those two from the earlier info reply.
 */
export interface RefreshMysterShopResponse extends Message, Optional<'maxRefreshNumToday' | 'refreshNumToday' | 'maxRefreshNumFree' | 'refreshNumFree' | 'addFreeTime' | 'refreshNeedGold'> {
  actionResult?: ActionResult;
  maxRefreshNumToday: number;
  refreshNumToday: number;
  maxRefreshNumFree: number;
  refreshNumFree: number;
  addFreeTime: number;
  refreshNeedGold: number;
  commodityInfo: CommodityInfo[];
}
export const RefreshMysterShopResponse = /* @__PURE__ */ messageClass<RefreshMysterShopResponse>(
  'com.modules.mysteriousShop.data.vo.RefreshMysterShopResponse',
  '!actionResult@ maxRefreshNumToday refreshNumToday maxRefreshNumFree refreshNumFree addFreeTime refreshNeedGold *commodityInfo@',
  () => [ActionResult, CommodityInfo],
);
