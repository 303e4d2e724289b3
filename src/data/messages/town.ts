// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult, RoleValue } from './common';

/**
 * Declares the request for another town's details, its response and the request for a siege. The
 * response gathers plain figures and three nested parts: the levels of the buildings, the state of
 * the siege and a role.
 */
export interface OtherTownInfoRequest extends Message, Optional<'pid' | 'type'> {
  pid: number;
  type: number;
}
export const OtherTownInfoRequest = /* @__PURE__ */ messageClass<OtherTownInfoRequest>(
  'com.data.vo.town.OtherTownInfoRequest',
  'pid type',
);

/**
 * buildLevel, siegeInfo and role may each be undefined, so a reader must check them one by one;
 * having one says nothing about the others.
 */
export interface OtherTownInfoResponse extends Message, Optional<'cityBattleNum' | 'houseResource' | 'barracksResource' | 'soldierNum' | 'distance' | 'discount' | 'buildLevel' | 'siegeInfo' | 'role'> {
  actionResult?: ActionResult;
  cityBattleNum?: number;
  houseResource: number;
  barracksResource: number;
  soldierNum: number;
  distance: number;
  discount: number;
  buildLevel?: TownLevelInfo;
  siegeInfo?: SiegeInfo;
  role?: RoleValue;
}
/**
 * The classes follow the @ fields, not the field names: buildLevel, the second, gets
 * TownLevelInfo. cityBattleNum has #, so its type allows undefined, unlike houseResource.
 */
export const OtherTownInfoResponse = /* @__PURE__ */ messageClass<OtherTownInfoResponse>(
  'com.data.vo.town.OtherTownInfoResponse',
  '!actionResult@ cityBattleNum# houseResource barracksResource soldierNum distance discount buildLevel@ siegeInfo@ role@',
  () => [ActionResult, TownLevelInfo, SiegeInfo, RoleValue],
);

/**
 * isPresent and isWar are numbers like the rest, so they cannot be compared with true.
 */
export interface SiegeInfo extends Message, Optional<'warFreeTime' | 'isPresent' | 'siegeTime' | 'damage' | 'isWar' | 'remainTime' | 'remainSiegeNum' | 'fightingNum'> {
  warFreeTime: number;
  isPresent: number;
  siegeTime: number;
  damage: number;
  isWar: number;
  remainTime: number;
  remainSiegeNum: number;
  fightingNum: number;
}
export const SiegeInfo = /* @__PURE__ */ messageClass<SiegeInfo>(
  'com.data.vo.town.SiegeInfo',
  'warFreeTime isPresent siegeTime damage isWar remainTime remainSiegeNum fightingNum',
);

export interface TownLevelInfo extends Message, Optional<'cityLevel' | 'barracksLevel' | 'marketLevel' | 'smithyLevel' | 'tavernLevel'> {
  cityLevel: number;
  /**
   * The four house fields are lists, one level per element, while the other buildings have a
   * single number; that is why Optional leaves them out.
   */
  house1Level: number[];
  house2Level: number[];
  house3Level: number[];
  house4Level: number[];
  barracksLevel: number;
  marketLevel: number;
  smithyLevel: number;
  tavernLevel: number;
}
export const TownLevelInfo = /* @__PURE__ */ messageClass<TownLevelInfo>(
  'com.data.vo.town.TownLevelInfo',
  'cityLevel *house1Level *house2Level *house3Level *house4Level barracksLevel marketLevel smithyLevel tavernLevel',
);

/**
 * The name starts with a small letter in both the type and the message name, so imports must spell
 * it that way. cpid is text although pid is a number.
 */
export interface townSiegeRequest extends Message, Optional<'pid' | 'type' | 'cpid' | 'isPresent' | 'siegeTime' | 'damage'> {
  pid: number;
  type: number;
  cpid?: string;
  isPresent: number;
  siegeTime: number;
  damage: number;
}
export const townSiegeRequest = /* @__PURE__ */ messageClass<townSiegeRequest>(
  'com.data.vo.town.townSiegeRequest',
  'pid type cpid$ isPresent siegeTime damage',
);
