import { createHash } from 'node:crypto';
import { basename, dirname } from 'node:path';
import { plain, type Recipes } from '#content/pictures/picture';
import { filesIn } from './inputs';
import { pack } from './pictures-atlas';
import { draw, encode } from './pictures-draw';
import { readDefault, root } from './project';
import { eachOf, type Output, type Step } from './step';

const folder = 'content/pictures';

const namesIn = (group: string) => filesIn(root, `${folder}/${group}`).map((file) => basename(file, '.ts'));

/** "images/Common" and the like: each is a file of recipes and the folder that its pictures appear in. */
export const atlasNames = ['images', 'sprites'].flatMap((group) =>
  namesIn(group).map((name) => `${group}/${name}`),
);

/** Folders of large pictures, each of which is a file of its own. */
export const looseNames = namesIn('loose').map((name) => `loose/${name}`);

export const readRecipes = (name: string) => readDefault<Recipes>(`${folder}/${name}.ts`);
const readAnimations = () => readDefault<Record<string, Recipes>>(`${folder}/animations.ts`);

/** What the first screens show of an atlas, a list for each. */
async function earlyIn(atlas: string): Promise<string[][]> {
  const screens = Object.values(await readDefault<Record<string, readonly string[]>>(`${folder}/early.ts`));
  return screens.map((names) =>
    names.filter((name) => dirname(name) === atlas).map((name) => plain(basename(name, '.png'))),
  );
}

/** What a file describes is drawn again only when one of its recipes comes out different. */
const drawn = <R extends object>(
  name: string,
  read: () => Promise<R>,
  write: (output: Output, recipes: R) => Promise<void>,
): Step => ({
  name: `pictures ${name}`,
  inputs: ['tools/resources/pictures.ts', `${folder}/look.ts`],
  key: async () =>
    createHash('sha256')
      .update(JSON.stringify(await read()))
      .digest('hex'),
  run: async (output) => write(output, await read()),
});

export const pictures: Step[] = [
  ...atlasNames.map((name) =>
    drawn(
      name,
      async () => ({ recipes: await readRecipes(name), early: await earlyIn(name) }),
      (output, { recipes, early }) => writeAtlas(output, name, recipes, { early }),
    ),
  ),
  ...looseNames.map((name) =>
    drawn(
      name,
      () => readRecipes(name),
      (output, recipes) => writeLoose(output, name, recipes),
    ),
  ),
  drawn('animations', readAnimations, (output, animations) =>
    eachOf(Object.entries(animations), ([name, recipes]) =>
      writeAtlas(output, `animation/${name}`, recipes, { asWhole: true }),
    ),
  ),
];

async function writeAtlas(
  output: Output,
  name: string,
  recipes: Recipes,
  wishes: Parameters<typeof pack>[2],
): Promise<void> {
  const { description, images } = await pack(`res/atlas/${name}.png`, recipes, wishes);
  images.forEach((image, page) => output.write(description.images[page]!, image, 'webp'));
  output.write(`res/atlas/${name}.atlas`, JSON.stringify(description));
}

/** Some editions ask for heroes in other dresses. As long as there are none, they are the same files. */
const otherDress: Partial<Record<string, string>> = { 'sprites/HeroBreand': 'sprites/HeroBreand_v' };

async function writeLoose(output: Output, name: string, recipes: Recipes): Promise<void> {
  const folder = name.replace('loose', 'sprites');
  await eachOf(Object.entries(recipes), async ([file, recipe]) => {
    const picture = await encode(await draw(recipe));
    for (const path of [folder, otherDress[folder]])
      if (path) output.write(`${path}/${file}`, picture, 'webp');
  });
}
