// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

/**
 * Declares the heroBreak messages for three groups of calls: convert, exchange and limit-up.
 * Exchange and limit-up each have an information reply, a call that names a hero by heroPid, and a
 * Get call whose reply lists ResourceValue items. Several messages share an identical shape, so
 * TypeScript treats them as interchangeable and only the class, through its qualified name, keeps
 * them apart.
 */
export interface HeroConvertRequest extends Message, Optional<'heroPid'> {
  tableId: number;
  heroPid: number;
}
/**
 * tableId is required while heroPid may be omitted, unlike HeroExchangeRequest and
 * HeroLimitUpSelectRequest, where heroPid is mandatory.
 */
export const HeroConvertRequest = /* @__PURE__ */ messageClass<HeroConvertRequest>(
  'com.modules.heroBreak.data.vo.HeroConvertRequest',
  '!tableId heroPid',
);

export interface HeroConvertResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const HeroConvertResponse = /* @__PURE__ */ messageClass<HeroConvertResponse>(
  'com.modules.heroBreak.data.vo.HeroConvertResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface HeroExchangeGetRequest extends Message {
  type: number;
}
/**
 * Identical in shape to HeroLimitUpGetRequest. Passing the wrong class compiles without complaint
 * but names the other message.
 */
export const HeroExchangeGetRequest = /* @__PURE__ */ messageClass<HeroExchangeGetRequest>(
  'com.modules.heroBreak.data.vo.HeroExchangeGetRequest',
  '!type',
);

