// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult, ResourceValue, RoleValue } from './common';

/**
 * The interface and the constant below share one name: TypeScript keeps types and values apart, so
 * a single import gives both the shape for annotations and the class built by messageClass. The
 * two declarations have to list the same fields, because the descriptor is a plain string here.
 */
export interface CheckNicknameRequest extends Message, Optional<'recCode'> {
  /**
   * Marked '!' in the descriptor, yet typed with '?'. String and nested message fields carry the
   * '?' whether or not they are in Optional, so a reader still has to deal with undefined.
   */
  nickname?: string;
  serverId: number;
  /**
   * Named in Optional but typed as a plain number, so the compiler asks for no undefined check
   * when it is read. The Optional list is where the type records that the field may be left out.
   */
  recCode: number;
}
/**
 * The descriptor has one token per field, in interface order. '!' stands on fields left out of
 * Optional, '$' on strings, '@' on nested messages and '*' on arrays; a bare name is a number. So
 * '!nickname$ !serverId recCode' reads as a string and a number outside Optional, then an optional
 * number. The PURE mark lets a bundler drop the call when nothing uses the class.
 */
export const CheckNicknameRequest = /* @__PURE__ */ messageClass<CheckNicknameRequest>(
  'com.data.vo.player.CheckNicknameRequest',
  '!nickname$ !serverId recCode',
);

export interface CheckPlayerSimpleInfoRequest extends Message {
  characterId: number;
}
export const CheckPlayerSimpleInfoRequest = /* @__PURE__ */ messageClass<CheckPlayerSimpleInfoRequest>(
  'com.data.vo.player.CheckPlayerSimpleInfoRequest',
  '!characterId',
);

export interface CheckPlayerSimpleInfoResponse extends Message, Optional<'role'> {
  actionResult?: ActionResult;
  role?: RoleValue;
  /**
   * Arrays take '*' in the descriptor and appear in neither form of the optional notation: no '!',
   * no entry in Optional, no '?'. Code can loop over the list without testing it for undefined.
   */
  heros: HeroCheckInfo[];
}
/**
 * The three '@' fields pair by position with the three classes in the array: actionResult with
 * ActionResult, role with RoleValue, heros with HeroCheckInfo. The arrow function puts off reading
 * HeroCheckInfo, a const declared further down; a plain array would read it before it is
 * initialised and throw while the module loads.
 */
export const CheckPlayerSimpleInfoResponse = /* @__PURE__ */ messageClass<CheckPlayerSimpleInfoResponse>(
  'com.data.vo.player.CheckPlayerSimpleInfoResponse',
  '!actionResult@ role@ *heros@',
  () => [ActionResult, RoleValue, HeroCheckInfo],
);

export interface HeroCheckInfo extends Message, Optional<'intimacyLevel' | 'teamPos' | 'heroValue'> {
  intimacyLevel: number;
  teamPos: number;
  /**
   * Second level of nesting: a CheckPlayerSimpleInfoResponse holds HeroCheckInfo entries, and each
   * may hold one HeroValue. It can be undefined, so test it before reading stats such as hp or
   * speed.
   */
  heroValue?: HeroValue;
}
export const HeroCheckInfo = /* @__PURE__ */ messageClass<HeroCheckInfo>(
  'com.data.vo.player.HeroCheckInfo',
  'intimacyLevel teamPos heroValue@',
  () => [HeroValue],
);

/**
 * Every one of the 30 fields is listed in Optional, so a partly filled hero is a valid message.
 * Adding or renaming a field touches three places that must agree: this list, the member below and
 * the descriptor.
 */
export interface HeroValue extends Message, Optional<'pid' | 'id' | 'level' | 'reliveLevel' | 'qualifications' | 'quality' | 'fashionId' | 'normalskillId' | 'rageskillId' | 'awakeskillId' | 'rage' | 'pattack' | 'mattack' | 'hp' | 'pdef' | 'mdef' | 'speed' | 'hitRate' | 'dodgeRate' | 'critRate' | 'resistcritRate' | 'blockRate' | 'resistblockRate' | 'basevalue' | 'grownvalue' | 'cha' | 'strength' | 'latlng' | 'sex' | 'remainHp'> {
  pid: number;
  id: number;
  level: number;
  reliveLevel: number;
  qualifications: number;
  quality: number;
  fashionId: number;
  /**
   * The three skill ids are strings, while pid, id and fashionId are numbers. Comparing a skill id
   * with a numeric key by === gives false even when the digits match.
   */
  normalskillId?: string;
  rageskillId?: string;
  awakeskillId?: string;
  rage: number;
  pattack: number;
  mattack: number;
  hp: number;
  pdef: number;
  mdef: number;
  speed: number;
  hitRate: number;
  dodgeRate: number;
  critRate: number;
  resistcritRate: number;
  blockRate: number;
  resistblockRate: number;
  /**
   * basevalue, grownvalue and cha reach the caller as single strings, unlike the numeric stats
   * above them. The codec entry names no nested class for them, so any structure inside the text
   * is left to the code that reads it.
   */
  basevalue?: string;
  grownvalue?: string;
  cha?: string;
  strength: number;
  latlng?: string;
  sex: number;
  remainHp: number;
}
/**
 * Seven of the 30 tokens end in '$' and the other 23 are bare numbers. With no '@' among them
 * there is nothing to resolve, so the third argument is left out.
 */
