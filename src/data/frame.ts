/** One message on a web socket, in either direction. */
export interface Frame {
  dest: number;
  cmd: number;
  /** Numbers the requests; a reply carries the number of its request, a push 0. */
  sn: number;
  /** Whole seconds since 1970. */
  time: number;
  body: Uint8Array;
}

/** What every message begins with. Nobody checks it in what arrives. */
export const SocketProtocolHead = { HEAD0: 78, HEAD1: 37, HEAD2: 38, HEAD3: 48, pv: 9, Sv: 0 } as const;

/** Bytes before the length, which counts what follows it: `sn`, time, `dest`, `cmd` and the body. */
const HEAD_LENGTH = 9;
const COUNTED_FROM = HEAD_LENGTH + 4;
const BODY_START = COUNTED_FROM + 16;

/** Longer messages are not read: no list and no battle record comes near it. */
export const MAX_FRAME_LENGTH = 4 * 1024 * 1024;

export function writeFrame({ dest, cmd, sn, time, body }: Frame): Uint8Array {
  const message = new Uint8Array(BODY_START + body.length);
  const { HEAD0, HEAD1, HEAD2, HEAD3, pv, Sv } = SocketProtocolHead;
  message.set([HEAD0, HEAD1, HEAD2, HEAD3, pv]);
  message.set(body, BODY_START);
  const view = new DataView(message.buffer);
  view.setInt32(5, Sv);
  view.setInt32(HEAD_LENGTH, message.length - COUNTED_FROM);
  view.setInt32(13, sn);
  view.setInt32(17, time);
  view.setInt32(21, dest);
  view.setInt32(25, cmd);
  return message;
}

/** Undefined when the message is shorter than it should be. All that follows the address is the body. */
export function readFrame(message: Uint8Array): Frame | undefined {
  if (message.length < BODY_START) return undefined;
  const view = new DataView(message.buffer, message.byteOffset, message.byteLength);
  if (message.length - COUNTED_FROM < view.getInt32(HEAD_LENGTH)) return undefined;
  return {
    sn: view.getInt32(13),
    time: view.getInt32(17),
    dest: view.getInt32(21),
    cmd: view.getInt32(25),
    // A copy, which Buffer's own slice() would not be.
    body: new Uint8Array(message.subarray(BODY_START)),
  };
}
