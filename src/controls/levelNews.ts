import { storage } from '#engine/Storage';
import { DataManager } from '#managers/DataManager';

const key = (): string => `levelNews${DataManager.userValue.id}`;

/** What new levels open and teach, until the player has read it; also after a restart. */
export const levelNews = {
  /** The level before the first one that the player has not read about. */
  get unreadAbove(): number | undefined {
    return Number(storage.getItem(key())) || undefined;
  },
  set unreadAbove(level: number | undefined) {
    storage.setItem(key(), level === undefined ? '' : String(level));
  },
};
