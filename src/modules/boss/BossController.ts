/*
 * Connects the boss model to its view: a new boss list redraws the view, a new ranking shows or
 * hides its frame, and gains announced by GlobalModel fetch the list again.
 */
import { Controller } from '#framework/Controller';
import { GlobalModel } from '#managers/GlobalModel';
import type { BossModel } from './BossModel';
import type { BossView } from './BossView';

export class BossController extends Controller<BossModel, BossView> {
  override initialize(): void {
    const { model, view } = this;
    model.addEventListener('getBossSuccess', view, view.invalidNow);
    model.addEventListener('getBossRankSuccess', view, view.showRanking);
    view.hear(GlobalModel.instance, 'gained', this.refresh, this);
  }

  override refresh(): void {
    this.model.doGetBoss();
  }
}
