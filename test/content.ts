import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';
import { afterAll, inject } from 'vitest';
import { JsonData } from '#data/JsonData';
import type { Definition } from '#engine/layout';
import { pictures } from '#engine/Picture';
import { scenes } from '#engine/scenes';
import { loadTasks } from '#framework/loadTasks';
import { DataManager } from '#managers/DataManager';
import { filesIn } from '../tools/resources/inputs';
import { readDefault, root } from '../tools/resources/project';

/** Lets pictures take the room that they have in the game; nothing draws them. */
function loadPictureSizes(): void {
  for (const [path, [width, height]] of Object.entries(inject('pictureSizes'))) {
    const size = { width, height };
    pictures.add({ path, ...size, frame: { x: 0, y: 0, ...size }, source: { pixels: undefined, ...size } });
  }
}

/** Gives the store all tables and texts, as the game has them after its start. */
export async function loadContent(): Promise<void> {
  loadPictureSizes();
  const texts = await readAll('texts');
  const language = { name: 'JsonLanguage', data: Object.assign({}, ...texts.map(({ data }) => data)) };
  const files = [...(await readAll('tables')), language].map((file) => Object.assign(new JsonData(), file));
  DataManager.parseJson(files, undefined, () => {});
}

const readAll = (kind: 'tables' | 'texts') =>
  Promise.all(
    readdirSync(join(root, 'content', kind)).map(async (file) => ({
      name: basename(file, '.ts'),
      data: await readDefault<object>(`content/${kind}/${file}`),
    })),
  );

/** Gives the engine all scene files, so that modules can be opened. */
export async function loadScenes(): Promise<void> {
  for (const file of filesIn(root, 'src/modules').filter((path) => path.endsWith('.scene.ts')))
    scenes.set(file.replace(/^src\/(.*)\.scene\.ts$/, '$1'), await readDefault<Definition>(file));
}

const loads: Promise<void>[] = [];
// What is still being fetched when a file ends would fail it.
afterAll(async () => {
  for (const load of loads) await load;
});

/** For modules whose files `loadScenes` has brought: fetches only their code. */
export const loadCode: typeof loadTasks = (tasks) => {
  const load = loadTasks(tasks.filter((task) => 'run' in task));
  loads.push(load);
  return load;
};
