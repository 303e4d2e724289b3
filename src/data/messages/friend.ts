// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';

/**
 * `characterId` is marked ! in the layout, so there is no Optional here, unlike in the other
 * messages of friends.
 */
export interface FriendAddRequest extends Message {
  characterId: number;
}
export const FriendAddRequest = /* @__PURE__ */ messageClass<FriendAddRequest>(
  'com.data.vo.friend.FriendAddRequest',
  '!characterId',
);

/**
 * In spite of its name it carries no ActionResult, so there is no status to look at before its
 * fields are used.
 */
export interface FriendApplyResponse extends Message, Optional<'characterId' | 'playerId' | 'name' | 'type'> {
  characterId: number;
  playerId: number;
  name?: string;
  type: number;
}
export const FriendApplyResponse = /* @__PURE__ */ messageClass<FriendApplyResponse>(
  'com.data.vo.friend.FriendApplyResponse',
  'characterId playerId name$ type',
);

/**
 * All three numbers are in Optional, so the types alone don't tell a caller which of them a
 * request needs.
 */
export interface FriendBlackAddRequest extends Message, Optional<'characterId' | 'pid' | 'fid'> {
  characterId: number;
  pid: number;
  fid: number;
}
export const FriendBlackAddRequest = /* @__PURE__ */ messageClass<FriendBlackAddRequest>(
  'com.data.vo.friend.FriendBlackAddRequest',
  'characterId pid fid',
);

export interface PushFriendOnline extends Message, Optional<'characterId' | 'characterName' | 'type'> {
  characterId: number;
  /**
   * Can be undefined, while the id and the type beside it cannot; have a fallback ready before
   * showing it.
   */
  characterName?: string;
  type: number;
}
export const PushFriendOnline = /* @__PURE__ */ messageClass<PushFriendOnline>(
  'com.data.vo.friend.PushFriendOnline',
  'characterId characterName$ type',
);
