// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult } from './common';

export interface UserLocationRequest extends Message, Optional<'lat' | 'lng' | 'token' | 'adcode' | 'addesc'> {
  /**
   * lat and lng are $ entries and so travel as strings. Parse them before any arithmetic, because
   * + on two strings joins them.
   */
  lat?: string;
  lng?: string;
  token?: string;
  adcode?: string;
  addesc?: string;
}
export const UserLocationRequest = /* @__PURE__ */ messageClass<UserLocationRequest>(
  'com.data.vo.location.UserLocationRequest',
  'lat$ lng$ token$ adcode$ addesc$',
);

export interface UserLocationResponse extends Message, Optional<'lat' | 'lng' | 'adcode' | 'addesc'> {
  actionResult?: ActionResult;
  lat?: string;
  lng?: string;
  adcode?: string;
  addesc?: string;
}
/**
 * One @ entry means one class in the list; the four strings use no slot. Unlike the request, this
 * message has no token.
 */
export const UserLocationResponse = /* @__PURE__ */ messageClass<UserLocationResponse>(
  'com.data.vo.location.UserLocationResponse',
  '!actionResult@ lat$ lng$ adcode$ addesc$',
  () => [ActionResult],
);
