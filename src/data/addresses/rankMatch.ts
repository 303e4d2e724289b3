/*
 * Maps commands 1 to 5 of destination 5 to their message classes. Entering a match and buying are
 * marked as costing. Cancelling is not, and like entering it is answered with a plain
 * ActionResult.
 */
import { ActionResult } from '../messages/common';
import {
  RankMatchingBuyRequest,
  RankMatchingBuyResponse,
  RankMatchingCancelRequest,
  RankMatchingInfoResponse,
  RankMatchingRecordResponse,
  RankMatchingRequest,
} from '../messages/modules/rankMatch';
import { Empty, named, request } from './address';

export const rankMatch = named({
  rankMatch: request(5, 1, RankMatchingRequest, ActionResult, { costs: true }),
  rankMatchInfo: request(5, 2, Empty, RankMatchingInfoResponse),
  rankMatchCancel: request(5, 3, RankMatchingCancelRequest, ActionResult),
  rankMatchRecord: request(5, 4, Empty, RankMatchingRecordResponse),
  rankMatchBuy: request(5, 5, RankMatchingBuyRequest, RankMatchingBuyResponse, { costs: true }),
});
