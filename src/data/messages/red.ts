// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult, ResourceValue } from './common';

/**
 * Declares the messages of the com.data.vo.red package, each as an interface for the compiler and
 * a class of the same name that messageClass builds when the module loads, so one import serves as
 * both type and value. The class gets its full message name, a string listing the fields in the
 * interface's order and, where fields hold other messages, a function returning their classes. In
 * that string $ marks text, @ a nested message, * a list and ! a field left out of Optional; a
 * bare name is a number.
 */
export interface GetDropRedRewRequest extends Message, Optional<'characterId' | 'redId' | 'token'> {
  characterId: number;
  redId: number;
  token?: string;
}
export const GetDropRedRewRequest = /* @__PURE__ */ messageClass<GetDropRedRewRequest>(
  'com.data.vo.red.GetDropRedRewRequest',
  'characterId redId token$',
);

export interface GetDropRedRewResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
/**
 * The function gives one class per @ field, in the order of the string: ActionResult for
 * actionResult, then ResourceValue for values.
 */
export const GetDropRedRewResponse = /* @__PURE__ */ messageClass<GetDropRedRewResponse>(
  'com.data.vo.red.GetDropRedRewResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface PushDropRedInfo extends Message, Optional<'characterId' | 'redId'> {
  characterId: number;
  redId: number;
  values: ResourceValue[];
}
export const PushDropRedInfo = /* @__PURE__ */ messageClass<PushDropRedInfo>(
  'com.data.vo.red.PushDropRedInfo',
  'characterId redId *values@',
  () => [ResourceValue],
);

export interface PushPlayerExtResponse extends Message {
  values: PushPlayerExtValue[];
}
/**
 * PushPlayerExtValue is a const declared further down, so it is named inside a function; listed
 * directly, it would throw a ReferenceError while the module loads.
 */
export const PushPlayerExtResponse = /* @__PURE__ */ messageClass<PushPlayerExtResponse>(
  'com.data.vo.red.PushPlayerExtResponse',
  '*values@',
  () => [PushPlayerExtValue],
);

export interface PushPlayerExtValue extends Message, Optional<'order' | 'state' | 'value' | 'extra'> {
  order: number;
  state: number;
  value: number;
  extra: number;
}
export const PushPlayerExtValue = /* @__PURE__ */ messageClass<PushPlayerExtValue>(
  'com.data.vo.red.PushPlayerExtValue',
  'order state value extra',
);

export interface ServerRedGiftGetRequest extends Message, Optional<'redgiftPid'> {
  redgiftPid: number;
}
export const ServerRedGiftGetRequest = /* @__PURE__ */ messageClass<ServerRedGiftGetRequest>(
  'com.data.vo.red.ServerRedGiftGetRequest',
  'redgiftPid',
);
