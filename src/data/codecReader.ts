import { BinaryReader } from '@bufbuild/protobuf/wire';

/** Reads the body of a frame. Lengths in it are claims of the peer: they are held against what is there. */
export class BodyReader extends BinaryReader {
  private hasReported = false;

  /** An int64 as a number, exact up to 2^53. */
  wholeNumber(): number {
    const start = this.pos;
    const value = this.uint32();
    const fitsInFourBytes = this.pos - start <= 4;
    if (fitsInFourBytes) return value;
    this.pos = start;
    return Number(this.int64());
  }

  /** The bytes of a value behind its tag, copied, so that keeping them doesn't keep the whole body. */
  rawValue(tag: number): Uint8Array {
    const wireType = tag & 7;
    const isKnown = wireType === 0 || wireType === 1 || wireType === 2 || wireType === 5;
    if (tag < 8 || !isKnown) throw new Error(`Bad data format: ${tag} is no tag.`);
    return this.skip(wireType).slice();
  }

  /** Reads a length and gives the position where that value ends, which is never behind `end`. */
  endOfValue(end: number, name: string): number {
    const length = this.uint32();
    if (this.pos + length > end) this.report(`${name} is longer than what holds it.`);
    return Math.min(this.pos + length, end);
  }

  /** Reading goes on where it stands: a wrong length in front of good data does no harm. */
  checkEnd(end: number, name: string): void {
    if (this.pos !== end) this.report(`${name} doesn't end at its length.`);
  }

  /** One line a body: a damaged one may hold thousands of such places. */
  private report(text: string) {
    if (!this.hasReported) console.warn(`Bad data format: ${text}`);
    this.hasReported = true;
  }
}
