/*
 * Ties the arena's model to its view: a change in the data redraws the view, and rewards open a
 * popup. When the view appears, `returnPath` names the tab to open, and it is told when the view
 * goes away.
 */
import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { ResourceValue } from '#data/messages/common';
import { Controller } from '#framework/Controller';
import { returnPath } from '#helpers/returnPath';
import { text } from '#helpers/text';
import type { CrossServiceArenaModel } from './CrossServiceArenaModel';
import type { CrossServiceArenaView } from './CrossServiceArenaView';

export class CrossServiceArenaController extends Controller<CrossServiceArenaModel, CrossServiceArenaView> {
  override initialize(): void {
    const { model, view } = this;
    model.addEventListener('changed', view, view.invalidNow);
    model.addEventListener('rewarded', this, this.onRewarded);
    view.addEventListener('added', this, this.arrive);
    view.addEventListener('removed', returnPath, returnPath.leave);
  }

  override refresh(): void {
    // The view does the asking, not the model directly.
    this.view.ask();
  }

  protected arrive(): void {
    this.view.openTab(returnPath.arrive('CrossServiceArena').tab);
  }

  protected onRewarded(rewards: ResourceValue[]): void {
    // A reply may bring an empty list, and then no popup opens.
    if (rewards.length) RewardPopup.Show(rewards, text('arena_get'), text('arena_getreward'));
  }
}
