import { fade } from './colors';
import type { Surroundings } from './Mirror';
import { PLAIN, TEXTURES, TONES } from './shader';
import type { Sheet } from './Sheet';
import type { Tone } from './tones';

/** Place, place in the texture, colour, and which texture and colour matrix. */
export const VERTEX_BYTES = 24;
const VERTEX_WORDS = VERTEX_BYTES / 4;
const CORNERS = 4;

/** Areas that are drawn with one texture and colour. */
export interface Piece {
  /** None for plain colour. */
  sheet: Sheet | undefined;
  /** Alpha, blue, green and red from the highest byte down. */
  color: number;
  /** x, y and the same point in the texture (from 0 to 1) for each of four corners, area by area. */
  corners: number[];
  /** For letters that are not scaled or turned: keeps them on whole pixels of the screen. */
  crisp: boolean;
}

/** An upright rectangle on the screen outside of which nothing is drawn. */
export interface Clip {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** What one draw call covers. */
export interface Draw {
  first: number;
  quads: number;
  sheets: Sheet[];
  tones: Tone[];
}

/**
 * Collects the areas of a frame in the order in which they cover each other. Clipping happens here, by cutting the
 * areas themselves: a screen with any number of lists is still one draw call for every 16 textures.
 */
export class Batch {
  data = new Float32Array(2048 * CORNERS * VERTEX_WORDS);
  quads = 0;
  draws: Draw[] = [];
  /** Grows with every frame; tells which sheets were seen lately. */
  frame = 0;
  /** Pixels of the screen for a pixel of the stage. */
  scale = 1;

  #words = new Uint32Array(this.data.buffer);
  #polygon: number[] = [];
  #cut: number[] = [];

  begin(): void {
    this.frame += 1;
    this.quads = 0;
    this.draws = [];
  }

  add(piece: Piece, clip: Clip, { matrix, alpha, tone }: Surroundings): void {
    const { corners } = piece;
    const { a, b, c, d } = matrix;
    let { tx, ty } = matrix;
    const color = alpha === 1 ? piece.color : fade(piece.color, alpha);
    let look: number | undefined;
    if (piece.crisp && a === this.scale && d === this.scale && b === 0 && c === 0) {
      tx = Math.round(tx);
      ty = Math.round(ty);
    }
    for (let at = 0; at < corners.length; at += 16) {
      const polygon = this.#polygon;
      let left = Infinity;
      let top = Infinity;
      let right = -Infinity;
      let bottom = -Infinity;
      for (let i = 0; i < 16; i += 4) {
        const fromX = corners[at + i]!;
        const fromY = corners[at + i + 1]!;
        const x = a * fromX + c * fromY + tx;
        const y = b * fromX + d * fromY + ty;
        if (x < left) left = x;
        if (x > right) right = x;
        if (y < top) top = y;
        if (y > bottom) bottom = y;
        polygon[i] = x;
        polygon[i + 1] = y;
        polygon[i + 2] = corners[at + i + 2]!;
        polygon[i + 3] = corners[at + i + 3]!;
      }
      if (left >= clip.right || right <= clip.left || top >= clip.bottom || bottom <= clip.top) continue;
      polygon.length = 16;
      if (left < clip.left || right > clip.right || top < clip.top || bottom > clip.bottom) {
        this.#cutTo(clip);
      }
      look ??= this.#look(piece.sheet, tone);
      this.#write(color, look);
    }
  }

  /** Keeps what lies inside the rectangle. */
  #cutTo({ left, top, right, bottom }: Clip): void {
    this.#halve(0, 1, left);
    this.#halve(0, -1, right);
    this.#halve(1, 1, top);
    this.#halve(1, -1, bottom);
  }

  /** Keeps the part of the polygon beyond an edge: towards higher numbers when `side` is 1, lower when it is -1. */
  #halve(axis: 0 | 1, side: 1 | -1, edge: number): void {
    const from = this.#polygon;
    const kept = this.#cut;
    kept.length = 0;
    for (let i = 0; i < from.length; i += 4) {
      const next = (i + 4) % from.length;
      const depth = (from[i + axis]! - edge) * side;
      const nextDepth = (from[next + axis]! - edge) * side;
      if (depth >= 0) kept.push(from[i]!, from[i + 1]!, from[i + 2]!, from[i + 3]!);
      if (depth * nextDepth >= 0) continue;
      const share = depth / (depth - nextDepth);
      for (let part = 0; part < 4; part++) {
        kept.push(from[i + part]! + (from[next + part]! - from[i + part]!) * share);
      }
    }
    this.#polygon = kept;
    this.#cut = from;
  }

  /** Writes the polygon as areas of four corners each; the last one may repeat a corner. */
  #write(color: number, look: number): void {
    const last = this.#polygon.length / 4 - 1;
    for (let corner = 1; corner < last; corner += 2) {
      this.#makeRoom();
      const at = this.quads * CORNERS * VERTEX_WORDS;
      this.#writeCorner(at, 0, color, look);
      this.#writeCorner(at + VERTEX_WORDS, corner, color, look);
      this.#writeCorner(at + VERTEX_WORDS * 2, corner + 1, color, look);
      this.#writeCorner(at + VERTEX_WORDS * 3, Math.min(corner + 2, last), color, look);
      this.quads += 1;
      this.draws.at(-1)!.quads += 1;
    }
  }

  #writeCorner(at: number, corner: number, color: number, look: number): void {
    const { data } = this;
    const polygon = this.#polygon;
    data[at] = polygon[corner * 4]!;
    data[at + 1] = polygon[corner * 4 + 1]!;
    data[at + 2] = polygon[corner * 4 + 2]!;
    data[at + 3] = polygon[corner * 4 + 3]!;
    this.#words[at + 4] = color;
    this.#words[at + 5] = look;
  }

  #makeRoom(): void {
    if ((this.quads + 1) * CORNERS * VERTEX_WORDS <= this.data.length) return;
    const data = new Float32Array(this.data.length * 2);
    data.set(this.data);
    this.data = data;
    this.#words = new Uint32Array(data.buffer);
  }

  /** Numbers of the texture and the colour matrix within the present draw call; a full one is followed by another. */
  #look(sheet: Sheet | undefined, tone: Tone | undefined): number {
    let draw = this.draws.at(-1);
    if (!draw || isFull(draw.sheets, sheet, TEXTURES) || isFull(draw.tones, tone, TONES)) {
      draw = { first: this.quads, quads: 0, sheets: [], tones: [] };
      this.draws.push(draw);
    }
    if (sheet) sheet.seen = this.frame;
    const texture = sheet ? numberIn(draw.sheets, sheet) : PLAIN;
    return texture | ((tone ? numberIn(draw.tones, tone) + 1 : 0) << 16);
  }
}

const isFull = <T>(list: readonly T[], item: T | undefined, most: number): boolean =>
  item !== undefined && list.length === most && !list.includes(item);

function numberIn<T>(list: T[], item: T): number {
  const known = list.indexOf(item);
  return known < 0 ? list.push(item) - 1 : known;
}
