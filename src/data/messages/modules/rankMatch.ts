// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, RoleValue } from '../common';

/**
 * Declares the typed messages for buying, cancelling, requesting and listing rank matches, each as
 * an interface paired with a messageClass value of the same name. TypeScript keeps types and
 * values apart, so one import serves both as annotation and as runtime class. The class gets a
 * name string, a space-separated field spec and, where fields hold other messages, a function
 * listing their classes. Interface and spec describe the same fields, so they must change
 * together.
 */
export interface RankMatchingBuyRequest extends Message {
  type: number;
  num: number;
}
export const RankMatchingBuyRequest = /* @__PURE__ */ messageClass<RankMatchingBuyRequest>(
  'com.modules.rankMatch.data.vo.RankMatchingBuyRequest',
  '!type !num',
);

export interface RankMatchingBuyResponse extends Message, Optional<'rankNum' | 'remainBuyRankNum'> {
  actionResult?: ActionResult;
  rankNum: number;
  remainBuyRankNum: number;
}
/**
 * The @ entry takes its class from the list, while entries without a suffix are the number fields.
 * Both plain names also appear in the Optional union; actionResult, marked !, does not.
 */
export const RankMatchingBuyResponse = /* @__PURE__ */ messageClass<RankMatchingBuyResponse>(
  'com.modules.rankMatch.data.vo.RankMatchingBuyResponse',
  '!actionResult@ rankNum remainBuyRankNum',
  () => [ActionResult],
);

export interface RankMatchingCancelRequest extends Message, Optional<'type'> {
  type: number;
}
export const RankMatchingCancelRequest = /* @__PURE__ */ messageClass<RankMatchingCancelRequest>(
  'com.modules.rankMatch.data.vo.RankMatchingCancelRequest',
  'type',
);

export interface RankMatchingInfoResponse extends Message, Optional<'normalNum' | 'normalTime' | 'normalBuyNum' | 'normalBuyGold' | 'normalEndTime' | 'normalScore' | 'rankNum' | 'remainBuyRankNum' | 'rankTime' | 'rankEndTime' | 'rankLevel' | 'paidLevel'> {
  actionResult?: ActionResult;
  normalNum: number;
  normalTime: number;
  normalBuyNum: number;
  normalBuyGold: number;
  normalEndTime: number;
  normalScore: number;
  rankNum: number;
  remainBuyRankNum: number;
  rankTime: number;
  rankEndTime: number;
  rankLevel: number;
  paidLevel: number;
}
export const RankMatchingInfoResponse = /* @__PURE__ */ messageClass<RankMatchingInfoResponse>(
  'com.modules.rankMatch.data.vo.RankMatchingInfoResponse',
  '!actionResult@ normalNum normalTime normalBuyNum normalBuyGold normalEndTime normalScore rankNum remainBuyRankNum rankTime rankEndTime rankLevel paidLevel',
  () => [ActionResult],
);

export interface RankMatchingRecordResponse extends Message {
  actionResult?: ActionResult;
  values: RankMatchingRecordValue[];
}
/**
 * The star marks the array field. RankMatchingRecordValue is a const initialised further down, so
 * the list must stay inside an arrow function; a bare array would read it too early and throw a
 * ReferenceError at load.
 */
export const RankMatchingRecordResponse = /* @__PURE__ */ messageClass<RankMatchingRecordResponse>(
  'com.modules.rankMatch.data.vo.RankMatchingRecordResponse',
  '!actionResult@ *values@',
  () => [ActionResult, RankMatchingRecordValue],
);

export interface RankMatchingRecordValue extends Message, Optional<'fightTime' | 'win' | 'battleKey' | 'rankLevel' | 'role'> {
  fightTime: number;
  win: number;
  battleKey?: string;
  rankLevel: number;
  role?: RoleValue;
}
/**
 * The $ suffix marks the string field, battleKey. Only fightTime carries an explicit =2, so its
 * number cannot be read off its first position.
 */
export const RankMatchingRecordValue = /* @__PURE__ */ messageClass<RankMatchingRecordValue>(
  'com.modules.rankMatch.data.vo.RankMatchingRecordValue',
  'fightTime=2 win battleKey$ rankLevel role@',
  () => [RoleValue],
);

export interface RankMatchingRequest extends Message, Optional<'type' | 'cpid' | 'token'> {
  type: number;
  cpid?: string;
  token?: string;
}
export const RankMatchingRequest = /* @__PURE__ */ messageClass<RankMatchingRequest>(
  'com.modules.rankMatch.data.vo.RankMatchingRequest',
  'type cpid$ token$',
);
