/*
 * Keeps the client's copy of friends, applications, blacklist and candidates, and turns server
 * replies into events for the views. Each do method only sends a request; the handlers registered
 * in initialize take the reply, change the copy and then dispatch. Replies that carry a list
 * replace the old one, while replies to single actions carry only a result, so the handler works
 * out from the request which entry to change. Until the first reply a list is undefined, which
 * differs from an empty one.
 */
import { friend } from '#data/addresses/friend';
import { gifts } from '#data/friends';
import type { ActionResult } from '#data/messages/common';
import type {
  FriendApplyInfoResponse,
  FriendBlackInfoResponse,
  FriendBlackRemoveRequest,
  FriendDeleteRequest,
  FriendGetGiftRequest,
  FriendGiftRequest,
  FriendInfoResponse,
  FriendSearchInfoResponse,
  FriendSimpleValue,
} from '#data/messages/modules/friend';
import { Model } from '#framework/Model';
import { DataManager } from '#managers/DataManager';

interface Events {
  /** One of the lists has changed. */
  changed: [];
  /** The friends have been told anew. */
  friends: [];
  /**
   * The two events with One in their names follow the requests that name no friend; the others
   * follow a gift to or from a single friend.
   */
  getFriendGiftSuccessEvent: [];
  getFriendOneGiftSuccessEvent: [];
  getFriendGetGiftSuccessEvent: [];
  getFriendOneGetGiftSuccessEvent: [];
  /** An application was accepted or refused. */
  answered: [];
  /** Something has changed that the player did not see yet. */
  refused: [];
}

interface Entries<Entry> {
  /**
   * The count is stored beside the entries, so whoever takes one out has to lower it too.
   */
  num: number;
  values: Entry[];
}

/** Friends, players who could become friends, applications and the blacklist, as the server told of them last. */
export class FriendModel extends Model<Events> {
  friendInfo: FriendInfoResponse | undefined;
  friendApplyInfo: FriendApplyInfoResponse | undefined;
  friendBlackInfo: FriendBlackInfoResponse | undefined;
  /** Players who are recommended, or whom the last search has found. */
  candidates: FriendSimpleValue[] | undefined;

