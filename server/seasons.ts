import { now, period } from './core/clock';
import { entering } from './core/Session';
import { record, type World } from './core/state';
import { settling } from './rewards';

const DAY = 24 * 3600;
/** Letters that are older have gone. */
const REMEMBERED = 7;

interface Season {
  /** 7 ends on Sundays. */
  days: number;
  /** Seconds before midnight at which it ends. */
  early?: number;
  /** Pays for it, by mail. The next one begins at once. */
  pay(world: World): void;
}

/** A contest that ends and pays again and again: `season('arenaWeek', { days: 7, pay: (world) => payPlaces(world, …) })`. */
export function season(name: string, { days, early = 0, pay }: Season) {
  const length = days * DAY;
  const end = (): number => {
    const next = period(days).end - early;
    return next > now() ? next : next + length;
  };
  const kept = record(name, (_world: World) => ({ end: end() }));
  /** Runs by itself when players enter or are given something; call it before you tell what the season has brought. */
  const settle = (world: World): void => {
    const current = kept(world);
    // Who looks back at what was earlier (`asOf`) doesn't begin a paid season again.
    if (end() <= current.end) return;
    const over = Math.round((end() - current.end) / length);
    current.end = end();
    for (let count = Math.min(over, Math.ceil(REMEMBERED / days)); count > 0; count -= 1) pay(world);
  };
  entering.push(({ world }) => settle(world));
  settling.push(({ world }) => settle(world));
  return {
    settle,
    /** Seconds until it ends. */
    left: (): number => end() - now(),
    /** How much of it is over, from 0 to 1. */
    progress: (): number => 1 - (end() - now()) / length,
  };
}
