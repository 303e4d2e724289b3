import { daily } from './clock';
import { refuse } from './handlers';
import type { Player } from './state';

/** What adverts pay for, by their kind. */
export const advert = { timeAway: 1, draw: 2, checkIn: 3, online: 5, silver: 6 } as const;

/** Adverts watched today by their kind, and how many of them have paid for something. */
export const advertsOf = daily('adverts', () => ({
  watched: {} as Record<number, number>,
  spent: {} as Record<number, number>,
}));

/** Lets an advert of this kind pay; each does so once. */
export function spendAdvert(player: Player, kind: number): void {
  const { watched, spent } = advertsOf(player);
  const before = spent[kind] ?? 0;
  if (before >= (watched[kind] ?? 0)) refuse('请先看完广告');
  spent[kind] = before + 1;
}
