// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

/**
 * BattleCourseValue uses this shape for both of its update lists, so a change to a field here
 * affects killerUpdate and beKillerUpdate alike.
 */
export interface BattleActionValue extends Message, Optional<'serverId' | 'characterId' | 'heroId' | 'heroPos' | 'action' | 'rageChange' | 'hpChange' | 'buff' | 'isCrit' | 'isHitBack' | 'isDodge' | 'isBlock' | 'isDie' | 'isReduce' | 'curRage' | 'curHp'> {
  serverId: number;
  characterId: number;
  heroId: number;
  heroPos: number;
  action: number;
  rageChange: number;
  /**
   * hpChange and curHp are the two # entries. The reader takes them with wholeNumber() instead of
   * int32(), and they may be undefined, so a missing value has to be told apart from a change of
   * 0.
   */
  hpChange?: number;
  buff?: string;
  /**
   * The is... fields from here to isReduce are strings, not booleans. Any non-empty string is
   * truthy in JavaScript, even "0" or "false", so test the content and not just the presence.
   */
  isCrit?: string;
  isHitBack?: string;
  isDodge?: string;
  isBlock?: string;
  isDie?: string;
  isReduce?: string;
  curRage: number;
  curHp?: number;
}
/**
 * Descriptor and reader describe the same sixteen fields and have to agree. A field's position is
 * its number, and its case label is number * 8 plus the wire type, 0 for numbers and 2 for
 * strings. No entry has an @, so the empty class list just holds the third argument's place ahead
 * of the reader.
 */
export const BattleActionValue = /* @__PURE__ */ messageClass<BattleActionValue>(
  'com.modules.battle.data.vo.BattleActionValue',
  'serverId characterId heroId heroPos action rageChange hpChange# buff$ isCrit$ isHitBack$ isDodge$ isBlock$ isDie$ isReduce$ curRage curHp#',
  () => [],
  (message, tag, input) => {
    // Each branch has to consume exactly the one value that follows its tag. Reading too little or
    // too much would leave the input in the middle of a value, and the next tag would be garbage.
    // Returning true reports that the value was consumed.
    switch (tag) {
      // First entry, numeric: 1 * 8 + 0 = 8.
      case 8:
        message.serverId = input.int32();
        return true;
      case 16:
        message.characterId = input.int32();
        return true;
      case 24:
        message.heroId = input.int32();
        return true;
      case 32:
        message.heroPos = input.int32();
        return true;
      case 40:
        message.action = input.int32();
        return true;
      case 48:
        message.rageChange = input.int32();
        return true;
      // Seventh entry, numeric: 7 * 8 + 0 = 56. A # entry shares wire type 0 with the plain
      // numbers, so only the read method differs.
      case 56:
        message.hpChange = input.wholeNumber();
        return true;
      // Eighth entry, string: 8 * 8 + 2 = 66. The label rises by 10 instead of 8 because the wire
      // type changes from 0 to 2 at this point.
      case 66:
        message.buff = input.string();
        return true;
      case 74:
        message.isCrit = input.string();
        return true;
      case 82:
        message.isHitBack = input.string();
        return true;
      case 90:
        message.isDodge = input.string();
        return true;
      case 98:
        message.isBlock = input.string();
        return true;
      case 106:
        message.isDie = input.string();
        return true;
      case 114:
        message.isReduce = input.string();
        return true;
      // Fifteenth entry, back to a number: 15 * 8 + 0 = 120, just 6 above the label of isReduce.
      case 120:
        message.curRage = input.int32();
        return true;
      // Sixteenth entry: 16 * 8 + 0 = 128. This is the first label that no longer fits in one
      // varint byte, so the tag has to be decoded in full before it is compared here.
      case 128:
        message.curHp = input.wholeNumber();
        return true;
      // Nothing has been read from the input on this path, so the value is still waiting for the
      // caller. A known field with another wire type lands here too: buff sent as a number would
      // arrive as 8 * 8 + 0 = 64, which matches no case.
      default:
        return false;
    }
  },
);

/**
 * The oper, atk and target prefixes keep three sets of ids apart. They are all plain numbers, so
 * the type checker cannot notice when one is assigned to another.
 */
export interface BattleCourseValue extends Message, Optional<'index' | 'operServerId' | 'operCharacterId' | 'atkHeroId' | 'atkHeroPos' | 'atkHeroNormalSkill' | 'atkHeroRageSkill' | 'atkHeroAwakeSkill' | 'targetServerId' | 'targetCharacterId' | 'targetHeroId' | 'targetHeroPos' | 'action'> {
  index: number;
  operServerId: number;
  operCharacterId: number;
  atkHeroId: number;
  atkHeroPos: number;
  atkHeroNormalSkill: number;
  atkHeroRageSkill: number;
  atkHeroAwakeSkill: number;
  targetServerId: number;
  targetCharacterId: number;
  targetHeroId: number;
  targetHeroPos: number;
  action: number;
  /**
   * killerUpdate and beKillerUpdate have the same element type, so only their position in the
   * message tells the two lists apart.
   */
  killerUpdate: BattleActionValue[];
  beKillerUpdate: BattleActionValue[];
}
/**
 * BattleActionValue appears twice because each @ entry takes its own slot, even when two entries
 * share a class. The reader covers just the thirteen numeric entries; the two lists at the end
 * depend on the descriptor and this class list.
 */
