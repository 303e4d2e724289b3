import type { Message } from '#data/codec';
import { Logger } from '#engine/Logger';
import { Request } from './Request';
import {
  callback,
  expectReply,
  isExpected,
  isHeartbeat,
  isUnderWay,
  registerCallback,
  removeCallback,
} from './routing';
import { SocketChatConnection } from './SocketChatConnection';
import { SocketConnection } from './SocketConnection';

const MAX_SN = 2147483647;

/** Numbers and sends requests, and routes what arrives on both connections. */
export const SocketManager = {
  SOCKET_CONNECTED: 'connect',
  SOCKET_CLOSE: 'close',
  SOCKET_ERROR: 'error',

  /** The number of the last request, on either connection. */
  sn: 0,

  registerCallback,
  removeCallback,
  callback,
  isExpected,
  isUnderWay,

  /** Sends a message to the game server. Gives its number, or 0 when it could not be sent. */
  sendMessage(dest: number, cmd: number, value?: Message): number {
    const request = new Request(dest, cmd, SocketManager.buildSN());
    request.value = value;
    if (!SocketConnection.instance.send(request)) return 0;
    if (!isHeartbeat(request)) expectReply(request, request.sn, value);
    logSent(request);
    return request.sn;
  },

  /** Sends an object as JSON text to the chat server, which answers without a link to the request. */
  sendChatMessage(dest: number, cmd: number, value: unknown): void {
    const request = new Request(dest, cmd, SocketManager.buildSN());
    request.jsonValue = JSON.stringify(value);
    if (SocketChatConnection.instance.send(request)) logSent(request);
  },

  buildSN(): number {
    SocketManager.sn = SocketManager.sn + 1 === MAX_SN ? 1 : SocketManager.sn + 1;
    return SocketManager.sn;
  },
};

function logSent(request: Request): void {
  if (!isHeartbeat(request)) Logger.log(`发送消息至服务器:${request.toString()}`);
}
