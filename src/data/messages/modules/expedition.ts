// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

/**
 * sentHero is one string, not an array: the schema gives it $ without *. Any structure inside it
 * is up to the code that builds it.
 */
export interface ExpeditionAccRequest extends Message, Optional<'taskPid' | 'sentHero'> {
  taskPid: number;
  sentHero?: string;
}
export const ExpeditionAccRequest = /* @__PURE__ */ messageClass<ExpeditionAccRequest>(
  'com.modules.expedition.data.vo.ExpeditionAccRequest',
  'taskPid sentHero$',
);

export interface ExpeditionBuyRequest extends Message {
  num: number;
}
export const ExpeditionBuyRequest = /* @__PURE__ */ messageClass<ExpeditionBuyRequest>(
  'com.modules.expedition.data.vo.ExpeditionBuyRequest',
  '!num',
);

/**
 * staminaNum and remainBuyNum have the same names and types in ExpeditionInfoResponse, so they can
 * be copied across without renaming.
 */
export interface ExpeditionBuyResponse extends Message, Optional<'staminaNum' | 'remainBuyNum'> {
  actionResult?: ActionResult;
  staminaNum: number;
  remainBuyNum: number;
}
export const ExpeditionBuyResponse = /* @__PURE__ */ messageClass<ExpeditionBuyResponse>(
  'com.modules.expedition.data.vo.ExpeditionBuyResponse',
  '!actionResult@ staminaNum remainBuyNum',
  () => [ActionResult],
);

export interface ExpeditionFightRequest extends Message {
  taskPid: number;
  cpid?: string;
  token?: string;
}
/**
 * cpid and token are marked ! and are missing from Optional, unlike the same two names in
 * CrossArenaFightRequest and DayTreasureFightRequest. The ? on their properties does not make them
 * optional in the schema: a sender has to set all three fields.
 */
export const ExpeditionFightRequest = /* @__PURE__ */ messageClass<ExpeditionFightRequest>(
  'com.modules.expedition.data.vo.ExpeditionFightRequest',
  '!taskPid !cpid$ !token$',
);

export interface ExpeditionFightResponse extends Message, Optional<'state'> {
  actionResult?: ActionResult;
  state: number;
}
export const ExpeditionFightResponse = /* @__PURE__ */ messageClass<ExpeditionFightResponse>(
  'com.modules.expedition.data.vo.ExpeditionFightResponse',
  '!actionResult@ state',
  () => [ActionResult],
);

export interface ExpeditionInfoResponse extends Message, Optional<'freeNum' | 'remainBuyNum' | 'taskingHero' | 'taskNumLimit' | 'staminaNum' | 'pastureLevel' | 'pastureExp'> {
  actionResult?: ActionResult;
  freeNum: number;
  remainBuyNum: number;
  taskingHero?: string;
  taskNumLimit: number;
  staminaNum: number;
  pastureLevel: number;
  pastureExp: number;
  expeditionTaskInfo: ExpeditionTaskInfo[];
}
/**
 * The first and last of the nine fields are messages, so the list has two classes.
 * ExpeditionTaskInfo is declared below and is therefore read through the arrow function.
 */
export const ExpeditionInfoResponse = /* @__PURE__ */ messageClass<ExpeditionInfoResponse>(
  'com.modules.expedition.data.vo.ExpeditionInfoResponse',
  '!actionResult@ freeNum remainBuyNum taskingHero$ taskNumLimit staminaNum pastureLevel pastureExp *expeditionTaskInfo@',
  () => [ActionResult, ExpeditionTaskInfo],
);

/**
 * order is the one required field. Which of the other three goes with a given order is not
 * expressed in the schema, so the sender has to know it.
 */
export interface ExpeditionOperateRequest extends Message, Optional<'taskPid' | 'taskPidArr' | 'undoneArr'> {
  order: number;
  taskPid: number;
  /**
   * Despite the suffix this is a single string in the schema ($ with no *), as is undoneArr.
   * Assigning a JavaScript array fails type checking.
   */
  taskPidArr?: string;
  undoneArr?: string;
}
export const ExpeditionOperateRequest = /* @__PURE__ */ messageClass<ExpeditionOperateRequest>(
  'com.modules.expedition.data.vo.ExpeditionOperateRequest',
  '!order taskPid taskPidArr$ undoneArr$',
);

export interface ExpeditionOperateResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const ExpeditionOperateResponse = /* @__PURE__ */ messageClass<ExpeditionOperateResponse>(
  'com.modules.expedition.data.vo.ExpeditionOperateResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * Carries the same expeditionTaskInfo array as ExpeditionInfoResponse but none of its counters, so
 * those have to be kept from an earlier reply.
 */
export interface ExpeditionRefreshResponse extends Message {
  actionResult?: ActionResult;
  expeditionTaskInfo: ExpeditionTaskInfo[];
}
export const ExpeditionRefreshResponse = /* @__PURE__ */ messageClass<ExpeditionRefreshResponse>(
  'com.modules.expedition.data.vo.ExpeditionRefreshResponse',
  '!actionResult@ *expeditionTaskInfo@',
  () => [ActionResult, ExpeditionTaskInfo],
);

export interface ExpeditionTaskInfo extends Message, Optional<'taskPid' | 'taskId' | 'state' | 'remainTime' | 'needGold' | 'needStamina' | 'rewards'> {
  taskPid: number;
  taskId: number;
  state: number;
  remainTime: number;
  needGold: number;
  needStamina: number;
  /**
   * Rewards are a string at this point, whereas ExpeditionOperateResponse delivers a ResourceValue
   * array, so the two cannot go through the same display code unconverted.
   */
  rewards?: string;
}
export const ExpeditionTaskInfo = /* @__PURE__ */ messageClass<ExpeditionTaskInfo>(
  'com.modules.expedition.data.vo.ExpeditionTaskInfo',
  'taskPid taskId state remainTime needGold needStamina rewards$',
);
