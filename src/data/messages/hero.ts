// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult, ResourceValue } from './common';
import { EquipValue } from './equip';

/**
 * heroPid is named in Optional and has no mark in the descriptor below. The messages here follow
 * one rule: a field marked ! or * stays out of Optional, and a field with neither mark is listed
 * there. heroPid is still typed as a plain number, so the optionality shows only in the extends
 * clause.
 */
export interface EquipOneLevelupRequest extends Message, Optional<'heroPid'> {
  heroPid: number;
}
/**
 * The const shares its name with the interface, which TypeScript allows because types and values
 * live in separate namespaces: one import gives both. The PURE annotation tells a bundler that
 * this call may be dropped when nothing uses the class.
 */
export const EquipOneLevelupRequest = /* @__PURE__ */ messageClass<EquipOneLevelupRequest>(
  'com.data.vo.hero.EquipOneLevelupRequest',
  'heroPid',
);

export interface EquipOneLevelupResponse extends Message, Optional<'hero'> {
  actionResult?: ActionResult;
  /**
   * The spelling cirts is the same in the interface and in the descriptor string, and the compiler
   * does not compare the two, so a rename on one side alone would go unnoticed.
   */
  cirts: number[];
  equips: EquipValue[];
  /**
   * This is a HeroEquipValue, not the larger HeroInfo that HeroAttributeResponse and
   * HeroEvolveResponse carry under the same field name.
   */
  hero?: HeroEquipValue;
}
/**
 * Each entry's marks match the interface: ! is a required field, * an array, and @ a nested
 * message. The @ entries line up with the class list from left to right, so actionResult takes
 * ActionResult, equips takes EquipValue and hero takes HeroEquipValue, while cirts has no @ and
 * uses no slot. The list sits in an arrow function because the HeroEquipValue const is initialised
 * further down: a bare array would read it too early and throw a ReferenceError while the module
 * loads.
 */
export const EquipOneLevelupResponse = /* @__PURE__ */ messageClass<EquipOneLevelupResponse>(
  'com.data.vo.hero.EquipOneLevelupResponse',
  '!actionResult@ *cirts *equips@ hero@',
  () => [ActionResult, EquipValue, HeroEquipValue],
);

export interface GetCreateGiftResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
/**
 * Reordering the class list without reordering the @ entries would pair values with ActionResult,
 * and the field names in the string would give no hint of it.
 */
