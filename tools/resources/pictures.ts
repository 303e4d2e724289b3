import { createHash } from 'node:crypto';
import type { Recipes } from '#content/pictures/picture';
import { filesIn } from './inputs';
import { pack } from './pictures-atlas';
import { readDefault, root } from './project';
import type { Step } from './step';

const folder = 'content/pictures';

/** "images/Common" and the like: each is a file of recipes and the folder that its pictures appear in. */
export const atlasNames = ['images', 'sprites'].flatMap((group) =>
  filesIn(root, `${folder}/${group}`).map((file) => file.slice(folder.length + 1, -'.ts'.length)),
);

export const readAtlas = (name: string) => readDefault<Recipes>(`${folder}/${name}.ts`);

/** Each atlas is drawn again only when one of its recipes comes out different. */
export const pictures: Step[] = atlasNames.map((name) => ({
  name: `pictures ${name}`,
  inputs: ['tools/resources/pictures.ts', `${folder}/look.ts`],
  key: async () => fingerprintOf(await readAtlas(name)),
  async run(output) {
    const image = `res/atlas/${name}.png`;
    const atlas = await pack(image, await readAtlas(name));
    output.write(image, atlas.image.bytes, atlas.image.extension);
    output.write(`res/atlas/${name}.atlas`, JSON.stringify(atlas.description));
  },
}));

const fingerprintOf = (recipes: Recipes) =>
  createHash('sha256').update(JSON.stringify(recipes)).digest('hex');
