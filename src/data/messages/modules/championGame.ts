// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

/**
 * Both PinnacleGuessInfo and ScheduleDetail list their heroes in this shape. Note that herolevel
 * has a lower-case l, unlike reliveLevel beside it.
 */
export interface FightHeroInfo extends Message, Optional<'heroId' | 'herolevel' | 'reliveLevel' | 'qualifications' | 'posId'> {
  heroId: number;
  herolevel: number;
  reliveLevel: number;
  qualifications: number;
  posId: number;
}
export const FightHeroInfo = /* @__PURE__ */ messageClass<FightHeroInfo>(
  'com.modules.championGame.data.vo.FightHeroInfo',
  'heroId herolevel reliveLevel qualifications posId',
);

export interface GetGuessRecordResponse extends Message {
  actionResult?: ActionResult;
  guessInfo: GuessInfo[];
}
/**
 * GuessInfo is a const declared just below, so it may be named here only inside the arrow
 * function. In a plain array it would be read too early and throw.
 */
export const GetGuessRecordResponse = /* @__PURE__ */ messageClass<GetGuessRecordResponse>(
  'com.modules.championGame.data.vo.GetGuessRecordResponse',
  '!actionResult@ *guessInfo@',
  () => [ActionResult, GuessInfo],
);

/**
 * atkInfo and defInfo are single messages that may be undefined, while pinnacleBattleInfo is an
 * array. A reader has to check the first two but can loop over the third directly.
 */
export interface GuessInfo extends Message, Optional<'remainTime' | 'betPlayer' | 'betNum' | 'winId' | 'curStage' | 'smallStage' | 'atkInfo' | 'defInfo'> {
  remainTime: number;
  betPlayer: number;
  betNum: number;
  winId: number;
  curStage: number;
  smallStage: number;
  atkInfo?: PinnacleGuessInfo;
  defInfo?: PinnacleGuessInfo;
  pinnacleBattleInfo: PinnacleBattleInfo[];
}
/**
 * PinnacleGuessInfo fills two slots, for atkInfo and defInfo, before PinnacleBattleInfo. Decoding
 * nests one level further, since each PinnacleGuessInfo holds its own FightHeroInfo list.
 */
export const GuessInfo = /* @__PURE__ */ messageClass<GuessInfo>(
  'com.modules.championGame.data.vo.GuessInfo',
  'remainTime betPlayer betNum winId curStage smallStage atkInfo@ defInfo@ *pinnacleBattleInfo@',
  () => [PinnacleGuessInfo, PinnacleGuessInfo, PinnacleBattleInfo],
);

export interface GuessRecord extends Message, Optional<'betNum'> {
  /**
   * GuessInfo has a betNum too, so a record carries one number at this level and another in each
   * item of guessInfo. Be explicit about which one is read.
   */
  betNum: number;
  guessInfo: GuessInfo[];
}
export const GuessRecord = /* @__PURE__ */ messageClass<GuessRecord>(
  'com.modules.championGame.data.vo.GuessRecord',
  'betNum *guessInfo@',
  () => [GuessInfo],
);

export interface OrtherPinnacleInfoRequest extends Message, Optional<'divisionId'> {
  divisionId: number;
}
export const OrtherPinnacleInfoRequest = /* @__PURE__ */ messageClass<OrtherPinnacleInfoRequest>(
  'com.modules.championGame.data.vo.OrtherPinnacleInfoRequest',
  'divisionId',
);

/**
 * showInfo uses the same PinnacleMainRankInfo rows as PinnacleInfoResponse, so code that displays
 * one list can take the other.
 */
export interface OrtherPinnacleInfoResponse extends Message {
  actionResult?: ActionResult;
  showInfo: PinnacleMainRankInfo[];
}
export const OrtherPinnacleInfoResponse = /* @__PURE__ */ messageClass<OrtherPinnacleInfoResponse>(
  'com.modules.championGame.data.vo.OrtherPinnacleInfoResponse',
  '!actionResult@ *showInfo@',
  () => [ActionResult, PinnacleMainRankInfo],
);

