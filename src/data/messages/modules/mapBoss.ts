// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult } from '../common';

/**
 * Declares the mapBoss messages: reading the boss state, fighting, refreshing, inspiring and
 * buying fights. GetBossInfoResponse gives the full state, and the other replies return only the
 * parts they concern, which a caller merges into it. BossDamageRankInfo is the ranking entry
 * shared by three of the replies.
 */
export interface BossBuyFightNumResponse extends Message, Optional<'remainFightNum'> {
  actionResult?: ActionResult;
  remainFightNum: number;
}
export const BossBuyFightNumResponse = /* @__PURE__ */ messageClass<BossBuyFightNumResponse>(
  'com.modules.mapBoss.data.vo.BossBuyFightNumResponse',
  '!actionResult@ remainFightNum',
  () => [ActionResult],
);

export interface BossDamageRankInfo extends Message, Optional<'characterId' | 'serverId' | 'rank' | 'hurtNum' | 'nickName'> {
  characterId: number;
  serverId: number;
  rank: number;
  /**
   * A string, so convert it before sorting: compared as text, "9" ranks above "10".
   */
  hurtNum?: string;
  nickName?: string;
}
export const BossDamageRankInfo = /* @__PURE__ */ messageClass<BossDamageRankInfo>(
  'com.modules.mapBoss.data.vo.BossDamageRankInfo',
  'characterId serverId rank hurtNum$ nickName$',
);

export interface BossFightRequest extends Message, Optional<'cpid' | 'token'> {
  cpid?: string;
  token?: string;
}
/**
 * Both fields are optional, and unlike HandbookFightRequest there is no required idStr.
 */
export const BossFightRequest = /* @__PURE__ */ messageClass<BossFightRequest>(
  'com.modules.mapBoss.data.vo.BossFightRequest',
  'cpid$ token$',
);

export interface BossFightResponse extends Message, Optional<'remainHp' | 'remainFightNum'> {
  actionResult?: ActionResult;
  remainHp?: string;
  remainFightNum: number;
  rankInfo: BossDamageRankInfo[];
}
/**
 * Returns the new hit points, remaining fights and ranking together, so one fight reply refreshes
 * all three.
 */
export const BossFightResponse = /* @__PURE__ */ messageClass<BossFightResponse>(
  'com.modules.mapBoss.data.vo.BossFightResponse',
  '!actionResult@ remainHp$ remainFightNum *rankInfo@',
  () => [ActionResult, BossDamageRankInfo],
);

export interface BossInspireResponse extends Message, Optional<'inspireNum'> {
  actionResult?: ActionResult;
  inspireNum: number;
}
export const BossInspireResponse = /* @__PURE__ */ messageClass<BossInspireResponse>(
  'com.modules.mapBoss.data.vo.BossInspireResponse',
  '!actionResult@ inspireNum',
  () => [ActionResult],
);

/**
 * Lacks remainFightNum, so keep the earlier count when applying a refresh.
 */
export interface BossRefreshResponse extends Message, Optional<'remainHp'> {
  actionResult?: ActionResult;
  remainHp?: string;
  rankInfo: BossDamageRankInfo[];
}
export const BossRefreshResponse = /* @__PURE__ */ messageClass<BossRefreshResponse>(
  'com.modules.mapBoss.data.vo.BossRefreshResponse',
  '!actionResult@ remainHp$ *rankInfo@',
  () => [ActionResult, BossDamageRankInfo],
);

export interface GetBossInfoResponse extends Message, Optional<'bossPid' | 'bossId' | 'openState' | 'nextTime' | 'hp' | 'remainHp' | 'remainFightNum' | 'remainBuyNum' | 'inspireNum'> {
  actionResult?: ActionResult;
  bossPid: number;
  bossId: number;
  openState: number;
  nextTime: number;
  /**
   * Only this reply has the total; later ones bring just remainHp. Keep it to work out a ratio:
   * after conversion, "500" of "2000" gives 0.25.
   */
  hp?: string;
  remainHp?: string;
  remainFightNum: number;
  /**
   * Not returned by BossBuyFightNumResponse, which reports only remainFightNum.
   */
  remainBuyNum: number;
  inspireNum: number;
  rankInfo: BossDamageRankInfo[];
}
export const GetBossInfoResponse = /* @__PURE__ */ messageClass<GetBossInfoResponse>(
  'com.modules.mapBoss.data.vo.GetBossInfoResponse',
  '!actionResult@ bossPid bossId openState nextTime hp$ remainHp$ remainFightNum remainBuyNum inspireNum *rankInfo@',
  () => [ActionResult, BossDamageRankInfo],
);
