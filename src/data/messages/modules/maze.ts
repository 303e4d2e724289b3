// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

/**
 * Declares the messages of the maze module, each as an interface for the compiler and a run-time
 * class of the same name, so one import serves as both type and value. In the field strings '!'
 * marks a required field, '*' a repeated one, '@' a nested message and '$' a string, while a bare
 * name is a number. The trailing function supplies the classes for the '@' entries in the order
 * they appear. Requests hold plain numbers and strings; responses open with an ActionResult and
 * may add numbers, grid records or ResourceValue lists.
 */
export interface BuyOrderRequest extends Message {
  buyNum: number;
}
/**
 * The PURE mark tells a bundler that the call has no side effects, so the class can be left out of
 * the bundle when nothing uses it.
 */
export const BuyOrderRequest = /* @__PURE__ */ messageClass<BuyOrderRequest>(
  'com.modules.maze.data.vo.BuyOrderRequest',
  '!buyNum',
);

export interface BuyOrderResponse extends Message {
  actionResult?: ActionResult;
}
export const BuyOrderResponse = /* @__PURE__ */ messageClass<BuyOrderResponse>(
  'com.modules.maze.data.vo.BuyOrderResponse',
  '!actionResult@',
  () => [ActionResult],
);

export interface GetSpaceInfoResponse extends Message, Optional<'nowMapId' | 'maxMapId' | 'buyOrderNum'> {
  actionResult?: ActionResult;
  nowMapId: number;
  maxMapId: number;
  buyOrderNum: number;
}
export const GetSpaceInfoResponse = /* @__PURE__ */ messageClass<GetSpaceInfoResponse>(
  'com.modules.maze.data.vo.GetSpaceInfoResponse',
  '!actionResult@ nowMapId maxMapId buyOrderNum',
  () => [ActionResult],
);

export interface GetSpaceMapInfoRequest extends Message {
  mapId: number;
}
export const GetSpaceMapInfoRequest = /* @__PURE__ */ messageClass<GetSpaceMapInfoRequest>(
  'com.modules.maze.data.vo.GetSpaceMapInfoRequest',
  '!mapId',
);

/**
 * The Optional list names the fields that have neither '!' nor '*' in the field string, so the
 * repeated spaceMapGridData stays out of it.
 */
export interface GetSpaceMapInfoResponse extends Message, Optional<'nowGridId'> {
  actionResult?: ActionResult;
  nowGridId: number;
  spaceMapGridData: SpaceMapGridData[];
}
/**
 * The function around the class list matters here: SpaceMapGridData is a const declared further
 * down, and reading it while this statement runs would throw a ReferenceError.
 */
export const GetSpaceMapInfoResponse = /* @__PURE__ */ messageClass<GetSpaceMapInfoResponse>(
  'com.modules.maze.data.vo.GetSpaceMapInfoResponse',
  '!actionResult@ nowGridId *spaceMapGridData@',
  () => [ActionResult, SpaceMapGridData],
);

/**
 * cpid is required and token is not, although both are typed with '?'. The Optional list and the
 * '!' show which is which.
 */
export interface SpaceMapFightRequest extends Message, Optional<'token'> {
  mapId: number;
  gridId: number;
  cpid?: string;
  token?: string;
}
export const SpaceMapFightRequest = /* @__PURE__ */ messageClass<SpaceMapFightRequest>(
  'com.modules.maze.data.vo.SpaceMapFightRequest',
  '!mapId !gridId !cpid$ token$',
);

export interface SpaceMapFightResponse extends Message, Optional<'nowGridId'> {
  actionResult?: ActionResult;
  nowGridId: number;
}
export const SpaceMapFightResponse = /* @__PURE__ */ messageClass<SpaceMapFightResponse>(
  'com.modules.maze.data.vo.SpaceMapFightResponse',
  '!actionResult@ nowGridId',
  () => [ActionResult],
);

export interface SpaceMapGridData extends Message, Optional<'openState' | 'gridType' | 'gridTableId' | 'gridState'> {
  gridId: number;
  openState: number;
  gridType: number;
  gridTableId: number;
  gridState: number;
}
export const SpaceMapGridData = /* @__PURE__ */ messageClass<SpaceMapGridData>(
  'com.modules.maze.data.vo.SpaceMapGridData',
  '!gridId openState gridType gridTableId gridState',
);

export interface SpaceMapMoveRequest extends Message {
  mapId: number;
  gridId: number;
}
export const SpaceMapMoveRequest = /* @__PURE__ */ messageClass<SpaceMapMoveRequest>(
  'com.modules.maze.data.vo.SpaceMapMoveRequest',
  '!mapId !gridId',
);

export interface SpaceMapMoveResponse extends Message, Optional<'nowGridId'> {
  actionResult?: ActionResult;
  nowGridId: number;
  values: ResourceValue[];
}
/**
 * The two '@' entries pair with the classes by position: actionResult with ActionResult, values
 * with ResourceValue.
 */
export const SpaceMapMoveResponse = /* @__PURE__ */ messageClass<SpaceMapMoveResponse>(
  'com.modules.maze.data.vo.SpaceMapMoveResponse',
  '!actionResult@ nowGridId *values@',
  () => [ActionResult, ResourceValue],
);

export interface SpaceMopUpRequest extends Message {
  mapId: number;
}
export const SpaceMopUpRequest = /* @__PURE__ */ messageClass<SpaceMopUpRequest>(
  'com.modules.maze.data.vo.SpaceMopUpRequest',
  '!mapId',
);

export interface SpaceMopUpResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const SpaceMopUpResponse = /* @__PURE__ */ messageClass<SpaceMopUpResponse>(
  'com.modules.maze.data.vo.SpaceMopUpResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);
