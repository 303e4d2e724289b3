// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

/**
 * Declares the handbook messages: a fight request, a state response, and a reward request with its
 * response. The $ suffix in a descriptor marks a string, and the names given to Optional are the
 * fields carrying neither ! nor *.
 */
export interface HandbookFightRequest extends Message, Optional<'token' | 'cpid'> {
  idStr?: string;
  token?: string;
  cpid?: string;
}
export const HandbookFightRequest = /* @__PURE__ */ messageClass<HandbookFightRequest>(
  'com.modules.handbook.data.vo.HandbookFightRequest',
  '!idStr$ token$ cpid$',
);

export interface HandbookResponse extends Message, Optional<'heroRate' | 'equipRate'> {
  actionResult?: ActionResult;
  heroRate: number;
  equipRate: number;
  heros: number[];
  equips: number[];
}
/**
 * Both lists are bare numbers here, so an entry of heros is not a nested hero message.
 */
export const HandbookResponse = /* @__PURE__ */ messageClass<HandbookResponse>(
  'com.modules.handbook.data.vo.HandbookResponse',
  '!actionResult@ heroRate equipRate *heros *equips',
  () => [ActionResult],
);

export interface HandbookRewardRequest extends Message, Optional<'bid'> {
  bid: number;
}
export const HandbookRewardRequest = /* @__PURE__ */ messageClass<HandbookRewardRequest>(
  'com.modules.handbook.data.vo.HandbookRewardRequest',
  'bid',
);

export interface HandbookRewardResponse extends Message, Optional<'heroRate' | 'equipRate'> {
  actionResult?: ActionResult;
  heroRate: number;
  equipRate: number;
  values: ResourceValue[];
}
/**
 * Carries the two rates again but not heros or equips; those lists come only with
 * HandbookResponse.
 */
export const HandbookRewardResponse = /* @__PURE__ */ messageClass<HandbookRewardResponse>(
  'com.modules.handbook.data.vo.HandbookRewardResponse',
  '!actionResult@ heroRate equipRate *values@',
  () => [ActionResult, ResourceValue],
);
