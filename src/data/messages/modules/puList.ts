// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue, RoleValue } from '../common';

/**
 * Declares the puList messages, most of them for activities that pay out rewards. Every request
 * requires pid, activityId and isTotal, and some add fields that choose a row or an amount. An
 * info response usually returns header fields and a list of records specific to that activity,
 * while a get or buy response usually returns an ActionResult with ResourceValue items. The two
 * kinds often both call their list values, so the class of the response decides what the items
 * are. Field string, interface and class list describe the same fields and have to change
 * together.
 */
export interface AccAdvTurntableGetRequest extends Message {
  pid: number;
  activityId: number;
  /**
   * A number, like the other fields in this file that start with is, so a check with === true
   * would fail for any value.
   */
  isTotal: number;
  num: number;
}
/**
 * All four entries are required. isTotal stands ahead of num here but comes last in
 * AccConsumeGetRequest, so the order differs between requests and has to be taken from each one.
 */
export const AccAdvTurntableGetRequest = /* @__PURE__ */ messageClass<AccAdvTurntableGetRequest>(
  'com.modules.puList.data.vo.AccAdvTurntableGetRequest',
  '!pid !activityId !isTotal !num',
);

export interface AccAdvTurntableGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
/**
 * Each '@' entry takes the class at its own place in the list: actionResult index 0, values index
 * 1. Swapping the two would decode each field with the wrong class.
 */
