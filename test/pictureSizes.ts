import type { TestProject } from 'vitest/node';
import { atlasNames, readRecipes } from '../tools/resources/pictures';

declare module 'vitest' {
  interface ProvidedContext {
    /** Width and height in design pixels by path, as layouts name them. */
    pictureSizes: Record<string, readonly [width: number, height: number]>;
  }
}

/** Reads once for the tests of all files how large the pictures are that screens are made of. */
export default async function setup(project: TestProject): Promise<void> {
  const atlases = atlasNames.filter((name) => name.startsWith('images/'));
  const sizes = atlases.map(async (atlas) =>
    Object.entries(await readRecipes(atlas)).map(
      ([name, { width, height }]) => [`${atlas}/${name}.png`, [width, height]] as const,
    ),
  );
  project.provide('pictureSizes', Object.fromEntries((await Promise.all(sizes)).flat()));
}
