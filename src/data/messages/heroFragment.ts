// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult, ResourceValue } from './common';

export interface HeroFragmentInfo extends Message, Optional<'pid' | 'itemId' | 'num'> {
  pid: number;
  itemId: number;
  num: number;
}
export const HeroFragmentInfo = /* @__PURE__ */ messageClass<HeroFragmentInfo>(
  'com.data.vo.heroFragment.HeroFragmentInfo',
  'pid itemId num',
);

export interface HeroFragmentResponse extends Message {
  actionResult?: ActionResult;
  fragmentList: HeroFragmentInfo[];
}
/**
 * HeroFragmentInfo is already initialised above, but the class list keeps the same deferred form.
 * Its order follows the @ entries: actionResult first, then fragmentList.
 */
export const HeroFragmentResponse = /* @__PURE__ */ messageClass<HeroFragmentResponse>(
  'com.data.vo.heroFragment.HeroFragmentResponse',
  '!actionResult@ *fragmentList@',
  () => [ActionResult, HeroFragmentInfo],
);

/**
 * Both fields are required, although HeroFragmentInfo lists pid as optional, so a pid taken from a
 * list entry should be checked before it is sent.
 */
export interface HeroFragmentSynthesisRequest extends Message {
  pid: number;
  count: number;
}
export const HeroFragmentSynthesisRequest = /* @__PURE__ */ messageClass<HeroFragmentSynthesisRequest>(
  'com.data.vo.heroFragment.HeroFragmentSynthesisRequest',
  '!pid !count',
);

/**
 * The reply holds values but no fragmentList, so it does not say how many fragments remain.
 */
export interface HeroFragmentSynthesisResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const HeroFragmentSynthesisResponse = /* @__PURE__ */ messageClass<HeroFragmentSynthesisResponse>(
  'com.data.vo.heroFragment.HeroFragmentSynthesisResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);
