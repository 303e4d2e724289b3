// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

/**
 * Nested in two parents, GetArrayRewardResponse and MineArrayInfo, so a change here affects both.
 * playerId is the one field marked with !.
 */
export interface ArrayBeAttackInfo extends Message, Optional<'playerName' | 'playerLevel' | 'playerBattleNum' | 'playerFamily' | 'attackTime'> {
  playerId: number;
  playerName?: string;
  playerLevel: number;
  /**
   * A string here and in ShowArrayInfo, whereas battleNum in CrossArenaValue is a number. Convert
   * it before comparing or adding.
   */
  playerBattleNum?: string;
  playerFamily?: string;
  attackTime: number;
  values: ResourceValue[];
}
export const ArrayBeAttackInfo = /* @__PURE__ */ messageClass<ArrayBeAttackInfo>(
  'com.modules.granary.data.vo.ArrayBeAttackInfo',
  '!playerId playerName$ playerLevel playerBattleNum$ playerFamily$ attackTime *values@',
  () => [ResourceValue],
);

export interface AttackArrayRequest extends Message {
  arrayPid: number;
}
export const AttackArrayRequest = /* @__PURE__ */ messageClass<AttackArrayRequest>(
  'com.modules.granary.data.vo.AttackArrayRequest',
  '!arrayPid',
);

