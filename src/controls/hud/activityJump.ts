/*
 * Looks up the activity by its id, answers with a toast if it is unknown or closed, and otherwise
 * opens the Courtesy window at the tab of the activity's category.
 */
import { activityCategories } from '#data/activityCategories';
import { activityConditions } from '#data/activityConditions';
import { speaker } from '#framework/speaker';
import { isActivityOpen, refusalOf } from '#helpers/openConditions';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { jumpToEntry } from './navigation';

/** Leads from an advertisement to the activity of which it tells. */
export function jumpToActivity(id: number): void {
  const activity = DataManager.PuList?.find(({ activityId }) => activityId === id);
  if (!activity) return speaker.toast(text('puList_hdyjs'));
  if (!isActivityOpen(id)) return speaker.toast(refusalOf(activityConditions[id]!));
  GlobalModel.instance.isPulistId = id;
  // Types count from 1 but the category list from 0, so type 1 reads index 0.
  jumpToEntry('Courtesy', activityCategories[activity.type - 1]!.tab);
}
