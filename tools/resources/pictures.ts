import { createHash } from 'node:crypto';
import { basename } from 'node:path';
import type { Recipes } from '#content/pictures/picture';
import { filesIn } from './inputs';
import { pack } from './pictures-atlas';
import { readDefault, root } from './project';
import type { Output, Step } from './step';

const folder = 'content/pictures';

export const atlasNames = filesIn(root, `${folder}/atlases`).map((file) => basename(file, '.ts'));

export const readAtlas = (name: string) => readDefault<Recipes>(`${folder}/atlases/${name}.ts`);

/** All pictures of the game. Each atlas is drawn again only when one of its recipes comes out different. */
export const pictures: Step[] = atlasNames.map((name) =>
  drawn(
    `pictures ${name}`,
    () => readAtlas(name),
    async (output, recipes) => {
      const image = `res/atlas/images/${name}.png`;
      const atlas = await pack(image, recipes);
      output.write(image, atlas.image.bytes, atlas.image.extension);
      output.write(`res/atlas/images/${name}.atlas`, JSON.stringify(atlas.description));
    },
  ),
);

function drawn(
  name: string,
  read: () => Promise<Recipes>,
  write: (output: Output, recipes: Recipes) => Promise<void>,
): Step {
  return {
    name,
    inputs: ['tools/resources/pictures.ts', `${folder}/look.ts`],
    key: async () =>
      createHash('sha256')
        .update(JSON.stringify(await read()))
        .digest('hex'),
    run: async (output) => write(output, await read()),
  };
}
