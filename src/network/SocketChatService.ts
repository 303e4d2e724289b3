import type { Address } from '#data/addresses/address';
import type { Message } from '#data/codec';
import { SocketManager } from './SocketManager';
import { SocketService } from './SocketService';

/** Sends the requests of one address of the chat server, which reads JSON texts and answers in messages. */
export class SocketChatService<
  Request extends Message,
  Reply extends Message,
  Caller = unknown,
> extends SocketService<Request, Reply, Caller> {
  protected override transmit({ dest, cmd }: Address, message: Message | undefined): number {
    SocketManager.sendChatMessage(dest, cmd, message);
    return 0;
  }
}
