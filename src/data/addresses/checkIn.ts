/*
 * Pairs a read with a costing claim twice on destination 19: commands 1 and 2, then 3 and 4.
 */
import {
  SignChargeGetResponse,
  SignChargeInfoResponse,
  SignNormalGetRequest,
  SignNormalGetResponse,
  SignNormalInfoResponse,
} from '../messages/modules/checkIn';
import { Empty, named, request } from './address';

/**
 * signNorma carries a body, whereas signChargeGet sends the empty message.
 */
export const checkIn = named({
  checkIn: request(19, 1, Empty, SignNormalInfoResponse),
  signNorma: request(19, 2, SignNormalGetRequest, SignNormalGetResponse, { costs: true }),
  signCharge: request(19, 3, Empty, SignChargeInfoResponse),
  signChargeGet: request(19, 4, Empty, SignChargeGetResponse, { costs: true }),
});