/**
 * A wrapper around a single string. PinnacleBarrageResponse repeats it, so each text there is
 * reached through an object, as in content[0].content.
 */
export interface PinnacleBarrageInfo extends Message, Optional<'content'> {
  content?: string;
}
export const PinnacleBarrageInfo = /* @__PURE__ */ messageClass<PinnacleBarrageInfo>(
  'com.modules.championGame.data.vo.PinnacleBarrageInfo',
  'content$',
);

export interface PinnacleBarrageResponse extends Message {
  actionResult?: ActionResult;
  /**
   * Here content is a list of messages, while in PinnacleBarrageInfo and sendBarrageRequest the
   * same name is a string.
   */
  content: PinnacleBarrageInfo[];
}
export const PinnacleBarrageResponse = /* @__PURE__ */ messageClass<PinnacleBarrageResponse>(
  'com.modules.championGame.data.vo.PinnacleBarrageResponse',
  '!actionResult@ *content@',
  () => [ActionResult, PinnacleBarrageInfo],
);

export interface PinnacleBattleInfo extends Message, Optional<'isWin' | 'battlekey'> {
  /**
   * A plain number, unlike the boolean isWin in BattleRewardResponse, so a comparison with true
   * never matches.
   */
  isWin: number;
  /**
   * Spelled with a lower-case k, where the battle messages use battleKey. Copying the value into
   * one of those requests needs an explicit rename; spreading the object would leave battleKey
   * unset.
   */
  battlekey?: string;
}
export const PinnacleBattleInfo = /* @__PURE__ */ messageClass<PinnacleBattleInfo>(
  'com.modules.championGame.data.vo.PinnacleBattleInfo',
  'isWin battlekey$',
);

export interface PinnacleBettingRequest extends Message, Optional<'playerId' | 'betNum'> {
  playerId: number;
  betNum: number;
}
export const PinnacleBettingRequest = /* @__PURE__ */ messageClass<PinnacleBettingRequest>(
  'com.modules.championGame.data.vo.PinnacleBettingRequest',
  'playerId betNum',
);

export interface PinnacleChangeLineupResponse extends Message, Optional<'mineInfo'> {
  actionResult?: ActionResult;
  /**
   * The full PinnacleInfo shape, also used for mineInfo in the info and rank responses, so one
   * update path can serve all three. It may be undefined here.
   */
  mineInfo?: PinnacleInfo;
}
export const PinnacleChangeLineupResponse = /* @__PURE__ */ messageClass<PinnacleChangeLineupResponse>(
  'com.modules.championGame.data.vo.PinnacleChangeLineupResponse',
  '!actionResult@ mineInfo@',
  () => [ActionResult, PinnacleInfo],
);

export interface PinnacleGuessInfo extends Message, Optional<'characterId' | 'nickname' | 'battleNum' | 'betPeople' | 'allBetNum' | 'odds' | 'fashionId' | 'serverId'> {
  characterId: number;
  nickname?: string;
  battleNum?: number;
  betPeople: number;
  allBetNum: number;
  /**
   * odds is a string, unlike the numeric betPeople and allBetNum. Multiplying converts it
   * implicitly, but adding joins text: "1.5" + 1 gives "1.51".
   */
  odds?: string;
  fashionId: number;
  serverId: number;
  heroinfo: FightHeroInfo[];
}
/**
 * heroinfo is the one nested entry, so FightHeroInfo is the whole class list. battleNum ends in #
 * and is the one number here that may be undefined.
 */
export const PinnacleGuessInfo = /* @__PURE__ */ messageClass<PinnacleGuessInfo>(
  'com.modules.championGame.data.vo.PinnacleGuessInfo',
  'characterId nickname$ battleNum# betPeople allBetNum odds$ fashionId serverId *heroinfo@',
  () => [FightHeroInfo],
);

