/*
 * Connects the ranking model to its view. A reply fires 'changed', which invalidates the view, a
 * like hands its rewards to the popup, and the removed view clears the model. On refresh the tab
 * is settled first, then drawn, then requested.
 */
import { RewardPopup2 } from '#controls/rewards/RewardPopup2';
import { Controller } from '#framework/Controller';
import { GlobalModel } from '#managers/GlobalModel';
import type { LeaderboardModel } from './LeaderboardModel';
import type { LeaderboardView } from './LeaderboardView';

export class LeaderboardController extends Controller<LeaderboardModel, LeaderboardView> {
  override initialize(): void {
    const { model, view } = this;
    model.addEventListener('changed', view, view.invalidNow);
    model.addEventListener('liked', RewardPopup2, RewardPopup2.Show);
    view.addEventListener('removed', model, model.clear);
  }

  override refresh(): void {
    const { instance } = GlobalModel;
    if (instance.isModelType !== -1) this.model.type = instance.isModelType;
    // Used up once read, so that a later refresh keeps the type the model has.
    instance.isModelType = -1;
    this.view.drawTabs();
    // The rows of the ranking that was left last belong to another tab.
    this.view.commitData();
    this.model.doRankl();
  }
}
