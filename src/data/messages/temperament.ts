// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult } from './common';

/**
 * Declares a response that pairs an ActionResult with a list of fragments, each of which is three
 * plain numbers.
 */
export interface TemperamentFragmentInfoResponse extends Message {
  actionResult?: ActionResult;
  values: TemperamentFragmentValue[];
}
/**
 * The function lets this class refer to TemperamentFragmentValue, which is declared after it; the
 * string's two @ fields take the two classes in turn.
 */
export const TemperamentFragmentInfoResponse = /* @__PURE__ */ messageClass<TemperamentFragmentInfoResponse>(
  'com.data.vo.temperament.TemperamentFragmentInfoResponse',
  '!actionResult@ *values@',
  () => [ActionResult, TemperamentFragmentValue],
);

export interface TemperamentFragmentValue extends Message, Optional<'pid' | 'fragmentId' | 'num'> {
  pid: number;
  fragmentId: number;
  num: number;
}
export const TemperamentFragmentValue = /* @__PURE__ */ messageClass<TemperamentFragmentValue>(
  'com.data.vo.temperament.TemperamentFragmentValue',
  'pid fragmentId num',
);
