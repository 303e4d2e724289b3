// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue, RoleValue } from '../common';

/**
 * Declares the leaderboard messages: a list request and reply, and a gift request and reply.
 * RanklistResponse nests RankValue entries, and each of these in turn nests a RoleValue from
 * common, so decoding a list goes two levels down.
 */
export interface RankValue extends Message, Optional<'rank' | 'role' | 'battleNum' | 'value' | 'popular'> {
  rank: number;
  role?: RoleValue;
  battleNum?: number;
  value?: number;
  popular: number;
}
/**
 * role is the only @ field, so the class list holds RoleValue alone. The # fields battleNum and
 * value may be undefined, whereas rank and popular are typed as plain numbers.
 */
export const RankValue = /* @__PURE__ */ messageClass<RankValue>(
  'com.modules.leaderboard.data.vo.RankValue',
  'rank role@ battleNum# value# popular',
  () => [RoleValue],
);

export interface RanklistGiftRequest extends Message, Optional<'type' | 'pid'> {
  type: number;
  pid: number;
}
export const RanklistGiftRequest = /* @__PURE__ */ messageClass<RanklistGiftRequest>(
  'com.modules.leaderboard.data.vo.RanklistGiftRequest',
  'type pid',
);

export interface RanklistGiftResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const RanklistGiftResponse = /* @__PURE__ */ messageClass<RanklistGiftResponse>(
  'com.modules.leaderboard.data.vo.RanklistGiftResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface RanklistRequest extends Message, Optional<'type'> {
  type: number;
}
/**
 * type is optional here, unlike the required type of the heroBreak Get requests.
 */
export const RanklistRequest = /* @__PURE__ */ messageClass<RanklistRequest>(
  'com.modules.leaderboard.data.vo.RanklistRequest',
  'type',
);

export interface RanklistResponse extends Message, Optional<'isLike'> {
  actionResult?: ActionResult;
  isLike: number;
  ranks: RankValue[];
}
/**
 * isLike belongs to the reply as a whole; popular is the figure held by each entry.
 */
export const RanklistResponse = /* @__PURE__ */ messageClass<RanklistResponse>(
  'com.modules.leaderboard.data.vo.RanklistResponse',
  '!actionResult@ isLike *ranks@',
  () => [ActionResult, RankValue],
);
