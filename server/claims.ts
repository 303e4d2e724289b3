import { ClaimState } from '#data/ClaimState';
import type { ResourceValue } from '#data/messages/common';
import type { daily } from './core/clock';
import { refuse } from './core/handlers';
import { type Player, record } from './core/state';
import { give } from './rewards';

/**
 * Rewards that are claimed once each, when the player has earned them. `rewards` has them by the number that names them in
 * requests: `onceEach('levelGifts', { 10: inGold(50) }, (player, level) => profileOf(player).level >= level)`. With `daily`
 * as the last they are there again every day.
 */
export function onceEach(
  name: string,
  rewards: Readonly<Record<number, string>>,
  isEarned: (player: Player, id: number) => boolean,
  keep: typeof daily = record,
) {
  const kept = keep(name, () => ({ claimed: [] as number[] }));
  /** One of `ClaimState`. */
  const stateOf = (player: Player, id: number): number =>
    kept(player).claimed.includes(id)
      ? ClaimState.claimed
      : Number(Object.hasOwn(rewards, id) && isEarned(player, id));
  const ids = Object.keys(rewards).map(Number);
  const claim = (player: Player, id: number): ResourceValue[] => {
    if (stateOf(player, id) !== ClaimState.claimable) refuse('没有可领取的奖励');
    kept(player).claimed.push(id);
    return give(player, rewards[id]!);
  };
  return {
    /** As most messages list them. */
    rows: (player: Player) => ids.map((id) => ({ id, state: stateOf(player, id), rewards: rewards[id]! })),
    isWaiting: (player: Player): boolean => ids.some((id) => stateOf(player, id) === ClaimState.claimable),
    claim,
    /** Takes down all that wait as claimed, for a letter that brings them. */
    collect(player: Player): string {
      const waiting = ids.filter((id) => stateOf(player, id) === ClaimState.claimable);
      kept(player).claimed.push(...waiting);
      return waiting.map((id) => rewards[id]!).join('|');
    },
    /** All that wait, which some requests ask for by number 0. */
    claimAll(player: Player): ResourceValue[] {
      const waiting = ids.filter((id) => stateOf(player, id) === ClaimState.claimable);
      if (!waiting.length) refuse('没有可领取的奖励');
      return waiting.flatMap((id) => claim(player, id));
    },
  };
}
