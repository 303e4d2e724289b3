import { type Message, type MessageClass, messageClass } from '../codec';

/** A pair of numbers at which the server answers or pushes, with the class of what arrives there. */
export interface Address<Reply extends Message = Message> {
  readonly name: string;
  readonly dest: number;
  readonly cmd: number;
  readonly reply: MessageClass<Reply>;
  /** Whether the waiting bar shows with the request and goes with what arrives. */
  readonly bar: boolean;
}

export interface RequestAddress<
  Request extends Message = Message,
  Reply extends Message = Message,
> extends Address<Reply> {
  readonly request: MessageClass<Request>;
  /**
   * Whether it can be granted only so often: it takes something from the player (currency, items or tries), or gives
   * something once. Of these one is under way at a time, so that a double tap is no second request.
   */
  readonly costs: boolean;
}

/** The message of a request that says all by its address; its body is empty. */
export interface Empty extends Message {}
export const Empty = /* @__PURE__ */ messageClass<Empty>('Empty');

export const request = <Request extends Message, Reply extends Message>(
  dest: number,
  cmd: number,
  requestClass: MessageClass<Request>,
  reply: MessageClass<Reply>,
  { bar = true, costs = false } = {},
) => ({ dest, cmd, request: requestClass, reply, bar, costs });

export const push = <Reply extends Message>(
  dest: number,
  cmd: number,
  reply: MessageClass<Reply>,
  { bar = false } = {},
) => ({ dest, cmd, reply, bar });

/** Gives each row its key as its name. */
export function named<Rows extends Record<string, object>>(
  rows: Rows,
): { readonly [Name in keyof Rows]: Rows[Name] & { readonly name: string } } {
  return Object.fromEntries(Object.entries(rows).map(([name, row]) => [name, { name, ...row }])) as never;
}
