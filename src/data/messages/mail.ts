// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';

export interface MailValue extends Message, Optional<'pid' | 'id' | 'title' | 'ctitle' | 'text' | 'type' | 'state' | 'info' | 'time'> {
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
  'com.data.vo.mail.MailValue',
  'pid id title$ ctitle$ text$ type state info$ time',
);