export const GetCreateGiftResponse = /* @__PURE__ */ messageClass<GetCreateGiftResponse>(
  'com.data.vo.hero.GetCreateGiftResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * pid and type have to be supplied, while artifactPid may be left out.
 */
export interface HeroArtifactRequest extends Message, Optional<'artifactPid'> {
  pid: number;
  artifactPid: number;
  type: number;
}
export const HeroArtifactRequest = /* @__PURE__ */ messageClass<HeroArtifactRequest>(
  'com.data.vo.hero.HeroArtifactRequest',
  '!pid artifactPid !type',
);

/**
 * HeroPetgodResponse has the same fields in the same order, and HeroEquipResponse differs only in
 * calling its string addAttr instead of attr. Code that handles several of these replies must pick
 * the right name for that string.
 */
export interface HeroArtifactResponse extends Message, Optional<'pid' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'attr'> {
  actionResult?: ActionResult;
  pid: number;
  /**
   * A number with the # suffix in the descriptor is typed with a question mark, while an
   * unsuffixed one such as pid is a plain number. Under strict null checks a reader has to deal
   * with undefined for these five figures but not for pid.
   */
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  attr?: string;
  equips: number[];
  unequips: number[];
}
export const HeroArtifactResponse = /* @__PURE__ */ messageClass<HeroArtifactResponse>(
  'com.data.vo.hero.HeroArtifactResponse',
  '!actionResult@ pid pattack# mattack# hp# pdef# mdef# attr$ *equips *unequips',
  () => [ActionResult],
);

export interface HeroAttributeRequest extends Message, Optional<'heroPid'> {
  heroPid: number;
}
export const HeroAttributeRequest = /* @__PURE__ */ messageClass<HeroAttributeRequest>(
  'com.data.vo.hero.HeroAttributeRequest',
  'heroPid',
);

export interface HeroAttributeResponse extends Message, Optional<'attrAdd'> {
  actionResult?: ActionResult;
  /**
   * Despite the singular name this is an array, marked * in the descriptor. HeroEvolveResponse
   * also has a field called hero, but there it is a single optional HeroInfo, so the two replies
   * cannot share reading code.
   */
  hero: HeroInfo[];
  attrAdd?: string;
}
export const HeroAttributeResponse = /* @__PURE__ */ messageClass<HeroAttributeResponse>(
  'com.data.vo.hero.HeroAttributeResponse',
  '!actionResult@ *hero@ attrAdd$',
  () => [ActionResult, HeroInfo],
);

/**
 * All four fields are optional, and the is... fields are typed as numbers, so a boolean would not
 * type-check.
 */
export interface HeroChaWashRequest extends Message, Optional<'pid' | 'isFix' | 'ischeck' | 'isReplace'> {
  pid: number;
  isFix: number;
  ischeck: number;
  isReplace: number;
}
export const HeroChaWashRequest = /* @__PURE__ */ messageClass<HeroChaWashRequest>(
  'com.data.vo.hero.HeroChaWashRequest',
  'pid isFix ischeck isReplace',
);

export interface HeroChaWashResponse extends Message, Optional<'pid' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'speed' | 'cha' | 'chaWash'> {
  actionResult?: ActionResult;
  pid: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  speed: number;
  cha?: string;
  chaWash?: string;
}
/**
 * pattack is the third entry but carries an explicit =4, so its number is not the one that
 * counting entries would give (actionResult 1, pid 2, pattack 3). HeroEquipResponse starts with
 * the same three fields and has no such suffix, which means this string cannot be copied from
 * there or the other way round.
 */
export const HeroChaWashResponse = /* @__PURE__ */ messageClass<HeroChaWashResponse>(
  'com.data.vo.hero.HeroChaWashResponse',
  '!actionResult@ pid pattack#=4 mattack# hp# pdef# mdef# speed cha$ chaWash$',
  () => [ActionResult],
);

/**
 * The optional fields sit between required ones: pid, type and isSubmit must be given, equipPid
 * and minorType need not be.
 */
export interface HeroEquipRequest extends Message, Optional<'equipPid' | 'minorType'> {
  pid: number;
  equipPid: number;
  minorType: number;
  type: number;
  isSubmit: number;
}
export const HeroEquipRequest = /* @__PURE__ */ messageClass<HeroEquipRequest>(
  'com.data.vo.hero.HeroEquipRequest',
  '!pid equipPid minorType !type !isSubmit',
);

/**
 * equips and unequips are arrays and therefore not in Optional; the other fields after
 * actionResult are all optional, so a reply may carry a result with no hero figures.
 */
export interface HeroEquipResponse extends Message, Optional<'pid' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'addAttr'> {
  actionResult?: ActionResult;
  pid: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  addAttr?: string;
  equips: number[];
  unequips: number[];
}
export const HeroEquipResponse = /* @__PURE__ */ messageClass<HeroEquipResponse>(
  'com.data.vo.hero.HeroEquipResponse',
  '!actionResult@ pid pattack# mattack# hp# pdef# mdef# addAttr$ *equips *unequips',
  () => [ActionResult],
);

/**
 * This value has no actionResult because it travels inside another message, as the hero field of
 * EquipOneLevelupResponse, which holds the result itself.
 */
export interface HeroEquipValue extends Message, Optional<'pid' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef'> {
  pid: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
}
/**
 * No class list is passed because none of the entries has an @.
 */
export const HeroEquipValue = /* @__PURE__ */ messageClass<HeroEquipValue>(
  'com.data.vo.hero.HeroEquipValue',
  'pid pattack# mattack# hp# pdef# mdef#',
);

/**
 * ischeck is optional here and in HeroChaWashRequest, but required in HeroGrownUpRequest,
 * HeroLevelUpRequest and HeroUpStarRequest.
 */
export interface HeroEvolveRequest extends Message, Optional<'pid' | 'ischeck'> {
  pid: number;
  ischeck: number;
}
export const HeroEvolveRequest = /* @__PURE__ */ messageClass<HeroEvolveRequest>(
  'com.data.vo.hero.HeroEvolveRequest',
  'pid ischeck',
);

/**
 * hero is optional while actionResult is required, so a reader should expect replies that bring a
 * result and no hero.
 */
export interface HeroEvolveResponse extends Message, Optional<'hero'> {
  actionResult?: ActionResult;
  hero?: HeroInfo;
}
export const HeroEvolveResponse = /* @__PURE__ */ messageClass<HeroEvolveResponse>(
  'com.data.vo.hero.HeroEvolveResponse',
  '!actionResult@ hero@',
  () => [ActionResult, HeroInfo],
);

/**
 * HeroTreasureRequest and HeroStoneNewRequest follow the same pattern: pid and type required, the
 * second pid and pos optional. HeroStoneRequest has minorType where these have pos.
 */
export interface HeroGenuineRequest extends Message, Optional<'genuinePid' | 'pos'> {
  pid: number;
  genuinePid: number;
  pos: number;
  type: number;
}
export const HeroGenuineRequest = /* @__PURE__ */ messageClass<HeroGenuineRequest>(
  'com.data.vo.hero.HeroGenuineRequest',
  '!pid genuinePid pos !type',
);

/**
 * The fields match HeroStoneResponse one for one, so TypeScript's structural typing would accept
 * either where the other is expected. Only the class and its name string keep the two apart.
 */
