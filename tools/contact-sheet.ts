/*
 * Draws the chosen recipes and lays them out in rows, each with its name below, then writes one
 * PNG with the same layout on a dark ground at the left and a light one at the right. Layout is
 * reckoned in unscaled units and multiplied by SCALE when a picture is placed. Pictures with a
 * grid are shown a second time, enlarged by the same rule of fixed corners that the grid
 * describes. The arguments are checked at the end of the file, before any recipe is read.
 */
import sharp, { type OverlayOptions } from 'sharp';
import { plate, written } from '#content/pictures/look';
import type { Edges, Recipe } from '#content/pictures/picture';
import { draw, SCALE, svgOf, type Drawing } from './resources/pictures-draw';
import { atlasNames, looseNames, readRecipes } from './resources/pictures';

// Shows every picture of an atlas on ink and on paper, stretched ones in two sizes:
//   npx tsx tools/contact-sheet.ts FILE.png [ATLAS] [FIRST LETTERS OF NAMES]

const WIDTH = 780;
const GAP = 24;

/**
 * Places are in pixels of the finished sheet and may be fractions until they are rounded for
 * compositing.
 */
interface Placed {
  input: Buffer;
  left: number;
  top: number;
}

async function sheet(pictures: [string, Recipe][], target: string): Promise<void> {
  const placed: Placed[] = [];
  let x = GAP;
  let y = GAP;
  let rowHeight = 0;
  for (const [name, recipe] of pictures) {
    const drawing = await draw(recipe);
    for (const [width, height] of shownSizes(recipe)) {
      // With a gap of 24 on both sides, a picture up to 732 wide fits into an empty row of 780.
      if (x + width + GAP > WIDTH) {
        x = GAP;
        // The wider gap of 38.4 holds the caption, which takes 4 + 14 = 18 below the picture.
        y += rowHeight + GAP * 1.6;
        rowHeight = 0;
      }
      // The outset, given as top, right, bottom, left, is what is drawn beyond the picture's own
      // box. Moving the image back by it puts the box itself at x and y, so boxes line up whatever
      // their outsets.
      const [top, , , left] = recipe.outset ?? [0, 0, 0, 0];
      placed.push({
        input: await stretched(drawing, recipe, width, height),
        left: (x - left) * SCALE,
        top: (y - top) * SCALE,
      });
      placed.push({
        input: await caption(name, width),
        left: x * SCALE,
        top: (y + height + 4) * SCALE,
      });
      // Captions are 20 wider than the picture, or than 60 if it is narrower, so the gap of 24
      // still keeps neighbours apart.
      x += Math.max(width, 60) + GAP;
      rowHeight = Math.max(rowHeight, height);
    }
  }
  const height = Math.ceil(y + rowHeight + GAP * 2);
  const grounds = ['#211911', '#ead9b2'].map((color) =>
    sharp({ create: { width: WIDTH * SCALE, height: height * SCALE, channels: 3, background: color } })
      .composite(
        placed.map((one): OverlayOptions => ({
          ...one,
          left: Math.round(one.left),
          top: Math.round(one.top),
        })),
      )
      .png()
      .toBuffer(),
  );
  const [onInk, onPaper] = await Promise.all(grounds);
  await sharp({
    create: { width: WIDTH * SCALE * 2, height: height * SCALE, channels: 3, background: '#000' },
  })
    .composite([
      { input: onInk!, left: 0, top: 0 },
      { input: onPaper!, left: WIDTH * SCALE, top: 0 },
    ])
    .png()
    .toFile(target);
}

/**
 * A picture of 100 × 40 with a grid is also shown at 170 × 50; without a grid it keeps its one
 * size.
 */
const shownSizes = ({ width, height, grid }: Recipe): [number, number][] =>
  grid
    ? [
        [width, height],
        [Math.round(width * 1.7), Math.round(height * 1.25)],
      ]
    : [[width, height]];

async function caption(text: string, width: number): Promise<Buffer> {
  const box = { width: Math.max(width, 60) + 20, height: 14 };
  const svg =
    plate(box.width, box.height, 0, 3, { fill: '#000', opacity: 0.35 }) +
    written(text, box.width / 2, 7, 10, { hand: 'text', fill: '#fff' });
  return Buffer.from(await svgOf({ ...box, svg }));
}

/** Stretches a picture as the game does: corners stay, edges grow one way, the middle both ways. */
function stretched(drawing: Drawing, recipe: Recipe, width: number, height: number): Promise<Buffer> {
  const [top, right, bottom, left] = recipe.outset ?? [0, 0, 0, 0];
  const grid: Edges = recipe.grid ?? [0, 0, 0, 0];
  const wide = (width + left + right) * SCALE;
  const high = (height + top + bottom) * SCALE;
  // Grid edges are measured from the box, but the drawing begins at the outset, so the fixed
  // border on each side is the sum of both.
  const columns = samples(drawing.width, wide, (grid[3] + left) * SCALE, (grid[1] + right) * SCALE);
  const rows = samples(drawing.height, high, (grid[0] + top) * SCALE, (grid[2] + bottom) * SCALE);
  const pixels = Buffer.alloc(wide * high * 4);
  const at = (x: number, y: number, channel: number) =>
    drawing.pixels[(y * drawing.width + x) * 4 + channel]!;
  let index = 0;
  for (const row of rows) {
    for (const column of columns) {
      for (let channel = 0; channel < 4; channel++) {
        // Mixes four source pixels, first across in the upper and lower row, then down between the
        // two. Storing the result in the buffer cuts off its fraction.
        const upper =
          at(column.from, row.from, channel) * (1 - column.part) +
          at(column.to, row.from, channel) * column.part;
        const lower =
          at(column.from, row.to, channel) * (1 - column.part) + at(column.to, row.to, channel) * column.part;
        pixels[index++] = upper * (1 - row.part) + lower * row.part;
      }
    }
  }
  return sharp(pixels, { raw: { width: wide, height: high, channels: 4 } })
    .png()
    .toBuffer();
}

/** For each target pixel the two source pixels between which it lies, and how near to the second. */
function samples(source: number, target: number, first: number, last: number) {
  // Just the middle part is scaled. From 10 to 20 pixels with borders of 2, stretch is 6 / 16 =
  // 0.375: target pixel 10 has its centre at 10.5, which falls on 2 + 8.5 × 0.375 = 5.1875 in the
  // source, so it lies between pixels 4 and 5 with a part of 0.6875.
  const stretch = (source - first - last) / (target - first - last);
  return Array.from({ length: target }, (_, index) => {
    const middle = index + 0.5;
    const place =
      middle < first
        ? middle
        : middle > target - last
          ? middle - target + source
          : first + (middle - first) * stretch;
    // Pixel centres lie at halves, hence the 0.5. The limits make the outermost pixels repeat
    // instead of reading beyond the drawing.
    const from = Math.min(Math.max(Math.floor(place - 0.5), 0), source - 1);
    return { from, to: Math.min(from + 1, source - 1), part: Math.min(Math.max(place - 0.5 - from, 0), 1) };
  });
}

const folders = [...atlasNames, ...looseNames];
const [file, atlas = 'images/Common', start = ''] = process.argv.slice(2);
// A missing target or an unknown atlas prints the accepted names and ends with code 1, before
// anything is drawn.
if (!file || !folders.includes(atlas)) {
  console.error(`Usage: contact-sheet.ts FILE.png [${folders.join('|')}] [START OF NAMES]`);
  process.exit(1);
}
const recipes = Object.entries(await readRecipes(atlas)).filter(([name]) => name.startsWith(start));
await sheet(recipes, file);