export const BattleCourseValue = /* @__PURE__ */ messageClass<BattleCourseValue>(
  'com.modules.battle.data.vo.BattleCourseValue',
  'index operServerId operCharacterId atkHeroId atkHeroPos atkHeroNormalSkill atkHeroRageSkill atkHeroAwakeSkill targetServerId targetCharacterId targetHeroId targetHeroPos action *killerUpdate@ *beKillerUpdate@',
  () => [BattleActionValue, BattleActionValue],
  (message, tag, input) => {
    // The labels climb evenly by 8, from 8 for index to 104 for action, because these thirteen
    // entries are all numbers with wire type 0.
    switch (tag) {
      case 8:
        message.index = input.int32();
        return true;
      case 16:
        message.operServerId = input.int32();
        return true;
      case 24:
        message.operCharacterId = input.int32();
        return true;
      case 32:
        message.atkHeroId = input.int32();
        return true;
      case 40:
        message.atkHeroPos = input.int32();
        return true;
      case 48:
        message.atkHeroNormalSkill = input.int32();
        return true;
      case 56:
        message.atkHeroRageSkill = input.int32();
        return true;
      case 64:
        message.atkHeroAwakeSkill = input.int32();
        return true;
      case 72:
        message.targetServerId = input.int32();
        return true;
      case 80:
        message.targetCharacterId = input.int32();
        return true;
      case 88:
        message.targetHeroId = input.int32();
        return true;
      case 96:
        message.targetHeroPos = input.int32();
        return true;
      case 104:
        message.action = input.int32();
        return true;
      // The nested lists come through here: killerUpdate is entry 14, so its tag is 14 * 8 + 2 =
      // 114, and beKillerUpdate is entry 15 with 122. False leaves their bytes unread for the
      // caller to decode.
      default:
        return false;
    }
  },
);

export interface BattleHeroAttributeValue extends Message, Optional<'normalskillId' | 'rageskillId' | 'awakeSkillId' | 'rage' | 'hp' | 'buff' | 'status' | 'pattack' | 'mattack' | 'pdef' | 'mdef' | 'speed' | 'hitRate' | 'dodgeRate' | 'critRate' | 'resistcritRate' | 'blockRate' | 'resistblockRate' | 'battleNum' | 'timelineNum' | 'actionNum' | 'dir' | 'hurt' | 'beHurt' | 'treat' | 'beTreat' | 'attrAdd' | 'sex' | 'race'> {
  /**
   * The three skill ids are strings here, while BattleCourseValue and PlayerOperateRequest carry
   * skill ids as numbers. Convert before comparing, since "5" === 5 is false.
   */
  normalskillId?: string;
  rageskillId?: string;
  awakeSkillId?: string;
  rage: number;
  hp?: number;
  buff?: string;
  status: number;
  pattack?: number;
  mattack?: number;
  pdef?: number;
  mdef?: number;
  speed: number;
  hitRate: number;
  dodgeRate: number;
  critRate: number;
  resistcritRate: number;
  blockRate: number;
  resistblockRate: number;
  battleNum?: number;
  timelineNum: number;
  actionNum: number;
  dir: number;
  hurt?: number;
  beHurt?: number;
  treat?: number;
  beTreat?: number;
  attrAdd?: string;
  sex: number;
  race: number;
}
/**
 * Twenty-nine entries and no @, so neither a class list nor a reader is passed. Numbers with # may
 * be undefined, while those without it, such as speed and hitRate, are typed as present.
 */
export const BattleHeroAttributeValue = /* @__PURE__ */ messageClass<BattleHeroAttributeValue>(
  'com.modules.battle.data.vo.BattleHeroAttributeValue',
  'normalskillId$ rageskillId$ awakeSkillId$ rage hp# buff$ status pattack# mattack# pdef# mdef# speed hitRate dodgeRate critRate resistcritRate blockRate resistblockRate battleNum# timelineNum actionNum dir hurt# beHurt# treat# beTreat# attrAdd$ sex race',
);