export interface HeroExchangeGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const HeroExchangeGetResponse = /* @__PURE__ */ messageClass<HeroExchangeGetResponse>(
  'com.modules.heroBreak.data.vo.HeroExchangeGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * Describes two heroes side by side: the plain hero fields and a second set prefixed with new.
 * There is no newHeroPid, so the second set is identified by newHeroId alone.
 */
export interface HeroExchangeInfoResponse extends Message, Optional<'heroPid' | 'heroId' | 'heroName' | 'heroQuality' | 'remainTime' | 'newHeroId' | 'newHeroName' | 'newHeroQuality'> {
  actionResult?: ActionResult;
  heroPid: number;
  heroId: number;
  heroName?: string;
  heroQuality: number;
  remainTime: number;
  newHeroId: number;
  newHeroName?: string;
  newHeroQuality: number;
}
/**
 * Every field after actionResult is optional, so a reply holding nothing but the result is valid.
 * The names are strings typed as possibly undefined, the other fields numbers.
 */
export const HeroExchangeInfoResponse = /* @__PURE__ */ messageClass<HeroExchangeInfoResponse>(
  'com.modules.heroBreak.data.vo.HeroExchangeInfoResponse',
  '!actionResult@ heroPid heroId heroName$ heroQuality remainTime newHeroId newHeroName$ newHeroQuality',
  () => [ActionResult],
);

export interface HeroExchangeRequest extends Message {
  heroPid: number;
}
export const HeroExchangeRequest = /* @__PURE__ */ messageClass<HeroExchangeRequest>(
  'com.modules.heroBreak.data.vo.HeroExchangeRequest',
  '!heroPid',
);

/**
 * Repeats the fields of HeroExchangeInfoResponse exactly, so the code that reads the information
 * reply can also take this one after an exchange. A field added to only one of them would break
 * that sharing.
 */
export interface HeroExchangeResponse extends Message, Optional<'heroPid' | 'heroId' | 'heroName' | 'heroQuality' | 'remainTime' | 'newHeroId' | 'newHeroName' | 'newHeroQuality'> {
  actionResult?: ActionResult;
  heroPid: number;
  heroId: number;
  heroName?: string;
  heroQuality: number;
  remainTime: number;
  newHeroId: number;
  newHeroName?: string;
  newHeroQuality: number;
}
export const HeroExchangeResponse = /* @__PURE__ */ messageClass<HeroExchangeResponse>(
  'com.modules.heroBreak.data.vo.HeroExchangeResponse',
  '!actionResult@ heroPid heroId heroName$ heroQuality remainTime newHeroId newHeroName$ newHeroQuality',
  () => [ActionResult],
);

export interface HeroLimitUpGetRequest extends Message {
  type: number;
}
export const HeroLimitUpGetRequest = /* @__PURE__ */ messageClass<HeroLimitUpGetRequest>(
  'com.modules.heroBreak.data.vo.HeroLimitUpGetRequest',
  '!type',
);

/**
 * The reward list is repeated and therefore has neither ! nor a place in Optional. The interface
 * types it as an array, so an empty list and not undefined is what readers should expect when
 * there are no items.
 */
export interface HeroLimitUpGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const HeroLimitUpGetResponse = /* @__PURE__ */ messageClass<HeroLimitUpGetResponse>(
  'com.modules.heroBreak.data.vo.HeroLimitUpGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface HeroLimitUpInfoResponse extends Message, Optional<'tableId' | 'heroPid' | 'heroId' | 'heroName' | 'heroQuality' | 'costState1' | 'costState2' | 'costState3' | 'costState4' | 'costState5' | 'costState6'> {
  actionResult?: ActionResult;
  tableId: number;
  heroPid: number;
  heroId: number;
  heroName?: string;
  heroQuality: number;
  /**
   * The six cost states are separate numbered fields, not a repeated one. Code that loops over
   * them has to build the property name, for example costState plus 3 for costState3, and the
   * numbering starts at 1.
   */
  costState1: number;
  costState2: number;
  costState3: number;
  costState4: number;
  costState5: number;
  costState6: number;
}
export const HeroLimitUpInfoResponse = /* @__PURE__ */ messageClass<HeroLimitUpInfoResponse>(
  'com.modules.heroBreak.data.vo.HeroLimitUpInfoResponse',
  '!actionResult@ tableId heroPid heroId heroName$ heroQuality costState1 costState2 costState3 costState4 costState5 costState6',
  () => [ActionResult],
);

/**
 * Structurally the same as HeroExchangeRequest: one required heroPid. The class must match the
 * intended call, because the type checker accepts either value.
 */
export interface HeroLimitUpSelectRequest extends Message {
  heroPid: number;
}
export const HeroLimitUpSelectRequest = /* @__PURE__ */ messageClass<HeroLimitUpSelectRequest>(
  'com.modules.heroBreak.data.vo.HeroLimitUpSelectRequest',
  '!heroPid',
);

/**
 * Has the same fields as HeroLimitUpInfoResponse, so a selection returns the whole state again and
 * the caller can replace what it held without a second information request.
 */
export interface HeroLimitUpSelectResponse extends Message, Optional<'tableId' | 'heroPid' | 'heroId' | 'heroName' | 'heroQuality' | 'costState1' | 'costState2' | 'costState3' | 'costState4' | 'costState5' | 'costState6'> {
  actionResult?: ActionResult;
  tableId: number;
  heroPid: number;
  heroId: number;
  heroName?: string;
  heroQuality: number;
  costState1: number;
  costState2: number;
  costState3: number;
  costState4: number;
  costState5: number;
  costState6: number;
}
export const HeroLimitUpSelectResponse = /* @__PURE__ */ messageClass<HeroLimitUpSelectResponse>(
  'com.modules.heroBreak.data.vo.HeroLimitUpSelectResponse',
  '!actionResult@ tableId heroPid heroId heroName$ heroQuality costState1 costState2 costState3 costState4 costState5 costState6',
  () => [ActionResult],
);

export interface HeroLimitUpSubRequest extends Message, Optional<'heroPidArr'> {
  costId: number;
  /**
   * Although the name suggests an array, this is a single optional string. The schema does not fix
   * how several ids are joined in it, so sender and receiver must agree on the format.
   */
  heroPidArr?: string;
}
export const HeroLimitUpSubRequest = /* @__PURE__ */ messageClass<HeroLimitUpSubRequest>(
  'com.modules.heroBreak.data.vo.HeroLimitUpSubRequest',
  '!costId heroPidArr$',
);

export interface HeroLimitUpSubResponse extends Message {
  actionResult?: ActionResult;
}
/**
 * Returns only the result, with no updated cost states. Those are carried by the information and
 * select replies.
 */
export const HeroLimitUpSubResponse = /* @__PURE__ */ messageClass<HeroLimitUpSubResponse>(
  'com.modules.heroBreak.data.vo.HeroLimitUpSubResponse',
  '!actionResult@',
  () => [ActionResult],
);