export interface HeroGenuineResponse extends Message, Optional<'pid' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'speed' | 'addAttr'> {
  actionResult?: ActionResult;
  pid: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  speed: number;
  addAttr?: string;
  equips: number[];
  unequips: number[];
}
export const HeroGenuineResponse = /* @__PURE__ */ messageClass<HeroGenuineResponse>(
  'com.data.vo.hero.HeroGenuineResponse',
  '!actionResult@ pid pattack# mattack# hp# pdef# mdef# speed addAttr$ *equips *unequips',
  () => [ActionResult],
);

/**
 * grown is a string and may be left out, but ischeck must be sent even when grown is not.
 */
export interface HeroGrownUpRequest extends Message, Optional<'grown'> {
  pid: number;
  grown?: string;
  ischeck: number;
}
export const HeroGrownUpRequest = /* @__PURE__ */ messageClass<HeroGrownUpRequest>(
  'com.data.vo.hero.HeroGrownUpRequest',
  '!pid grown$ !ischeck',
);

export interface HeroGrownUpResponse extends Message, Optional<'pid' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'speed' | 'quality' | 'grownvalue'> {
  actionResult?: ActionResult;
  pid: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  speed: number;
  quality: number;
  grownvalue?: string;
}
/**
 * The suffix decides the property type: quality has none and is a number, grownvalue has $ and is
 * an optional string. HeroValue uses the same two names with the same types.
 */
export const HeroGrownUpResponse = /* @__PURE__ */ messageClass<HeroGrownUpResponse>(
  'com.data.vo.hero.HeroGrownUpResponse',
  '!actionResult@ pid pattack# mattack# hp# pdef# mdef# speed quality grownvalue$',
  () => [ActionResult],
);

/**
 * There is no pid at this level. The hero's pid sits on the nested heroValue, which is itself
 * optional, so looking up an entry by pid means checking heroValue first.
 */
export interface HeroInfo extends Message, Optional<'state' | 'upPos' | 'exp' | 'intimacyLevel' | 'intimacyExp' | 'num' | 'team' | 'teamPos' | 'upRate' | 'heroValue'> {
  state: number;
  upPos: number;
  exp: number;
  intimacyLevel: number;
  intimacyExp: number;
  num: number;
  team: number;
  teamPos: number;
  upRate: number;
  heroValue?: HeroValue;
}
/**
 * HeroValue is initialised near the end of the module, so this class list also relies on being
 * read later than this line.
 */
export const HeroInfo = /* @__PURE__ */ messageClass<HeroInfo>(
  'com.data.vo.hero.HeroInfo',
  'state upPos exp intimacyLevel intimacyExp num team teamPos upRate heroValue@',
  () => [HeroValue],
);

export interface HeroInfoResponse extends Message, Optional<'maxNum'> {
  actionResult?: ActionResult;
  maxNum: number;
  heroList: HeroInfo[];
}
/**
 * The nesting runs three levels deep: a reply holds HeroInfo entries in heroList, and each entry
 * may hold a HeroValue. A field such as level is reached through heroList[i].heroValue, not on the
 * entry itself.
 */
export const HeroInfoResponse = /* @__PURE__ */ messageClass<HeroInfoResponse>(
  'com.data.vo.hero.HeroInfoResponse',
  '!actionResult@ maxNum *heroList@',
  () => [ActionResult, HeroInfo],
);

export interface HeroIntimacyRequest extends Message, Optional<'pid' | 'itemId' | 'isOneUp' | 'isBuy'> {
  pid: number;
  itemId: number;
  isOneUp: number;
  isBuy: number;
}
export const HeroIntimacyRequest = /* @__PURE__ */ messageClass<HeroIntimacyRequest>(
  'com.data.vo.hero.HeroIntimacyRequest',
  'pid itemId isOneUp isBuy',
);

/**
 * These fields belong to two levels of the hero data: intimacyLevel and intimacyExp are also names
 * on HeroInfo, while the five figures and speed are names on the HeroValue inside it. Merging the
 * reply into a held HeroInfo therefore means writing to both objects, as a flat copy would leave
 * the nested figures unchanged.
 */
export interface HeroIntimacyResponse extends Message, Optional<'pid' | 'intimacyLevel' | 'intimacyExp' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'speed'> {
  actionResult?: ActionResult;
  pid: number;
  intimacyLevel: number;
  intimacyExp: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  speed: number;
}
export const HeroIntimacyResponse = /* @__PURE__ */ messageClass<HeroIntimacyResponse>(
  'com.data.vo.hero.HeroIntimacyResponse',
  '!actionResult@ pid intimacyLevel intimacyExp pattack# mattack# hp# pdef# mdef# speed',
  () => [ActionResult],
);

/**
 * There is no Optional in the extends clause because each of the three fields is marked ! below.
 */
export interface HeroLevelUpRateRequest extends Message {
  pid: number;
  itemId: number;
  num: number;
}
export const HeroLevelUpRateRequest = /* @__PURE__ */ messageClass<HeroLevelUpRateRequest>(
  'com.data.vo.hero.HeroLevelUpRateRequest',
  '!pid !itemId !num',
);

