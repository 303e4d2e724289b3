/*
 * Binds five commands of destination 17 to their message classes: two reads with an empty body,
 * and a fight, a mop-up and a purchase that are marked as costing.
 */
import { ActionResult } from '../messages/common';
import {
  ArenaBuyRequest,
  ArenaBuyResponse,
  ArenaFightRequest,
  ArenaInfoResponse,
  ArenaMopupRequest,
  ArenaMopupResponse,
  ArenaRecordResponse,
} from '../messages/modules/arena';
import { Empty, named, request } from './address';

/**
 * Commands jump from 4 to 7, so a number can't be worked out from a row's place.
 */
export const arena = named({
  arena: request(17, 1, Empty, ArenaInfoResponse),
  challenge: request(17, 2, ArenaFightRequest, ActionResult, { costs: true }),
  arenaAllChallenge: request(17, 3, ArenaMopupRequest, ArenaMopupResponse, { costs: true }),
  arenaBuyNum: request(17, 4, ArenaBuyRequest, ArenaBuyResponse, { costs: true }),
  arenaRecord: request(17, 7, Empty, ArenaRecordResponse),
});
