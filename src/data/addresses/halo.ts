/*
 * Binds commands 2 to 4 of destination 24, without the waiting bar: a read, then two costing
 * starts, of which getHaloStartTop sends no body.
 */
import {
  GenuineInfoResponse,
  GenuineStartRequest,
  GenuineStartResponse,
  GenuineTopResponse,
} from '../messages/modules/halo';
import { Empty, named, request } from './address';

export const halo = named({
  getHalo: request(24, 2, Empty, GenuineInfoResponse, { bar: false }),
  getHaloStart: request(24, 3, GenuineStartRequest, GenuineStartResponse, { bar: false, costs: true }),
  getHaloStartTop: request(24, 4, Empty, GenuineTopResponse, { bar: false, costs: true }),
});
