// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult } from './common';

export interface GenuineListResponse extends Message, Optional<'maxNum'> {
  actionResult?: ActionResult;
  maxNum: number;
  values: GenuineValue[];
}
/**
 * GenuineValue is the last class of the file, so a list evaluated here and now would fail.
 */
export const GenuineListResponse = /* @__PURE__ */ messageClass<GenuineListResponse>(
  'com.data.vo.halo.GenuineListResponse',
  '!actionResult@ maxNum *values@',
  () => [ActionResult, GenuineValue],
);

export interface GenuineMasterRequest extends Message, Optional<'heroPid'> {
  heroPid: number;
}
export const GenuineMasterRequest = /* @__PURE__ */ messageClass<GenuineMasterRequest>(
  'com.data.vo.halo.GenuineMasterRequest',
  'heroPid',
);

/**
 * Has no level or attributes of its own: they sit in the entries of `masters`, one set for each
 * `suitId`.
 */
export interface GenuineMasterResponse extends Message {
  actionResult?: ActionResult;
  masters: GenuineMasterValue[];
}
export const GenuineMasterResponse = /* @__PURE__ */ messageClass<GenuineMasterResponse>(
  'com.data.vo.halo.GenuineMasterResponse',
  '!actionResult@ *masters@',
  () => [ActionResult, GenuineMasterValue],
);

export interface GenuineMasterValue extends Message, Optional<'suitId' | 'upLevel' | 'curUpAttr' | 'nextUpAttr'> {
  suitId: number;
  upLevel: number;
  /**
   * This string and the next can each be undefined, so neither may be parsed unchecked.
   */
  curUpAttr?: string;
  nextUpAttr?: string;
}
export const GenuineMasterValue = /* @__PURE__ */ messageClass<GenuineMasterValue>(
  'com.data.vo.halo.GenuineMasterValue',
  'suitId upLevel curUpAttr$ nextUpAttr$',
);

export interface GenuineReliveRequest extends Message, Optional<'pid'> {
  pid: number;
}
export const GenuineReliveRequest = /* @__PURE__ */ messageClass<GenuineReliveRequest>(
  'com.data.vo.halo.GenuineReliveRequest',
  'pid',
);

/**
 * Brings the halo as a whole GenuineValue, and beside it a `heroPid` with stats. The halo has a
 * `heroPid` of its own, so take care which of the two is read.
 */
export interface GenuineReliveResponse extends Message, Optional<'value' | 'heroPid' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'speed' | 'addAttr'> {
  actionResult?: ActionResult;
  value?: GenuineValue;
  heroPid: number;
  /**
   * The stats marked # can be undefined, and `speed` alone among them can't. Test each for
   * undefined before storing it, or a known value could be overwritten with nothing.
   */
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  speed: number;
  addAttr?: string;
}
export const GenuineReliveResponse = /* @__PURE__ */ messageClass<GenuineReliveResponse>(
  'com.data.vo.halo.GenuineReliveResponse',
  '!actionResult@ value@ heroPid pattack# mattack# hp# pdef# mdef# speed addAttr$',
  () => [ActionResult, GenuineValue],
);

export interface GenuineUpLevelRequest extends Message, Optional<'pid' | 'consPids'> {
  pid: number;
  /**
   * One string, not a list: the layout marks it $ without a *. The types therefore say nothing
   * about how its content is divided, and an array has to be joined before it fits.
   */
  consPids?: string;
}
export const GenuineUpLevelRequest = /* @__PURE__ */ messageClass<GenuineUpLevelRequest>(
  'com.data.vo.halo.GenuineUpLevelRequest',
  'pid consPids$',
);

/**
 * Unlike GenuineReliveResponse, it spreads the halo over its own fields instead of carrying a
 * GenuineValue. `genuineId`, `num` and `pos` are missing, so whoever updates a stored halo from it
 * must merge the fields and keep those three.
 */
export interface GenuineUpLevelResponse extends Message, Optional<'pid' | 'level' | 'exp' | 'expMax' | 'attribute' | 'heroPid' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'speed' | 'addAttr'> {
  actionResult?: ActionResult;
  pid: number;
  level: number;
  exp: number;
  expMax: number;
  /**
   * Not to be confused with `addAttr` at the end: GenuineValue has an `attribute` too, whereas
   * `addAttr` stands with the stats in both replies that have it.
   */
  attribute?: string;
  heroPid: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  speed: number;
  addAttr?: string;
}
/**
 * With the halo's fields spread out, `actionResult@` is the one name that needs a class.
 */
export const GenuineUpLevelResponse = /* @__PURE__ */ messageClass<GenuineUpLevelResponse>(
  'com.data.vo.halo.GenuineUpLevelResponse',
  '!actionResult@ pid level exp expMax attribute$ heroPid pattack# mattack# hp# pdef# mdef# speed addAttr$',
  () => [ActionResult],
);

/**
 * The form in which lists and GenuineReliveResponse carry a halo. Only `attribute` can be
 * undefined; the rest are plain numbers, `heroPid` included, so the type has no undefined for a
 * halo without a hero.
 */
export interface GenuineValue extends Message, Optional<'pid' | 'genuineId' | 'heroPid' | 'level' | 'exp' | 'expMax' | 'attribute' | 'num' | 'pos'> {
  pid: number;
  genuineId: number;
  heroPid: number;
  level: number;
  exp: number;
  expMax: number;
  attribute?: string;
  num: number;
  pos: number;
}
export const GenuineValue = /* @__PURE__ */ messageClass<GenuineValue>(
  'com.data.vo.halo.GenuineValue',
  'pid genuineId heroPid level exp expMax attribute$ num pos',
);
