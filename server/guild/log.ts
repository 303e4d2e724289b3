import { dateOf, now, onClocks } from '../core/clock';
import { record } from '../core/state';
import type { Guild } from './guilds';

/** What the log is sorted by; members can look at war, donations and the dungeon alone. */
export const Deed = { member: 1, guild: 2, war: 4, donation: 5, dungeon: 7 } as const;
type Kind = (typeof Deed)[keyof typeof Deed];

export interface LogEntry {
  time: number;
  kind: Kind;
  /** The character who has done it, whose name it begins with. */
  who?: number;
  what: string;
}

const KEPT = 100;

const logOf = record('guildLog', (_guild: Guild) => ({ entries: [] as LogEntry[] }));

/** Writes down what members read in the guild's log: `log(guild, Deed.donation, '进行了普通建设', player.id)`. */
export function log(guild: Guild, kind: Kind, what: string, who?: number, time = now()): void {
  const { entries } = logOf(guild);
  // Made-up members tell later what they have done meanwhile.
  const place = entries.findLastIndex((entry) => entry.time <= time) + 1;
  entries.splice(place, 0, { time, kind, what, ...(who !== undefined && { who }) });
  entries.splice(0, entries.length - KEPT);
}

/** When a member has last built or fought for the guild, as far as the log goes back. */
export const lastDeedOf = (guild: Guild, id: number): number =>
  logOf(guild).entries.findLast(({ who, kind }) => who === id && kind !== Deed.member)?.time ?? 0;

const shownDate = ({ time }: LogEntry): string => dateOf(onClocks(time));

/** The newest first, one list for each day. */
export function daysOf(guild: Guild): LogEntry[][] {
  const days: LogEntry[][] = [];
  for (const entry of logOf(guild).entries.toReversed()) {
    const day = days.at(-1);
    if (day && shownDate(day[0]!) === shownDate(entry)) day.push(entry);
    else days.push([entry]);
  }
  return days;
}
