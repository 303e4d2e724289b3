import { activityCategories } from '#data/activityCategories';
import type { ActivityValue } from '#data/messages/pulist';
import { Model } from '#framework/Model';
import { isActivityOpen } from '#helpers/openConditions';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { PlatformManager } from '#platform/PlatformManager';
import { hasScreen } from './activities';

/** Nobody can turn it where adverts can't be watched. */
const ADVERT_TURNTABLE = 1082;
/** Smaller values are categories. */
const FIRST_ACTIVITY = 1000;

const isListed = ({ activityId, ctime, red }: ActivityValue): boolean =>
  ctime > 0 &&
  red >= 0 &&
  hasScreen(activityId) &&
  isActivityOpen(activityId) &&
  (activityId !== ADVERT_TURNTABLE || PlatformManager.instance.hasAdverts);

/** The list of activities. What one activity says is kept by its screen. */
export class PuListModel extends Model<{ lit: [] }> {
  /** What the hub opens on next: a category from 0 to 6, or an activity. */
  #opensAt = 0;
  #category = 1;

  // The gain activity, which won floors fill.
  gold = 0;
  goldMax = 0;
  addNum = 0;
  vip = 0;

  deafultIdAndPid(value: number): void {
    this.#opensAt = value;
  }

  /** The activities of the category that was asked for, and the one to open. */
  checkHasActivity(): { title: string; listed: ActivityValue[]; first: ActivityValue | undefined } {
    const all = DataManager.PuList ?? [];
    const asked = all.find(({ activityId }) => activityId === this.#opensAt);
    if (asked) this.#category = asked.type;
    else if (this.#opensAt < FIRST_ACTIVITY) this.#category = this.#opensAt + 1;
    const listed = all.filter((entry) => entry.type === this.#category && isListed(entry));
    listed.sort((one, other) => one.order - other.order);
    const title = DataManager.GetLanguage(activityCategories[this.#category - 1]!.title);
    const first = listed.find((entry) => entry === asked) ?? listed.find(({ red }) => red === 1) ?? listed[0];
    return { title, listed, first };
  }

  deleteHangUpViewData(_rows: readonly object[], _field: 'state', value: number, activityId: number): void {
    const entry = DataManager.PuList?.find((other) => other.activityId === activityId);
    if (entry) this.light(entry, value);
  }

  /** Sets the red dot of an activity and that of its category; -1 takes it off the list. */
  light(entry: ActivityValue, red: number): void {
    if (entry.red === red) return;
    entry.red = red;
    const isRed = DataManager.PuList?.some(
      (other) => other.type === entry.type && other.red === 1 && isListed(other),
    );
    GlobalModel.instance.redChange(activityCategories[entry.type - 1]!.slot, Number(isRed));
    this.dispatchEvent('lit');
  }
}
