// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult } from '../common';

/**
 * Wraps a FamilyValue with a state number. The info, recommand and search responses all list this
 * wrapper, so the family's own fields sit one level down, as in values[0].family.
 */
export interface FamilyApplyValue extends Message, Optional<'state' | 'family'> {
  state: number;
  family?: FamilyValue;
}
export const FamilyApplyValue = /* @__PURE__ */ messageClass<FamilyApplyValue>(
  'com.modules.union.data.vo.FamilyApplyValue',
  'state family@',
  () => [FamilyValue],
);

/**
 * token is the one field marked with ! and left out of Optional, though it is declared with ? like
 * name and desc. A request that omits it therefore still satisfies the declared fields.
 */
export interface FamilyCreateRequest extends Message, Optional<'name' | 'icon' | 'desc' | 'applyType' | 'applyNum'> {
  name?: string;
  icon: number;
  desc?: string;
  applyType: number;
  applyNum: number;
  token?: string;
}
export const FamilyCreateRequest = /* @__PURE__ */ messageClass<FamilyCreateRequest>(
  'com.modules.union.data.vo.FamilyCreateRequest',
  'name$ icon desc$ applyType applyNum !token$',
);

export interface FamilyInfoResponse extends Message, Optional<'time'> {
  actionResult?: ActionResult;
  time: number;
  values: FamilyApplyValue[];
}
export const FamilyInfoResponse = /* @__PURE__ */ messageClass<FamilyInfoResponse>(
  'com.modules.union.data.vo.FamilyInfoResponse',
  '!actionResult@ time *values@',
  () => [ActionResult, FamilyApplyValue],
);

/**
 * Identical in shape to FamilySearchInfoResponse, so one function can show the entries of both.
 */
export interface FamilyRecommandInfoResponse extends Message {
  actionResult?: ActionResult;
  values: FamilyApplyValue[];
}
/**
 * The descriptor has two @ fields and the list two types, matched by position: actionResult with
 * ActionResult, values with FamilyApplyValue.
 */
export const FamilyRecommandInfoResponse = /* @__PURE__ */ messageClass<FamilyRecommandInfoResponse>(
  'com.modules.union.data.vo.FamilyRecommandInfoResponse',
  '!actionResult@ *values@',
  () => [ActionResult, FamilyApplyValue],
);

export interface FamilySearchInfoRequest extends Message {
  /**
   * Marked with ! in the descriptor but declared with ?, so the compiler does not insist on a
   * search text.
   */
  name?: string;
}
export const FamilySearchInfoRequest = /* @__PURE__ */ messageClass<FamilySearchInfoRequest>(
  'com.modules.union.data.vo.FamilySearchInfoRequest',
  '!name$',
);

export interface FamilySearchInfoResponse extends Message {
  actionResult?: ActionResult;
  values: FamilyApplyValue[];
}
export const FamilySearchInfoResponse = /* @__PURE__ */ messageClass<FamilySearchInfoResponse>(
  'com.modules.union.data.vo.FamilySearchInfoResponse',
  '!actionResult@ *values@',
  () => [ActionResult, FamilyApplyValue],
);

/**
 * The unionJoin module exports another FamilyValue that also has serverId. A file that needs both
 * must alias one import, and the two have different message names.
 */
export interface FamilyValue extends Message, Optional<'id' | 'name' | 'level' | 'desc' | 'icon' | 'presidentId' | 'presidentName' | 'num' | 'max' | 'battleNum' | 'applyType' | 'applyNum'> {
  id: number;
  name?: string;
  level: number;
  desc?: string;
  icon: number;
  presidentId: number;
  presidentName?: string;
  num: number;
  max: number;
  /**
   * A string, so comparing two of them with < goes character by character: "900" counts as greater
   * than "1000". Convert before sorting.
   */
  battleNum?: string;
  applyType: number;
  applyNum: number;
}
export const FamilyValue = /* @__PURE__ */ messageClass<FamilyValue>(
  'com.modules.union.data.vo.FamilyValue',
  'id name$ level desc$ icon presidentId presidentName$ num max battleNum$ applyType applyNum',
);
