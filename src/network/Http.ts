import { Logger } from '#engine/Logger';
import { host } from '#engine/host';
import { masked, ObjectTranslator } from './ObjectTranslator';

export type Parameters = Record<string, string | number>;

/** Takes the answer, or the name of the request when it failed. */
export type HttpHandler = (answer: unknown) => unknown;

interface Call {
  name: string;
  parameters: Parameters;
  address: string;
  method: string;
  sent?: () => void;
}

const TIMEOUT = 10_000;

const protocolMap = new Map<string, HttpHandler>();
const queue: Call[] = [];
/** Whose answer is awaited. */
let current: Call | undefined;
let isRequesting = false;

/** Sends HTTP requests one after the other, in the order in which they came. */
export const Http = {
  registerCallback(name: string, handler: HttpHandler): void {
    if (protocolMap.has(name)) Logger.log(`已经注册协议${name}回调函数.`);
    else protocolMap.set(name, handler);
  },

  /** Leaves the registration of another handler alone. */
  removeCallback(name: string, handler: HttpHandler): void {
    if (protocolMap.get(name) === handler) protocolMap.delete(name);
  },

  send(name: string, parameters: Parameters = {}, address = '', method = 'post'): void {
    queue.push({ name, parameters, address, method });
    void sendNext();
  },

  /** Lets the last request of this name overtake mere questions that still wait. `sent` runs when it is on its way. */
  hurry(name: string, sent: () => void): void {
    const at = queue.findLastIndex((call) => call.name === name);
    const [call] = at < 0 ? [] : queue.splice(at, 1);
    if (!call) return sent();
    call.sent = sent;
    queue.splice(queue.findLastIndex(({ method }) => method === 'post') + 1, 0, call);
  },

  /** Whoever asked no longer waits: what was not sent yet never is, and an answer is dropped. */
  cancel(name: string): void {
    queue.splice(0, queue.length, ...queue.filter((call) => call.name !== name));
    if (current?.name === name) current = undefined;
  },
};

async function sendNext(): Promise<void> {
  const call = isRequesting ? undefined : queue.shift();
  if (!call) return;
  isRequesting = true;
  current = call;
  try {
    call.sent?.();
    await handle(call);
  } catch (error) {
    Logger.log(error);
  }
  isRequesting = false;
  void sendNext();
}

async function handle(call: Call): Promise<void> {
  const { name } = call;
  let answer: unknown;
  try {
    const text = await transmit(call);
    if (text === 'error') return Logger.log('Http Error!');
    answer = parse(text);
  } catch (error) {
    return deliver(call, name, `Http 返回ERROR：\ntype : ${name}\nresponse : \n${String(error)}`);
  }
  const refusal = (answer as { s?: unknown } | null)?.s ?? 0;
  if (refusal !== 0) return Logger.log(`Http错误:${JSON.stringify(refusal)}`);
  deliver(call, answer, `Http 返回：\ntype : ${name}\nresponse : \n${ObjectTranslator.toString(answer)}`);
}

function deliver(call: Call, answer: unknown, report: string): void {
  if (call !== current) return;
  const { name } = call;
  const handler = protocolMap.get(name);
  Logger.log(handler ? report : `未注册协议[${name}]的回调函数`);
  handler?.(answer);
}

function transmit({ name, parameters, address, method }: Call): Promise<string> {
  const values = formOf(parameters, (_key, value) => value);
  const shown = formOf(parameters, masked);
  if (method === 'post') {
    Logger.log(`Http POST请求：\ntype : ${name}\nurl : ${address}\nrequest : \n${shown}\n`);
    return host.sendHttp({ url: address, method, body: values, timeout: TIMEOUT });
  }
  Logger.log(`Http GET请求：${address}?${shown}\n`);
  return host.sendHttp({ url: `${address}?${values}`, method, timeout: TIMEOUT });
}

const formOf = (parameters: Parameters, show: (key: string, value: unknown) => unknown): string =>
  new URLSearchParams(
    Object.entries(parameters).map(([key, value]) => [key, String(show(key, value))]),
  ).toString();

/** The parser's own error would quote the answer, which may hold a secret. */
function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    throw new Error('The answer is no JSON.');
  }
}
