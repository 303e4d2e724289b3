// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue, RoleValue } from '../common';

/**
 * Declares the mine module's messages: a mail record, the requests about ore holes, their
 * responses and the records nested in those. A place is given by regionId, pageId and pagePos, and
 * these names recur in requests and records alike, so a record from a response holds what a later
 * request needs. The info response gathers counters, one optional OreHoleUserInfoValue and a list
 * of OreHolePageInfoValue, while the position response holds a single page record. No request
 * field is marked required with '!', so completeness of a request is up to the code that fills it.
 */
export interface MailValue extends Message, Optional<'pid' | 'id' | 'title' | 'ctitle' | 'text' | 'type' | 'state' | 'info' | 'time'> {
  pid: number;
  id: number;
  title?: string;
  ctitle?: string;
  text?: string;
  type: number;
  state: number;
  info?: string;
  time: number;
}
/**
 * A bare name is a number and a trailing '$' makes it a string. As no entry has '!', a mail may
 * come with any of these fields unset.
 */
export const MailValue = /* @__PURE__ */ messageClass<MailValue>(
  'com.modules.mine.data.vo.MailValue',
  'pid id title$ ctitle$ text$ type state info$ time',
);

export interface OreHoleAddRequest extends Message, Optional<'type' | 'itemId'> {
  type: number;
  itemId: number;
}
export const OreHoleAddRequest = /* @__PURE__ */ messageClass<OreHoleAddRequest>(
  'com.modules.mine.data.vo.OreHoleAddRequest',
  'type itemId',
);

/**
 * addNum, addNumTime and protectTime also stand in OreHoleInfoResponse under the same names, so
 * values held from that message can be refreshed from this one.
 */
export interface OreHoleAddResponse extends Message, Optional<'addNum' | 'addNumTime' | 'protectTime'> {
  actionResult?: ActionResult;
  addNum: number;
  addNumTime: number;
  protectTime: number;
}
export const OreHoleAddResponse = /* @__PURE__ */ messageClass<OreHoleAddResponse>(
  'com.modules.mine.data.vo.OreHoleAddResponse',
  '!actionResult@ addNum addNumTime protectTime',
  () => [ActionResult],
);

/**
 * fightNum, buyNum and buyGold repeat a run of fields in OreHoleInfoResponse, in the same order.
 */
export interface OreHoleBuyResponse extends Message, Optional<'fightNum' | 'buyNum' | 'buyGold'> {
  actionResult?: ActionResult;
  fightNum: number;
  buyNum: number;
  buyGold: number;
}
export const OreHoleBuyResponse = /* @__PURE__ */ messageClass<OreHoleBuyResponse>(
  'com.modules.mine.data.vo.OreHoleBuyResponse',
  '!actionResult@ fightNum buyNum buyGold',
  () => [ActionResult],
);

export interface OreHoleDropRequest extends Message, Optional<'regionId' | 'pageId' | 'pagePos'> {
  regionId: number;
  pageId: number;
  pagePos: number;
}
export const OreHoleDropRequest = /* @__PURE__ */ messageClass<OreHoleDropRequest>(
  'com.modules.mine.data.vo.OreHoleDropRequest',
  'regionId pageId pagePos',
);

