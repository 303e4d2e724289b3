/*
 * Ties the levy screen to its model. Each change of the model or of the formation redraws the
 * view, and replies to the player's own actions bring up a reward popup or a toast. A refresh
 * draws what is already known at once and then asks for the current state, whose reply draws
 * again.
 */
import { RewardPopup2 } from '#controls/rewards/RewardPopup2';
import { Controller } from '#framework/Controller';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import type { ExploreModel } from './ExploreModel';
import type { ExploreView } from './ExploreView';

export class ExploreController extends Controller<ExploreModel, ExploreView> {
  override initialize(): void {
    const { model, view } = this;
    view.hear(model, 'changed', view.invalidNow);
    model.addEventListener('levied', RewardPopup2, RewardPopup2.Show);
    model.addEventListener('bought', this, () => speaker.toast(text('explore_gmcg')));
    model.addEventListener('used', this, () => speaker.toast(text('explore_sycg')));
    view.hear(GlobalModel.instance, 'ForMationEvent', view.invalidNow);
    // A higher VIP level brings more levies.
    view.hear(GlobalModel.instance, 'gained', this.refresh, this);
  }

  override refresh(): void {
    this.view.invalidNow();
    this.model.doExplore();
  }
}
