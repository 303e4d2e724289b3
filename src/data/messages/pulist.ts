// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult, ResourceValue } from './common';

/**
 * The triple pid, activityId and isTotal also opens the other Acc requests. ActivityValue carries
 * the same three names, but as optional fields, so check that they are there before copying them
 * into a request where they are marked '!'.
 */
export interface AccChargeGiftInfoRequest extends Message {
  pid: number;
  activityId: number;
  /**
   * A number, not a boolean. Assigning true is a type error, and the descriptor token has no
   * suffix, which is the form used for numbers.
   */
  isTotal: number;
}
export const AccChargeGiftInfoRequest = /* @__PURE__ */ messageClass<AccChargeGiftInfoRequest>(
  'com.data.vo.pulist.AccChargeGiftInfoRequest',
  '!pid !activityId !isTotal',
);

export interface AccChargeGiftInfoResponse extends Message, Optional<'chargeNum' | 'startTime' | 'endTime' | 'name' | 'desc'> {
  actionResult?: ActionResult;
  chargeNum: number;
  startTime: number;
  endTime: number;
  /**
   * Each entry in values has a name of its own, so this one belongs to the reply as a whole. Both
   * are optional strings and easy to mix up when destructuring.
   */
  name?: string;
  desc?: string;
  values: AccChargeGiftValue[];
}
/**
 * Two '@' tokens with four numbers and strings between them and a list at the end: the class array
 * counts only the '@' fields, so actionResult takes the first class and values the second.
 * AccChargeGiftValue is declared later, hence the arrow function.
 */
export const AccChargeGiftInfoResponse = /* @__PURE__ */ messageClass<AccChargeGiftInfoResponse>(
  'com.data.vo.pulist.AccChargeGiftInfoResponse',
  '!actionResult@ chargeNum startTime endTime name$ desc$ *values@',
  () => [ActionResult, AccChargeGiftValue],
);

export interface AccChargeGiftValue extends Message, Optional<'state' | 'needNum' | 'rewards' | 'chargeId' | 'name'> {
  state: number;
  needNum: number;
  /**
   * Rewards are one string here, not a list of ResourceValue as in the AccOnlineRewardGetResponse
   * below. Code that displays both needs a separate step to interpret this text.
   */
  rewards?: string;
  chargeId?: string;
  name?: string;
}
export const AccChargeGiftValue = /* @__PURE__ */ messageClass<AccChargeGiftValue>(
  'com.data.vo.pulist.AccChargeGiftValue',
  'state needNum rewards$ chargeId$ name$',
);

export interface AccOnlineRewardGetRequest extends Message, Optional<'isAdv'> {
  pid: number;
  activityId: number;
  isTotal: number;
  /**
   * The single optional field of this request. The first three match AccOnlineRewardInfoRequest,
   * so a get request can be built from the info request's values with isAdv added when needed.
   */
  isAdv: number;
}
export const AccOnlineRewardGetRequest = /* @__PURE__ */ messageClass<AccOnlineRewardGetRequest>(
  'com.data.vo.pulist.AccOnlineRewardGetRequest',
  '!pid !activityId !isTotal isAdv',
);

export interface AccOnlineRewardGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccOnlineRewardGetResponse = /* @__PURE__ */ messageClass<AccOnlineRewardGetResponse>(
  'com.data.vo.pulist.AccOnlineRewardGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccOnlineRewardInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccOnlineRewardInfoRequest = /* @__PURE__ */ messageClass<AccOnlineRewardInfoRequest>(
  'com.data.vo.pulist.AccOnlineRewardInfoRequest',
  '!pid !activityId !isTotal',
);

export interface AccOnlineRewardInfoResponse extends Message, Optional<'ctime' | 'rewards'> {
  actionResult?: ActionResult;
  /**
   * Optional but typed as a plain number, so its absence does not show in the type. The companion
   * field rewards is typed with '?' and does make the caller handle undefined.
   */
  ctime: number;
  rewards?: string;
}
export const AccOnlineRewardInfoResponse = /* @__PURE__ */ messageClass<AccOnlineRewardInfoResponse>(
  'com.data.vo.pulist.AccOnlineRewardInfoResponse',
  '!actionResult@ ctime rewards$',
  () => [ActionResult],
);

/**
 * Adds id and day to the usual triple, and all five are marked '!'. The same names occur at two
 * levels of the info reply: id on AccSuperFirstPayMore and day on AccSuperFirstPayValue.
 */
export interface AccSuperFirstPayGetRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
  id: number;
  day: number;
}
export const AccSuperFirstPayGetRequest = /* @__PURE__ */ messageClass<AccSuperFirstPayGetRequest>(
  'com.data.vo.pulist.AccSuperFirstPayGetRequest',
  '!pid !activityId !isTotal !id !day',
);

export interface AccSuperFirstPayGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccSuperFirstPayGetResponse = /* @__PURE__ */ messageClass<AccSuperFirstPayGetResponse>(
  'com.data.vo.pulist.AccSuperFirstPayGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccSuperFirstPayInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccSuperFirstPayInfoRequest = /* @__PURE__ */ messageClass<AccSuperFirstPayInfoRequest>(
  'com.data.vo.pulist.AccSuperFirstPayInfoRequest',
  '!pid !activityId !isTotal',
);

