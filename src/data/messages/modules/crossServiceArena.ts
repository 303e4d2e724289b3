// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

/**
 * boxId is named in Optional yet typed as a plain number. An optional number declared this way
 * keeps a type without undefined, so the compiler does not prompt a reader to handle a request
 * that left it out.
 */
export interface CrossArenaBoxRequest extends Message, Optional<'boxId'> {
  boxId: number;
}
export const CrossArenaBoxRequest = /* @__PURE__ */ messageClass<CrossArenaBoxRequest>(
  'com.modules.crossServiceArena.data.vo.CrossArenaBoxRequest',
  'boxId',
);

/**
 * actionResult carries ? although the schema marks it with !, so strict code must check it before
 * use. values has no ?, so by its type it can be looped over without a check.
 */
export interface CrossArenaBoxResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
/**
 * Two @ fields need two classes, listed in the same order as in the string: actionResult pairs
 * with ActionResult, and the repeated field *values@ with ResourceValue. Reordering one side alone
 * would break that pairing.
 */
export const CrossArenaBoxResponse = /* @__PURE__ */ messageClass<CrossArenaBoxResponse>(
  'com.modules.crossServiceArena.data.vo.CrossArenaBoxResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface CrossArenaBuyRequest extends Message {
  buyNum: number;
}
export const CrossArenaBuyRequest = /* @__PURE__ */ messageClass<CrossArenaBuyRequest>(
  'com.modules.crossServiceArena.data.vo.CrossArenaBuyRequest',
  '!buyNum',
);

export interface CrossArenaBuyResponse extends Message, Optional<'bnum'> {
  actionResult?: ActionResult;
  bnum: number;
  values: ResourceValue[];
}
/**
 * bnum stands between the two @ fields but has no @ itself, so it takes no place in the class
 * list: three fields, two classes.
 */
export const CrossArenaBuyResponse = /* @__PURE__ */ messageClass<CrossArenaBuyResponse>(
  'com.modules.crossServiceArena.data.vo.CrossArenaBuyResponse',
  '!actionResult@ bnum *values@',
  () => [ActionResult, ResourceValue],
);

export interface CrossArenaFightRequest extends Message, Optional<'cpid' | 'ppid' | 'token'> {
  playerArenaId: number;
  type: number;
  cpid?: string;
  ppid?: string;
  token?: string;
}
export const CrossArenaFightRequest = /* @__PURE__ */ messageClass<CrossArenaFightRequest>(
  'com.modules.crossServiceArena.data.vo.CrossArenaFightRequest',
  '!playerArenaId !type cpid$ ppid$ token$',
);

