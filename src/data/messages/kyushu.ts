// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult } from './common';

/**
 * detectNum and remainBuyNum have the same names as in KyushuGetInfoResponse, but detectNumMax is
 * not repeated, so the maximum has to be kept from that reply.
 */
export interface KyushuBuyResponse extends Message, Optional<'detectNum' | 'remainBuyNum'> {
  actionResult?: ActionResult;
  detectNum: number;
  remainBuyNum: number;
}
export const KyushuBuyResponse = /* @__PURE__ */ messageClass<KyushuBuyResponse>(
  'com.data.vo.kyushu.KyushuBuyResponse',
  '!actionResult@ detectNum remainBuyNum',
  () => [ActionResult],
);

/**
 * serialNum is required here and optional on KyushuDetectValue, the entry type that has a field of
 * the same name.
 */
export interface KyushuDetectRequest extends Message {
  type: number;
  serialNum: number;
}
export const KyushuDetectRequest = /* @__PURE__ */ messageClass<KyushuDetectRequest>(
  'com.data.vo.kyushu.KyushuDetectRequest',
  '!type !serialNum',
);

export interface KyushuDetectResponse extends Message, Optional<'detectNum'> {
  actionResult?: ActionResult;
  detectNum: number;
  /**
   * The name is singular, but this is an array, here and in the other three replies that carry it.
   */
  kyushuDetectValue: KyushuDetectValue[];
}
/**
 * KyushuDetectValue is initialised below this point, so the arrow function is needed: naming the
 * class in a bare array would throw while the module loads.
 */
export const KyushuDetectResponse = /* @__PURE__ */ messageClass<KyushuDetectResponse>(
  'com.data.vo.kyushu.KyushuDetectResponse',
  '!actionResult@ detectNum *kyushuDetectValue@',
  () => [ActionResult, KyushuDetectValue],
);

/**
 * One entry type serves the detect, info, raid and refresh replies, so a change to it affects all
 * four. Each field is optional, and the two names are strings that may be undefined.
 */
export interface KyushuDetectValue extends Message, Optional<'serialNum' | 'scoutId' | 'buildId' | 'detectState' | 'detectRemainTime' | 'raidState' | 'playerId' | 'playerName' | 'playerLevel' | 'playerServerId' | 'playerFamilyName'> {
  serialNum: number;
  scoutId: number;
  buildId: number;
  detectState: number;
  detectRemainTime: number;
  raidState: number;
  playerId: number;
  playerName?: string;
  playerLevel: number;
  playerServerId: number;
  playerFamilyName?: string;
}
export const KyushuDetectValue = /* @__PURE__ */ messageClass<KyushuDetectValue>(
  'com.data.vo.kyushu.KyushuDetectValue',
  'serialNum scoutId buildId detectState detectRemainTime raidState playerId playerName$ playerLevel playerServerId playerFamilyName$',
);

export interface KyushuGetInfoRequest extends Message {
  type: number;
}
export const KyushuGetInfoRequest = /* @__PURE__ */ messageClass<KyushuGetInfoRequest>(
  'com.data.vo.kyushu.KyushuGetInfoRequest',
  '!type',
);

export interface KyushuGetInfoResponse extends Message, Optional<'detectNum' | 'detectNumMax' | 'remainBuyNum'> {
  actionResult?: ActionResult;
  detectNum: number;
  detectNumMax: number;
  remainBuyNum: number;
  kyushuDetectValue: KyushuDetectValue[];
}
export const KyushuGetInfoResponse = /* @__PURE__ */ messageClass<KyushuGetInfoResponse>(
  'com.data.vo.kyushu.KyushuGetInfoResponse',
  '!actionResult@ detectNum detectNumMax remainBuyNum *kyushuDetectValue@',
  () => [ActionResult, KyushuDetectValue],
);

export interface KyushuRaidRequest extends Message {
  type: number;
  serialNum: number;
  /**
   * cpid and token are both marked ! in the descriptor and absent from Optional. Their question
   * marks come with the string type and do not make them optional to send.
   */
  cpid?: string;
  token?: string;
}
export const KyushuRaidRequest = /* @__PURE__ */ messageClass<KyushuRaidRequest>(
  'com.data.vo.kyushu.KyushuRaidRequest',
  '!type !serialNum !cpid$ !token$',
);

/**
 * Unlike KyushuDetectResponse, this reply has no detectNum, and neither does
 * KyushuRefreshResponse, so a held count is not updated by either of them.
 */
export interface KyushuRaidResponse extends Message {
  actionResult?: ActionResult;
  kyushuDetectValue: KyushuDetectValue[];
}
export const KyushuRaidResponse = /* @__PURE__ */ messageClass<KyushuRaidResponse>(
  'com.data.vo.kyushu.KyushuRaidResponse',
  '!actionResult@ *kyushuDetectValue@',
  () => [ActionResult, KyushuDetectValue],
);

export interface KyushuRefreshRequest extends Message {
  type: number;
}
export const KyushuRefreshRequest = /* @__PURE__ */ messageClass<KyushuRefreshRequest>(
  'com.data.vo.kyushu.KyushuRefreshRequest',
  '!type',
);

export interface KyushuRefreshResponse extends Message {
  actionResult?: ActionResult;
  kyushuDetectValue: KyushuDetectValue[];
}
export const KyushuRefreshResponse = /* @__PURE__ */ messageClass<KyushuRefreshResponse>(
  'com.data.vo.kyushu.KyushuRefreshResponse',
  '!actionResult@ *kyushuDetectValue@',
  () => [ActionResult, KyushuDetectValue],
);