export interface HeroLevelUpRateResponse extends Message, Optional<'upRate'> {
  actionResult?: ActionResult;
  upRate: number;
}
export const HeroLevelUpRateResponse = /* @__PURE__ */ messageClass<HeroLevelUpRateResponse>(
  'com.data.vo.hero.HeroLevelUpRateResponse',
  '!actionResult@ upRate',
  () => [ActionResult],
);

export interface HeroLevelUpRequest extends Message {
  pid: number;
  num: number;
  ischeck: number;
}
export const HeroLevelUpRequest = /* @__PURE__ */ messageClass<HeroLevelUpRequest>(
  'com.data.vo.hero.HeroLevelUpRequest',
  '!pid !num !ischeck',
);

/**
 * As in HeroIntimacyResponse, the fields map onto two levels: level, the five figures and speed
 * have counterparts on HeroValue, whereas upRate has its counterpart on HeroInfo. oneCost and
 * moreCost exist on neither and have to be kept elsewhere if they are needed after the reply.
 */
export interface HeroLevelUpResponse extends Message, Optional<'pid' | 'level' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'speed' | 'oneCost' | 'moreCost' | 'upRate'> {
  actionResult?: ActionResult;
  pid: number;
  level: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  speed: number;
  oneCost: number;
  moreCost: number;
  upRate: number;
}
export const HeroLevelUpResponse = /* @__PURE__ */ messageClass<HeroLevelUpResponse>(
  'com.data.vo.hero.HeroLevelUpResponse',
  '!actionResult@ pid level pattack# mattack# hp# pdef# mdef# speed oneCost moreCost upRate',
  () => [ActionResult],
);

export interface HeroPartnerInfoResponse extends Message {
  actionResult?: ActionResult;
  slots: number[];
}
/**
 * slots is an array of plain numbers with no @, so the class list has one entry although the
 * message has two fields.
 */
export const HeroPartnerInfoResponse = /* @__PURE__ */ messageClass<HeroPartnerInfoResponse>(
  'com.data.vo.hero.HeroPartnerInfoResponse',
  '!actionResult@ *slots',
  () => [ActionResult],
);

export interface HeroPartnerUnlockRequest extends Message {
  pos: number;
}
export const HeroPartnerUnlockRequest = /* @__PURE__ */ messageClass<HeroPartnerUnlockRequest>(
  'com.data.vo.hero.HeroPartnerUnlockRequest',
  '!pos',
);

/**
 * The shape is identical to HeroUpRequest, so the compiler will not notice if one is built in
 * place of the other; the choice of class is what selects the message.
 */
export interface HeroPartnerUpRequest extends Message {
  pid: number;
  pos: number;
}
export const HeroPartnerUpRequest = /* @__PURE__ */ messageClass<HeroPartnerUpRequest>(
  'com.data.vo.hero.HeroPartnerUpRequest',
  '!pid !pos',
);

/**
 * Unlike HeroUpResponse, this reply has no upPos. battleNum may be undefined to a reader, while
 * state is typed as a plain number.
 */
export interface HeroPartnerUpResponse extends Message, Optional<'pid' | 'state' | 'battleNum'> {
  actionResult?: ActionResult;
  pid: number;
  state: number;
  battleNum?: number;
}
export const HeroPartnerUpResponse = /* @__PURE__ */ messageClass<HeroPartnerUpResponse>(
  'com.data.vo.hero.HeroPartnerUpResponse',
  '!actionResult@ pid state battleNum#',
  () => [ActionResult],
);

export interface HeroPetgodRequest extends Message, Optional<'petgodPid'> {
  pid: number;
  petgodPid: number;
  type: number;
}
export const HeroPetgodRequest = /* @__PURE__ */ messageClass<HeroPetgodRequest>(
  'com.data.vo.hero.HeroPetgodRequest',
  '!pid petgodPid !type',
);

export interface HeroPetgodResponse extends Message, Optional<'pid' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'attr'> {
  actionResult?: ActionResult;
  pid: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  attr?: string;
  equips: number[];
  unequips: number[];
}
export const HeroPetgodResponse = /* @__PURE__ */ messageClass<HeroPetgodResponse>(
  'com.data.vo.hero.HeroPetgodResponse',
  '!actionResult@ pid pattack# mattack# hp# pdef# mdef# attr$ *equips *unequips',
  () => [ActionResult],
);

/**
 * The interface has the same fields as HeroReliveRequest, but the descriptors differ: relivePids
 * is unnumbered here and carries =4 there. The two classes are not interchangeable, even though an
 * object typed as one also fits the other.
 */
export interface HeroRelifeRequest extends Message {
  pid: number;
  relivePids: number[];
}
export const HeroRelifeRequest = /* @__PURE__ */ messageClass<HeroRelifeRequest>(
  'com.data.vo.hero.HeroRelifeRequest',
  '!pid *relivePids',
);

/**
 * The level is called relifeLevel here but reliveLevel in HeroReliveResponse and HeroValue, so
 * copying fields by name into a HeroValue would miss it.
 */
