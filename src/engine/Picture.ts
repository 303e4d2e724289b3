import { Dispatcher } from './Dispatcher';

/** Widths of the edges that keep their size when a picture is stretched: top, right, bottom, left. */
export type Grid = readonly [top: number, right: number, bottom: number, left: number];

/** One loaded image file; several pictures may be cut from it. */
export interface PictureSource {
  /** Until the renderer, which alone looks into it, has taken it over. */
  pixels: unknown;
  width: number;
  height: number;
  /** Gives the pixels once more, for as long as the file is loaded. */
  decode?: (() => Promise<unknown>) | undefined;
}

/** A picture ready to be drawn. `width` and `height` are design pixels, the frame counts the source's own. */
export interface Picture {
  path: string;
  width: number;
  height: number;
  source: PictureSource;
  frame: { x: number; y: number; width: number; height: number };
  grid?: Grid;
  /**
   * How far the frame reaches beyond the picture's box, for shadows and glows: it is drawn that much larger than the
   * box that `width`, `height`, `grid`, layout and taps count.
   */
  outset?: Grid;
}

/** All pictures that are loaded, by the path that layouts use. Fires a path when that picture has arrived. */
class Pictures extends Dispatcher {
  #known = new Map<string, Picture>();
  /** Fetches a picture that somebody wants to show; set at start-up. */
  request: ((path: string) => void) | undefined;

  get(path: string): Picture | undefined {
    return this.#known.get(path);
  }

  add(picture: Picture): void {
    this.#known.set(picture.path, picture);
    this.dispatchEvent(picture.path);
  }

  /** Forgets all pictures that were cut from a source. Then the renderer lets go of it too. */
  release(source: PictureSource): void {
    for (const [path, picture] of this.#known) if (picture.source === source) this.#known.delete(path);
    source.pixels = undefined;
    source.decode = undefined;
  }

  /** Gives the picture now or calls the listener once it has arrived. */
  want<C>(path: string, caller: C, arrived: (this: C) => void): Picture | undefined {
    const picture = this.#known.get(path);
    if (picture || !path) return picture;
    this.once(path, caller, arrived);
    this.request?.(path);
    return undefined;
  }
}

export const pictures = new Pictures();
