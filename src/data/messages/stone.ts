// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult } from './common';

/**
 * Declares the messages for artifacts, petgods, stones and treasures, which follow one pattern. An
 * info response lists all values of a kind, and a change request names one entry by pid. The
 * matching change response returns the changed entry together with a Hero… value that holds
 * figures for a hero, so a caller can update both from one answer. Artifacts and petgods have the
 * same set of requests; new stones and treasures have only the level-up. The nested classes are
 * named inside functions because many of them are declared further down.
 */
export interface ArtifactInfoResponse extends Message {
  actionResult?: ActionResult;
  artifacts: ArtifactValue[];
}
/**
 * The list field is called artifacts here, not values as in the responses of other modules; code
 * that handles several info responses has to read the right name.
 */
export const ArtifactInfoResponse = /* @__PURE__ */ messageClass<ArtifactInfoResponse>(
  'com.data.vo.stone.ArtifactInfoResponse',
  '!actionResult@ *artifacts@',
  () => [ActionResult, ArtifactValue],
);

/**
 * num goes along with pid, as in ArtifactRefineRequest; the requests for trans and for the star
 * have no num.
 */
export interface ArtifactLevelupRequest extends Message, Optional<'pid' | 'num'> {
  pid: number;
  num: number;
}
export const ArtifactLevelupRequest = /* @__PURE__ */ messageClass<ArtifactLevelupRequest>(
  'com.data.vo.stone.ArtifactLevelupRequest',
  'pid num',
);

/**
 * Optional names artifact and hero but not actionResult, so only the result is marked ! and the
 * other two may be missing: check them before use.
 */
export interface ArtifactLevelupResponse extends Message, Optional<'artifact' | 'hero'> {
  actionResult?: ActionResult;
  artifact?: ArtifactValue;
  hero?: HeroArtifactValue;
}
/**
 * Three @ fields, three classes in the same order. Swapping the last two would pair artifact with
 * HeroArtifactValue, and since both classes have pid, hp, pdef, mdef and attr the mistake could be
 * hard to notice.
 */
export const ArtifactLevelupResponse = /* @__PURE__ */ messageClass<ArtifactLevelupResponse>(
  'com.data.vo.stone.ArtifactLevelupResponse',
  '!actionResult@ artifact@ hero@',
  () => [ActionResult, ArtifactValue, HeroArtifactValue],
);

/**
 * Has the same fields as ArtifactLevelupRequest, so the compiler's structural check may not tell
 * the two apart; the message name given to the class does.
 */
export interface ArtifactRefineRequest extends Message, Optional<'pid' | 'num'> {
  pid: number;
  num: number;
}
export const ArtifactRefineRequest = /* @__PURE__ */ messageClass<ArtifactRefineRequest>(
  'com.data.vo.stone.ArtifactRefineRequest',
  'pid num',
);

export interface ArtifactRefineResponse extends Message, Optional<'artifact' | 'hero'> {
  actionResult?: ActionResult;
  artifact?: ArtifactValue;
  hero?: HeroArtifactValue;
}
/**
 * Same string and same classes as for ArtifactLevelupResponse; only the message name differs, so a
 * handler for one can read the other in the same way.
 */
export const ArtifactRefineResponse = /* @__PURE__ */ messageClass<ArtifactRefineResponse>(
  'com.data.vo.stone.ArtifactRefineResponse',
  '!actionResult@ artifact@ hero@',
  () => [ActionResult, ArtifactValue, HeroArtifactValue],
);

/**
 * pid alone is sent: which entry is meant is all that this request says.
 */
export interface ArtifactTransRequest extends Message, Optional<'pid'> {
  pid: number;
}
export const ArtifactTransRequest = /* @__PURE__ */ messageClass<ArtifactTransRequest>(
  'com.data.vo.stone.ArtifactTransRequest',
  'pid',
);

