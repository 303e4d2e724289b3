/*
 * Ties destination 43 to its message classes: two reads, and an attack marked as costing, so that
 * a double tap sends no second one.
 */
import {
  GetCrusadeBossInfoResponse,
  GetCrusadeDamageRankRequest,
  GetCrusadeDamageRankResponse,
  startCrusadeBossRequest,
  startCrusadeBossResponse,
} from '../messages/modules/boss';
import { Empty, named, request } from './address';

export const boss = named({
  getBoss: request(43, 1, Empty, GetCrusadeBossInfoResponse),
  getBossAttack: request(43, 2, startCrusadeBossRequest, startCrusadeBossResponse, { costs: true }),
  getBossRank: request(43, 3, GetCrusadeDamageRankRequest, GetCrusadeDamageRankResponse),
});
