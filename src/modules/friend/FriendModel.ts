import { friend } from '#data/addresses/friend';
import type { ActionResult } from '#data/messages/common';
import type {
  FriendApplyInfoResponse,
  FriendApplyRefuseRequest,
  FriendApplyRequest,
  FriendApplyResponse,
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
import { ActionResultCheck } from '#network/ActionResultCheck';

/** How many gifts a player may give a day, and what one brings to whoever collects it. */
export const MOST_GIFTS = 10;
const GIFT_POINTS = 10;

interface Events {
  /** One of the lists has changed. */
  changed: [];
  getFriendGiftSuccessEvent: [];
  getFriendOneGiftSuccessEvent: [];
  getFriendGetGiftSuccessEvent: [];
  getFriendOneGetGiftSuccessEvent: [];
  /** An application was accepted or refused. */
  answered: [];
}

interface Entries<Entry> {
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
    this.register(friend.getFriend, this.onFriends);
    this.register(friend.getFriendDelete, this.onDeleted);
    this.register(friend.getFriendGift, this.onGiven);
    this.register(friend.getFriendOneGift, (result) => this.#tell(result, 'getFriendOneGiftSuccessEvent'));
    this.register(friend.getFriendGetGift, this.onCollected);
    this.register(friend.getFriendOneGetGift, (result) =>
      this.#tell(result, 'getFriendOneGetGiftSuccessEvent'),
    );
    this.register(friend.getFriendSearch, this.onFound);
    this.register(friend.getFriendRecommand, this.onRecommended);
    this.register(friend.getFriendApplyInfo, this.onApplications);
    this.register(friend.getFriendAPPly, this.onAccepted);
    this.register(friend.getFriendRefuse, this.onRefused);
    this.register(friend.getFriendBlack, this.onBlacklist);
    this.register(friend.getFriendBlackRemove, this.onPardoned);
  }

  isFriend(id: number): boolean {
    return this.friendInfo?.values.some(({ role }) => role?.id === id) ?? false;
  }

  /** The player has asked somebody, who may be in the list. */
  markAsked(id: number): void {
    for (const one of this.candidates ?? []) if (one.role?.id === id) one.isAppling = 1;
    this.dispatchEvent('changed');
  }

  doGetFriend(): void {
    this.request(friend.getFriend);
  }
  protected onFriends(reply: FriendInfoResponse): void {
    if (!ActionResultCheck.Check(reply.actionResult)) return;
    this.friendInfo = reply;
    this.dispatchEvent('changed');
  }

  doGetFriendDelete(pid: number, playerId: number, fid: number): void {
    this.request(friend.getFriendDelete, { pid, playerId, fid });
  }
  protected onDeleted(result: ActionResult, request?: FriendDeleteRequest): void {
    if (ActionResultCheck.Check(result))
      this.#without(this.friendInfo, ({ role }) => role?.id === request?.playerId);
  }

  doGetFriendGift(pid: number, fid: number): void {
    this.request(friend.getFriendGift, { pid, fid });
  }
  protected onGiven(result: ActionResult, request?: FriendGiftRequest): void {
    if (!ActionResultCheck.Check(result)) return;
    const { values = [], actionResult: counted } = this.friendInfo ?? {};
    for (const one of values) if (one.pid === request?.pid && one.fid === request.fid) one.isGift = 1;
    if (counted?.orders !== undefined && counted.orders < MOST_GIFTS) counted.orders += 1;
    this.dispatchEvent('getFriendGiftSuccessEvent');
  }

  doGetFriendOneGift(): void {
    this.request(friend.getFriendOneGift);
  }

  doGetFriendGetGift(pid: number, playerId: number): void {
    this.request(friend.getFriendGetGift, { pid, playerId });
  }
  protected onCollected(result: ActionResult, request?: FriendGetGiftRequest): void {
    if (!ActionResultCheck.Check(result)) return;
    for (const one of this.friendInfo?.values ?? [])
      if (one.role?.id === request?.playerId) one.isGetGift = 2;
    if (this.friendInfo) this.friendInfo.point += GIFT_POINTS;
    this.dispatchEvent('getFriendGetGiftSuccessEvent');
  }

  doGetFriendOneGetGift(): void {
    this.request(friend.getFriendOneGetGift);
  }

  doGetFriendSearch(name: string): void {
    this.request(friend.getFriendSearch, { name });
  }
  protected onFound({ actionResult, values }: FriendSearchInfoResponse): void {
    if (!ActionResultCheck.Check(actionResult)) return;
    this.candidates = values;
    this.dispatchEvent('changed');
  }

  doGetFriendRecommand(): void {
    this.request(friend.getFriendRecommand);
  }
  protected onRecommended({ actionResult, values }: FriendSearchInfoResponse): void {
    if (!ActionResultCheck.Check(actionResult)) return;
    const isStrange = (id = 0): boolean => id !== DataManager.userValue.id && !this.isFriend(id);
    this.candidates = inOrder(values.filter(({ role }) => isStrange(role?.id)));
    this.dispatchEvent('changed');
  }

  doGetFriendApplyInfo(): void {
    this.request(friend.getFriendApplyInfo);
  }
  protected onApplications(reply: FriendApplyInfoResponse): void {
    if (!ActionResultCheck.Check(reply.actionResult)) return;
    this.friendApplyInfo = reply;
    this.dispatchEvent('changed');
  }

  doGetFriendApply(fid: number): void {
    this.request(friend.getFriendAPPly, { fid });
  }
  protected onAccepted({ actionResult }: FriendApplyResponse, request?: FriendApplyRequest): void {
    this.#answered(actionResult, request?.fid);
  }
  doGetFriendRefuse(fid: number): void {
    this.request(friend.getFriendRefuse, { fid });
  }
  protected onRefused(result: ActionResult, request?: FriendApplyRefuseRequest): void {
    this.#answered(result, request?.fid);
  }

  doGetFriendBlack(): void {
    this.request(friend.getFriendBlack);
  }
  protected onBlacklist(reply: FriendBlackInfoResponse): void {
    if (!ActionResultCheck.Check(reply.actionResult)) return;
    this.friendBlackInfo = reply;
    this.dispatchEvent('changed');
  }

  doGetFriendBlackRemove(characterId: number, pid = -1, fid = -1): void {
    this.request(friend.getFriendBlackRemove, { characterId, pid, fid });
  }
  protected onPardoned(result: ActionResult, request?: FriendBlackRemoveRequest): void {
    if (ActionResultCheck.Check(result))
      this.#without(this.friendBlackInfo, ({ role }) => role?.id === request?.characterId);
  }

  #answered(result: ActionResult | undefined, application?: number): void {
    if (!ActionResultCheck.Check(result)) return;
    this.#without(this.friendApplyInfo, ({ fid }) => fid === application);
    this.dispatchEvent('answered');
  }

  #without<Entry>(list: Entries<Entry> | undefined, isGone: (entry: Entry) => boolean): void {
    if (!list) return;
    list.values = list.values.filter((entry) => !isGone(entry));
    list.num = Math.max(list.num - 1, 0);
    this.dispatchEvent('changed');
  }

  #tell(
    result: ActionResult,
    event: 'getFriendOneGiftSuccessEvent' | 'getFriendOneGetGiftSuccessEvent',
  ): void {
    if (ActionResultCheck.Check(result)) this.dispatchEvent(event);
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
