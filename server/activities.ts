import { now, onClocks, period } from './clock';
import type { Player } from './state';

/** The tabs that the hub shows activities in. */
export const category = {
  /** What recharging and spending pay. */
  events: 1,
  /** What everybody gets for being there and growing. */
  welfare: 2,
  /** Packages for money, and those for gold. */
  packages: 3,
  discounts: 4,
  /** What is paid for once and pays back for long. */
  plans: 5,
  luck: 6,
  holidays: 7,
} as const;

export interface Activity {
  activityId: number;
  name: string;
  /** Its `category`. */
  type: number;
  /** How long a round takes; then the next one begins. Keep what belongs to a round with `everyDays` (clock.ts). */
  days?: number;
  /** For what ends in another way: the seconds that are left, or 0 to take it off the list. */
  time?(player: Player): number;
  /** Whether something can be claimed. */
  red?(player: Player): boolean;
  /**
   * Ends a round for a player: what could still be claimed is taken down as claimed, and comes by mail. It runs as of the
   * round's last second, however late the player comes back; what was paid for and not used yet is kept for the next round.
   */
  close?(player: Player): string | Leftover[];
  /** When the round ends, if `days` doesn't tell. */
  ends?(player: Player): number;
}

/** What a round has left to a player, with a letter that says more than that the round is over. Equal letters become one. */
export interface Leftover {
  rewards: string;
  title?: string;
  text: string;
}

/** What the activity list offers, in its order: every activity that the server knows adds itself. */
export const activities: Activity[] = [];

export const addActivity = (activity: Activity): unknown => activities.push(activity);

/** When the current round of so many days began and when it ends, as messages tell it. */
export const timesOf = (days: number): { startTime: number; endTime: number } => {
  const { start, end } = period(days);
  return { startTime: onClocks(start), endTime: onClocks(end) };
};

/** How many seconds of it are left. */
export const leftOf = (days: number): number => period(days).end - now();
