// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult, ResourceValue } from './common';

/**
 * Declares the messages for buying, selling and finance records between players and the server.
 * BusinessValue is the entry that the buy and sell lists share, while finance records have a value
 * type of their own. Four requests, to buy, to open selling, to put up and to take down, end with
 * a text field sign; those that only ask for information have none.
 */
export interface BusinessBuyInfoRequest extends Message, Optional<'pid' | 'isSys' | 'latlng'> {
  pid: number;
  isSys: number;
  latlng?: string;
}
export const BusinessBuyInfoRequest = /* @__PURE__ */ messageClass<BusinessBuyInfoRequest>(
  'com.data.vo.transaction.BusinessBuyInfoRequest',
  'pid isSys latlng$',
);

/**
 * Reuses BusinessValue, the same entry type that BusinessSellInfoResponse lists, so one renderer
 * can serve both.
 */
export interface BusinessBuyInfoResponse extends Message {
  actionResult?: ActionResult;
  values: BusinessValue[];
}
export const BusinessBuyInfoResponse = /* @__PURE__ */ messageClass<BusinessBuyInfoResponse>(
  'com.data.vo.transaction.BusinessBuyInfoResponse',
  '!actionResult@ *values@',
  () => [ActionResult, BusinessValue],
);

/**
 * sign is typed as possibly undefined, so the compiler accepts a request without it.
 */
export interface BusinessBuyRequest extends Message, Optional<'pid' | 'num' | 'buyGold' | 'sign'> {
  pid: number;
  num: number;
  buyGold: number;
  sign?: string;
}
export const BusinessBuyRequest = /* @__PURE__ */ messageClass<BusinessBuyRequest>(
  'com.data.vo.transaction.BusinessBuyRequest',
  'pid num buyGold sign$',
);

/**
 * The time travels as text, and its type does not fix a format.
 */
export interface BusinessFinanceInfoRequest extends Message, Optional<'timeStr'> {
  timeStr?: string;
}
export const BusinessFinanceInfoRequest = /* @__PURE__ */ messageClass<BusinessFinanceInfoRequest>(
  'com.data.vo.transaction.BusinessFinanceInfoRequest',
  'timeStr$',
);

export interface BusinessFinanceInfoResponse extends Message {
  actionResult?: ActionResult;
  values: BusinessFinanceValue[];
}
export const BusinessFinanceInfoResponse = /* @__PURE__ */ messageClass<BusinessFinanceInfoResponse>(
  'com.data.vo.transaction.BusinessFinanceInfoResponse',
  '!actionResult@ *values@',
  () => [ActionResult, BusinessFinanceValue],
);

/**
 * Names its item by name and itemId directly and does not nest a ResourceValue as BusinessValue
 * does, so the two need separate handling.
 */
export interface BusinessFinanceValue extends Message, Optional<'name' | 'num' | 'gold' | 'itemId' | 'bid'> {
  name?: string;
  num: number;
  gold: number;
  itemId: number;
  bid: number;
}
export const BusinessFinanceValue = /* @__PURE__ */ messageClass<BusinessFinanceValue>(
  'com.data.vo.transaction.BusinessFinanceValue',
  'name$ num gold itemId bid',
);

export interface BusinessInfoResponse extends Message, Optional<'isOpen' | 'passcheckDay' | 'arrearsNum' | 'cnum' | 'isGc'> {
  actionResult?: ActionResult;
  isOpen: number;
  passcheckDay: number;
  arrearsNum: number;
  cnum: number;
  isGc: number;
}
/**
 * Five bare numbers follow the only @ field, so the list holds ActionResult alone.
 */
export const BusinessInfoResponse = /* @__PURE__ */ messageClass<BusinessInfoResponse>(
  'com.data.vo.transaction.BusinessInfoResponse',
  '!actionResult@ isOpen passcheckDay arrearsNum cnum isGc',
  () => [ActionResult],
);

export interface BusinessSellDownRequest extends Message, Optional<'pid' | 'sign'> {
  pid: number;
  sign?: string;
}
export const BusinessSellDownRequest = /* @__PURE__ */ messageClass<BusinessSellDownRequest>(
  'com.data.vo.transaction.BusinessSellDownRequest',
  'pid sign$',
);

