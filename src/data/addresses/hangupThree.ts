/*
 * Describes destination 3, with requests on commands 1 to 10 and one push on 998. Six requests are
 * marked as costing: the floor fight, mop-up, gift and star, the hangup reward and levelPresent.
 * The other four can be sent again while one is under way, as far as that flag goes.
 */
import { ActionResult } from '../messages/common';
import { HangupFloorFightRequest } from '../messages/modules/battle';
import {
  GetHangupInfoResponse,
  GetHangupOfflineRewardResponse,
  GetHangupRewardRequest,
  GetHangupRewardResponse,
  HangupFloorGiftRequest,
  HangupFloorGiftResponse,
  HangupFloorInfoRequest,
  HangupFloorInfoResponse,
  HangupFloorMopupRequest,
  HangupFloorMopupResponse,
  HangupFloorStarRequest,
  HangupFloorStarResponse,
  HangupPassRewardRequest,
  HangupPassRewardResponse,
  HangupRewardPush,
  LevelPresentResponse,
} from '../messages/modules/hangupThree';
import { Empty, named, push, request } from './address';

/**
 * hangupFloorFight takes its request class from the battle messages, and its reply is a plain
 * ActionResult. pushHangupReward keeps the default of push, with the bar off, so its arrival
 * leaves a waiting bar alone.
 */
export const hangupThree = named({
  getHangupInfo: request(3, 1, Empty, GetHangupInfoResponse),
  getHangupFloorInfo: request(3, 2, HangupFloorInfoRequest, HangupFloorInfoResponse),
  hangupFloorFight: request(3, 3, HangupFloorFightRequest, ActionResult, { costs: true }),
  getHangupFloorMopup: request(3, 4, HangupFloorMopupRequest, HangupFloorMopupResponse, { costs: true }),
  getHangupFloorGift: request(3, 5, HangupFloorGiftRequest, HangupFloorGiftResponse, { costs: true }),
  getHangupFloorStar: request(3, 6, HangupFloorStarRequest, HangupFloorStarResponse, { costs: true }),
  getHangupReward: request(3, 7, GetHangupRewardRequest, GetHangupRewardResponse, { costs: true }),
  getHangupClearReq: request(3, 8, HangupPassRewardRequest, HangupPassRewardResponse),
  getHangupOfflineReq: request(3, 9, Empty, GetHangupOfflineRewardResponse),
  levelPresent: request(3, 10, Empty, LevelPresentResponse, { costs: true }),
  pushHangupReward: push(3, 998, HangupRewardPush),
});