export interface HeroRelifeResponse extends Message, Optional<'pid' | 'relifeLevel' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef'> {
  actionResult?: ActionResult;
  pid: number;
  relifeLevel: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
}
export const HeroRelifeResponse = /* @__PURE__ */ messageClass<HeroRelifeResponse>(
  'com.data.vo.hero.HeroRelifeResponse',
  '!actionResult@ pid relifeLevel pattack# mattack# hp# pdef# mdef#',
  () => [ActionResult],
);

export interface HeroReliveBackRequest extends Message {
  pid: number;
}
export const HeroReliveBackRequest = /* @__PURE__ */ messageClass<HeroReliveBackRequest>(
  'com.data.vo.hero.HeroReliveBackRequest',
  '!pid',
);

/**
 * The reply does not repeat the pid, so the caller has to remember which hero the request was for
 * before it can apply these figures.
 */
export interface HeroReliveBackResponse extends Message, Optional<'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef'> {
  actionResult?: ActionResult;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  values: ResourceValue[];
}
export const HeroReliveBackResponse = /* @__PURE__ */ messageClass<HeroReliveBackResponse>(
  'com.data.vo.hero.HeroReliveBackResponse',
  '!actionResult@ pattack# mattack# hp# pdef# mdef# *values@',
  () => [ActionResult, ResourceValue],
);

export interface HeroReliveNextRequest extends Message {
  pid: number;
}
export const HeroReliveNextRequest = /* @__PURE__ */ messageClass<HeroReliveNextRequest>(
  'com.data.vo.hero.HeroReliveNextRequest',
  '!pid',
);

/**
 * Each figure has a Next suffix, which keeps it from overwriting the current figures if the object
 * is merged into a HeroValue. There is no pid here either, so the match to a hero has to come from
 * the request.
 */
export interface HeroReliveNextResponse extends Message, Optional<'reliveLevelNext' | 'pattackNext' | 'mattackNext' | 'hpNext' | 'pdefNext' | 'mdefNext'> {
  actionResult?: ActionResult;
  reliveLevelNext: number;
  pattackNext?: number;
  mattackNext?: number;
  hpNext?: number;
  pdefNext?: number;
  mdefNext?: number;
}
export const HeroReliveNextResponse = /* @__PURE__ */ messageClass<HeroReliveNextResponse>(
  'com.data.vo.hero.HeroReliveNextResponse',
  '!actionResult@ reliveLevelNext pattackNext# mattackNext# hpNext# pdefNext# mdefNext#',
  () => [ActionResult],
);

export interface HeroReliveRequest extends Message {
  pid: number;
  relivePids: number[];
}
/**
 * relivePids is the second of two entries yet carries =4. The number belongs to the entry, so it
 * has to stay with relivePids if the string is ever rearranged.
 */
export const HeroReliveRequest = /* @__PURE__ */ messageClass<HeroReliveRequest>(
  'com.data.vo.hero.HeroReliveRequest',
  '!pid *relivePids=4',
);

/**
 * Compared with HeroRelifeResponse, this reply adds the values array, and with it a second class
 * in the list below.
 */
export interface HeroReliveResponse extends Message, Optional<'pid' | 'reliveLevel' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef'> {
  actionResult?: ActionResult;
  pid: number;
  reliveLevel: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  values: ResourceValue[];
}
export const HeroReliveResponse = /* @__PURE__ */ messageClass<HeroReliveResponse>(
  'com.data.vo.hero.HeroReliveResponse',
  '!actionResult@ pid reliveLevel pattack# mattack# hp# pdef# mdef# *values@',
  () => [ActionResult, ResourceValue],
);

export interface HeroStoneNewRequest extends Message, Optional<'stoneNewPid' | 'pos'> {
  pid: number;
  stoneNewPid: number;
  pos: number;
  type: number;
}
export const HeroStoneNewRequest = /* @__PURE__ */ messageClass<HeroStoneNewRequest>(
  'com.data.vo.hero.HeroStoneNewRequest',
  '!pid stoneNewPid pos !type',
);

/**
 * The four rate fields have the same names on HeroValue, but this reply covers only part of that
 * set: it has no blockRate, resistblockRate or speed. After applying it, those three keep whatever
 * was held before.
 */
export interface HeroStoneNewResponse extends Message, Optional<'pid' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'hitRate' | 'dodgeRate' | 'critRate' | 'resistcritRate' | 'attr'> {
  actionResult?: ActionResult;
  pid: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  hitRate: number;
  dodgeRate: number;
  critRate: number;
  resistcritRate: number;
  attr?: string;
  equips: number[];
  unequips: number[];
}
/**
 * Both number styles meet in this string: the five figures have # and may be undefined in the
 * interface, while the four rates have no suffix and are typed as always present.
 */
export const HeroStoneNewResponse = /* @__PURE__ */ messageClass<HeroStoneNewResponse>(
  'com.data.vo.hero.HeroStoneNewResponse',
  '!actionResult@ pid pattack# mattack# hp# pdef# mdef# hitRate dodgeRate critRate resistcritRate attr$ *equips *unequips',
  () => [ActionResult],
);

