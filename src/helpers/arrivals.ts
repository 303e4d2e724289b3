import { now } from './clock';

const arrivals = new WeakMap<object, number>();

/** Notes that a record brought new times. Without it they count from the first time that somebody asks for them. */
export const arrived = (record: object): void => void arrivals.set(record, now());

/** How many seconds ago it arrived, for what has gone on since. */
export function secondsSince(record: object): number {
  if (!arrivals.has(record)) arrived(record);
  return (now() - arrivals.get(record)!) / 1000;
}

/** What is left by now of the seconds that a record named when it arrived, so that no redraw starts them again. */
export const secondsLeft = (record: object, seconds: number): number =>
  Math.max(0, seconds - secondsSince(record));
