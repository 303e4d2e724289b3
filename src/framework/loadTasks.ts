import { loader, type LoadItem } from '#engine/Loader';
import { retry } from '#engine/Retry';

/** One step behind a progress bar: a file, or anything else that takes a while, such as fetching code. */
export type LoadTask = LoadItem | { desc: string; run: () => Promise<unknown> };

export const nameOf = (task: LoadTask): string => task.desc ?? ('url' in task ? task.url : '');

/** Does one task, again and again until it works. `failed` runs after each attempt that did not. */
export async function loadTask(task: LoadTask, failed?: () => void): Promise<void> {
  const attempt = async (): Promise<boolean> => {
    if (!('run' in task)) return loader.load(task);
    await task.run();
    return true;
  };
  await retry(`加载<${nameOf(task)}>失败 `, attempt, { failed });
}

/** Does the tasks one after the other without showing anything. */
export async function loadTasks(tasks: readonly LoadTask[]): Promise<void> {
  for (const task of tasks) await loadTask(task);
}
