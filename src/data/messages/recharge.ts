// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';

export interface RechargeRequest extends Message, Optional<'chargeId' | 'money' | 'params' | 'pid' | 'token'> {
  chargeId?: string;
  money: number;
  /**
   * A number despite its plural name, here and in the reply, so it holds one value and not a list.
   */
  params: number;
  pid: number;
  token?: string;
}
export const RechargeRequest = /* @__PURE__ */ messageClass<RechargeRequest>(
  'com.data.vo.recharge.RechargeRequest',
  'chargeId$ money params pid token$',
);

/**
 * Repeats chargeId, money and params from the request, drops pid and token, and adds gold and
 * rewards. All five are optional and there is no actionResult field to test.
 */
export interface RechargeResponse extends Message, Optional<'chargeId' | 'money' | 'gold' | 'params' | 'rewards'> {
  chargeId?: string;
  money: number;
  gold: number;
  params: number;
  rewards?: string;
}
export const RechargeResponse = /* @__PURE__ */ messageClass<RechargeResponse>(
  'com.data.vo.recharge.RechargeResponse',
  'chargeId$ money gold params rewards$',
);
