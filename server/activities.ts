import { now, onClocks, period } from './core/clock';
import type { Player } from './core/state';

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

/** What ends and begins anew. */
export interface Round {
  name: string;
  /** How long a round takes; then the next one begins. Keep what belongs to a round with `everyDays` (core/clock.ts). */
  days?: number;
  /**
   * Ends a round for a player: what could still be claimed is taken down as claimed, and comes by mail. It runs as of the
   * round's last second, however late the player comes back; what was paid for and not used yet is kept for the next round.
   * It looks only at what the player has: what players share can have begun anew before.
   */
  close?(player: Player): string | Leftover[];
  /** When the round ends, if `days` doesn't tell. */
  ends?(player: Player): number;
}

export interface Activity extends Round {
  activityId: number;
  /** Its `category`. */
  type: number;
  /** For what ends in another way: the seconds that are left, or 0 to take it off the list. */
  time?(player: Player): number;
  /** Whether something can be claimed. */
  red?(player: Player): boolean;
}

/** What a round has left to a player, with a letter that says more than that the round is over. Equal letters become one. */
export interface Leftover {
  rewards: string;
  title?: string;
  text: string;
}

/** What the activity list offers, in its order: every activity that the server knows adds itself. */
export const activities: Activity[] = [];

/** The activities, and what else sends by mail what was left: `rounds.push({ name: '每日任务', days: 1, close: … })`. */
export const rounds: Round[] = [];

export function addActivity(activity: Activity): void {
  activities.push(activity);
  rounds.push(activity);
}

/** When the current round of so many days began and when it ends, as messages tell it. */
export const timesOf = (days: number): { startTime: number; endTime: number } => {
  const { start, end } = period(days);
  return { startTime: onClocks(start), endTime: onClocks(end) };
};

/** How many seconds of it are left. */
export const leftOf = (days: number): number => period(days).end - now();