export interface BattleHeroValue extends Message, Optional<'serverId' | 'characterId' | 'upPos' | 'heroId' | 'level' | 'reliveLevel' | 'qualifications' | 'quality' | 'fashionId' | 'maxHp' | 'remainHp' | 'defaultRage' | 'heroName' | 'attr'> {
  serverId: number;
  characterId: number;
  upPos: number;
  heroId: number;
  level: number;
  reliveLevel: number;
  qualifications: number;
  quality: number;
  fashionId: number;
  /**
   * maxHp and remainHp may both be undefined, so a ratio of the two needs a check on each and a
   * guard against a maxHp of 0, which would give NaN or Infinity.
   */
  maxHp?: number;
  remainHp?: number;
  defaultRage: number;
  heroName?: string;
  /**
   * The attributes sit in one nested message that may be missing as a whole, so check attr itself
   * before reading anything such as attr.hp.
   */
  attr?: BattleHeroAttributeValue;
}
export const BattleHeroValue = /* @__PURE__ */ messageClass<BattleHeroValue>(
  'com.modules.battle.data.vo.BattleHeroValue',
  'serverId characterId upPos heroId level reliveLevel qualifications quality fashionId maxHp# remainHp# defaultRage heroName$ attr@',
  () => [BattleHeroAttributeValue],
);

/**
 * Most of the message comes in atk and def pairs with the same element type. Unlike many
 * responses, it has no actionResult, so it offers no status field to check before use.
 */
export interface BattleInfoResponse extends Message, Optional<'battleKey' | 'battleType' | 'battleTime' | 'battleEndTime' | 'isNpc' | 'win' | 'timelines'> {
  atkPlayers: BattleUserValue[];
  defPlayers: BattleUserValue[];
  atkHeros: BattleHeroValue[];
  defHeros: BattleHeroValue[];
  battleCourses: BattleCourseValue[];
  battleKey?: string;
  battleType: number;
  battleTime: number;
  battleEndTime: number;
  /**
   * In the descriptor a trailing ? stands for a boolean, not for an optional field; what makes a
   * field optional is the absence of !.
   */
  isNpc: boolean;
  win: number;
  timelines?: string;
  rewards: ResourceValue[];
  luckyRewards: ResourceValue[];
  atkPartners: BattleHeroValue[];
  defPartners: BattleHeroValue[];
  atkGuards: BattleHeroValue[];
  defGuards: BattleHeroValue[];
}
/**
 * Eleven @ entries need eleven classes, in entry order: two BattleUserValue, two BattleHeroValue,
 * BattleCourseValue, two ResourceValue, then four BattleHeroValue. The six entries from battleKey
 * to timelines use no slot, so rewards is the twelfth entry but takes the sixth class.
 */
export const BattleInfoResponse = /* @__PURE__ */ messageClass<BattleInfoResponse>(
  'com.modules.battle.data.vo.BattleInfoResponse',
  '*atkPlayers@ *defPlayers@ *atkHeros@ *defHeros@ *battleCourses@ battleKey$ battleType battleTime battleEndTime isNpc? win timelines$ *rewards@ *luckyRewards@ *atkPartners@ *defPartners@ *atkGuards@ *defGuards@',
  () => [BattleUserValue, BattleUserValue, BattleHeroValue, BattleHeroValue, BattleCourseValue, ResourceValue, ResourceValue, BattleHeroValue, BattleHeroValue, BattleHeroValue, BattleHeroValue],
);

export interface BattleRecordRequest extends Message, Optional<'battleKey'> {
  battleKey?: string;
}
export const BattleRecordRequest = /* @__PURE__ */ messageClass<BattleRecordRequest>(
  'com.modules.battle.data.vo.BattleRecordRequest',
  'battleKey$',
);

export interface BattleRewardRequest extends Message, Optional<'battleKey' | 'token'> {
  battleKey?: string;
  token?: string;
}
export const BattleRewardRequest = /* @__PURE__ */ messageClass<BattleRewardRequest>(
  'com.modules.battle.data.vo.BattleRewardRequest',
  'battleKey$ token$',
);

/**
 * The result is present twice in different types: win is a number and isWin is a boolean. Code
 * moved from one to the other has to change its comparison as well.
 */
export interface BattleRewardResponse extends Message, Optional<'battleKey' | 'battleType' | 'win' | 'isWin'> {
  battleKey?: string;
  battleType: number;
  win: number;
  rewards: ResourceValue[];
  luckyRewards: ResourceValue[];
  isWin: boolean;
}
/**
 * rewards and luckyRewards each take a ResourceValue slot. The repetition is needed, because a
 * single class would leave the second list without one.
 */
export const BattleRewardResponse = /* @__PURE__ */ messageClass<BattleRewardResponse>(
  'com.modules.battle.data.vo.BattleRewardResponse',
  'battleKey$ battleType win *rewards@ *luckyRewards@ isWin?',
  () => [ResourceValue, ResourceValue],
);

