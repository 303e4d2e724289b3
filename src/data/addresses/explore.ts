/*
 * Covers destination 14 with one read and three costing requests, for a start, a purchase and the
 * use of an item.
 */
import {
  ExploreBuyRequest,
  ExploreBuyResponse,
  ExploreInfoResponse,
  ExploreStartRequest,
  ExploreStartResponse,
  ExploreUseItemRequest,
  ExploreUseItemResponse,
} from '../messages/modules/explore';
import { Empty, named, request } from './address';

/**
 * The bar is on by default, so each row turns it off for itself.
 */
export const explore = named({
  explore: request(14, 1, Empty, ExploreInfoResponse, { bar: false }),
  explorebutton: request(14, 2, ExploreStartRequest, ExploreStartResponse, { bar: false, costs: true }),
  buyexplore: request(14, 3, ExploreBuyRequest, ExploreBuyResponse, { bar: false, costs: true }),
  usecard: request(14, 4, ExploreUseItemRequest, ExploreUseItemResponse, { bar: false, costs: true }),
});
