import {
  PassBattleFightRequest,
  PassBattleFightResponse,
  PassBattleGetInfoRequest,
  PassBattleGetInfoResponse,
  PassBattleMopUpRequest,
  PassBattleMopUpResponse,
} from '../messages/modules/passGame';
import { named, request } from './address';

/** The commands must match the server. */
export const passGame = named({
  passBattleGetInfo: request(10, 5, PassBattleGetInfoRequest, PassBattleGetInfoResponse),
  passBattleFight: request(10, 6, PassBattleFightRequest, PassBattleFightResponse, { costs: true }),
  passBattleMopUp: request(10, 7, PassBattleMopUpRequest, PassBattleMopUpResponse, { costs: true }),
});
