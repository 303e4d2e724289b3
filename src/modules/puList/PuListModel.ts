import { activityConditions } from '#data/activityConditions';
import type { RequestAddress } from '#data/addresses/address';
import type { Message, Request as Complete } from '#data/codec';
import type { ActionResult } from '#data/messages/common';
import type { ActivityValue } from '#data/messages/pulist';
import { Slot } from '#data/Slot';
import { Model } from '#framework/Model';
import { isFeatureOpen } from '#helpers/openConditions';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { hasScreen } from './activities';

/** How every request of the hub names the activity that it is about. */
interface Key {
  pid: number;
  activityId: number;
  isTotal: number;
}
export type Asking = Message & Key;
/** What a request says besides that. */
export type Wish<Request extends Asking> = Omit<Complete<Request>, keyof Key>;
export type Info = Message & { actionResult?: ActionResult };

/** Smaller values are categories. */
const FIRST_ACTIVITY = 1000;
/** Lights the home screen's entry of each category. */
const slots = [Slot.activities[0], Slot.welfare, ...Slot.activities.slice(1)];

const isListed = ({ activityId, ctime, red }: ActivityValue): boolean => {
  const condition = activityConditions[activityId];
  return (
    ctime > 0 && red >= 0 && hasScreen(activityId) && (condition === undefined || isFeatureOpen(condition))
  );
};

/** The list of activities, and the requests of all of them. What one activity says is kept by its screen. */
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
  checkHasActivity(): { listed: ActivityValue[]; first: ActivityValue | undefined } {
    const all = DataManager.PuList ?? [];
    const asked = all.find(({ activityId }) => activityId === this.#opensAt);
    if (asked) this.#category = asked.type;
    else if (this.#opensAt < FIRST_ACTIVITY) this.#category = this.#opensAt + 1;
    const listed = all.filter((entry) => entry.type === this.#category && isListed(entry));
    listed.sort((one, other) => one.order - other.order);
    return { listed, first: listed.find((entry) => entry === asked) ?? listed[0] };
  }

  /** Sends a request about an activity. `granted` gets its answer, and none that belongs to another request. */
  ask<Request extends Asking, Reply extends Info>(
    address: RequestAddress<Request, Reply>,
    { pid, activityId, isTotal }: ActivityValue,
    wish: Wish<Request>,
    granted: (reply: Reply) => void,
  ): void {
    this.askServer(address, { pid, activityId, isTotal, ...wish } as never, granted);
  }

  deleteHangUpViewData(_rows: readonly object[], _field: 'state', value: number, activityId: number): void {
    const entry = DataManager.PuList?.find((other) => other.activityId === activityId);
    if (entry) this.light(entry, value);
  }

  /** Sets the red dot of an activity and that of its category; -1 takes it off the list. */
  light(entry: ActivityValue, red: number): void {
    if (entry.red === red) return;
    entry.red = red;
    const isRed = DataManager.PuList?.some((other) => other.type === entry.type && other.red === 1);
    GlobalModel.instance.redChange(slots[entry.type - 1]!, Number(isRed));
    this.dispatchEvent('lit');
  }
}
