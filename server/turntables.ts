import type { ResourceValue } from '#data/messages/common';
import type { Player } from './core/state';
import { give } from './rewards';

/** A slot of the ring: what lies there, and how often in a hundred turns it comes. */
export type Prize = readonly [rewards: string, percent: number];

/** The slots as messages list them. */
export const slotsOf = (prizes: readonly Prize[]) =>
  prizes.map(([rewards, percent], at) => ({
    index: at + 1,
    rate: percent,
    rewards,
    rangValue: String(percent),
  }));

/** Gives a prize for every turn. `tid` tells on which slot it came to rest. */
export const turn = (player: Player, prizes: readonly Prize[], times: number): ResourceValue[] =>
  Array.from({ length: times }, () => {
    const at = draw(prizes.map(([, percent]) => percent));
    const [value] = give(player, prizes[at]![0]);
    return Object.assign(value!, { tid: at + 1 });
  });

/** One of several places, by their weights. */
export function draw(weights: readonly number[]): number {
  let rest = Math.random() * weights.reduce((sum, weight) => sum + weight, 0);
  const at = weights.findIndex((weight) => (rest -= weight) < 0);
  return at < 0 ? weights.length - 1 : at;
}
