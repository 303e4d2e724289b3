import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import fontverter from 'fontverter';
import { Blob, Face, Font } from 'harfbuzzjs';
import { root } from './project';

/** The game's three hands: text, bold text, and brush script for names and titles. */
export type Hand = 'text' | 'bold' | 'brush';

// WOFF and not WOFF2, whose decoder mixes up fonts that are opened at the same time.
const files: Record<Hand, string> = {
  text: 'noto-sans-sc/files/noto-sans-sc-chinese-simplified-400-normal.woff',
  bold: 'noto-sans-sc/files/noto-sans-sc-chinese-simplified-700-normal.woff',
  brush: 'ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff',
};

export const readFont = (hand: Hand): Buffer =>
  readFileSync(join(root, 'node_modules/@fontsource', files[hand]));

/** A text as an outline: the data of an SVG path, and how wide it runs. */
export interface Outline {
  d: string;
  width: number;
}

/** The letters of a hand as shapes, so that pictures look the same on a machine without any fonts. */
export interface Letters {
  characters: ReadonlySet<string>;
  /** Draws from `x` along the baseline `y`; `spacing` is extra room after each letter. */
  outline(text: string, size: number, x?: number, y?: number, spacing?: number): Outline;
}

const opened = new Map<Hand, Promise<Letters>>();

export function lettersOf(hand: Hand): Promise<Letters> {
  const letters = opened.get(hand) ?? open(hand);
  opened.set(hand, letters);
  return letters;
}

async function open(hand: Hand): Promise<Letters> {
  const data = await fontverter.convert(readFont(hand), 'sfnt');
  const face = new Face(new Blob(new Uint8Array(data).buffer));
  const font = new Font(face);
  const characters = new Set(Array.from(face.collectUnicodes(), (code) => String.fromCodePoint(code)));
  return {
    characters,
    outline(text, size, x = 0, y = 0, spacing = 0) {
      const scale = size / face.upem;
      let d = '';
      let right = x;
      for (const character of text) {
        if (!characters.has(character)) throw new Error(`The ${hand} font has no "${character}"`);
        const glyph = font.nominalGlyph(character.codePointAt(0)!)!;
        d += placed(font.glyphToPath(glyph), scale, right, y);
        right += font.glyphHAdvance(glyph) * scale + spacing;
      }
      return { d, width: right - x - (text ? spacing : 0) };
    },
  };
}

/** Fonts count upwards from the baseline in their own units, pictures downwards in pixels. */
const placed = (path: string, scale: number, x: number, y: number): string =>
  path.replace(
    /(-?[\d.]+),(-?[\d.]+)/g,
    (_, px: string, py: string) =>
      `${(x + Number(px) * scale).toFixed(2)},${(y - Number(py) * scale).toFixed(2)}`,
  );
