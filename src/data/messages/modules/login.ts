// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

/**
 * Declares the messages for logging in and entering the game, along with the value types they
 * nest. An AccountValue goes out in loginToServerRequest and a LoginValue comes back; an
 * EnterValue goes out in enterGameRequest and a PlayerValue comes back. LoginValue supplies the
 * serverId, userid and characterId that EnterValue requires. HangupLeaveValue is also imported by
 * the hangupThree messages, so changing it affects both modules.
 */
export interface AccountValue extends Message, Optional<'userid' | 'username' | 'password' | 'token' | 'pId' | 'pName' | 'pToken' | 'privateKey' | 'refreshKey' | 'isGuest' | 'registerSource' | 'registerArea' | 'udid' | 'appid' | 'versionid' | 'apptype' | 'devicetype' | 'deviceversion' | 'mac' | 'platform' | 'platformId' | 'channelId' | 'loginTime' | 'serverid' | 'ip' | 'phone' | 'veriCode' | 'idcardNum' | 'idcardName'> {
  userid?: string;
  username?: string;
  password?: string;
  token?: string;
  pId?: string;
  pName?: string;
  pToken?: string;
  privateKey?: string;
  refreshKey?: string;
  isGuest: number;
  registerSource?: string;
  registerArea?: string;
  udid?: string;
  appid?: string;
  versionid?: string;
  apptype?: string;
  devicetype?: string;
  deviceversion?: string;
  mac?: string;
  platform?: string;
  platformId?: string;
  channelId?: string;
  loginTime: number;
  /**
   * Spelled serverid here but serverId in LoginValue and EnterValue, so spreading one object into
   * another does not carry the value across.
   */
  serverid: number;
  ip?: string;
  phone?: string;
  veriCode?: string;
  idcardNum?: string;
  idcardName?: string;
}
/**
 * The second type argument maps property names to differing schema names, for example platformId
 * to platform_id. It vanishes at run time, so the descriptor has to hold the schema spelling.
 * Names such as pId and registerSource are the same on both sides and are not listed.
 */
export const AccountValue = /* @__PURE__ */ messageClass<AccountValue, { platformId: 'platform_id'; channelId: 'channel_id'; idcardNum: 'idcard_num'; idcardName: 'idcard_name' }>(
  'com.modules.login.data.vo.AccountValue',
  'userid$ username$ password$ token$ pId$ pName$ pToken$ privateKey$ refreshKey$ isGuest registerSource$ registerArea$ udid$ appid$ versionid$ apptype$ devicetype$ deviceversion$ mac$ platform$ platform_id$ channel_id$ loginTime serverid ip$ phone$ veriCode$ idcard_num$ idcard_name$',
);

export interface DiamondBattleUserValue extends Message, Optional<'mineId' | 'pos' | 'giveinfo' | 'ctime'> {
  mineId: number;
  pos: number;
  giveinfo?: ResourceValue;
  ctime: number;
}
/**
 * Only mineId is renamed, to mine_id. giveinfo is a single nested ResourceValue and not a list, so
 * it may be undefined.
 */
export const DiamondBattleUserValue = /* @__PURE__ */ messageClass<DiamondBattleUserValue, { mineId: 'mine_id' }>(
  'com.modules.login.data.vo.DiamondBattleUserValue',
  'mine_id pos giveinfo@ ctime',
  () => [ResourceValue],
);

export interface EnterValue extends Message, Optional<'pId' | 'pName' | 'domin'> {
  userid?: string;
  characterId: number;
  /**
   * Required, yet LoginValue has no token field, so the caller must obtain this value from
   * somewhere other than that message.
   */
  loginToken?: string;
  serverId: number;
  pId?: string;
  pName?: string;
  domin?: string;
}
/**
 * The first four fields identify the session and are required; pId, pName and domin can be left
 * out.
 */
export const EnterValue = /* @__PURE__ */ messageClass<EnterValue>(
  'com.modules.login.data.vo.EnterValue',
  '!userid$ !characterId !loginToken$ !serverId pId$ pName$ domin$',
);

