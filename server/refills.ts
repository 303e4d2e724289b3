import { now } from './core/clock';
import { refuse } from './core/handlers';
import { type Player, record } from './core/state';

interface Limits {
  /** Seconds in which one comes back. */
  every: number;
  /** Up to so many come back by themselves; more can be won or bought. */
  most(player: Player): number;
}

/** What comes back one by one, such as the stamina for errands: `refills('errandStamina', { every: 180, most: () => 1000 })`. */
export function refills(name: string, { every, most }: Limits) {
  const kept = record(name, (player: Player) => ({ left: most(player), since: now() }));

  /** What there is by now. Only what uses or adds some writes it down. */
  function current(player: Player) {
    const { left, since } = kept(player);
    const missing = Math.max(0, most(player) - left);
    const back = Math.min(missing, Math.floor((now() - since) / every));
    return { left: left + back, since: back === missing ? now() : since + back * every };
  }
  function change(player: Player, count: number): void {
    const { left, since } = current(player);
    Object.assign(kept(player), { left: left + count, since });
  }

  return {
    left: (player: Player): number => current(player).left,
    /** Seconds until the next one comes back; 0 when none is missing. */
    wait(player: Player): number {
      const { left, since } = current(player);
      return left < most(player) ? since + every - now() : 0;
    },
    add: change,
    /** Uses some up, or refuses with this reason. */
    spend(player: Player, count: number, reason: Parameters<typeof refuse>[0]): void {
      if (!(count >= 0 && count <= current(player).left)) refuse(reason);
      change(player, -count);
    },
  };
}
