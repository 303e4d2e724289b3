/*
 * Answers a refresh by calling invalidNow on the view and keeps no state.
 */
import { Controller } from '#framework/Controller';
import type { SpaceBattleView } from './SpaceBattleView';

export class SpaceBattleController extends Controller<unknown, SpaceBattleView> {
  override refresh(): void {
    this.view.invalidNow();
  }
}
