// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

/**
 * The interface and the const share one name, so a single import serves as both the type and the
 * runtime message class. actionResult is typed with ? although its descriptor marks it !, so typed
 * code still has to deal with undefined before reading it.
 */
export interface SignChargeGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
/**
 * In the descriptor ! marks a required field, * a list, @ a nested message and $ a string; a name
 * without a suffix is a number. The array pairs with the @ fields in order: actionResult takes
 * ActionResult, values takes ResourceValue.
 */
export const SignChargeGetResponse = /* @__PURE__ */ messageClass<SignChargeGetResponse>(
  'com.modules.checkIn.data.vo.SignChargeGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface SignChargeInfoResponse extends Message, Optional<'chargeNum' | 'value'> {
  actionResult?: ActionResult;
  chargeNum: number;
  value?: SignChargeValue;
}
/**
 * The classes sit inside a function because SignChargeValue is a const declared further down;
 * naming it directly in this call would throw a ReferenceError while the module loads.
 */
export const SignChargeInfoResponse = /* @__PURE__ */ messageClass<SignChargeInfoResponse>(
  'com.modules.checkIn.data.vo.SignChargeInfoResponse',
  '!actionResult@ chargeNum value@',
  () => [ActionResult, SignChargeValue],
);

export interface SignChargeValue extends Message, Optional<'id' | 'state' | 'rewards'> {
  id: number;
  state: number;
  rewards?: string;
}
export const SignChargeValue = /* @__PURE__ */ messageClass<SignChargeValue>(
  'com.modules.checkIn.data.vo.SignChargeValue',
  'id state rewards$',
);

export interface SignNormalGetRequest extends Message, Optional<'day' | 'isPatch'> {
  day: number;
  isPatch: number;
}
export const SignNormalGetRequest = /* @__PURE__ */ messageClass<SignNormalGetRequest>(
  'com.modules.checkIn.data.vo.SignNormalGetRequest',
  'day isPatch',
);

export interface SignNormalGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const SignNormalGetResponse = /* @__PURE__ */ messageClass<SignNormalGetResponse>(
  'com.modules.checkIn.data.vo.SignNormalGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * passcheckFreeNum is optional yet typed as a plain number, so the compiler will not force a check
 * for it as it does for actionResult.
 */
export interface SignNormalInfoResponse extends Message, Optional<'passcheckFreeNum'> {
  actionResult?: ActionResult;
  values: SignNormalValue[];
  passcheckFreeNum: number;
}
export const SignNormalInfoResponse = /* @__PURE__ */ messageClass<SignNormalInfoResponse>(
  'com.modules.checkIn.data.vo.SignNormalInfoResponse',
  '!actionResult@ *values@ passcheckFreeNum',
  () => [ActionResult, SignNormalValue],
);

export interface SignNormalValue extends Message, Optional<'id' | 'state' | 'rewards'> {
  id: number;
  state: number;
  rewards?: string;
}
export const SignNormalValue = /* @__PURE__ */ messageClass<SignNormalValue>(
  'com.modules.checkIn.data.vo.SignNormalValue',
  'id state rewards$',
);
