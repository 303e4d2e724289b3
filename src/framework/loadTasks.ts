import { loader, type LoadItem } from '#engine/Loader';
import { retry } from '#engine/Retry';

/** One step behind a progress bar: a file, or anything else that takes a while, such as fetching code. */
export type LoadTask = LoadItem | { desc: string; run: () => Promise<unknown> };

export const nameOf = (task: LoadTask): string => task.desc ?? ('url' in task ? task.url : '');

/** After so many attempts a feature does without a file that is missing or damaged, and shows nothing in its place. */
const ATTEMPTS = 5;

/** Does one task, again and again until it works. `failed` runs after each attempt that did not. */
export async function loadTask(task: LoadTask, failed?: () => void): Promise<void> {
  let attempts = 0;
  const attempt = async (): Promise<boolean> => {
    if (!('run' in task))
      return (await loader.load(task)) || (++attempts >= ATTEMPTS && loader.isBroken(task.url));
    await task.run();
    return true;
  };
  await retry(`加载<${nameOf(task)}>失败 `, attempt, { failed });
}

/** Does the tasks one after the other without showing anything. */
export async function loadTasks(tasks: readonly LoadTask[]): Promise<void> {
  for (const task of tasks) await loadTask(task);
}