/**
 * guessInfo is a single GuessInfo that may be missing. GetGuessRecordResponse uses the same name
 * for an array, so the two responses need different handling.
 */
export interface PinnacleGuessResponse extends Message, Optional<'guessCurrency' | 'guessInfo'> {
  actionResult?: ActionResult;
  guessCurrency: number;
  guessInfo?: GuessInfo;
}
export const PinnacleGuessResponse = /* @__PURE__ */ messageClass<PinnacleGuessResponse>(
  'com.modules.championGame.data.vo.PinnacleGuessResponse',
  '!actionResult@ guessCurrency guessInfo@',
  () => [ActionResult, GuessInfo],
);

export interface PinnacleInfo extends Message, Optional<'characterId' | 'divisionId' | 'type' | 'nickname' | 'guessCurrencyNum' | 'level' | 'fashionId' | 'sex' | 'battleNum' | 'rank' | 'rankTop' | 'historyRank' | 'points' | 'lastPoints' | 'familyName' | 'heros' | 'heroPids' | 'record' | 'serverId' | 'isWors' | 'worsNum'> {
  characterId: number;
  divisionId: number;
  type: number;
  nickname?: string;
  guessCurrencyNum: number;
  level: number;
  fashionId: number;
  sex: number;
  battleNum?: number;
  rank: number;
  rankTop: number;
  historyRank?: string;
  points: number;
  lastPoints: number;
  familyName?: string;
  /**
   * heros, heroPids and record are strings in this message, not lists of nested messages as heros
   * is in ArenaValue. Iterating over them would yield single characters.
   */
  heros?: string;
  heroPids?: string;
  record?: string;
  serverId: number;
  /**
   * A number and not a boolean, as its entry has no ? suffix; worsNum beside it is a separate
   * number.
   */
  isWors: number;
  worsNum: number;
}
/**
 * Twenty-one entries without a single @, so no class list is passed. This keeps the message flat
 * even though some of its strings have names that are lists elsewhere.
 */
export const PinnacleInfo = /* @__PURE__ */ messageClass<PinnacleInfo>(
  'com.modules.championGame.data.vo.PinnacleInfo',
  'characterId divisionId type nickname$ guessCurrencyNum level fashionId sex battleNum# rank rankTop historyRank$ points lastPoints familyName$ heros$ heroPids$ record$ serverId isWors worsNum',
);

/**
 * mineInfo is the last entry and may be undefined, so code that needs the player's own data has to
 * cope with its absence even when showInfo has rows.
 */
export interface PinnacleInfoResponse extends Message, Optional<'seasonNum' | 'seasonDate' | 'seasonDayNum' | 'seasonOverTime' | 'nextStateTime' | 'curStage' | 'smallStage' | 'curDivision' | 'isJoin' | 'mineInfo'> {
  actionResult?: ActionResult;
  seasonNum: number;
  seasonDate?: string;
  seasonDayNum: number;
  seasonOverTime: number;
  nextStateTime: number;
  curStage: number;
  smallStage: number;
  curDivision: number;
  isJoin: number;
  showInfo: PinnacleMainRankInfo[];
  mineInfo?: PinnacleInfo;
}
/**
 * PinnacleMainRankInfo precedes PinnacleInfo because showInfo precedes mineInfo. The two shapes
 * share names such as rank and points but in different positions, so swapped classes would put
 * values in the wrong fields.
 */
export const PinnacleInfoResponse = /* @__PURE__ */ messageClass<PinnacleInfoResponse>(
  'com.modules.championGame.data.vo.PinnacleInfoResponse',
  '!actionResult@ seasonNum seasonDate$ seasonDayNum seasonOverTime nextStateTime curStage smallStage curDivision isJoin *showInfo@ mineInfo@',
  () => [ActionResult, PinnacleMainRankInfo, PinnacleInfo],
);

/**
 * A shorter row than PinnacleInfo: the seven fields here also occur there, but in another order.
 * Code that reads only these names can accept either shape.
 */