/**
 * stonePid and minorType are optional and independent of each other as far as the types go;
 * nothing here ties either one to the value of type.
 */
export interface HeroStoneRequest extends Message, Optional<'stonePid' | 'minorType'> {
  pid: number;
  stonePid: number;
  minorType: number;
  type: number;
}
export const HeroStoneRequest = /* @__PURE__ */ messageClass<HeroStoneRequest>(
  'com.data.vo.hero.HeroStoneRequest',
  '!pid stonePid minorType !type',
);

export interface HeroStoneResponse extends Message, Optional<'pid' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'speed' | 'addAttr'> {
  actionResult?: ActionResult;
  pid: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  speed: number;
  addAttr?: string;
  equips: number[];
  unequips: number[];
}
export const HeroStoneResponse = /* @__PURE__ */ messageClass<HeroStoneResponse>(
  'com.data.vo.hero.HeroStoneResponse',
  '!actionResult@ pid pattack# mattack# hp# pdef# mdef# speed addAttr$ *equips *unequips',
  () => [ActionResult],
);

export interface HeroTeamChangeRequest extends Message {
  team: number;
}
export const HeroTeamChangeRequest = /* @__PURE__ */ messageClass<HeroTeamChangeRequest>(
  'com.data.vo.hero.HeroTeamChangeRequest',
  '!team',
);

/**
 * The reply brings a HeroInfo array under the same name as in HeroInfoResponse, but without
 * maxNum, so a limit read from that reply has to be kept separately.
 */
export interface HeroTeamChangeResponse extends Message {
  actionResult?: ActionResult;
  heroList: HeroInfo[];
}
export const HeroTeamChangeResponse = /* @__PURE__ */ messageClass<HeroTeamChangeResponse>(
  'com.data.vo.hero.HeroTeamChangeResponse',
  '!actionResult@ *heroList@',
  () => [ActionResult, HeroInfo],
);

export interface HeroTeamInfo extends Message, Optional<'pid' | 'team' | 'teamName' | 'upHerosPid' | 'teamPosHerosPid' | 'partnersPid' | 'partnerHeros' | 'battleNum'> {
  pid: number;
  team: number;
  teamName?: string;
  /**
   * This and the next three fields are single strings, not number arrays like relivePids. The
   * descriptor says nothing about their inner format, so splitting them is left to the reader, and
   * a missing string must be handled before doing so.
   */
  upHerosPid?: string;
  teamPosHerosPid?: string;
  partnersPid?: string;
  partnerHeros?: string;
  battleNum?: number;
}
export const HeroTeamInfo = /* @__PURE__ */ messageClass<HeroTeamInfo>(
  'com.data.vo.hero.HeroTeamInfo',
  'pid team teamName$ upHerosPid$ teamPosHerosPid$ partnersPid$ partnerHeros$ battleNum#',
);

/**
 * curTeam and maxTeam are optional when building the message but typed as plain numbers, while
 * teams is an array of the same HeroTeamInfo that HeroTeamUnlockResponse returns singly.
 */
export interface HeroTeamInfoResponse extends Message, Optional<'curTeam' | 'maxTeam'> {
  actionResult?: ActionResult;
  curTeam: number;
  maxTeam: number;
  teams: HeroTeamInfo[];
}
export const HeroTeamInfoResponse = /* @__PURE__ */ messageClass<HeroTeamInfoResponse>(
  'com.data.vo.hero.HeroTeamInfoResponse',
  '!actionResult@ curTeam maxTeam *teams@',
  () => [ActionResult, HeroTeamInfo],
);

export interface HeroTeamNameRequest extends Message {
  team: number;
  /**
   * The question mark comes with string fields in general and does not mean the name may be
   * omitted: the descriptor marks it !, and Optional does not list it.
   */
  name?: string;
}
export const HeroTeamNameRequest = /* @__PURE__ */ messageClass<HeroTeamNameRequest>(
  'com.data.vo.hero.HeroTeamNameRequest',
  '!team !name$',
);

export interface HeroTeamPosRequest extends Message {
  pid: number;
  pos: number;
  team: number;
}
export const HeroTeamPosRequest = /* @__PURE__ */ messageClass<HeroTeamPosRequest>(
  'com.data.vo.hero.HeroTeamPosRequest',
  '!pid !pos !team',
);

export interface HeroTeamUnlockRequest extends Message {
  team: number;
}
export const HeroTeamUnlockRequest = /* @__PURE__ */ messageClass<HeroTeamUnlockRequest>(
  'com.data.vo.hero.HeroTeamUnlockRequest',
  '!team',
);

/**
 * teamInfo is optional, so a reply can hold a result with no team. When present, it has the shape
 * of one entry of HeroTeamInfoResponse.teams and can be added to that list unchanged.
 */
