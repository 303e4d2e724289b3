// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { CatchItemValue } from './catchItem';
import { EquipValue } from './equip';
import { FoodValue } from './food';
import { GenuineValue } from './halo';
import { HeroInfo } from './hero';
import { MailValue } from './mail';
import { ArtifactValue, PetgodValue, StoneNewValue, TreasureValue } from './stone';

/**
 * Entry type for directList in PushDirectResponse. num and bindNum are two separate counts, both
 * optional, and nothing in the type says whether one includes the other.
 */
export interface DirectInfo extends Message, Optional<'pid' | 'itemId' | 'num' | 'bindNum'> {
  pid: number;
  itemId: number;
  num: number;
  bindNum: number;
}
export const DirectInfo = /* @__PURE__ */ messageClass<DirectInfo>(
  'com.data.vo.push.DirectInfo',
  'pid itemId num bindNum',
);

/**
 * Not the type carried by PushEquipResponse, which uses EquipValue from the equip module. Check
 * which of the two is meant before changing a field.
 */
export interface EquipInfo extends Message, Optional<'pid' | 'equipId' | 'level' | 'heroPid' | 'attribute'> {
  pid: number;
  equipId: number;
  level: number;
  heroPid: number;
  attribute?: string;
}
export const EquipInfo = /* @__PURE__ */ messageClass<EquipInfo>(
  'com.data.vo.push.EquipInfo',
  'pid equipId level heroPid attribute$',
);

/**
 * Holds a list and no actionResult, as do the other list pushes in this module. The code that
 * receives it has no result to test and goes straight to the entries, which may number zero.
 */
export interface PushArtifactResponse extends Message {
  artifactList: ArtifactValue[];
}
/**
 * ArtifactValue is imported both as a type for the interface and as a class for this array, so the
 * import must stay a value import. Making it type-only would remove the class that the '@' field
 * needs.
 */
export const PushArtifactResponse = /* @__PURE__ */ messageClass<PushArtifactResponse>(
  'com.data.vo.push.PushArtifactResponse',
  '*artifactList@',
  () => [ArtifactValue],
);

export interface PushCatchItemResponse extends Message {
  catchItemList: CatchItemValue[];
}
export const PushCatchItemResponse = /* @__PURE__ */ messageClass<PushCatchItemResponse>(
  'com.data.vo.push.PushCatchItemResponse',
  '*catchItemList@',
  () => [CatchItemValue],
);

export interface PushDirectResponse extends Message {
  directList: DirectInfo[];
}
/**
 * DirectInfo is already initialised above when this line runs. The array is still wrapped in a
 * function, since that is the form the third argument takes throughout the module.
 */
export const PushDirectResponse = /* @__PURE__ */ messageClass<PushDirectResponse>(
  'com.data.vo.push.PushDirectResponse',
  '*directList@',
  () => [DirectInfo],
);

export interface PushEquipResponse extends Message {
  equipList: EquipValue[];
}
export const PushEquipResponse = /* @__PURE__ */ messageClass<PushEquipResponse>(
  'com.data.vo.push.PushEquipResponse',
  '*equipList@',
  () => [EquipValue],
);

/**
 * Two numbers, a string, another number and a string, all optional. place and familyPlaceName are
 * separate fields, so either can be present without the other.
 */
export interface PushFamilyApplyResponse extends Message, Optional<'familyId' | 'type' | 'familyName' | 'place' | 'familyPlaceName'> {
  familyId: number;
  type: number;
  familyName?: string;
  place: number;
  familyPlaceName?: string;
}
export const PushFamilyApplyResponse = /* @__PURE__ */ messageClass<PushFamilyApplyResponse>(
  'com.data.vo.push.PushFamilyApplyResponse',
  'familyId type familyName$ place familyPlaceName$',
);

export interface PushFoodResponse extends Message {
  foodList: FoodValue[];
}
export const PushFoodResponse = /* @__PURE__ */ messageClass<PushFoodResponse>(
  'com.data.vo.push.PushFoodResponse',
  '*foodList@',
  () => [FoodValue],
);

export interface PushGenuineResponse extends Message {
  genuineList: GenuineValue[];
}
export const PushGenuineResponse = /* @__PURE__ */ messageClass<PushGenuineResponse>(
  'com.data.vo.push.PushGenuineResponse',
  '*genuineList@',
  () => [GenuineValue],
);

/**
 * One entry, not a whole push, despite the prefix it shares with the messages around it:
 * PushHeroFragmentResponse wraps a list of these in pushData.
 */
export interface PushHeroFragment extends Message, Optional<'pid' | 'itemId' | 'num'> {
  pid: number;
  itemId: number;
  num: number;
}
export const PushHeroFragment = /* @__PURE__ */ messageClass<PushHeroFragment>(
  'com.data.vo.push.PushHeroFragment',
  'pid itemId num',
);

export interface PushHeroFragmentResponse extends Message {
  pushData: PushHeroFragment[];
}
export const PushHeroFragmentResponse = /* @__PURE__ */ messageClass<PushHeroFragmentResponse>(
  'com.data.vo.push.PushHeroFragmentResponse',
  '*pushData@',
  () => [PushHeroFragment],
);

export interface PushHeroResponse extends Message {
  heroList: HeroInfo[];
}
export const PushHeroResponse = /* @__PURE__ */ messageClass<PushHeroResponse>(
  'com.data.vo.push.PushHeroResponse',
  '*heroList@',
  () => [HeroInfo],
);

