/*
 * Binds three commands of destination 40, of which the refresh and the purchase are marked as
 * costing.
 */
import {
  MysteryShopBuyRequest,
  MysteryShopBuyResponse,
  MysteryShopInfoRequest,
  MysteryShopInfoResponse,
  RefreshMysterShopRequest,
  RefreshMysterShopResponse,
} from '../messages/modules/mysteriousShop';
import { named, request } from './address';

/**
 * Even the read carries a body, so no row uses the empty message.
 */
export const mysteriousShop = named({
  MysteriousShopInfoReq: request(40, 1, MysteryShopInfoRequest, MysteryShopInfoResponse),
  MysteriousShopRefreshReq: request(40, 2, RefreshMysterShopRequest, RefreshMysterShopResponse, {
    costs: true,
  }),
  MysteriousShopBuyReq: request(40, 3, MysteryShopBuyRequest, MysteryShopBuyResponse, { costs: true }),
});