export interface HeroTeamUnlockResponse extends Message, Optional<'teamInfo'> {
  actionResult?: ActionResult;
  teamInfo?: HeroTeamInfo;
}
export const HeroTeamUnlockResponse = /* @__PURE__ */ messageClass<HeroTeamUnlockResponse>(
  'com.data.vo.hero.HeroTeamUnlockResponse',
  '!actionResult@ teamInfo@',
  () => [ActionResult, HeroTeamInfo],
);

export interface HeroTreasureRequest extends Message, Optional<'treasurePid' | 'pos'> {
  pid: number;
  treasurePid: number;
  pos: number;
  type: number;
}
export const HeroTreasureRequest = /* @__PURE__ */ messageClass<HeroTreasureRequest>(
  'com.data.vo.hero.HeroTreasureRequest',
  '!pid treasurePid pos !type',
);

/**
 * awakeskillId is a string here and on HeroValue, so it can be copied across without conversion.
 */
export interface HeroTreasureResponse extends Message, Optional<'pid' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'awakeskillId'> {
  actionResult?: ActionResult;
  pid: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  awakeskillId?: string;
  equips: number[];
  unequips: number[];
}
export const HeroTreasureResponse = /* @__PURE__ */ messageClass<HeroTreasureResponse>(
  'com.data.vo.hero.HeroTreasureResponse',
  '!actionResult@ pid pattack# mattack# hp# pdef# mdef# awakeskillId$ *equips *unequips',
  () => [ActionResult],
);

export interface HeroUpRequest extends Message {
  pid: number;
  pos: number;
}
export const HeroUpRequest = /* @__PURE__ */ messageClass<HeroUpRequest>(
  'com.data.vo.hero.HeroUpRequest',
  '!pid !pos',
);

/**
 * state and upPos are names found on HeroInfo, not on HeroValue, and battleNum is on neither;
 * HeroTeamInfo has a field of that name.
 */
export interface HeroUpResponse extends Message, Optional<'pid' | 'state' | 'upPos' | 'battleNum'> {
  actionResult?: ActionResult;
  pid: number;
  state: number;
  upPos: number;
  battleNum?: number;
}
export const HeroUpResponse = /* @__PURE__ */ messageClass<HeroUpResponse>(
  'com.data.vo.hero.HeroUpResponse',
  '!actionResult@ pid state upPos battleNum#',
  () => [ActionResult],
);

/**
 * This differs from HeroUpStarRequest in three ways: type is optional rather than required,
 * relivePids is a number array rather than a string, and there is no ischeck. A request object
 * cannot be passed from one to the other.
 */
export interface HeroUpStarNewRequest extends Message, Optional<'type'> {
  pid: number;
  type: number;
  relivePids: number[];
}
export const HeroUpStarNewRequest = /* @__PURE__ */ messageClass<HeroUpStarNewRequest>(
  'com.data.vo.hero.HeroUpStarNewRequest',
  '!pid type *relivePids',
);

export interface HeroUpStarNewResponse extends Message, Optional<'pid' | 'star' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'speed'> {
  actionResult?: ActionResult;
  pid: number;
  /**
   * HeroValue has quality but no star, so this value has no field of the same name to be copied
   * into; HeroUpStarResponse returns quality instead.
   */
  star: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  speed: number;
  values: ResourceValue[];
}
export const HeroUpStarNewResponse = /* @__PURE__ */ messageClass<HeroUpStarNewResponse>(
  'com.data.vo.hero.HeroUpStarNewResponse',
  '!actionResult@ pid star pattack# mattack# hp# pdef# mdef# speed *values@',
  () => [ActionResult, ResourceValue],
);

export interface HeroUpStarRequest extends Message, Optional<'relivePids'> {
  pid: number;
  type: number;
  /**
   * One optional string here, not an array as in HeroUpStarNewRequest, so a list of pids has to be
   * turned into text first.
   */
  relivePids?: string;
  ischeck: number;
}
export const HeroUpStarRequest = /* @__PURE__ */ messageClass<HeroUpStarRequest>(
  'com.data.vo.hero.HeroUpStarRequest',
  '!pid !type relivePids$ !ischeck',
);

/**
 * Beyond the five figures and speed this reply carries oneCost and battleNum, which HeroValue
 * lacks, as well as a values array that may be empty.
 */
