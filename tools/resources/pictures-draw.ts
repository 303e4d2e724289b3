/*
 * Turns picture recipes into raw pixels and pixels into WebP. A recipe first becomes a complete
 * SVG whose letters and icons are plain paths, which sharp then rasterizes. After that, draw may
 * bend the result into a wave and lay it over a second picture. Shared drawings and the icon set
 * stay in memory for the life of the process.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';
import { materials } from '#content/pictures/look';
import type { Recipe } from '#content/pictures/picture';
import { lettersOf, type Hand } from './letters';
import { root } from './project';

/** Texture pixels for a design pixel. */
export const SCALE = 2;

/**
 * The buffer holds four bytes a pixel, row after row without gaps, so its length is width * height
 * * 4. Width and height count texture pixels, not design pixels.
 */
export interface Drawing {
  pixels: Buffer;
  width: number;
  height: number;
}

/** Draws a recipe with its outset, as rows of red, green, blue and alpha. */
export async function draw(recipe: Recipe): Promise<Drawing> {
  const { below, sway } = recipe;
  // Only the motionless drawing of a swaying recipe is shared; the wave is computed anew for each
  // sway.
  const above = sway === undefined ? await drawSvg(recipe) : swaying(await drawOnce(recipe), sway);
  if (!below) return above;
  const ground = await drawOnce(below);
  const pixels = await sharp(ground.pixels, { raw: rawOf(ground) })
    .composite([{ input: above.pixels, raw: rawOf(above) }])
    .raw()
    .toBuffer();
  // The size is taken from the upper drawing, so both drawings must be equally large.
  return { ...above, pixels };
}

const rawOf = ({ width, height }: Drawing) => ({ width, height, channels: 4 as const });

async function drawSvg(recipe: Recipe): Promise<Drawing> {
  // The alpha channel is forced because rawOf and swaying count on four channels, even for an
  // opaque picture.
  const { data, info } = await sharp(Buffer.from(await svgOf(recipe)))
    .ensureAlpha()
    .raw()
    .toBuffer({ resolveWithObject: true });
  return { pixels: data, width: info.width, height: info.height };
}

const drawings = new Map<string, Promise<Drawing>>();

/** For what many pictures share. */
function drawOnce(recipe: Recipe): Promise<Drawing> {
  // The promise is stored rather than its result, so calls at the same time share one rendering.
  // The key is the SVG text alone: recipes with the same text must also agree in size and outset.
  const drawing = drawings.get(recipe.svg) ?? drawSvg(recipe);
  drawings.set(recipe.svg, drawing);
  return drawing;
}

/** Pushes each row sideways along a wave that grows downwards, lit where the cloth turns to the light. */
function swaying({ pixels, width, height }: Drawing, share: number): Drawing {
  // Starts out as zeros, so the strip that a shifted row leaves free stays transparent.
  const moved = Buffer.alloc(pixels.length);
  for (let y = 0; y < height; y++) {
    // Two full waves fit into the height. The share moves them by up to two half turns, so shares
    // 0 and 1 look the same and the frames between them can loop.
    const wave = ((y / height) * 2 - share) * Math.PI * 2;
    // The upper 15 percent hang still. At y / height = 0.65 the strength is 0.5, which moves a row
    // 200 wide by at most 7 pixels.
    const strength = Math.max(0, y / height - 0.15);
    const shift = Math.round(Math.sin(wave) * strength * width * 0.07);
    // Cosine is the slope of the sine that shifts the rows, so the light follows the folds. It
    // stays between 0.76 and 1.24.
    const light = 1 + Math.cos(wave) * Math.min(strength * 0.6, 0.24);
    // Keeps the source pixel x - shift inside its own row; otherwise pixels of the neighbouring
    // row would come in. A shift of 3 starts at x = 3, a shift of -3 ends 3 before the width.
    for (let x = Math.max(0, shift); x < Math.min(width, width + shift); x++) {
      const [from, to] = [(y * width + x - shift) * 4, (y * width + x) * 4];
      for (let channel = 0; channel < 3; channel++) {
        // A Buffer keeps only the low eight bits of a number, so without the limit a bright pixel
        // would turn dark.
        moved[to + channel] = Math.min(255, pixels[from + channel]! * light);
      }
      moved[to + 3] = pixels[from + 3]!;
    }
  }
  return { pixels: moved, width, height };
}

/** WebP without visible losses. Of all this is the smallest: a PNG takes five times as much. */
export const encode = (drawing: Drawing, isSoft = false): Promise<Buffer> =>
  sharp(drawing.pixels, { raw: rawOf(drawing) })
    .webp({ quality: 80, alphaQuality: isSoft ? 80 : 65, smartSubsample: true, effort: 5 })
    .toBuffer();

