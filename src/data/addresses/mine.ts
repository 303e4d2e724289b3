/*
 * Lists commands 1 to 9 of destination 26, which leave the waiting bar off. Four of them read: the
 * mine, a position, the mail and the rank. The other five change something and are marked as
 * costing, retreating included.
 */
import { ActionResult } from '../messages/common';
import {
  OreHoleAddRequest,
  OreHoleAddResponse,
  OreHoleBuyResponse,
  OreHoleDropRequest,
  OreHoleDropResponse,
  OreHoleFightRequest,
  OreHoleFocuResponse,
  OreHoleInfoRequest,
  OreHoleInfoResponse,
  OreHoleMailResponse,
  OreHolePosInfoRequest,
  OreHolePosInfoResponse,
  OreHoleRankRequest,
  OreHoleRankResponse,
} from '../messages/modules/mine';
import { Empty, named, request } from './address';

/**
 * getOccupyMine gets a plain ActionResult, unlike the other rows, which have reply classes of
 * their own. The bar option is repeated in each row because request would turn it on.
 */
export const mine = named({
  getMine: request(26, 1, OreHoleInfoRequest, OreHoleInfoResponse, { bar: false }),
  getSeeMine: request(26, 2, OreHolePosInfoRequest, OreHolePosInfoResponse, { bar: false }),
  getOccupyMine: request(26, 3, OreHoleFightRequest, ActionResult, { bar: false, costs: true }),
  getRetreatMine: request(26, 4, OreHoleDropRequest, OreHoleDropResponse, { bar: false, costs: true }),
  getBuyMineOccupyTimes: request(26, 5, Empty, OreHoleBuyResponse, { bar: false, costs: true }),
  getSeeMineMail: request(26, 6, Empty, OreHoleMailResponse, { bar: false }),
  getMinePromotePublicPraise: request(26, 7, Empty, OreHoleFocuResponse, { bar: false, costs: true }),
  getMineGainOrProtect: request(26, 8, OreHoleAddRequest, OreHoleAddResponse, { bar: false, costs: true }),
  getMineRank: request(26, 9, OreHoleRankRequest, OreHoleRankResponse, { bar: false }),
});
