import { loader, type LoadItem } from '#engine/Loader';
import { retry } from '#engine/Retry';

/** One step behind a progress bar: a file, or anything else that takes a while, such as fetching code. */
export type LoadTask = LoadItem | { desc: string; run: () => Promise<unknown> };

export const nameOf = (task: LoadTask): string => task.desc ?? ('url' in task ? task.url : '');

/** Does one task, again and again until it works. */
export async function loadTask(task: LoadTask): Promise<void> {
  const name = nameOf(task);
  await retry(`加载<${name}>失败 `, async () => {
    if ('run' in task) await task.run();
    else return loader.load(task);
    return true;
  });
}

/** Does the tasks one after the other without showing anything. */
export async function loadTasks(tasks: readonly LoadTask[]): Promise<void> {
  for (const task of tasks) await loadTask(task);
}
