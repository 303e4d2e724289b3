// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

export interface ShopIntegralExchangeRequest extends Message {
  exchangeId: number;
}
export const ShopIntegralExchangeRequest = /* @__PURE__ */ messageClass<ShopIntegralExchangeRequest>(
  'com.modules.gashapon.data.vo.ShopIntegralExchangeRequest',
  '!exchangeId',
);

export interface ShopIntegralExchangeResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const ShopIntegralExchangeResponse = /* @__PURE__ */ messageClass<ShopIntegralExchangeResponse>(
  'com.modules.gashapon.data.vo.ShopIntegralExchangeResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * All seven numbers are optional. Four of them, integralNum, mustNum, freeRemainTime and
 * isAdvSummon, come back in ShopSummonResponse as well; advWatchNum, advRemainTime and advNeedNum
 * do not.
 */
export interface ShopSummonInfoResponse extends Message, Optional<'integralNum' | 'mustNum' | 'freeRemainTime' | 'advWatchNum' | 'advRemainTime' | 'advNeedNum' | 'isAdvSummon'> {
  actionResult?: ActionResult;
  integralNum: number;
  mustNum: number;
  freeRemainTime: number;
  advWatchNum: number;
  advRemainTime: number;
  advNeedNum: number;
  isAdvSummon: number;
}
/**
 * Eight fields but one class, because the seven numbers have no @ mark.
 */
export const ShopSummonInfoResponse = /* @__PURE__ */ messageClass<ShopSummonInfoResponse>(
  'com.modules.gashapon.data.vo.ShopSummonInfoResponse',
  '!actionResult@ integralNum mustNum freeRemainTime advWatchNum advRemainTime advNeedNum isAdvSummon',
  () => [ActionResult],
);

/**
 * All three numbers are required, isItem included. It is a number rather than a boolean, so the
 * negative case has to be sent as a value, not by leaving the field out.
 */
export interface ShopSummonRequest extends Message {
  type: number;
  num: number;
  isItem: number;
}
export const ShopSummonRequest = /* @__PURE__ */ messageClass<ShopSummonRequest>(
  'com.modules.gashapon.data.vo.ShopSummonRequest',
  '!type !num !isItem',
);

/**
 * Repeats part of ShopSummonInfoResponse next to the values array, so a client can update those
 * four numbers without requesting the full info again.
 */
export interface ShopSummonResponse extends Message, Optional<'integralNum' | 'mustNum' | 'freeRemainTime' | 'isAdvSummon'> {
  actionResult?: ActionResult;
  integralNum: number;
  mustNum: number;
  freeRemainTime: number;
  isAdvSummon: number;
  values: ResourceValue[];
}
/**
 * ResourceValue pairs with values, the sixth field, as the four numbers in between take no class.
 */
export const ShopSummonResponse = /* @__PURE__ */ messageClass<ShopSummonResponse>(
  'com.modules.gashapon.data.vo.ShopSummonResponse',
  '!actionResult@ integralNum mustNum freeRemainTime isAdvSummon *values@',
  () => [ActionResult, ResourceValue],
);
