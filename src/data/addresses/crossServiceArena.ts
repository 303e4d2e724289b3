/*
 * Gives the eight requests of destination 32 their numbers and message classes. Three are reads
 * with an empty body: the info, the rank and the record. The other five take or give something, so
 * they are marked as costing.
 */
import { ActionResult } from '../messages/common';
import {
  CrossArenaBoxRequest,
  CrossArenaBoxResponse,
  CrossArenaBuyRequest,
  CrossArenaBuyResponse,
  CrossArenaFightRequest,
  CrossArenaFightResponse,
  CrossArenaInfoResponse,
  CrossArenaRankResponse,
  CrossArenaRecordResponse,
  CrossArenaWorsRequest,
  CrossArenaWorsResponse,
} from '../messages/modules/crossServiceArena';
import { Empty, named, request } from './address';

/**
 * Command 4 has no row, so the rank is 5 and not 4. The refresh counts as costing although its
 * body is empty and its reply is a plain ActionResult.
 */
export const crossServiceArena = named({
  getCrossServiceArena: request(32, 1, Empty, CrossArenaInfoResponse),
  getCrossServiceArenaBoxReward: request(32, 2, CrossArenaBoxRequest, CrossArenaBoxResponse, { costs: true }),
  getCrossServiceArenaChallenge: request(32, 3, CrossArenaFightRequest, CrossArenaFightResponse, {
    costs: true,
  }),
  getCrossServiceArenaRank: request(32, 5, Empty, CrossArenaRankResponse),
  getCrossServiceArenaRefersh: request(32, 6, Empty, ActionResult, { costs: true }),
  getCrossServiceArenaRecord: request(32, 7, Empty, CrossArenaRecordResponse),
  getCrossServiceArenaWors: request(32, 8, CrossArenaWorsRequest, CrossArenaWorsResponse, { costs: true }),
  getCrossServiceArenaBuy: request(32, 9, CrossArenaBuyRequest, CrossArenaBuyResponse, { costs: true }),
});
