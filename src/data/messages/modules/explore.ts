// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

export interface ExploreBuyRequest extends Message, Optional<'num'> {
  num: number;
}
export const ExploreBuyRequest = /* @__PURE__ */ messageClass<ExploreBuyRequest>(
  'com.modules.explore.data.vo.ExploreBuyRequest',
  'num',
);

/**
 * Both numbers recur in ExploreInfoResponse beside cnum and ctime. This reply leaves those two
 * out, so it can refresh just part of that data.
 */
export interface ExploreBuyResponse extends Message, Optional<'buyNum' | 'buyGold'> {
  actionResult?: ActionResult;
  buyNum: number;
  buyGold: number;
}
export const ExploreBuyResponse = /* @__PURE__ */ messageClass<ExploreBuyResponse>(
  'com.modules.explore.data.vo.ExploreBuyResponse',
  '!actionResult@ buyNum buyGold',
  () => [ActionResult],
);

/**
 * Holds the four numbers that other explore responses return in parts: ExploreBuyResponse has
 * buyNum and buyGold, ExploreUseItemResponse has cnum and ctime. All four are optional.
 */
export interface ExploreInfoResponse extends Message, Optional<'cnum' | 'ctime' | 'buyNum' | 'buyGold'> {
  actionResult?: ActionResult;
  cnum: number;
  ctime: number;
  buyNum: number;
  buyGold: number;
}
export const ExploreInfoResponse = /* @__PURE__ */ messageClass<ExploreInfoResponse>(
  'com.modules.explore.data.vo.ExploreInfoResponse',
  '!actionResult@ cnum ctime buyNum buyGold',
  () => [ActionResult],
);

/**
 * isOne is a number, not a boolean, so assigning true fails type checking.
 */
export interface ExploreStartRequest extends Message, Optional<'isOne'> {
  isOne: number;
}
export const ExploreStartRequest = /* @__PURE__ */ messageClass<ExploreStartRequest>(
  'com.modules.explore.data.vo.ExploreStartRequest',
  'isOne',
);

export interface ExploreStartResponse extends Message, Optional<'cnum' | 'ctime' | 'cirt'> {
  actionResult?: ActionResult;
  cnum: number;
  ctime: number;
  cirt: number;
  values: ResourceValue[];
}
/**
 * Two of the five fields carry @, so cnum, ctime and cirt are passed over when matching classes:
 * the second entry, ResourceValue, belongs to the fifth field.
 */
export const ExploreStartResponse = /* @__PURE__ */ messageClass<ExploreStartResponse>(
  'com.modules.explore.data.vo.ExploreStartResponse',
  '!actionResult@ cnum ctime cirt *values@',
  () => [ActionResult, ResourceValue],
);

export interface ExploreUseItemRequest extends Message, Optional<'num'> {
  num: number;
}
export const ExploreUseItemRequest = /* @__PURE__ */ messageClass<ExploreUseItemRequest>(
  'com.modules.explore.data.vo.ExploreUseItemRequest',
  'num',
);

/**
 * Has no values array, unlike ExploreStartResponse, so a handler shared by both must not loop over
 * values before checking which reply it holds.
 */
export interface ExploreUseItemResponse extends Message, Optional<'cnum' | 'ctime'> {
  actionResult?: ActionResult;
  cnum: number;
  ctime: number;
}
export const ExploreUseItemResponse = /* @__PURE__ */ messageClass<ExploreUseItemResponse>(
  'com.modules.explore.data.vo.ExploreUseItemResponse',
  '!actionResult@ cnum ctime',
  () => [ActionResult],
);
