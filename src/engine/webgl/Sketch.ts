import type { Painter } from '../Painter';
import type { Grid, Picture } from '../Picture';
import { BASELINE, letterFor, widthOf, type PlacedRun, type TextLayout } from '../text';
import type { Piece } from './Batch';
import { fade, readColor, WHITE } from './colors';
import { type Brush, fontOf, type Letters } from './Letters';
import { lineBetween, triangles, type Point } from './shapes';
import type { Sheet, Sheets } from './Sheet';

/** From the top of a line to an underline, and its thickness, as shares of the text size. */
const UNDERLINE = 1.14;
const UNDERLINE_THICKNESS = 0.06;
/**
 * How much wider bold letters are drawn, as a share of the text size. The fonts have a single weight, which each browser
 * would thicken in its own way.
 */
const BOLDER = 1 / 30;
const NO_EDGES: Grid = [0, 0, 0, 0];

/** A stretch of a picture along one direction: from and to in the node, start and end in the texture. */
type Band = readonly [from: number, to: number, start: number, end: number];

/** Writes down what a node draws, in the node's own pixels. */
export class Sketch implements Painter {
  /** Pixels of the screen for a pixel of the stage. */
  scale = 1;
  #letters: Letters;
  #sheets: Sheets;
  #pieces: Piece[] = [];

  constructor(letters: Letters, sheets: Sheets) {
    this.#letters = letters;
    this.#sheets = sheets;
  }

  /** What was drawn since the last call. */
  take(): Piece[] {
    const pieces = this.#pieces;
    this.#pieces = [];
    return pieces;
  }

  picture(picture: Picture, x: number, y: number, width: number, height: number, grid?: Grid): void {
    const sheet = this.#sheets.of(picture.source);
    if (!sheet) return;
    const { frame, source, outset = NO_EDGES } = picture;
    const across = { size: picture.width, start: frame.x, length: frame.width, whole: source.width };
    const down = { size: picture.height, start: frame.y, length: frame.height, whole: source.height };
    // What is smaller on both sides shrinks as a whole, or little of it but its edges would be seen.
    const shrink = Math.min(1, Math.max(width / picture.width, height / picture.height));
    const columns = bands(across, x, width, [outset[3], outset[1]], shrink, grid && [grid[3], grid[1]]);
    const rows = bands(down, y, height, [outset[0], outset[2]], shrink, grid && [grid[0], grid[2]]);
    const corners = this.#corners(sheet, WHITE);
    for (const row of rows) for (const column of columns) addArea(corners, column, row);
  }

  text({ runs }: TextLayout, x: number, y: number): void {
    for (const run of runs) {
      const { stroke, strokeColor } = run.style;
      if (stroke > 0) this.#run(run, x, y, strokeColor, stroke);
    }
    for (const run of runs) {
      const { size, color, underline, underlineColor } = run.style;
      this.#run(run, x, y, color, 0);
      if (!underline) continue;
      const top = Math.round((y + run.y + size * UNDERLINE) * this.scale) / this.scale;
      const thickness = Math.max(1, Math.round(size * UNDERLINE_THICKNESS * this.scale)) / this.scale;
      this.rectangle(x + run.x, top, run.width, thickness, underlineColor ?? color);
    }
  }

  rectangle(x: number, y: number, width: number, height: number, color: string, alpha = 1): void {
    this.#plainArea([x, y], [x + width, y], [x + width, y + height], [x, y + height], color, alpha);
  }

  polygon(points: readonly number[], fill?: string, line?: string, lineWidth = 1): void {
    const corners: Point[] = [];
    for (let i = 0; i + 1 < points.length; i += 2) corners.push([points[i]!, points[i + 1]!]);
    if (fill) for (const [a, b, c] of triangles(corners)) this.#plainArea(a, b, c, c, fill);
    if (!line) return;
    corners.forEach((corner, index) => {
      const next = corners[(index + 1) % corners.length]!;
      this.#plainArea(...lineBetween(corner, next, lineWidth), line);
    });
  }

