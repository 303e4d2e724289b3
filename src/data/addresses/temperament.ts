/*
 * Maps commands 1 to 4 of destination 20 to their message classes. Strengthening and unlocking are
 * marked as costing. Reading and selecting are not, so a selection may be repeated at once.
 */
import {
  TemperamentActiveRequest,
  TemperamentActiveResponse,
  TemperamentInfoResponse,
  TemperamentStrengthRequest,
  TemperamentStrengthResponse,
  TemperamentUnlockRequest,
  TemperamentUnlockResponse,
} from '../messages/modules/temperament';
import { Empty, named, request } from './address';

export const temperament = named({
  temperament: request(20, 1, Empty, TemperamentInfoResponse),
  strengthtemperament: request(20, 2, TemperamentStrengthRequest, TemperamentStrengthResponse, {
    costs: true,
  }),
  selecttemperament: request(20, 3, TemperamentActiveRequest, TemperamentActiveResponse),
  unlocktemperament: request(20, 4, TemperamentUnlockRequest, TemperamentUnlockResponse, { costs: true }),
});
