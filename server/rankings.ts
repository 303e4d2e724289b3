import type { RoleValue } from '#data/messages/common';
import { sendMail } from './mail';
import type { World } from './state';
import { roleOf, strangers } from './strangers';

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

/** Invented players have been there first: what some of them, from this one on, have done together to so much life. */
export function firstBlows(life: number, from: number, count = 4): Damage {
  const shares = (count * (count + 1)) / 2;
  return Object.fromEntries(
    strangers
      .slice(from, from + count)
      .map(({ id }, index) => [id, Math.round((life * 0.4 * (count - index)) / shares)]),
  );
}

/** Sends the players of a ranking, from the first place on, what their place brings. Places without a reward get no letter. */
export function payPlaces(
  world: World,
  characterIds: readonly number[],
  {
    title,
    text,
    rewardOf,
  }: { title: string; text(place: number): string; rewardOf(place: number): string | undefined },
): void {
  for (const [index, id] of characterIds.entries()) {
    const player = world.players.get(id);
    const reward = rewardOf(index + 1);
    if (player && reward) sendMail(player, title, text(index + 1), reward);
  }
}
