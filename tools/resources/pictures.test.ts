/*
 * Packs small recipes of one colour each and checks the result from outside, through the frames in
 * the description and the pixels of the finished images. The colour tells which picture lies at a
 * place.
 */
import sharp from 'sharp';
import { expect, test } from 'vitest';
import type { Recipe } from '#content/pictures/picture';
import { pack } from './pictures-atlas';

/**
 * The rectangle reaches far beyond the picture, so an outset is filled with colour too. Fields in
 * more replace the usual ones.
 */
const square = (color: string, more: Partial<Recipe> = {}): Recipe => ({
  width: 6,
  height: 4,
  svg: `<rect x="-10" y="-10" width="40" height="40" fill="${color}"/>`,
  ...more,
});

test('an atlas shows each picture at its place, in the order of the recipes, without seams at the edges', async () => {
  const greys = Array.from({ length: 12 }, (_, index) => index * 20);
  const recipes = Object.fromEntries(
    greys.map((grey, index) => [
      `picture${index}`,
      square(`rgb(${grey},${grey},${grey})`, { height: 4 + ((index * 5) % 7) }),
    ]),
  );
  const atlas = await pack('image.png', recipes);
  const { frames } = atlas.description;
  expect(Object.keys(frames)).toEqual(greys.map((_, index) => `picture${index}.png`));

  const { data, info } = await sharp(atlas.images[0])
    .ensureAlpha()
    .raw()
    .toBuffer({ resolveWithObject: true });
  Object.values(frames).forEach(({ x, y, w, h }, index) => {
    // These two pixels lie just outside opposite corners of the frame and must still carry its
    // colour. The greys are 20 apart, so a difference below 10 fits one picture only.
    for (const [column, row] of [
      [x - 1, y - 1],
      [x + w, y + h],
    ] as const) {
      const pixel = (row * info.width + column) * 4;
      expect(Math.abs(data[pixel]! - greys[index]!)).toBeLessThan(10);
      expect(data[pixel + 3]).toBe(255);
    }
  });
});

test('pictures that look the same share a place, but not their grids; an outset makes a larger drawing', async () => {
  const { frames } = (
    await pack('image.png', {
      button: square('#ff0000', { grid: [1, 1, 1, 1] }),
      again: square('#ff0000'),
      glowing: square('#ff0000', { outset: [1, 2, 3, 4] }),
    })
  ).description;
  // The grid is taken out first, because the twin without a grid must equal the rest.
  const { grid, ...place } = frames['button.png']!;
  expect(grid).toEqual([1, 1, 1, 1]);
  expect(frames['again.png']).toEqual(place);
  // The width is (6 + 2 + 4) * 2 = 24 and the height (4 + 1 + 3) * 2 = 16.
  expect(frames['glowing.png']).toMatchObject({ w: 24, h: 16 });
});

test('an atlas that is full goes on on further images', async () => {
  const large = (color: string): Recipe => ({
    width: 700,
    height: 900,
    svg: `<rect width="700" height="900" fill="${color}"/>`,
  });
  const { description, images } = await pack('atlas/Big.png', {
    red: large('#ff0000'),
    blue: large('#0000ff'),
  });
  expect(description.images).toEqual(['atlas/Big.png', 'atlas/Big-2.png']);

  // A frame may leave out its page, which then means the first image.
  const colors = Object.entries(description.frames).map(async ([name, { x, y, page = 0 }]) => {
    const { data } = await sharp(images[page])
      .ensureAlpha()
      .raw()
      .extract({ left: x, top: y, width: 1, height: 1 })
      .toBuffer({ resolveWithObject: true });
    // Thresholds instead of exact values leave room for lossy compression.
    return [name, data[0]! > 200, data[2]! > 200];
  });
  expect(await Promise.all(colors)).toEqual([
    ['red.png', true, false],
    ['blue.png', false, true],
  ]);
});

test('what early screens show lies apart from everything else, in all its states', async () => {
  // The pressed button is not in the early lists, yet must lie beside its button. The logo comes
  // first because its list does, although its recipe is the last.
  const { frames } = (
    await pack(
      'image.png',
      {
        later: square('#ff0000'),
        button: square('#00ff00'),
        button_pressed: square('#0000ff'),
        logo: square('#ffffff'),
      },
      { early: [['logo'], ['button']] },
    )
  ).description;
  const pages = Object.entries(frames).map(([name, { page = 0 }]) => [name, page]);
  expect(Object.fromEntries(pages)).toEqual({
    'logo.png': 0,
    'button.png': 1,
    'button_pressed.png': 1,
    'later.png': 2,
  });
});
