/*
 * Covers commands 32 to 39 of destination 2 in three groups. Limit-up takes 32 to 35, exchange 36
 * to 38, and convert 39. The first two groups open with a read that sends the empty message.
 */
import {
  HeroConvertRequest,
  HeroConvertResponse,
  HeroExchangeGetRequest,
  HeroExchangeGetResponse,
  HeroExchangeInfoResponse,
  HeroExchangeRequest,
  HeroExchangeResponse,
  HeroLimitUpGetRequest,
  HeroLimitUpGetResponse,
  HeroLimitUpInfoResponse,
  HeroLimitUpSelectRequest,
  HeroLimitUpSelectResponse,
  HeroLimitUpSubRequest,
  HeroLimitUpSubResponse,
} from '../messages/modules/heroBreak';
import { Empty, named, request } from './address';

/**
 * The two select rows differ: HeroLimitUpSelectReq is not marked as costing, but
 * HeroExchangeSelectReq is, so the latter is held to one at a time.
 */
export const heroBreak = named({
  HeroLimitUpInfoReq: request(2, 32, Empty, HeroLimitUpInfoResponse),
  HeroLimitUpSelectReq: request(2, 33, HeroLimitUpSelectRequest, HeroLimitUpSelectResponse),
  HeroLimitUpSubReq: request(2, 34, HeroLimitUpSubRequest, HeroLimitUpSubResponse, { costs: true }),
  HeroLimitUpGetReq: request(2, 35, HeroLimitUpGetRequest, HeroLimitUpGetResponse, { costs: true }),
  HeroExchangeInfoReq: request(2, 36, Empty, HeroExchangeInfoResponse),
  HeroExchangeSelectReq: request(2, 37, HeroExchangeRequest, HeroExchangeResponse, { costs: true }),
  HeroExchangeBuyReq: request(2, 38, HeroExchangeGetRequest, HeroExchangeGetResponse, { costs: true }),
  HeroConvertReq: request(2, 39, HeroConvertRequest, HeroConvertResponse, { costs: true }),
});
