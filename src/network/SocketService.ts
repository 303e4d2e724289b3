import type { Address, RequestAddress } from '#data/addresses/address';
import { Message, type Values } from '#data/codec';
import { Logger } from '#engine/Logger';
import { LoadServiceBar } from './LoadServiceBar';
import { PaidRequests } from './PaidRequests';
import type { Receiver } from './routing';
import { SocketManager } from './SocketManager';

/** Takes what arrives: the request is missing when the server spoke without being asked. */
export type ReplyHandler<Caller, Request, Reply> = (
  this: Caller,
  reply: Reply,
  request: Request | undefined,
) => unknown;

/** Requests that went out quietly, see `LoadServiceBar`. */
const quietRequests = new WeakSet<Message>();

/** Sends the requests of one address of the game server and receives what arrives there. */
export class SocketService<
  Request extends Message,
  Reply extends Message,
  Caller = unknown,
> implements Receiver {
  #address: Address<Reply> & Partial<RequestAddress<Request>>;
  #caller: Caller;
  #callback: ReplyHandler<Caller, Request, Reply> | undefined;
  #unreadable: ((this: Caller) => unknown) | undefined;
  #paid = new PaidRequests({
    send: (message) => this.#send(message),
    isExpected: (sn) => SocketManager.isExpected(this.#address, sn),
  });

  /** `unreadable` runs in place of the callback when an answer came that nobody can read. */
  constructor(
    address: RequestAddress<Request, Reply> | Address<Reply>,
    caller: Caller,
    callback: ReplyHandler<Caller, Request, Reply>,
    unreadable?: (this: Caller) => unknown,
  ) {
    this.#address = address;
    this.#caller = caller;
    this.#callback = callback;
    this.#unreadable = unreadable;
    SocketManager.registerCallback(address, this);
  }

  request(values?: Values<Request> | Request): void {
    const type = this.#address.request;
    const message = values instanceof Message || !type ? (values as Request) : new type(values);
    if (this.#address.costs) this.#paid.request(message);
    else this.#send(message);
  }

  response(reply: Reply, request?: Request): void {
    const handle = (): void => {
      if (this.#callback) this.#callback.call(this.#caller, reply, request);
      else Logger.log(`Service:${this.#address.dest}-${this.#address.cmd} 没有注册回调函数.`);
    };
    const isQuiet = request !== undefined && quietRequests.has(request);
    const isAwaited = request && !isQuiet;
    this.#finish(isAwaited ? handle : () => LoadServiceBar.instance.quietly(handle), isQuiet);
  }

  unreadable(): void {
    this.#finish(() => this.#unreadable?.call(this.#caller));
  }

  destroy(): void {
    this.#callback = undefined;
    SocketManager.removeCallback(this.#address, this);
  }

  /** Gives the number of the request, or 0 when it could not be sent. */
  protected transmit({ dest, cmd }: Address, message: Message | undefined): number {
    return SocketManager.sendMessage(dest, cmd, message);
  }

  #send(message: Message | undefined): number {
    const sn = this.transmit(this.#address, message);
    const { instance } = LoadServiceBar;
    if (instance.isQuiet && message) quietRequests.add(message);
    if (!this.#address.bar) return sn;
    if (instance.isQuiet) instance.ShowLate();
    else instance.Show();
    return sn;
  }

  #finish(handle: () => void, isQuiet = false): void {
    this.#paid.release();
    try {
      handle();
    } finally {
      if (this.#address.bar) LoadServiceBar.instance[isQuiet ? 'HideLate' : 'Hide']();
      this.#paid.sendNext();
    }
  }
}
