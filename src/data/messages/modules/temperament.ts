// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult } from '../common';

/**
 * The single field is named in Optional, and the descriptor accordingly carries no ! before id.
 */
export interface TemperamentActiveRequest extends Message, Optional<'id'> {
  id: number;
}
export const TemperamentActiveRequest = /* @__PURE__ */ messageClass<TemperamentActiveRequest>(
  'com.modules.temperament.data.vo.TemperamentActiveRequest',
  'id',
);

export interface TemperamentActiveResponse extends Message, Optional<'value'> {
  actionResult?: ActionResult;
  /**
   * One nested entry rather than a list. It is declared with ?, so strict null checks make the
   * caller test it before reading state or isOn.
   */
  value?: TemperamentValue;
}
/**
 * TemperamentValue is a const declared at the end of the file, so it is named inside an arrow
 * function and not read while this statement runs.
 */
export const TemperamentActiveResponse = /* @__PURE__ */ messageClass<TemperamentActiveResponse>(
  'com.modules.temperament.data.vo.TemperamentActiveResponse',
  '!actionResult@ value@',
  () => [ActionResult, TemperamentValue],
);

/**
 * Joins the level figures with the list of TemperamentValue entries. The active and unlock
 * responses carry one such entry each, so a caller holding this list has to match it by id.
 */
export interface TemperamentInfoResponse extends Message, Optional<'level' | 'exp' | 'maxExp'> {
  actionResult?: ActionResult;
  level: number;
  exp: number;
  maxExp: number;
  values: TemperamentValue[];
}
export const TemperamentInfoResponse = /* @__PURE__ */ messageClass<TemperamentInfoResponse>(
  'com.modules.temperament.data.vo.TemperamentInfoResponse',
  '!actionResult@ level exp maxExp *values@',
  () => [ActionResult, TemperamentValue],
);

export interface TemperamentStrengthRequest extends Message, Optional<'type'> {
  type: number;
}
export const TemperamentStrengthRequest = /* @__PURE__ */ messageClass<TemperamentStrengthRequest>(
  'com.modules.temperament.data.vo.TemperamentStrengthRequest',
  'type',
);

/**
 * Repeats level, exp and maxExp from TemperamentInfoResponse but has no values list, so it brings
 * nothing with which to update the entries received there.
 */
export interface TemperamentStrengthResponse extends Message, Optional<'level' | 'exp' | 'maxExp'> {
  actionResult?: ActionResult;
  level: number;
  exp: number;
  maxExp: number;
}
export const TemperamentStrengthResponse = /* @__PURE__ */ messageClass<TemperamentStrengthResponse>(
  'com.modules.temperament.data.vo.TemperamentStrengthResponse',
  '!actionResult@ level exp maxExp',
  () => [ActionResult],
);

export interface TemperamentUnlockRequest extends Message, Optional<'id'> {
  id: number;
}
export const TemperamentUnlockRequest = /* @__PURE__ */ messageClass<TemperamentUnlockRequest>(
  'com.modules.temperament.data.vo.TemperamentUnlockRequest',
  'id',
);

/**
 * Same shape as TemperamentActiveResponse, so the compiler does not notice if the two are swapped.
 */
export interface TemperamentUnlockResponse extends Message, Optional<'value'> {
  actionResult?: ActionResult;
  value?: TemperamentValue;
}
export const TemperamentUnlockResponse = /* @__PURE__ */ messageClass<TemperamentUnlockResponse>(
  'com.modules.temperament.data.vo.TemperamentUnlockResponse',
  '!actionResult@ value@',
  () => [ActionResult, TemperamentValue],
);

export interface TemperamentValue extends Message, Optional<'id' | 'state' | 'isOn'> {
  id: number;
  state: number;
  /**
   * A number, not a boolean: comparing it with true using === does not compile, and the type does
   * not limit which numbers may appear.
   */
  isOn: number;
}
export const TemperamentValue = /* @__PURE__ */ messageClass<TemperamentValue>(
  'com.modules.temperament.data.vo.TemperamentValue',
  'id state isOn',
);
