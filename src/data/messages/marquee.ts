// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult } from './common';

export interface MarqueeInfoResponse extends Message, Optional<'content'> {
  actionResult?: ActionResult;
  content?: string;
}
export const MarqueeInfoResponse = /* @__PURE__ */ messageClass<MarqueeInfoResponse>(
  'com.data.vo.marquee.MarqueeInfoResponse',
  '!actionResult@ content$',
  () => [ActionResult],
);
