// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue, RoleValue } from '../common';

/**
 * Both fields are outside Optional. agree is a number rather than a boolean, so the caller has to
 * pass a numeric answer.
 */
export interface FamilyApplyConfirmRequest extends Message {
  characterId: number;
  agree: number;
}
export const FamilyApplyConfirmRequest = /* @__PURE__ */ messageClass<FamilyApplyConfirmRequest>(
  'com.modules.unionJoin.data.vo.FamilyApplyConfirmRequest',
  '!characterId !agree',
);

/**
 * Pairs the result with one FamilyApplyListValue for each list entry; the role details sit inside
 * that entry and not on the response.
 */
export interface FamilyApplyListInfoResponse extends Message {
  actionResult?: ActionResult;
  values: FamilyApplyListValue[];
}
export const FamilyApplyListInfoResponse = /* @__PURE__ */ messageClass<FamilyApplyListInfoResponse>(
  'com.modules.unionJoin.data.vo.FamilyApplyListInfoResponse',
  '!actionResult@ *values@',
  () => [ActionResult, FamilyApplyListValue],
);

/**
 * pid and online stand beside the nested role. role is declared with ?, so an entry may have its
 * pid while role is undefined.
 */
export interface FamilyApplyListValue extends Message, Optional<'pid' | 'online' | 'role'> {
  pid: number;
  online: number;
  role?: RoleValue;
}
export const FamilyApplyListValue = /* @__PURE__ */ messageClass<FamilyApplyListValue>(
  'com.modules.unionJoin.data.vo.FamilyApplyListValue',
  'pid online role@',
  () => [RoleValue],
);

/**
 * Despite the name this is a single message, not an array; the array is the familyArray field of
 * FamilyArrayInfoResponse.
 */
export interface FamilyArray extends Message, Optional<'arrayType' | 'arrayId' | 'arrayLevel'> {
  arrayType: number;
  /**
   * A string between two numbers, so it never equals a numeric id under === until one side is
   * converted.
   */
  arrayId?: string;
  arrayLevel: number;
}
export const FamilyArray = /* @__PURE__ */ messageClass<FamilyArray>(
  'com.modules.unionJoin.data.vo.FamilyArray',
  'arrayType arrayId$ arrayLevel',
);

export interface FamilyArrayInfoResponse extends Message {
  actionResult?: ActionResult;
  familyArray: FamilyArray[];
}
export const FamilyArrayInfoResponse = /* @__PURE__ */ messageClass<FamilyArrayInfoResponse>(
  'com.modules.unionJoin.data.vo.FamilyArrayInfoResponse',
  '!actionResult@ *familyArray@',
  () => [ActionResult, FamilyArray],
);

/**
 * Sends the arrayType alone, without the arrayId or arrayLevel that FamilyArray holds.
 */
export interface FamilyArrayUpgradeRequest extends Message {
  arrayType: number;
}
export const FamilyArrayUpgradeRequest = /* @__PURE__ */ messageClass<FamilyArrayUpgradeRequest>(
  'com.modules.unionJoin.data.vo.FamilyArrayUpgradeRequest',
  '!arrayType',
);

/**
 * Combines three counters with the per-gear list; each FamilyDayDonate in it pairs a gearId with
 * an isGet number.
 */
export interface FamilyConstructInfoResponse extends Message, Optional<'remainDonateNum' | 'todayDonateNum' | 'totalDonateNum'> {
  actionResult?: ActionResult;
  remainDonateNum: number;
  todayDonateNum: number;
  totalDonateNum: number;
  familyDayDonate: FamilyDayDonate[];
}
export const FamilyConstructInfoResponse = /* @__PURE__ */ messageClass<FamilyConstructInfoResponse>(
  'com.modules.unionJoin.data.vo.FamilyConstructInfoResponse',
  '!actionResult@ remainDonateNum todayDonateNum totalDonateNum *familyDayDonate@',
  () => [ActionResult, FamilyDayDonate],
);

/**
 * Same shape as GetDayDonateRewRequest: a gearId outside Optional. The compiler cannot tell the
 * two apart, so take care which class is used to build the message.
 */
export interface FamilyConstructRequest extends Message {
  gearId: number;
}
export const FamilyConstructRequest = /* @__PURE__ */ messageClass<FamilyConstructRequest>(
  'com.modules.unionJoin.data.vo.FamilyConstructRequest',
  '!gearId',
);

