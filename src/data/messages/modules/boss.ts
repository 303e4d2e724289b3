// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult } from '../common';

export interface CrusadeBossInfo extends Message, Optional<'bossPid' | 'bossId' | 'bossState' | 'crusadeNum' | 'hp' | 'remainHp' | 'rebirthTime' | 'maxDamageCid' | 'maxDamageName' | 'maxDamageNum'> {
  bossPid: number;
  bossId: number;
  bossState: number;
  crusadeNum: number;
  /**
   * hp, remainHp and maxDamageNum are strings. Comparing them directly goes character by
   * character, so "900" > "1000" is true; convert them to numbers first.
   */
  hp?: string;
  remainHp?: string;
  rebirthTime: number;
  maxDamageCid: number;
  maxDamageName?: string;
  maxDamageNum?: string;
}
export const CrusadeBossInfo = /* @__PURE__ */ messageClass<CrusadeBossInfo>(
  'com.modules.boss.data.vo.CrusadeBossInfo',
  'bossPid bossId bossState crusadeNum hp$ remainHp$ rebirthTime maxDamageCid maxDamageName$ maxDamageNum$',
);

export interface CrusadeDamageRankInfo extends Message, Optional<'characterId' | 'serverId' | 'rank' | 'hurtNum' | 'nickName'> {
  characterId: number;
  serverId: number;
  rank: number;
  /**
   * hurtNum is text as well, so sorting by it as it stands gives alphabetical order. rank is a
   * real number and sorts correctly.
   */
  hurtNum?: string;
  nickName?: string;
}
export const CrusadeDamageRankInfo = /* @__PURE__ */ messageClass<CrusadeDamageRankInfo>(
  'com.modules.boss.data.vo.CrusadeDamageRankInfo',
  'characterId serverId rank hurtNum$ nickName$',
);

/**
 * fightNum and countDownTime are marked ! along with actionResult, so there is no Optional part;
 * crusadeBossInfo stays out of it as a repeated field.
 */
export interface GetCrusadeBossInfoResponse extends Message {
  actionResult?: ActionResult;
  fightNum: number;
  countDownTime: number;
  crusadeBossInfo: CrusadeBossInfo[];
}
export const GetCrusadeBossInfoResponse = /* @__PURE__ */ messageClass<GetCrusadeBossInfoResponse>(
  'com.modules.boss.data.vo.GetCrusadeBossInfoResponse',
  '!actionResult@ !fightNum !countDownTime *crusadeBossInfo@',
  () => [ActionResult, CrusadeBossInfo],
);

export interface GetCrusadeDamageRankRequest extends Message {
  bossPid: number;
}
export const GetCrusadeDamageRankRequest = /* @__PURE__ */ messageClass<GetCrusadeDamageRankRequest>(
  'com.modules.boss.data.vo.GetCrusadeDamageRankRequest',
  '!bossPid',
);

/**
 * mineRank and the items of allRank share one type, so the same code can handle both, but mineRank
 * may be undefined while allRank is an array.
 */
export interface GetCrusadeDamageRankResponse extends Message, Optional<'mineRank'> {
  actionResult?: ActionResult;
  mineRank?: CrusadeDamageRankInfo;
  allRank: CrusadeDamageRankInfo[];
}
/**
 * CrusadeDamageRankInfo is listed once for the single mineRank and once for the repeated allRank.
 * The * changes how many values a field holds, not how many slots it takes.
 */
export const GetCrusadeDamageRankResponse = /* @__PURE__ */ messageClass<GetCrusadeDamageRankResponse>(
  'com.modules.boss.data.vo.GetCrusadeDamageRankResponse',
  '!actionResult@ mineRank@ *allRank@',
  () => [ActionResult, CrusadeDamageRankInfo, CrusadeDamageRankInfo],
);

/**
 * cpid and token are marked ! here, unlike in the fight requests of the arena and map modules. The
 * interface still types them with ?, so the compiler accepts reading them as possibly undefined
 * and does not point out the stricter mark.
 */
export interface startCrusadeBossRequest extends Message {
  bossPid: number;
  cpid?: string;
  token?: string;
}
/**
 * The lower-case first letter appears in the export and in the message name alike, and both are
 * case-sensitive.
 */
export const startCrusadeBossRequest = /* @__PURE__ */ messageClass<startCrusadeBossRequest>(
  'com.modules.boss.data.vo.startCrusadeBossRequest',
  '!bossPid !cpid$ !token$',
);

/**
 * Holds one CrusadeBossInfo that may be missing, whereas GetCrusadeBossInfoResponse uses the same
 * field name for a list.
 */
export interface startCrusadeBossResponse extends Message, Optional<'crusadeBossInfo'> {
  actionResult?: ActionResult;
  crusadeBossInfo?: CrusadeBossInfo;
}
export const startCrusadeBossResponse = /* @__PURE__ */ messageClass<startCrusadeBossResponse>(
  'com.modules.boss.data.vo.startCrusadeBossResponse',
  '!actionResult@ crusadeBossInfo@',
  () => [ActionResult, CrusadeBossInfo],
);
