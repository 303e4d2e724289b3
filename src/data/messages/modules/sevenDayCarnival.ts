// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

/**
 * Declares the carnival messages: a purchase and an info query with their responses, plus a small
 * id, state and value record that the info response reuses. Each interface shares its name with
 * the messageClass value built from a matching field spec, and nested classes are supplied through
 * a function. Both requests mark every field with !, and neither interface lists any Optional
 * names.
 */
export interface AccSevenCarnivalBuyRequest extends Message {
  pid: number;
  activityId: number;
  type: number;
  id: number;
  day: number;
  isTotal: number;
}
export const AccSevenCarnivalBuyRequest = /* @__PURE__ */ messageClass<AccSevenCarnivalBuyRequest>(
  'com.modules.sevenDayCarnival.data.vo.AccSevenCarnivalBuyRequest',
  '!pid !activityId !type !id !day !isTotal',
);

export interface AccSevenCarnivalBuyResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
/**
 * Two entries end in @, so the list holds two classes in the same order: ActionResult for
 * actionResult, then ResourceValue for the values array.
 */
export const AccSevenCarnivalBuyResponse = /* @__PURE__ */ messageClass<AccSevenCarnivalBuyResponse>(
  'com.modules.sevenDayCarnival.data.vo.AccSevenCarnivalBuyResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface AccSevenCarnivalInfoRequest extends Message {
  pid: number;
  activityId: number;
  day: number;
  isTotal: number;
}
export const AccSevenCarnivalInfoRequest = /* @__PURE__ */ messageClass<AccSevenCarnivalInfoRequest>(
  'com.modules.sevenDayCarnival.data.vo.AccSevenCarnivalInfoRequest',
  '!pid !activityId !day !isTotal',
);

export interface AccSevenCarnivalInfoResponse extends Message, Optional<'remainTime' | 'day' | 'suitId' | 'type1' | 'type2' | 'loginValue' | 'chargeValue' | 'buyValue'> {
  actionResult?: ActionResult;
  remainTime: number;
  day: number;
  suitId: number;
  type1: number;
  type2: number;
  loginValue?: AccSevenCarnivalValue;
  chargeValue?: AccSevenCarnivalValue;
  achi1Values: AccSevenCarnivalValue[];
  achi2Values: AccSevenCarnivalValue[];
  buyValue?: AccSevenCarnivalValue;
}
/**
 * The list has one class per @ entry, not per distinct class: six entries give ActionResult
 * followed by AccSevenCarnivalValue five times. Adding, removing or moving an @ field means
 * changing the list in step. The arrow function also defers reading AccSevenCarnivalValue, which
 * is initialised below.
 */
export const AccSevenCarnivalInfoResponse = /* @__PURE__ */ messageClass<AccSevenCarnivalInfoResponse>(
  'com.modules.sevenDayCarnival.data.vo.AccSevenCarnivalInfoResponse',
  '!actionResult@ remainTime day suitId type1 type2 loginValue@ chargeValue@ *achi1Values@ *achi2Values@ buyValue@',
  () => [ActionResult, AccSevenCarnivalValue, AccSevenCarnivalValue, AccSevenCarnivalValue, AccSevenCarnivalValue, AccSevenCarnivalValue],
);

export interface AccSevenCarnivalValue extends Message, Optional<'id' | 'state' | 'value'> {
  id: number;
  state: number;
  value: number;
}
export const AccSevenCarnivalValue = /* @__PURE__ */ messageClass<AccSevenCarnivalValue>(
  'com.modules.sevenDayCarnival.data.vo.AccSevenCarnivalValue',
  'id state value',
);
