// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

/**
 * Declares the pass module's messages for reading battle pass status and collecting a reward. Both
 * requests require pid, activityId and isTotal, and the get request adds an id, a name it shares
 * with RewardStatus in the info response.
 */
export interface BattlePassGetRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
  id: number;
}
export const BattlePassGetRequest = /* @__PURE__ */ messageClass<BattlePassGetRequest>(
  'com.modules.pass.data.vo.BattlePassGetRequest',
  '!pid !activityId !isTotal !id',
);

export interface BattlePassGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const BattlePassGetResponse = /* @__PURE__ */ messageClass<BattlePassGetResponse>(
  'com.modules.pass.data.vo.BattlePassGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface BattlePassInfoRequest extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export const BattlePassInfoRequest = /* @__PURE__ */ messageClass<BattlePassInfoRequest>(
  'com.modules.pass.data.vo.BattlePassInfoRequest',
  '!pid !activityId !isTotal',
);

/**
 * isSuper is a number, so test its value and not === true. It is also optional.
 */
export interface BattlePassInfoResponse extends Message, Optional<'resetTime' | 'isSuper'> {
  actionResult?: ActionResult;
  resetTime: number;
  isSuper: number;
  rewardStatus: RewardStatus[];
}
/**
 * RewardStatus is declared below, hence the function around the class list.
 */
export const BattlePassInfoResponse = /* @__PURE__ */ messageClass<BattlePassInfoResponse>(
  'com.modules.pass.data.vo.BattlePassInfoResponse',
  '!actionResult@ resetTime isSuper *rewardStatus@',
  () => [ActionResult, RewardStatus],
);

/**
 * Each record has two separate states, nStatus and sStatus, under one id, so neither can stand for
 * the whole record.
 */
export interface RewardStatus extends Message, Optional<'id' | 'nStatus' | 'sStatus'> {
  id: number;
  nStatus: number;
  sStatus: number;
}
export const RewardStatus = /* @__PURE__ */ messageClass<RewardStatus>(
  'com.modules.pass.data.vo.RewardStatus',
  'id nStatus sStatus',
);
