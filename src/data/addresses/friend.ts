/*
 * Gives the requests of destination 29 their classes, for the friend list, gifts, search,
 * applications and the blacklist. Gifts, applying and refusing are marked as costing; reading,
 * deleting and removing from the blacklist are not. Commands run from 1 to 8 and go on from 11 to
 * 15.
 */
import { ActionResult } from '../messages/common';
import {
  FriendApplyInfoResponse,
  FriendApplyRefuseRequest,
  FriendApplyRequest,
  FriendApplyResponse,
  FriendBlackInfoResponse,
  FriendBlackRemoveRequest,
  FriendDeleteRequest,
  FriendGetGiftRequest,
  FriendGiftRequest,
  FriendInfoResponse,
  FriendSearchInfoRequest,
  FriendSearchInfoResponse,
} from '../messages/modules/friend';
import { Empty, named, request } from './address';

/**
 * Gifts come in two forms: 3 and 5 carry a body, while 4 and 6 send the empty message. Search and
 * recommendation share FriendSearchInfoResponse as their reply.
 */
export const friend = named({
  getFriend: request(29, 1, Empty, FriendInfoResponse),
  getFriendDelete: request(29, 2, FriendDeleteRequest, ActionResult),
  getFriendGift: request(29, 3, FriendGiftRequest, ActionResult, { costs: true }),
  getFriendOneGift: request(29, 4, Empty, ActionResult, { costs: true }),
  getFriendGetGift: request(29, 5, FriendGetGiftRequest, ActionResult, { costs: true }),
  getFriendOneGetGift: request(29, 6, Empty, ActionResult, { costs: true }),
  getFriendSearch: request(29, 7, FriendSearchInfoRequest, FriendSearchInfoResponse),
  getFriendRecommand: request(29, 8, Empty, FriendSearchInfoResponse),
  getFriendApplyInfo: request(29, 11, Empty, FriendApplyInfoResponse),
  getFriendAPPly: request(29, 12, FriendApplyRequest, FriendApplyResponse, { costs: true }),
  getFriendBlack: request(29, 13, Empty, FriendBlackInfoResponse),
  getFriendBlackRemove: request(29, 14, FriendBlackRemoveRequest, ActionResult),
  getFriendRefuse: request(29, 15, FriendApplyRefuseRequest, ActionResult, { costs: true }),
});
