import sharp from 'sharp';
import { expect, test } from 'vitest';
import type { Recipe } from '#content/pictures/picture';
import { pack } from './pictures-atlas';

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

  const { data, info } = await sharp(atlas.image).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  Object.values(frames).forEach(({ x, y, w, h }, index) => {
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
  const { grid, ...place } = frames['button.png']!;
  expect(grid).toEqual([1, 1, 1, 1]);
  expect(frames['again.png']).toEqual(place);
  expect(frames['glowing.png']).toMatchObject({ w: 24, h: 16 });
});
