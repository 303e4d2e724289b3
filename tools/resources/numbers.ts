/*
 * Draws one row of digits and signs in several palettes and writes, for each, a picture and the
 * description that tells where every character lies in it. The letters are placed once, and both
 * outputs use the same positions and width, so they can't drift apart.
 */
import sharp from 'sharp';
import { lettersOf, type Outline } from './letters';
import type { Step } from './step';

/**
 * Cells follow this order from left to right. Each character must be in the bold font, or
 * `outline` throws.
 */
const LETTERS = '0123456789+-';

/** The size that a letter is drawn at, and the room around it for outline and shadow. */
const SIZE = 64;
/**
 * Just enough for the shadow: its stroke of 12 reaches 6 beyond the shape, and it lies 4 lower,
 * which makes 10 below.
 */
const MARGIN = 10;
/**
 * Sideways shift per pixel of height: 64 pixels up, a letter has moved 7.68 to the right.
 */
const SLANT = 0.12;
/** Keeps the outline of a letter off the one before. */
const SPACING = 3;
const HEIGHT = SIZE * 1.1 + MARGIN * 2;
const BASELINE = MARGIN + SIZE * 0.92;

/** Numbers that rise from a fight: light on the upper edge, deep in the lower half, in a dark outline. */
const colors = {
  greennumfont: ['#f4ffd9', '#9be07a', '#3f9a4d', '#1d5a33', '#0d2a18'],
  rednumfont: ['#ffe9c9', '#ff8a5c', '#d8321d', '#8e1410', '#35070a'],
  yellownumfont: ['#fffbe0', '#ffe07a', '#f0a52c', '#a85a10', '#3b1a06'],
} as const;

interface Letter extends Outline {
  character: string;
  /** Where its cell begins in the picture. */
  left: number;
}

export const numbers: Step = {
  name: 'numbers',
  inputs: ['tools/resources/numbers.ts'],
  async run(output) {
    const letters = await placedLetters();
    const last = letters.at(-1)!;
    const width = Math.ceil(last.left + cellWidth(last));
    for (const [name, palette] of Object.entries(colors)) {
      const picture = sharp(Buffer.from(drawing(letters, palette, width)));
      // The name ends in .png, as the description expects, while the bytes are WebP.
      output.write(
        `bitmapFont/${name}.png`,
        await picture.webp({ quality: 80, alphaQuality: 65, smartSubsample: true }).toBuffer(),
        'webp',
      );
      output.write(`bitmapFont/${name}.fnt`, description(name, letters, width));
    }
  },
};

/**
 * Rounded up so that all cells begin on whole pixels: a letter 36 wide takes 36 + 20 + 7.68, so
 * 64.
 */
const cellWidth = ({ width }: Outline): number => Math.ceil(width + MARGIN * 2 + SIZE * SLANT);

async function placedLetters(): Promise<Letter[]> {
  const bold = await lettersOf('bold');
  let left = 0;
  return Array.from(LETTERS, (character) => {
    const { width } = bold.outline(character, SIZE);
    // `d` already holds coordinates within the whole picture, while `width` is the letter's own,
    // without margins.
    const letter = { character, left, ...bold.outline(character, SIZE, left + MARGIN, BASELINE) };
    left += cellWidth({ d: '', width });
    return letter;
  });
}

function drawing(
  letters: readonly Letter[],
  [light, bright, plain, deep, dark]: readonly string[],
  width: number,
): string {
  // The transform reads from right to left: move the letter's origin to zero, lean it, move it
  // back. Leaning about the picture's upper edge would push the letters sideways off their cells.
  const paths = (look: string, dy = 0) =>
    letters
      .map(({ d, left }) => {
        // Each letter leans on its own baseline.
        const lean = `translate(${left + MARGIN},${BASELINE + dy}) skewX(${(-Math.atan(SLANT) * 180) / Math.PI}) translate(${-left - MARGIN},${-BASELINE})`;
        return `<path d="${d}" transform="${lean}" ${look}/>`;
      })
      .join('');
  // Later paths cover earlier ones: shadow, dark outline, light rim, then the fill. The gradient
  // is measured in the picture and not per shape, so "-" gets only the colours of its height.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${Math.ceil(HEIGHT)}">
    <defs><linearGradient id="fill" gradientUnits="userSpaceOnUse" x1="0" y1="${BASELINE - SIZE * 0.76}" x2="0" y2="${BASELINE}">
      <stop offset="0" stop-color="${light}"/><stop offset="0.35" stop-color="${bright}"/>
      <stop offset="0.55" stop-color="${plain}"/><stop offset="1" stop-color="${deep}"/></linearGradient></defs>
    ${paths(`fill="${dark}" stroke="${dark}" stroke-width="12" stroke-linejoin="round" opacity="0.45"`, 4)}
    ${paths(`fill="${dark}" stroke="${dark}" stroke-width="10" stroke-linejoin="round"`)}
    ${paths(`fill="${bright}" stroke="${light}" stroke-width="3" stroke-linejoin="round"`)}
    ${paths('fill="url(#fill)"')}
  </svg>`;
}

function description(name: string, letters: readonly Letter[], width: number): string {
  const height = Math.ceil(HEIGHT);
  const chars = letters.map((letter) => {
    const place = `x="${letter.left}" y="0" width="${cellWidth(letter)}" height="${height}"`;
    // Negative offsets take the margin back, and the advance leaves it out: a width of 36.4
    // advances by 39, so neighbouring cells overlap but the letters don't.
    const offset = `xoffset="${-MARGIN}" yoffset="${-MARGIN}" xadvance="${Math.round(letter.width) + SPACING}"`;
    return `<char id="${letter.character.codePointAt(0)}" ${place} ${offset} page="0" chnl="15"/>`;
  });
  return `<?xml version="1.0"?>
<font>
<info face="${name}" size="${SIZE}"/>
<common lineHeight="${Math.round(SIZE * 1.1)}" base="${Math.round(SIZE * 0.92)}" scaleW="${width}" scaleH="${height}" pages="1"/>
<pages><page id="0" file="${name}.png"/></pages>
<chars count="${chars.length}">
${chars.join('\n')}
</chars>
</font>`;
}
