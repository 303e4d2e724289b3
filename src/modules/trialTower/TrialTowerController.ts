/*
 * Has the view redrawn whenever the model reports a change, and the tower's state fetched anew on
 * each refresh.
 */
import { Controller } from '#framework/Controller';
import type { TrialTowerModel } from './TrialTowerModel';
import type { TrialTowerView } from './TrialTowerView';

export class TrialTowerController extends Controller<TrialTowerModel, TrialTowerView> {
  override initialize(): void {
    const { model, view } = this;
    model.addEventListener('changed', view, view.invalidNow);
  }

  override refresh(): void {
    this.model.doTrialTower();
  }
}