  override initialize(): void {
    // Passed along with the actions that change something, but not with those that only fetch or
    // search.
    const refused = (): unknown => this.dispatchEvent('refused');
    this.onGranted(friend.getFriend, this.onFriends);
    this.onGranted(friend.getFriendDelete, this.onDeleted, refused);
    this.onGranted(friend.getFriendGift, this.onGiven, refused);
    // The reply to this request changes nothing in the lists held here; it is only announced. A
    // listener that needs the new state has to ask for the friends again.
    this.onGranted(
      friend.getFriendOneGift,
      () => this.dispatchEvent('getFriendOneGiftSuccessEvent'),
      refused,
    );
    this.onGranted(friend.getFriendGetGift, this.onCollected, refused);
    this.onGranted(
      friend.getFriendOneGetGift,
      () => this.dispatchEvent('getFriendOneGetGiftSuccessEvent'),
      refused,
    );
    this.onGranted(friend.getFriendSearch, this.onFound);
    this.onGranted(friend.getFriendRecommand, this.onRecommended);
    this.onGranted(friend.getFriendApplyInfo, this.onApplications);
    // Accepting and refusing end alike: the application leaves the list, found by the fid that was
    // sent.
    this.onGranted(friend.getFriendAPPly, (_reply, request) => this.#answered(request?.fid), refused);
    this.onGranted(friend.getFriendRefuse, (_reply, request) => this.#answered(request?.fid), refused);
    this.onGranted(friend.getFriendBlack, this.onBlacklist);
    this.onGranted(friend.getFriendBlackRemove, this.onPardoned, refused);
  }

  isFriend(id: number): boolean {
    // Also false while the friends haven't been loaded; askWhetherFriend gets a fresh answer.
    return this.friendInfo?.values.some(({ role }) => role?.id === id) ?? false;
  }

  askWhetherFriend(id: number, told: (isFriend: boolean) => void): void {
    // Listens before it asks, so the reply can't be missed. The next list of friends answers it,
    // even one that was requested earlier, and without such a list told isn't called.
    this.once('friends', undefined, () => told(this.isFriend(id)));
    this.doGetFriend();
  }

  /** The player has asked somebody, who may be in the list. */
  markAsked(id: number): void {
    // Changes the entries in place, so the mark lasts until the next search or recommendation
    // replaces them.
    for (const one of this.candidates ?? []) if (one.role?.id === id) one.isAppling = 1;
    this.dispatchEvent('changed');
  }

  doGetFriend(): void {
    this.request(friend.getFriend);
  }
  protected onFriends(reply: FriendInfoResponse): void {
    this.friendInfo = reply;
    // The list is stored before this event, because those waiting in askWhetherFriend read it at
    // once.
    this.dispatchEvent('friends');
    this.dispatchEvent('changed');
  }

  doGetFriendDelete(pid: number, playerId: number, fid: number): void {
    this.request(friend.getFriendDelete, { pid, playerId, fid });
  }
  protected onDeleted(_result: ActionResult, request?: FriendDeleteRequest): void {
    this.#without(this.friendInfo, ({ role }) => role?.id === request?.playerId);
  }

  doGetFriendGift(pid: number, fid: number): void {
    this.request(friend.getFriendGift, { pid, fid });
  }
  protected onGiven(_result: ActionResult, request?: FriendGiftRequest): void {
    const { values = [], actionResult: counted } = this.friendInfo ?? {};
    // Both ids have to match before the friend is marked as having been given a gift.
    for (const one of values) if (one.pid === request?.pid && one.fid === request.fid) one.isGift = 1;
    // Counts the gift locally, but not beyond the limit: with gifts.most at 20, a count of 19
    // becomes 20 and then stays. Without a count from the server there is nothing to raise.
    if (counted?.orders !== undefined && counted.orders < gifts.most) counted.orders += 1;
    this.dispatchEvent('getFriendGiftSuccessEvent');
  }

  doGetFriendOneGift(): void {
    this.request(friend.getFriendOneGift);
  }

  doGetFriendGetGift(pid: number, playerId: number): void {
    this.request(friend.getFriendGetGift, { pid, playerId });
  }
  protected onCollected(_result: ActionResult, request?: FriendGetGiftRequest): void {
    for (const one of this.friendInfo?.values ?? [])
      if (one.role?.id === request?.playerId) one.isGetGift = 2;
    // The points are added here because the reply brings only a result and no new total.
    if (this.friendInfo) this.friendInfo.point += gifts.points;
    this.dispatchEvent('getFriendGetGiftSuccessEvent');
  }

  doGetFriendOneGetGift(): void {
    this.request(friend.getFriendOneGetGift);
  }

  doGetFriendSearch(name: string): void {
    this.request(friend.getFriendSearch, { name });
  }
  protected onFound({ values }: FriendSearchInfoResponse): void {
    // Search results stay as the server sent them, neither filtered nor sorted, so they can
    // include friends or the player; recommendations are treated differently below.
    this.candidates = values;
    this.dispatchEvent('changed');
  }

  doGetFriendRecommand(): void {
    this.request(friend.getFriendRecommand);
  }
  protected onRecommended({ values }: FriendSearchInfoResponse): void {
    // An entry without a role is tested as id 0.
    const isStrange = (id = 0): boolean => id !== DataManager.userValue.id && !this.isFriend(id);
    this.candidates = inOrder(values.filter(({ role }) => isStrange(role?.id)));
    this.dispatchEvent('changed');
  }

  doGetFriendApplyInfo(): void {
    this.request(friend.getFriendApplyInfo);
  }
  protected onApplications(reply: FriendApplyInfoResponse): void {
    this.friendApplyInfo = reply;
    this.dispatchEvent('changed');
  }

  doGetFriendApply(fid: number): void {
    this.request(friend.getFriendAPPly, { fid });
  }
  doGetFriendRefuse(fid: number): void {
    this.request(friend.getFriendRefuse, { fid });
  }

  doGetFriendBlack(): void {
    this.request(friend.getFriendBlack);
  }
  protected onBlacklist(reply: FriendBlackInfoResponse): void {
    this.friendBlackInfo = reply;
    this.dispatchEvent('changed');
  }

  /**
   * Callers that know only the character can leave out the other two ids, which are then sent as
   * -1. The reply is matched by characterId alone.
   */
  doGetFriendBlackRemove(characterId: number, pid = -1, fid = -1): void {
    this.request(friend.getFriendBlackRemove, { characterId, pid, fid });
  }
  protected onPardoned(_result: ActionResult, request?: FriendBlackRemoveRequest): void {
    this.#without(this.friendBlackInfo, ({ role }) => role?.id === request?.characterId);
  }

  #answered(application?: number): void {
    // Listeners hear changed first, if the list was loaded, and answered after that in either
    // case.
    this.#without(this.friendApplyInfo, ({ fid }) => fid === application);
    this.dispatchEvent('answered');
  }

  #without<Entry>(list: Entries<Entry> | undefined, isGone: (entry: Entry) => boolean): void {
    if (!list) return;
    // Puts a new array in place of the old one, so an array that a view took earlier keeps its
    // entries.
    list.values = list.values.filter((entry) => !isGone(entry));
    // Lowered by one for each call and held at 0: 5 becomes 4, and 0 stays 0.
    list.num = Math.max(list.num - 1, 0);
    this.dispatchEvent('changed');
  }
}

/** Who was there last comes first, then the higher level and the stronger. */
export const inOrder = <Entry extends Pick<FriendSimpleValue, 'online' | 'role'>>(
  entries: readonly Entry[],
): Entry[] =>
  entries.toSorted(
    (one, other) =>
      one.online - other.online ||
      (other.role?.level ?? 0) - (one.role?.level ?? 0) ||
      (other.role?.battleNum ?? 0) - (one.role?.battleNum ?? 0),
  );
