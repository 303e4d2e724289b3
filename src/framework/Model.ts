import type { Address, RequestAddress } from '#data/addresses/address';
import type { Message, Request as Complete } from '#data/codec';
import { type AnyEvents, Dispatcher } from '#engine/Dispatcher';
import { Logger } from '#engine/Logger';
import { ActionResultCheck } from '#network/ActionResultCheck';
import { SocketManager } from '#network/SocketManager';
import { type ReplyHandler, SocketService } from '#network/SocketService';

/** Whether the server granted the request; if not, the player reads why. */
export const isGranted = (reply: Message): boolean =>
  ActionResultCheck.Check('actionResult' in reply ? reply.actionResult : reply);

/** One request that a model can send. */
export interface Service {
  request(value?: unknown): void;
  destroy(): void;
}

/**
 * The state of a feature and its requests. `initialize` registers the services under their request names; replies
 * change the state and fire events, which the controller passes on to the view.
 */
export class Model<Events = AnyEvents> extends Dispatcher<Events> {
  owner: unknown;
  protected serviceMap: Record<string, Service> = {};
  #asked = new WeakMap<Message, { granted: (reply: never) => void; refused: (() => void) | undefined }>();

  initialize(): void {}

  /** Sends to an address that this model has registered. */
  request<Request extends Message>(
    address: RequestAddress<Request>,
    ...values: object extends Complete<Request> ? [values?: Complete<Request>] : [values: Complete<Request>]
  ): void;
  request(name: string, value?: unknown): void;
  request(to: string | RequestAddress, value?: unknown): void {
    this.#send(typeof to === 'string' ? to : to.name, value);
  }

  /**
   * For an answer that concerns nobody but the asker, such as one page of a screen: `granted` gets it, and none that belongs
   * to another request. The player reads why something was refused, and `refused` runs. The address needs no registering.
   */
  askServer<Request extends Message, Reply extends Message>(
    address: RequestAddress<Request, Reply>,
    values: Complete<Request>,
    granted: (reply: Reply) => void,
    refused?: () => void,
  ): void {
    // Some requests share an address, and the first that registers it keeps it.
    if (!Object.hasOwn(this.serviceMap, address.name)) this.register(address, this.#answer);
    const request = new address.request(values);
    this.#asked.set(request, { granted, refused });
    this.request(address.name, request);
  }

  /** Whether an answer is still on its way. It may tell another price than the last one: until then nobody is asked to pay. */
  isAsking(...addresses: readonly RequestAddress[]): boolean {
    return addresses.some(SocketManager.isUnderWay);
  }

  #answer(reply: Message, request: Message | undefined): void {
    const asker = request && this.#asked.get(request);
    if (isGranted(reply)) asker?.granted(reply as never);
    else asker?.refused?.();
  }

  requestHttp(name: string, parameters?: Record<string, unknown>): void {
    this.#send(name, parameters);
  }

  destroy(): void {
    for (const service of Object.values(this.serviceMap)) service.destroy();
    this.serviceMap = {};
    this.removeEventListeners();
    this.owner = undefined;
  }

  /**
   * What arrives at this address goes to the method from now on: replies with the request that they answer, pushes
   * without one. `unreadable` runs instead when an answer came that nobody can read.
   */
  register<Request extends Message, Reply extends Message>(
    address: RequestAddress<Request, Reply> | Address<Reply>,
    callback: ReplyHandler<this, Request, Reply>,
    unreadable?: (this: this) => unknown,
  ): void {
    this.serviceMap[address.name] = new SocketService(address, this, callback, unreadable);
  }

  /**
   * The same for replies that can refuse: the method gets only those that grant what was asked. Otherwise the player reads why
   * not, and `refused` runs, for whoever has something to take back.
   */
  onGranted<Request extends Message, Reply extends Message>(
    address: RequestAddress<Request, Reply> | Address<Reply>,
    callback: ReplyHandler<this, Request, Reply>,
    refused?: (this: this, request: Request | undefined) => unknown,
  ): void {
    this.register<Request, Reply>(address, function (reply, request) {
      if (isGranted(reply)) callback.call(this, reply, request);
      else refused?.call(this, request);
    });
  }

  #send(name: string, value: unknown): void {
    if (Object.hasOwn(this.serviceMap, name)) this.serviceMap[name]!.request(value);
    else Logger.log(`不存在的service-->${name}`);
  }
}
