import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { ResourceValue } from '#data/messages/common';
import { Controller } from '#framework/Controller';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import type { LeaderboardModel } from './LeaderboardModel';
import type { LeaderboardView } from './LeaderboardView';

export class LeaderboardController extends Controller<LeaderboardModel, LeaderboardView> {
  override initialize(): void {
    const { model, view } = this;
    model.addEventListener('changed', view, view.invalidNow);
    model.addEventListener('liked', this, this.onLiked);
    view.addEventListener('removed', model, model.clear);
  }

  override refresh(): void {
    const { instance } = GlobalModel;
    if (instance.isModelType !== -1) this.model.type = instance.isModelType;
    instance.isModelType = -1;
    this.view.drawTabs();
    this.model.doRankl();
  }

  protected onLiked(rewards: ResourceValue[]): void {
    RewardPopup.Show(rewards, text('leaderboard_dianzhan'), text('leaderboard_liked'));
  }
}
