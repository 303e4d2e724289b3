/*
 * Holds a read and a costing claim on destination 22, which the two seven-day tables use with
 * other commands.
 */
import {
  BattlePassGetRequest,
  BattlePassGetResponse,
  BattlePassInfoRequest,
  BattlePassInfoResponse,
} from '../messages/modules/pass';
import { named, request } from './address';

export const pass = named({
  battlePassInfoReq: request(22, 53, BattlePassInfoRequest, BattlePassInfoResponse),
  battlePassGetReq: request(22, 55, BattlePassGetRequest, BattlePassGetResponse, { costs: true }),
});