export interface HeroUpStarResponse extends Message, Optional<'pid' | 'quality' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'speed' | 'oneCost' | 'battleNum'> {
  actionResult?: ActionResult;
  pid: number;
  quality: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  speed: number;
  oneCost: number;
  battleNum?: number;
  values: ResourceValue[];
}
export const HeroUpStarResponse = /* @__PURE__ */ messageClass<HeroUpStarResponse>(
  'com.data.vo.hero.HeroUpStarResponse',
  '!actionResult@ pid quality pattack# mattack# hp# pdef# mdef# speed oneCost battleNum# *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * Every field is optional, pid included, so code that builds a partial value is accepted, and code
 * that keys heroes by pid should not assume it was set.
 */
export interface HeroValue extends Message, Optional<'pid' | 'id' | 'level' | 'reliveLevel' | 'qualifications' | 'quality' | 'fashionId' | 'normalskillId' | 'rageskillId' | 'awakeskillId' | 'rage' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'speed' | 'hitRate' | 'dodgeRate' | 'critRate' | 'resistcritRate' | 'blockRate' | 'resistblockRate' | 'basevalue' | 'grownvalue' | 'cha' | 'strength' | 'latlng' | 'sex' | 'remainHp' | 'heroName'> {
  pid: number;
  id: number;
  level: number;
  reliveLevel: number;
  qualifications: number;
  quality: number;
  fashionId: number;
  /**
   * The three skill ids are strings, whereas id and fashionId are numbers. Comparing a skill id
   * with a numeric id by strict equality would never match.
   */
  normalskillId?: string;
  rageskillId?: string;
  awakeskillId?: string;
  rage: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  speed: number;
  hitRate: number;
  dodgeRate: number;
  critRate: number;
  resistcritRate: number;
  blockRate: number;
  resistblockRate: number;
  basevalue?: string;
  grownvalue?: string;
  cha?: string;
  strength: number;
  latlng?: string;
  sex: number;
  remainHp?: number;
  heroName?: string;
}
/**
 * This is the innermost message of the hero nesting: it has no @ entry and so passes no class
 * list.
 */
export const HeroValue = /* @__PURE__ */ messageClass<HeroValue>(
  'com.data.vo.hero.HeroValue',
  'pid id level reliveLevel qualifications quality fashionId normalskillId$ rageskillId$ awakeskillId$ rage pattack# mattack# hp# pdef# mdef# speed hitRate dodgeRate critRate resistcritRate blockRate resistblockRate basevalue$ grownvalue$ cha$ strength latlng$ sex remainHp# heroName$',
);

export interface StoneUpLevelRequest extends Message, Optional<'pid'> {
  pid: number;
}
export const StoneUpLevelRequest = /* @__PURE__ */ messageClass<StoneUpLevelRequest>(
  'com.data.vo.hero.StoneUpLevelRequest',
  'pid',
);

/**
 * pid and heroPid are separate fields here, unlike in HeroEquipResponse, where pid is the only
 * one. Applying the figures by the wrong one of the two would update the wrong record.
 */
export interface StoneUpLevelResponse extends Message, Optional<'pid' | 'level' | 'mainAttr' | 'heroPid' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'speed' | 'addAttr'> {
  actionResult?: ActionResult;
  pid: number;
  level: number;
  mainAttr?: string;
  heroPid: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  speed: number;
  addAttr?: string;
}
export const StoneUpLevelResponse = /* @__PURE__ */ messageClass<StoneUpLevelResponse>(
  'com.data.vo.hero.StoneUpLevelResponse',
  '!actionResult@ pid level mainAttr$ heroPid pattack# mattack# hp# pdef# mdef# speed addAttr$',
  () => [ActionResult],
);

export interface StoneWashReplaceRequest extends Message, Optional<'pid' | 'type'> {
  pid: number;
  type: number;
}
export const StoneWashReplaceRequest = /* @__PURE__ */ messageClass<StoneWashReplaceRequest>(
  'com.data.vo.hero.StoneWashReplaceRequest',
  'pid type',
);

/**
 * This reply returns the five figures, speed and a heroPid along with washAttr. StoneWashResponse
 * has none of these, only pid and curWashAttr, so hero figures can be refreshed from this message
 * but not from that one.
 */
export interface StoneWashReplaceResponse extends Message, Optional<'pid' | 'washAttr' | 'heroPid' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'speed' | 'addAttr'> {
  actionResult?: ActionResult;
  pid: number;
  washAttr?: string;
  heroPid: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  speed: number;
  addAttr?: string;
}
export const StoneWashReplaceResponse = /* @__PURE__ */ messageClass<StoneWashReplaceResponse>(
  'com.data.vo.hero.StoneWashReplaceResponse',
  '!actionResult@ pid washAttr$ heroPid pattack# mattack# hp# pdef# mdef# speed addAttr$',
  () => [ActionResult],
);

/**
 * num is the one field this adds to StoneWashReplaceRequest, and all three are optional.
 */
export interface StoneWashRequest extends Message, Optional<'pid' | 'type' | 'num'> {
  pid: number;
  type: number;
  num: number;
}
export const StoneWashRequest = /* @__PURE__ */ messageClass<StoneWashRequest>(
  'com.data.vo.hero.StoneWashRequest',
  'pid type num',
);

export interface StoneWashResponse extends Message, Optional<'pid' | 'curWashAttr'> {
  actionResult?: ActionResult;
  pid: number;
  curWashAttr?: string;
}
export const StoneWashResponse = /* @__PURE__ */ messageClass<StoneWashResponse>(
  'com.data.vo.hero.StoneWashResponse',
  '!actionResult@ pid curWashAttr$',
  () => [ActionResult],
);