export interface ArtifactTransResponse extends Message, Optional<'artifact' | 'hero'> {
  actionResult?: ActionResult;
  artifact?: ArtifactValue;
  hero?: HeroArtifactValue;
}
export const ArtifactTransResponse = /* @__PURE__ */ messageClass<ArtifactTransResponse>(
  'com.data.vo.stone.ArtifactTransResponse',
  '!actionResult@ artifact@ hero@',
  () => [ActionResult, ArtifactValue, HeroArtifactValue],
);

/**
 * upstarPids is missing from Optional because it is a list: it is typed as an array that is there,
 * not as a field that may be undefined.
 */
export interface ArtifactUpStarRequest extends Message, Optional<'pid'> {
  pid: number;
  upstarPids: number[];
}
/**
 * upstarPids has * but no @, which makes it a list of plain numbers, so this class needs no
 * function for nested classes.
 */
export const ArtifactUpStarRequest = /* @__PURE__ */ messageClass<ArtifactUpStarRequest>(
  'com.data.vo.stone.ArtifactUpStarRequest',
  'pid *upstarPids',
);

export interface ArtifactUpStarResponse extends Message, Optional<'artifact' | 'hero'> {
  actionResult?: ActionResult;
  artifact?: ArtifactValue;
  hero?: HeroArtifactValue;
}
/**
 * The request takes several pids in upstarPids, but the response has room for one artifact only,
 * as artifact has no *; what became of the others is not in this message.
 */
export const ArtifactUpStarResponse = /* @__PURE__ */ messageClass<ArtifactUpStarResponse>(
  'com.data.vo.stone.ArtifactUpStarResponse',
  '!actionResult@ artifact@ hero@',
  () => [ActionResult, ArtifactValue, HeroArtifactValue],
);

/**
 * One artifact as the info and change responses carry it. heroPid links it to a hero, while pid is
 * its own key, the one that requests send back.
 */
export interface ArtifactValue extends Message, Optional<'pid' | 'artifactId' | 'heroPid' | 'level' | 'refineLevel' | 'star' | 'trans' | 'attack' | 'hp' | 'pdef' | 'mdef' | 'attr' | 'num'> {
  pid: number;
  artifactId: number;
  heroPid: number;
  level: number;
  refineLevel: number;
  star: number;
  trans: number;
  attack: number;
  hp: number;
  pdef: number;
  mdef: number;
  /**
   * Text, unlike the figures around it, and possibly undefined, so it has to be checked before it
   * is split or parsed.
   */
  attr?: string;
  num: number;
}
/**
 * Of the thirteen names only attr has a mark, $ for text. A new field in the middle would shift
 * all names after it, and the interface lists them in this same order.
 */
export const ArtifactValue = /* @__PURE__ */ messageClass<ArtifactValue>(
  'com.data.vo.stone.ArtifactValue',
  'pid artifactId heroPid level refineLevel star trans attack hp pdef mdef attr$ num',
);

/**
 * Figures of a hero, sent as hero in the artifact change responses. Attack is split into pattack
 * and mattack here, whereas ArtifactValue has a single attack.
 */
export interface HeroArtifactValue extends Message, Optional<'pid' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'attr'> {
  pid: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  attr?: string;
}
/**
 * The # goes with numbers that the interface types as possibly undefined, pattack to mdef; the
 * bare pid is typed as a plain number although Optional names it too. Arithmetic on a # field
 * needs a check or a fallback first, or undefined turns the sum into NaN.
 */
export const HeroArtifactValue = /* @__PURE__ */ messageClass<HeroArtifactValue>(
  'com.data.vo.stone.HeroArtifactValue',
  'pid pattack# mattack# hp# pdef# mdef# attr$',
);

/**
 * Has the same fields as HeroArtifactValue but is a class of its own, with its own message name,
 * and goes with the petgod responses.
 */
export interface HeroPetgodValue extends Message, Optional<'pid' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'attr'> {
  pid: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  attr?: string;
}
export const HeroPetgodValue = /* @__PURE__ */ messageClass<HeroPetgodValue>(
  'com.data.vo.stone.HeroPetgodValue',
  'pid pattack# mattack# hp# pdef# mdef# attr$',
);

/**
 * Extends the set of HeroArtifactValue by four rates, placed before attr.
 */
