import type { Picture } from './Picture';

export interface TextStyle {
  font: string;
  size: number;
  bold: boolean;
  color: string;
  /** Width of the line drawn around the letters, half of which lies outside of them; 0 for none. */
  stroke: number;
  strokeColor: string;
  underline: boolean;
  underlineColor: string | undefined;
}

export interface TextRun {
  text: string;
  style: TextStyle;
}

/** A piece of one line in one style; `y` is the top of its line box. */
export interface PlacedRun extends TextRun {
  x: number;
  y: number;
  width: number;
}

export interface TextLayout {
  width: number;
  height: number;
  runs: PlacedRun[];
}

interface TextBox {
  /** Room for a line; lines are cut only when `wrap` is on. */
  width?: number | undefined;
  wrap?: boolean;
  align?: 'left' | 'center' | 'right';
  /** Extra room between lines. */
  leading?: number;
}

export const plainText: TextStyle = {
  font: 'py',
  size: 20,
  bold: false,
  color: '#000000',
  stroke: 0,
  strokeColor: '#000000',
  underline: false,
  underlineColor: undefined,
};

/** A line box is this much higher than its letters. */
export const LINE_HEIGHT = 1.3;
/** From the top of a line box to the feet of its letters, as a share of the text size. */
export const BASELINE = 1.03;

/** Widths of characters; the page measures real fonts, everything else takes a full square for each Chinese one. */
export type MeasureText = (character: string, style: TextStyle) => number;

const WIDE = /[\u2e80-\uffef]/;
const measureBySquares: MeasureText = (character, style) =>
  WIDE.test(character) ? style.size : style.size * 0.55;

let measure: MeasureText = measureBySquares;
let revision = 0;
export function setMeasureText(by: MeasureText): void {
  measure = by;
  revision += 1;
}

/** Grows whenever widths may have changed, so that kept layouts can tell that they are out of date. */
export const fontRevision = (): number => revision;

/** A character that is drawn as a picture. Its numbers are pixels at the size that the font was made for. */
export interface Letter {
  /** None for a blank. */
  picture?: Picture;
  /** Where the picture stands in the letter's own place: from its left edge and from the top of the line. */
  x: number;
  y: number;
  advance: number;
}

interface FontFace {
  /** Characters that the font has; undefined for a font that has a fallback for all others. */
  characters?: ReadonlySet<string>;
  /** The font that shows a text as a whole when one of its characters is missing here. */
  fallback?: string;
  /** The characters of a font made of pictures, and the text size it was made for. */
  letters?: ReadonlyMap<string, Letter>;
  size?: number;
}

const faces = new Map<string, FontFace>();
export function registerFont(name: string, face: FontFace): void {
  faces.set(name, face);
  revision += 1;
}

/** The picture of a character in this style with the scale it is shown at; none in a font that is no picture font. */
export function letterFor(
  character: string,
  style: TextStyle,
): { letter: Letter; scale: number } | undefined {
  const face = faces.get(style.font);
  const letter = face?.letters?.get(character);
  return letter && { letter, scale: style.size / (face?.size ?? style.size) };
}

/** The font that can show the whole text, so that one name never mixes two hands. */
function fontFor(text: string, font: string): string {
  const face = faces.get(font);
  if (!face?.characters || !face.fallback) return font;
  for (const character of text) if (character > ' ' && !face.characters.has(character)) return face.fallback;
  return font;
}

/** How far the next character stands to the right. */
export function widthOf(character: string, style: TextStyle): number {
  const shown = letterFor(character, style);
  return shown ? shown.letter.advance * shown.scale : measure(character, style);
}

