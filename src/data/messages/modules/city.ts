// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

/**
 * bookId appears in Optional and has no ! in the descriptor. The two markings go together
 * throughout these messages, so a field changes from optional to required in both places at once.
 */
export interface AcademyShopBuyRequest extends Message, Optional<'bookId'> {
  bookId: number;
}
export const AcademyShopBuyRequest = /* @__PURE__ */ messageClass<AcademyShopBuyRequest>(
  'com.modules.city.data.vo.AcademyShopBuyRequest',
  'bookId',
);

export interface AcademyShopBuyResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
/**
 * The PURE annotation tells bundlers that this call has no side effects, so a message class that
 * nothing imports can be dropped from the build.
 */
export const AcademyShopBuyResponse = /* @__PURE__ */ messageClass<AcademyShopBuyResponse>(
  'com.modules.city.data.vo.AcademyShopBuyResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * shops is left out of Optional although it has no ! either: a protobuf list has no separate unset
 * state, and having no entries is simply an empty list.
 */
export interface AcademyShopInfoResponse extends Message, Optional<'refreshTime'> {
  actionResult?: ActionResult;
  refreshTime: number;
  shops: AcademyShopValue[];
}
/**
 * refreshTime is a number and takes no slot in the class array. The descriptor has three fields
 * but two @ marks, so shops, the third field, pairs with the second entry, AcademyShopValue. That
 * const is declared below, which the deferred array allows.
 */
export const AcademyShopInfoResponse = /* @__PURE__ */ messageClass<AcademyShopInfoResponse>(
  'com.modules.city.data.vo.AcademyShopInfoResponse',
  '!actionResult@ refreshTime *shops@',
  () => [ActionResult, AcademyShopValue],
);

export interface AcademyShopValue extends Message, Optional<'bookId' | 'buyNum'> {
  bookId: number;
  buyNum: number;
}
export const AcademyShopValue = /* @__PURE__ */ messageClass<AcademyShopValue>(
  'com.modules.city.data.vo.AcademyShopValue',
  'bookId buyNum',
);

/**
 * The two strings, name and attr, are typed as possibly undefined, while the four numbers are not,
 * even though all six fields are optional. attr is carried as one raw string; nothing at this
 * level splits or interprets it.
 */
export interface ArtsInfo extends Message, Optional<'artsId' | 'name' | 'stepNum' | 'maxStep' | 'attr' | 'costNum'> {
  artsId: number;
  name?: string;
  stepNum: number;
  maxStep: number;
  attr?: string;
  costNum: number;
}
export const ArtsInfo = /* @__PURE__ */ messageClass<ArtsInfo>(
  'com.modules.city.data.vo.ArtsInfo',
  'artsId name$ stepNum maxStep attr$ costNum',
);

export interface ArtsUpgradeRequest extends Message, Optional<'artsId'> {
  artsId: number;
}
export const ArtsUpgradeRequest = /* @__PURE__ */ messageClass<ArtsUpgradeRequest>(
  'com.modules.city.data.vo.ArtsUpgradeRequest',
  'artsId',
);

/**
 * Has the same fields as GetArtsInfoResponse, so code that reads the artsInfo list can serve both
 * replies. The result is a list even though the request names a single artsId.
 */
export interface ArtsUpgradeResponse extends Message {
  actionResult?: ActionResult;
  artsInfo: ArtsInfo[];
}
export const ArtsUpgradeResponse = /* @__PURE__ */ messageClass<ArtsUpgradeResponse>(
  'com.modules.city.data.vo.ArtsUpgradeResponse',
  '!actionResult@ *artsInfo@',
  () => [ActionResult, ArtsInfo],
);

/**
 * changeType and upPos must be set on every request; heroPid is the one field that may be left
 * out.
 */
export interface ChangePointHeroUpRequest extends Message, Optional<'heroPid'> {
  changeType: number;
  upPos: number;
  heroPid: number;
}
export const ChangePointHeroUpRequest = /* @__PURE__ */ messageClass<ChangePointHeroUpRequest>(
  'com.modules.city.data.vo.ChangePointHeroUpRequest',
  '!changeType !upPos heroPid',
);

/**
 * Has the same single required field as GetDrillTemperInfoRequest and upDrillTemperRequest. Only
 * the message name passed to messageClass tells the three apart, so pick the class with care.
 */
export interface DrillTemperUpgradeRequest extends Message {
  temperId: number;
}
export const DrillTemperUpgradeRequest = /* @__PURE__ */ messageClass<DrillTemperUpgradeRequest>(
  'com.modules.city.data.vo.DrillTemperUpgradeRequest',
  '!temperId',
);

/**
 * level, addAttr and upAttr each have a next counterpart in the same message, so one reply carries
 * both sets of values. isUp is a number rather than a boolean and should be compared as one.
 */
export interface DrillTemperUpgradeResponse extends Message, Optional<'isUp' | 'level' | 'addAttr' | 'upAttr' | 'nextLevel' | 'nextAddAttr' | 'nextUpAttr'> {
  actionResult?: ActionResult;
  isUp: number;
  level: number;
  addAttr?: string;
  upAttr?: string;
  nextLevel: number;
  nextAddAttr?: string;
  nextUpAttr?: string;
}
/**
 * Eight fields, but only actionResult carries @, so the class array has one entry. The four
 * attribute fields end in $ and the remaining three are plain numbers.
 */
export const DrillTemperUpgradeResponse = /* @__PURE__ */ messageClass<DrillTemperUpgradeResponse>(
  'com.modules.city.data.vo.DrillTemperUpgradeResponse',
  '!actionResult@ isUp level addAttr$ upAttr$ nextLevel nextAddAttr$ nextUpAttr$',
  () => [ActionResult],
);

/**
 * Matches TripodInfo field for field except for the first, furnaceId against tripodId. isMaking is
 * numeric, and quickCost is a list, so a cost may consist of several resources.
 */
export interface FurnaceInfo extends Message, Optional<'furnaceId' | 'isMaking' | 'remainTime' | 'chance' | 'itemId' | 'drawItemId'> {
  furnaceId: number;
  isMaking: number;
  remainTime: number;
  chance: number;
  itemId: number;
  drawItemId: number;
  quickCost: ResourceValue[];
}
/**
 * There is no actionResult here because this message is nested inside a reply and does not stand
 * as one itself. ResourceValue is therefore the first class entry, paired with quickCost, the
 * seventh field.
 */
export const FurnaceInfo = /* @__PURE__ */ messageClass<FurnaceInfo>(
  'com.modules.city.data.vo.FurnaceInfo',
  'furnaceId isMaking remainTime chance itemId drawItemId *quickCost@',
  () => [ResourceValue],
);

export interface GetArtsInfoResponse extends Message {
  actionResult?: ActionResult;
  artsInfo: ArtsInfo[];
}
export const GetArtsInfoResponse = /* @__PURE__ */ messageClass<GetArtsInfoResponse>(
  'com.modules.city.data.vo.GetArtsInfoResponse',
  '!actionResult@ *artsInfo@',
  () => [ActionResult, ArtsInfo],
);

/**
 * level and upgradeTime follow the same layout as in GetMartialInfoResponse. Both are plain
 * numbers, and the type does not encode a unit for upgradeTime.
 */
export interface GetCheerInfoResponse extends Message, Optional<'level' | 'upgradeTime'> {
  actionResult?: ActionResult;
  level: number;
  upgradeTime: number;
}
export const GetCheerInfoResponse = /* @__PURE__ */ messageClass<GetCheerInfoResponse>(
  'com.modules.city.data.vo.GetCheerInfoResponse',
  '!actionResult@ level upgradeTime',
  () => [ActionResult],
);

/**
 * Carries nothing but the action result, so unlike the other building replies here it gives the
 * caller no level or upgradeTime to read.
 */
export interface GetCollegeInfoResponse extends Message {
  actionResult?: ActionResult;
}
export const GetCollegeInfoResponse = /* @__PURE__ */ messageClass<GetCollegeInfoResponse>(
  'com.modules.city.data.vo.GetCollegeInfoResponse',
  '!actionResult@',
  () => [ActionResult],
);

/**
 * upTemper is an extra number after the level and upgradeTime pair that the cheer and martial
 * replies also have; the per-temper details come in GetDrillTemperInfoResponse.
 */
export interface GetDrillInfoResponse extends Message, Optional<'level' | 'upgradeTime' | 'upTemper'> {
  actionResult?: ActionResult;
  level: number;
  upgradeTime: number;
  upTemper: number;
}
export const GetDrillInfoResponse = /* @__PURE__ */ messageClass<GetDrillInfoResponse>(
  'com.modules.city.data.vo.GetDrillInfoResponse',
  '!actionResult@ level upgradeTime upTemper',
  () => [ActionResult],
);

/**
 * temperId is required, so one request asks about one temper at a time.
 */
export interface GetDrillTemperInfoRequest extends Message {
  temperId: number;
}
export const GetDrillTemperInfoRequest = /* @__PURE__ */ messageClass<GetDrillTemperInfoRequest>(
  'com.modules.city.data.vo.GetDrillTemperInfoRequest',
  '!temperId',
);

/**
 * Holds the same fields in the same order as DrillTemperUpgradeResponse, so a display can be
 * filled from either the query or the upgrade reply. A schema change to one needs a matching
 * change to the other to keep that true.
 */
export interface GetDrillTemperInfoResponse extends Message, Optional<'isUp' | 'level' | 'addAttr' | 'upAttr' | 'nextLevel' | 'nextAddAttr' | 'nextUpAttr'> {
  actionResult?: ActionResult;
  isUp: number;
  level: number;
  addAttr?: string;
  upAttr?: string;
  nextLevel: number;
  nextAddAttr?: string;
  nextUpAttr?: string;
}
export const GetDrillTemperInfoResponse = /* @__PURE__ */ messageClass<GetDrillTemperInfoResponse>(
  'com.modules.city.data.vo.GetDrillTemperInfoResponse',
  '!actionResult@ isUp level addAttr$ upAttr$ nextLevel nextAddAttr$ nextUpAttr$',
  () => [ActionResult],
);

export interface GetHouseInfoResponse extends Message {
  actionResult?: ActionResult;
  houseInfo: HouseInfo[];
}
/**
 * HouseInfo is declared later in this module, so it has to stay inside the function, which is
 * evaluated after the const exists.
 */
export const GetHouseInfoResponse = /* @__PURE__ */ messageClass<GetHouseInfoResponse>(
  'com.modules.city.data.vo.GetHouseInfoResponse',
  '!actionResult@ *houseInfo@',
  () => [ActionResult, HouseInfo],
);

export interface GetMartialInfoResponse extends Message, Optional<'level' | 'upgradeTime'> {
  actionResult?: ActionResult;
  level: number;
  upgradeTime: number;
}
export const GetMartialInfoResponse = /* @__PURE__ */ messageClass<GetMartialInfoResponse>(
  'com.modules.city.data.vo.GetMartialInfoResponse',
  '!actionResult@ level upgradeTime',
  () => [ActionResult],
);

/**
 * Mirrors GetSmithyInfoResponse, with pharmacistLevel and pharmacistExp in place of smithyerLevel
 * and smithyerExp. maxExp belongs to the same group of progress numbers, while level is a separate
 * value from pharmacistLevel.
 */
export interface GetPharmacyInfoResponse extends Message, Optional<'level' | 'upgradeTime' | 'pharmacistLevel' | 'pharmacistExp' | 'maxExp' | 'remainTime' | 'makeType'> {
  actionResult?: ActionResult;
  level: number;
  upgradeTime: number;
  pharmacistLevel: number;
  pharmacistExp: number;
  maxExp: number;
  remainTime: number;
  makeType: number;
}
export const GetPharmacyInfoResponse = /* @__PURE__ */ messageClass<GetPharmacyInfoResponse>(
  'com.modules.city.data.vo.GetPharmacyInfoResponse',
  '!actionResult@ level upgradeTime pharmacistLevel pharmacistExp maxExp remainTime makeType',
  () => [ActionResult],
);

/**
 * furnaceId is optional here but required in PharmacyDrawAndMakeRequest, so code that builds both
 * cannot treat the field the same way.
 */
export interface GetPharmacyRewardRequest extends Message, Optional<'furnaceId'> {
  furnaceId: number;
}
export const GetPharmacyRewardRequest = /* @__PURE__ */ messageClass<GetPharmacyRewardRequest>(
  'com.modules.city.data.vo.GetPharmacyRewardRequest',
  'furnaceId',
);

export interface GetPharmacyRewardResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const GetPharmacyRewardResponse = /* @__PURE__ */ messageClass<GetPharmacyRewardResponse>(
  'com.modules.city.data.vo.GetPharmacyRewardResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * learnedDrawId is a single string, whereas drawItemId in FurnaceInfo is a number. Comparing the
 * two directly with strict equality never matches, so a conversion is needed first.
 */
export interface GetPharmacyRoomInfoResponse extends Message, Optional<'makingNum' | 'learnedDrawId'> {
  actionResult?: ActionResult;
  makingNum: number;
  learnedDrawId?: string;
  furnaceInfo: FurnaceInfo[];
}
/**
 * makingNum and learnedDrawId$ stand between the two @ fields but use no class entry: furnaceInfo
 * is the fourth field and pairs with the second class, FurnaceInfo.
 */
export const GetPharmacyRoomInfoResponse = /* @__PURE__ */ messageClass<GetPharmacyRoomInfoResponse>(
  'com.modules.city.data.vo.GetPharmacyRoomInfoResponse',
  '!actionResult@ makingNum learnedDrawId$ *furnaceInfo@',
  () => [ActionResult, FurnaceInfo],
);

/**
 * attr sits beside the list and not in its entries, so it applies to the message as a whole;
 * PointHeroHeroInfo has no attribute field of its own.
 */
export interface GetPointHeroUpInfoResponse extends Message, Optional<'pointHeroLevel' | 'attr'> {
  actionResult?: ActionResult;
  pointHeroLevel: number;
  attr?: string;
  pointHeroHeroInfo: PointHeroHeroInfo[];
}
export const GetPointHeroUpInfoResponse = /* @__PURE__ */ messageClass<GetPointHeroUpInfoResponse>(
  'com.modules.city.data.vo.GetPointHeroUpInfoResponse',
  '!actionResult@ pointHeroLevel attr$ *pointHeroHeroInfo@',
  () => [ActionResult, PointHeroHeroInfo],
);

/**
 * Uses the same layout as GetPharmacyInfoResponse apart from the two smithyer fields, with
 * remainTime and makeType last in both.
 */
export interface GetSmithyInfoResponse extends Message, Optional<'level' | 'upgradeTime' | 'smithyerLevel' | 'smithyerExp' | 'maxExp' | 'remainTime' | 'makeType'> {
  actionResult?: ActionResult;
  level: number;
  upgradeTime: number;
  smithyerLevel: number;
  smithyerExp: number;
  maxExp: number;
  remainTime: number;
  makeType: number;
}
export const GetSmithyInfoResponse = /* @__PURE__ */ messageClass<GetSmithyInfoResponse>(
  'com.modules.city.data.vo.GetSmithyInfoResponse',
  '!actionResult@ level upgradeTime smithyerLevel smithyerExp maxExp remainTime makeType',
  () => [ActionResult],
);

/**
 * The key is tripodId, not furnaceId, which is the only difference in fields from
 * GetPharmacyRewardRequest.
 */
export interface GetSmithyRewardRequest extends Message, Optional<'tripodId'> {
  tripodId: number;
}
export const GetSmithyRewardRequest = /* @__PURE__ */ messageClass<GetSmithyRewardRequest>(
  'com.modules.city.data.vo.GetSmithyRewardRequest',
  'tripodId',
);

export interface GetSmithyRewardResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const GetSmithyRewardResponse = /* @__PURE__ */ messageClass<GetSmithyRewardResponse>(
  'com.modules.city.data.vo.GetSmithyRewardResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * tripodInfo takes the place that furnaceInfo has in the pharmacy reply. learnedDrawId may be
 * undefined, so check it before using any string method.
 */
export interface GetSmithyRoomInfoResponse extends Message, Optional<'makingNum' | 'learnedDrawId'> {
  actionResult?: ActionResult;
  makingNum: number;
  learnedDrawId?: string;
  tripodInfo: TripodInfo[];
}
export const GetSmithyRoomInfoResponse = /* @__PURE__ */ messageClass<GetSmithyRoomInfoResponse>(
  'com.modules.city.data.vo.GetSmithyRoomInfoResponse',
  '!actionResult@ makingNum learnedDrawId$ *tripodInfo@',
  () => [ActionResult, TripodInfo],
);

/**
 * The field is named tacticsType and is required here, while TacticsUpgradeRequest has an optional
 * field called type.
 */
export interface GetTacticsInfoRequest extends Message {
  tacticsType: number;
}
export const GetTacticsInfoRequest = /* @__PURE__ */ messageClass<GetTacticsInfoRequest>(
  'com.modules.city.data.vo.GetTacticsInfoRequest',
  '!tacticsType',
);

export interface GetTacticsInfoResponse extends Message {
  actionResult?: ActionResult;
  attrAll?: string;
  tacticsInfo: TacticsInfo[];
}
/**
 * attrAll carries both ! and $, a required string, yet the interface still types it with ?. In
 * TacticsUpgradeResponse the same field has no ! and is optional, so the two replies differ in
 * this although their field names match.
 */
export const GetTacticsInfoResponse = /* @__PURE__ */ messageClass<GetTacticsInfoResponse>(
  'com.modules.city.data.vo.GetTacticsInfoResponse',
  '!actionResult@ !attrAll$ *tacticsInfo@',
  () => [ActionResult, TacticsInfo],
);

/**
 * The top-level upgradeTime is separate from the upgradeTime inside each townBuildTime entry;
 * mixing them up still compiles, since both are numbers.
 */
export interface GetTownInfoResponse extends Message, Optional<'level' | 'upgradeTime'> {
  actionResult?: ActionResult;
  level: number;
  upgradeTime: number;
  townBuildTime: TownBuildTime[];
}
export const GetTownInfoResponse = /* @__PURE__ */ messageClass<GetTownInfoResponse>(
  'com.modules.city.data.vo.GetTownInfoResponse',
  '!actionResult@ level upgradeTime *townBuildTime@',
  () => [ActionResult, TownBuildTime],
);

/**
 * The key is houseType, while the entries of TownBuildTime carry houseNo. They are different
 * fields, so do not join the two lists on them without a mapping.
 */
export interface HouseInfo extends Message, Optional<'houseType' | 'level' | 'upgradeTime'> {
  houseType: number;
  level: number;
  upgradeTime: number;
}
export const HouseInfo = /* @__PURE__ */ messageClass<HouseInfo>(
  'com.modules.city.data.vo.HouseInfo',
  'houseType level upgradeTime',
);

/**
 * Same single field as PharmacyLearnRequest, and the replies match as well: remainTime and costNum
 * after the action result.
 */
export interface IronmakingRequest extends Message, Optional<'makeType'> {
  makeType: number;
}
export const IronmakingRequest = /* @__PURE__ */ messageClass<IronmakingRequest>(
  'com.modules.city.data.vo.IronmakingRequest',
  'makeType',
);

export interface IronmakingResponse extends Message, Optional<'remainTime' | 'costNum'> {
  actionResult?: ActionResult;
  remainTime: number;
  costNum: number;
}
export const IronmakingResponse = /* @__PURE__ */ messageClass<IronmakingResponse>(
  'com.modules.city.data.vo.IronmakingResponse',
  '!actionResult@ remainTime costNum',
  () => [ActionResult],
);

/**
 * All five numbers are required whatever selectType holds, so itemId and drawItemId both need a
 * value even when only one of them matters to the caller.
 */
export interface PharmacyDrawAndMakeRequest extends Message {
  selectType: number;
  furnaceId: number;
  itemId: number;
  drawItemId: number;
  makeNum: number;
}
export const PharmacyDrawAndMakeRequest = /* @__PURE__ */ messageClass<PharmacyDrawAndMakeRequest>(
  'com.modules.city.data.vo.PharmacyDrawAndMakeRequest',
  '!selectType !furnaceId !itemId !drawItemId !makeNum',
);

/**
 * values, rewards and quickCost are three separate lists of the same element type. The compiler
 * cannot notice if they are swapped, so read them by name.
 */
export interface PharmacyDrawAndMakeResponse extends Message, Optional<'remainTime' | 'chance'> {
  actionResult?: ActionResult;
  remainTime: number;
  chance: number;
  values: ResourceValue[];
  rewards: ResourceValue[];
  quickCost: ResourceValue[];
}
/**
 * Each @ field needs its own class entry, even when the class repeats. Four @ fields,
 * actionResult, values, rewards and quickCost, give four entries, with ResourceValue listed three
 * times; removing the repeats would leave the last two lists without a class.
 */
export const PharmacyDrawAndMakeResponse = /* @__PURE__ */ messageClass<PharmacyDrawAndMakeResponse>(
  'com.modules.city.data.vo.PharmacyDrawAndMakeResponse',
  '!actionResult@ remainTime chance *values@ *rewards@ *quickCost@',
  () => [ActionResult, ResourceValue, ResourceValue, ResourceValue],
);

export interface PharmacyLearnRequest extends Message, Optional<'makeType'> {
  makeType: number;
}
export const PharmacyLearnRequest = /* @__PURE__ */ messageClass<PharmacyLearnRequest>(
  'com.modules.city.data.vo.PharmacyLearnRequest',
  'makeType',
);

export interface PharmacyLearnResponse extends Message, Optional<'remainTime' | 'costNum'> {
  actionResult?: ActionResult;
  remainTime: number;
  costNum: number;
}
export const PharmacyLearnResponse = /* @__PURE__ */ messageClass<PharmacyLearnResponse>(
  'com.modules.city.data.vo.PharmacyLearnResponse',
  '!actionResult@ remainTime costNum',
  () => [ActionResult],
);

/**
 * upPos and heroPid are optional here, but in ChangePointHeroUpRequest upPos is required, so a
 * request built from an entry must make sure that position is set.
 */
export interface PointHeroHeroInfo extends Message, Optional<'upPos' | 'heroPid' | 'heroName' | 'heroLevel'> {
  upPos: number;
  heroPid: number;
  heroName?: string;
  heroLevel: number;
}
export const PointHeroHeroInfo = /* @__PURE__ */ messageClass<PointHeroHeroInfo>(
  'com.modules.city.data.vo.PointHeroHeroInfo',
  'upPos heroPid heroName$ heroLevel',
);

/**
 * Differs from PharmacyDrawAndMakeRequest only in its second field, tripodId in place of
 * furnaceId; again all five numbers are required.
 */
export interface SmithyDrawAndMakeRequest extends Message {
  selectType: number;
  tripodId: number;
  itemId: number;
  drawItemId: number;
  makeNum: number;
}
export const SmithyDrawAndMakeRequest = /* @__PURE__ */ messageClass<SmithyDrawAndMakeRequest>(
  'com.modules.city.data.vo.SmithyDrawAndMakeRequest',
  '!selectType !tripodId !itemId !drawItemId !makeNum',
);

export interface SmithyDrawAndMakeResponse extends Message, Optional<'remainTime' | 'chance'> {
  actionResult?: ActionResult;
  remainTime: number;
  chance: number;
  values: ResourceValue[];
  rewards: ResourceValue[];
  quickCost: ResourceValue[];
}
/**
 * remainTime and chance take no class entry, so values, the fourth field, pairs with the second
 * class, followed by rewards and quickCost.
 */
export const SmithyDrawAndMakeResponse = /* @__PURE__ */ messageClass<SmithyDrawAndMakeResponse>(
  'com.modules.city.data.vo.SmithyDrawAndMakeResponse',
  '!actionResult@ remainTime chance *values@ *rewards@ *quickCost@',
  () => [ActionResult, ResourceValue, ResourceValue, ResourceValue],
);

/**
 * tacticsId is the one required field and identifies the entry. Breach and step progress are two
 * independent pairs, each with its own maximum: breachNum with maxBreach, stepNum with maxStep.
 */
export interface TacticsInfo extends Message, Optional<'breachNum' | 'maxBreach' | 'stepNum' | 'maxStep' | 'attr'> {
  tacticsId: number;
  breachNum: number;
  maxBreach: number;
  stepNum: number;
  maxStep: number;
  attr?: string;
}
export const TacticsInfo = /* @__PURE__ */ messageClass<TacticsInfo>(
  'com.modules.city.data.vo.TacticsInfo',
  '!tacticsId breachNum maxBreach stepNum maxStep attr$',
);

/**
 * All three fields are optional but typed as plain numbers, so leaving one out of a request may
 * pass unnoticed at the point where it is built.
 */
export interface TacticsUpgradeRequest extends Message, Optional<'type' | 'tacticsId' | 'action'> {
  type: number;
  tacticsId: number;
  action: number;
}
export const TacticsUpgradeRequest = /* @__PURE__ */ messageClass<TacticsUpgradeRequest>(
  'com.modules.city.data.vo.TacticsUpgradeRequest',
  'type tacticsId action',
);

/**
 * Returns tacticsInfo as a list although the request names one tacticsId, so look up the entry by
 * its id and do not assume a position.
 */
export interface TacticsUpgradeResponse extends Message, Optional<'attrAll'> {
  actionResult?: ActionResult;
  attrAll?: string;
  tacticsInfo: TacticsInfo[];
}
export const TacticsUpgradeResponse = /* @__PURE__ */ messageClass<TacticsUpgradeResponse>(
  'com.modules.city.data.vo.TacticsUpgradeResponse',
  '!actionResult@ attrAll$ *tacticsInfo@',
  () => [ActionResult, TacticsInfo],
);

/**
 * Used only as the element of townBuildTime in GetTownInfoResponse. buildLevel is the level of
 * this entry, distinct from the level of the enclosing reply.
 */
export interface TownBuildTime extends Message, Optional<'buildId' | 'buildLevel' | 'upgradeTime' | 'houseNo'> {
  buildId: number;
  buildLevel: number;
  upgradeTime: number;
  houseNo: number;
}
export const TownBuildTime = /* @__PURE__ */ messageClass<TownBuildTime>(
  'com.modules.city.data.vo.TownBuildTime',
  'buildId buildLevel upgradeTime houseNo',
);

export interface TownSPQuickOverRequest extends Message, Optional<'type' | 'quickId'> {
  type: number;
  quickId: number;
}
export const TownSPQuickOverRequest = /* @__PURE__ */ messageClass<TownSPQuickOverRequest>(
  'com.modules.city.data.vo.TownSPQuickOverRequest',
  'type quickId',
);

/**
 * Reports only the action result, with no new remaining time, unlike TwonQuickBuildResponse;
 * updated times have to come from another message.
 */
export interface TownSPQuickOverResponse extends Message {
  actionResult?: ActionResult;
}
export const TownSPQuickOverResponse = /* @__PURE__ */ messageClass<TownSPQuickOverResponse>(
  'com.modules.city.data.vo.TownSPQuickOverResponse',
  '!actionResult@',
  () => [ActionResult],
);

/**
 * Nested in GetSmithyRoomInfoResponse. itemId and drawItemId are separate numbers, the same pair
 * that SmithyDrawAndMakeRequest sends.
 */
export interface TripodInfo extends Message, Optional<'tripodId' | 'isMaking' | 'remainTime' | 'chance' | 'itemId' | 'drawItemId'> {
  tripodId: number;
  isMaking: number;
  remainTime: number;
  chance: number;
  itemId: number;
  drawItemId: number;
  quickCost: ResourceValue[];
}
export const TripodInfo = /* @__PURE__ */ messageClass<TripodInfo>(
  'com.modules.city.data.vo.TripodInfo',
  'tripodId isMaking remainTime chance itemId drawItemId *quickCost@',
  () => [ResourceValue],
);

/**
 * Extends the buildType and houseType pair of UpgradeBuildRequest with item, which comes first in
 * the descriptor.
 */
export interface TwonQuickBuildRequest extends Message, Optional<'item' | 'buildType' | 'houseType'> {
  item: number;
  buildType: number;
  houseType: number;
}
export const TwonQuickBuildRequest = /* @__PURE__ */ messageClass<TwonQuickBuildRequest>(
  'com.modules.city.data.vo.TwonQuickBuildRequest',
  'item buildType houseType',
);

/**
 * Same fields as UpgradeBuildResponse, so both replies can update a remaining time through shared
 * code.
 */
export interface TwonQuickBuildResponse extends Message, Optional<'remainTime'> {
  actionResult?: ActionResult;
  remainTime: number;
}
export const TwonQuickBuildResponse = /* @__PURE__ */ messageClass<TwonQuickBuildResponse>(
  'com.modules.city.data.vo.TwonQuickBuildResponse',
  '!actionResult@ remainTime',
  () => [ActionResult],
);

export interface UpgradeBuildRequest extends Message, Optional<'buildType' | 'houseType'> {
  buildType: number;
  houseType: number;
}
/**
 * Neither field has ! or @, so no class array is passed; that third argument appears only on
 * messages with nested fields.
 */
export const UpgradeBuildRequest = /* @__PURE__ */ messageClass<UpgradeBuildRequest>(
  'com.modules.city.data.vo.UpgradeBuildRequest',
  'buildType houseType',
);

export interface UpgradeBuildResponse extends Message, Optional<'remainTime'> {
  actionResult?: ActionResult;
  remainTime: number;
}
export const UpgradeBuildResponse = /* @__PURE__ */ messageClass<UpgradeBuildResponse>(
  'com.modules.city.data.vo.UpgradeBuildResponse',
  '!actionResult@ remainTime',
  () => [ActionResult],
);

/**
 * The type name starts in lower case, and the name string passed below does too. Keep this exact
 * spelling on import, since the two other temper requests have the same field under different
 * message names.
 */
export interface upDrillTemperRequest extends Message {
  temperId: number;
}
export const upDrillTemperRequest = /* @__PURE__ */ messageClass<upDrillTemperRequest>(
  'com.modules.city.data.vo.upDrillTemperRequest',
  '!temperId',
);