export interface BattleUserValue extends Message, Optional<'serverId' | 'characterId' | 'nickname' | 'level' | 'fashionId' | 'battleNum' | 'isCaptain' | 'param'> {
  serverId: number;
  characterId: number;
  nickname?: string;
  level: number;
  fashionId: number;
  battleNum?: number;
  isCaptain: boolean;
  param?: string;
}
export const BattleUserValue = /* @__PURE__ */ messageClass<BattleUserValue>(
  'com.modules.battle.data.vo.BattleUserValue',
  'serverId characterId nickname$ level fashionId battleNum# isCaptain? param$',
);

export interface HangupFloorFightRequest extends Message, Optional<'floor' | 'token' | 'cpid'> {
  floor: number;
  /**
   * The one ! entry, though it stands second; floor before it is optional. The mark belongs to a
   * single field and does not depend on its position.
   */
  difficulty: number;
  token?: string;
  cpid?: string;
}
export const HangupFloorFightRequest = /* @__PURE__ */ messageClass<HangupFloorFightRequest>(
  'com.modules.battle.data.vo.HangupFloorFightRequest',
  'floor !difficulty token$ cpid$',
);

export interface PlayerOperateRequest extends Message, Optional<'operCharacterId' | 'operTid' | 'targetTid' | 'skillId' | 'timelines' | 'token' | 'battleKey'> {
  operCharacterId: number;
  /**
   * operTid and targetTid are strings, unlike the numeric operCharacterId next to them, so the two
   * kinds of id cannot be compared directly.
   */
  operTid?: string;
  targetTid?: string;
  skillId: number;
  timelines?: string;
  token?: string;
  battleKey?: string;
}
export const PlayerOperateRequest = /* @__PURE__ */ messageClass<PlayerOperateRequest>(
  'com.modules.battle.data.vo.PlayerOperateRequest',
  'operCharacterId operTid$ targetTid$ skillId timelines$ token$ battleKey$',
);

/**
 * Carries the same list of BattleCourseValue as RepBattleCourseResponse, but with a courseType in
 * place of an actionResult.
 */
export interface PushBattleCourseResponse extends Message, Optional<'courseType'> {
  battleCourses: BattleCourseValue[];
  courseType: number;
}
export const PushBattleCourseResponse = /* @__PURE__ */ messageClass<PushBattleCourseResponse>(
  'com.modules.battle.data.vo.PushBattleCourseResponse',
  '*battleCourses@ courseType',
  () => [BattleCourseValue],
);

export interface PushPlayerOperateResponse extends Message, Optional<'serverId' | 'operCharacterId' | 'heroId' | 'pos' | 'operateType'> {
  serverId: number;
  operCharacterId: number;
  heroId: number;
  pos: number;
  operateType: number;
}
export const PushPlayerOperateResponse = /* @__PURE__ */ messageClass<PushPlayerOperateResponse>(
  'com.modules.battle.data.vo.PushPlayerOperateResponse',
  'serverId operCharacterId heroId pos operateType',
);

/**
 * battleKey and token in this order also make up RecoverBattleRequest and BattleRewardRequest. The
 * three are alike in shape, so the message name is what sets one request apart from another.
 */
export interface ReadyBattleRequest extends Message, Optional<'battleKey' | 'token'> {
  battleKey?: string;
  token?: string;
}
export const ReadyBattleRequest = /* @__PURE__ */ messageClass<ReadyBattleRequest>(
  'com.modules.battle.data.vo.ReadyBattleRequest',
  'battleKey$ token$',
);

export interface RecoverBattleRequest extends Message, Optional<'battleKey' | 'token'> {
  battleKey?: string;
  token?: string;
}
export const RecoverBattleRequest = /* @__PURE__ */ messageClass<RecoverBattleRequest>(
  'com.modules.battle.data.vo.RecoverBattleRequest',
  'battleKey$ token$',
);

/**
 * actionResult comes first and is marked !, whereas the pushed variant of this list has none. Code
 * that handles both cannot rely on it.
 */
export interface RepBattleCourseResponse extends Message {
  actionResult?: ActionResult;
  battleCourses: BattleCourseValue[];
}
export const RepBattleCourseResponse = /* @__PURE__ */ messageClass<RepBattleCourseResponse>(
  'com.modules.battle.data.vo.RepBattleCourseResponse',
  '!actionResult@ *battleCourses@',
  () => [ActionResult, BattleCourseValue],
);

export interface ReplenishBattleRequest extends Message, Optional<'repIndexs' | 'battleKey' | 'token'> {
  /**
   * A single string, not a repeated field, despite the plural name. Its length is a count of
   * characters, not of indexes.
   */
  repIndexs?: string;
  battleKey?: string;
  token?: string;
}
export const ReplenishBattleRequest = /* @__PURE__ */ messageClass<ReplenishBattleRequest>(
  'com.modules.battle.data.vo.ReplenishBattleRequest',
  'repIndexs$ battleKey$ token$',
);
