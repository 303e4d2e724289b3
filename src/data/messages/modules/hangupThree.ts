// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';
import { HangupLeaveValue } from './login';

/**
 * Declares the hangupThree messages: fetching and claiming hangup rewards, floor information,
 * mop-up, star and gift calls, and pass rewards. Replies carry a required actionResult beside
 * their payload, whereas HangupRewardPush has none. Nested values are either declared here, taken
 * from common, or, for the offline reward, imported from the login module. Descriptors bind them
 * by position: the first @ field takes the first class in the list, the second @ field the second.
 */
export interface GetHangupInfoResponse extends Message, Optional<'hangupValue'> {
  actionResult?: ActionResult;
  hangupValue?: HangupValue;
}
/**
 * HangupValue is a const declared further down, so the class list must stay wrapped in an arrow
 * function. A plain array would read it while the module is still loading and throw a
 * ReferenceError.
 */
export const GetHangupInfoResponse = /* @__PURE__ */ messageClass<GetHangupInfoResponse>(
  'com.modules.hangupThree.data.vo.GetHangupInfoResponse',
  '!actionResult@ hangupValue@',
  () => [ActionResult, HangupValue],
);

export interface GetHangupOfflineRewardResponse extends Message, Optional<'gj'> {
  actionResult?: ActionResult;
  gj?: HangupLeaveValue;
}
/**
 * gj uses the same HangupLeaveValue class as PlayerValue.gj, so one handler can take the offline
 * reward from either message.
 */
export const GetHangupOfflineRewardResponse = /* @__PURE__ */ messageClass<GetHangupOfflineRewardResponse>(
  'com.modules.hangupThree.data.vo.GetHangupOfflineRewardResponse',
  '!actionResult@ gj@',
  () => [ActionResult, HangupLeaveValue],
);

/**
 * Only isAdv may be left out; getType carries ! in the descriptor and has to be set by the sender.
 */
export interface GetHangupRewardRequest extends Message, Optional<'isAdv'> {
  getType: number;
  isAdv: number;
}
export const GetHangupRewardRequest = /* @__PURE__ */ messageClass<GetHangupRewardRequest>(
  'com.modules.hangupThree.data.vo.GetHangupRewardRequest',
  '!getType isAdv',
);

export interface GetHangupRewardResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const GetHangupRewardResponse = /* @__PURE__ */ messageClass<GetHangupRewardResponse>(
  'com.modules.hangupThree.data.vo.GetHangupRewardResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface HangupFloorGiftRequest extends Message {
  star: number;
}
/**
 * A HangupFloorStarRequest value also satisfies this interface, because it has star plus isUp. The
 * compiler therefore does not catch a mix-up, and the class used decides which message is meant.
 */
export const HangupFloorGiftRequest = /* @__PURE__ */ messageClass<HangupFloorGiftRequest>(
  'com.modules.hangupThree.data.vo.HangupFloorGiftRequest',
  '!star',
);

export interface HangupFloorGiftResponse extends Message, Optional<'floor'> {
  actionResult?: ActionResult;
  floor: number;
  values: ResourceValue[];
}
export const HangupFloorGiftResponse = /* @__PURE__ */ messageClass<HangupFloorGiftResponse>(
  'com.modules.hangupThree.data.vo.HangupFloorGiftResponse',
  '!actionResult@ floor *values@',
  () => [ActionResult, ResourceValue],
);

export interface HangupFloorInfoRequest extends Message, Optional<'floor'> {
  floor: number;
  difficulty: number;
}
/**
 * The optional and required fields are reversed from what the order suggests: floor may be
 * omitted, difficulty may not.
 */
export const HangupFloorInfoRequest = /* @__PURE__ */ messageClass<HangupFloorInfoRequest>(
  'com.modules.hangupThree.data.vo.HangupFloorInfoRequest',
  'floor !difficulty',
);

export interface HangupFloorInfoResponse extends Message, Optional<'floor' | 'cnum' | 'buyNum' | 'star' | 'starCollect' | 'floorGift' | 'nickname' | 'level' | 'fashionId' | 'strength' | 'ispass' | 'isboss'> {
  actionResult?: ActionResult;
  floor: number;
  cnum: number;
  buyNum: number;
  star: number;
  starCollect: number;
  floorGift: number;
  nickname?: string;
  level: number;
  fashionId: number;
  strength: number;
  ispass: number;
  isboss: number;
  /**
   * These are nested HangupHeroValue messages, unlike the heros of HandbookResponse, which are
   * plain numbers. As a repeated field it is absent from the Optional list.
   */
  heros: HangupHeroValue[];
}
/**
 * Two @ fields, two classes: actionResult@ pairs with ActionResult and *heros@ with
 * HangupHeroValue. Adding another nested field between them would need its class inserted at the
 * same place in the list.
 */