export interface PinnacleMainRankInfo extends Message, Optional<'rank' | 'characterId' | 'nickname' | 'battleNum' | 'points' | 'fashionId' | 'serverId'> {
  rank: number;
  characterId: number;
  nickname?: string;
  battleNum?: number;
  points: number;
  fashionId: number;
  serverId: number;
}
export const PinnacleMainRankInfo = /* @__PURE__ */ messageClass<PinnacleMainRankInfo>(
  'com.modules.championGame.data.vo.PinnacleMainRankInfo',
  'rank characterId nickname$ battleNum# points fashionId serverId',
);

export interface PinnacleRankResponse extends Message, Optional<'mineInfo'> {
  actionResult?: ActionResult;
  rankInfo: PinnacleInfo[];
  mineInfo?: PinnacleInfo;
}
/**
 * PinnacleInfo is listed twice, first for the repeated rankInfo and then for the single mineInfo.
 * As the class is the same, the order of these two slots makes no difference, but their number
 * does.
 */
export const PinnacleRankResponse = /* @__PURE__ */ messageClass<PinnacleRankResponse>(
  'com.modules.championGame.data.vo.PinnacleRankResponse',
  '!actionResult@ *rankInfo@ mineInfo@',
  () => [ActionResult, PinnacleInfo, PinnacleInfo],
);

export interface PinnacleScheduleInfo extends Message, Optional<'fightTime' | 'winner' | 'curStage' | 'curFightNum' | 'playerOne' | 'playerTow'> {
  fightTime: number;
  winner: number;
  curStage: number;
  curFightNum: number;
  playerOne?: ScheduleDetail;
  /**
   * The spelling playerTow is shared by the interface, the Optional list and the descriptor.
   * Access through playerTwo would not find the field.
   */
  playerTow?: ScheduleDetail;
  pinnacleBattleInfo: PinnacleBattleInfo[];
}
/**
 * ScheduleDetail takes one slot for each player, and PinnacleBattleInfo follows for the list. The
 * four numbers at the start take none. ScheduleDetail is declared later, so the arrow function is
 * required.
 */
export const PinnacleScheduleInfo = /* @__PURE__ */ messageClass<PinnacleScheduleInfo>(
  'com.modules.championGame.data.vo.PinnacleScheduleInfo',
  'fightTime winner curStage curFightNum playerOne@ playerTow@ *pinnacleBattleInfo@',
  () => [ScheduleDetail, ScheduleDetail, PinnacleBattleInfo],
);

export interface PinnacleScheduleRequest extends Message, Optional<'type'> {
  type: number;
}
export const PinnacleScheduleRequest = /* @__PURE__ */ messageClass<PinnacleScheduleRequest>(
  'com.modules.championGame.data.vo.PinnacleScheduleRequest',
  'type',
);

/**
 * Identical in its one field to the start of PinnacleBettingRequest, which adds a betNum after
 * playerId.
 */
export interface PinnacleWorsRequest extends Message, Optional<'playerId'> {
  playerId: number;
}
export const PinnacleWorsRequest = /* @__PURE__ */ messageClass<PinnacleWorsRequest>(
  'com.modules.championGame.data.vo.PinnacleWorsRequest',
  'playerId',
);

export interface PinnacleWorsResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const PinnacleWorsResponse = /* @__PURE__ */ messageClass<PinnacleWorsResponse>(
  'com.modules.championGame.data.vo.PinnacleWorsResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface PromotionPlayerInfo extends Message, Optional<'characterId' | 'nickname' | 'battleNum' | 'fashionId' | 'serverId' | 'isPass'> {
  characterId: number;
  nickname?: string;
  battleNum?: number;
  fashionId: number;
  serverId: number;
  /**
   * isPass is what this shape has beyond the first five fields of ScheduleDetail, which has a
   * heroinfo list instead. The two are therefore not interchangeable.
   */
  isPass: number;
}
export const PromotionPlayerInfo = /* @__PURE__ */ messageClass<PromotionPlayerInfo>(
  'com.modules.championGame.data.vo.PromotionPlayerInfo',
  'characterId nickname$ battleNum# fashionId serverId isPass',
);