/**
 * Returns new todayDonateNum and totalDonateNum values but no remainDonateNum, so that figure from
 * FamilyConstructInfoResponse is not refreshed by this message. familyLevel, familyExp and
 * familyExpMax also appear in FamilySecretFightResponse under the same names.
 */
export interface FamilyConstructResponse extends Message, Optional<'todayDonateNum' | 'totalDonateNum' | 'familyConsNum' | 'familyConsPro' | 'familyLevel' | 'familyExp' | 'familyExpMax'> {
  actionResult?: ActionResult;
  todayDonateNum: number;
  totalDonateNum: number;
  familyConsNum: number;
  familyConsPro: number;
  familyLevel: number;
  familyExp: number;
  familyExpMax: number;
  values: ResourceValue[];
}
export const FamilyConstructResponse = /* @__PURE__ */ messageClass<FamilyConstructResponse>(
  'com.modules.unionJoin.data.vo.FamilyConstructResponse',
  '!actionResult@ todayDonateNum totalDonateNum familyConsNum familyConsPro familyLevel familyExp familyExpMax *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * Its one number is marked with !, whereas type in FamilyCopyInfoRequest is listed in Optional.
 */
export interface FamilyCopyActiRequest extends Message {
  type: number;
}
export const FamilyCopyActiRequest = /* @__PURE__ */ messageClass<FamilyCopyActiRequest>(
  'com.modules.unionJoin.data.vo.FamilyCopyActiRequest',
  '!type',
);

export interface FamilyCopyBuyRequest extends Message {
  buyNum: number;
}
export const FamilyCopyBuyRequest = /* @__PURE__ */ messageClass<FamilyCopyBuyRequest>(
  'com.modules.unionJoin.data.vo.FamilyCopyBuyRequest',
  '!buyNum',
);

/**
 * cpid comes before token here, while TowerFightRequest has token first. Both are strings, so code
 * that handles fields by position would not get a type error from mixing them up.
 */
export interface FamilyCopyFightRequest extends Message, Optional<'floor' | 'cpid' | 'token' | 'bossPointPid'> {
  floor: number;
  cpid?: string;
  token?: string;
  bossPointPid: number;
}
export const FamilyCopyFightRequest = /* @__PURE__ */ messageClass<FamilyCopyFightRequest>(
  'com.modules.unionJoin.data.vo.FamilyCopyFightRequest',
  'floor cpid$ token$ bossPointPid',
);

/**
 * The property is spelled foolt in the interface, in Optional and in the descriptor, and
 * FamilyMainInfoResponse has a field of the same spelling. Code has to use that spelling as it
 * stands.
 */
export interface FamilyCopyInfoRequest extends Message, Optional<'foolt' | 'type'> {
  foolt: number;
  type: number;
}
export const FamilyCopyInfoRequest = /* @__PURE__ */ messageClass<FamilyCopyInfoRequest>(
  'com.modules.unionJoin.data.vo.FamilyCopyInfoRequest',
  'foolt type',
);

/**
 * Summary numbers for the copy plus a FamilyHurtValue list. FamilyCopyRankResponse uses the same
 * element type, so both lists can be handled by the same code.
 */
export interface FamilyCopyInfoResponse extends Message, Optional<'topFloor' | 'remHp' | 'hp' | 'isac' | 'isacTime' | 'isBattleNum' | 'buyNum' | 'battleNum' | 'buildTime'> {
  actionResult?: ActionResult;
  topFloor: number;
  /**
   * remHp, hp and isBattleNum carry # in the descriptor and are declared with ?, so they may be
   * undefined. The bare-name numbers such as topFloor are declared without it, although they too
   * are listed in Optional.
   */
  remHp?: number;
  hp?: number;
  isac: number;
  isacTime: number;
  /**
   * Despite the prefix this is a number, not a flag, and it is separate from battleNum below.
   */
  isBattleNum?: number;
  buyNum: number;
  battleNum: number;
  buildTime: number;
  values: FamilyHurtValue[];
}
export const FamilyCopyInfoResponse = /* @__PURE__ */ messageClass<FamilyCopyInfoResponse>(
  'com.modules.unionJoin.data.vo.FamilyCopyInfoResponse',
  '!actionResult@ topFloor remHp# hp# isac isacTime isBattleNum# buyNum battleNum buildTime *values@',
  () => [ActionResult, FamilyHurtValue],
);

/**
 * Holds the same floor field as FamilyCopyWorsRequest but no pid.
 */
export interface FamilyCopyRankRequest extends Message {
  floor: number;
}
export const FamilyCopyRankRequest = /* @__PURE__ */ messageClass<FamilyCopyRankRequest>(
  'com.modules.unionJoin.data.vo.FamilyCopyRankRequest',
  '!floor',
);

export interface FamilyCopyRankResponse extends Message {
  actionResult?: ActionResult;
  values: FamilyHurtValue[];
}
export const FamilyCopyRankResponse = /* @__PURE__ */ messageClass<FamilyCopyRankResponse>(
  'com.modules.unionJoin.data.vo.FamilyCopyRankResponse',
  '!actionResult@ *values@',
  () => [ActionResult, FamilyHurtValue],
);

/**
 * Mixes both kinds of field: pid is listed in Optional, floor is not. The descriptor shows this
 * word by word, so the ! before floor says nothing about pid.
 */
export interface FamilyCopyWorsRequest extends Message, Optional<'pid'> {
  pid: number;
  floor: number;
}
export const FamilyCopyWorsRequest = /* @__PURE__ */ messageClass<FamilyCopyWorsRequest>(
  'com.modules.unionJoin.data.vo.FamilyCopyWorsRequest',
  'pid !floor',
);

/**
 * Element of familyDayDonate in FamilyConstructInfoResponse. Its gearId has the same name and type
 * as the one in FamilyConstructRequest and GetDayDonateRewRequest.
 */
export interface FamilyDayDonate extends Message, Optional<'gearId' | 'isGet'> {
  gearId: number;
  isGet: number;
}
export const FamilyDayDonate = /* @__PURE__ */ messageClass<FamilyDayDonate>(
  'com.modules.unionJoin.data.vo.FamilyDayDonate',
  'gearId isGet',
);

/**
 * familyId and token carry ! while value, type and num do not. Of those two, only familyId is
 * enforced by its declaration, because token is also declared with ?.
 */
export interface FamilyDonateRequest extends Message, Optional<'value' | 'type' | 'num'> {
  familyId: number;
  value: number;
  type: number;
  num: number;
  token?: string;
}
export const FamilyDonateRequest = /* @__PURE__ */ messageClass<FamilyDonateRequest>(
  'com.modules.unionJoin.data.vo.FamilyDonateRequest',
  '!familyId value type num !token$',
);

/**
 * The same shape, a result and a ResourceValue list, recurs in FamilyRedGiftResponse,
 * FamilyRobRedGiftResponse, FamilyShopBuyResponse and GetDayDonateRewResponse. TypeScript treats
 * the five as interchangeable; the qualified names in their descriptors keep them distinct.
 */
export interface FamilyDonateResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const FamilyDonateResponse = /* @__PURE__ */ messageClass<FamilyDonateResponse>(
  'com.modules.unionJoin.data.vo.FamilyDonateResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * Used in donateValues of FamilyMainInfoResponse. It holds a type and a state, with no amount.
 */
export interface FamilyDonateValue extends Message, Optional<'type' | 'state'> {
  type: number;
  state: number;
}
export const FamilyDonateValue = /* @__PURE__ */ messageClass<FamilyDonateValue>(
  'com.modules.unionJoin.data.vo.FamilyDonateValue',
  'type state',
);

/**
 * Puts flat hero fields next to a nested role, so the hero's data is read directly and the role's
 * through role, which may be undefined.
 */
export interface FamilyHurtValue extends Message, Optional<'rank' | 'hurtNum' | 'heroPid' | 'heroId' | 'heroName' | 'heroLevel' | 'heroQuality' | 'heroQualifications' | 'heroReliveLevel' | 'state' | 'stateNum' | 'role'> {
  rank: number;
  /**
   * A string, unlike the rank beside it. Number(hurtNum) is exact for whole numbers up to
   * 9007199254740991; beyond that, BigInt keeps every digit.
   */
  hurtNum?: string;
  heroPid: number;
  heroId: number;
  heroName?: string;
  heroLevel: number;
  heroQuality: number;
  heroQualifications: number;
  heroReliveLevel: number;
  state: number;
  stateNum: number;
  role?: RoleValue;
}
export const FamilyHurtValue = /* @__PURE__ */ messageClass<FamilyHurtValue>(
  'com.modules.unionJoin.data.vo.FamilyHurtValue',
  'rank hurtNum$ heroPid heroId heroName$ heroLevel heroQuality heroQualifications heroReliveLevel state stateNum role@',
  () => [RoleValue],
);

export interface FamilyLogDescValue extends Message, Optional<'id' | 'logTime' | 'content' | 'type'> {
  id: number;
  logTime: number;
  content?: string;
  type: number;
}
export const FamilyLogDescValue = /* @__PURE__ */ messageClass<FamilyLogDescValue>(
  'com.modules.unionJoin.data.vo.FamilyLogDescValue',
  'id logTime content$ type',
);

/**
 * Two levels deep: each FamilyLogValue in values stands for a day and holds its own logs array, so
 * listing every line needs a nested loop.
 */
export interface FamilyLogResponse extends Message {
  actionResult?: ActionResult;
  values: FamilyLogValue[];
}
export const FamilyLogResponse = /* @__PURE__ */ messageClass<FamilyLogResponse>(
  'com.modules.unionJoin.data.vo.FamilyLogResponse',
  '!actionResult@ *values@',
  () => [ActionResult, FamilyLogValue],
);

/**
 * Groups FamilyLogDescValue lines under one day. logs is declared as an array without ?, so loops
 * over it need no undefined check.
 */
export interface FamilyLogValue extends Message, Optional<'day'> {
  day: number;
  logs: FamilyLogDescValue[];
}
export const FamilyLogValue = /* @__PURE__ */ messageClass<FamilyLogValue>(
  'com.modules.unionJoin.data.vo.FamilyLogValue',
  'day *logs@',
  () => [FamilyLogDescValue],
);

/**
 * desc is listed in Optional here, in contrast to the ! on the name of FamilySearchInfoRequest.
 */
export interface FamilyMainDescRequest extends Message, Optional<'desc'> {
  desc?: string;
}
export const FamilyMainDescRequest = /* @__PURE__ */ messageClass<FamilyMainDescRequest>(
  'com.modules.unionJoin.data.vo.FamilyMainDescRequest',
  'desc$',
);

/**
 * Gathers in one message the figures, the nested family and two separate lists. family is declared
 * with ? and needs a check, while redValues and donateValues are declared as plain arrays.
 */
export interface FamilyMainInfoResponse extends Message, Optional<'exp' | 'expMax' | 'rscnum' | 'rsmaxnum' | 'isDonate' | 'donateNum' | 'family' | 'foolt'> {
  actionResult?: ActionResult;
  exp: number;
  expMax: number;
  rscnum: number;
  rsmaxnum: number;
  isDonate: number;
  donateNum: number;
  family?: FamilyValue;
  redValues: FamilyRedGiftValue[];
  donateValues: FamilyDonateValue[];
  foolt: number;
}
/**
 * Four @ fields use the four types by position: actionResult, family, redValues, donateValues. The
 * numbers in between take no entry, so exp or isDonate does not shift the count, and foolt after
 * the last list needs none either.
 */
export const FamilyMainInfoResponse = /* @__PURE__ */ messageClass<FamilyMainInfoResponse>(
  'com.modules.unionJoin.data.vo.FamilyMainInfoResponse',
  '!actionResult@ exp expMax rscnum rsmaxnum isDonate donateNum family@ *redValues@ *donateValues@ foolt',
  () => [ActionResult, FamilyValue, FamilyRedGiftValue, FamilyDonateValue],
);

/**
 * Two pairs of count and limit, num with max and vpNum with vpMax, come with the list, so the
 * totals need not be worked out from values.
 */
export interface FamilyMainMemberInfoResponse extends Message, Optional<'num' | 'max' | 'vpNum' | 'vpMax'> {
  actionResult?: ActionResult;
  num: number;
  max: number;
  vpNum: number;
  vpMax: number;
  values: FamilyMemberRoleValue[];
}
export const FamilyMainMemberInfoResponse = /* @__PURE__ */ messageClass<FamilyMainMemberInfoResponse>(
  'com.modules.unionJoin.data.vo.FamilyMainMemberInfoResponse',
  '!actionResult@ num max vpNum vpMax *values@',
  () => [ActionResult, FamilyMemberRoleValue],
);

/**
 * Has the same single field as FamilyMainMemberTransRequest. Passing one where the other is meant
 * still compiles, so the class chosen decides which message is built.
 */
export interface FamilyMainMemberRemoveRequest extends Message {
  characterId: number;
}
export const FamilyMainMemberRemoveRequest = /* @__PURE__ */ messageClass<FamilyMainMemberRemoveRequest>(
  'com.modules.unionJoin.data.vo.FamilyMainMemberRemoveRequest',
  '!characterId',
);

export interface FamilyMainMemberTransRequest extends Message {
  characterId: number;
}
export const FamilyMainMemberTransRequest = /* @__PURE__ */ messageClass<FamilyMainMemberTransRequest>(
  'com.modules.unionJoin.data.vo.FamilyMainMemberTransRequest',
  '!characterId',
);

/**
 * Adds a type number to the characterId of the two requests above; both carry ! in the descriptor.
 * The declaration accepts any number for type.
 */
export interface FamilyMainMemberVicePresidentRequest extends Message {
  characterId: number;
  type: number;
}
export const FamilyMainMemberVicePresidentRequest = /* @__PURE__ */ messageClass<FamilyMainMemberVicePresidentRequest>(
  'com.modules.unionJoin.data.vo.FamilyMainMemberVicePresidentRequest',
  '!characterId !type',
);

/**
 * Carries the applyType and applyNum pair that is also found in FamilyValue, with the same names
 * and number types.
 */
export interface FamilyMainRecruitRequest extends Message, Optional<'applyType' | 'applyNum'> {
  applyType: number;
  applyNum: number;
}
export const FamilyMainRecruitRequest = /* @__PURE__ */ messageClass<FamilyMainRecruitRequest>(
  'com.modules.unionJoin.data.vo.FamilyMainRecruitRequest',
  'applyType applyNum',
);

/**
 * Member entry for FamilyMainMemberInfoResponse. The donation counts and online belong to this
 * wrapper, while the RoleValue data sits in role.
 */
export interface FamilyMemberRoleValue extends Message, Optional<'acLevel' | 'donateTotalNum' | 'donateNum' | 'online' | 'role'> {
  acLevel: number;
  donateTotalNum: number;
  donateNum: number;
  online: number;
  role?: RoleValue;
}
export const FamilyMemberRoleValue = /* @__PURE__ */ messageClass<FamilyMemberRoleValue>(
  'com.modules.unionJoin.data.vo.FamilyMemberRoleValue',
  'acLevel donateTotalNum donateNum online role@',
  () => [RoleValue],
);

/**
 * Like the plain resource responses but with curFloor as well, so it can be passed where one of
 * those is expected while the reverse does not compile.
 */
export interface FamilyMopupResponse extends Message, Optional<'curFloor'> {
  actionResult?: ActionResult;
  curFloor: number;
  values: ResourceValue[];
}
export const FamilyMopupResponse = /* @__PURE__ */ messageClass<FamilyMopupResponse>(
  'com.modules.unionJoin.data.vo.FamilyMopupResponse',
  '!actionResult@ curFloor *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * mine is a bare FamilyValue, whereas each entry of values is a FamilyRankValue with its family
 * nested inside. Code that shows both has to unwrap the second but not the first, and there is no
 * rank on mine.
 */
export interface FamilyRankInfoResponse extends Message, Optional<'mine'> {
  actionResult?: ActionResult;
  mine?: FamilyValue;
  values: FamilyRankValue[];
}
export const FamilyRankInfoResponse = /* @__PURE__ */ messageClass<FamilyRankInfoResponse>(
  'com.modules.unionJoin.data.vo.FamilyRankInfoResponse',
  '!actionResult@ mine@ *values@',
  () => [ActionResult, FamilyValue, FamilyRankValue],
);

/**
 * Combines a rank, flat hero fields and the nested family. The hero fields largely match those of
 * FamilyHurtValue, but this type has heroBattleNum and no role.
 */
export interface FamilyRankValue extends Message, Optional<'rank' | 'heroPid' | 'heroId' | 'heroName' | 'heroBattleNum' | 'heroLevel' | 'heroQuality' | 'heroQualifications' | 'heroReliveLevel' | 'family'> {
  rank: number;
  heroPid: number;
  heroId: number;
  heroName?: string;
  /**
   * A number that may be undefined, while battleNum in the nested FamilyValue is a string, so the
   * two cannot be compared or added without conversion.
   */
  heroBattleNum?: number;
  heroLevel: number;
  heroQuality: number;
  heroQualifications: number;
  heroReliveLevel: number;
  family?: FamilyValue;
}
export const FamilyRankValue = /* @__PURE__ */ messageClass<FamilyRankValue>(
  'com.modules.unionJoin.data.vo.FamilyRankValue',
  'rank heroPid heroId heroName$ heroBattleNum# heroLevel heroQuality heroQualifications heroReliveLevel family@',
  () => [FamilyValue],
);

export interface FamilyRedGiftRankInfoResponse extends Message {
  actionResult?: ActionResult;
  values: FamilyRedGiftRankValue[];
}
export const FamilyRedGiftRankInfoResponse = /* @__PURE__ */ messageClass<FamilyRedGiftRankInfoResponse>(
  'com.modules.unionJoin.data.vo.FamilyRedGiftRankInfoResponse',
  '!actionResult@ *values@',
  () => [ActionResult, FamilyRedGiftRankValue],
);

/**
 * Element of the red gift ranking. Both redMoney and redNum are given, and rank is a stored field,
 * so the position need not be derived from the array index.
 */
export interface FamilyRedGiftRankValue extends Message, Optional<'rank' | 'redMoney' | 'redNum' | 'role'> {
  rank: number;
  redMoney: number;
  redNum: number;
  role?: RoleValue;
}
export const FamilyRedGiftRankValue = /* @__PURE__ */ messageClass<FamilyRedGiftRankValue>(
  'com.modules.unionJoin.data.vo.FamilyRedGiftRankValue',
  'rank redMoney redNum role@',
  () => [RoleValue],
);

/**
 * Every field, token included, is listed in Optional, so no word in the descriptor has a !.
 * FamilyDonateRequest differs here, as its token is marked.
 */
export interface FamilyRedGiftRequest extends Message, Optional<'redPid' | 'redNum' | 'redContent' | 'token' | 'redType' | 'redCharge'> {
  redPid: number;
  redNum: number;
  redContent?: string;
  token?: string;
  redType: number;
  redCharge: number;
}
export const FamilyRedGiftRequest = /* @__PURE__ */ messageClass<FamilyRedGiftRequest>(
  'com.modules.unionJoin.data.vo.FamilyRedGiftRequest',
  'redPid redNum redContent$ token$ redType redCharge',
);

export interface FamilyRedGiftResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const FamilyRedGiftResponse = /* @__PURE__ */ messageClass<FamilyRedGiftResponse>(
  'com.modules.unionJoin.data.vo.FamilyRedGiftResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * Entry of redValues in FamilyMainInfoResponse. Its key is id, while the red gift requests name
 * theirs redPid.
 */
export interface FamilyRedGiftValue extends Message, Optional<'id' | 'cnum'> {
  id: number;
  cnum: number;
}
export const FamilyRedGiftValue = /* @__PURE__ */ messageClass<FamilyRedGiftValue>(
  'com.modules.unionJoin.data.vo.FamilyRedGiftValue',
  'id cnum',
);

/**
 * Holds just redPid. FamilyRobRedGiftRequest has that field plus a token, so an object made for
 * the latter also fits this type.
 */
export interface FamilyRobRedGiftContentRequest extends Message, Optional<'redPid'> {
  redPid: number;
}
export const FamilyRobRedGiftContentRequest = /* @__PURE__ */ messageClass<FamilyRobRedGiftContentRequest>(
  'com.modules.unionJoin.data.vo.FamilyRobRedGiftContentRequest',
  'redPid',
);

/**
 * The fields above values describe the red gift as a whole, and values lists individual entries.
 * fashionId occurs at both levels, so read it from the level that is meant.
 */
export interface FamilyRobRedGiftContentResponse extends Message, Optional<'type' | 'fashionId' | 'cnum' | 'redNum' | 'redContent' | 'ctime'> {
  actionResult?: ActionResult;
  type: number;
  fashionId: number;
  cnum: number;
  redNum: number;
  redContent?: string;
  ctime: number;
  values: FamilyRobRedGiftContentValue[];
}
export const FamilyRobRedGiftContentResponse = /* @__PURE__ */ messageClass<FamilyRobRedGiftContentResponse>(
  'com.modules.unionJoin.data.vo.FamilyRobRedGiftContentResponse',
  '!actionResult@ type fashionId cnum redNum redContent$ ctime *values@',
  () => [ActionResult, FamilyRobRedGiftContentValue],
);

/**
 * Identified by nickname and place; it has no numeric role id, so two entries with equal nicknames
 * cannot be told apart by an id.
 */
export interface FamilyRobRedGiftContentValue extends Message, Optional<'nickname' | 'place' | 'fashionId' | 'gold' | 'getTime'> {
  nickname?: string;
  place: number;
  fashionId: number;
  gold: number;
  getTime: number;
}
export const FamilyRobRedGiftContentValue = /* @__PURE__ */ messageClass<FamilyRobRedGiftContentValue>(
  'com.modules.unionJoin.data.vo.FamilyRobRedGiftContentValue',
  'nickname$ place fashionId gold getTime',
);

export interface FamilyRobRedGiftInfoResponse extends Message {
  actionResult?: ActionResult;
  values: FamilyRobRedGiftInfoValue[];
}
export const FamilyRobRedGiftInfoResponse = /* @__PURE__ */ messageClass<FamilyRobRedGiftInfoResponse>(
  'com.modules.unionJoin.data.vo.FamilyRobRedGiftInfoResponse',
  '!actionResult@ *values@',
  () => [ActionResult, FamilyRobRedGiftInfoValue],
);

/**
 * Listing entry that carries redPid, the same field name the content and rob requests take,
 * together with a type and a state number.
 */
export interface FamilyRobRedGiftInfoValue extends Message, Optional<'redPid' | 'type' | 'state' | 'nickname' | 'place'> {
  redPid: number;
  type: number;
  state: number;
  nickname?: string;
  place: number;
}
export const FamilyRobRedGiftInfoValue = /* @__PURE__ */ messageClass<FamilyRobRedGiftInfoValue>(
  'com.modules.unionJoin.data.vo.FamilyRobRedGiftInfoValue',
  'redPid type state nickname$ place',
);

/**
 * token is declared with ? and also listed in Optional, so unlike in FamilyDonateRequest the
 * interface and the descriptor agree that it may be left out.
 */
export interface FamilyRobRedGiftRequest extends Message, Optional<'redPid' | 'token'> {
  redPid: number;
  token?: string;
}
export const FamilyRobRedGiftRequest = /* @__PURE__ */ messageClass<FamilyRobRedGiftRequest>(
  'com.modules.unionJoin.data.vo.FamilyRobRedGiftRequest',
  'redPid token$',
);

export interface FamilyRobRedGiftResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const FamilyRobRedGiftResponse = /* @__PURE__ */ messageClass<FamilyRobRedGiftResponse>(
  'com.modules.unionJoin.data.vo.FamilyRobRedGiftResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * Shared by the info response, which holds an array, and the fight response, which holds one
 * entry; bossPid is the field to match them on.
 */
export interface FamilySecret extends Message, Optional<'bossPid' | 'bossId' | 'bossType' | 'bossState' | 'rebirthTime' | 'maxHp' | 'remainHp'> {
  bossPid: number;
  bossId: number;
  bossType: number;
  bossState: number;
  rebirthTime: number;
  /**
   * maxHp and remainHp are strings, unlike hp and remHp in FamilyCopyInfoResponse. A ratio needs
   * both converted first: "50" and "200" give 0.25 after Number().
   */
  maxHp?: string;
  remainHp?: string;
}
export const FamilySecret = /* @__PURE__ */ messageClass<FamilySecret>(
  'com.modules.unionJoin.data.vo.FamilySecret',
  'bossPid bossId bossType bossState rebirthTime maxHp$ remainHp$',
);

/**
 * Sends bossType along with bossPid, and has a cpid but, unlike FamilyCopyFightRequest, no token.
 */
export interface FamilySecretFightRequest extends Message, Optional<'bossPid' | 'bossType' | 'cpid'> {
  bossPid: number;
  bossType: number;
  cpid?: string;
}
export const FamilySecretFightRequest = /* @__PURE__ */ messageClass<FamilySecretFightRequest>(
  'com.modules.unionJoin.data.vo.FamilySecretFightRequest',
  'bossPid bossType cpid$',
);

/**
 * Returns the three counters of FamilySecretInfoResponse again, plus the family level figures, so
 * these can be replaced directly from this answer.
 */
export interface FamilySecretFightResponse extends Message, Optional<'totalKillNum' | 'partNum' | 'remainFightNum' | 'familyLevel' | 'familyExp' | 'familyExpMax' | 'familySecret'> {
  actionResult?: ActionResult;
  totalKillNum: number;
  partNum: number;
  remainFightNum: number;
  familyLevel: number;
  familyExp: number;
  familyExpMax: number;
  /**
   * A single entry that may be undefined, although the same name is an array in
   * FamilySecretInfoResponse. Code shared by both responses has to allow for the two forms.
   */
  familySecret?: FamilySecret;
}
export const FamilySecretFightResponse = /* @__PURE__ */ messageClass<FamilySecretFightResponse>(
  'com.modules.unionJoin.data.vo.FamilySecretFightResponse',
  '!actionResult@ totalKillNum partNum remainFightNum familyLevel familyExp familyExpMax familySecret@',
  () => [ActionResult, FamilySecret],
);

export interface FamilySecretInfoResponse extends Message, Optional<'totalKillNum' | 'partNum' | 'remainFightNum'> {
  actionResult?: ActionResult;
  totalKillNum: number;
  partNum: number;
  remainFightNum: number;
  familySecret: FamilySecret[];
}
export const FamilySecretInfoResponse = /* @__PURE__ */ messageClass<FamilySecretInfoResponse>(
  'com.modules.unionJoin.data.vo.FamilySecretInfoResponse',
  '!actionResult@ totalKillNum partNum remainFightNum *familySecret@',
  () => [ActionResult, FamilySecret],
);

/**
 * One commodity with its bought counts for today and in total; no price or limit is part of the
 * message.
 */
export interface FamilyShop extends Message, Optional<'commodityId' | 'todayBuyNum' | 'totalBuyNum'> {
  commodityId: number;
  todayBuyNum: number;
  totalBuyNum: number;
}
export const FamilyShop = /* @__PURE__ */ messageClass<FamilyShop>(
  'com.modules.unionJoin.data.vo.FamilyShop',
  'commodityId todayBuyNum totalBuyNum',
);

/**
 * Names the commodity but has no amount field, so a quantity cannot be expressed in this request.
 */
export interface FamilyShopBuyRequest extends Message, Optional<'commodityId'> {
  commodityId: number;
}
export const FamilyShopBuyRequest = /* @__PURE__ */ messageClass<FamilyShopBuyRequest>(
  'com.modules.unionJoin.data.vo.FamilyShopBuyRequest',
  'commodityId',
);

/**
 * Returns resources only. The todayBuyNum and totalBuyNum counts are not in it, so a FamilyShop
 * entry held by the caller is not updated from this answer.
 */
export interface FamilyShopBuyResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const FamilyShopBuyResponse = /* @__PURE__ */ messageClass<FamilyShopBuyResponse>(
  'com.modules.unionJoin.data.vo.FamilyShopBuyResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface FamilyShopInfoResponse extends Message {
  actionResult?: ActionResult;
  familyShop: FamilyShop[];
}
/**
 * The word familyShop starts with a small letter as the field, and FamilyShop in the type list is
 * the class. The leading * makes the field an array of that class.
 */
export const FamilyShopInfoResponse = /* @__PURE__ */ messageClass<FamilyShopInfoResponse>(
  'com.modules.unionJoin.data.vo.FamilyShopInfoResponse',
  '!actionResult@ *familyShop@',
  () => [ActionResult, FamilyShop],
);

/**
 * Nested by FamilyMainInfoResponse, FamilyRankInfoResponse and FamilyRankValue. In each of them
 * the field is declared with ?, so test the family itself before reading name or level.
 */
export interface FamilyValue extends Message, Optional<'id' | 'name' | 'level' | 'desc' | 'icon' | 'presidentId' | 'presidentName' | 'num' | 'max' | 'battleNum' | 'applyType' | 'applyNum' | 'serverId'> {
  id: number;
  name?: string;
  level: number;
  desc?: string;
  icon: number;
  presidentId: number;
  presidentName?: string;
  num: number;
  max: number;
  /**
   * Kept as a string; sorting families by it needs a numeric conversion, since "95" sorts after
   * "100" as text.
   */
  battleNum?: string;
  applyType: number;
  applyNum: number;
  serverId: number;
}
export const FamilyValue = /* @__PURE__ */ messageClass<FamilyValue>(
  'com.modules.unionJoin.data.vo.FamilyValue',
  'id name$ level desc$ icon presidentId presidentName$ num max battleNum$ applyType applyNum serverId',
);

export interface GetDayDonateRewRequest extends Message {
  gearId: number;
}
export const GetDayDonateRewRequest = /* @__PURE__ */ messageClass<GetDayDonateRewRequest>(
  'com.modules.unionJoin.data.vo.GetDayDonateRewRequest',
  '!gearId',
);

/**
 * Gives the resources but no FamilyDayDonate, so the isGet value of the gear has to come from
 * another message such as FamilyConstructInfoResponse.
 */
export interface GetDayDonateRewResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const GetDayDonateRewResponse = /* @__PURE__ */ messageClass<GetDayDonateRewResponse>(
  'com.modules.unionJoin.data.vo.GetDayDonateRewResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);