export interface AttackArrayResponse extends Message, Optional<'attactNum' | 'countDownTime'> {
  actionResult?: ActionResult;
  /**
   * The spelling attactNum is the key in the interface, the Optional list and the schema string,
   * and in GetArrayInfoResponse too. The three places have to agree for a read to find the value.
   */
  attactNum: number;
  countDownTime: number;
  values: ResourceValue[];
}
export const AttackArrayResponse = /* @__PURE__ */ messageClass<AttackArrayResponse>(
  'com.modules.granary.data.vo.AttackArrayResponse',
  '!actionResult@ attactNum countDownTime *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * mineArrayInfo is a single optional message and showArrayInfo a list of another type:
 * MineArrayInfo has remainTime and nested arrays, while ShowArrayInfo has the player fields
 * instead.
 */
export interface GetArrayInfoResponse extends Message, Optional<'randomArrayType' | 'makingNum' | 'maxmakingNum' | 'attactNum' | 'maxAttackNum' | 'countDownTime' | 'mineArrayInfo'> {
  actionResult?: ActionResult;
  randomArrayType: number;
  makingNum: number;
  maxmakingNum: number;
  attactNum: number;
  maxAttackNum: number;
  countDownTime: number;
  mineArrayInfo?: MineArrayInfo;
  showArrayInfo: ShowArrayInfo[];
}
/**
 * Nesting runs several levels deep: this reply holds MineArrayInfo, which holds ArrayBeAttackInfo,
 * which holds ResourceValue. A class lists just its direct children, here three classes for three
 * @ fields.
 */
export const GetArrayInfoResponse = /* @__PURE__ */ messageClass<GetArrayInfoResponse>(
  'com.modules.granary.data.vo.GetArrayInfoResponse',
  '!actionResult@ randomArrayType makingNum maxmakingNum attactNum maxAttackNum countDownTime mineArrayInfo@ *showArrayInfo@',
  () => [ActionResult, MineArrayInfo, ShowArrayInfo],
);

/**
 * Resources appear at two levels: values on the reply and values inside an arrayBeAttackInfo
 * entry. The types do not say whether the two overlap, so do not add them together on assumption.
 */
export interface GetArrayRewardResponse extends Message {
  actionResult?: ActionResult;
  arrayBeAttackInfo: ArrayBeAttackInfo[];
  values: ResourceValue[];
}
export const GetArrayRewardResponse = /* @__PURE__ */ messageClass<GetArrayRewardResponse>(
  'com.modules.granary.data.vo.GetArrayRewardResponse',
  '!actionResult@ *arrayBeAttackInfo@ *values@',
  () => [ActionResult, ArrayBeAttackInfo, ResourceValue],
);

/**
 * makingType is required and arrayType optional. The schema does not state when arrayType may be
 * left out, so the sender has to know.
 */
export interface MakeArrayRequest extends Message, Optional<'arrayType'> {
  makingType: number;
  arrayType: number;
}
export const MakeArrayRequest = /* @__PURE__ */ messageClass<MakeArrayRequest>(
  'com.modules.granary.data.vo.MakeArrayRequest',
  '!makingType arrayType',
);

export interface MakeArrayResponse extends Message, Optional<'makingNum'> {
  actionResult?: ActionResult;
  makingNum: number;
}
export const MakeArrayResponse = /* @__PURE__ */ messageClass<MakeArrayResponse>(
  'com.modules.granary.data.vo.MakeArrayResponse',
  '!actionResult@ makingNum',
  () => [ActionResult],
);

export interface MineArrayInfo extends Message, Optional<'serverId' | 'arrayType' | 'remainTime' | 'arrayState' | 'arrayStateTime'> {
  arrayPos: number;
  arrayPid: number;
  serverId: number;
  arrayType: number;
  remainTime: number;
  arrayState: number;
  arrayStateTime: number;
  arrayBeAttackInfo: ArrayBeAttackInfo[];
  values: ResourceValue[];
}
/**
 * A nested message without an actionResult, so the class list starts directly with
 * ArrayBeAttackInfo. It matches the two @ fields at the end of the string, in that order.
 */
export const MineArrayInfo = /* @__PURE__ */ messageClass<MineArrayInfo>(
  'com.modules.granary.data.vo.MineArrayInfo',
  '!arrayPos !arrayPid serverId arrayType remainTime arrayState arrayStateTime *arrayBeAttackInfo@ *values@',
  () => [ArrayBeAttackInfo, ResourceValue],
);

/**
 * Shares time, arrayType and logType with ShowMakeArrayLog, but has attackName and values in place
 * of makeCid, makeName and makeLevel.
 */
export interface MineMakeArrayLog extends Message, Optional<'arrayType' | 'logType' | 'attackName'> {
  time: number;
  arrayType: number;
  logType: number;
  attackName?: string;
  values: ResourceValue[];
}
export const MineMakeArrayLog = /* @__PURE__ */ messageClass<MineMakeArrayLog>(
  'com.modules.granary.data.vo.MineMakeArrayLog',
  '!time arrayType logType attackName$ *values@',
  () => [ResourceValue],
);

/**
 * Returns showArrayInfo alone, so mineArrayInfo and the counters of GetArrayInfoResponse are not
 * refreshed by it.
 */
export interface RefreshArrayResponse extends Message {
  actionResult?: ActionResult;
  showArrayInfo: ShowArrayInfo[];
}
export const RefreshArrayResponse = /* @__PURE__ */ messageClass<RefreshArrayResponse>(
  'com.modules.granary.data.vo.RefreshArrayResponse',
  '!actionResult@ *showArrayInfo@',
  () => [ActionResult, ShowArrayInfo],
);

export interface ShowArrayInfo extends Message, Optional<'serverId' | 'playerId' | 'playerName' | 'playerLevel' | 'playerBattleNum' | 'playerFamily' | 'arrayType' | 'attackState' | 'arrayState' | 'arrayStateTime'> {
  arrayPos: number;
  arrayPid: number;
  serverId: number;
  playerId: number;
  playerName?: string;
  playerLevel: number;
  playerBattleNum?: string;
  playerFamily?: string;
  arrayType: number;
  attackState: number;
  arrayState: number;
  arrayStateTime: number;
}
/**
 * No field has an @ mark, so messageClass gets no third argument. Adding a message-typed field to
 * the schema would call for a class list as well.
 */
export const ShowArrayInfo = /* @__PURE__ */ messageClass<ShowArrayInfo>(
  'com.modules.granary.data.vo.ShowArrayInfo',
  '!arrayPos !arrayPid serverId playerId playerName$ playerLevel playerBattleNum$ playerFamily$ arrayType attackState arrayState arrayStateTime',
);

export interface ShowMakeArrayLog extends Message, Optional<'makeCid' | 'makeName' | 'makeLevel' | 'arrayType' | 'logType'> {
  time: number;
  makeCid: number;
  makeName?: string;
  makeLevel: number;
  arrayType: number;
  logType: number;
}
export const ShowMakeArrayLog = /* @__PURE__ */ messageClass<ShowMakeArrayLog>(
  'com.modules.granary.data.vo.ShowMakeArrayLog',
  '!time makeCid makeName$ makeLevel arrayType logType',
);

/**
 * The two logs arrive as separate arrays with different entry types. Showing them as one list
 * means merging them by time, which is required in both entry types.
 */
export interface ViewArrayLogResponse extends Message {
  actionResult?: ActionResult;
  showMakeArrayLog: ShowMakeArrayLog[];
  mineMakeArrayLog: MineMakeArrayLog[];
}
/**
 * The order of the two log classes matters: their entries share several field names, so a swap
 * could go unnoticed until makeName or attackName is read.
 */
export const ViewArrayLogResponse = /* @__PURE__ */ messageClass<ViewArrayLogResponse>(
  'com.modules.granary.data.vo.ViewArrayLogResponse',
  '!actionResult@ *showMakeArrayLog@ *mineMakeArrayLog@',
  () => [ActionResult, ShowMakeArrayLog, MineMakeArrayLog],
);
