// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

/**
 * Declares the passGame messages for fighting a boss, reading its ranking and mopping up. Each
 * request requires a bossId; the fight adds waveNum and two strings. The fight response reports
 * just an ActionResult, whereas the mop-up response also returns the remaining count and
 * ResourceValue items. The info response combines counters with one optional ranking record and a
 * list of records of the same class.
 */
export interface PassBattleFightRequest extends Message {
  bossId: number;
  waveNum: number;
  cpid?: string;
  token?: string;
}
/**
 * token has a '!' here, unlike in AttackVeinRequest and SpaceMapFightRequest, so it has to be
 * filled in before sending.
 */
export const PassBattleFightRequest = /* @__PURE__ */ messageClass<PassBattleFightRequest>(
  'com.modules.passGame.data.vo.PassBattleFightRequest',
  '!bossId !waveNum !cpid$ !token$',
);

export interface PassBattleFightResponse extends Message {
  actionResult?: ActionResult;
}
export const PassBattleFightResponse = /* @__PURE__ */ messageClass<PassBattleFightResponse>(
  'com.modules.passGame.data.vo.PassBattleFightResponse',
  '!actionResult@',
  () => [ActionResult],
);

export interface PassBattleGetInfoRequest extends Message {
  bossId: number;
}
export const PassBattleGetInfoRequest = /* @__PURE__ */ messageClass<PassBattleGetInfoRequest>(
  'com.modules.passGame.data.vo.PassBattleGetInfoRequest',
  '!bossId',
);

export interface PassBattleGetInfoResponse extends Message, Optional<'bossId' | 'remainFightNum' | 'isPass' | 'maxPass' | 'historyNum' | 'historyTime' | 'mineRank'> {
  actionResult?: ActionResult;
  bossId: number;
  remainFightNum: number;
  isPass: number;
  maxPass: number;
  historyNum: number;
  historyTime: number;
  /**
   * One record of the same type as the entries of showRank. It may be undefined, so read it
   * separately from the list.
   */
  mineRank?: PassBattleRankInfo;
  showRank: PassBattleRankInfo[];
}
/**
 * PassBattleRankInfo stands twice on purpose: mineRank and showRank are two '@' entries and each
 * takes its own place. With one of them removed, showRank would have no class.
 */
export const PassBattleGetInfoResponse = /* @__PURE__ */ messageClass<PassBattleGetInfoResponse>(
  'com.modules.passGame.data.vo.PassBattleGetInfoResponse',
  '!actionResult@ bossId remainFightNum isPass maxPass historyNum historyTime mineRank@ *showRank@',
  () => [ActionResult, PassBattleRankInfo, PassBattleRankInfo],
);

export interface PassBattleMopUpRequest extends Message {
  bossId: number;
}
export const PassBattleMopUpRequest = /* @__PURE__ */ messageClass<PassBattleMopUpRequest>(
  'com.modules.passGame.data.vo.PassBattleMopUpRequest',
  '!bossId',
);

/**
 * remainFightNum also appears in the info response, so the count can be brought up to date from
 * this reply. No bossId comes back, so the caller has to remember which boss it asked for.
 */
export interface PassBattleMopUpResponse extends Message, Optional<'remainFightNum'> {
  actionResult?: ActionResult;
  remainFightNum: number;
  values: ResourceValue[];
}
export const PassBattleMopUpResponse = /* @__PURE__ */ messageClass<PassBattleMopUpResponse>(
  'com.modules.passGame.data.vo.PassBattleMopUpResponse',
  '!actionResult@ remainFightNum *values@',
  () => [ActionResult, ResourceValue],
);

export interface PassBattleRankInfo extends Message, Optional<'rank' | 'playerId' | 'playerName' | 'serverId' | 'playerLevel' | 'waveNum' | 'timeCost'> {
  rank: number;
  playerId: number;
  playerName?: string;
  serverId: number;
  playerLevel: number;
  waveNum: number;
  timeCost: number;
}
export const PassBattleRankInfo = /* @__PURE__ */ messageClass<PassBattleRankInfo>(
  'com.modules.passGame.data.vo.PassBattleRankInfo',
  'rank playerId playerName$ serverId playerLevel waveNum timeCost',
);
