import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import { isBuilt } from './built';
import { jumpToEntry } from './navigation';

/** The tab through which the hub shows an activity. */
const ACTIVITIES = 9;

/** Leads from an advertisement to the activity of which it tells. */
export function jumpToActivity(id: number): void {
  if (!isBuilt('PuList')) return speaker.toast(text('common_nomodulelabel'));
  GlobalModel.instance.isPulistId = id;
  jumpToEntry('Courtesy', ACTIVITIES);
}
