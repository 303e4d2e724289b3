import { type Owner, type Player, record, type World } from './state';

const HOUR = 3600;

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

/** Seconds since 1970, as messages tell times. */
export const now = (): number => Math.floor(Date.now() / 1000) + ahead.seconds;

/** What players' own clocks, which know nothing of the time that was let pass, show at a moment of the game. */
export const onClocks = (time: number): number => time - ahead.seconds;

/** "2026-03-01" */
export const dateOf = (time: number): string => new Date(time * 1000).toLocaleDateString('sv');
export const today = (): string => dateOf(now());

/** When today began. */
export const midnight = (): number => Math.floor(new Date(now() * 1000).setHours(0, 0, 0, 0) / 1000);

/** Which day it is, counted from 1, for what began at that midnight. Days can be an hour shorter or longer. */
export const dayFrom = (start: number): number => Math.round((midnight() - start) / (24 * HOUR)) + 1;

/** As `record`, for what begins anew every day. */
export function daily<Data extends object, Of extends Owner = Player>(
  name: string,
  create: (owner: Of) => Data,
): (owner: Of) => Data {
  const kept = record(name, (owner: Of) => ({ day: today(), ...create(owner) }));
  return (owner) => {
    const current = kept(owner);
    if (current.day !== today()) Object.assign(current, { day: today(), ...create(owner) });
    return current;
  };
}