export const AccAdvTurntableGetResponse = /* @__PURE__ */ messageClass<AccAdvTurntableGetResponse>(
  'com.modules.puList.data.vo.AccAdvTurntableGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccAdvTurntableInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccAdvTurntableInfoRequest = /* @__PURE__ */ messageClass<AccAdvTurntableInfoRequest>(
  'com.modules.puList.data.vo.AccAdvTurntableInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * The list is called turnValues, as in the info responses of the cumulative recharge, lucky table
 * and recharge turntable, so code that expects values finds nothing here.
 */
export interface AccAdvTurntableInfoResponse extends Message, Optional<'startTime' | 'endTime' | 'name' | 'desc' | 'num' | 'remainWatchNum' | 'maxWatchNum' | 'advRemainTime'> {
  actionResult?: ActionResult;
  startTime: number;
  endTime: number;
  name?: string;
  desc?: string;
  num: number;
  remainWatchNum: number;
  maxWatchNum: number;
  advRemainTime: number;
  turnValues: AccAdvTurntableValue[];
}
/**
 * startTime is second in the string yet has the explicit number 3, so number 2 is passed over.
 * Protobuf finds a field by its number, hence the '=3' has to stay in step with the schema. No
 * other entry in this file needs one.
 */
export const AccAdvTurntableInfoResponse = /* @__PURE__ */ messageClass<AccAdvTurntableInfoResponse>(
  'com.modules.puList.data.vo.AccAdvTurntableInfoResponse',
  '!actionResult@ startTime=3 endTime name$ desc$ num remainWatchNum maxWatchNum advRemainTime *turnValues@',
  () => [ActionResult, AccAdvTurntableValue],
);

/**
 * The same four fields make up AccCumulativeRechargeValue, AccLuckyTableValue and
 * AccRechargeTurntableValue, but each is a class of its own, so a new field here does not appear
 * in the others.
 */
export interface AccAdvTurntableValue extends Message, Optional<'index' | 'rate' | 'rewards' | 'rangValue'> {
  index: number;
  rate: number;
  /**
   * One string, whereas the get response delivers rewards as ResourceValue items. Code that
   * displays both has to convert one form into the other first.
   */
  rewards?: string;
  rangValue?: string;
}
export const AccAdvTurntableValue = /* @__PURE__ */ messageClass<AccAdvTurntableValue>(
  'com.modules.puList.data.vo.AccAdvTurntableValue',
  'index rate rewards$ rangValue$',
);

/**
 * Has the same three fields as the other plain info requests. TypeScript compares types by shape,
 * so it may not notice one being used for another; at run time the class and its name string tell
 * them apart.
 */
export interface AccChargeGiftInInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccChargeGiftInInfoRequest = /* @__PURE__ */ messageClass<AccChargeGiftInInfoRequest>(
  'com.modules.puList.data.vo.AccChargeGiftInInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * The five header fields are optional and the list may be empty, so a well-formed reply can hold
 * nothing but its result. Code that shows the header has to allow for that.
 */
export interface AccChargeGiftInInfoResponse extends Message, Optional<'chargeNum' | 'startTime' | 'endTime' | 'name' | 'desc'> {
  actionResult?: ActionResult;
  chargeNum: number;
  startTime: number;
  endTime: number;
  name?: string;
  desc?: string;
  values: AccChargeGiftInValue[];
}
/**
 * AccChargeGiftInValue is a const declared further down. Wrapping the list in a function puts off
 * reading it; a bare array would be evaluated at once and throw.
 */
export const AccChargeGiftInInfoResponse = /* @__PURE__ */ messageClass<AccChargeGiftInInfoResponse>(
  'com.modules.puList.data.vo.AccChargeGiftInInfoResponse',
  '!actionResult@ chargeNum startTime endTime name$ desc$ *values@',
  () => [ActionResult, AccChargeGiftInValue],
);

/**
 * Differs from AccChargeGiftInInfoRequest in nothing but the class, so picking the wrong one sends
 * a different message with the very same contents.
 */
export interface AccChargeGiftInSmallInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccChargeGiftInSmallInfoRequest = /* @__PURE__ */ messageClass<AccChargeGiftInSmallInfoRequest>(
  'com.modules.puList.data.vo.AccChargeGiftInSmallInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * Extends the header of AccChargeGiftInInfoResponse by isPopup and uses its own record type, so
 * the two responses are not interchangeable.
 */
export interface AccChargeGiftInSmallInfoResponse extends Message, Optional<'chargeNum' | 'startTime' | 'endTime' | 'name' | 'desc' | 'isPopup'> {
  actionResult?: ActionResult;
  chargeNum: number;
  startTime: number;
  endTime: number;
  name?: string;
  desc?: string;
  isPopup: number;
  values: AccChargeGiftInSmallValue[];
}
/**
 * isPopup stands before the list, which makes values the eighth entry here and the seventh in
 * AccChargeGiftInInfoResponse.
 */
export const AccChargeGiftInSmallInfoResponse = /* @__PURE__ */ messageClass<AccChargeGiftInSmallInfoResponse>(
  'com.modules.puList.data.vo.AccChargeGiftInSmallInfoResponse',
  '!actionResult@ chargeNum startTime endTime name$ desc$ isPopup *values@',
  () => [ActionResult, AccChargeGiftInSmallValue],
);

/**
 * Begins with the six fields of AccChargeGiftInValue in the same order and then adds price and
 * purchase counts. The two are not related by inheritance, so a change to the shared part has to
 * be made in both schemas.
 */
export interface AccChargeGiftInSmallValue extends Message, Optional<'state' | 'needNum' | 'rewards' | 'chargeId' | 'name' | 'gid' | 'originalPrice' | 'discount' | 'limitNum' | 'buyNum'> {
  state: number;
  needNum: number;
  rewards?: string;
  chargeId?: string;
  name?: string;
  gid: number;
  originalPrice: number;
  /**
   * A string beside the numeric originalPrice: it has to be converted, and checked for undefined,
   * before it can enter a calculation.
   */
  discount?: string;
  limitNum: number;
  buyNum: number;
}
export const AccChargeGiftInSmallValue = /* @__PURE__ */ messageClass<AccChargeGiftInSmallValue>(
  'com.modules.puList.data.vo.AccChargeGiftInSmallValue',
  'state needNum rewards$ chargeId$ name$ gid originalPrice discount$ limitNum buyNum',
);

/**
 * chargeId is a string and gid a number. They are separate identifiers in one record, and both are
 * optional.
 */
export interface AccChargeGiftInValue extends Message, Optional<'state' | 'needNum' | 'rewards' | 'chargeId' | 'name' | 'gid'> {
  state: number;
  needNum: number;
  rewards?: string;
  chargeId?: string;
  name?: string;
  gid: number;
}
export const AccChargeGiftInValue = /* @__PURE__ */ messageClass<AccChargeGiftInValue>(
  'com.modules.puList.data.vo.AccChargeGiftInValue',
  'state needNum rewards$ chargeId$ name$ gid',
);

/**
 * needNum is also a field of AccConsumeInfoValue. The request carries no index or id, so needNum
 * is what ties it to one record of that list.
 */
export interface AccConsumeGetRequest extends Message {
  pid: number;
  activityId: number;
  needNum: number;
  isTotal: number;
}
export const AccConsumeGetRequest = /* @__PURE__ */ messageClass<AccConsumeGetRequest>(
  'com.modules.puList.data.vo.AccConsumeGetRequest',
  '!pid !activityId !needNum !isTotal',
);

/**
 * Returns items but no state or needNum, so the record in an info list that was just collected is
 * not updated by this reply; its new state has to come from elsewhere.
 */
export interface AccConsumeGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccConsumeGetResponse = /* @__PURE__ */ messageClass<AccConsumeGetResponse>(
  'com.modules.puList.data.vo.AccConsumeGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccConsumeInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccConsumeInfoRequest = /* @__PURE__ */ messageClass<AccConsumeInfoRequest>(
  'com.modules.puList.data.vo.AccConsumeInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * The header matches AccChargeGiftInInfoResponse field for field, down to the name chargeNum. Just
 * the record class behind values differs.
 */
export interface AccConsumeInfoResponse extends Message, Optional<'chargeNum' | 'startTime' | 'endTime' | 'name' | 'desc'> {
  actionResult?: ActionResult;
  chargeNum: number;
  startTime: number;
  endTime: number;
  name?: string;
  desc?: string;
  values: AccConsumeInfoValue[];
}
export const AccConsumeInfoResponse = /* @__PURE__ */ messageClass<AccConsumeInfoResponse>(
  'com.modules.puList.data.vo.AccConsumeInfoResponse',
  '!actionResult@ chargeNum startTime endTime name$ desc$ *values@',
  () => [ActionResult, AccConsumeInfoValue],
);

/**
 * The trio state, needNum and rewards recurs in the day charge, day consume, accumulative recharge
 * and recharge forever records, each time as a separate class.
 */
export interface AccConsumeInfoValue extends Message, Optional<'state' | 'needNum' | 'rewards'> {
  state: number;
  needNum: number;
  rewards?: string;
}
export const AccConsumeInfoValue = /* @__PURE__ */ messageClass<AccConsumeInfoValue>(
  'com.modules.puList.data.vo.AccConsumeInfoValue',
  'state needNum rewards$',
);

/**
 * The info response holds two lists of the same record type, values and buyValues, and a day may
 * occur in either. day alone is therefore ambiguous, and isBuy is required beside it.
 */
export interface AccContinuRechargeGetRequest extends Message {
  pid: number;
  activityId: number;
  day: number;
  isBuy: number;
  isTotal: number;
}
export const AccContinuRechargeGetRequest = /* @__PURE__ */ messageClass<AccContinuRechargeGetRequest>(
  'com.modules.puList.data.vo.AccContinuRechargeGetRequest',
  '!pid !activityId !day !isBuy !isTotal',
);

export interface AccContinuRechargeGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
/**
 * values resolves to ResourceValue here, while in AccContinuRechargeInfoResponse the same name
 * resolves to AccContinuRechargeValue.
 */
export const AccContinuRechargeGetResponse = /* @__PURE__ */ messageClass<AccContinuRechargeGetResponse>(
  'com.modules.puList.data.vo.AccContinuRechargeGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccContinuRechargeInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccContinuRechargeInfoRequest = /* @__PURE__ */ messageClass<AccContinuRechargeInfoRequest>(
  'com.modules.puList.data.vo.AccContinuRechargeInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * Three day-related figures stand side by side: dayPayNum and curDay in the header and day in each
 * record. They are separate fields, so one must not be filled from another.
 */
export interface AccContinuRechargeInfoResponse extends Message, Optional<'curPayNum' | 'dayPayNum' | 'chargeNum' | 'startTime' | 'endTime' | 'curDay' | 'name' | 'desc' | 'lastValue'> {
  actionResult?: ActionResult;
  curPayNum: number;
  dayPayNum: number;
  chargeNum: number;
  startTime: number;
  endTime: number;
  curDay: number;
  name?: string;
  desc?: string;
  /**
   * A single record of the type used in both lists. It is optional, so it may be undefined even
   * when the lists are filled.
   */
  lastValue?: AccContinuRechargeValue;
  values: AccContinuRechargeValue[];
  buyValues: AccContinuRechargeValue[];
}
/**
 * Four '@' entries need four classes: ActionResult for index 0, then AccContinuRechargeValue for
 * lastValue, values and buyValues at 1, 2 and 3. The repeats are needed, since classes are matched
 * by place and not by type.
 */
export const AccContinuRechargeInfoResponse = /* @__PURE__ */ messageClass<AccContinuRechargeInfoResponse>(
  'com.modules.puList.data.vo.AccContinuRechargeInfoResponse',
  '!actionResult@ curPayNum dayPayNum chargeNum startTime endTime curDay name$ desc$ lastValue@ *values@ *buyValues@',
  () => [ActionResult, AccContinuRechargeValue, AccContinuRechargeValue, AccContinuRechargeValue],
);

/**
 * state comes before day here, whereas AccInvestInfoValue and AccSignValue start with day, so the
 * three field strings cannot be exchanged.
 */
export interface AccContinuRechargeValue extends Message, Optional<'state' | 'day' | 'rewards' | 'buyNum'> {
  state: number;
  day: number;
  rewards?: string;
  buyNum: number;
}
export const AccContinuRechargeValue = /* @__PURE__ */ messageClass<AccContinuRechargeValue>(
  'com.modules.puList.data.vo.AccContinuRechargeValue',
  'state day rewards$ buyNum',
);

/**
 * Adds nothing to the three common fields, so a purchase has no amount and no choice of record. In
 * shape it equals AccCornucopiaInfoRequest; the class alone makes it a purchase.
 */
export interface AccCornucopiaBuyRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccCornucopiaBuyRequest = /* @__PURE__ */ messageClass<AccCornucopiaBuyRequest>(
  'com.modules.puList.data.vo.AccCornucopiaBuyRequest',
  '!pid !activityId !isTotal',
);

/**
 * None of the counters of the info response come back here, so cnum, acnum and the gold figures on
 * screen are out of date after a purchase until they are fetched again.
 */
export interface AccCornucopiaBuyResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccCornucopiaBuyResponse = /* @__PURE__ */ messageClass<AccCornucopiaBuyResponse>(
  'com.modules.puList.data.vo.AccCornucopiaBuyResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccCornucopiaInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccCornucopiaInfoRequest = /* @__PURE__ */ messageClass<AccCornucopiaInfoRequest>(
  'com.modules.puList.data.vo.AccCornucopiaInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * Describes the activity in plain numbers without a list of records. Each of the seven numbers is
 * optional.
 */
export interface AccCornucopiaInfoResponse extends Message, Optional<'maxGold' | 'startTime' | 'endTime' | 'cnum' | 'acnum' | 'buyGold' | 'getGold'> {
  actionResult?: ActionResult;
  maxGold: number;
  startTime: number;
  endTime: number;
  cnum: number;
  acnum: number;
  buyGold: number;
  getGold: number;
}
/**
 * ActionResult is the one nested message, so the class list has a single element, yet it still has
 * to be a list returned by a function.
 */
export const AccCornucopiaInfoResponse = /* @__PURE__ */ messageClass<AccCornucopiaInfoResponse>(
  'com.modules.puList.data.vo.AccCornucopiaInfoResponse',
  '!actionResult@ maxGold startTime endTime cnum acnum buyGold getGold',
  () => [ActionResult],
);

/**
 * type and num follow isTotal, the same layout as in AccRechargeTurntableGetRequest.
 * AccLuckyTableGetRequest has the same five fields but puts isTotal last.
 */
export interface AccCumulativeRechargeGetRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
  type: number;
  num: number;
}
export const AccCumulativeRechargeGetRequest = /* @__PURE__ */ messageClass<AccCumulativeRechargeGetRequest>(
  'com.modules.puList.data.vo.AccCumulativeRechargeGetRequest',
  '!pid !activityId !isTotal !type !num',
);

/**
 * The reply has no index field, so it does not say directly which AccCumulativeRechargeValue
 * record the items belong to.
 */
export interface AccCumulativeRechargeGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccCumulativeRechargeGetResponse = /* @__PURE__ */ messageClass<AccCumulativeRechargeGetResponse>(
  'com.modules.puList.data.vo.AccCumulativeRechargeGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccCumulativeRechargeInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccCumulativeRechargeInfoRequest = /* @__PURE__ */ messageClass<AccCumulativeRechargeInfoRequest>(
  'com.modules.puList.data.vo.AccCumulativeRechargeInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * Carries two pairs, num with turnValues and proNum with proValues, judging by their names. Of the
 * times it has endTime alone, so no start can be shown.
 */
export interface AccCumulativeRechargeInfoResponse extends Message, Optional<'num' | 'proNum' | 'endTime' | 'name' | 'desc'> {
  actionResult?: ActionResult;
  num: number;
  proNum: number;
  endTime: number;
  name?: string;
  desc?: string;
  turnValues: AccCumulativeRechargeValue[];
  proValues: AccCumulativeRechargeProValue[];
}
/**
 * turnValues and proValues have different record classes, so their order counts: index 1 is
 * AccCumulativeRechargeValue and index 2 is AccCumulativeRechargeProValue. Both are declared
 * below.
 */
export const AccCumulativeRechargeInfoResponse = /* @__PURE__ */ messageClass<AccCumulativeRechargeInfoResponse>(
  'com.modules.puList.data.vo.AccCumulativeRechargeInfoResponse',
  '!actionResult@ num proNum endTime name$ desc$ *turnValues@ *proValues@',
  () => [ActionResult, AccCumulativeRechargeValue, AccCumulativeRechargeProValue],
);

/**
 * Has an id and a state, which the records of turnValues lack, so progress can be tracked per
 * record here but not there.
 */
export interface AccCumulativeRechargeProValue extends Message, Optional<'id' | 'pro' | 'rewards' | 'state'> {
  id: number;
  /**
   * A number in this record, but a string in AccEndlessHuntShow, so the two fields named pro need
   * different handling.
   */
  pro: number;
  rewards?: string;
  state: number;
}
export const AccCumulativeRechargeProValue = /* @__PURE__ */ messageClass<AccCumulativeRechargeProValue>(
  'com.modules.puList.data.vo.AccCumulativeRechargeProValue',
  'id pro rewards$ state',
);

export interface AccCumulativeRechargeValue extends Message, Optional<'index' | 'rate' | 'rewards' | 'rangValue'> {
  index: number;
  rate: number;
  rewards?: string;
  rangValue?: string;
}
export const AccCumulativeRechargeValue = /* @__PURE__ */ messageClass<AccCumulativeRechargeValue>(
  'com.modules.puList.data.vo.AccCumulativeRechargeValue',
  'index rate rewards$ rangValue$',
);

/**
 * gearId is the one optional field. A request without it is well formed, so the type does not stop
 * a caller from forgetting to choose a gear.
 */
export interface AccDailyChargeGetRequest extends Message, Optional<'gearId'> {
  pid: number;
  activityId: number;
  isTotal: number;
  gearId: number;
}
/**
 * gearId has no '!' and is named in the interface's Optional list. These two marks express the
 * same fact and have to agree.
 */
export const AccDailyChargeGetRequest = /* @__PURE__ */ messageClass<AccDailyChargeGetRequest>(
  'com.modules.puList.data.vo.AccDailyChargeGetRequest',
  '!pid !activityId !isTotal gearId',
);

/**
 * The items are of the same type as those inside DailyChargeValue, so what a record offers and
 * what the reply delivers can be shown by the same code, without parsing a rewards string.
 */
export interface AccDailyChargeGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccDailyChargeGetResponse = /* @__PURE__ */ messageClass<AccDailyChargeGetResponse>(
  'com.modules.puList.data.vo.AccDailyChargeGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccDailyChargeInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccDailyChargeInfoRequest = /* @__PURE__ */ messageClass<AccDailyChargeInfoRequest>(
  'com.modules.puList.data.vo.AccDailyChargeInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * endTime comes after the two texts here, unlike in the other charge responses, where it stands
 * before name.
 */
export interface AccDailyChargeInfoResponse extends Message, Optional<'chargeDayAll' | 'isToday' | 'chargeNumAll' | 'name' | 'desc' | 'endTime'> {
  actionResult?: ActionResult;
  chargeDayAll: number;
  isToday: number;
  chargeNumAll: number;
  name?: string;
  desc?: string;
  endTime: number;
  /**
   * A list although its name is singular, and not called values. Each element holds a values list
   * of its own.
   */
  dailyChargeValue: DailyChargeValue[];
}
/**
 * DailyChargeValue has no Acc prefix and is declared near the end of the file, long after this
 * statement, so it can be reached only through the function.
 */
export const AccDailyChargeInfoResponse = /* @__PURE__ */ messageClass<AccDailyChargeInfoResponse>(
  'com.modules.puList.data.vo.AccDailyChargeInfoResponse',
  '!actionResult@ chargeDayAll isToday chargeNumAll name$ desc$ endTime *dailyChargeValue@',
  () => [ActionResult, DailyChargeValue],
);

/**
 * Needs both day and needNum: the day stands in the header of the info response, while needNum
 * stands in each record, so the two parts come from different levels of that message.
 */
export interface AccDayChargeGetRequest extends Message {
  pid: number;
  activityId: number;
  day: number;
  needNum: number;
  isTotal: number;
}
export const AccDayChargeGetRequest = /* @__PURE__ */ messageClass<AccDayChargeGetRequest>(
  'com.modules.puList.data.vo.AccDayChargeGetRequest',
  '!pid !activityId !day !needNum !isTotal',
);

/**
 * Neither day nor needNum is echoed, so a caller with several requests open has to remember which
 * one a reply belongs to.
 */
export interface AccDayChargeGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccDayChargeGetResponse = /* @__PURE__ */ messageClass<AccDayChargeGetResponse>(
  'com.modules.puList.data.vo.AccDayChargeGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccDayChargeInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccDayChargeInfoRequest = /* @__PURE__ */ messageClass<AccDayChargeInfoRequest>(
  'com.modules.puList.data.vo.AccDayChargeInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * day is a header field and applies to the whole reply; the records in values do not carry a day.
 */
export interface AccDayChargeInfoResponse extends Message, Optional<'chargeNum' | 'day' | 'endTime' | 'name' | 'desc'> {
  actionResult?: ActionResult;
  chargeNum: number;
  day: number;
  endTime: number;
  name?: string;
  desc?: string;
  values: AccDayChargeValue[];
}
/**
 * The numbers come first, then the two strings, then the list. day sits where
 * AccChargeGiftInInfoResponse has startTime, so the header strings are not alike in spite of the
 * similar names.
 */
export const AccDayChargeInfoResponse = /* @__PURE__ */ messageClass<AccDayChargeInfoResponse>(
  'com.modules.puList.data.vo.AccDayChargeInfoResponse',
  '!actionResult@ chargeNum day endTime name$ desc$ *values@',
  () => [ActionResult, AccDayChargeValue],
);

/**
 * The record does not say which day it is for. Code that keeps records after the response is gone
 * has to store the day of the header with them.
 */
export interface AccDayChargeValue extends Message, Optional<'state' | 'needNum' | 'rewards'> {
  state: number;
  needNum: number;
  rewards?: string;
}
export const AccDayChargeValue = /* @__PURE__ */ messageClass<AccDayChargeValue>(
  'com.modules.puList.data.vo.AccDayChargeValue',
  'state needNum rewards$',
);

/**
 * Has the same five fields in the same order as AccDayChargeGetRequest, so a mix-up would leave
 * the contents valid and change just the kind of message.
 */
export interface AccDayConsumeGetRequest extends Message {
  pid: number;
  activityId: number;
  day: number;
  needNum: number;
  isTotal: number;
}
export const AccDayConsumeGetRequest = /* @__PURE__ */ messageClass<AccDayConsumeGetRequest>(
  'com.modules.puList.data.vo.AccDayConsumeGetRequest',
  '!pid !activityId !day !needNum !isTotal',
);

/**
 * Equal in shape to the other replies made up of a result and ResourceValue items, so one routine
 * can show the items of them all; the result still has to be checked first.
 */
export interface AccDayConsumeGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccDayConsumeGetResponse = /* @__PURE__ */ messageClass<AccDayConsumeGetResponse>(
  'com.modules.puList.data.vo.AccDayConsumeGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccDayConsumeInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccDayConsumeInfoRequest = /* @__PURE__ */ messageClass<AccDayConsumeInfoRequest>(
  'com.modules.puList.data.vo.AccDayConsumeInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * The figure is called chargeNum in this consume message as well, so the header can be read by the
 * same code as that of AccDayChargeInfoResponse.
 */
export interface AccDayConsumeInfoResponse extends Message, Optional<'chargeNum' | 'day' | 'endTime' | 'name' | 'desc'> {
  actionResult?: ActionResult;
  chargeNum: number;
  day: number;
  endTime: number;
  name?: string;
  desc?: string;
  values: AccDayConsumeValue[];
}
/**
 * values takes AccDayConsumeValue, not the equally shaped AccDayChargeValue. The classes look
 * alike but have different name strings.
 */
export const AccDayConsumeInfoResponse = /* @__PURE__ */ messageClass<AccDayConsumeInfoResponse>(
  'com.modules.puList.data.vo.AccDayConsumeInfoResponse',
  '!actionResult@ chargeNum day endTime name$ desc$ *values@',
  () => [ActionResult, AccDayConsumeValue],
);

/**
 * Kept apart from AccDayChargeValue in spite of equal fields, so either can gain a field without
 * affecting the other.
 */
export interface AccDayConsumeValue extends Message, Optional<'state' | 'needNum' | 'rewards'> {
  state: number;
  needNum: number;
  rewards?: string;
}
export const AccDayConsumeValue = /* @__PURE__ */ messageClass<AccDayConsumeValue>(
  'com.modules.puList.data.vo.AccDayConsumeValue',
  'state needNum rewards$',
);

/**
 * num is required, so a caller has to state an amount even for a single try; there is no default
 * visible in the type.
 */
export interface AccEndlessHuntGetRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
  num: number;
}
export const AccEndlessHuntGetRequest = /* @__PURE__ */ messageClass<AccEndlessHuntGetRequest>(
  'com.modules.puList.data.vo.AccEndlessHuntGetRequest',
  '!pid !activityId !isTotal !num',
);

/**
 * huntNum and remainNum are also in the info response, so both figures can be updated from this
 * reply without requesting the info again. Both are optional, so check them before overwriting.
 */
export interface AccEndlessHuntGetResponse extends Message, Optional<'huntNum' | 'remainNum'> {
  actionResult?: ActionResult;
  huntNum: number;
  remainNum: number;
  values: ResourceValue[];
}
/**
 * The two counters stand between the nested entries but do not count for the class list, which
 * follows '@' entries only: values is fourth in the string and has index 1 in the list.
 */
export const AccEndlessHuntGetResponse = /* @__PURE__ */ messageClass<AccEndlessHuntGetResponse>(
  'com.modules.puList.data.vo.AccEndlessHuntGetResponse',
  '!actionResult@ huntNum remainNum *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccEndlessHuntInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccEndlessHuntInfoRequest = /* @__PURE__ */ messageClass<AccEndlessHuntInfoRequest>(
  'com.modules.puList.data.vo.AccEndlessHuntInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * The two costs are sent as separate numbers, so tenCost should be read as it comes and not worked
 * out as ten times oneCost.
 */
export interface AccEndlessHuntInfoResponse extends Message, Optional<'huntNum' | 'remainNum' | 'oneCost' | 'tenCost' | 'name' | 'desc' | 'endTime'> {
  actionResult?: ActionResult;
  huntNum: number;
  remainNum: number;
  oneCost: number;
  tenCost: number;
  name?: string;
  desc?: string;
  endTime: number;
  /**
   * Named after its record type instead of values, with a small first letter; each element in turn
   * holds a single ResourceValue.
   */
  accEndlessHuntShow: AccEndlessHuntShow[];
}
export const AccEndlessHuntInfoResponse = /* @__PURE__ */ messageClass<AccEndlessHuntInfoResponse>(
  'com.modules.puList.data.vo.AccEndlessHuntInfoResponse',
  '!actionResult@ huntNum remainNum oneCost tenCost name$ desc$ endTime *accEndlessHuntShow@',
  () => [ActionResult, AccEndlessHuntShow],
);

export interface AccEndlessHuntShow extends Message, Optional<'showNo' | 'pro' | 'values'> {
  showNo: number;
  /**
   * Text, so it can be shown as it is but has to be converted before any sum or comparison of
   * numbers.
   */
  pro?: string;
  /**
   * One item and not a list, in spite of the plural name. Iterating over it would fail, and it may
   * be undefined.
   */
  values?: ResourceValue;
}
/**
 * values has '@' but no '*', which is what makes it a single message. A record has no result, so
 * ResourceValue is at index 0 here.
 */
export const AccEndlessHuntShow = /* @__PURE__ */ messageClass<AccEndlessHuntShow>(
  'com.modules.puList.data.vo.AccEndlessHuntShow',
  'showNo pro$ values@',
  () => [ResourceValue],
);

/**
 * id comes before isTotal and has the same name as the key in AccExcessGiftValue, which links a
 * purchase to a listed gift.
 */
export interface AccExcessGiftBuyRequest extends Message {
  pid: number;
  activityId: number;
  id: number;
  isTotal: number;
}
export const AccExcessGiftBuyRequest = /* @__PURE__ */ messageClass<AccExcessGiftBuyRequest>(
  'com.modules.puList.data.vo.AccExcessGiftBuyRequest',
  '!pid !activityId !id !isTotal',
);

/**
 * buyNum is not part of the reply, so a count taken from AccExcessGiftValue is not refreshed by a
 * purchase.
 */
export interface AccExcessGiftBuyResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccExcessGiftBuyResponse = /* @__PURE__ */ messageClass<AccExcessGiftBuyResponse>(
  'com.modules.puList.data.vo.AccExcessGiftBuyResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccExcessGiftInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccExcessGiftInfoRequest = /* @__PURE__ */ messageClass<AccExcessGiftInfoRequest>(
  'com.modules.puList.data.vo.AccExcessGiftInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * Header without a startTime or any counter: the purchase count is kept per gift, in the records.
 */
export interface AccExcessGiftInfoResponse extends Message, Optional<'endTime' | 'name' | 'desc'> {
  actionResult?: ActionResult;
  endTime: number;
  name?: string;
  desc?: string;
  values: AccExcessGiftValue[];
}
export const AccExcessGiftInfoResponse = /* @__PURE__ */ messageClass<AccExcessGiftInfoResponse>(
  'com.modules.puList.data.vo.AccExcessGiftInfoResponse',
  '!actionResult@ endTime name$ desc$ *values@',
  () => [ActionResult, AccExcessGiftValue],
);

/**
 * buyNum and buyGold belong to this one gift. The name here is the gift's own and is separate from
 * the name in the header of the response.
 */
export interface AccExcessGiftValue extends Message, Optional<'id' | 'state' | 'rewards' | 'buyNum' | 'buyGold' | 'name'> {
  id: number;
  state: number;
  rewards?: string;
  buyNum: number;
  buyGold: number;
  name?: string;
}
export const AccExcessGiftValue = /* @__PURE__ */ messageClass<AccExcessGiftValue>(
  'com.modules.puList.data.vo.AccExcessGiftValue',
  'id state rewards$ buyNum buyGold name$',
);

/**
 * No field chooses a reward, which fits an info response that describes one reward and holds no
 * list.
 */
export interface AccFirstPayGetRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccFirstPayGetRequest = /* @__PURE__ */ messageClass<AccFirstPayGetRequest>(
  'com.modules.puList.data.vo.AccFirstPayGetRequest',
  '!pid !activityId !isTotal',
);

/**
 * Delivers the reward as ResourceValue items, although the info response describes it as a string.
 */
export interface AccFirstPayGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccFirstPayGetResponse = /* @__PURE__ */ messageClass<AccFirstPayGetResponse>(
  'com.modules.puList.data.vo.AccFirstPayGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccFirstPayInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccFirstPayInfoRequest = /* @__PURE__ */ messageClass<AccFirstPayInfoRequest>(
  'com.modules.puList.data.vo.AccFirstPayInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * state and rewards, elsewhere found in the records of a list, stand directly in the response
 * here. There is no values list; the field value is a single number.
 */
export interface AccFirstPayInfoResponse extends Message, Optional<'state' | 'value' | 'rewards' | 'name' | 'desc'> {
  actionResult?: ActionResult;
  state: number;
  value: number;
  rewards?: string;
  name?: string;
  desc?: string;
}
/**
 * Three '$' entries close the string, and none needs a class: strings and numbers are passed over
 * when classes are matched.
 */
export const AccFirstPayInfoResponse = /* @__PURE__ */ messageClass<AccFirstPayInfoResponse>(
  'com.modules.puList.data.vo.AccFirstPayInfoResponse',
  '!actionResult@ state value rewards$ name$ desc$',
  () => [ActionResult],
);

/**
 * Equal to AccGainInfoRequest in its fields. What separates collecting from looking is the class
 * alone, so the two must not be confused.
 */
export interface AccGainGetRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccGainGetRequest = /* @__PURE__ */ messageClass<AccGainGetRequest>(
  'com.modules.puList.data.vo.AccGainGetRequest',
  '!pid !activityId !isTotal',
);

export interface AccGainGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccGainGetResponse = /* @__PURE__ */ messageClass<AccGainGetResponse>(
  'com.modules.puList.data.vo.AccGainGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccGainInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccGainInfoRequest = /* @__PURE__ */ messageClass<AccGainInfoRequest>(
  'com.modules.puList.data.vo.AccGainInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * Has no name, desc or times, unlike most info responses here, so a shared header view needs texts
 * from another source.
 */
export interface AccGainInfoResponse extends Message, Optional<'vip' | 'gold' | 'goldMax' | 'addNum'> {
  actionResult?: ActionResult;
  vip: number;
  gold: number;
  /**
   * gold and goldMax are sent side by side, and the type does not promise that one stays below the
   * other; a progress bar should limit its own ratio and allow for a goldMax of 0.
   */
  goldMax: number;
  addNum: number;
}
export const AccGainInfoResponse = /* @__PURE__ */ messageClass<AccGainInfoResponse>(
  'com.modules.puList.data.vo.AccGainInfoResponse',
  '!actionResult@ vip gold goldMax addNum',
  () => [ActionResult],
);

export interface AccGoldBuyGiftGetRequest extends Message {
  pid: number;
  activityId: number;
  /**
   * A number here and in AccGoldBuyGiftValue, but a string in the gift-in records, the invest
   * response and the optional gifts response. An id from one of those cannot be used here without
   * conversion.
   */
  chargeId: number;
  isTotal: number;
}
export const AccGoldBuyGiftGetRequest = /* @__PURE__ */ messageClass<AccGoldBuyGiftGetRequest>(
  'com.modules.puList.data.vo.AccGoldBuyGiftGetRequest',
  '!pid !activityId !chargeId !isTotal',
);

/**
 * Carries no chargeId, so the caller has to remember which gift it asked for.
 */
export interface AccGoldBuyGiftGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccGoldBuyGiftGetResponse = /* @__PURE__ */ messageClass<AccGoldBuyGiftGetResponse>(
  'com.modules.puList.data.vo.AccGoldBuyGiftGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccGoldBuyGiftInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccGoldBuyGiftInfoRequest = /* @__PURE__ */ messageClass<AccGoldBuyGiftInfoRequest>(
  'com.modules.puList.data.vo.AccGoldBuyGiftInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * The header has both times but no counter; how often a gift was bought is found in buyNum of each
 * record.
 */
export interface AccGoldBuyGiftInfoResponse extends Message, Optional<'startTime' | 'endTime' | 'name' | 'desc'> {
  actionResult?: ActionResult;
  startTime: number;
  endTime: number;
  name?: string;
  desc?: string;
  values: AccGoldBuyGiftValue[];
}
export const AccGoldBuyGiftInfoResponse = /* @__PURE__ */ messageClass<AccGoldBuyGiftInfoResponse>(
  'com.modules.puList.data.vo.AccGoldBuyGiftInfoResponse',
  '!actionResult@ startTime endTime name$ desc$ *values@',
  () => [ActionResult, AccGoldBuyGiftValue],
);

/**
 * buyGold is sent in addition to oriPrice and discount, so the price does not have to be computed
 * from the string discount.
 */
export interface AccGoldBuyGiftValue extends Message, Optional<'buyNum' | 'oriPrice' | 'discount' | 'buyGold' | 'rewards' | 'chargeId' | 'name'> {
  buyNum: number;
  oriPrice: number;
  discount?: string;
  buyGold: number;
  rewards?: string;
  chargeId: number;
  name?: string;
}
/**
 * Numbers and strings alternate, with a '$' on discount, rewards and name. Leaving one off would
 * declare that field a number.
 */
export const AccGoldBuyGiftValue = /* @__PURE__ */ messageClass<AccGoldBuyGiftValue>(
  'com.modules.puList.data.vo.AccGoldBuyGiftValue',
  'buyNum oriPrice discount$ buyGold rewards$ chargeId name$',
);

/**
 * level has the same name as the key in AccGrownPlanValue, and isBuy also stands in the header of
 * the info response, so a request takes its values from both levels.
 */
export interface AccGrownPlanGetRequest extends Message {
  pid: number;
  activityId: number;
  level: number;
  isBuy: number;
  isTotal: number;
}
export const AccGrownPlanGetRequest = /* @__PURE__ */ messageClass<AccGrownPlanGetRequest>(
  'com.modules.puList.data.vo.AccGrownPlanGetRequest',
  '!pid !activityId !level !isBuy !isTotal',
);

/**
 * Neither level nor state is returned, so the reply alone does not tell which AccGrownPlanValue
 * has changed.
 */
export interface AccGrownPlanGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccGrownPlanGetResponse = /* @__PURE__ */ messageClass<AccGrownPlanGetResponse>(
  'com.modules.puList.data.vo.AccGrownPlanGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccGrownPlanInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccGrownPlanInfoRequest = /* @__PURE__ */ messageClass<AccGrownPlanInfoRequest>(
  'com.modules.puList.data.vo.AccGrownPlanInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * The header holds vip and goldNum, where the Pay variant has money and chargeid. That is the
 * difference between the two info responses; name, desc, isBuy and the list are common to both.
 */
export interface AccGrownPlanInfoResponse extends Message, Optional<'name' | 'desc' | 'vip' | 'goldNum' | 'isBuy'> {
  actionResult?: ActionResult;
  name?: string;
  desc?: string;
  vip: number;
  goldNum: number;
  isBuy: number;
  values: AccGrownPlanValue[];
}
export const AccGrownPlanInfoResponse = /* @__PURE__ */ messageClass<AccGrownPlanInfoResponse>(
  'com.modules.puList.data.vo.AccGrownPlanInfoResponse',
  '!actionResult@ name$ desc$ vip goldNum isBuy *values@',
  () => [ActionResult, AccGrownPlanValue],
);

/**
 * The Pay messages form a second set beside the AccGrownPlan ones, with their own request,
 * response and record classes. The fields of this request are the same as in
 * AccGrownPlanGetRequest, so just the class shows which plan is meant.
 */
export interface AccGrownPlanPayGetRequest extends Message {
  pid: number;
  activityId: number;
  level: number;
  isBuy: number;
  isTotal: number;
}
export const AccGrownPlanPayGetRequest = /* @__PURE__ */ messageClass<AccGrownPlanPayGetRequest>(
  'com.modules.puList.data.vo.AccGrownPlanPayGetRequest',
  '!pid !activityId !level !isBuy !isTotal',
);

/**
 * Same contents as AccGrownPlanGetResponse, under another name string, so a handler registered for
 * one is not thereby registered for the other.
 */
export interface AccGrownPlanPayGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccGrownPlanPayGetResponse = /* @__PURE__ */ messageClass<AccGrownPlanPayGetResponse>(
  'com.modules.puList.data.vo.AccGrownPlanPayGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccGrownPlanPayInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccGrownPlanPayInfoRequest = /* @__PURE__ */ messageClass<AccGrownPlanPayInfoRequest>(
  'com.modules.puList.data.vo.AccGrownPlanPayInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * isBuy follows chargeid here and is optional like the rest of the header, so an unset value has
 * to be told apart from a plain number where that matters.
 */
export interface AccGrownPlanPayInfoResponse extends Message, Optional<'name' | 'desc' | 'money' | 'chargeid' | 'isBuy'> {
  actionResult?: ActionResult;
  name?: string;
  desc?: string;
  money: number;
  /**
   * Written with a small i, here and in AccHangupFundInfoResponse, while other messages use
   * chargeId. Property names are case-sensitive, so the other spelling reads undefined.
   */
  chargeid?: string;
  isBuy: number;
  values: AccGrownPlanPayValue[];
}
export const AccGrownPlanPayInfoResponse = /* @__PURE__ */ messageClass<AccGrownPlanPayInfoResponse>(
  'com.modules.puList.data.vo.AccGrownPlanPayInfoResponse',
  '!actionResult@ name$ desc$ money chargeid$ isBuy *values@',
  () => [ActionResult, AccGrownPlanPayValue],
);

/**
 * level comes first, as in AccGrownPlanValue and AccLevelGiftValue. The three are equal in fields
 * but separate as classes.
 */
export interface AccGrownPlanPayValue extends Message, Optional<'level' | 'state' | 'rewards'> {
  level: number;
  state: number;
  rewards?: string;
}
export const AccGrownPlanPayValue = /* @__PURE__ */ messageClass<AccGrownPlanPayValue>(
  'com.modules.puList.data.vo.AccGrownPlanPayValue',
  'level state rewards$',
);

export interface AccGrownPlanValue extends Message, Optional<'level' | 'state' | 'rewards'> {
  level: number;
  state: number;
  rewards?: string;
}
/**
 * The record holds just plain fields, so no class list is passed; that argument is needed only
 * where an entry has '@'.
 */
export const AccGrownPlanValue = /* @__PURE__ */ messageClass<AccGrownPlanValue>(
  'com.modules.puList.data.vo.AccGrownPlanValue',
  'level state rewards$',
);

/**
 * Chooses by floor where the grown plan requests use level, and has no isBuy.
 */
export interface AccHangupFundGetRequest extends Message {
  pid: number;
  activityId: number;
  floor: number;
  isTotal: number;
}
export const AccHangupFundGetRequest = /* @__PURE__ */ messageClass<AccHangupFundGetRequest>(
  'com.modules.puList.data.vo.AccHangupFundGetRequest',
  '!pid !activityId !floor !isTotal',
);

/**
 * The floor is not echoed in the reply, so it has to be kept from the request in order to mark the
 * matching record.
 */
export interface AccHangupFundGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccHangupFundGetResponse = /* @__PURE__ */ messageClass<AccHangupFundGetResponse>(
  'com.modules.puList.data.vo.AccHangupFundGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccHangupFundInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccHangupFundInfoRequest = /* @__PURE__ */ messageClass<AccHangupFundInfoRequest>(
  'com.modules.puList.data.vo.AccHangupFundInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * Has the header of AccGrownPlanPayInfoResponse with vipLimit added between chargeid and isBuy.
 */
export interface AccHangupFundInfoResponse extends Message, Optional<'name' | 'desc' | 'money' | 'chargeid' | 'vipLimit' | 'isBuy'> {
  actionResult?: ActionResult;
  name?: string;
  desc?: string;
  money: number;
  chargeid?: string;
  vipLimit: number;
  isBuy: number;
  values: AccHangupFundValue[];
}
/**
 * vipLimit pushes isBuy to seventh and the list to eighth place, one further than in
 * AccGrownPlanPayInfoResponse, so the two strings are not interchangeable.
 */
export const AccHangupFundInfoResponse = /* @__PURE__ */ messageClass<AccHangupFundInfoResponse>(
  'com.modules.puList.data.vo.AccHangupFundInfoResponse',
  '!actionResult@ name$ desc$ money chargeid$ vipLimit isBuy *values@',
  () => [ActionResult, AccHangupFundValue],
);

/**
 * floor is the key that AccHangupFundGetRequest sends back. It is optional in the record but
 * required in the request, so check it before building one.
 */
export interface AccHangupFundValue extends Message, Optional<'floor' | 'state' | 'rewards'> {
  floor: number;
  state: number;
  rewards?: string;
}
export const AccHangupFundValue = /* @__PURE__ */ messageClass<AccHangupFundValue>(
  'com.modules.puList.data.vo.AccHangupFundValue',
  'floor state rewards$',
);

/**
 * day is the one field that chooses a record, matching day in AccInvestInfoValue.
 */
export interface AccInvestGetRequest extends Message {
  pid: number;
  activityId: number;
  day: number;
  isTotal: number;
}
export const AccInvestGetRequest = /* @__PURE__ */ messageClass<AccInvestGetRequest>(
  'com.modules.puList.data.vo.AccInvestGetRequest',
  '!pid !activityId !day !isTotal',
);

/**
 * Says nothing about isBuy or the state of a day; both are found in the info response only.
 */
export interface AccInvestGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccInvestGetResponse = /* @__PURE__ */ messageClass<AccInvestGetResponse>(
  'com.modules.puList.data.vo.AccInvestGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccInvestInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccInvestInfoRequest = /* @__PURE__ */ messageClass<AccInvestInfoRequest>(
  'com.modules.puList.data.vo.AccInvestInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * There are two ends, endTime and displayEndTime, sent as separate fields. Code has to choose
 * between them on purpose, since either may be unset and the type does not relate them.
 */
export interface AccInvestInfoResponse extends Message, Optional<'startTime' | 'endTime' | 'name' | 'desc' | 'isBuy' | 'displayEndTime' | 'chargeId'> {
  actionResult?: ActionResult;
  startTime: number;
  endTime: number;
  name?: string;
  desc?: string;
  isBuy: number;
  displayEndTime: number;
  chargeId?: string;
  values: AccInvestInfoValue[];
}
/**
 * displayEndTime stands after isBuy and not beside endTime. The string keeps the order of the
 * schema, so the times are not to be grouped together here.
 */
export const AccInvestInfoResponse = /* @__PURE__ */ messageClass<AccInvestInfoResponse>(
  'com.modules.puList.data.vo.AccInvestInfoResponse',
  '!actionResult@ startTime endTime name$ desc$ isBuy displayEndTime chargeId$ *values@',
  () => [ActionResult, AccInvestInfoValue],
);

/**
 * Same fields and order as AccSignValue. A single list uses this type, while the sign response
 * uses its type for two.
 */
export interface AccInvestInfoValue extends Message, Optional<'day' | 'state' | 'rewards'> {
  day: number;
  state: number;
  rewards?: string;
}
export const AccInvestInfoValue = /* @__PURE__ */ messageClass<AccInvestInfoValue>(
  'com.modules.puList.data.vo.AccInvestInfoValue',
  'day state rewards$',
);

/**
 * level is required and ties the request to one AccLevelGiftValue record.
 */
export interface AccLevelGiftGetRequest extends Message {
  pid: number;
  activityId: number;
  level: number;
  isTotal: number;
}
export const AccLevelGiftGetRequest = /* @__PURE__ */ messageClass<AccLevelGiftGetRequest>(
  'com.modules.puList.data.vo.AccLevelGiftGetRequest',
  '!pid !activityId !level !isTotal',
);

/**
 * After a successful reply the state held for the chosen level is old, as the message returns
 * items and not the record.
 */
export interface AccLevelGiftGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccLevelGiftGetResponse = /* @__PURE__ */ messageClass<AccLevelGiftGetResponse>(
  'com.modules.puList.data.vo.AccLevelGiftGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccLevelGiftInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccLevelGiftInfoRequest = /* @__PURE__ */ messageClass<AccLevelGiftInfoRequest>(
  'com.modules.puList.data.vo.AccLevelGiftInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * Has no header at all: the response is a result and a list, so Optional is not needed and nothing
 * here gives an end time or a title.
 */
export interface AccLevelGiftInfoResponse extends Message {
  actionResult?: ActionResult;
  values: AccLevelGiftValue[];
}
export const AccLevelGiftInfoResponse = /* @__PURE__ */ messageClass<AccLevelGiftInfoResponse>(
  'com.modules.puList.data.vo.AccLevelGiftInfoResponse',
  '!actionResult@ *values@',
  () => [ActionResult, AccLevelGiftValue],
);

export interface AccLevelGiftValue extends Message, Optional<'level' | 'state' | 'rewards'> {
  level: number;
  state: number;
  rewards?: string;
}
/**
 * rewards$ is a string entry; a list of items would need '*' and '@' as well as a class list.
 */
export const AccLevelGiftValue = /* @__PURE__ */ messageClass<AccLevelGiftValue>(
  'com.modules.puList.data.vo.AccLevelGiftValue',
  'level state rewards$',
);

/**
 * type and num stand before isTotal here, but after it in the cumulative recharge and recharge
 * turntable requests. The field names are equal, so filling by name works where filling by
 * position would not.
 */
export interface AccLuckyTableGetRequest extends Message {
  pid: number;
  activityId: number;
  type: number;
  num: number;
  isTotal: number;
}
export const AccLuckyTableGetRequest = /* @__PURE__ */ messageClass<AccLuckyTableGetRequest>(
  'com.modules.puList.data.vo.AccLuckyTableGetRequest',
  '!pid !activityId !type !num !isTotal',
);

/**
 * Returns the items without an index, and the counters fixNum, gold and num stay as they were
 * until the next info response.
 */
export interface AccLuckyTableGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccLuckyTableGetResponse = /* @__PURE__ */ messageClass<AccLuckyTableGetResponse>(
  'com.modules.puList.data.vo.AccLuckyTableGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccLuckyTableInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccLuckyTableInfoRequest = /* @__PURE__ */ messageClass<AccLuckyTableInfoRequest>(
  'com.modules.puList.data.vo.AccLuckyTableInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * Combines three counters with two lists. num is one of the optional header numbers here and a
 * required amount in the get request, so the equal name does not mean an equal role.
 */
export interface AccLuckyTableInfoResponse extends Message, Optional<'fixNum' | 'gold' | 'num' | 'endTime' | 'name' | 'desc'> {
  actionResult?: ActionResult;
  fixNum: number;
  gold: number;
  num: number;
  endTime: number;
  name?: string;
  desc?: string;
  turnValues: AccLuckyTableValue[];
  proValues: AccLuckyTableProValue[];
}
/**
 * The records of turnValues come from index 1 and those of proValues from index 2. A swap would
 * give each list the fields of the other.
 */
export const AccLuckyTableInfoResponse = /* @__PURE__ */ messageClass<AccLuckyTableInfoResponse>(
  'com.modules.puList.data.vo.AccLuckyTableInfoResponse',
  '!actionResult@ fixNum gold num endTime name$ desc$ *turnValues@ *proValues@',
  () => [ActionResult, AccLuckyTableValue, AccLuckyTableProValue],
);

/**
 * Same fields as AccCumulativeRechargeProValue, in the same order: id, pro, rewards and state.
 */
export interface AccLuckyTableProValue extends Message, Optional<'id' | 'pro' | 'rewards' | 'state'> {
  id: number;
  pro: number;
  rewards?: string;
  state: number;
}
export const AccLuckyTableProValue = /* @__PURE__ */ messageClass<AccLuckyTableProValue>(
  'com.modules.puList.data.vo.AccLuckyTableProValue',
  'id pro rewards$ state',
);

/**
 * index is the one field whose name suggests a position. It is sent with the record, so there is
 * no need to rely on the place within the array.
 */
export interface AccLuckyTableValue extends Message, Optional<'index' | 'rate' | 'rewards' | 'rangValue'> {
  index: number;
  rate: number;
  rewards?: string;
  rangValue?: string;
}
export const AccLuckyTableValue = /* @__PURE__ */ messageClass<AccLuckyTableValue>(
  'com.modules.puList.data.vo.AccLuckyTableValue',
  'index rate rewards$ rangValue$',
);

/**
 * type is required, as the status response covers several cards in one message and the request has
 * to say which one it concerns.
 */
export interface AccMonthCardGetRequest extends Message {
  pid: number;
  activityId: number;
  type: number;
  isTotal: number;
}
export const AccMonthCardGetRequest = /* @__PURE__ */ messageClass<AccMonthCardGetRequest>(
  'com.modules.puList.data.vo.AccMonthCardGetRequest',
  '!pid !activityId !type !isTotal',
);

/**
 * Does not tell which card it was for, so the type has to be remembered from the request.
 */
export interface AccMonthCardGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccMonthCardGetResponse = /* @__PURE__ */ messageClass<AccMonthCardGetResponse>(
  'com.modules.puList.data.vo.AccMonthCardGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * This is the status query, although its name has no Info as in other activities.
 * AccMonthCardGetRequest is the one that returns items.
 */
export interface AccMonthCardRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccMonthCardRequest = /* @__PURE__ */ messageClass<AccMonthCardRequest>(
  'com.modules.puList.data.vo.AccMonthCardRequest',
  '!pid !activityId !isTotal',
);

/**
 * Holds three groups of flat fields, told apart by the prefixes mcard, gcard and wcard, and no
 * list. Code that treats the cards alike has to map each group by hand.
 */
export interface AccMonthCardResponse extends Message, Optional<'mcardDay' | 'mcardPayId' | 'mcardGold' | 'mcardExp' | 'mcardState' | 'gcardPayId' | 'gcardGold' | 'gcardExp' | 'gcardState' | 'wcardPayId' | 'wcardDay' | 'wcardGold' | 'wcardState' | 'wcardExp'> {
  actionResult?: ActionResult;
  mcardDay: number;
  mcardPayId?: string;
  mcardGold: number;
  mcardExp: number;
  mcardState: number;
  /**
   * The gcard group starts with its pay id and has no day field, unlike the other two, so there is
   * no gcardDay to read.
   */
  gcardPayId?: string;
  gcardGold: number;
  gcardExp: number;
  gcardState: number;
  wcardPayId?: string;
  wcardDay: number;
  wcardGold: number;
  wcardState: number;
  wcardExp: number;
}
/**
 * The groups differ in order: mcard runs day, pay id, gold, exp, state, while wcard runs pay id,
 * day, gold, state, exp. One group's string therefore cannot be made from another by changing the
 * prefix.
 */
export const AccMonthCardResponse = /* @__PURE__ */ messageClass<AccMonthCardResponse>(
  'com.modules.puList.data.vo.AccMonthCardResponse',
  '!actionResult@ mcardDay mcardPayId$ mcardGold mcardExp mcardState gcardPayId$ gcardGold gcardExp gcardState wcardPayId$ wcardDay wcardGold wcardState wcardExp',
  () => [ActionResult],
);

/**
 * charge is also the key of AccOneChargeValue. It is a number, not to be confused with the
 * chargeId fields of other messages.
 */
export interface AccOneChargeGetRequest extends Message {
  pid: number;
  activityId: number;
  charge: number;
  isTotal: number;
}
export const AccOneChargeGetRequest = /* @__PURE__ */ messageClass<AccOneChargeGetRequest>(
  'com.modules.puList.data.vo.AccOneChargeGetRequest',
  '!pid !activityId !charge !isTotal',
);

/**
 * Does not return num or state, so a record that can be collected several times has to be
 * refreshed from a new info response.
 */
export interface AccOneChargeGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccOneChargeGetResponse = /* @__PURE__ */ messageClass<AccOneChargeGetResponse>(
  'com.modules.puList.data.vo.AccOneChargeGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccOneChargeInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccOneChargeInfoRequest = /* @__PURE__ */ messageClass<AccOneChargeInfoRequest>(
  'com.modules.puList.data.vo.AccOneChargeInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * The texts come before the times, the reverse of AccSaleShopInfoResponse, which has the same
 * header fields.
 */
export interface AccOneChargeInfoResponse extends Message, Optional<'name' | 'desc' | 'startTime' | 'endTime'> {
  actionResult?: ActionResult;
  name?: string;
  desc?: string;
  startTime: number;
  endTime: number;
  values: AccOneChargeValue[];
}
export const AccOneChargeInfoResponse = /* @__PURE__ */ messageClass<AccOneChargeInfoResponse>(
  'com.modules.puList.data.vo.AccOneChargeInfoResponse',
  '!actionResult@ name$ desc$ startTime endTime *values@',
  () => [ActionResult, AccOneChargeValue],
);

/**
 * Beyond the usual state and rewards it has a num of its own, so state alone does not describe the
 * record fully.
 */
export interface AccOneChargeValue extends Message, Optional<'charge' | 'state' | 'num' | 'rewards'> {
  charge: number;
  state: number;
  num: number;
  rewards?: string;
}
export const AccOneChargeValue = /* @__PURE__ */ messageClass<AccOneChargeValue>(
  'com.modules.puList.data.vo.AccOneChargeValue',
  'charge state num rewards$',
);

/**
 * A gear combines one fixed item with a list to choose from. Just fixRew can be undefined;
 * optionalRew is an array and may be empty.
 */
export interface AccOptionalGear extends Message, Optional<'gearId' | 'gearName' | 'gearNum' | 'limitBuyNum' | 'buyNum' | 'fixRew'> {
  gearId: number;
  gearName?: string;
  gearNum: number;
  limitBuyNum: number;
  buyNum: number;
  fixRew?: ResourceValue;
  optionalRew: ResourceValue[];
}
/**
 * ResourceValue is listed twice, for fixRew at index 0 and optionalRew at index 1. The entries
 * share a type but each needs a place.
 */
export const AccOptionalGear = /* @__PURE__ */ messageClass<AccOptionalGear>(
  'com.modules.puList.data.vo.AccOptionalGear',
  'gearId gearName$ gearNum limitBuyNum buyNum fixRew@ *optionalRew@',
  () => [ResourceValue, ResourceValue],
);

export interface AccOptionalGiftsInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccOptionalGiftsInfoRequest = /* @__PURE__ */ messageClass<AccOptionalGiftsInfoRequest>(
  'com.modules.puList.data.vo.AccOptionalGiftsInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * The list is named optionalGear, in the singular, and each element has further items nested
 * within it.
 */
export interface AccOptionalGiftsInfoResponse extends Message, Optional<'name' | 'desc' | 'endTime'> {
  actionResult?: ActionResult;
  name?: string;
  desc?: string;
  endTime: number;
  optionalGear: AccOptionalGear[];
}
export const AccOptionalGiftsInfoResponse = /* @__PURE__ */ messageClass<AccOptionalGiftsInfoResponse>(
  'com.modules.puList.data.vo.AccOptionalGiftsInfoResponse',
  '!actionResult@ name$ desc$ endTime *optionalGear@',
  () => [ActionResult, AccOptionalGear],
);

/**
 * gearId and ctypes are optional although they express the choice, so an empty selection can be
 * sent and any check has to be made by the caller.
 */
export interface AccOptionalGiftsSelectRequest extends Message, Optional<'gearId' | 'ctypes'> {
  pid: number;
  activityId: number;
  isTotal: number;
  gearId: number;
  /**
   * Text, so more than one choice would have to be written into a single string; the message
   * itself has no list for them.
   */
  ctypes?: string;
}
export const AccOptionalGiftsSelectRequest = /* @__PURE__ */ messageClass<AccOptionalGiftsSelectRequest>(
  'com.modules.puList.data.vo.AccOptionalGiftsSelectRequest',
  '!pid !activityId !isTotal gearId ctypes$',
);

/**
 * Returns a charge id and a sum and no ResourceValue items, so a successful reply gives the client
 * data about a payment and nothing to show as received.
 */
export interface AccOptionalGiftsSelectResponse extends Message, Optional<'chargeId' | 'chargeMoney'> {
  actionResult?: ActionResult;
  chargeId?: string;
  chargeMoney: number;
}
export const AccOptionalGiftsSelectResponse = /* @__PURE__ */ messageClass<AccOptionalGiftsSelectResponse>(
  'com.modules.puList.data.vo.AccOptionalGiftsSelectResponse',
  '!actionResult@ chargeId$ chargeMoney',
  () => [ActionResult],
);

/**
 * num stands before isTotal, unlike in AccEndlessHuntGetRequest, which has the same four fields
 * with num at the end.
 */
export interface AccPrayBuyRequest extends Message {
  pid: number;
  activityId: number;
  num: number;
  isTotal: number;
}
export const AccPrayBuyRequest = /* @__PURE__ */ messageClass<AccPrayBuyRequest>(
  'com.modules.puList.data.vo.AccPrayBuyRequest',
  '!pid !activityId !num !isTotal',
);

/**
 * The count and price of AccPrayGiftResponse are not repeated here, so they need a fresh query
 * after a purchase.
 */
export interface AccPrayBuyResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccPrayBuyResponse = /* @__PURE__ */ messageClass<AccPrayBuyResponse>(
  'com.modules.puList.data.vo.AccPrayBuyResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * The query for the purchase count and price, in spite of having no Info in its name;
 * AccPrayBuyRequest is the one with an amount.
 */
export interface AccPrayGiftRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccPrayGiftRequest = /* @__PURE__ */ messageClass<AccPrayGiftRequest>(
  'com.modules.puList.data.vo.AccPrayGiftRequest',
  '!pid !activityId !isTotal',
);

/**
 * No list and no header texts: two optional numbers are all it adds to the result.
 */
export interface AccPrayGiftResponse extends Message, Optional<'buyNum' | 'buyGold'> {
  actionResult?: ActionResult;
  buyNum: number;
  buyGold: number;
}
export const AccPrayGiftResponse = /* @__PURE__ */ messageClass<AccPrayGiftResponse>(
  'com.modules.puList.data.vo.AccPrayGiftResponse',
  '!actionResult@ buyNum buyGold',
  () => [ActionResult],
);

/**
 * The same five required fields in the same order as AccCumulativeRechargeGetRequest, in a class
 * of its own.
 */
export interface AccRechargeTurntableGetRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
  type: number;
  num: number;
}
export const AccRechargeTurntableGetRequest = /* @__PURE__ */ messageClass<AccRechargeTurntableGetRequest>(
  'com.modules.puList.data.vo.AccRechargeTurntableGetRequest',
  '!pid !activityId !isTotal !type !num',
);

/**
 * Has no num, remainMoney or addMoney, so the figures of the info response are not brought up to
 * date by it.
 */
export interface AccRechargeTurntableGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccRechargeTurntableGetResponse = /* @__PURE__ */ messageClass<AccRechargeTurntableGetResponse>(
  'com.modules.puList.data.vo.AccRechargeTurntableGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccRechargeTurntableInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccRechargeTurntableInfoRequest = /* @__PURE__ */ messageClass<AccRechargeTurntableInfoRequest>(
  'com.modules.puList.data.vo.AccRechargeTurntableInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * remainMoney and addMoney are two independent optional numbers that the other turntable responses
 * do not have.
 */
export interface AccRechargeTurntableInfoResponse extends Message, Optional<'num' | 'endTime' | 'remainMoney' | 'addMoney' | 'name' | 'desc'> {
  actionResult?: ActionResult;
  num: number;
  endTime: number;
  remainMoney: number;
  addMoney: number;
  name?: string;
  desc?: string;
  turnValues: AccRechargeTurntableValue[];
}
/**
 * The single list needs just one record class after ActionResult, whereas the cumulative recharge
 * response has a second list and a third class.
 */
export const AccRechargeTurntableInfoResponse = /* @__PURE__ */ messageClass<AccRechargeTurntableInfoResponse>(
  'com.modules.puList.data.vo.AccRechargeTurntableInfoResponse',
  '!actionResult@ num endTime remainMoney addMoney name$ desc$ *turnValues@',
  () => [ActionResult, AccRechargeTurntableValue],
);

/**
 * rate is a number and rangValue a string, and both are optional, so neither can be taken as given
 * when a table is drawn.
 */
export interface AccRechargeTurntableValue extends Message, Optional<'index' | 'rate' | 'rewards' | 'rangValue'> {
  index: number;
  rate: number;
  rewards?: string;
  rangValue?: string;
}
export const AccRechargeTurntableValue = /* @__PURE__ */ messageClass<AccRechargeTurntableValue>(
  'com.modules.puList.data.vo.AccRechargeTurntableValue',
  'index rate rewards$ rangValue$',
);

/**
 * Nested in AccRecomTeamValue. It has a state and reward of its own in addition to those of the
 * team.
 */
export interface AccRecomHeroValue extends Message, Optional<'heroId' | 'state' | 'reward' | 'id'> {
  heroId: number;
  state: number;
  /**
   * Singular here, while the team record and most others say rewards, so a shared accessor would
   * miss one of them.
   */
  reward?: string;
  id: number;
}
export const AccRecomHeroValue = /* @__PURE__ */ messageClass<AccRecomHeroValue>(
  'com.modules.puList.data.vo.AccRecomHeroValue',
  'heroId state reward$ id',
);

/**
 * Sends both id and heroId. Teams and heroes each have an id field, and a hero record is nested in
 * a team, so one number would not make clear what is meant.
 */
export interface AccRecomTeamGetRequest extends Message {
  pid: number;
  activityId: number;
  id: number;
  heroId: number;
  isTotal: number;
}
export const AccRecomTeamGetRequest = /* @__PURE__ */ messageClass<AccRecomTeamGetRequest>(
  'com.modules.puList.data.vo.AccRecomTeamGetRequest',
  '!pid !activityId !id !heroId !isTotal',
);

/**
 * The reply does not tell whether it concerned a team or a hero; that follows only from the
 * request.
 */
export interface AccRecomTeamGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccRecomTeamGetResponse = /* @__PURE__ */ messageClass<AccRecomTeamGetResponse>(
  'com.modules.puList.data.vo.AccRecomTeamGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccRecomTeamInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccRecomTeamInfoRequest = /* @__PURE__ */ messageClass<AccRecomTeamInfoRequest>(
  'com.modules.puList.data.vo.AccRecomTeamInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * The data is three levels deep: the response lists teams, and each team lists its heroes in
 * heros.
 */
export interface AccRecomTeamInfoResponse extends Message {
  actionResult?: ActionResult;
  values: AccRecomTeamValue[];
}
export const AccRecomTeamInfoResponse = /* @__PURE__ */ messageClass<AccRecomTeamInfoResponse>(
  'com.modules.puList.data.vo.AccRecomTeamInfoResponse',
  '!actionResult@ *values@',
  () => [ActionResult, AccRecomTeamValue],
);

export interface AccRecomTeamValue extends Message, Optional<'id' | 'name' | 'state' | 'rewards'> {
  id: number;
  name?: string;
  state: number;
  rewards?: string;
  heros: AccRecomHeroValue[];
}
/**
 * heros is the one '@' entry, so AccRecomHeroValue is at index 0. It is declared above, but the
 * function form is used all the same.
 */
export const AccRecomTeamValue = /* @__PURE__ */ messageClass<AccRecomTeamValue>(
  'com.modules.puList.data.vo.AccRecomTeamValue',
  'id name$ state rewards$ *heros@',
  () => [AccRecomHeroValue],
);

/**
 * id follows isTotal here, whereas AccRecomTeamGetRequest and AccExcessGiftBuyRequest have it
 * before.
 */
export interface AccRecommandGetRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
  id: number;
}
export const AccRecommandGetRequest = /* @__PURE__ */ messageClass<AccRecommandGetRequest>(
  'com.modules.puList.data.vo.AccRecommandGetRequest',
  '!pid !activityId !isTotal !id',
);

/**
 * Besides the items it returns hasNum, a field also found in AccRecommandValue, so the count of
 * the chosen record can be updated without a new list.
 */
export interface AccRecommandGetResponse extends Message, Optional<'hasNum'> {
  actionResult?: ActionResult;
  hasNum: number;
  values: ResourceValue[];
}
export const AccRecommandGetResponse = /* @__PURE__ */ messageClass<AccRecommandGetResponse>(
  'com.modules.puList.data.vo.AccRecommandGetResponse',
  '!actionResult@ hasNum *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccRecommandInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccRecommandInfoRequest = /* @__PURE__ */ messageClass<AccRecommandInfoRequest>(
  'com.modules.puList.data.vo.AccRecommandInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * Has two lists of different types: the reward records in values and the RoleValue entries in
 * roles. Their lengths are not tied to each other.
 */
export interface AccRecommandInfoResponse extends Message, Optional<'reCode' | 'reNum'> {
  actionResult?: ActionResult;
  /**
   * Being a number, it keeps no leading zeros, so any padding for display has to be added by the
   * client.
   */
  reCode: number;
  reNum: number;
  values: AccRecommandValue[];
  roles: RoleValue[];
}
/**
 * Takes RoleValue from the common messages, at index 2, because roles is the third '@' entry.
 */
export const AccRecommandInfoResponse = /* @__PURE__ */ messageClass<AccRecommandInfoResponse>(
  'com.modules.puList.data.vo.AccRecommandInfoResponse',
  '!actionResult@ reCode reNum *values@ *roles@',
  () => [ActionResult, AccRecommandValue, RoleValue],
);

/**
 * Holds four different counts, needNum, getNum, hasNum and getMax, next to the state. With names
 * this close, each use should be checked against the right one.
 */
export interface AccRecommandValue extends Message, Optional<'id' | 'needNum' | 'state' | 'getNum' | 'hasNum' | 'getMax' | 'rewards'> {
  id: number;
  needNum: number;
  state: number;
  getNum: number;
  hasNum: number;
  getMax: number;
  rewards?: string;
}
export const AccRecommandValue = /* @__PURE__ */ messageClass<AccRecommandValue>(
  'com.modules.puList.data.vo.AccRecommandValue',
  'id needNum state getNum hasNum getMax rewards$',
);

/**
 * eid names the record and num the amount. Both are required and stand before isTotal.
 */
export interface AccSaleShopGetRequest extends Message {
  pid: number;
  activityId: number;
  eid: number;
  num: number;
  isTotal: number;
}
export const AccSaleShopGetRequest = /* @__PURE__ */ messageClass<AccSaleShopGetRequest>(
  'com.modules.puList.data.vo.AccSaleShopGetRequest',
  '!pid !activityId !eid !num !isTotal',
);

/**
 * Neither num nor cnum of the record comes back, so stock figures shown for an eid are old after a
 * purchase.
 */
export interface AccSaleShopGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccSaleShopGetResponse = /* @__PURE__ */ messageClass<AccSaleShopGetResponse>(
  'com.modules.puList.data.vo.AccSaleShopGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccSaleShopInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccSaleShopInfoRequest = /* @__PURE__ */ messageClass<AccSaleShopInfoRequest>(
  'com.modules.puList.data.vo.AccSaleShopInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * The same header as AccGoldBuyGiftInfoResponse, but with AccSaleShopValue records, whose key is
 * eid and not chargeId.
 */
export interface AccSaleShopInfoResponse extends Message, Optional<'startTime' | 'endTime' | 'name' | 'desc'> {
  actionResult?: ActionResult;
  startTime: number;
  endTime: number;
  name?: string;
  desc?: string;
  values: AccSaleShopValue[];
}
export const AccSaleShopInfoResponse = /* @__PURE__ */ messageClass<AccSaleShopInfoResponse>(
  'com.modules.puList.data.vo.AccSaleShopInfoResponse',
  '!actionResult@ startTime endTime name$ desc$ *values@',
  () => [ActionResult, AccSaleShopValue],
);

/**
 * What is paid and what is received are both strings, consItems and rewards, so each has to be
 * parsed before it can be checked against items a player holds.
 */
export interface AccSaleShopValue extends Message, Optional<'eid' | 'num' | 'cnum' | 'consItems' | 'consOpNum' | 'rewards'> {
  eid: number;
  num: number;
  cnum: number;
  consItems?: string;
  consOpNum: number;
  rewards?: string;
}
export const AccSaleShopValue = /* @__PURE__ */ messageClass<AccSaleShopValue>(
  'com.modules.puList.data.vo.AccSaleShopValue',
  'eid num cnum consItems$ consOpNum rewards$',
);

/**
 * day may occur in both lists of the info response, so isPro is required along with it, much as
 * isBuy is in AccContinuRechargeGetRequest.
 */
export interface AccSignGetRequest extends Message {
  pid: number;
  activityId: number;
  day: number;
  isPro: number;
  isTotal: number;
}
export const AccSignGetRequest = /* @__PURE__ */ messageClass<AccSignGetRequest>(
  'com.modules.puList.data.vo.AccSignGetRequest',
  '!pid !activityId !day !isPro !isTotal',
);

/**
 * Returns items only, without the day or a new signDay, so the calendar has to be updated from
 * another reply.
 */
export interface AccSignGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccSignGetResponse = /* @__PURE__ */ messageClass<AccSignGetResponse>(
  'com.modules.puList.data.vo.AccSignGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccSignInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccSignInfoRequest = /* @__PURE__ */ messageClass<AccSignInfoRequest>(
  'com.modules.puList.data.vo.AccSignInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * values and proValues hold the same record type, so a record taken out of its list no longer
 * shows which of the two it came from.
 */
export interface AccSignInfoResponse extends Message, Optional<'startTime' | 'endTime' | 'signDay'> {
  actionResult?: ActionResult;
  startTime: number;
  endTime: number;
  signDay: number;
  values: AccSignValue[];
  proValues: AccSignValue[];
}
/**
 * AccSignValue is repeated because there are two list entries; the second one is needed for
 * proValues even though the class is the same.
 */
export const AccSignInfoResponse = /* @__PURE__ */ messageClass<AccSignInfoResponse>(
  'com.modules.puList.data.vo.AccSignInfoResponse',
  '!actionResult@ startTime endTime signDay *values@ *proValues@',
  () => [ActionResult, AccSignValue, AccSignValue],
);

/**
 * day is the key for the request. The record has no field that says whether it belongs to values
 * or proValues.
 */
export interface AccSignValue extends Message, Optional<'day' | 'state' | 'rewards'> {
  day: number;
  state: number;
  rewards?: string;
}
export const AccSignValue = /* @__PURE__ */ messageClass<AccSignValue>(
  'com.modules.puList.data.vo.AccSignValue',
  'day state rewards$',
);

/**
 * vip is both the required choice here and the key of AccVipGiftValue.
 */
export interface AccVipGiftBuyRequest extends Message {
  pid: number;
  activityId: number;
  vip: number;
  isTotal: number;
}
export const AccVipGiftBuyRequest = /* @__PURE__ */ messageClass<AccVipGiftBuyRequest>(
  'com.modules.puList.data.vo.AccVipGiftBuyRequest',
  '!pid !activityId !vip !isTotal',
);

export interface AccVipGiftBuyResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccVipGiftBuyResponse = /* @__PURE__ */ messageClass<AccVipGiftBuyResponse>(
  'com.modules.puList.data.vo.AccVipGiftBuyResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * The query for the list of gifts. It has no Info in its name, and AccVipGiftBuyRequest differs
 * from it by the vip field.
 */
export interface AccVipGiftRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccVipGiftRequest = /* @__PURE__ */ messageClass<AccVipGiftRequest>(
  'com.modules.puList.data.vo.AccVipGiftRequest',
  '!pid !activityId !isTotal',
);

/**
 * A result and a list without header fields, the same outline as AccLevelGiftInfoResponse.
 */
export interface AccVipGiftResponse extends Message {
  actionResult?: ActionResult;
  values: AccVipGiftValue[];
}
export const AccVipGiftResponse = /* @__PURE__ */ messageClass<AccVipGiftResponse>(
  'com.modules.puList.data.vo.AccVipGiftResponse',
  '!actionResult@ *values@',
  () => [ActionResult, AccVipGiftValue],
);

/**
 * Unlike the other gift records it has no rewards string, so the contents of a gift cannot be read
 * from this message.
 */
export interface AccVipGiftValue extends Message, Optional<'vip' | 'state' | 'costEx' | 'cost'> {
  vip: number;
  state: number;
  costEx: number;
  cost: number;
}
/**
 * costEx stands before cost. Both are plain numbers, so exchanging them would go unnoticed by the
 * types and show up just as wrong prices.
 */
export const AccVipGiftValue = /* @__PURE__ */ messageClass<AccVipGiftValue>(
  'com.modules.puList.data.vo.AccVipGiftValue',
  'vip state costEx cost',
);

/**
 * needNum serves as the key of a record, as in AccConsumeGetRequest, which has the same four
 * fields.
 */
export interface AccumulativeRechargeGetRequest extends Message {
  pid: number;
  activityId: number;
  needNum: number;
  isTotal: number;
}
export const AccumulativeRechargeGetRequest = /* @__PURE__ */ messageClass<AccumulativeRechargeGetRequest>(
  'com.modules.puList.data.vo.AccumulativeRechargeGetRequest',
  '!pid !activityId !needNum !isTotal',
);

/**
 * Items only; the state of the matching needNum record is not part of the reply.
 */
export interface AccumulativeRechargeGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AccumulativeRechargeGetResponse = /* @__PURE__ */ messageClass<AccumulativeRechargeGetResponse>(
  'com.modules.puList.data.vo.AccumulativeRechargeGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccumulativeRechargeInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const AccumulativeRechargeInfoRequest = /* @__PURE__ */ messageClass<AccumulativeRechargeInfoRequest>(
  'com.modules.puList.data.vo.AccumulativeRechargeInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * Shares its header and the fields of its records with the recharge forever response, but uses
 * AccumulativeRechargeValue, so the two lists are of different classes.
 */
export interface AccumulativeRechargeInfoResponse extends Message, Optional<'chargeNum' | 'startTime' | 'endTime' | 'name' | 'desc'> {
  actionResult?: ActionResult;
  chargeNum: number;
  startTime: number;
  endTime: number;
  name?: string;
  desc?: string;
  values: AccumulativeRechargeValue[];
}
export const AccumulativeRechargeInfoResponse = /* @__PURE__ */ messageClass<AccumulativeRechargeInfoResponse>(
  'com.modules.puList.data.vo.AccumulativeRechargeInfoResponse',
  '!actionResult@ chargeNum startTime endTime name$ desc$ *values@',
  () => [ActionResult, AccumulativeRechargeValue],
);

/**
 * needNum is optional here and required in the get request, so a record without it cannot be
 * turned into a valid request.
 */
export interface AccumulativeRechargeValue extends Message, Optional<'state' | 'needNum' | 'rewards'> {
  state: number;
  needNum: number;
  rewards?: string;
}
export const AccumulativeRechargeValue = /* @__PURE__ */ messageClass<AccumulativeRechargeValue>(
  'com.modules.puList.data.vo.AccumulativeRechargeValue',
  'state needNum rewards$',
);

/**
 * Holds its rewards as ResourceValue items and not as a string, so no parsing is needed. gearId is
 * the key that AccDailyChargeGetRequest can send.
 */
export interface DailyChargeValue extends Message, Optional<'gearId' | 'needDay' | 'needMoney' | 'state'> {
  gearId: number;
  needDay: number;
  needMoney: number;
  state: number;
  values: ResourceValue[];
}
/**
 * As a nested record it has no ActionResult, so the class list consists of ResourceValue alone.
 */
export const DailyChargeValue = /* @__PURE__ */ messageClass<DailyChargeValue>(
  'com.modules.puList.data.vo.DailyChargeValue',
  'gearId needDay needMoney state *values@',
  () => [ResourceValue],
);

/**
 * Get stands at the front of the name, yet this is the info query. The request that collects is
 * MulativeRechargeForeverGetRequest, with Get near the end.
 */
export interface GetMulativeRechargeForeverInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const GetMulativeRechargeForeverInfoRequest = /* @__PURE__ */ messageClass<GetMulativeRechargeForeverInfoRequest>(
  'com.modules.puList.data.vo.GetMulativeRechargeForeverInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * Field for field the same message as GetRechargeRebateInfoResponse, including the record class.
 */
export interface GetMulativeRechargeForeverInfoResponse extends Message, Optional<'chargeNum' | 'startTime' | 'endTime' | 'name' | 'desc'> {
  actionResult?: ActionResult;
  chargeNum: number;
  startTime: number;
  endTime: number;
  name?: string;
  desc?: string;
  values: GetMulativeRechargeForeverValue[];
}
export const GetMulativeRechargeForeverInfoResponse = /* @__PURE__ */ messageClass<GetMulativeRechargeForeverInfoResponse>(
  'com.modules.puList.data.vo.GetMulativeRechargeForeverInfoResponse',
  '!actionResult@ chargeNum startTime endTime name$ desc$ *values@',
  () => [ActionResult, GetMulativeRechargeForeverValue],
);

/**
 * Used by two responses, this activity's own and GetRechargeRebateInfoResponse, so a change to the
 * record affects both.
 */
export interface GetMulativeRechargeForeverValue extends Message, Optional<'state' | 'needNum' | 'rewards'> {
  state: number;
  needNum: number;
  rewards?: string;
}
export const GetMulativeRechargeForeverValue = /* @__PURE__ */ messageClass<GetMulativeRechargeForeverValue>(
  'com.modules.puList.data.vo.GetMulativeRechargeForeverValue',
  'state needNum rewards$',
);

/**
 * Borrows GetMulativeRechargeForeverValue for its list in place of a record type of its own, so
 * handling for those records can be shared.
 */
export interface GetRechargeRebateInfoResponse extends Message, Optional<'chargeNum' | 'startTime' | 'endTime' | 'name' | 'desc'> {
  actionResult?: ActionResult;
  chargeNum: number;
  startTime: number;
  endTime: number;
  name?: string;
  desc?: string;
  values: GetMulativeRechargeForeverValue[];
}
export const GetRechargeRebateInfoResponse = /* @__PURE__ */ messageClass<GetRechargeRebateInfoResponse>(
  'com.modules.puList.data.vo.GetRechargeRebateInfoResponse',
  '!actionResult@ chargeNum startTime endTime name$ desc$ *values@',
  () => [ActionResult, GetMulativeRechargeForeverValue],
);

/**
 * needNum matches the field in GetMulativeRechargeForeverValue, and as the request has no id it is
 * the one link to a record.
 */
export interface MulativeRechargeForeverGetRequest extends Message {
  pid: number;
  activityId: number;
  needNum: number;
  isTotal: number;
}
export const MulativeRechargeForeverGetRequest = /* @__PURE__ */ messageClass<MulativeRechargeForeverGetRequest>(
  'com.modules.puList.data.vo.MulativeRechargeForeverGetRequest',
  '!pid !activityId !needNum !isTotal',
);

/**
 * The name lacks the Get that the request has, so a response class cannot be found by replacing
 * Request with Response in the name.
 */
export interface MulativeRechargeForeverResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const MulativeRechargeForeverResponse = /* @__PURE__ */ messageClass<MulativeRechargeForeverResponse>(
  'com.modules.puList.data.vo.MulativeRechargeForeverResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * Same outline as the other replies that carry items: a required result that is still typed as
 * possibly undefined, followed by a list that may be empty.
 */
export interface RechargeRebateGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const RechargeRebateGetResponse = /* @__PURE__ */ messageClass<RechargeRebateGetResponse>(
  'com.modules.puList.data.vo.RechargeRebateGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);