export const HeroValue = /* @__PURE__ */ messageClass<HeroValue>(
  'com.data.vo.player.HeroValue',
  'pid id level reliveLevel qualifications quality fashionId normalskillId$ rageskillId$ awakeskillId$ rage pattack mattack hp pdef mdef speed hitRate dodgeRate critRate resistcritRate blockRate resistblockRate basevalue$ grownvalue$ cha$ strength latlng$ sex remainHp',
);

export interface PlayerAuthorizeRequest extends Message, Optional<'type'> {
  /**
   * Optional here, whereas the field of the same name in PlayerBagNumRequest is marked '!'. The
   * two requests are therefore not interchangeable in what they allow to be left out.
   */
  type: number;
}
export const PlayerAuthorizeRequest = /* @__PURE__ */ messageClass<PlayerAuthorizeRequest>(
  'com.data.vo.player.PlayerAuthorizeRequest',
  'type',
);

/**
 * PlayerExchangeResponse, PlayerNameResponse and UpgradeBuildResponse have exactly this shape.
 * TypeScript compares structure, so it accepts one in place of another; the qualified name passed
 * to messageClass is what tells them apart.
 */
export interface PlayerAuthorizeResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const PlayerAuthorizeResponse = /* @__PURE__ */ messageClass<PlayerAuthorizeResponse>(
  'com.data.vo.player.PlayerAuthorizeResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface PlayerBagNumRequest extends Message {
  type: number;
}
export const PlayerBagNumRequest = /* @__PURE__ */ messageClass<PlayerBagNumRequest>(
  'com.data.vo.player.PlayerBagNumRequest',
  '!type',
);

/**
 * All three fields are optional, so the type does not force a sender to supply characterId or
 * token. PlayerExchangeRequest differs: there token carries '!'.
 */
export interface PlayerBattleRequest extends Message, Optional<'characterId' | 'token' | 'cpid'> {
  characterId: number;
  token?: string;
  cpid?: string;
}
export const PlayerBattleRequest = /* @__PURE__ */ messageClass<PlayerBattleRequest>(
  'com.data.vo.player.PlayerBattleRequest',
  'characterId token$ cpid$',
);

export interface PlayerDescRequest extends Message {
  desc?: string;
}
export const PlayerDescRequest = /* @__PURE__ */ messageClass<PlayerDescRequest>(
  'com.data.vo.player.PlayerDescRequest',
  '!desc$',
);

/**
 * The reply has the nested result and nothing else, so the new description is not sent back in it.
 * A caller that wants to show the text has to keep what it put in PlayerDescRequest.
 */
export interface PlayerDescResponse extends Message {
  actionResult?: ActionResult;
}
export const PlayerDescResponse = /* @__PURE__ */ messageClass<PlayerDescResponse>(
  'com.data.vo.player.PlayerDescResponse',
  '!actionResult@',
  () => [ActionResult],
);

export interface PlayerExchangeRequest extends Message {
  exchangeKey?: string;
  token?: string;
}
export const PlayerExchangeRequest = /* @__PURE__ */ messageClass<PlayerExchangeRequest>(
  'com.data.vo.player.PlayerExchangeRequest',
  '!exchangeKey$ !token$',
);