const KEEP_WITH_PREVIOUS = /[，。！？、；：）》」』”’…,.!?;:)\]}%]/;
/** Differences in length that nobody sees. */
const EVEN = 8;
const WORD = /[\w'+-]/;

interface Glyph {
  character: string;
  style: TextStyle;
  width: number;
}

/** Breaks runs into lines and places them. Chinese text breaks anywhere but before closing marks, words stay whole. */
export function layoutText(runs: readonly TextRun[], box: TextBox = {}): TextLayout {
  const { width: room, wrap = false, align = 'left', leading = 0 } = box;
  const breakUp = align === 'center' ? breakEvenly : breakLines;
  const lines = breakUp(glyphsOf(runs), wrap && room !== undefined ? room : Number.POSITIVE_INFINITY);
  const widths = lines.map((line) => line.reduce((sum, glyph) => sum + glyph.width, 0));
  const width = Math.max(0, ...widths);
  const layout: TextLayout = { width, height: 0, runs: [] };
  const space = Math.max(room ?? width, 0);
  let lineSize = runs[0]?.style.size ?? 0;
  lines.forEach((line, index) => {
    lineSize = line.reduce((size, glyph) => Math.max(size, glyph.style.size), 0) || lineSize;
    const height = lineSize * LINE_HEIGHT;
    const free = space - widths[index]!;
    let x = align === 'left' ? 0 : align === 'right' ? free : free / 2;
    for (const glyph of line) {
      const last = layout.runs.at(-1);
      const y = layout.height + (lineSize - glyph.style.size) * BASELINE;
      if (last && last.style === glyph.style && last.y === y && line[0] !== glyph) {
        last.text += glyph.character;
        last.width += glyph.width;
      } else {
        layout.runs.push({ text: glyph.character, style: glyph.style, x, y, width: glyph.width });
      }
      x += glyph.width;
    }
    layout.height += height + (index < lines.length - 1 ? leading : 0);
  });
  return layout;
}

function glyphsOf(runs: readonly TextRun[]): Glyph[] {
  return runs.flatMap(({ text, style }) => {
    const font = fontFor(text, style.font);
    const used = font === style.font ? style : { ...style, font };
    return Array.from(text, (character) => ({
      character,
      style: used,
      width: character === '\n' ? 0 : widthOf(character, used),
    }));
  });
}

/** Centred lines are about equally long, so that no character stands alone on the last one. */
function breakEvenly(glyphs: readonly Glyph[], room: number): Glyph[][] {
  let lines = breakLines(glyphs, room);
  if (lines.length === 1 || room === Number.POSITIVE_INFINITY) return lines;
  let [tooNarrow, width] = [longestWord(glyphs), room];
  while (width - tooNarrow > EVEN) {
    const middle = (tooNarrow + width) / 2;
    const narrower = breakLines(glyphs, middle);
    if (narrower.length > lines.length) tooNarrow = middle;
    else [lines, width] = [narrower, middle];
  }
  return lines;
}

function longestWord(glyphs: readonly Glyph[]): number {
  let [longest, current] = [0, 0];
  for (const { character, width } of glyphs) {
    current = WORD.test(character) ? current + width : 0;
    longest = Math.max(longest, current);
  }
  return longest;
}

function breakLines(glyphs: readonly Glyph[], room: number): Glyph[][] {
  const lines: Glyph[][] = [[]];
  let used = 0;
  for (const glyph of glyphs) {
    let line = lines.at(-1)!;
    if (glyph.character === '\n') {
      lines.push([]);
      used = 0;
      continue;
    }
    if (used + glyph.width > room + 0.01 && line.length) {
      const start = breakBefore(line, glyph);
      const rest = line.splice(start);
      line = rest;
      lines.push(line);
      used = rest.reduce((sum, g) => sum + g.width, 0);
      if (glyph.character === ' ' && line.length === 0) continue;
    }
    line.push(glyph);
    used += glyph.width;
  }
  return lines;
}

/** Where the full line ends so that `next` may follow; the whole line when nothing better is found. */
function breakBefore(line: readonly Glyph[], next: Glyph): number {
  const fits = (at: number): boolean => {
    const before = line[at - 1]!.character;
    const after = at < line.length ? line[at]!.character : next.character;
    return !KEEP_WITH_PREVIOUS.test(after) && !(WORD.test(before) && WORD.test(after));
  };
  for (let at = line.length; at > 0; at--) if (fits(at)) return at;
  return line.length;
}
