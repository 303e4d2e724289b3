// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue, RoleValue } from '../common';

/**
 * buyNum is marked ! and has to be set, while itemId may be left out.
 */
export interface ArenaBuyRequest extends Message, Optional<'itemId'> {
  buyNum: number;
  itemId: number;
}
export const ArenaBuyRequest = /* @__PURE__ */ messageClass<ArenaBuyRequest>(
  'com.modules.arena.data.vo.ArenaBuyRequest',
  '!buyNum itemId',
);

export interface ArenaBuyResponse extends Message, Optional<'bnum' | 'rmFreeNum'> {
  actionResult?: ActionResult;
  bnum: number;
  rmFreeNum: number;
  values: ResourceValue[];
}
export const ArenaBuyResponse = /* @__PURE__ */ messageClass<ArenaBuyResponse>(
  'com.modules.arena.data.vo.ArenaBuyResponse',
  '!actionResult@ bnum rmFreeNum *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * id, rank and type are the ! entries. mineRank is optional although rank is not, so a request can
 * be complete without it.
 */
export interface ArenaFightRequest extends Message, Optional<'token' | 'cpid' | 'mineRank'> {
  id: number;
  rank: number;
  type: number;
  token?: string;
  cpid?: string;
  mineRank: number;
}
export const ArenaFightRequest = /* @__PURE__ */ messageClass<ArenaFightRequest>(
  'com.modules.arena.data.vo.ArenaFightRequest',
  '!id !rank !type token$ cpid$ mineRank',
);

/**
 * The two lists sit in the middle of the message, with nextTimeWeek and points after them. The
 * descriptor repeats this order, and it carries no field numbers of its own, so the sequence is
 * significant.
 */
export interface ArenaInfoResponse extends Message, Optional<'rmFreeNum' | 'rmBuyNum' | 'rank' | 'nextTime' | 'nextTimeWeek' | 'points'> {
  actionResult?: ActionResult;
  rmFreeNum: number;
  rmBuyNum: number;
  rank: number;
  nextTime: number;
  list: ArenaValue[];
  rewards: ResourceValue[];
  nextTimeWeek: number;
  points: number;
}
/**
 * Three @ entries draw on three classes: actionResult, then list as ArenaValue, then rewards as
 * ResourceValue. ArenaValue is a const declared later in this module, so the list can only be
 * evaluated after the module has loaded.
 */
export const ArenaInfoResponse = /* @__PURE__ */ messageClass<ArenaInfoResponse>(
  'com.modules.arena.data.vo.ArenaInfoResponse',
  '!actionResult@ rmFreeNum rmBuyNum rank nextTime *list@ *rewards@ nextTimeWeek points',
  () => [ActionResult, ArenaValue, ResourceValue],
);

/**
 * Compared with ArenaFightRequest, num takes the place of type, and there is no token or cpid.
 */
export interface ArenaMopupRequest extends Message, Optional<'mineRank'> {
  id: number;
  rank: number;
  num: number;
  mineRank: number;
}
export const ArenaMopupRequest = /* @__PURE__ */ messageClass<ArenaMopupRequest>(
  'com.modules.arena.data.vo.ArenaMopupRequest',
  '!id !rank !num mineRank',
);

export interface ArenaMopupResponse extends Message, Optional<'cnum'> {
  actionResult?: ActionResult;
  cnum: number;
  values: ResourceValue[];
}
export const ArenaMopupResponse = /* @__PURE__ */ messageClass<ArenaMopupResponse>(
  'com.modules.arena.data.vo.ArenaMopupResponse',
  '!actionResult@ cnum *values@',
  () => [ActionResult, ResourceValue],
);

export interface ArenaRecord extends Message, Optional<'fightTime' | 'win' | 'battleKey' | 'changeNum' | 'role'> {
  fightTime: number;
  /**
   * A plain numeric entry, not a boolean one (those end in ? in a descriptor), so compare it with
   * a number instead of treating it as true or false.
   */
  win: number;
  battleKey?: string;
  changeNum: number;
  role?: RoleValue;
}
/**
 * role is a single nested message without *, so it may be undefined and needs a check before its
 * fields are read.
 */
export const ArenaRecord = /* @__PURE__ */ messageClass<ArenaRecord>(
  'com.modules.arena.data.vo.ArenaRecord',
  'fightTime win battleKey$ changeNum role@',
  () => [RoleValue],
);

export interface ArenaRecordResponse extends Message {
  actionResult?: ActionResult;
  record: ArenaRecord[];
}
export const ArenaRecordResponse = /* @__PURE__ */ messageClass<ArenaRecordResponse>(
  'com.modules.arena.data.vo.ArenaRecordResponse',
  '!actionResult@ *record@',
  () => [ActionResult, ArenaRecord],
);

export interface ArenaValue extends Message, Optional<'arenaId' | 'nickname' | 'level' | 'fashionId' | 'sex' | 'rank' | 'familyName' | 'battleNum' | 'state' | 'type' | 'points'> {
  arenaId: number;
  nickname?: string;
  level: number;
  fashionId: number;
  sex: number;
  rank: number;
  familyName?: string;
  /**
   * The # suffix goes with a number that may be undefined, while plain entries such as level are
   * typed as present. Arithmetic on a missing battleNum gives NaN.
   */
  battleNum?: number;
  state: number;
  heros: UpHeros[];
  type: number;
  points: number;
}
/**
 * heros is the lone @ entry, so UpHeros is the lone class even though nine entries come before it.
 * UpHeros is declared below and is reached only when the arrow function is called.
 */
export const ArenaValue = /* @__PURE__ */ messageClass<ArenaValue>(
  'com.modules.arena.data.vo.ArenaValue',
  'arenaId nickname$ level fashionId sex rank familyName$ battleNum# state *heros@ type points',
  () => [UpHeros],
);

export interface UpHeros extends Message, Optional<'heroId' | 'heroName' | 'heroQuality'> {
  heroId: number;
  heroName?: string;
  heroQuality: number;
}
export const UpHeros = /* @__PURE__ */ messageClass<UpHeros>(
  'com.modules.arena.data.vo.UpHeros',
  'heroId heroName$ heroQuality',
);
