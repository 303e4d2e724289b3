import type { WebSocket } from 'ws';

/** Tells when a client has received what was sent to it: every web socket answers pings by itself, in their order. */
export class Receipts {
  #socket: WebSocket;
  #pings = 0;
  #awaited = new Map<number, () => void>();

  constructor(socket: WebSocket) {
    this.#socket = socket;
    socket.on('pong', (ping: Buffer) => this.#receive(Number(ping)));
  }

  /** Calls back once all that was sent until now has arrived; never when the connection is lost before. */
  whenHeard(follow: () => void): void {
    this.#pings += 1;
    this.#awaited.set(this.#pings, follow);
    this.#socket.ping(String(this.#pings));
  }

  /** One answer may stand for several pings. */
  #receive(latest: number): void {
    for (const [ping, follow] of this.#awaited) {
      if (ping > latest) return;
      this.#awaited.delete(ping);
      follow();
    }
  }
}
