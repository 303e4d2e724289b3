import { daily, now } from './core/clock';
import { refuse } from './core/handlers';
import type { Player } from './core/state';

/** What adverts pay for, by their kind. */
export const advert = { timeAway: 1, draw: 2, checkIn: 3, turntable: 4, online: 5, silver: 6 } as const;

/** Adverts watched today by their kind, and how many of them have paid for something. */
export const advertsOf = daily('adverts', () => ({
  watched: {} as Record<number, number>,
  spent: {} as Record<number, number>,
  /** When the next one can be watched. */
  next: {} as Record<number, number>,
}));

/** How many seconds lie between two adverts of a kind. */
const apart: Partial<Record<number, number>> = { [advert.turntable]: 60 };
export const advertWait = (player: Player, kind: number): number =>
  Math.max(0, (advertsOf(player).next[kind] ?? 0) - now());

/** The player has seen one to its end. Tells how many it were today. */
export function countAdvert(player: Player, kind: number): number {
  if (advertWait(player, kind) > 0) refuse('广告还没有准备好，请稍后再看');
  const { watched, next } = advertsOf(player);
  next[kind] = now() + (apart[kind] ?? 0);
  return (watched[kind] = (watched[kind] ?? 0) + 1);
}

/** Lets an advert of this kind pay; each does so once. */
export function spendAdvert(player: Player, kind: number): void {
  const { watched, spent } = advertsOf(player);
  const before = spent[kind] ?? 0;
  if (before >= (watched[kind] ?? 0)) refuse('请先看完广告');
  spent[kind] = before + 1;
}