export interface HangupLeaveValue extends Message, Optional<'reward' | 'oldlv' | 'newlv' | 'mtime' | 'gid'> {
  /**
   * A string, not a ResourceValue list, so it needs its own parsing before it can be shown
   * alongside the values of other rewards.
   */
  reward?: string;
  oldlv: number;
  newlv: number;
  mtime: number;
  gid: number;
}
export const HangupLeaveValue = /* @__PURE__ */ messageClass<HangupLeaveValue>(
  'com.modules.login.data.vo.HangupLeaveValue',
  'reward$ oldlv newlv mtime gid',
);

export interface LoginValue extends Message, Optional<'type' | 'pId' | 'pName' | 'pStatus'> {
  /**
   * A string here, although fields called type in the other modules are numbers.
   */
  type?: string;
  status: number;
  serverId: number;
  userid?: string;
  characterId: number;
  isGuest: number;
  pId?: string;
  pName?: string;
  pStatus: number;
}
/**
 * isGuest is required in this message but optional in AccountValue, so the login reply must state
 * it.
 */
export const LoginValue = /* @__PURE__ */ messageClass<LoginValue>(
  'com.modules.login.data.vo.LoginValue',
  'type$ !status !serverId !userid$ !characterId !isGuest pId$ pName$ pStatus',
);

/**
 * Holds the player's state as delivered on entering the game. No field is marked required, so not
 * even id is guaranteed by the schema.
 */
export interface PlayerValue extends Message, Optional<'id' | 'accountId' | 'nickname' | 'level' | 'sex' | 'fashionId' | 'exp' | 'maxExp' | 'isNewer' | 'familyId' | 'familyName' | 'familyPlace' | 'gold' | 'silver' | 'vipLv' | 'orders' | 'ordersMax' | 'orderLeftTime' | 'orderFullTime' | 'endurace' | 'enduMax' | 'enduLeftTime' | 'enduFullTime' | 'heroSoul' | 'fateLv' | 'catchSoul' | 'battleNum' | 'stepPoint' | 'vipPoint' | 'haspay' | 'mcard' | 'diamond' | 'medal' | 'huid' | 'fsign' | 'fsiege' | 'clb' | 'godjade' | 'cname' | 'gj' | 'battleKey' | 'prestige' | 'floorStar' | 'duelSoul' | 'houseNum' | 'militaryNum' | 'soldierNum' | 'officerLevel' | 'staminaNum' | 'businessCurrency' | 'hpid' | 'morale' | 'donateNum' | 'curTitle'> {
  id: number;
  accountId?: string;
  nickname?: string;
  level: number;
  sex: number;
  fashionId: number;
  exp: number;
  maxExp: number;
  isNewer: number;
  familyId: number;
  familyName?: string;
  familyPlace: number;
  gold: number;
  /**
   * Sent as a string while gold is a number. Convert it before comparing or adding: as strings,
   * "900" sorts after "1000". The same applies to soldierNum if it holds digits.
   */
  silver?: string;
  vipLv: number;
  orders: number;
  ordersMax: number;
  orderLeftTime: number;
  orderFullTime: number;
  endurace: number;
  enduMax: number;
  enduLeftTime: number;
  enduFullTime: number;
  heroSoul: number;
  fateLv: number;
  catchSoul: number;
  battleNum?: number;
  stepPoint: number;
  extIcon: number[];
  vipPoint: number;
  haspay: number;
  /**
   * A repeated string field, written *payMoney$ in the descriptor; the other two lists, extIcon
   * and extFirst, hold numbers.
   */
  payMoney: string[];
  mcard: number;
  /**
   * Undefined when the message carries no such value, so check it before reading mineId or
   * giveinfo.
   */
  diamond?: DiamondBattleUserValue;
  medal: number;
  huid?: string;
  fsign: number;
  fsiege: number;
  clb: number;
  godjade: number;
  cname?: string;
  gj?: HangupLeaveValue;
  battleKey?: string;
  prestige: number;
  floorStar: number;
  duelSoul: number;
  extFirst: number[];
  houseNum: number;
  militaryNum: number;
  soldierNum?: string;
  officerLevel: number;
  staminaNum: number;
  businessCurrency: number;
  hpid: number;
  morale?: string;
  donateNum: number;
  curTitle: number;
}
/**
 * Schema names mix two styles: max_exp and battle_num are renamed, while accountId, fashionId and
 * curTitle are used unchanged. A new snake_case field needs an entry in the type map as well as in
 * the descriptor. The two @ fields, diamond and gj, take their classes in that order.
 */
