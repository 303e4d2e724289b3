import { ActionResult } from '../messages/common';
import {
  enterGameRequest,
  enterGameResponse,
  loginToChatServerRequest,
  loginToServerRequest,
  loginToServerResponse,
} from '../messages/modules/login';
import { named, request } from './address';

export const login = named({
  enterGame: request(1, 2, enterGameRequest, enterGameResponse, { bar: false }),
  loginToServer: request(99, 1, loginToServerRequest, loginToServerResponse, { bar: false }),
  // Goes to the chat server, as the JSON text of the message.
  loginToChatServer: request(999, 1, loginToChatServerRequest, ActionResult, { bar: false }),
});
