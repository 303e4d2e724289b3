// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, RoleValue } from '../common';

/**
 * Entries are FriendValue, which has pid and fid. FriendBlackInfoResponse is otherwise identical
 * in shape but lists FriendSimpleValue, which has neither, so code written for one list cannot
 * read those keys from the other.
 */
export interface FriendApplyInfoResponse extends Message, Optional<'num' | 'numMax'> {
  actionResult?: ActionResult;
  num: number;
  numMax: number;
  values: FriendValue[];
}
/**
 * FriendValue is declared at the end of the module. The arrow function delays the lookup past
 * loading, when the constant would still be uninitialised.
 */
export const FriendApplyInfoResponse = /* @__PURE__ */ messageClass<FriendApplyInfoResponse>(
  'com.modules.friend.data.vo.FriendApplyInfoResponse',
  '!actionResult@ num numMax *values@',
  () => [ActionResult, FriendValue],
);

/**
 * Its fields are the same as those of FriendApplyRequest, so the full name passed to messageClass
 * is what tells the two apart.
 */
export interface FriendApplyRefuseRequest extends Message {
  fid: number;
}
export const FriendApplyRefuseRequest = /* @__PURE__ */ messageClass<FriendApplyRefuseRequest>(
  'com.modules.friend.data.vo.FriendApplyRefuseRequest',
  '!fid',
);

export interface FriendApplyRequest extends Message {
  fid: number;
}
export const FriendApplyRequest = /* @__PURE__ */ messageClass<FriendApplyRequest>(
  'com.modules.friend.data.vo.FriendApplyRequest',
  '!fid',
);

/**
 * pid is required here, just as actionResult is, so a reply that reports a failure needs a pid as
 * well.
 */
export interface FriendApplyResponse extends Message {
  actionResult?: ActionResult;
  pid: number;
}
export const FriendApplyResponse = /* @__PURE__ */ messageClass<FriendApplyResponse>(
  'com.modules.friend.data.vo.FriendApplyResponse',
  '!actionResult@ !pid',
  () => [ActionResult],
);

export interface FriendBlackInfoResponse extends Message, Optional<'num' | 'numMax'> {
  actionResult?: ActionResult;
  num: number;
  numMax: number;
  values: FriendSimpleValue[];
}
export const FriendBlackInfoResponse = /* @__PURE__ */ messageClass<FriendBlackInfoResponse>(
  'com.modules.friend.data.vo.FriendBlackInfoResponse',
  '!actionResult@ num numMax *values@',
  () => [ActionResult, FriendSimpleValue],
);

/**
 * All three ids are required plain numbers, so the compiler will not notice swapped values.
 * FriendDeleteRequest uses playerId where this one has characterId.
 */
export interface FriendBlackRemoveRequest extends Message {
  characterId: number;
  pid: number;
  fid: number;
}
export const FriendBlackRemoveRequest = /* @__PURE__ */ messageClass<FriendBlackRemoveRequest>(
  'com.modules.friend.data.vo.FriendBlackRemoveRequest',
  '!characterId !pid !fid',
);

export interface FriendDeleteRequest extends Message {
  pid: number;
  playerId: number;
  fid: number;
}
export const FriendDeleteRequest = /* @__PURE__ */ messageClass<FriendDeleteRequest>(
  'com.modules.friend.data.vo.FriendDeleteRequest',
  '!pid !playerId !fid',
);

/**
 * Pairs pid with playerId and has no fid, while FriendGiftRequest pairs pid with fid.
 */
export interface FriendGetGiftRequest extends Message {
  pid: number;
  playerId: number;
}
export const FriendGetGiftRequest = /* @__PURE__ */ messageClass<FriendGetGiftRequest>(
  'com.modules.friend.data.vo.FriendGetGiftRequest',
  '!pid !playerId',
);

export interface FriendGiftRequest extends Message {
  pid: number;
  fid: number;
}
export const FriendGiftRequest = /* @__PURE__ */ messageClass<FriendGiftRequest>(
  'com.modules.friend.data.vo.FriendGiftRequest',
  '!pid !fid',
);

/**
 * Adds point to the num, numMax and values set of FriendApplyInfoResponse. The three numbers are
 * optional, whereas the array is not listed in Optional.
 */
export interface FriendInfoResponse extends Message, Optional<'point' | 'num' | 'numMax'> {
  actionResult?: ActionResult;
  point: number;
  num: number;
  numMax: number;
  values: FriendValue[];
}
export const FriendInfoResponse = /* @__PURE__ */ messageClass<FriendInfoResponse>(
  'com.modules.friend.data.vo.FriendInfoResponse',
  '!actionResult@ point num numMax *values@',
  () => [ActionResult, FriendValue],
);

/**
 * The schema marks name with !, so it is required; the ? on the property does not show that to a
 * caller.
 */
export interface FriendSearchInfoRequest extends Message {
  name?: string;
}
export const FriendSearchInfoRequest = /* @__PURE__ */ messageClass<FriendSearchInfoRequest>(
  'com.modules.friend.data.vo.FriendSearchInfoRequest',
  '!name$',
);

export interface FriendSearchInfoResponse extends Message {
  actionResult?: ActionResult;
  values: FriendSimpleValue[];
}
export const FriendSearchInfoResponse = /* @__PURE__ */ messageClass<FriendSearchInfoResponse>(
  'com.modules.friend.data.vo.FriendSearchInfoResponse',
  '!actionResult@ *values@',
  () => [ActionResult, FriendSimpleValue],
);

/**
 * Has no pid or fid of its own. Anything further about the person comes through role, which is
 * optional and needs a check before use.
 */
export interface FriendSimpleValue extends Message, Optional<'online' | 'isAppling' | 'role'> {
  online: number;
  isAppling: number;
  role?: RoleValue;
}
export const FriendSimpleValue = /* @__PURE__ */ messageClass<FriendSimpleValue>(
  'com.modules.friend.data.vo.FriendSimpleValue',
  'online isAppling role@',
  () => [RoleValue],
);

export interface FriendValue extends Message, Optional<'pid' | 'fid' | 'isGift' | 'isGetGift' | 'online' | 'role'> {
  pid: number;
  fid: number;
  isGift: number;
  isGetGift: number;
  online: number;
  role?: RoleValue;
}
/**
 * Six fields but a single @, so RoleValue is the sole entry in the list.
 */
export const FriendValue = /* @__PURE__ */ messageClass<FriendValue>(
  'com.modules.friend.data.vo.FriendValue',
  'pid fid isGift isGetGift online role@',
  () => [RoleValue],
);
