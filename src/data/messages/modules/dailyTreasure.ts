// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

export interface DayTreasureBuyRequest extends Message {
  type: number;
  buyNum: number;
}
export const DayTreasureBuyRequest = /* @__PURE__ */ messageClass<DayTreasureBuyRequest>(
  'com.modules.dailyTreasure.data.vo.DayTreasureBuyRequest',
  '!type !buyNum',
);

/**
 * Returns at most one DayTreasureValue, whereas DayTreasureInfoResponse returns an array of them.
 * value may be missing, so code that replaces a stored row with it must check first.
 */
export interface DayTreasureBuyResponse extends Message, Optional<'value'> {
  actionResult?: ActionResult;
  value?: DayTreasureValue;
}
/**
 * DayTreasureValue is a constant declared at the end of the module. The arrow function puts off
 * reading it until the function is called, after it has been initialised.
 */
export const DayTreasureBuyResponse = /* @__PURE__ */ messageClass<DayTreasureBuyResponse>(
  'com.modules.dailyTreasure.data.vo.DayTreasureBuyResponse',
  '!actionResult@ value@',
  () => [ActionResult, DayTreasureValue],
);

/**
 * type alone is required; token and cpid are optional strings.
 */
export interface DayTreasureFightRequest extends Message, Optional<'token' | 'cpid'> {
  type: number;
  token?: string;
  cpid?: string;
}
export const DayTreasureFightRequest = /* @__PURE__ */ messageClass<DayTreasureFightRequest>(
  'com.modules.dailyTreasure.data.vo.DayTreasureFightRequest',
  '!type token$ cpid$',
);

export interface DayTreasureInfoResponse extends Message {
  actionResult?: ActionResult;
  values: DayTreasureValue[];
}
export const DayTreasureInfoResponse = /* @__PURE__ */ messageClass<DayTreasureInfoResponse>(
  'com.modules.dailyTreasure.data.vo.DayTreasureInfoResponse',
  '!actionResult@ *values@',
  () => [ActionResult, DayTreasureValue],
);

export interface DayTreasureMopupRequest extends Message {
  type: number;
}
export const DayTreasureMopupRequest = /* @__PURE__ */ messageClass<DayTreasureMopupRequest>(
  'com.modules.dailyTreasure.data.vo.DayTreasureMopupRequest',
  '!type',
);

/**
 * values holds ResourceValue here, not the DayTreasureValue found under the same key in
 * DayTreasureInfoResponse, so the two arrays need separate handling.
 */
export interface DayTreasureMopupResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const DayTreasureMopupResponse = /* @__PURE__ */ messageClass<DayTreasureMopupResponse>(
  'com.modules.dailyTreasure.data.vo.DayTreasureMopupResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * Row type of both the buy and the info response. All six fields are optional numbers typed
 * without ?, so a row with a missing field looks the same to the type checker as a full one.
 */
export interface DayTreasureValue extends Message, Optional<'type' | 'tableId' | 'cnum' | 'bnum' | 'cost' | 'isMopUp'> {
  type: number;
  tableId: number;
  cnum: number;
  bnum: number;
  cost: number;
  isMopUp: number;
}
export const DayTreasureValue = /* @__PURE__ */ messageClass<DayTreasureValue>(
  'com.modules.dailyTreasure.data.vo.DayTreasureValue',
  'type tableId cnum bnum cost isMopUp',
);