/** The whole SVG file of a recipe, with texts and icons turned into paths. */
export async function svgOf(recipe: Recipe): Promise<string> {
  const [top, right, bottom, left] = recipe.outset ?? [0, 0, 0, 0];
  const width = recipe.width + left + right;
  const height = recipe.height + top + bottom;
  // The view box starts at minus the outset, so the recipe's own coordinates still begin at 0,0.
  // An outset of 1, 2, 3, 4 around 6 by 4 gives the view box -4 -1 12 8.
  const size = `width="${width * SCALE}" height="${height * SCALE}" viewBox="${-left} ${-top} ${width} ${height}"`;
  const body = withIcons(await withLetters(recipe.svg));
  return `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" ${size}><defs>${materials}</defs>${body}</svg>`;
}

const elementAttributes = (source: string) =>
  Object.fromEntries([...source.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, name, value]) => [name!, value!]));

const written = (values: Record<string, string>) =>
  Object.entries(values)
    .map(([name, value]) => ` ${name}="${value}"`)
    .join('');

async function withLetters(svg: string): Promise<string> {
  // The group in the pattern makes split keep the matches: even places hold the SVG between them,
  // odd places the letters elements.
  const parts = svg.split(/(<letters [^>]*>[^<]*<\/letters>)/);
  const drawn = parts.map(async (part, index) => {
    if (index % 2 === 0) return part;
    const [, head, text] = /<letters ([^>]*)>([^<]*)</.exec(part)!;
    // Attributes not named here, such as a fill, pass on to the path.
    const { x, y, size, hand = 'brush', down, ...look } = elementAttributes(head!);
    const lines = down ? Array.from(text!) : [text!];
    const d = await outline(lines, hand as Hand, Number(x), Number(y), Number(size));
    return `<path d="${d}"${written(look)}/>`;
  });
  return (await Promise.all(drawn)).join('');
}

/** The brush font lacks some characters: a text with one of them is written in bold letters as a whole. */
async function outline(lines: string[], hand: Hand, x: number, y: number, size: number): Promise<string> {
  const wanted = await lettersOf(hand);
  const complete = lines.every((line) =>
    Array.from(line).every((character) => wanted.characters.has(character)),
  );
  const letters = complete ? wanted : await lettersOf('bold');
  const lineSize = complete ? size : size * 0.86;
  const d = lines
    .map((line, index) => {
      // Measured first, then drawn from minus half the width, so that lines of different widths
      // share one middle.
      const { width } = letters.outline(line, lineSize);
      return letters.outline(line, lineSize, -width / 2, index * lineSize * 1.04).d;
    })
    .join('');
  return moved(d, x, y);
}

/** Moves an outline so that the middle of its ink comes to a point. */
function moved(d: string, x: number, y: number): string {
  // Relies on outlines that write their points as absolute "x,y" pairs. Without any point the
  // middle is NaN, but then there is nothing to replace either.
  const points = [...d.matchAll(/(-?[\d.]+),(-?[\d.]+)/g)];
  const middle = (values: number[]) => (Math.min(...values) + Math.max(...values)) / 2;
  const dx = x - middle(points.map((point) => Number(point[1])));
  const dy = y - middle(points.map((point) => Number(point[2])));
  return d.replace(
    /(-?[\d.]+),(-?[\d.]+)/g,
    (_, px: string, py: string) => `${(Number(px) + dx).toFixed(2)},${(Number(py) + dy).toFixed(2)}`,
  );
}

interface IconSet {
  icons: Record<string, { body: string }>;
}

let iconSet: IconSet | undefined;

function iconBody(name: string): string {
  iconSet ??= JSON.parse(
    readFileSync(join(root, 'node_modules/@iconify-json/game-icons/icons.json'), 'utf8'),
  ) as IconSet;
  const found = iconSet.icons[name];
  if (!found) throw new Error(`The icon set has no "${name}"`);
  // Without its own fill the icon inherits the one of the group around it.
  return found.body.replaceAll(' fill="currentColor"', '');
}

/** Icons are drawn on a square of 512. */
const withIcons = (svg: string): string =>
  svg.replace(/<icon ([^>]*)\/>/g, (_, head: string) => {
    const { name, x, y, size, ...look } = elementAttributes(head);
    const half = Number(size) / 2;
    // Size 64 at 100,100 gives translate(68 68) scale(0.125), so x and y name the middle of the
    // icon.
    const place = `translate(${Number(x) - half} ${Number(y) - half}) scale(${Number(size) / 512})`;
    return `<g transform="${place}"${written(look)}>${iconBody(name!)}</g>`;
  });