export const PlayerValue = /* @__PURE__ */ messageClass<PlayerValue, { maxExp: 'max_exp'; isNewer: 'is_newer'; familyId: 'family_id'; familyName: 'family_name'; familyPlace: 'family_place'; vipLv: 'vip_lv'; ordersMax: 'orders_max'; orderLeftTime: 'order_left_time'; orderFullTime: 'order_full_time'; enduMax: 'endu_max'; enduLeftTime: 'endu_left_time'; enduFullTime: 'endu_full_time'; heroSoul: 'hero_soul'; fateLv: 'fate_lv'; catchSoul: 'catch_soul'; battleNum: 'battle_num'; stepPoint: 'step_point'; vipPoint: 'vip_point'; floorStar: 'floor_star'; duelSoul: 'duel_soul'; houseNum: 'house_num'; militaryNum: 'military_num'; soldierNum: 'soldier_num'; officerLevel: 'officer_level'; staminaNum: 'stamina_num'; businessCurrency: 'business_currency'; donateNum: 'donate_num' }>(
  'com.modules.login.data.vo.PlayerValue',
  'id accountId$ nickname$ level sex fashionId exp max_exp is_newer family_id family_name$ family_place gold silver$ vip_lv orders orders_max order_left_time order_full_time endurace endu_max endu_left_time endu_full_time hero_soul fate_lv catch_soul battle_num# step_point *extIcon vip_point haspay *payMoney$ mcard diamond@ medal huid$ fsign fsiege clb godjade cname$ gj@ battleKey$ prestige floor_star duel_soul *extFirst house_num military_num soldier_num$ officer_level stamina_num business_currency hpid morale$ donate_num curTitle',
  () => [DiamondBattleUserValue, HangupLeaveValue],
);

/**
 * The lower-case initial matches the last part of the qualified message name, so the constant and
 * the schema name can be searched for together.
 */
export interface enterGameRequest extends Message {
  enterValue?: EnterValue;
}
export const enterGameRequest = /* @__PURE__ */ messageClass<enterGameRequest>(
  'com.modules.login.data.vo.enterGameRequest',
  '!enterValue@',
  () => [EnterValue],
);

/**
 * playerValue is optional while actionResult is required, so look at the result first and expect
 * no player when entering did not succeed.
 */
export interface enterGameResponse extends Message, Optional<'playerValue'> {
  actionResult?: ActionResult;
  playerValue?: PlayerValue;
}
export const enterGameResponse = /* @__PURE__ */ messageClass<enterGameResponse>(
  'com.modules.login.data.vo.enterGameResponse',
  '!actionResult@ playerValue@',
  () => [ActionResult, PlayerValue],
);

export interface loginToChatServerRequest extends Message {
  userid?: string;
  characterId: number;
  token?: string;
}
/**
 * Has no nested value: the three identifying fields sit directly in the request and all are
 * required. The token field corresponds to no field of that name in EnterValue, which calls its
 * own loginToken.
 */
export const loginToChatServerRequest = /* @__PURE__ */ messageClass<loginToChatServerRequest>(
  'com.modules.login.data.vo.loginToChatServerRequest',
  '!userid$ !characterId !token$',
);

export interface loginToServerRequest extends Message {
  accountValue?: AccountValue;
}
/**
 * The wrapper is required but every field inside AccountValue is optional, so an empty account
 * still fits the schema.
 */
export const loginToServerRequest = /* @__PURE__ */ messageClass<loginToServerRequest>(
  'com.modules.login.data.vo.loginToServerRequest',
  '!accountValue@',
  () => [AccountValue],
);

export interface loginToServerResponse extends Message, Optional<'loginValue'> {
  actionResult?: ActionResult;
  /**
   * Typed as possibly undefined, so guard it before copying its ids into an EnterValue.
   */
  loginValue?: LoginValue;
}
export const loginToServerResponse = /* @__PURE__ */ messageClass<loginToServerResponse>(
  'com.modules.login.data.vo.loginToServerResponse',
  '!actionResult@ loginValue@',
  () => [ActionResult, LoginValue],
);