export const HangupFloorInfoResponse = /* @__PURE__ */ messageClass<HangupFloorInfoResponse>(
  'com.modules.hangupThree.data.vo.HangupFloorInfoResponse',
  '!actionResult@ floor cnum buyNum star starCollect floorGift nickname$ level fashionId strength ispass isboss *heros@',
  () => [ActionResult, HangupHeroValue],
);

export interface HangupFloorMopupRequest extends Message, Optional<'floor'> {
  floor: number;
  difficulty: number;
}
/**
 * Has the same fields as HangupFloorInfoRequest, so values of the two types are interchangeable to
 * the compiler. Choose the class with care, since only its qualified name tells a mop-up from an
 * information request.
 */
export const HangupFloorMopupRequest = /* @__PURE__ */ messageClass<HangupFloorMopupRequest>(
  'com.modules.hangupThree.data.vo.HangupFloorMopupRequest',
  'floor !difficulty',
);

export interface HangupFloorMopupResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const HangupFloorMopupResponse = /* @__PURE__ */ messageClass<HangupFloorMopupResponse>(
  'com.modules.hangupThree.data.vo.HangupFloorMopupResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface HangupFloorStarRequest extends Message {
  star: number;
  isUp: number;
}
/**
 * Both fields are required, so isUp has to be sent explicitly even when it is 0.
 */
export const HangupFloorStarRequest = /* @__PURE__ */ messageClass<HangupFloorStarRequest>(
  'com.modules.hangupThree.data.vo.HangupFloorStarRequest',
  '!star !isUp',
);

export interface HangupFloorStarResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const HangupFloorStarResponse = /* @__PURE__ */ messageClass<HangupFloorStarResponse>(
  'com.modules.hangupThree.data.vo.HangupFloorStarResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface HangupHeroValue extends Message, Optional<'id' | 'level' | 'reliveLevel' | 'qualifications' | 'quality' | 'cha' | 'battleNum' | 'captain'> {
  id: number;
  level: number;
  reliveLevel: number;
  qualifications: number;
  quality: number;
  cha: number;
  /**
   * The # suffix gives an optional number typed as possibly undefined, while bare numbers such as
   * level are typed as present. Handle undefined before doing arithmetic with it.
   */
  battleNum?: number;
  captain: number;
}
export const HangupHeroValue = /* @__PURE__ */ messageClass<HangupHeroValue>(
  'com.modules.hangupThree.data.vo.HangupHeroValue',
  'id level reliveLevel qualifications quality cha battleNum# captain',
);

export interface HangupPassRewardRequest extends Message, Optional<'type'> {
  type?: number;
}
/**
 * Since type is marked # and not !, a request without it is valid by the schema.
 */
export const HangupPassRewardRequest = /* @__PURE__ */ messageClass<HangupPassRewardRequest>(
  'com.modules.hangupThree.data.vo.HangupPassRewardRequest',
  'type#',
);

export interface HangupPassRewardResponse extends Message {
  actionResult?: ActionResult;
  values: HangupPassRewardValue[];
  reds: number[];
}
/**
 * The values are id and state pairs, not the ResourceValue items that the other replies here carry
 * under the same name. The *reds list is plain numbers and needs no class.
 */
export const HangupPassRewardResponse = /* @__PURE__ */ messageClass<HangupPassRewardResponse>(
  'com.modules.hangupThree.data.vo.HangupPassRewardResponse',
  '!actionResult@ *values@ *reds',
  () => [ActionResult, HangupPassRewardValue],
);

export interface HangupPassRewardValue extends Message, Optional<'id' | 'state'> {
  id: number;
  state: number;
}
export const HangupPassRewardValue = /* @__PURE__ */ messageClass<HangupPassRewardValue>(
  'com.modules.hangupThree.data.vo.HangupPassRewardValue',
  'id state',
);

export interface HangupRewardPush extends Message, Optional<'rewards'> {
  /**
   * The rewards come as one string and not as a ResourceValue list, so code written for the values
   * arrays cannot consume this message directly.
   */
  rewards?: string;
}
export const HangupRewardPush = /* @__PURE__ */ messageClass<HangupRewardPush>(
  'com.modules.hangupThree.data.vo.HangupRewardPush',
  'rewards$',
);

export interface HangupValue extends Message, Optional<'gid' | 'ctime'> {
  gid: number;
  ctime: number;
}
export const HangupValue = /* @__PURE__ */ messageClass<HangupValue>(
  'com.modules.hangupThree.data.vo.HangupValue',
  'gid ctime',
);

export interface LevelPresentResponse extends Message, Optional<'before'> {
  actionResult?: ActionResult;
  before: number;
  values: ResourceValue[];
}
export const LevelPresentResponse = /* @__PURE__ */ messageClass<LevelPresentResponse>(
  'com.modules.hangupThree.data.vo.LevelPresentResponse',
  '!actionResult@ before *values@',
  () => [ActionResult, ResourceValue],
);
