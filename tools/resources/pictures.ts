import { atlases } from '#content/pictures/index';
import type { Recipe } from '#content/pictures/picture';
import { pack } from './pictures-atlas';
import { eachOf, type Step } from './step';

/** Draws all pictures and packs them into atlases. */
export const pictures: Step = {
  name: 'pictures',
  inputs: ['tools/resources/pictures.ts', 'content/pictures'],
  run: (output) =>
    eachOf(Object.entries<Record<string, Recipe>>(atlases), async ([name, recipes]) => {
      const image = `res/atlas/images/${name}.png`;
      const atlas = await pack(image, recipes);
      output.write(image, atlas.image.bytes, atlas.image.extension);
      output.write(`res/atlas/images/${name}.atlas`, JSON.stringify(atlas.description));
    }),
};
