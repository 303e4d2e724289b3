import { type Player, record } from './state';

/** As `record`, for what begins anew every day. */
export function daily<Data extends object>(
  name: string,
  create: (player: Player) => Data,
): (player: Player) => Data {
  const kept = record(name, (player: Player) => ({ day: today(), ...create(player) }));
  return (player) => {
    const current = kept(player);
    if (current.day !== today()) Object.assign(current, { day: today(), ...create(player) });
    return current;
  };
}

export const today = (): string => new Date().toLocaleDateString('sv');

/** Seconds since 1970, as messages tell times. */
export const now = (): number => Math.floor(Date.now() / 1000);
