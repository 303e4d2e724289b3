import type { Address, RequestAddress } from '#data/addresses/address';
import type { Message } from '#data/codec';
import { Logger } from '#engine/Logger';
import { timer } from '#engine/Timer';
import { ObjectTranslator } from './ObjectTranslator';
import type { Response } from './Response';

/** Takes what arrives at one address. */
export interface Receiver {
  /** A reply with the request that it answers, or a push without one. */
  response(message: unknown, request: Message | undefined): void;
  /** An answer came that nobody can read. */
  unreadable(): void;
}

/** After this many milliseconds nobody waits for an answer any longer. */
const PATIENCE = 15_000;
/** What an answer leads to, such as the record of a fight, is here by then. */
const CONSEQUENCES = 500;

/** Pushes have no costs. */
type Registered = Address & Partial<Pick<RequestAddress, 'costs'>>;

interface Registration {
  address: Registered;
  receiver: Receiver;
}

type Pair = Pick<Address, 'dest' | 'cmd'>;

interface Asked {
  pair: Pair;
  value: Message | undefined;
  since: number;
}

const protocolMap = new Map<string, Registration>();
/** The requests without an answer, with what they carried. */
const requestMap = new Map<string, Asked>();
/** Those that have cost something, and whose answers were lost: they are answered again when the game is entered anew. */
const lostMap = new Map<string, Asked>();

let lastAnswer = -Infinity;

const pairKey = ({ dest, cmd }: Pair): string => `${dest}-${cmd}`;
const requestKey = (pair: Pair, sn: number): string => `${pairKey(pair)}-${sn}`;

/** The heartbeat is answered by one number in place of a message, and leaves no trace in the log. */
export const isHeartbeat = ({ dest, cmd }: Pair): boolean => dest === 99 && cmd === 5;

export function registerCallback(address: Registered, receiver: Receiver): void {
  const key = pairKey(address);
  if (protocolMap.has(key)) Logger.log(`已经注册协议${key}回调函数.`);
  else protocolMap.set(key, { address, receiver });
}

/** Leaves the registration of another receiver alone. */
export function removeCallback(address: Pair, receiver: Receiver): void {
  if (protocolMap.get(pairKey(address))?.receiver === receiver) protocolMap.delete(pairKey(address));
}

export const expectReply = (pair: Pair, sn: number, value?: Message): unknown =>
  requestMap.set(requestKey(pair, sn), { pair, value, since: timer.now });

export const isExpected = (pair: Pair, sn: number): boolean => requestMap.has(requestKey(pair, sn));

/** Whether the answer to any request at such an address may still come. */
const isAwaited = (isMeant: (pair: Pair) => boolean): boolean =>
  [...requestMap.values()].some(({ pair, since }) => timer.now - since < PATIENCE && isMeant(pair));

export const isUnderWay = (pair: Pair): boolean => isAwaited((asked) => pairKey(asked) === pairKey(pair));

const hasBar = (pair: Pair): boolean => protocolMap.get(pairKey(pair))?.address.bar === true;

/** Whether the player waits for any answer, or for what the last one brings along. */
export const isAnswerAwaited = (): boolean => timer.now - lastAnswer < CONSEQUENCES || isAwaited(hasBar);

const isPaid = (pair: Pair): boolean => protocolMap.get(pairKey(pair))?.address.costs === true;

/** No reply comes over a connection that was lost. Tells whether any was expected. */
export function expectNothing(): boolean {
  const isExpected = requestMap.size > 0;
  for (const [key, asked] of requestMap) if (isPaid(asked.pair)) lostMap.set(key, asked);
  requestMap.clear();
  return isExpected;
}

/** Hands a reply or push to whoever registered its address. */
export function callback(response: Response): void {
  const key = requestKey(response, response.sn);
  const asked = requestMap.get(key) ?? lostMap.get(key);
  const isReply = requestMap.delete(key) || lostMap.delete(key);
  if (isReply && hasBar(response)) lastAnswer = timer.now;
  const registration = protocolMap.get(pairKey(response));
  if (!registration) {
    Logger.log(`未注册协议${pairKey(response)}回调函数`);
    return;
  }
  const { address, receiver } = registration;
  let message: unknown;
  try {
    message = read(address, response);
  } catch (error) {
    Logger.log(`无法读取消息:${response.toString()}${String(error)}`);
    if (isReply) receiver.unreadable();
    return;
  }
  receiver.response(message, asked?.value);
}

function read(address: Address, response: Response): unknown {
  const { buffer, byteOffset } = response.value;
  if (isHeartbeat(address)) return new DataView(buffer, byteOffset).getInt32(0, true);
  const message = address.reply.decode(response.value);
  Logger.log(`服务器返回消息:${response.toString()}value:\n${ObjectTranslator.toString(message)}`);
  return message;
}