export interface PlayerExchangeResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const PlayerExchangeResponse = /* @__PURE__ */ messageClass<PlayerExchangeResponse>(
  'com.data.vo.player.PlayerExchangeResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * None of the four fields is in Optional, and the descriptor puts '!' on each. The '?' on the
 * three strings is only the typing used for strings, not a sign that they may be omitted.
 */
export interface PlayerFeedbackRequest extends Message {
  type: number;
  desc?: string;
  token?: string;
  info?: string;
}
export const PlayerFeedbackRequest = /* @__PURE__ */ messageClass<PlayerFeedbackRequest>(
  'com.data.vo.player.PlayerFeedbackRequest',
  '!type !desc$ !token$ !info$',
);

/**
 * Compared with CheckNicknameRequest, the text field is called name rather than nickname, there is
 * no serverId, and fashionId is added. An object built for one request cannot simply be passed on
 * as the other.
 */
export interface PlayerNameRequest extends Message, Optional<'fashionId' | 'recCode'> {
  name?: string;
  fashionId: number;
  recCode: number;
}
export const PlayerNameRequest = /* @__PURE__ */ messageClass<PlayerNameRequest>(
  'com.data.vo.player.PlayerNameRequest',
  '!name$ fashionId recCode',
);

export interface PlayerNameResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const PlayerNameResponse = /* @__PURE__ */ messageClass<PlayerNameResponse>(
  'com.data.vo.player.PlayerNameResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface PlayerRedRequest extends Message {
  /**
   * An array of bare numbers: '*' without '@' means no element class, so messageClass gets no
   * third argument. The reply is richer, with RedValue entries that pair an id with a value.
   */
  reds: number[];
}
export const PlayerRedRequest = /* @__PURE__ */ messageClass<PlayerRedRequest>(
  'com.data.vo.player.PlayerRedRequest',
  '*reds',
);

export interface PlayerRedResponse extends Message {
  actionResult?: ActionResult;
  values: RedValue[];
}
/**
 * RedValue is initialised further down the module, so it must stay behind the arrow function. Its
 * place after ActionResult matches the order of the '@' tokens.
 */
export const PlayerRedResponse = /* @__PURE__ */ messageClass<PlayerRedResponse>(
  'com.data.vo.player.PlayerRedResponse',
  '!actionResult@ *values@',
  () => [ActionResult, RedValue],
);

export interface PlayerReportRequest extends Message {
  characterId: number;
  report?: string;
}
export const PlayerReportRequest = /* @__PURE__ */ messageClass<PlayerReportRequest>(
  'com.data.vo.player.PlayerReportRequest',
  '!characterId !report$',
);

export interface PlayerScoreGetRequest extends Message, Optional<'score'> {
  score: number;
}
export const PlayerScoreGetRequest = /* @__PURE__ */ messageClass<PlayerScoreGetRequest>(
  'com.data.vo.player.PlayerScoreGetRequest',
  'score',
);

export interface PlayerScoreGetResponse extends Message, Optional<'scorePro'> {
  actionResult?: ActionResult;
  /**
   * A string despite the numeric score in the request, and optional, so it can be undefined even
   * when actionResult is present.
   */
  scorePro?: string;
}
export const PlayerScoreGetResponse = /* @__PURE__ */ messageClass<PlayerScoreGetResponse>(
  'com.data.vo.player.PlayerScoreGetResponse',
  '!actionResult@ scorePro$',
  () => [ActionResult],
);

export interface PlayerScoreInfoResponse extends Message, Optional<'cityMainLevel' | 'academyTacticsLevel' | 'academyTacticsNum' | 'playerTitleNum'> {
  actionResult?: ActionResult;
  cityMainLevel: number;
  academyTacticsLevel: number;
  academyTacticsNum: number;
  playerTitleNum: number;
}
export const PlayerScoreInfoResponse = /* @__PURE__ */ messageClass<PlayerScoreInfoResponse>(
  'com.data.vo.player.PlayerScoreInfoResponse',
  '!actionResult@ cityMainLevel academyTacticsLevel academyTacticsNum playerTitleNum',
  () => [ActionResult],
);

export interface PlayerTitleInfoResponse extends Message, Optional<'curTitle' | 'activatedNum' | 'activatedTitle'> {
  actionResult?: ActionResult;
  /**
   * The same name appears in PlayerTitleUseResponse, also as an optional number. State kept from
   * this reply can be updated from that one without converting the value.
   */
  curTitle: number;
  activatedNum: number;
  activatedTitle?: string;
}
export const PlayerTitleInfoResponse = /* @__PURE__ */ messageClass<PlayerTitleInfoResponse>(
  'com.data.vo.player.PlayerTitleInfoResponse',
  '!actionResult@ curTitle activatedNum activatedTitle$',
  () => [ActionResult],
);

export interface PlayerTitleUseRequest extends Message {
  /**
   * Marked '!' because the request has no other content. The reply uses a different name,
   * curTitle, for its own title number.
   */
  selectTitle: number;
}
export const PlayerTitleUseRequest = /* @__PURE__ */ messageClass<PlayerTitleUseRequest>(
  'com.data.vo.player.PlayerTitleUseRequest',
  '!selectTitle',
);

export interface PlayerTitleUseResponse extends Message, Optional<'curTitle'> {
  actionResult?: ActionResult;
  curTitle: number;
}
export const PlayerTitleUseResponse = /* @__PURE__ */ messageClass<PlayerTitleUseResponse>(
  'com.data.vo.player.PlayerTitleUseResponse',
  '!actionResult@ curTitle',
  () => [ActionResult],
);

export interface PushMarqueeInfo extends Message, Optional<'content' | 'serverId'> {
  content?: string;
  serverId: number;
}
export const PushMarqueeInfo = /* @__PURE__ */ messageClass<PushMarqueeInfo>(
  'com.data.vo.player.PushMarqueeInfo',
  'content$ serverId',
);

export interface PushRunBoardResponse extends Message, Optional<'desc'> {
  desc?: string;
}
export const PushRunBoardResponse = /* @__PURE__ */ messageClass<PushRunBoardResponse>(
  'com.data.vo.player.PushRunBoardResponse',
  'desc$',
);

export interface RedValue extends Message, Optional<'id' | 'value'> {
  id: number;
  value: number;
}
export const RedValue = /* @__PURE__ */ messageClass<RedValue>(
  'com.data.vo.player.RedValue',
  'id value',
);

/**
 * giftStatus and remainTime sit directly on this reply, once per message. In
 * ServerRedGiftInfoResponse they belong to each entry of redValues instead, so code reading one
 * reply cannot reuse the same path for the other.
 */
export interface ServerRedGiftGetResponse extends Message, Optional<'giftStatus' | 'remainTime'> {
  actionResult?: ActionResult;
  giftStatus: number;
  remainTime: number;
  values: ResourceValue[];
}
export const ServerRedGiftGetResponse = /* @__PURE__ */ messageClass<ServerRedGiftGetResponse>(
  'com.data.vo.player.ServerRedGiftGetResponse',
  '!actionResult@ giftStatus remainTime *values@',
  () => [ActionResult, ResourceValue],
);

export interface ServerRedGiftInfoResponse extends Message {
  actionResult?: ActionResult;
  /**
   * Holds ServerRedGiftValue entries, not the RedValue type declared above, in spite of the field
   * name. RedValue has only id and value.
   */
  redValues: ServerRedGiftValue[];
}
export const ServerRedGiftInfoResponse = /* @__PURE__ */ messageClass<ServerRedGiftInfoResponse>(
  'com.data.vo.player.ServerRedGiftInfoResponse',
  '!actionResult@ *redValues@',
  () => [ActionResult, ServerRedGiftValue],
);

export interface ServerRedGiftValue extends Message, Optional<'redgiftPid' | 'playerId' | 'playerName' | 'playerServerId' | 'giftStatus' | 'remainTime'> {
  /**
   * The entry has three separate numeric ids: redgiftPid for the entry itself, then playerId and
   * playerServerId. They share the type number, so the compiler will not notice if they are
   * swapped.
   */
  redgiftPid: number;
  playerId: number;
  playerName?: string;
  playerServerId: number;
  giftStatus: number;
  remainTime: number;
}
export const ServerRedGiftValue = /* @__PURE__ */ messageClass<ServerRedGiftValue>(
  'com.data.vo.player.ServerRedGiftValue',
  'redgiftPid playerId playerName$ playerServerId giftStatus remainTime',
);

export interface TaskValue extends Message, Optional<'id' | 'pro' | 'state'> {
  id: number;
  pro: number;
  state: number;
}
export const TaskValue = /* @__PURE__ */ messageClass<TaskValue>(
  'com.data.vo.player.TaskValue',
  'id pro state',
);

export interface UpgradeBuildRequest extends Message, Optional<'buildType' | 'houseType'> {
  buildType: number;
  houseType: number;
}
export const UpgradeBuildRequest = /* @__PURE__ */ messageClass<UpgradeBuildRequest>(
  'com.data.vo.player.UpgradeBuildRequest',
  'buildType houseType',
);

export interface UpgradeBuildResponse extends Message {
  actionResult?: ActionResult;
  /**
   * The list holds ResourceValue from the common module, the same element type used by the
   * authorize, exchange and name replies, so one handler can process the resources of all of them.
   */
  values: ResourceValue[];
}
export const UpgradeBuildResponse = /* @__PURE__ */ messageClass<UpgradeBuildResponse>(
  'com.data.vo.player.UpgradeBuildResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);
