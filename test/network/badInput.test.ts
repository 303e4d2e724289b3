/*
 * Throws 5,000 damaged frames at the server and then at the client, and checks that both still
 * deal with a good message afterwards. The frames are made from one good frame by a random
 * generator with a fixed seed, once, while the module loads, so both tests get the same ones.
 * Console lines are gathered in lines, which is emptied before each test and may hold no more
 * entries than there were frames.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { named, request } from '#data/addresses/address';
import { readFrame, writeFrame } from '#data/frame';
import { ActionResult } from '#data/messages/common';
import { EquipLevelupResponse, EquipValue } from '#data/messages/equip';
import { host } from '#engine/host';
import { SocketService } from '#network/SocketService';
import { handleEntry } from '#server/core/handlers';
import { type GameServer, startGameServer, until } from '../gameServer';

const { forge } = named({ forge: request(9000, 1, EquipLevelupResponse, EquipLevelupResponse) });
const message = new EquipLevelupResponse({
  actionResult: new ActionResult({ status: 1, result: true, msg: '强化成功' }),
  equip: new EquipValue({ pid: 7, attribute: '1,2,3', gemstone: '4' }),
});
const good = writeFrame({ dest: forge.dest, cmd: forge.cmd, sn: 7, time: 0, body: message.encode() });

/** The same numbers in every run. */
let seed = 1;
/**
 * Each call moves the shared seed on, so the frames depend on the order of the calls. From seed 1
 * the first call gives state 48,271, and below 3 that is 1, so the first frame suffers 1 + 1 = 2
 * accidents. The product stays far below 2^53 and is therefore exact.
 */
function random(below: number): number {
  seed = (seed * 48_271) % 2_147_483_647;
  return seed % below;
}

const insert = (bytes: Uint8Array, at: number, more: Uint8Array | number[]): Uint8Array =>
  Uint8Array.from([...bytes.subarray(0, at), ...more, ...bytes.subarray(at)]);

/**
 * The position may equal the length of the frame. There the first accident changes nothing, the
 * second keeps the whole frame, and the insertions append. None of them writes to the array it is
 * given, so the good frame survives for the next round.
 */
const accidents: ((bytes: Uint8Array, at: number) => Uint8Array)[] = [
  (bytes, at) => bytes.map((byte, index) => (index === at ? random(256) : byte)),
  (bytes, at) => bytes.slice(0, at),
  (bytes, at) => insert(bytes, at, [random(256)]),
  (bytes, at) => insert(bytes, at, bytes.subarray(at)),
  (bytes, at) => insert(bytes, at, [0xff, 0xff, 0xff, 0xff, 0x07]),
  (bytes, at) => (random(20) === 0 ? insert(bytes, at, new Uint8Array(70_000)) : bytes),
];

function damaged(): Uint8Array {
  let bytes = good;
  // One to three accidents follow each other, each working on the result of the one before.
  for (let count = 1 + random(3); count > 0; count--) {
    bytes = accidents[random(accidents.length)]!(bytes, random(bytes.length + 1));
  }
  return bytes;
}

const frames = Array.from({ length: 5_000 }, damaged);

/** One line for each frame that was dropped; what the codec notes about frames that it could read stands apart. */
const lines: string[] = [];
for (const level of ['log', 'warn', 'error'] as const) {
  vi.spyOn(console, level).mockImplementation((line: string) => {
    if (!line.startsWith('Bad data format')) lines.push(line);
  });
}

let server: GameServer;
beforeAll(async () => {
  handleEntry(forge, (received) => received);
  server = await startGameServer();
});
afterAll(() => server.close());
beforeEach(() => void lines.splice(0));

test('the server drops what it cannot read and answers the next request', async () => {
  const socket = new WebSocket(`ws://localhost:${server.port}`);
  await new Promise((opened) => socket.once('open', opened));
  const answered = new Promise((done) => {
    // Some damaged frames may still be readable and get a reply, so the reply to the good frame is
    // told apart by its own number.
    socket.on('message', (reply: Buffer) => readFrame(reply)?.sn === 123_456 && done(reply));
  });
  for (const frame of frames) socket.send(frame);
  socket.send(writeFrame({ dest: forge.dest, cmd: forge.cmd, sn: 123_456, time: 0, body: message.encode() }));
  await answered;
  expect(lines.length).toBeLessThanOrEqual(frames.length);
  socket.terminate();
});

test('the client drops what it cannot read and hears the next reply', async () => {
  const { openSocket } = host;
  let receive: (message: Uint8Array) => void = () => {};
  // The wrapper catches the function that takes in messages, so that the test can hand frames to
  // the client as if they had come from the server. It has to be in place before server.connect()
  // opens the socket.
  host.openSocket = (url, reports) => {
    receive = reports.received;
    return openSocket(url, reports);
  };
  await server.connect();
  const heard: unknown[] = [];
  // A reply without a request of this service is left out, as a damaged frame that can still be
  // read may arrive as one.
  const service = new SocketService(forge, heard, (reply, sent) => sent && heard.push(reply));
  // Lines written while connecting would count against the frames.
  lines.length = 0;
  for (const frame of frames) receive(frame);
  expect(lines.length).toBeLessThanOrEqual(frames.length);
  service.request(message);
  await until(() => heard.length > 0);
  expect(heard).toEqual([message]);
  host.openSocket = openSocket;
});
