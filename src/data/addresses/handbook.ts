/*
 * Binds three commands of destination 15 without the waiting bar: a read, a reward and a fight.
 */
import { ActionResult } from '../messages/common';
import {
  HandbookFightRequest,
  HandbookResponse,
  HandbookRewardRequest,
  HandbookRewardResponse,
} from '../messages/modules/handbook';
import { Empty, named, request } from './address';

/**
 * The reward alone is marked as costing; the fight is not.
 */
export const handbook = named({
  getHandbook: request(15, 1, Empty, HandbookResponse, { bar: false }),
  getHandbookReward: request(15, 2, HandbookRewardRequest, HandbookRewardResponse, {
    bar: false,
    costs: true,
  }),
  getHandbookChallenge: request(15, 3, HandbookFightRequest, ActionResult, { bar: false }),
});
