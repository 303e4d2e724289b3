import { WebSocket } from 'ws';

/** What the server says can be kept from the client, as when a connection dies unnoticed. */
export const wire = { isSilent: false };

/** The client's web socket. */
export class Wire extends WebSocket {
  override emit(event: string | symbol, ...values: unknown[]): boolean {
    return !(wire.isSilent && event === 'message') && super.emit(event, ...values);
  }
  override pong(...values: [data?: unknown, mask?: boolean, sent?: (error: Error) => void]): void {
    if (!wire.isSilent) super.pong(...values);
  }
}
