// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';

export interface ChatSendMessageRequest extends Message, Optional<'targetPlayerId' | 'otherId' | 'latlng'> {
  message?: string;
  token?: string;
  type: number;
  channel: number;
  targetPlayerId: number;
  otherId?: string;
  latlng?: string;
}
export const ChatSendMessageRequest = /* @__PURE__ */ messageClass<ChatSendMessageRequest>(
  'com.modules.chat.data.vo.ChatSendMessageRequest',
  '!message$ !token$ !type !channel targetPlayerId otherId$ latlng$',
);
