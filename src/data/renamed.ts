import type { RequestAddress } from './addresses/address';
import { type Definition, type Message, type MessageClass, messageClass, type Values } from './codec';

/** What the schema calls some fields, and what they are called here. */
type Names = Readonly<Record<string, string>>;

/** The message in these names, and all that it holds; messages without such fields stay what they are. */
type Renamed<T, N extends Names> = T extends readonly (infer Element)[]
  ? Renamed<Element, N>[]
  : T extends Message
    ? [keyof Values<T> & keyof N] extends [never]
      ? T
      : Message & { [F in keyof Values<T> as F extends keyof N ? N[F] : F]-?: Renamed<T[F & keyof T], N> }
    : T;

/** `Known`, which the caller expects, if the renamed message has all of it. */
type As<Known, T, N extends Names> = Renamed<T, N> extends Known ? Known : never;

/**
 * For features whose messages say the same in other words: with one set of names for both, one code reads and writes them.
 * The wire knows fields by their numbers only. A wrong name doesn't compile where the result is given its type.
 */
export const renaming = <const N extends Names>(names: N) => ({
  message: <T extends Message, Known extends Message>(type: MessageClass<T>): MessageClass<As<Known, T, N>> =>
    renamed(type, names) as never,

  address: <Q extends Message, R extends Message, Request extends Message, Reply extends Message>(
    address: RequestAddress<Q, R>,
  ): RequestAddress<As<Request, Q, N>, As<Reply, R, N>> =>
    ({
      ...address,
      request: renamed(address.request, names),
      reply: renamed(address.reply, names),
    }) as never,
});

function renamed(type: MessageClass, names: Names): MessageClass {
  const { fullName, layout, nested } = type as Definition;
  const ours = layout.replace(/\w+/g, (name) => names[name] ?? name);
  if (ours === layout) return type;
  return messageClass(fullName, ours, () => nested().map((inner) => renamed(inner, names)));
}
