// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult, RoleValue } from './common';

export interface ChatRecordFamilyRequest extends Message, Optional<'familyId'> {
  familyId: number;
}
/**
 * One name serves as a type and as a value: the interface is erased when compiled, the class
 * stays. The PURE mark lets a bundler drop the class where nothing uses it.
 */
export const ChatRecordFamilyRequest = /* @__PURE__ */ messageClass<ChatRecordFamilyRequest>(
  'com.data.vo.chat.ChatRecordFamilyRequest',
  'familyId',
);

export interface ChatRecordFamilyResponse extends Message {
  actionResult?: ActionResult;
  record: chatRecord[];
}
/**
 * The function lists one class for each name marked @, in the same order. It has to be a function
 * because `chatRecord` is a const declared further down: a bare array would be evaluated at once
 * and throw.
 */
export const ChatRecordFamilyResponse = /* @__PURE__ */ messageClass<ChatRecordFamilyResponse>(
  'com.data.vo.chat.ChatRecordFamilyResponse',
  '!actionResult@ *record@',
  () => [ActionResult, chatRecord],
);

export interface ChatRecordRequest extends Message, Optional<'channel'> {
  channel: number;
}
export const ChatRecordRequest = /* @__PURE__ */ messageClass<ChatRecordRequest>(
  'com.data.vo.chat.ChatRecordRequest',
  'channel',
);

export interface ChatRecordResponse extends Message {
  actionResult?: ActionResult;
  record: chatRecord[];
}
export const ChatRecordResponse = /* @__PURE__ */ messageClass<ChatRecordResponse>(
  'com.data.vo.chat.ChatRecordResponse',
  '!actionResult@ *record@',
  () => [ActionResult, chatRecord],
);

/**
 * Optional names just the fields that the layout marks with neither ! nor *, so `message`, `sign`
 * and `type` are not in it.
 */
export interface PushMessageValue extends Message, Optional<'channel' | 'otherId' | 'latlng' | 'ownPlayer' | 'targetPlayer'> {
  message?: string;
  sign?: string;
  type: number;
  channel: number;
  otherId?: string;
  latlng?: string;
  ownPlayer?: RoleValue;
  targetPlayer?: RoleValue;
}
/**
 * RoleValue stands twice because each @ takes its own entry: the first is for `ownPlayer`, the
 * second for `targetPlayer`.
 */
export const PushMessageValue = /* @__PURE__ */ messageClass<PushMessageValue>(
  'com.data.vo.chat.PushMessageValue',
  '!message$ !sign$ !type channel otherId$ latlng$ ownPlayer@ targetPlayer@',
  () => [RoleValue, RoleValue],
);

/**
 * Either part can be undefined, so check `cont` before reading its text and `role` before reading
 * a nickname.
 */
export interface chatRecord extends Message, Optional<'cont' | 'role'> {
  cont?: content;
  role?: RoleValue;
}
export const chatRecord = /* @__PURE__ */ messageClass<chatRecord>(
  'com.data.vo.chat.chatRecord',
  'cont@ role@',
  () => [content, RoleValue],
);

export interface content extends Message, Optional<'text' | 'sendTime'> {
  text?: string;
  sendTime: number;
}
export const content = /* @__PURE__ */ messageClass<content>(
  'com.data.vo.chat.content',
  'text$ sendTime',
);
