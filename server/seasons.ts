import { asOf, now, period, REMEMBERED } from './core/clock';
import { record, type World } from './core/state';

const DAY = 24 * 3600;

interface Season {
  /** 7 ends on Sundays. */
  days: number;
  /** Seconds before midnight at which it ends. */
  early?: number;
  /** Pays for the one that ended then, by mail. The next one begins at once. */
  pay(world: World, end: number): void;
}

/**
 * The ends of all seasons of so many days that are over since the one of that time, in their order. Of a very long absence
 * only the first ones count.
 */
export function endsSince(time: number, days: number, early = 0): number[] {
  const ends: number[] = [];
  const after = (from: number): number => asOf(from, () => period(days).end);
  for (let end = after(time); end - early <= now(); end = after(end)) {
    if (ends.length * days >= REMEMBERED) break;
    ends.push(end - early);
  }
  return ends;
}

const contests: ((world: World) => void)[] = [];

/** Pays for all contests that are over, each season once, however long nobody was there. */
export function settleSeasons(world: World): void {
  for (const settle of contests) settle(world);
}

/** A contest that ends and pays again and again: `season('arenaWeek', { days: 7, pay: (world) => payPlaces(world, …) })`. */
export function season(name: string, { days, early = 0, pay }: Season) {
  const end = (): number => {
    const next = period(days).end - early;
    return next > now() ? next : asOf(next + early, () => period(days).end) - early;
  };
  const kept = record(name, (_world: World) => ({ end: end() }));
  /** Runs by itself before players get or change anything; call it before you tell what the season has brought. */
  const settle = (world: World): void => {
    const current = kept(world);
    // Who looks back at what was earlier (`asOf`) doesn't begin a paid season again.
    if (now() < current.end) return;
    const over = endsSince(current.end + early - 1, days, early);
    current.end = end();
    for (const one of over) pay(world, one);
  };
  contests.push(settle);
  return {
    settle,
    /** Seconds until it ends. */
    left: (): number => end() - now(),
    /** How much of it is over, from 0 to 1. */
    progress: (): number => 1 - (end() - now()) / (days * DAY),
  };
}
