// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult, ResourceValue } from './common';

export interface DirectInfoResponse extends Message, Optional<'maxNum'> {
  actionResult?: ActionResult;
  maxNum: number;
  directs: DirectValue[];
}
/**
 * `DirectValue` is declared below, so the class list must not be evaluated while this line runs;
 * the function puts that off.
 */
export const DirectInfoResponse = /* @__PURE__ */ messageClass<DirectInfoResponse>(
  'com.data.vo.direct.DirectInfoResponse',
  '!actionResult@ maxNum *directs@',
  () => [ActionResult, DirectValue],
);

/**
 * Only `pid` is marked ! in the layout. `num` and `minorId` are named in Optional instead.
 */
export interface DirectUseRequest extends Message, Optional<'num' | 'minorId'> {
  pid: number;
  num: number;
  minorId: number;
}
export const DirectUseRequest = /* @__PURE__ */ messageClass<DirectUseRequest>(
  'com.data.vo.direct.DirectUseRequest',
  '!pid num minorId',
);

export interface DirectUseResponse extends Message {
  actionResult?: ActionResult;
  /**
   * What comes back is a list of the shared ResourceValue, not of DirectValue, so these entries
   * have no `itemId` or `bindNum`; they are told apart by `tid`, `bid` and `id`.
   */
  values: ResourceValue[];
}
export const DirectUseResponse = /* @__PURE__ */ messageClass<DirectUseResponse>(
  'com.data.vo.direct.DirectUseResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface DirectValue extends Message, Optional<'pid' | 'itemId' | 'num' | 'bindNum'> {
  pid: number;
  itemId: number;
  num: number;
  bindNum: number;
}
export const DirectValue = /* @__PURE__ */ messageClass<DirectValue>(
  'com.data.vo.direct.DirectValue',
  'pid itemId num bindNum',
);