export interface HeroStoneValue extends Message, Optional<'pid' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'hitRate' | 'dodgeRate' | 'critRate' | 'resistcritRate' | 'attr'> {
  pid: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  /**
   * The four rates have no # in the string, so they are typed as plain numbers, unlike pattack to
   * mdef above.
   */
  hitRate: number;
  dodgeRate: number;
  critRate: number;
  resistcritRate: number;
  attr?: string;
}
export const HeroStoneValue = /* @__PURE__ */ messageClass<HeroStoneValue>(
  'com.data.vo.stone.HeroStoneValue',
  'pid pattack# mattack# hp# pdef# mdef# hitRate dodgeRate critRate resistcritRate attr$',
);

export interface HeroTreasureValue extends Message, Optional<'pid' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'awakeskillId'> {
  pid: number;
  pattack?: number;
  mattack?: number;
  hp?: number;
  pdef?: number;
  mdef?: number;
  /**
   * Text in spite of its ending, while ids such as treasureId are numbers; comparing it with a
   * number by === does not compile.
   */
  awakeskillId?: string;
}
export const HeroTreasureValue = /* @__PURE__ */ messageClass<HeroTreasureValue>(
  'com.data.vo.stone.HeroTreasureValue',
  'pid pattack# mattack# hp# pdef# mdef# awakeskillId$',
);

/**
 * From here on the petgod messages mirror the artifact ones field by field, with petgod in place
 * of artifact.
 */
export interface PetgodInfoResponse extends Message {
  actionResult?: ActionResult;
  petgods: PetgodValue[];
}
export const PetgodInfoResponse = /* @__PURE__ */ messageClass<PetgodInfoResponse>(
  'com.data.vo.stone.PetgodInfoResponse',
  '!actionResult@ *petgods@',
  () => [ActionResult, PetgodValue],
);

export interface PetgodLevelupRequest extends Message, Optional<'pid' | 'num'> {
  pid: number;
  num: number;
}
export const PetgodLevelupRequest = /* @__PURE__ */ messageClass<PetgodLevelupRequest>(
  'com.data.vo.stone.PetgodLevelupRequest',
  'pid num',
);

export interface PetgodLevelupResponse extends Message, Optional<'petgod' | 'hero'> {
  actionResult?: ActionResult;
  petgod?: PetgodValue;
  hero?: HeroPetgodValue;
}
/**
 * hero is a HeroPetgodValue here, not the HeroArtifactValue of the artifact responses.
 */
export const PetgodLevelupResponse = /* @__PURE__ */ messageClass<PetgodLevelupResponse>(
  'com.data.vo.stone.PetgodLevelupResponse',
  '!actionResult@ petgod@ hero@',
  () => [ActionResult, PetgodValue, HeroPetgodValue],
);

export interface PetgodRefineRequest extends Message, Optional<'pid' | 'num'> {
  pid: number;
  num: number;
}
export const PetgodRefineRequest = /* @__PURE__ */ messageClass<PetgodRefineRequest>(
  'com.data.vo.stone.PetgodRefineRequest',
  'pid num',
);

export interface PetgodRefineResponse extends Message, Optional<'petgod' | 'hero'> {
  actionResult?: ActionResult;
  petgod?: PetgodValue;
  hero?: HeroPetgodValue;
}
export const PetgodRefineResponse = /* @__PURE__ */ messageClass<PetgodRefineResponse>(
  'com.data.vo.stone.PetgodRefineResponse',
  '!actionResult@ petgod@ hero@',
  () => [ActionResult, PetgodValue, HeroPetgodValue],
);

export interface PetgodTransRequest extends Message, Optional<'pid'> {
  pid: number;
}
export const PetgodTransRequest = /* @__PURE__ */ messageClass<PetgodTransRequest>(
  'com.data.vo.stone.PetgodTransRequest',
  'pid',
);

