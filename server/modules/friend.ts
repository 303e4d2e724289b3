/*
 * Handles friendships, blacklists and gifts between players, with made-up players taking part as
 * if they were real. An id found in `world.players` is a real player whose own contacts have to be
 * kept in step; any other id is a made-up one, for whom only this player's side is stored. Real
 * players must ask and be accepted, while made-up ones agree at once. Gifts pass through two
 * steps, waiting in the receiver's `gifts` until they are collected as friendship points.
 */
import { amount, friendship } from '#content/items';
import { friend } from '#data/addresses/friend';
import { global } from '#data/addresses/global';
import { gifts } from '#data/friends';
import { ActionResult } from '#data/messages/common';
import { FriendSimpleValue, FriendValue } from '#data/messages/modules/friend';
import { now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { entering, leaving } from '../core/Session';
import type { Player } from '../core/state';
import { liveOn } from '../guild/life';
import {
  add,
  answerApplication,
  applyAsFriend,
  awayFor,
  befriend,
  contactsOf,
  drop,
  giftsOf,
  MOST_FRIENDS,
  part,
} from '../players/friends';
import { roleOf, strangers, strangerWith } from '../players/strangers';
import { give } from '../rewards';

const RECOMMENDED = 8;

function tellFriends(player: Player, type: 0 | 1): void {
  // Friends who aren't among the world's players, such as made-up ones, are passed over.
  for (const id of contactsOf(player).friends)
    player.world.players.get(id)?.push(global.pushFriendOnline, {
      characterId: player.id,
      characterName: profileOf(player).nickname,
      type,
    });
}
entering.push((player) => {
  keepOldPoints(player);
  tellFriends(player, 1);
});
leaving.push((player) => {
  // Keeps the moment of leaving in the contacts.
  contactsOf(player).seen = now();
  tellFriends(player, 0);
});

/** What friends had given before it could be spent was counted here. */
function keepOldPoints(player: Player): void {
  const own: object & { points?: number } = contactsOf(player);
  // The points live in `endu_max`, which the friend list also shows as `point`.
  profileOf(player).endu_max += own.points ?? 0;
  // Without this, the old points would be added again each time the player enters.
  delete own.points;
}

// Asking and answering

handle(global.getFriendAdd, ({ characterId }, player) => {
  if (characterId === player.id) refuse('friend_own');
  const own = contactsOf(player);
  if (own.friends.includes(characterId)) refuse('friend_already');
  if (own.friends.length >= MOST_FRIENDS) refuse('friend_full');
  const asked = player.world.players.get(characterId);
  // An id must belong to a real player or a made-up one; after this, a missing `asked` means
  // made-up.
  if (!asked && !strangerWith(characterId)) refuse('该玩家不存在');
  if (asked && contactsOf(asked).blacklist.includes(player.id)) refuse('对方不接受您的好友申请');
  // Both want it, and made-up players are friendly.
  const isMutual = !asked || own.applications.includes(characterId);
  // The other side's room matters only if the friendship starts now; a plain application may wait.
  if (isMutual && asked && contactsOf(asked).friends.length >= MOST_FRIENDS) refuse('friend_full');
  // Asking somebody lifts the player's own block on them.
  drop(own.blacklist, characterId);
  if (isMutual) {
    befriend(player, characterId);
    // Two players may have asked each other, so the application is settled on both sides.
    answerApplication(player, characterId, true);
    if (asked) answerApplication(asked, player.id, true);
  } else applyAsFriend(asked, player.id);
});

handle(friend.getFriendAPPly, ({ fid }, player) => {
  const { applications, friends } = contactsOf(player);
  if (!applications.includes(fid)) refuse('该申请已失效');
  const asker = player.world.players.get(fid);
  // Both sides need room, as the friendship counts for each of them. An asker who isn't among the
  // players counts as having no friends.
  const isFull = [friends, asker ? contactsOf(asker).friends : []].some((all) => all.length >= MOST_FRIENDS);
  if (isFull) refuse('friend_full');
  befriend(player, fid);
  if (asker) answerApplication(asker, player.id, true);
  return { pid: fid };
});
handle(friend.getFriendRefuse, ({ fid }, player) => {
  const { applications } = contactsOf(player);
  if (!applications.includes(fid)) refuse('该申请已失效');
  drop(applications, fid);
  // The asker is told only if it is a real player.
  const asker = player.world.players.get(fid);
  if (asker) answerApplication(asker, player.id, false);
});

handle(friend.getFriendDelete, ({ playerId }, player) => {
  if (!contactsOf(player).friends.includes(playerId)) refuse('对方不是您的好友');
  part(player, playerId);
});

handle(global.addPlayerBlack, ({ characterId }, player) => {
  if (!roleOf(player.world, characterId) || characterId === player.id) refuse('该玩家不存在');
  // Blocking ends a friendship and, below, drops a waiting application, so the same id isn't left
  // in two lists.
  part(player, characterId);
  const { applications, blacklist } = contactsOf(player);
  drop(applications, characterId);
  add(blacklist, characterId);
});
handle(
  friend.getFriendBlackRemove,
  ({ characterId }, player) => void drop(contactsOf(player).blacklist, characterId),
);

// Lists

const entryOf = (player: Player, id: number): FriendValue =>
  new FriendValue({
    pid: id,
    fid: id,
    online: awayFor(player, id),
    role: roleOf(player.world, id),
    isGift: Number(giftsOf(player).given.includes(id)),
    isGetGift: contactsOf(player).gifts.includes(id) ? 1 : 2 * Number(giftsOf(player).taken.includes(id)),
  });
const cardOf = (player: Player, id: number): FriendSimpleValue => {
  const other = player.world.players.get(id);
  return new FriendSimpleValue({
    online: awayFor(player, id),
    role: roleOf(player.world, id),
    isAppling: Number(other !== undefined && contactsOf(other).applications.includes(player.id)),
  });
};

handle(friend.getFriend, (_request, player) => {
  liveOn(player.world);
  const { friends } = contactsOf(player);
  return {
    actionResult: new ActionResult({ result: true, msg: '', orders: giftsOf(player).given.length }),
    point: profileOf(player).endu_max,
    num: friends.length,
    numMax: MOST_FRIENDS,
    values: friends.map((id) => entryOf(player, id)),
  };
});
handle(friend.getFriendApplyInfo, (_request, player) => {
  const { applications } = contactsOf(player);
  return {
    num: applications.length,
    numMax: MOST_FRIENDS,
    values: applications.map((id) => entryOf(player, id)),
  };
});
handle(friend.getFriendBlack, (_request, player) => {
  const { blacklist } = contactsOf(player);
  return { num: blacklist.length, numMax: MOST_FRIENDS, values: blacklist.map((id) => cardOf(player, id)) };
});

/**
 * Real players come first, which matters for the search, as it stops after 20 hits.
 */
const everybody = ({ world }: Player): number[] => [
  ...world.players.keys(),
  ...strangers.map(({ id }) => id),
];
handle(friend.getFriendSearch, ({ name = '' }, player) => {
  liveOn(player.world);
  return {
    values: everybody(player)
      .filter((id) => id !== player.id && roleOf(player.world, id)?.nickname?.includes(name))
      .slice(0, 20)
      .map((id) => cardOf(player, id)),
  };
});
handle(friend.getFriendRecommand, (_request, player) => {
  liveOn(player.world);
  const { friends, blacklist } = contactsOf(player);
  // The player, friends and blocked ids aren't recommended.
  const known = new Set([player.id, ...friends, ...blacklist]);
  // Whoever is in the game comes first; the others take turns.
  const placeOf = (id: number): number => (player.world.players.get(id)?.session ? 0 : 1 + Math.random());
  // The place is drawn once for each candidate before sorting; drawing it inside the comparison
  // would give contradicting answers for the same pair.
  const candidates = everybody(player)
    .filter((id) => !known.has(id))
    .map((id) => ({ id, place: placeOf(id) }));
  return {
    values: candidates
      .toSorted((one, other) => one.place - other.place)
      .slice(0, RECOMMENDED)
      .map(({ id }) => cardOf(player, id)),
  };
});

// Gifts

/** Made-up players return the gift at once. */
function giveTo(player: Player, ids: readonly number[]): void {
  for (const id of ids) {
    // Noted on the giver's side, where it uses up one of the day's gifts and keeps the same friend
    // from getting a second.
    add(giftsOf(player).given, id);
    const friendly = player.world.players.get(id);
    if (friendly) add(contactsOf(friendly).gifts, player.id);
    else add(contactsOf(player).gifts, id);
  }
}
function takeFrom(player: Player, ids: readonly number[]): void {
  const own = contactsOf(player);
  for (const id of ids) {
    drop(own.gifts, id);
    add(giftsOf(player).taken, id);
  }
  // Paid in one sum: three gifts bring three times `gifts.points`.
  give(player, amount('resource', friendship, gifts.points * ids.length));
}
/**
 * Friends who can still get a gift, at most as many as there are gifts left: with 10 allowed and 8
 * given, the first two without one. Refuses by itself when none are left, so callers only deal
 * with an empty list.
 */
const canGet = (player: Player): number[] => {
  const { given } = giftsOf(player);
  const left = gifts.most - given.length;
  if (left <= 0) refuse('friend_fulltimes');
  return contactsOf(player)
    .friends.filter((id) => !given.includes(id))
    .slice(0, left);
};

handle(friend.getFriendGift, ({ fid }, player) => {
  if (!canGet(player).includes(fid)) refuse('friend_nonefriendgive');
  giveTo(player, [fid]);
});
handle(friend.getFriendOneGift, (_request, player) => {
  const friends = canGet(player);
  if (!friends.length) refuse('friend_nonefriendgive');
  giveTo(player, friends);
});
handle(friend.getFriendGetGift, ({ playerId }, player) => {
  // Only a waiting gift can be taken; as `takeFrom` removes it, a second request for it ends here.
  if (!contactsOf(player).gifts.includes(playerId)) refuse('friend_allgetend');
  takeFrom(player, [playerId]);
});
handle(friend.getFriendOneGetGift, (_request, player) => {
  // A copy, because `takeFrom` drops ids from the same list while it goes through them, and would
  // skip some otherwise.
  const waiting = [...contactsOf(player).gifts];
  if (!waiting.length) refuse('friend_allgetend');
  takeFrom(player, waiting);
});
