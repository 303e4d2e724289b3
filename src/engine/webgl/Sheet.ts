import { Logger } from '../Logger';
import type { PictureSource } from '../Picture';

/** Frames after which a picture file that nobody saw leaves the graphics card; it comes back when it is shown. */
const FORGOTTEN = 3600;

/** One picture file, or page of letters, on the graphics card. */
export class Sheet {
  /** What it shows at first, until the graphics card has taken it over; a page of letters starts empty. */
  pixels: ImageBitmap | undefined;
  /** Width and height of an empty one. */
  readonly size: number;
  /** Whether the graphics card keeps smaller copies, without which fine lines break up where it is shown smaller. */
  readonly hasMipmaps: boolean;
  texture: WebGLTexture | undefined;
  /** Takes the texture from the graphics card. */
  release: (() => void) | undefined;
  /** The frame in which it was last drawn. */
  seen = 0;
  /** Its content has left for good; what was painted with it has to be painted anew. */
  gone = false;

  constructor(content: ImageBitmap | number, hasMipmaps = false) {
    this.pixels = typeof content === 'number' ? undefined : content;
    this.size = typeof content === 'number' ? content : 0;
    this.hasMipmaps = hasMipmaps;
  }

  free(): void {
    this.gone = true;
    this.release?.();
  }
}

/**
 * The sheets of all picture files that are shown. What the graphics card has taken over isn't kept decoded beside it,
 * which would take as much memory once more.
 */
export class Sheets {
  #known = new Map<PictureSource, Sheet>();
  #decoding = new Set<PictureSource>();
  #decoded: () => void;

  /** `decoded` runs when a picture that was shown before can be drawn again. */
  constructor(decoded: () => void) {
    this.#decoded = decoded;
  }

  of(source: PictureSource): Sheet | undefined {
    const known = this.#known.get(source);
    if (known) return known;
    if (!source.pixels) {
      void this.#decode(source);
      return undefined;
    }
    // Only on coarse screens are pictures shown much smaller than they are.
    const sheet = new Sheet(source.pixels as ImageBitmap, devicePixelRatio < 2);
    this.#known.set(source, sheet);
    return sheet;
  }

  /** Frees what the loader threw away, what was not seen for long, and what the graphics card has by now. */
  tidy(frame: number): void {
    for (const [source, sheet] of this.#known) {
      const { pixels, decode } = source;
      if ((!pixels && !decode) || frame - sheet.seen === FORGOTTEN) {
        this.#drop(source, sheet);
      } else if (pixels && decode && sheet.seen === frame) {
        (pixels as ImageBitmap).close();
        source.pixels = undefined;
      }
    }
  }

  /** The graphics card has lost everything. */
  clear(): void {
    for (const [source, sheet] of this.#known) this.#drop(source, sheet);
  }

  #drop(source: PictureSource, sheet: Sheet): void {
    this.#known.delete(source);
    sheet.free();
  }

  async #decode(source: PictureSource): Promise<void> {
    const { decode } = source;
    if (!decode || this.#decoding.has(source)) return;
    this.#decoding.add(source);
    try {
      const pixels = await decode();
      // The loader may have thrown it away meanwhile.
      if (source.decode === decode) source.pixels = pixels;
      this.#decoded();
    } catch (error) {
      Logger.log(error);
    } finally {
      this.#decoding.delete(source);
    }
  }
}
