/*
 * Sends a filled message of every class found in the message folder to the server, which returns
 * it, and compares the replies with what was sent. The classes are read from the folder, so a new
 * message file is covered without a change here. Each class gets an address of its own, and its
 * position in the list links the message, the address and the reply.
 */
import { readdirSync } from 'node:fs';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { Field, Message, MessageClass } from '#data/codec';
import { SocketService } from '#network/SocketService';
import { handleEntry } from '#server/core/handlers';
import { type GameServer, startGameServer, until } from '../gameServer';

const numbers = [0, -1, 2_147_483_647, -2_147_483_648];
const wholeNumbers = [0, -1, Number.MAX_SAFE_INTEGER, Number.MIN_SAFE_INTEGER];
const texts = ['', '将军', '🐎 "5,1|9"', 'x'.repeat(300)];

let count = 0;
/**
 * One counter serves all the lists, so neighbouring fields get different values. With count at 5,
 * a call with four texts gives the second one and leaves count at 6.
 */
const next = <Value>(values: Value[]): Value => values[count++ % values.length]!;

/** A message of this class in which every field holds something. */
function filled(type: MessageClass): Message {
  // Works with valueOf, which comes back here for nested messages. That ends only as long as no
  // class contains itself, directly or through others. Repeated fields get two values, so that
  // their order is tested too.
  return new type(
    Object.fromEntries(
      type.fields.map((field) => [
        field.member,
        field.label === 'repeated' ? [valueOf(field), valueOf(field)] : valueOf(field),
      ]),
    ),
  );
}

function valueOf({ kind, type }: Field): unknown {
  if (kind === 'message') return filled(type!);
  if (kind === 'string') return next(texts);
  if (kind === 'bool') return next([true, false]);
  // Kinds other than int32 stop at the safe integers, beyond which a number no longer holds every
  // whole value exactly.
  return next(kind === 'int32' ? numbers : wholeNumbers);
}

async function allClasses(): Promise<MessageClass[]> {
  const folder = new URL('../../src/data/messages/', import.meta.url);
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) =>
    file.endsWith('.ts'),
  );
  const modules = await Promise.all(files.map((file) => import(new URL(file, folder).href)));
  // Every export of these modules is taken for a message class, so exporting anything else from
  // the folder would break filled.
  return modules.flatMap((module) => Object.values<MessageClass>(module));
}

let server: GameServer;
beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  server = await startGameServer();
});
afterAll(() => server.close());

test('client and server exchange every message unchanged', async () => {
  const classes = await allClasses();
  const sent = classes.map(filled);
  const received: Message[] = [];
  const services = classes.map((type, index) => {
    const address = {
      name: type.fullName,
      dest: 8000,
      cmd: index,
      request: type,
      reply: type,
      bar: false,
      costs: false,
    };
    handleEntry(address, (request) => request);
    return new SocketService(address, received, (reply) => (received[index] = reply));
  });
  await server.connect();
  services.forEach((service, index) => service.request(sent[index]));
  // Replies are stored by index, and the length of the array would be complete as soon as the last
  // class had its reply. The keys count just the places that are filled.
  await until(() => Object.keys(received).length === classes.length);
  // Without a lower bound the comparison would also pass if no classes were found.
  expect(classes.length).toBeGreaterThan(890);
  expect(received).toStrictEqual(sent);
});