  /** The letters of a run, or only their outlines. */
  #run({ text, style, x, y }: PlacedRun, left: number, top: number, color: string, outline: number): void {
    const size = style.size * this.scale;
    const line = outline * this.scale + (style.bold ? size * BOLDER : 0);
    const brush: Brush = { font: fontOf(style.font, size), line, isHollow: outline > 0 };
    const foot = top + y + style.size * BASELINE;
    const ink = readColor(color);
    let at = left + x;
    for (const character of text) {
      const drawn = letterFor(character, style);
      if (!drawn) {
        this.#letter(character, brush, at, foot, ink);
      } else if (drawn.letter.picture && !outline) {
        const { scale, letter } = drawn;
        const { width, height } = drawn.letter.picture;
        const [pictureX, pictureY] = [at + letter.x * scale, top + y + letter.y * scale];
        this.picture(drawn.letter.picture, pictureX, pictureY, width * scale, height * scale);
      }
      at += widthOf(character, style);
    }
  }

  /** Stands on whole pixels of the screen, so that it stays as crisp as it was drawn. */
  #letter(character: string, brush: Brush, x: number, foot: number, ink: number): void {
    const { scale } = this;
    const letter = this.#letters.get(character, brush);
    if (!letter) return;
    const from = Math.round(x * scale) + letter.x;
    const upper = Math.round(foot * scale) + letter.y;
    addArea(
      this.#corners(letter.sheet, letter.colorful ? (ink | 0xffffff) >>> 0 : ink, true),
      [from / scale, (from + letter.width) / scale, letter.left, letter.right],
      [upper / scale, (upper + letter.height) / scale, letter.top, letter.bottom],
    );
  }

  #plainArea(a: Point, b: Point, c: Point, d: Point, color: string, alpha = 1): void {
    const corners = this.#corners(undefined, fade(readColor(color), alpha));
    for (const [x, y] of [a, b, c, d]) corners.push(x, y, 0, 0);
  }

  /** Where to add areas of this look: to the last piece as long as nothing else was drawn in between. */
  #corners(sheet: Sheet | undefined, color: number, crisp = false): number[] {
    const last = this.#pieces.at(-1);
    if (last && last.sheet === sheet && last.color === color && last.crisp === crisp) return last.corners;
    const corners: number[] = [];
    this.#pieces.push({ sheet, color, crisp, corners });
    return corners;
  }
}

function addArea(
  corners: number[],
  [left, right, start, end]: Band,
  [top, bottom, upper, lower]: Band,
): void {
  corners.push(left, top, start, upper, right, top, end, upper);
  corners.push(right, bottom, end, lower, left, bottom, start, lower);
}

/** One direction of a picture: its size in the node, and where it lies in its source. */
interface Extent {
  size: number;
  start: number;
  length: number;
  whole: number;
}
type Edges = readonly [before: number, after: number];

/**
 * Spreads a picture over a length. With a grid its edges keep their size, times `shrink`, and only the middle is
 * stretched; edges that have no room shrink together. What reaches beyond the box is drawn beyond the length.
 */
function bands(
  picture: Extent,
  from: number,
  length: number,
  outset: Edges,
  shrink: number,
  grid?: Edges,
): Band[] {
  const { size, start, whole } = picture;
  const stretch = grid ? shrink : length / size;
  const [before, after] = grid ?? [0, 0];
  const fit = Math.min(shrink, length / (before + after || 1));
  const places = [
    from - outset[0] * stretch,
    from + before * fit,
    from + length - after * fit,
    from + length + outset[1] * stretch,
  ];
  const pixels = picture.length / (size + outset[0] + outset[1]);
  const inPicture = [0, outset[0] + before, outset[0] + size - after, outset[0] + size + outset[1]];
  const at = (index: number): [number, number] => [
    places[index]!,
    (start + inPicture[index]! * pixels) / whole,
  ];
  const cuts = grid ? [0, 1, 2, 3] : [0, 3];
  const result: Band[] = [];
  for (let i = 1; i < cuts.length; i++) {
    const [left, begin] = at(cuts[i - 1]!);
    const [right, end] = at(cuts[i]!);
    if (right > left) result.push([left, right, begin, end]);
  }
  return result;
}