/**
 * Two separate lists of the same entry type; upNum is a field of its own and is not derived here
 * from the length of upValues.
 */
export interface BusinessSellInfoResponse extends Message, Optional<'openTime' | 'fee' | 'upNum'> {
  actionResult?: ActionResult;
  openTime: number;
  fee: number;
  upNum: number;
  upValues: BusinessValue[];
  sellValues: BusinessValue[];
}
/**
 * BusinessValue stands twice on purpose: the list has one entry per @ field, not per class, so
 * actionResult, upValues and sellValues need three. With the repeat removed, sellValues would have
 * no class of its own.
 */
export const BusinessSellInfoResponse = /* @__PURE__ */ messageClass<BusinessSellInfoResponse>(
  'com.data.vo.transaction.BusinessSellInfoResponse',
  '!actionResult@ openTime fee upNum *upValues@ *sellValues@',
  () => [ActionResult, BusinessValue, BusinessValue],
);

export interface BusinessSellOpenRequest extends Message, Optional<'sign'> {
  sign?: string;
}
export const BusinessSellOpenRequest = /* @__PURE__ */ messageClass<BusinessSellOpenRequest>(
  'com.data.vo.transaction.BusinessSellOpenRequest',
  'sign$',
);

/**
 * Sends id alone, whereas BusinessSellUpRequest identifies its goods with bid, id and tid.
 */
export interface BusinessSellPriceRequest extends Message, Optional<'id'> {
  id: number;
}
export const BusinessSellPriceRequest = /* @__PURE__ */ messageClass<BusinessSellPriceRequest>(
  'com.data.vo.transaction.BusinessSellPriceRequest',
  'id',
);

/**
 * The four prices are typed as plain numbers, but Optional names them all, so only actionResult
 * carries !.
 */
export interface BusinessSellPriceResponse extends Message, Optional<'price' | 'highestPrice' | 'lowestPrice' | 'buyBackPrice'> {
  actionResult?: ActionResult;
  price: number;
  highestPrice: number;
  lowestPrice: number;
  buyBackPrice: number;
}
export const BusinessSellPriceResponse = /* @__PURE__ */ messageClass<BusinessSellPriceResponse>(
  'com.data.vo.transaction.BusinessSellPriceResponse',
  '!actionResult@ price highestPrice lowestPrice buyBackPrice',
  () => [ActionResult],
);

/**
 * Six numbers in a row and then sign: the compiler cannot tell a swapped pair such as id and tid,
 * so set them by name with care.
 */
export interface BusinessSellUpRequest extends Message, Optional<'bid' | 'id' | 'tid' | 'num' | 'buyGold' | 'isGc' | 'sign'> {
  bid: number;
  id: number;
  tid: number;
  num: number;
  buyGold: number;
  isGc: number;
  sign?: string;
}
export const BusinessSellUpRequest = /* @__PURE__ */ messageClass<BusinessSellUpRequest>(
  'com.data.vo.transaction.BusinessSellUpRequest',
  'bid id tid num buyGold isGc sign$',
);

/**
 * One entry of the buy and sell lists. Its goods are not spelled out in fields of its own but
 * nested as res, next to the prices and the other figures.
 */
export interface BusinessValue extends Message, Optional<'originalPrice' | 'buyGold' | 'strength' | 'params' | 'inTime' | 'upPid' | 'res' | 'isSys'> {
  originalPrice: number;
  buyGold: number;
  strength: number;
  params?: string;
  inTime: number;
  upPid: number;
  /**
   * May be undefined, so check it before reading the goods from it.
   */
  res?: ResourceValue;
  isSys: number;
}
/**
 * res@ has no *, so an entry holds a single ResourceValue, which comes from the common module and
 * is already defined when this one loads, unless the imports form a cycle.
 */
export const BusinessValue = /* @__PURE__ */ messageClass<BusinessValue>(
  'com.data.vo.transaction.BusinessValue',
  'originalPrice buyGold strength params$ inTime upPid res@ isSys',
  () => [ResourceValue],
);
