/*
 * Places the shared online rewards control on an activity page and keeps the page's light in step
 * with it. The data lives in GlobalModel, so asking goes there, and its update event leads back to
 * light.
 */
import { OnlineRewards } from '#controls/OnlineRewards';
import type { ActivityValue } from '#data/messages/pulist';
import { view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { GlobalModel } from '#managers/GlobalModel';
import { activityLayout } from '../activityPage';
import type { PuListModel } from '../PuListModel';

/** The same rewards for staying online that the home screen shows; the whole game knows how far they are. */
export default class OnlineRewardsView extends viewOf(
  activityLayout('OnlineRewardsView', view('Rewards', OnlineRewards, { top: 6 })),
) {
  /**
   * These declarations give types alone and emit no fields, so they can't overwrite what is
   * assigned from outside.
   */
  declare model: PuListModel;
  declare entry: ActivityValue;

  override initEvent(): void {
    this.hear(GlobalModel.instance, 'OnlineRewardsUpSuccessEvent', this.light);
  }

  ask(): void {
    GlobalModel.instance.doOnlineRewards();
  }

  /**
   * Passes 1 if there are rewards and their time has come, otherwise 0. With 5 seconds left it is
   * 0. The info must be present when the event fires.
   */
  protected light(): void {
    const info = GlobalModel.instance.onlineRewardsInfo!;
    this.model.light(this.entry, Number(Boolean(info.rewards) && secondsLeft(info, info.ctime) <= 0));
  }
}
