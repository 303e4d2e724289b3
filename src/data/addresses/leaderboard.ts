/*
 * Holds a ranking read and a costing gift claim on destination 13, both with a body.
 */
import {
  RanklistGiftRequest,
  RanklistGiftResponse,
  RanklistRequest,
  RanklistResponse,
} from '../messages/modules/leaderboard';
import { named, request } from './address';

export const leaderboard = named({
  Rankl: request(13, 1, RanklistRequest, RanklistResponse),
  RanklDz: request(13, 2, RanklistGiftRequest, RanklistGiftResponse, { costs: true }),
});
