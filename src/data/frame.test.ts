/*
 * Pins the byte layout of a frame by comparing written messages with hex spelled out by hand,
 * reads them back, then tries altered and truncated ones.
 */
import { expect, it } from 'vitest';
import { readFrame, writeFrame } from './frame';

const address = { sn: 1, time: 2, dest: 3, cmd: -1 };
const head = '4e25263009' + '00000000';
const addressBytes = '00000001' + '00000002' + '00000003' + 'ffffffff';
const bytes = (hex: string) => new Uint8Array(Buffer.from(hex, 'hex'));

it.each([
  ['without a body', '', '00000010'],
  ['with one', 'e5b086', '00000013'],
])('a frame %s keeps its layout', (_what, body, length) => {
  const message = writeFrame({ ...address, body: bytes(body) });
  expect(Buffer.from(message).toString('hex')).toBe(head + length + addressBytes + body);
  expect(readFrame(message)).toEqual({ ...address, body: bytes(body) });
});

it('reads other marks, and more bytes than the length counts', () => {
  // 18 bytes follow a length of 16 here, and the two surplus ones still land in the body.
  const message = bytes('0102030405' + '00000006' + '00000010' + addressBytes + 'abcd');
  expect(readFrame(message)?.body).toEqual(bytes('abcd'));
});

// The first case has 28 bytes, one below the least, and a length of 0, so only the size check can
// refuse it.
it.each([
  ['shorter than an address', head + '00000000' + addressBytes.slice(2)],
  ['shorter than its length says', head + '00000012' + addressBytes + 'ab'],
  ['empty', ''],
])('finds no frame in a message that is %s', (_what, message) => {
  expect(readFrame(bytes(message))).toBeUndefined();
});
