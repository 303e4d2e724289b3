/*
 * Ties the model's events to the view's drawing methods and requests the player's standing on
 * refresh, so the answer reaches the window as an event, not a return value.
 */
import { Controller } from '#framework/Controller';
import type { RankMatchModel } from './RankMatchModel';
import type { RankMatchView } from './RankMatchView';

export class RankMatchController extends Controller<RankMatchModel, RankMatchView> {
  override initialize(): void {
    const { model, view } = this;
    model.addEventListener('changed', view, view.invalidNow);
    model.addEventListener('turned', view, view.drawState);
    model.addEventListener('recorded', view, view.showRecords);
  }

  override refresh(): void {
    this.model.doRankMatchInfo();
  }
}
