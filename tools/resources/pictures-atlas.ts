import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import { type Edges, plain, type Recipe } from '#content/pictures/picture';
import { draw, encode, SCALE, type Drawing } from './pictures-draw';

/** The pictures of an atlas, on as many images as they need. */
export interface Atlas {
  /** Frames in texture pixels, `grid` and `outset` in design pixels. */
  description: {
    images: string[];
    scale: number;
    frames: Record<string, Frame>;
  };
  /** In the order of their names in the description. */
  images: Buffer[];
}

interface Place {
  /** Which of the images, when it isn't the first. */
  page?: number;
  x: number;
  y: number;
  w: number;
  h: number;
}

interface Frame extends Place {
  grid?: Edges;
  outset?: Edges;
}

/** How often the outermost pixels are repeated around a frame, so that stretched pictures show no seams. */
const BLEED = 2;
/** Width and height of an image in its own pixels. Screens fetch only those on which they show something. */
const PAGE = 1024;
/** What is always wanted as a whole comes on as few images as old graphics cards can take. */
const LARGEST = 2048;

interface Piece {
  x: number;
  y: number;
  width: number;
  height: number;
  drawing: Drawing;
  isSoft: boolean;
  names: string[];
}

interface Wishes {
  /** All pictures are always wanted together. */
  asWhole?: boolean;
  /** Names of pictures that are wanted together before all others. */
  early?: readonly (readonly string[])[];
}

/** `path` is the first image's; further ones are numbered. */
export async function pack(
  path: string,
  recipes: Record<string, Recipe>,
  { asWhole = false, early = [] }: Wishes = {},
): Promise<Atlas> {
  const pages = grouped(await drawnOnce(recipes), early).flatMap((pieces) =>
    inPages(pieces, asWhole ? LARGEST : PAGE),
  );
  const places = new Map<string, Place>();
  const sheets = pages.map(({ width, height, rects }, page): Drawing => {
    const sheet = { pixels: Buffer.alloc(width * height * 4), width, height };
    for (const { x, y, drawing, names } of rects) {
      copy(drawing, sheet, x, y);
      const place = {
        x: x + BLEED,
        y: y + BLEED,
        w: drawing.width,
        h: drawing.height,
        ...(page && { page }),
      };
      for (const name of names) places.set(name, place);
    }
    return sheet;
  });
  // In the order of the recipes, which is that of playing for animations.
  const frames = Object.entries(recipes).map(([name, { grid, outset }]): [string, Frame] => [
    `${name}.png`,
    { ...places.get(name)!, grid, outset },
  ]);
  return {
    description: {
      images: sheets.map((_, page) => (page ? path.replace(/(?=\.\w+$)/, `-${page + 1}`) : path)),
      scale: SCALE,
      frames: Object.fromEntries(frames),
    },
    images: await Promise.all(
      sheets.map((sheet, page) =>
        encode(
          sheet,
          pages[page]!.rects.some(({ isSoft }) => isSoft),
        ),
      ),
    ),
  };
}

/** Each group of pieces takes the pictures that are named for it, with their further states; the last one the rest. */
function grouped(pieces: readonly Piece[], early: readonly (readonly string[])[]): Piece[][] {
  const groupOf = ({ names }: Piece): number => {
    const group = early.findIndex((group) => names.some((name) => group.includes(plain(name))));
    return group < 0 ? early.length : group;
  };
  const groups: Piece[][] = Array.from({ length: early.length + 1 }, () => []);
  for (const piece of pieces) groups[groupOf(piece)]!.push(piece);
  return groups;
}

type Page = Pick<MaxRectsPacker<Piece>['bins'][number], 'width' | 'height' | 'rects'>;

/**
 * Fills page after page in the order of the recipes, so that new pictures at the end leave the first ones as they are. A
 * picture that is larger than a page has one of its own.
 */
function inPages(pieces: readonly Piece[], size: number): Page[] {
  const rest = [...pieces];
  const pages: Page[] = [];
  while (rest.length > 0) {
    let [fitting, tooMany] = [1, rest.length + 1];
    while (tooMany - fitting > 1) {
      const count = Math.floor((fitting + tooMany) / 2);
      if (packed(rest.slice(0, count), size).length === 1) fitting = count;
      else tooMany = count;
    }
    pages.push(...packed(rest.splice(0, fitting), size));
  }
  return pages;
}

function packed(pieces: Piece[], size: number): Page[] {
  const packer = new MaxRectsPacker<Piece>(size, size, 0, { smart: true, pot: false, square: false });
  packer.addArray(pieces);
  return packer.bins;
}

/** Pictures that look the same share one drawing. */
function drawnOnce(recipes: Record<string, Recipe>): Promise<Piece[]> {
  const names = new Map<string, string[]>();
  for (const [name, recipe] of Object.entries(recipes)) {
    const look = JSON.stringify({ ...recipe, grid: undefined });
    names.set(look, [...(names.get(look) ?? []), name]);
  }
  return Promise.all(
    [...names.values()].map(async (names) => {
      const recipe = recipes[names[0]!]!;
      const drawing = await draw(recipe);
      return {
        x: 0,
        y: 0,
        width: drawing.width + 2 * BLEED,
        height: drawing.height + 2 * BLEED,
        drawing,
        isSoft: recipe.isSoft === true,
        names,
      };
    }),
  );
}

/** Copies a drawing with its outermost pixels repeated on each side. */
function copy(from: Drawing, to: Drawing, left: number, top: number): void {
  for (let y = 0; y < from.height + 2 * BLEED; y++) {
    const row = Math.min(Math.max(y - BLEED, 0), from.height - 1) * from.width * 4;
    const start = ((top + y) * to.width + left) * 4;
    from.pixels.copy(to.pixels, start + BLEED * 4, row, row + from.width * 4);
    for (let edge = 0; edge < BLEED; edge++) {
      from.pixels.copy(to.pixels, start + edge * 4, row, row + 4);
      from.pixels.copy(
        to.pixels,
        start + (BLEED + from.width + edge) * 4,
        row + (from.width - 1) * 4,
        row + from.width * 4,
      );
    }
  }
}
