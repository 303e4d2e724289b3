// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult, ResourceValue } from './common';

/**
 * Declares two requests that name their targets in the text field pids, and one response that
 * pairs an ActionResult with a list of ResourceValue.
 */
export interface ResolveEquipRequest extends Message, Optional<'view'> {
  pids?: string;
  view: number;
  token?: string;
}
/**
 * pids and token carry ! but are still typed as possibly undefined, so the compiler does not
 * remind a caller who leaves them out.
 */
export const ResolveEquipRequest = /* @__PURE__ */ messageClass<ResolveEquipRequest>(
  'com.data.vo.resolve.ResolveEquipRequest',
  '!pids$ view !token$',
);

export interface ResolveRequest extends Message, Optional<'view'> {
  pids?: string;
  type: number;
  view: number;
  token?: string;
}
/**
 * Unlike view, type carries !, which is why Optional names view alone.
 */
export const ResolveRequest = /* @__PURE__ */ messageClass<ResolveRequest>(
  'com.data.vo.resolve.ResolveRequest',
  '!pids$ !type view !token$',
);

export interface ResolveResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const ResolveResponse = /* @__PURE__ */ messageClass<ResolveResponse>(
  'com.data.vo.resolve.ResolveResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);