export interface OreHoleDropResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const OreHoleDropResponse = /* @__PURE__ */ messageClass<OreHoleDropResponse>(
  'com.modules.mine.data.vo.OreHoleDropResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * token comes before cpid here, while SpaceMapFightRequest has them the other way round, so field
 * strings cannot be copied from one fight request to another.
 */
export interface OreHoleFightRequest extends Message, Optional<'regionId' | 'pageId' | 'pagePos' | 'pid' | 'token' | 'cpid' | 'teamPid'> {
  regionId: number;
  pageId: number;
  pagePos: number;
  pid: number;
  token?: string;
  cpid?: string;
  teamPid: number;
}
export const OreHoleFightRequest = /* @__PURE__ */ messageClass<OreHoleFightRequest>(
  'com.modules.mine.data.vo.OreHoleFightRequest',
  'regionId pageId pagePos pid token$ cpid$ teamPid',
);

export interface OreHoleFocuResponse extends Message, Optional<'focuNum'> {
  actionResult?: ActionResult;
  /**
   * The spelling focuNum is also the key in the field string and in the info messages; changing it
   * in one place would break the match.
   */
  focuNum: number;
}
export const OreHoleFocuResponse = /* @__PURE__ */ messageClass<OreHoleFocuResponse>(
  'com.modules.mine.data.vo.OreHoleFocuResponse',
  '!actionResult@ focuNum',
  () => [ActionResult],
);

export interface OreHoleInfoRequest extends Message, Optional<'regionId' | 'pageId'> {
  regionId: number;
  pageId: number;
}
export const OreHoleInfoRequest = /* @__PURE__ */ messageClass<OreHoleInfoRequest>(
  'com.modules.mine.data.vo.OreHoleInfoRequest',
  'regionId pageId',
);

export interface OreHoleInfoResponse extends Message, Optional<'totalPage' | 'fightNum' | 'buyNum' | 'buyGold' | 'focuNum' | 'addNum' | 'addNumTime' | 'protectTime' | 'ownInfo'> {
  actionResult?: ActionResult;
  totalPage: number;
  fightNum: number;
  buyNum: number;
  buyGold: number;
  focuNum: number;
  addNum: number;
  addNumTime: number;
  protectTime: number;
  /**
   * May be undefined even in a successful reply, since it is optional, whereas pageInfo is a list
   * and shows absence by being empty.
   */
  ownInfo?: OreHoleUserInfoValue;
  pageInfo: OreHolePageInfoValue[];
}
/**
 * Both record classes are declared below this statement, so they can be looked up only later,
 * through the function. Index 1 serves ownInfo and index 2 serves pageInfo.
 */
export const OreHoleInfoResponse = /* @__PURE__ */ messageClass<OreHoleInfoResponse>(
  'com.modules.mine.data.vo.OreHoleInfoResponse',
  '!actionResult@ totalPage fightNum buyNum buyGold focuNum addNum addNumTime protectTime ownInfo@ *pageInfo@',
  () => [ActionResult, OreHoleUserInfoValue, OreHolePageInfoValue],
);

export interface OreHoleMailResponse extends Message {
  actionResult?: ActionResult;
  mails: MailValue[];
}
export const OreHoleMailResponse = /* @__PURE__ */ messageClass<OreHoleMailResponse>(
  'com.modules.mine.data.vo.OreHoleMailResponse',
  '!actionResult@ *mails@',
  () => [ActionResult, MailValue],
);

/**
 * The first six fields equal those of OreHoleUserInfoValue, but the two classes are independent,
 * so a change to one does not reach the other. roleValue is optional and needs a check before use.
 */
export interface OreHolePageInfoValue extends Message, Optional<'regionId' | 'pageId' | 'pagePos' | 'hasTime' | 'type' | 'focuNum' | 'silverNum' | 'itemNum' | 'addNum' | 'pretactNum' | 'roleValue'> {
  regionId: number;
  pageId: number;
  pagePos: number;
  hasTime: number;
  type: number;
  focuNum: number;
  silverNum: number;
  itemNum: number;
  addNum: number;
  pretactNum: number;
  roleValue?: RoleValue;
}
export const OreHolePageInfoValue = /* @__PURE__ */ messageClass<OreHolePageInfoValue>(
  'com.modules.mine.data.vo.OreHolePageInfoValue',
  'regionId pageId pagePos hasTime type focuNum silverNum itemNum addNum pretactNum roleValue@',
  () => [RoleValue],
);

export interface OreHolePosInfoRequest extends Message, Optional<'regionId' | 'pageId' | 'pagePos'> {
  regionId: number;
  pageId: number;
  pagePos: number;
}
export const OreHolePosInfoRequest = /* @__PURE__ */ messageClass<OreHolePosInfoRequest>(
  'com.modules.mine.data.vo.OreHolePosInfoRequest',
  'regionId pageId pagePos',
);

/**
 * pageValue is optional, so a reply may hold nothing but the result.
 */
export interface OreHolePosInfoResponse extends Message, Optional<'pageValue'> {
  actionResult?: ActionResult;
  pageValue?: OreHolePageInfoValue;
}
export const OreHolePosInfoResponse = /* @__PURE__ */ messageClass<OreHolePosInfoResponse>(
  'com.modules.mine.data.vo.OreHolePosInfoResponse',
  '!actionResult@ pageValue@',
  () => [ActionResult, OreHolePageInfoValue],
);

export interface OreHoleRankRequest extends Message, Optional<'type' | 'regionId'> {
  type: number;
  regionId: number;
}
export const OreHoleRankRequest = /* @__PURE__ */ messageClass<OreHoleRankRequest>(
  'com.modules.mine.data.vo.OreHoleRankRequest',
  'type regionId',
);

export interface OreHoleRankResponse extends Message {
  actionResult?: ActionResult;
  ranks: OreHoleRankValue[];
}
export const OreHoleRankResponse = /* @__PURE__ */ messageClass<OreHoleRankResponse>(
  'com.modules.mine.data.vo.OreHoleRankResponse',
  '!actionResult@ *ranks@',
  () => [ActionResult, OreHoleRankValue],
);

export interface OreHoleRankValue extends Message, Optional<'rank' | 'role' | 'battleNum' | 'value'> {
  rank: number;
  role?: RoleValue;
  /**
   * Unlike the other numbers in this file it is typed with '?', and its entry ends in '#', so
   * check for undefined before doing arithmetic with it.
   */
  battleNum?: number;
  value: number;
}
/**
 * role is the one '@' entry, so the class list starts with RoleValue; a nested record has no
 * ActionResult of its own.
 */
export const OreHoleRankValue = /* @__PURE__ */ messageClass<OreHoleRankValue>(
  'com.modules.mine.data.vo.OreHoleRankValue',
  'rank role@ battleNum# value',
  () => [RoleValue],
);

export interface OreHoleUserInfoValue extends Message, Optional<'regionId' | 'pageId' | 'pagePos' | 'hasTime' | 'type' | 'focuNum'> {
  regionId: number;
  pageId: number;
  pagePos: number;
  hasTime: number;
  type: number;
  focuNum: number;
}
export const OreHoleUserInfoValue = /* @__PURE__ */ messageClass<OreHoleUserInfoValue>(
  'com.modules.mine.data.vo.OreHoleUserInfoValue',
  'regionId pageId pagePos hasTime type focuNum',
);
