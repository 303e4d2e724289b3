import type { Message } from '#data/codec';
import { writeFrame } from '#data/frame';
import { ObjectTranslator } from './ObjectTranslator';

/** A request on its way out: it carries a message, a JSON text or nothing. */
export class Request {
  readonly dest: number;
  readonly cmd: number;
  readonly sn: number;
  value?: Message;
  jsonValue?: string;
  /** Seconds since 1970, when the bytes were made. */
  time = 0;

  constructor(dest: number, cmd: number, sn: number) {
    this.dest = dest;
    this.cmd = cmd;
    this.sn = sn;
  }

  toByteArray(): Uint8Array {
    this.time = Date.now() / 1000;
    const { dest, cmd, sn } = this;
    const body = this.value?.encode() ?? new TextEncoder().encode(this.jsonValue);
    return writeFrame({ dest, cmd, sn, time: Math.floor(this.time), body });
  }

  toString(): string {
    return `${this.dest}-${this.cmd}  sn:${this.sn}  value:\n${ObjectTranslator.toString(this.value)}`;
  }
}
