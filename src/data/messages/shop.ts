// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult, ResourceValue } from './common';

/**
 * Declares the shop messages in two groups that share no value types. Shop contents nest two
 * levels deep, from ShopInfoResponse through ShopValue to ShopItemValue, while the silver shop is
 * a flat list of ShopSilverValue. The responses to buying and to getting silver return what
 * changed as a list of ResourceValue next to an ActionResult.
 */
export interface ShopBuyRequest extends Message {
  id: number;
  type: number;
  num: number;
}
/**
 * All three fields carry !, so the interface extends Message alone, without an Optional list.
 */
export const ShopBuyRequest = /* @__PURE__ */ messageClass<ShopBuyRequest>(
  'com.data.vo.shop.ShopBuyRequest',
  '!id !type !num',
);

export interface ShopBuyResponse extends Message, Optional<'bnum'> {
  actionResult?: ActionResult;
  bnum: number;
  values: ResourceValue[];
}
/**
 * bnum sits between the nested fields in the string but has no @, so the class list skips it.
 */
export const ShopBuyResponse = /* @__PURE__ */ messageClass<ShopBuyResponse>(
  'com.data.vo.shop.ShopBuyResponse',
  '!actionResult@ bnum *values@',
  () => [ActionResult, ResourceValue],
);

export interface ShopInfoResponse extends Message {
  actionResult?: ActionResult;
  values: ShopValue[];
}
/**
 * ShopValue is a const defined later in this module, so the function must not be called before
 * loading has finished.
 */
export const ShopInfoResponse = /* @__PURE__ */ messageClass<ShopInfoResponse>(
  'com.data.vo.shop.ShopInfoResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ShopValue],
);

export interface ShopItemValue extends Message, Optional<'id' | 'bnum'> {
  id: number;
  bnum: number;
}
export const ShopItemValue = /* @__PURE__ */ messageClass<ShopItemValue>(
  'com.data.vo.shop.ShopItemValue',
  'id bnum',
);

/**
 * isAdv is typed as a number, not a boolean, so a caller has to pass a number; true would not
 * compile.
 */
export interface ShopSilverGetRequest extends Message, Optional<'id' | 'isAdv'> {
  id: number;
  isAdv: number;
}
export const ShopSilverGetRequest = /* @__PURE__ */ messageClass<ShopSilverGetRequest>(
  'com.data.vo.shop.ShopSilverGetRequest',
  'id isAdv',
);

/**
 * isCrit is a number as well; comparing it with true is a type error.
 */
export interface ShopSilverGetResponse extends Message, Optional<'isCrit'> {
  actionResult?: ActionResult;
  isCrit: number;
  values: ResourceValue[];
}
export const ShopSilverGetResponse = /* @__PURE__ */ messageClass<ShopSilverGetResponse>(
  'com.data.vo.shop.ShopSilverGetResponse',
  '!actionResult@ isCrit *values@',
  () => [ActionResult, ResourceValue],
);

export interface ShopSilverInfoResponse extends Message {
  actionResult?: ActionResult;
  values: ShopSilverValue[];
}
export const ShopSilverInfoResponse = /* @__PURE__ */ messageClass<ShopSilverInfoResponse>(
  'com.data.vo.shop.ShopSilverInfoResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ShopSilverValue],
);

/**
 * Holds eight plain numbers, each named in Optional, and no nested message, so one entry stands on
 * its own.
 */
export interface ShopSilverValue extends Message, Optional<'id' | 'cnum' | 'num' | 'gold' | 'buyNum' | 'state' | 'vip' | 'ctime'> {
  id: number;
  cnum: number;
  num: number;
  gold: number;
  buyNum: number;
  state: number;
  vip: number;
  ctime: number;
}
export const ShopSilverValue = /* @__PURE__ */ messageClass<ShopSilverValue>(
  'com.data.vo.shop.ShopSilverValue',
  'id cnum num gold buyNum state vip ctime',
);

export interface ShopValue extends Message, Optional<'type' | 'index'> {
  type: number;
  index: number;
  items: ShopItemValue[];
}
/**
 * items is both a list (*) and nested (@), hence ShopItemValue[] in the interface and one class in
 * the function, not one per element.
 */
export const ShopValue = /* @__PURE__ */ messageClass<ShopValue>(
  'com.data.vo.shop.ShopValue',
  'type index *items@',
  () => [ShopItemValue],
);