export interface AccSuperFirstPayInfoResponse extends Message, Optional<'state' | 'name' | 'desc'> {
  actionResult?: ActionResult;
  state: number;
  name?: string;
  desc?: string;
  /**
   * Start of a two-level tree: the reply lists AccSuperFirstPayMore entries, and each of those
   * lists AccSuperFirstPayValue entries. A reply with 2 entries of 3 values each gives 6 day
   * records, so reading them takes a nested loop.
   */
  mores: AccSuperFirstPayMore[];
}
export const AccSuperFirstPayInfoResponse = /* @__PURE__ */ messageClass<AccSuperFirstPayInfoResponse>(
  'com.data.vo.pulist.AccSuperFirstPayInfoResponse',
  '!actionResult@ state name$ desc$ *mores@',
  () => [ActionResult, AccSuperFirstPayMore],
);

export interface AccSuperFirstPayMore extends Message, Optional<'id' | 'money' | 'value'> {
  id: number;
  money: number;
  /**
   * Differs by one letter from values just below: this is an optional number on the entry, while
   * values is the array of day records.
   */
  value: number;
  values: AccSuperFirstPayValue[];
}
/**
 * Resolves its own child class, so the parent descriptor names only AccSuperFirstPayMore and not
 * AccSuperFirstPayValue. If another nested field is added, its class must go into this array at
 * the matching position.
 */
export const AccSuperFirstPayMore = /* @__PURE__ */ messageClass<AccSuperFirstPayMore>(
  'com.data.vo.pulist.AccSuperFirstPayMore',
  'id money value *values@',
  () => [AccSuperFirstPayValue],
);

export interface AccSuperFirstPayValue extends Message, Optional<'day' | 'state' | 'rewards'> {
  day: number;
  state: number;
  rewards?: string;
}
export const AccSuperFirstPayValue = /* @__PURE__ */ messageClass<AccSuperFirstPayValue>(
  'com.data.vo.pulist.AccSuperFirstPayValue',
  'day state rewards$',
);

/**
 * Unlike the Acc requests, nothing here is marked '!': all three fields, characterId and token
 * included, may be left out as far as the type goes.
 */
export interface ActUpgradeGiftRequest extends Message, Optional<'characterId' | 'type' | 'token'> {
  characterId: number;
  type: number;
  token?: string;
}
export const ActUpgradeGiftRequest = /* @__PURE__ */ messageClass<ActUpgradeGiftRequest>(
  'com.data.vo.pulist.ActUpgradeGiftRequest',
  'characterId type token$',
);

export interface ActivityInfoResponse extends Message, Optional<'showLable'> {
  actionResult?: ActionResult;
  showLable?: string;
  /**
   * The entries supply the pid, activityId and isTotal numbers that the Acc requests ask for,
   * under the same names.
   */
  values: ActivityValue[];
}
export const ActivityInfoResponse = /* @__PURE__ */ messageClass<ActivityInfoResponse>(
  'com.data.vo.pulist.ActivityInfoResponse',
  '!actionResult@ showLable$ *values@',
  () => [ActionResult, ActivityValue],
);

export interface ActivityValue extends Message, Optional<'pid' | 'activityId' | 'isTotal' | 'type' | 'ctime' | 'order' | 'red' | 'name'> {
  pid: number;
  activityId: number;
  isTotal: number;
  type: number;
  ctime: number;
  /**
   * A plain optional number with no ordering applied by this declaration. Code that needs the
   * entries sorted by it has to sort them itself.
   */
  order: number;
  red: number;
  name?: string;
}
export const ActivityValue = /* @__PURE__ */ messageClass<ActivityValue>(
  'com.data.vo.pulist.ActivityValue',
  'pid activityId isTotal type ctime order red name$',
);

export interface GetUpgradeGiftInfoResponse extends Message {
  actionResult?: ActionResult;
  values: GiftValue[];
}
/**
 * GiftValue is declared below this constant and is read only when the arrow function runs. The
 * giftId on those entries has the same name and type as the one sent in GetUpgradeGiftRewRequest.
 */
export const GetUpgradeGiftInfoResponse = /* @__PURE__ */ messageClass<GetUpgradeGiftInfoResponse>(
  'com.data.vo.pulist.GetUpgradeGiftInfoResponse',
  '!actionResult@ *values@',
  () => [ActionResult, GiftValue],
);

export interface GetUpgradeGiftRewRequest extends Message, Optional<'giftId'> {
  giftId: number;
}
export const GetUpgradeGiftRewRequest = /* @__PURE__ */ messageClass<GetUpgradeGiftRewRequest>(
  'com.data.vo.pulist.GetUpgradeGiftRewRequest',
  'giftId',
);

export interface GetUpgradeGiftRewResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const GetUpgradeGiftRewResponse = /* @__PURE__ */ messageClass<GetUpgradeGiftRewResponse>(
  'com.data.vo.pulist.GetUpgradeGiftRewResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface GiftValue extends Message, Optional<'giftId' | 'actTime'> {
  giftId: number;
  actTime: number;
}
export const GiftValue = /* @__PURE__ */ messageClass<GiftValue>(
  'com.data.vo.pulist.GiftValue',
  'giftId actTime',
);

export interface IncreaseGiftResponse extends Message, Optional<'stageId'> {
  actionResult?: ActionResult;
  /**
   * This reply carries a single optional number beside the result and no list, so code that loops
   * over values, as for the reward replies above, does not fit it.
   */
  stageId: number;
}
export const IncreaseGiftResponse = /* @__PURE__ */ messageClass<IncreaseGiftResponse>(
  'com.data.vo.pulist.IncreaseGiftResponse',
  '!actionResult@ stageId',
  () => [ActionResult],
);
