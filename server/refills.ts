import { now } from './clock';
import { refuse } from './handlers';
import { type Player, record } from './state';

interface Limits {
  /** Seconds in which one comes back. */
  every: number;
  /** Up to so many come back by themselves; more can be won or bought. */
  most(player: Player): number;
}

/** What comes back one by one, such as the stamina for errands: `refills('errandStamina', { every: 180, most: () => 1000 })`. */
export function refills(name: string, { every, most }: Limits) {
  const kept = record(name, (player: Player) => ({ left: most(player), since: now() }));

  function current(player: Player) {
    const refill = kept(player);
    const missing = Math.max(0, most(player) - refill.left);
    const back = Math.min(missing, Math.floor((now() - refill.since) / every));
    refill.left += back;
    refill.since = back === missing ? now() : refill.since + back * every;
    return refill;
  }

  return {
    left: (player: Player): number => current(player).left,
    /** Seconds until the next one comes back; 0 when none is missing. */
    wait(player: Player): number {
      const { left, since } = current(player);
      return left < most(player) ? since + every - now() : 0;
    },
    add(player: Player, count: number): void {
      current(player).left += count;
    },
    /** Uses some up, or refuses with this reason. */
    spend(player: Player, count: number, reason: Parameters<typeof refuse>[0]): void {
      const refill = current(player);
      if (!(count >= 0 && count <= refill.left)) refuse(reason);
      refill.left -= count;
    },
  };
}
