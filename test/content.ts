import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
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
  const folder = join(root, 'build/res/res/atlas/images');
  for (const file of readdirSync(folder).filter((name) => name.endsWith('.atlas'))) {
    const { scale, frames } = JSON.parse(readFileSync(join(folder, file), 'utf8')) as Atlas;
    for (const [name, { w, h, outset: [top, right, bottom, left] = none }] of Object.entries(frames)) {
      const [width, height] = [w / scale - left - right, h / scale - top - bottom];
      const path = `images/${file.split('.')[0]}/${name}`;
      const frame = { x: 0, y: 0, width: w, height: h };
      pictures.add({ path, width, height, frame, source: { pixels: undefined, width, height } });
    }
  }
}
const none = [0, 0, 0, 0] as const;
interface Atlas {
  scale: number;
  frames: Record<string, { w: number; h: number; outset?: readonly [number, number, number, number] }>;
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

/** For modules whose files `loadScenes` has brought: fetches only their code. */
export const loadCode: typeof loadTasks = (tasks) => loadTasks(tasks.filter((task) => 'run' in task));
