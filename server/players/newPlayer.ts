import { identities } from '#content/heroes';
import { amount, inSouls, list, masterOrder, provisions } from '#content/items';
import { looks } from '#content/looks';
import { addHero, joinTeam } from '../belongings/heroes';
import { profileOf } from '../core/profile';
import type { Player } from '../core/state';
import { give, updatePower } from '../rewards';

interface Choice {
  nickname: string;
  /** 1 male, 2 female. */
  sex: number;
  /** The identity, from 1 on. */
  role: number;
}

/** Carries the bags of greater men, and the first fights of a new player. */
const COMPANION = 10013;

const PURSE = 13001;

/**
 * Things that the first lessons use: a companion, two draws, bags to open, something to wear, souls for a few levels, and
 * provisions for the first buildings.
 */
const firstThings = list(
  amount('hero', COMPANION),
  amount('item', masterOrder, 2),
  amount('item', PURSE, 3),
  ...[30101, 30102, 30201, 30401].map((id) => amount('equipment', id)),
  inSouls(200),
  amount('resource', provisions, 500),
);

/** Gives a created character its name, its own hero and what it begins with. */
export function startNewPlayer(player: Player, { nickname, sex, role }: Choice): void {
  const profile = profileOf(player);
  const identity = identities[role - 1] ? role - 1 : 0;
  const hero = addHero(player, identities[identity]!.id, { name: nickname });
  Object.assign(profile, { nickname, sex: sex === 2 ? 2 : 1, hpid: hero.pid });
  profile.fashionId = looks[(sex === 2 ? identities.length : 0) + identity] ?? looks[0];
  joinTeam(player, hero.pid, 1);
  give(player, firstThings);
  updatePower(player);
}
