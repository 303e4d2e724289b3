// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, RoleValue } from '../common';

export interface AccSevenContestInfoRequest extends Message {
  pid: number;
  activityId: number;
  day: number;
  isTotal: number;
}
/**
 * Each word of the descriptor covers the interface field of the same name: ! marks a field left
 * out of Optional, and a bare name is a number.
 */
export const AccSevenContestInfoRequest = /* @__PURE__ */ messageClass<AccSevenContestInfoRequest>(
  'com.modules.sevenDayCompetition.data.vo.AccSevenContestInfoRequest',
  '!pid !activityId !day !isTotal',
);

export interface AccSevenContestInfoResponse extends Message, Optional<'day' | 'type' | 'rank' | 'num' | 'ctime'> {
  actionResult?: ActionResult;
  day: number;
  type: number;
  rank: number;
  num: number;
  ctime: number;
  values: AccSevenContestValue[];
}
/**
 * The arrow function puts off reading AccSevenContestValue, a const declared further down that
 * would throw a ReferenceError if read at this point. Its entries follow the @ fields in order:
 * actionResult takes the first, values the second.
 */
export const AccSevenContestInfoResponse = /* @__PURE__ */ messageClass<AccSevenContestInfoResponse>(
  'com.modules.sevenDayCompetition.data.vo.AccSevenContestInfoResponse',
  '!actionResult@ day type rank num ctime *values@',
  () => [ActionResult, AccSevenContestValue],
);

export interface AccSevenContestValue extends Message, Optional<'id' | 'rewards' | 'value' | 'role'> {
  /**
   * Held as one string ($ in the descriptor); nothing here splits it into separate rewards.
   */
  id: number;
  rewards?: string;
  value: number;
  role?: RoleValue;
}
export const AccSevenContestValue = /* @__PURE__ */ messageClass<AccSevenContestValue>(
  'com.modules.sevenDayCompetition.data.vo.AccSevenContestValue',
  'id rewards$ value role@',
  () => [RoleValue],
);
