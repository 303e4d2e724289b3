/*
 * Connects the friend model, the friend view and the shared event bus, then binds the three
 * classes into one exported module. Model events either redraw the view from what the model holds
 * or make the view ask again for the open tab's list. Events from the bus lead to a new request
 * for friends, or mark a player as asked.
 */
import { LabelAlert } from '#controls/LabelAlert';
import type { FriendApplyResponse } from '#data/messages/friend';
import { Controller } from '#framework/Controller';
import { moduleOf } from '#framework/Module';
import { returnPath } from '#helpers/returnPath';
import { text } from '#helpers/text';
import { GlobalConst } from '#managers/GlobalConst';
import { GlobalModel } from '#managers/GlobalModel';
import { FriendModel } from './FriendModel';
import { FriendView } from './FriendView';

/**
 * Each key is the name of a model event, and each value is the text key of the notice shown when
 * that event fires.
 */
const gifts = {
  getFriendGiftSuccessEvent: 'friend_givesuccess',
  getFriendOneGiftSuccessEvent: 'friend_allgivesuccess',
  getFriendGetGiftSuccessEvent: 'friend_getsuccess',
  getFriendOneGetGiftSuccessEvent: 'friend_allgetsuccess',
} as const;

class FriendController extends Controller<FriendModel, FriendView> {
  override initialize(): void {
    const { model, view } = this;
    const bus = GlobalModel.instance;
    model.addEventListener('changed', view, view.commitData);
    model.addEventListener('answered', this, this.onAnswered);
    // The list was no longer true.
    model.addEventListener('refused', view, view.askAgain);
    // The handler closes over its own event, so one loop gives each of the four events its own
    // notice.
    for (const event of Object.keys(gifts) as (keyof typeof gifts)[])
      model.addEventListener(event, this, () => this.onGift(text(gifts[event])));
    view.addEventListener('added', this, () => returnPath.arrive('Friend'));
    bus.addEventListener('GetAddPlayerBlackSuccessEvent', model, model.doGetFriend);
    bus.addEventListener('addfriend', model, model.markAsked);
    bus.addEventListener('getFriendApplyUpSuccessEvent', this, this.onAnswer);
  }

  /**
   * Draws at once from what the model already holds, then asks for fresh data for the open tab.
   */
  override refresh(): void {
    this.view.commitData();
    this.view.askAgain();
  }

  protected onGift(notice: string): void {
    LabelAlert.Show(notice);
    this.view.askAgain();
  }

  /** The player has seen who has applied. */
  protected onAnswered(): void {
    // The value is cleared before the event goes out, so listeners that read it find 0.
    GlobalConst.FriendApplyRed = 0;
    GlobalModel.instance.dispatchEvent('ContactRed');
  }

  /** Somebody has answered the player's own application. */
  protected onAnswer({ type }: FriendApplyResponse): void {
    // Other types leave the list of friends as it is.
    if (type === 1) this.model.doGetFriend();
  }
}

/** Friends, their gifts, and everybody whom the player wants to meet or to avoid. */
export default moduleOf('Friend', FriendModel, FriendView, FriendController);
