import { fontRevision, plainText, type MeasureText } from '../text';
import { Sheet } from './Sheet';

/** Width and height of a page in pixels. */
const PAGE = 1024;
/** Beyond this many, pages that no text on screen needs are written anew. */
const PAGES = 6;
/** Widths are measured at this size, so that they do not depend on the screen. */
const MEASURED = 100;
/** Characters that bring their own colours. */
const COLORFUL = /\p{Emoji_Presentation}/u;

/** A letter on its page. */
export interface Letter {
  sheet: Sheet;
  /** From the writing position on the baseline to the upper left corner, and the size, in pixels of the screen. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** Place on the page, from 0 to 1. */
  left: number;
  top: number;
  right: number;
  bottom: number;
  colorful: boolean;
}

/** Copies rows of a canvas to the same place on a sheet. */
export type Upload = (sheet: Sheet, canvas: HTMLCanvasElement, top: number, rows: number) => void;

/** Letters that differ in this are drawn apart. */
export interface Brush {
  font: string;
  /** Width of the line around the letter; 0 for none. */
  line: number;
  /** Whether only that line is drawn. */
  isHollow: boolean;
}

interface Page {
  size: number;
  sheet: Sheet;
  pen: CanvasRenderingContext2D;
  /** Where the next letter goes, and how high the row is by now. */
  x: number;
  y: number;
  row: number;
  /** The part with new letters. */
  changedFrom: number;
  changedTo: number;
}

/**
 * Draws each letter once, in white, onto pages that all texts share; the colour is added when it is shown. So a screen
 * full of texts needs one or two textures, and a text that changes costs nothing unless it brings a new letter.
 */
export class Letters {
  #pages: Page[] = [];
  #letters = new Map<string, Letter | undefined>();
  #widths = new Map<string, number>();
  #ruler = penOf(document.createElement('canvas'));
  #fonts = -1;

  /** Width of a character, for layouts and for drawing alike. */
  readonly measure: MeasureText = (character, style) => {
    if (this.#fonts !== fontRevision()) this.clear();
    const key = `${character}${style.font}`;
    let width = this.#widths.get(key);
    if (width === undefined) {
      this.#ruler.font = fontOf(style.font, MEASURED);
      width = this.#ruler.measureText(character).width / MEASURED;
      this.#widths.set(key, width);
    }
    return width * style.size;
  };

  /** None for a blank. */
  get(character: string, brush: Brush): Letter | undefined {
    const key = `${character}${brush.font}${brush.line}${brush.isHollow}`;
    if (!this.#letters.has(key)) this.#letters.set(key, this.#write(character, brush));
    return this.#letters.get(key);
  }

  /** Hands new letters to the graphics card. */
  upload(upload: Upload): void {
    for (const page of this.#pages) {
      const { size, pen, sheet, changedFrom, changedTo } = page;
      if (changedTo <= changedFrom) continue;
      // Read back by code, letters would be mere noise in browsers that hide who the player is.
      upload(sheet, pen.canvas, changedFrom, changedTo - changedFrom);
      page.changedFrom = size;
      page.changedTo = 0;
    }
  }

  /** Forgets everything, because fonts or the screen have changed. */
  clear(): void {
    this.#fonts = fontRevision();
    for (const page of this.#pages) page.sheet.free();
    this.#pages = [];
    this.#letters.clear();
    this.#widths.clear();
  }

  #write(character: string, { font, line, isHollow }: Brush): Letter | undefined {
    this.#ruler.font = font;
    const box = this.#ruler.measureText(character);
    const edge = line / 2 + 1;
    const x = Math.floor(-box.actualBoundingBoxLeft - edge);
    const y = Math.floor(-box.actualBoundingBoxAscent - edge);
    const width = Math.ceil(box.actualBoundingBoxRight + edge) - x;
    const height = Math.ceil(box.actualBoundingBoxDescent + edge) - y;
    if (box.actualBoundingBoxRight + box.actualBoundingBoxLeft <= 0) return undefined;

    const page = this.#pageFor(width, height);
    const { pen, size, sheet } = page;
    pen.font = font;
    pen.lineWidth = line;
    if (line) pen.strokeText(character, page.x - x, page.y - y);
    if (!isHollow) pen.fillText(character, page.x - x, page.y - y);
    const letter: Letter = {
      sheet,
      x,
      y,
      width,
      height,
      left: page.x / size,
      top: page.y / size,
      right: (page.x + width) / size,
      bottom: (page.y + height) / size,
      colorful: COLORFUL.test(character),
    };
    page.x += width;
    page.row = Math.max(page.row, height);
    page.changedFrom = Math.min(page.changedFrom, page.y);
    page.changedTo = Math.max(page.changedTo, page.y + height);
    return letter;
  }

  /** A page whose writing position has room for a letter of this size. */
  #pageFor(width: number, height: number): Page {
    const newest = Math.max(0, ...this.#pages.map(({ sheet }) => sheet.seen));
    let page = this.#pages.at(-1);
    if (page && page.x + width > page.size) {
      page.x = 0;
      page.y += page.row;
      page.row = 0;
    }
    if (!page || page.y + height > page.size || page.x + width > page.size) {
      if (this.#pages.length >= PAGES) this.#dropUnseen(newest);
      page = newPage(Math.max(PAGE, width, height));
      this.#pages.push(page);
    }
    page.sheet.seen = Math.max(page.sheet.seen, newest);
    return page;
  }

  /** Throws away the page that was not seen for the longest time; one on screen stays. */
  #dropUnseen(newest: number): void {
    const oldest = this.#pages.reduce((a, b) => (b.sheet.seen < a.sheet.seen ? b : a));
    if (oldest.sheet.seen >= newest - 1) return;
    this.#pages.splice(this.#pages.indexOf(oldest), 1);
    for (const [key, letter] of this.#letters) if (letter?.sheet === oldest.sheet) this.#letters.delete(key);
    oldest.sheet.free();
  }
}

/** A font as the page's canvas wants it. */
export const fontOf = (font: string, pixels: number): string =>
  `${pixels}px "${font}", "${plainText.font}", sans-serif`;

function newPage(size: number): Page {
  const canvas = document.createElement('canvas');
  canvas.width = size;
  canvas.height = size;
  const sheet = new Sheet(size);
  return { size, pen: penOf(canvas), sheet, x: 0, y: 0, row: 0, changedFrom: size, changedTo: 0 };
}

function penOf(canvas: HTMLCanvasElement): CanvasRenderingContext2D {
  // Kept in memory: letters are drawn one by one, and fetched by the graphics card again and again.
  const pen = canvas.getContext('2d', { willReadFrequently: true })!;
  pen.fillStyle = '#ffffff';
  pen.strokeStyle = '#ffffff';
  pen.lineJoin = 'round';
  return pen;
}
