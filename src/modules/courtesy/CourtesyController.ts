/*
 * Connects the view to its appearance, its removal and the global events for red dots and the
 * player's level, and opens a tab whenever the view is added.
 */
import { goOnAt } from '#controls/GuidePopup';
import { Controller } from '#framework/Controller';
import type { Model } from '#framework/Model';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { GlobalModel } from '#managers/GlobalModel';
import type { CourtesyView } from './CourtesyView';

export class CourtesyController extends Controller<Model, CourtesyView> {
  override initialize(): void {
    const { view } = this;
    view.addEventListener('added', this, this.onViewStart);
    view.addEventListener('removed', view, view.clearModuel);
    view.hear(GlobalModel.instance, 'TypeRedDisplay', view.rechRed);
    view.hear(GlobalModel.instance, 'playerLevelUp', view.invalidNow);
  }

  protected onViewStart(): void {
    GlobalModel.instance.doOnlineRewards();
    // Comes before openPopup, which looks for the wanted tab in the list that the view's
    // commitData fills.
    this.view.invalidNow();
    this.view.openPopup();
    ControlsHelper.startListAnimation(this.view.TabList);
    goOnAt(12701);
  }
}
