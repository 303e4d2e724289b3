import { dayFrom, midnight, now } from './core/clock';
import { type Player, record } from './core/state';

const DAY = 24 * 3600;
const LAST = 7;

/** The events of the first seven days begin with the first day on which the player is there. */
const kept = record('sevenDays', () => ({ start: midnight() }));

/** The player has been there for so many days already. */
export function startEarlier(player: Player, days: number): void {
  kept(player).start -= days * DAY;
}

/** The day of the events, from 1 to 7; 0 when they are over. */
export function eventDay(player: Player): number {
  const day = dayFrom(kept(player).start);
  return day <= LAST ? day : 0;
}

/** Seconds until the day, or all of the events, end. */
export const untilTomorrow = (): number => midnight() + DAY - now();
export const untilEnd = (player: Player): number => Math.max(0, kept(player).start + LAST * DAY - now());
