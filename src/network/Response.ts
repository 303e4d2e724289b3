/*
 * Carries one incoming frame to its receiver: routing matches it to a request by address and
 * number, and decodes the raw body only once a registration is found.
 */
import type { Frame } from '#data/frame';

const statusNames = ['ERROR', 'SUCCEED', 'NO_RESULTED', 'RESOLVE_ERROR', 'NO_RIGHT'];

/** A reply or push as it came in, its body still unread. */
export class Response {
  static readonly ERROR = -1;
  static readonly SUCCEED = 0;
  static readonly NO_RESULTED = 1;
  static readonly RESOLVE_ERROR = 2;
  static readonly NO_RIGHT = 3;

  readonly dest: number;
  readonly cmd: number;
  readonly sn: number;
  readonly timeA: number;
  readonly timeB = 0;
  readonly value: Uint8Array;
  status = -2;

  constructor({ dest, cmd, sn, time, body }: Frame) {
    this.dest = dest;
    this.cmd = cmd;
    this.sn = sn;
    this.timeA = time;
    this.value = body;
  }

  get time(): number {
    return this.timeA + this.timeB;
  }

  get statusString(): string | undefined {
    // Names start at code -1, so 0 reads index 1, SUCCEED, while the initial -2 reads index -1 and
    // gives undefined.
    return statusNames[this.status + 1];
  }

  toString(): string {
    return `${this.dest}-${this.cmd}  sn:${this.sn}  `;
  }
}
