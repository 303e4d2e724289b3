// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

/**
 * Declares the newMine messages for viewing, choosing, mining and attacking veins and for
 * collecting their rewards. GetVeinInfoResponse gives the full picture: counters, an optional
 * MineVeinInfo and a list of ShowVeinInfo. The other responses each return a part of it or the
 * outcome of one action, so a client can update its copy piece by piece. A vein is identified by
 * veinPid, which the attack request requires and both vein records always declare as required.
 */
export interface AttackVeinRequest extends Message, Optional<'token'> {
  veinPid: number;
  cpid?: string;
  token?: string;
}
export const AttackVeinRequest = /* @__PURE__ */ messageClass<AttackVeinRequest>(
  'com.modules.newMine.data.vo.AttackVeinRequest',
  '!veinPid !cpid$ token$',
);

export interface AttackVeinResponse extends Message, Optional<'attactNum' | 'countDownTime'> {
  actionResult?: ActionResult;
  /**
   * The spelling attactNum is the real key, here and in GetVeinInfoResponse, although maxAttackNum
   * beside it there is spelled with a k.
   */
  attactNum: number;
  countDownTime: number;
  values: ResourceValue[];
}
export const AttackVeinResponse = /* @__PURE__ */ messageClass<AttackVeinResponse>(
  'com.modules.newMine.data.vo.AttackVeinResponse',
  '!actionResult@ attactNum countDownTime *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * playerId alone is required, so the name, level and family may be unset and a display has to cope
 * with that.
 */
export interface BeAttackInfo extends Message, Optional<'playerName' | 'playerLevel' | 'playerBattleNum' | 'playerFamily' | 'attackTime'> {
  playerId: number;
  playerName?: string;
  playerLevel: number;
  /**
   * A string, not a number, so comparing two of these with < would compare text: '9' sorts after
   * '10'.
   */
  playerBattleNum?: string;
  playerFamily?: string;
  attackTime: number;
}
export const BeAttackInfo = /* @__PURE__ */ messageClass<BeAttackInfo>(
  'com.modules.newMine.data.vo.BeAttackInfo',
  '!playerId playerName$ playerLevel playerBattleNum$ playerFamily$ attackTime',
);

export interface GetVeinInfoResponse extends Message, Optional<'randomVeinType' | 'miningNum' | 'maxMiningNum' | 'attactNum' | 'maxAttackNum' | 'refreshFreeNum' | 'countDownTime' | 'mineVeinInfo'> {
  actionResult?: ActionResult;
  randomVeinType: number;
  miningNum: number;
  maxMiningNum: number;
  attactNum: number;
  maxAttackNum: number;
  refreshFreeNum: number;
  countDownTime: number;
  /**
   * A single optional record, so undefined has to be handled, while showVeinInfo is a list that
   * can be empty.
   */
  mineVeinInfo?: MineVeinInfo;
  showVeinInfo: ShowVeinInfo[];
}
/**
 * MineVeinInfo and ShowVeinInfo are both declared later, so naming them outside a function would
 * throw at load. Their order follows mineVeinInfo@ and *showVeinInfo@.
 */
export const GetVeinInfoResponse = /* @__PURE__ */ messageClass<GetVeinInfoResponse>(
  'com.modules.newMine.data.vo.GetVeinInfoResponse',
  '!actionResult@ randomVeinType miningNum maxMiningNum attactNum maxAttackNum refreshFreeNum countDownTime mineVeinInfo@ *showVeinInfo@',
  () => [ActionResult, MineVeinInfo, ShowVeinInfo],
);

export interface GetVeinRewardResponse extends Message {
  actionResult?: ActionResult;
  beAttackInfo: BeAttackInfo[];
  values: ResourceValue[];
}
/**
 * Each of the two lists has its own class; ResourceValue comes last because values is the last '@'
 * entry.
 */
export const GetVeinRewardResponse = /* @__PURE__ */ messageClass<GetVeinRewardResponse>(
  'com.modules.newMine.data.vo.GetVeinRewardResponse',
  '!actionResult@ *beAttackInfo@ *values@',
  () => [ActionResult, BeAttackInfo, ResourceValue],
);

/**
 * Carries the same beAttackInfo and values lists as GetVeinRewardResponse, nested one level deeper
 * in the info response.
 */
export interface MineVeinInfo extends Message, Optional<'serverId' | 'veinType' | 'remainTime'> {
  veinPos: number;
  veinPid: number;
  serverId: number;
  veinType: number;
  remainTime: number;
  beAttackInfo: BeAttackInfo[];
  values: ResourceValue[];
}
export const MineVeinInfo = /* @__PURE__ */ messageClass<MineVeinInfo>(
  'com.modules.newMine.data.vo.MineVeinInfo',
  '!veinPos !veinPid serverId veinType remainTime *beAttackInfo@ *values@',
  () => [BeAttackInfo, ResourceValue],
);

/**
 * veinType is optional beside the required miningType, so a request without it is still well
 * formed.
 */
export interface MiningVeinsRequest extends Message, Optional<'veinType'> {
  miningType: number;
  veinType: number;
}
export const MiningVeinsRequest = /* @__PURE__ */ messageClass<MiningVeinsRequest>(
  'com.modules.newMine.data.vo.MiningVeinsRequest',
  '!miningType veinType',
);

export interface MiningVeinsResponse extends Message, Optional<'miningNum'> {
  actionResult?: ActionResult;
  miningNum: number;
}
export const MiningVeinsResponse = /* @__PURE__ */ messageClass<MiningVeinsResponse>(
  'com.modules.newMine.data.vo.MiningVeinsResponse',
  '!actionResult@ miningNum',
  () => [ActionResult],
);

export interface RandomSelectVeinResponse extends Message, Optional<'veinType'> {
  actionResult?: ActionResult;
  veinType: number;
}
export const RandomSelectVeinResponse = /* @__PURE__ */ messageClass<RandomSelectVeinResponse>(
  'com.modules.newMine.data.vo.RandomSelectVeinResponse',
  '!actionResult@ veinType',
  () => [ActionResult],
);

/**
 * showVeinInfo has the same name and record type as in GetVeinInfoResponse, so this list can take
 * the place of the one received there.
 */
export interface RefreshVeinResponse extends Message {
  actionResult?: ActionResult;
  showVeinInfo: ShowVeinInfo[];
}
export const RefreshVeinResponse = /* @__PURE__ */ messageClass<RefreshVeinResponse>(
  'com.modules.newMine.data.vo.RefreshVeinResponse',
  '!actionResult@ *showVeinInfo@',
  () => [ActionResult, ShowVeinInfo],
);

/**
 * Keeps veinPid and playerId apart: the first is required and the second optional, so veinPid is
 * the one to rely on as a key.
 */
export interface ShowVeinInfo extends Message, Optional<'serverId' | 'playerId' | 'playerName' | 'playerLevel' | 'playerBattleNum' | 'playerFamily' | 'veinType' | 'attackState'> {
  veinPos: number;
  veinPid: number;
  serverId: number;
  playerId: number;
  playerName?: string;
  playerLevel: number;
  playerBattleNum?: string;
  playerFamily?: string;
  veinType: number;
  attackState: number;
}
export const ShowVeinInfo = /* @__PURE__ */ messageClass<ShowVeinInfo>(
  'com.modules.newMine.data.vo.ShowVeinInfo',
  '!veinPos !veinPid serverId playerId playerName$ playerLevel playerBattleNum$ playerFamily$ veinType attackState',
);