export interface PushMailResponse extends Message {
  /**
   * Named values, where most sibling pushes use a name built on the item type, such as heroList or
   * foodList. Generic code that looks for a field ending in List will miss it.
   */
  values: MailValue[];
}
export const PushMailResponse = /* @__PURE__ */ messageClass<PushMailResponse>(
  'com.data.vo.push.PushMailResponse',
  '*values@',
  () => [MailValue],
);

/**
 * Has the same fields as PushMarqueeInfo in the player module, so the compiler accepts either for
 * the other. Only the qualified names differ: one ends in push.PushMiningVeinsInfo, the other in
 * player.PushMarqueeInfo.
 */
export interface PushMiningVeinsInfo extends Message, Optional<'content' | 'serverId'> {
  content?: string;
  serverId: number;
}
export const PushMiningVeinsInfo = /* @__PURE__ */ messageClass<PushMiningVeinsInfo>(
  'com.data.vo.push.PushMiningVeinsInfo',
  'content$ serverId',
);

export interface PushPetgodResponse extends Message {
  petgodList: PetgodValue[];
}
export const PushPetgodResponse = /* @__PURE__ */ messageClass<PushPetgodResponse>(
  'com.data.vo.push.PushPetgodResponse',
  '*petgodList@',
  () => [PetgodValue],
);

export interface PushPlotInfo extends Message, Optional<'characterId' | 'plotId'> {
  characterId: number;
  plotId: number;
}
export const PushPlotInfo = /* @__PURE__ */ messageClass<PushPlotInfo>(
  'com.data.vo.push.PushPlotInfo',
  'characterId plotId',
);

export interface PushResourceResponse extends Message {
  pushResourceList: PushResourceValue[];
}
/**
 * PushResourceValue follows this constant, so the arrow function is needed for the module to load.
 * Calling it later, once the module body has finished, finds the class initialised.
 */
export const PushResourceResponse = /* @__PURE__ */ messageClass<PushResourceResponse>(
  'com.data.vo.push.PushResourceResponse',
  '*pushResourceList@',
  () => [PushResourceValue],
);

export interface PushResourceValue extends Message, Optional<'value' | 'str'> {
  type?: string;
  /**
   * A string even when it holds an amount, so convert it before doing arithmetic: '5' + '3' gives
   * '53', not 8. It is also optional and may be undefined.
   */
  value?: string;
  str?: string;
}
/**
 * Only type is marked '!', so an entry may arrive with neither value nor str. Code that switches
 * on type should still check the field it is about to read.
 */
export const PushResourceValue = /* @__PURE__ */ messageClass<PushResourceValue>(
  'com.data.vo.push.PushResourceValue',
  '!type$ value$ str$',
);

/**
 * Carries just a number and no gift data. The entries themselves have their own shape,
 * ServerRedGiftValue, in the player module.
 */
export interface PushServerRedGiftInfo extends Message {
  pushType: number;
}
export const PushServerRedGiftInfo = /* @__PURE__ */ messageClass<PushServerRedGiftInfo>(
  'com.data.vo.push.PushServerRedGiftInfo',
  '!pushType',
);

export interface PushStoneNewResponse extends Message {
  stoneList: StoneNewValue[];
}
export const PushStoneNewResponse = /* @__PURE__ */ messageClass<PushStoneNewResponse>(
  'com.data.vo.push.PushStoneNewResponse',
  '*stoneList@',
  () => [StoneNewValue],
);

export interface PushTemperamentFragmentResponse extends Message {
  fragList: TemperamentFragmentInfo[];
}
/**
 * The element class comes last in the module, so it has to be read lazily here, as with
 * PushResourceValue.
 */
export const PushTemperamentFragmentResponse = /* @__PURE__ */ messageClass<PushTemperamentFragmentResponse>(
  'com.data.vo.push.PushTemperamentFragmentResponse',
  '*fragList@',
  () => [TemperamentFragmentInfo],
);

/**
 * Both numbers are marked '!' and neither is in Optional. They have the same type, so swapping
 * pushType and pushId would compile without an error.
 */
export interface PushTownFunctionProResponse extends Message {
  pushType: number;
  pushId: number;
}
export const PushTownFunctionProResponse = /* @__PURE__ */ messageClass<PushTownFunctionProResponse>(
  'com.data.vo.push.PushTownFunctionProResponse',
  '!pushType !pushId',
);

export interface PushTreasureResponse extends Message {
  treasureList: TreasureValue[];
}
export const PushTreasureResponse = /* @__PURE__ */ messageClass<PushTreasureResponse>(
  'com.data.vo.push.PushTreasureResponse',
  '*treasureList@',
  () => [TreasureValue],
);

export interface TemperamentFragmentInfo extends Message, Optional<'pid' | 'fragmentId' | 'num'> {
  pid: number;
  /**
   * Called fragmentId here but itemId in PushHeroFragment, although the other two fields match. A
   * helper shared by both kinds of fragment must take the id as a parameter or map the name.
   */
  fragmentId: number;
  num: number;
}
export const TemperamentFragmentInfo = /* @__PURE__ */ messageClass<TemperamentFragmentInfo>(
  'com.data.vo.push.TemperamentFragmentInfo',
  'pid fragmentId num',
);
