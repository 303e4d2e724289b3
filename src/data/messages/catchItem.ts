// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult } from './common';

export interface CatchItemInfoResponse extends Message {
  actionResult?: ActionResult;
  items: CatchItemValue[];
}
export const CatchItemInfoResponse = /* @__PURE__ */ messageClass<CatchItemInfoResponse>(
  'com.data.vo.catchItem.CatchItemInfoResponse',
  '!actionResult@ *items@',
  () => [ActionResult, CatchItemValue],
);

export interface CatchItemValue extends Message, Optional<'pid' | 'itemId' | 'num'> {
  pid: number;
  itemId: number;
  num: number;
}
export const CatchItemValue = /* @__PURE__ */ messageClass<CatchItemValue>(
  'com.data.vo.catchItem.CatchItemValue',
  'pid itemId num',
);
