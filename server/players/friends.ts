import { global } from '#data/addresses/global';
import { Slot } from '#data/Slot';
import { daily, now } from '../core/clock';
import { profileOf } from '../core/profile';
import { light, updateRedDots } from '../core/redDots';
import { type Player, record } from '../core/state';
import { seenInGuild } from '../guild/guilds';
import { strangers, strangerWith } from './strangers';

export const MOST_FRIENDS = 50;

/** Other players by their numbers. */
export const contactsOf = record('contacts', () => ({
  friends: [] as number[],
  /** Who wants to be a friend. */
  applications: [] as number[],
  blacklist: [] as number[],
  /** Whose gifts wait to be collected. */
  gifts: [] as number[],
  /** When the player was last in the game. */
  seen: 0,
}));

/** To whom the player has given something today, and from whom something was collected. */
export const giftsOf = daily('friendGifts', () => ({ given: [] as number[], taken: [] as number[] }));

light(Slot.friendApplications, (player) => contactsOf(player).applications.length > 0);

export const add = (list: number[], id: number): unknown => list.includes(id) || list.push(id);
export const drop = (list: number[], id: number): unknown =>
  list.includes(id) && list.splice(list.indexOf(id), 1);

/** How long a player has been away, in seconds; 0 for who is in the game. */
export function awayFor({ world }: Player, id: number): number {
  const player = world.players.get(id);
  if (player) return player.session ? 0 : Math.max(now() - (contactsOf(player).seen || now()), 1);
  const index = strangers.findIndex((stranger) => stranger.id === id);
  return index % 3 === 0 ? 0 : Math.min(index ** 3 * 40, now() - seenInGuild(world, id));
}

/** Asks a player for friendship; whoever is in the game sees it at once. */
export function applyAsFriend(asked: Player, id: number): void {
  add(contactsOf(asked).applications, id);
  // A dot that is lit already is told again: the list may be open.
  profileOf(asked).ext_icon[Slot.friendApplications] = 0;
  updateRedDots(asked);
}

/** Two players are friends from now on. Who was asked is named to the other one. */
export function befriend(player: Player, id: number): void {
  for (const [one, other] of pairOf(player, id)) {
    add(contactsOf(one).friends, other);
    drop(contactsOf(one).applications, other);
  }
}

/** Both forget each other, and what one of them had sent. */
export function part(player: Player, id: number): void {
  for (const [one, other] of pairOf(player, id)) {
    drop(contactsOf(one).friends, other);
    drop(contactsOf(one).gifts, other);
  }
}

/** Made-up players keep no list of their own. */
function pairOf(player: Player, id: number): [Player, number][] {
  const other = player.world.players.get(id);
  return other
    ? [
        [player, id],
        [other, player.id],
      ]
    : [[player, id]];
}

/** Tells who had asked what the answer was. */
export function answerApplication(asker: Player, id: number, isGranted: boolean): void {
  const other = asker.world.players.get(id);
  asker.pushAfterReply(global.pushFriendApply, {
    characterId: id,
    playerId: asker.id,
    name: other ? profileOf(other).nickname : strangerWith(id)?.nickname,
    type: Number(isGranted),
  });
}
