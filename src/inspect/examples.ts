import { becomeSamplePlayer } from './samplePlayer';

/** Makes a component with data to look at, or shows something itself. The sample player stands ready each time. */
export type Example = () => unknown;
export type Examples = Record<string, Example>;

/** What a file "X.examples.ts" beside component X exports. */
interface ExampleFile {
  default: Examples;
  /** Whether all of them belong on the sheet of the kit. */
  inGallery?: boolean;
}

const files = import.meta.glob<ExampleFile>('../**/*.examples.ts');

/** "HeroCard full" is looked for in HeroCard.examples.ts first, so that other files need not be fetched. */
export async function findExample(name: string): Promise<Example | undefined> {
  const near = Object.keys(files).filter((file) => name.startsWith(/([^/]+)\.examples\.ts$/.exec(file)![1]!));
  const examples = merge(await Promise.all(near.map(load)));
  const all = Object.hasOwn(examples, name) ? examples : await allExamples();
  if (!Object.hasOwn(all, name)) return undefined;
  await becomeSamplePlayer();
  return all[name];
}

export const allExamples = async (): Promise<Examples> => merge(await loadAll());

export async function galleryExamples(): Promise<Examples> {
  await becomeSamplePlayer();
  return merge((await loadAll()).filter((file) => file.inGallery));
}

const loadAll = (): Promise<ExampleFile[]> => Promise.all(Object.keys(files).toSorted().map(load));

const merge = (loaded: readonly ExampleFile[]): Examples =>
  Object.assign({}, ...loaded.map((file) => file.default)) as Examples;

/** A file that fails leaves out only its own examples. */
async function load(file: string): Promise<ExampleFile> {
  try {
    return await files[file]!();
  } catch (error) {
    console.error(`The examples of ${file} can't be shown:`, error);
    return { default: {} };
  }
}
