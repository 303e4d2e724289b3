import { ErrandState } from '#data/errands';
import type { ExpeditionTaskInfo } from '#data/messages/modules/expedition';
import { falling } from '#helpers/order';
import { DataManager } from '#managers/DataManager';

export const qualityOf = ({ taskId }: Pick<ExpeditionTaskInfo, 'taskId'>): number =>
  DataManager.getJsonItem('JsonExpedition', taskId)?.quality ?? 0;

const isRunning = ({ state }: Pick<ExpeditionTaskInfo, 'state'>): boolean => state === ErrandState.running;

/** What waits to be collected comes first, then offers, the best of each first; those under way come last. */
export const asShown = falling<Pick<ExpeditionTaskInfo, 'state' | 'taskId'>>(
  (task) => (isRunning(task) ? -1 : task.state),
  (task) => (isRunning(task) ? -qualityOf(task) : qualityOf(task)),
);
