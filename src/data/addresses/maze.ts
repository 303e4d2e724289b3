/*
 * Lists commands 1 to 6 of destination 49, sent without the waiting bar. The first two read the
 * state and the map. The other four, from the move to the purchase, are marked as costing.
 */
import {
  BuyOrderRequest,
  BuyOrderResponse,
  GetSpaceInfoResponse,
  GetSpaceMapInfoRequest,
  GetSpaceMapInfoResponse,
  SpaceMapFightRequest,
  SpaceMapFightResponse,
  SpaceMapMoveRequest,
  SpaceMapMoveResponse,
  SpaceMopUpRequest,
  SpaceMopUpResponse,
} from '../messages/modules/maze';
import { Empty, named, request } from './address';

/**
 * A move counts as costing too, so a second step does not go out while the first is under way.
 */
export const maze = named({
  getMaze: request(49, 1, Empty, GetSpaceInfoResponse, { bar: false }),
  getMazeMap: request(49, 2, GetSpaceMapInfoRequest, GetSpaceMapInfoResponse, { bar: false }),
  getMazeMove: request(49, 3, SpaceMapMoveRequest, SpaceMapMoveResponse, { bar: false, costs: true }),
  getMazeFight: request(49, 4, SpaceMapFightRequest, SpaceMapFightResponse, { bar: false, costs: true }),
  getMazeUp: request(49, 5, SpaceMopUpRequest, SpaceMopUpResponse, { bar: false, costs: true }),
  getMazeBuyOrder: request(49, 6, BuyOrderRequest, BuyOrderResponse, { bar: false, costs: true }),
});
