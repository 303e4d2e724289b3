import { callSafely } from './callSafely';

/** A method that is called on `C` with whatever the event carries. */
type Listener<C> = (this: C, ...values: never[]) => unknown;

/** For those who don't say what their events carry. */
// oxlint-disable-next-line typescript/no-explicit-any
export type AnyEvents = any;
type Carried<Events, Name extends keyof Events> = 0 extends 1 & Events
  ? never[]
  : Events[Name] extends unknown[]
    ? Events[Name]
    : never;
/** A listener that takes what the event carries. */
export type Heard<Events, Name extends keyof Events, C> = (
  this: C,
  ...values: Carried<Events, Name>
) => unknown;

/** An event without values needs none. */
type Sent<Events, Name extends keyof Events> = 0 extends 1 & Events
  ? [data?: unknown]
  : [] extends Events[Name]
    ? [values?: Events[Name]]
    : [values: Events[Name]];

interface Subscription {
  caller: unknown;
  handler: Listener<never>;
  values: unknown[];
  once: boolean;
}

/**
 * Named events between components. The same caller and handler is one subscription however often it is added,
 * since screens add their listeners on every showing; the newer one's values hold.
 */
export class Dispatcher<Events = AnyEvents> {
  #subscriptions: Map<string, Subscription[]> | undefined;

  addEventListener<Name extends keyof Events & string, C>(
    type: Name,
    caller: C,
    handler: Heard<Events, Name, C>,
    values: unknown[] = [],
  ): this {
    return this.#add(type, { caller, handler: handler as never, values, once: false });
  }

  /** Listens for the next event of this type only. */
  once<Name extends keyof Events & string, C>(
    type: Name,
    caller: C,
    handler: Heard<Events, Name, C>,
    values: unknown[] = [],
  ): this {
    return this.#add(type, { caller, handler: handler as never, values, once: true });
  }

  removeEventListener<Name extends keyof Events & string, C>(
    type: Name,
    caller: C,
    handler: Heard<Events, Name, C>,
    onceOnly = false,
  ): this {
    const list = this.#subscriptions?.get(type);
    if (!list) return this;
    const kept = list.filter(
      (s) => s.caller !== caller || s.handler !== (handler as unknown) || (onceOnly && !s.once),
    );
    this.#keep(type, kept);
    return this;
  }

  removeEventListeners(type?: string): this {
    if (type === undefined) this.#subscriptions = undefined;
    else this.#keep(type, []);
    return this;
  }

  hasEventListener(type: string): boolean {
    return this.#subscriptions?.has(type) ?? false;
  }

  /**
   * Hands `data` to every listener; a list is spread over the handler's parameters. One that fails keeps the event from
   * nobody else. Tells whether anybody listened.
   */
  dispatchEvent<Name extends keyof Events & string>(type: Name, ...[data]: Sent<Events, Name>): boolean {
    const list = this.#subscriptions?.get(type);
    if (!list) return false;
    const sent = Array.isArray(data) ? data : data === undefined ? [] : [data];
    for (const subscription of list) {
      const current = this.#subscriptions?.get(type);
      if (!current?.includes(subscription)) continue;
      if (subscription.once) {
        this.#keep(
          type,
          current.filter((s) => s !== subscription),
        );
      }
      const { caller, handler, values } = subscription;
      callSafely(() => handler.apply(caller as never, [...values, ...sent] as never[]));
    }
    return true;
  }

  #add(type: string, subscription: Subscription): this {
    this.#subscriptions ??= new Map();
    const list = this.#subscriptions.get(type) ?? [];
    const same = list.findIndex(
      (s) => s.caller === subscription.caller && s.handler === subscription.handler,
    );
    this.#subscriptions.set(type, same < 0 ? [...list, subscription] : list.with(same, subscription));
    return this;
  }

  #keep(type: string, list: Subscription[]): void {
    if (list.length) this.#subscriptions?.set(type, list);
    else this.#subscriptions?.delete(type);
  }
}
