import { type Owner, Player, record, type World } from './state';

const HOUR = 3600;
/** For so many days the game remembers what happened while somebody was away. */
export const REMEMBERED = 60;

/** Seconds by which the game's time runs ahead of the real one. Deadlines are kept with the players, so it is, too. */
const aheadOf = record('clock', (_world: World) => ({ seconds: 0 }));
let ahead = { seconds: 0 };

/** From now on the time is that of this world. */
export function followClock(world: World): void {
  ahead = aheadOf(world);
}

/** Lets time pass at once, so that countdowns end and days change. There is no way back. */
export function pass(hours: number): void {
  ahead.seconds += Math.round(hours * HOUR);
}

let moment: number | undefined;

/** Seconds since 1970, as messages tell times. */
export const now = (): number => moment ?? Math.floor(Date.now() / 1000) + ahead.seconds;

/** Looks at things as they were at another time: what is over by now still goes on then. */
export function asOf<T>(time: number, look: () => T): T {
  const before = moment;
  moment = time;
  try {
    return look();
  } finally {
    moment = before;
  }
}

/** What players' own clocks, which know nothing of the time that was let pass, show at a moment of the game. */
export const onClocks = (time: number): number => time - ahead.seconds;

/** "2026-03-01" */
export function dateOf(time: number): string {
  // Every record of a day is asked for its date: `toLocaleDateString` would take a sixth of the server's time.
  const date = new Date(time * 1000);
  const parts = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
  return parts.map((part) => String(part).padStart(2, '0')).join('-');
}
export const today = (): string => dateOf(now());

/** When today began, or the day of another time. */
export const midnight = (time = now()): number =>
  Math.floor(new Date(time * 1000).setHours(0, 0, 0, 0) / 1000);

/** Which day it is, counted from 1, for what began at that midnight. Days can be an hour shorter or longer. */
export const dayFrom = (start: number): number => Math.round((midnight() - start) / (24 * HOUR)) + 1;

/** The span of so many days that it is now. The next one follows at once; weeks begin on Mondays. */
export function period(days: number): { start: number; end: number } {
  const date = new Date(now() * 1000);
  const [year, month, day] = [date.getFullYear(), date.getMonth(), date.getDate()] as const;
  const passed = (Date.UTC(year, month, day) / (24 * HOUR * 1000) - FIRST_MONDAY) % days;
  const midnightIn = (more: number): number => new Date(year, month, day + more).getTime() / 1000;
  return { start: midnightIn(-passed), end: midnightIn(days - passed) };
}
/** Counted in days since 1970. */
const FIRST_MONDAY = 4;

type Keep = <Data extends object, Of extends Owner = Player>(
  name: string,
  create: (owner: Of) => Data,
) => (owner: Of) => Data;

/** What has to be done before anything that a player had in the old day or round is forgotten. */
export const renewing: ((player: Player) => void)[] = [];

const renewed =
  (dayOf: () => string): Keep =>
  (name, create) => {
    const kept = record(name, (owner: Parameters<typeof create>[0]) => ({ day: dayOf(), ...create(owner) }));
    return (owner) => {
      const current = kept(owner);
      if (current.day === dayOf()) return current;
      if (owner instanceof Player) for (const prepare of renewing) prepare(owner);
      return Object.assign(current, { day: dayOf(), ...create(owner) });
    };
  };

/** As `record`, for what begins anew every day. */
export const daily = renewed(today);
/** The same for what begins anew with every `period` of so many days. */
export const everyDays = (days: number): Keep => renewed(() => dateOf(period(days).start));
