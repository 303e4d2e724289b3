/*
 * Loads the default exports of the scene files and writes one pack for each module. The file
 * src/modules/shop/main.scene.ts would become main.json in the pack ui/modules/shop.
 */
import { filesIn } from './inputs';
import { readDefault, root } from './project';
import { eachOf, type Step } from './step';

const sceneFiles = filesIn(root, 'src/modules').filter((file) => file.endsWith('.scene.ts'));

/** The layouts that the client loads by name; those of a module come together. */
export const scenes: Step = {
  name: 'scenes',
  inputs: ['tools/resources/scenes.ts', ...sceneFiles],
  async run(output) {
    const packs = new Map<string, Record<string, unknown>>();
    try {
      await eachOf(sceneFiles, async (file) => {
        const [, folder, name] = /^src\/(modules\/[^/]+)\/(.+)\.scene\.ts$/.exec(file)!;
        // Nothing is awaited between looking up and storing, so files loaded at once share one
        // record.
        const pack = packs.get(folder!) ?? {};
        packs.set(folder!, pack);
        pack[`${name}.json`] = await readDefault(file);
      });
    } finally {
      // Runs even if a scene fails to load, so the layouts gathered so far are still written
      // before the error goes on.
      for (const [folder, files] of packs) output.pack(`ui/${folder}`, files);
    }
  },
};
