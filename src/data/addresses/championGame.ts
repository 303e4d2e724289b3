/*
 * Maps commands 1 to 12 of destination 41 to what is sent and what comes back. Six of them say all
 * by their address and send the empty message. Two are marked as costing, the bet (7) and
 * PinnacleRrenkDzReq (9), so these are held to one at a time.
 */
import { ActionResult } from '../messages/common';
import {
  GetGuessRecordResponse,
  OrtherPinnacleInfoRequest,
  OrtherPinnacleInfoResponse,
  PinnacleBarrageResponse,
  PinnacleBettingRequest,
  PinnacleChangeLineupResponse,
  PinnacleGuessResponse,
  PinnacleInfoResponse,
  PinnacleRankResponse,
  PinnacleScheduleRequest,
  PinnacleWorsRequest,
  PinnacleWorsResponse,
  getPromotionInfoRequest,
  getPromotionInfoResponse,
  pinnacleScheduleInfoResponse,
  sendBarrageRequest,
} from '../messages/modules/championGame';
import { Empty, named, request } from './address';

/**
 * Go by the classes where the keys look alike: PinnacleGetBarrageReq (11) fetches with an empty
 * body, while PinnacleGetBarrageGet (12) carries a sendBarrageRequest. The key also becomes the
 * row's name, so renaming one changes that too.
 */
export const championGame = named({
  FullChampionshipInfoReq: request(41, 1, Empty, PinnacleInfoResponse),
  FullChampionshipBaseReq: request(41, 2, OrtherPinnacleInfoRequest, OrtherPinnacleInfoResponse),
  FullChampionshipDetailReq: request(41, 3, PinnacleScheduleRequest, pinnacleScheduleInfoResponse),
  FullChampionshipMeetHeroUpReq: request(41, 4, Empty, PinnacleGuessResponse),
  GetGuessRecordReq: request(41, 5, Empty, GetGuessRecordResponse),
  getPromotionInfoReq: request(41, 6, getPromotionInfoRequest, getPromotionInfoResponse),
  PinnacleBettingReq: request(41, 7, PinnacleBettingRequest, ActionResult, { costs: true }),
  PinnacleRrenkReq: request(41, 8, Empty, PinnacleRankResponse),
  PinnacleRrenkDzReq: request(41, 9, PinnacleWorsRequest, PinnacleWorsResponse, { costs: true }),
  PinnacleUpLineReq: request(41, 10, Empty, PinnacleChangeLineupResponse),
  PinnacleGetBarrageReq: request(41, 11, Empty, PinnacleBarrageResponse),
  PinnacleGetBarrageGet: request(41, 12, sendBarrageRequest, ActionResult),
});
