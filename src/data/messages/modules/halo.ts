// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult } from '../common';

/**
 * Declares the messages of the halo module, pairing each interface with a messageClass constant of
 * the same name, so one import serves as both type and runtime class. In the descriptor string, !
 * marks a required field, * a repeated one, @ a nested message, and a bare name is a number.
 */
export interface GenuineInfoResponse extends Message, Optional<'star'> {
  actionResult?: ActionResult;
  star: number;
}
export const GenuineInfoResponse = /* @__PURE__ */ messageClass<GenuineInfoResponse>(
  'com.modules.halo.data.vo.GenuineInfoResponse',
  '!actionResult@ star',
  () => [ActionResult],
);

export interface GenuineStartRequest extends Message, Optional<'num'> {
  num: number;
}
export const GenuineStartRequest = /* @__PURE__ */ messageClass<GenuineStartRequest>(
  'com.modules.halo.data.vo.GenuineStartRequest',
  'num',
);

export interface GenuineStartResponse extends Message, Optional<'star'> {
  actionResult?: ActionResult;
  star: number;
  values: number[];
}
/**
 * The class list serves only the @ fields: actionResult@ takes ActionResult, while *values has no
 * suffix and so is typed number[].
 */
export const GenuineStartResponse = /* @__PURE__ */ messageClass<GenuineStartResponse>(
  'com.modules.halo.data.vo.GenuineStartResponse',
  '!actionResult@ star *values',
  () => [ActionResult],
);

export interface GenuineTopResponse extends Message, Optional<'star'> {
  actionResult?: ActionResult;
  star: number;
}
export const GenuineTopResponse = /* @__PURE__ */ messageClass<GenuineTopResponse>(
  'com.modules.halo.data.vo.GenuineTopResponse',
  '!actionResult@ star',
  () => [ActionResult],
);
