import type { RoleValue } from '#data/messages/common';
import type { World } from './core/state';
import { isOpenFor } from './gates';
import { sendMail } from './mail';
import { roleOf, strangers } from './players/strangers';

/** What each attacker, by character, has done to an enemy whom many players wear down together. */
export type Damage = Record<number, number>;

export interface Attacker {
  /** Counted from 1. */
  rank: number;
  role: RoleValue;
  damage: number;
}

export const totalOf = (damage: Damage): number => Object.values(damage).reduce((sum, one) => sum + one, 0);

export const strike = (damage: Damage, characterId: number, hurt: number): void =>
  void (damage[characterId] = (damage[characterId] ?? 0) + hurt);

/** Who has done the most comes first. */
export const attackers = (world: World, damage: Damage): Attacker[] =>
  Object.entries(damage)
    .flatMap(([id, hurt]) => ({ role: roleOf(world, Number(id)), damage: hurt }))
    .filter((one): one is Omit<Attacker, 'rank'> => one.role !== undefined)
    .toSorted((one, other) => other.damage - one.damage)
    .map((one, index) => ({ ...one, rank: index + 1 }));

/** The life of a boss of this level: some ten fights of those whom it meets; players grow faster than their level. */
export const lifeAt = (level: number): number => Math.round(16 * level ** 1.55) * 1000;

/** What these have done together to so much life before anybody else came; the first of them the most. */
export function blowsOf(ids: readonly number[], life: number): Damage {
  const shares = (ids.length * (ids.length + 1)) / 2;
  return Object.fromEntries(
    ids.map((id, index) => [id, Math.round((life * 0.4 * (ids.length - index)) / shares)]),
  );
}

/** Invented players have been there first: what some of them, from this one on, have done together to so much life. */
export const firstBlows = (life: number, from: number, count = 4): Damage =>
  blowsOf(
    strangers.slice(from, from + count).map(({ id }) => id),
    life,
  );

/** Sends the players of a ranking, from the first place on, what their place brings. Places without a reward get no letter. */
export function payPlaces(
  world: World,
  characterIds: readonly number[],
  {
    title,
    text,
    rewardOf,
    gate,
  }: {
    title: string;
    text(place: number): string;
    rewardOf(place: number): string | undefined;
    /** What opens the contest: whoever holds a place before that isn't paid for it. */
    gate?: number;
  },
): void {
  for (const [index, id] of characterIds.entries()) {
    const player = world.players.get(id);
    const reward = rewardOf(index + 1);
    const isIn = player && (gate === undefined || isOpenFor(player, gate));
    if (isIn && reward) sendMail(player, title, text(index + 1), reward);
  }
}