export interface PetgodTransResponse extends Message, Optional<'petgod' | 'hero'> {
  actionResult?: ActionResult;
  petgod?: PetgodValue;
  hero?: HeroPetgodValue;
}
export const PetgodTransResponse = /* @__PURE__ */ messageClass<PetgodTransResponse>(
  'com.data.vo.stone.PetgodTransResponse',
  '!actionResult@ petgod@ hero@',
  () => [ActionResult, PetgodValue, HeroPetgodValue],
);

/**
 * As with artifacts, pid is a single number and upstarPids a list, which may hold no entries.
 */
export interface PetgodUpStarRequest extends Message, Optional<'pid'> {
  pid: number;
  upstarPids: number[];
}
export const PetgodUpStarRequest = /* @__PURE__ */ messageClass<PetgodUpStarRequest>(
  'com.data.vo.stone.PetgodUpStarRequest',
  'pid *upstarPids',
);

export interface PetgodUpStarResponse extends Message, Optional<'petgod' | 'hero'> {
  actionResult?: ActionResult;
  petgod?: PetgodValue;
  hero?: HeroPetgodValue;
}
export const PetgodUpStarResponse = /* @__PURE__ */ messageClass<PetgodUpStarResponse>(
  'com.data.vo.stone.PetgodUpStarResponse',
  '!actionResult@ petgod@ hero@',
  () => [ActionResult, PetgodValue, HeroPetgodValue],
);

/**
 * Matches ArtifactValue except that petgodId replaces artifactId, so code that reads only the
 * shared fields can serve both.
 */
export interface PetgodValue extends Message, Optional<'pid' | 'petgodId' | 'heroPid' | 'level' | 'refineLevel' | 'star' | 'trans' | 'attack' | 'hp' | 'pdef' | 'mdef' | 'attr' | 'num'> {
  pid: number;
  petgodId: number;
  heroPid: number;
  level: number;
  refineLevel: number;
  star: number;
  trans: number;
  attack: number;
  hp: number;
  pdef: number;
  mdef: number;
  attr?: string;
  num: number;
}
export const PetgodValue = /* @__PURE__ */ messageClass<PetgodValue>(
  'com.data.vo.stone.PetgodValue',
  'pid petgodId heroPid level refineLevel star trans attack hp pdef mdef attr$ num',
);

/**
 * The one response in this module without an actionResult, so code that checks the result of each
 * response must not expect it here.
 */
export interface PushStoneResponse extends Message {
  stoneList: StoneValue[];
}
export const PushStoneResponse = /* @__PURE__ */ messageClass<PushStoneResponse>(
  'com.data.vo.stone.PushStoneResponse',
  '*stoneList@',
  () => [StoneValue],
);

/**
 * Lists StoneValue, the kind with text attributes; StoneNewInfoResponse lists StoneNewValue
 * instead, and the two are not interchangeable.
 */
export interface StoneListResponse extends Message, Optional<'maxNum'> {
  actionResult?: ActionResult;
  maxNum: number;
  values: StoneValue[];
}
export const StoneListResponse = /* @__PURE__ */ messageClass<StoneListResponse>(
  'com.data.vo.stone.StoneListResponse',
  '!actionResult@ maxNum *values@',
  () => [ActionResult, StoneValue],
);

export interface StoneNewInfoResponse extends Message {
  actionResult?: ActionResult;
  stones: StoneNewValue[];
}
export const StoneNewInfoResponse = /* @__PURE__ */ messageClass<StoneNewInfoResponse>(
  'com.data.vo.stone.StoneNewInfoResponse',
  '!actionResult@ *stones@',
  () => [ActionResult, StoneNewValue],
);

export interface StoneNewLevelupRequest extends Message, Optional<'pid' | 'num'> {
  pid: number;
  num: number;
}
export const StoneNewLevelupRequest = /* @__PURE__ */ messageClass<StoneNewLevelupRequest>(
  'com.data.vo.stone.StoneNewLevelupRequest',
  'pid num',
);

/**
 * Pairs the new kind of stone with HeroStoneValue, the only one of the hero values that has the
 * rates.
 */