export interface ScheduleDetail extends Message, Optional<'characterId' | 'nickname' | 'battleNum' | 'fashionId' | 'serverId'> {
  characterId: number;
  nickname?: string;
  battleNum?: number;
  fashionId: number;
  serverId: number;
  /**
   * An array typed as present, though the ScheduleDetail that holds it may itself be undefined in
   * PinnacleScheduleInfo. Check the player first, then loop.
   */
  heroinfo: FightHeroInfo[];
}
export const ScheduleDetail = /* @__PURE__ */ messageClass<ScheduleDetail>(
  'com.modules.championGame.data.vo.ScheduleDetail',
  'characterId nickname$ battleNum# fashionId serverId *heroinfo@',
  () => [FightHeroInfo],
);

/**
 * atkInfo and defInfo are PromotionPlayerInfo here but PinnacleGuessInfo in GuessInfo, so the
 * matching names do not mean matching types.
 */
export interface ShowSessionInfo extends Message, Optional<'sessionNo' | 'winId' | 'atkInfo' | 'defInfo'> {
  sessionNo: number;
  winId: number;
  atkInfo?: PromotionPlayerInfo;
  defInfo?: PromotionPlayerInfo;
}
/**
 * Two entries with the same class take two slots, one for atkInfo and one for defInfo; sessionNo
 * and winId come first and use none.
 */
export const ShowSessionInfo = /* @__PURE__ */ messageClass<ShowSessionInfo>(
  'com.modules.championGame.data.vo.ShowSessionInfo',
  'sessionNo winId atkInfo@ defInfo@',
  () => [PromotionPlayerInfo, PromotionPlayerInfo],
);

/**
 * The four fields are optional numbers with no ! among them, so the message itself does not demand
 * any of the selectors.
 */
export interface getPromotionInfoRequest extends Message, Optional<'curStage' | 'ranking' | 'divisionId' | 'groupId'> {
  curStage: number;
  ranking: number;
  divisionId: number;
  groupId: number;
}
export const getPromotionInfoRequest = /* @__PURE__ */ messageClass<getPromotionInfoRequest>(
  'com.modules.championGame.data.vo.getPromotionInfoRequest',
  'curStage ranking divisionId groupId',
);

export interface getPromotionInfoResponse extends Message {
  actionResult?: ActionResult;
  sessionInfo: ShowSessionInfo[];
}
/**
 * Decoding runs three levels deep: this response holds ShowSessionInfo items, and each of those
 * holds up to two PromotionPlayerInfo messages.
 */
export const getPromotionInfoResponse = /* @__PURE__ */ messageClass<getPromotionInfoResponse>(
  'com.modules.championGame.data.vo.getPromotionInfoResponse',
  '!actionResult@ *sessionInfo@',
  () => [ActionResult, ShowSessionInfo],
);

/**
 * The name starts with a lower-case p, unlike PinnacleScheduleInfo, which it carries as a list.
 * Imports and the message name both depend on that case.
 */
export interface pinnacleScheduleInfoResponse extends Message {
  actionResult?: ActionResult;
  scheduleInfo: PinnacleScheduleInfo[];
}
export const pinnacleScheduleInfoResponse = /* @__PURE__ */ messageClass<pinnacleScheduleInfoResponse>(
  'com.modules.championGame.data.vo.pinnacleScheduleInfoResponse',
  '!actionResult@ *scheduleInfo@',
  () => [ActionResult, PinnacleScheduleInfo],
);

/**
 * content is optional, so a request can be built without any text; a caller that wants to require
 * text has to check it beforehand.
 */
export interface sendBarrageRequest extends Message, Optional<'content'> {
  content?: string;
}
export const sendBarrageRequest = /* @__PURE__ */ messageClass<sendBarrageRequest>(
  'com.modules.championGame.data.vo.sendBarrageRequest',
  'content$',
);
