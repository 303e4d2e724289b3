// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult, ResourceValue } from './common';

export interface CatchMonsterRequest extends Message, Optional<'pid' | 'itemId' | 'id'> {
  pid: number;
  itemId: number;
  id: number;
}
export const CatchMonsterRequest = /* @__PURE__ */ messageClass<CatchMonsterRequest>(
  'com.data.vo.map.CatchMonsterRequest',
  'pid itemId id',
);

/**
 * actionResult is typed with ? even though its entry is marked !, so under strict null checks a
 * caller has to test it before reading from it.
 */
export interface CatchMonsterResponse extends Message, Optional<'flag'> {
  actionResult?: ActionResult;
  flag: number;
}
export const CatchMonsterResponse = /* @__PURE__ */ messageClass<CatchMonsterResponse>(
  'com.data.vo.map.CatchMonsterResponse',
  '!actionResult@ flag',
  () => [ActionResult],
);

export interface EventValue extends Message, Optional<'id' | 'type' | 'latlng' | 'level' | 'pid' | 'otherId' | 'name' | 'desc'> {
  id: number;
  type: number;
  /**
   * Both coordinates share this one string, unlike the location messages, which keep lat and lng
   * in separate fields.
   */
  latlng?: string;
  level: number;
  pid: number;
  otherId: number;
  name?: string;
  desc?: string;
}
export const EventValue = /* @__PURE__ */ messageClass<EventValue>(
  'com.data.vo.map.EventValue',
  'id type latlng$ level pid otherId name$ desc$',
);

/**
 * Field for field this matches MapFightRequest, so the field types alone cannot reveal that one
 * was built in place of the other. The message name given to messageClass is what separates them.
 */
export interface MapCatchFightRequest extends Message, Optional<'mapPid' | 'pid' | 'token' | 'cpid'> {
  mapPid: number;
  pid: number;
  token?: string;
  cpid?: string;
}
export const MapCatchFightRequest = /* @__PURE__ */ messageClass<MapCatchFightRequest>(
  'com.data.vo.map.MapCatchFightRequest',
  'mapPid pid token$ cpid$',
);

export interface MapEventRequest extends Message, Optional<'pid' | 'token'> {
  /**
   * mapPid is marked ! here and is missing from the Optional list, while the two fight requests in
   * this module leave it optional.
   */
  mapPid: number;
  pid: number;
  token?: string;
}
export const MapEventRequest = /* @__PURE__ */ messageClass<MapEventRequest>(
  'com.data.vo.map.MapEventRequest',
  '!mapPid pid token$',
);

export interface MapEventResponse extends Message, Optional<'name' | 'desc' | 'type'> {
  actionResult?: ActionResult;
  name?: string;
  desc?: string;
  type: number;
  values: ResourceValue[];
}
/**
 * A slot in the class list counts @ entries, not fields: values is the fifth entry but takes the
 * second class, because name, desc and type need none.
 */
export const MapEventResponse = /* @__PURE__ */ messageClass<MapEventResponse>(
  'com.data.vo.map.MapEventResponse',
  '!actionResult@ name$ desc$ type *values@',
  () => [ActionResult, ResourceValue],
);

export interface MapFightRequest extends Message, Optional<'mapPid' | 'pid' | 'token' | 'cpid'> {
  mapPid: number;
  pid: number;
  token?: string;
  cpid?: string;
}
export const MapFightRequest = /* @__PURE__ */ messageClass<MapFightRequest>(
  'com.data.vo.map.MapFightRequest',
  'mapPid pid token$ cpid$',
);

export interface MapNearInfoNewRequest extends Message {
  reqtype: number;
}
export const MapNearInfoNewRequest = /* @__PURE__ */ messageClass<MapNearInfoNewRequest>(
  'com.data.vo.map.MapNearInfoNewRequest',
  '!reqtype',
);

export interface MapNearInfoNewResponse extends Message, Optional<'remainSiegeNum' | 'fightingNum'> {
  actionResult?: ActionResult;
  remainSiegeNum: number;
  fightingNum: number;
  /**
   * A repeated field (* in the descriptor) is typed as a plain array and stays out of the Optional
   * list, so callers can loop over it without an undefined check.
   */
  events: EventValue[];
}
export const MapNearInfoNewResponse = /* @__PURE__ */ messageClass<MapNearInfoNewResponse>(
  'com.data.vo.map.MapNearInfoNewResponse',
  '!actionResult@ remainSiegeNum fightingNum *events@',
  () => [ActionResult, EventValue],
);
