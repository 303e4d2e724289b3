import { addresses } from '#data/addresses';
import type { Address, RequestAddress } from '#data/addresses/address';
import { global } from '#data/addresses/global';
import { login } from '#data/addresses/login';
import type { Message, MessageClass } from '#data/codec';
import type { Frame } from '#data/frame';
import { ActionResult } from '#data/messages/common';
import { type Answer, type Details, handlerOf, Refusal, refuse } from './handlers';
import { log } from './log';
import type { Connection } from './state';

const HEARTBEAT_ANSWER = new Uint8Array([1, 0, 0, 0]);

const requests = new Map(
  Object.values(addresses)
    .flatMap((table): Address[] => Object.values(table))
    .filter((address): address is RequestAddress => 'request' in address)
    .map((address) => [`${address.dest}-${address.cmd}`, address]),
);

/** The body of the reply. Every request gets one: what cannot be done is refused. */
export function answer(frame: Frame, session: Connection): Uint8Array {
  const pair = `${frame.dest}-${frame.cmd}`;
  const handler = handlerOf(frame.dest, frame.cmd);
  const address = handler?.address ?? requests.get(pair);
  if (address === global.heartbeat) return HEARTBEAT_ANSWER;
  const name = address ? `${address.name} (${pair})` : pair;
  const reply = address?.reply ?? ActionResult;
  try {
    if (!handler) {
      log.warn(`Nobody handles ${name}.`);
      return refuse(`服务器没有处理请求 ${name}`);
    }
    const asker = handler.isEntry ? session : (session.player ?? refuse('请先登录'));
    const request = read(handler.address, frame.body);
    return messageOf(reply, handler.answer(request as never, asker as never)).encode();
  } catch (error) {
    if (error instanceof Refusal) return refused(reply, { msg: error.message, ...error.details }).encode();
    log.error(`${name} failed`, error);
    return refused(reply, { msg: `服务器出错 ${name}` }).encode();
  }
}

function read(address: RequestAddress, body: Uint8Array): Message {
  try {
    const isChat = address.dest === login.loginToChatServer.dest;
    return isChat ? readJson(address, body) : address.request.decode(body);
  } catch (error) {
    // The parser's own error would quote the text, and with it a token.
    const reason = error instanceof SyntaxError ? 'it is no JSON' : String(error);
    log.warn(`${address.name} can't be read: ${reason}`);
    return refuse('请求无法读取');
  }
}

/** The chat is asked in JSON: only the fields of the request are taken, each as the kind that it should be. */
function readJson({ request: type }: RequestAddress, body: Uint8Array): Message {
  const values = Object(JSON.parse(new TextDecoder().decode(body))) as Record<string, unknown>;
  const own = type.fields.filter(({ member }) => Object.hasOwn(values, member));
  return type.decode(
    new type(Object.fromEntries(own.map(({ member }) => [member, values[member]]))).encode(),
  );
}

/** A reply or push with these fields. Its result says that all went well, unless they say otherwise. */
export function messageOf(type: MessageClass, values: Answer<Message>): Message {
  if (isResult(type)) return new type({ result: true, msg: '', ...values });
  return new type({ actionResult: new ActionResult({ result: true, msg: '' }), ...values } as object);
}

function refused(type: MessageClass, reason: Details & { msg: string }): Message {
  if (isResult(type)) return new type({ result: false, ...reason });
  const texts = type.fields.filter(({ label, kind }) => label === 'required' && kind === 'string');
  return new type({
    actionResult: new ActionResult({ result: false, ...reason }),
    ...Object.fromEntries(texts.map(({ member }) => [member, ''])),
  } as object);
}

/** Some replies are nothing but the result; the others hold it among their fields. */
const isResult = (type: MessageClass): type is MessageClass<ActionResult> => type.name === ActionResult.name;
