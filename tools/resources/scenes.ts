import { filesIn } from './inputs';
import { readDefault, root } from './project';
import { eachOf, type Step } from './step';

const sceneFiles = filesIn(root, 'src/modules').filter((file) => file.endsWith('.scene.ts'));

/** The layouts that the client loads by name. */
export const scenes: Step = {
  name: 'scenes',
  inputs: ['tools/resources/scenes.ts', ...sceneFiles],
  run: (output) =>
    eachOf(sceneFiles, async (file) => {
      const path = file.replace(/^src/, 'ui').replace(/\.scene\.ts$/, '.json');
      output.write(path, JSON.stringify(await readDefault(file)));
    }),
};
