// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult, ResourceValue } from './common';

/**
 * Here `step` is in Optional, while GuideRewardRequest marks the same name with !.
 */
export interface GuideCompleteRequest extends Message, Optional<'step' | 'value' | 'sortOrder'> {
  step: number;
  value: number;
  sortOrder: number;
}
export const GuideCompleteRequest = /* @__PURE__ */ messageClass<GuideCompleteRequest>(
  'com.data.vo.guide.GuideCompleteRequest',
  'step value sortOrder',
);

export interface GuideInfoResponse extends Message, Optional<'step' | 'state' | 'num'> {
  actionResult?: ActionResult;
  step: number;
  state: number;
  num: number;
  /**
   * Entries with an `id`, a `state` and a `pro`. The field of the same name in GuideRewardResponse
   * holds ResourceValue instead, so code for one list can't take the other.
   */
  values: GuideValue[];
}
/**
 * The second entry belongs to `*values@`: a list needs one class, however many elements it has.
 * GuideValue is declared below, hence the function.
 */
export const GuideInfoResponse = /* @__PURE__ */ messageClass<GuideInfoResponse>(
  'com.data.vo.guide.GuideInfoResponse',
  '!actionResult@ step state num *values@',
  () => [ActionResult, GuideValue],
);

export interface GuideRewardRequest extends Message {
  step: number;
}
export const GuideRewardRequest = /* @__PURE__ */ messageClass<GuideRewardRequest>(
  'com.data.vo.guide.GuideRewardRequest',
  '!step',
);

/**
 * Repeats `step`, `state` and `num` of GuideInfoResponse, so one reply brings both the new
 * position and the resources.
 */
export interface GuideRewardResponse extends Message, Optional<'step' | 'state' | 'num'> {
  actionResult?: ActionResult;
  step: number;
  state: number;
  num: number;
  values: ResourceValue[];
}
export const GuideRewardResponse = /* @__PURE__ */ messageClass<GuideRewardResponse>(
  'com.data.vo.guide.GuideRewardResponse',
  '!actionResult@ step state num *values@',
  () => [ActionResult, ResourceValue],
);

export interface GuideValue extends Message, Optional<'id' | 'state' | 'pro'> {
  id: number;
  state: number;
  pro: number;
}
export const GuideValue = /* @__PURE__ */ messageClass<GuideValue>(
  'com.data.vo.guide.GuideValue',
  'id state pro',
);

/**
 * The same three numbers as in the two replies, but with neither a result nor a list: there is no
 * status to check, and a list received earlier is not renewed by it.
 */
export interface PushGuideResponse extends Message, Optional<'step' | 'state' | 'num'> {
  step: number;
  state: number;
  num: number;
}
export const PushGuideResponse = /* @__PURE__ */ messageClass<PushGuideResponse>(
  'com.data.vo.guide.PushGuideResponse',
  'step state num',
);
