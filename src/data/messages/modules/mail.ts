// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

/**
 * Declares the mail messages: listing mails, deleting one, and claiming rewards. MailInfoResponse
 * delivers MailValue entries, and the pid of an entry is what the delete and reward requests send
 * back.
 */
export interface MailDeleteRequest extends Message {
  pid: number;
}
export const MailDeleteRequest = /* @__PURE__ */ messageClass<MailDeleteRequest>(
  'com.modules.mail.data.vo.MailDeleteRequest',
  '!pid',
);

export interface MailInfoResponse extends Message {
  actionResult?: ActionResult;
  values: MailValue[];
}
/**
 * MailValue is declared at the end of the module, so the arrow function is needed to put off
 * reading it until the module has loaded.
 */
export const MailInfoResponse = /* @__PURE__ */ messageClass<MailInfoResponse>(
  'com.modules.mail.data.vo.MailInfoResponse',
  '!actionResult@ *values@',
  () => [ActionResult, MailValue],
);

export interface MailOneRewardResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
/**
 * Same fields as MailRewardResponse; only the qualified name separates the two replies.
 */
export const MailOneRewardResponse = /* @__PURE__ */ messageClass<MailOneRewardResponse>(
  'com.modules.mail.data.vo.MailOneRewardResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface MailRewardRequest extends Message {
  pid: number;
}
/**
 * Shape-compatible with MailDeleteRequest. A value built for one passes type checking for the
 * other, so the class alone decides between claiming and deleting.
 */
export const MailRewardRequest = /* @__PURE__ */ messageClass<MailRewardRequest>(
  'com.modules.mail.data.vo.MailRewardRequest',
  '!pid',
);

export interface MailRewardResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const MailRewardResponse = /* @__PURE__ */ messageClass<MailRewardResponse>(
  'com.modules.mail.data.vo.MailRewardResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

export interface MailValue extends Message, Optional<'pid' | 'id' | 'title' | 'ctitle' | 'text' | 'type' | 'state' | 'info' | 'time'> {
  /**
   * Distinct from id, which is a separate number; requests refer to a mail by pid, so do not swap
   * them.
   */
  pid: number;
  id: number;
  title?: string;
  ctitle?: string;
  text?: string;
  type: number;
  state: number;
  info?: string;
  time: number;
}
export const MailValue = /* @__PURE__ */ messageClass<MailValue>(
  'com.modules.mail.data.vo.MailValue',
  'pid id title$ ctitle$ text$ type state info$ time',
);
