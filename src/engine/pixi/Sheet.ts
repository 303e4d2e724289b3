import { ImageSource, type TextureSource } from 'pixi.js';
import type { PictureSource } from '../Picture';

/** Frames after which a picture file that nobody saw leaves the graphics card; it comes back when it is shown. */
const FORGOTTEN = 3600;

/** One picture file, or page of letters, on the graphics card. */
export class Sheet {
  readonly texture: TextureSource;
  /** The frame in which it was last drawn. */
  seen = 0;
  /** Its content has left for good; what was painted with it has to be painted anew. */
  gone = false;

  constructor(pixels: unknown, options: { autoGenerateMipmaps?: boolean } = {}) {
    this.texture = new ImageSource({
      resource: pixels as HTMLCanvasElement,
      autoGarbageCollect: false,
      ...options,
    });
  }

  free(): void {
    this.gone = true;
    this.texture.destroy();
  }
}

/** The sheets of all picture files that were ever shown and are still loaded. */
export class Sheets {
  #known = new Map<PictureSource, Sheet>();

  of(source: PictureSource): Sheet | undefined {
    if (!source.pixels) return undefined;
    let sheet = this.#known.get(source);
    if (!sheet) {
      // Only coarse screens show pictures so much smaller than they are that fine lines would break up.
      sheet = new Sheet(source.pixels, { autoGenerateMipmaps: devicePixelRatio < 2 });
      this.#known.set(source, sheet);
    }
    return sheet;
  }

  /** Frees what the loader threw away and what was not seen for long. */
  tidy(frame: number): void {
    for (const [source, sheet] of this.#known) {
      if (!source.pixels) {
        this.#known.delete(source);
        sheet.free();
      } else if (frame - sheet.seen === FORGOTTEN) {
        sheet.texture.unload();
      }
    }
  }
}
