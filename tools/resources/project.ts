import { join } from 'node:path';
import { pathToFileURL } from 'node:url';

export const root = join(import.meta.dirname, '../..');

/** The folder that the client loads everything from. */
export const resourceFolder = join(root, 'build/res');

/** What a source file of the project exports as its default. */
export async function readDefault<T>(path: string): Promise<T> {
  const module = (await import(/* @vite-ignore */ pathToFileURL(join(root, path)).href)) as { default?: T };
  if (module.default === undefined) throw new Error(`${path} has no default export`);
  return module.default;
}
