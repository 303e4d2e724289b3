// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult, ResourceValue } from './common';
import { HeroEquipValue } from './hero';

export interface EquipEnchantRequest extends Message, Optional<'pid' | 'num'> {
  pid: number;
  num: number;
}
export const EquipEnchantRequest = /* @__PURE__ */ messageClass<EquipEnchantRequest>(
  'com.data.vo.equip.EquipEnchantRequest',
  'pid num',
);

/**
 * Carries an `equip` and a `hero` beside the result. Each can be undefined on its own, so apply
 * them separately and never take one as proof of the other.
 */
export interface EquipEnchantResponse extends Message, Optional<'equip' | 'hero'> {
  actionResult?: ActionResult;
  equip?: EquipValue;
  hero?: HeroEquipValue;
}
/**
 * The order of the list matters: `equip@` is the second marked name and takes EquipValue, `hero@`
 * is the third and takes HeroEquipValue. Swapped entries would pair each name with the layout of
 * the other.
 */
export const EquipEnchantResponse = /* @__PURE__ */ messageClass<EquipEnchantResponse>(
  'com.data.vo.equip.EquipEnchantResponse',
  '!actionResult@ equip@ hero@',
  () => [ActionResult, EquipValue, HeroEquipValue],
);

export interface EquipGemStoneRequest extends Message, Optional<'pid' | 'type' | 'isOne'> {
  pid: number;
  type: number;
  /**
   * A number in spite of its name: the layout has no ? behind it, as `result` of ActionResult has,
   * so a boolean does not fit the type.
   */
  isOne: number;
}
export const EquipGemStoneRequest = /* @__PURE__ */ messageClass<EquipGemStoneRequest>(
  'com.data.vo.equip.EquipGemStoneRequest',
  'pid type isOne',
);

/**
 * Has the same fields as EquipEnchantResponse. TypeScript compares shapes, so it won't notice when
 * one is used for the other; only the full name given to `messageClass` differs.
 */
export interface EquipGemStoneResponse extends Message, Optional<'equip' | 'hero'> {
  actionResult?: ActionResult;
  equip?: EquipValue;
  hero?: HeroEquipValue;
}
export const EquipGemStoneResponse = /* @__PURE__ */ messageClass<EquipGemStoneResponse>(
  'com.data.vo.equip.EquipGemStoneResponse',
  '!actionResult@ equip@ hero@',
  () => [ActionResult, EquipValue, HeroEquipValue],
);

export interface EquipInfoResponse extends Message, Optional<'maxNum'> {
  actionResult?: ActionResult;
  maxNum: number;
  equips: EquipValue[];
}
/**
 * Names EquipValue, which is declared at the end, and so depends on the list being evaluated later
 * than this line.
 */
export const EquipInfoResponse = /* @__PURE__ */ messageClass<EquipInfoResponse>(
  'com.data.vo.equip.EquipInfoResponse',
  '!actionResult@ maxNum *equips@',
  () => [ActionResult, EquipValue],
);

export interface EquipLevelupRequest extends Message, Optional<'pid' | 'num'> {
  pid: number;
  num: number;
}
export const EquipLevelupRequest = /* @__PURE__ */ messageClass<EquipLevelupRequest>(
  'com.data.vo.equip.EquipLevelupRequest',
  'pid num',
);

export interface EquipLevelupResponse extends Message, Optional<'cirt' | 'equip' | 'hero'> {
  actionResult?: ActionResult;
  /**
   * The layout spells this name the same way. The property and the string have to agree, so a new
   * spelling must come from the schema and reach both.
   */
  cirt: number;
  equip?: EquipValue;
  hero?: HeroEquipValue;
}
export const EquipLevelupResponse = /* @__PURE__ */ messageClass<EquipLevelupResponse>(
  'com.data.vo.equip.EquipLevelupResponse',
  '!actionResult@ cirt equip@ hero@',
  () => [ActionResult, EquipValue, HeroEquipValue],
);

export interface EquipMasterRequest extends Message, Optional<'heroPid'> {
  heroPid: number;
}
export const EquipMasterRequest = /* @__PURE__ */ messageClass<EquipMasterRequest>(
  'com.data.vo.equip.EquipMasterRequest',
  'heroPid',
);

/**
 * Two levels and four strings, with neither an EquipValue nor a HeroEquipValue. Each string can be
 * undefined, so check it before splitting or showing it.
 */
export interface EquipMasterResponse extends Message, Optional<'upLevel' | 'refineLevel' | 'curUpAttr' | 'nextUpAttr' | 'curRefineAttr' | 'nextRefineAttr'> {
  actionResult?: ActionResult;
  upLevel: number;
  refineLevel: number;
  curUpAttr?: string;
  nextUpAttr?: string;
  curRefineAttr?: string;
  nextRefineAttr?: string;
}
/**
 * Strings and plain numbers need no class, so `actionResult@` alone accounts for the single entry.
 */
export const EquipMasterResponse = /* @__PURE__ */ messageClass<EquipMasterResponse>(
  'com.data.vo.equip.EquipMasterResponse',
  '!actionResult@ upLevel refineLevel curUpAttr$ nextUpAttr$ curRefineAttr$ nextRefineAttr$',
  () => [ActionResult],
);

/**
 * The same pair of fields as in EquipEnchantRequest and EquipLevelupRequest; the class that a
 * caller picks is what tells the three requests apart.
 */
export interface EquipRefineRequest extends Message, Optional<'pid' | 'num'> {
  pid: number;
  num: number;
}
export const EquipRefineRequest = /* @__PURE__ */ messageClass<EquipRefineRequest>(
  'com.data.vo.equip.EquipRefineRequest',
  'pid num',
);

export interface EquipRefineResponse extends Message, Optional<'equip' | 'hero'> {
  actionResult?: ActionResult;
  equip?: EquipValue;
  hero?: HeroEquipValue;
  /**
   * Unlike the replies to enchanting and levelling, this one also brings a list of resources,
   * which takes the fourth place among the classes below.
   */
  values: ResourceValue[];
}
export const EquipRefineResponse = /* @__PURE__ */ messageClass<EquipRefineResponse>(
  'com.data.vo.equip.EquipRefineResponse',
  '!actionResult@ equip@ hero@ *values@',
  () => [ActionResult, EquipValue, HeroEquipValue, ResourceValue],
);

/**
 * The piece of equipment that most replies here carry, alone or in a list. Its stats are plain
 * numbers, whereas `attribute`, `strengthAttr` and `gemstone` are strings that can be undefined
 * and need a check before they are parsed.
 */
export interface EquipValue extends Message, Optional<'pid' | 'equipId' | 'heroPid' | 'level' | 'refineLevel' | 'attack' | 'hp' | 'pdef' | 'mdef' | 'attribute' | 'num' | 'strength' | 'strengthAttr' | 'isBind' | 'gemstone' | 'enchant'> {
  pid: number;
  equipId: number;
  heroPid: number;
  level: number;
  refineLevel: number;
  attack: number;
  hp: number;
  pdef: number;
  mdef: number;
  attribute?: string;
  num: number;
  strength: number;
  strengthAttr?: string;
  /**
   * A number like `isOne`, so compare it as a number; `=== true` would not even compile.
   */
  isBind: number;
  gemstone?: string;
  enchant: number;
}
export const EquipValue = /* @__PURE__ */ messageClass<EquipValue>(
  'com.data.vo.equip.EquipValue',
  'pid equipId heroPid level refineLevel attack hp pdef mdef attribute$ num strength strengthAttr$ isBind gemstone$ enchant',
);