export interface StoneNewLevelupResponse extends Message, Optional<'stone' | 'hero'> {
  actionResult?: ActionResult;
  stone?: StoneNewValue;
  hero?: HeroStoneValue;
}
export const StoneNewLevelupResponse = /* @__PURE__ */ messageClass<StoneNewLevelupResponse>(
  'com.data.vo.stone.StoneNewLevelupResponse',
  '!actionResult@ stone@ hero@',
  () => [ActionResult, StoneNewValue, HeroStoneValue],
);

/**
 * Compared with ArtifactValue it lacks refineLevel, star and trans and adds pos at the end.
 */
export interface StoneNewValue extends Message, Optional<'pid' | 'stoneId' | 'heroPid' | 'level' | 'attack' | 'hp' | 'pdef' | 'mdef' | 'attr' | 'num' | 'pos'> {
  pid: number;
  stoneId: number;
  heroPid: number;
  level: number;
  attack: number;
  hp: number;
  pdef: number;
  mdef: number;
  attr?: string;
  num: number;
  pos: number;
}
export const StoneNewValue = /* @__PURE__ */ messageClass<StoneNewValue>(
  'com.data.vo.stone.StoneNewValue',
  'pid stoneId heroPid level attack hp pdef mdef attr$ num pos',
);

/**
 * Has no attack, hp, pdef or mdef of its own: the attributes come as three texts, each of which
 * may be undefined.
 */
export interface StoneValue extends Message, Optional<'pid' | 'stoneId' | 'heroPid' | 'level' | 'mainAttr' | 'washAttr' | 'curWashAttr' | 'num'> {
  pid: number;
  stoneId: number;
  heroPid: number;
  level: number;
  mainAttr?: string;
  washAttr?: string;
  curWashAttr?: string;
  num: number;
}
export const StoneValue = /* @__PURE__ */ messageClass<StoneValue>(
  'com.data.vo.stone.StoneValue',
  'pid stoneId heroPid level mainAttr$ washAttr$ curWashAttr$ num',
);

export interface TreasureInfoResponse extends Message {
  actionResult?: ActionResult;
  treasures: TreasureValue[];
}
/**
 * treasures takes TreasureValue, declared near the end of this module; the function puts off
 * looking it up until the const exists.
 */
export const TreasureInfoResponse = /* @__PURE__ */ messageClass<TreasureInfoResponse>(
  'com.data.vo.stone.TreasureInfoResponse',
  '!actionResult@ *treasures@',
  () => [ActionResult, TreasureValue],
);

export interface TreasureLevelupRequest extends Message, Optional<'pid' | 'num'> {
  pid: number;
  num: number;
}
export const TreasureLevelupRequest = /* @__PURE__ */ messageClass<TreasureLevelupRequest>(
  'com.data.vo.stone.TreasureLevelupRequest',
  'pid num',
);

export interface TreasureLevelupResponse extends Message, Optional<'treasure' | 'hero'> {
  actionResult?: ActionResult;
  treasure?: TreasureValue;
  hero?: HeroTreasureValue;
}
/**
 * Pairs treasure with TreasureValue and hero with HeroTreasureValue, the one hero value that has
 * awakeskillId instead of attr.
 */
export const TreasureLevelupResponse = /* @__PURE__ */ messageClass<TreasureLevelupResponse>(
  'com.data.vo.stone.TreasureLevelupResponse',
  '!actionResult@ treasure@ hero@',
  () => [ActionResult, TreasureValue, HeroTreasureValue],
);

/**
 * Has the fields of StoneNewValue without attr, and treasureId for stoneId, so it holds numbers
 * only.
 */
export interface TreasureValue extends Message, Optional<'pid' | 'treasureId' | 'heroPid' | 'level' | 'attack' | 'hp' | 'pdef' | 'mdef' | 'num' | 'pos'> {
  pid: number;
  treasureId: number;
  heroPid: number;
  level: number;
  attack: number;
  hp: number;
  pdef: number;
  mdef: number;
  num: number;
  pos: number;
}
export const TreasureValue = /* @__PURE__ */ messageClass<TreasureValue>(
  'com.data.vo.stone.TreasureValue',
  'pid treasureId heroPid level attack hp pdef mdef num pos',
);
