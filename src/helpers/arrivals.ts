import { now } from './clock';

const arrivals = new WeakMap<object, number>();

/** Notes that a record brought new times. Without it they count from the first time that somebody asks for them. */
export const arrived = (record: object): void => void arrivals.set(record, now());

/** What is left by now of the seconds that a record named when it arrived, so that no redraw starts them again. */
export function secondsLeft(record: object, seconds: number): number {
  if (!arrivals.has(record)) arrived(record);
  return Math.max(0, seconds - (now() - arrivals.get(record)!) / 1000);
}
