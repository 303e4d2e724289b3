/*
 * Maps three commands of destination 11: a read that shows the waiting bar, and a summon and an
 * exchange that cost something and leave the bar off.
 */
import {
  ShopIntegralExchangeRequest,
  ShopIntegralExchangeResponse,
  ShopSummonInfoResponse,
  ShopSummonRequest,
  ShopSummonResponse,
} from '../messages/modules/gashapon';
import { Empty, named, request } from './address';

export const gashapon = named({
  getGashapon: request(11, 3, Empty, ShopSummonInfoResponse),
  getGashaponReward: request(11, 4, ShopSummonRequest, ShopSummonResponse, { bar: false, costs: true }),
  getGashaponExchange: request(11, 7, ShopIntegralExchangeRequest, ShopIntegralExchangeResponse, {
    bar: false,
    costs: true,
  }),
});
