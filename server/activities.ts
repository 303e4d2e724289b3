import type { Player } from './state';

export interface Activity {
  activityId: number;
  name: string;
  /** Category of the hub, 1 to 7. */
  type: number;
  /** Seconds that it still runs, or another count above 0; 0 takes it off the list. */
  time?(player: Player): number;
  /** Whether something can be claimed. */
  red?(player: Player): boolean;
}

/** What the activity list offers, in its order: every activity that the server knows adds itself. */
export const activities: Activity[] = [];

export const addActivity = (activity: Activity): unknown => activities.push(activity);