export interface CrossArenaFightResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const CrossArenaFightResponse = /* @__PURE__ */ messageClass<CrossArenaFightResponse>(
  'com.modules.crossServiceArena.data.vo.CrossArenaFightResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * Nested data comes in two forms here: dailyBox and fightList are arrays, while mineInfo is a
 * single message that may be absent and needs a check before its fields are read.
 */
export interface CrossArenaInfoResponse extends Message, Optional<'openState' | 'boxPro' | 'fightNumFree' | 'remainBuyNum' | 'mineInfo'> {
  actionResult?: ActionResult;
  openState: number;
  boxPro: number;
  fightNumFree: number;
  remainBuyNum: number;
  dailyBox: DailyBox[];
  fightList: CrossArenaValue[];
  mineInfo?: CrossArenaValue;
}
/**
 * CrossArenaValue is listed twice because the list follows the @ fields and does not merge
 * duplicates: actionResult, dailyBox, fightList and mineInfo give four entries. The arrow function
 * matters too: DailyBox and CrossArenaValue are constants declared further down, so building the
 * array while the module loads would throw a ReferenceError.
 */
export const CrossArenaInfoResponse = /* @__PURE__ */ messageClass<CrossArenaInfoResponse>(
  'com.modules.crossServiceArena.data.vo.CrossArenaInfoResponse',
  '!actionResult@ openState boxPro fightNumFree remainBuyNum *dailyBox@ *fightList@ mineInfo@',
  () => [ActionResult, DailyBox, CrossArenaValue, CrossArenaValue],
);

export interface CrossArenaRankResponse extends Message, Optional<'mineInfo'> {
  actionResult?: ActionResult;
  mineInfo?: CrossArenaValue;
  rankInfo: CrossArenaValue[];
}
export const CrossArenaRankResponse = /* @__PURE__ */ messageClass<CrossArenaRankResponse>(
  'com.modules.crossServiceArena.data.vo.CrossArenaRankResponse',
  '!actionResult@ mineInfo@ *rankInfo@',
  () => [ActionResult, CrossArenaValue, CrossArenaValue],
);

/**
 * Entry type of CrossArenaRecordResponse.record. Its key is nickName with a capital N, while
 * CrossArenaValue has nickname, so code that handles both has to map the two spellings.
 */
export interface CrossArenaRecord extends Message, Optional<'fightTime' | 'win' | 'battleKey' | 'charge' | 'nickName' | 'arenaId' | 'characterId' | 'level' | 'fashionId' | 'serverId'> {
  fightTime: number;
  win: number;
  battleKey?: string;
  charge: number;
  nickName?: string;
  arenaId: number;
  characterId: number;
  level: number;
  fashionId: number;
  serverId: number;
}
export const CrossArenaRecord = /* @__PURE__ */ messageClass<CrossArenaRecord>(
  'com.modules.crossServiceArena.data.vo.CrossArenaRecord',
  'fightTime win battleKey$ charge nickName$ arenaId characterId level fashionId serverId',
);

export interface CrossArenaRecordResponse extends Message {
  actionResult?: ActionResult;
  record: CrossArenaRecord[];
}
export const CrossArenaRecordResponse = /* @__PURE__ */ messageClass<CrossArenaRecordResponse>(
  'com.modules.crossServiceArena.data.vo.CrossArenaRecordResponse',
  '!actionResult@ *record@',
  () => [ActionResult, CrossArenaRecord],
);

/**
 * One shape serves fightList, mineInfo and rankInfo, so a field added or changed here reaches both
 * CrossArenaInfoResponse and CrossArenaRankResponse. All of its fields are optional.
 */
export interface CrossArenaValue extends Message, Optional<'arenaId' | 'type' | 'characterId' | 'nickname' | 'level' | 'fashionId' | 'sex' | 'rank' | 'rankTop' | 'heros' | 'heroPids' | 'battleNum' | 'familyName' | 'points' | 'lastPoints' | 'state' | 'serverId' | 'isWors' | 'worsNum'> {
  arenaId: number;
  type: number;
  characterId: number;
  nickname?: string;
  level: number;
  fashionId: number;
  sex: number;
  rank: number;
  rankTop: number;
  heros?: string;
  heroPids?: string;
  /**
   * The one number in this interface declared with ?, matching the # mark in the schema, which the
   * other numbers lack. Code reading it has to allow for undefined.
   */
  battleNum?: number;
  familyName?: string;
  points: number;
  lastPoints: number;
  state: number;
  serverId: number;
  isWors: number;
  worsNum: number;
}
export const CrossArenaValue = /* @__PURE__ */ messageClass<CrossArenaValue>(
  'com.modules.crossServiceArena.data.vo.CrossArenaValue',
  'arenaId type characterId nickname$ level fashionId sex rank rankTop heros$ heroPids$ battleNum# familyName$ points lastPoints state serverId isWors worsNum',
);

export interface CrossArenaWorsRequest extends Message, Optional<'arenaPid'> {
  arenaPid: number;
}
export const CrossArenaWorsRequest = /* @__PURE__ */ messageClass<CrossArenaWorsRequest>(
  'com.modules.crossServiceArena.data.vo.CrossArenaWorsRequest',
  'arenaPid',
);

export interface CrossArenaWorsResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const CrossArenaWorsResponse = /* @__PURE__ */ messageClass<CrossArenaWorsResponse>(
  'com.modules.crossServiceArena.data.vo.CrossArenaWorsResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * Entry type of CrossArenaInfoResponse.dailyBox. It has no actionResult of its own, since the
 * enclosing response carries the outcome.
 */
export interface DailyBox extends Message, Optional<'boxId' | 'boxState'> {
  boxId: number;
  boxState: number;
}
export const DailyBox = /* @__PURE__ */ messageClass<DailyBox>(
  'com.modules.crossServiceArena.data.vo.DailyBox',
  'boxId boxState',
);
