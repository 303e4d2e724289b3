/*
 * Holds one request, (27, 1), which carries a chat message and is answered with ActionResult.
 */
import { ActionResult } from '../messages/common';
import { ChatSendMessageRequest } from '../messages/modules/chat';
import { named, request } from './address';

export const chat = named({
  getChat: request(27, 1, ChatSendMessageRequest, ActionResult),
});
